import { useRequestScope } from '@/api/scope';
import type { PhoneValue } from '@/components/forms/phone-input';
import { useAction } from '@/components/hooks/action';
import { AccountService } from '@/services/account/account-service';
import { type Destination, signIn } from '@/services/account/sign-in';
import { alertCodeSent, resendInterval } from '@/services/account/verification';
import { track } from '@/services/analytics/track';
import { SmsAuthenticationView } from './SmsAuthenticationView';

interface SmsAuthenticationControllerProps extends PhoneValue {
  attemptedPathAndParams: Destination;
}

export function SmsAuthenticationController({
  attemptedPathAndParams,
  countryCallingCode,
  phoneNumber,
}: SmsAuthenticationControllerProps) {
  const scope = useRequestScope();
  const phone = countryCallingCode + phoneNumber;

  const [onSubmit, createSessionInProgress] = useAction((token: string) => {
    track('trackSmsConfirmClick', { phone: phoneNumber });
    return signIn(
      { approach: 'phone_and_sms_token', phone, token },
      { destination: attemptedPathAndParams, scope },
    );
  });

  const [onResendCode] = useAction(async (onConfirmed: () => void) => {
    track('trackResendSmsCodeClick', { phone: phoneNumber });
    await AccountService.getToken({ type: 'sms', value: phone }, scope);
    alertCodeSent(onConfirmed);
  });

  return (
    <SmsAuthenticationView
      countryCallingCode={countryCallingCode}
      phoneNumber={phoneNumber}
      createSessionInProgress={createSessionInProgress}
      resendInterval={resendInterval('sms')}
      onSubmit={onSubmit}
      onResendCode={onResendCode}
    />
  );
}
