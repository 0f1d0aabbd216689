const HIGHEST_WORDS = ['max', 'top', 'open'];

export const highestOf = (snapPoints: readonly number[]) => Math.max(0, ...snapPoints);
export const lowestOf = (snapPoints: readonly number[]) => (snapPoints.length ? Math.min(...snapPoints) : 0);

/** The index of a snap height. The words "max", "top" and "open" mean the highest, and anything else the lowest. */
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

/** The index of the next higher stop; after the highest comes the lowest. */
export function nextStop(snapPoints: readonly number[], index: number): number {
  const order = [...snapPoints.keys()].sort((a, b) => snapPoints[a]! - snapPoints[b]!);
  return order[(order.indexOf(index) + 1) % order.length] ?? 0;
}

/** The overlay is darkest at the second height of the range; without two heights it fades over all snap points. */
export function overlayRanges(snapPoints: readonly number[], range: readonly number[], opacity: number) {
  const [first = 0, second = 0] = range;
  const ends = range.length === 2 ? range : snapPoints;
  return {
    inputRange: [lowestOf(ends), highestOf(ends)],
    outputRange: first <= second ? [0, opacity] : [opacity, 0],
  };
}

/** As the panel drops below the height of header and footer together, the footer goes down with it. */
export function footerRanges(snapPoints: readonly number[], header: number, footer: number) {
  const lowest = lowestOf(snapPoints);
  const slides = header > 0 && footer > 0 && snapPoints.length > 1 && lowest < header + footer;
  return slides
    ? { inputRange: [lowest, header + footer], outputRange: [footer, 0] }
    : { inputRange: [0, 1], outputRange: [0, 0] };
}
