/*
 * Defines the styles of the settings rows and the edit sheet in a factory, which the view calls to
 * get them.
 */
import { color, createStyleFactory } from '@/theme';

export default createStyleFactory(() => ({
  screen: { flex: 1, backgroundColor: color('background') },
  row: { paddingHorizontal: 15, paddingVertical: 10, borderBottomWidth: 1, borderBottomColor: '#CCC' },
  title: { fontSize: 16, fontWeight: 'bold' },
  value: { fontSize: 12 },
  sheet: { gap: 20, paddingHorizontal: 16, paddingTop: 20, paddingBottom: 50 },
}));
