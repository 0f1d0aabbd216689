import { color, ScreenHeight, styleFactory, ThemeConst } from '@/theme';

export default styleFactory(() => ({
  content: { maxHeight: ScreenHeight() * 0.5 },
  message: {
    paddingHorizontal: 20,
    paddingTop: 12,
    fontFamily: ThemeConst.fontFamilyNormal,
    fontSize: 14,
    color: color('bottomSheet.body.content'),
  },
}));
