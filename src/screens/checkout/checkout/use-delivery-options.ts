import * as api from '@/api/endpoints/shipments';
import { takePrefetchedData } from '@/api/prefetch';
import type { RequestScope } from '@/api/scope';
import { useShopDay } from '@/components/hooks/use-shop-day';
import { useStableCallback } from '@/components/hooks/use-stable-callback';
import { t } from '@/core/locale';
import { useNavigator } from '@/core/navigator';
import { type OrderMethod, OrderMethodService } from '@/core/order-method';
import type {
  Cart,
  CourierService,
  DeliveryAddress,
  DeliveryTimeSlot,
  DeliveryType,
  Store,
} from '@/core/records';
import { track } from '@/services/analytics/track';
import { getCartValidationErrors } from '@/services/cart/cart-errors';
import { changeOrderMethod } from '@/services/cart/cart-order-method';
import { CheckoutService } from '@/services/checkout/checkout-service';
import { canLoadCouriers, requiresField, usesField } from './checkout-rules';
import { type CartWrites, useAutomaticWrite } from './use-cart-writes';
import { combineFailures, useOptionList } from './use-option-list';

const NO_DATE = { deliveryDate: null, deliveryTimeSlotId: null };

async function fetchAllCouriers(id: number, scope: RequestScope) {
  const prefetchedPage = await takePrefetchedData<
    Awaited<ReturnType<typeof api.fetchAvailableCourierServices>>
  >(`couriers ${id}`);
  let page = prefetchedPage ?? (await api.fetchAvailableCourierServices({ id }, scope));
  const couriers = [...page.courierServices];
  while (page.next) {
    page = await page.next();
    couriers.push(...page.courierServices);
  }
  return couriers;
}

function getCourierError({ validationErrors, cartShipments }: Cart) {
  const [errorName] = getCartValidationErrors(validationErrors, {
    courierServiceId: cartShipments?.[0]?.courierServiceId,
  });
  const keyPrefix = 'screens.checkout.courierService.errors';
  return errorName ? t(`${keyPrefix}.${errorName}`, { defaultValue: t(`${keyPrefix}.default`) }) : '';
}

interface Options {
  orderMethod: OrderMethod;
  addresses: DeliveryAddress[];
  pickupStore?: Store;
}

