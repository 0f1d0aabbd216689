import { ALREADY_HANDLED } from '@/core/api-error';
import type { Cart } from '@/core/records';
import { isEmpty } from '@/core/trees';
import { askDialog } from '@/helpers/ask-dialog';
import { alertErrorMessage } from '@/helpers/errors';
import { declineOrder } from './decline-order';

/**
 * A cart cannot change while its order awaits payment. The customer who started that payment may decline the
 * order: "success" means that the cart is free again. Fails with `ALREADY_HANDLED` when the decline fails,
 * since the customer has been told why.
 */
export async function handleAwaitConfirmOrderAsync(
  order?: Cart['awaitConfirmOrder'],
): Promise<{ state: 'noAwaitConfirmOrder' | 'success' | 'cancelled' }> {
  if (!order || isEmpty(order)) return { state: 'noAwaitConfirmOrder' };
  if (!order.isCheckoutOperator) {
    await askDialog({ key: 'paymentInProgress' });
    return { state: 'cancelled' };
  }
  if ((await askDialog({ key: 'declineOrderConfirmation' })) === 'cancel') return { state: 'cancelled' };
  const { isDeclined, failure } = await declineOrder(order);
  if (isDeclined) return { state: 'success' };
  alertErrorMessage(failure);
  throw ALREADY_HANDLED;
}
