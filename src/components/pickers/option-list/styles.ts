import { StyleSheet } from 'react-native';
import { color, createStyleFactory, ScreenHeight, ThemeConst } from '@/theme';

export const ROW = 44;

/**
 * The maximum height of a sheet's body with an option list. It ends in the middle of a row, so that customers see that
 * the list goes on.
 */
export const getMaxListHeight = () => (Math.floor((ScreenHeight() * 0.45) / ROW) + 0.5) * ROW;

export default createStyleFactory(() => ({
  list: { flexShrink: 1 },
  row: {
    minHeight: ROW,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: color('list.item.separator'),
    paddingHorizontal: 20,
    paddingVertical: 8,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
  },
  rowFirst: { borderTopWidth: 0 },
  rowOfMany: { height: ROW, paddingVertical: 0 },
  disabled: { opacity: 0.2 },
  // A composed label says why it is disabled ("Sold Out"), which must stay readable.
  disabledComposed: { opacity: 0.6 },
  name: {
    flexShrink: 1,
    fontFamily: ThemeConst.fontFamilyInputM,
    color: color('input.selectionList.item.text'),
  },
  tick: { color: color('input.selectionList.item.iconSelected') },
}));
