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

/** On the first day of the week, and an hour ago at the latest. */
function earlierThisWeek(clock: Clock, time: string) {
  const sunday = clock.day(-clock.now().getDay(), time);
  return new Date(Math.min(sunday.getTime(), clock.in(-60).getTime()));
}

/** Tables that Every Member has booked: two to come, one called off, one long past, one attended and one missed. */
export const buildReservations = (clock: Clock): Reservation[] =>
  (
    [
      [201, 2, 1, clock.day(1, '19:30'), 'pending'],
      [202, 4, 0, clock.day(5, '12:30'), 'pending'],
      [205, 2, 0, clock.day(9, '18:00'), 'canceled'],
      [201, 6, 2, clock.day(-12, '19:00'), 'fulfilled'],
      [202, 2, 0, earlierThisWeek(clock, '09:00'), 'fulfilled'],
      [203, 3, 0, earlierThisWeek(clock, '19:00'), 'pending'],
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
