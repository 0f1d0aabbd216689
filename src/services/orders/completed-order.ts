import { fetchOrder, fetchOrderByReferenceNumber } from '@/api/endpoints/orders';
import type { RequestScope } from '@/api/scope';
import { isNotFound, isUnauthorized } from '@/core/api-error';
import type { Order } from '@/core/records';
import { OrderService } from './order-service';

/** The order that a route names; its reference number wins over its id. */
export async function findOrder(
  { orderId, orderReferenceNumber }: { orderId?: number | string; orderReferenceNumber?: string },
  scope?: RequestScope,
): Promise<Order> {
  const reply = orderReferenceNumber
    ? fetchOrderByReferenceNumber({ referenceNumber: orderReferenceNumber }, scope)
    : fetchOrder({ id: orderId }, scope);
  return (await reply).order;
}

/** The customer's order from a closed cart; nothing when the server says that there is none. */
export async function findOrderOfCart(cartReferenceNumber?: string | null, scope?: RequestScope) {
  try {
    return (await OrderService.findOrderByCartReferenceNumber(cartReferenceNumber, scope)).order;
  } catch (failure) {
    // A guest has no orders.
    if (!isNotFound(failure) && !isUnauthorized(failure)) throw failure;
  }
}
