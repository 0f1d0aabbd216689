/*
 * Places the optional label and the stars in one row.
 */
import { color, createStyleFactory } from '@/theme';

export default createStyleFactory(() => ({
  row: { flexDirection: 'row', alignItems: 'center' },
  label: { marginRight: 5, fontSize: 14, color: color('text') },
}));
