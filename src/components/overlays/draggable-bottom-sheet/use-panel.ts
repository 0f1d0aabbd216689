import { useEffect, useRef, useState } from 'react';
import { Animated, PanResponder, type PanResponderGestureState } from 'react-native';
import { runReanimatedTimer } from '@/components/layout/reanimated-timer';
import { highestOf, lowestOf, positionOf, restingIndex } from './snap-points';

interface PanelOptions {
  snapPoints: readonly number[];
  firstIndex: number;
  canDrag: boolean;
  /** Is kept at the panel's position. */
  callbackNode?: Animated.Value;
  /** The panel has come to rest. */
  onRest: (index: number) => void;
}

const TIME = 250;
// A pointer that has moved less has pressed.
const PRESS = 5;

/** The panel's height above the bottom of the screen, moved by finger or mouse or to one of its snap points. */
export function usePanel(options: PanelOptions) {
  const latest = useRef(options);
  latest.current = options;
  const { snapPoints, firstIndex } = options;
  const index = useRef(firstIndex);

  const [isDragged, setDragged] = useState(false);

  const [panel] = useState(() => {
    const height = new Animated.Value(0);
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
        // Where the room has changed, as it does for a keyboard, the panel has not come anywhere.
        if (!isAdjusting || restsAt !== next) latest.current.onRest(next);
        restsAt = next;
      };
      stop = runReanimatedTimer(height, { start: present, end, duration: TIME, onFinished });
    }

    const wants = (_: unknown, { dx, dy }: PanResponderGestureState) =>
      latest.current.canDrag && Math.abs(dy) > PRESS && Math.abs(dy) > Math.abs(dx);
    const release = (_: unknown, { vy }: PanResponderGestureState) => {
      snapTo(restingIndex(latest.current.snapPoints, present, -vy * 1000));
      // A browser sends a click to what the mouse let go of.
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
        height.setValue(Math.min(Math.max(atStart - dy, lowestOf(snapPoints)), highestOf(snapPoints)));
      },
      onPanResponderTerminationRequest: () => false,
      onPanResponderRelease: release,
      onPanResponderTerminate: release,
    };
    return {
      height,
      snapTo,
      end: () => stop(),
      /** For a part of the panel; what can be pressed in it leaves the pointer to the drag. */
      dragHandlers: PanResponder.create({ onMoveShouldSetPanResponderCapture: wants, ...moves }).panHandlers,
    };
  });

  // It grows from the bottom when it first appears, and follows its snap points when these change.
  const points = snapPoints.join();
  // biome-ignore lint/correctness/useExhaustiveDependencies: the heights themselves, not the list
  useEffect(() => {
    // The heights may only be known later.
    const place = index.current < 0 ? firstIndex : index.current;
    panel.snapTo(Math.min(place, snapPoints.length - 1), true);
  }, [panel, points]);
  useEffect(() => panel.end, [panel]);

  /** For those who cannot drag: one stop higher, and from the highest to the lowest. */
  const toggle = () => {
    const order = [...snapPoints.keys()].sort((a, b) => snapPoints[a]! - snapPoints[b]!);
    panel.snapTo(order[(order.indexOf(index.current) + 1) % order.length]!);
  };
  return { ...panel, isDragged, toggle };
}
