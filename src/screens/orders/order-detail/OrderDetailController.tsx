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
import { findOrder } from '@/services/orders/completed-order';
import { getPaymentError, isAwaitingPayment, isOrderOpen } from '@/services/payment/order-status';
import { OrderDetailView, type OrderDetailViewProps } from './OrderDetailView';
import { asCancelled, hasReturnableLines } from './order-content';

/** How often and how long the screen looks whether a payment has been confirmed. */
const CONFIRMATION = { interval: 5000, maxAttempts: 12 };

interface OrderDetailControllerProps {
  orderId?: number | string;
  orderReferenceNumber?: string;
  checkoutType?: string;
  changedAt?: number;
  unsettledAt?: number;
  /** The screen ends a checkout: it thanks the customer, and nothing leads back. */
  isCheckoutComplete: boolean;
  stores: readonly Store[];
}

const ViewWithBack = connectHandleBackButtonView<
  OrderDetailViewProps & { handleBackButtonOnPress?: () => void }
>(OrderDetailView);

/**
 * Why the payment was refused from which the customer comes back. Only wallets name an order by its uuid, and some
 * return to one URL whether they have paid or refused. An order that is no longer open has nothing left to pay: it may
 * have been placed since to be paid in cash.
 */
function refusalOnReturn(order: Order, orderId?: number | string, unsettledAt?: number) {
  const isReturn = unsettledAt || (order.uuid && order.uuid === orderId);
  return isReturn && isOrderOpen(order) && order.paymentState === 'payment_failed'
    ? getPaymentError(order)
    : undefined;
}

export function OrderDetailController({
  checkoutType,
  changedAt,
  unsettledAt,
  isCheckoutComplete,
  stores,
  ...wanted
}: OrderDetailControllerProps) {
  const navigator = useNavigator();
  const scope = useRequestScope();
  const done = useRef<{ orderId?: number; isReset?: boolean }>({}).current;
  const load = (requests: RequestScope) => findOrder(wanted, requests);
  const request = useRequest(load, {
    query: [wanted, changedAt, unsettledAt],
    onData(order) {
      if (!isCheckoutComplete || done.orderId === order.id) return;
      done.orderId = order.id;
      track('trackCheckoutCompleteOrder', { order });
      reloadMemberIfPointsChanged(order);
      // A membership is bought with a cart of its own.
      if (checkoutType !== 'membership') clearOrderedCart(order);
    },
  });

  useEffect(() => {
    if (!isCheckoutComplete || done.isReset) return;
    done.isReset = true;
    notifyOrderPlaced();
    // The order may have used coupons that an open list still shows.
    notifyOwnedCouponsChanged();
    // It changes the customer's rank and points.
    if (checkoutType === 'membership') reloadMember();
  }, [isCheckoutComplete, checkoutType, done]);

  const isFocused = useIsFocused();
  // Elsewhere the customer may pay after a refusal, and must not hear of it afterwards.
  const isAwaited = isFocused && request.data !== undefined && isAwaitingPayment(request.data);
  const { revalidate, setData } = request;
  const isInFront = useIsForeground();
  // Customers lock their phone while they wait, and look again to see whether the order is ready.
  useOnForeground(() => {
    if (isFocused && request.data) void revalidate();
  });
  useEffect(() => {
    // Each return to the foreground begins a new minute.
    if (!isAwaited || !isInFront) return;
    const ownerScope = newRequestScope();
    startPoll({
      ownerScope,
      ...CONFIRMATION,
      check: () => revalidate().then(() => undefined),
      onResult() {},
    });
    return () => {
      ownerScope.close();
      // Drops a running request.
      setData((order) => order);
    };
  }, [isAwaited, isInFront, revalidate, setData]);

  // A refusal may have come while the customer was elsewhere, where the order may have been paid since.
  const isOutdated = useRef(false);
  useEffect(() => {
    const refusal = request.data && refusalOnReturn(request.data, wanted.orderId, unsettledAt);
    if (refusal === undefined) return;
    if (!isFocused) {
      isOutdated.current = true;
      return;
    }
    if (isOutdated.current) {
      isOutdated.current = false;
      void revalidate();
      return;
    }
    // At a table the landing page asks about the open payment.
    const isAtTable = OrderMethodService.getOrderMethod().commerceType === 'dineIn';
    const payableAt = isAtTable ? 'ShopHome' : 'CartHome';
    navigator.replace(checkoutType === 'membership' ? 'CustomerRanks' : payableAt);
    alertErrorMessage(refusal);
  }, [request.data, wanted.orderId, unsettledAt, isFocused, checkoutType, navigator, revalidate]);

  const [cancelOrder, isCancelling] = useRecordAction(
    async (order: Order) => {
      await updateOrderByReferenceNumber({ action: 'cancel', referenceNumber: order.referenceNumber });
      reloadMemberIfPointsChanged(order);
      request.setData(await load(scope).catch(() => asCancelled(order)));
    },
    async () => {
      const order = await load(scope);
      request.setData(order);
      return order.state === 'cancelled';
    },
  );

  async function onPressCancelOrder(order: Order) {
    if (await showConfirmDialog('screens.orderDetail.modalDialog.cancelOrder', {}, navigator))
      await cancelOrder(order);
  }

  const frame = {
    isCheckoutComplete,
    handleBackButtonOnPress: isCheckoutComplete ? () => {} : undefined,
    onPressContinue: () => navigator.reset('ShopHome'),
    onPressViewOrders: () => navigator.reset('OrdersHome'),
  };
  if (request.status === 'loading' || isCancelling) return <ViewWithBack {...frame} status="loading" />;
  if (request.status === 'failed') {
    return <ViewWithBack {...frame} status="failed" failure={request.failure} onRetry={request.reload} />;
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
    <ViewWithBack
      {...frame}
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
