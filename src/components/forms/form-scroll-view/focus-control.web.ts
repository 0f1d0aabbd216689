import type { TextInput, View } from 'react-native';

export function focusControl(control: TextInput | View | null, isRevealed: boolean) {
  (control as unknown as HTMLElement | null)?.focus({ preventScroll: isRevealed });
}
