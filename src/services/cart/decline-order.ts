import { updateOrderByReferenceNumber } from '@/api/endpoints/orders';
import { logger } from '@/core/logger';
import type { Order } from '@/core/records';

/** Declines an unpaid order. Never throws: if the request fails, the result contains the failure. */
export async function declineOrder({
  referenceNumber,
}: Pick<Order, 'referenceNumber'>): Promise<{ isDeclined: boolean; failure?: unknown }> {
  try {
    await updateOrderByReferenceNumber({ referenceNumber, action: 'decline' });
    return { isDeclined: true };
  } catch (failure) {
    logger.error('Failed to decline an order', failure);
    return { isDeclined: false, failure };
  }
}
