/*
 * Theme-based text style that a product title uses unless `titleStyle` is passed.
 */
import { color, createStyleFactory, ThemeConst } from '@/theme';

export default createStyleFactory(() => ({
  title: {
    fontFamily: ThemeConst.fontFamilyProductTitle,
    fontSize: 14,
    lineHeight: 20,
    letterSpacing: 0.5,
    color: color('text'),
  },
}));
