import type { Order } from '@/core/records';
import { SystemSettingService } from '@/core/settings';
import { getPackageNumber } from '@/helpers/order-labels';
import { OrderService } from '@/services/orders/order-service';
import { PriceFormatService } from '@/services/price-format-service';

const DEFAULT_SECTION_POSITIONS: Record<string, number> = {
  orderSummary: 1,
  shipments: 2,
  payments: 3,
  priceSummary: 4,
  footnote: 5,
};

/** Returns the section names, sorted by their position in the theme. */
export function getSectionNames() {
  const sectionPositions = SystemSettingService.getThemeConfig(
    'screens.orderDetail.displaySequence',
    DEFAULT_SECTION_POSITIONS,
  );
  const getDefaultPosition = (name: string) => DEFAULT_SECTION_POSITIONS[name] ?? 999;
  return Object.entries(sectionPositions ?? DEFAULT_SECTION_POSITIONS)
    .sort(
      ([name, position], [otherName, otherPosition]) =>
        position - otherPosition || getDefaultPosition(name) - getDefaultPosition(otherName),
    )
    .map(([name]) => name);
}

/** Returns whether every shipment panel shows the order number. If so, the order summary is hidden. */
export const showsOrderNumberInPanels = ({ shipments }: Order) =>
  Boolean(
    shipments?.length && shipments.every((shipment) => OrderService.getShipmentFlow(shipment) !== 'takeHome'),
  );

/**
 * Returns a panel for each shipment, with rows for its items. The last panel also has rows for the order's
 * fees.
 */
export const getShipmentPanels = ({ shipments, priceDetails }: Order) =>
  (shipments ?? []).map((shipment, index, allShipments) => ({
    shipment: { ...shipment, packageNumber: getPackageNumber(shipment, index) },
    rows: [
      ...OrderService.getShipmentItems(shipment),
      ...(index === allShipments.length - 1 ? OrderService.getOrderOthers(priceDetails) : []),
    ],
  }));

export const getReturnedLineIds = ({ returnRequests }: Order) =>
  (returnRequests ?? [])
    .filter(({ state }) => state !== 'cancelled')
    .flatMap(({ returnRequestLines }) => returnRequestLines ?? [])
    .flatMap(({ orderLineId }) => orderLineId ?? []);

export const hasReturnableLines = ({ shipments }: Order) =>
  (shipments ?? [])
    .flatMap(({ orderLines }) => orderLines ?? [])
    .some(({ returnableQuota }) => (returnableQuota ?? 0) > 0);

export const getFormattedPayments = (order: Order) =>
  OrderService.getPaymentInfo(order).map((payment) => ({
    ...payment,
    amount: PriceFormatService.f(payment.amount, { code: order.currencyCode }),
  }));

/**
 * Returns a copy of the order, marked as cancelled. Used if the order can't be reloaded after a cancellation.
 */
export const toCancelledOrder = (order: Order): Order => ({
  ...order,
  state: 'cancelled',
  frontendStateLabel: null,
  canCancelOrder: false,
  shipments: order.shipments?.map((shipment) => ({
    ...shipment,
    state: 'cancelled',
    frontendState: 'cancelled',
  })),
});
