import { t } from '@/core/locale';
import type { Order } from '@/core/records';
import { shopNow, shopTime } from '@/core/shop-clock';
import { convertItemsToSectionList } from '@/helpers/lists';

export const orderTime = (order: Order) => shopTime(order.computedCreatedAt || order.createdAt);

const isToday = (order: Order) => !orderTime(order).isBefore(shopNow().startOf('day'));

/** Today's orders, then one section for each month. */
export const orderSections = (orders: readonly Order[]) =>
  convertItemsToSectionList<Order, { isPresent: boolean }>({
    items: orders,
    sectionTitle: (order) =>
      isToday(order)
        ? t('screens.orders.sectionHeader.present')
        : orderTime(order).format(t('screens.orders.sectionHeader.dateFormat')),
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
