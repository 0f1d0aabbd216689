import { useEffect } from 'react';
import * as api from '@/api/endpoints/shipments';
import { takePrefetchedData } from '@/api/prefetch';
import type { RequestScope } from '@/api/scope';
import { useDelayedFlag } from '@/components/hooks/use-delayed-flag';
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
import { CheckoutService } from '@/services/checkout/checkout-service';
import { canLoadCouriers, requiresField, usesField } from './checkout-rules';
import { type CheckoutCart, useAutomaticUpdate } from './use-checkout-cart';
import { combineFailures, useOptionList } from './use-option-list';
import { useOrderLocation } from './use-order-location';

const NO_DELIVERY_DATE = { deliveryDate: null, deliveryTimeSlotId: null };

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

interface DeliveryOptionsInput {
  orderMethod: OrderMethod;
  addresses: DeliveryAddress[];
  pickupStore?: Store;
  isCheckingStore: boolean;
}

/** Manages the delivery type, the courier with its date and time slot, and the pickup store. */
export function useDeliveryOptions(
  checkoutCart: CheckoutCart,
  { orderMethod, addresses, pickupStore, isCheckingStore }: DeliveryOptionsInput,
) {
  const { cart, shipment, selection, updateShipment } = checkoutCart;
  const navigator = useNavigator();
  const saveOrderLocation = useOrderLocation(orderMethod);
  const { id = 0, deliveryTypeId, deliveryAddressId, pickupStoreId, courierServiceId } = shipment ?? {};
  const { deliveryDate, deliveryTimeSlotId } = shipment ?? {};
  const availableDeliveryTypes = cart.availableDeliveryTypes ?? [];
  const courierQuery = [id, deliveryTypeId, deliveryAddressId, pickupStoreId];
  // Refresh the dates and time slots when the cart changes, and also at midnight, when a day may become
  // unavailable.
  const optionsVersion = [cart.checksum, useShopDay()].join();
  const deliveryAddress = addresses.find((address) => address.id === deliveryAddressId);

  const courierList = useOptionList((scope) => fetchAllCouriers(id, scope), {
    enabled: canLoadCouriers(shipment, Boolean(deliveryAddress)),
    query: courierQuery,
  });
  // If no courier delivers to the address, check again when the customer has corrected it.
  // biome-ignore lint/correctness/useExhaustiveDependencies: run only when the address changes
  useEffect(() => {
    if (courierList.items?.length === 0) void courierList.reload();
  }, [deliveryAddress]);
  const hasCourier = Boolean(courierList.items?.some((courier) => courier.id === courierServiceId));
  const dateList = useOptionList(
    async (scope) => (await api.fetchAvailableDeliveryDates({ id }, scope)).dates,
    {
      enabled: hasCourier && usesField(shipment, 'delivery_date'),
      query: [courierQuery, courierServiceId],
      version: optionsVersion,
    },
  );
  // Wait until a date is saved in the shipment, because the server returns the time slots for that date.
  const slotList = useOptionList(
    async (scope) => (await api.fetchAvailableDeliveryTimeSlots({ id }, scope)).deliveryTimeSlots,
    {
      enabled: hasCourier && Boolean(deliveryDate) && usesField(shipment, 'delivery_time_slot_id'),
      query: [courierQuery, courierServiceId, deliveryDate],
      version: optionsVersion,
    },
  );
  const storeList = useOptionList(
    async (scope) => (await api.fetchAvailablePickupStoresAll({ id }, scope)).stores,
    {
      // Skip this for restaurant deliveries, where the address determines the store.
      enabled: usesField(shipment, 'pickup_store_id') && !orderMethod.selectStoreApproach.deliveryAddress,
      query: id,
    },
  );

  // If the options can't be loaded because the cart is invalid, reload the cart. This replaces the cart or, if
  // the session has expired, opens the sign-in. Without it, every retry would fail.
  const loadFailures = [courierList, dateList, slotList, storeList].map((list) => list.loadFailure?.failure);
  useAutomaticUpdate(checkoutCart, loadFailures.find(CheckoutService.isInvalid), checkoutCart.onReloadCart);

  const onPressDeliveryType = useStableCallback(async ({ code }: DeliveryType) => {
    const updatedCart = await updateShipment('deliveryType', { deliveryType: code });
    if (updatedCart) track('trackCheckoutDeliveryType', { cart: updatedCart, shippingTier: code });
  });

  async function onPressDeliveryMethod(courier: CourierService) {
    const hasCourierChanged = courier.id !== selection.courierServiceId;
    const updatedCart = await updateShipment('courierService', {
      courierServiceId: courier.id,
      ...(hasCourierChanged && NO_DELIVERY_DATE),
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
    updateShipment('deliveryDate', { ...NO_DELIVERY_DATE, deliveryDate: date ?? null });
  const onSelectDeliveryTimeSlot = (slot?: DeliveryTimeSlot | null) =>
    updateShipment('deliveryTimeSlot', { deliveryTimeSlotId: slot?.id ?? null });

  const onlyCourier =
    courierList.items?.length === 1 && requiresField(shipment, 'courier_service_id') && courierList.items[0];
  useAutomaticUpdate(checkoutCart, onlyCourier, () => onlyCourier && onPressDeliveryMethod(onlyCourier));

  // Remove unavailable couriers, dates and time slots from the cart. The screen hides them, but the order
  // would still include them.
  useAutomaticUpdate(checkoutCart, courierList.items && !onlyCourier && !hasCourier && courierServiceId, () =>
    updateShipment('courierService', { courierServiceId: null, ...NO_DELIVERY_DATE }),
  );
  useAutomaticUpdate(
    checkoutCart,
    dateList.currentItems?.every((date) => date !== deliveryDate) && deliveryDate,
    () => onSelectDeliveryDate(null),
  );
  useAutomaticUpdate(
    checkoutCart,
    slotList.currentItems?.every((slot) => slot.id !== deliveryTimeSlotId) && deliveryTimeSlotId,
    () => onSelectDeliveryTimeSlot(null),
  );

  function onPressPickupStore() {
    const { enableStores } = orderMethod;
    navigator.navigate('StoreLocatorModal', {
      mode: 'selectable',
      selectedStore: pickupStore ?? {},
      filterStoreByCode: (storeList.items ?? [])
        .map(({ code }) => code ?? '')
        .filter((code) => !Array.isArray(enableStores) || enableStores.includes(code)),
      async onSelect(store) {
        if (!store) return;
        const updatedCart = await checkoutCart.updateCart(
          'pickupStore',
          (ids) => CheckoutService.setPickupStore({ ...ids, store }),
          { selection: { pickupStoreId: store.id } },
        );
        // Update the order method's store too, unless it is the warehouse. In that case, the pickup store
        // only applies to this order.
        if (updatedCart && orderMethod.store.id && orderMethod.store.id !== 'warehouse')
          saveOrderLocation({ store });
      },
    });
  }

  const optionLists = {
    availableCourierServices: courierList,
    availableDeliveryDates: dateList,
    availableDeliveryTimeSlots: slotList,
    availablePickupStores: storeList,
  };
  const canSelectDeliveryType =
    OrderMethodService.getAvailableOrderMethod().length === 0 || !orderMethod.deliveryType;
  // If the shop no longer offers the cart's delivery type, show the choice even if only one type is left.
  const hasOtherDeliveryType = deliveryTypeId
    ? availableDeliveryTypes.some((type) => type.id !== deliveryTypeId)
    : availableDeliveryTypes.length > 1;
  // Hide the dates and time slots while a new courier or date is being saved, because they still belong to
  // the previous selection.
  const isCourierSaved = selection.courierServiceId === courierServiceId;
  const hasNoCouriers =
    // Another store, which may have couriers for this address, can still take over.
    !isCheckingStore &&
    requiresField(shipment, 'delivery_address_id') &&
    requiresField(shipment, 'courier_service_id') &&
    courierList.items?.length === 0 &&
    // While another address is being saved, the couriers still belong to the previous address.
    !checkoutCart.cartUpdateLoadings.includes('deliveryAddress');
  // Ignore the first render after the customer has switched from collection back to home delivery, because it
  // still contains the previous couriers.
  const isAddressUndeliverable = useDelayedFlag(hasNoCouriers, 0);
  return {
    availableDeliveryTypes,
    enableDeliveryTypeSelection: canSelectDeliveryType && hasOtherDeliveryType,
    shipmentDeliveryTypeCode: selection.deliveryType,
    courierServices: courierList.items ?? [],
    isAddressUndeliverable,
    courierServiceError: isCourierSaved ? getCourierError(cart) : '',
    selectedCourierService: courierList.items?.find((courier) => courier.id === selection.courierServiceId),
    availableDeliveryDates: isCourierSaved ? dateList.items : undefined,
    selectedDeliveryDate: dateList.items?.find((date) => date === selection.deliveryDate),
    availableDeliveryTimeSlots:
      isCourierSaved && selection.deliveryDate === deliveryDate ? slotList.items : undefined,
    selectedDeliveryTimeSlot: slotList.items?.find((slot) => slot.id === selection.deliveryTimeSlotId),
    availablePickupStores: storeList.items,
    deliveryMethodFailure: combineFailures(
      courierList.loadFailure,
      dateList.loadFailure,
      slotList.loadFailure,
    ),
    pickupStoresFailure: storeList.loadFailure,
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
