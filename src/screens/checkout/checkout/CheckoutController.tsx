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
import { showNotice } from './checkout-dialogs';
import { type CheckoutContext, IsolatedCheckout } from './IsolatedCheckout';
import { freeTableCart, isolateCart } from './isolate-cart';
import { leaveCheckout } from './leave-checkout';

interface CheckoutControllerProps extends CheckoutContext {
  /** The cart as the opener last read it. */
  cart?: Cart;
}

/** A new copy is read and written automatically, so copies that are invalid at once would be made without end. */
const MAX_REPLACEMENTS = 3;

/** The dishes have been ordered, and an error in place of the thank-you would make the diner order them again. */
function leaveWithThanks(navigator: Navigator) {
  const texts = 'screens.checkout.dineInDetails.thankYou';
  navigator.back();
  showAlert({
    title: t(`${texts}.title`),
    message: t(`${texts}.message`),
    buttons: [{ text: t('ui.alert.ok') }],
  });
}

/** Isolates the cart. All rules live in `IsolatedCheckout`, so none of them can touch the shopping cart. */
export function CheckoutController({ cart, ...context }: CheckoutControllerProps) {
  const { isLoggedIn, isDineInOrderPlaced, showThankyouMessage } = context;
  const navigator = useNavigator();
  const scope = useRequestScope();
  const copy = useRequest((scope) => isolateCart(cart, { isShared: isDineInOrderPlaced }, scope), {
    // A table's next order opens the same route again, and a sign-in there may change its prices.
    query: [cart?.id, cart?.checksum, cart?.cartLineProperties?.length, isDineInOrderPlaced && isLoggedIn],
  });

  const onRequestLogin = (onSkip?: () => void) =>
    navigator.navigate('LoginRegisterModal', {
      attemptedPathAndParams: isDineInOrderPlaced
        ? { routeName: 'DineInOrderPlaced', params: { showThankyouMessage, cart } }
        : { routeName: 'Checkout', params: { cart } },
      onSkip,
    });

  const { status, failure } = copy;
  // biome-ignore lint/correctness/useExhaustiveDependencies: only a change of the sign-in asks again
  useEffect(() => {
    if (isDineInOrderPlaced) return;
    if (!isLoggedIn) onRequestLogin(() => appNavigator.navigate('ShopHome'));
    // The server had ended the sign-in before there was a copy.
    else if (status === 'failed') void copy.reload();
  }, [isLoggedIn, isDineInOrderPlaced]);

  const isMealOver = (reason: unknown) => isDineInOrderPlaced && isTableClosed(reason);
  const leave = (reason: unknown) => leaveCheckout(navigator, cart, reason);
  const endMeal = (reason: unknown) => finishMeal(navigator).catch(() => leave(reason));

  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each failure
  useEffect(() => {
    if (status !== 'failed') return;
    if (isMealOver(failure)) void endMeal(failure);
    else if (showThankyouMessage) leaveWithThanks(navigator);
    else void leave(failure);
  }, [status, failure]);

  /** Only the table's own cart tells whether somebody else has paid the bill, or is about to. */
  async function onCheckTable() {
    try {
      if (cart) await freeTableCart(cart.id, scope);
    } catch (reason) {
      if (!isMealOver(reason)) throw reason;
      await endMeal(reason);
      throw ALREADY_HANDLED;
    }
  }

  // A server may give the new copy the old one's id.
  const [replacements, setReplacements] = useState(0);
  async function onCartInvalid(scope: RequestScope, invalidity: unknown) {
    if (replacements === MAX_REPLACEMENTS) return leave(invalidity);
    try {
      copy.setData(await isolateCart(cart, { isShared: isDineInOrderPlaced, isRenewal: true }, scope));
    } catch (reason) {
      // After a refusal another try is pointless: only the opener can read its cart anew.
      if (!isRejectedByServer(reason)) throw reason;
      return isMealOver(reason) ? endMeal(reason) : leave(reason);
    }
    setReplacements((count) => count + 1);
    showNotice(navigator, 'checkChoices');
  }

  if (copy.status !== 'ready') return <CheckoutView status="loading" />;
  return (
    <IsolatedCheckout
      key={`${copy.data.cart.id} ${replacements}`}
      {...context}
      source={cart}
      initial={copy.data}
      onRequestLogin={onRequestLogin}
      onCheckTable={onCheckTable}
      onCartInvalid={onCartInvalid}
    />
  );
}
