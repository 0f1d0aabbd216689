import { useSignInParams } from '@/components/hooks/use-sign-in-params';
import { SignInMobileController } from './SignInMobileController';

export function SignInMobileContainer() {
  const { attemptedPathAndParams, countryCallingCode, phoneNumber } = useSignInParams<'SignIn'>();
  return (
    <SignInMobileController
      attemptedPathAndParams={attemptedPathAndParams}
      initialPhone={{ countryCallingCode, phoneNumber }}
    />
  );
}
