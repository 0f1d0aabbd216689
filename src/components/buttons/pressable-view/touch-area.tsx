import { useState } from 'react';
import { type Insets, type LayoutChangeEvent, StyleSheet, View, type ViewStyle } from 'react-native';
import { device } from '@/platform/device';

const MINIMUM_TOUCH_SIZE = 44;

/** Returns a layout handler and the `hitSlop` that extends a small view's touch area to 44 × 44 points. */
export function useMinimumHitSlop(onLayout?: ((event: LayoutChangeEvent) => void) | null) {
  const [minimumHitSlop, setMinimumHitSlop] = useState<Insets>();
  const measureView = (event: LayoutChangeEvent) => {
    const { width, height } = event.nativeEvent.layout;
    const x = Math.max(0, (MINIMUM_TOUCH_SIZE - width) / 2);
    const y = Math.max(0, (MINIMUM_TOUCH_SIZE - height) / 2);
    if (x !== (minimumHitSlop?.left ?? 0) || y !== (minimumHitSlop?.top ?? 0))
      setMinimumHitSlop({ top: y, right: x, bottom: y, left: x });
    onLayout?.(event);
  };
  return { minimumHitSlop, measureView };
}

/** Extends the touch area with an invisible child in browsers, which do not support `hitSlop`. */
export function TouchArea({ hitSlop }: { hitSlop?: number | Insets }) {
  if (device.os !== 'web' || hitSlop === 0) return null;
  if (hitSlop === undefined) return <View style={styles.minimumTouchArea} />;
  const {
    top = 0,
    right = 0,
    bottom = 0,
    left = 0,
  } = typeof hitSlop === 'number'
    ? { top: hitSlop, right: hitSlop, bottom: hitSlop, left: hitSlop }
    : hitSlop;
  return <View style={[styles.touchArea, { top: -top, right: -right, bottom: -bottom, left: -left }]} />;
}

const minimumInset = `min(0px, calc(50% - ${MINIMUM_TOUCH_SIZE / 2}px))` as ViewStyle['top'];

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
