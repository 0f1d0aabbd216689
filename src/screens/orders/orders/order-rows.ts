import { t } from '@/core/locale';
import type { Order } from '@/core/records';
import { shopNow, toShopTime } from '@/core/shop-clock';
import { formatDate } from '@/helpers/dates';
import { convertItemsToSectionList } from '@/helpers/lists';
import { isOpenAfterFailedPayment } from '@/services/payment/order-status';

const getOrderTime = (order: Order) => order.computedCreatedAt || order.createdAt;

/** Formats the order's date and time. Returns an empty string if the order has no date. */
export function formatOrderTime(order: Order) {
  const [date, time] = [formatDate(getOrderTime(order), 'LL'), formatDate(getOrderTime(order), 'LT')];
  return date && t('screens.orders.orderDateTime', { date, time });
}

const wasPlacedToday = (order: Order) =>
  toShopTime(getOrderTime(order)).valueOf() >= shopNow().startOf('day').valueOf();

/** Groups the orders into a section for today and one for each month. */
export const toOrderSections = (orders: readonly Order[]) =>
  convertItemsToSectionList<Order, { isPresent: boolean }>({
    items: orders,
    sectionTitle: (order) =>
      wasPlacedToday(order)
        ? t('screens.orders.sectionHeader.present')
        : formatDate(getOrderTime(order), t('screens.orders.sectionHeader.dateFormat')),
    sectionProps: (order) => ({ isPresent: wasPlacedToday(order) }),
  });

const STATUS_TYPES = {
  declined: 'danger',
  cancelled: 'danger',
  completed: 'success',
  paid: 'success',
  paymentPending: 'warning',
  pending: 'warning',
  waitingForApproval: 'warning',
} as const;

function getStatusCode(order: Order): keyof typeof STATUS_TYPES | undefined {
  const isPaymentPending = order.paymentState === 'payment_pending';
  if (order.declinedAt) return 'declined';
  if (order.cancelledAt) return 'cancelled';
  if (order.completedAt) return 'completed';
  if (isOpenAfterFailedPayment(order)) return 'paymentPending';
  if (order.holdAt && isPaymentPending) return 'paymentPending';
  if (order.reservedAt && isPaymentPending) return 'pending';
  if (order.state === 'waiting_for_approval') return 'waitingForApproval';
  if (order.confirmedAt && order.paymentState === 'payment_paid') return 'paid';
  return order.state === 'pending' ? 'pending' : undefined;
}

export function getOrderStatus(order: Order) {
  const statusCode = getStatusCode(order);
  return (
    statusCode && {
      code: statusCode,
      orderStateType: STATUS_TYPES[statusCode],
      text: t(`screens.orders.statusLabelText.${statusCode}`),
    }
  );
}

export function getOrderThumbnail({ shipments }: Order) {
  const { orderLines, orderLineProperties } = shipments?.[0] ?? {};
  return [orderLines, orderLineProperties]
    .map((lines) => lines?.[0]?.colorOption?.images?.[0]?.versions?.mobileSmall)
    .find(Boolean);
}
