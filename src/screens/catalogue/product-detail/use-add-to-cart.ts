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
import { getChannelActions, sendWithOrderMethod } from '@/services/cart/cart-order-method';
import { CartService } from '@/services/cart/cart-service';
import { hasSameItems, type NewCartItem } from './cart-items';

/** Converts the added items for the analytics event. Omits the removal of an edited line. */
const toAnalyticsItems = (items: readonly NewCartItem[], skus: readonly Sku[]) =>
  items
    .filter(({ quantity }) => quantity > 0)
    .map(({ skuCode, title, quantity, groupUuid, parentIdentifierUuid }) => ({
      id: skuCode,
      title,
      price: skus.find(({ code }) => code === skuCode)?.sellPrice ?? 0,
      quantity,
      groupUuid,
      isMainProperty: !parentIdentifierUuid,
    }));

interface AddToCartOptions {
  cart: Partial<Cart>;
  isDineIn: boolean;
  skuStore: readonly Sku[];
  /** Additional changes to the cart, which are sent before the items. */
  actions?: Json[];
  onSuccess: () => void;
  /** Called if the server rejects an item, for example because the stock on the page is outdated. */
  onRejected: () => void;
}

/** Returns a function that adds items to the cart, or to the basket for dine-in orders. */
export function useAddToCart({ cart, isDineIn, skuStore, actions, onSuccess, onRejected }: AddToCartOptions) {
  const navigator = useNavigator();
  const [routeName, params] = [useRouteName(), useRouteParams()];
  const dispatch = useAppDispatch();

  const unconfirmedItemsRef = useRef<NewCartItem[]>([]);

  const handleAddToCart = async (newItems: NewCartItem[]) => {
    // Reuse the UUIDs when the customer retries. Otherwise, the server would add the items twice if it did
    // receive the first request.
    const items = hasSameItems(newItems, unconfirmedItemsRef.current)
      ? unconfirmedItemsRef.current
      : newItems;
    // If there are no items to add, don't send the cart actions from the route either.
    if (!items.length) return;
    if (isDineIn) {
      dispatch(updateDineInCartAction({ items }));
      onSuccess();
      return;
    }
    // Remember the channel, because the customer may open a table before the response arrives.
    const { commerceChannel } = OrderMethodService.getOrderMethod();
    const cartResult = await CartService.findOrCreateCart({ cart, schemaType: 'pdp' });
    alertDroppedLines(cartResult.notCarriedOver);
    unconfirmedItemsRef.current = items;
    const settings = getChannelActions(cartResult.cart, commerceChannel);
    const response = await sendWithOrderMethod(settings, (orderMethodActions) =>
      CartService.addCartItems({
        cartId: cartResult.cart.id,
        items,
        actions: [...orderMethodActions, ...(actions ?? [])],
        schemaType: 'pdp',
      }),
    );
    unconfirmedItemsRef.current = [];
    dispatch(updateCartAction(response.cart, commerceChannel));
    onSuccess();
    AnalyticsService.trackMultiAddToCart({ items: toAnalyticsItems(items, skuStore) });
  };

  return useAction(handleAddToCart, (failure) => {
    // Return to the quick-add sheet after the sign-in. By default, the app would open the tabs, and the
    // selection would be lost.
    const signInParams =
      routeName === 'ProductQuickAddModal' ? { attemptedPathAndParams: { routeName, params } } : {};
    if (openSignInIfRequired(failure, navigator, signInParams)) return;
    const itemError = (failure as ApiError | undefined)?.batchActionErrors?.find(({ message }) => message);
    alertErrorMessage(itemError?.message ?? failure);
    if (itemError) onRejected();
  });
}
