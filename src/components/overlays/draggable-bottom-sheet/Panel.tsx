import LibrarySheet, { BottomSheetScrollView, useScrollEventsHandlersDefault } from '@gorhom/bottom-sheet';
import {
  type ComponentProps,
  createContext,
  type ReactNode,
  useContext,
  useImperativeHandle,
  useMemo,
  useRef,
  useState,
} from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  interpolate,
  type SharedValue,
  useAnimatedReaction,
  useAnimatedStyle,
  useSharedValue,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { nextStop, positionOf } from './snap-points';
import type { FollowerProps, PanelProps } from './types';

export const usePanelHeight = () => useSharedValue(0);

/**
 * While the panel is half open, the library answers each scroll event by scrolling back. iPhones report that at once, and
 * it would answer itself until the application crashes (gorhom/react-native-bottom-sheet#2737).
 */
const useScrollEvents: typeof useScrollEventsHandlersDefault = (scroller, offset) => {
  const { handleOnScroll, handleOnBeginDrag, handleOnEndDrag, handleOnMomentumEnd } =
    useScrollEventsHandlersDefault(scroller, offset);
  const isHandling = useSharedValue(false);
  return useMemo(() => {
    const alone =
      (handle: typeof handleOnScroll): typeof handleOnScroll =>
      (event, context) => {
        'worklet';
        if (isHandling.value) return;
        isHandling.value = true;
        handle?.(event, context);
        isHandling.value = false;
      };
    return {
      handleOnScroll: alone(handleOnScroll),
      handleOnBeginDrag: alone(handleOnBeginDrag),
      handleOnEndDrag: alone(handleOnEndDrag),
      handleOnMomentumEnd: alone(handleOnMomentumEnd),
    };
  }, [isHandling, handleOnScroll, handleOnBeginDrag, handleOnEndDrag, handleOnMomentumEnd]);
};

/** Hands a drag over between scrolling the content and moving the panel. */
export const PanelScrollView = (props: ComponentProps<typeof BottomSheetScrollView>) => (
  <BottomSheetScrollView {...props} scrollEventsHandlersHook={useScrollEvents} />
);

// The library takes the header as a component, and would mount a new one at every render.
const HeaderContext = createContext<ReactNode>(null);
const Header = () => useContext(HeaderContext);

/**
 * A threshold that is never reached. Disabling the gesture instead would remount the contents and blur a focused
 * field.
 */
const NEVER: [number, number] = [-10_000, 10_000];

/** The library refuses a height of 0. */
const asStop = (height = 0) => Math.max(height, 1);

/** On phones the panel follows the finger on the UI thread. */
export function Panel({
  ref,
  height,
  snapPoints,
  firstIndex,
  canDrag,
  callbackNode,
  onRest,
  header,
  children,
}: PanelProps<SharedValue<number>>) {
  const sheet = useRef<LibrarySheet>(null);
  const points = snapPoints.join();
  // biome-ignore lint/correctness/useExhaustiveDependencies: compares the heights, not the array
  const stops = useMemo(() => [...new Set(snapPoints.map(asStop))].sort((a, b) => a - b), [points]);
  const stopOf = (index: number) => stops.indexOf(asStop(snapPoints[index]));

  // The library returns to `index` whenever that changes, so it is given the stop at which the panel rests.
  const [restsAt, setRestsAt] = useState<number>();
  const index = Math.min(restsAt ?? firstIndex, snapPoints.length - 1);
  const snapTo = (next: number) => {
    if (snapPoints[next] !== undefined) sheet.current?.snapToIndex(stopOf(next));
  };
  useImperativeHandle(ref, () => ({ snapTo, toggle: () => snapTo(nextStop(snapPoints, index)) }));

  const onChange = (stop: number) => {
    const reached = snapPoints.findIndex((point) => asStop(point) === stops[stop]);
    if (reached < 0) return;
    setRestsAt(reached);
    onRest(reached);
  };

  const screenHeight = useSharedValue(0);
  const top = useSharedValue(Number.MAX_SAFE_INTEGER);
  const report = (value: number) => callbackNode?.setValue(positionOf(snapPoints, value));
  const isFollowed = callbackNode !== undefined;
  useAnimatedReaction(
    () => Math.max(screenHeight.value - top.value, 0),
    (value) => {
      height.value = value;
      if (isFollowed) scheduleOnRN(report, value);
    },
  );

  return (
    <View
      pointerEvents="box-none"
      onLayout={({ nativeEvent }) => {
        screenHeight.value = nativeEvent.layout.height;
      }}
      style={StyleSheet.absoluteFill}
    >
      {stops.length > 0 && (
        <HeaderContext value={header}>
          <LibrarySheet
            ref={sheet}
            index={stopOf(index)}
            snapPoints={stops}
            animatedPosition={top}
            onChange={onChange}
            activeOffsetY={canDrag ? undefined : NEVER}
            enableDynamicSizing={false}
            enableOverDrag={false}
            handleComponent={header ? Header : null}
            backgroundComponent={null}
            // As one element, it would hide its contents from VoiceOver.
            accessible={false}
            accessibilityLabel={null}
            accessibilityRole={null}
          >
            {children}
          </LibrarySheet>
        </HeaderContext>
      )}
    </View>
  );
}

export function Follower({
  height,
  property,
  inputRange,
  outputRange,
  style,
  ...props
}: FollowerProps<SharedValue<number>>) {
  const moved = useAnimatedStyle(() => {
    const value = interpolate(height.value, inputRange, outputRange, 'clamp');
    return property === 'opacity' ? { opacity: value } : { transform: [{ translateY: value }] };
  });
  return <Animated.View {...props} style={[style, moved]} />;
}
