import { useEffect, useRef, useState } from 'react';
import { Animated, Easing } from 'react-native';
import { prefersReducedMotion } from '@/platform/reduced-motion';
import { useLatest } from '@/platform/use-latest';
import type { MovingViewProps } from './types';

/**
 * Animates a view's position, rotation and opacity. Uses `Animated` instead of Reanimated, which would slow
 * down the first screens.
 */
export function MovingView({ pose, initialPose, duration, delay, onEnd, style, ...props }: MovingViewProps) {
  const { opacity = 1, x = 0, y = 0, rotation = 0 } = pose;
  const startPose = initialPose ?? pose;
  const [animatedValues] = useState(() => ({
    opacity: new Animated.Value(startPose.opacity ?? 1),
    x: new Animated.Value(startPose.x ?? 0),
    y: new Animated.Value(startPose.y ?? 0),
    rotation: new Animated.Value(startPose.rotation ?? 0),
  }));
  const shouldSkipAnimationRef = useRef(!initialPose);
  const optionsRef = useLatest({ duration, delay, onEnd });

  useEffect(() => {
    if (shouldSkipAnimationRef.current) {
      shouldSkipAnimationRef.current = false;
      return;
    }
    const effectiveDuration = prefersReducedMotion() ? 0 : optionsRef.current.duration;
    const createAnimation = (value: Animated.Value, toValue: number) =>
      Animated.timing(value, {
        toValue,
        duration: effectiveDuration,
        delay: optionsRef.current.delay,
        easing: Easing.inOut(Easing.ease),
        useNativeDriver: true,
      });
    const animation = Animated.parallel([
      createAnimation(animatedValues.opacity, opacity),
      createAnimation(animatedValues.x, x),
      createAnimation(animatedValues.y, y),
      createAnimation(animatedValues.rotation, rotation),
    ]);
    animation.start(({ finished }) => finished && optionsRef.current.onEnd?.());
    return () => animation.stop();
  }, [animatedValues, opacity, x, y, rotation]);

  const animatedStyle = {
    opacity: animatedValues.opacity,
    transform: [
      { translateX: animatedValues.x },
      { translateY: animatedValues.y },
      {
        rotate: animatedValues.rotation.interpolate({
          inputRange: [0, 360],
          outputRange: ['0deg', '360deg'],
        }),
      },
    ],
  };
  return <Animated.View {...props} style={[style, animatedStyle]} />;
}
