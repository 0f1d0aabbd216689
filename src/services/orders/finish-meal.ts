import { isRejectedByServer } from '@/api/error';
import type { RequestScope } from '@/api/scope';
import { clearCartAction } from '@/core/actions';
import type { Navigator } from '@/core/navigator';
import { OrderMethodService } from '@/core/order-method';
import { stateStore } from '@/core/store';
import { clearBasket } from '../cart/clear-basket';
import { isOrderClosed } from '../payment/order-status';
import { findOrderByCart } from './find-order';

/**
 * The error codes for a dine-in cart that is missing, closed, or ordered but not yet assigned to a customer.
 * The code for an unpaid order is not included, because an unpaid order doesn't close the table.
 */
const CLOSED_TABLE_CODES = [404, 21014, 21015];

/** Returns whether a failure means that the meal at the table is over. */
export const isTableClosed = (failure: unknown) =>
  isRejectedByServer(failure) && CLOSED_TABLE_CODES.includes(failure.generalError.code);

/**
 * Opens the diner's order after the table has been closed, or the thank-you screen if somebody else has paid.
 * Clears the cart and the basket, so that no dishes carry over to the next table. If the order cannot be
 * looked up, throws and keeps the cart and the basket.
 */
export async function finishMeal(navigator: Pick<Navigator, 'reset'>, scope?: RequestScope) {
  const { dispatch, getState } = stateStore;
  const { commerceChannel } = OrderMethodService.getOrderMethod();
  const getCartId = () => getState().cart.cartIds[commerceChannel];
  const closedCartId = getCartId();
  const order = await findOrderByCart(getState().cart.cart.referenceNumber, scope);
  // Stop here if the diner has opened another table in the meantime.
  if (getCartId() !== closedCartId) return;
  dispatch(clearCartAction(commerceChannel));
  clearBasket();
  if (order && !isOrderClosed(order)) {
    navigator.reset('DineInOrderComplete', {
      orderId: order.id,
      orderReferenceNumber: order.referenceNumber ?? undefined,
    });
  } else navigator.reset('DineInComplete');
}
