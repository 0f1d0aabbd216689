import { fetchOrder, fetchOrderByReferenceNumber } from '@/api/endpoints/orders';
import type { RequestScope } from '@/api/scope';
import { clearCartAction, clearDineInCartItemsAction, clearOrderMethodAction } from '@/core/actions';
import { isNotFound, isUnauthorized } from '@/core/api-error';
import { OrderMethodService } from '@/core/order-method';
import type { Order } from '@/core/records';
import { stateStore } from '@/core/store';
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

/** Drops the cart that has become an order. At a table the basket and the order method end with it. */
export function forgetOrderedCart() {
  const { commerceChannel, commerceType } = OrderMethodService.getOrderMethod();
  const wasDineIn = commerceType === 'dineIn';
  stateStore.dispatch(clearCartAction(commerceChannel));
  if (wasDineIn) {
    stateStore.dispatch(clearDineInCartItemsAction());
    stateStore.dispatch(clearOrderMethodAction());
  }
  return { wasDineIn };
}
