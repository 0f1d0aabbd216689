import { notifyOrderPlaced } from '@/components/orders/order-placed-signal';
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

/** Tracks a confirmed payment, and opens the order's confirmation screen. */
export function completePayment(
  navigator: Navigator,
  order: Order,
  confirmedOrder: Order,
  checkoutType?: string,
) {
  track('trackCheckoutCompletePayment', { order: { ...order, ...confirmedOrder } });
  navigator.navigate('CheckoutComplete', getCheckoutCompleteParams(order, checkoutType));
}

/** Alerts the customer that the order was cancelled before the payment. */
export function alertOrderCancelled({ state }: Order) {
  // Skip the alert if staff have closed the table, which also declines the pending order. The checkout screen
  // then shows that the meal has ended.
  const isTableClosedByStaff =
    state === 'declined' && OrderMethodService.getOrderMethod().commerceType === 'dineIn';
  if (!isTableClosedByStaff) alertErrorMessage(t('screens.checkoutPayment.orderCancelled'));
}

/**
 * Returns a function that closes all payment screens. If the customer resumed an earlier payment, the
 * function also closes the payment modal, because there is no checkout screen below.
 */
export function usePaymentExit() {
  const navigator = useNavigator();
  const isResumedPayment = useParentRouteParams('CheckoutPaymentModal') !== undefined;
  return () => {
    navigator.popToTop();
    if (isResumedPayment) rootNavigator.back();
  };
}

/**
 * Closes the payment screens and opens the order's details, which show the payment's outcome. Leaves the
 * order pending, because the payment may have succeeded.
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
