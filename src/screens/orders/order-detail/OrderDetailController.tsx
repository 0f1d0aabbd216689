import { useEffect, useRef } from 'react';
import { updateOrderByReferenceNumber } from '@/api/endpoints/orders';
import { startPoll } from '@/api/poll';
import { type RequestScope, useRequestScope } from '@/api/scope';
import { notifyOwnedCouponsChanged } from '@/components/coupons/owned-coupons';
import { useRecordAction } from '@/components/hooks/action';
import { useRequest } from '@/components/hooks/request';
import { useIsForeground, useOnReturn } from '@/components/hooks/use-foreground';
import { connectHandleBackButtonView } from '@/components/layout/screen-wrappers';
import { notifyOrderPlaced } from '@/components/orders/order-placed-signal';
import { useIsFocused, useNavigator } from '@/core/navigator';
import { OrderMethodService } from '@/core/order-method';
import type { Order, Store } from '@/core/records';
import { SystemSettingService } from '@/core/settings';
import { alertErrorMessage } from '@/helpers/errors';
import { showConfirmDialog } from '@/helpers/show-dialog';
import { reloadMember, reloadMemberIfPointsChanged } from '@/services/account/user-actions';
import { trackPlacedOrder } from '@/services/analytics/track-placed-order';
import { clearOrderedCart } from '@/services/cart/ordered-cart';
import { findOrder } from '@/services/orders/find-order';
import { markOrderAsViewed } from '@/services/orders/finish-meal';
import {
  getPaymentError,
  isAwaitingPayment,
  isOpenAfterFailedPayment,
  isOrderPlaced,
} from '@/services/payment/order-status';
import { OrderDetailView, type OrderDetailViewProps } from './OrderDetailView';
import { hasReturnableLines, toCancelledOrder } from './order-content';

/** Polls for the payment confirmation every five seconds, for one minute. */
const PAYMENT_POLL_OPTIONS = { interval: 5000, maxAttempts: 12 };

interface OrderDetailControllerProps {
  orderId?: number | string;
  orderReferenceNumber?: string;
  checkoutType?: string;
  changedAt?: number;
  unsettledAt?: number;
  /**
   * Whether the screen is the last step of a checkout. If so, it shows a thank-you message and disables the
   * back button.
   */
  isCheckoutComplete: boolean;
  stores: readonly Store[];
}

const ViewWithBackHandler = connectHandleBackButtonView<
  OrderDetailViewProps & { handleBackButtonOnPress?: () => void }
>(OrderDetailView);

/**
 * Returns whether the customer has just returned from a failed payment. Only payment wallets open an order by
 * its UUID. Some of them do this even after a successful payment, so the payment state has to match too.
 * Returns false if the order is no longer pending, because the customer may have switched to cash in the
 * meantime.
 */
function hasReturnedFromFailedPayment(order: Order, orderId?: number | string, unsettledAt?: number) {
  const hasReturnedFromPayment =
    unsettledAt !== undefined || (orderId !== undefined && orderId === order.uuid);
  return hasReturnedFromPayment && isOpenAfterFailedPayment(order);
}

