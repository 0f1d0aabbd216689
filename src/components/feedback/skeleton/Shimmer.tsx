/*
 * Covers its parent with a gradient and moves it from left to right in an endless loop. The effect
 * animates `position`, which counts in widths, while `onLayout` measures the width. Their product
 * is the offset, so a width of 200 moves the gradient from -200 to 200.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet } from 'react-native';
import { prefersReducedMotion } from '@/platform/reduced-motion';
import { getShimmerColors, SWEEP_DURATION } from './shimmer-style';

/**
 * The equal `y` values make the gradient run horizontally.
 */
const GRADIENT_START = { x: 0, y: 0 };
const GRADIENT_END = { x: 1, y: 0 };

/** Animates a highlight that sweeps across a skeleton. */
export function Shimmer() {
  const [width, setWidth] = useState(0);
  // Kept in state, so that a render, such as the one after `onLayout`, reuses the value and
  // doesn't restart the effect.
  const [position] = useState(() => new Animated.Value(-1));

  useEffect(() => {
    if (prefersReducedMotion()) return;
    const sweepAnimation = Animated.timing(position, {
      toValue: 1,
      duration: SWEEP_DURATION,
      easing: Easing.inOut(Easing.ease),
      useNativeDriver: true,
    });
    // One cycle lasts 1400 ms: a sweep of 700 ms and an equal delay, during which the highlight is
    // out of view on the right.
    const animation = Animated.loop(Animated.sequence([sweepAnimation, Animated.delay(SWEEP_DURATION)]));
    animation.start();
    return () => animation.stop();
  }, [position]);

  return (
    <Animated.View
      style={[StyleSheet.absoluteFill, { transform: [{ translateX: Animated.multiply(position, width) }] }]}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
    >
      <LinearGradient
        colors={getShimmerColors()}
        start={GRADIENT_START}
        end={GRADIENT_END}
        style={StyleSheet.absoluteFill}
      />
    </Animated.View>
  );
}
