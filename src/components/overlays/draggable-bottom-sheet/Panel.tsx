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
import { getNextSnapIndex, getRelativePosition } from './snap-points';
import type { PanelFollowerProps, PanelProps } from './types';

export const usePanelHeight = () => useSharedValue(0);

/**
 * Ignores scroll events that `@gorhom/bottom-sheet` itself causes. While the panel is half open, the library
 * resets the scroll position on every scroll event. iOS reports each reset immediately as another scroll
 * event, which would recurse until the app crashes (gorhom/react-native-bottom-sheet#2737).
 */
const useScrollEventHandlers: typeof useScrollEventsHandlersDefault = (scrollViewRef, offset) => {
  const { handleOnScroll, handleOnBeginDrag, handleOnEndDrag, handleOnMomentumEnd } =
    useScrollEventsHandlersDefault(scrollViewRef, offset);
  const isHandlingEvent = useSharedValue(false);
  return useMemo(() => {
    const ignoreNestedEvents =
      (handler: typeof handleOnScroll): typeof handleOnScroll =>
      (event, context) => {
        'worklet';
        if (isHandlingEvent.value) return;
        isHandlingEvent.value = true;
        handler?.(event, context);
        isHandlingEvent.value = false;
      };
    return {
      handleOnScroll: ignoreNestedEvents(handleOnScroll),
      handleOnBeginDrag: ignoreNestedEvents(handleOnBeginDrag),
      handleOnEndDrag: ignoreNestedEvents(handleOnEndDrag),
      handleOnMomentumEnd: ignoreNestedEvents(handleOnMomentumEnd),
    };
  }, [isHandlingEvent, handleOnScroll, handleOnBeginDrag, handleOnEndDrag, handleOnMomentumEnd]);
};

/** A scroll view that passes drags on to the panel until the panel is fully open. */
export const PanelScrollView = (props: ComponentProps<typeof BottomSheetScrollView>) => (
  <BottomSheetScrollView {...props} scrollEventsHandlersHook={useScrollEventHandlers} />
);

// `@gorhom/bottom-sheet` expects a component for the header. Pass the header's content through a context,
// because an inline component would remount on every render.
const HeaderContext = createContext<ReactNode>(null);
const Header = () => useContext(HeaderContext);

/**
 * A drag distance that is never reached, which disables dragging. Disabling the gesture of
 * `@gorhom/bottom-sheet` instead would remount the content and blur a focused field.
 */
const UNREACHABLE_OFFSET: [number, number] = [-10_000, 10_000];

/** Returns a height of at least 1, because `@gorhom/bottom-sheet` rejects 0. */
const toLibrarySnapPoint = (height = 0) => Math.max(height, 1);

/** The panel for native apps. It follows the finger on the UI thread. */
export function Panel({
  ref,
  height,
  snapPoints,
  initialIndex,
  canDrag,
  callbackNode,
  onSnap,
  header,
  children,
}: PanelProps<SharedValue<number>>) {
  const sheetRef = useRef<LibrarySheet>(null);
  const snapPointsKey = snapPoints.join();
  // biome-ignore lint/correctness/useExhaustiveDependencies: compares the heights, not the array
  const librarySnapPoints = useMemo(
    () => [...new Set(snapPoints.map(toLibrarySnapPoint))].sort((a, b) => a - b),
    [snapPointsKey],
  );
  const toLibraryIndex = (index: number) => librarySnapPoints.indexOf(toLibrarySnapPoint(snapPoints[index]));

  // `@gorhom/bottom-sheet` moves the panel whenever `index` changes, so always pass the snap point at which
  // the panel rests.
  const [restingIndex, setRestingIndex] = useState<number>();
  const index = Math.min(restingIndex ?? initialIndex, snapPoints.length - 1);
  const snapTo = (nextIndex: number) => {
    if (snapPoints[nextIndex] !== undefined) sheetRef.current?.snapToIndex(toLibraryIndex(nextIndex));
  };
  useImperativeHandle(ref, () => ({ snapTo, toggle: () => snapTo(getNextSnapIndex(snapPoints, index)) }));

  const onChange = (libraryIndex: number) => {
    const reachedIndex = snapPoints.findIndex(
      (point) => toLibrarySnapPoint(point) === librarySnapPoints[libraryIndex],
    );
    if (reachedIndex < 0) return;
    setRestingIndex(reachedIndex);
    onSnap(reachedIndex);
  };

  const screenHeight = useSharedValue(0);
  const panelTop = useSharedValue(Number.MAX_SAFE_INTEGER);
  const reportPosition = (value: number) => callbackNode?.setValue(getRelativePosition(snapPoints, value));
  const hasCallbackNode = callbackNode !== undefined;
  useAnimatedReaction(
    () => Math.max(screenHeight.value - panelTop.value, 0),
    (value) => {
      height.value = value;
      if (hasCallbackNode) scheduleOnRN(reportPosition, value);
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
      {librarySnapPoints.length > 0 && (
        <HeaderContext value={header}>
          <LibrarySheet
            ref={sheetRef}
            index={toLibraryIndex(index)}
            snapPoints={librarySnapPoints}
            animatedPosition={panelTop}
            onChange={onChange}
            activeOffsetY={canDrag ? undefined : UNREACHABLE_OFFSET}
            enableDynamicSizing={false}
            enableOverDrag={false}
            handleComponent={header ? Header : null}
            backgroundComponent={null}
            // Must be false. As a single accessible element, the sheet would hide its content from VoiceOver.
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

export function PanelFollower({
  height,
  property,
  inputRange,
  outputRange,
  style,
  ...props
}: PanelFollowerProps<SharedValue<number>>) {
  const animatedStyle = useAnimatedStyle(() => {
    const interpolatedValue = interpolate(height.value, inputRange, outputRange, 'clamp');
    return property === 'opacity'
      ? { opacity: interpolatedValue }
      : { transform: [{ translateY: interpolatedValue }] };
  });
  return <Animated.View {...props} style={[style, animatedStyle]} />;
}
