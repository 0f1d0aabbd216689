import { isEmpty } from '@/core/json';
import type {
  Cart,
  CartLineProperty,
  CartShipment,
  CourierService,
  DeliveryAddress,
  DeliveryTimeSlot,
} from '@/core/records';
import { SystemSettingService } from '@/core/settings';
import { getTableLabel } from '@/helpers/order-labels';
import { parseStockLevel } from '@/helpers/stock';
import { isLockedByOrder } from '@/services/cart/cart-errors';

export type ShipmentField =
  | 'delivery_address_id'
  | 'courier_service_id'
  | 'pickup_store_id'
  | 'delivery_date'
  | 'delivery_time_slot_id'
  | 'take_away_time';

type MaybeShipment = CartShipment | undefined;

export const usesField = (shipment: MaybeShipment, field: ShipmentField) =>
  Boolean(shipment?.usableFields?.includes(field));

export const requiresField = (shipment: MaybeShipment, field: ShipmentField) =>
  Boolean(shipment?.requiredFields?.includes(field));

/**
 * Returns whether the shipment uses a courier and already has the address and store that determine the
 * available couriers.
 */
export const canLoadCouriers = (shipment: MaybeShipment, hasAddress: boolean) =>
  usesField(shipment, 'courier_service_id') &&
  (!usesField(shipment, 'delivery_address_id') || hasAddress) &&
  (!usesField(shipment, 'pickup_store_id') || Boolean(shipment?.pickupStoreId));

const isOnWhenAbsent = (name: string) => /undefined|null|true/.test(String(SystemSettingService.get(name)));

export function getCheckoutSettings() {
  const taiwanInvoiceEnable = SystemSettingService.get('taiwan_invoice.enable') === true;
  const requiredFields = SystemSettingService.getThemeConfig<string[]>('config.requiredFields', []);
  return {
    isBillingFallbackEnabled: isOnWhenAbsent(
      'order.checkout.billing_address.fallback_to_delivery_address_when_disable.mobile',
    ),
    isBillingVisible: isOnWhenAbsent('order.checkout.billing_address.enable.mobile'),
    taiwanInvoiceEnable,
    taiwanInvoiceRequired: taiwanInvoiceEnable && requiredFields.includes('taiwan_invoice'),
  };
}

export type CheckoutSettings = ReturnType<typeof getCheckoutSettings>;

/**
 * Returns whether the cart is a table's bill. Diners must be able to pay for dishes that they have already
 * ordered, even if these dishes have sold out or are no longer for sale. Only the server adds the table to a
 * cart.
 */
export const isTableBill = ({ meta }: Cart) => Boolean(getTableLabel(meta));

/** Returns whether a product, a coupon or a validation error blocks the order. */
export function isCheckoutBlocked(cart: Cart & { cartLines?: CartLineProperty[] | null }) {
  const lines = isTableBill(cart) ? [] : (cart.cartLineProperties ?? cart.cartLines ?? []);
  return (
    lines.some(({ skuIsInactive }) => skuIsInactive) ||
    (!isLockedByOrder(cart) && lines.some(({ sku }) => parseStockLevel(sku?.stockLevel) <= 0)) ||
    !isEmpty(cart.validationErrors) ||
    (cart.cartCouponTokens ?? []).some(
      ({ couponToken }) => couponToken?.isValid !== true || couponToken.errors?.notFulfilledCartTotalAmount,
    )
  );
}

export interface InvoiceError {
  /** The key of the invalid field. */
  type: string;
  message: string;
}

export interface CheckoutFormState {
  settings: CheckoutSettings;
  selectedDeliveryAddress?: DeliveryAddress;
  selectedBillingAddress?: DeliveryAddress;
  selectedCourierService?: CourierService;
  selectedDeliveryDate?: string;
  selectedDeliveryTimeSlot?: DeliveryTimeSlot;
  isPickupTimeMissing: boolean;
  /** Whether the restaurant that delivers the order is closed. */
  isRestaurantClosed?: boolean;
  invoiceError?: InvoiceError;
  agree: boolean;
}

/**
 * Returns the name of the first problem that blocks the order. `showCheckoutDialog` accepts this name and
 * explains the problem.
 */
export function findFirstProblem(cart: Cart, { settings, ...formState }: CheckoutFormState) {
  const shipment = cart.cartShipments?.[0];
  // Also ask for a new selection if the value in the cart differs from the one on the screen, because the
  // server may have changed the cart.
  const needsSelection = (field: ShipmentField, cartValue: unknown, selectedValue: unknown) =>
    requiresField(shipment, field) && !(cartValue && cartValue === selectedValue);
  const { deliveryAddressId, pickupStoreId, courierServiceId, deliveryDate, deliveryTimeSlotId } =
    shipment ?? {};
  // If the billing address is hidden, it must match the delivery address.
  const billingAddress = settings.isBillingVisible
    ? formState.selectedBillingAddress
    : formState.selectedDeliveryAddress;
  const checks = [
    ['disableCheckout', isCheckoutBlocked(cart) || formState.isRestaurantClosed],
    [
      'deliveryAddress',
      needsSelection('delivery_address_id', deliveryAddressId, formState.selectedDeliveryAddress?.id),
    ],
    // Ask for the store before the courier, since the available couriers depend on the store.
    ['pickupStore', requiresField(shipment, 'pickup_store_id') && !pickupStoreId],
    [
      'deliveryMethod',
      needsSelection('courier_service_id', courierServiceId, formState.selectedCourierService?.id),
    ],
    ['deliveryTime', needsSelection('delivery_date', deliveryDate, formState.selectedDeliveryDate)],
    [
      'deliveryTime',
      needsSelection('delivery_time_slot_id', deliveryTimeSlotId, formState.selectedDeliveryTimeSlot?.id),
    ],
    ['pickupTime', formState.isPickupTimeMissing],
    [
      'billingAddress',
      settings.isBillingFallbackEnabled &&
        needsSelection('delivery_address_id', cart.billingAddressId, billingAddress?.id),
    ],
    ['taiwanInvoice', settings.taiwanInvoiceEnable && formState.invoiceError],
    ['taiwanInvoice', settings.taiwanInvoiceRequired && !('twInvoiceType' in (cart.meta ?? {}))],
    ['agree', !formState.agree],
  ] as const;
  return checks.find(([, hasProblem]) => hasProblem)?.[0];
}

export type CheckoutProblem = NonNullable<ReturnType<typeof findFirstProblem>>;
