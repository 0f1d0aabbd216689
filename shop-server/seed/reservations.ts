import type { Clock } from '../state/clock';

export interface Reservation {
  id: number;
  userId: number;
  storeId: number;
  adultPax: number;
  childrenPax: number;
  bookingDatetime: Date;
  state: 'pending' | 'fulfilled' | 'canceled';
}

/** Returns the given time on the most recent Sunday (possibly today), but never later than an hour ago. */
function getTimeEarlierThisWeek(clock: Clock, time: string) {
  const sunday = clock.daysFromToday(-clock.now().getDay(), time);
  return new Date(Math.min(sunday.getTime(), clock.minutesFromNow(-60).getTime()));
}

/**
 * Builds the reservations of the sample customer "Every Member": two upcoming, one cancelled, two attended
 * and one missed.
 */
export const buildReservations = (clock: Clock): Reservation[] =>
  (
    [
      [201, 2, 1, clock.daysFromToday(1, '19:30'), 'pending'],
      [202, 4, 0, clock.daysFromToday(5, '12:30'), 'pending'],
      [205, 2, 0, clock.daysFromToday(9, '18:00'), 'canceled'],
      [201, 6, 2, clock.daysFromToday(-12, '19:00'), 'fulfilled'],
      [202, 2, 0, getTimeEarlierThisWeek(clock, '09:00'), 'fulfilled'],
      [203, 3, 0, getTimeEarlierThisWeek(clock, '19:00'), 'pending'],
    ] as const
  ).map(([storeId, adultPax, childrenPax, bookingDatetime, state], index) => ({
    id: index + 1,
    userId: 1,
    storeId,
    adultPax,
    childrenPax,
    bookingDatetime,
    state,
  }));
