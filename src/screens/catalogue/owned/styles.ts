import { StyleSheet } from 'react-native';
import { color, createStyleFactory, ThemeConst } from '@/theme';

export default createStyleFactory(() => ({
  screen: { flex: 1, backgroundColor: color('background') },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    paddingVertical: 14,
    paddingHorizontal: 16,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: color('list.item.separator'),
    backgroundColor: color('list.item.background'),
  },
  thumbnail: { width: 75, borderRadius: 8, overflow: 'hidden' },
  textColumn: { flex: 1, gap: 3 },
  title: {
    fontFamily: ThemeConst.fontFamilyProductTitle,
    fontSize: 15,
    lineHeight: 20,
    fontWeight: 'bold',
    color: color('card.title'),
  },
  detail: { fontSize: 13, lineHeight: 18, color: color('card.subtitle') },
  disclosureIcon: { color: color('textAux') },
}));
