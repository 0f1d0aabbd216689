import { useSignInParams } from '@/components/hooks/use-sign-in-params';
import { RegisterThankyouController } from './RegisterThankyouController';

export function RegisterThankyouContainer() {
  const { attemptedPathAndParams } = useSignInParams<'Register'>();
  return <RegisterThankyouController attemptedPathAndParams={attemptedPathAndParams} />;
}
