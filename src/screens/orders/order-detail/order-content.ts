import type { Order } from '@/core/records';
import { SystemSettingService } from '@/core/settings';
import { getPackageNumber } from '@/helpers/order-labels';
import { OrderService } from '@/services/orders/order-service';
import { PriceFormatService } from '@/services/price-format-service';

const DEFAULT_SEQUENCE: Record<string, number> = {
  orderSummary: 1,
  shipments: 2,
  payments: 3,
  priceSummary: 4,
  footnote: 5,
};

/** The names of the sections that the theme asks for, in its order. */
export function sectionNames() {
  const sequence = SystemSettingService.getThemeConfig(
    'screens.orderDetail.displaySequence',
    DEFAULT_SEQUENCE,
  );
  const usual = (name: string) => DEFAULT_SEQUENCE[name] ?? 999;
  return Object.entries(sequence ?? DEFAULT_SEQUENCE)
    .sort(([first, one], [second, other]) => one - other || usual(first) - usual(second))
    .map(([name]) => name);
}

/** Whether every panel shows the order number itself, which makes the summary superfluous. */
export const panelsShowNumber = ({ shipments }: Order) =>
  Boolean(
    shipments?.length && shipments.every((shipment) => OrderService.getShipmentFlow(shipment) !== 'takeHome'),
  );

/** Each shipment with its rows; the order's fees close the last one. */
export const shipmentPanels = ({ shipments, priceDetails }: Order) =>
  (shipments ?? []).map((shipment, index, all) => ({
    shipment: { ...shipment, packageNumber: getPackageNumber(shipment, index) },
    data: [
      ...OrderService.getShipmentItems(shipment),
      ...(index === all.length - 1 ? OrderService.getOrderOthers(priceDetails) : []),
    ],
  }));

export const returnedLineIds = ({ returnRequests }: Order) =>
  (returnRequests ?? [])
    .filter(({ state }) => state !== 'cancelled')
    .flatMap(({ returnRequestLines }) => returnRequestLines ?? [])
    .flatMap(({ orderLineId }) => orderLineId ?? []);

export const hasReturnableLines = ({ shipments }: Order) =>
  (shipments ?? [])
    .flatMap(({ orderLines }) => orderLines ?? [])
    .some(({ returnableQuota }) => (returnableQuota ?? 0) > 0);

export const paymentBlocks = (order: Order) =>
  OrderService.getPaymentInfo(order).map((payment) => ({
    ...payment,
    amount: PriceFormatService.f(payment.amount, { code: order.currencyCode }),
  }));

/** The order after its cancellation, for when it cannot be loaded again. */
export const asCancelled = (order: Order): Order => ({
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
