import { type RefObject, useEffect, useRef, useState } from 'react';
import { type Animated, PanResponder, type PanResponderGestureState } from 'react-native';
import { runReanimatedTimer } from '@/components/layout/reanimated-timer';
import { useLatest } from '@/platform/use-latest';
import {
  getMaxHeight,
  getMinHeight,
  getNextSnapIndex,
  getRelativePosition,
  getRestingSnapIndex,
} from './snap-points';
import type { PanelProps } from './types';

interface PanelOptions extends Omit<PanelProps<Animated.Value>, 'ref' | 'header' | 'children'> {
  /** The element that scrolls the panel's content. */
  scrollElementRef: RefObject<HTMLElement | null>;
}

const ANIMATION_DURATION = 250;
// The pointer must move by more than this many points to start a drag. Shorter movements count as presses.
const MAX_PRESS_DISTANCE = 5;

/** Moves the panel when the customer drags it, and animates it to its snap points. */
export function usePanel(options: PanelOptions) {
  const optionsRef = useLatest(options);
  const { snapPoints, initialIndex } = options;
  const snapIndexRef = useRef(initialIndex);

  const [isDragged, setDragged] = useState(false);

  const [controls] = useState(() => {
    const { height, scrollElementRef } = options;
    let currentHeight = 0;
    let dragStartHeight = 0;
    let stopAnimation = () => {};
    height.addListener(({ value }) => {
      currentHeight = value;
      const { callbackNode, snapPoints } = optionsRef.current;
      callbackNode?.setValue(getRelativePosition(snapPoints, value));
    });

    let reportedIndex = -1;

    function snapTo(nextIndex: number, isAdjustingHeight = false) {
      const targetHeight = optionsRef.current.snapPoints[nextIndex];
      if (targetHeight === undefined) return;
      stopAnimation();
      snapIndexRef.current = nextIndex;
      const onFinished = () => {
        // Don't report the same snap point again if only its height has changed, such as when the keyboard
        // opens.
        if (!isAdjustingHeight || reportedIndex !== nextIndex) optionsRef.current.onSnap(nextIndex);
        reportedIndex = nextIndex;
      };
      stopAnimation = runReanimatedTimer(height, {
        start: currentHeight,
        end: targetHeight,
        duration: ANIMATION_DURATION,
        onFinished,
      });
    }

    const shouldStartDrag = (_: unknown, { dx, dy }: PanResponderGestureState) =>
      optionsRef.current.canDrag && Math.abs(dy) > MAX_PRESS_DISTANCE && Math.abs(dy) > Math.abs(dx);
    // While the panel is fully open, drags scroll its content. A drag moves the panel only if it goes down
    // and the content is scrolled to the top.
    const shouldStartContentDrag = (event: unknown, gesture: PanResponderGestureState) =>
      shouldStartDrag(event, gesture) &&
      (!optionsRef.current.isOpen || (gesture.dy > 0 && !scrollElementRef.current?.scrollTop));
    const handleRelease = (_: unknown, { vy }: PanResponderGestureState) => {
      snapTo(getRestingSnapIndex(optionsRef.current.snapPoints, currentHeight, -vy * 1000));
      // Browsers fire a click event on release. Keep `isDragged` true until then, so that the click does not
      // press anything in the panel.
      setTimeout(() => setDragged(false));
    };
    const dragHandlers = {
      onPanResponderGrant() {
        stopAnimation();
        dragStartHeight = currentHeight;
        setDragged(true);
      },
      onPanResponderMove(_: unknown, { dy }: PanResponderGestureState) {
        const { snapPoints } = optionsRef.current;
        const overshoot = dragStartHeight - dy - getMaxHeight(snapPoints);
        height.setValue(Math.max(dragStartHeight - dy - Math.max(overshoot, 0), getMinHeight(snapPoints)));
        // Once a drag has fully opened the panel, the rest of the movement scrolls the content.
        if (scrollElementRef.current && !optionsRef.current.isOpen)
          scrollElementRef.current.scrollTop = Math.max(overshoot, 0);
      },
      onPanResponderTerminationRequest: () => false,
      onPanResponderRelease: handleRelease,
      onPanResponderTerminate: handleRelease,
    };
    return {
      snapTo,
      cancelAnimation: () => stopAnimation(),
      // Capture the gesture, so that a drag can start on a button inside the panel.
      headerHandlers: PanResponder.create({
        onMoveShouldSetPanResponderCapture: shouldStartDrag,
        ...dragHandlers,
      }).panHandlers,
      contentHandlers: PanResponder.create({
        onMoveShouldSetPanResponderCapture: shouldStartContentDrag,
        ...dragHandlers,
      }).panHandlers,
    };
  });

  // Slide the panel in on mount, and move it when the snap points change.
  const snapPointsKey = snapPoints.join();
  // biome-ignore lint/correctness/useExhaustiveDependencies: compares the heights, not the array
  useEffect(() => {
    // If there were no snap points on the first render, the stored index is -1. Use the initial index
    // instead.
    const currentIndex = snapIndexRef.current < 0 ? initialIndex : snapIndexRef.current;
    controls.snapTo(Math.min(currentIndex, snapPoints.length - 1), true);
  }, [controls, snapPointsKey]);
  useEffect(() => controls.cancelAnimation, [controls]);

  const toggle = () => controls.snapTo(getNextSnapIndex(snapPoints, snapIndexRef.current));
  return { ...controls, isDragged, toggle };
}
