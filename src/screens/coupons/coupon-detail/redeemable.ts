import type { Coupon } from '@/core/records';
import { type Amount, compareAmounts } from '@/helpers/decimal';

/** The server offers the coupon to this customer, and the balance covers its price. */
export const isRedeemable = (coupon: Partial<Coupon>, pointsAvailable: Amount) =>
  coupon.redeemableAvailableForUserRedeem === true &&
  compareAmounts(pointsAvailable, coupon.redeemableRequiredLoyaltyPoints ?? 0) >= 0;
