/*
 * Clips the skeleton's contents to its box and positions the bars absolutely within it.
 */
import { color, createStyleFactory, hexToRgba } from '@/theme';

export default createStyleFactory(() => ({
  box: { overflow: 'hidden' },
  bar: { position: 'absolute', backgroundColor: hexToRgba(color('line'), 0.55) },
}));
