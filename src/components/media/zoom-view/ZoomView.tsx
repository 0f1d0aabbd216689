import { Pressable, ScrollView } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { t } from '@/core/locale';
import { device } from '@/platform/device';
import { useWindow } from '@/platform/window';
import type { ZoomViewProps } from './types';
import { MOST, pan, whole, type Zoom, zoomAt } from './zoom';

/** Shows its contents as large as the window and lets the customer zoom them. */
export const ZoomView = (props: ZoomViewProps) =>
  device.os === 'ios' ? <ScrollingZoom {...props} /> : <MovingZoom {...props} />;

function ScrollingZoom({ onPress, children }: ZoomViewProps) {
  const { width, height } = useWindow();
  return (
    <ScrollView
      centerContent
      minimumZoomScale={1}
      maximumZoomScale={MOST}
      showsHorizontalScrollIndicator={false}
      showsVerticalScrollIndicator={false}
    >
      <Pressable
        role="button"
        aria-label={t('ui.alert.close')}
        onPress={onPress}
        // React Native looks for an enlarged view in the wrong place, and drops a press that moves at all.
        pressRetentionOffset={10_000}
        style={{ width, height }}
      >
        {children}
      </Pressable>
    </ScrollView>
  );
}

/** Android's scroll view cannot zoom. */
function MovingZoom({ onPress, children }: ZoomViewProps) {
  const { width, height } = useWindow();
  const zoom = useSharedValue<Zoom>(whole);
  const start = useSharedValue<Zoom>(whole);
  const window = { width, height };

  const hold = () => {
    'worklet';
    start.value = zoom.value;
  };
  const pinch = Gesture.Pinch()
    .onStart(hold)
    .onUpdate(({ scale, focalX, focalY }) => {
      zoom.value = zoomAt(start.value, scale, { x: focalX - width / 2, y: focalY - height / 2 }, window);
    });
  const drag = Gesture.Pan()
    .maxPointers(1)
    .onStart(hold)
    .onUpdate(({ translationX, translationY }) => {
      zoom.value = pan(start.value, { x: translationX, y: translationY }, window);
    });
  const press = Gesture.Tap().onEnd(() => scheduleOnRN(onPress));
  const moved = useAnimatedStyle(() => ({
    transform: [{ translateX: zoom.value.x }, { translateY: zoom.value.y }, { scale: zoom.value.scale }],
  }));

  return (
    <GestureDetector gesture={Gesture.Race(pinch, drag, press)}>
      <Animated.View
        accessible
        role="button"
        aria-label={t('ui.alert.close')}
        onAccessibilityTap={onPress}
        style={{ width, height, justifyContent: 'center' }}
      >
        <Animated.View style={[{ width, height: width }, moved]}>{children}</Animated.View>
      </Animated.View>
    </GestureDetector>
  );
}
