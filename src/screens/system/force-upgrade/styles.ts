/*
 * Styles the force upgrade screen with fixed colours instead of theme colours. The box fills
 * narrow windows but stops growing at 319.
 */
import { createStyleFactory, ThemeConst } from '@/theme';

export default createStyleFactory(() => ({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: '#fff' },
  box: { width: '100%', maxWidth: 319, paddingHorizontal: 16 },
  description: {
    marginBottom: 45,
    fontFamily: ThemeConst.fontFamilyTitle,
    fontSize: 18,
    textAlign: 'center',
    color: '#282828',
  },
}));
