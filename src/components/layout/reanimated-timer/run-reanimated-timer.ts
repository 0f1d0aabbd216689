import { Animated, Easing, type EasingFunction } from 'react-native';

export interface TimerOptions {
  start: number;
  end: number;
  /** In milliseconds. */
  duration: number;
  easing?: EasingFunction;
  onFinished?: (position: number) => void;
}

/**
 * Moves an animated value from `start` to `end` and reports the end, whether the movement could be seen or not.
 * Gives the function that stops the movement, which then reports nothing.
 */
export function runReanimatedTimer(
  value: Animated.Value,
  { start, end, duration, easing = Easing.inOut(Easing.ease), onFinished }: TimerOptions,
) {
  value.setValue(start);
  // Sizes can be moved too, which the device cannot do by itself.
  const movement = Animated.timing(value, { toValue: end, duration, easing, useNativeDriver: false });
  movement.start();
  // Not the movement's own end, which a browser holds back while its tab is hidden.
  const timer = setTimeout(() => {
    movement.stop();
    value.setValue(end);
    onFinished?.(end);
  }, duration);
  return () => {
    clearTimeout(timer);
    movement.stop();
  };
}
