import { AccessibilityInfo, Animated } from 'react-native';
import { subscribeToReducedMotion } from '@/platform/reduced-motion';
import { runReanimatedTimer } from '.';

jest.useFakeTimers();

test('the end is reported once, unless the movement is stopped', () => {
  const value = new Animated.Value(7);
  const seen: number[] = [];
  value.addListener((state) => seen.push(state.value));
  const onFinished = jest.fn();
  runReanimatedTimer(value, { start: 0, end: 100, duration: 200, onFinished });
  jest.advanceTimersByTime(199);
  expect([seen[0], onFinished.mock.calls]).toEqual([0, []]);
  jest.advanceTimersByTime(1);
  expect([seen.at(-1), onFinished.mock.calls]).toEqual([100, [[100]]]);

  const stop = runReanimatedTimer(value, { start: 100, end: 0, duration: 200, onFinished });
  jest.advanceTimersByTime(100);
  stop();
  jest.advanceTimersByTime(500);
  expect(onFinished).toHaveBeenCalledTimes(1);
});

test('the end comes at once while the system asks for less motion', () => {
  subscribeToReducedMotion();
  const listeners = jest.mocked(AccessibilityInfo.addEventListener).mock.calls as unknown[][];
  const change = listeners.find(([name]) => name === 'reduceMotionChanged')?.[1] as (on: boolean) => void;
  const value = new Animated.Value(0);
  const arrivals = [true, false].map((isReduced) => {
    change(isReduced);
    const onFinished = jest.fn();
    runReanimatedTimer(value, { start: 0, end: 1, duration: 300, onFinished });
    jest.advanceTimersByTime(100);
    return onFinished.mock.calls.length;
  });
  expect(arrivals).toEqual([1, 0]);
});
