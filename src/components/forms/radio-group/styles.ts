/*
 * Styles the rows of the radio group. `content` takes the free width and pushes the radio button
 * to the right edge. The separator belongs to `option`, so it also runs below hidden content.
 */
import { StyleSheet } from 'react-native';
import { color, createStyleFactory } from '@/theme';

export default createStyleFactory(() => ({
  option: { borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: color('list.item.separator') },
  disabled: { opacity: 0.5 },
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 52, paddingHorizontal: 16, gap: 16 },
  content: { flex: 1, flexDirection: 'row', alignItems: 'center', paddingVertical: 12 },
  title: { fontSize: 15, color: color('text') },
}));
