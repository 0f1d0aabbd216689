import type { Coupon } from '@/core/records';
import { type Amount, compareAmounts } from '@/helpers/decimal';

/** Returns whether the coupon is available to the customer and the points balance covers its price. */
export const isRedeemable = (coupon: Partial<Coupon>, pointsAvailable: Amount) =>
  coupon.redeemableAvailableForUserRedeem === true &&
  compareAmounts(pointsAvailable, coupon.redeemableRequiredLoyaltyPoints ?? 0) >= 0;
