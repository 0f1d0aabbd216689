import { createStyleFactory } from '@/theme';

export default createStyleFactory(() => ({
  parts: { flexDirection: 'row', gap: 10 },
  part: { flex: 1, minWidth: 50 },
  // Leaves "Month" enough space at 320 points.
  field: { paddingRight: 2 },
  text: { paddingRight: 10 },
}));
