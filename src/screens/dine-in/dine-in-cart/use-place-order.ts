import { isRejectedByServer } from '@/api/error';
import { newRequestScope } from '@/api/scope';
import { useAction } from '@/components/hooks/action';
import { useRequest } from '@/components/hooks/request';
import { useIsForeground } from '@/components/hooks/use-foreground';
import { useToast } from '@/components/overlays/toast-kit';
import { updateDineInCartAction } from '@/core/actions';
import { ALREADY_HANDLED } from '@/core/api-error';
import { t } from '@/core/locale';
import { useIsFocused, useNavigator } from '@/core/navigator';
import type { OrderMethod } from '@/core/order-method';
import type { Cart } from '@/core/records';
import { persistor, stateStore } from '@/core/store';
import type { DineInCartItem } from '@/core/store/cart';
import { createRemovalUpdate, isDineInPreOrder } from '@/helpers/dine-in';
import { alertErrorMessage, handleErrorMsg } from '@/helpers/errors';
import { handleFailure } from '@/services/account/expired-session';
import { updateCartAction } from '@/services/actions';
import { CartService } from '@/services/cart/cart-service';
import { finishMeal, isTableClosed } from '@/services/orders/finish-meal';
import { createSentToUpdate, findOrderedItems, getOrderMethodText, isSentToCart } from './basket-lines';

export interface Basket {
  orderMethod: OrderMethod;
  items: DineInCartItem[];
  cartId?: string;
  cartReferenceNumber?: string | null;
}

const { dispatch, getState } = stateStore;
const getBasketItems = () => getState().cart.dineInCart.items ?? [];
const markItemsAsSentTo = (cartId?: string) =>
  dispatch(updateDineInCartAction(createSentToUpdate(getBasketItems(), cartId)));

/**
 * Returns `placeOrder`, which sends the basket to the table's cart. Items stay marked as sent until the
 * server has confirmed or rejected them. This prevents duplicate orders after a network error or an app
 * restart. Calls `onRejected` if the server rejects the order.
 */
export function usePlaceOrder(
  { orderMethod, items, cartId, cartReferenceNumber }: Basket,
  onRejected: () => void,
) {
  const navigator = useNavigator();
  const toast = useToast();
  const hasUnconfirmedItems = () => getBasketItems().some((item) => isSentToCart(cartId, item));

  /** Stores the table's cart, unless the diner has opened another table in the meantime. */
  function storeCart(cart: Cart) {
    // Compare the ID of the requested cart, because the server may return a cart with another ID.
    if (getState().cart.cartIds[orderMethod.commerceChannel] === cartId)
      dispatch(updateCartAction(cart, orderMethod.commerceChannel));
  }

  function confirmOrderedItems(cart: Cart, orderedItems: DineInCartItem[]) {
    storeCart(cart);
    toast.show(getOrderMethodText(orderMethod, 'toast.success'));
    dispatch(updateDineInCartAction(createRemovalUpdate(orderedItems)));
  }

  const openPlacedOrders = (cart: Cart) =>
    navigator.navigate('DineInOrderPlaced', { showThankyouMessage: true, cart });

  /** Removes the basket items that are already in the table's cart. Makes the other items editable again. */
  function reconcileBasket(cart: Cart) {
    const receivedItems = findOrderedItems(cart, getBasketItems());
    markItemsAsSentTo(undefined);
    if (!receivedItems.length) return;
    confirmOrderedItems(cart, receivedItems);
    // Stay on this screen while the basket still has dishes that were not ordered.
    if (!getBasketItems().length) openPlacedOrders(cart);
  }

  async function sendBasket(id: string) {
    const sentItems = getBasketItems();
    if (!sentItems.length) return;
    markItemsAsSentTo(id);
    await persistor.flush();
    try {
      const { cart } = await CartService.addCartItems({ cartId: id, items: sentItems });
      confirmOrderedItems(cart, sentItems);
      openPlacedOrders(cart);
    } catch (failure) {
      if (failure === ALREADY_HANDLED || isRejectedByServer(failure)) markItemsAsSentTo(undefined);
      throw failure;
    }
  }

  async function handlePlaceOrder() {
    // The app clears the cart of a closed table, so a missing cart ID means that the meal is over.
    if (!cartId) return finishMeal(cartId);
    try {
      if (hasUnconfirmedItems())
        reconcileBasket((await CartService.findCart(cartId, {}, newRequestScope())).cart);
      await sendBasket(cartId);
    } catch (failure) {
      if (!isTableClosed(failure)) throw failure;
      try {
        if (!cartReferenceNumber) throw failure;
        await finishMeal(cartId);
      } finally {
        markItemsAsSentTo(undefined);
      }
    }
  }

  const [placeOrder, isPlacing] = useAction(handlePlaceOrder, (failure) => {
    if (isRejectedByServer(failure)) onRejected();
    if (!failure || !hasUnconfirmedItems()) return handleFailure(failure);
    alertErrorMessage(`${handleErrorMsg(failure)}\n\n${t('screens.cart.dineIn.unconfirmed.alert')}`);
  });

  const isFocused = useIsFocused();
  const isForeground = useIsForeground();
  const cartRequest = useRequest((scope) => CartService.findCart(cartId ?? '', {}, scope), {
    enabled:
      isFocused &&
      isForeground &&
      !isPlacing &&
      items.length > 0 &&
      Boolean(cartId) &&
      !isDineInPreOrder(orderMethod),
    onData({ cart }) {
      // Store the cart, which has a new table number if the staff have moved the diners.
      dispatch(updateCartAction(cart, orderMethod.commerceChannel));
      if (hasUnconfirmedItems()) reconcileBasket(cart);
    },
  });

  return { placeOrder, isPlacing, reloadTableCart: cartRequest.reload };
}
