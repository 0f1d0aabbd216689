import { AccessibilityInfo, Keyboard, type TextInput, type View } from 'react-native';

/** Gives a text input the keyboard; of any other control a screen reader is told. */
export function focusControl(control: TextInput | View | null, _isRevealed: boolean) {
  if (!control) return;
  if ('isFocused' in control) return control.focus();
  Keyboard.dismiss();
  AccessibilityInfo.sendAccessibilityEvent(control, 'focus');
}
