import { refreshOrderMethodAction } from '@/core/actions';
import { OrderMethodService } from '@/core/order-method';
import { stateStore } from '@/core/store';
import type { StoredOrderMethod } from '@/core/store/order-method';

let interrupted: { userId: unknown; orderMethod: StoredOrderMethod } | undefined;

/** For a customer whose sign-in the server has ended in the middle of ordering. */
export function keepOrderMethod() {
  const { login, orderMethod } = stateStore.getState();
  interrupted = { userId: login.auth.userId, orderMethod: orderMethod.orderMethod };
}

/** Gives the same customer, and nobody else, the order method back, unless another one has been chosen since. */
export function resumeOrderMethod(userId: unknown) {
  const kept = interrupted;
  interrupted = undefined;
  if (kept?.userId !== userId || !kept?.orderMethod.code || OrderMethodService.getOrderMethod().code) return;
  stateStore.dispatch(refreshOrderMethodAction(kept.orderMethod));
}
