import { withTimeout } from '@/api/with-timeout';
import { resumeCartsAction, updateDineInCartAction } from '@/core/actions';
import { CANCELLED } from '@/core/api-error';
import { logger } from '@/core/logger';
import { OrderMethodService } from '@/core/order-method';
import type { Cart } from '@/core/records';
import { stateStore } from '@/core/store';
import type { CartState } from '@/core/store/cart';
import type { StoredOrderMethod } from '@/core/store/order-method';
import { toGuestCartIds } from '@/core/store/stored-state';
import { storage } from '@/platform/storage';
import { changeOrderLocation, refreshOrderMethod } from '../cart/cart-order-method';
import { cacheCart } from '../cart/cart-queue';
import { findDeliveringStore } from '../cart/delivering-store';
import { loadAddresses } from './member';

/** Maximum time in milliseconds that a sign-in waits for the delivery address. */
const ADDRESS_TIMEOUT = 8000;

/** The unfinished order of a customer who was signed out. */
interface OrderDraft extends Omit<CartState, 'totalItems' | 'dineInTotalItems'> {
  orderMethod: StoredOrderMethod;
}

/**
 * Returns the cart fields that the app needs if the server closes the cart before the next sign-in. With
 * these fields, the app can check whether the cart was ordered, or add its lines to a new cart.
 */
const pickCartFieldsToSave = ({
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

/** Returns a separate storage key for each customer, because several customers can use the same device. */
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
    cart: pickCartFieldsToSave(cart.cart),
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
 * Looks up the saved delivery address in the address book, because it may have changed. If the address
 * determines the restaurant, also looks up the restaurant again. Returns an empty object if the address was
 * deleted, so that the customer has to select another address.
 */
async function findSavedOrderLocation({ deliveryAddress: { id } }: StoredOrderMethod) {
  const { selectStoreApproach } = OrderMethodService.getOrderMethod();
  const deliveryAddress = id && (await loadAddresses()).find((address) => address.id === id);
  if (!deliveryAddress) return {};
  if (!selectStoreApproach.deliveryAddress) return { deliveryAddress };
  return { deliveryAddress, store: await findDeliveringStore(deliveryAddress) };
}

/**
 * Restores the saved order method if it is still available and the customer has not started another order as
 * a guest. Returns whether the order method was restored.
 */
function restoreOrderMethod(savedMethod: StoredOrderMethod) {
  const { code, commerceChannel } = OrderMethodService.getOrderMethod();
  const availableMethods = OrderMethodService.getAvailableOrderMethod();
  const isAvailable =
    !availableMethods.length || availableMethods.some((method) => method.code === savedMethod.code);
  const hasStartedGuestOrder =
    savedMethod.commerceChannel !== commerceChannel && stateStore.getState().cart.totalItems > 0;
  if (code || !isAvailable || hasStartedGuestOrder) return false;
  refreshOrderMethod({ ...savedMethod, deliveryAddress: {} });
  return true;
}

async function restoreAddress(savedMethod: StoredOrderMethod) {
  const orderLocation = await withTimeout(ADDRESS_TIMEOUT, findSavedOrderLocation(savedMethod)).catch(
    (failure) => {
      if (failure === CANCELLED) throw failure;
      return {};
    },
  );
  if (OrderMethodService.getOrderMethod().code === savedMethod.code) changeOrderLocation(orderLocation);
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
  // If the customer has joined another table in the meantime, keep that table's cart.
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
  // Cache the cart too, because a table's cart may replace it in the Redux store. If the server has closed
  // the restored cart, the app later copies the cached lines to a new one.
  if (isCurrentCart) cacheCart({ cart: cart as Cart });
  const isAtSameTable =
    commerceType === 'dineIn' && restoredCartIds[commerceChannel] === cartIds[commerceChannel];
  if (isAtSameTable && dineInCart.items?.length) dispatch(updateDineInCartAction(dineInCart));
  await deleteOrderDraft(userId);
  // Restore the address last, because this sends requests. If the customer closes the app before the requests
  // finish, everything else is already restored.
  if (isMethodRestored) await restoreAddress(orderMethod);
}
