import { useEffect, useRef, useState } from 'react';
import { useRequestScope } from '@/api/scope';
import { useIsForeground } from '@/components/hooks/use-foreground';
import { clearCartAction } from '@/core/actions';
import type { ApiError } from '@/core/api-error';
import { useIsFocused, useNavigator } from '@/core/navigator';
import type { Cart } from '@/core/records';
import { stateStore } from '@/core/store';
import { updateCartAction } from '@/services/actions';
import { CartService } from '@/services/cart/cart-service';
import { OrderService } from '@/services/orders/order-service';

const SHOP_ROUTES = [
  'Brand',
  'Brands',
  'Category',
  'Department',
  'Group',
  'Label',
  'Products',
  'ProductSearch',
  'ProductDetail',
  'ShopHome',
  'SearchHome',
  'ShopNextLevel',
  'DineInOrderPlaced',
];

const NO_ORDER = [404, 401];

interface DineInCartOptions {
  /** The customer orders at a table, and the landing page is shown. */
  isAtTable: boolean;
  commerceChannel: string;
  currentRoute?: string;
}

/** Keeps the table's cart fresh, and leads to the end of the meal when the cart has been closed. */
export function useDineInCart({ isAtTable, commerceChannel, currentRoute = '' }: DineInCartOptions) {
  const navigator = useNavigator();
  const scope = useRequestScope();
  const [cart, setCart] = useState<Cart>();
  const cartId = () => stateStore.getState().cart.cartIds[commerceChannel];

  async function finishMeal() {
    const closedId = cartId();
    let orderReferenceNumber: string | undefined;
    try {
      const { referenceNumber } = stateStore.getState().cart.cart;
      const { order } = await OrderService.findOrderByCartReferenceNumber(referenceNumber, scope);
      orderReferenceNumber = order.referenceNumber ?? '';
    } catch (failure) {
      // The stored cart holds the reference number, which the next attempt needs.
      if (!NO_ORDER.includes(Number((failure as ApiError | undefined)?.generalError?.code))) return;
    }
    if (cartId() !== closedId) return;
    stateStore.dispatch(clearCartAction(commerceChannel));
    if (orderReferenceNumber === undefined) navigator.reset('DineInComplete');
    else navigator.reset('DineInOrderComplete', { orderReferenceNumber });
  }

  async function refresh() {
    if (!isAtTable) return;
    const id = cartId();
    // Behind another screen a table may still be opening, with its cart yet to come.
    if (!id) return navigator.isFocused() ? finishMeal() : undefined;
    try {
      const reply = await CartService.findCart(id, { schemaType: 'plp', type: commerceChannel }, scope);
      if (cartId() !== id) return;
      setCart(reply.cart);
      stateStore.dispatch(updateCartAction(reply.cart, commerceChannel));
    } catch (failure) {
      if (CartService.isCartInvalid(failure) && cartId() === id) await finishMeal();
    }
  }

  const isFocused = useIsFocused();
  const isForeground = useIsForeground();
  const wasAtTable = useRef(false);
  // biome-ignore lint/correctness/useExhaustiveDependencies: these changes are the triggers
  useEffect(() => {
    if (!isAtTable) scope.cancel();
    else if (!wasAtTable.current || (isFocused && isForeground && SHOP_ROUTES.includes(currentRoute)))
      refresh();
    wasAtTable.current = isAtTable;
  }, [isAtTable, isFocused, isForeground, currentRoute]);

  return { cart: isAtTable ? cart : undefined, refresh };
}
