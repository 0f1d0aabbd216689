/*
 * Joins the route's params with the login state from the store, where a missing value counts as
 * signed out.
 */
import { useRouteParams } from '@/core/navigator';
import { useAppSelector } from '@/core/store';
import { AssignOrderController } from './AssignOrderController';

export function AssignOrderContainer() {
  const isLoggedIn = useAppSelector(({ userProfile }) => !!userProfile.user.isLoggedIn);
  return <AssignOrderController params={useRouteParams<'AssignOrderModal'>()} isLoggedIn={isLoggedIn} />;
}
