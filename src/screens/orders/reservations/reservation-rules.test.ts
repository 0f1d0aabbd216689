import { sectionTitle, shownState } from './reservation-rules';

// A Wednesday.
beforeAll(() => jest.useFakeTimers({ now: new Date('2026-06-10T12:00') }));
afterAll(() => jest.useRealTimers());

it.each<[unknown, string]>([
  [{ m: 15 }, 'expired'],
  [{ h: 1, minutes: 1 }, 'pending'],
  [[2, 'hours'], 'pending'],
  ['2h', 'pending'],
  ['2 hours', 'pending'],
  ['1M', 'pending'],
  ['1Q', 'pending'],
  ['1m', 'expired'],
  ['2  hours', 'expired'],
  ['120', 'expired'],
])('an hour after the booking, with the grace period %j, it is %s', (period, state) => {
  expect(shownState({ id: 1, state: 'pending', bookingDatetime: '2026-06-10T11:00' }, period)).toBe(state);
});

it('only a pending reservation expires', () => {
  expect(shownState({ id: 1, state: 'fulfilled', bookingDatetime: '2026-06-01T11:00' }, { m: 15 })).toBe(
    'fulfilled',
  );
});

it.each([
  ['2026-06-07T00:00', 'This Week'],
  ['2026-06-13T23:59', 'This Week'],
  ['2026-06-14T00:00', 'June 2026'],
])('%s stands under %s', (bookingDatetime, title) => {
  expect(sectionTitle({ id: 1, bookingDatetime })).toBe(title);
});
