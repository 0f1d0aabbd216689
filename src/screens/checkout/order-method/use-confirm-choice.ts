import { useState } from 'react';
import { useRequestScope } from '@/api/scope';
import { useAction } from '@/components/hooks/action';
import type { ApiError } from '@/core/api-error';
import { useNavigator } from '@/core/navigator';
import { OrderMethodService } from '@/core/order-method';
import type { Cart } from '@/core/records';
import type { ParamsOf } from '@/core/routes';
import { stateStore } from '@/core/store';
import { confirmLocationChange } from '@/helpers/confirm-location-change';
import { alertErrorMessage } from '@/helpers/errors';
import { showNoStoreDialog } from '@/helpers/no-store-dialog';
import { findListedStore } from '@/helpers/opening-hours';
import { openSignInIfRequired } from '@/services/account/expired-session';
import { canDeliverNow, NO_DELIVERING_STORE } from '@/services/cart/delivering-store';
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

    // Even if the choice is the same, look for another restaurant if the current one can't deliver now.
    const needsUpdate =
      changesOrderMethod(choice, orderMethod) ||
      (method.selectStoreApproach.deliveryAddress &&
        !(await canDeliverNow(findListedStore(orderMethod.store.code), scope)));
    if (needsUpdate) {
      // Warn only about the dine-in basket. Other carts stay on the server until the customer switches back.
      const emptiesBasket =
        orderMethod.commerceType === 'dineIn' &&
        method.commerceType !== 'dineIn' &&
        stateStore.getState().cart.dineInTotalItems > 0;
      const newLocation = { ...method, store: choice.store, deliveryAddress: choice.address };
      if (emptiesBasket && !(await confirmLocationChange(navigator, { to: newLocation, emptiesBasket })))
        return onCancel?.({ navigation: navigator });
      setClearingBasket(emptiesBasket);
      updatedCart = await updateOrderMethod({ ...choice, method }, scope);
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
