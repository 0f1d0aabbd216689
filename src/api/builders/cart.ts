import { cartIncludes } from '../cart-includes';
import { ApiParamsService } from '../params';
import { priceTemplateCode } from '../price-template';
import { builder } from './build';

const embedding = (request: string) => ({ includes: cartIncludes(request).join(',') });
const priced = () => ({ priceTemplate: priceTemplateCode() });
const ofStore = () => ApiParamsService.getInventoryStoreCodeEqParam();

export const createCartParams = builder(() => ({ ...embedding('create'), ...priced(), ...ofStore() }));
export const createCartDineInParams = builder(() => ({
  ...embedding('createDineIn'),
  ...priced(),
  returnClosedCartError: true,
}));
export const createCartMembershipParams = builder(() => ({ ...priced(), type: 'membership' }));

export const fetchCartParams = builder(() => ({
  ...embedding('default'),
  ...priced(),
  ...ofStore(),
  refresh: true,
}));
export const fetchCartDineInParams = builder(() => ({ ...embedding('dineIn'), ...priced(), refresh: true }));
export const fetchCartIsolateParams = builder(() => ({
  ...embedding('isolate'),
  ...priced(),
  ...ofStore(),
  refresh: true,
}));
export const fetchCartInitParams = builder(() => embedding('init'));
export const fetchCartPdpParams = builder(() => ({ ...embedding('pdp'), refresh: true }));
export const fetchCartPlpParams = builder(() => ({ ...embedding('plp'), refresh: true }));
export const fetchCartCouponTokenParams = builder(() => ({
  includes: 'cart_coupon_tokens,cart_coupon_tokens.coupon_token,carts.consumer',
}));

export const updateCartParams = builder(() => ({}));
export const updateCartIsolateParams = builder(() => ({}));
export const updateCartMembershipParams = builder(() => ({
  includes: cartIncludes('membership'),
  priceTemplate: priceTemplateCode('membership'),
  refresh: true,
  type: 'membership',
}));
