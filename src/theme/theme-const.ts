import type { TextStyle } from 'react-native';
import { deepMerge, isRecord } from '@/core/json';
import type { Json } from '@/core/records';
import { basePalette, getElements, getLayout, getUi, type ThemeColors } from './theme-colors';
import { ThemeDefaults } from './theme-defaults';
import { notifyThemeChange, subscribeToTheme } from './theme-subscription';

/** Constants without a default. They only exist if the server's theme sets them. */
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

type ThemeConstants = typeof ThemeDefaults & OptionalConstants & { colors: ThemeColors };

type PathsOf<T, Leaf> = {
  [K in keyof T & string]: NonNullable<T[K]> extends Leaf ? K : `${K}.${PathsOf<NonNullable<T[K]>, Leaf>}`;
}[keyof T & string];

export type ColorPath = PathsOf<ThemeColors, string>;

/**
 * The brand's theme. Read it during render and not when a module loads, because the server's theme arrives
 * later.
 */
export const ThemeConst: ThemeConstants = { ...ThemeDefaults, colors: buildColors() };

export function getThemeConst(): ThemeConstants {
  return ThemeConst;
}

/**
 * Merges the server's overrides into a set of colours. Ignores null and empty lists, which the server sends
 * if there are no overrides.
 */
function applyOverrides(colors: object, overrides: Json) {
  return isRecord(overrides) ? deepMerge(colors, overrides) : colors;
}

function buildColors({ base: palette, layout, ui, elements }: ColorOverrides = {}): ThemeColors {
  // Build the colours in four stages: palette, layout, UI and elements. Each stage is derived from the
  // previous stage and its overrides, so an override also affects all later stages.
  Object.assign(basePalette, applyOverrides(basePalette, palette));
  const uiColors = applyOverrides(getUi(applyOverrides(getLayout(basePalette, layout ?? {}), layout)), ui);
  // The add-to-cart button and the filled button share their colours, so an override of one button also
  // applies to the other.
  const { default: filled, disable: filledDisable } = elements?.addToCartButton ?? {};
  const buttonColors = deepMerge({ filled, filledDisable }, elements?.button);
  return applyOverrides(getElements(deepMerge(uiColors, { button: buttonColors })), elements);
}

export function setThemeConst({ colors, ...constants }: ThemeVariables = {}): void {
  Object.assign(ThemeConst, constants, { colors: buildColors(colors ?? {}) });
  notifyThemeChange();
}

/** Returns the theme colour at a path, such as `color('button.filled.text')`. */
export function color(path: ColorPath): string | undefined {
  return findColor(path);
}

/**
 * Returns the theme colour at a path that is created at runtime, or `undefined` if there is no such colour.
 */
export function findColor(path: string): string | undefined {
  subscribeToTheme();
  let node: unknown = ThemeConst.colors;
  for (const key of path.split('.')) {
    node =
      typeof node === 'object' && node !== null && Object.hasOwn(node, key)
        ? (node as never)[key]
        : undefined;
  }
  return typeof node === 'string' ? node : undefined;
}
