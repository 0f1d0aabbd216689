import { fetchOrders } from '@/api/endpoints/orders';
import type { RequestScope } from '@/api/scope';
import { logger } from '@/core/logger';
import type { Order, OrderLine, OrderLineProperty, PriceDetails, Shipment } from '@/core/records';
import { mergeAddons } from '../cart/cart-limits';
import { getPaymentInfo, getPaymentType } from './payment-info';
import { getPriceSummary, type PricedRecord } from './price-summary';

export type OrderOther = NonNullable<PriceDetails['orderOthers']>[number];
/** The main line of a group, with the group's add-ons. */
export type OrderLineGroup = OrderLineProperty & { payload?: OrderLineProperty[] };

export type ShipmentItem =
  | (OrderLine & { frontendItemType: 'orderLine'; groupUuid?: string | null; payload?: OrderLineProperty[] })
  | (OrderLineGroup & { frontendItemType: 'orderLineProperty' });
export type OrderRow = ShipmentItem | (OrderOther & { frontendItemType: 'orderOthersItem' });

export type ShipmentFlow = 'ship' | 'pickup' | 'takeHome';

const createNotFoundError = () => ({ generalError: { code: 404 } });

/** Finds the order that was made from a cart. Throws a 404 error if there is none. */
async function findOrderByCartReferenceNumber(
  referenceNumber: string | null | undefined,
  scope?: RequestScope,
): Promise<{ order: Order }> {
  if (!referenceNumber) {
    logger.warn('findOrderByCartReferenceNumber: missing cart reference number');
    throw createNotFoundError();
  }
  const { orders } = await fetchOrders({ c: 'cart_reference_number', q: referenceNumber }, scope);
  if (!orders[0]) throw createNotFoundError();
  return { order: orders[0] };
}

const groupOrderLineAddonsWithQuantity = (addons: readonly OrderLineProperty[] = []) =>
  mergeAddons(addons, 'parentOrderLinePropertyId');

function getShipmentItems(shipment?: Pick<Shipment, 'orderLines' | 'orderLineProperties'> | null) {
  const lineProperties = shipment?.orderLineProperties ?? [];
  const rows: ShipmentItem[] = [
    ...(shipment?.orderLines ?? []).map((line) => ({ ...line, frontendItemType: 'orderLine' as const })),
    ...lineProperties
      .filter(({ isMainProperty }) => isMainProperty)
      .map((property) => ({ ...property, frontendItemType: 'orderLineProperty' as const })),
  ];
  for (const addon of lineProperties.filter(({ isMainProperty }) => !isMainProperty)) {
    const row = rows.find(({ groupUuid }) => groupUuid === addon.groupUuid);
    if (row) row.payload = groupOrderLineAddonsWithQuantity([...(row.payload ?? []), addon]);
  }
  return rows;
}

function getShipmentFlow(shipment?: Pick<Shipment, 'deliveryType'> | null): ShipmentFlow {
  if (shipment?.deliveryType?.requireDeliveryAddress) return 'ship';
  return shipment?.deliveryType?.requirePickupStore ? 'pickup' : 'takeHome';
}

/** Finds orders and prepares their data for the order screens. */
export const OrderService = {
  findOrderByCartReferenceNumber,
  getOrderSummary: (order?: PricedRecord | null) => getPriceSummary(order, 'order'),
  /** Returns an order's extra fees from its `priceDetails`. */
  getOrderOthers: (priceDetails?: Pick<PriceDetails, 'orderOthers'> | null): OrderRow[] =>
    (priceDetails?.orderOthers ?? []).map((fee) => ({ frontendItemType: 'orderOthersItem', ...fee })),
  getShipmentItems,
  groupOrderLineAddonsWithQuantity,
  getPaymentInfo,
  getPaymentType,
  getShipmentFlow,
};
