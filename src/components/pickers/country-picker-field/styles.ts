import { color, createStyleFactory, ThemeConst } from '@/theme';

export default createStyleFactory(() => ({
  label: {
    fontSize: 16,
    lineHeight: 20,
    letterSpacing: -0.5,
    marginBottom: 8,
    ...ThemeConst.FONT_OFFSET_FIX,
  },
  disabledIcon: { color: color('input.disable.text') },
}));
