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
import { parseStockLevel } from '@/helpers/stock';
import { isHeldByOrder } from '@/services/cart/cart-errors';

export type ShipmentField =
  | 'delivery_address_id'
  | 'courier_service_id'
  | 'pickup_store_id'
  | 'delivery_date'
  | 'delivery_time_slot_id'
  | 'take_away_time';

type Shipment = CartShipment | undefined;

export const uses = (shipment: Shipment, field: ShipmentField) =>
  Boolean(shipment?.usableFields?.includes(field));

export const requires = (shipment: Shipment, field: ShipmentField) =>
  Boolean(shipment?.requiredFields?.includes(field));

/** The server can name the couriers once it knows where the order goes to and comes from. */
export const offersCouriers = (shipment: Shipment, hasAddress: boolean) =>
  uses(shipment, 'courier_service_id') &&
  (!uses(shipment, 'delivery_address_id') || hasAddress) &&
  (!uses(shipment, 'pickup_store_id') || Boolean(shipment?.pickupStoreId));

const isOnWhenAbsent = (name: string) => /undefined|null|true/.test(String(SystemSettingService.get(name)));

export function checkoutSettings() {
  const taiwanInvoiceEnable = SystemSettingService.get('taiwan_invoice.enable') === true;
  const requiredFields = SystemSettingService.getThemeConfig<string[]>('config.requiredFields', []);
  return {
    billingFallback: isOnWhenAbsent(
      'order.checkout.billing_address.fallback_to_delivery_address_when_disable.mobile',
    ),
    billingShown: isOnWhenAbsent('order.checkout.billing_address.enable.mobile'),
    taiwanInvoiceEnable,
    taiwanInvoiceRequired: taiwanInvoiceEnable && requiredFields.includes('taiwan_invoice'),
  };
}

export type CheckoutSettings = ReturnType<typeof checkoutSettings>;

/** Whether a line, a coupon or a validation error stands in the way of the order. */
export function isLocked(cart: Cart & { cartLines?: CartLineProperty[] | null }) {
  const lines = cart.cartLineProperties ?? cart.cartLines ?? [];
  return (
    lines.some(({ skuIsInactive }) => skuIsInactive) ||
    (!isHeldByOrder(cart) && lines.some(({ sku }) => parseStockLevel(sku?.stockLevel) <= 0)) ||
    !isEmpty(cart.validationErrors) ||
    (cart.cartCouponTokens ?? []).some(
      ({ couponToken }) => couponToken?.isValid !== true || couponToken.errors?.notFulfilledCartTotalAmount,
    )
  );
}

export interface InvoiceError {
  /** The key of the field. */
  type: string;
  message: string;
}

export interface Answers {
  settings: CheckoutSettings;
  selectedDeliveryAddress?: DeliveryAddress;
  selectedBillingAddress?: DeliveryAddress;
  selectedCourierService?: CourierService;
  selectedDeliveryDate?: string;
  selectedDeliveryTimeSlot?: DeliveryTimeSlot;
  isPickupTimeMissing: boolean;
  /** The restaurant that delivers has closed since the customer came here. */
  isRestaurantClosed?: boolean;
  invoiceError?: InvoiceError;
  agree: boolean;
}

/** The first thing that keeps the order from being placed, as the name of its dialog. */
export function firstProblem(cart: Cart, { settings, ...answers }: Answers) {
  const shipment = cart.cartShipments?.[0];
  // The cart may be newer than the screen, so an answer counts only while the cart still holds it.
  const lacks = (field: ShipmentField, held: unknown, shown: unknown) =>
    requires(shipment, field) && !(held && held === shown);
  const { deliveryAddressId, pickupStoreId, courierServiceId, deliveryDate, deliveryTimeSlotId } =
    shipment ?? {};
  // A hidden billing address has to be the delivery address.
  const billingAddress = settings.billingShown
    ? answers.selectedBillingAddress
    : answers.selectedDeliveryAddress;
  const checks = [
    ['disableCheckout', isLocked(cart) || answers.isRestaurantClosed],
    ['deliveryAddress', lacks('delivery_address_id', deliveryAddressId, answers.selectedDeliveryAddress?.id)],
    // The couriers are offered only once the store is known.
    ['pickupStore', requires(shipment, 'pickup_store_id') && !pickupStoreId],
    ['deliveryMethod', lacks('courier_service_id', courierServiceId, answers.selectedCourierService?.id)],
    ['deliveryTime', lacks('delivery_date', deliveryDate, answers.selectedDeliveryDate)],
    [
      'deliveryTime',
      lacks('delivery_time_slot_id', deliveryTimeSlotId, answers.selectedDeliveryTimeSlot?.id),
    ],
    ['pickupTime', answers.isPickupTimeMissing],
    [
      'billingAddress',
      settings.billingFallback && lacks('delivery_address_id', cart.billingAddressId, billingAddress?.id),
    ],
    ['taiwanInvoice', settings.taiwanInvoiceEnable && answers.invoiceError],
    ['taiwanInvoice', settings.taiwanInvoiceRequired && !('twInvoiceType' in (cart.meta ?? {}))],
    ['agree', !answers.agree],
  ] as const;
  return checks.find(([, fails]) => fails)?.[0];
}

export type Problem = NonNullable<ReturnType<typeof firstProblem>>;
