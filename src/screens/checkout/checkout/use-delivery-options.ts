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
import { changeOrderMethod } from '@/services/cart/order-method-cart';
import { CheckoutService } from '@/services/checkout/checkout-service';
import { offersCouriers, requires, uses } from './checkout-rules';
import { type CartWrites, useAutomaticWrite } from './use-cart-writes';
import { firstFailure, useOptionList } from './use-option-list';

const NO_DATE = { deliveryDate: null, deliveryTimeSlotId: null };

async function fetchAllCouriers(id: number, scope: RequestScope) {
  const ahead = await takePrefetchedData<Awaited<ReturnType<typeof api.fetchAvailableCourierServices>>>(
    `couriers ${id}`,
  );
  let page = ahead ?? (await api.fetchAvailableCourierServices({ id }, scope));
  const couriers = [...page.courierServices];
  while (page.next) {
    page = await page.next();
    couriers.push(...page.courierServices);
  }
  return couriers;
}

function courierErrorOf({ validationErrors, cartShipments }: Cart) {
  const [name] = getCartValidationErrors(validationErrors, {
    courierServiceId: cartShipments?.[0]?.courierServiceId,
  });
  const errors = 'screens.checkout.courierService.errors';
  return name ? t(`${errors}.${name}`, { defaultValue: t(`${errors}.default`) }) : '';
}

interface Options {
  orderMethod: OrderMethod;
  addresses: DeliveryAddress[];
  pickupStore?: Store;
}

/** The delivery type, the courier with its date and time slot, and the pickup store. */
export function useDeliveryOptions(writes: CartWrites, { orderMethod, addresses, pickupStore }: Options) {
  const { cart, shipment, chosen, writeShipment } = writes;
  const navigator = useNavigator();
  const { id = 0, deliveryTypeId, deliveryAddressId, pickupStoreId, courierServiceId } = shipment ?? {};
  const { deliveryDate, deliveryTimeSlotId } = shipment ?? {};
  const availableDeliveryTypes = cart.availableDeliveryTypes ?? [];
  const route = [id, deliveryTypeId, deliveryAddressId, pickupStoreId];
  // A day that was offered before midnight may be over.
  const version = [cart.checksum, useShopDay()].join();
  const hasAddress = addresses.some((address) => address.id === deliveryAddressId);

  const couriers = useOptionList((scope) => fetchAllCouriers(id, scope), {
    ready: offersCouriers(shipment, hasAddress),
    query: route,
  });
  const hasCourier = Boolean(couriers.items?.some((courier) => courier.id === courierServiceId));
  const dates = useOptionList(async (scope) => (await api.fetchAvailableDeliveryDates({ id }, scope)).dates, {
    ready: hasCourier && uses(shipment, 'delivery_date'),
    query: [route, courierServiceId],
    version,
  });
  // The server answers for the date that the shipment holds.
  const slots = useOptionList(
    async (scope) => (await api.fetchAvailableDeliveryTimeSlots({ id }, scope)).deliveryTimeSlots,
    {
      ready: hasCourier && Boolean(deliveryDate) && uses(shipment, 'delivery_time_slot_id'),
      query: [route, courierServiceId, deliveryDate],
      version,
    },
  );
  const stores = useOptionList(
    async (scope) => (await api.fetchAvailablePickupStoresAll({ id }, scope)).stores,
    {
      // The restaurant that delivers follows from the address.
      ready: uses(shipment, 'pickup_store_id') && !orderMethod.selectStoreApproach.deliveryAddress,
      query: id,
    },
  );

  const onPressDeliveryType = useStableCallback(async ({ code }: DeliveryType) => {
    const next = await writeShipment('deliveryType', { deliveryType: code });
    if (next) track('trackCheckoutDeliveryType', { cart: next, shippingTier: code });
  });

  async function onPressDeliveryMethod(courier: CourierService) {
    const isOther = courier.id !== chosen.courierServiceId;
    const next = await writeShipment('courierService', {
      courierServiceId: courier.id,
      ...(isOther && NO_DATE),
    });
    if (!next) return;
    const type = availableDeliveryTypes.find((one) => one.id === next.cartShipments?.[0]?.deliveryTypeId);
    track('trackCheckoutDeliveryType', { cart: next, shippingTier: `${type?.code ?? ''} / ${courier.code}` });
  }

  const onSelectDeliveryDate = (date?: string | null) =>
    date !== chosen.deliveryDate && writeShipment('deliveryDate', { ...NO_DATE, deliveryDate: date ?? null });
  const onSelectDeliveryTimeSlot = (slot?: DeliveryTimeSlot | null) =>
    writeShipment('deliveryTimeSlot', { deliveryTimeSlotId: slot?.id ?? null });

  const onlyCourier =
    couriers.items?.length === 1 && requires(shipment, 'courier_service_id') && couriers.items[0];
  useAutomaticWrite(writes, onlyCourier, () => onlyCourier && onPressDeliveryMethod(onlyCourier));

  // What is no longer offered leaves the cart too, or it would be charged and ordered unseen.
  useAutomaticWrite(writes, couriers.items && !onlyCourier && !hasCourier && courierServiceId, () =>
    writeShipment('courierService', { courierServiceId: null, ...NO_DATE }),
  );
  useAutomaticWrite(writes, dates.current?.every((date) => date !== deliveryDate) && deliveryDate, () =>
    onSelectDeliveryDate(null),
  );
  useAutomaticWrite(
    writes,
    slots.current?.every((slot) => slot.id !== deliveryTimeSlotId) && deliveryTimeSlotId,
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
        const next = await writes.write('pickupStore', (ids) =>
          CheckoutService.setPickupStore({ ...ids, store }),
        );
        // With the online store the place of collection is part of the delivery only.
        if (next && orderMethod.store.id && orderMethod.store.id !== 'warehouse')
          changeOrderMethod({ store });
      },
    });
  }

  const lists = {
    availableCourierServices: couriers,
    availableDeliveryDates: dates,
    availableDeliveryTimeSlots: slots,
    availablePickupStores: stores,
  };
  const isOpenChoice = OrderMethodService.getAvailableOrderMethod().length === 0 || !orderMethod.deliveryType;
  // Dates and slots belong to the courier and the date that the cart holds, not to those on their way.
  const isSameCourier = chosen.courierServiceId === courierServiceId;
  return {
    availableDeliveryTypes,
    enableDeliveryTypeSelection: isOpenChoice && availableDeliveryTypes.length > 1,
    shipmentDeliveryTypeCode: chosen.deliveryType,
    courierServices: couriers.items ?? [],
    courierServiceError: isSameCourier ? courierErrorOf(cart) : '',
    selectedCourierService: couriers.items?.find((courier) => courier.id === chosen.courierServiceId),
    availableDeliveryDates: isSameCourier ? dates.items : undefined,
    selectedDeliveryDate: dates.items?.find((date) => date === chosen.deliveryDate),
    availableDeliveryTimeSlots:
      isSameCourier && chosen.deliveryDate === deliveryDate ? slots.items : undefined,
    selectedDeliveryTimeSlot: slots.items?.find((slot) => slot.id === chosen.deliveryTimeSlotId),
    availablePickupStores: stores.items,
    deliveryMethodFailure: firstFailure(couriers.failed, dates.failed, slots.failed),
    pickupStoresFailure: stores.failed,
    getOptionsLoadings: Object.entries(lists).flatMap(([name, { isLoading }]) => (isLoading ? name : [])),
    onPressDeliveryType,
    onPressDeliveryMethod,
    onSelectDeliveryDate,
    onSelectDeliveryTimeSlot,
    onPressPickupStore,
  };
}
