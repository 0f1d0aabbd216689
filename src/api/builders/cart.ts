/*
 * Builds the default parameters for requests that create, fetch or update a cart. The small
 * helpers supply the includes, the price template and the store, and each builder combines those
 * that its request needs. The helpers are functions, not constants, so every request reads the
 * current values. Arguments from the caller are merged over these defaults.
 */
import { getCartIncludes } from '../cart-includes';
import { ApiParamsService } from '../params';
import { getPriceTemplateCode } from '../price-template';
import { createParamsBuilder } from './build';

/**
 * Joins the list into a single value, such as "a,b" for ["a", "b"].
 */
const getIncludesParam = (requestType: string) => ({ includes: getCartIncludes(requestType).join(',') });
const getPriceParams = () => ({ priceTemplate: getPriceTemplateCode() });
const getStoreParams = () => ApiParamsService.getInventoryStoreCodeEqParam();

export const createCartParams = createParamsBuilder(() => ({
  ...getIncludesParam('create'),
  ...getPriceParams(),
  ...getStoreParams(),
}));
/**
 * Sends no store parameter, unlike `createCartParams`. The same holds for fetching a dine-in cart.
 */
export const createCartDineInParams = createParamsBuilder(() => ({
  ...getIncludesParam('createDineIn'),
  ...getPriceParams(),
  returnClosedCartError: true,
}));
export const createCartMembershipParams = createParamsBuilder(() => ({
  ...getPriceParams(),
  type: 'membership',
}));

export const fetchCartParams = createParamsBuilder(() => ({
  ...getIncludesParam('default'),
  ...getPriceParams(),
  ...getStoreParams(),
  refresh: true,
}));
export const fetchCartDineInParams = createParamsBuilder(() => ({
  ...getIncludesParam('dineIn'),
  ...getPriceParams(),
  refresh: true,
}));
export const fetchCartIsolateParams = createParamsBuilder(() => ({
  ...getIncludesParam('isolate'),
  ...getPriceParams(),
  ...getStoreParams(),
  refresh: true,
}));
/**
 * Sends neither price template nor store, and doesn't ask for a refresh.
 */
export const fetchCartInitParams = createParamsBuilder(() => getIncludesParam('init'));
export const fetchCartPdpParams = createParamsBuilder(() => ({ ...getIncludesParam('pdp'), refresh: true }));
export const fetchCartPlpParams = createParamsBuilder(() => ({ ...getIncludesParam('plp'), refresh: true }));
export const fetchCartCouponTokenParams = createParamsBuilder(() => ({
  includes: 'cart_coupon_tokens,cart_coupon_tokens.coupon_token,carts.consumer',
}));

/**
 * Has no defaults, so only the caller's arguments are sent.
 */
export const updateCartParams = createParamsBuilder(() => ({}));
export const updateCartIsolateParams = createParamsBuilder(() => ({}));
export const updateCartMembershipParams = createParamsBuilder(() => ({
  includes: getCartIncludes('membership'),
  priceTemplate: getPriceTemplateCode('membership'),
  refresh: true,
  type: 'membership',
}));
