import { useEffect, useState } from 'react';
import { getPaymentIcons } from '@/components/checkout/payment-icons';
import { useOnReturn } from '@/components/hooks/use-foreground';
import { useMinuteClock } from '@/components/hooks/use-minute-clock';
import { useStableCallback } from '@/components/hooks/use-stable-callback';
import { ALREADY_HANDLED } from '@/core/api-error';
import { t } from '@/core/locale';
import { useNavigator } from '@/core/navigator';
import type { OrderMethod } from '@/core/order-method';
import type { Cart, DeliveryAddress, Store } from '@/core/records';
import { SystemSettingService } from '@/core/settings';
import type { CartResponse } from '@/services/cart/cart-queue';
import { saveCheckoutCopy } from '@/services/checkout/checkout-copy';
import { CheckoutService } from '@/services/checkout/checkout-service';
import { isClosedForOrders } from '@/services/checkout/closed-store';
import { CheckoutView } from './CheckoutView';
import { getRemainingErrors } from './checkout-errors';
import { toCheckoutLines } from './checkout-lines';
import { getCheckoutSettings, isCheckoutBlocked } from './checkout-rules';
import { useAddresses } from './use-addresses';
import { type OnCartInvalid, useCheckoutCart } from './use-checkout-cart';
import { useCoupons } from './use-coupons';
import { useDeliveryOptions } from './use-delivery-options';
import { useInvoiceMeta } from './use-invoice-meta';
import { usePickupTime } from './use-pickup-time';
import { usePlaceOrder } from './use-place-order';

export interface SharedCheckoutProps {
  isDineInOrderPlaced: boolean;
  showThankyouMessage: boolean;
  isLoggedIn: boolean;
  addresses: DeliveryAddress[];
  areAddressesLoaded: boolean;
  stores: Store[];
  orderMethod: OrderMethod;
}

interface IsolatedCheckoutProps extends SharedCheckoutProps {
  /** The shopping cart, which the checkout never changes. */
  sourceCart?: Cart;
  initialResponse: CartResponse;
  onRequestLogin: (onSkip?: () => void) => void;
  onCheckTable: () => Promise<void>;
  /** Replaces the cart copy. Called when the server reports that the copy is invalid. */
  onCartInvalid: OnCartInvalid;
}

