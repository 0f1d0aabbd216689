import { useEffect, useRef, useState } from 'react';
import { Animated, PanResponder, type PanResponderGestureState, View } from 'react-native';
import { claimOpenRow, releaseOpenRow } from './open-row';
import { RowActions } from './RowActions';
import styles, { ACTION_WIDTH } from './styles';
import type { SwipeableRowProps } from './types';

// A pointer that moves fewer points than this counts as a press.
const PRESS = 8;
const FLING = 0.3;

// The row handles horizontal drags and the browser keeps vertical scrolling.
const SIDEWAYS = { touchAction: 'pan-y' } as object;

/** The browser's row needs neither the gesture nor the motion library. */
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
      // The browser sends a click after the mouse is released, which must not reach the row.
      setTimeout(() => setDragged(false));
    };
    const { panHandlers } = PanResponder.create({
      onMoveShouldSetPanResponderCapture: wants,
      onPanResponderGrant() {
        claimOpenRow(close);
        setOpen(true);
        setDragged(true);
      },
      onPanResponderMove: (_, { dx }) =>
        shift.setValue(Math.min(Math.max(atStart + dx, -latestWidth.current), 0)),
      onPanResponderTerminationRequest: () => false,
      onPanResponderRelease: release,
      onPanResponderTerminate: release,
    });
    return { shift, close, panHandlers };
  });
  useEffect(() => () => releaseOpenRow(row.close), [row]);

  return (
    <View style={styles().row}>
      {isOpen && (
        <View style={[styles().actions, styles().behind]}>
          <RowActions actions={rightActions} onClose={row.close} />
        </View>
      )}
      <Animated.View
        {...row.panHandlers}
        pointerEvents={isDragged ? 'box-only' : 'auto'}
        style={[styles().content, SIDEWAYS, { transform: [{ translateX: row.shift }] }]}
      >
        {children}
      </Animated.View>
    </View>
  );
}
