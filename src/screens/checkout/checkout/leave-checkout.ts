import { getCheckoutCompleteParams } from '@/components/checkout/payment-steps/complete-order';
import { navigator as appNavigator, type Navigator } from '@/core/navigator';
import type { Cart } from '@/core/records';
import { alertErrorMessage } from '@/helpers/errors';
import { signOutIfSessionExpired } from '@/services/account/expired-session';
import { findCartOutcome } from '@/services/cart/cart-outcome';
import { CartService } from '@/services/cart/cart-service';
import { showCheckoutDialog } from './checkout-dialogs';

async function showCartOutcome(
  navigator: Navigator,
  cart: Cart | undefined,
  failure: unknown,
): Promise<void> {
  if (!CartService.isCartInvalid(failure)) throw failure;
  const outcome = await findCartOutcome(cart ?? {}, failure);
  const order = 'order' in outcome ? outcome.order : undefined;
  if (order && outcome.state === 'bought') {
    navigator.replace('CheckoutComplete', getCheckoutCompleteParams(order));
    return;
  }
  navigator.back();
  if (!order) return showCheckoutDialog(appNavigator, 'cartChanged');
  // The order belongs to this customer, so let them resume or cancel the payment. Failures have been shown.
  CartService.handleAwaitConfirmOrderAsync({ ...order, isCheckoutOperator: true }).catch(() => {});
}

/**
 * Leaves the checkout of a cart that can no longer be ordered, and shows the order or the reason. If the
 * session has expired, the screen stays open for the customer to return to.
 */
export const leaveCheckout = (navigator: Navigator, cart: Cart | undefined, failure: unknown) =>
  showCartOutcome(navigator, cart, failure).catch((outcomeFailure) => {
    if (!signOutIfSessionExpired(outcomeFailure)) navigator.back();
    alertErrorMessage(outcomeFailure);
  });
