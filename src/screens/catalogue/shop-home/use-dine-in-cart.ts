import { useEffect, useRef, useState } from 'react';
import { useRequestScope } from '@/api/scope';
import { useIsForeground, useOnForeground } from '@/components/hooks/use-foreground';
import { useIsFocused, useNavigator } from '@/core/navigator';
import type { Cart } from '@/core/records';
import { stateStore } from '@/core/store';
import { updateCartAction } from '@/services/actions';
import { CartService } from '@/services/cart/cart-service';
import { finishMeal, isTableClosed } from '@/services/orders/finish-meal';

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

interface DineInCartOptions {
  /** Whether the customer is ordering at a table and the landing page is visible. */
  isAtTable: boolean;
  commerceChannel: string;
  currentRoute?: string;
}

/** Keeps the table's cart up to date. Ends the meal once the table has been closed. */
export function useDineInCart({ isAtTable, commerceChannel, currentRoute = '' }: DineInCartOptions) {
  const navigator = useNavigator();
  const scope = useRequestScope();
  const [cart, setCart] = useState<Cart>();
  const promptedOrderIdRef = useRef<number>(undefined);
  const getCartId = () => stateStore.getState().cart.cartIds[commerceChannel];

  /** Ends the meal. Ignores failures, because the next cart refresh tries again. */
  const endMeal = (closedCartId?: string) => finishMeal(closedCartId, scope).catch(() => {});

  /**
   * Asks the diner what to do with an order whose payment is pending. Nobody else at the table can order
   * until the diner has decided. Closing the dialog refreshes the cart, which would open the dialog again.
   * Prevent this until the app has been in the background.
   */
  async function resolvePendingOrder({ awaitConfirmOrder: order }: Cart) {
    if (!order?.isCheckoutOperator || promptedOrderIdRef.current === order.id || !navigator.isFocused())
      return;
    promptedOrderIdRef.current = order.id;
    const { state } = await CartService.handleAwaitConfirmOrderAsync(order);
    if (state === 'success') await refreshCart();
  }

  async function refreshCart() {
    if (!isAtTable) return;
    const id = getCartId();
    // A missing cart means that the meal is over. Don't end the meal while another screen covers the shop
    // home, because that screen may still be opening the table.
    if (!id) return navigator.isFocused() ? endMeal() : undefined;
    try {
      const response = await CartService.findCart(id, { schemaType: 'plp', type: commerceChannel }, scope);
      if (getCartId() !== id) return;
      setCart(response.cart);
      stateStore.dispatch(updateCartAction(response.cart, commerceChannel));
      await resolvePendingOrder(response.cart);
    } catch (failure) {
      if (isTableClosed(failure)) await endMeal(id);
    }
  }

  const isFocused = useIsFocused();
  const isForeground = useIsForeground();
  useEffect(() => {
    if (!isForeground) promptedOrderIdRef.current = undefined;
  }, [isForeground]);
  const wasAtTableRef = useRef(false);
  // biome-ignore lint/correctness/useExhaustiveDependencies: only these changes refresh the cart
  useEffect(() => {
    if (!isAtTable) scope.cancel();
    else if (!wasAtTableRef.current || (isFocused && isForeground && SHOP_ROUTES.includes(currentRoute)))
      refreshCart();
    wasAtTableRef.current = isAtTable;
  }, [isAtTable, isFocused, isForeground, currentRoute]);

  // Also refresh the cart if the diner returns to a menu or a dish, because the staff may have closed the table.
  useOnForeground(() => {
    if (!isFocused && SHOP_ROUTES.includes(currentRoute)) void refreshCart();
  });

  // Fall back to the stored cart while the table's cart is loading, and if it fails to load.
  const currentCart = [cart, stateStore.getState().cart.cart].find(
    (item) => item?.id && item.id === getCartId(),
  );
  return { cart: isAtTable ? (currentCart as Cart | undefined) : undefined, refresh: refreshCart };
}
