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

function add(time: dayjs.Dayjs, amount: unknown, name: unknown) {
  const unit = Object.entries(UNITS).find(([short, long]) =>
    [short, long, `${long}s`].includes(String(name)),
  )?.[1];
  if (!unit || !Number(amount)) return time;
  // The date library knows quarters only through a plugin.
  return unit === 'quarter'
    ? time.add(3 * Number(amount), 'month')
    : time.add(Number(amount), unit as dayjs.ManipulateType);
}

/** The theme gives the period as `{ h: 2 }`, `[2, "hours"]` or `"2h"`; anything else is no time at all. */
export function graceEnd(bookedAt: dayjs.Dayjs, period: unknown): dayjs.Dayjs {
  if (Array.isArray(period)) return add(bookedAt, period[0], period[1]);
  if (isRecord(period))
    return Object.entries(period).reduce((time, [unit, amount]) => add(time, amount, unit), bookedAt);
  const [, amount, unit] = /^(\d+) ?([a-zA-Z]+)$/.exec(String(period)) ?? [];
  return add(bookedAt, amount, unit);
}

/** A pending reservation counts as expired once its grace period has passed. */
export function shownState({ state, bookingDatetime }: Reservation, gracePeriod: unknown) {
  const hasLapsed = bookingDatetime && graceEnd(dayjs(bookingDatetime), gracePeriod).isBefore(serverNow());
  return state === 'pending' && hasLapsed ? 'expired' : state;
}

export function sectionTitle({ bookingDatetime }: Reservation) {
  const bookedAt = toShopTime(bookingDatetime);
  return bookedAt.isSame(shopNow(), 'week')
    ? t('screens.reservations.sectionHeader.thisWeek')
    : formatDate(bookingDatetime, t('screens.reservations.sectionHeader.dateFormat'));
}
