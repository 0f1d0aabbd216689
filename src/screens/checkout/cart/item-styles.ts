import { color, createStyleFactory, hexToRgba, ThemeConst } from '@/theme';

export default createStyleFactory(() => {
  const font = { fontFamily: ThemeConst.fontFamilyTitle };
  const titleText = { ...font, color: color('card.title') };
  const dangerText = { ...font, fontSize: 12, color: color('danger') };
  return {
    card: { flexDirection: 'row', gap: 16, paddingHorizontal: 16, paddingTop: 20, paddingBottom: 6 },
    removing: { backgroundColor: hexToRgba(color('list.item.activeBackground'), 0.13) },
    pressArea: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0 },
    thumbnail: { width: 64 },
    image: { borderRadius: 4, overflow: 'hidden' },
    content: { flex: 1 },
    noQuantity: { height: 10 },
    textGroup: { gap: 4 },
    title: { ...titleText, fontSize: 16, fontWeight: 'bold', paddingRight: 34 },
    info: { ...font, fontSize: 13, color: color('card.info') },
    remark: { paddingLeft: 10 },
    quantityRow: { flexDirection: 'row', alignItems: 'center', gap: 12, marginVertical: 10 },
    picker: { minWidth: 76 },
    unitPriceTag: { flexShrink: 1 },
    unitPrice: { ...titleText, fontSize: 14 },
    totalPrice: { ...titleText, fontSize: 16, lineHeight: 20, fontWeight: '600' },
    outdated: { opacity: 0.4 },
    discount: { flexDirection: 'row', justifyContent: 'space-between', gap: 12 },
    discountTitle: { flexShrink: 1 },
    error: dangerText,
    errorCode: { fontSize: 8 },
    removeButton: {
      flexDirection: 'row',
      alignItems: 'center',
      alignSelf: 'flex-start',
      gap: 4,
      minHeight: 44,
    },
    removeIcon: { width: 14, height: 14, color: color('danger') },
    removeText: { ...dangerText, fontSize: 14 },
    skeletonImage: { width: 64, height: 64 },
    skeletonText: { flex: 1, height: 140 },
  };
});
