import { type ComponentType, useRef, useState } from 'react';
import { useRequestScope } from '@/api/scope';
import { useCountdown } from '@/components/feedback/countdown';
import { HandleError } from '@/helpers/errors';
import { showAlert } from '@/platform/alert';
import { getResendInterval, requestVerificationCode } from '@/services/account/verification';

/** Never rejects: a failure is shown, and `onErrorDismiss` gets it when the alert is closed. */
type GetToken = (to: string, onSent?: () => void, onErrorDismiss?: (error: unknown) => void) => Promise<void>;

interface Confirmation {
  title?: string;
  message?: string;
  cancelText: string;
  okayText: string;
}

export interface SmsEventProps {
  getSMSToken: GetToken;
  sendSMSAlert: (alert: Confirmation & { fullPhoneNumber: string }) => void;
  smsTokenTimeout?: number;
  checkResetTime: (phone: string) => void;
}

export interface EmailTokenEventProps {
  getEmailToken: GetToken;
  sendEmailAlert: (alert: Confirmation & { email: string }) => void;
  emailTokenTimeout?: number;
  checkResetTime: (email: string) => void;
}

function useTokenEvent(type: 'sms' | 'email') {
  const scope = useRequestScope();
  const { left, start, stop } = useCountdown();
  const [hasCounted, setHasCounted] = useState(false);
  const last = useRef({ to: '', pausedAt: 0 });

  const getToken: GetToken = async (to, onSent, onErrorDismiss) => {
    last.current = { to, pausedAt: 0 };
    try {
      if (await requestVerificationCode(type, to, scope)) {
        setHasCounted(true);
        start(getResendInterval(type));
      }
    } catch (failure) {
      return HandleError(failure, null, onErrorDismiss);
    }
    onSent?.();
  };

  const confirm = (to: string, { title, message, cancelText, okayText }: Confirmation) =>
    showAlert({
      title,
      message,
      buttons: [{ text: cancelText }, { text: okayText, onPress: () => getToken(to) }],
    });

  /** The wait belongs to one recipient: it pauses while another one is typed in. */
  function checkResetTime(to: string) {
    if (to === last.current.to) {
      if (last.current.pausedAt) start(last.current.pausedAt);
      last.current.pausedAt = 0;
    } else {
      last.current.pausedAt = left || last.current.pausedAt;
      stop();
    }
  }

  return { getToken, confirm, checkResetTime, timeout: hasCounted ? left : undefined };
}

/** Lets a screen request a sign-in code by SMS; the request is cancelled when the screen closes. */
export function connectSmsEvent<Props extends Partial<SmsEventProps>>(Screen: ComponentType<Props>) {
  return function WithSmsEvent(props: Omit<Props, keyof SmsEventProps>) {
    const { getToken, confirm, checkResetTime, timeout } = useTokenEvent('sms');
    const added: SmsEventProps = {
      getSMSToken: getToken,
      sendSMSAlert: (alert) => confirm(alert.fullPhoneNumber, alert),
      smsTokenTimeout: timeout,
      checkResetTime,
    };
    return <Screen {...(props as Props)} {...added} />;
  };
}

/** The same for a code by e-mail. */
export function connectEmailTokenEvent<Props extends Partial<EmailTokenEventProps>>(
  Screen: ComponentType<Props>,
) {
  return function WithEmailTokenEvent(props: Omit<Props, keyof EmailTokenEventProps>) {
    const { getToken, confirm, checkResetTime, timeout } = useTokenEvent('email');
    const added: EmailTokenEventProps = {
      getEmailToken: getToken,
      sendEmailAlert: (alert) => confirm(alert.email, alert),
      emailTokenTimeout: timeout,
      checkResetTime,
    };
    return <Screen {...(props as Props)} {...added} />;
  };
}
