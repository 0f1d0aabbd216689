import { useEffect, useRef, useState } from 'react';
import {
  Keyboard,
  type KeyboardAvoidingViewProps,
  type LayoutRectangle,
  View,
  type ViewInstance,
} from 'react-native';
import { windowSize } from '@/platform/window';

/** The screen position of the keyboard's top edge, while it is shown. */
function useKeyboardTop() {
  // The keyboard may still be open from the previous screen.
  const [top, setTop] = useState(() => Keyboard.metrics()?.screenY);
  useEffect(() => {
    const listeners = [
      Keyboard.addListener('keyboardDidShow', ({ endCoordinates }) => setTop(endCoordinates.screenY)),
      Keyboard.addListener('keyboardDidHide', () => setTop(undefined)),
    ];
    return () => {
      for (const listener of listeners) listener.remove();
    };
  }, []);
  return top;
}

/**
 * Android's window is edge to edge and does not shrink for the keyboard, so this view measures how much of it is
 * covered. `keyboardVerticalOffset`, the distance of its parent from the top of the screen, replaces the measuring.
 */
export function AboveKeyboard({
  enabled,
  keyboardVerticalOffset: offset,
  style,
  onLayout,
  ...props
}: KeyboardAvoidingViewProps) {
  const view = useRef<ViewInstance>(null);
  const keyboardTop = useKeyboardTop();
  const [frame, setFrame] = useState<LayoutRectangle>();
  const [bottom, setBottom] = useState(0);

  useEffect(() => {
    if (keyboardTop === undefined || !frame) return;
    if (offset !== undefined) return setBottom(offset + frame.y + frame.height);
    // A screen that is still sliding in reaches below the window.
    view.current?.measure((_x, _y, _width, height, _pageX, pageY) =>
      setBottom(Math.min(pageY + height, windowSize().height)),
    );
  }, [keyboardTop, frame, offset]);

  const covered = enabled && keyboardTop !== undefined ? bottom - keyboardTop : 0;
  return (
    <View
      {...props}
      ref={view}
      style={[style, covered > 0 && { paddingBottom: covered }]}
      onLayout={(event) => {
        setFrame(event.nativeEvent.layout);
        onLayout?.(event);
      }}
    />
  );
}
