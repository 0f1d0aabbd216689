/*
 * Slides a gradient over the area that it fills, from one width left of it to one width right of
 * it. The effect animates `place` from -1 to 1, and `onLayout` supplies the width to multiply it
 * by, so the same animation suits any size.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet } from 'react-native';
import { prefersReducedMotion } from '@/platform/reduced-motion';
import { SWEEP, sheenColors } from './sweep';

const START = { x: 0, y: 0 };
const END = { x: 1, y: 0 };

/** The shimmer that sweeps over a skeleton. */
export function Sheen() {
  const [width, setWidth] = useState(0);
  // Starts at -1, so with reduced motion the gradient rests beyond the left edge once the width is
  // known.
  const [place] = useState(() => new Animated.Value(-1));

  useEffect(() => {
    if (prefersReducedMotion()) return;
    const pass = Animated.timing(place, {
      toValue: 1,
      duration: SWEEP,
      easing: Easing.inOut(Easing.ease),
      useNativeDriver: true,
    });
    // The pause passes while the gradient is beyond the right edge, so its jump back to the start
    // isn't seen.
    const passes = Animated.loop(Animated.sequence([pass, Animated.delay(SWEEP)]));
    passes.start();
    return () => passes.stop();
  }, [place]);

  return (
    <Animated.View
      style={[StyleSheet.absoluteFill, { transform: [{ translateX: Animated.multiply(place, width) }] }]}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
    >
      <LinearGradient colors={sheenColors()} start={START} end={END} style={StyleSheet.absoluteFill} />
    </Animated.View>
  );
}
