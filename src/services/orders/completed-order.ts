import { fetchOrder, fetchOrderByReferenceNumber, fetchOrders } from '@/api/endpoints/orders';
import type { RequestScope } from '@/api/scope';
import { isNotFound, isUnauthorized } from '@/core/api-error';
import type { Order } from '@/core/records';
import { OrderService } from './order-service';

const isUuid = (id: unknown) => /^[\da-f]{8}(-[\da-f]{4}){3}-[\da-f]{12}$/i.test(String(id));

/** The server takes no uuid. Customers come with one from a wallet, so that the order is among their newest. */
async function findByUuid(uuid: unknown, scope?: RequestScope) {
  const { orders } = await fetchOrders({}, scope);
  return orders.find((order) => order.uuid === uuid);
}

/** The order that a route names; its reference number wins over its id. */
export async function findOrder(
  { orderId, orderReferenceNumber }: { orderId?: number | string; orderReferenceNumber?: string },
  scope?: RequestScope,
): Promise<Order> {
  if (orderReferenceNumber)
    return (await fetchOrderByReferenceNumber({ referenceNumber: orderReferenceNumber }, scope)).order;
  const id = (isUuid(orderId) && (await findByUuid(orderId, scope))?.id) || orderId;
  return (await fetchOrder({ id }, scope)).order;
}

/** The customer's order from a closed cart; nothing when the server says that there is none. */
export async function findOrderByCart(cartReferenceNumber?: string | null, scope?: RequestScope) {
  try {
    return (await OrderService.findOrderByCartReferenceNumber(cartReferenceNumber, scope)).order;
  } catch (failure) {
    // A guest has no orders.
    if (!isNotFound(failure) && !isUnauthorized(failure)) throw failure;
  }
}
