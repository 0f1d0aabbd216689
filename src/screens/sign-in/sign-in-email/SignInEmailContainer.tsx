import { useSignInParams } from '@/components/hooks/use-sign-in-params';
import { SignInEmailController } from './SignInEmailController';

export function SignInEmailContainer() {
  const { attemptedPathAndParams } = useSignInParams<'SignIn'>();
  return <SignInEmailController attemptedPathAndParams={attemptedPathAndParams} />;
}
