import { Button } from '@/components/buttons/button';
import { LinkButton } from '@/components/buttons/link-button/LinkButton';
import { CodeSentNote } from '@/components/forms/code-sent-note/CodeSentNote';
import { FormPage } from '@/components/forms/form-page/FormPage';
import { TextField } from '@/components/forms/text-field';
import { t } from '@/core/locale';

export interface EmailTokenAuthenticationViewProps {
  email: string;
  emailToken: string;
  /** Seconds until the customer can request another code. */
  emailTokenTimeout: number;
  submitting: boolean;
  onEmailTokenChange: (text: string) => void;
  onSubmit: () => void;
  onResendCode: () => void;
}

const KEY_PREFIX = 'screens.emailTokenAuthentication';

export function EmailTokenAuthenticationView(props: EmailTokenAuthenticationViewProps) {
  const { email, emailToken, emailTokenTimeout, submitting, onSubmit } = props;
  const resendLabel = t(`${KEY_PREFIX}.buttons.resendToken`);
  return (
    <FormPage
      isModal
      header={
        <CodeSentNote
          intro={t(`${KEY_PREFIX}.sentTokenText`)}
          recipient={email}
          instructions={[t(`${KEY_PREFIX}.verificationText`), t(`${KEY_PREFIX}.verificationTextSec`)]}
        />
      }
    >
      <TextField
        name="emailToken"
        aria-label={t('screens.register.formField.emailToken.label')}
        autoFocus
        autoCapitalize="none"
        autoComplete="one-time-code"
        returnKeyType="go"
        value={emailToken}
        onChange={props.onEmailTokenChange}
        onSubmitEditing={onSubmit}
      />
      <Button
        title={t(`${KEY_PREFIX}.buttons.submit`)}
        disabled={submitting}
        loading={submitting}
        onPress={onSubmit}
      />
      <LinkButton
        title={emailTokenTimeout > 0 ? `${resendLabel} (${emailTokenTimeout})` : resendLabel}
        disabled={emailTokenTimeout > 0}
        onPress={props.onResendCode}
      />
    </FormPage>
  );
}
