/*
 * Styles both clocks; digits of equal width keep the text steady while it ticks.
 */
import { color, createStyleFactory } from '@/theme';

export default createStyleFactory(() => ({
  clock: { marginTop: 20, fontSize: 24, color: color('clock'), fontVariant: ['tabular-nums'] },
}));
