import { __CONF__ } from '@/core/config';
import { getContrast, getContrastColor, mixColors } from './color-functions';

/** The theme's base colours. The server's theme overwrites them in place. */
export const basePalette = {
  primary: __CONF__.DEFAULT_COLOR_PRIMARY,
  secondary: '#b3b3b3',
  success: '#2A7F19',
  pending: '#ffc107',
  disable: '#dcdcdc',
  inactive: '#dcdcdc',
  favourite: '#E86767',
  warning: '#ee9f5c',
  danger: '#d0021b',
  info: '#676767',
  light: '#f7f7f7',
  dark: '#282828',
  black: '#000000',
  white: '#ffffff',
  gray: '#676767',
  gray100: '#f7f7f7',
  gray300: '#dcdcdc',
  gray500: '#9b9b9b',
  gray700: '#4c4c4c',
  gray900: '#282828',
};

export type Palette = typeof basePalette;

const defaultPalette: Readonly<Palette> = { ...basePalette };

/** The minimum contrast ratio between text and its background. */
const MIN_TEXT_CONTRAST = 4.5;

function getLightLayoutColors(palette: Palette, background: string) {
  return {
    ...palette,
    background,
    backgroundError: '#fce6e6',
    border: palette.secondary,
    icon: palette.gray500,
    iconActive: palette.primary,
    iconInactive: palette.inactive,
    line: palette.gray300,
    text: __CONF__.DEFAULT_COLOR_TEXT,
    textAux: palette.gray500,
    textHighlight: palette.primary,
    textInfo: palette.info,
    textImportant: palette.danger,
    textError: palette.danger,
    textInverse: palette.light,
  };
}

export type LayoutColors = ReturnType<typeof getLightLayoutColors>;

/**
 * Adapts the colours to a dark background. Colours that the brand has not set are derived from the background
 * and text colours.
 */
function getDarkLayoutColors(layoutColors: LayoutColors, customTextColor?: string): LayoutColors {
  const { background } = layoutColors;
  const textColor =
    [customTextColor, layoutColors.text].find(
      (color) => getContrast(color, background) >= MIN_TEXT_CONTRAST,
    ) ?? '#ffffff';
  const getShade = (share: number) => mixColors(background, textColor, share);
  const getBrandColor = (name: keyof Palette, fallback: string) =>
    layoutColors[name] === defaultPalette[name] ? fallback : layoutColors[name];
  /** Lightens a colour until it is readable on the background and on slightly lighter areas. */
  const makeReadable = (color: string) =>
    [0, 0.15, 0.3, 0.45, 0.6, 0.75]
      .map((share) => mixColors(color, textColor, share))
      .find((candidate) => getContrast(candidate, getShade(0.1)) >= MIN_TEXT_CONTRAST) ?? textColor;
  const dangerColor = getBrandColor('danger', makeReadable(layoutColors.danger));
  return {
    ...layoutColors,
    danger: dangerColor,
    success: getBrandColor('success', makeReadable(layoutColors.success)),
    info: getBrandColor('info', makeReadable(layoutColors.info)),
    disable: getBrandColor('disable', getShade(0.5)),
    inactive: getBrandColor('inactive', getShade(0.25)),
    backgroundError: mixColors(background, dangerColor, 0.1),
    iconActive: makeReadable(layoutColors.primary),
    iconInactive: getBrandColor('inactive', getShade(0.25)),
    line: getBrandColor('gray300', getShade(0.2)),
    text: textColor,
    textAux: makeReadable(layoutColors.textAux),
    textHighlight: makeReadable(layoutColors.primary),
    textInfo: makeReadable(layoutColors.textInfo),
    textImportant: dangerColor,
    textError: dangerColor,
    textInverse: background,
  };
}

/**
 * Returns the layout colours, from which the colours of all components are derived. `customColors` are the
 * layout colours that the server's theme sets.
 */
export function getLayout(
  palette: Palette = basePalette,
  customColors: { background?: string; text?: string } = {},
) {
  const background = customColors.background ?? __CONF__.DEFAULT_COLOR_BACKGROUND;
  const layoutColors = getLightLayoutColors(palette, background);
  return getContrastColor(background) === 'white'
    ? getDarkLayoutColors(layoutColors, customColors.text)
    : layoutColors;
}
