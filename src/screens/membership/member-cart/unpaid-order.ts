import { fetchOrders } from '@/api/endpoints/orders';
import type { RequestScope } from '@/api/scope';
import type { Order, Sku } from '@/core/records';
import { isOrderOpen } from '@/services/payment/order-status';

const INCLUDES = ['order_line_properties', 'order_line_properties.sku', 'order_lines.sku'].join(',');

/**
 * Finds an unpaid order for this membership. Such an order exists if the customer closed the app before
 * paying.
 */
export async function findUnpaidOrder(membershipSku?: Pick<Sku, 'id'>, scope?: RequestScope) {
  const { orders } = await fetchOrders({ includes: INCLUDES }, scope);
  const hasMembershipSku = ({ orderLineProperties, orderLines }: Order) =>
    [...(orderLineProperties ?? []), ...(orderLines ?? [])].some(({ sku }) => sku?.id === membershipSku?.id);
  return orders.find((order) => isOrderOpen(order) && hasMembershipSku(order));
}
