import { createCartCheckout } from '@/api/endpoints/checkout';
import { isRejectedByServer } from '@/api/error';
import { newRequestScope } from '@/api/scope';
import type { Cart, Order } from '@/core/records';
import { CartService } from '@/services/cart/cart-service';
import { findOrderByCart } from '@/services/orders/find-order';
import { isOrderClosed, isOrderPlaced } from '@/services/payment/order-status';

const findCreatedOrder = async ({ referenceNumber }: Cart) => {
  const order = await findOrderByCart(referenceNumber, newRequestScope());
  return order && !isOrderClosed(order) ? order : undefined;
};

/**
 * Returns a function that creates an order from the cart. If a response is lost, the function looks for the
 * existing order instead of creating another one. Its requests continue after the sheet has closed, because
 * the new order still has to be shown or declined.
 */
export function createOrderRequest(cart: Cart, schemaType?: string) {
  let isUnconfirmed = false;
  return async (): Promise<Order> => {
    const existingOrder = isUnconfirmed ? await findCreatedOrder(cart) : undefined;
    if (existingOrder) return existingOrder;
    try {
      const { id, checksum } = cart;
      return (await createCartCheckout({ id, checksum, schemaType }, newRequestScope())).order;
    } catch (failure) {
      isUnconfirmed = !isRejectedByServer(failure);
      // Look for an existing order, because the server also reports a cart as invalid after it has been
      // ordered.
      if (!isUnconfirmed && !CartService.isCartInvalid(failure)) throw failure;
      const createdOrder = await findCreatedOrder(cart).catch(() => undefined);
      if (createdOrder && (isUnconfirmed || isOrderPlaced(createdOrder))) return createdOrder;
      throw failure;
    }
  };
}
