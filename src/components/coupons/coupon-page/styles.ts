import { color, createStyleFactory, ThemeConst } from '@/theme';

export default createStyleFactory(() => ({
  screen: { flex: 1, backgroundColor: color('list.background') },
  body: { paddingBottom: 24 },
  card: { padding: 16, gap: 6, backgroundColor: color('list.item.background') },
  title: {
    fontFamily: ThemeConst.fontFamilyTitle,
    fontSize: 20,
    fontWeight: 'bold',
    color: color('card.title'),
  },
  infoRow: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  period: { flex: 1 },
  info: { fontSize: 13, color: color('card.info') },
  description: { marginTop: 10 },
  content: { color: color('card.content'), marginBottom: 6 },
  terms: { padding: 16 },
  disclaimer: { fontSize: 12, color: color('card.info'), marginBottom: 4 },
}));
