/** How an image fills its box, with the values of React Native's `resizeMode`. */
export type ResizeMode = 'cover' | 'contain' | 'stretch' | 'center';

export function toContentFit(mode?: ResizeMode) {
  if (mode === 'stretch') return 'fill';
  return mode === 'center' ? 'scale-down' : mode;
}
