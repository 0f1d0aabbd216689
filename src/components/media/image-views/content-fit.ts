/** How a picture fills its box, by React Native's names. */
export type ResizeMode = 'cover' | 'contain' | 'stretch' | 'center';

export function toContentFit(mode?: ResizeMode) {
  if (mode === 'stretch') return 'fill';
  return mode === 'center' ? 'scale-down' : mode;
}
