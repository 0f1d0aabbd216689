import { createStyleFactory } from '@/theme';

export default createStyleFactory(() => ({
  parts: { flexDirection: 'row', gap: 10 },
  part: { flex: 1, minWidth: 50 },
  // Leaves enough space for the word "Month" on screens that are 320 points wide.
  field: { paddingRight: 2 },
  text: { paddingRight: 10 },
}));
