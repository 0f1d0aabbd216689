import { useEffect } from 'react';
import { Button, type ButtonProps } from '@/components/buttons/button';
import { useCountdown } from '@/components/feedback/countdown';
import { t } from '@/core/locale';
import { SystemSettingService } from '@/core/settings';

export interface SendSmsButtonProps extends ButtonProps {
  /** Whether a code has been sent. A change to true starts the countdown. */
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
  const { left, start, stop } = useCountdown(onCountDownReset);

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
    : left > 0
      ? `${resendTitle} (${left})`
      : resendTitle;

  return (
    <Button
      {...props}
      tertiary
      title={title || defaultTitle}
      disabled={(isSmsTokenSent && left > 0) || disabled}
    />
  );
}
