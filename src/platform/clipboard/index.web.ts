import type { CopyText } from './types';

/** The fallback for pages that were not opened over https. */
function copyFromField(text: string) {
  const focused = document.activeElement;
  const field = document.createElement('textarea');
  field.value = text;
  // Transparent rather than hidden, since a browser does not copy from hidden fields.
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
    if (focused instanceof HTMLElement) focused.focus({ preventScroll: true });
  }
}

export const copyText: CopyText = async (text) => {
  try {
    await navigator.clipboard.writeText(text);
    return true;
  } catch {
    return copyFromField(text);
  }
};
