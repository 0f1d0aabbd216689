import { fetchOrderStatus } from '@/api/endpoints/orders';
import { startPoll } from '@/api/poll';
import { newRequestScope } from '@/api/scope';
import { withTimeout } from '@/api/with-timeout';
import { isUnauthorized } from '@/core/api-error';
import { t } from '@/core/locale';
import type { Order } from '@/core/records';
import { serverNow, toShopTime } from '@/core/shop-clock';
import { compareAmounts, getFirstAmount, isAmount } from '@/helpers/decimal';
import { declineOrder } from '../cart/decline-order';

/** Milliseconds that customers wait for an order's status, or until an order has been declined. */
export const ORDER_REQUEST_TIMEOUT = 3000;

/** Hours in which customers can pay for a new order even if its delivery or take-away time has passed. */
const PAYMENT_GRACE_PERIOD = 1;

/** Returns whether the order has been paid, or reserved for later payment. */
export const isOrderPlaced = ({ paymentState, state }: Order) =>
  paymentState === 'payment_paid' || state === 'reserved';

export const isOrderClosed = ({ state }: Order) => state === 'declined' || state === 'cancelled';

/** Returns whether the order can still be paid. This is also true after a failed payment. */
export const isOrderOpen = ({ state }: Order) => state === 'pending' || state === 'hold';

/** Returns whether the latest payment has failed, but the order can still be paid. */
export const isOpenAfterFailedPayment = (order: Order) =>
  order.paymentState === 'payment_failed' && isOrderOpen(order);

/**
 * Returns whether the payment is still pending. This can be true even after the customer has paid, because
 * some wallets confirm a payment only when the customer returns to the app.
 */
export const isAwaitingPayment = (order: Order) =>
  order.paymentState === 'payment_pending' && isOrderOpen(order);

/**
 * Returns the error messages of the latest payment. Falls back to a default message if the server doesn't
 * send a list. If the list is empty, returns an empty string, so no error is shown.
 */
export const getPaymentError = (order: Order) =>
  (order.paymentRequests?.[0]?.errorMessages ?? [t('ui.alert.defaultError')]).join('\n');

/**
 * Returns whether the customer has to check out again, because the order's delivery or take-away time has
 * passed. Customers always have an hour to pay. After that, orders that a restaurant delivers immediately
 * expire too, because the restaurant may have closed since then.
 */
export function isTooLateToPay({ createdAt, cartMeta, shipments }: Order): boolean {
  const now = toShopTime(serverNow(), createdAt);
  if (!toShopTime(createdAt).add(PAYMENT_GRACE_PERIOD, 'hour').isBefore(now)) return false;
  const { proposedDeliveryDate, proposedDeliveryTime, pickupStore, deliveryAddress } = shipments?.[0] ?? {};
  if (cartMeta?.takeAwayTime) return toShopTime(cartMeta.takeAwayTime, createdAt).isBefore(now);
  if (proposedDeliveryDate)
    return toShopTime(`${proposedDeliveryDate} ${proposedDeliveryTime?.toTime ?? '23:59'}`).isBefore(now);
  return Boolean(pickupStore && deliveryAddress);
}

interface CheckOrderStatusOptions {
  order: Pick<Order, 'id'>;
  initState?: string;
  interval?: number;
  success?: ((order: Order, paymentState: Order['paymentState']) => void) | null;
  /** Called when the session has expired. Polling stops too, because guests can't access the order. */
  onSessionExpired?: (failure: unknown) => void;
  type?: string | null;
}

let stopCurrentPoll = () => {};

/**
 * Polls an order until its payment has an outcome. Stops the polling that an earlier call has started.
 * Returns a function that stops the polling.
 */
export function checkOrderStatus({
  order: { id },
  initState = 'payment_pending',
  interval = 5000,
  success,
  onSessionExpired,
  type,
}: CheckOrderStatusOptions): () => void {
  stopCurrentPoll();
  stopCurrentPoll = startPoll<Order>({
    ownerScope: newRequestScope(),
    interval,
    async check(scope) {
      const { order } = await fetchOrderStatus({ id, type }, scope);
      return order.paymentState !== initState || order.state === 'reserved' || isOrderClosed(order)
        ? order
        : undefined;
    },
    onResult: (order) => success?.(order, order.paymentState),
    isFatal: isUnauthorized,
    onFailure: onSessionExpired,
  });
  return stopCurrentPoll;
}

/** Fetches the order's current status. Returns `undefined` if the request fails or takes too long. */
export const findOrderStatus = (
  { id }: Pick<Order, 'id'>,
  type?: string | null,
): Promise<Order | undefined> =>
  withTimeout(ORDER_REQUEST_TIMEOUT, fetchOrderStatus({ id, type }, newRequestScope())).then(
    ({ order }) => order,
    () => undefined,
  );

/** Fetches the order's current status. Returns the order if it has been placed, and `undefined` otherwise. */
export async function findPlacedOrder(order: Pick<Order, 'id'>, type?: string | null) {
  const currentOrder = await findOrderStatus(order, type);
  return currentOrder && isOrderPlaced(currentOrder) ? currentOrder : undefined;
}

/**
 * Declines the order before the customer leaves the payment screen. If the server is slow, stops waiting
 * without cancelling the request.
 */
export const declineOrderBeforeLeaving = (order: Order) =>
  withTimeout(ORDER_REQUEST_TIMEOUT, declineOrder(order)).catch(() => {});

/** Returns the total price of an order or cart, or `undefined` if it is unknown. */
export const getTotalPrice = ({ priceDetails: prices }: Pick<Order, 'priceDetails'>) =>
  getFirstAmount(prices?.totalPrice, prices?.orderTotalPrice, prices?.cartTotalPrice);

/** Returns whether there is nothing to pay. An unknown total price does not count as zero. */
export const isFreeOfCharge = (record: Pick<Order, 'priceDetails'>) =>
  isAmount(getTotalPrice(record)) && compareAmounts(getTotalPrice(record), 0) <= 0;

export const needsNoPayment = (order: Order) => isFreeOfCharge(order) || isOrderPlaced(order);
