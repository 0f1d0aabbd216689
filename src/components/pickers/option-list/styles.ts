import { StyleSheet } from 'react-native';
import { color, createStyleFactory, ScreenHeight, ThemeConst } from '@/theme';

export const ROW_HEIGHT = 44;

/**
 * Returns the maximum body height of a sheet with an option list. The last visible row is cut in half, so
 * that customers notice that the list scrolls.
 */
export const getMaxListHeight = () => (Math.floor((ScreenHeight() * 0.45) / ROW_HEIGHT) + 0.5) * ROW_HEIGHT;

export default createStyleFactory(() => ({
  list: { flexShrink: 1 },
  row: {
    minHeight: ROW_HEIGHT,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: color('list.item.separator'),
    paddingHorizontal: 20,
    paddingVertical: 8,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
  },
  firstRow: { borderTopWidth: 0 },
  fixedHeightRow: { height: ROW_HEIGHT, paddingVertical: 0 },
  disabled: { opacity: 0.2 },
  // Keep custom labels readable, because they say why an option is disabled, such as "Sold Out".
  disabledCustomLabel: { opacity: 0.6 },
  name: {
    flexShrink: 1,
    fontFamily: ThemeConst.fontFamilyInputM,
    color: color('input.selectionList.item.text'),
  },
  tick: { color: color('input.selectionList.item.iconSelected') },
}));
