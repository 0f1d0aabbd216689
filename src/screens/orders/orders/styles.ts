import { StyleSheet } from 'react-native';
import { color, createStyleFactory, ThemeConst } from '@/theme';

export default createStyleFactory(() => ({
  screen: { flex: 1, backgroundColor: color('list.background') },
  row: { flexDirection: 'row', gap: 16, padding: 16, backgroundColor: color('list.item.background') },
  borderedRow: { borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: color('hrLine.line') },
  card: {
    marginHorizontal: 16,
    marginTop: 4,
    marginBottom: 8,
    borderRadius: 15,
    boxShadow: '0 1px 6px rgba(0, 0, 0, 0.12)',
  },
  thumbnail: { width: 64, alignSelf: 'flex-start', borderRadius: 4, overflow: 'hidden' },
  content: { flex: 1, gap: 4 },
  badge: { alignSelf: 'flex-start', paddingHorizontal: 6, paddingVertical: 2, borderRadius: 3 },
  badgeText: { fontSize: 11, textTransform: 'capitalize', color: color('textInverse') },
  orderNumber: {
    fontFamily: ThemeConst.fontFamilyTitle,
    fontSize: 16,
    fontWeight: 'bold',
    color: color('card.title'),
  },
  infoText: { fontSize: 12, color: color('card.info') },
  status: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  statusText: { fontSize: 12, textTransform: 'capitalize' },
  disclosureIcon: { alignSelf: 'center', color: color('list.item.icon') },
}));
