const HIGHEST_WORDS = ['max', 'top', 'open'];

export const highestOf = (snapPoints: readonly number[]) => Math.max(0, ...snapPoints);
export const lowestOf = (snapPoints: readonly number[]) => (snapPoints.length ? Math.min(...snapPoints) : 0);

/** The index of a height, or of a word for one: "max", "top" and "open" mean the highest, all else the lowest. */
export function snapIndexOf(snapPoints: readonly number[], value: number | string): number {
  const place = snapPoints.indexOf(value as number);
  if (place >= 0) return place;
  const isHighest = typeof value === 'string' && HIGHEST_WORDS.includes(value.toLowerCase());
  return snapPoints.indexOf(isHighest ? highestOf(snapPoints) : lowestOf(snapPoints));
}

/** Where a height lies between the highest snap point (0) and the lowest (1). */
export function positionOf(snapPoints: readonly number[], height: number): number {
  const lowest = lowestOf(snapPoints);
  const span = highestOf(snapPoints) - lowest;
  if (height === lowest || span === 0) return 1;
  return 1 - Math.min(Math.max((height - lowest) / span, 0), 1);
}

/** Where a drag that ends at this height and speed (points per second, upwards) comes to rest. */
export function restingIndex(snapPoints: readonly number[], height: number, speed: number): number {
  const aim = height + speed * 0.15;
  const distances = snapPoints.map((point) => Math.abs(point - aim));
  return distances.indexOf(Math.min(...distances));
}
