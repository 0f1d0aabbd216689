import type { PictureOptions } from './types';

interface Size {
  width: number;
  height: number;
}

/** Scales a size down, never up, until it keeps the limits. */
export function fitInto(
  { width, height }: Size,
  { maxWidth = Infinity, maxHeight = Infinity }: PictureOptions,
) {
  const scale = Math.min(1, maxWidth / width, maxHeight / height);
  return { width: Math.max(1, Math.round(width * scale)), height: Math.max(1, Math.round(height * scale)) };
}

export const jpegName = (name?: string | null) => (name || 'photo').replace(/(\.[^.]*)?$/, '.jpg');
