import { StyleSheet } from 'react-native';
import { color, createStyleFactory, ThemeConst } from '@/theme';

export default createStyleFactory(() => ({
  screen: { flex: 1, backgroundColor: color('list.background') },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 120,
    backgroundColor: color('list.item.background'),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: color('list.item.separator'),
  },
  column: { flex: 1 },
  content: { flexDirection: 'row', alignItems: 'center', gap: 20, padding: 20, paddingRight: 0 },
  aboveTicks: { paddingBottom: 8 },
  name: {
    marginBottom: 4,
    fontFamily: ThemeConst.fontFamilyTitle,
    fontSize: 16,
    fontWeight: 'bold',
    color: color('card.title'),
  },
  address: { fontSize: 16, lineHeight: 22, color: color('card.content') },
  ticks: { alignItems: 'flex-start', marginLeft: 18, paddingBottom: 12 },
  // Aligns the labels with the text above them if no tick is visible.
  unticked: { marginLeft: -8 },
  tickLabel: { color: color('primary') },
  tickLabelActive: { fontWeight: 'bold' },
  disclosureButton: { width: 44, minHeight: 100, alignItems: 'center', justifyContent: 'center' },
  disclosureIcon: { color: color('list.item.icon') },
}));
