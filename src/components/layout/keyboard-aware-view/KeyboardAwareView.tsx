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
  const isAvoiding = useAvoiding(enabled);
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
      enabled={!isClear && isAvoiding}
      keyboardVerticalOffset={headerHeight + (isModal ? 0 : insets.bottom + BAR)}
      {...props}
    >
      {content}
    </KeyboardAvoidingView>
  );
}

/**
 * Unless `enabled` says otherwise, false from when the keyboard has hidden until it is about to show, and always true
 * without the "will" events.
 */
function useAvoiding(enabled?: boolean) {
  const [showAnnounced, setShowAnnounced] = useState(false);
  const [hideAnnounced, setHideAnnounced] = useState(false);
  // When its window changes its size, iOS announces a keyboard without a height, for which React Native would make room
  // as high as the window.
  const [isEmpty, setEmpty] = useState(false);
  useEffect(() => {
    const listeners = [
      Keyboard.addListener('keyboardWillShow', ({ endCoordinates }) => {
        setShowAnnounced(true);
        setEmpty(endCoordinates.height === 0);
      }),
      Keyboard.addListener('keyboardDidHide', () => setShowAnnounced(false)),
      Keyboard.addListener('keyboardWillHide', () => setHideAnnounced(true)),
      Keyboard.addListener('keyboardDidShow', () => setHideAnnounced(false)),
    ];
    return () => {
      for (const listener of listeners) listener.remove();
    };
  }, []);
  return !isEmpty && (enabled ?? (showAnnounced || !hideAnnounced));
}
