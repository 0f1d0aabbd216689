import { StyleSheet } from 'react-native';
import { color, createStyleFactory, ThemeConst } from '@/theme';

const SECTION_GAP = 8;

/**
 * The styles of the order detail screen, which the order confirmation sheet and the order-complete screen
 * also use.
 */
export const orderDetailStyles = createStyleFactory(() => ({
  container: { flex: 1, backgroundColor: color('list.background') },
  // The negative margin lets the borders of neighbouring sections overlap. Otherwise, the gap between them
  // would double.
  section: {
    marginBottom: -SECTION_GAP,
    borderTopWidth: SECTION_GAP,
    borderBottomWidth: SECTION_GAP,
    borderColor: color('list.background'),
    backgroundColor: color('list.item.background'),
  },
  firstSection: { marginTop: -SECTION_GAP },
  sectionTitle: { padding: 16, paddingBottom: 8 },
  sectionTitleText: {
    fontFamily: ThemeConst.fontFamilyTitle,
    fontSize: 18,
    fontWeight: 'bold',
    color: color('list.sectionHeader.title'),
  },
  itemRow: { padding: 15, paddingBottom: 20 },
  itemTitle: { marginBottom: 6, fontSize: 14, fontWeight: 'bold', color: color('card.title') },
  itemText: { fontSize: 14, lineHeight: 20, color: color('card.content') },
  divider: { marginHorizontal: 15 },
  keyVisual: { borderRadius: 15, overflow: 'hidden' },
  thankYou: { fontSize: 20, fontWeight: 'bold', textAlign: 'center', color: color('card.title') },
  orderNumber: { marginHorizontal: 50, fontSize: 40, textAlign: 'center', color: color('orderNumber') },
  qrCodeRow: { alignItems: 'center' },
  informationRow: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    gap: 16,
    padding: 16,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: color('list.item.separator'),
  },
  row: { width: '80%', flexDirection: 'row' },
  paymentTitle: { marginBottom: 20, fontSize: 14, fontWeight: 'bold', textAlign: 'center' },
  paymentSubtitle: {
    marginBottom: 10,
    fontFamily: ThemeConst.fontFamilyTitle,
    fontSize: 14,
    fontWeight: 'bold',
    color: color('card.subtitle'),
  },
  buttonBox: { padding: 16 },
  footnote: {
    marginVertical: 25,
    marginHorizontal: 16,
    fontSize: 14,
    textAlign: 'center',
    color: color('card.content'),
  },
}));
