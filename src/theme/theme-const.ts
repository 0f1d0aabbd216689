import type { TextStyle } from 'react-native';
import { deepMerge, isRecord } from '@/core/json';
import type { Json } from '@/core/records';
import { base, getElements, getLayout, getUi, type ThemeColors } from './theme-colors';
import { ThemeDefaults } from './theme-defaults';
import { subscribeToTheme, themeChanged } from './theme-subscription';

/** Keys without a default: they exist only when the server sets them. */
type OptionalConstants = {
  FONT_OFFSET_FIX?: TextStyle;
  THEME_COLOR?: string;
  TEXT_COLOR?: string;
  TEXT_COLOR_AUX?: string;
  TEXT_COLOR_ERROR?: string;
  TEXT_COLOR_HIGHLIGHT?: string;
  TEXT_COLOR_NOTE?: string;
  BGCOLOR_GREY?: string;
  FONT_FAMILY?: string;
  FONT_FAMILY_BOLD?: string;
  fontFamilyInputSELECTED?: string;
};

type ColorOverrides = { base?: Json; layout?: Json; ui?: Json; elements?: Json };

export type ThemeVariables = { colors?: ColorOverrides; [constant: string]: unknown };

type Constants = typeof ThemeDefaults & OptionalConstants & { colors: ThemeColors };

type PathsOf<T, Leaf> = {
  [K in keyof T & string]: NonNullable<T[K]> extends Leaf ? K : `${K}.${PathsOf<NonNullable<T[K]>, Leaf>}`;
}[keyof T & string];

export type ColorPath = PathsOf<ThemeColors, string>;

/** The look of the brand. Read it when rendering: the server's theme arrives while the application starts. */
export const ThemeConst: Constants = { ...ThemeDefaults, colors: buildColors() };

export function getThemeConst(): Constants {
  return ThemeConst;
}

/** The server sends null or an empty list for a stage without overrides. */
function override(stage: object, changes: Json) {
  return isRecord(changes) ? deepMerge(stage, changes) : stage;
}

function buildColors({ base: palette, layout, ui, elements }: ColorOverrides = {}): ThemeColors {
  // Each stage is made from the merged one before it, so an override flows forward and never back.
  Object.assign(base, override(base, palette));
  const merged = override(getUi(override(getLayout(base, layout ?? {}), layout)), ui);
  // The button for the cart shares its colours with the filled button, whichever of the two is overridden.
  const { default: filled, disable: filledDisable } = elements?.addToCartButton ?? {};
  const button = deepMerge({ filled, filledDisable }, elements?.button);
  return override(getElements(deepMerge(merged, { button })), elements);
}

export function setThemeConst({ colors, ...constants }: ThemeVariables = {}): void {
  Object.assign(ThemeConst, constants, { colors: buildColors(colors ?? {}) });
  themeChanged();
}

/** A colour of the theme by its path, such as `color('button.filled.text')`. */
export function color(path: ColorPath): string | undefined {
  return colorAt(path);
}

/** The same for a path that is made at run time and may lead nowhere. */
export function colorAt(path: string): string | undefined {
  subscribeToTheme();
  let step: unknown = ThemeConst.colors;
  for (const key of path.split('.')) {
    step =
      typeof step === 'object' && step !== null && Object.hasOwn(step, key)
        ? (step as never)[key]
        : undefined;
  }
  return typeof step === 'string' ? step : undefined;
}
