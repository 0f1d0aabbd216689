import { StyleSheet } from 'react-native';
import { color, createStyleFactory, ScreenHeight, ThemeConst } from '@/theme';

export const ROW_HEIGHT = 44;

/**
 * The maximum height of a sheet's body with an option list. It ends in the middle of a row, so that customers see that
 * the list goes on.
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
  // Custom labels say why an option is disabled, such as "Sold Out", so they must stay readable.
  disabledCustomLabel: { opacity: 0.6 },
  name: {
    flexShrink: 1,
    fontFamily: ThemeConst.fontFamilyInputM,
    color: color('input.selectionList.item.text'),
  },
  tick: { color: color('input.selectionList.item.iconSelected') },
}));
