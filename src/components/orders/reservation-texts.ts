import { dayjs } from '@/core/dates';
import { t } from '@/core/locale';
import type { Reservation } from '@/core/records';

export const bookingTimeText = ({ bookingDatetime }: Reservation) =>
  bookingDatetime ? dayjs(bookingDatetime).format('LL LT') : '';

/** The adults of a reservation, and its children when there are any. */
export function partyText({ adultPax, childrenPax }: Reservation) {
  const adults = t('screens.reservations.item.bookingAdultPax', { count: adultPax ?? 0 });
  if (!childrenPax || childrenPax < 0) return adults;
  return `${adults} ${t('screens.reservations.item.bookingChildrenPax', { count: childrenPax })}`;
}
