import { Button } from '@/components/buttons/button';
import { LinkButton } from '@/components/buttons/link-button/LinkButton';
import type { FieldProps } from '@/components/forms/field';
import { FormPage } from '@/components/forms/form-page/FormPage';
import { HrLine } from '@/components/layout/hr-line';
import { t } from '@/core/locale';
import styles from './styles';

export interface SignInEmailViewProps {
  fields: FieldProps[];
  hasEmail: boolean;
  supportPassword: boolean;
  supportEmailToken: boolean;
  isSigningIn: boolean;
  isSendingCode: boolean;
  onSubmit: () => void;
  onSendEmailToken: () => void;
  onForgetPassword: () => void;
}

export function SignInEmailView(props: SignInEmailViewProps) {
  const { fields, hasEmail, supportPassword, supportEmailToken, isSigningIn, isSendingCode } = props;
  const isSubmitDisabled = isSigningIn || isSendingCode;
  return (
    <FormPage isModal fields={fields}>
      {supportPassword && (
        <>
          <Button
            title={t('screens.signIn.buttons.signIn')}
            disabled={isSubmitDisabled}
            loading={isSigningIn}
            onPress={props.onSubmit}
          />
          <LinkButton title={t('screens.signIn.buttons.forgotPassword')} onPress={props.onForgetPassword} />
        </>
      )}
      {supportPassword && supportEmailToken && (
        <HrLine text={t('screens.signIn.or')} style={styles().divider} />
      )}
      {supportEmailToken && (
        <Button
          outlined={supportPassword}
          title={t('screens.signIn.buttons.signInWithEmailToken')}
          disabled={!hasEmail || isSubmitDisabled}
          loading={isSendingCode}
          onPress={props.onSendEmailToken}
        />
      )}
    </FormPage>
  );
}
