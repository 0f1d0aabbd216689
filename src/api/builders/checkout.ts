import { cartIncludes } from '../cart-includes';
import { ApiParamsService } from '../params';
import { priceTemplateCode } from '../price-template';
import { builder } from './build';

export const createCartIsolateParams = builder(() => ({
  includes: cartIncludes('isolate'),
  priceTemplate: priceTemplateCode(),
  ...ApiParamsService.getInventoryStoreCodeEqParam(),
}));

export const createCartCheckoutParams = builder(() => ({ includes: '', priceTemplate: priceTemplateCode() }));

export const createCartCheckoutMemberParams = builder(() => ({
  includes: ['available_payment_providers', 'payment_information', 'price_details', 'meta'],
  priceTemplate: priceTemplateCode('membership'),
  type: 'membership',
}));

export const fetchCartDiscountReminderParams = builder(() => ({
  includes: 'cart_discount_reminders.cart_discount,cart_discount_reminders.coupons',
}));
