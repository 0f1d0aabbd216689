import { useEffect } from 'react';
import { Button, type ButtonProps } from '@/components/buttons/button';
import { useCountdown } from '@/components/feedback/countdown';
import { t } from '@/core/locale';
import { SystemSettingService } from '@/core/settings';

export interface SendSmsButtonProps extends ButtonProps {
  /** Whether a code has been sent; each time it turns true, a new wait begins. */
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
  const interval = Number(SystemSettingService.get('account.sms_token.resend_interval', 60));
  const { left, start, stop } = useCountdown(onCountDownReset);

  // biome-ignore lint/correctness/useExhaustiveDependencies: only the flag starts and ends a wait
  useEffect(() => {
    if (isSmsTokenSent) start(interval);
    else stop();
  }, [isSmsTokenSent]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: runs on mount only
  useEffect(() => {
    if (!(interval > 0)) onCountDownReset?.();
  }, []);

  const resend = t('screens.smsAuthentication.button.resendSms');
  const text = !isSmsTokenSent
    ? t('screens.smsAuthentication.button.sendSms')
    : left > 0
      ? `${resend} (${left})`
      : resend;

  return (
    <Button {...props} tertiary title={title || text} disabled={(isSmsTokenSent && left > 0) || disabled} />
  );
}