/** Lets the customer edit the isolated cart. Shows changes immediately, before the server has saved them. */
export function IsolatedCheckout(props: IsolatedCheckoutProps) {
  const { isLoggedIn, sourceCart, stores, orderMethod } = props;
  const navigator = useNavigator();
  const settings = getCheckoutSettings();
  const [agree, setAgree] = useState(false);

  const checkoutCart = useCheckoutCart(
    props.initialResponse,
    props.onCartInvalid,
    isLoggedIn || props.isDineInOrderPlaced,
  );
  const { cart, shipment, selection, fetchLatestCart, applyResponse } = checkoutCart;
  // While the app is in the background, other diners can order more dishes, and the staff can close the table.
  // Repeat the check after a failure, unless the diner has already seen a message about the failure.
  useOnReturn(() =>
    props.isDineInOrderPlaced
      ? props
          .onCheckTable()
          .then(fetchLatestCart)
          .then(applyResponse, (failure) => failure === ALREADY_HANDLED)
      : undefined,
  );
  const isSelectingDelivery = checkoutCart.cartUpdateLoadings.some(
    (name) => name === 'deliveryType' || name === 'pickupStore',
  );
  // A stale copy may lack the latest selection, so keep the stored selection until the copy has been reloaded.
  const selectionToSave = checkoutCart.isStale && !isSelectingDelivery ? undefined : selection;
  // Save the copy again when the order method changes, because a saved copy is only reused with the same
  // order method.
  // biome-ignore lint/correctness/useExhaustiveDependencies: also run when the order method changes
  useEffect(() => {
    if (sourceCart) saveCheckoutCopy(sourceCart, cart, selectionToSave);
  }, [sourceCart, cart, orderMethod, selectionToSave?.deliveryType, selectionToSave?.pickupStoreId]);

  const pickupStore = stores.find(({ id }) => id === shipment?.pickupStoreId);
  const addresses = useAddresses(checkoutCart, { ...props, settings });
  const deliveryOptions = useDeliveryOptions(checkoutCart, {
    orderMethod,
    pickupStore,
    addresses: props.addresses,
    isCheckingStore: addresses.isCheckingStore,
  });
  // Check the opening hours only for deliveries. For pickup orders, a closed store offers no pickup times
  // anyway.
  const isStoreDelivery = Boolean(orderMethod.selectStoreApproach.deliveryAddress);
  useMinuteClock(isStoreDelivery);
  const isRestaurantClosed = () => isStoreDelivery && isClosedForOrders(pickupStore);
  const { isPickupTimeMissing, ...takeAway } = usePickupTime(checkoutCart, { orderMethod, pickupStore });
  const coupons = useCoupons(checkoutCart, props);
  const { invoiceErrorRef, ...invoice } = useInvoiceMeta(checkoutCart);

  const onLinkPress = useStableCallback(({ url }: { url?: string }) =>
    navigator.navigate('PageModal', { slug: url }),
  );

  const isBusy = checkoutCart.cartUpdateLoadings.length > 0 || deliveryOptions.getOptionsLoadings.length > 0;
  const footerProps = usePlaceOrder(checkoutCart, {
    ...props,
    isBusy,
    invoiceFormRef: invoice.invoiceFormRef,
    syncBillingAddress: addresses.syncBillingAddress,
    reloadDeliveryAddress: addresses.reloadDeliveryAddress,
    mayNeedOtherStore: addresses.mayNeedOtherStore,
    getFormState: (cartToCheck) => ({
      ...addresses,
      ...deliveryOptions,
      settings,
      isPickupTimeMissing: isPickupTimeMissing(cartToCheck),
      isRestaurantClosed: isRestaurantClosed(),
      invoiceError: invoiceErrorRef.current,
      agree,
    }),
  });

  const lines = toCheckoutLines(cart);
  const cartErrors = getRemainingErrors(cart, {
    line: lines.some(({ inlineError }) => inlineError),
    courier: Boolean(deliveryOptions.courierServiceError),
    coupon: [...coupons.promoCodes, ...coupons.coupons].some(({ errors }) => errors.length),
  });
  if (isRestaurantClosed()) cartErrors.unshift(t('screens.cart.errors.storeClosed'));
  return (
    <CheckoutView
      status="ready"
      {...addresses}
      {...deliveryOptions}
      {...takeAway}
      {...coupons}
      {...invoice}
      {...footerProps}
      cart={cart}
      lines={lines}
      cartErrors={cartErrors}
      summary={CheckoutService.getCartSummary(cart)}
      priceSummary={SystemSettingService.getThemeConfig('screens.checkout.priceSummary', [])}
      paymentIcons={getPaymentIcons('checkout')}
      pickupStore={pickupStore}
      isDineIn={orderMethod.commerceType === 'dineIn'}
      dineInStore={stores.find(({ code }) => code && code === orderMethod.store?.code)}
      enableDineInSelfCheckout={orderMethod.enableDineInSelfCheckout}
      enableDineInQrCodeCheckout={orderMethod.enableDineInQrCodeCheckout}
      showDineInThankyouMessage={props.showThankyouMessage}
      billingEnabled={settings.isBillingVisible}
      taiwanInvoiceEnable={settings.taiwanInvoiceEnable}
      agree={agree}
      disableCheckout={isCheckoutBlocked(cart) || isRestaurantClosed()}
      isBusy={isBusy}
      isStale={checkoutCart.isStale}
      onReloadCart={checkoutCart.onReloadCart}
      onCheckAgree={setAgree}
      onLinkPress={onLinkPress}
      onDineInShopNow={() => navigator.navigate('ShopHome')}
    />
  );
}
