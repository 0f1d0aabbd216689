import { useRef } from 'react';
import { useAction } from '@/components/hooks/action';
import { updateDineInCartAction } from '@/core/actions';
import type { ApiError } from '@/core/api-error';
import { useNavigator, useRouteName, useRouteParams } from '@/core/navigator';
import { OrderMethodService } from '@/core/order-method';
import type { Cart, Json, Sku } from '@/core/records';
import { useAppDispatch } from '@/core/store';
import { alertErrorMessage } from '@/helpers/errors';
import { openSignInIfRequired } from '@/services/account/expired-session';
import { updateCartAction } from '@/services/actions';
import { AnalyticsService } from '@/services/analytics/analytics-service';
import { alertDroppedLines } from '@/services/cart/cart-alerts';
import { CartService } from '@/services/cart/cart-service';
import { sendWithOrderMethod } from '@/services/cart/order-method-cart';
import { isSameChoice, type NewItem } from './cart-items';

/** The items for the analytics event, without the removal of an edited line. */
const addedProducts = (items: readonly NewItem[], skus: readonly Sku[]) =>
  items
    .filter(({ quantity }) => quantity > 0)
    .map(({ skuCode, title, quantity }) => ({
      id: skuCode,
      title,
      price: skus.find(({ code }) => code === skuCode)?.sellPrice ?? 0,
      quantity,
    }));

interface Options {
  cart: Partial<Cart>;
  isDineIn: boolean;
  skuStore: readonly Sku[];
  /** Sent ahead of the items. */
  actions?: Json[];
  onSuccess: () => void;
  /** The server has refused an item, and what the page says about its stock may be old. */
  onRefused: () => void;
}

/** Puts items into the server's cart, or into the basket at a table. */
export function useAddToCart({ cart, isDineIn, skuStore, actions, onSuccess, onRefused }: Options) {
  const navigator = useNavigator();
  const [routeName, params] = [useRouteName(), useRouteParams()];
  const dispatch = useAppDispatch();

  const unconfirmed = useRef<NewItem[]>([]);

  const handleAddToCart = async (chosen: NewItem[]) => {
    // A failed add may have reached the server, and under the same identifiers it does not count twice.
    const items = isSameChoice(chosen, unconfirmed.current) ? unconfirmed.current : chosen;
    // Without items the batch would hold only the route's actions.
    if (!items.length) return;
    if (isDineIn) {
      dispatch(updateDineInCartAction({ items }));
      onSuccess();
      return;
    }
    const found = await CartService.findOrCreateCart({ cart, schemaType: 'pdp' });
    alertDroppedLines(found.notCarriedOver);
    unconfirmed.current = items;
    const reply = await sendWithOrderMethod(found.cart, (settings) =>
      CartService.addCartItems({
        cartId: found.cart.id,
        items,
        actions: [...settings, ...(actions ?? [])],
        schemaType: 'pdp',
      }),
    );
    unconfirmed.current = [];
    dispatch(updateCartAction(reply.cart, OrderMethodService.getOrderMethod().commerceChannel));
    onSuccess();
    AnalyticsService.trackMultiAddToCart({ items: addedProducts(items, skuStore) });
  };

  return useAction(handleAddToCart, (reason) => {
    // Without a destination a sign-in ends on the tabs, which closes the quick-add sheet and loses the choice.
    const back =
      routeName === 'ProductQuickAddModal' ? { attemptedPathAndParams: { routeName, params } } : {};
    if (openSignInIfRequired(reason, navigator, back)) return;
    const refused = (reason as ApiError | undefined)?.batchActionErrors?.find(({ message }) => message);
    alertErrorMessage(refused?.message ?? reason);
    if (refused) onRefused();
  });
}
