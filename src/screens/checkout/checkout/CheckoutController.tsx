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
import { IsolatedCheckout, type SharedCheckoutProps } from './IsolatedCheckout';
import { isolateCart, resolveUnpaidTableOrder } from './isolate-cart';
import { leaveCheckout } from './leave-checkout';

interface CheckoutControllerProps extends SharedCheckoutProps {
  /** The cart to check out, as loaded by the previous screen. */
  cart?: Cart;
}

/**
 * The maximum number of times that an invalid cart copy is replaced. Prevents an endless loop if every new
 * copy is invalid.
 */
const MAX_COPY_REPLACEMENTS = 3;

/**
 * Closes the checkout if the bill can't be loaded after a dine-in order. Shows a thank-you message instead of
 * an error, because the order itself was placed.
 */
function leaveWithThankYouAlert(navigator: Navigator) {
  const keyPrefix = 'screens.checkout.dineInDetails.thankYou';
  navigator.back();
  showAlert({
    title: t(`${keyPrefix}.title`),
    message: t(`${keyPrefix}.message`),
    buttons: [{ text: t('ui.alert.ok') }],
  });
}

/** Checks out an isolated copy of the cart, so that changes don't affect the shopping cart. */
export function CheckoutController({ cart, ...sharedProps }: CheckoutControllerProps) {
  const { isLoggedIn, isDineInOrderPlaced, showThankyouMessage } = sharedProps;
  const navigator = useNavigator();
  const scope = useRequestScope();
  const cartCopyRequest = useRequest((scope) => isolateCart(cart, { isShared: isDineInOrderPlaced }, scope), {
    // Copy the cart again when it changes. At a table, also copy it again when the diner signs in, because
    // members may pay different prices.
    query: [cart?.id, cart?.checksum, cart?.cartLineProperties?.length, isDineInOrderPlaced && isLoggedIn],
  });

  const onRequestLogin = (onSkip?: () => void) =>
    navigator.navigate('LoginRegisterModal', {
      attemptedPathAndParams: isDineInOrderPlaced
        ? { routeName: 'DineInOrderPlaced', params: { showThankyouMessage, cart } }
        : { routeName: 'Checkout', params: { cart } },
      onSkip,
    });

  const { status, failure: copyFailure } = cartCopyRequest;
  // biome-ignore lint/correctness/useExhaustiveDependencies: run only when the customer signs in or out
  useEffect(() => {
    if (isDineInOrderPlaced) return;
    if (!isLoggedIn) onRequestLogin(() => appNavigator.navigate('ShopHome'));
    // Copying the cart may have failed because the session had expired. Try again after the customer has
    // signed in.
    else if (status === 'failed') void cartCopyRequest.reload();
  }, [isLoggedIn, isDineInOrderPlaced]);

  const isMealOver = (failure: unknown) => isDineInOrderPlaced && isTableClosed(failure);
  const leave = (failure: unknown) => leaveCheckout(navigator, cart, failure);
  /** Ends the meal. Then closes the bill, in case no other screen has replaced it. */
  const endMeal = (failure: unknown) => finishMeal(cart?.id).then(navigator.back, () => leave(failure));

  // biome-ignore lint/correctness/useExhaustiveDependencies: run once per failure
  useEffect(() => {
    if (status !== 'failed') return;
    if (isMealOver(copyFailure)) void endMeal(copyFailure);
    else if (showThankyouMessage) leaveWithThankYouAlert(navigator);
    else void leave(copyFailure);
  }, [status, copyFailure]);

  /** Checks whether another diner has already paid the table's bill or is paying it. */
  async function onCheckTable() {
    try {
      if (cart) await resolveUnpaidTableOrder(cart.id, scope);
    } catch (failure) {
      if (!isMealOver(failure)) throw failure;
      await endMeal(failure);
      throw ALREADY_HANDLED;
    }
  }

  // Used in the `key` below to remount the checkout, because a new cart copy may have the same ID as the
  // previous one.
  const [replacementCount, setReplacementCount] = useState(0);
  async function onCartInvalid(scope: RequestScope, failure: unknown) {
    if (replacementCount === MAX_COPY_REPLACEMENTS) return leave(failure);
    try {
      cartCopyRequest.setData(
        await isolateCart(cart, { isShared: isDineInOrderPlaced, isReplacement: true }, scope),
      );
    } catch (replacementFailure) {
      // Rethrow network errors, so that the customer can retry. If the server rejects the original cart,
      // leave the checkout, because only the previous screen can reload that cart.
      if (!isRejectedByServer(replacementFailure)) throw replacementFailure;
      return isMealOver(replacementFailure) ? endMeal(replacementFailure) : leave(replacementFailure);
    }
    setReplacementCount((count) => count + 1);
    showCheckoutDialog(navigator, 'checkChoices');
  }

  if (cartCopyRequest.status !== 'ready') return <CheckoutView status="loading" />;
  return (
    <IsolatedCheckout
      key={`${cartCopyRequest.data.cart.id} ${replacementCount}`}
      {...sharedProps}
      sourceCart={cart}
      initialResponse={cartCopyRequest.data}
      onRequestLogin={onRequestLogin}
      onCheckTable={onCheckTable}
      onCartInvalid={onCartInvalid}
    />
  );
}
