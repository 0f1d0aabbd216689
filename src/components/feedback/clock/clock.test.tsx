/*
 * Checks both clocks and the formatting of the time left against a faked time, which moves only
 * when a test advances it. The expected texts therefore depend on the start time set before each
 * test and on the English translations.
 */
import { act, render, screen } from '@testing-library/react-native';
import { Clock } from './Clock';
import { CountdownClock, formatTimeLeft } from './CountdownClock';

beforeEach(() => jest.useFakeTimers({ now: new Date(2026, 0, 31, 9, 5, 7) }));
afterEach(() => jest.useRealTimers());

/**
 * Runs the due timers inside `act`, so that their state updates are rendered before the next
 * assertion.
 */
const advanceTime = (ms: number) => act(() => jest.advanceTimersByTime(ms));
const getText = () => screen.root.children.join('');

// The cases cover rounding down, zeros after the first non-zero unit, singular and plural, and a
// deadline that has been reached or passed.
test.each([
  [59_999, '59 Seconds'],
  [3_600_000, '1 Hour 0 Minutes 0 Seconds'],
  [90_061_000, '1 Day 1 Hour 1 Minute 1 Second'],
  [0, '0 Seconds'],
  [-61_000, '0 Seconds'],
])('formats %d ms as "%s"', (remaining, time) => expect(formatTimeLeft(remaining).time).toBe(time));

test('falls back to the default text if a custom unit key has no translation', () => {
  // 108,000,000 ms are 30 hours, which split into 1 day and 6 hours.
  expect(formatTimeLeft(108_000_000)).toMatchObject({ days: 1, hours: 6, humanized: 'in a day' });
  expect(formatTimeLeft(5000, { seconds: 'screens.couponTokenDetail.countdown.seconds' }).time).toBe(
    '5 Seconds',
  );
});

test('updates the time only while the clock is active', () => {
  const { rerender } = render(<Clock />);
  expect(getText()).toBe('31/01/2026 09:05:07');
  advanceTime(5000);
  expect(getText()).toBe('31/01/2026 09:05:07');
  rerender(<Clock active format="ss" />);
  advanceTime(1000);
  // 7 + 5 + 1 seconds: the tick reads the time anew, so the 5 seconds spent inactive are included.
  expect(getText()).toBe('13');
});

test('updates the countdown immediately when the deadline changes', () => {
  const keys = {
    default: 'screens.couponTokenDetail.countdown.default',
    exceeded: 'screens.couponTokenDetail.countdown.exceeded',
  };
  const { rerender } = render(<CountdownClock active deadline={Date.now() + 2000} translationKeys={keys} />);
  expect(getText()).toBe('QR code will expire in a few seconds');
  advanceTime(2000);
  // Exactly 0 ms are left here, which already counts as passed.
  expect(getText()).toBe('QR code expired');
  rerender(<CountdownClock active deadline={Date.now() + 3_600_000} translationKeys={keys} />);
  expect(getText()).toBe('QR code will expire in an hour');
  rerender(<CountdownClock active deadline="soon" translationKeys={keys} />);
  expect(getText()).toBe('QR code expired');
});
