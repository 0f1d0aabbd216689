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
 * Animates a value from `start` to `end` and then calls `onFinished`, even in a hidden browser tab. Returns a
 * function that stops the animation without calling `onFinished`.
 */
export function runReanimatedTimer(
  value: Animated.Value,
  { start, end, duration, easing = Easing.inOut(Easing.ease), onFinished }: TimerOptions,
) {
  value.setValue(start);
  const effectiveDuration = prefersReducedMotion() ? 0 : duration;
  // Don't use the native driver, because it can't animate layout properties such as the width.
  const animation = Animated.timing(value, {
    toValue: end,
    duration: effectiveDuration,
    easing,
    useNativeDriver: false,
  });
  animation.start();
  // Use a timer, because browsers delay the animation's own callback in hidden tabs.
  const timer = setTimeout(() => {
    animation.stop();
    value.setValue(end);
    onFinished?.(end);
  }, effectiveDuration);
  return () => {
    clearTimeout(timer);
    animation.stop();
  };
}
