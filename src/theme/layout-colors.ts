import { __CONF__ } from '@/core/config';
import { contrast, getContrastColor, mix } from './color-functions';

/** The palette; the server's theme variables change it in place. */
export const base = {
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

export type Palette = typeof base;

const usual: Readonly<Palette> = { ...base };

/** What a text needs on its background. */
const READABLE = 4.5;

function getLightLayout(palette: Palette, background: string) {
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

export type LayoutColors = ReturnType<typeof getLightLayout>;

/** On a dark background the colours that the brand has not set come from its background and its text. */
function getDarkLayout(layout: LayoutColors, wantedText?: string): LayoutColors {
  const { background } = layout;
  const text = [wantedText, layout.text].find((one) => contrast(one, background) >= READABLE) ?? '#ffffff';
  const shade = (share: number) => mix(background, text, share);
  const unlessSet = (name: keyof Palette, color: string) =>
    layout[name] === usual[name] ? color : layout[name];
  /** Lighter, until it can be read on the background and on areas that stand out from it a little. */
  const readable = (color: string) =>
    [0, 0.15, 0.3, 0.45, 0.6, 0.75]
      .map((share) => mix(color, text, share))
      .find((one) => contrast(one, shade(0.1)) >= READABLE) ?? text;
  const danger = unlessSet('danger', readable(layout.danger));
  return {
    ...layout,
    danger,
    success: unlessSet('success', readable(layout.success)),
    info: unlessSet('info', readable(layout.info)),
    disable: unlessSet('disable', shade(0.5)),
    inactive: unlessSet('inactive', shade(0.25)),
    backgroundError: mix(background, danger, 0.1),
    iconActive: readable(layout.primary),
    iconInactive: unlessSet('inactive', shade(0.25)),
    line: unlessSet('gray300', shade(0.2)),
    text,
    textAux: readable(layout.textAux),
    textHighlight: readable(layout.primary),
    textInfo: readable(layout.textInfo),
    textImportant: danger,
    textError: danger,
    textInverse: background,
  };
}

/** The general colours. `given` are those that the server's theme sets itself, from which others follow. */
export function getLayout(palette: Palette = base, given: { background?: string; text?: string } = {}) {
  const background = given.background ?? __CONF__.DEFAULT_COLOR_BACKGROUND;
  const layout = getLightLayout(palette, background);
  return getContrastColor(background) === 'white' ? getDarkLayout(layout, given.text) : layout;
}
