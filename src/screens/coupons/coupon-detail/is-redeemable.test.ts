import { isRedeemable } from './is-redeemable';

test.each([
  ['accepts a balance that equals the price', true, 500, '500.0', true],
  ['rejects a balance below the price', true, 500, '499.99', false],
  ['compares amounts as numbers, not as strings', true, 900, '1000.0', true],
  ['accepts a coupon without a price', true, null, 0, true],
  ['rejects a coupon that is not available to the customer', false, 0, '9999.0', false],
])('%s', (_title, isAvailable, price, balance, expected) => {
  const coupon = { redeemableAvailableForUserRedeem: isAvailable, redeemableRequiredLoyaltyPoints: price };
  expect(isRedeemable(coupon, balance)).toBe(expected);
});
