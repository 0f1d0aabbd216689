import { type RefObject, useEffect, useRef, useState } from 'react';
import { type Animated, PanResponder, type PanResponderGestureState } from 'react-native';
import { runReanimatedTimer } from '@/components/layout/reanimated-timer';
import { highestOf, lowestOf, nextStop, positionOf, restingIndex } from './snap-points';
import type { PanelProps } from './types';

interface PanelOptions extends Omit<PanelProps<Animated.Value>, 'ref' | 'header' | 'children'> {
  /** The element that scrolls the contents. */
  scroller: RefObject<HTMLElement | null>;
}

const TIME = 250;
// A pointer that moves fewer points than this counts as a press.
const PRESS = 5;

/** The panel's height above the bottom of the screen, moved by finger or mouse or to one of its snap points. */
export function usePanel(options: PanelOptions) {
  const latest = useRef(options);
  latest.current = options;
  const { snapPoints, firstIndex } = options;
  const index = useRef(firstIndex);

  const [isDragged, setDragged] = useState(false);

  const [panel] = useState(() => {
    const { height, scroller } = options;
    let present = 0;
    let atStart = 0;
    let stop = () => {};
    height.addListener(({ value }) => {
      present = value;
      const { callbackNode, snapPoints } = latest.current;
      callbackNode?.setValue(positionOf(snapPoints, value));
    });

    let restsAt = -1;

    function snapTo(next: number, isAdjusting = false) {
      const end = latest.current.snapPoints[next];
      if (end === undefined) return;
      stop();
      index.current = next;
      const onFinished = () => {
        // Adjusting to new heights, as when the keyboard opens, does not count as reaching a stop.
        if (!isAdjusting || restsAt !== next) latest.current.onRest(next);
        restsAt = next;
      };
      stop = runReanimatedTimer(height, { start: present, end, duration: TIME, onFinished });
    }

    const wants = (_: unknown, { dx, dy }: PanResponderGestureState) =>
      latest.current.canDrag && Math.abs(dy) > PRESS && Math.abs(dy) > Math.abs(dx);
    // In an open panel a drag scrolls the contents, unless it pulls down while they are at their top.
    const contentWants = (event: unknown, gesture: PanResponderGestureState) =>
      wants(event, gesture) && (!latest.current.isOpen || (gesture.dy > 0 && !scroller.current?.scrollTop));
    const release = (_: unknown, { vy }: PanResponderGestureState) => {
      snapTo(restingIndex(latest.current.snapPoints, present, -vy * 1000));
      // The browser sends a click after the mouse is released, which must not reach the contents.
      setTimeout(() => setDragged(false));
    };
    const moves = {
      onPanResponderGrant() {
        stop();
        atStart = present;
        setDragged(true);
      },
      onPanResponderMove(_: unknown, { dy }: PanResponderGestureState) {
        const { snapPoints } = latest.current;
        const beyond = atStart - dy - highestOf(snapPoints);
        height.setValue(Math.max(atStart - dy - Math.max(beyond, 0), lowestOf(snapPoints)));
        // A drag that has opened the panel goes on as scrolling.
        if (scroller.current && !latest.current.isOpen) scroller.current.scrollTop = Math.max(beyond, 0);
      },
      onPanResponderTerminationRequest: () => false,
      onPanResponderRelease: release,
      onPanResponderTerminate: release,
    };
    return {
      snapTo,
      end: () => stop(),
      // Capturing lets a drag start on a button inside the panel.
      headerHandlers: PanResponder.create({ onMoveShouldSetPanResponderCapture: wants, ...moves })
        .panHandlers,
      contentHandlers: PanResponder.create({ onMoveShouldSetPanResponderCapture: contentWants, ...moves })
        .panHandlers,
    };
  });

  // It grows from the bottom when it first appears, and follows its snap points when these change.
  const points = snapPoints.join();
  // biome-ignore lint/correctness/useExhaustiveDependencies: compares the heights, not the array
  useEffect(() => {
    // The heights may only be known later.
    const place = index.current < 0 ? firstIndex : index.current;
    panel.snapTo(Math.min(place, snapPoints.length - 1), true);
  }, [panel, points]);
  useEffect(() => panel.end, [panel]);

  const toggle = () => panel.snapTo(nextStop(snapPoints, index.current));
  return { ...panel, isDragged, toggle };
}