export function OrderDetailController({
  checkoutType,
  changedAt,
  unsettledAt,
  isCheckoutComplete,
  stores,
  ...orderParams
}: OrderDetailControllerProps) {
  const navigator = useNavigator();
  const scope = useRequestScope();
  const checkoutProgress = useRef<{ trackedOrderId?: number; hasNotifiedOrderPlaced?: boolean }>({}).current;
  const isFocused = useIsFocused();
  /**
   * Whether the customer can see this screen. If not, ignore the payment's state until they return, because
   * they may be paying on another screen or in another app.
   */
  const isVisible = useIsForeground() && isFocused;

  function handlePaymentOutcome(order: Order) {
    if (isOrderPlaced(order)) return markOrderAsViewed(order);
    if (!hasReturnedFromFailedPayment(order, orderParams.orderId, unsettledAt)) return;
    // For dine-in orders, open the home screen, which asks the customer about the pending payment.
    const isDineIn = OrderMethodService.getOrderMethod().commerceType === 'dineIn';
    const paymentRoute = isDineIn ? 'ShopHome' : 'CartHome';
    navigator.replace(checkoutType === 'membership' ? 'CustomerRanks' : paymentRoute);
    alertErrorMessage(getPaymentError(order));
  }

  const loadOrder = (requestScope: RequestScope) => findOrder(orderParams, requestScope);
  const orderRequest = useRequest(loadOrder, {
    query: [orderParams, changedAt, unsettledAt],
    onData(order) {
      if (isVisible) handlePaymentOutcome(order);
      if (!isCheckoutComplete || checkoutProgress.trackedOrderId === order.id) return;
      checkoutProgress.trackedOrderId = order.id;
      trackPlacedOrder(order);
      reloadMemberIfPointsChanged(order);
      // Keep the shopping cart after a membership purchase, which uses a separate cart.
      if (checkoutType !== 'membership') clearOrderedCart(order);
    },
  });

  useEffect(() => {
    if (!isCheckoutComplete || checkoutProgress.hasNotifiedOrderPlaced) return;
    checkoutProgress.hasNotifiedOrderPlaced = true;
    notifyOrderPlaced();
    // Refresh the coupon lists on other screens, because the order may have used some of the coupons.
    notifyOwnedCouponsChanged();
    // Reload the customer, because a membership purchase changes their rank and points.
    if (checkoutType === 'membership') reloadMember();
  }, [isCheckoutComplete, checkoutType, checkoutProgress]);

  const { data, revalidate } = orderRequest;
  // Refresh the order when the customer returns, because they may have paid for it in the meantime. Customers
  // also lock their phone while they wait, and then check whether the order is ready.
  useOnReturn(revalidate, { includesOtherScreens: true });
  const shouldPoll = isVisible && data !== undefined && isAwaitingPayment(data);
  useEffect(() => {
    if (!shouldPoll) return;
    return startPoll({
      ownerScope: scope,
      ...PAYMENT_POLL_OPTIONS,
      // Never return a result, because the poll ends when `shouldPoll` becomes false.
      check: () => revalidate().then(() => undefined),
      onResult() {},
    });
  }, [shouldPoll, scope, revalidate]);

  const [cancelOrder, isCancelling] = useRecordAction(
    async (order: Order) => {
      await updateOrderByReferenceNumber({ action: 'cancel', referenceNumber: order.referenceNumber });
      reloadMemberIfPointsChanged(order);
      orderRequest.setData(await loadOrder(scope).catch(() => toCancelledOrder(order)));
    },
    async () => {
      const order = await loadOrder(scope);
      orderRequest.setData(order);
      return order.state === 'cancelled';
    },
  );

  async function onPressCancelOrder(order: Order) {
    if (await showConfirmDialog('screens.orderDetail.modalDialog.cancelOrder', {}, navigator))
      await cancelOrder(order);
  }

  const commonProps = {
    isCheckoutComplete,
    handleBackButtonOnPress: isCheckoutComplete ? () => {} : undefined,
    onPressContinue: () => navigator.reset('ShopHome'),
    onPressViewOrders: () => navigator.reset('OrdersHome'),
  };
  if (orderRequest.status === 'loading' || isCancelling)
    return <ViewWithBackHandler {...commonProps} status="loading" />;
  if (orderRequest.status === 'failed') {
    return (
      <ViewWithBackHandler
        {...commonProps}
        status="failed"
        failure={orderRequest.failure}
        onRetry={orderRequest.reload}
      />
    );
  }

  const order = orderRequest.data;
  const onReturnRequest = () =>
    navigator.navigate('ReturnRequest', {
      orderId: order.id,
      shipments: order.shipments ?? [],
      returnRequests: order.returnRequests,
      currencyCode: order.currencyCode,
      onRefreshOrder: orderRequest.refresh,
    });
  const canCancel = SystemSettingService.get('order.allow_customer_cancel', false) && order.canCancelOrder;
  return (
    <ViewWithBackHandler
      {...commonProps}
      status="ready"
      order={order}
      stores={stores}
      refreshing={orderRequest.refreshing}
      onRefresh={orderRequest.refresh}
      onPressCancelOrder={canCancel ? () => onPressCancelOrder(order) : undefined}
      onReturnRequest={hasReturnableLines(order) ? onReturnRequest : undefined}
      onReturnDetail={
        order.returnRequests?.length
          ? () => navigator.navigate('ReturnDetail', { orderId: order.id, order })
          : undefined
      }
    />
  );
}
