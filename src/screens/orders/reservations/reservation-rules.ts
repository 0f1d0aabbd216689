import { dayjs } from '@/core/dates';
import { isRecord } from '@/core/json';
import { t } from '@/core/locale';
import type { Reservation } from '@/core/records';
import { serverNow, shopNow, toShopTime } from '@/core/shop-clock';
import { formatDate } from '@/helpers/dates';

const DURATION_UNITS = {
  y: 'year',
  Q: 'quarter',
  M: 'month',
  w: 'week',
  d: 'day',
  h: 'hour',
  m: 'minute',
  s: 'second',
  ms: 'millisecond',
};

function addDuration(time: dayjs.Dayjs, amount: unknown, unitName: unknown) {
  const unit = Object.entries(DURATION_UNITS).find(([short, long]) =>
    [short, long, `${long}s`].includes(String(unitName)),
  )?.[1];
  if (!unit || !Number(amount)) return time;
  // Add quarters as months, because Day.js needs a plugin for quarters.
  return unit === 'quarter'
    ? time.add(3 * Number(amount), 'month')
    : time.add(Number(amount), unit as dayjs.ManipulateType);
}

/**
 * Returns when the grace period after the booking time ends. The theme sets the grace period as `{ h: 2 }`,
 * `[2, "hours"]` or `"2h"`. With any other format, there is no grace period.
 */
export function getGracePeriodEnd(bookingTime: dayjs.Dayjs, period: unknown): dayjs.Dayjs {
  if (Array.isArray(period)) return addDuration(bookingTime, period[0], period[1]);
  if (isRecord(period))
    return Object.entries(period).reduce(
      (time, [unit, amount]) => addDuration(time, amount, unit),
      bookingTime,
    );
  const [, amount, unit] = /^(\d+) ?([a-zA-Z]+)$/.exec(String(period)) ?? [];
  return addDuration(bookingTime, amount, unit);
}

/** Returns the reservation's state, or "expired" if it is still pending after its grace period. */
export function getDisplayState({ state, bookingDatetime }: Reservation, gracePeriod: unknown) {
  const isGracePeriodOver =
    bookingDatetime && getGracePeriodEnd(dayjs(bookingDatetime), gracePeriod).isBefore(serverNow());
  return state === 'pending' && isGracePeriodOver ? 'expired' : state;
}

export function getSectionTitle({ bookingDatetime }: Reservation) {
  const bookingTime = toShopTime(bookingDatetime);
  return bookingTime.isSame(shopNow(), 'week')
    ? t('screens.reservations.sectionHeader.thisWeek')
    : formatDate(bookingDatetime, t('screens.reservations.sectionHeader.dateFormat'));
}
