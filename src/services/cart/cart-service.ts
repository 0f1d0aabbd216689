import { cancelRequest } from '@/api/cancel-request';
import type { RequestScope } from '@/api/scope';
import { OrderMethodService } from '@/core/order-method';
import type { Cart } from '@/core/records';
import { stateStore } from '@/core/store';
import { track } from '../analytics/track';
import { findOrder } from '../orders/completed-order';
import { handleAwaitConfirmOrderAsync } from './awaiting-order';
import { getCartCouponTokenErrors, getCartValidationErrors } from './cart-errors';
import {
  getCartLineAvailableQuantity,
  getSkuTotalQuantityInCart,
  groupCartLineAddonsWithQuantity,
  validateCartLineMax,
  validateCartMax,
} from './cart-limits';
import { type CartOutcome, findCartOutcome } from './cart-outcome';
import { type CartView, getCachedCart, readCart } from './cart-queue';
import {
  addCartItems,
  isCartInvalid,
  NOT_FOUND,
  updateCart,
  updateCartItemQuantity,
  updateCartShipments,
} from './cart-writes';
import { withGuestProducts } from './guest-products';
import { createCart, creationFor, type NewCartReply } from './new-cart';
import { clearSelectedAddress } from './order-method-cart';
import { getUnorderedLines } from './ordered-cart';

async function deleteCartItems(batch: Parameters<typeof updateCartItemQuantity>[0]) {
  const { items } = batch;
  const reply = await updateCartItemQuantity({
    ...batch,
    items: items.map((item) => ({ ...item, quantity: 0 })),
  });
  track('trackMultiRemoveFromCart', { items });
  return reply;
}

interface Wanted extends CartView {
  /** The stored cart, or only its id. */
  cart?: Partial<Cart> | null;
  /** A cart that has to be made comes without lines and settings. */
  clean?: boolean;
}

export interface FoundCartReply extends NewCartReply {
  /** What became of the cart that the new one replaces. */
  outcome?: CartOutcome;
}

/** Joins a cart creation in progress. Lost lines are reported by the caller that started it. */
const shared = async (creation: Promise<NewCartReply>) => ({ cart: (await creation).cart });

/**
 * The lines that a replacement takes over: those that have become no order. A guest's cart that is still stored for a
 * member was being merged when the reply was lost or the application closed, so its lines may be nowhere else.
 */
async function linesToKeep(cart: Wanted['cart'], outcome?: CartOutcome, scope?: RequestScope) {
  const lines = knownLines(cart);
  if (!outcome || outcome.state === 'gone' || !lines.length) return lines;
  // It was found in a list, which does not name the goods.
  return outcome.order ? getUnorderedLines(await findOrder({ orderId: outcome.order.id }, scope), lines) : [];
}

function knownLines(cart: Wanted['cart']) {
  const { cart: stored, login } = stateStore.getState();
  const wasBeingMerged = login.auth.userId && stored.cart.isGuest && stored.cart.id === cart?.id;
  if (wasBeingMerged) return stored.cart.cartLineProperties ?? [];
  const known = cart?.cartLineProperties || !cart?.id ? cart : getCachedCart(cart.id);
  return known?.isGuest ? [] : (known?.cartLineProperties ?? []);
}

/** A member still has a guest's cart when the merge at sign-in has failed; it would take none of their addresses. */
function missedItsMerge({ id, isGuest }: Cart) {
  const { commerceChannel, commerceType } = OrderMethodService.getOrderMethod();
  const { cart, userProfile } = stateStore.getState();
  const isCurrent = cart.cartIds[commerceChannel] === id && !creationFor(commerceChannel);
  return isGuest && isCurrent && userProfile.user.isLoggedIn && commerceType !== 'dineIn';
}

async function mergeLate(id: string, view: CartView, scope?: RequestScope) {
  const { commerceChannel } = OrderMethodService.getOrderMethod();
  try {
    return await createCart({ ...view, id });
  } catch (failure) {
    if (!failure) throw failure;
    // The guest's cart may have been closed or replaced all the same, which a read finds out.
    return readCart(stateStore.getState().cart.cartIds[commerceChannel] ?? id, view, scope);
  }
}

/** Makes a new cart in place of one that the server has refused with `failure`. */
async function replaceCart(
  { cart, clean, ...view }: Wanted,
  failure: unknown,
  scope?: RequestScope,
): Promise<FoundCartReply> {
  const { commerceChannel } = OrderMethodService.getOrderMethod();
  const outcome = cart?.id ? await findCartOutcome(cart, failure, scope) : undefined;
  const cartLines = await linesToKeep(cart, outcome, scope);
  // Another caller may already be creating the replacement.
  const other = creationFor(commerceChannel);
  if (other) return shared(other);
  // It may also have been made by now, here or in another tab, and the customer may have filled it.
  const current = stateStore.getState().cart.cartIds[commerceChannel];
  if (cart?.id && current && current !== cart.id)
    return findOrCreate({ ...view, cart: { id: current }, clean }, scope);
  if (outcome && outcome.state !== 'gone') clearSelectedAddress();
  return { ...(await createCart({ ...view, cartLines, clean })), outcome };
}

async function findOrCreate(
  { cart, clean = false, ...view }: Wanted,
  scope?: RequestScope,
): Promise<FoundCartReply> {
  const { commerceChannel, commerceType } = OrderMethodService.getOrderMethod();
  // After a sign-in the current cart may be being merged into a new one.
  const creation = creationFor(commerceChannel);
  const made = creation && (await shared(creation).catch(() => null));
  if (made) return made;
  try {
    if (!cart?.id) throw { generalError: { code: NOT_FOUND, message: '' } };
    const found = await readCart(cart.id, view, scope);
    return missedItsMerge(found.cart) ? await mergeLate(cart.id, view, scope) : found;
  } catch (failure) {
    // A table's cart belongs to the table.
    if (!isCartInvalid(failure) || commerceType === 'dineIn') throw failure;
    return replaceCart({ ...view, cart, clean }, failure, scope);
  }
}

/**
 * The cart of the current order method. An invalid cart is replaced by a new one, which gets the member's
 * products and is stored; a cart that is found is left for the caller to store.
 */
async function findOrCreateCart(wanted: Wanted = {}, scope?: RequestScope): Promise<FoundCartReply> {
  const { cart: _cart, clean: _clean, ...view } = wanted;
  return withGuestProducts(await findOrCreate(wanted, scope), view, scope);
}

/** The one place that changes a server cart. Every change gives the cart as the server holds it then. */
export const CartService = {
  updateCart,
  addCartItems,
  updateCartItemQuantity,
  deleteCartItems,
  updateCartShipments,
  findCart: readCart,
  createCart,
  findOrCreateCart,
  replaceCart,
  isCartInvalid,
  findCartOutcome,
  handleAwaitConfirmOrderAsync,
  getCartCouponTokenErrors,
  getCartLineAvailableQuantity,
  getCartValidationErrors,
  getSkuTotalQuantityInCart,
  groupCartLineAddonsWithQuantity,
  validateCartLineMax,
  validateCartMax,
  /** Cancels pending reads; writes always complete. */
  cleanup: () => cancelRequest.cancel(['fetchCart']),
};
