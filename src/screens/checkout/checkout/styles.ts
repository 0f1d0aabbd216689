/*
 * Defines the styles shared by the checkout's cards, rows, texts and order details. Components
 * call `checkoutStyles()` while rendering and pick entries from the result. Colors and the title
 * font come from the theme, while sizes and spacing are fixed here.
 */
import { StyleSheet } from 'react-native';
import { color, createStyleFactory, ThemeConst } from '@/theme';

/**
 * Look up colors inside this callback rather than in constants at the top of the module, which
 * would read the theme as soon as the module is imported.
 */
export const checkoutStyles = createStyleFactory(() => {
  // Spread this first in an entry, so that the entry's own properties take precedence. `as const`
  // keeps "bold" as a literal type, because the font weight in React Native's style types doesn't
  // accept just any string.
  const titleFont = { fontFamily: ThemeConst.fontFamilyTitle, fontWeight: 'bold' } as const;
  // Shared by the table name and the order number, which add only their font sizes, 20 and 40.
  const highlightedTextStyle = { ...titleFont, textAlign: 'center', color: color('textHighlight') } as const;
  // Entries such as `noPadding` and `transparent` change a single property. In a style array, they
  // must come after the style that they adjust, because the last value wins.
  return {
    screen: { flex: 1, backgroundColor: color('list.background') },
    card: { padding: 16, marginBottom: 8, backgroundColor: color('card.background') },
    noPadding: { padding: 0 },
    transparent: { backgroundColor: 'transparent' },
    cardHeader: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      paddingHorizontal: 16,
      paddingVertical: 8,
      marginBottom: 8,
    },
    cardHeaderTitle: { ...titleFont, flex: 1, fontSize: 18, color: color('list.sectionHeader.title') },
    addIcon: { color: color('primary') },
    title: { ...titleFont, marginBottom: 11, fontSize: 16, color: color('card.title') },
    name: { ...titleFont, fontSize: 14, color: color('card.title') },
    text: { fontSize: 14, color: color('card.content') },
    auxText: { marginTop: 8, fontSize: 14, color: color('card.info') },
    error: { fontSize: 14, color: color('danger') },
    row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
    grow: { flex: 1 },
    disclosureIcon: { color: color('list.item.icon') },
    radioRow: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 44, paddingVertical: 6 },
    courierDetails: { gap: 12, paddingTop: 8, paddingBottom: 12 },
    skeleton: { width: 120, height: 20, marginVertical: 12 },
    failure: { alignItems: 'flex-start', gap: 12, marginTop: 8 },
    staleBar: {
      marginBottom: 0,
      paddingTop: 8,
      borderTopWidth: StyleSheet.hairlineWidth,
      borderTopColor: color('line'),
    },
    invoiceFields: { gap: 12 },
    pressOverlay: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0 },
    editLink: { marginTop: 8, fontSize: 12, textDecorationLine: 'underline', color: color('card.title') },
    addText: { fontSize: 14, fontWeight: 'bold', color: color('primary') },
    lineError: { paddingHorizontal: 16, paddingBottom: 10, fontSize: 12, color: color('danger') },
    lineDivider: { marginHorizontal: 16 },
    reminderHeader: { padding: 16 },
    reminder: { marginBottom: 8, backgroundColor: color('list.background') },
    orderTotals: { paddingHorizontal: 0, paddingBottom: 0 },
    tableName: { ...highlightedTextStyle, fontSize: 20 },
    qrCode: { alignSelf: 'center', marginTop: 12, marginBottom: 15 },
    orderNumber: { ...highlightedTextStyle, fontSize: 40 },
    centredText: { fontSize: 14, textAlign: 'center', color: color('card.content') },
    thankYouTitle: {
      ...titleFont,
      marginBottom: 8,
      fontSize: 20,
      textAlign: 'center',
      color: color('card.title'),
    },
    emptyScreen: { flex: 0, flexBasis: 'auto', backgroundColor: 'transparent' },
    emptyScreenContent: { marginTop: 0, paddingVertical: 32 },
  };
});
