/*
 * Styles for the purchase controls, where `isRow` puts the panel's children side by side instead
 * of stacking them.
 */
import { createStyleFactory } from '@/theme';

export default createStyleFactory(({ isRow = false }: { isRow?: boolean } = {}) => ({
  block: { padding: 16, paddingBottom: 24, rowGap: 16 },
  panel: isRow ? { flexDirection: 'row', alignItems: 'center' } : { rowGap: 12 },
  quantity: isRow ? { width: '45%', paddingRight: 24 } : {},
  button: isRow ? { flex: 1 } : {},
}));
