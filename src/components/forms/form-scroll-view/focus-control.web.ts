import type { TextInputInstance, ViewInstance } from 'react-native';

/** Focuses a control. Doesn't scroll to it if the form has already revealed it. */
export function focusControl(control: TextInputInstance | ViewInstance | null, isRevealed: boolean) {
  (control as unknown as HTMLElement | null)?.focus({ preventScroll: isRevealed });
}
