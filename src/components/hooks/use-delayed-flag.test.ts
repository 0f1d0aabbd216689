import { act, renderHook } from '@testing-library/react-native';
import { useDelayedFlag } from './use-delayed-flag';

jest.useFakeTimers();

test('becomes true after the delay, and restarts the delay after every interruption', () => {
  const { result, rerender } = renderHook((isActive: boolean) => useDelayedFlag(isActive, 500), {
    initialProps: true,
  });
  const advanceTime = (ms: number) => act(() => jest.advanceTimersByTime(ms));
  advanceTime(400);
  rerender(false);
  rerender(true);
  advanceTime(400);
  expect(result.current).toBe(false);
  advanceTime(100);
  expect(result.current).toBe(true);
  rerender(false);
  expect(result.current).toBe(false);
  rerender(true);
  expect(result.current).toBe(false);
});
