import type { RefObject } from 'react';
import { Keyboard } from 'react-native';
import { showPriceChangeDialog } from '@/components/checkout/payment-steps/price-change';
import { useAction } from '@/components/hooks/action';
import { t } from '@/core/locale';
import { useNavigator, useRouteName } from '@/core/navigator';
import { OrderMethodService } from '@/core/order-method';
import type { Cart, DeliveryAddress } from '@/core/records';
import { alertErrorMessage } from '@/helpers/errors';
import { showCheckoutDialog } from './checkout-dialogs';
import { type CheckoutFormState, type CheckoutProblem, findFirstProblem } from './checkout-rules';
import type { MetaInvoiceHandle } from './meta-invoice/MetaInvoiceController';
import type { CheckoutCart } from './use-checkout-cart';

interface PlaceOrderOptions {
  isLoggedIn: boolean;
  isDineInOrderPlaced: boolean;
  /** Whether the cart is being updated or delivery options are being loaded. */
  isBusy: boolean;
  invoiceFormRef: RefObject<MetaInvoiceHandle | null>;
  getFormState: (cart: Cart) => CheckoutFormState & { isAddressUndeliverable: boolean };
  /** Copies the delivery address to a hidden billing address. Resolves to false if this fails. */
  syncBillingAddress: () => Promise<boolean>;
  reloadDeliveryAddress: () => Promise<DeliveryAddress | undefined>;
  /** Returns whether another store may have to deliver to the address. */
  mayNeedOtherStore: (address?: DeliveryAddress) => boolean;
  onRequestLogin: (onSkip: () => void) => void;
  /** Notifies the customer and rejects if another diner has paid the table's bill or is paying it. */
  onCheckTable: () => Promise<void>;
}

/** Validates the selections, reloads the cart and opens the order confirmation. */
export function usePlaceOrder(
  { latestCartRef, fetchLatestCart, applyResponse, isStale }: CheckoutCart,
  options: PlaceOrderOptions,
) {
  const navigator = useNavigator();
  const routeName = useRouteName() ?? 'Checkout';

  function validateCart(cart: Cart) {
    const formState = options.getFormState(cart);
    const problem = findFirstProblem(cart, formState);
    const texts: Partial<Record<CheckoutProblem, string>> = {
      taiwanInvoice: formState.invoiceError?.message,
      deliveryMethod: formState.isAddressUndeliverable
        ? t('screens.checkout.deliveryMethod.undeliverable')
        : undefined,
    };
    if (problem) showCheckoutDialog(navigator, problem, texts[problem]);
    return !problem;
  }

  /** Returns to the bill and explains that customers need an account to pay in the app. */
  function onSkipSignIn() {
    navigator.navigate(routeName);
    alertErrorMessage(t('screens.checkout.dineInDetails.accountNeeded'));
  }

  async function openOrderConfirmation() {
    const previousCart = latestCartRef.current;
    const { store: previousStore } = OrderMethodService.getOrderMethod();
    if (options.isDineInOrderPlaced) await options.onCheckTable();
    const [{ cart }, deliveryAddress] = await Promise.all([
      fetchLatestCart(),
      options.reloadDeliveryAddress(),
    ]);
    // Stop if another store has taken over in the meantime, so that the customer can check the order again.
    if (OrderMethodService.getOrderMethod().store.id !== previousStore.id) return;
    applyResponse({ cart });
    // Stop if the customer has left the screen, because the confirmation creates an order as soon as it
    // opens.
    if (options.mayNeedOtherStore(deliveryAddress) || !navigator.isFocused() || !validateCart(cart)) return;
    await showPriceChangeDialog(navigator, previousCart, cart);
    if (navigator.isFocused()) navigator.navigate('CheckoutOrderConfirmationModal', { cart });
  }

  const [onContinue, footerLoading] = useAction(async () => {
    if (options.isBusy || isStale) return;
    if (!options.isLoggedIn && options.isDineInOrderPlaced) return options.onRequestLogin(onSkipSignIn);
    // Save the invoice first. On phones, pressing the footer button doesn't blur the focused field, so its
    // text is not saved yet.
    const flushPromise = options.invoiceFormRef.current?.flush();
    Keyboard.dismiss();
    await flushPromise;
    if (!(await options.syncBillingAddress())) return;
    if (validateCart(latestCartRef.current)) await openOrderConfirmation();
  });

  return { onContinue: () => void onContinue(), footerLoading };
}
