import * as build from '../builders/cart';
import type { Query } from '../client';
import { type Arguments, createEndpoint, type Id } from '../endpoint';

interface CartLineFields {
  /** Missing if the line is not in the cart yet. */
  id?: number;
  skuId?: number | null;
  quantity?: number;
  /** "increment" adds to the quantity, "fixed" replaces it. A fixed quantity of 0 removes the line. */
  quantityMode?: 'increment' | 'fixed';
  productAddonId?: number | null;
  groupUuid?: string | null;
  identifierUuid?: string | null;
  /** For an add-on, the `identifierUuid` of the product that it belongs to. Null for products. */
  parentIdentifierUuid?: string | null;
  customerRemark?: string | null;
  skuMeasure?: string | null;
  skuMeasureId?: number | null;
  placeOrderSequence?: number | null;
}

export type CartLineAction = {
  actionType: 'add_main_cart_line_property' | 'update_cart_line_property';
} & CartLineFields;

export type CartAction =
  | CartLineAction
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
      /** Metadata keys to remove, in snake case, as the server stores them. */
      removeMeta?: string[];
    }
  | { actionType: 'apply_coupon_token' | 'remove_coupon_token'; couponTokenToken: string };

interface CartRequestOptions {
  /**
   * Omits the auth token. Otherwise, the server would assign the member to the table when the app requests
   * the table's cart.
   */
  asGuest?: boolean;
}

const getAuthHeaders = (asGuest?: boolean) => (asGuest ? { 'X-Auth-Token': null } : undefined);

export const createCart = createEndpoint('createCart', {
  method: 'post',
  recordKey: 'cart',
  builders: {
    default: build.createCartParams,
    dineIn: build.createCartDineInParams,
    membership: build.createCartMembershipParams,
  },
  /** If `id` is set, the server moves that cart's lines into the new cart. */
  request: ({
    id,
    type,
    cart = {},
    returnClosedCartError,
    asGuest,
    ...query
  }: Arguments & CartRequestOptions & { id?: Id; cart?: Query; returnClosedCartError?: boolean }) => ({
    path: ['carts'],
    type,
    query,
    headers: getAuthHeaders(asGuest),
    body: { data: { cart: id ? { mergingCartId: id, ...cart } : cart, returnClosedCartError } },
  }),
});

export const fetchCart = createEndpoint('fetchCart', {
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
  }: Arguments & CartRequestOptions & { id: Id; refresh?: boolean }) => ({
    path: ['carts', { id }],
    type,
    query: { refreshCart: refresh, ...query },
    headers: getAuthHeaders(asGuest),
  }),
});

export const updateCart = createEndpoint('updateCart', {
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
