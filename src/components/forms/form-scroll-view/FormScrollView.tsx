import { createContext, useCallback, useContext, useEffect, useRef } from 'react';
import {
  Keyboard,
  ScrollView,
  type ScrollViewInstance,
  type ScrollViewProps,
  TextInput,
  type ViewInstance,
} from 'react-native';
import { KeyboardAwareView, useIsClearOfKeyboard } from '@/components/layout/keyboard-aware-view';
import { device } from '@/platform/device';

const LIKE_SCROLL_VIEW = { flexGrow: 1, flexShrink: 1 };

export type Reveal = (field: Pick<ViewInstance, 'measureLayout'>) => void;

/** For other scrolling containers of fields to say how they do it. */
export const RevealContext = createContext<Reveal | null>(null);

/** Returns a function that scrolls a field to the middle of the enclosing form, or null outside a form. */
export const useReveal = () => useContext(RevealContext);

/** The scroll view of a form. Presses reach the fields while the keyboard is open. */
export function FormScrollView({ children, ...props }: ScrollViewProps) {
  const scroll = useRef<ScrollViewInstance>(null);
  const reveal = useCallback<Reveal>((field) => {
    const view = scroll.current;
    const content = view?.getInnerViewRef();
    if (!content) return;
    view
      ?.getNativeScrollRef()
      ?.measure((_x, _y, _width, space) =>
        field.measureLayout(content, (_left, top, _wide, height) =>
          view.scrollTo({ y: Math.max(0, top - (space - height) / 2) }),
        ),
      );
  }, []);

  const isClear = useIsClearOfKeyboard();
  useEffect(() => {
    if (!isClear || device.os !== 'ios') return;
    // Without insets of its own, the shortened view may have lost the focused field.
    const listener = Keyboard.addListener('keyboardDidShow', () => {
      const field = TextInput.State.currentlyFocusedInput();
      const view = scroll.current?.getNativeScrollRef();
      field?.measureInWindow((_x, top, _width, height) =>
        view?.measureInWindow((_left, start, _wide, space) => {
          if (top < start || top + height > start + space) reveal(field);
        }),
      );
    });
    return () => listener.remove();
  }, [isClear, reveal]);

  const form = (
    <RevealContext value={reveal}>
      <ScrollView
        ref={scroll}
        keyboardShouldPersistTaps="handled"
        automaticallyAdjustKeyboardInsets={!isClear}
        {...props}
      >
        {children}
      </ScrollView>
    </RevealContext>
  );
  // Only iOS adjusts the insets by itself. Android scrolls to the focused field once the view has become shorter.
  return device.os === 'android' ? (
    <KeyboardAwareView style={LIKE_SCROLL_VIEW}>{form}</KeyboardAwareView>
  ) : (
    form
  );
}
