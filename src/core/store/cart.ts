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

/** An item in the dine-in basket. The basket stays on the device until the customer places the order. */
export interface DineInCartItem {
  /** Shared by a product and its add-ons. */
  groupUuid: string;
  identifierUuid: string;
  /** Null for a product. For an add-on, the `identifierUuid` of its product. */
  parentIdentifierUuid: string | null;
  quantity: number;
  skuId?: number;
  skuCode?: string | null;
  title?: string | null;
  /** The product ID, even if this item is not an add-on. `skuId` identifies the variant. */
  addonId?: number | null;
  productAddonId?: number | null;
  quantityMode?: 'increment' | 'fixed';
  actionType?: string;
  customerRemark?: string | null;
  error?: { message?: string | null } | null;
  /** The ID of the cart to which this item was sent, if the server has not confirmed the item yet. */
  sentTo?: string;
}

export interface DineInCart {
  items?: DineInCartItem[];
  [field: string]: Json;
}

/** Identifies the copy of a cart that checkout edits, so that the next checkout can reuse the copy. */
export interface CheckoutCopy {
  id: string;
  /**
   * The original cart's content when the copy was saved. If the content has changed since, the copy is
   * outdated.
   */
  content: string;
  couponTokenIds: number[];
  /** Whether the copy has an invoice for Taiwan. */
  hasInvoice?: boolean;
  /** The delivery type and pickup store, if the customer has selected them at checkout. */
  delivery?: { deliveryType: string; pickupStoreId?: number };
  /**
   * The order method and its store for which `delivery` is valid. If the customer has selected others since,
   * `delivery` is outdated.
   */
  orderMethodKey?: string;
}

export interface CartState {
  totalItems: number;
  dineInTotalItems: number;
  /** The current cart as the server last sent it, or an empty object. */
  cart: Partial<Cart>;
  /** The current cart ID of each commerce channel. */
  cartIds: Record<string, string | undefined>;
  /**
   * The IDs of guest carts whose products still have to be added to the member's cart, by commerce channel.
   */
  guestCartIds: Record<string, string[] | undefined>;
  /** Checkout copies by the ID of the original cart. A copy is removed together with its cart. */
  checkoutCopies: Record<string, CheckoutCopy | undefined>;
  dineInCart: DineInCart;
}

const initialState: CartState = {
  totalItems: 0,
  dineInTotalItems: 0,
  cart: {},
  cartIds: {},
  guestCartIds: {},
  checkoutCopies: {},
  dineInCart: {},
};

const sumQuantities = (lines: { quantity?: number | null }[]) =>
  lines.reduce((sum, { quantity }) => sum + (quantity ?? 0), 0);

/**
 * Returns the total quantity of all products, not counting their add-ons. If no line of a group is marked as
 * the product, counts the group's first line.
 */
function countItems(lines: CartLineProperty[]) {
  const groupsWithProduct = new Set(
    lines.filter((line) => line.isMainProperty).map((line) => line.groupUuid),
  );
  const countedLines = lines.filter((line, index) => {
    if (!line.groupUuid || line.isMainProperty) return true;
    if (groupsWithProduct.has(line.groupUuid)) return false;
    return lines.findIndex(({ groupUuid }) => groupUuid === line.groupUuid) === index;
  });
  return sumQuantities(countedLines);
}

function updateCart(
  state: CartState,
  { cart, commerceChannel, isOtherChannel }: Extract<Action, { type: typeof CART_CHANGED }>,
): CartState {
  const cartIds = commerceChannel ? { ...state.cartIds, [commerceChannel]: cart.id } : state.cartIds;
  // Show a late cart if it replaces the current cart, or if there is no current cart. The selected channel's
  // cart hasn't loaded yet, and never will if the customer cancels the switch.
  const replacesCurrentCart =
    !state.cart.id || (commerceChannel && state.cart.id === state.cartIds[commerceChannel]);
  if (isOtherChannel && !replacesCurrentCart) return { ...state, cartIds };
  return { ...state, cart, totalItems: countItems(cart.cartLineProperties ?? []), cartIds };
}

