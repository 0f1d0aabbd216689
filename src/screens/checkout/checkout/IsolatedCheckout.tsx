import { useEffect, useState } from 'react';
import { getPaymentIcons } from '@/components/checkout/payment-icons';
import { useMinuteClock } from '@/components/hooks/use-minute-clock';
import { useStableCallback } from '@/components/hooks/use-stable-callback';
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
import { unshownErrors } from './checkout-errors';
import { checkoutLines } from './checkout-lines';
import { checkoutSettings, isLocked } from './checkout-rules';
import { useAddresses } from './use-addresses';
import { type OnCartInvalid, useCartWrites } from './use-cart-writes';
import { useCoupons } from './use-coupons';
import { useDeliveryOptions } from './use-delivery-options';
import { useInvoiceMeta } from './use-invoice-meta';
import { usePickupTime } from './use-pickup-time';
import { usePlaceOrder } from './use-place-order';

export interface CheckoutContext {
  isDineInOrderPlaced: boolean;
  showThankyouMessage: boolean;
  isLoggedIn: boolean;
  addresses: DeliveryAddress[];
  areAddressesLoaded: boolean;
  stores: Store[];
  orderMethod: OrderMethod;
}

interface IsolatedCheckoutProps extends CheckoutContext {
  /** The shopping cart, which the choices never touch. */
  source?: Cart;
  initial: CartResponse;
  onRequestLogin: (onSkip?: () => void) => void;
  onCheckTable: () => Promise<void>;
  /** Replaces a copy that the server no longer accepts. */
  onCartInvalid: OnCartInvalid;
}

/** The choices on one isolated cart. What is shown as chosen is always what that cart holds or is being sent. */
export function IsolatedCheckout(props: IsolatedCheckoutProps) {
  const { isLoggedIn, source, stores, orderMethod } = props;
  const navigator = useNavigator();
  const settings = checkoutSettings();
  const [agree, setAgree] = useState(false);

  const writes = useCartWrites(props.initial, props.onCartInvalid, isLoggedIn || props.isDineInOrderPlaced);
  const { cart, shipment } = writes;
  // The order method follows the choices made here, and belongs to what the copy was made for.
  // biome-ignore lint/correctness/useExhaustiveDependencies: the order method is read anew
  useEffect(() => {
    if (source) saveCheckoutCopy(source, cart);
  }, [source, cart, orderMethod]);

  const pickupStore = stores.find(({ id }) => id === shipment?.pickupStoreId);
  const addresses = useAddresses(writes, { ...props, settings });
  const delivery = useDeliveryOptions(writes, { orderMethod, pickupStore, addresses: props.addresses });
  // Whoever collects is offered no times by a closed store.
  const isDelivered = Boolean(orderMethod.selectStoreApproach.deliveryAddress);
  useMinuteClock(isDelivered);
  const isRestaurantClosed = () => isDelivered && isClosedForOrders(pickupStore);
  const { isPickupTimeMissing, ...takeAway } = usePickupTime(writes, { orderMethod, pickupStore });
  const coupons = useCoupons(writes, props);
  const { invoiceError, ...invoice } = useInvoiceMeta(writes);

  const onLinkPress = useStableCallback(({ url }: { url?: string }) =>
    navigator.navigate('PageModal', { slug: url }),
  );

  const isBusy = writes.cartUpdateLoadings.length > 0 || delivery.getOptionsLoadings.length > 0;
  const placing = usePlaceOrder(writes, {
    ...props,
    isBusy,
    invoiceBlock: invoice.invoiceBlock,
    followDelivery: addresses.followDelivery,
    confirmPlace: addresses.confirmPlace,
    answers: (checked) => ({
      ...addresses,
      ...delivery,
      settings,
      isPickupTimeMissing: isPickupTimeMissing(checked),
      isRestaurantClosed: isRestaurantClosed(),
      invoiceError: invoiceError.current,
      agree,
    }),
  });

  const lines = checkoutLines(cart);
  const cartErrors = unshownErrors(cart, {
    line: lines.some(({ inlineError }) => inlineError),
    courier: Boolean(delivery.courierServiceError),
    coupon: [...coupons.promoCodes, ...coupons.coupons].some(({ errors }) => errors.length),
  });
  if (isRestaurantClosed()) cartErrors.unshift(t('screens.cart.errors.storeClosed'));
  return (
    <CheckoutView
      status="ready"
      {...addresses}
      {...delivery}
      {...takeAway}
      {...coupons}
      {...invoice}
      {...placing}
      cart={cart}
      lines={lines}
      cartErrors={cartErrors}
      summary={CheckoutService.getCartSummary(cart)}
      priceSummary={SystemSettingService.getThemeConfig('screens.checkout.priceSummary')}
      paymentIcons={getPaymentIcons('checkout')}
      pickupStore={pickupStore}
      isDineIn={orderMethod.commerceType === 'dineIn'}
      dineInStore={stores.find(({ code }) => code && code === orderMethod.store?.code)}
      enableDineInSelfCheckout={orderMethod.enableDineInSelfCheckout}
      enableDineInQrCodeCheckout={orderMethod.enableDineInQrCodeCheckout}
      showDineInThankyouMessage={props.showThankyouMessage}
      billingEnabled={settings.billingShown}
      taiwanInvoiceEnable={settings.taiwanInvoiceEnable}
      agree={agree}
      disableCheckout={isLocked(cart) || isRestaurantClosed()}
      isBusy={isBusy}
      isStale={writes.isStale}
      onReadAgain={writes.onReadAgain}
      onCheckAgree={setAgree}
      onLinkPress={onLinkPress}
      onDineInShopNow={() => navigator.navigate('ShopHome')}
    />
  );
}
