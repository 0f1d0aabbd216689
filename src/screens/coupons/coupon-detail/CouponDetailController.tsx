import { useState } from 'react';
import { createCouponToken, fetchCoupon } from '@/api/endpoints/coupons';
import { notifyOwnedCouponsChanged } from '@/components/coupons/owned-coupons';
import { useAction } from '@/components/hooks/action';
import { useRequest } from '@/components/hooks/request';
import { useToast } from '@/components/overlays/toast-kit';
import { addCouponTokenAction } from '@/core/actions';
import { isNotFound } from '@/core/api-error';
import { t } from '@/core/locale';
import { logger } from '@/core/logger';
import { useNavigator } from '@/core/navigator';
import type { Coupon, LoyaltyPointTransaction, Money } from '@/core/records';
import { SystemSettingService } from '@/core/settings';
import { useAppDispatch } from '@/core/store';
import { askToConfirm } from '@/helpers/ask-dialog';
import { compareAmounts } from '@/helpers/decimal';
import { fetchUserAction } from '@/services/account/user-actions';
import { CouponDetailView } from './CouponDetailView';
import { isRedeemable } from './redeemable';

interface CouponDetailControllerProps {
  couponId: number | string;
  userId?: number | null;
  pointsAvailable: Money | number;
  loyaltyPointTransactions: readonly LoyaltyPointTransaction[];
}

export function CouponDetailController({ couponId, userId, ...points }: CouponDetailControllerProps) {
  const navigator = useNavigator();
  const dispatch = useAppDispatch();
  const toast = useToast();
  // Whether a coupon is on offer depends on the customer.
  const request = useRequest((scope) => fetchCoupon({ id: couponId }, scope), { query: userId });
  const [redeemed, setRedeemed] = useState(false);
  const [afterRedemption, setAfterRedemption] = useState<Partial<Coupon>>();

  const [redeem, redeeming] = useAction(async (userId: number) => {
    setRedeemed(false);
    // The points are spent even if the screen closes, so the request has no scope that would drop its reply.
    const { couponToken } = await createCouponToken({ id: couponId, userId });
    dispatch(addCouponTokenAction({ couponToken }));
    notifyOwnedCouponsChanged();
    dispatch(fetchUserAction()).catch((failure) => logger.warn('The points cannot be reloaded', failure));
    toast.show(t('screens.couponDetail.toast.success'), { duration: 2000 });
    setRedeemed(true);
    setAfterRedemption(couponToken.coupon ?? {});
  });

  async function confirmRedemption(coupon: Coupon) {
    const price = coupon.redeemableRequiredLoyaltyPoints ?? 0;
    const dialog = compareAmounts(price, 0) > 0 ? 'redeemCouponWithPoints' : 'redeemCoupon';
    if (!(await askToConfirm(`screens.couponDetail.modalDialog.${dialog}`, { points: price }, navigator)))
      return;
    if (userId) return redeem(userId);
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
      {...points}
      coupon={coupon}
      hideLoyaltyPoints={SystemSettingService.getThemeConfig('hideLoyaltyPoints', false)}
      redeemable={isRedeemable(afterRedemption ?? coupon, points.pointsAvailable)}
      redeemed={redeemed}
      redeeming={redeeming}
      onPressRedeem={() => confirmRedemption(coupon)}
    />
  );
}
