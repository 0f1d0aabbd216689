import { useState } from 'react';
import { type Insets, type LayoutChangeEvent, StyleSheet, View, type ViewStyle } from 'react-native';
import { device } from '@/platform/device';

const SMALLEST = 44;

/** On phones: measures the view and returns the `hitSlop` that makes it 44 points large. */
export function useMeasuredReach(onLayout?: ((event: LayoutChangeEvent) => void) | null) {
  const [reach, setReach] = useState<Insets>();
  const measure = (event: LayoutChangeEvent) => {
    const { width, height } = event.nativeEvent.layout;
    const x = Math.max(0, (SMALLEST - width) / 2);
    const y = Math.max(0, (SMALLEST - height) / 2);
    if (x !== (reach?.left ?? 0) || y !== (reach?.top ?? 0))
      setReach({ top: y, right: x, bottom: y, left: x });
    onLayout?.(event);
  };
  return { reach, measure };
}

/** Browsers have no `hitSlop`, so an invisible child extends the touch area. */
export function TouchArea({ reach }: { reach?: number | Insets }) {
  if (device.os !== 'web' || reach === 0) return null;
  if (reach === undefined) return <View style={styles.smallest} />;
  const {
    top = 0,
    right = 0,
    bottom = 0,
    left = 0,
  } = typeof reach === 'number' ? { top: reach, right: reach, bottom: reach, left: reach } : reach;
  return <View style={[styles.behind, { top: -top, right: -right, bottom: -bottom, left: -left }]} />;
}

const edge = `min(0px, calc(50% - ${SMALLEST / 2}px))` as ViewStyle['top'];

const styles = StyleSheet.create({
  behind: { position: 'absolute', zIndex: -1 },
  smallest: { position: 'absolute', zIndex: -1, top: edge, right: edge, bottom: edge, left: edge },
});
