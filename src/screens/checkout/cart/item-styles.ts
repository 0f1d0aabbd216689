/*
 * Builds the styles of a cart line from theme colours and the theme's title font. Three shared
 * text styles are defined first and then spread into the entries that vary them, so a change to
 * one of them reaches several texts.
 */
import { color, createStyleFactory, hexToRgba, ThemeConst } from '@/theme';

export default createStyleFactory(() => {
  const titleFont = { fontFamily: ThemeConst.fontFamilyTitle };
  const titleTextStyle = { ...titleFont, color: color('card.title') };
  // Shared by the error text and the remove button's label. The label spreads it first and then
  // sets its own size, so it shows at 14 while errors stay at 12. Keep that order, because the
  // later property wins.
  const dangerTextStyle = { ...titleFont, fontSize: 12, color: color('danger') };
  // `pressArea` is pinned to all four edges, so it covers its whole positioned parent without
  // taking up space in the row.
  return {
    card: { flexDirection: 'row', gap: 16, paddingHorizontal: 16, paddingTop: 20, paddingBottom: 6 },
    removing: { backgroundColor: hexToRgba(color('list.item.activeBackground'), 0.13) },
    pressArea: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0 },
    thumbnail: { width: 64 },
    image: { borderRadius: 4, overflow: 'hidden' },
    content: { flex: 1 },
    noQuantity: { height: 10 },
    textGroup: { gap: 4 },
    title: { ...titleTextStyle, fontSize: 16, fontWeight: 'bold', paddingRight: 34 },
    info: { ...titleFont, fontSize: 13, color: color('card.info') },
    note: { paddingLeft: 10 },
    quantityRow: { flexDirection: 'row', alignItems: 'center', gap: 12, marginVertical: 10 },
    picker: { minWidth: 76 },
    unitPriceTag: { flexShrink: 1 },
    unitPrice: { ...titleTextStyle, fontSize: 14 },
    totalPrice: { ...titleTextStyle, fontSize: 16, lineHeight: 20, fontWeight: '600' },
    outdated: { opacity: 0.4 },
    discount: { flexDirection: 'row', justifyContent: 'space-between', gap: 12 },
    discountTitle: { flexShrink: 1 },
    error: dangerTextStyle,
    errorCode: { fontSize: 8 },
    removeButton: {
      flexDirection: 'row',
      alignItems: 'center',
      alignSelf: 'flex-start',
      gap: 4,
      minHeight: 44,
    },
    removeIcon: { width: 14, height: 14, color: color('danger') },
    removeText: { ...dangerTextStyle, fontSize: 14 },
    skeletonImage: { width: 64, height: 64 },
    skeletonText: { flex: 1, height: 140 },
  };
});
