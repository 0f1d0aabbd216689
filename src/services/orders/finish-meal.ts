import { isRejectedByServer } from '@/api/error';
import type { RequestScope } from '@/api/scope';
import { clearCartAction } from '@/core/actions';
import type { Navigator } from '@/core/navigator';
import { OrderMethodService } from '@/core/order-method';
import { stateStore } from '@/core/store';
import { clearBasket } from '../cart/clear-basket';
import { isOrderClosed } from '../payment/order-status';
import { findOrderByCart } from './completed-order';

/** Not found, left to be claimed, or closed. A cart that waits for a payment is still the table's. */
const CLOSED = [404, 21014, 21015];

/** Whether a failure says that the meal of a table's cart is over. */
export const isTableClosed = (failure: unknown) =>
  isRejectedByServer(failure) && CLOSED.includes(failure.generalError.code);

/**
 * Leads the diner of a closed table to the order or, when somebody else has paid, to the farewell. Cart and basket
 * end with the meal, so that no dish follows the diner to the next table. Fails, and keeps both, when nobody can
 * tell about the order.
 */
export async function finishMeal(navigator: Pick<Navigator, 'reset'>, scope?: RequestScope) {
  const { dispatch, getState } = stateStore;
  const { commerceChannel } = OrderMethodService.getOrderMethod();
  const cartId = () => getState().cart.cartIds[commerceChannel];
  const closedId = cartId();
  const order = await findOrderByCart(getState().cart.cart.referenceNumber, scope);
  // The diner may have opened another table meanwhile.
  if (cartId() !== closedId) return;
  dispatch(clearCartAction(commerceChannel));
  clearBasket();
  if (order && !isOrderClosed(order)) {
    navigator.reset('DineInOrderComplete', {
      orderId: order.id,
      orderReferenceNumber: order.referenceNumber ?? undefined,
    });
  } else navigator.reset('DineInComplete');
}
