import { randomUUID } from 'node:crypto';
import { newToken, recordUsage } from '../state/coupons';
import type { CouponToken } from '../state/records';
import type { Shop } from '../state/shop';
import { allCoupons, type Coupon, promoCoupons } from './coupons';

const member = 1;
const friend = 2;

/** What Every Member owns, has used and has given away; and the promo codes, which belong to nobody. */
export function addCouponTokens(shop: Shop) {
  const { clock } = shop;
  const add = (couponId: number, given: Partial<CouponToken> = {}, userId: number | null = member) =>
    newToken(shop, allCoupons.find(({ id }) => id === couponId) as Coupon, userId, given);

  const collected = (daysAgo: number) => ({ createdAt: clock.day(-daysAgo, '15:00') });
  add(1, collected(14));
  add(1, { ...collected(12), expiresAt: clock.day(25, '23:59'), graceUntil: clock.day(25, '23:59') });
  add(1, { ...collected(45), expiresAt: clock.day(-2, '23:59'), graceUntil: clock.day(5, '23:59') });
  add(2, collected(9));
  add(2, { ...collected(8), transferState: 'transfer_in_progress', transferToken: randomUUID() });
  add(3, collected(7));
  add(4, collected(3));
  add(5, collected(100));
  const spent = add(5, collected(101));
  add(6, collected(6));
  const spentVoucher = add(6, collected(31));
  add(7, collected(5));
  for (const [token, daysAgo] of [
    [spent, 40],
    [spentVoucher, 22],
  ] as const) {
    recordUsage(shop, token, member).createdAt = clock.day(-daysAgo, '13:10');
  }

  const gifts = [
    [friend, member, 70],
    [member, friend, 26],
    [member, friend, 11],
  ] as const;
  for (const [from, to, daysAgo] of gifts) {
    const { id } = add(2, { ...collected(daysAgo + 5), transferState: 'completed', usageLeft: 0 }, to);
    const transferAt = clock.day(-daysAgo, '18:45');
    shop.couponTransfers.unshift({
      id: shop.nextId('couponTransfer'),
      couponTokenId: id,
      from,
      to,
      transferAt,
    });
  }
  add(10, collected(2));
}

export function addPromoCodes(shop: Shop) {
  for (const coupon of promoCoupons) newToken(shop, coupon, null, { token: String(coupon.name) });
}
