import type { RefObject } from 'react';
import { Keyboard } from 'react-native';
import { showPriceChangeDialog } from '@/components/checkout/payment-steps/price-change';
import { useAction } from '@/components/hooks/action';
import { t } from '@/core/locale';
import { useNavigator, useRouteName } from '@/core/navigator';
import type { Cart } from '@/core/records';
import { alertErrorMessage } from '@/helpers/errors';
import { showCheckoutDialog } from './checkout-dialogs';
import { type CheckoutFormState, findFirstProblem } from './checkout-rules';
import type { MetaInvoiceHandle } from './meta-invoice/MetaInvoiceController';
import type { CartWrites } from './use-cart-writes';

interface Options {
  isLoggedIn: boolean;
  isDineInOrderPlaced: boolean;
  /** Whether a cart update or a request for options is still running. */
  isBusy: boolean;
  invoiceFormRef: RefObject<MetaInvoiceHandle | null>;
  getFormState: (cart: Cart) => CheckoutFormState;
  /** Copies the delivery address to a hidden billing address. Resolves to false after a failure. */
  syncBillingAddress: () => Promise<boolean>;
  /** Resolves to false if another store has to deliver because the address has moved. Never rejects. */
  verifyDeliveryArea: () => Promise<boolean>;
  onRequestLogin: (onSkip: () => void) => void;
  /** Notifies the customer and rejects if the table's bill can no longer be paid here. */
  onCheckTable: () => Promise<void>;
}

/** Validates the selections, reloads the cart and opens the order confirmation. */
export function usePlaceOrder({ latestCart, findCart, take, isStale }: CartWrites, options: Options) {
  const navigator = useNavigator();
  const routeName = useRouteName() ?? 'Checkout';

  function validateCart(cart: Cart) {
    const formState = options.getFormState(cart);
    const problem = findFirstProblem(cart, formState);
    if (problem)
      showCheckoutDialog(
        navigator,
        problem,
        problem === 'taiwanInvoice' ? formState.invoiceError?.message : '',
      );
    return !problem;
  }

  /** Returns to the bill and explains that customers need an account to pay here. */
  function onSkipSignIn() {
    navigator.navigate(routeName);
    alertErrorMessage(t('screens.checkout.dineInDetails.accountNeeded'));
  }

  async function handleContinue() {
    const previousCart = latestCart.current;
    if (options.isDineInOrderPlaced) await options.onCheckTable();
    const [{ cart }, isAddressServed] = await Promise.all([findCart(), options.verifyDeliveryArea()]);
    take({ cart });
    // Stop if the customer has left the screen: the confirmation would create an order as soon as it opens.
    if (!isAddressServed || !navigator.isFocused() || !validateCart(cart)) return;
    await showPriceChangeDialog(navigator, previousCart, cart);
    if (navigator.isFocused()) navigator.navigate('CheckoutOrderConfirmationModal', { cart });
  }

  const [onContinue, footerLoading] = useAction(async () => {
    if (options.isBusy || isStale) return;
    if (!options.isLoggedIn && options.isDineInOrderPlaced) return options.onRequestLogin(onSkipSignIn);
    // Save the invoice text first, since pressing the footer does not blur the focused field on phones.
    const flushPromise = options.invoiceFormRef.current?.flush();
    Keyboard.dismiss();
    await flushPromise;
    if (!(await options.syncBillingAddress())) return;
    if (validateCart(latestCart.current)) await handleContinue();
  });

  return { onContinue: () => void onContinue(), footerLoading };
}
