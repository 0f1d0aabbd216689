/*
 * Styles a rounded track, whose hidden overflow clips the fill at the corners.
 */
import { color, createStyleFactory } from '@/theme';

export default createStyleFactory(() => ({
  track: {
    width: '100%',
    height: 8,
    borderRadius: 8,
    overflow: 'hidden',
    backgroundColor: color('progressBar.background'),
  },
  fill: { height: '100%', borderRadius: 8, backgroundColor: color('progressBar.fill') },
}));
