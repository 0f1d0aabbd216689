/*
 * Swatch styles with a constant border width, so that selecting a swatch changes only the border
 * colour.
 */
import { color, createStyleFactory } from '@/theme';

/**
 * Also the scroll distance per swatch, so gaps between swatches would shift the scroll targets.
 */
export const SWATCH_WIDTH = 50;

export default createStyleFactory(() => ({
  strip: { flexGrow: 0, flexShrink: 1 },
  swatch: { width: SWATCH_WIDTH, borderWidth: 3, borderColor: 'transparent' },
  selected: { borderColor: color('input.default.fill') },
}));
