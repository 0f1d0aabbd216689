import { type ComponentType, useEffect, useState } from 'react';
import { Button, type ButtonProps } from '@/components/buttons/button';
import { useCountdown } from '@/components/feedback/countdown';
import { t } from '@/core/locale';

export interface CountDownButtonProps extends ButtonProps {
  /** The length of the countdown in seconds. */
  from?: number;
  /** What starts the countdown: a press, or a new truthy `value`. */
  startCountOn?: 'press' | 'valueChange';
  value?: unknown;
  textSend?: string;
  textResend?: string;
  /** Called on mount and at the end of each countdown. */
  onReset?: () => void;
  Component?: ComponentType<ButtonProps> | null;
}

/**
 * A button that is disabled during a countdown, for example to limit how often customers can request an SMS
 * code.
 */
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
  const [hasStarted, setStarted] = useState(false);
  const { secondsLeft, start } = useCountdown(onReset);
  const ButtonComponent = Component ?? Button;

  const startCountdown = () => {
    setStarted(true);
    start(from);
  };

  // biome-ignore lint/correctness/useExhaustiveDependencies: runs on mount only
  useEffect(() => {
    onReset?.();
  }, []);

  // biome-ignore lint/correctness/useExhaustiveDependencies: only a new value starts the countdown
  useEffect(() => {
    if (startCountOn === 'valueChange' && value) startCountdown();
  }, [value]);

  const resendTitle = textResend || t('screens.smsAuthentication.button.resendSms');
  const countdownTitle = secondsLeft > 0 ? `${resendTitle} (${secondsLeft})` : resendTitle;

  return (
    <ButtonComponent
      {...props}
      title={hasStarted ? countdownTitle : textSend || t('screens.smsAuthentication.button.sendSms')}
      disabled={secondsLeft > 0 || disabled}
      onPress={(event) => {
        if (startCountOn === 'press') startCountdown();
        onPress?.(event);
      }}
    />
  );
}
