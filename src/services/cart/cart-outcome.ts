import { fetchUser } from '@/api/endpoints/users';
import type { RequestScope } from '@/api/scope';
import type { ApiError } from '@/core/api-error';
import type { Order } from '@/core/records';
import { stateStore } from '@/core/store';
import { findOrderByCart } from '../orders/find-order';
import { isOrderClosed, isOrderOpen, isOrderPlaced } from '../payment/order-status';
import { getCachedCart } from './cart-queue';
import { AWAITING_PAYMENT_CODE } from './cart-writes';

/**
 * What happened to a cart that the server no longer accepts. "bought" and "awaitingPayment" mean that the
 * cart has become an order. "gone" means that no order was placed.
 */
export type CartOutcome = { state: 'bought' | 'awaitingPayment'; order?: Order } | { state: 'gone' };

function getOutcome(order?: Order): CartOutcome {
  if (!order) return { state: 'gone' };
  // Treat the cart as bought even if the order was cancelled later.
  if (isOrderPlaced(order) || order.reservedAt || order.confirmedAt) return { state: 'bought', order };
  if (isOrderOpen(order)) return { state: 'awaitingPayment', order };
  return isOrderClosed(order) ? { state: 'gone' } : { state: 'bought', order };
}

/**
 * Finds out what happened to a cart that the server has rejected with `failure`. The error code alone isn't
 * enough, because the server also closes a guest cart after merging it. Throws if the order cannot be looked
 * up or the session has expired.
 */
export async function findCartOutcome(
  { id, referenceNumber }: { id?: string; referenceNumber?: string | null },
  failure: unknown,
  scope?: RequestScope,
): Promise<CartOutcome> {
  const { userId } = stateStore.getState().login.auth;
  const cartReferenceNumber = referenceNumber ?? (id && getCachedCart(id)?.referenceNumber);
  // Skip the request for guests, who have no orders.
  const order = userId && cartReferenceNumber ? await findOrderByCart(cartReferenceNumber, scope) : undefined;
  // If there is no order, the server may have rejected the cart because the session has expired. In that
  // case, fetching the user throws.
  if (userId && !order) await fetchUser({ id: userId }, scope);
  const outcome = getOutcome(order);
  const isAwaitingPayment = (failure as ApiError | undefined)?.generalError?.code === AWAITING_PAYMENT_CODE;
  return isAwaitingPayment && outcome.state === 'gone' ? { state: 'awaitingPayment' } : outcome;
}
