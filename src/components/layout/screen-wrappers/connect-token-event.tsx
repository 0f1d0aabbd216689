import { type ComponentType, useRef, useState } from 'react';
import { useRequestScope } from '@/api/scope';
import { useCountdown } from '@/components/feedback/countdown';
import { HandleError } from '@/helpers/errors';
import { showAlert } from '@/platform/alert';
import { getResendInterval, requestVerificationCode } from '@/services/account/verification';

/**
 * Requests a verification code. The promise never rejects. If the request fails, an alert shows the failure,
 * and closing the alert calls `onErrorDismiss`.
 */
type RequestCode = (
  recipient: string,
  onSent?: () => void,
  onErrorDismiss?: (error: unknown) => void,
) => Promise<void>;

interface ConfirmationAlertOptions {
  title?: string;
  message?: string;
  cancelText: string;
  okayText: string;
}

export interface SmsEventProps {
  getSMSToken: RequestCode;
  sendSMSAlert: (alert: ConfirmationAlertOptions & { fullPhoneNumber: string }) => void;
  smsTokenTimeout?: number;
  checkResetTime: (phone: string) => void;
}

export interface EmailTokenEventProps {
  getEmailToken: RequestCode;
  sendEmailAlert: (alert: ConfirmationAlertOptions & { email: string }) => void;
  emailTokenTimeout?: number;
  checkResetTime: (email: string) => void;
}

function useVerificationCode(type: 'sms' | 'email') {
  const scope = useRequestScope();
  const { secondsLeft, start, stop } = useCountdown();
  const [hasCountdownStarted, setCountdownStarted] = useState(false);
  const countdownRef = useRef({ recipient: '', pausedSeconds: 0 });

  const requestCode: RequestCode = async (recipient, onSent, onErrorDismiss) => {
    countdownRef.current = { recipient, pausedSeconds: 0 };
    try {
      if (await requestVerificationCode(type, recipient, scope)) {
        setCountdownStarted(true);
        start(getResendInterval(type));
      }
    } catch (failure) {
      return HandleError(failure, null, onErrorDismiss);
    }
    onSent?.();
  };

  /** Asks the customer to confirm the recipient, and then requests the verification code. */
  const showConfirmation = (
    recipient: string,
    { title, message, cancelText, okayText }: ConfirmationAlertOptions,
  ) =>
    showAlert({
      title,
      message,
      buttons: [{ text: cancelText }, { text: okayText, onPress: () => requestCode(recipient) }],
    });

  /**
   * Pauses the resend countdown while `recipient` differs from the recipient of the last code, and resumes it
   * when they match again.
   */
  function checkResetTime(recipient: string) {
    if (recipient === countdownRef.current.recipient) {
      if (countdownRef.current.pausedSeconds) start(countdownRef.current.pausedSeconds);
      countdownRef.current.pausedSeconds = 0;
    } else {
      countdownRef.current.pausedSeconds = secondsLeft || countdownRef.current.pausedSeconds;
      stop();
    }
  }

  return {
    requestCode,
    showConfirmation,
    checkResetTime,
    secondsLeft: hasCountdownStarted ? secondsLeft : undefined,
  };
}

/** Adds props that request a verification code by SMS. The request is cancelled when the screen closes. */
export function connectSmsEvent<Props extends Partial<SmsEventProps>>(Screen: ComponentType<Props>) {
  return function WithSmsEvent(props: Omit<Props, keyof SmsEventProps>) {
    const { requestCode, showConfirmation, checkResetTime, secondsLeft } = useVerificationCode('sms');
    const smsProps: SmsEventProps = {
      getSMSToken: requestCode,
      sendSMSAlert: (alert) => showConfirmation(alert.fullPhoneNumber, alert),
      smsTokenTimeout: secondsLeft,
      checkResetTime,
    };
    return <Screen {...(props as Props)} {...smsProps} />;
  };
}

/** Adds props that request a verification code by e-mail. The request is cancelled when the screen closes. */
export function connectEmailTokenEvent<Props extends Partial<EmailTokenEventProps>>(
  Screen: ComponentType<Props>,
) {
  return function WithEmailTokenEvent(props: Omit<Props, keyof EmailTokenEventProps>) {
    const { requestCode, showConfirmation, checkResetTime, secondsLeft } = useVerificationCode('email');
    const emailProps: EmailTokenEventProps = {
      getEmailToken: requestCode,
      sendEmailAlert: (alert) => showConfirmation(alert.email, alert),
      emailTokenTimeout: secondsLeft,
      checkResetTime,
    };
    return <Screen {...(props as Props)} {...emailProps} />;
  };
}
