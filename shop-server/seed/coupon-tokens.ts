/*
 * Seeds a shop with coupon tokens in many states: plain, expiring, used, in transfer and
 * transferred. Tokens are created first, because usages and transfers refer to a token that
 * exists. Dates are counted from today through the shop's clock, so the sample keeps its shape
 * whenever it is built. Promo codes become tokens without an owner.
 */
import { randomUUID } from 'node:crypto';
import { createCouponToken, recordCouponUsage } from '../state/coupons';
import type { CouponToken } from '../state/records';
import type { Shop } from '../state/shop';
import { allCoupons, type Coupon, promoCoupons } from './coupons';

/**
 * Both ids must match the customers that buildCustomers creates: 1 is "Every Member" and 2 is
 * "Gift Friend".
 */
const memberId = 1;
const friendId = 2;

/**
 * Adds the coupons of the sample customer "Every Member", including used coupons and transfers to and from a
 * friend.
 */
export function addCouponTokens(shop: Shop) {
  const { clock } = shop;
  // The cast hides a failed lookup from the compiler, so `couponId` must exist in `allCoupons`.
  const addCouponToken = (
    couponId: number,
    overrides: Partial<CouponToken> = {},
    userId: number | null = memberId,
  ) => createCouponToken(shop, allCoupons.find(({ id }) => id === couponId) as Coupon, userId, overrides);

  const buildCreatedAt = (daysAgo: number) => ({ createdAt: clock.daysFromToday(-daysAgo, '15:00') });
  addCouponToken(1, buildCreatedAt(14));
  addCouponToken(1, {
    ...buildCreatedAt(12),
    expiresAt: clock.daysFromToday(25, '23:59'),
    graceUntil: clock.daysFromToday(25, '23:59'),
  });
  // Expired two days ago, but its grace period runs for five more days.
  addCouponToken(1, {
    ...buildCreatedAt(45),
    expiresAt: clock.daysFromToday(-2, '23:59'),
    graceUntil: clock.daysFromToday(5, '23:59'),
  });
  addCouponToken(2, buildCreatedAt(9));
  addCouponToken(2, {
    ...buildCreatedAt(8),
    transferState: 'transfer_in_progress',
    transferToken: randomUUID(),
  });
  addCouponToken(3, buildCreatedAt(7));
  addCouponToken(4, buildCreatedAt(3));
  addCouponToken(5, buildCreatedAt(100));
  // This second token of coupon 5 is kept in a variable so that it can be marked as used below,
  // while the first stays unused.
  const usedCouponToken = addCouponToken(5, buildCreatedAt(101));
  addCouponToken(6, buildCreatedAt(6));
  const usedVoucherToken = addCouponToken(6, buildCreatedAt(31));
  addCouponToken(7, buildCreatedAt(5));
  for (const [token, daysAgo] of [
    [usedCouponToken, 40],
    [usedVoucherToken, 22],
  ] as const) {
    // The usage date is overwritten to lie in the past, after the token's creation: created 101
    // days ago, used 40 days ago.
    recordCouponUsage(shop, token, memberId).createdAt = clock.daysFromToday(-daysAgo, '13:10');
  }

  const transfers = [
    [friendId, memberId, 70],
    [memberId, friendId, 26],
    [memberId, friendId, 11],
  ] as const;
  for (const [fromUserId, toUserId, daysAgo] of transfers) {
    // The token is dated five days before its transfer, so a transfer 70 days ago gets a token
    // from 75 days ago.
    const { id } = addCouponToken(
      2,
      { ...buildCreatedAt(daysAgo + 5), transferState: 'completed', usageLeft: 0 },
      toUserId,
    );
    const transferAt = clock.daysFromToday(-daysAgo, '18:45');
    // Adding at the front while `transfers` runs from oldest to newest leaves the newest transfer
    // first.
    shop.couponTransfers.unshift({
      id: shop.nextId('couponTransfer'),
      couponTokenId: id,
      fromUserId,
      toUserId,
      transferAt,
    });
  }
  addCouponToken(10, buildCreatedAt(2));
}

/**
 * The code itself serves as the token. It can be read from `name` because promoCoupons stores the
 * plain code there.
 */
export function addPromoCodes(shop: Shop) {
  for (const coupon of promoCoupons) createCouponToken(shop, coupon, null, { token: String(coupon.name) });
}
