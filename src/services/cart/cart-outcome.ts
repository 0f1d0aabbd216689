import { fetchUser } from '@/api/endpoints/users';
import type { RequestScope } from '@/api/scope';
import type { ApiError } from '@/core/api-error';
import type { Order } from '@/core/records';
import { stateStore } from '@/core/store';
import { findOrderByCart } from '../orders/completed-order';
import { isOrderClosed, isOrderOpen, isOrderPlaced } from '../payment/order-status';
import { getCachedCart } from './cart-queue';
import { AWAITING_PAYMENT_CODE } from './cart-writes';

/** Bought and waiting carts have become an order, so their products are not the customer's to lose. */
export type CartOutcome = { state: 'bought' | 'awaitingPayment'; order?: Order } | { state: 'gone' };

function outcomeOf(order?: Order): CartOutcome {
  if (!order) return { state: 'gone' };
  // A purchase that was cancelled later has been one all the same.
  if (isOrderPlaced(order) || order.reservedAt || order.confirmedAt) return { state: 'bought', order };
  if (isOrderOpen(order)) return { state: 'awaitingPayment', order };
  return isOrderClosed(order) ? { state: 'gone' } : { state: 'bought', order };
}

/**
 * What became of a cart that the server has refused with `failure`: its code alone does not tell, since a guest's
 * cart that was merged is closed too. Fails when nobody can tell, and when the server has ended the sign-in, since a
 * member's cart is closed to everybody else.
 */
export async function findCartOutcome(
  { id, referenceNumber }: { id?: string; referenceNumber?: string | null },
  failure: unknown,
  scope?: RequestScope,
): Promise<CartOutcome> {
  const { userId } = stateStore.getState().login.auth;
  const number = referenceNumber ?? (id && getCachedCart(id)?.referenceNumber);
  // A guest has no orders.
  const order = userId && number ? await findOrderByCart(number, scope) : undefined;
  if (userId && !order) await fetchUser({ id: userId }, scope);
  const outcome = outcomeOf(order);
  const isWaiting = (failure as ApiError | undefined)?.generalError?.code === AWAITING_PAYMENT_CODE;
  return isWaiting && outcome.state === 'gone' ? { state: 'awaitingPayment' } : outcome;
}
