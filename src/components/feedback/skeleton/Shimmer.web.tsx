import { useEffect, useRef } from 'react';
import { StyleSheet, View, type ViewInstance } from 'react-native';
import { prefersReducedMotion } from '@/platform/reduced-motion';
import { getShimmerColors, SWEEP_DURATION } from './shimmer-style';

const SWEEP_KEYFRAMES = [
  { transform: 'translateX(-100%)', easing: 'ease-in-out' },
  { transform: 'translateX(100%)', offset: 0.5 },
  { transform: 'translateX(100%)' },
];

/**
 * Animates a highlight that sweeps across a skeleton. Uses the Web Animations API, so that the animation
 * stays smooth while the main thread is busy.
 */
export function Shimmer() {
  const viewRef = useRef<ViewInstance>(null);

  useEffect(() => {
    if (prefersReducedMotion()) return;
    const element = viewRef.current as unknown as HTMLElement;
    const animation = element.animate?.(SWEEP_KEYFRAMES, {
      duration: 2 * SWEEP_DURATION,
      iterations: Number.POSITIVE_INFINITY,
    });
    return () => animation?.cancel();
  }, []);

  const backgroundImage = `linear-gradient(90deg, ${getShimmerColors().join(', ')})`;
  return <View ref={viewRef} style={[styles.shimmer, { backgroundImage } as object]} />;
}

const styles = StyleSheet.create({
  shimmer: { ...(StyleSheet.absoluteFill as object), transform: [{ translateX: '-100%' }] },
});
