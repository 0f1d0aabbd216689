import { notifyOrderPlaced } from '@/components/orders/placed-orders';
import { t } from '@/core/locale';
import {
  type Navigator,
  navigator as rootNavigator,
  useNavigator,
  useParentRouteParams,
} from '@/core/navigator';
import { OrderMethodService } from '@/core/order-method';
import type { Order } from '@/core/records';
import { alertErrorMessage } from '@/helpers/errors';
import { track } from '@/services/analytics/track';

export const getCheckoutCompleteParams = (order: Order, checkoutType?: string) => ({
  orderId: order.id,
  orderReferenceNumber: order.referenceNumber ?? undefined,
  checkoutType,
});

/** Tracks a payment that the server has confirmed, and opens the confirmation screen of the order. */
export function completePayment(
  navigator: Navigator,
  order: Order,
  confirmedOrder: Order,
  checkoutType?: string,
) {
  track('trackCheckoutCompletePayment', { order: { ...order, ...confirmedOrder } });
  navigator.navigate('CheckoutComplete', getCheckoutCompleteParams(order, checkoutType));
}

/** Alerts the customer that the order was cancelled before it was paid. */
export function alertOrderCancelled({ state }: Order) {
  // Staff decline the pending payment when they close a table. Skip the alert, since the checkout screen then
  // shows that the meal has ended.
  const isClosedByStaff =
    state === 'declined' && OrderMethodService.getOrderMethod().commerceType === 'dineIn';
  if (!isClosedByStaff) alertErrorMessage(t('screens.checkoutPayment.orderCancelled'));
}

/**
 * Returns a function that closes all payment screens. A payment that was continued later has no checkout
 * below it, so its modal is closed too.
 */
export function usePaymentExit() {
  const navigator = useNavigator();
  const isContinuedPayment = useParentRouteParams('CheckoutPaymentModal') !== undefined;
  return () => {
    navigator.popToTop();
    if (isContinuedPayment) rootNavigator.back();
  };
}

/**
 * Closes the payment screens and opens the order, which shows whether the payment has failed. Doesn't decline
 * the order, because it may have been paid.
 */
export function openPendingOrder(navigator: Navigator, order: Order, checkoutType?: string) {
  notifyOrderPlaced();
  navigator.popToTop();
  rootNavigator.navigate('OrderDetail', {
    orderId: order.id,
    checkoutType,
    unsettledAt: Date.now(),
  });
}
