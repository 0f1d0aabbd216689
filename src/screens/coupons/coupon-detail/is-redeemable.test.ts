import { isRedeemable } from './is-redeemable';

test.each([
  ['accepts a balance that equals the price', true, 500, '500.0', true],
  ['rejects a balance below the price', true, 500, '499.99', false],
  ['compares amounts as numbers', true, 900, '1000.0', true],
  ['accepts a coupon without a price', true, null, 0, true],
  ['rejects a coupon that is not offered to the customer', false, 0, '9999.0', false],
])('%s', (_title, isOffered, price, balance, expected) => {
  const coupon = { redeemableAvailableForUserRedeem: isOffered, redeemableRequiredLoyaltyPoints: price };
  expect(isRedeemable(coupon, balance)).toBe(expected);
});
