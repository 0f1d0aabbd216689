import { useState } from 'react';
import { createCouponToken, fetchCouponTokens } from '@/api/endpoints/coupons';
import { notifyOwnedCouponsChanged } from '@/components/coupons/owned-coupons';
import { useCheckedWrite } from '@/components/coupons/use-checked-write';
import { useAction } from '@/components/hooks/action';
import { useToast } from '@/components/overlays/toast-kit';
import { addCouponTokenAction } from '@/core/actions';
import { t } from '@/core/locale';
import { logger } from '@/core/logger';
import type { Coupon, CouponToken } from '@/core/records';
import { useAppDispatch } from '@/core/store';
import { fetchUserAction } from '@/services/account/user-actions';

/** The customer's newest tokens of a coupon. */
export const fetchTokensOf = async (couponId: number | string) =>
  (await fetchCouponTokens({ couponId, sortBy: 'created_at_desc' })).couponTokens;

/** Makes a coupon the customer's own. Its requests have no scope: the points are spent even if the screen closes. */
export function useRedemption(couponId: number | string) {
  const dispatch = useAppDispatch();
  const toast = useToast();
  const send = useCheckedWrite<CouponToken>();
  const [redeemed, setRedeemed] = useState(false);
  const [couponAfter, setCouponAfter] = useState<Partial<Coupon>>();

  // After a lost reply, only a token that is not among `ownedBefore` tells that the points were spent.
  const [redeem, redeeming] = useAction(
    async (userId: number, ownedBefore?: Promise<CouponToken[] | undefined>) => {
      setRedeemed(false);
      const known = await ownedBefore;
      const couponToken = await send(
        async () => (await createCouponToken({ id: couponId, userId })).couponToken,
        async () =>
          known && (await fetchTokensOf(couponId)).find(({ id }) => known.every((token) => token.id !== id)),
      );
      dispatch(addCouponTokenAction({ couponToken }));
      notifyOwnedCouponsChanged();
      dispatch(fetchUserAction()).catch((failure) => logger.warn('The points cannot be reloaded', failure));
      toast.show(t('screens.couponDetail.toast.success'), { duration: 2000 });
      setRedeemed(true);
      setCouponAfter(couponToken.coupon ?? {});
    },
  );
  return { redeem, redeeming, redeemed, couponAfter };
}
