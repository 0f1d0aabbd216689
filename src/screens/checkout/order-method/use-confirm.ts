import { useState } from 'react';
import { useRequestScope } from '@/api/scope';
import { useAction } from '@/components/hooks/action';
import { clearDineInCartItemsAction } from '@/core/actions';
import type { ApiError } from '@/core/api-error';
import { useNavigator } from '@/core/navigator';
import { OrderMethodService } from '@/core/order-method';
import type { Cart } from '@/core/records';
import type { ParamsOf } from '@/core/routes';
import { stateStore } from '@/core/store';
import { confirmLocationChange } from '@/helpers/confirm-location-change';
import { alertErrorMessage } from '@/helpers/errors';
import { showNoStoreDialog } from '@/helpers/no-store-dialog';
import { openSignInIfRequired } from '@/services/account/expired-session';
import { NO_DELIVERING_STORE } from '@/services/cart/delivering-store';
import { type Choice, isDirty } from './choice';
import { updateOrderMethod } from './update-order-method';

/** Without a destination a sign-in ends on the tabs, which closes the sheet and loses the choice. */
export const BACK_TO_SHEET = { attemptedPathAndParams: { routeName: 'OrderMethodModal' } } as const;

/** The confirm process: asks before a table's basket is lost, writes the choice, closes the sheet and continues. */
export function useConfirm({ continue: link, onContinue, onCancel }: ParamsOf<'OrderMethodModal'>) {
  const navigator = useNavigator();
  const scope = useRequestScope();
  const [isClearing, setClearing] = useState(false);

  function report(failure: unknown) {
    setClearing(false);
    if (scope.isClosed()) return;
    if (failure === NO_DELIVERING_STORE) return showNoStoreDialog(navigator);
    const onSkip = () => navigator.navigate('ShopHome');
    if (openSignInIfRequired(failure, navigator, { ...BACK_TO_SHEET, onSkip })) return;
    alertErrorMessage((failure as ApiError | undefined)?.batchActionErrors?.[0]?.message || failure);
  }

  const [confirm, isConfirming] = useAction(async (choice: Choice) => {
    const { method } = choice;
    if (!method) return;
    const orderMethod = OrderMethodService.getOrderMethod();
    let written: Cart | undefined;

    if (isDirty(choice, orderMethod)) {
      // The other carts stay on the server, and are there again on the way back.
      const losesBasket =
        orderMethod.commerceType === 'dineIn' &&
        method.commerceType !== 'dineIn' &&
        stateStore.getState().cart.dineInTotalItems > 0;
      const to = { ...method, store: choice.store, deliveryAddress: choice.address };
      if (losesBasket && !(await confirmLocationChange(navigator, { to, losesBasket })))
        return onCancel?.({ navigation: navigator });
      setClearing(losesBasket);
      written = await updateOrderMethod({ ...choice, method }, scope);
      if (losesBasket) stateStore.dispatch(clearDineInCartItemsAction());
    }

    if (scope.isClosed()) return;
    const { cart, dineInCart } = stateStore.getState().cart;
    navigator.back();
    // The link may come from outside, so it gets no more rights than any such link.
    if (link) navigator.openLink(String(link));
    else if (onContinue) onContinue({ cart: written ?? cart, dineInCart, orderMethod });
    else navigator.navigate('ShopHome');
  }, report);

  return { confirm, isConfirming, isClearing };
}
