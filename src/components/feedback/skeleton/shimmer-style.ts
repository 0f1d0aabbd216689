import { color, hexToRgba } from '@/theme';

/** The duration of one sweep and of the pause after it, in milliseconds. */
export const SWEEP_DURATION = 700;

/**
 * Returns the shimmer's gradient colours. They are based on the background colour, so the shimmer is only
 * visible on the bars.
 */
export function getShimmerColors() {
  const backgroundColor = color('background');
  return [
    hexToRgba(backgroundColor, 0),
    hexToRgba(backgroundColor, 0.7),
    hexToRgba(backgroundColor, 0),
  ] as const;
}
