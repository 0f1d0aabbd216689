/*
 * Builds the default parameters for creating carts around checkout, and for fetching the discount
 * reminders of a cart. The price template is looked up again for each request.
 */
import { getCartIncludes } from '../cart-includes';
import { ApiParamsService } from '../params';
import { getPriceTemplateCode } from '../price-template';
import { createParamsBuilder } from './build';

export const createCartIsolateParams = createParamsBuilder(() => ({
  includes: getCartIncludes('isolate'),
  priceTemplate: getPriceTemplateCode(),
  ...ApiParamsService.getInventoryStoreCodeEqParam(),
}));

export const createCartCheckoutParams = createParamsBuilder(() => ({
  includes: '',
  priceTemplate: getPriceTemplateCode(),
}));

/**
 * The price template and `type` must both say "membership", as in the membership builders for
 * carts.
 */
export const createCartCheckoutMemberParams = createParamsBuilder(() => ({
  includes: ['available_payment_providers', 'payment_information', 'price_details', 'meta'],
  priceTemplate: getPriceTemplateCode('membership'),
  type: 'membership',
}));

export const fetchCartDiscountReminderParams = createParamsBuilder(() => ({
  includes: 'cart_discount_reminders.cart_discount,cart_discount_reminders.coupons',
}));
