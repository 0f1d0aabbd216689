import { color, createStyleFactory, ThemeConst } from '@/theme';

export default createStyleFactory(() => ({
  screen: { flex: 1, backgroundColor: color('list.background') },
  card: { padding: 16, marginBottom: 8, backgroundColor: color('card.background') },
  spaced: { gap: 10 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  grow: { flex: 1 },
  title: {
    fontFamily: ThemeConst.fontFamilyTitle,
    fontSize: 16,
    fontWeight: 'bold',
    color: color('card.title'),
  },
  text: { fontSize: 14, color: color('card.content') },
  strong: { fontSize: 14, fontWeight: 'bold', color: color('card.title') },
  struck: { fontSize: 14, textDecorationLine: 'line-through', color: color('card.info') },
  addPromo: { paddingVertical: 16 },
  promo: { fontSize: 14, fontWeight: 'bold', color: color('primary') },
  remove: { fontSize: 14, textDecorationLine: 'underline', color: color('card.title') },
}));
