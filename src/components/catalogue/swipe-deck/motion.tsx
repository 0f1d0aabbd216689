/*
 * Lets a card track the finger through shared values and finishes each move with a timed animation
 * on the UI thread. Gestures and `play` both lead to `animate`, whose end callback resets the
 * values and hands over to `end`. React's state follows later, and an effect then brings the
 * shared index and the input lock back in line with it.
 */
import { useEffect } from 'react';
import { View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withSpring, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { cardStyleOf, fillOf, MOVE_DURATION, type Move, moveOf, TAP_DISTANCE, targetOf } from './deck-rules';
import type { DeckOptions, MovingProps } from './types';
import { useMoves } from './use-moves';

/**
 * The low damping relative to the stiffness makes a released card overshoot slightly before it
 * settles.
 */
const SNAP_BACK = { stiffness: 230, damping: 13, mass: 1 };

/** On phones the deck follows the finger on the UI thread. */
export function useDeckMotion(options: DeckOptions) {
  const { size, currentIndex, enabled } = options;
  const { width } = size;
  const { begin, end, isBusy } = useMoves(options);
  const x = useSharedValue(0);
  const y = useSharedValue(0);
  const undo = useSharedValue(0);
  // It moves on in the same frame as the reset, or the old card would flash up until the next render.
  const top = useSharedValue(currentIndex);
  // React's `isBusy` arrives only with a render, so this shared flag is what stops a second
  // gesture in the meantime.
  const isMoving = useSharedValue(false);
  useEffect(() => {
    top.value = currentIndex;
    // The lock opens here and not in the end callback. Otherwise, a new drag could begin before
    // React has taken in the finished move.
    if (!isBusy) isMoving.value = false;
  }, [top, isMoving, currentIndex, isBusy]);

  const animate = (move: Move, fromY: number) => {
    'worklet';
    isMoving.value = true;
    const target = targetOf(move, fromY, width);
    const timing = { duration: MOVE_DURATION };
    const onEnd = (isFinished?: boolean) => {
      'worklet';
      // False means that the animation was cut short, so the index and offsets stay as they are.
      if (!isFinished) return;
      // An undo steps back one card and a swipe steps forward one. From index 5, that gives 4 or
      // 6.
      top.value += move === 'undo' ? -1 : 1;
      x.value = 0;
      y.value = 0;
      undo.value = 0;
      scheduleOnRN(end);
    };
    y.value = withTiming(target.y, timing);
    // Just one of the two animations carries `onEnd`, depending on the move, so the index shifts
    // once per move.
    undo.value = withTiming(target.undo, timing, move === 'undo' ? onEnd : undefined);
    x.value = withTiming(target.x, timing, move === 'undo' ? undefined : onEnd);
  };

  const gesture = Gesture.Pan()
    .enabled(enabled && !isBusy)
    .withTestId('swipe-deck')
    .minDistance(TAP_DISTANCE)
    .onUpdate(({ translationX, translationY }) => {
      // A finger that is still down must not overwrite the offsets of a running animation.
      if (isMoving.value) return;
      x.value = translationX;
      y.value = translationY;
    })
    .onEnd(({ translationX, translationY }, isReleased) => {
      if (isMoving.value) return;
      // `isReleased` is false when the gesture was cancelled. The card then springs back, however
      // far it was dragged.
      const move = isReleased ? moveOf(translationX, width) : null;
      if (move) {
        // This callback runs as a worklet, so `begin` has to be scheduled over to the React Native
        // side. The animation doesn't wait for it.
        scheduleOnRN(begin, move);
        animate(move, translationY);
      } else {
        x.value = withSpring(0, SNAP_BACK);
        y.value = withSpring(0, SNAP_BACK);
      }
    });

  const play = (move: Move) => {
    // The order matters: `begin` is called only when nothing moves, and the animation starts only
    // if it agrees.
    if (!isMoving.value && begin(move)) animate(move, 0);
  };
  // `gesture` travels with the shared values, so `DragArea` can attach it while the cards and
  // fills read the rest.
  return { isBusy, play, values: { x, y, undo, top, size, gesture } };
}

type Props = MovingProps<ReturnType<typeof useDeckMotion>['values']>;

export const DragArea = ({ motion, style, children }: Props) => (
  <GestureDetector gesture={motion.values.gesture}>
    <View collapsable={false} style={style}>
      {children}
    </View>
  </GestureDetector>
);

export function MovingCard({ motion, index, style, children }: Props & { index: number }) {
  const { x, y, undo, top, size } = motion.values;
  // Runs again whenever a shared value it reads changes, so the card moves without rendering the
  // component.
  const moved = useAnimatedStyle(() =>
    cardStyleOf(index - top.value, { x: x.value, y: y.value, undo: undo.value }, size),
  );
  return (
    <Animated.View pointerEvents="box-none" style={[style, moved]}>
      {children}
    </Animated.View>
  );
}

export function ButtonFill({ motion, move, style }: Props & { move: Move }) {
  const { x, size } = motion.values;
  const filled = useAnimatedStyle(() => ({ opacity: fillOf(move, x.value, size.width) }));
  return <Animated.View style={[style, filled]} />;
}
