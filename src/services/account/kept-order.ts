import { refreshOrderMethodAction, resumeCartsAction, updateDineInCartAction } from '@/core/actions';
import { logger } from '@/core/logger';
import { OrderMethodService } from '@/core/order-method';
import type { Cart } from '@/core/records';
import { stateStore } from '@/core/store';
import type { CartState } from '@/core/store/cart';
import type { StoredOrderMethod } from '@/core/store/order-method';
import { storage } from '@/platform/storage';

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

/** Encrypted, since the order method holds an address, and each customer's own, since a device may have several. */
const entryOf = (userId: unknown) => `order/${userId}`;

/** Keeps carts, order method and a table's basket for the customer who is about to be signed out. */
export async function keepOrder() {
  const { cart, login, orderMethod } = stateStore.getState();
  const { totalItems: _total, dineInTotalItems: _dishes, ...carts } = cart;
  const kept: KeptOrder = { ...carts, cart: essentialsOf(cart.cart), orderMethod: orderMethod.orderMethod };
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
  const { orderMethod, dineInCart, cart, cartIds, guestCartIds, checkoutCopies }: KeptOrder =
    JSON.parse(text);
  resumeOrderMethod(orderMethod);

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
}
