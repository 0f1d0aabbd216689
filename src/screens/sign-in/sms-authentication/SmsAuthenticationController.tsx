/*
 * Signs a customer in with the code from an SMS, or requests another code. The view reports a code
 * or a press on the resend button, and this controller turns them into service calls. Both calls
 * use the same joined phone number.
 */
import { useRequestScope } from '@/api/scope';
import type { PhoneValue } from '@/components/forms/phone-input';
import { useAction } from '@/components/hooks/action';
import { useVerificationCodeSignIn } from '@/components/hooks/use-verification-code-sign-in';
import { useNavigator } from '@/core/navigator';
import type { CustomerRank } from '@/core/records';
import { isPaidRank } from '@/helpers/customer-rank';
import { AccountService } from '@/services/account/account-service';
import { type Destination, openRankCheckout, signIn } from '@/services/account/sign-in';
import { alertCodeSent, getResendInterval } from '@/services/account/verification';
import { track } from '@/services/analytics/track';
import { SmsAuthenticationView } from './SmsAuthenticationView';

interface SmsAuthenticationControllerProps extends PhoneValue {
  attemptedPathAndParams: Destination;
  /**
   * The rank that a new customer has selected. Only set if the shop registers customers by SMS code, without
   * a form.
   */
  selectedRank?: CustomerRank | null;
}

export function SmsAuthenticationController({
  attemptedPathAndParams,
  countryCallingCode,
  phoneNumber,
  selectedRank: rank,
}: SmsAuthenticationControllerProps) {
  const navigator = useNavigator();
  const scope = useRequestScope();
  const startSession = useVerificationCodeSignIn(scope);
  // Joined without a separator: "+852" and "01010000" give "+85201010000". The analytics events
  // get `phoneNumber` alone.
  const phone = countryCallingCode + phoneNumber;

  const [onSubmit, createSessionInProgress] = useAction((token: string) => {
    track('trackSmsConfirmClick', { phone: phoneNumber });
    // Only a paid rank gets a follow-up step, its checkout. Without a rank, or with an unpaid one,
    // `onSignedIn` stays undefined.
    const onSignedIn = isPaidRank(rank) ? () => openRankCheckout(rank, navigator) : undefined;
    return signIn(
      { approach: 'phone_and_sms_token', phone, token },
      { destination: attemptedPathAndParams, scope, startSession, onSignedIn },
    );
  });

  // The progress flag of this action isn't used, so `createSessionInProgress` covers the sign-in
  // alone.
  const [onResendCode] = useAction(async (onConfirmed: () => void) => {
    track('trackResendSmsCodeClick', { phone: phoneNumber });
    // Wait for the request before the alert. If the request fails, the alert must not say that a
    // code is on its way, and `onConfirmed` must not empty the view's code field.
    await AccountService.getToken({ type: 'sms', value: phone }, scope);
    alertCodeSent(onConfirmed);
  });

  return (
    <SmsAuthenticationView
      countryCallingCode={countryCallingCode}
      phoneNumber={phoneNumber}
      createSessionInProgress={createSessionInProgress}
      resendInterval={getResendInterval('sms')}
      onSubmit={onSubmit}
      onResendCode={onResendCode}
    />
  );
}
