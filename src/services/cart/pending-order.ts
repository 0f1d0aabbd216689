import { ALREADY_HANDLED } from '@/core/api-error';
import { isEmpty } from '@/core/json';
import type { Cart } from '@/core/records';
import { alertErrorMessage } from '@/helpers/errors';
import { showDialog } from '@/helpers/show-dialog';
import { findOrderStatus, isOrderClosed, isOrderPlaced } from '../payment/order-status';
import { resumePayment } from '../payment/resume-payment';
import { declineOrder } from './decline-order';

type PendingOrder = NonNullable<Cart['awaitConfirmOrder']>;

/**
 * Declines the order and returns whether the cart is unlocked. If the order has been paid in the meantime,
 * opens the order instead.
 */
async function declinePendingOrder(order: PendingOrder, checkoutType?: string): Promise<boolean> {
  const { isDeclined, failure } = await declineOrder(order);
  // Always check the order status. The server may report success without declining a paid order, and it may
  // have declined the order despite a network error.
  const currentOrder = await findOrderStatus(order, checkoutType);
  if (currentOrder && isOrderPlaced(currentOrder)) return !(await resumePayment(order, checkoutType));
  if (isDeclined || (currentOrder && isOrderClosed(currentOrder))) return true;
  throw failure;
}

/**
 * Asks the customer whether to decline or pay the unpaid order that locks the cart. Only the customer who
 * started the payment can decide. Resolves with "success" if the cart is unlocked, and with "cancelled" if
 * the caller should stop. Shows errors to the customer and then throws `ALREADY_HANDLED`.
 */
export async function handleAwaitConfirmOrderAsync(
  order?: Cart['awaitConfirmOrder'],
  checkoutType?: string,
): Promise<{ state: 'noAwaitConfirmOrder' | 'success' | 'cancelled' }> {
  if (!order || isEmpty(order)) return { state: 'noAwaitConfirmOrder' };
  if (!order.isCheckoutOperator) {
    await showDialog({ key: 'paymentInProgress' });
    return { state: 'cancelled' };
  }
  const answer = await showDialog({ key: 'declineOrderConfirmation', dismissAnswer: 'pay' });
  if (answer === 'cancel') return { state: 'cancelled' };
  try {
    const isCartUnlocked =
      answer === 'pay'
        ? !(await resumePayment(order, checkoutType))
        : await declinePendingOrder(order, checkoutType);
    return { state: isCartUnlocked ? 'success' : 'cancelled' };
  } catch (failure) {
    alertErrorMessage(failure);
    throw ALREADY_HANDLED;
  }
}
