import { getDisplayState, getSectionTitle } from './reservation-rules';

// Set the clock to a Wednesday, because the section titles depend on the current week.
beforeAll(() => jest.useFakeTimers({ now: new Date('2026-06-10T12:00') }));
afterAll(() => jest.useRealTimers());

it.each<[string, unknown]>([
  ['expired', { m: 15 }],
  ['pending', { h: 1, minutes: 1 }],
  ['pending', [2, 'hours']],
  ['pending', '2h'],
  ['pending', '2 hours'],
  ['pending', '1M'],
  ['pending', '1Q'],
  ['expired', '1m'],
  ['expired', '2  hours'],
  ['expired', '120'],
])('returns "%s" an hour after the booking time if the grace period is %j', (state, period) => {
  expect(getDisplayState({ id: 1, state: 'pending', bookingDatetime: '2026-06-10T11:00' }, period)).toBe(
    state,
  );
});

it('keeps the state of a fulfilled reservation after the grace period', () => {
  expect(getDisplayState({ id: 1, state: 'fulfilled', bookingDatetime: '2026-06-01T11:00' }, { m: 15 })).toBe(
    'fulfilled',
  );
});

it.each([
  ['2026-06-07T00:00', 'This Week'],
  ['2026-06-13T23:59', 'This Week'],
  ['2026-06-14T00:00', 'June 2026'],
])('groups a booking at %s under "%s"', (bookingDatetime, title) => {
  expect(getSectionTitle({ id: 1, bookingDatetime })).toBe(title);
});
