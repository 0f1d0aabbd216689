import { useParentRouteParams, useRouteParams } from '@/core/navigator';
import type { ParamsOf } from '@/core/routes';

/** Returns the route parameters of a sign-in screen, including those of the enclosing tabs and modal. */
export function useSignInParams<
  Name extends 'SignIn' | 'SmsAuthentication' | 'Register' | 'EmailTokenAuthentication',
>() {
  const modalParams = useParentRouteParams('LoginRegisterModal');
  const params = { ...useParentRouteParams('SignIn'), ...useRouteParams<Name>() } as Partial<
    ParamsOf<Name> & ParamsOf<'SignIn'>
  >;
  return {
    ...params,
    attemptedPathAndParams: params.attemptedPathAndParams ?? modalParams?.attemptedPathAndParams,
  };
}
