/*
 * Lays out the toolbar with the sort button on the left and the filter button on the right, and
 * the option rows of the sort sheet.
 */
import { StyleSheet } from 'react-native';
import { color, createStyleFactory } from '@/theme';

/**
 * Both `sortButton` and `sortText` may shrink, so a long sort name gives way to the filter button.
 * `minHeight` lets an option row grow with its text.
 */
export default createStyleFactory(() => ({
  bar: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', padding: 16 },
  sortButton: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: 5 },
  sortText: {
    flexShrink: 1,
    fontSize: 14,
    color: color('list.toolbar.text'),
  },
  dropdownIcon: { color: color('list.toolbar.icon') },
  filterButton: { marginLeft: 16 },
  filterIcon: { color: color('list.toolbar.text') },
  dot: { top: -6, right: -5 },
  optionList: { flexShrink: 1 },
  optionRow: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    minHeight: 48,
    paddingHorizontal: 16,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: color('list.item.separator'),
  },
  optionName: { flexShrink: 1, fontSize: 14, color: color('card.title') },
}));
