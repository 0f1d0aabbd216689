import { createCartCheckout } from '@/api/endpoints/checkout';
import { useVerifiedWrite } from '@/components/hooks/use-verified-write';
import type { Cart, Order } from '@/core/records';
import { CartService } from '@/services/cart/cart-service';
import { findOrderByCart } from '@/services/orders/find-order';
import { isOrderClosed, isOrderPlaced } from '@/services/payment/order-status';

/**
 * Returns a function that creates an order from the cart. Sends the requests without the sheet's request
 * scope. They have to finish even if the sheet closes, so that the new order can be shown or declined.
 */
export function useCreateOrder({ id, checksum, referenceNumber }: Cart, schemaType?: string) {
  const sendOrder = useVerifiedWrite<Order>();

  /** Finds the order that was created from the cart. Ignores cancelled and declined orders. */
  async function findCreatedOrder() {
    const order = await findOrderByCart(referenceNumber);
    return order && !isOrderClosed(order) ? order : undefined;
  }

  async function checkOutCart() {
    try {
      return (await createCartCheckout({ id, checksum, schemaType })).order;
    } catch (failure) {
      if (!CartService.isCartInvalid(failure)) throw failure;
      // The cart is also invalid if it has already been ordered, for example on another device. Return that
      // order only if it is placed. If it is unpaid, the customer may still be paying for it there.
      const order = await findCreatedOrder().catch(() => undefined);
      if (!order || !isOrderPlaced(order)) throw failure;
      return order;
    }
  }

  return () => sendOrder(checkOutCart, findCreatedOrder);
}
