import { Animated, Easing, type EasingFunction } from 'react-native';
import { prefersReducedMotion } from '@/platform/reduced-motion';

export interface TimerOptions {
  start: number;
  end: number;
  /** In milliseconds. */
  duration: number;
  easing?: EasingFunction;
  onFinished?: (position: number) => void;
}

/**
 * Animates a value from `start` to `end` and calls `onFinished`, also in a hidden tab. Returns a function that
 * stops the animation without that call.
 */
export function runReanimatedTimer(
  value: Animated.Value,
  { start, end, duration, easing = Easing.inOut(Easing.ease), onFinished }: TimerOptions,
) {
  value.setValue(start);
  const time = prefersReducedMotion() ? 0 : duration;
  // The native driver cannot animate sizes.
  const movement = Animated.timing(value, { toValue: end, duration: time, easing, useNativeDriver: false });
  movement.start();
  // A timer, because a hidden browser tab delays the animation's own callback.
  const timer = setTimeout(() => {
    movement.stop();
    value.setValue(end);
    onFinished?.(end);
  }, time);
  return () => {
    clearTimeout(timer);
    movement.stop();
  };
}
