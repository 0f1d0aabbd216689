import { useEffect, useRef, useState } from 'react';
import {
  Keyboard,
  type KeyboardAvoidingViewProps,
  type LayoutRectangle,
  View,
  type ViewInstance,
} from 'react-native';
import { windowSize } from '@/platform/window';

/** Returns the screen position of the keyboard's top edge, or `undefined` while the keyboard is hidden. */
function useKeyboardTop() {
  // Start with the current position, because the keyboard may still be open from the previous screen.
  const [top, setTop] = useState(() => Keyboard.metrics()?.screenY);
  useEffect(() => {
    const subscriptions = [
      Keyboard.addListener('keyboardDidShow', ({ endCoordinates }) => setTop(endCoordinates.screenY)),
      Keyboard.addListener('keyboardDidHide', () => setTop(undefined)),
    ];
    return () => {
      for (const subscription of subscriptions) subscription.remove();
    };
  }, []);
  return top;
}

/**
 * Keeps its content above the keyboard on Android, because edge-to-edge windows don't shrink when the
 * keyboard opens. Measures its own position, unless `keyboardVerticalOffset` is set to the distance between
 * the top of the screen and the parent view.
 */
export function AndroidKeyboardAvoidingView({
  enabled,
  keyboardVerticalOffset: offset,
  style,
  onLayout,
  ...props
}: KeyboardAvoidingViewProps) {
  const viewRef = useRef<ViewInstance>(null);
  const keyboardTop = useKeyboardTop();
  const [layout, setLayout] = useState<LayoutRectangle>();
  const [viewBottom, setViewBottom] = useState(0);

  useEffect(() => {
    if (keyboardTop === undefined || !layout) return;
    if (offset !== undefined) return setViewBottom(offset + layout.y + layout.height);
    // Limit the position to the window height, because a screen extends below the window while it slides in.
    viewRef.current?.measure((_x, _y, _width, height, _pageX, pageY) =>
      setViewBottom(Math.min(pageY + height, windowSize().height)),
    );
  }, [keyboardTop, layout, offset]);

  const coveredHeight = enabled && keyboardTop !== undefined ? viewBottom - keyboardTop : 0;
  return (
    <View
      {...props}
      ref={viewRef}
      style={[style, coveredHeight > 0 && { paddingBottom: coveredHeight }]}
      onLayout={(event) => {
        setLayout(event.nativeEvent.layout);
        onLayout?.(event);
      }}
    />
  );
}
