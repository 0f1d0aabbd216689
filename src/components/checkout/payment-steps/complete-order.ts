import { notifyOrderPlaced } from '@/components/orders/placed-orders';
import {
  type Navigator,
  navigator as rootNavigator,
  useEnclosingParams,
  useNavigator,
} from '@/core/navigator';
import type { Order } from '@/core/records';
import { track } from '@/services/analytics/track';

export const completeParams = (order: Order, checkoutType?: string) => ({
  orderId: order.id,
  orderReferenceNumber: order.referenceNumber ?? undefined,
  checkoutType,
});

/** Reports a payment that the server has confirmed with `status`, and opens the completed order. */
export function completePayment(navigator: Navigator, order: Order, status: Order, checkoutType?: string) {
  track('trackCheckoutCompletePayment', { order: { ...order, ...status } });
  navigator.navigate('CheckoutComplete', completeParams(order, checkoutType));
}

/** Leaves every step of paying. Beneath a payment that was continued later lies no checkout of its own. */
export function usePaymentExit() {
  const navigator = useNavigator();
  const isContinued = useEnclosingParams('CheckoutPaymentModal') !== undefined;
  return () => {
    navigator.popToTop();
    if (isContinued) rootNavigator.back();
  };
}

/** Leaves the steps of paying without declining the order, which may have been paid. */
export function openUnsettledOrder(navigator: Navigator, order: Order) {
  notifyOrderPlaced();
  navigator.popToTop();
  rootNavigator.navigate('OrderDetail', { orderId: order.id });
}
