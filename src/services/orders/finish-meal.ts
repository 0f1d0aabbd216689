import { isRejectedByServer } from '@/api/error';
import type { RequestScope } from '@/api/scope';
import { clearCartAction } from '@/core/actions';
import { logger } from '@/core/logger';
import type { Navigator } from '@/core/navigator';
import { OrderMethodService } from '@/core/order-method';
import type { Order } from '@/core/records';
import { stateStore } from '@/core/store';
import { trackPlacedOrder } from '../analytics/track-placed-order';
import { resetOrderMethod } from '../cart/auto-apply-order-method';
import { clearBasket } from '../cart/clear-basket';
import { isOrderClosed } from '../payment/order-status';
import { findOrder, findOrderByCart } from './find-order';

/**
 * The error codes for a dine-in cart that is missing, closed, or ordered but not yet assigned to a customer.
 * The code for an unpaid order is not included, because an unpaid order doesn't close the table.
 */
const CLOSED_TABLE_CODES = [404, 21014, 21015];

/** Returns whether a failure means that the meal at the table is over. */
export const isTableClosed = (failure: unknown) =>
  isRejectedByServer(failure) && CLOSED_TABLE_CODES.includes(failure.generalError.code);

/** Returns whether the diner is looking at the bill, or at dishes in the basket. */
function isBillOrBasketFocused() {
  const { app, cart } = stateStore.getState();
  const routeName = app.currentRoute?.routeName;
  return routeName === 'DineInOrderPlaced' || (routeName === 'CartHome' && cart.dineInTotalItems > 0);
}

/** Reports an order to analytics. Loads the order first, because the order list omits its products. */
const loadAndTrackOrder = ({ id, referenceNumber }: Order) =>
  findOrder({ orderId: id, orderReferenceNumber: referenceNumber ?? undefined }).then(
    trackPlacedOrder,
    (failure) => logger.warn('Failed to load an order for analytics', failure),
  );

/**
 * Ends the meal after the table has been closed. Clears the cart and the basket, so that no dishes carry over
 * to the next table. Does nothing if another cart has replaced the closed one. If the order cannot be looked
 * up, throws and keeps the cart and the basket. `closedCartId` is undefined if the cart was already cleared.
 *
 * If the navigator's screen, the bill or a filled basket is focused, opens the diner's order, or the thank-you
 * screen if somebody else has paid. Otherwise, or without a navigator, the current screen stays open, because
 * the customer may have followed a link to it.
 */
export async function finishMeal(
  closedCartId: string | undefined,
  navigator?: Pick<Navigator, 'isFocused' | 'reset'>,
  scope?: RequestScope,
) {
  const { dispatch, getState } = stateStore;
  const getCommerceChannel = () => OrderMethodService.getOrderMethod().commerceChannel;
  const isCurrentCart = () => getState().cart.cartIds[getCommerceChannel()] === closedCartId;
  if (!isCurrentCart()) return;
  const order = closedCartId && (await findOrderByCart(getState().cart.cart.referenceNumber, scope));
  // Check again, because the customer may have opened another table or changed the order method by now.
  if (!isCurrentCart()) return;
  const opensScreen = navigator && (navigator.isFocused() || isBillOrBasketFocused());
  dispatch(clearCartAction(getCommerceChannel()));
  clearBasket();
  const placedOrder = order && !isOrderClosed(order) ? order : undefined;
  if (!opensScreen) {
    // Both screens would reset the order method, and the order's screen would also report the order.
    resetOrderMethod();
    if (placedOrder) void loadAndTrackOrder(placedOrder);
  } else if (placedOrder) {
    navigator.reset('DineInOrderComplete', {
      orderId: placedOrder.id,
      orderReferenceNumber: placedOrder.referenceNumber ?? undefined,
    });
  } else navigator.reset('DineInComplete');
}
