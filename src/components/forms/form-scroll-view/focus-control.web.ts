import type { TextInputInstance, ViewInstance } from 'react-native';

/** Focuses a control. If the form has already scrolled to the control, the browser doesn't scroll again. */
export function focusControl(control: TextInputInstance | ViewInstance | null, isScrolledIntoView: boolean) {
  (control as unknown as HTMLElement | null)?.focus({ preventScroll: isScrolledIntoView });
}
