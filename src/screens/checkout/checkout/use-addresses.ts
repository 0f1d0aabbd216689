import { useState } from 'react';
import { useRequestScope } from '@/api/scope';
import { useStableCallback } from '@/components/hooks/use-stable-callback';
import { t } from '@/core/locale';
import { useNavigator } from '@/core/navigator';
import { type OrderMethod, OrderMethodService } from '@/core/order-method';
import type { DeliveryAddress } from '@/core/records';
import { hasLocationChanged } from '@/core/store/order-method';
import { alertErrorMessage } from '@/helpers/errors';
import { showNoStoreDialog } from '@/helpers/no-store-dialog';
import { loadAddresses } from '@/services/account/member';
import { findDeliveringStore, NO_DELIVERING_STORE } from '@/services/cart/delivering-store';
import { changeOrderMethod, getDeliveryType } from '@/services/cart/order-method-cart';
import { CheckoutService } from '@/services/checkout/checkout-service';
import { type CheckoutSettings, requires, uses } from './checkout-rules';
import { type CartWrites, useAutomaticWrite } from './use-cart-writes';

export type AddressKind = 'delivery' | 'billing' | 'invoice';

const NEW_TITLES = {
  delivery: 'newDeliveryAddress',
  billing: 'newBillingAddress',
  invoice: 'newInvoiceAddress',
} as const;

interface Options {
  addresses: DeliveryAddress[];
  areAddressesLoaded: boolean;
  isLoggedIn: boolean;
  orderMethod: OrderMethod;
  settings: CheckoutSettings;
}

/** The delivery, billing and invoice addresses. */
export function useAddresses(writes: CartWrites, options: Options) {
  const { addresses, areAddressesLoaded, isLoggedIn, orderMethod, settings } = options;
  const { cart, shipment, chosen, latestCart, write } = writes;
  const navigator = useNavigator();
  const scope = useRequestScope();
  const saved = (id: unknown) => addresses.find((address) => address.id === Number(id));
  const onCart = saved(shipment?.deliveryAddressId);

  // Outlives a change of the delivery type, with which the server drops the address.
  const [lastDeliveryId, setLastDeliveryId] = useState(onCart?.id);
  if (onCart && onCart.id !== lastDeliveryId) setLastDeliveryId(onCart.id);

  // The default may come late, when the cart could not be read at first.
  const [invoiceId, setInvoiceId] = useState<number>();
  const defaultInvoice =
    saved(cart.meta?.twInvoiceDeliveryAddressId) ?? saved(cart.billingAddressId) ?? onCart;
  if (defaultInvoice && !saved(invoiceId)) setInvoiceId(defaultInvoice.id);

  const isForStore = orderMethod.selectStoreApproach.deliveryAddress;
  /** The restaurant was found for another place when the customer has moved the address since, here or elsewhere. */
  const isUnserved = (address?: DeliveryAddress) =>
    Boolean(
      isForStore &&
        address &&
        hasLocationChanged(address, OrderMethodService.getOrderMethod().deliveryAddress),
    );

  /** The customer's other phone may have changed an address or deleted it. */
  const readAgain = async () => (isLoggedIn ? loadAddresses(scope).catch(() => undefined) : undefined);

  async function alertUnlessDeleted({ id }: DeliveryAddress, failure: unknown) {
    const latest = failure ? await readAgain() : undefined;
    // The card shows by itself that a deleted address is missing.
    if (!latest || latest.some((one) => one.id === id)) alertErrorMessage(failure);
  }

  const setDelivery = (address: DeliveryAddress) =>
    write(
      'deliveryAddress',
      async (ids) => {
        // A restaurant delivers only to its own area.
        const store = isForStore ? await findDeliveringStore(address, scope) : undefined;
        const deliveryType = chosen.deliveryType || getDeliveryType(orderMethod, shipment);
        const reply = await CheckoutService.setDeliveryAddress({ ...ids, address, deliveryType, store });
        // The next copy of the cart goes there too.
        changeOrderMethod({ ...(store && { store }), deliveryAddress: address });
        return reply;
      },
      {
        choice: { deliveryAddressId: address.id },
        onFailure: (failure) =>
          failure === NO_DELIVERING_STORE
            ? showNoStoreDialog(navigator)
            : void alertUnlessDeleted(address, failure),
      },
    );
  const setBilling = (address: DeliveryAddress) =>
    write('billingAddress', ({ cartId }) => CheckoutService.setBillingAddress({ cartId, address }), {
      choice: { billingAddressId: address.id },
      onFailure: (failure) => void alertUnlessDeleted(address, failure),
    });

  const primary = requires(shipment, 'delivery_address_id')
    ? addresses.find(({ isPrimary }) => isPrimary)
    : undefined;
  const isMissing = uses(shipment, 'delivery_address_id') && !shipment?.deliveryAddressId;
  const fallback = isMissing
    ? (saved(lastDeliveryId) ?? saved(orderMethod.deliveryAddress?.id) ?? primary)
    : undefined;
  useAutomaticWrite(writes, fallback?.id, () => fallback && setDelivery(fallback));

  const moved = isUnserved(onCart) ? onCart : undefined;
  useAutomaticWrite(
    writes,
    moved && `${moved.id} ${moved.lat} ${moved.long}`,
    () => moved && setDelivery(moved),
  );

  const isDeleted =
    areAddressesLoaded && !onCart && lastDeliveryId && lastDeliveryId === shipment?.deliveryAddressId;
  useAutomaticWrite(writes, isDeleted && lastDeliveryId, () =>
    writes.writeShipment('deliveryAddress', {
      deliveryAddressId: null,
      courierServiceId: null,
      deliveryDate: null,
      deliveryTimeSlotId: null,
    }),
  );

  const billingFollows = settings.billingFallback && !settings.billingShown;
  const followed = billingFollows && onCart?.id !== cart.billingAddressId ? onCart : undefined;
  useAutomaticWrite(writes, followed?.id, () => followed && setBilling(followed));

  const selected = {
    delivery: moved && !writes.cartUpdateLoadings.length ? undefined : saved(chosen.deliveryAddressId),
    billing: saved(chosen.billingAddressId),
    invoice: saved(invoiceId),
  };
  const select = {
    delivery: setDelivery,
    billing: setBilling,
    invoice: ({ id }: DeliveryAddress) => setInvoiceId(id),
  };

  const onPressAddressItem = useStableCallback((kind: AddressKind) => {
    const isFirst = addresses.length === 0;
    navigator.navigate(isFirst ? 'AddressEdit' : 'Addresses', {
      headerTitle: t(`screens.checkout.${isFirst ? NEW_TITLES[kind] : (`${kind}Address` as const)}.title`),
      selectable: true,
      selectedAddress: selected[kind] ?? null,
      onSelect: (address?: DeliveryAddress) => void (address && select[kind](address)),
    });
  });

  return {
    /** Reads the addresses again, and tells whether the restaurant still serves the chosen one. Never fails. */
    async confirmPlace() {
      const { deliveryAddressId } = latestCart.current.cartShipments?.[0] ?? {};
      return !isUnserved((await readAgain())?.find(({ id }) => id === deliveryAddressId));
    },
    /** Writes a hidden billing address that could not follow the delivery address before. */
    followDelivery: async () => !followed || Boolean(await setBilling(followed)),
    selectedDeliveryAddress: selected.delivery,
    selectedBillingAddress: selected.billing,
    selectedInvoiceAddress: selected.invoice,
    onPressAddressItem,
  };
}
