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
 * Returns whether an enclosing `KeyboardAwareView` makes room for the keyboard, so that nested views don't do
 * it again.
 */
export const useIsKeyboardAvoided = () => useContext(IsKeyboardAvoidedContext);

/** Keeps its content above the on-screen keyboard. */
export function KeyboardAwareView({ isModal, enabled, children, ...props }: KeyboardAwareViewProps) {
  const headerHeight = useHeaderHeight();
  const { insets } = useWindow();
  const isAvoiding = useIsAvoiding(enabled);
  // Ignore the enclosing view if this one has its own offset, because it is then in a separate layer above
  // the screen.
  const isAlreadyAvoided = useIsKeyboardAvoided() && props.keyboardVerticalOffset === undefined;
  const content = (
    <IsKeyboardAvoidedContext value={isAlreadyAvoided || enabled !== false}>
      {children}
    </IsKeyboardAvoidedContext>
  );
  if (device.os === 'android') {
    return (
      <AndroidKeyboardAvoidingView {...props} enabled={!isAlreadyAvoided && enabled !== false}>
        {content}
      </AndroidKeyboardAvoidingView>
    );
  }
  return (
    <KeyboardAvoidingView
      behavior={device.os === 'ios' ? 'padding' : 'height'}
      enabled={!isAlreadyAvoided && isAvoiding}
      keyboardVerticalOffset={headerHeight + (isModal ? 0 : insets.bottom + TAB_BAR_HEIGHT)}
      {...props}
    >
      {content}
    </KeyboardAvoidingView>
  );
}

/**
 * Returns whether to make room for the keyboard. Unless `enabled` is set, pauses from when the keyboard has
 * hidden until it is about to show again. Always returns true on platforms without the "will" events.
 */
function useIsAvoiding(enabled?: boolean) {
  const [hasStartedShowing, setStartedShowing] = useState(false);
  const [hasStartedHiding, setStartedHiding] = useState(false);
  // When the window is resized, iOS reports a keyboard with a height of 0, for which React Native would add
  // padding as high as the window.
  const [hasNoHeight, setHasNoHeight] = useState(false);
  useEffect(() => {
    const listeners = [
      Keyboard.addListener('keyboardWillShow', ({ endCoordinates }) => {
        setStartedShowing(true);
        setHasNoHeight(endCoordinates.height === 0);
      }),
      Keyboard.addListener('keyboardDidHide', () => setStartedShowing(false)),
      Keyboard.addListener('keyboardWillHide', () => setStartedHiding(true)),
      Keyboard.addListener('keyboardDidShow', () => setStartedHiding(false)),
    ];
    return () => {
      for (const listener of listeners) listener.remove();
    };
  }, []);
  return !hasNoHeight && (enabled ?? (hasStartedShowing || !hasStartedHiding));
}
