/*
 * Collects the list's inputs from its own route, the parent picker route and the store. The user
 * ID is the React key, so a change of customer remounts the controller and discards its state.
 * Without picker parameters, the list isn't in selection mode.
 */
import { useParentRouteParams, useRouteParams } from '@/core/navigator';
import { useAppSelector } from '@/core/store';
import { CouponTokensController } from './CouponTokensController';

export function CouponTokensContainer() {
  const { schemaType, filters } = useRouteParams<'CouponTokensGroup'>();
  const pickerParams = useParentRouteParams('CouponsModal');
  const userId = useAppSelector(({ userProfile }) => userProfile.user.id);
  const { couponTokens, redeemCouponTasks } = useAppSelector(({ coupons }) => coupons);
  return (
    <CouponTokensController
      key={userId}
      schemaType={schemaType || 'default'}
      filters={filters}
      store={pickerParams?.store}
      isSelectingForCart={pickerParams?.mode === 'use'}
      couponTokens={couponTokens}
      redeemCouponTasks={redeemCouponTasks}
    />
  );
}
