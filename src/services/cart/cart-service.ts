import { cancelRequest } from '@/api/cancel-request';
import type { RequestScope } from '@/api/scope';
import { OrderMethodService } from '@/core/order-method';
import type { Cart } from '@/core/records';
import { stateStore } from '@/core/store';
import { track } from '../analytics/track';
import { findOrder } from '../orders/find-order';
import { getCartCouponTokenErrors, getCartValidationErrors } from './cart-errors';
import {
  getCartLineAvailableQuantity,
  getSkuTotalQuantityInCart,
  groupCartLineAddonsWithQuantity,
  validateCartLineMax,
  validateCartMax,
} from './cart-limits';
import { clearSelectedAddress, isCurrentChannel } from './cart-order-method';
import { type CartOutcome, findCartOutcome } from './cart-outcome';
import { type FetchCartOptions, getCachedCart, readCart } from './cart-queue';
import {
  addCartItems,
  isCartInvalid,
  NOT_FOUND_CODE,
  updateCart,
  updateCartItemQuantity,
  updateCartShipments,
} from './cart-writes';
import { createCart, findPendingCreation, type NewCartResponse } from './create-cart';
import { addGuestProducts } from './guest-products';
import { getUnorderedLines, hasStartedCheckout } from './ordered-cart';
import { handleAwaitConfirmOrderAsync } from './pending-order';

async function deleteCartItems(batch: Parameters<typeof updateCartItemQuantity>[0]) {
  const { items } = batch;
  const response = await updateCartItemQuantity({
    ...batch,
    items: items.map((item) => ({ ...item, quantity: 0 })),
  });
  track('trackMultiRemoveFromCart', { items });
  return response;
}

interface FindCartOptions extends FetchCartOptions {
  /** The stored cart, or an object with just its ID. */
  cart?: Partial<Cart> | null;
  /** Whether to create a new cart without the previous cart's lines and the order method's settings. */
  clean?: boolean;
}

export interface FoundCartResponse extends NewCartResponse {
  /** What happened to the previous cart, if a new one has replaced it. */
  outcome?: CartOutcome;
}

/**
 * Waits for a cart that another caller is creating. Omits the dropped lines, because the other caller reports
 * them.
 */
const waitForCreation = async (creation: Promise<NewCartResponse>) => ({ cart: (await creation).cart });

/** Returns the previous cart's lines that have not been ordered, so that they can be copied to a new cart. */
async function findLinesToKeep(cart: FindCartOptions['cart'], outcome?: CartOutcome, scope?: RequestScope) {
  const lines = getPreviousLines(cart);
  if (!outcome || outcome.state === 'gone' || !lines.length) return lines;
  if (!outcome.order || !cart || !hasStartedCheckout(cart)) return [];
  // Load the order by its ID, because the order list omits the products.
  return getUnorderedLines(await findOrder({ orderId: outcome.order.id }, scope), lines);
}

/** Returns the previous cart's lines from the Redux state or the cart cache. */
function getPreviousLines(cart: FindCartOptions['cart']) {
  const { cart: cartState, login } = stateStore.getState();
  // If a member's stored cart is still a guest cart, its merge was interrupted. Use the stored lines, because
  // the server may already have emptied the cart.
  const wasMergeInterrupted = login.auth.userId && cartState.cart.isGuest && cartState.cart.id === cart?.id;
  if (wasMergeInterrupted) return cartState.cart.cartLineProperties ?? [];
  const cachedCart = cart?.cartLineProperties || !cart?.id ? cart : getCachedCart(cart.id);
  return cachedCart?.isGuest ? [] : (cachedCart?.cartLineProperties ?? []);
}

/**
 * Returns whether a member still has a guest cart because the merge at sign-in failed. Guest carts don't
 * accept a member's addresses, so the merge has to be retried.
 */