function updateBasket(state: CartState, change: DineInCart): CartState {
  const changedItems = change.items ?? [];
  const removedGroupUuids = changedItems
    .filter(({ parentIdentifierUuid, quantity }) => parentIdentifierUuid === null && quantity === 0)
    .map(({ groupUuid }) => groupUuid);
  const items = [
    ...changedItems.filter(({ quantity }) => quantity !== 0),
    ...(state.dineInCart.items ?? []).filter(({ groupUuid }) => !removedGroupUuids.includes(groupUuid)),
  ];
  return {
    ...state,
    dineInTotalItems: sumQuantities(items.filter((item) => item.parentIdentifierUuid === null)),
    dineInCart: { ...change, items },
  };
}

function clearCart(state: CartState, commerceChannel?: string | null): CartState {
  if (!commerceChannel) return { ...state, cart: {}, totalItems: 0 };
  const { [commerceChannel]: cartId, ...cartIds } = state.cartIds;
  // Keep the current cart if it belongs to another commerce channel.
  return state.cart.id === cartId ? { ...state, cart: {}, totalItems: 0, cartIds } : { ...state, cartIds };
}

/** The stored carts to restore when a member signs in again. */
export type ResumedCarts = Pick<CartState, 'cart' | 'cartIds' | 'guestCartIds'> &
  Partial<Pick<CartState, 'checkoutCopies'>>;

function resumeCarts(
  state: CartState,
  { cart, cartIds, guestCartIds, checkoutCopies }: ResumedCarts,
): CartState {
  const allGuestCartIds = { ...guestCartIds };
  for (const [channel, id] of Object.entries(state.cartIds)) {
    const isCartReplaced = id && cartIds[channel] && cartIds[channel] !== id;
    if (isCartReplaced) allGuestCartIds[channel] = [...(allGuestCartIds[channel] ?? []), id];
  }
  return {
    ...state,
    cart,
    totalItems: countItems(cart.cartLineProperties ?? []),
    cartIds: { ...state.cartIds, ...cartIds },
    guestCartIds: allGuestCartIds,
    checkoutCopies: { ...state.checkoutCopies, ...checkoutCopies },
  };
}

function removeOrphanedCheckoutCopies(state: CartState): CartState {
  const copies = Object.entries(state.checkoutCopies);
  // Some servers send numeric cart IDs. Convert them to strings, because the keys of `checkoutCopies` are
  // strings.
  const cartIds = Object.values(state.cartIds).map(String);
  const currentCopies = copies.filter(([id, copy]) => copy && cartIds.includes(id));
  return currentCopies.length === copies.length
    ? state
    : { ...state, checkoutCopies: Object.fromEntries(currentCopies) };
}

function reduceCart(state: CartState, action: Action): CartState {
  switch (action.type) {
    case CART_CHANGED:
      return updateCart(state, action);
    case DINE_IN_CART_CHANGED:
      return updateBasket(state, action.dineInCart);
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
      return initialState;
    default:
      return state;
  }
}

export const cart = (state: CartState = initialState, action: Action) =>
  removeOrphanedCheckoutCopies(reduceCart(state, action));

/**
 * Returns the carts that another browser tab has stored. Because that tab may use another commerce channel,
 * sets `cart` to the current cart of this tab's channel.
 */
export function mergeStoredCarts(
  currentState: CartState,
  storedState: CartState,
  commerceChannel: string,
): CartState {
  const id = storedState.cartIds[commerceChannel];
  const stateWithCart = [storedState, currentState].find(({ cart }) => cart.id && cart.id === id);
  return { ...storedState, cart: stateWithCart?.cart ?? {}, totalItems: stateWithCart?.totalItems ?? 0 };
}
