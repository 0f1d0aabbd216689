import type { Cart, Order, Store } from '@/core/records';
import { type OrderRow, OrderService } from '@/services/orders/order-service';
import { getShipmentDescription } from '@/services/orders/shipment-description';

export interface OrderSection {
  key: string;
  /** HTML about a shipment; the section of the fees has none. */
  description?: string;
  rows: OrderRow[];
}

/** One section for each shipment, then the fees; those without rows are left out. */
export function orderSections(order: Order, cart: Cart, stores: readonly Store[]): OrderSection[] {
  const shipments = (order.shipments ?? []).map((shipment) => ({
    key: String(shipment.uuid ?? shipment.id),
    description: getShipmentDescription(shipment, { order, cart, stores }),
    rows: OrderService.getShipmentItems(shipment),
  }));
  const fees = { key: 'fees', rows: OrderService.getOrderOthers(order.priceDetails) };
  return [...shipments, fees].filter(({ rows }) => rows.length > 0);
}
