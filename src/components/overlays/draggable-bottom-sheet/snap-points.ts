const HIGHEST_SNAP_POINT_KEYWORDS = ['max', 'top', 'open'];

export const getMaxHeight = (snapPoints: readonly number[]) => Math.max(0, ...snapPoints);
export const getMinHeight = (snapPoints: readonly number[]) =>
  snapPoints.length ? Math.min(...snapPoints) : 0;

/**
 * Returns the index of a snap point. "max", "top" and "open" mean the highest snap point, and any other
 * unknown value means the lowest.
 */
export function findSnapIndex(snapPoints: readonly number[], value: number | string): number {
  const index = snapPoints.indexOf(value as number);
  if (index >= 0) return index;
  const isHighest = typeof value === 'string' && HIGHEST_SNAP_POINT_KEYWORDS.includes(value.toLowerCase());
  return snapPoints.indexOf(isHighest ? getMaxHeight(snapPoints) : getMinHeight(snapPoints));
}

/** Returns the relative position of a panel height: 0 at the highest snap point, 1 at the lowest. */
export function getRelativePosition(snapPoints: readonly number[], height: number): number {
  const minHeight = getMinHeight(snapPoints);
  const heightRange = getMaxHeight(snapPoints) - minHeight;
  if (height === minHeight || heightRange === 0) return 1;
  return 1 - Math.min(Math.max((height - minHeight) / heightRange, 0), 1);
}

/**
 * Returns the index of the snap point where a drag comes to rest. `speed` is in points per second and
 * positive for upward drags.
 */
export function getRestingSnapIndex(snapPoints: readonly number[], height: number, speed: number): number {
  const projectedHeight = height + speed * 0.15;
  const distances = snapPoints.map((point) => Math.abs(point - projectedHeight));
  return distances.indexOf(Math.min(...distances));
}

/** Returns the index of the next higher snap point, or of the lowest if the panel is at the highest. */
export function getNextSnapIndex(snapPoints: readonly number[], index: number): number {
  const indexesByHeight = [...snapPoints.keys()].sort((a, b) => snapPoints[a]! - snapPoints[b]!);
  return indexesByHeight[(indexesByHeight.indexOf(index) + 1) % indexesByHeight.length] ?? 0;
}

/**
 * Returns the interpolation ranges for the overlay's opacity. The overlay fades in while the panel moves from
 * the first to the second height of `displayRange`. If `displayRange` does not have two heights, the fade
 * spans all snap points.
 */
export function getOverlayRanges(
  snapPoints: readonly number[],
  displayRange: readonly number[],
  maxOpacity: number,
) {
  const [first = 0, second = 0] = displayRange;
  const heights = displayRange.length === 2 ? displayRange : snapPoints;
  return {
    inputRange: [getMinHeight(heights), getMaxHeight(heights)],
    outputRange: first <= second ? [0, maxOpacity] : [maxOpacity, 0],
  };
}

/**
 * Returns the interpolation ranges that move the footer down while the panel is shorter than its header and
 * footer together.
 */
export function getFooterRanges(snapPoints: readonly number[], headerHeight: number, footerHeight: number) {
  const minHeight = getMinHeight(snapPoints);
  const canFooterMove =
    headerHeight > 0 && footerHeight > 0 && snapPoints.length > 1 && minHeight < headerHeight + footerHeight;
  return canFooterMove
    ? { inputRange: [minHeight, headerHeight + footerHeight], outputRange: [footerHeight, 0] }
    : { inputRange: [0, 1], outputRange: [0, 0] };
}
