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
import { isDineInPreOrder } from '@/helpers/dine-in';
import { alertErrorMessage, handleErrorMsg } from '@/helpers/errors';
import { handleFailure } from '@/services/account/expired-session';
import { updateCartAction } from '@/services/actions';
import { CartService } from '@/services/cart/cart-service';
import { finishMeal, isTableClosed } from '@/services/orders/finish-meal';
import { isSentTo, itemsIn, markingOf, methodText, removalOf } from './basket-lines';

export interface Basket {
  orderMethod: OrderMethod;
  items: DineInCartItem[];
  cartId?: string;
  cartReferenceNumber?: string | null;
}

const { dispatch, getState } = stateStore;
const storedItems = () => getState().cart.dineInCart.items ?? [];
const markAsSentTo = (cartId?: string) => dispatch(updateDineInCartAction(markingOf(storedItems(), cartId)));

/**
 * Sends the basket to the table's cart. Its items are marked until it is known whether they arrived, so that
 * neither a lost reply nor a restart can get a dish ordered twice. `onRefused` may find out which dish was refused.
 */
export function usePlaceOrder(
  { orderMethod, items, cartId, cartReferenceNumber }: Basket,
  onRefused: () => void,
) {
  const navigator = useNavigator();
  const toast = useToast();
  const hasUnconfirmed = () => storedItems().some((item) => isSentTo(cartId, item));

  function takeOver(cart: Cart, ordered: DineInCartItem[]) {
    dispatch(updateCartAction(cart, orderMethod.commerceChannel));
    toast.show(methodText(orderMethod, 'toast.success'));
    dispatch(updateDineInCartAction(removalOf(ordered)));
  }

  const showThanks = (cart: Cart) =>
    navigator.navigate('DineInOrderPlaced', { showThankyouMessage: true, cart });

  /** Takes what has arrived out of the basket and unlocks the rest. */
  function reconcile(cart: Cart) {
    const arrived = itemsIn(cart, storedItems());
    markAsSentTo(undefined);
    if (!arrived.length) return;
    takeOver(cart, arrived);
    // With dishes still in the basket, a thank-you would suggest that they were ordered too.
    if (!storedItems().length) showThanks(cart);
  }

  async function send(id: string) {
    const sent = storedItems();
    if (!sent.length) return;
    markAsSentTo(id);
    await persistor.flush();
    try {
      const { cart } = await CartService.addCartItems({ cartId: id, items: sent });
      takeOver(cart, sent);
      showThanks(cart);
    } catch (failure) {
      if (failure === ALREADY_HANDLED || isRejectedByServer(failure)) markAsSentTo(undefined);
      throw failure;
    }
  }

  async function handlePlaceOrder() {
    // The shop home drops the cart when it finds the table closed.
    if (!cartId) return finishMeal(navigator);
    try {
      if (hasUnconfirmed()) reconcile((await CartService.findCart(cartId, {}, newRequestScope())).cart);
      await send(cartId);
    } catch (failure) {
      if (!isTableClosed(failure)) throw failure;
      try {
        if (!cartReferenceNumber) throw failure;
        await finishMeal(navigator);
      } finally {
        markAsSentTo(undefined);
      }
    }
  }

  const [placeOrder, isPlacing] = useAction(handlePlaceOrder, (failure) => {
    if (isRejectedByServer(failure)) onRefused();
    if (!failure || !hasUnconfirmed()) return handleFailure(failure);
    alertErrorMessage(`${handleErrorMsg(failure)}\n\n${t('screens.cart.dineIn.unconfirmed.alert')}`);
  });

  const isFocused = useIsFocused();
  const isForeground = useIsForeground();
  const check = useRequest((scope) => CartService.findCart(cartId ?? '', {}, scope), {
    enabled:
      isFocused &&
      isForeground &&
      !isPlacing &&
      items.length > 0 &&
      Boolean(cartId) &&
      !isDineInPreOrder(orderMethod),
    onData({ cart }) {
      // It tells at which table the diners are by now.
      dispatch(updateCartAction(cart, orderMethod.commerceChannel));
      if (hasUnconfirmed()) reconcile(cart);
    },
  });

  return { placeOrder, isPlacing, checkTable: check.reload };
}
