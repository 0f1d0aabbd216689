import { fetchOrder, fetchOrderByReferenceNumber } from '@/api/endpoints/orders';
import type { RequestScope } from '@/api/scope';
import type { ApiError } from '@/core/api-error';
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

/** Not found, or asked by a guest, who has no orders. */
const NO_ORDER = [404, 401];

/** The customer's order from a closed cart; nothing when the server says that there is none. */
export async function findOrderOfCart(cartReferenceNumber?: string | null, scope?: RequestScope) {
  try {
    return (await OrderService.findOrderByCartReferenceNumber(cartReferenceNumber, scope)).order;
  } catch (failure) {
    if (!NO_ORDER.includes(Number((failure as ApiError | undefined)?.generalError?.code))) throw failure;
  }
}
