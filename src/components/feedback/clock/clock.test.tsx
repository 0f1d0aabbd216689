import { act, render, screen } from '@testing-library/react-native';
import { Clock } from './Clock';
import { CountdownClock, timeLeft } from './CountdownClock';

beforeEach(() => jest.useFakeTimers({ now: new Date(2026, 0, 31, 9, 5, 7) }));
afterEach(() => jest.useRealTimers());

const pass = (ms: number) => act(() => jest.advanceTimersByTime(ms));
const text = () => screen.root.children.join('');

test.each([
  [59_999, '59 Seconds'],
  [3_600_000, '1 Hour 0 Minutes 0 Seconds'],
  [90_061_000, '1 Day 1 Hour 1 Minute 1 Second'],
  [0, '0 Seconds'],
  [-61_000, '0 Seconds'],
])('%d ms leave "%s"', (remaining, time) => expect(timeLeft(remaining).time).toBe(time));

test('unit keys without a text fall back to the standard ones', () => {
  expect(timeLeft(108_000_000)).toMatchObject({ days: 1, hours: 6, humanized: 'in a day' });
  expect(timeLeft(5000, { seconds: 'screens.couponTokenDetail.countdown.seconds' }).time).toBe('5 Seconds');
});

test('a clock ticks while it is active', () => {
  const { rerender } = render(<Clock />);
  expect(text()).toBe('31/01/2026 09:05:07');
  pass(5000);
  expect(text()).toBe('31/01/2026 09:05:07');
  rerender(<Clock active format="ss" />);
  pass(1000);
  expect(text()).toBe('13');
});

test('a countdown follows its deadline, a renewed one at once', () => {
  const keys = {
    default: 'screens.couponTokenDetail.countdown.default',
    exceeded: 'screens.couponTokenDetail.countdown.exceeded',
  };
  const { rerender } = render(<CountdownClock active deadline={Date.now() + 2000} translationKeys={keys} />);
  expect(text()).toBe('QR code will expire in a few seconds');
  pass(2000);
  expect(text()).toBe('QR code expired');
  rerender(<CountdownClock active deadline={Date.now() + 3_600_000} translationKeys={keys} />);
  expect(text()).toBe('QR code will expire in an hour');
  rerender(<CountdownClock active deadline="soon" translationKeys={keys} />);
  expect(text()).toBe('QR code expired');
});
