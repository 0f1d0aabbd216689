/*
 * Animates the height of the quick-add sheet. ProductDetailBody reports the heights of its content
 * and its footer, both are kept in state, and a changed target height starts a new animation.
 */
import { useEffect, useRef, useState } from 'react';
import { Animated, Easing } from 'react-native';
import { ScreenHeight } from '@/theme';
import { ProductDetailBody } from './ProductDetailBody';
import type { ProductPageProps } from './view-props';

/** Creates a state updater that ignores small height changes, because rounding can cause them. */
const createHeightUpdater = (tolerance: number, measuredHeight: number) => (previousHeight: number) =>
  Math.abs(measuredHeight - previousHeight) > tolerance ? Math.ceil(measuredHeight) : previousHeight;

/** Fits the quick-add sheet to its content, up to 90% of the screen height. */
export function QuickAddBody({ page }: { page: ProductPageProps }) {
  const maxHeight = ScreenHeight() * 0.9;
  // Starts at the maximum, so the target equals the initial animated height and nothing moves
  // before the first measurement.
  const [contentHeight, setContentHeight] = useState(maxHeight);
  const [footerHeight, setFooterHeight] = useState(0);
  // If the maximum is 720, content of 500 with a footer of 80 gives 580, but 700 with 80 gives
  // 720.
  const targetHeight = Math.min(contentHeight + footerHeight, maxHeight);

  const animatedHeight = useRef(new Animated.Value(maxHeight)).current;
  useEffect(() => {
    // The native driver can't animate a layout property such as height, so it is turned off.
    const animation = Animated.timing(animatedHeight, {
      toValue: targetHeight,
      duration: 500,
      easing: Easing.inOut(Easing.ease),
      useNativeDriver: false,
    });
    animation.start();
    // Stops the old animation before one towards a new target starts, and on unmount.
    return () => animation.stop();
  }, [animatedHeight, targetHeight]);

  return (
    <Animated.View style={{ height: animatedHeight, flexShrink: 1 }}>
      <ProductDetailBody
        page={page}
        onContentSizeChange={(_, measuredHeight) => setContentHeight(createHeightUpdater(10, measuredHeight))}
        onFooterLayout={({ nativeEvent }) =>
          setFooterHeight(createHeightUpdater(5, nativeEvent.layout.height))
        }
      />
    </Animated.View>
  );
}
