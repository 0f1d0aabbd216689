/*
 * Centres the code field and sets the width of its cells.
 */
import { createStyleFactory } from '@/theme';

export default createStyleFactory(() => ({
  codeInput: { alignSelf: 'center', gap: 10, marginBottom: 28 },
  cell: { width: 36 },
}));
