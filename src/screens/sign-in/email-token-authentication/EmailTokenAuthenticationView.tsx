import { Button } from '@/components/buttons/button';
import { LinkButton } from '@/components/buttons/link-button/LinkButton';
import { CodeSentNote } from '@/components/forms/code-sent-note/CodeSentNote';
import { FormPage } from '@/components/forms/form-page/FormPage';
import { TextField } from '@/components/forms/text-field';
import { t } from '@/core/locale';

export interface EmailTokenAuthenticationViewProps {
  email: string;
  emailToken: string;
  /** Seconds until another code may be requested. */
  emailTokenTimeout: number;
  submitting: boolean;
  onEmailTokenChange: (text: string) => void;
  onSubmit: () => void;
  onResendCode: () => void;
}

const TEXTS = 'screens.emailTokenAuthentication';

export function EmailTokenAuthenticationView(props: EmailTokenAuthenticationViewProps) {
  const { email, emailToken, emailTokenTimeout, submitting, onSubmit } = props;
  const resend = t(`${TEXTS}.buttons.resendToken`);
  return (
    <FormPage
      isModal
      header={
        <CodeSentNote
          intro={t(`${TEXTS}.sentTokenText`)}
          recipient={email}
          instructions={[t(`${TEXTS}.verificationText`), t(`${TEXTS}.verificationTextSec`)]}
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
        title={t(`${TEXTS}.buttons.submit`)}
        disabled={submitting}
        loading={submitting}
        onPress={onSubmit}
      />
      <LinkButton
        title={emailTokenTimeout > 0 ? `${resend} (${emailTokenTimeout})` : resend}
        disabled={emailTokenTimeout > 0}
        onPress={props.onResendCode}
      />
    </FormPage>
  );
}
