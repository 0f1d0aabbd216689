import { useRef, useState } from 'react';
import type { GestureResponderEvent } from 'react-native';
import { PressableView } from '@/components/buttons/pressable-view';
import { PortalView } from '@/components/overlays/portal-view';
import styles from './styles';
import { ToastColumn } from './ToastColumn';
import type { ToastMessage } from './types';

export const TOAST_HOST = 'appToast';

// A browser sends the click of a tap only after the touch has ended.
const CLICK_DELAY = 100;

const nothing = () => {};

export interface ToastViewProps {
  messages: readonly ToastMessage[];
  onClose?: (event: GestureResponderEvent) => void;
}

/** Renders each message until its exit animation ends. A touch anywhere closes them all and reaches nothing below. */
export function ToastView({ messages, onClose }: ToastViewProps) {
  const [rendered, setRendered] = useState(messages);
  const added = messages.filter((message) => !rendered.includes(message));
  if (added.length) setRendered([...rendered, ...added]);

  const gone = useRef(new WeakSet<ToastMessage>()).current;
  const isTouched = useRef(false);
  const clear = () => {
    if (isTouched.current) return;
    setRendered((before) => before.filter((message) => !gone.has(message)));
  };
  const press = (event: GestureResponderEvent) => {
    isTouched.current = true;
    onClose?.(event);
  };
  const release = () =>
    setTimeout(() => {
      isTouched.current = false;
      clear();
    }, CLICK_DELAY);

  const hostOf = ({ hostName = TOAST_HOST }: ToastMessage) => hostName;
  return [...new Set(rendered.map(hostOf))].map((hostName) => (
    <PortalView key={hostName} active hostName={hostName}>
      <PressableView
        role="none"
        accessible={false}
        tabIndex={-1}
        // Without an `onPress`, react-native-web does not report short taps to `onPressIn`.
        onPress={nothing}
        onPressIn={press}
        onPressOut={release}
        testID="toast-area"
        style={styles().area}
      >
        <ToastColumn
          rendered={rendered.filter((message) => hostOf(message) === hostName)}
          messages={messages}
          onGone={(message) => {
            gone.add(message);
            clear();
          }}
          // A touch whose host closes meanwhile has no end, and the area would stay and take the next one.
          onUnmount={release}
        />
      </PressableView>
    </PortalView>
  ));
}
