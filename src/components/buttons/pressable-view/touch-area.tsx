import { useState } from 'react';
import { type Insets, type LayoutChangeEvent, StyleSheet, View, type ViewStyle } from 'react-native';
import { device } from '@/platform/device';

const MINIMUM_SIZE = 44;

/** Measures a view on phones, and returns the `hitSlop` that extends its touch area to 44 points. */
export function useMeasuredReach(onLayout?: ((event: LayoutChangeEvent) => void) | null) {
  const [reach, setReach] = useState<Insets>();
  const measure = (event: LayoutChangeEvent) => {
    const { width, height } = event.nativeEvent.layout;
    const x = Math.max(0, (MINIMUM_SIZE - width) / 2);
    const y = Math.max(0, (MINIMUM_SIZE - height) / 2);
    if (x !== (reach?.left ?? 0) || y !== (reach?.top ?? 0))
      setReach({ top: y, right: x, bottom: y, left: x });
    onLayout?.(event);
  };
  return { reach, measure };
}

/** Extends the touch area with an invisible child in browsers, which do not support `hitSlop`. */
export function TouchArea({ reach }: { reach?: number | Insets }) {
  if (device.os !== 'web' || reach === 0) return null;
  if (reach === undefined) return <View style={styles.minimumTouchArea} />;
  const {
    top = 0,
    right = 0,
    bottom = 0,
    left = 0,
  } = typeof reach === 'number' ? { top: reach, right: reach, bottom: reach, left: reach } : reach;
  return <View style={[styles.touchArea, { top: -top, right: -right, bottom: -bottom, left: -left }]} />;
}

const minimumInset = `min(0px, calc(50% - ${MINIMUM_SIZE / 2}px))` as ViewStyle['top'];

const styles = StyleSheet.create({
  touchArea: { position: 'absolute', zIndex: -1 },
  minimumTouchArea: {
    position: 'absolute',
    zIndex: -1,
    top: minimumInset,
    right: minimumInset,
    bottom: minimumInset,
    left: minimumInset,
  },
});
