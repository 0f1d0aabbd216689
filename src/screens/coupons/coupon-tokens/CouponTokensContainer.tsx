import { useEnclosingParams, useRouteParams } from '@/core/navigator';
import { useAppSelector } from '@/core/store';
import { useFollowSettings } from '@/core/store/follow';
import { CouponTokensController } from './CouponTokensController';

export function CouponTokensContainer() {
  useFollowSettings();
  const { schemaType, filters } = useRouteParams<'CouponTokensGroup'>();
  const store = useEnclosingParams('CouponsModal')?.store;
  const userId = useAppSelector(({ userProfile }) => userProfile.user.id);
  const { couponTokens, redeemCouponTasks } = useAppSelector(({ coupons }) => coupons);
  return (
    <CouponTokensController
      key={userId}
      schemaType={schemaType || 'default'}
      filters={filters}
      store={store}
      couponTokens={couponTokens}
      redeemCouponTasks={redeemCouponTasks}
    />
  );
}
