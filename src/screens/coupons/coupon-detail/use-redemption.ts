import { useState } from 'react';
import { createCouponToken, fetchCouponTokens } from '@/api/endpoints/coupons';
import { notifyOwnedCouponsChanged } from '@/components/coupons/owned-coupons';
import { useRecordAction } from '@/components/hooks/action';
import { useVerifiedWrite } from '@/components/hooks/use-verified-write';
import { useToast } from '@/components/overlays/toast-kit';
import { addCouponTokenAction } from '@/core/actions';
import { t } from '@/core/locale';
import type { Coupon, CouponToken } from '@/core/records';
import { useAppDispatch } from '@/core/store';
import { reloadMember } from '@/services/account/user-actions';

/** Fetches the customer's tokens for a coupon, newest first. */
export const fetchOwnedTokens = async (couponId: number | string) =>
  (await fetchCouponTokens({ couponId, sortBy: 'created_at_desc' })).couponTokens;

/**
 * Redeems a coupon. Closing the screen doesn't cancel the requests, because the points may already be spent.
 */
export function useRedemption(couponId: number | string, reloadCoupon: () => Promise<unknown>) {
  const dispatch = useAppDispatch();
  const toast = useToast();
  const sendRedemption = useVerifiedWrite<CouponToken>();
  const [redeemed, setRedeemed] = useState(false);
  const [updatedCoupon, setUpdatedCoupon] = useState<Partial<Coupon>>();

  const [redeem, redeeming] = useRecordAction(
    async (userId: number, previousTokensRequest?: Promise<CouponToken[] | undefined>) => {
      setRedeemed(false);
      // Load the existing tokens first. If the response is lost, only a new token proves that the coupon was
      // redeemed.
      const previousTokens = (await previousTokensRequest) ?? (await fetchOwnedTokens(couponId));
      try {
        const couponToken = await sendRedemption(
          async () => (await createCouponToken({ id: couponId, userId })).couponToken,
          async () =>
            (await fetchOwnedTokens(couponId)).find(({ id }) =>
              previousTokens.every((token) => token.id !== id),
            ),
        );
        dispatch(addCouponTokenAction({ couponToken }));
        toast.show(t('screens.couponDetail.toast.success'), { duration: 2000 });
        setRedeemed(true);
        setUpdatedCoupon(couponToken.coupon ?? {});
      } finally {
        // Refresh the coupons and the points even after a failure, because the server may have redeemed the
        // coupon anyway.
        notifyOwnedCouponsChanged();
        reloadMember();
      }
    },
    async () => {
      await reloadCoupon();
      setUpdatedCoupon(undefined);
    },
  );
  return { redeem, redeeming, redeemed, updatedCoupon };
}
