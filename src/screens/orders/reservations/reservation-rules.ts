import { dayjs } from '@/core/dates';
import { isRecord } from '@/core/json';
import { t } from '@/core/locale';
import type { Reservation } from '@/core/records';
import { serverNow, shopNow, toShopTime } from '@/core/shop-clock';
import { formatDate } from '@/helpers/dates';

const UNITS = {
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
  const unit = Object.entries(UNITS).find(([short, long]) =>
    [short, long, `${long}s`].includes(String(unitName)),
  )?.[1];
  if (!unit || !Number(amount)) return time;
  // Add quarters as months, because Day.js only supports quarters with a plugin.
  return unit === 'quarter'
    ? time.add(3 * Number(amount), 'month')
    : time.add(Number(amount), unit as dayjs.ManipulateType);
}

/**
 * Returns the end of the grace period. The theme sets the period as `{ h: 2 }`, `[2, "hours"]` or `"2h"`.
 * With any other format, there is no grace period.
 */
export function getGracePeriodEnd(bookedAt: dayjs.Dayjs, period: unknown): dayjs.Dayjs {
  if (Array.isArray(period)) return addDuration(bookedAt, period[0], period[1]);
  if (isRecord(period))
    return Object.entries(period).reduce((time, [unit, amount]) => addDuration(time, amount, unit), bookedAt);
  const [, amount, unit] = /^(\d+) ?([a-zA-Z]+)$/.exec(String(period)) ?? [];
  return addDuration(bookedAt, amount, unit);
}

/** Returns the reservation's state, or "expired" if it is still pending after its grace period. */
export function getDisplayState({ state, bookingDatetime }: Reservation, gracePeriod: unknown) {
  const isGracePeriodOver =
    bookingDatetime && getGracePeriodEnd(dayjs(bookingDatetime), gracePeriod).isBefore(serverNow());
  return state === 'pending' && isGracePeriodOver ? 'expired' : state;
}

export function getSectionTitle({ bookingDatetime }: Reservation) {
  const bookedAt = toShopTime(bookingDatetime);
  return bookedAt.isSame(shopNow(), 'week')
    ? t('screens.reservations.sectionHeader.thisWeek')
    : formatDate(bookingDatetime, t('screens.reservations.sectionHeader.dateFormat'));
}
