/*
 * Styles for payment method rows at least 64 points high, each with a fixed 60-point icon column,
 * a name that fills the remaining width and a disclosure icon.
 */
import { StyleSheet } from 'react-native';
import { color, createStyleFactory, ThemeConst } from '@/theme';

export default createStyleFactory(() => ({
  screen: { flex: 1, backgroundColor: color('background') },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 64,
    paddingHorizontal: 20,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: color('list.item.separator'),
  },
  iconBox: { width: 60 },
  name: { flex: 1, fontFamily: ThemeConst.fontFamilyTitle, fontSize: 14, color: color('card.title') },
  disclosureIcon: { color: color('text') },
}));
