import * as build from '../builders/checkout';
import type { Query } from '../client';
import { type Arguments, endpoint, type Id } from '../endpoint';

interface CartVersion extends Arguments {
  id: Id;
  /** The cart's checksum when it was last read. */
  checksum: string | null | undefined;
}

/** Gives the copy of a cart that checkout edits. */
export const createCartIsolate = endpoint('createCartIsolate', {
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

/** Makes an order of an isolated cart. */
export const createCartCheckout = endpoint('createCartCheckout', {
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

/** The pairs of channel and delivery type for which checkout is closed. */
export const fetchDisableCheckouts = endpoint('fetchDisableCheckouts', {
  listKey: 'disableCheckouts',
  request: ({ page = 1, ...query }: Arguments) => ({
    path: ['disable_checkouts'],
    query: { page, includes: 'delivery_type,commerce_channel', ...query },
  }),
});

/** The discounts that a cart could still earn. */
export const fetchCartDiscountReminders = endpoint('fetchCartDiscountReminders', {
  recordKey: 'cartDiscountReminders',
  isRecordValid: Array.isArray,
  builders: build.fetchCartDiscountReminderParams,
  request: ({ id, type, ...query }: Arguments & { id: Id }) => ({
    path: ['carts', { id }, 'cart_discount_reminders'],
    type,
    query,
  }),
});
