import * as build from '../builders/checkout';
import type { Query } from '../client';
import { type Arguments, createEndpoint, type Id } from '../endpoint';

interface CartVersionArguments extends Arguments {
  id: Id;
  /** The cart's last known checksum. The server rejects the request if the cart has changed since. */
  checksum: string | null | undefined;
}

/** Creates an isolated copy of a cart. Checkout edits this copy instead of the original. */
export const createCartIsolate = createEndpoint('createCartIsolate', {
  method: 'post',
  recordKey: 'cart',
  builders: build.createCartIsolateParams,
  request: ({ id, checksum, ...query }: CartVersionArguments) => ({
    path: ['carts', { id }, 'isolate'],
    required: [{ checksum }],
    query,
    body: { data: { cart: { checksum } } },
  }),
});

/** Places an order for an isolated cart. */
export const createCartCheckout = createEndpoint('createCartCheckout', {
  method: 'post',
  recordKey: 'order',
  builders: { default: build.createCartCheckoutParams, membership: build.createCartCheckoutMemberParams },
  request: ({ id, checksum, meta, type, ...query }: CartVersionArguments & { meta?: Query | null }) => ({
    path: ['carts', { id }, 'checkout'],
    required: [{ checksum }],
    type,
    query,
    body: { data: { cart: { checksum }, order: meta ? { meta } : {} } },
  }),
});

/** Fetches the combinations of commerce channel and delivery type for which checkout is disabled. */
export const fetchDisableCheckouts = createEndpoint('fetchDisableCheckouts', {
  listKey: 'disableCheckouts',
  request: ({ page = 1, ...query }: Arguments) => ({
    path: ['disable_checkouts'],
    query: { page, includes: 'delivery_type,commerce_channel', ...query },
  }),
});

/** Fetches the discounts for which the cart does not qualify yet. */
export const fetchCartDiscountReminders = createEndpoint('fetchCartDiscountReminders', {
  recordKey: 'cartDiscountReminders',
  isRecordValid: Array.isArray,
  builders: build.fetchCartDiscountReminderParams,
  request: ({ id, type, ...query }: Arguments & { id: Id }) => ({
    path: ['carts', { id }, 'cart_discount_reminders'],
    type,
    query,
  }),
});
