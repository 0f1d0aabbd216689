/*
 * Lays out 56-high rows in which `name` takes the free width and so pushes the calling code to the
 * end. `hairlineWidth` gives the platform's thinnest separator.
 */
import { StyleSheet } from 'react-native';
import { color, createStyleFactory } from '@/theme';

export default createStyleFactory(() => ({
  screen: { flex: 1, backgroundColor: color('background') },
  row: {
    height: 56,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    paddingHorizontal: 20,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: color('list.item.separator'),
  },
  name: { flex: 1, fontSize: 16 },
  callingCode: { fontSize: 16, color: color('textInfo') },
  emptyText: { padding: 20, fontSize: 14, textAlign: 'center', color: color('textInfo') },
}));
