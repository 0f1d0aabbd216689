import { createContext, useContext, useEffect, useState } from 'react';
import { Keyboard, KeyboardAvoidingView, type KeyboardAvoidingViewProps } from 'react-native';
import { useHeaderHeight } from '@/core/navigator';
import { device } from '@/platform/device';
import { useWindow } from '@/platform/window';
import { AndroidKeyboardAvoidingView } from './AndroidKeyboardAvoidingView';

const TAB_BAR_HEIGHT = 44;

export interface KeyboardAwareViewProps extends KeyboardAvoidingViewProps {
  /** Whether the screen covers the tab bar. */
  isModal?: boolean;
}

const IsKeyboardAvoidedContext = createContext(false);

/**
 * Returns whether an enclosing `KeyboardAwareView` already makes room for the keyboard. Nested views must not
 * add the same space again.
 */
export const useIsKeyboardAvoided = () => useContext(IsKeyboardAvoidedContext);

/** Keeps its content above the on-screen keyboard. */
export function KeyboardAwareView({ isModal, enabled, children, ...props }: KeyboardAwareViewProps) {
  const headerHeight = useHeaderHeight();
  const { insets } = useWindow();
  const shouldAvoidKeyboard = useShouldAvoidKeyboard(enabled);
  // A view with its own `keyboardVerticalOffset` is in a layer above the screen, where the enclosing view
  // can't make room for the keyboard.
  const isKeyboardAlreadyAvoided = useIsKeyboardAvoided() && props.keyboardVerticalOffset === undefined;
  const content = (
    <IsKeyboardAvoidedContext value={isKeyboardAlreadyAvoided || enabled !== false}>
      {children}
    </IsKeyboardAvoidedContext>
  );
  if (device.os === 'android') {
    return (
      <AndroidKeyboardAvoidingView {...props} enabled={!isKeyboardAlreadyAvoided && enabled !== false}>
        {content}
      </AndroidKeyboardAvoidingView>
    );
  }
  return (
    <KeyboardAvoidingView
      behavior={device.os === 'ios' ? 'padding' : 'height'}
      enabled={!isKeyboardAlreadyAvoided && shouldAvoidKeyboard}
      keyboardVerticalOffset={headerHeight + (isModal ? 0 : insets.bottom + TAB_BAR_HEIGHT)}
      {...props}
    >
      {content}
    </KeyboardAvoidingView>
  );
}

/**
 * Returns whether to make room for the keyboard. Unless `enabled` is set, the result becomes false when the
 * keyboard has hidden, and true when the keyboard is about to reappear. On platforms without
 * `keyboardWillShow` and `keyboardWillHide` events, it is always true.
 */
function useShouldAvoidKeyboard(enabled?: boolean) {
  const [hasStartedShowing, setStartedShowing] = useState(false);
  const [hasStartedHiding, setStartedHiding] = useState(false);
  // Ignore keyboards with a height of 0, which iOS can report when the window is resized. React Native would
  // add padding as tall as the window.
  const [isKeyboardHeightZero, setKeyboardHeightZero] = useState(false);
  useEffect(() => {
    const subscriptions = [
      Keyboard.addListener('keyboardWillShow', ({ endCoordinates }) => {
        setStartedShowing(true);
        setKeyboardHeightZero(endCoordinates.height === 0);
      }),
      Keyboard.addListener('keyboardDidHide', () => setStartedShowing(false)),
      Keyboard.addListener('keyboardWillHide', () => setStartedHiding(true)),
      Keyboard.addListener('keyboardDidShow', () => setStartedHiding(false)),
    ];
    return () => {
      for (const subscription of subscriptions) subscription.remove();
    };
  }, []);
  return !isKeyboardHeightZero && (enabled ?? (hasStartedShowing || !hasStartedHiding));
}
