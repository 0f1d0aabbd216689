import { t } from '@/core/locale';
import type { Reservation } from '@/core/records';
import { formatDate } from '@/helpers/dates';

export const formatBookingTime = ({ bookingDatetime }: Reservation) => formatDate(bookingDatetime, 'LL LT');

/** Formats the number of adults and, if there are any, the number of children. */
export function formatPartySize({ adultPax, childrenPax }: Reservation) {
  const adultsText = t('screens.reservations.item.bookingAdultPax', { count: adultPax ?? 0 });
  if (!childrenPax || childrenPax < 0) return adultsText;
  return `${adultsText} ${t('screens.reservations.item.bookingChildrenPax', { count: childrenPax })}`;
}
