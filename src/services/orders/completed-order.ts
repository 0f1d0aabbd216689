import { fetchOrder, fetchOrderByReferenceNumber } from '@/api/endpoints/orders';
import type { RequestScope } from '@/api/scope';
import { clearCartAction, clearOrderMethodAction } from '@/core/actions';
import { OrderMethodService } from '@/core/order-method';
import type { Order } from '@/core/records';
import { stateStore } from '@/core/store';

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

/** Drops the cart that has become an order. At a table the order method ends with it. */
export function forgetOrderedCart() {
  const { commerceChannel, commerceType } = OrderMethodService.getOrderMethod();
  const wasDineIn = commerceType === 'dineIn';
  stateStore.dispatch(clearCartAction(commerceChannel));
  if (wasDineIn) stateStore.dispatch(clearOrderMethodAction());
  return { wasDineIn };
}
