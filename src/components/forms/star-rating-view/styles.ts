import { color, styleFactory, ThemeConst } from '@/theme';

export default styleFactory(() => ({
  row: { flexDirection: 'row', alignItems: 'center' },
  label: { marginRight: 5, fontFamily: ThemeConst.fontFamilyNormal, fontSize: 14, color: color('text') },
}));
