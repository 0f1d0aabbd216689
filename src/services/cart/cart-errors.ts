import { isEmpty } from '@/core/json';
import type { Cart, CartCouponToken, Json } from '@/core/records';
import { isNullOrUndefined } from '@/helpers/utils';

const ERROR_NAMES_BY_TYPE: Record<string, string[]> = {
  cart: ['userNotEnoughLoyaltyPoints', 'userCannotUseLoyaltyPoints'],
  skus: ['inactiveSku', 'skuRequireCouponNotEnoughCoupon'],
  shipment: ['cartPriceTotalInsufficientForCourierService', 'failedToCalculateShippingFee'],
  courierService: ['cartPriceTotalInsufficientForCourierService'],
  cartCouponToken: [
    'cartCouponTokenHasNoApplicableSku',
    'notAppliedVoucherCartCouponToken',
    'notOwnedSelfUseOnlyCartCouponToken',
  ],
  couponToken: [
    'invalidCouponToken',
    'cartCouponTokenHasNoApplicableSku',
    'notAppliedVoucherCartCouponToken',
    'couponTokenNonusableOnCommerceChannelCouponToken',
    'notOwnedSelfUseOnlyCartCouponToken',
    'missingManualTriggerCouponToken',
    'reachApplyLimitPerOrderCouponToken',
    'reachApplyLimitPerCartDiscountCouponToken',
  ],
};

type Id = number | string | null;

interface ErrorFilter {
  type?: string | null;
  cartCouponTokenId?: Id;
  cartManualCartDiscountId?: Id;
  cartShipmentId?: Id;
  couponId?: Id;
  couponTokenId?: Id;
  courierServiceId?: Id;
  skuId?: Id;
}

/**
 * Returns whether an unpaid order locks the cart. The order has already reserved the cart's products, so
 * callers must ignore the products' stock levels.
 */
export const isLockedByOrder = (cart?: Pick<Cart, 'awaitConfirmOrder'> | null) =>
  !isEmpty(cart?.awaitConfirmOrder);

/**
 * Returns whether an error refers to the record with this ID. The error's data contains either a list of IDs
 * (`skuIds`) or a single ID (`skuId`).
 */
function refersToRecord(data: Record<string, Json> | undefined, idField: string, id?: Id): boolean {
  if (isNullOrUndefined(id)) return false;
  return !!data?.[`${idField}s`]?.includes(id) || data?.[idField] === id;
}

/** Returns the names of the cart's errors, filtered by type or by the IDs of the affected records. */
export function getCartValidationErrors(
  errors?: Cart['validationErrors'],
  { type, ...recordIds }: ErrorFilter = {},
): string[] {
  const cartErrors = errors ?? {};
  if (type) {
    const names = Object.hasOwn(ERROR_NAMES_BY_TYPE, type)
      ? ERROR_NAMES_BY_TYPE[type]!
      : Object.keys(cartErrors);
    return names.filter((name) => Object.hasOwn(cartErrors, name));
  }
  const idFilters = Object.entries(recordIds);
  return Object.keys(cartErrors).filter((errorName) =>
    idFilters.every(([idField, id]) => refersToRecord(cartErrors[errorName]?.data, idField, id)),
  );
}

// Each entry has a message key, an error name, and the ID field that identifies the coupon.
const COUPON_ERRORS = [
  ['noApplicableSku', 'cartCouponTokenHasNoApplicableSku', 'cartCouponTokenId'],
  ['notOwned', 'notOwnedSelfUseOnlyCartCouponToken', 'cartCouponTokenId'],
  ['reachApplyLimitPerOrder', 'reachApplyLimitPerOrderCouponToken', 'couponTokenId'],
  ['reachApplyLimitPerCartDiscount', 'reachApplyLimitPerCartDiscountCouponToken', 'couponTokenId'],
  ['nonusableOnCommerceChannel', 'couponTokenNonusableOnCommerceChannelCouponToken', 'couponTokenId'],
  ['notAppliedVoucher', 'notAppliedVoucherCartCouponToken', 'cartCouponTokenId'],
  ['missingManualTrigger', 'missingManualTriggerCouponToken', 'couponTokenId'],
  ['invalid', 'invalidCouponToken', 'couponTokenId'],
] as const;

/** Returns the keys of the messages that explain why a coupon cannot be applied. */
export function getCartCouponTokenErrors({
  cart,
  cartCouponToken,
}: {
  cart?: Cart | null;
  cartCouponToken?: CartCouponToken | null;
}): string[] {
  const ids = { cartCouponTokenId: cartCouponToken?.id, couponTokenId: cartCouponToken?.couponToken?.id };
  return COUPON_ERRORS.filter(([, errorName, idField]) =>
    refersToRecord(cart?.validationErrors?.[errorName]?.data, idField, ids[idField]),
  ).map(([messageKey]) => messageKey);
}
