/*
 * Styles the filter modal's screen and rows. Rows have a minimum height rather than a fixed one,
 * so a long label can wrap.
 */
import { StyleSheet } from 'react-native';
import { color, createStyleFactory } from '@/theme';

export default createStyleFactory(() => ({
  screen: { flex: 1, backgroundColor: color('background') },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 52,
    paddingHorizontal: 16,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: color('list.item.separator'),
  },
  text: { flex: 1, paddingVertical: 10, fontSize: 14, color: color('text') },
}));
