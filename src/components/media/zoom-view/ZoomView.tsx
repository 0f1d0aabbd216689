import { Pressable, ScrollView } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { t } from '@/core/locale';
import { device } from '@/platform/device';
import { useWindow } from '@/platform/window';
import type { ZoomViewProps } from './types';
import { DEFAULT_ZOOM, MAX_SCALE, pan, type Zoom, zoomAt } from './zoom';

/** Shows its content at the size of the window and lets customers zoom in. */
export const ZoomView = (props: ZoomViewProps) =>
  device.os === 'ios' ? <ScrollZoomView {...props} /> : <GestureZoomView {...props} />;

function ScrollZoomView({ onPress, children }: ZoomViewProps) {
  const { width, height } = useWindow();
  return (
    <ScrollView
      centerContent
      minimumZoomScale={1}
      maximumZoomScale={MAX_SCALE}
      showsHorizontalScrollIndicator={false}
      showsVerticalScrollIndicator={false}
    >
      <Pressable
        role="button"
        aria-label={t('ui.alert.close')}
        onPress={onPress}
        // React Native miscalculates the position of zoomed views. With the default offset, the slightest
        // movement would cancel a press.
        pressRetentionOffset={10_000}
        style={{ width, height }}
      >
        {children}
      </Pressable>
    </ScrollView>
  );
}

/** Zooms with gestures on Android, where scroll views don't support zooming. */
function GestureZoomView({ onPress, children }: ZoomViewProps) {
  const { width, height } = useWindow();
  const zoom = useSharedValue<Zoom>(DEFAULT_ZOOM);
  const gestureStartZoom = useSharedValue<Zoom>(DEFAULT_ZOOM);
  const windowSize = { width, height };

  const saveGestureStartZoom = () => {
    'worklet';
    gestureStartZoom.value = zoom.value;
  };
  const pinchGesture = Gesture.Pinch()
    .onStart(saveGestureStartZoom)
    .onUpdate(({ scale, focalX, focalY }) => {
      zoom.value = zoomAt(
        gestureStartZoom.value,
        scale,
        { x: focalX - width / 2, y: focalY - height / 2 },
        windowSize,
      );
    });
  const dragGesture = Gesture.Pan()
    .maxPointers(1)
    .onStart(saveGestureStartZoom)
    .onUpdate(({ translationX, translationY }) => {
      zoom.value = pan(gestureStartZoom.value, { x: translationX, y: translationY }, windowSize);
    });
  const pressGesture = Gesture.Tap().onEnd(() => scheduleOnRN(onPress));
  const animatedStyle = useAnimatedStyle(() => ({
    transform: [{ translateX: zoom.value.x }, { translateY: zoom.value.y }, { scale: zoom.value.scale }],
  }));

  return (
    <GestureDetector gesture={Gesture.Race(pinchGesture, dragGesture, pressGesture)}>
      <Animated.View
        accessible
        role="button"
        aria-label={t('ui.alert.close')}
        onAccessibilityTap={onPress}
        style={{ width, height, justifyContent: 'center' }}
      >
        <Animated.View style={[{ width, height: width }, animatedStyle]}>{children}</Animated.View>
      </Animated.View>
    </GestureDetector>
  );
}