/** Manages the delivery type, the courier with its date and time slot, and the pickup store. */
export function useDeliveryOptions(writes: CartWrites, { orderMethod, addresses, pickupStore }: Options) {
  const { cart, shipment, selection, writeShipment } = writes;
  const navigator = useNavigator();
  const { id = 0, deliveryTypeId, deliveryAddressId, pickupStoreId, courierServiceId } = shipment ?? {};
  const { deliveryDate, deliveryTimeSlotId } = shipment ?? {};
  const availableDeliveryTypes = cart.availableDeliveryTypes ?? [];
  const courierQuery = [id, deliveryTypeId, deliveryAddressId, pickupStoreId];
  // Refresh the dates and time slots at midnight too, since a day may no longer be available.
  const version = [cart.checksum, useShopDay()].join();
  const hasAddress = addresses.some((address) => address.id === deliveryAddressId);

  const couriers = useOptionList((scope) => fetchAllCouriers(id, scope), {
    enabled: canLoadCouriers(shipment, hasAddress),
    query: courierQuery,
  });
  const hasCourier = Boolean(couriers.items?.some((courier) => courier.id === courierServiceId));
  const dates = useOptionList(async (scope) => (await api.fetchAvailableDeliveryDates({ id }, scope)).dates, {
    enabled: hasCourier && usesField(shipment, 'delivery_date'),
    query: [courierQuery, courierServiceId],
    version,
  });
  // The server returns the slots for the date that is saved in the shipment.
  const slots = useOptionList(
    async (scope) => (await api.fetchAvailableDeliveryTimeSlots({ id }, scope)).deliveryTimeSlots,
    {
      enabled: hasCourier && Boolean(deliveryDate) && usesField(shipment, 'delivery_time_slot_id'),
      query: [courierQuery, courierServiceId, deliveryDate],
      version,
    },
  );
  const stores = useOptionList(
    async (scope) => (await api.fetchAvailablePickupStoresAll({ id }, scope)).stores,
    {
      // Skip this for restaurant deliveries, where the address determines the store.
      enabled: usesField(shipment, 'pickup_store_id') && !orderMethod.selectStoreApproach.deliveryAddress,
      query: id,
    },
  );

  const onPressDeliveryType = useStableCallback(async ({ code }: DeliveryType) => {
    const updatedCart = await writeShipment('deliveryType', { deliveryType: code });
    if (updatedCart) track('trackCheckoutDeliveryType', { cart: updatedCart, shippingTier: code });
  });

  async function onPressDeliveryMethod(courier: CourierService) {
    const isOtherCourier = courier.id !== selection.courierServiceId;
    const updatedCart = await writeShipment('courierService', {
      courierServiceId: courier.id,
      ...(isOtherCourier && NO_DATE),
    });
    if (!updatedCart) return;
    const deliveryType = availableDeliveryTypes.find(
      (item) => item.id === updatedCart.cartShipments?.[0]?.deliveryTypeId,
    );
    track('trackCheckoutDeliveryType', {
      cart: updatedCart,
      shippingTier: `${deliveryType?.code ?? ''} / ${courier.code}`,
    });
  }

  const onSelectDeliveryDate = (date?: string | null) =>
    date !== selection.deliveryDate &&
    writeShipment('deliveryDate', { ...NO_DATE, deliveryDate: date ?? null });
  const onSelectDeliveryTimeSlot = (slot?: DeliveryTimeSlot | null) =>
    writeShipment('deliveryTimeSlot', { deliveryTimeSlotId: slot?.id ?? null });

  const onlyCourier =
    couriers.items?.length === 1 && requiresField(shipment, 'courier_service_id') && couriers.items[0];
  useAutomaticWrite(writes, onlyCourier, () => onlyCourier && onPressDeliveryMethod(onlyCourier));

  // Remove unavailable options from the cart. The screen hides them, but they would still be ordered.
  useAutomaticWrite(writes, couriers.items && !onlyCourier && !hasCourier && courierServiceId, () =>
    writeShipment('courierService', { courierServiceId: null, ...NO_DATE }),
  );
  useAutomaticWrite(writes, dates.currentItems?.every((date) => date !== deliveryDate) && deliveryDate, () =>
    onSelectDeliveryDate(null),
  );
  useAutomaticWrite(
    writes,
    slots.currentItems?.every((slot) => slot.id !== deliveryTimeSlotId) && deliveryTimeSlotId,
    () => onSelectDeliveryTimeSlot(null),
  );

  function onPressPickupStore() {
    const { enableStores } = orderMethod;
    navigator.navigate('StoreLocatorModal', {
      mode: 'selectable',
      selectedStore: pickupStore ?? {},
      filterStoreByCode: (stores.items ?? [])
        .map(({ code }) => code ?? '')
        .filter((code) => !Array.isArray(enableStores) || enableStores.includes(code)),
      async onSelect(store) {
        if (!store) return;
        const updatedCart = await writes.write('pickupStore', (ids) =>
          CheckoutService.setPickupStore({ ...ids, store }),
        );
        // Keep the online store in the order method: the pickup store only matters for this delivery.
        if (updatedCart && orderMethod.store.id && orderMethod.store.id !== 'warehouse')
          changeOrderMethod({ store });
      },
    });
  }

  const optionLists = {
    availableCourierServices: couriers,
    availableDeliveryDates: dates,
    availableDeliveryTimeSlots: slots,
    availablePickupStores: stores,
  };
  const canSelectDeliveryType =
    OrderMethodService.getAvailableOrderMethod().length === 0 || !orderMethod.deliveryType;
  // Hide dates and slots until the new courier or date has been saved, since they belong to the previous one.
  const isSameCourier = selection.courierServiceId === courierServiceId;
  return {
    availableDeliveryTypes,
    enableDeliveryTypeSelection: canSelectDeliveryType && availableDeliveryTypes.length > 1,
    shipmentDeliveryTypeCode: selection.deliveryType,
    courierServices: couriers.items ?? [],
    courierServiceError: isSameCourier ? getCourierError(cart) : '',
    selectedCourierService: couriers.items?.find((courier) => courier.id === selection.courierServiceId),
    availableDeliveryDates: isSameCourier ? dates.items : undefined,
    selectedDeliveryDate: dates.items?.find((date) => date === selection.deliveryDate),
    availableDeliveryTimeSlots:
      isSameCourier && selection.deliveryDate === deliveryDate ? slots.items : undefined,
    selectedDeliveryTimeSlot: slots.items?.find((slot) => slot.id === selection.deliveryTimeSlotId),
    availablePickupStores: stores.items,
    deliveryMethodFailure: combineFailures(couriers.loadFailure, dates.loadFailure, slots.loadFailure),
    pickupStoresFailure: stores.loadFailure,
    getOptionsLoadings: Object.entries(optionLists).flatMap(([name, { isLoading }]) =>
      isLoading ? name : [],
    ),
    onPressDeliveryType,
    onPressDeliveryMethod,
    onSelectDeliveryDate,
    onSelectDeliveryTimeSlot,
    onPressPickupStore,
  };
}
