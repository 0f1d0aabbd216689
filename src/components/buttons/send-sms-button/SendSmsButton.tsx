import { useEffect } from 'react';
import { Button, type ButtonProps } from '@/components/buttons/button';
import { useCountdown } from '@/components/feedback/countdown';
import { t } from '@/core/locale';
import { SystemSettingService } from '@/core/settings';

export interface SendSmsButtonProps extends ButtonProps {
  /** Whether a verification code has been sent. Changing this to true starts the countdown. */
  isSmsTokenSent?: boolean;
  onCountDownReset?: () => void;
}

export function SendSmsButton({
  isSmsTokenSent = false,
  onCountDownReset,
  disabled,
  title,
  ...props
}: SendSmsButtonProps) {
  const resendInterval = Number(SystemSettingService.get('account.sms_token.resend_interval', 60));
  const { secondsLeft, start, stop } = useCountdown(onCountDownReset);

  // biome-ignore lint/correctness/useExhaustiveDependencies: depends only on `isSmsTokenSent`
  useEffect(() => {
    if (isSmsTokenSent) start(resendInterval);
    else stop();
  }, [isSmsTokenSent]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: runs on mount only
  useEffect(() => {
    if (!(resendInterval > 0)) onCountDownReset?.();
  }, []);

  const resendTitle = t('screens.smsAuthentication.button.resendSms');
  const defaultTitle = !isSmsTokenSent
    ? t('screens.smsAuthentication.button.sendSms')
    : secondsLeft > 0
      ? `${resendTitle} (${secondsLeft})`
      : resendTitle;

  return (
    <Button
      {...props}
      tertiary
      title={title || defaultTitle}
      disabled={(isSmsTokenSent && secondsLeft > 0) || disabled}
    />
  );
}
