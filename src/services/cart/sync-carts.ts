import { OrderMethodService } from '@/core/order-method';
import type { Cart } from '@/core/records';
import { persistor, stateStore } from '@/core/store';
import { cacheCart } from './cart-queue';
import { clearSelectedAddress } from './order-method-cart';

const currentCartId = () =>
  stateStore.getState().cart.cartIds[OrderMethodService.getOrderMethod().commerceChannel];

/** Takes over the carts that another tab of the browser has stored. Tells whether the current one was replaced there. */
export async function syncCartsWithOtherTabs(): Promise<boolean> {
  const [before, carts] = [currentCartId(), stateStore.getState().cart];
  await persistor.loadCartsFromOtherTabs();
  const followed = stateStore.getState().cart;
  if (followed === carts) return false;
  if (followed.cart.id) cacheCart({ cart: followed.cart as Cart });
  const isReplaced = before !== undefined && before !== currentCartId();
  // The address belonged to the cart before, whose order was made in the other tab.
  if (isReplaced) clearSelectedAddress();
  return isReplaced;
}
