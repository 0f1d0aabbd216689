import {
  type Action,
  CART_CHANGED,
  CHECKOUT_COPY_CHANGED,
  CLEAR_CART,
  CLEAR_DINE_IN_CART_ITEMS,
  CLEAR_STORE_STATE,
  DINE_IN_CART_CHANGED,
  FORGET_GUEST_CART,
  RESUME_CARTS,
} from '../action-types';
import type { Cart, CartLineProperty, Json } from '../records';

/** A line of the dine-in basket, which lives on the device until its order is placed. */
export interface DineInCartItem {
  /** Shared by a product and its add-ons. */
  groupUuid: string;
  identifierUuid: string;
  /** Null on the product itself, the product's `identifierUuid` on an add-on. */
  parentIdentifierUuid: string | null;
  quantity: number;
  skuId?: number;
  skuCode?: string | null;
  title?: string | null;
  /** The id of the product. */
  addonId?: number | null;
  productAddonId?: number | null;
  quantityMode?: 'increment' | 'fixed';
  actionType?: string;
  customerRemark?: string | null;
  error?: { message?: string | null } | null;
  /** The cart that the item was sent to, until it is known whether it arrived. */
  sentTo?: string;
}

export interface DineInCart {
  items?: DineInCartItem[];
  [member: string]: Json;
}

/** The copy of a cart that checkout edited last. */
export interface CheckoutCopy {
  id: string;
  /** What the customer had put into the cart and chosen for it. */
  content: string;
  couponTokenIds: number[];
}

export interface CartState {
  totalItems: number;
  dineInTotalItems: number;
  /** Empty, or the current cart as last received. */
  cart: Partial<Cart>;
  /** The cart of each commerce channel. */
  cartIds: Record<string, string | undefined>;
  /** Carts of a member's times as a guest, whose products the channel's cart is still to get. */
  guestCartIds: Record<string, string[] | undefined>;
  /** By the id of the cart, with which they end. */
  checkoutCopies: Record<string, CheckoutCopy | undefined>;
  dineInCart: DineInCart;
}

const initial: CartState = {
  totalItems: 0,
  dineInTotalItems: 0,
  cart: {},
  cartIds: {},
  guestCartIds: {},
  checkoutCopies: {},
  dineInCart: {},
};

const sumOfQuantities = (lines: { quantity?: number | null }[]) =>
  lines.reduce((sum, { quantity }) => sum + (quantity ?? 0), 0);

/** Products count, their add-ons do not; a group without a product counts by its first line. */
function countItems(lines: CartLineProperty[]) {
  const groupsWithProduct = new Set(
    lines.filter((line) => line.isMainProperty).map((line) => line.groupUuid),
  );
  const counted = lines.filter((line, index) => {
    if (!line.groupUuid || line.isMainProperty) return true;
    if (groupsWithProduct.has(line.groupUuid)) return false;
    return lines.findIndex(({ groupUuid }) => groupUuid === line.groupUuid) === index;
  });
  return sumOfQuantities(counted);
}

function applyToBasket(state: CartState, change: DineInCart): CartState {
  const changed = change.items ?? [];
  const removedGroups = changed
    .filter(({ parentIdentifierUuid, quantity }) => parentIdentifierUuid === null && quantity === 0)
    .map(({ groupUuid }) => groupUuid);
  const items = [
    ...changed.filter(({ quantity }) => quantity !== 0),
    ...(state.dineInCart.items ?? []).filter(({ groupUuid }) => !removedGroups.includes(groupUuid)),
  ];
  return {
    ...state,
    dineInTotalItems: sumOfQuantities(items.filter((item) => item.parentIdentifierUuid === null)),
    dineInCart: { ...change, items },
  };
}

function clearCart(state: CartState, commerceChannel?: string | null): CartState {
  if (!commerceChannel) return { ...state, cart: {}, totalItems: 0 };
  const { [commerceChannel]: cartId, ...cartIds } = state.cartIds;
  // Another channel's cart may be the current one by now.
  return state.cart.id === cartId ? { ...state, cart: {}, totalItems: 0, cartIds } : { ...state, cartIds };
}

/** What a customer who signs in again gets back. */
export type ResumedCarts = Pick<CartState, 'cart' | 'cartIds' | 'guestCartIds'> &
  Partial<Pick<CartState, 'checkoutCopies'>>;

function resumeCarts(
  state: CartState,
  { cart, cartIds, guestCartIds, checkoutCopies }: ResumedCarts,
): CartState {
  const waiting = { ...guestCartIds };
  for (const [channel, id] of Object.entries(state.cartIds)) {
    const isReplaced = id && cartIds[channel] && cartIds[channel] !== id;
    if (isReplaced) waiting[channel] = [...(waiting[channel] ?? []), id];
  }
  return {
    ...state,
    cart,
    totalItems: countItems(cart.cartLineProperties ?? []),
    cartIds: { ...state.cartIds, ...cartIds },
    guestCartIds: waiting,
    checkoutCopies: { ...state.checkoutCopies, ...checkoutCopies },
  };
}

function withoutOldCopies(state: CartState): CartState {
  const copies = Object.entries(state.checkoutCopies);
  // Some servers number their carts.
  const ids = Object.values(state.cartIds).map(String);
  const current = copies.filter(([id, copy]) => copy && ids.includes(id));
  return current.length === copies.length ? state : { ...state, checkoutCopies: Object.fromEntries(current) };
}

function next(state: CartState, action: Action): CartState {
  switch (action.type) {
    case CART_CHANGED:
      return {
        ...state,
        cart: action.cart,
        totalItems: countItems(action.cart.cartLineProperties ?? []),
        cartIds: action.commerceChannel
          ? { ...state.cartIds, [action.commerceChannel]: action.cart.id }
          : state.cartIds,
      };
    case DINE_IN_CART_CHANGED:
      return applyToBasket(state, action.dineInCart);
    case CLEAR_DINE_IN_CART_ITEMS:
      return { ...state, dineInTotalItems: 0, dineInCart: { items: [] } };
    case CLEAR_CART:
      return clearCart(state, action.commerceChannel);
    case RESUME_CARTS:
      return resumeCarts(state, action);
    case CHECKOUT_COPY_CHANGED:
      return { ...state, checkoutCopies: { ...state.checkoutCopies, [action.cartId]: action.copy } };
    case FORGET_GUEST_CART:
      return { ...state, guestCartIds: { ...state.guestCartIds, [action.commerceChannel]: undefined } };
    case CLEAR_STORE_STATE:
      return initial;
    default:
      return state;
  }
}

export const cart = (state: CartState = initial, action: Action) => withoutOldCopies(next(state, action));

/** The carts as another tab has stored them. The current one is that of the channel in use here. */
export function withStoredCarts(own: CartState, stored: CartState, commerceChannel: string): CartState {
  const id = stored.cartIds[commerceChannel];
  const current = [stored, own].find(({ cart }) => cart.id && cart.id === id);
  return { ...stored, cart: current?.cart ?? {}, totalItems: current?.totalItems ?? 0 };
}
