/*
 * Shows where the code was sent, a field for the code, and a button that requests another code.
 * There is no submit button: the field passes its code to `onSubmit` when it is filled. The view
 * keeps no copy of the code, and reaches into the field through a ref only after a resend.
 */
import { useRef } from 'react';
import { Keyboard } from 'react-native';
import { CountDownButton } from '@/components/buttons/count-down-button';
import { CodeSentNote } from '@/components/forms/code-sent-note/CodeSentNote';
import { FormPage } from '@/components/forms/form-page/FormPage';
import type { PhoneValue } from '@/components/forms/phone-input';
import { type PinCodeHandle, PinCodeInput } from '@/components/forms/pin-code-input';
import { t } from '@/core/locale';
import styles from './styles';

export interface SmsAuthenticationViewProps extends PhoneValue {
  createSessionInProgress: boolean;
  /**
   * The value that the resend button counts down from.
   */
  resendInterval: number;
  onSubmit: (code: string) => void;
  /** Requests a new code. Calls `onConfirmed` when the customer dismisses the alert about the new code. */
  onResendCode: (onConfirmed: () => void) => void;
}

export function SmsAuthenticationView(props: SmsAuthenticationViewProps) {
  const { countryCallingCode, phoneNumber, createSessionInProgress, resendInterval, onSubmit, onResendCode } =
    props;
  const pinInputRef = useRef<PinCodeHandle>(null);

  // Works in two steps. The keyboard closes at once, but the typed digits stay until the customer
  // has dismissed the alert about the new code. If the request fails, the callback doesn't run and
  // the digits stay.
  function handleResend() {
    Keyboard.dismiss();
    onResendCode(() => {
      // The ref is null if the screen has closed before the callback runs, hence the optional
      // calls. Clear before focusing, so that the customer starts with an empty field.
      pinInputRef.current?.clear();
      pinInputRef.current?.focus();
    });
  }

  return (
    <FormPage
      isModal
      header={
        <CodeSentNote
          intro={t('screens.smsAuthentication.sentSmsText')}
          recipient={`${countryCallingCode} ${phoneNumber}`}
          instructions={[
            t('screens.smsAuthentication.verificationText'),
            t('screens.smsAuthentication.verificationTextSec'),
          ]}
        />
      }
    >
      <PinCodeInput
        ref={pinInputRef}
        autoFocus
        aria-label={t('screens.register.formField.token.label')}
        containerStyle={styles().codeInput}
        cellStyle={styles().cell}
        onFulfill={onSubmit}
      />
      <CountDownButton
        fullWidth
        from={resendInterval}
        textSend={t('screens.smsAuthentication.button.resendSms')}
        disabled={!phoneNumber || createSessionInProgress}
        loading={createSessionInProgress}
        onPress={handleResend}
      />
    </FormPage>
  );
}
