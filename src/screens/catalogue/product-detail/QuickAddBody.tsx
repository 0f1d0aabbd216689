import { useEffect, useRef, useState } from 'react';
import { Animated, Easing } from 'react-native';
import { ScreenHeight } from '@/theme';
import { ProductDetailBody } from './ProductDetailBody';
import type { ProductPageProps } from './view-props';

/** Ignores small changes of a measured height, which come from rounding. */
const closer = (tolerance: number, measured: number) => (held: number) =>
  Math.abs(measured - held) > tolerance ? Math.ceil(measured) : held;

/** The sheet fits its content, up to 90% of the screen's height. */
export function QuickAddBody({ page }: { page: ProductPageProps }) {
  const most = ScreenHeight() * 0.9;
  const [contentHeight, setContentHeight] = useState(most);
  const [footerHeight, setFooterHeight] = useState(0);
  const target = Math.min(contentHeight + footerHeight, most);

  const height = useRef(new Animated.Value(most)).current;
  useEffect(() => {
    const movement = Animated.timing(height, {
      toValue: target,
      duration: 500,
      easing: Easing.inOut(Easing.ease),
      useNativeDriver: false,
    });
    movement.start();
    return () => movement.stop();
  }, [height, target]);

  return (
    <Animated.View style={{ height, flexShrink: 1 }}>
      <ProductDetailBody
        page={page}
        onContentSizeChange={(_, measured) => setContentHeight(closer(10, measured))}
        onFooterLayout={({ nativeEvent }) => setFooterHeight(closer(5, nativeEvent.layout.height))}
      />
    </Animated.View>
  );
}
