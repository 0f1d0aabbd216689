import { useState } from 'react';
import { useRequestScope } from '@/api/scope';
import { useAction } from '@/components/hooks/action';
import { updateDineInCartAction } from '@/core/actions';
import type { ApiError } from '@/core/api-error';
import { useNavigator } from '@/core/navigator';
import { OrderMethodService } from '@/core/order-method';
import type { Cart } from '@/core/records';
import type { ParamsOf } from '@/core/routes';
import { stateStore } from '@/core/store';
import { confirmLocationChange } from '@/helpers/confirm-location-change';
import { createRemovalUpdate } from '@/helpers/dine-in';
import { alertErrorMessage } from '@/helpers/errors';
import { showNoStoreDialog } from '@/helpers/no-store-dialog';
import { openSignInIfRequired } from '@/services/account/expired-session';
import { NO_DELIVERING_STORE } from '@/services/cart/delivering-store';
import { isCheckoutDisabled } from '@/services/checkout/disabled-checkout';
import { changesOrderMethod, type OrderMethodChoice } from './order-method-choice';
import { updateOrderMethod } from './update-order-method';

/**
 * Sign-in parameters that return the customer to the order method sheet. By default, signing in closes the
 * sheet, and the customer's choice is lost.
 */
export const RETURN_TO_SHEET_PARAMS = { attemptedPathAndParams: { routeName: 'OrderMethodModal' } } as const;

/**
 * Returns a function that confirms the customer's choice: it updates the order method, closes the sheet and
 * opens the next screen. If this would empty the dine-in basket, it asks the customer first.
 */
export function useConfirmChoice({ continue: link, onContinue, onCancel }: ParamsOf<'OrderMethodModal'>) {
  const navigator = useNavigator();
  const scope = useRequestScope();
  const [isClearingBasket, setClearingBasket] = useState(false);

  function handleFailure(failure: unknown) {
    setClearingBasket(false);
    if (scope.isClosed()) return;
    if (failure === NO_DELIVERING_STORE) return showNoStoreDialog(navigator);
    const onSkip = () => navigator.navigate('ShopHome');
    if (openSignInIfRequired(failure, navigator, { ...RETURN_TO_SHEET_PARAMS, onSkip })) return;
    alertErrorMessage((failure as ApiError | undefined)?.batchActionErrors?.[0]?.message || failure);
  }

  const [confirm, isConfirming] = useAction(async (choice: OrderMethodChoice) => {
    const { method } = choice;
    if (!method) return;
    const orderMethod = OrderMethodService.getOrderMethod();
    let updatedCart: Cart | undefined;

    const isDeliveryPaused = () =>
      Boolean(method.selectStoreApproach.deliveryAddress) &&
      isCheckoutDisabled(orderMethod, scope).catch(() => false);
    if (changesOrderMethod(choice, orderMethod) || (await isDeliveryPaused())) {
      // Warn only about the dine-in basket. Other carts stay on the server until the customer switches back.
      const emptiesBasket =
        orderMethod.commerceType === 'dineIn' &&
        method.commerceType !== 'dineIn' &&
        stateStore.getState().cart.dineInTotalItems > 0;
      const newLocation = { ...method, store: choice.store, deliveryAddress: choice.address };
      if (emptiesBasket && !(await confirmLocationChange(navigator, { to: newLocation, emptiesBasket })))
        return onCancel?.({ navigation: navigator });
      setClearingBasket(emptiesBasket);
      const getTableCartId = () => stateStore.getState().cart.cartIds[orderMethod.commerceChannel];
      const tableCartId = getTableCartId();
      // Remove only these dishes later, because the customer may add others at another table by then.
      const { items = [] } = stateStore.getState().cart.dineInCart;
      try {
        updatedCart = await updateOrderMethod({ ...choice, method }, scope);
      } finally {
        // Also empty the basket if the customer has made another choice in the meantime. Keep the dishes if
        // the customer is still at the same table, for example because the update has failed.
        const { commerceType } = OrderMethodService.getOrderMethod();
        const isAtSameTable = commerceType === 'dineIn' && getTableCartId() === tableCartId;
        if (emptiesBasket && !isAtSameTable)
          stateStore.dispatch(updateDineInCartAction(createRemovalUpdate(items)));
      }
    }

    if (scope.isClosed()) return;
    const { cart, dineInCart } = stateStore.getState().cart;
    navigator.back();
    // Use `openLink`, which restricts the parameters of links, because this link may come from outside the
    // app.
    if (link) navigator.openLink(String(link));
    else if (onContinue) onContinue({ cart: updatedCart ?? cart, dineInCart, orderMethod });
    else navigator.navigate('ShopHome');
  }, handleFailure);

  return { confirm, isConfirming, isClearingBasket };
}
