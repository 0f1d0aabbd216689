import { color, createStyleFactory, ThemeConst } from '@/theme';

export default createStyleFactory(() => {
  const { newsFeedPadding: gutter, newsFeedPaddingGap } = ThemeConst;
  return {
    screen: { flex: 1, backgroundColor: color('background') },
    transparentBackground: { backgroundColor: 'transparent' },
    columns: { flexDirection: 'row', gap: gutter, paddingTop: gutter, paddingHorizontal: gutter },
    column: { flex: 1 },
    rows: { paddingTop: gutter, paddingHorizontal: gutter },
    card: { marginBottom: newsFeedPaddingGap },
    textColumn: { gap: 4, paddingTop: 8, paddingBottom: 4 },
    title: { fontFamily: ThemeConst.fontFamilyTitle, fontSize: 15, fontWeight: 'bold', lineHeight: 20 },
    excerpt: { fontSize: 13, lineHeight: 18 },
    date: { fontSize: 12, color: color('textAux') },
  };
});
