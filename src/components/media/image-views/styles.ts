/*
 * Styles shared by the image components. `fill` covers its parent without giving it any height, so
 * `box` depends on the `aspectRatio` that `ImageRatio` adds.
 */
import { color, createStyleFactory, hexToRgba, ScreenHeight, ScreenWidth } from '@/theme';

export default createStyleFactory(() => ({
  box: { width: '100%' },
  // The same grey as the bars of `Skeleton`.
  loading: { backgroundColor: hexToRgba(color('line'), 0.55) },
  fill: { position: 'absolute', top: 0, left: 0, width: '100%', height: '100%' },
  missing: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  missingImage: { width: 150, height: 150, maxWidth: '100%', maxHeight: '100%' },
  container: { flex: 1 },
  screen: { position: 'absolute', top: 0, left: 0, width: ScreenWidth(), height: ScreenHeight() },
}));
