import type { Order } from '@/core/records';
import { track } from './track';

const trackedOrderIds = new Set<number>();

/** Reports an order to analytics, but only once, even if several screens find out that it has been placed. */
export function trackPlacedOrder(order: Order) {
  if (trackedOrderIds.has(order.id)) return;
  trackedOrderIds.add(order.id);
  track('trackCheckoutCompleteOrder', { order });
}
