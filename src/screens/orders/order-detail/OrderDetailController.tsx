import { useEffect, useRef } from 'react';
import { updateOrderByReferenceNumber } from '@/api/endpoints/orders';
import { startPoll } from '@/api/poll';
import { newRequestScope, type RequestScope, useRequestScope } from '@/api/scope';
import { notifyOwnedCouponsChanged } from '@/components/coupons/owned-coupons';
import { useRecordAction } from '@/components/hooks/action';
import { useRequest } from '@/components/hooks/request';
import { useIsForeground, useOnForeground } from '@/components/hooks/use-foreground';
import { connectHandleBackButtonView } from '@/components/layout/screen-wrappers';
import { notifyOrderPlaced } from '@/components/orders/placed-orders';
import { useIsFocused, useNavigator } from '@/core/navigator';
import { OrderMethodService } from '@/core/order-method';
import type { Order, Store } from '@/core/records';
import { SystemSettingService } from '@/core/settings';
import { alertErrorMessage } from '@/helpers/errors';
import { showConfirmDialog } from '@/helpers/show-dialog';
import { reloadMember, reloadMemberIfPointsChanged } from '@/services/account/user-actions';
import { track } from '@/services/analytics/track';
import { clearOrderedCart } from '@/services/cart/ordered-cart';
import { findOrder } from '@/services/orders/find-order';
import { getPaymentError, isAwaitingPayment, isOrderOpen } from '@/services/payment/order-status';
import { OrderDetailView, type OrderDetailViewProps } from './OrderDetailView';
import { hasReturnableLines, toCancelledOrder } from './order-content';

/** Checks every five seconds, for one minute, whether the payment has been confirmed. */
const CONFIRMATION_POLL = { interval: 5000, maxAttempts: 12 };

interface OrderDetailControllerProps {
  orderId?: number | string;
  orderReferenceNumber?: string;
  checkoutType?: string;
  changedAt?: number;
  unsettledAt?: number;
  /** Whether the screen concludes a checkout. It then thanks the customer and blocks the back button. */
  isCheckoutComplete: boolean;
  stores: readonly Store[];
}

const ViewWithBackHandler = connectHandleBackButtonView<
  OrderDetailViewProps & { handleBackButtonOnPress?: () => void }
>(OrderDetailView);

/**
 * Returns the payment error if the customer has just come back from a failed payment. Only wallets link to an
 * order by its UUID. Some of them use the same URL for paid and failed payments, so the payment state
 * decides. Ignores orders that are no longer open, because the customer may have switched to cash in the
 * meantime.
 */
function findPaymentError(order: Order, orderId?: number | string, unsettledAt?: number) {
  const isBackFromPayment = unsettledAt || (order.uuid && order.uuid === orderId);
  return isBackFromPayment && isOrderOpen(order) && order.paymentState === 'payment_failed'
    ? getPaymentError(order)
    : undefined;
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
  const checkoutProgress = useRef<{ trackedOrderId?: number; hasNotified?: boolean }>({}).current;
  const loadOrder = (requestScope: RequestScope) => findOrder(orderParams, requestScope);
  const request = useRequest(loadOrder, {
    query: [orderParams, changedAt, unsettledAt],
    onData(order) {
      if (!isCheckoutComplete || checkoutProgress.trackedOrderId === order.id) return;
      checkoutProgress.trackedOrderId = order.id;
      track('trackCheckoutCompleteOrder', { order });
      reloadMemberIfPointsChanged(order);
      // Keep the cart after a membership purchase, which uses a separate cart.
      if (checkoutType !== 'membership') clearOrderedCart(order);
    },
  });

  useEffect(() => {
    if (!isCheckoutComplete || checkoutProgress.hasNotified) return;
    checkoutProgress.hasNotified = true;
    notifyOrderPlaced();
    // Refresh open coupon lists, because the order may have used some of the coupons.
    notifyOwnedCouponsChanged();
    // The purchase changes the customer's rank and points.
    if (checkoutType === 'membership') reloadMember();
  }, [isCheckoutComplete, checkoutType, checkoutProgress]);

  const isFocused = useIsFocused();
  // Poll only while this screen is focused. Elsewhere, the customer may retry the payment, and an alert about
  // the failed first attempt would be misleading.
  const shouldPoll = isFocused && request.data !== undefined && isAwaitingPayment(request.data);
  const { revalidate, setData } = request;
  const isForeground = useIsForeground();
  // Customers lock their phone while they wait, and look again to see whether the order is ready.
  useOnForeground(() => {
    if (isFocused && request.data) void revalidate();
  });
  useEffect(() => {
    // Poll for another minute each time the app returns to the foreground.
    if (!shouldPoll || !isForeground) return;
    const ownerScope = newRequestScope();
    startPoll({
      ownerScope,
      ...CONFIRMATION_POLL,
      check: () => revalidate().then(() => undefined),
      onResult() {},
    });
    return () => {
      ownerScope.close();
      // Setting the data cancels a running request.
      setData((order) => order);
    };
  }, [shouldPoll, isForeground, revalidate, setData]);

  // The payment may have failed while another screen was focused. Reload the order before showing the error,
  // because the customer may have paid since.
  const isOutdatedRef = useRef(false);
  useEffect(() => {
    const paymentError = request.data && findPaymentError(request.data, orderParams.orderId, unsettledAt);
    if (paymentError === undefined) return;
    if (!isFocused) {
      isOutdatedRef.current = true;
      return;
    }
    if (isOutdatedRef.current) {
      isOutdatedRef.current = false;
      void revalidate();
      return;
    }
    // For dine-in orders, the home screen asks the customer about the pending payment.
    const isDineIn = OrderMethodService.getOrderMethod().commerceType === 'dineIn';
    const paymentRoute = isDineIn ? 'ShopHome' : 'CartHome';
    navigator.replace(checkoutType === 'membership' ? 'CustomerRanks' : paymentRoute);
    alertErrorMessage(paymentError);
  }, [request.data, orderParams.orderId, unsettledAt, isFocused, checkoutType, navigator, revalidate]);

  const [cancelOrder, isCancelling] = useRecordAction(
    async (order: Order) => {
      await updateOrderByReferenceNumber({ action: 'cancel', referenceNumber: order.referenceNumber });
      reloadMemberIfPointsChanged(order);
      request.setData(await loadOrder(scope).catch(() => toCancelledOrder(order)));
    },
    async () => {
      const order = await loadOrder(scope);
      request.setData(order);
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
  if (request.status === 'loading' || isCancelling)
    return <ViewWithBackHandler {...commonProps} status="loading" />;
  if (request.status === 'failed') {
    return (
      <ViewWithBackHandler
        {...commonProps}
        status="failed"
        failure={request.failure}
        onRetry={request.reload}
      />
    );
  }

  const order = request.data;
  const onReturnRequest = () =>
    navigator.navigate('ReturnRequest', {
      orderId: order.id,
      shipments: order.shipments ?? [],
      currencyCode: order.currencyCode,
      onRefreshOrder: request.refresh,
    });
  const canCancel = SystemSettingService.get('order.allow_customer_cancel', false) && order.canCancelOrder;
  return (
    <ViewWithBackHandler
      {...commonProps}
      status="ready"
      order={order}
      stores={stores}
      refreshing={request.refreshing}
      onRefresh={request.refresh}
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
