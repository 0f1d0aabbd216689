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

/** Tables that Every Member has booked: two to come, one that was called off, one past. */
export const buildReservations = (clock: Clock): Reservation[] =>
  (
    [
      [201, 2, 1, clock.day(1, '19:30'), 'pending'],
      [202, 4, 0, clock.day(5, '12:30'), 'pending'],
      [205, 2, 0, clock.day(9, '18:00'), 'canceled'],
      [201, 6, 2, clock.day(-12, '19:00'), 'fulfilled'],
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
