import { randomUUID } from 'node:crypto';
import { createCouponToken, recordCouponUsage } from '../state/coupons';
import type { CouponToken } from '../state/records';
import type { Shop } from '../state/shop';
import { allCoupons, type Coupon, promoCoupons } from './coupons';

const memberId = 1;
const friendId = 2;

/**
 * Adds the coupons of the sample customer "Every Member", including used coupons and transfers to and from a
 * friend.
 */
export function addCouponTokens(shop: Shop) {
  const { clock } = shop;
  const addToken = (
    couponId: number,
    overrides: Partial<CouponToken> = {},
    userId: number | null = memberId,
  ) => createCouponToken(shop, allCoupons.find(({ id }) => id === couponId) as Coupon, userId, overrides);

  const createdDaysAgo = (daysAgo: number) => ({ createdAt: clock.daysFromToday(-daysAgo, '15:00') });
  addToken(1, createdDaysAgo(14));
  addToken(1, {
    ...createdDaysAgo(12),
    expiresAt: clock.daysFromToday(25, '23:59'),
    graceUntil: clock.daysFromToday(25, '23:59'),
  });
  addToken(1, {
    ...createdDaysAgo(45),
    expiresAt: clock.daysFromToday(-2, '23:59'),
    graceUntil: clock.daysFromToday(5, '23:59'),
  });
  addToken(2, createdDaysAgo(9));
  addToken(2, { ...createdDaysAgo(8), transferState: 'transfer_in_progress', transferToken: randomUUID() });
  addToken(3, createdDaysAgo(7));
  addToken(4, createdDaysAgo(3));
  addToken(5, createdDaysAgo(100));
  const usedToken = addToken(5, createdDaysAgo(101));
  addToken(6, createdDaysAgo(6));
  const usedVoucher = addToken(6, createdDaysAgo(31));
  addToken(7, createdDaysAgo(5));
  for (const [token, daysAgo] of [
    [usedToken, 40],
    [usedVoucher, 22],
  ] as const) {
    recordCouponUsage(shop, token, memberId).createdAt = clock.daysFromToday(-daysAgo, '13:10');
  }

  const transfers = [
    [friendId, memberId, 70],
    [memberId, friendId, 26],
    [memberId, friendId, 11],
  ] as const;
  for (const [fromUserId, toUserId, daysAgo] of transfers) {
    const { id } = addToken(
      2,
      { ...createdDaysAgo(daysAgo + 5), transferState: 'completed', usageLeft: 0 },
      toUserId,
    );
    const transferAt = clock.daysFromToday(-daysAgo, '18:45');
    shop.couponTransfers.unshift({
      id: shop.nextId('couponTransfer'),
      couponTokenId: id,
      fromUserId,
      toUserId,
      transferAt,
    });
  }
  addToken(10, createdDaysAgo(2));
}

export function addPromoCodes(shop: Shop) {
  for (const coupon of promoCoupons) createCouponToken(shop, coupon, null, { token: String(coupon.name) });
}
