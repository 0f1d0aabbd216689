import type { PictureOptions } from './types';

interface Size {
  width: number;
  height: number;
}

/** Returns the size scaled down to fit the limits. Smaller sizes stay unchanged. */
export function scaleToFit(
  { width, height }: Size,
  { maxWidth = Infinity, maxHeight = Infinity }: PictureOptions,
) {
  const scale = Math.min(1, maxWidth / width, maxHeight / height);
  return { width: Math.max(1, Math.round(width * scale)), height: Math.max(1, Math.round(height * scale)) };
}

export const toJpegName = (name?: string | null) => (name || 'photo').replace(/(\.[^.]*)?$/, '.jpg');
