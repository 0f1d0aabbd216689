import { useState } from 'react';
import { createCouponToken, fetchCouponTokens } from '@/api/endpoints/coupons';
import { notifyOwnedCouponsChanged } from '@/components/coupons/owned-coupons';
import { useVerifiedWrite } from '@/components/coupons/use-verified-write';
import { useRecordAction } from '@/components/hooks/action';
import { useToast } from '@/components/overlays/toast-kit';
import { addCouponTokenAction } from '@/core/actions';
import { t } from '@/core/locale';
import type { Coupon, CouponToken } from '@/core/records';
import { useAppDispatch } from '@/core/store';
import { reloadMember } from '@/services/account/user-actions';

/** The customer's newest tokens of a coupon. */
export const fetchTokensOf = async (couponId: number | string) =>
  (await fetchCouponTokens({ couponId, sortBy: 'created_at_desc' })).couponTokens;

/** Makes a coupon the customer's own. Its requests have no scope: the points are spent even if the screen closes. */
export function useRedemption(couponId: number | string, readCouponAgain: () => Promise<void>) {
  const dispatch = useAppDispatch();
  const toast = useToast();
  const send = useVerifiedWrite<CouponToken>();
  const [redeemed, setRedeemed] = useState(false);
  const [couponAfter, setCouponAfter] = useState<Partial<Coupon>>();

  const [redeem, redeeming] = useRecordAction(
    async (userId: number, ownedBefore?: Promise<CouponToken[] | undefined>) => {
      setRedeemed(false);
      // After a lost reply only a new token shows that the points were spent, so nothing is sent without this list.
      const known = (await ownedBefore) ?? (await fetchTokensOf(couponId));
      try {
        const couponToken = await send(
          async () => (await createCouponToken({ id: couponId, userId })).couponToken,
          async () =>
            (await fetchTokensOf(couponId)).find(({ id }) => known.every((token) => token.id !== id)),
        );
        dispatch(addCouponTokenAction({ couponToken }));
        toast.show(t('screens.couponDetail.toast.success'), { duration: 2000 });
        setRedeemed(true);
        setCouponAfter(couponToken.coupon ?? {});
      } finally {
        // Also after a failure: the points may have been spent, or the stored balance was out of date.
        notifyOwnedCouponsChanged();
        reloadMember();
      }
    },
    async () => {
      await readCouponAgain();
      setCouponAfter(undefined);
    },
  );
  return { redeem, redeeming, redeemed, couponAfter };
}
