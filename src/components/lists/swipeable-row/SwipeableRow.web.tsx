import { useEffect, useState } from 'react';
import { Animated, PanResponder, type PanResponderGestureState, View } from 'react-native';
import { useLatest } from '@/platform/use-latest';
import { registerOpenRow, unregisterOpenRow } from './open-row';
import { RowActions } from './RowActions';
import styles, { ACTION_WIDTH } from './styles';
import type { SwipeableRowProps } from './types';

// The distance in points that a pointer has to move before a press counts as a drag.
const MIN_DRAG_DISTANCE = 8;
// The minimum velocity at which a drag opens or closes the row, in points per millisecond.
const MIN_FLING_VELOCITY = 0.3;

// The browser handles vertical scrolling, and the row handles horizontal drags.
const verticalScrollingStyle = { touchAction: 'pan-y' } as object;

/** The web version of the row. It needs neither the gesture library nor the animation library. */
export function SwipeableRow({ rightActions = [], children }: SwipeableRowProps) {
  const actionsWidth = rightActions.length * ACTION_WIDTH;
  const actionsWidthRef = useLatest(actionsWidth);
  const [isOpen, setOpen] = useState(false);
  const [isDragging, setDragging] = useState(false);

  const [swipeController] = useState(() => {
    const shift = new Animated.Value(0);
    let startOffset = 0;
    const moveTo = (toValue: number) => {
      startOffset = toValue;
      if (toValue === 0) setOpen(false);
      Animated.timing(shift, { toValue, duration: 200, useNativeDriver: false }).start();
    };
    const close = () => moveTo(0);
    const shouldHandleDrag = (_: unknown, { dx, dy }: PanResponderGestureState) =>
      actionsWidthRef.current > 0 &&
      Math.abs(dx) > MIN_DRAG_DISTANCE &&
      Math.abs(dx) > Math.abs(dy) &&
      (dx < 0 || startOffset < 0);
    const handleRelease = (_: unknown, { dx, vx }: PanResponderGestureState) => {
      const openOffset = -actionsWidthRef.current;
      const isOpening = Math.abs(vx) > MIN_FLING_VELOCITY ? vx < 0 : startOffset + dx < openOffset / 2;
      moveTo(isOpening ? openOffset : 0);
      // Browsers send a click after the mouse is released. Keep the row's content disabled until then, so
      // that this click doesn't press anything in the row.
      setTimeout(() => setDragging(false));
    };
    const { panHandlers } = PanResponder.create({
      onMoveShouldSetPanResponderCapture: shouldHandleDrag,
      onPanResponderGrant() {
        registerOpenRow(close);
        setOpen(true);
        setDragging(true);
      },
      onPanResponderMove: (_, { dx }) =>
        shift.setValue(Math.min(Math.max(startOffset + dx, -actionsWidthRef.current), 0)),
      onPanResponderTerminationRequest: () => false,
      onPanResponderRelease: handleRelease,
      onPanResponderTerminate: handleRelease,
    });
    return { shift, close, panHandlers };
  });
  useEffect(() => () => unregisterOpenRow(swipeController.close), [swipeController]);

  return (
    <View style={styles().row}>
      {isOpen && (
        <View style={[styles().actions, styles().behindRow]}>
          <RowActions actions={rightActions} onClose={swipeController.close} />
        </View>
      )}
      <Animated.View
        {...swipeController.panHandlers}
        pointerEvents={isDragging ? 'box-only' : 'auto'}
        style={[
          styles().content,
          verticalScrollingStyle,
          { transform: [{ translateX: swipeController.shift }] },
        ]}
      >
        {children}
      </Animated.View>
    </View>
  );
}
