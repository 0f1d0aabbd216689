/*
 * Lays out the store page as a padded column. The icon box has a fixed height, so an icon stays
 * level with the top of its row when the text beside it wraps over several lines.
 */
import { color, createStyleFactory, ThemeConst } from '@/theme';

export default createStyleFactory(() => ({
  screen: { flex: 1, backgroundColor: color('background') },
  page: { paddingHorizontal: 16, paddingVertical: 20 },
  nameRow: { flexDirection: 'row', alignItems: 'center', gap: 12, marginBottom: 18 },
  name: { flex: 1, fontFamily: ThemeConst.fontFamilyTitle, fontSize: 20, fontWeight: 'bold' },
  row: { flexDirection: 'row', gap: 12, marginBottom: 18 },
  iconBox: { height: 20, justifyContent: 'center' },
  icon: { color: color('storeInfoIcon') },
  rowContent: { flex: 1 },
  buttons: { gap: 10 },
  divider: { flexGrow: 0, marginVertical: 20 },
}));
