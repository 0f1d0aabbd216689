import { color, hexToRgba } from '@/theme';

/** How long the light takes to pass; it rests for as long. */
export const SWEEP = 700;

/** The ground behind the skeleton, which lightens the bars and does not show between them. */
export function sheenColors() {
  const ground = color('background');
  return [hexToRgba(ground, 0), hexToRgba(ground, 0.7), hexToRgba(ground, 0)] as const;
}
