import { isEmpty } from '@/core/json';
import type { Cart, CartCouponToken, Json } from '@/core/records';
import { isNullOrUndefined } from '@/helpers/utils';

const NAMES_OF_TYPE: Record<string, string[]> = {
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

interface Options {
  type?: string | null;
  cartCouponTokenId?: Id;
  cartManualCartDiscountId?: Id;
  cartShipmentId?: Id;
  couponId?: Id;
  couponTokenId?: Id;
  courierServiceId?: Id;
  skuId?: Id;
}

/** An unpaid order holds the cart's products, so the stock level does not tell whether they can be had. */
export const isHeldByOrder = (cart?: Pick<Cart, 'awaitConfirmOrder'> | null) =>
  !isEmpty(cart?.awaitConfirmOrder);

/** Entries list the records that they concern, or name a single one. */
function concerns(data: Record<string, Json> | undefined, name: string, id?: Id): boolean {
  if (isNullOrUndefined(id)) return false;
  return !!data?.[`${name}s`]?.includes(id) || data?.[name] === id;
}

/** The names of a cart's errors: those of a type, or those that concern all the given records. */
export function getCartValidationErrors(
  errors?: Cart['validationErrors'],
  { type, ...records }: Options = {},
): string[] {
  const present = errors ?? {};
  if (type) {
    const names = Object.hasOwn(NAMES_OF_TYPE, type) ? NAMES_OF_TYPE[type]! : Object.keys(present);
    return names.filter((name) => Object.hasOwn(present, name));
  }
  const wanted = Object.entries(records);
  return Object.keys(present).filter((error) =>
    wanted.every(([name, id]) => concerns(present[error]?.data, name, id)),
  );
}

// The errors of a coupon in the cart; their entries list cart coupon tokens or the coupon tokens behind them.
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

/** What keeps a coupon from being applied, as the names of the messages for it. */
export function getCartCouponTokenErrors({
  cart,
  cartCouponToken,
}: {
  cart?: Cart | null;
  cartCouponToken?: CartCouponToken | null;
}): string[] {
  const ids = { cartCouponTokenId: cartCouponToken?.id, couponTokenId: cartCouponToken?.couponToken?.id };
  return COUPON_ERRORS.filter(([, entry, name]) =>
    concerns(cart?.validationErrors?.[entry]?.data, name, ids[name]),
  ).map(([code]) => code);
}
