import type { CopyText } from './types';

/** Copies text without the clipboard API, which is available only on pages that were opened over HTTPS. */
function copyFromTextField(text: string) {
  const focusedElement = document.activeElement;
  const field = document.createElement('textarea');
  field.value = text;
  // Make the field transparent instead of hidden, because browsers don't copy from hidden fields.
  Object.assign(field.style, { position: 'fixed', opacity: '0' });
  document.body.append(field);
  field.focus({ preventScroll: true });
  field.select();
  try {
    return document.execCommand('copy');
  } catch {
    return false;
  } finally {
    field.remove();
    if (focusedElement instanceof HTMLElement) focusedElement.focus({ preventScroll: true });
  }
}

export const copyText: CopyText = async (text) => {
  try {
    await navigator.clipboard.writeText(text);
    return true;
  } catch {
    return copyFromTextField(text);
  }
};
