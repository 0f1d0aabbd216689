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

/** A guest cannot read a member's carts, so screens have made new ones meanwhile. Only what was put in there counts. */
function resumeCarts(cartIds: CartState['cartIds']) {
  const { dispatch, getState } = stateStore;
  const { cart: present, cartIds: newIds, totalItems } = getState().cart;
  for (const [commerceChannel, id] of Object.entries(cartIds)) {
    const isFilled = totalItems > 0 && present.id === newIds[commerceChannel];
    if (id && id !== newIds[commerceChannel] && !isFilled) {
      dispatch({ type: CART_CHANGED, cart: { id }, commerceChannel });
      // The sign-in reads the cart, which tells that it needs no merge.
      dispatch(clearCartAction());
    }
  }
}

/** Gives the same customer, and nobody else, carts and order method back, unless others have been chosen since. */
export async function resumeOrder(userId: unknown) {
  const kept = await takeKept();
  if (!kept || kept.userId !== userId) return;
  const { code } = OrderMethodService.getOrderMethod();
  resumeCarts(kept.cartIds);
  if (kept.orderMethod?.code && !code) stateStore.dispatch(refreshOrderMethodAction(kept.orderMethod));
}
