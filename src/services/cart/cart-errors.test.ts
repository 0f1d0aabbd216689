/*
 * Checks how a cart's validation errors are filtered by type or record ID, and how a coupon's
 * errors become message keys. Both tests share the `errors` fixture.
 */
import { getCartCouponTokenErrors, getCartValidationErrors } from './cart-errors';

/**
 * The first three errors hold lists of IDs and the last holds single IDs, so the filters are tried
 * against both forms.
 */
const errors = {
  inactiveSku: { data: { skuIds: [1, 2] } },
  invalidCouponToken: { data: { skuIds: [1], couponIds: [5], couponTokenIds: [50] } },
  notAppliedVoucherCartCouponToken: { data: { cartCouponTokenIds: [500] } },
  cartPriceTotalInsufficientForCourierService: { data: { courierServiceId: 9, cartShipmentId: 3 } },
};
const errorNames = Object.keys(errors);

test.each([
  [{}, errorNames],
  [{ type: '' }, errorNames],
  [{ skuId: 1 }, ['inactiveSku', 'invalidCouponToken']],
  [{ skuId: 1, couponId: 5 }, ['invalidCouponToken']],
  [{ courierServiceId: 9 }, ['cartPriceTotalInsufficientForCourierService']],
  [{ courierServiceId: null }, []],
  [{ type: 'cart' }, []],
  [{ type: 'skus', skuId: 7 }, ['inactiveSku']],
  [{ type: 'couponToken' }, ['invalidCouponToken', 'notAppliedVoucherCartCouponToken']],
  [{ type: 'other' }, errorNames],
])('returns the names of the errors that match the filter %j', (filter, expected) => {
  expect(getCartValidationErrors(errors, filter)).toEqual(expected);
});

// ID 500 matches the cart's coupon token and ID 50 the coupon token inside it. The keys come back
// in the order of the `COUPON_ERRORS` table, not of the fixture.
test("finds a coupon's errors by either of its two IDs", () => {
  const cartCouponToken = { id: 500, couponToken: { id: 50 } };
  const cart = { id: 'c', validationErrors: errors };
  expect(getCartCouponTokenErrors({ cart, cartCouponToken })).toEqual(['notAppliedVoucher', 'invalid']);
  expect(getCartCouponTokenErrors({ cart: { id: 'c' }, cartCouponToken })).toEqual([]);
});
