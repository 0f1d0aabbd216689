import { color, styleFactory, ThemeConst } from '@/theme';

export default styleFactory(() => ({
  text: { fontFamily: ThemeConst.fontFamilyNormal, color: color('text') },
}));
