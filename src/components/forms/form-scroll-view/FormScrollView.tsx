import { createContext, useCallback, useContext, useEffect, useRef } from 'react';
import {
  Keyboard,
  ScrollView,
  type ScrollViewInstance,
  type ScrollViewProps,
  TextInput,
  type ViewInstance,
} from 'react-native';
import { KeyboardAwareView, useIsKeyboardAvoided } from '@/components/layout/keyboard-aware-view';
import { device } from '@/platform/device';

const ANDROID_CONTAINER_STYLE = { flexGrow: 1, flexShrink: 1 };

export type RevealField = (field: Pick<ViewInstance, 'measureLayout'>) => void;

/**
 * Provides the function that scrolls to a field. Other scrollable containers, such as bottom sheets, can
 * replace the function with their own.
 */
export const RevealFieldContext = createContext<RevealField | null>(null);

/** Returns a function that scrolls a field to the middle of the enclosing form, or null outside a form. */
export const useRevealField = () => useContext(RevealFieldContext);

/** Renders a scroll view for a form. Its fields and buttons react to taps even while the keyboard is open. */
export function FormScrollView({ children, ...props }: ScrollViewProps) {
  const scrollViewRef = useRef<ScrollViewInstance>(null);
  const revealField = useCallback<RevealField>((field) => {
    const scrollView = scrollViewRef.current;
    const content = scrollView?.getInnerViewRef();
    if (!content) return;
    scrollView
      ?.getNativeScrollRef()
      ?.measure((_x, _y, _width, visibleHeight) =>
        field.measureLayout(content, (_left, top, _fieldWidth, height) =>
          scrollView.scrollTo({ y: Math.max(0, top - (visibleHeight - height) / 2) }),
        ),
      );
  }, []);

  const isKeyboardAvoided = useIsKeyboardAvoided();
  useEffect(() => {
    if (!isKeyboardAvoided || device.os !== 'ios') return;
    // iOS doesn't scroll to the focused field if an enclosing view makes room for the keyboard. Scroll to the
    // field here if it is out of view.
    const subscription = Keyboard.addListener('keyboardDidShow', () => {
      const field = TextInput.State.currentlyFocusedInput();
      const scrollView = scrollViewRef.current?.getNativeScrollRef();
      field?.measureInWindow((_x, top, _width, height) =>
        scrollView?.measureInWindow((_left, viewTop, _viewWidth, viewHeight) => {
          if (top < viewTop || top + height > viewTop + viewHeight) revealField(field);
        }),
      );
    });
    return () => subscription.remove();
  }, [isKeyboardAvoided, revealField]);

  const form = (
    <RevealFieldContext value={revealField}>
      <ScrollView
        ref={scrollViewRef}
        keyboardShouldPersistTaps="handled"
        automaticallyAdjustKeyboardInsets={!isKeyboardAvoided}
        {...props}
      >
        {children}
      </ScrollView>
    </RevealFieldContext>
  );
  // Only iOS supports `automaticallyAdjustKeyboardInsets`. On Android, shrink the scroll view instead, so
  // that the system scrolls to the focused field.
  return device.os === 'android' ? (
    <KeyboardAwareView style={ANDROID_CONTAINER_STYLE}>{form}</KeyboardAwareView>
  ) : (
    form
  );
}
