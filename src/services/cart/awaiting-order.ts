import { ALREADY_HANDLED } from '@/core/api-error';
import { navigator } from '@/core/navigator';
import type { Cart } from '@/core/records';
import { isEmpty } from '@/core/trees';
import { alertErrorMessage } from '@/helpers/errors';
import { declineOrder } from './decline-order';

type Answer = 'continue' | 'cancel';

/** Opens one of the dialogs about an order that waits for its payment. Closing it in any way is an answer. */
const ask = (key: 'declineOrderConfirmation' | 'paymentInProgress') =>
  new Promise<Answer>((resolve) => {
    const cancel = () => resolve('cancel');
    const isOpen = navigator.navigate('ModalDialog', {
      key,
      onContinue: () => resolve('continue'),
      onCancel: cancel,
      onRequestClose: cancel,
    });
    if (!isOpen) cancel();
  });

/**
 * A cart with an order that waits for its payment cannot change. Who started that payment may take it back:
 * "success" means that the cart is free again. Fails with `ALREADY_HANDLED` when the shop
 * did not let go of the order, since the customer has been told why.
 */
export async function handleAwaitConfirmOrderAsync(
  order?: Cart['awaitConfirmOrder'],
): Promise<{ state: 'noAwaitConfirmOrder' | 'success' | 'cancelled' }> {
  if (!order || isEmpty(order)) return { state: 'noAwaitConfirmOrder' };
  if (!order.isCheckoutOperator) {
    await ask('paymentInProgress');
    return { state: 'cancelled' };
  }
  if ((await ask('declineOrderConfirmation')) === 'cancel') return { state: 'cancelled' };
  const { isDeclined, failure } = await declineOrder(order);
  if (isDeclined) return { state: 'success' };
  alertErrorMessage(failure);
  throw ALREADY_HANDLED;
}