function needsMerge({ id, isGuest }: Cart) {
  const { commerceChannel, commerceType } = OrderMethodService.getOrderMethod();
  const { cart, userProfile } = stateStore.getState();
  const isCurrentCart = cart.cartIds[commerceChannel] === id && !findPendingCreation(commerceChannel);
  return isGuest && isCurrentCart && userProfile.user.isLoggedIn && commerceType !== 'dineIn';
}

async function retryMerge(id: string, fetchOptions: FetchCartOptions, scope?: RequestScope) {
  const { commerceChannel } = OrderMethodService.getOrderMethod();
  try {
    return await createCart({ ...fetchOptions, id });
  } catch (failure) {
    if (!failure) throw failure;
    // The server may have merged or closed the guest cart despite the error, so read the current cart.
    return readCart(stateStore.getState().cart.cartIds[commerceChannel] ?? id, fetchOptions, scope);
  }
}

/**
 * Creates a new cart to replace the one that the server has rejected with `failure`. Throws `failure` if the
 * customer switches to another commerce channel in the meantime. The cart is then replaced when they return.
 */
async function replaceCart(
  { cart, clean, ...fetchOptions }: FindCartOptions,
  failure: unknown,
  scope?: RequestScope,
): Promise<FoundCartResponse> {
  const { commerceChannel } = OrderMethodService.getOrderMethod();
  const outcome = cart?.id ? await findCartOutcome(cart, failure, scope) : undefined;
  const cartLines = await findLinesToKeep(cart, outcome, scope);
  // The server creates carts in the selected channel, which would be the wrong one now.
  if (!isCurrentChannel(commerceChannel)) throw failure;
  // If another caller is already creating the replacement, wait for that cart.
  const pendingCreation = findPendingCreation(commerceChannel);
  if (pendingCreation) return waitForCreation(pendingCreation);
  // The replacement may already exist, created here or in another tab. Use that cart, since the customer may
  // have added products to it.
  const currentCartId = stateStore.getState().cart.cartIds[commerceChannel];
  if (cart?.id && currentCartId && currentCartId !== cart.id)
    return findOrCreate({ ...fetchOptions, cart: { id: currentCartId }, clean }, scope);
  if (outcome && outcome.state !== 'gone') clearSelectedAddress();
  return { ...(await createCart({ ...fetchOptions, cartLines, clean })), outcome };
}

async function findOrCreate(
  { cart, clean = false, ...fetchOptions }: FindCartOptions,
  scope?: RequestScope,
): Promise<FoundCartResponse> {
  const { commerceChannel, commerceType } = OrderMethodService.getOrderMethod();
  // After a sign-in, the current cart may still be merging into a new one. Wait for the new cart.
  const pendingCreation = findPendingCreation(commerceChannel);
  const createdCart = pendingCreation && (await waitForCreation(pendingCreation).catch(() => null));
  if (createdCart) return createdCart;
  try {
    if (!cart?.id) throw { generalError: { code: NOT_FOUND_CODE, message: '' } };
    const response = await readCart(cart.id, fetchOptions, scope);
    return needsMerge(response.cart) ? await retryMerge(cart.id, fetchOptions, scope) : response;
  } catch (failure) {
    // Never replace a dine-in cart, because all diners at the table share it.
    if (!isCartInvalid(failure) || commerceType === 'dineIn' || !isCurrentChannel(commerceChannel))
      throw failure;
    return replaceCart({ ...fetchOptions, cart, clean }, failure, scope);
  }
}

/**
 * Returns the current order method's cart. If that cart is invalid, creates a new cart, copies the products
 * of members (not of guests) to it, and stores it. If the cart is valid, the caller has to store it.
 */
async function findOrCreateCart(
  options: FindCartOptions = {},
  scope?: RequestScope,
): Promise<FoundCartResponse> {
  const { cart: _cart, clean: _clean, ...fetchOptions } = options;
  return addGuestProducts(await findOrCreate(options, scope), fetchOptions, scope);
}

/**
 * Reads and changes carts on the server. Send all changes through this service, which runs them one after
 * another. Every change resolves with the updated cart.
 */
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
