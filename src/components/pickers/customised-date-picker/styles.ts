import { createStyleFactory } from '@/theme';

export default createStyleFactory(() => ({
  parts: { flexDirection: 'row', gap: 10 },
  part: { flex: 1, minWidth: 50 },
  // Leaves enough space for the word "Month" on 320-point-wide screens.
  field: { paddingRight: 2 },
  text: { paddingRight: 10 },
}));
