import { type ReactNode, useEffect, useRef, useState } from 'react';
import { Animated, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { runReanimatedTimer } from '@/components/layout/reanimated-timer';

interface CollapsibleProps {
  collapsed: boolean;
  /** In milliseconds. */
  duration?: number;
  /** For the content, so that its padding folds away too. */
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** Folds its content open and shut. Folded content stays mounted, out of reach of keyboard and screen reader. */
export function Collapsible({ collapsed, duration = 300, style, children }: CollapsibleProps) {
  const [openness] = useState(() => new Animated.Value(collapsed ? 0 : 1));
  const position = useRef(collapsed ? 0 : 1);
  const [restsCollapsed, setRestsCollapsed] = useState<boolean | undefined>(collapsed);
  const [contentHeight, setContentHeight] = useState(0);

  useEffect(() => {
    const end = collapsed ? 0 : 1;
    if (position.current === end) return setRestsCollapsed(collapsed);
    setRestsCollapsed(undefined);
    const listener = openness.addListener(({ value }) => {
      position.current = value;
    });
    const onFinished = () => setRestsCollapsed(collapsed);
    const stop = runReanimatedTimer(openness, { start: position.current, end, duration, onFinished });
    return () => {
      stop();
      openness.removeListener(listener);
    };
  }, [collapsed, duration, openness]);

  const isMoving = restsCollapsed !== collapsed;
  const height = openness.interpolate({ inputRange: [0, 1], outputRange: [0, contentHeight] });
  return (
    <Animated.View style={isMoving ? [styles.clipped, { height }] : collapsed ? styles.hidden : styles.open}>
      <View
        style={[style, isMoving && styles.unconstrained]}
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
  open: { height: 'auto' },
  // Positioned absolutely, so that the content keeps its full height while the block animates.
  unconstrained: { position: 'absolute', top: 0, left: 0, right: 0 },
});
