import { useEffect, useRef, useState } from 'react';
import { useRequestScope } from '@/api/scope';
import { useIsForeground } from '@/components/hooks/use-foreground';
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
  const askedAbout = useRef<number>(undefined);
  const cartId = () => stateStore.getState().cart.cartIds[commerceChannel];

  /** The stored cart holds the reference number of its order, so after a failure the next refresh tries again. */
  const endMeal = () => finishMeal(navigator, scope).catch(() => {});

  /**
   * A diner who has left an unfinished payment keeps everybody else at the table from ordering. Closing the dialog
   * brings this screen to the front again, so an answered question comes back only with the application.
   */
  async function freeTable({ awaitConfirmOrder: order }: Cart) {
    if (!order?.isCheckoutOperator || askedAbout.current === order.id || !navigator.isFocused()) return;
    askedAbout.current = order.id;
    const { state } = await CartService.handleAwaitConfirmOrderAsync(order);
    if (state === 'success') await refresh();
  }

  async function refresh() {
    if (!isAtTable) return;
    const id = cartId();
    // Behind another screen a table may still be opening, with its cart yet to come.
    if (!id) return navigator.isFocused() ? endMeal() : undefined;
    try {
      const reply = await CartService.findCart(id, { schemaType: 'plp', type: commerceChannel }, scope);
      if (cartId() !== id) return;
      setCart(reply.cart);
      stateStore.dispatch(updateCartAction(reply.cart, commerceChannel));
      await freeTable(reply.cart);
    } catch (failure) {
      if (isTableClosed(failure) && cartId() === id) await endMeal();
    }
  }

  const isFocused = useIsFocused();
  const isForeground = useIsForeground();
  useEffect(() => {
    if (!isForeground) askedAbout.current = undefined;
  }, [isForeground]);
  const wasAtTable = useRef(false);
  // biome-ignore lint/correctness/useExhaustiveDependencies: these changes are the triggers
  useEffect(() => {
    if (!isAtTable) scope.cancel();
    else if (!wasAtTable.current || (isFocused && isForeground && SHOP_ROUTES.includes(currentRoute)))
      refresh();
    wasAtTable.current = isAtTable;
  }, [isAtTable, isFocused, isForeground, currentRoute]);

  // Until this table's cart has been read here, or when that fails, the stored one stands in.
  const known = [cart, stateStore.getState().cart.cart].find((one) => one?.id && one.id === cartId());
  return { cart: isAtTable ? (known as Cart | undefined) : undefined, refresh };
}
