import { isRedeemable } from './redeemable';

test.each([
  [true, 500, '500.0', true],
  [true, 500, '499.99', false],
  [true, 900, '1000.0', true],
  [true, null, 0, true],
  [false, 0, '9999.0', false],
])('on offer: %s, price %s, balance %s', (available, price, balance, expected) => {
  const coupon = { redeemableAvailableForUserRedeem: available, redeemableRequiredLoyaltyPoints: price };
  expect(isRedeemable(coupon, balance)).toBe(expected);
});
