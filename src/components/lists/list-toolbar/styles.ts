import { StyleSheet } from 'react-native';
import { color, createStyleFactory } from '@/theme';

export default createStyleFactory(() => ({
  bar: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', padding: 16 },
  sort: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: 5 },
  sortText: {
    flexShrink: 1,
    fontSize: 14,
    color: color('list.toolbar.text'),
  },
  dropdown: { color: color('list.toolbar.icon') },
  filter: { marginLeft: 16 },
  filterIcon: { color: color('list.toolbar.text') },
  dot: { top: -6, right: -5 },
  list: { flexShrink: 1 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    minHeight: 48,
    paddingHorizontal: 16,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: color('list.item.separator'),
  },
  name: { flexShrink: 1, fontSize: 14, color: color('card.title') },
}));
