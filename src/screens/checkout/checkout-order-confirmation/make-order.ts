import { createCartCheckout } from '@/api/endpoints/checkout';
import { isRejectedByServer } from '@/api/error';
import { newRequestScope } from '@/api/scope';
import type { Cart, Order } from '@/core/records';
import { CartService } from '@/services/cart/cart-service';
import { findOrderByCart } from '@/services/orders/completed-order';
import { isOrderClosed, isOrderPlaced } from '@/services/payment/order-status';

const findMade = async ({ referenceNumber }: Cart) => {
  const order = await findOrderByCart(referenceNumber, newRequestScope());
  return order && !isOrderClosed(order) ? order : undefined;
};

/**
 * Makes the order of a cart, or finds it when only the reply was lost, at this try or an earlier one. The requests
 * outlive the sheet, since an order that they make has to be declined or shown even then.
 */
export function newOrderMaker(cart: Cart, schemaType?: string) {
  let isUnsure = false;
  return async (): Promise<Order> => {
    const earlier = isUnsure ? await findMade(cart) : undefined;
    if (earlier) return earlier;
    try {
      const { id, checksum } = cart;
      return (await createCartCheckout({ id, checksum, schemaType }, newRequestScope())).order;
    } catch (failure) {
      isUnsure = !isRejectedByServer(failure);
      // A cart that has become a placed order is refused as closed.
      if (!isUnsure && !CartService.isCartInvalid(failure)) throw failure;
      const made = await findMade(cart).catch(() => undefined);
      if (made && (isUnsure || isOrderPlaced(made))) return made;
      throw failure;
    }
  };
}
