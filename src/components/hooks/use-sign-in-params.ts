import { useParentRouteParams, useRouteParams } from '@/core/navigator';
import type { ParamsOf } from '@/core/routes';

/** The parameters of a sign-in step, including those given to the tabs and the modal around it. */
export function useSignInParams<
  Name extends 'SignIn' | 'SmsAuthentication' | 'Register' | 'EmailTokenAuthentication',
>() {
  const modal = useParentRouteParams('LoginRegisterModal');
  const params = { ...useParentRouteParams('SignIn'), ...useRouteParams<Name>() } as Partial<
    ParamsOf<Name> & ParamsOf<'SignIn'>
  >;
  return {
    ...params,
    attemptedPathAndParams: params.attemptedPathAndParams ?? modal?.attemptedPathAndParams,
  };
}
