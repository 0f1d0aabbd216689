/*
 * Lays out a form page: themed background, bottom padding, and gaps between fields and actions.
 */
import { color, createStyleFactory } from '@/theme';

export default createStyleFactory(() => ({
  page: { flex: 1, backgroundColor: color('background') },
  content: { paddingBottom: 40 },
  topSpacer: { height: 20 },
  field: { marginBottom: 16 },
  actions: { gap: 12, paddingHorizontal: 20, paddingTop: 8 },
}));
