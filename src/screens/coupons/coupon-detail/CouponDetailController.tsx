import { fetchCoupon } from '@/api/endpoints/coupons';
import { useRequest } from '@/components/hooks/request';
import { useOnNewDay } from '@/components/hooks/use-shop-day';
import { isNotFound } from '@/core/api-error';
import { useNavigator } from '@/core/navigator';
import type { Coupon, LoyaltyPointTransaction, Money } from '@/core/records';
import { SystemSettingService } from '@/core/settings';
import { compareAmounts } from '@/helpers/decimal';
import { showConfirmDialog } from '@/helpers/show-dialog';
import { CouponDetailView } from './CouponDetailView';
import { isRedeemable } from './is-redeemable';
import { fetchOwnedTokens, useRedemption } from './use-redemption';

interface CouponDetailControllerProps {
  couponId: number | string;
  userId?: number | null;
  pointsAvailable: Money | number;
  loyaltyPointTransactions: readonly LoyaltyPointTransaction[];
}

export function CouponDetailController({ couponId, userId, ...pointsProps }: CouponDetailControllerProps) {
  const navigator = useNavigator();
  // Reload the coupon after a sign-in, because not every customer can redeem it.
  const request = useRequest((scope) => fetchCoupon({ id: couponId }, scope), { query: userId });
  useOnNewDay(request.revalidate);
  const { redeem, redeeming, redeemed, updatedCoupon } = useRedemption(couponId, request.revalidate);

  async function confirmRedemption(coupon: Coupon) {
    const pointsPrice = coupon.redeemableRequiredLoyaltyPoints ?? 0;
    const dialogKey = compareAmounts(pointsPrice, 0) > 0 ? 'redeemCouponWithPoints' : 'redeemCoupon';
    // Load the owned coupons while the dialog is open, so that the redemption can start without a delay.
    const previousTokensRequest = userId ? fetchOwnedTokens(couponId).catch(() => undefined) : undefined;
    if (
      !(await showConfirmDialog(
        `screens.couponDetail.modalDialog.${dialogKey}`,
        { points: pointsPrice },
        navigator,
      ))
    )
      return;
    if (userId) return redeem(userId, previousTokensRequest);
    navigator.navigate('LoginRegisterModal', {
      attemptedPathAndParams: { routeName: 'CouponDetail', params: { couponId } },
    });
  }

  if (request.status === 'loading') return <CouponDetailView status="loading" />;
  if (request.status === 'failed') {
    return !couponId || isNotFound(request.failure) ? (
      <CouponDetailView status="empty" onPressEmptyScreenContinue={() => navigator.navigate('Coupons')} />
    ) : (
      <CouponDetailView status="failed" failure={request.failure} onRetry={request.reload} />
    );
  }
  const { coupon } = request.data;
  return (
    <CouponDetailView
      status="ready"
      {...pointsProps}
      coupon={coupon}
      hideLoyaltyPoints={SystemSettingService.getThemeConfig('hideLoyaltyPoints', false)}
      redeemable={isRedeemable(updatedCoupon ?? coupon, pointsProps.pointsAvailable)}
      redeemed={redeemed}
      redeeming={redeeming}
      onPressRedeem={() => confirmRedemption(coupon)}
    />
  );
}
