import { fetchOrder, fetchOrderByReferenceNumber, fetchOrders } from '@/api/endpoints/orders';
import type { RequestScope } from '@/api/scope';
import { isNotFound, isUnauthorized } from '@/core/api-error';
import type { Order } from '@/core/records';
import { OrderService } from './order-service';

const isUuid = (id: unknown) => /^[\da-f]{8}(-[\da-f]{4}){3}-[\da-f]{12}$/i.test(String(id));

/**
 * Finds an order by its UUID, which the server doesn't accept as an ID. The app has a UUID only when the
 * customer returns from a wallet right after paying, so searching the newest orders is enough.
 */
async function findOrderByUuid(uuid: unknown, scope?: RequestScope) {
  const { orders } = await fetchOrders({}, scope);
  return orders.find((order) => order.uuid === uuid);
}

/** Fetches the order that a route refers to. The reference number takes precedence over the ID. */
export async function findOrder(
  { orderId, orderReferenceNumber }: { orderId?: number | string; orderReferenceNumber?: string },
  scope?: RequestScope,
): Promise<Order> {
  if (orderReferenceNumber)
    return (await fetchOrderByReferenceNumber({ referenceNumber: orderReferenceNumber }, scope)).order;
  const id = (isUuid(orderId) && (await findOrderByUuid(orderId, scope))?.id) || orderId;
  return (await fetchOrder({ id }, scope)).order;
}

/** Finds the customer's order that was made from a cart. Returns `undefined` if there is none. */
export async function findOrderByCart(cartReferenceNumber?: string | null, scope?: RequestScope) {
  try {
    return (await OrderService.findOrderByCartReferenceNumber(cartReferenceNumber, scope)).order;
  } catch (failure) {
    // Return `undefined` for guests too. The server rejects their request as unauthorised.
    if (!isNotFound(failure) && !isUnauthorized(failure)) throw failure;
  }
}
