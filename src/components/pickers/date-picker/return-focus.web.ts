import type { RefObject } from 'react';
import type { ViewInstance } from 'react-native';

/** Closing the browser's date input drops the focus, so it goes back to the field unless another has taken it. */
export function returnFocus(field: RefObject<ViewInstance | null>) {
  setTimeout(() => {
    if (document.activeElement !== document.body) return;
    (field.current as unknown as HTMLElement | null)?.focus({ preventScroll: true });
  });
}
