import { useState } from 'react';
import { fetchStoresAll } from '@/api/endpoints/stores';
import { useRequestScope } from '@/api/scope';
import { useRequest } from '@/components/hooks/request';
import { useStableCallback } from '@/components/hooks/use-stable-callback';
import { t } from '@/core/locale';
import { useNavigator } from '@/core/navigator';
import { type OrderMethod, OrderMethodService } from '@/core/order-method';
import type { DeliveryAddress } from '@/core/records';
import { hasLocationChanged } from '@/core/store/order-method';
import { alertErrorMessage } from '@/helpers/errors';
import { showNoStoreDialog } from '@/helpers/no-store-dialog';
import { useLatest } from '@/platform/use-latest';
import { loadAddresses } from '@/services/account/member';
import { getDeliveryType } from '@/services/cart/cart-order-method';
import { findDeliveringStore, NO_DELIVERING_STORE } from '@/services/cart/delivering-store';
import { CheckoutService } from '@/services/checkout/checkout-service';
import { type CheckoutSettings, requiresField, usesField } from './checkout-rules';
import { type CheckoutCart, useAutomaticUpdate } from './use-checkout-cart';
import { useOrderLocation } from './use-order-location';

export type AddressKind = 'delivery' | 'billing' | 'invoice';

const NEW_ADDRESS_KEY_BY_KIND = {
  delivery: 'newDeliveryAddress',
  billing: 'newBillingAddress',
  invoice: 'newInvoiceAddress',
} as const;

interface AddressOptions {
  addresses: DeliveryAddress[];
  areAddressesLoaded: boolean;
  isLoggedIn: boolean;
  orderMethod: OrderMethod;
  settings: CheckoutSettings;
}

