import { type ReactNode, useEffect, useRef, useState } from 'react';
import { Animated, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { runReanimatedTimer } from '@/components/layout/reanimated-timer';

interface CollapsibleProps {
  collapsed: boolean;
  /** In milliseconds. */
  duration?: number;
  /** The content's style. Its padding collapses too. */
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/**
 * Expands and collapses its content. Collapsed content stays mounted, but keyboards and screen readers can't
 * reach it.
 */
export function Collapsible({ collapsed, duration = 300, style, children }: CollapsibleProps) {
  const [progress] = useState(() => new Animated.Value(collapsed ? 0 : 1));
  const progressRef = useRef(collapsed ? 0 : 1);
  // The value of `collapsed` after the last animation, or `undefined` during an animation.
  const [settledCollapsed, setSettledCollapsed] = useState<boolean | undefined>(collapsed);
  const [contentHeight, setContentHeight] = useState(0);

  useEffect(() => {
    const end = collapsed ? 0 : 1;
    if (progressRef.current === end) return setSettledCollapsed(collapsed);
    setSettledCollapsed(undefined);
    const listenerId = progress.addListener(({ value }) => {
      progressRef.current = value;
    });
    const onFinished = () => setSettledCollapsed(collapsed);
    const stopAnimation = runReanimatedTimer(progress, {
      start: progressRef.current,
      end,
      duration,
      onFinished,
    });
    return () => {
      stopAnimation();
      progress.removeListener(listenerId);
    };
  }, [collapsed, duration, progress]);

  const isAnimating = settledCollapsed !== collapsed;
  const animatedHeight = progress.interpolate({ inputRange: [0, 1], outputRange: [0, contentHeight] });
  return (
    <Animated.View
      style={
        isAnimating
          ? [styles.clipped, { height: animatedHeight }]
          : collapsed
            ? styles.hidden
            : styles.expanded
      }
    >
      <View
        style={[style, isAnimating && styles.fullHeight]}
        onLayout={({ nativeEvent: { layout } }) => layout.height > 0 && setContentHeight(layout.height)}
      >
        {children}
      </View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  clipped: { overflow: 'hidden' },
  hidden: { display: 'none' },
  expanded: { height: 'auto' },
  // Keeps the content at its full height while the container's height is animated.
  fullHeight: { position: 'absolute', top: 0, left: 0, right: 0 },
});
