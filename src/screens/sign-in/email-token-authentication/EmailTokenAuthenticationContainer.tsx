import { useSignInParams } from '@/components/hooks/use-sign-in-params';
import { EmailTokenAuthenticationController } from './EmailTokenAuthenticationController';

export function EmailTokenAuthenticationContainer() {
  const { attemptedPathAndParams, email = '' } = useSignInParams<'EmailTokenAuthentication'>();
  return <EmailTokenAuthenticationController attemptedPathAndParams={attemptedPathAndParams} email={email} />;
}
