import { createContext, useContext, useEffect, useState } from 'react';
import { Keyboard, KeyboardAvoidingView, type KeyboardAvoidingViewProps } from 'react-native';
import { useHeaderHeight } from '@/core/navigator';
import { device } from '@/platform/device';
import { useWindow } from '@/platform/window';
import { AboveKeyboard } from './AboveKeyboard';

const BAR = 44;

export interface KeyboardAwareViewProps extends KeyboardAvoidingViewProps {
  /** The screen covers the tab bar. */
  isModal?: boolean;
}

const IsClearContext = createContext(false);

/** Whether an enclosing `KeyboardAwareView` already makes room for the keyboard, which must happen only once. */
export const useIsClearOfKeyboard = () => useContext(IsClearContext);

/** Keeps its content clear of the on-screen keyboard. */
export function KeyboardAwareView({ isModal, enabled, children, ...props }: KeyboardAwareViewProps) {
  const headerHeight = useHeaderHeight();
  const { insets } = useWindow();
  const isAvoiding = useAvoiding();
  // A view with an offset of its own starts anew, in a layer above the screen.
  const isClear = useIsClearOfKeyboard() && props.keyboardVerticalOffset === undefined;
  const content = <IsClearContext value={isClear || enabled !== false}>{children}</IsClearContext>;
  if (device.os === 'android') {
    return (
      <AboveKeyboard {...props} enabled={!isClear && enabled !== false}>
        {content}
      </AboveKeyboard>
    );
  }
  return (
    <KeyboardAvoidingView
      behavior={device.os === 'ios' ? 'padding' : 'height'}
      enabled={!isClear && (enabled ?? isAvoiding)}
      keyboardVerticalOffset={headerHeight + (isModal ? 0 : insets.bottom + BAR)}
      {...props}
    >
      {content}
    </KeyboardAvoidingView>
  );
}

/** False from when the keyboard has hidden until it is about to show; always true without the "will" events. */
function useAvoiding() {
  const [showAnnounced, setShowAnnounced] = useState(false);
  const [hideAnnounced, setHideAnnounced] = useState(false);
  useEffect(() => {
    const listeners = [
      Keyboard.addListener('keyboardWillShow', () => setShowAnnounced(true)),
      Keyboard.addListener('keyboardDidHide', () => setShowAnnounced(false)),
      Keyboard.addListener('keyboardWillHide', () => setHideAnnounced(true)),
      Keyboard.addListener('keyboardDidShow', () => setHideAnnounced(false)),
    ];
    return () => {
      for (const listener of listeners) listener.remove();
    };
  }, []);
  return showAnnounced || !hideAnnounced;
}
