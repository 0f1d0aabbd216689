import type { Cart, Order, Store } from '@/core/records';
import { type OrderRow, OrderService } from '@/services/orders/order-service';
import { getShipmentDescription } from '@/services/orders/shipment-description';

export interface OrderSection {
  key: string;
  /** HTML that describes the shipment. Undefined for the fees. */
  description?: string;
  rows: OrderRow[];
}

/** Returns a section for each shipment and one for the fees. Omits sections without rows. */
export function getOrderSections(order: Order, cart: Cart, stores: readonly Store[]): OrderSection[] {
  const shipmentSections = (order.shipments ?? []).map((shipment, index) => ({
    // Don't use the shipment's ID, which changes when the order replaces its preview. The images would reload.
    key: `shipment ${index}`,
    description: getShipmentDescription(shipment, { order, cart, stores }),
    rows: OrderService.getShipmentItems(shipment),
  }));
  const feesSection = { key: 'fees', rows: OrderService.getOrderOthers(order.priceDetails) };
  return [...shipmentSections, feesSection].filter(({ rows }) => rows.length > 0);
}
