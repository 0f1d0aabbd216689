import { type ReactNode, useEffect, useRef, useState } from 'react';
import { Animated, PanResponder, type PanResponderGestureState, View } from 'react-native';
import { PressableView } from '@/components/buttons/pressable-view';
import { Text } from '@/components/layout/text';
import styles, { ACTION_WIDTH } from './styles';

export interface RowAction {
  text: string;
  onPress?: () => void;
}

export interface SwipeableRowProps {
  rightActions?: readonly RowAction[];
  children?: ReactNode;
}

// A pointer that has moved less has pressed.
const PRESS = 8;
const FLING = 0.3;

/** One row at a time lies open. */
let closeOpenRow = () => {};

/**
 * A row of a list with actions behind its right edge. Not everybody can swipe, so the row itself offers the same.
 */
export function SwipeableRow({ rightActions = [], children }: SwipeableRowProps) {
  const width = rightActions.length * ACTION_WIDTH;
  const latestWidth = useRef(width);
  latestWidth.current = width;
  const [isOpen, setOpen] = useState(false);
  const [isDragged, setDragged] = useState(false);

  const [row] = useState(() => {
    const shift = new Animated.Value(0);
    let atStart = 0;
    const moveTo = (toValue: number) => {
      atStart = toValue;
      if (toValue === 0) setOpen(false);
      Animated.timing(shift, { toValue, duration: 200, useNativeDriver: false }).start();
    };
    const close = () => moveTo(0);
    const wants = (_: unknown, { dx, dy }: PanResponderGestureState) =>
      latestWidth.current > 0 &&
      Math.abs(dx) > PRESS &&
      Math.abs(dx) > Math.abs(dy) &&
      (dx < 0 || atStart < 0);
    const release = (_: unknown, { dx, vx }: PanResponderGestureState) => {
      const end = -latestWidth.current;
      const isOpening = Math.abs(vx) > FLING ? vx < 0 : atStart + dx < end / 2;
      moveTo(isOpening ? end : 0);
      // A browser sends a click to what the mouse let go of.
      setTimeout(() => setDragged(false));
    };
    const { panHandlers } = PanResponder.create({
      onMoveShouldSetPanResponderCapture: wants,
      onPanResponderGrant() {
        if (closeOpenRow !== close) closeOpenRow();
        closeOpenRow = close;
        setOpen(true);
        setDragged(true);
      },
      onPanResponderMove: (_, { dx }) =>
        shift.setValue(Math.min(Math.max(atStart + dx, -latestWidth.current), 0)),
      onPanResponderTerminationRequest: () => false,
      onPanResponderRelease: release,
      onPanResponderTerminate: release,
    });
    const end = () => {
      if (closeOpenRow === close) closeOpenRow = () => {};
    };
    return { shift, close, end, panHandlers };
  });
  useEffect(() => row.end, [row]);

  return (
    <View style={styles().row}>
      {isOpen && (
        <View style={styles().actions}>
          {rightActions.map(({ text, onPress }) => (
            <PressableView
              key={text}
              role="button"
              onPress={() => {
                row.close();
                onPress?.();
              }}
              activeOpacity={0.8}
              style={styles().action}
            >
              <Text capped numberOfLines={2} style={styles().text}>
                {text}
              </Text>
            </PressableView>
          ))}
        </View>
      )}
      <Animated.View
        {...row.panHandlers}
        pointerEvents={isDragged ? 'box-only' : 'auto'}
        style={[styles().content, { transform: [{ translateX: row.shift }] }]}
      >
        {children}
      </Animated.View>
    </View>
  );
}
