/** Parses a ratio such as "6:7" or "1:1.5". Returns 1 if it is invalid. */
export function parseAspectRatio(ratio: unknown): number {
  const [width = 0, height = 0] = String(ratio).split(':').map(Number);
  const result = width / height;
  return Number.isFinite(result) && result > 0 ? result : 1;
}
