import { StyleSheet } from 'react-native';
import { color, createStyleFactory } from '@/theme';

export default createStyleFactory(() => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 44,
    paddingHorizontal: 20,
    paddingVertical: 13,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: color('list.item.separator'),
  },
  label: { flexShrink: 1, maxWidth: '95%', fontSize: 14, color: color('text') },
  icon: { color: color('list.item.icon') },
}));
