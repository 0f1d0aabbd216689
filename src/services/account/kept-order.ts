import { refreshOrderMethodAction, resumeCartsAction, updateDineInCartAction } from '@/core/actions';
import { logger } from '@/core/logger';
import { OrderMethodService } from '@/core/order-method';
import { stateStore } from '@/core/store';
import type { CartState } from '@/core/store/cart';
import type { StoredOrderMethod } from '@/core/store/order-method';
import { storage } from '@/platform/storage';

/** What a customer was about to order when the sign-in ended. */
interface KeptOrder extends Pick<CartState, 'cartIds' | 'guestCartIds' | 'dineInCart'> {
  orderMethod: StoredOrderMethod;
}

/** Encrypted, since the order method holds an address, and each customer's own, since a device may have several. */
const entryOf = (userId: unknown) => `order/${userId}`;

/** Keeps carts, order method and a table's basket for the customer who is about to be signed out. */
export async function keepOrder() {
  const { cart, login, orderMethod } = stateStore.getState();
  const { cartIds, guestCartIds, dineInCart } = cart;
  const kept: KeptOrder = { cartIds, guestCartIds, dineInCart, orderMethod: orderMethod.orderMethod };
  try {
    await storage.credentials.set(entryOf(login.auth.userId), JSON.stringify(kept));
  } catch (failure) {
    logger.warn('The order cannot be kept for the next sign-in', failure);
  }
}

/** For a customer who does not come back. */
export const forgetOrder = (userId: unknown) => storage.credentials.remove(entryOf(userId)).catch(() => {});

/** What the customer has chosen as a guest since then wins. */
function resumeOrderMethod(kept: StoredOrderMethod) {
  const { code, commerceChannel } = OrderMethodService.getOrderMethod();
  const available = OrderMethodService.getAvailableOrderMethod();
  const isOffered = !available.length || available.some((method) => method.code === kept.code);
  const hasFilledOtherCart =
    kept.commerceChannel !== commerceChannel && stateStore.getState().cart.totalItems > 0;
  if (!code && isOffered && !hasFilledOtherCart) stateStore.dispatch(refreshOrderMethodAction(kept));
}

/** Gives a customer back what `keepOrder` has kept for them. Nobody else gets it. */
export async function resumeOrder(userId: unknown) {
  const text = await storage.credentials.get(entryOf(userId));
  if (!text) return;
  const { orderMethod, dineInCart, cartIds, guestCartIds }: KeptOrder = JSON.parse(text);
  resumeOrderMethod(orderMethod);

  const { dispatch, getState } = stateStore;
  const { commerceChannel, commerceType } = OrderMethodService.getOrderMethod();
  const table = commerceType === 'dineIn' ? getState().cart.cartIds[commerceChannel] : undefined;
  // The cart of the table where the customer sits now wins over that of an earlier one.
  dispatch(
    resumeCartsAction({ cartIds: table ? { ...cartIds, [commerceChannel]: table } : cartIds, guestCartIds }),
  );
  const isSameTable = commerceType === 'dineIn' && (!table || table === cartIds[commerceChannel]);
  if (isSameTable && dineInCart.items?.length) dispatch(updateDineInCartAction(dineInCart));
  await forgetOrder(userId);
}
