import { t } from '@/core/locale';
import type { Order } from '@/core/records';
import { shopNow, toShopTime } from '@/core/shop-clock';
import { formatDate } from '@/helpers/dates';
import { convertItemsToSectionList } from '@/helpers/lists';

const placedAt = (order: Order) => order.computedCreatedAt || order.createdAt;

/** Date and time in one line; empty for an order without them. */
export function orderTimeText(order: Order) {
  const [date, time] = [formatDate(placedAt(order), 'LL'), formatDate(placedAt(order), 'LT')];
  return date && t('screens.orders.orderDateTime', { date, time });
}

const isToday = (order: Order) => toShopTime(placedAt(order)).valueOf() >= shopNow().startOf('day').valueOf();

/** Today's orders, then one section for each month. */
export const orderSections = (orders: readonly Order[]) =>
  convertItemsToSectionList<Order, { isPresent: boolean }>({
    items: orders,
    sectionTitle: (order) =>
      isToday(order)
        ? t('screens.orders.sectionHeader.present')
        : formatDate(placedAt(order), t('screens.orders.sectionHeader.dateFormat')),
    sectionProps: (order) => ({ isPresent: isToday(order) }),
  });

const STATE_TYPES = {
  declined: 'danger',
  cancelled: 'danger',
  completed: 'success',
  paid: 'success',
  paymentPending: 'warning',
  pending: 'warning',
  waitingForApproval: 'warning',
} as const;

function statusCode(order: Order): keyof typeof STATE_TYPES | undefined {
  const isUnpaid = order.paymentState === 'payment_pending';
  if (order.declinedAt) return 'declined';
  if (order.cancelledAt) return 'cancelled';
  if (order.completedAt) return 'completed';
  if (order.holdAt && isUnpaid) return 'paymentPending';
  if (order.reservedAt && isUnpaid) return 'pending';
  if (order.state === 'waiting_for_approval') return 'waitingForApproval';
  if (order.confirmedAt && order.paymentState === 'payment_paid') return 'paid';
  return order.state === 'pending' ? 'pending' : undefined;
}

export function orderStatus(order: Order) {
  const code = statusCode(order);
  return (
    code && { code, orderStateType: STATE_TYPES[code], text: t(`screens.orders.statusLabelText.${code}`) }
  );
}

export function orderThumbnail({ shipments }: Order) {
  const { orderLines, orderLineProperties } = shipments?.[0] ?? {};
  return [orderLines, orderLineProperties]
    .map((lines) => lines?.[0]?.colorOption?.images?.[0]?.versions?.mobileSmall)
    .find(Boolean);
}
