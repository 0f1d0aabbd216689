import { useAction } from '@/components/hooks/action';
import { useToast } from '@/components/overlays/toast-kit';
import { updateDineInCartAction } from '@/core/actions';
import { useNavigator } from '@/core/navigator';
import type { OrderMethod } from '@/core/order-method';
import { useAppDispatch } from '@/core/store';
import type { DineInCartItem } from '@/core/store/cart';
import { updateCartAction } from '@/services/actions';
import { CartService } from '@/services/cart/cart-service';
import { OrderService } from '@/services/orders/order-service';
import { methodText, removalOf } from './basket-lines';

export interface Basket {
  orderMethod: OrderMethod;
  items: DineInCartItem[];
  cartId?: string;
  cartReferenceNumber?: string | null;
}

/** Sends the basket to the table's cart. After any failure the basket stays as it is. */
export function usePlaceOrder({ orderMethod, items, cartId, cartReferenceNumber }: Basket) {
  const navigator = useNavigator();
  const dispatch = useAppDispatch();
  const toast = useToast();

  async function showEndOfMeal() {
    try {
      const { order } = await OrderService.findOrderByCartReferenceNumber(cartReferenceNumber);
      navigator.reset('DineInOrderComplete', { orderReferenceNumber: order.referenceNumber ?? undefined });
    } catch (failure) {
      if (!CartService.isCartInvalid(failure)) throw failure;
      navigator.reset('DineInComplete');
    }
  }

  return useAction(async function handlePlaceOrder() {
    // The shop home drops the cart when it finds the table closed.
    if (!cartId) return navigator.reset('DineInComplete');
    try {
      const { cart } = await CartService.addCartItems({ cartId, items });
      dispatch(updateCartAction(cart, orderMethod.commerceChannel));
      toast.show(methodText(orderMethod, 'toast.success'));
      navigator.navigate('DineInOrderPlaced', { showThankyouMessage: true, cart });
      // Only what was sent: the customer may have added a dish meanwhile.
      dispatch(updateDineInCartAction(removalOf(items)));
    } catch (failure) {
      if (!CartService.isCartInvalid(failure) || !cartReferenceNumber) throw failure;
      await showEndOfMeal();
    }
  });
}
