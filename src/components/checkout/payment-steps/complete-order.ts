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

/** Reports a payment that the server has confirmed with `status`, and opens the completed order. */
export function completePayment(navigator: Navigator, order: Order, status: Order, checkoutType?: string) {
  track('trackCheckoutCompletePayment', { order: { ...order, ...status } });
  navigator.navigate('CheckoutComplete', getCheckoutCompleteParams(order, checkoutType));
}

/** Tells the customer that an order was closed before it was paid. */
export function alertOrderClosed({ state }: Order) {
  // Staff who close a table decline its open payment, and the end of the meal says the rest.
  const isPaidAtTill = state === 'declined' && OrderMethodService.getOrderMethod().commerceType === 'dineIn';
  if (!isPaidAtTill) alertErrorMessage(t('screens.checkoutPayment.orderCancelled'));
}

/** Leaves every step of paying. Beneath a payment that was continued later lies no checkout of its own. */
export function usePaymentExit() {
  const navigator = useNavigator();
  const isContinued = useParentRouteParams('CheckoutPaymentModal') !== undefined;
  return () => {
    navigator.popToTop();
    if (isContinued) rootNavigator.back();
  };
}

/** Leaves the steps of paying without declining the order, which may have been paid. Its page tells of a refusal. */
export function openPendingOrder(navigator: Navigator, order: Order, checkoutType?: string) {
  notifyOrderPlaced();
  navigator.popToTop();
  rootNavigator.navigate('OrderDetail', {
    orderId: order.id,
    checkoutType,
    unsettledAt: Date.now(),
  });
}
