import { getCartIncludes } from '../cart-includes';
import { ApiParamsService } from '../params';
import { getPriceTemplateCode } from '../price-template';
import { createParamsBuilder } from './build';

const embedding = (request: string) => ({ includes: getCartIncludes(request).join(',') });
const priced = () => ({ priceTemplate: getPriceTemplateCode() });
const ofStore = () => ApiParamsService.getInventoryStoreCodeEqParam();

export const createCartParams = createParamsBuilder(() => ({
  ...embedding('create'),
  ...priced(),
  ...ofStore(),
}));
export const createCartDineInParams = createParamsBuilder(() => ({
  ...embedding('createDineIn'),
  ...priced(),
  returnClosedCartError: true,
}));
export const createCartMembershipParams = createParamsBuilder(() => ({ ...priced(), type: 'membership' }));

export const fetchCartParams = createParamsBuilder(() => ({
  ...embedding('default'),
  ...priced(),
  ...ofStore(),
  refresh: true,
}));
export const fetchCartDineInParams = createParamsBuilder(() => ({
  ...embedding('dineIn'),
  ...priced(),
  refresh: true,
}));
export const fetchCartIsolateParams = createParamsBuilder(() => ({
  ...embedding('isolate'),
  ...priced(),
  ...ofStore(),
  refresh: true,
}));
export const fetchCartInitParams = createParamsBuilder(() => embedding('init'));
export const fetchCartPdpParams = createParamsBuilder(() => ({ ...embedding('pdp'), refresh: true }));
export const fetchCartPlpParams = createParamsBuilder(() => ({ ...embedding('plp'), refresh: true }));
export const fetchCartCouponTokenParams = createParamsBuilder(() => ({
  includes: 'cart_coupon_tokens,cart_coupon_tokens.coupon_token,carts.consumer',
}));

export const updateCartParams = createParamsBuilder(() => ({}));
export const updateCartIsolateParams = createParamsBuilder(() => ({}));
export const updateCartMembershipParams = createParamsBuilder(() => ({
  includes: getCartIncludes('membership'),
  priceTemplate: getPriceTemplateCode('membership'),
  refresh: true,
  type: 'membership',
}));
