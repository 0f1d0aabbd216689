import type { TextInputInstance, ViewInstance } from 'react-native';

export function focusControl(control: TextInputInstance | ViewInstance | null, isRevealed: boolean) {
  (control as unknown as HTMLElement | null)?.focus({ preventScroll: isRevealed });
}
