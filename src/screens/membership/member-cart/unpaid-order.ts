import { fetchOrders } from '@/api/endpoints/orders';
import type { RequestScope } from '@/api/scope';
import type { Order, Sku } from '@/core/records';
import { isOrderOpen } from '@/services/payment/order-status';

const INCLUDES = ['order_line_properties', 'order_line_properties.sku', 'order_lines.sku'].join(',');

/** The customer's open order for the same membership, left unpaid when the application was closed or reloaded. */
export async function findUnpaidOrder(wanted?: Pick<Sku, 'id'>, scope?: RequestScope) {
  const { orders } = await fetchOrders({ includes: INCLUDES }, scope);
  const holdsIt = ({ orderLineProperties, orderLines }: Order) =>
    [...(orderLineProperties ?? []), ...(orderLines ?? [])].some(({ sku }) => sku?.id === wanted?.id);
  return orders.find((order) => isOrderOpen(order) && holdsIt(order));
}
