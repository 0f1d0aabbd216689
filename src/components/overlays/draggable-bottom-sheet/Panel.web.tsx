import {
  type ComponentProps,
  createContext,
  type Ref,
  type RefObject,
  useContext,
  useEffect,
  useImperativeHandle,
  useRef,
  useState,
  type WheelEvent,
} from 'react';
import { Animated, ScrollView, type ScrollViewInstance, StyleSheet, View } from 'react-native';
import { getMaxHeight } from './snap-points';
import styles from './styles';
import type { PanelFollowerProps, PanelProps } from './types';
import { usePanel } from './use-panel.web';

export const usePanelHeight = () => useState(() => new Animated.Value(0))[0];

const ScrollContext = createContext<{ isOpen: boolean; scrollElementRef?: RefObject<HTMLElement | null> }>({
  isOpen: false,
});

/** The panel for browsers. It works without the gesture and animation libraries of the native panel. */
export function Panel({ ref, header, children, ...options }: PanelProps<Animated.Value>) {
  const { height, snapPoints, isOpen, canDrag } = options;
  const scrollElementRef = useRef<HTMLElement>(null);
  const { headerHandlers, contentHandlers, isDragged, snapTo, toggle } = usePanel({
    ...options,
    scrollElementRef,
  });
  useImperativeHandle(ref, () => ({ snapTo: (index) => snapTo(index), toggle }));
  const maxHeight = getMaxHeight(snapPoints);

  const lastWheelTimeRef = useRef(Number.NEGATIVE_INFINITY);
  const onWheel = ({ deltaY, timeStamp }: WheelEvent) => {
    // Turning the wheel fires many events. Only react to the first one, because every event would restart the
    // animation.
    if (isOpen || !canDrag || deltaY <= 0 || timeStamp - lastWheelTimeRef.current < 300) return;
    lastWheelTimeRef.current = timeStamp;
    snapTo(snapPoints.indexOf(maxHeight));
  };

  return (
    <Animated.View
      pointerEvents={isDragged ? 'box-only' : 'auto'}
      style={[
        styles().panel,
        { height: maxHeight, transform: [{ translateY: Animated.subtract(maxHeight, height) }] },
      ]}
    >
      <View {...headerHandlers} style={panelStyles.draggable}>
        {header}
      </View>
      <View
        {...contentHandlers}
        {...{ onWheel }}
        style={[panelStyles.fill, !isOpen && panelStyles.draggable]}
      >
        <ScrollContext value={{ isOpen, scrollElementRef }}>{children}</ScrollContext>
      </View>
    </Animated.View>
  );
}

export function PanelScrollView({
  ref,
  style,
  ...props
}: ComponentProps<typeof ScrollView> & { ref: Ref<ScrollViewInstance> }) {
  const { isOpen, scrollElementRef } = useContext(ScrollContext);
  const scrollViewRef = useRef<ScrollViewInstance>(null);
  useImperativeHandle(ref, () => scrollViewRef.current as ScrollViewInstance, []);
  useEffect(() => {
    if (scrollElementRef)
      scrollElementRef.current = scrollViewRef.current?.getScrollableNode() as unknown as HTMLElement;
  }, [scrollElementRef]);
  return (
    <ScrollView
      {...props}
      ref={scrollViewRef}
      scrollEnabled={isOpen}
      scrollEventThrottle={10}
      style={[style, panelStyles.noOverscroll]}
    />
  );
}

export function PanelFollower({
  height,
  property,
  inputRange,
  outputRange,
  style,
  ...props
}: PanelFollowerProps<Animated.Value>) {
  const interpolatedValue = height.interpolate({ inputRange, outputRange, extrapolate: 'clamp' });
  const animatedStyle =
    property === 'opacity'
      ? { opacity: interpolatedValue }
      : { transform: [{ translateY: interpolatedValue }] };
  return <Animated.View {...props} style={[style, animatedStyle]} />;
}

const panelStyles = StyleSheet.create({
  fill: { flex: 1 },
  // Prevents the browser from scrolling the page or selecting text during a drag.
  draggable: { touchAction: 'none', userSelect: 'none' } as object,
  noOverscroll: { overscrollBehavior: 'none' } as object,
});