/** Manages the cart's delivery, billing and invoice addresses. */
export function useAddresses(checkoutCart: CheckoutCart, options: AddressOptions) {
  const { addresses, areAddressesLoaded, isLoggedIn, orderMethod, settings } = options;
  const { cart, shipment, selection, latestCartRef, updateCart } = checkoutCart;
  const navigator = useNavigator();
  const scope = useRequestScope();
  const saveOrderLocation = useOrderLocation(orderMethod);
  const findAddress = (id: unknown) => addresses.find((address) => address.id === Number(id));
  const deliveryAddress = findAddress(shipment?.deliveryAddressId);

  // Remember the last delivery address to restore it below, because the server removes it from the cart when
  // the delivery type changes.
  const [lastDeliveryAddressId, setLastDeliveryAddressId] = useState(deliveryAddress?.id);
  if (deliveryAddress && deliveryAddress.id !== lastDeliveryAddressId)
    setLastDeliveryAddressId(deliveryAddress.id);

  // Select the default invoice address during rendering instead of in the initial state, because the cart may
  // not contain any address until it has been reloaded.
  const [invoiceAddressId, setInvoiceAddressId] = useState<number>();
  const defaultInvoiceAddress =
    findAddress(cart.meta?.twInvoiceDeliveryAddressId) ??
    findAddress(cart.billingAddressId) ??
    deliveryAddress;
  if (defaultInvoiceAddress && !findAddress(invoiceAddressId)) setInvoiceAddressId(defaultInvoiceAddress.id);

  const isStoreDelivery = orderMethod.selectStoreApproach.deliveryAddress;
  // Check in the background whether the selected store still delivers to the address. Load all pages, because
  // the selected store may not be on the first one.
  const { lat, long } = deliveryAddress ?? {};
  const deliveringStores = useRequest(
    (scope) => fetchStoresAll({ schemaType: 'delivery', lat, long }, scope),
    { query: [lat, long], enabled: Boolean(isStoreDelivery && deliveryAddress) },
  );
  const latestStoresRef = useLatest(deliveringStores.data?.stores);
  /**
   * Returns whether another store may have to deliver, because the address's location has changed since the
   * store was selected, or because the store no longer delivers there.
   */
  function mayNeedOtherStore(address?: DeliveryAddress) {
    if (!isStoreDelivery || !address) return false;
    const { deliveryAddress: previousAddress, store } = OrderMethodService.getOrderMethod();
    return (
      hasLocationChanged(address, previousAddress) ||
      latestStoresRef.current?.every(({ id }) => id !== store.id) === true
    );
  }

  /** Reloads the addresses, which may have been changed or deleted on another device. */
  const reloadAddresses = async () => (isLoggedIn ? loadAddresses(scope).catch(() => undefined) : undefined);

  async function alertUnlessDeleted({ id }: DeliveryAddress, failure: unknown) {
    const latestAddresses = failure ? await reloadAddresses() : undefined;
    // Skip the alert if the address was deleted. The address card already shows that it is missing.
    if (!latestAddresses || latestAddresses.some((address) => address.id === id)) alertErrorMessage(failure);
  }

  const saveDeliveryAddress = (address: DeliveryAddress) =>
    updateCart(
      'deliveryAddress',
      async (ids) => {
        // Find the restaurant that delivers to this address, since each restaurant has its own delivery area.
        const store = isStoreDelivery ? await findDeliveringStore(address, scope) : undefined;
        const deliveryType = selection.deliveryType || getDeliveryType(orderMethod, shipment);
        const response = await CheckoutService.setDeliveryAddress({ ...ids, address, deliveryType, store });
        // Save the address in the order method, so that the next cart copy uses it too.
        saveOrderLocation({ ...(store && { store }), deliveryAddress: address });
        // Replace the result of the background check, which may be older and lack this store.
        if (store) deliveringStores.setData({ stores: [store], count: 1 });
        return response;
      },
      {
        selection: { deliveryAddressId: address.id },
        onFailure: (failure) =>
          failure === NO_DELIVERING_STORE
            ? showNoStoreDialog(navigator)
            : void alertUnlessDeleted(address, failure),
      },
    );
  const saveBillingAddress = (address: DeliveryAddress) =>
    updateCart('billingAddress', ({ cartId }) => CheckoutService.setBillingAddress({ cartId, address }), {
      selection: { billingAddressId: address.id },
      onFailure: (failure) => void alertUnlessDeleted(address, failure),
    });

  const primaryAddress = requiresField(shipment, 'delivery_address_id')
    ? addresses.find(({ isPrimary }) => isPrimary)
    : undefined;
  const isAddressMissing = usesField(shipment, 'delivery_address_id') && !shipment?.deliveryAddressId;
  const fallbackAddress = isAddressMissing
    ? (findAddress(lastDeliveryAddressId) ?? findAddress(orderMethod.deliveryAddress?.id) ?? primaryAddress)
    : undefined;
  useAutomaticUpdate(
    checkoutCart,
    fallbackAddress?.id,
    () => fallbackAddress && saveDeliveryAddress(fallbackAddress),
  );

  const addressToRecheck = mayNeedOtherStore(deliveryAddress) ? deliveryAddress : undefined;
  useAutomaticUpdate(
    checkoutCart,
    addressToRecheck && `${addressToRecheck.id} ${addressToRecheck.lat} ${addressToRecheck.long}`,
    () => addressToRecheck && saveDeliveryAddress(addressToRecheck),
  );

  const isAddressDeleted =
    areAddressesLoaded &&
    !deliveryAddress &&
    lastDeliveryAddressId &&
    lastDeliveryAddressId === shipment?.deliveryAddressId;
  useAutomaticUpdate(checkoutCart, isAddressDeleted && lastDeliveryAddressId, () =>
    checkoutCart.updateShipment('deliveryAddress', {
      deliveryAddressId: null,
      courierServiceId: null,
      deliveryDate: null,
      deliveryTimeSlotId: null,
    }),
  );

  const usesDeliveryAddressForBilling = settings.isBillingFallbackEnabled && !settings.isBillingVisible;
  const pendingBillingAddress =
    usesDeliveryAddressForBilling && deliveryAddress?.id !== cart.billingAddressId
      ? deliveryAddress
      : undefined;
  useAutomaticUpdate(
    checkoutCart,
    pendingBillingAddress?.id,
    () => pendingBillingAddress && saveBillingAddress(pendingBillingAddress),
  );

  const selectedAddresses = {
    delivery:
      addressToRecheck && !checkoutCart.cartUpdateLoadings.length
        ? undefined
        : findAddress(selection.deliveryAddressId),
    billing: findAddress(selection.billingAddressId),
    invoice: findAddress(invoiceAddressId),
  };
  const selectAddressByKind = {
    delivery: saveDeliveryAddress,
    billing: saveBillingAddress,
    invoice: ({ id }: DeliveryAddress) => setInvoiceAddressId(id),
  };

  const onPressAddressItem = useStableCallback((kind: AddressKind) => {
    const isFirstAddress = addresses.length === 0;
    navigator.navigate(isFirstAddress ? 'AddressEdit' : 'Addresses', {
      headerTitle: t(
        `screens.checkout.${isFirstAddress ? NEW_ADDRESS_KEY_BY_KIND[kind] : (`${kind}Address` as const)}.title`,
      ),
      selectable: true,
      selectedAddress: selectedAddresses[kind] ?? null,
      onSelect: (address?: DeliveryAddress) => void (address && selectAddressByKind[kind](address)),
    });
  });

  return {
    /** Whether the app is checking if the selected store still delivers to the address. */
    isCheckingStore: Boolean(isStoreDelivery && deliveringStores.status === 'loading'),
    /** Reloads the addresses, and resolves to the selected delivery address. Never rejects. */
    async reloadDeliveryAddress() {
      const { deliveryAddressId } = latestCartRef.current.cartShipments?.[0] ?? {};
      return ((await reloadAddresses()) ?? addresses).find(({ id }) => id === deliveryAddressId);
    },
    mayNeedOtherStore,
    /** Copies the delivery address to the hidden billing address if the automatic update has failed. */
    syncBillingAddress: async () =>
      !pendingBillingAddress || Boolean(await saveBillingAddress(pendingBillingAddress)),
    selectedDeliveryAddress: selectedAddresses.delivery,
    selectedBillingAddress: selectedAddresses.billing,
    selectedInvoiceAddress: selectedAddresses.invoice,
    onPressAddressItem,
  };
}
