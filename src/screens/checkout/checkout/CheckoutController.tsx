import { useEffect, useState } from 'react';
import { isRejectedByServer } from '@/api/error';
import { type RequestScope, useRequestScope } from '@/api/scope';
import { useRequest } from '@/components/hooks/request';
import { ALREADY_HANDLED } from '@/core/api-error';
import { t } from '@/core/locale';
import { navigator as appNavigator, type Navigator, useNavigator } from '@/core/navigator';
import type { Cart } from '@/core/records';
import { showAlert } from '@/platform/alert';
import { finishMeal, isTableClosed } from '@/services/orders/finish-meal';
import { CheckoutView } from './CheckoutView';
import { showCheckoutDialog } from './checkout-dialogs';
import { type CheckoutContext, IsolatedCheckout } from './IsolatedCheckout';
import { isolateCart, resolveUnpaidTableOrder } from './isolate-cart';
import { leaveCheckout } from './leave-checkout';

interface CheckoutControllerProps extends CheckoutContext {
  /** The cart to check out, as the previous screen last loaded it. */
  cart?: Cart;
}

/** Prevents an endless loop if each new copy of the cart is invalid again. */
const MAX_REPLACEMENTS = 3;

/** Thanks the diner instead of showing the error, which would look as if the order had failed. */
function leaveWithThankYouAlert(navigator: Navigator) {
  const keyPrefix = 'screens.checkout.dineInDetails.thankYou';
  navigator.back();
  showAlert({
    title: t(`${keyPrefix}.title`),
    message: t(`${keyPrefix}.message`),
    buttons: [{ text: t('ui.alert.ok') }],
  });
}

/** Creates an isolated copy of the cart, so that nothing in the checkout changes the shopping cart. */
export function CheckoutController({ cart, ...context }: CheckoutControllerProps) {
  const { isLoggedIn, isDineInOrderPlaced, showThankyouMessage } = context;
  const navigator = useNavigator();
  const scope = useRequestScope();
  const copyRequest = useRequest((scope) => isolateCart(cart, { isShared: isDineInOrderPlaced }, scope), {
    // Create a new copy when the table orders again or when the diner signs in, which may change the prices.
    query: [cart?.id, cart?.checksum, cart?.cartLineProperties?.length, isDineInOrderPlaced && isLoggedIn],
  });

  const onRequestLogin = (onSkip?: () => void) =>
    navigator.navigate('LoginRegisterModal', {
      attemptedPathAndParams: isDineInOrderPlaced
        ? { routeName: 'DineInOrderPlaced', params: { showThankyouMessage, cart } }
        : { routeName: 'Checkout', params: { cart } },
      onSkip,
    });

  const { status, failure: copyFailure } = copyRequest;
  // biome-ignore lint/correctness/useExhaustiveDependencies: run only when the customer signs in or out
  useEffect(() => {
    if (isDineInOrderPlaced) return;
    if (!isLoggedIn) onRequestLogin(() => appNavigator.navigate('ShopHome'));
    // The customer has signed in again after their session expired, so retry.
    else if (status === 'failed') void copyRequest.reload();
  }, [isLoggedIn, isDineInOrderPlaced]);

  const isMealOver = (failure: unknown) => isDineInOrderPlaced && isTableClosed(failure);
  const leave = (failure: unknown) => leaveCheckout(navigator, cart, failure);
  const endMeal = (failure: unknown) => finishMeal(navigator).catch(() => leave(failure));

  // biome-ignore lint/correctness/useExhaustiveDependencies: run once per failure
  useEffect(() => {
    if (status !== 'failed') return;
    if (isMealOver(copyFailure)) void endMeal(copyFailure);
    else if (showThankyouMessage) leaveWithThankYouAlert(navigator);
    else void leave(copyFailure);
  }, [status, copyFailure]);

  /** Checks in the table's own cart whether another diner has paid or is paying the bill. */
  async function onCheckTable() {
    try {
      if (cart) await resolveUnpaidTableOrder(cart.id, scope);
    } catch (failure) {
      if (!isMealOver(failure)) throw failure;
      await endMeal(failure);
      throw ALREADY_HANDLED;
    }
  }

  // Part of the `key` below, because the server may give a new copy the ID of the old one.
  const [replacementCount, setReplacementCount] = useState(0);
  async function onCartInvalid(scope: RequestScope, failure: unknown) {
    if (replacementCount === MAX_REPLACEMENTS) return leave(failure);
    try {
      copyRequest.setData(
        await isolateCart(cart, { isShared: isDineInOrderPlaced, isReplacement: true }, scope),
      );
    } catch (replacementFailure) {
      // Don't retry after an error response. Only the previous screen can reload the original cart.
      if (!isRejectedByServer(replacementFailure)) throw replacementFailure;
      return isMealOver(replacementFailure) ? endMeal(replacementFailure) : leave(replacementFailure);
    }
    setReplacementCount((count) => count + 1);
    showCheckoutDialog(navigator, 'checkChoices');
  }

  if (copyRequest.status !== 'ready') return <CheckoutView status="loading" />;
  return (
    <IsolatedCheckout
      key={`${copyRequest.data.cart.id} ${replacementCount}`}
      {...context}
      sourceCart={cart}
      initialResponse={copyRequest.data}
      onRequestLogin={onRequestLogin}
      onCheckTable={onCheckTable}
      onCartInvalid={onCartInvalid}
    />
  );
}
