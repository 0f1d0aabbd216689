import { useRouteParams } from '@/core/navigator';
import { useAppSelector } from '@/core/store';
import { CouponDetailController } from './CouponDetailController';

export function CouponDetailContainer(props: { couponId?: number | string }) {
  const params = useRouteParams<'CouponDetail'>();
  const couponId = props.couponId ?? params.couponId ?? '';
  const userId = useAppSelector(({ userProfile }) => userProfile.user.id);
  const points = useAppSelector(({ userProfile }) => userProfile.loyaltyInformation.totalLoyaltyPoints);
  const transactions = useAppSelector(({ userProfile }) => userProfile.loyaltyPointTransactions);
  return (
    <CouponDetailController
      key={couponId}
      couponId={couponId}
      userId={userId}
      pointsAvailable={points ?? 0}
      loyaltyPointTransactions={transactions}
    />
  );
}
