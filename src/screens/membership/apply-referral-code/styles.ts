/*
 * Styles the centred heading block above the form; its colours and title font come from the theme.
 */
import { color, createStyleFactory, ThemeConst } from '@/theme';

export default createStyleFactory(() => ({
  header: { gap: 8, paddingHorizontal: 24, paddingVertical: 32 },
  title: { fontFamily: ThemeConst.fontFamilyTitle, fontSize: 20, fontWeight: 'bold', textAlign: 'center' },
  description: { fontSize: 14, textAlign: 'center', color: color('card.content') },
}));
