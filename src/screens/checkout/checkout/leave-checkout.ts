import { getCheckoutCompleteParams } from '@/components/checkout/payment-steps/complete-order';
import { navigator as appNavigator, type Navigator } from '@/core/navigator';
import type { Cart } from '@/core/records';
import { alertErrorMessage } from '@/helpers/errors';
import { signOutIfSessionExpired } from '@/services/account/expired-session';
import { findCartOutcome } from '@/services/cart/cart-outcome';
import { CartService } from '@/services/cart/cart-service';
import { showNotice } from './checkout-dialogs';

async function showOutcome(navigator: Navigator, cart: Cart | undefined, failure: unknown): Promise<void> {
  if (!CartService.isCartInvalid(failure)) throw failure;
  const outcome = await findCartOutcome(cart ?? {}, failure);
  const order = 'order' in outcome ? outcome.order : undefined;
  if (order && outcome.state === 'bought') {
    navigator.replace('CheckoutComplete', getCheckoutCompleteParams(order));
    return;
  }
  navigator.back();
  if (!order) return showNotice(appNavigator, 'cartChanged');
  // It was found among the customer's own orders. A failure has been shown.
  CartService.handleAwaitConfirmOrderAsync({ ...order, isCheckoutOperator: true }).catch(() => {});
}

/**
 * Leaves a checkout whose cart can no longer be ordered, and shows what became of it. When it is the sign-in that
 * has ended, the screen stays for the customer to come back to.
 */
export const leaveCheckout = (navigator: Navigator, cart: Cart | undefined, failure: unknown) =>
  showOutcome(navigator, cart, failure).catch((reason) => {
    if (!signOutIfSessionExpired(reason)) navigator.back();
    alertErrorMessage(reason);
  });
