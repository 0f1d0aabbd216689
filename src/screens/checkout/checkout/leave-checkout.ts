import { getCheckoutCompleteParams } from '@/components/checkout/payment-steps/complete-order';
import { navigator as appNavigator, type Navigator } from '@/core/navigator';
import type { Cart } from '@/core/records';
import { alertErrorMessage } from '@/helpers/errors';
import { signOutIfSessionExpired } from '@/services/account/expired-session';
import { findCartOutcome } from '@/services/cart/cart-outcome';
import { CartService } from '@/services/cart/cart-service';
import { showCheckoutDialog } from './checkout-dialogs';

/** The navigators of the checkouts that have already opened their completed order. */
const completedCheckouts = new WeakSet<Navigator>();

async function showCartOutcome(
  navigator: Navigator,
  cart: Cart | undefined,
  failure: unknown,
): Promise<void> {
  if (!CartService.isCartInvalid(failure)) throw failure;
  const outcome = await findCartOutcome(cart ?? {}, failure);
  const order = 'order' in outcome ? outcome.order : undefined;
  if (order && outcome.state === 'bought') {
    // Several requests can fail because the cart has been paid for. Open the order only once, so that it
    // doesn't cover a page that the customer has opened in the meantime.
    if (completedCheckouts.has(navigator)) return;
    completedCheckouts.add(navigator);
    navigator.replace('CheckoutComplete', getCheckoutCompleteParams(order));
    return;
  }
  navigator.back();
  if (!order) return showCheckoutDialog(appNavigator, 'cartChanged');
  // Let the customer resume or cancel the payment for their own order. Ignore errors here, because they have
  // already been shown.
  CartService.handleAwaitConfirmOrderAsync({ ...order, isCheckoutOperator: true }).catch(() => {});
}

/**
 * Closes the checkout after `failure`. Opens the order if the cart has already been paid for. Otherwise,
 * shows why the checkout can't continue. If the session has expired, the screen stays open, so that the
 * customer can continue after signing in.
 */
export const leaveCheckout = (navigator: Navigator, cart: Cart | undefined, failure: unknown) =>
  showCartOutcome(navigator, cart, failure).catch((outcomeFailure) => {
    if (!signOutIfSessionExpired(outcomeFailure)) navigator.back();
    alertErrorMessage(outcomeFailure);
  });
