import { ALREADY_HANDLED } from '@/core/api-error';
import { isEmpty } from '@/core/json';
import type { Cart } from '@/core/records';
import { alertErrorMessage } from '@/helpers/errors';
import { showDialog } from '@/helpers/show-dialog';
import { continuePayment } from '../payment/continue-payment';
import { findOrderStatus, isOrderClosed, isOrderPlaced } from '../payment/order-status';
import { declineOrder } from './decline-order';

type AwaitingOrder = NonNullable<Cart['awaitConfirmOrder']>;

/** Tells whether the cart is free again. A payment that has gone through meanwhile is shown instead. */
async function takeBack(order: AwaitingOrder, checkoutType?: string): Promise<boolean> {
  const { isDeclined, failure } = await declineOrder(order);
  // A server may leave a paid order as it is without a word, and a lost reply does not mean a refusal.
  const status = await findOrderStatus(order, checkoutType);
  if (status && isOrderPlaced(status)) return !(await continuePayment(order, checkoutType));
  if (isDeclined || (status && isOrderClosed(status))) return true;
  throw failure;
}

/**
 * A cart cannot change while its order awaits payment. The customer who started that payment may decline the
 * order or go on paying: "success" means that the cart is free again, "cancelled" that there is nothing more to
 * do here. Fails with `ALREADY_HANDLED` after an error, since the customer has been told why.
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
    const isFree =
      answer === 'pay' ? !(await continuePayment(order, checkoutType)) : await takeBack(order, checkoutType);
    return { state: isFree ? 'success' : 'cancelled' };
  } catch (failure) {
    alertErrorMessage(failure);
    throw ALREADY_HANDLED;
  }
}
