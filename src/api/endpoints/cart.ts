import * as build from '../builders/cart';
import type { Query } from '../client';
import { type Arguments, endpoint, type Id } from '../endpoint';

interface LineFields {
  /** Absent for a line that is not yet in the cart. */
  id?: number;
  skuId?: number | null;
  quantity?: number;
  /** "increment" adds the quantity, "fixed" sets it; a fixed 0 removes the line. */
  quantityMode?: 'increment' | 'fixed';
  productAddonId?: number | null;
  groupUuid?: string | null;
  identifierUuid?: string | null;
  /** Null on a main line. */
  parentIdentifierUuid?: string | null;
  customerRemark?: string | null;
  skuMeasure?: string | null;
  skuMeasureId?: number | null;
  placeOrderSequence?: number | null;
}

export type LineAction = {
  actionType: 'add_main_cart_line_property' | 'update_cart_line_property';
} & LineFields;

export type CartAction =
  | LineAction
  | {
      actionType: 'update_cart_shipment';
      id?: number;
      deliveryType?: string | null;
      deliveryAddressId?: number | null;
      pickupStoreId?: number | null;
      courierServiceId?: number | null;
      deliveryDate?: string | null;
      deliveryTimeSlotId?: number | null;
    }
  | {
      actionType: 'update_cart';
      billingAddressId?: number | null;
      mergeMeta?: Query;
      /** Names in the server's form. */
      removeMeta?: string[];
    }
  | { actionType: 'apply_coupon_token' | 'remove_coupon_token'; couponTokenToken: string };

interface Asking {
  /** Leaves the login out: the server seats the member who asks for the cart of a table. */
  asGuest?: boolean;
}

const headersFor = (asGuest?: boolean) => (asGuest ? { 'X-Auth-Token': null } : undefined);

export const createCart = endpoint('createCart', {
  method: 'post',
  recordKey: 'cart',
  builders: {
    default: build.createCartParams,
    dineIn: build.createCartDineInParams,
    membership: build.createCartMembershipParams,
  },
  /** Given a cart's id, the server moves that cart's lines into the new one. */
  request: ({
    id,
    type,
    cart = {},
    returnClosedCartError,
    asGuest,
    ...query
  }: Arguments & Asking & { id?: Id; cart?: Query; returnClosedCartError?: boolean }) => ({
    path: ['carts'],
    type,
    query,
    headers: headersFor(asGuest),
    body: { data: { cart: id ? { mergingCartId: id, ...cart } : cart, returnClosedCartError } },
  }),
});

export const fetchCart = endpoint('fetchCart', {
  recordKey: 'cart',
  builders: {
    default: build.fetchCartParams,
    dineIn: build.fetchCartDineInParams,
    isolate: build.fetchCartIsolateParams,
    init: build.fetchCartInitParams,
    pdp: build.fetchCartPdpParams,
    plp: build.fetchCartPlpParams,
    couponToken: build.fetchCartCouponTokenParams,
    membership: build.updateCartMembershipParams,
  },
  request: ({
    id,
    refresh = false,
    type,
    asGuest,
    ...query
  }: Arguments & Asking & { id: Id; refresh?: boolean }) => ({
    path: ['carts', { id }],
    type,
    query: { refreshCart: refresh, ...query },
    headers: headersFor(asGuest),
  }),
});

export const updateCart = endpoint('updateCart', {
  method: 'put',
  recordKey: 'cart',
  builders: {
    default: build.updateCartParams,
    isolate: build.updateCartIsolateParams,
    membership: build.updateCartMembershipParams,
  },
  request: ({
    id,
    actions = [],
    refresh = true,
    type,
    ...query
  }: Arguments & { id: Id; actions?: CartAction[]; refresh?: boolean }) => ({
    path: ['carts', { id }],
    type,
    query: { refreshCart: refresh, ...query },
    body: { data: { actions }, batchUpdateMode: 2 },
  }),
});
