import { color, createStyleFactory, ThemeConst } from '@/theme';

export default createStyleFactory(() => {
  const textStyle = { fontSize: 14, color: color('card.content') };
  return {
    line: {
      flexDirection: 'row',
      paddingTop: 20,
      paddingBottom: 10,
      paddingHorizontal: 16,
      backgroundColor: color('list.item.background'),
    },
    thumbnailColumn: { flexShrink: 0, marginRight: 15 },
    thumbnail: { width: 64, marginTop: 3, borderRadius: 3, overflow: 'hidden' },
    badge: {
      marginTop: 10,
      paddingHorizontal: 2,
      borderWidth: 1,
      borderColor: color('customLabel.soldOut.border'),
      backgroundColor: color('customLabel.soldOut.background'),
    },
    badgeText: {
      fontFamily: ThemeConst.fontFamilySubtitle,
      fontSize: 12,
      lineHeight: 18,
      letterSpacing: 0.5,
      fontWeight: '500',
      textAlign: 'center',
      color: color('customLabel.soldOut.text'),
    },
    details: { flex: 1 },
    text: textStyle,
    brand: { ...textStyle, marginBottom: 3 },
    titleBox: { marginBottom: 3 },
    title: { fontSize: 14, color: color('card.title') },
    variant: { ...textStyle, marginBottom: 5 },
    remark: { ...textStyle, marginTop: 4 },
    prices: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      alignItems: 'flex-end',
      justifyContent: 'space-between',
      marginTop: 4,
    },
    // Let the price tags grow wider than their content. On phones, a rounding error can otherwise wrap a
    // price that just fits.
    unitPriceTag: { flexGrow: 1, maxWidth: '100%', marginRight: 16, marginBottom: 10 },
    unitPriceText: { ...textStyle, fontWeight: '600' },
    // Without a maximum width, large text would overflow the row instead of wrapping.
    totalPriceTag: { flexGrow: 1, maxWidth: '100%', marginBottom: 10 },
    promotion: { flexDirection: 'row', justifyContent: 'space-between', gap: 12, marginBottom: 4 },
    promotionTitle: { flexShrink: 1, fontSize: 12, color: color('card.content') },
    promotionAmount: { fontSize: 12, color: color('card.content') },
  };
});
