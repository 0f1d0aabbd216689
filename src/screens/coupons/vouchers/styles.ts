/*
 * Lays out a sort button as a content-wide row at least 52 high, whose label may shrink.
 */
import { color, createStyleFactory } from '@/theme';

export default createStyleFactory(() => ({
  sortButton: {
    flexDirection: 'row',
    alignSelf: 'flex-start',
    alignItems: 'center',
    gap: 8,
    minHeight: 52,
    paddingHorizontal: 16,
  },
  sortButtonText: { flexShrink: 1, fontSize: 14, color: color('text') },
}));
