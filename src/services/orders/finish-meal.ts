import { isRejectedByServer } from '@/api/error';
import type { RequestScope } from '@/api/scope';
import { clearCartAction } from '@/core/actions';
import { logger } from '@/core/logger';
import { navigator } from '@/core/navigator';
import { OrderMethodService } from '@/core/order-method';
import type { Order } from '@/core/records';
import { shopNow, toShopTime } from '@/core/shop-clock';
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

/** Hours after which the home page no longer opens the order of a meal. */
const MAX_ORDER_AGE = 3;
const viewedOrderIds = new Set<number>();

/** Prevents the home page from opening an order that the diner has already seen, until the app restarts. */
export const markOrderAsViewed = ({ id }: Order) => void viewedOrderIds.add(id);

/** Returns whether the diner expects to see how the meal has ended. */
function shouldShowOutcome(order?: Order) {
  const { app, cart } = stateStore.getState();
  switch (app.currentRoute?.routeName) {
    case 'ShopHome':
    case 'SearchHome':
    case 'DineInOrderPlaced':
      return true;
    case 'CartHome':
      return cart.dineInTotalItems > 0;
    // Diners who have paid in the app may be on the home page before they know whether the payment worked.
    case 'Home':
      return (
        order?.isCheckoutOperator === true &&
        !viewedOrderIds.has(order.id) &&
        shopNow().diff(toShopTime(order.createdAt), 'hour') < MAX_ORDER_AGE
      );
    default:
      return false;
  }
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
 * If the focused screen belongs to the meal, opens the diner's order, or the thank-you screen if there is none.
 * The home page only opens an order that the diner has just paid for in the app. All other screens stay open,
 * because the customer may have followed a link to them.
 */
export async function finishMeal(closedCartId: string | undefined, scope?: RequestScope) {
  const { dispatch, getState } = stateStore;
  const getCommerceChannel = () => OrderMethodService.getOrderMethod().commerceChannel;
  const isCurrentCart = () => getState().cart.cartIds[getCommerceChannel()] === closedCartId;
  if (!isCurrentCart()) return;
  // Always wait, even without a cart. If the focused screen has just opened, `currentRoute` is still outdated.
  const order = await (closedCartId
    ? findOrderByCart(getState().cart.cart.referenceNumber, scope)
    : undefined);
  // Check again, because the customer may have opened another table or changed the order method by now.
  if (!isCurrentCart()) return;
  const placedOrder = order && !isOrderClosed(order) ? order : undefined;
  const opensScreen = shouldShowOutcome(placedOrder);
  dispatch(clearCartAction(getCommerceChannel()));
  clearBasket();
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
