import type { RefObject } from 'react';
import type { View } from 'react-native';

/** The browser's date field takes the focus with it when it goes, unless another field has it already. */
export function returnFocus(field: RefObject<View | null>) {
  setTimeout(() => {
    if (document.activeElement !== document.body) return;
    (field.current as unknown as HTMLElement | null)?.focus({ preventScroll: true });
  });
}
