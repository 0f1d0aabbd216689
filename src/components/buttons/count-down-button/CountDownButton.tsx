import { type ComponentType, useEffect, useState } from 'react';
import { Button, type ButtonProps } from '@/components/buttons/button';
import { useCountdown } from '@/components/feedback/countdown';
import { t } from '@/core/locale';

export interface CountDownButtonProps extends ButtonProps {
  /** The length of the wait in seconds. */
  from?: number;
  /** What starts the wait: a press, or `value` whenever it changes to something truthy. */
  startCountOn?: 'press' | 'valueChange';
  value?: unknown;
  textSend?: string;
  textResend?: string;
  /** Called on mount and at the end of each wait. */
  onReset?: () => void;
  Component?: ComponentType<ButtonProps> | null;
}

/** A button that is disabled for a while after use, such as the one that sends an SMS code. */
export function CountDownButton({
  from = 60,
  startCountOn = 'press',
  value,
  textSend,
  textResend,
  onPress,
  onReset,
  disabled,
  Component,
  ...props
}: CountDownButtonProps) {
  const [started, setStarted] = useState(false);
  const { left, start } = useCountdown(onReset);
  const Control = Component ?? Button;

  const begin = () => {
    setStarted(true);
    start(from);
  };

  // biome-ignore lint/correctness/useExhaustiveDependencies: only the first render counts
  useEffect(() => {
    onReset?.();
  }, []);

  // biome-ignore lint/correctness/useExhaustiveDependencies: the value alone starts the wait
  useEffect(() => {
    if (startCountOn === 'valueChange' && value) begin();
  }, [value]);

  const resend = textResend || t('screens.smsAuthentication.button.resendSms');
  const waiting = left > 0 ? `${resend} (${left})` : resend;

  return (
    <Control
      {...props}
      title={started ? waiting : textSend || t('screens.smsAuthentication.button.sendSms')}
      disabled={left > 0 || disabled}
      onPress={(event) => {
        if (startCountOn === 'press') begin();
        onPress?.(event);
      }}
    />
  );
}
