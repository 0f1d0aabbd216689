/*
 * Defines the styles of the cart screen: its page layout, error panel, order-method card and price
 * panel. Colours are looked up by theme key and title and price fonts come from the theme
 * constants, while spacing and font sizes are fixed here. The styles are built inside a function
 * handed to the style factory, so the colour lookups run when that function is called, not as this
 * module's own top-level code.
 */
import { StyleSheet } from 'react-native';
import { color, createStyleFactory, hexToRgba, ThemeConst } from '@/theme';

/**
 * Some entries depend on layout rules. `loadingBar` is absolutely positioned, so showing it
 * doesn't push the content down. The negative bottom margin of `disclaimer` pulls what follows up
 * by 20. `priceLabel` can shrink, so a long label gives way before the amount does.
 */
export default createStyleFactory(() => ({
  screen: { flex: 1, backgroundColor: color('background') },
  grow: { flexGrow: 1 },
  separator: { flexGrow: 0, marginHorizontal: 16 },
  disclaimer: { marginHorizontal: 20, marginTop: 20, marginBottom: -20 },
  loadingBar: { position: 'absolute', top: 0, left: 0, right: 0, height: 4 },

  errors: {
    backgroundColor: color('background'),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: color('line'),
  },
  errorPanel: { gap: 8, padding: 16, backgroundColor: hexToRgba(color('danger'), 0.1) },
  error: { fontSize: 14, color: color('danger') },

  orderMethodCard: {
    gap: 6,
    marginVertical: 24,
    marginHorizontal: 16,
    padding: 16,
    borderRadius: 15,
    backgroundColor: color('card.background'),
    boxShadow: '0 2px 10px rgba(0, 0, 0, 0.12)',
  },
  orderMethodTitle: {
    fontFamily: ThemeConst.fontFamilyTitle,
    fontSize: 18,
    fontWeight: 'bold',
    color: color('card.title'),
  },
  orderMethodEditText: { fontSize: 14, textDecorationLine: 'underline', color: color('card.title') },
  storeField: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 44,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: color('input.default.border'),
  },
  storePlaceholder: { fontSize: 14, color: color('input.default.placeholder') },
  storeIcon: { color: color('input.default.icon') },
  storeName: { fontSize: 14, color: color('card.title') },
  storeAddress: { fontSize: 13, color: color('card.info') },

  prices: {
    gap: 5,
    paddingTop: 12,
    paddingHorizontal: 16,
    backgroundColor: color('bottomPanel.background'),
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: color('bottomPanel.border'),
  },
  priceRow: { flexDirection: 'row', alignItems: 'baseline', justifyContent: 'space-between', gap: 12 },
  // Price tags raise their text by 3 points, so raise the label too.
  priceLabel: { flexShrink: 1, top: -3, fontFamily: ThemeConst.fontFamilyBadge, fontSize: 16 },
  priceAmount: { fontFamily: ThemeConst.fontFamilyBadge, fontSize: 16, lineHeight: 20, fontWeight: 'bold' },
  outdated: { opacity: 0.4 },
  footer: { paddingTop: 12, borderTopWidth: 0 },
}));
