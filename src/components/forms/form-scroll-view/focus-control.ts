import { AccessibilityInfo, Keyboard, type TextInputInstance, type ViewInstance } from 'react-native';

/** Focuses a text input, or moves the screen reader's focus to any other control. */
export function focusControl(control: TextInputInstance | ViewInstance | null, _isScrolledIntoView: boolean) {
  if (!control) return;
  if ('isFocused' in control) return control.focus();
  Keyboard.dismiss();
  AccessibilityInfo.sendAccessibilityEvent(control, 'focus');
}
