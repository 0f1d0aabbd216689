import { useRef, useState } from 'react';
import type { GestureResponderEvent } from 'react-native';
import { PressableView } from '@/components/buttons/pressable-view';
import { PortalView } from '@/components/overlays/portal-view';
import styles from './styles';
import { ToastColumn } from './ToastColumn';
import type { ToastMessage } from './types';

export const TOAST_HOST_NAME = 'appToast';

// Milliseconds for which the touch area stays after a touch. Browsers fire the click event only after the
// touch has ended, and the click must not reach the screen below.
const CLICK_DELAY = 100;

const noop = () => {};

export interface ToastViewProps {
  messages: readonly ToastMessage[];
  onClose?: (event: GestureResponderEvent) => void;
}

/**
 * Renders each message until its exit animation ends. A touch anywhere closes all messages and does not reach
 * the screen below.
 */
export function ToastView({ messages, onClose }: ToastViewProps) {
  const [renderedMessages, setRenderedMessages] = useState(messages);
  const newMessages = messages.filter((message) => !renderedMessages.includes(message));
  if (newMessages.length) setRenderedMessages([...renderedMessages, ...newMessages]);

  const exitedMessages = useRef(new WeakSet<ToastMessage>()).current;
  const isTouchedRef = useRef(false);
  const removeExitedMessages = () => {
    if (isTouchedRef.current) return;
    setRenderedMessages((previousMessages) =>
      previousMessages.filter((message) => !exitedMessages.has(message)),
    );
  };
  const handlePressIn = (event: GestureResponderEvent) => {
    isTouchedRef.current = true;
    onClose?.(event);
  };
  const handlePressOut = () =>
    setTimeout(() => {
      isTouchedRef.current = false;
      removeExitedMessages();
    }, CLICK_DELAY);

  const getHostName = ({ hostName = TOAST_HOST_NAME }: ToastMessage) => hostName;
  return [...new Set(renderedMessages.map(getHostName))].map((hostName) => (
    <PortalView key={hostName} active hostName={hostName}>
      <PressableView
        role="none"
        accessible={false}
        tabIndex={-1}
        // Without an `onPress`, react-native-web does not report short taps to `onPressIn`.
        onPress={noop}
        onPressIn={handlePressIn}
        onPressOut={handlePressOut}
        testID="toast-area"
        style={styles().touchArea}
      >
        <ToastColumn
          renderedMessages={renderedMessages.filter((message) => getHostName(message) === hostName)}
          messages={messages}
          onExited={(message) => {
            exitedMessages.add(message);
            removeExitedMessages();
          }}
          // Treat an unmount like the end of a touch. If the host unmounts during a touch, `onPressOut` is
          // never called, and the touch area would stay and block the next touch.
          onUnmount={handlePressOut}
        />
      </PressableView>
    </PortalView>
  ));
}
