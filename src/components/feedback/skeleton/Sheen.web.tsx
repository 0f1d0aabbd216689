/*
 * Sweeps a CSS gradient over the area that it fills, with one endless animation that starts on
 * mount and is cancelled on unmount. The static style places the view one width to the left, where
 * it stays with reduced motion or if the element has no `animate` method.
 */
import { useEffect, useRef } from 'react';
import { StyleSheet, View, type ViewInstance } from 'react-native';
import { prefersReducedMotion } from '@/platform/reduced-motion';
import { SWEEP, sheenColors } from './sweep';

/**
 * The sweep takes the first half of each cycle, 700 of 1400 ms. The last two keyframes are equal,
 * which makes the pause.
 */
const PASSING = [
  { transform: 'translateX(-100%)', easing: 'ease-in-out' },
  { transform: 'translateX(100%)', offset: 0.5 },
  { transform: 'translateX(100%)' },
];

/** Uses a browser animation, which stays smooth while the JavaScript thread is busy. */
export function Sheen() {
  const view = useRef<ViewInstance>(null);

  useEffect(() => {
    if (prefersReducedMotion()) return;
    // On the web, the ref holds a DOM element.
    const element = view.current as unknown as HTMLElement;
    const passing = element.animate?.(PASSING, { duration: 2 * SWEEP, iterations: Number.POSITIVE_INFINITY });
    return () => passing?.cancel();
  }, []);

  const backgroundImage = `linear-gradient(90deg, ${sheenColors().join(', ')})`;
  return <View ref={view} style={[styles.sheen, { backgroundImage } as object]} />;
}

const styles = StyleSheet.create({
  sheen: { ...(StyleSheet.absoluteFill as object), transform: [{ translateX: '-100%' }] },
});
