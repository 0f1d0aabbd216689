import { useParentRouteParams, useRouteParams } from '@/core/navigator';
import { OrderMethodService } from '@/core/order-method';
import { useAppSelector } from '@/core/store';
import { CouponTokenDetailController } from './CouponTokenDetailController';

export function CouponTokenDetailContainer() {
  // The parameters of the checkout's coupon picker override those of this route.
  const params = { ...useRouteParams<'CouponTokenDetail'>(), ...useParentRouteParams('CouponsModal') };
  const { couponTokenId, couponUsageId, token, transfer, redeemCouponTaskId } = params;
  const orderMethod = useAppSelector(OrderMethodService.getOrderMethod);
  const channelCartId = useAppSelector(({ cart }) => cart.cartIds[orderMethod.commerceChannel]);
  const userUuid = useAppSelector(({ userProfile }) => userProfile.user.uuid);
  const points = useAppSelector(({ userProfile }) => userProfile.loyaltyInformation.totalLoyaltyPoints);
  const transactions = useAppSelector(({ userProfile }) => userProfile.loyaltyPointTransactions);
  return (
    <CouponTokenDetailController
      // Remount the screen for another coupon, so that it never shows the previous coupon's redemption code.
      key={[couponTokenId, couponUsageId, token, transfer, redeemCouponTaskId].join()}
      params={params}
      channelCartId={channelCartId}
      isDineIn={orderMethod.commerceType === 'dineIn'}
      enableDineInSelfCheckout={orderMethod.enableDineInSelfCheckout}
      userUuid={userUuid ?? '-'}
      pointsAvailable={points ?? 0}
      loyaltyPointTransactions={transactions}
    />
  );
}
