import { color, createStyleFactory, ThemeConst } from '@/theme';

export default createStyleFactory(() => {
  const labelStyle = { fontSize: 14, color: color('card.title') };
  return {
    container: { paddingHorizontal: 16, paddingBottom: 10, backgroundColor: color('card.background') },
    title: { ...labelStyle, marginBottom: 10, fontFamily: ThemeConst.fontFamilyTitle, fontWeight: 'bold' },
    row: {
      flexDirection: 'row',
      alignItems: 'baseline',
      justifyContent: 'space-between',
      gap: 12,
      minHeight: 20,
      marginTop: 4,
    },
    heading: { flexDirection: 'row', alignItems: 'center', flexShrink: 1 },
    label: { ...labelStyle, flexShrink: 1 },
    value: { ...labelStyle, letterSpacing: 0.5 },
    // Price tags are taller than their text, which they also raise by 3 points. The margins keep the rows as low
    // as rows without price tags, and `top` moves the price back to the baseline of the label.
    priceTag: { marginVertical: -6, top: 3 },
    grandTotal: { fontSize: 16, lineHeight: 16, fontWeight: 'bold' },
    caret: { marginLeft: 7, color: color('card.title') },
    entries: { paddingLeft: 5, paddingTop: 1 },
    entryTitle: { flexShrink: 1, fontSize: 14, color: color('card.content') },
    entryAmount: { fontSize: 14, color: color('card.content') },
    payment: { flexDirection: 'row', alignItems: 'baseline', justifyContent: 'flex-end', marginTop: 8 },
    paymentIcon: { alignSelf: 'center', marginHorizontal: 4 },
  };
});
