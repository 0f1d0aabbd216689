import { OrderMethodService } from '@/core/order-method';
import type { Cart } from '@/core/records';
import { persistor, stateStore } from '@/core/store';
import { clearSelectedAddress } from './cart-order-method';
import { cacheCart } from './cart-queue';

const getCurrentCartId = () =>
  stateStore.getState().cart.cartIds[OrderMethodService.getOrderMethod().commerceChannel];

/**
 * Loads the carts that other browser tabs have stored. Returns whether another tab has replaced the current
 * cart.
 */
export async function syncCartsWithOtherTabs(): Promise<boolean> {
  const [previousCartId, previousState] = [getCurrentCartId(), stateStore.getState().cart];
  await persistor.loadCartsFromOtherTabs();
  const syncedState = stateStore.getState().cart;
  if (syncedState === previousState) return false;
  if (syncedState.cart.id) cacheCart({ cart: syncedState.cart as Cart });
  const isCartReplaced = previousCartId !== undefined && previousCartId !== getCurrentCartId();
  // Clear the selected address. It belonged to the cart that was ordered in the other tab.
  if (isCartReplaced) clearSelectedAddress();
  return isCartReplaced;
}
