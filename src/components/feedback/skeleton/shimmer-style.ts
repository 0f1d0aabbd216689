import { color, hexToRgba } from '@/theme';

/**
 * Milliseconds that the highlight takes to cross the skeleton. The pause before the next sweep is equally
 * long.
 */
export const SWEEP_DURATION = 700;

/**
 * Returns the colours of the highlight's gradient. They match the background, so the highlight is only
 * visible on the grey bars.
 */
export function getShimmerColors() {
  const backgroundColor = color('background');
  return [
    hexToRgba(backgroundColor, 0),
    hexToRgba(backgroundColor, 0.7),
    hexToRgba(backgroundColor, 0),
  ] as const;
}
