/*
 * Styles the maintenance screen's frame, built-in notice and HTML content. `flexGrow` on both
 * `screen` and `container` lets short content fill the height and be centred, while longer content
 * can still scroll.
 */
import { color, createStyleFactory, ThemeConst } from '@/theme';

export default createStyleFactory(() => ({
  frame: { flex: 1, backgroundColor: color('background') },
  notice: { flex: 1, justifyContent: 'center', marginTop: 0 },
  screen: { flexGrow: 1, padding: 24 },
  container: { flexGrow: 1, flexDirection: 'column', alignItems: 'center', justifyContent: 'center' },
  p: { marginBottom: 10, fontSize: 14, fontWeight: '400' },
  h1: {
    marginBottom: 10,
    fontFamily: ThemeConst.fontFamilyTitle,
    fontSize: 18,
    lineHeight: 22,
    color: color('text'),
  },
}));
