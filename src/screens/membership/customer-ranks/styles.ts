import { color, createStyleFactory, ThemeConst } from '@/theme';

export default createStyleFactory(() => ({
  screen: { flex: 1, backgroundColor: color('list.background') },
  // Use a row, because it stretches the pager and its pages to the full height.
  pager: { flex: 1, flexDirection: 'row', overflow: 'hidden' },
  page: { flex: 1, paddingHorizontal: 8, paddingTop: 20, paddingBottom: 12 },
  card: {
    flex: 1,
    borderRadius: 15,
    backgroundColor: color('card.background'),
    boxShadow: '0 0 12px rgba(0,0,0,0.1)',
  },
  header: { paddingVertical: 24, paddingHorizontal: 16, borderTopLeftRadius: 15, borderTopRightRadius: 15 },
  name: { fontFamily: ThemeConst.fontFamilyTitle, fontSize: 24, fontWeight: 'bold', textAlign: 'center' },
  body: { alignItems: 'center', gap: 6, padding: 20, paddingBottom: 0 },
  price: { minHeight: 28, fontSize: 22, fontWeight: 'bold', textAlign: 'center', color: color('card.title') },
  subtitle: { fontSize: 14, textAlign: 'center', color: color('card.content') },
  label: {
    marginTop: 8,
    fontSize: 14,
    fontWeight: 'bold',
    textAlign: 'center',
    color: color('textHighlight'),
  },
  extendLabel: { color: color('card.info') },
  benefits: { alignSelf: 'stretch', marginTop: 14 },
  buttons: { padding: 16, paddingTop: 4, gap: 4 },
  viewMore: { minHeight: 44, alignItems: 'center', justifyContent: 'center' },
  viewMoreText: { fontSize: 14, textDecorationLine: 'underline', color: color('card.title') },
  dots: { flexDirection: 'row', justifyContent: 'center', gap: 8, paddingTop: 4, paddingBottom: 20 },
  dot: { width: 7, height: 7, borderRadius: 3.5, backgroundColor: color('text') },
  inactiveDot: { opacity: 0.3 },
}));
