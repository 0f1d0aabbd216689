import type { RefObject } from 'react';
import type { ViewInstance } from 'react-native';

/**
 * Moves the focus back to the field, because browsers lose it when their date input closes. Does nothing if
 * another element already has the focus.
 */
export function restoreFocus(field: RefObject<ViewInstance | null>) {
  setTimeout(() => {
    if (document.activeElement !== document.body) return;
    (field.current as unknown as HTMLElement | null)?.focus({ preventScroll: true });
  });
}
