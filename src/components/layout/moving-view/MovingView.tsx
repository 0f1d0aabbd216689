import { useEffect, useRef, useState } from 'react';
import { Animated, Easing } from 'react-native';
import { prefersReducedMotion } from '@/platform/reduced-motion';
import type { MovingViewProps } from './types';

/** Animates position and opacity without Reanimated, which is too heavy for the first screens. */
export function MovingView({ at, from, duration, onEnd, style, ...props }: MovingViewProps) {
  const { opacity = 1, x = 0, y = 0, rotation = 0 } = at;
  const start = from ?? at;
  const [values] = useState(() => ({
    opacity: new Animated.Value(start.opacity ?? 1),
    x: new Animated.Value(start.x ?? 0),
    y: new Animated.Value(start.y ?? 0),
    rotation: new Animated.Value(start.rotation ?? 0),
  }));
  const isAtRest = useRef(!from);
  const latest = useRef({ duration, onEnd });
  latest.current = { duration, onEnd };

  useEffect(() => {
    if (isAtRest.current) {
      isAtRest.current = false;
      return;
    }
    const time = prefersReducedMotion() ? 0 : latest.current.duration;
    const move = (value: Animated.Value, toValue: number) =>
      Animated.timing(value, {
        toValue,
        duration: time,
        easing: Easing.inOut(Easing.ease),
        useNativeDriver: true,
      });
    const movement = Animated.parallel([
      move(values.opacity, opacity),
      move(values.x, x),
      move(values.y, y),
      move(values.rotation, rotation),
    ]);
    movement.start(({ finished }) => finished && latest.current.onEnd?.());
    return () => movement.stop();
  }, [values, opacity, x, y, rotation]);

  const moved = {
    opacity: values.opacity,
    transform: [
      { translateX: values.x },
      { translateY: values.y },
      { rotate: values.rotation.interpolate({ inputRange: [0, 360], outputRange: ['0deg', '360deg'] }) },
    ],
  };
  return <Animated.View {...props} style={[style, moved]} />;
}
