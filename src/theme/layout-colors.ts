import { __CONF__ } from '@/core/config';

/** The palette; the server's theme variables change it in place. */
export const base = {
  primary: __CONF__.DEFAULT_COLOR_PRIMARY || '#fecf0a',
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

export type Palette = typeof base;

export function getLayout(palette: Palette = base) {
  return {
    ...palette,
    background: __CONF__.DEFAULT_COLOR_BACKGROUND || palette.white,
    backgroundError: '#fce6e6',
    border: palette.secondary,
    icon: palette.gray500,
    iconActive: palette.primary,
    iconInactive: palette.inactive,
    line: palette.gray300,
    text: __CONF__.DEFAULT_COLOR_TEXT || palette.dark,
    textAux: palette.gray500,
    textHighlight: palette.primary,
    textInfo: palette.info,
    textImportant: palette.danger,
    textError: palette.danger,
    textInverse: palette.light,
  };
}

export type LayoutColors = ReturnType<typeof getLayout>;
