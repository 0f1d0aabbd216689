import { withTimeout } from '@/api/with-timeout';
import { refreshOrderMethodAction, resumeCartsAction, updateDineInCartAction } from '@/core/actions';
import { CANCELLED } from '@/core/api-error';
import { logger } from '@/core/logger';
import { OrderMethodService } from '@/core/order-method';
import type { Cart } from '@/core/records';
import { stateStore } from '@/core/store';
import type { CartState } from '@/core/store/cart';
import type { StoredOrderMethod } from '@/core/store/order-method';
import { toGuestCartIds } from '@/core/store/stored-state';
import { storage } from '@/platform/storage';
import { changeOrderMethod } from '../cart/cart-order-method';
import { findDeliveringStore } from '../cart/delivering-store';
import { loadAddresses } from './member';

/** Milliseconds for which looking up the delivery address can delay a sign-in. */
const ADDRESS_TIMEOUT = 8000;

/** The unfinished order of a customer who was signed out. */
interface OrderDraft extends Omit<CartState, 'totalItems' | 'dineInTotalItems'> {
  orderMethod: StoredOrderMethod;
}

/**
 * Returns only what is needed to fill a new cart or to find the order, in case the server closes this cart
 * before the next sign-in.
 */
const pickCartEssentials = ({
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

/** Returns a separate storage key for each customer, because several can use the same device. */
const getStorageKey = (userId: unknown) => `order/${userId}`;

/**
 * Saves the carts, the order method and the dine-in basket of a customer who is about to be signed out. Omits
 * names and addresses, because other people might use the device next.
 */
export async function saveOrderDraft() {
  const { cart, login, orderMethod } = stateStore.getState();
  const { totalItems: _total, dineInTotalItems: _dineInTotal, ...carts } = cart;
  const { deliveryAddress, ...method } = orderMethod.orderMethod;
  const draft: OrderDraft = {
    ...carts,
    cart: pickCartEssentials(cart.cart),
    orderMethod: { ...method, deliveryAddress: { id: deliveryAddress?.id } },
  };
  try {
    await storage.credentials.set(getStorageKey(login.auth.userId), JSON.stringify(draft));
  } catch (failure) {
    logger.warn('Failed to save the order for the next sign-in', failure);
  }
}

export const deleteOrderDraft = (userId: unknown) =>
  storage.credentials.remove(getStorageKey(userId)).catch(() => {});

/**
 * Looks up the saved address in the address book, where it may have been changed or deleted. If the address
 * determines the restaurant, finds the restaurant again. Returns an empty object if the address is gone, so
 * that the customer is asked for another one.
 */
async function findSavedAddress({ deliveryAddress: { id }, selectStoreApproach }: StoredOrderMethod) {
  const deliveryAddress = id && (await loadAddresses()).find((address) => address.id === id);
  if (!deliveryAddress) return {};
  if (!selectStoreApproach.deliveryAddress) return { deliveryAddress };
  return { deliveryAddress, store: await findDeliveringStore(deliveryAddress) };
}

/**
 * Restores the saved order method if it is still available and the customer has not started another order as
 * a guest. Returns whether it was restored.
 */
function restoreOrderMethod(savedMethod: StoredOrderMethod) {
  const { code, commerceChannel } = OrderMethodService.getOrderMethod();
  const available = OrderMethodService.getAvailableOrderMethod();
  const isAvailable = !available.length || available.some((method) => method.code === savedMethod.code);
  const hasFilledOtherCart =
    savedMethod.commerceChannel !== commerceChannel && stateStore.getState().cart.totalItems > 0;
  if (code || !isAvailable || hasFilledOtherCart) return false;
  stateStore.dispatch(refreshOrderMethodAction({ ...savedMethod, deliveryAddress: {} }));
  return true;
}

async function restoreAddress(savedMethod: StoredOrderMethod) {
  const orderLocation = await withTimeout(ADDRESS_TIMEOUT, findSavedAddress(savedMethod)).catch((failure) => {
    if (failure === CANCELLED) throw failure;
    return {};
  });
  if (OrderMethodService.getOrderMethod().code === savedMethod.code) changeOrderMethod(orderLocation);
}

/** Restores the order that `saveOrderDraft` has saved for this customer. */
export async function restoreOrderDraft(userId: unknown) {
  const json = await storage.credentials.get(getStorageKey(userId));
  if (!json) return;
  const { orderMethod, dineInCart, cart, cartIds, checkoutCopies, ...rest }: OrderDraft = JSON.parse(json);
  const guestCartIds = toGuestCartIds(rest.guestCartIds ?? {});
  const isMethodRestored = restoreOrderMethod(orderMethod);

  const { dispatch, getState } = stateStore;
  const { commerceChannel, commerceType } = OrderMethodService.getOrderMethod();
  // If the customer has joined another table in the meantime, keep the cart of that table.
  const tableCartId = commerceType === 'dineIn' ? getState().cart.cartIds[commerceChannel] : undefined;
  const restoredCartIds = tableCartId ? { ...cartIds, [commerceChannel]: tableCartId } : cartIds;
  const isCurrentCart = cart.id && cart.id === restoredCartIds[commerceChannel];
  dispatch(
    resumeCartsAction({
      cart: isCurrentCart ? cart : {},
      cartIds: restoredCartIds,
      guestCartIds,
      checkoutCopies,
    }),
  );
  const isAtSameTable =
    commerceType === 'dineIn' && restoredCartIds[commerceChannel] === cartIds[commerceChannel];
  if (isAtSameTable && dineInCart.items?.length) dispatch(updateDineInCartAction(dineInCart));
  await deleteOrderDraft(userId);
  // Restore the address last. This sends requests, and the customer might close the app before they finish.
  if (isMethodRestored) await restoreAddress(orderMethod);
}
