export {
  getColorScheme,
  getContrastColor,
  hexToHsl,
  hexToRgba,
  hsla,
  membershipGradientColors,
  rgba,
} from './color-functions';
export { ScreenHeight, ScreenWidth, showHitAreaInDevMode } from './screen-size';
export { createStyleFactory, createStyleSheet, getStyleProperty, ratioToDecimal } from './style-sheet';
export {
  type ColorPath,
  color,
  findColor,
  getThemeConst,
  setThemeConst,
  ThemeConst,
  type ThemeVariables,
} from './theme-const';
export { ThemeStyles } from './theme-styles';
export { ThemeRoot } from './theme-subscription';
