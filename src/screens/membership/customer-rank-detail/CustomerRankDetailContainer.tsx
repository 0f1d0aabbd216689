/*
 * Joins the route's parameters with the sign-in state. `isLoggedIn` comes last, so a route
 * parameter can't override it.
 */
import { useRouteParams } from '@/core/navigator';
import { useAppSelector } from '@/core/store';
import { CustomerRankDetailController } from './CustomerRankDetailController';

export function CustomerRankDetailContainer() {
  const isLoggedIn = useAppSelector(({ userProfile }) => userProfile.user.isLoggedIn === true);
  return <CustomerRankDetailController {...useRouteParams<'CustomerRankDetail'>()} isLoggedIn={isLoggedIn} />;
}
