/*
 * Reads the parameters of the sign-in route and hands them to the controller, with empty strings
 * for a missing calling code or number, because the controller joins the two.
 */
import { useSignInParams } from '@/components/hooks/use-sign-in-params';
import { SmsAuthenticationController } from './SmsAuthenticationController';

export function SmsAuthenticationContainer() {
  const {
    attemptedPathAndParams,
    countryCallingCode = '',
    phoneNumber = '',
    selectedRank,
  } = useSignInParams<'SmsAuthentication'>();
  return (
    <SmsAuthenticationController
      attemptedPathAndParams={attemptedPathAndParams}
      countryCallingCode={countryCallingCode}
      phoneNumber={phoneNumber}
      selectedRank={selectedRank}
    />
  );
}
