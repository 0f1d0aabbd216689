import { CART_CHANGED } from '@/core/action-types';
import { clearCartAction, refreshOrderMethodAction } from '@/core/actions';
import { OrderMethodService } from '@/core/order-method';
import { stateStore } from '@/core/store';
import type { CartState } from '@/core/store/cart';
import type { StoredOrderMethod } from '@/core/store/order-method';
import { storage } from '@/platform/storage';

interface Interrupted {
  userId: unknown;
  orderMethod?: StoredOrderMethod;
  cartIds: CartState['cartIds'];
}

let interrupted: Interrupted | undefined;
const STORED = 'interruptedCarts';

/** For a customer whose sign-in the server has ended in the middle of ordering. */
export function keepOrder() {
  const { cart, login, orderMethod } = stateStore.getState();
  const carts = { userId: login.auth.userId, cartIds: cart.cartIds };
  interrupted = { ...carts, orderMethod: orderMethod.orderMethod };
  // The application may be closed before the next sign-in. The order method holds an address, so it is not stored.
  storage.values.set(STORED, JSON.stringify(carts)).catch(() => {});
}

async function takeKept(): Promise<Interrupted | null> {
  const kept = interrupted;
  interrupted = undefined;
  const text = await storage.values.get(STORED);
  if (text) await storage.values.remove(STORED).catch(() => {});
  return kept ?? (text ? JSON.parse(text) : null);
}

/**
 * A guest cannot read a member's carts, so screens have made new ones meanwhile. Gives the cart whose place a filled
 * one has taken.
 */
function resumeCarts(cartIds: CartState['cartIds']) {
  let replaced: string | undefined;
  const { dispatch, getState } = stateStore;
  const { cart: present, cartIds: newIds, totalItems } = getState().cart;
  for (const [commerceChannel, id] of Object.entries(cartIds)) {
    const isFilled = totalItems > 0 && present.id === newIds[commerceChannel];
    if (!id || id === newIds[commerceChannel]) continue;
    if (isFilled) replaced = id;
    else {
      dispatch({ type: CART_CHANGED, cart: { id }, commerceChannel });
      // The sign-in reads the cart, which tells that it needs no merge.
      dispatch(clearCartAction());
    }
  }
  return replaced;
}

/**
 * Gives the same customer, and nobody else, carts and order method back, unless others have been chosen since. Resolves
 * with the id of a cart whose goods belong into the present one.
 */
export async function resumeOrder(userId: unknown): Promise<string | undefined> {
  const kept = await takeKept();
  if (!kept || kept.userId !== userId) return undefined;
  const { code } = OrderMethodService.getOrderMethod();
  const replaced = resumeCarts(kept.cartIds);
  if (kept.orderMethod?.code && !code) stateStore.dispatch(refreshOrderMethodAction(kept.orderMethod));
  return replaced;
}
