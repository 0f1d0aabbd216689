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
import { highestOf } from './snap-points';
import styles from './styles';
import type { FollowerProps, PanelProps } from './types';
import { usePanel } from './use-panel.web';

export const usePanelHeight = () => useState(() => new Animated.Value(0))[0];

const ScrollContext = createContext<{ isOpen: boolean; scroller?: RefObject<HTMLElement | null> }>({
  isOpen: false,
});

/** The browser's panel needs neither the gesture nor the motion library. */
export function Panel({ ref, header, children, ...options }: PanelProps<Animated.Value>) {
  const { height, snapPoints, isOpen, canDrag } = options;
  const scroller = useRef<HTMLElement>(null);
  const { headerHandlers, contentHandlers, isDragged, snapTo, toggle } = usePanel({ ...options, scroller });
  useImperativeHandle(ref, () => ({ snapTo: (index) => snapTo(index), toggle }));
  const highest = highestOf(snapPoints);

  const lastWheel = useRef(Number.NEGATIVE_INFINITY);
  const onWheel = ({ deltaY, timeStamp }: WheelEvent) => {
    // One turn of the wheel is many events, and each would start the animation again.
    if (isOpen || !canDrag || deltaY <= 0 || timeStamp - lastWheel.current < 300) return;
    lastWheel.current = timeStamp;
    snapTo(snapPoints.indexOf(highest));
  };

  return (
    <Animated.View
      pointerEvents={isDragged ? 'box-only' : 'auto'}
      style={[
        styles().panel,
        { height: highest, transform: [{ translateY: Animated.subtract(highest, height) }] },
      ]}
    >
      <View {...headerHandlers} style={own.dragged}>
        {header}
      </View>
      <View {...contentHandlers} {...{ onWheel }} style={[own.fill, !isOpen && own.dragged]}>
        <ScrollContext value={{ isOpen, scroller }}>{children}</ScrollContext>
      </View>
    </Animated.View>
  );
}

export function PanelScrollView({
  ref,
  style,
  ...props
}: ComponentProps<typeof ScrollView> & { ref: Ref<ScrollViewInstance> }) {
  const { isOpen, scroller } = useContext(ScrollContext);
  const view = useRef<ScrollViewInstance>(null);
  useImperativeHandle(ref, () => view.current as ScrollViewInstance, []);
  useEffect(() => {
    if (scroller) scroller.current = view.current?.getScrollableNode() as unknown as HTMLElement;
  }, [scroller]);
  return (
    <ScrollView
      {...props}
      ref={view}
      scrollEnabled={isOpen}
      scrollEventThrottle={10}
      style={[style, own.contained]}
    />
  );
}

export function Follower({
  height,
  property,
  inputRange,
  outputRange,
  style,
  ...props
}: FollowerProps<Animated.Value>) {
  const value = height.interpolate({ inputRange, outputRange, extrapolate: 'clamp' });
  const moved = property === 'opacity' ? { opacity: value } : { transform: [{ translateY: value }] };
  return <Animated.View {...props} style={[style, moved]} />;
}

const own = StyleSheet.create({
  fill: { flex: 1 },
  // A browser would scroll the page or select the text instead.
  dragged: { touchAction: 'none', userSelect: 'none' } as object,
  contained: { overscrollBehavior: 'none' } as object,
});
