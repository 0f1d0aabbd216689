import { withTimeout } from '@/api/with-timeout';
import { refreshOrderMethodAction, resumeCartsAction, updateDineInCartAction } from '@/core/actions';
import { CANCELLED } from '@/core/api-error';
import { logger } from '@/core/logger';
import { OrderMethodService } from '@/core/order-method';
import type { Cart } from '@/core/records';
import { stateStore } from '@/core/store';
import type { CartState } from '@/core/store/cart';
import type { StoredOrderMethod } from '@/core/store/order-method';
import { listsOfIds } from '@/core/store/stored-state';
import { storage } from '@/platform/storage';
import { findDeliveringStore } from '../cart/delivering-store';
import { changeOrderMethod } from '../cart/order-method-cart';
import { loadAddresses } from './member';

/** How long finding the address again may delay a sign-in. */
const ADDRESS_TIMEOUT = 8000;

/** What a customer was about to order when the sign-in ended. */
interface KeptOrder extends Omit<CartState, 'totalItems' | 'dineInTotalItems'> {
  orderMethod: StoredOrderMethod;
}

/** What it takes to fill another cart, or to find its order, should the server have closed this one meanwhile. */
const essentialsOf = ({
  id,
  isGuest,
  referenceNumber,
  cartLineProperties,
}: Partial<Cart>): Partial<Cart> => ({
  id,
  isGuest,
  referenceNumber,
  cartLineProperties: cartLineProperties?.map(
    ({ sku, productAddon: _addon, colorOption: _colour, priceDetails: _prices, ...line }) => ({
      ...line,
      skuId: line.skuId ?? sku?.id,
    }),
  ),
});

/** Encrypted, and each customer's own, since a device may have several. */
const entryOf = (userId: unknown) => `order/${userId}`;

/**
 * Keeps carts, order method and a table's basket for the customer who is about to be signed out. Others may use the
 * device next, so nothing stays on it that says who the customer is or where they live.
 */
export async function keepOrder() {
  const { cart, login, orderMethod } = stateStore.getState();
  const { totalItems: _total, dineInTotalItems: _dishes, ...carts } = cart;
  const { deliveryAddress, ...method } = orderMethod.orderMethod;
  const kept: KeptOrder = {
    ...carts,
    cart: essentialsOf(cart.cart),
    orderMethod: { ...method, deliveryAddress: { id: deliveryAddress?.id } },
  };
  try {
    await storage.credentials.set(entryOf(login.auth.userId), JSON.stringify(kept));
  } catch (failure) {
    logger.warn('The order cannot be kept for the next sign-in', failure);
  }
}

/** For a customer who does not come back. */
export const forgetOrder = (userId: unknown) => storage.credentials.remove(entryOf(userId)).catch(() => {});

/**
 * The kept address as the address book has it now. The restaurant is found anew, since the address may have been moved
 * meanwhile. Without either of them the customer is asked where to deliver.
 */
async function findAddress({ deliveryAddress: { id }, selectStoreApproach }: StoredOrderMethod) {
  const deliveryAddress = id && (await loadAddresses()).find((address) => address.id === id);
  if (!deliveryAddress) return {};
  if (!selectStoreApproach.deliveryAddress) return { deliveryAddress };
  return { deliveryAddress, store: await findDeliveringStore(deliveryAddress) };
}

/** What the customer has chosen as a guest since then wins. Tells whether the kept method is in use again. */
function resumeOrderMethod(kept: StoredOrderMethod) {
  const { code, commerceChannel } = OrderMethodService.getOrderMethod();
  const available = OrderMethodService.getAvailableOrderMethod();
  const isOffered = !available.length || available.some((method) => method.code === kept.code);
  const hasFilledOtherCart =
    kept.commerceChannel !== commerceChannel && stateStore.getState().cart.totalItems > 0;
  if (code || !isOffered || hasFilledOtherCart) return false;
  stateStore.dispatch(refreshOrderMethodAction({ ...kept, deliveryAddress: {} }));
  return true;
}

async function resumeAddress(kept: StoredOrderMethod) {
  const place = await withTimeout(ADDRESS_TIMEOUT, findAddress(kept)).catch((failure) => {
    if (failure === CANCELLED) throw failure;
    return {};
  });
  if (OrderMethodService.getOrderMethod().code === kept.code) changeOrderMethod(place);
}

/** Gives a customer back what `keepOrder` has kept for them. Nobody else gets it. */
export async function resumeOrder(userId: unknown) {
  const text = await storage.credentials.get(entryOf(userId));
  if (!text) return;
  const { orderMethod, dineInCart, cart, cartIds, checkoutCopies, ...kept }: KeptOrder = JSON.parse(text);
  const guestCartIds = listsOfIds(kept.guestCartIds ?? {});
  const isResumed = resumeOrderMethod(orderMethod);

  const { dispatch, getState } = stateStore;
  const { commerceChannel, commerceType } = OrderMethodService.getOrderMethod();
  // A customer who has sat down at another table meanwhile stays there.
  const tableCartId = commerceType === 'dineIn' ? getState().cart.cartIds[commerceChannel] : undefined;
  const ids = tableCartId ? { ...cartIds, [commerceChannel]: tableCartId } : cartIds;
  const isCurrent = cart.id && cart.id === ids[commerceChannel];
  dispatch(resumeCartsAction({ cart: isCurrent ? cart : {}, cartIds: ids, guestCartIds, checkoutCopies }));
  const isAtSameTable = commerceType === 'dineIn' && ids[commerceChannel] === cartIds[commerceChannel];
  if (isAtSameTable && dineInCart.items?.length) dispatch(updateDineInCartAction(dineInCart));
  await forgetOrder(userId);
  // Only now, since the application may be closed while the server takes its time.
  if (isResumed) await resumeAddress(orderMethod);
}
