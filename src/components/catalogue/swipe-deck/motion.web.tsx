/*
 * Shows the deck in a browser by rendering a pose and letting CSS animate the step from the
 * previous one. Pointer drags, arrow keys and `play` share one path: `begin` admits the move, the
 * target pose is rendered with a transition, and a timer resets the pose and calls `end`. A ref
 * renewed on every render feeds the handlers that are set up only once.
 */
import { useEffect, useRef, useState } from 'react';
import { PanResponder, View } from 'react-native';
import {
  cardStyleOf,
  fillOf,
  MOVE_DURATION,
  type Move,
  moveOf,
  REST,
  TAP_DISTANCE,
  targetOf,
} from './deck-rules';
import type { DeckOptions, MovingProps } from './types';
import { useMoves } from './use-moves';

const KEYS: Partial<Record<string, Move>> = { ArrowLeft: 'dislike', ArrowRight: 'like' };

/**
 * Uses the same duration as the timer in `play`. If the two differed, the card would be reset in
 * mid-flight or stand still before the reset.
 */
const transition = (transitionTimingFunction: string): object => ({
  transitionProperty: 'transform, opacity',
  transitionDuration: `${MOVE_DURATION}ms`,
  transitionTimingFunction,
});
const FLY = transition('ease-out');
/**
 * The second control point's height of 1.5 lies above 1, so the card swings past its rest position
 * and returns.
 */
const SNAP_BACK = transition('cubic-bezier(0.3, 1.5, 0.6, 1)');
// Otherwise the browser would scroll or select text under the finger.
const DRAGGABLE: object = { touchAction: 'none', userSelect: 'none', WebkitUserSelect: 'none' };

/** The browser's deck needs neither the gesture nor the motion library: CSS transitions move it. */
export function useDeckMotion(options: DeckOptions) {
  const { size, currentIndex, enabled } = options;
  const { begin, end, isBusy } = useMoves(options);
  const [{ pose, easing }, setState] = useState<{ pose: typeof REST; easing?: object }>({ pose: REST });
  const [isDragged, setDragged] = useState(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  // Stops a pending reset when the deck unmounts.
  useEffect(() => () => clearTimeout(timer.current), []);

  function play(move: Move, fromY = 0) {
    if (!begin(move)) return;
    setState({ pose: targetOf(move, fromY, size.width), easing: FLY });
    // Both calls belong in one callback, so that React can render the reset pose together with the
    // updates that `end` causes.
    timer.current = setTimeout(() => {
      setState({ pose: REST });
      end();
    }, MOVE_DURATION);
  }

  // The initial value is never used by a handler, because the next line replaces it during the
  // same render.
  const latest = useRef({ play, isFree: false, width: 0 });
  latest.current = { play, isFree: enabled && !isBusy, width: size.width };

  // The state initialiser creates a single pan responder. A new one on each render would lose
  // track of a drag in progress, since every move renders.
  const [{ panHandlers }] = useState(() => {
    function release(dx: number, dy: number) {
      // A browser sends a click to what the mouse let go of.
      setTimeout(() => setDragged(false));
      // Unblocking presses comes before this check, so a deck that was disabled during a drag
      // doesn't stay unpressable.
      if (!latest.current.isFree) return;
      const move = moveOf(dx, latest.current.width);
      if (move) latest.current.play(move, dy);
      else setState({ pose: REST, easing: SNAP_BACK });
    }
    return PanResponder.create({
      // Waiting for more than `TAP_DISTANCE` leaves small movements to the card, so its buttons
      // still receive taps.
      onMoveShouldSetPanResponderCapture: (_, { dx, dy }) =>
        latest.current.isFree && Math.hypot(dx, dy) > TAP_DISTANCE,
      onPanResponderGrant: () => setDragged(true),
      onPanResponderMove(_, { dx, dy }) {
        // No `easing` here: a transition would make the card lag behind the pointer.
        if (latest.current.isFree) setState({ pose: { x: dx, y: dy, undo: 0 } });
      },
      onPanResponderTerminationRequest: () => false,
      onPanResponderRelease: (_, { dx, dy }) => release(dx, dy),
      // Passes zeros instead of the distance dragged, so an interrupted drag isn't judged by how
      // far it got.
      onPanResponderTerminate: () => release(0, 0),
    });
  });

  useEffect(() => {
    const onKey = ({ key, repeat, altKey, ctrlKey, metaKey }: KeyboardEvent) => {
      const move = KEYS[key];
      // With these keys an arrow moves through the browser's history.
      if (move && latest.current.isFree && !(repeat || altKey || ctrlKey || metaKey))
        latest.current.play(move);
    };
    window.addEventListener('keydown', onKey);
    return () => window.removeEventListener('keydown', onKey);
  }, []);

  return {
    isBusy,
    // Exposes only the move, and so a start height of 0. Just the release handler passes another
    // height.
    play: (move: Move) => play(move),
    values: { pose, easing, currentIndex, size, panHandlers, isDragged },
  };
}

type Props = MovingProps<ReturnType<typeof useDeckMotion>['values']>;

export const DragArea = ({ motion: { values }, style, children }: Props) => (
  <View
    {...values.panHandlers}
    pointerEvents={values.isDragged ? 'box-only' : 'auto'}
    style={[style, DRAGGABLE]}
  >
    {children}
  </View>
);

/**
 * The card's own style comes last, so its computed values win over `style`. Cards other than the
 * current one ignore presses.
 */
export function MovingCard({ motion, index, style, children }: Props & { index: number }) {
  const { pose, easing, currentIndex, size, isDragged } = motion.values;
  return (
    <View
      pointerEvents={index === currentIndex && !isDragged ? 'auto' : 'none'}
      style={[style, easing, cardStyleOf(index - currentIndex, pose, size)]}
    >
      {children}
    </View>
  );
}

export function ButtonFill({ motion, move, style }: Props & { move: Move }) {
  const { pose, easing, size } = motion.values;
  return <View style={[style, easing, { opacity: fillOf(move, pose.x, size.width) }]} />;
}
