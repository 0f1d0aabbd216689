import * as build from '../builders/checkout';
import type { Query } from '../client';
import { type Arguments, createEndpoint, type Id } from '../endpoint';

interface CartVersion extends Arguments {
  id: Id;
  /** Checksum of the cart when it was last fetched. */
  checksum: string | null | undefined;
}

/** Creates the copy of a cart that checkout edits. */
export const createCartIsolate = createEndpoint('createCartIsolate', {
  method: 'post',
  recordKey: 'cart',
  builders: build.createCartIsolateParams,
  request: ({ id, checksum, ...query }: CartVersion) => ({
    path: ['carts', { id }, 'isolate'],
    required: [{ checksum }],
    query,
    body: { data: { cart: { checksum } } },
  }),
});

/** Places an order from an isolated cart. */
export const createCartCheckout = createEndpoint('createCartCheckout', {
  method: 'post',
  recordKey: 'order',
  builders: { default: build.createCartCheckoutParams, membership: build.createCartCheckoutMemberParams },
  request: ({ id, checksum, meta, type, ...query }: CartVersion & { meta?: Query | null }) => ({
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
