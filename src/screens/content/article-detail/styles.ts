/*
 * Styles the article page, with a body padding of 16 that leaves the carousel above it at full
 * width.
 */
import { color, createStyleFactory, ThemeConst } from '@/theme';

export default createStyleFactory(() => ({
  screen: { backgroundColor: color('background') },
  content: { flexGrow: 1 },
  body: { gap: ThemeConst.newsFeedPadding, padding: 16 },
  title: { fontFamily: ThemeConst.fontFamilyTitle, fontSize: 17, fontWeight: 'bold' },
  date: { fontSize: 16, color: color('textAux') },
}));
