/*
 * Moves the swipe deck with Reanimated shared values that gesture callbacks write and animated
 * styles read, without a React render per frame. A release or a call to `play` starts a move,
 * which animates to its target pose, resets the offsets and then reports its end to `useMoves` on
 * the React Native side. The cards and button fills derive their looks from the same values
 * through the functions in deck-rules.
 */
import { useEffect } from 'react';
import { View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withSpring, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import {
  getButtonFillOpacity,
  getCardStyle,
  getMove,
  getTargetPose,
  MIN_DRAG_DISTANCE,
  MOVE_DURATION,
  type Move,
} from './deck-rules';
import type { DeckOptions, MotionProps } from './types';
import { useMoves } from './use-moves';

const SNAP_BACK_SPRING = { stiffness: 230, damping: 13, mass: 1 };

/** Animates the deck on the UI thread, so that the card follows the finger without delay. */
export function useDeckMotion(options: DeckOptions) {
  const { size, currentIndex, enabled } = options;
  const { width } = size;
  const { startMove, finishMove, isBusy } = useMoves(options);
  const x = useSharedValue(0);
  const y = useSharedValue(0);
  const undoProgress = useSharedValue(0);
  // The index of the top card. Update it in the same frame in which the card's offset is reset. Otherwise,
  // the swiped card would briefly reappear.
  const topIndex = useSharedValue(currentIndex);
  // Blocks input on the UI thread from the first frame of a move, before React has rendered
  // `isBusy`.
  const isMoving = useSharedValue(false);
  // Adopts the index from React. Input is released only after a render in which `isBusy` is false,
  // so the short gap between the end of the animation and that render stays blocked.
  useEffect(() => {
    topIndex.value = currentIndex;
    if (!isBusy) isMoving.value = false;
  }, [topIndex, isMoving, currentIndex, isBusy]);

  const animateMove = (move: Move, fromY: number) => {
    'worklet';
    isMoving.value = true;
    const targetPose = getTargetPose(move, fromY, width);
    const timingConfig = { duration: MOVE_DURATION };
    const onEnd = (isFinished?: boolean) => {
      'worklet';
      // An interrupted animation reports false. Its move must not change the index or count as
      // finished.
      if (!isFinished) return;
      topIndex.value += move === 'undo' ? -1 : 1;
      x.value = 0;
      y.value = 0;
      undoProgress.value = 0;
      // `finishMove` sets React state and calls the deck's callbacks, so it can't run in this
      // worklet.
      scheduleOnRN(finishMove);
    };
    y.value = withTiming(targetPose.y, timingConfig);
    undoProgress.value = withTiming(
      targetPose.undoProgress,
      timingConfig,
      move === 'undo' ? onEnd : undefined,
    );
    // The end callback hangs on the value that travels in this move: `undoProgress` for an undo,
    // `x` for a swipe. Attaching it to both would shift the index twice.
    x.value = withTiming(targetPose.x, timingConfig, move === 'undo' ? undefined : onEnd);
  };

  const gesture = Gesture.Pan()
    .enabled(enabled && !isBusy)
    .withTestId('swipe-deck')
    .minDistance(MIN_DRAG_DISTANCE)
    .onUpdate(({ translationX, translationY }) => {
      if (isMoving.value) return;
      x.value = translationX;
      y.value = translationY;
    })
    .onEnd(({ translationX, translationY }, isReleased) => {
      if (isMoving.value) return;
      // A cancelled gesture never becomes a move. With a width of 400, a release at 201 is a like
      // that flies on to 480, while one at 200 springs back.
      const move = isReleased ? getMove(translationX, width) : null;
      if (move) {
        // The bookkeeping is sent to the React Native side, while the animation starts here at
        // once from the finger's last height.
        scheduleOnRN(startMove, move);
        animateMove(move, translationY);
      } else {
        x.value = withSpring(0, SNAP_BACK_SPRING);
        y.value = withSpring(0, SNAP_BACK_SPRING);
      }
    });

  const play = (move: Move) => {
    // `isMoving` is checked first, because `startMove` would already record the move as running.
    if (!isMoving.value && startMove(move)) animateMove(move, 0);
  };
  return { isBusy, play, values: { x, y, undoProgress, topIndex, size, gesture } };
}

type Props = MotionProps<ReturnType<typeof useDeckMotion>['values']>;

export const DragArea = ({ motion, style, children }: Props) => (
  <GestureDetector gesture={motion.values.gesture}>
    <View collapsable={false} style={style}>
      {children}
    </View>
  </GestureDetector>
);

export function MovingCard({ motion, index, style, children }: Props & { index: number }) {
  const { x, y, undoProgress, topIndex, size } = motion.values;
  // Depth follows `topIndex` rather than React's index. After a like of card 3, card 4 goes from
  // depth 1 to 0 in the frame that resets the offsets.
  const cardStyle = useAnimatedStyle(() =>
    getCardStyle(index - topIndex.value, { x: x.value, y: y.value, undoProgress: undoProgress.value }, size),
  );
  return (
    <Animated.View pointerEvents="box-none" style={[style, cardStyle]}>
      {children}
    </Animated.View>
  );
}

export function ButtonFill({ motion, move, style }: Props & { move: Move }) {
  const { x, size } = motion.values;
  const fillStyle = useAnimatedStyle(() => ({ opacity: getButtonFillOpacity(move, x.value, size.width) }));
  return <Animated.View style={[style, fillStyle]} />;
}
