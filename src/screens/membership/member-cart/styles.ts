import { color, createStyleFactory, ThemeConst } from '@/theme';

export default createStyleFactory(() => ({
  screen: { flex: 1, backgroundColor: color('list.background') },
  card: { padding: 16, marginBottom: 8, backgroundColor: color('card.background') },
  spacedContent: { gap: 10 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  grow: { flex: 1 },
  title: {
    fontFamily: ThemeConst.fontFamilyTitle,
    fontSize: 16,
    fontWeight: 'bold',
    color: color('card.title'),
  },
  text: { fontSize: 14, color: color('card.content') },
  priceText: { fontSize: 14, fontWeight: 'bold', color: color('card.title') },
  originalPriceText: { fontSize: 14, textDecorationLine: 'line-through', color: color('card.info') },
  addPromoButton: { paddingVertical: 16 },
  promoText: { fontSize: 14, fontWeight: 'bold', color: color('primary') },
  removeButtonText: { fontSize: 14, textDecorationLine: 'underline', color: color('card.title') },
}));
