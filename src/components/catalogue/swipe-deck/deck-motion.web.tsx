/*
 * Drives the swipe deck in a browser from React state: a pose, plus an optional CSS transition
 * that leads to it. Dragging sets poses without a transition, while a release or an arrow key
 * either starts a move or springs the card back. A timer as long as the transition ends each move,
 * since no animation callback is used. Handlers that are created once read current values through
 * a ref.
 */
import { useEffect, useRef, useState } from 'react';
import { PanResponder, View } from 'react-native';
import {
  getButtonFillOpacity,
  getCardStyle,
  getMove,
  getTargetPose,
  MIN_DRAG_DISTANCE,
  MOVE_DURATION,
  type Move,
  REST_POSE,
} from './deck-rules';
import type { DeckOptions, MotionProps } from './types';
import { useMoves } from './use-moves';

/**
 * Other keys give undefined, which the key handler ignores. No key triggers an undo.
 */
const MOVES_BY_KEY: Partial<Record<string, Move>> = { ArrowLeft: 'dislike', ArrowRight: 'like' };

const createTransition = (transitionTimingFunction: string): object => ({
  transitionProperty: 'transform, opacity',
  transitionDuration: `${MOVE_DURATION}ms`,
  transitionTimingFunction,
});
const SWIPE_TRANSITION = createTransition('ease-out');
const SNAP_BACK_TRANSITION = createTransition('cubic-bezier(0.3, 1.5, 0.6, 1)');
// Keeps the browser from scrolling or selecting text during a drag.
const DRAG_AREA_STYLE: object = { touchAction: 'none', userSelect: 'none', WebkitUserSelect: 'none' };

/**
 * Animates the deck with CSS transitions, so that the web app doesn't have to load the gesture and animation
 * libraries.
 */
export function useDeckMotion(options: DeckOptions) {
  const { size, currentIndex, enabled } = options;
  const { startMove, finishMove, isBusy } = useMoves(options);
  const [{ pose, easing }, setState] = useState<{ pose: typeof REST_POSE; easing?: object }>({
    pose: REST_POSE,
  });
  const [isDragged, setDragged] = useState(false);
  const timerRef = useRef<ReturnType<typeof setTimeout>>(undefined);
  // Clears the timer so that it can't set state after unmounting. The cleanup in `useMoves` still
  // finishes a running move.
  useEffect(() => () => clearTimeout(timerRef.current), []);

  function play(move: Move, fromY = 0) {
    // Claims the move before anything is drawn, so a second call during the animation changes
    // nothing.
    if (!startMove(move)) return;
    setState({ pose: getTargetPose(move, fromY, size.width), easing: SWIPE_TRANSITION });
    timerRef.current = setTimeout(() => {
      // Leaves out `easing`, so the deck jumps to its rest pose. With a transition, the swiped
      // card would visibly glide back.
      setState({ pose: REST_POSE });
      finishMove();
    }, MOVE_DURATION);
  }

  // The pan responder and the key listener outlive the render that created them. Without this ref,
  // they would keep the first render's `play`, width and `enabled`.
  const stateRef = useRef({ play, canSwipe: false, width: 0 });
  stateRef.current = { play, canSwipe: enabled && !isBusy, width: size.width };

  const [{ panHandlers }] = useState(() => {
    function handleRelease(dx: number, dy: number) {
      // Keep ignoring presses until after the click event that browsers fire on release. Otherwise, the end
      // of a drag would press the card.
      setTimeout(() => setDragged(false));
      // The deck may have been disabled or become busy during the drag. The press block above is
      // lifted even then.
      if (!stateRef.current.canSwipe) return;
      const move = getMove(dx, stateRef.current.width);
      if (move) stateRef.current.play(move, dy);
      else setState({ pose: REST_POSE, easing: SNAP_BACK_TRANSITION });
    }
    return PanResponder.create({
      // Claims the touch in the capture phase, before the card's own buttons, but only beyond 4
      // points. A shift of (3, 4) has length 5 and starts a drag, while (2, 3) has about 3.6 and
      // remains a tap.
      onMoveShouldSetPanResponderCapture: (_, { dx, dy }) =>
        stateRef.current.canSwipe && Math.hypot(dx, dy) > MIN_DRAG_DISTANCE,
      onPanResponderGrant: () => setDragged(true),
      onPanResponderMove(_, { dx, dy }) {
        if (stateRef.current.canSwipe) setState({ pose: { x: dx, y: dy, undoProgress: 0 } });
      },
      // Keeps another responder, such as a surrounding scroll view, from taking over a drag when
      // it asks.
      onPanResponderTerminationRequest: () => false,
      onPanResponderRelease: (_, { dx, dy }) => handleRelease(dx, dy),
      // A drag that is taken away counts as released at offset 0, which is never a move, so the
      // card springs back.
      onPanResponderTerminate: () => handleRelease(0, 0),
    });
  });

  useEffect(() => {
    const onKeyDown = ({ key, repeat, altKey, ctrlKey, metaKey }: KeyboardEvent) => {
      const move = MOVES_BY_KEY[key];
      // Ignore arrow keys with a modifier, because shortcuts such as Alt+Left navigate the browser history.
      if (move && stateRef.current.canSwipe && !(repeat || altKey || ctrlKey || metaKey))
        stateRef.current.play(move);
    };
    window.addEventListener('keydown', onKeyDown);
    return () => window.removeEventListener('keydown', onKeyDown);
  }, []);

  return {
    isBusy,
    // Hides `fromY` from callers, so a move started by a button begins at height 0.
    play: (move: Move) => play(move),
    values: { pose, easing, currentIndex, size, panHandlers, isDragged },
  };
}

type Props = MotionProps<ReturnType<typeof useDeckMotion>['values']>;

/**
 * While dragging, 'box-only' lets the area itself receive touches but not the card inside it.
 */
export const DragArea = ({ motion: { values }, style, children }: Props) => (
  <View
    {...values.panHandlers}
    pointerEvents={values.isDragged ? 'box-only' : 'auto'}
    style={[style, DRAG_AREA_STYLE]}
  >
    {children}
  </View>
);

/**
 * Only the current card can be pressed. The others may be transparent yet lie in the same place,
 * so they must let presses through.
 */
export function MovingCard({ motion, index, style, children }: Props & { index: number }) {
  const { pose, easing, currentIndex, size, isDragged } = motion.values;
  return (
    <View
      pointerEvents={index === currentIndex && !isDragged ? 'auto' : 'none'}
      style={[style, easing, getCardStyle(index - currentIndex, pose, size)]}
    >
      {children}
    </View>
  );
}

export function ButtonFill({ motion, move, style }: Props & { move: Move }) {
  const { pose, easing, size } = motion.values;
  return <View style={[style, easing, { opacity: getButtonFillOpacity(move, pose.x, size.width) }]} />;
}
