import { fetchOrderStatus } from '@/api/endpoints/orders';
import { startPoll } from '@/api/poll';
import { newRequestScope, type RequestScope } from '@/api/scope';
import { withTimeout } from '@/api/with-timeout';
import { isUnauthorized } from '@/core/api-error';
import { t } from '@/core/locale';
import type { Order } from '@/core/records';
import { compareAmounts, getFirstAmount, isAmount } from '@/helpers/decimal';
import { declineOrder } from '../cart/decline-order';

/** A customer who wants to leave is not kept waiting for longer. */
const LEAVING_TIMEOUT = 3000;

/** Paid, or reserved for a payment that comes later. */
export const isOrderPlaced = ({ paymentState, state }: Order) =>
  paymentState === 'payment_paid' || state === 'reserved';

export const isOrderClosed = ({ state }: Order) => state === 'declined' || state === 'cancelled';

/** Not settled yet: its payment may still be to come, or have been refused. */
export const isOrderOpen = ({ state }: Order) => state === 'pending' || state === 'hold';

/** Neither paid nor refused yet: a wallet may confirm its payment only after the customer has come back. */
export const isAwaitingPayment = (order: Order) =>
  order.paymentState === 'payment_pending' && isOrderOpen(order);

/** Why the latest payment failed. An empty list of reasons gives the empty text, which is not shown. */
export const getPaymentError = (order: Order) =>
  (order.paymentRequests?.[0]?.errorMessages ?? [t('ui.alert.defaultError')]).join('\n');

interface StatusCheck {
  order: Pick<Order, 'id'>;
  /** The run ends when this scope closes. */
  ownerScope?: RequestScope;
  initState?: string;
  interval?: number;
  success?: ((order: Order, paymentState: Order['paymentState']) => void) | null;
  /** The run ends then too: the server tells a guest nothing. */
  onSessionExpired?: (failure: unknown) => void;
  type?: string | null;
}

let stopCurrentRun = () => {};

/** Polls an order until its payment has an outcome. A new poll replaces the previous one. */
export function checkOrderStatus({
  order: { id },
  ownerScope = newRequestScope(),
  initState = 'payment_pending',
  interval = 5000,
  success,
  onSessionExpired,
  type,
}: StatusCheck) {
  stopCurrentRun();
  stopCurrentRun = startPoll<Order>({
    ownerScope,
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
}

/** The order's status at this moment; nothing when nobody can tell. */
export const findOrderStatus = (
  { id }: Pick<Order, 'id'>,
  type?: string | null,
): Promise<Order | undefined> =>
  withTimeout(LEAVING_TIMEOUT, fetchOrderStatus({ id, type }, newRequestScope())).then(
    ({ order }) => order,
    () => undefined,
  );

/** The order's status if it has been paid since the last poll. */
export async function findPlacedOrder(order: Pick<Order, 'id'>, type?: string | null) {
  const status = await findOrderStatus(order, type);
  return status && isOrderPlaced(status) ? status : undefined;
}

/** Waits briefly for the decline, which goes on in the background when the server is slow. */
export const declineBeforeLeaving = (order: Order) =>
  withTimeout(LEAVING_TIMEOUT, declineOrder(order)).catch(() => {});

/** The total of an order or a cart, as far as it is known. */
export const getTotal = ({ priceDetails: prices }: Pick<Order, 'priceDetails'>) =>
  getFirstAmount(prices?.totalPrice, prices?.orderTotalPrice, prices?.cartTotalPrice);

/** An unknown total is not a total of zero. */
export const isFreeOfCharge = (record: Pick<Order, 'priceDetails'>) =>
  isAmount(getTotal(record)) && compareAmounts(getTotal(record), 0) <= 0;

export const needsNoPayment = (order: Order) => isFreeOfCharge(order) || isOrderPlaced(order);
