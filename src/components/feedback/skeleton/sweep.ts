import { color, hexToRgba } from '@/theme';

/** The duration of one sweep, and of the pause after it. */
export const SWEEP = 700;

/** The shimmer has the background colour, so it shows on the bars and not between them. */
export function sheenColors() {
  const backdrop = color('background');
  return [hexToRgba(backdrop, 0), hexToRgba(backdrop, 0.7), hexToRgba(backdrop, 0)] as const;
}
