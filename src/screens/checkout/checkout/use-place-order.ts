import type { RefObject } from 'react';
import { Keyboard } from 'react-native';
import { showPriceChangeDialog } from '@/components/checkout/payment-steps/price-change';
import { useAction } from '@/components/hooks/action';
import { t } from '@/core/locale';
import { useNavigator, useRouteName } from '@/core/navigator';
import type { Cart } from '@/core/records';
import { alertErrorMessage } from '@/helpers/errors';
import { showNotice } from './checkout-dialogs';
import { type Answers, firstProblem } from './checkout-rules';
import type { MetaInvoiceHandle } from './meta-invoice/MetaInvoiceController';
import type { CartWrites } from './use-cart-writes';

interface Options {
  isLoggedIn: boolean;
  isDineInOrderPlaced: boolean;
  /** A write or a list of options is still running. */
  isBusy: boolean;
  invoiceBlock: RefObject<MetaInvoiceHandle | null>;
  answers: (cart: Cart) => Answers;
  /** Completes the billing address where none is asked for; false after a failure. */
  followDelivery: () => Promise<boolean>;
  /** False when the address has moved, for which another store is being looked for. Never fails. */
  confirmPlace: () => Promise<boolean>;
  onRequestLogin: (onSkip: () => void) => void;
  /** Fails when the bill of a table can no longer be paid here, after telling the customer. */
  onCheckTable: () => Promise<void>;
}

/** Checks the answers, reads the cart once more and hands it to the confirmation. */
export function usePlaceOrder({ latestCart, findCart, take, isStale }: CartWrites, options: Options) {
  const navigator = useNavigator();
  const routeName = useRouteName() ?? 'Checkout';

  function passes(cart: Cart) {
    const answers = options.answers(cart);
    const problem = firstProblem(cart, answers);
    if (problem)
      showNotice(navigator, problem, problem === 'taiwanInvoice' ? answers.invoiceError?.message : '');
    return !problem;
  }

  /** Guests cannot pay here, and would go back and forth between the bill and the sign-in. */
  function onSkipSignIn() {
    navigator.navigate(routeName);
    alertErrorMessage(t('screens.checkout.dineInDetails.accountNeeded'));
  }

  async function handleContinue() {
    const shown = latestCart.current;
    if (options.isDineInOrderPlaced) await options.onCheckTable();
    const [{ cart }, isServed] = await Promise.all([findCart(), options.confirmPlace()]);
    take({ cart });
    // The confirmation makes an order, which a customer who has gone elsewhere meanwhile does not expect.
    if (!isServed || !navigator.isFocused() || !passes(cart)) return;
    await showPriceChangeDialog(navigator, shown, cart);
    if (navigator.isFocused()) navigator.navigate('CheckoutOrderConfirmationModal', { cart });
  }

  const [onContinue, footerLoading] = useAction(async () => {
    if (options.isBusy || isStale) return;
    if (!options.isLoggedIn && options.isDineInOrderPlaced) return options.onRequestLogin(onSkipSignIn);
    // On a phone a press on the footer leaves the cursor in its field, with the text not yet stored.
    const flushed = options.invoiceBlock.current?.flush();
    Keyboard.dismiss();
    await flushed;
    if (!(await options.followDelivery())) return;
    if (passes(latestCart.current)) await handleContinue();
  });

  return { onContinue: () => void onContinue(), footerLoading };
}
