import { AccessibilityInfo, Animated } from 'react-native';
import { subscribeToReducedMotion } from '@/platform/reduced-motion';
import { runReanimatedTimer } from '.';

jest.useFakeTimers();

test('calls onFinished once when the animation ends, but not if it is stopped', () => {
  const value = new Animated.Value(7);
  const positions: number[] = [];
  value.addListener((state) => positions.push(state.value));
  const onFinished = jest.fn();
  runReanimatedTimer(value, { start: 0, end: 100, duration: 200, onFinished });
  jest.advanceTimersByTime(199);
  expect([positions[0], onFinished.mock.calls]).toEqual([0, []]);
  jest.advanceTimersByTime(1);
  expect([positions.at(-1), onFinished.mock.calls]).toEqual([100, [[100]]]);

  const stop = runReanimatedTimer(value, { start: 100, end: 0, duration: 200, onFinished });
  jest.advanceTimersByTime(100);
  stop();
  jest.advanceTimersByTime(500);
  expect(onFinished).toHaveBeenCalledTimes(1);
});

test('skips the animation when reduced motion is on', () => {
  subscribeToReducedMotion();
  const listeners = jest.mocked(AccessibilityInfo.addEventListener).mock.calls as unknown[][];
  const setReducedMotion = listeners.find(([name]) => name === 'reduceMotionChanged')?.[1] as (
    on: boolean,
  ) => void;
  const value = new Animated.Value(0);
  const finishCounts = [true, false].map((isReduced) => {
    setReducedMotion(isReduced);
    const onFinished = jest.fn();
    runReanimatedTimer(value, { start: 0, end: 1, duration: 300, onFinished });
    jest.advanceTimersByTime(100);
    return onFinished.mock.calls.length;
  });
  expect(finishCounts).toEqual([1, 0]);
});
