import { useState } from 'react';
import { type Insets, type LayoutChangeEvent, StyleSheet, View, type ViewStyle } from 'react-native';
import { device } from '@/platform/device';

const MINIMUM_TOUCH_SIZE = 44;

/** Measures a view on phones. Returns the `hitSlop` that extends its touch area to 44 × 44 points. */
export function useMinimumHitSlop(onLayout?: ((event: LayoutChangeEvent) => void) | null) {
  const [reach, setMinimumHitSlop] = useState<Insets>();
  const measure = (event: LayoutChangeEvent) => {
    const { width, height } = event.nativeEvent.layout;
    const x = Math.max(0, (MINIMUM_TOUCH_SIZE - width) / 2);
    const y = Math.max(0, (MINIMUM_TOUCH_SIZE - height) / 2);
    if (x !== (reach?.left ?? 0) || y !== (reach?.top ?? 0))
      setMinimumHitSlop({ top: y, right: x, bottom: y, left: x });
    onLayout?.(event);
  };
  return { minimumHitSlop: reach, measureView: measure };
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
