import { type ImageStyle, type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { deepMerge, isRecord } from '@/core/json';
import { Locale } from '@/core/locale';
import { getThemeKey, subscribeToTheme } from './theme-subscription';

type AnyStyle = ViewStyle | TextStyle | ImageStyle;
type Sheet<T> = { [K in keyof T]: AnyStyle };

// Remove line heights in these locales, because a fixed line height clips Chinese characters.
const LOCALES_WITHOUT_LINE_HEIGHT = ['zh-HK', 'zh-CN', 'zh-TW'];

/** Creates a style sheet. If there is a `base` sheet, the new styles extend and override it. */
export function createStyleSheet<T extends Sheet<T>, B extends Sheet<B> = object>(
  styles: T & Sheet<unknown>,
  base: B | null = null,
): Omit<B, keyof T> & T {
  const sheet = deepMerge(base ?? {}, styles);
  if (LOCALES_WITHOUT_LINE_HEIGHT.includes(Locale.currentLocale())) {
    for (const [name, style] of Object.entries(sheet)) {
      if (!isRecord(style)) continue;
      const { lineHeight, ...rest } = style;
      sheet[name] = rest;
    }
  }
  return StyleSheet.create(sheet) as Omit<B, keyof T> & T;
}

/**
 * Creates a component's style function. Call the style function in every render, because its sheet depends on
 * the current theme. Sheets are cached by the values of the arguments, so the arguments must be plain data.
 * `base` is an optional style function. The new styles extend and override its styles.
 */
export function createStyleFactory<A extends unknown[], T extends Sheet<T>, B extends Sheet<B> = object>(
  build: (...args: A) => T & Sheet<unknown>,
  base?: (...args: A) => B,
): (...args: A) => Omit<B, keyof T> & T {
  let cachedThemeKey = '';
  const cachedSheets = new Map<string, Omit<B, keyof T> & T>();
  return (...args) => {
    subscribeToTheme();
    const themeKey = `${Locale.currentLocale()} ${getThemeKey()}`;
    if (themeKey !== cachedThemeKey || cachedSheets.size >= MAX_CACHED_SHEETS) {
      cachedSheets.clear();
      cachedThemeKey = themeKey;
    }
    const key = args.length === 0 ? '' : JSON.stringify(args);
    let sheet = cachedSheets.get(key);
    if (!sheet) {
      sheet = createStyleSheet<T, B>(build(...args), base?.(...args));
      cachedSheets.set(key, sheet);
    }
    return sheet;
  };
}

// Limits the cache size in case the arguments never repeat. No component has this many style variants.
const MAX_CACHED_SHEETS = 200;

/**
 * Flattens a style and returns one of its properties, an object with several properties, or the whole style.
 */
export function getStyleProperty<K extends keyof TextStyle & string>(
  style: StyleProp<AnyStyle>,
  key: K,
): NonNullable<TextStyle[K]> | null;
export function getStyleProperty<K extends keyof TextStyle & string>(
  style: StyleProp<AnyStyle>,
  keys: K[],
): Pick<TextStyle, K> | null;
export function getStyleProperty(style: StyleProp<AnyStyle>): TextStyle | null;
export function getStyleProperty(style: StyleProp<AnyStyle>, keys?: string | string[]): unknown {
  const flatStyle = (StyleSheet.flatten(style) ?? {}) as Record<string, unknown>;
  if (Object.keys(flatStyle).length === 0) return null;
  if (Array.isArray(keys))
    return Object.fromEntries(keys.filter((key) => flatStyle[key]).map((key) => [key, flatStyle[key]]));
  return keys === undefined ? flatStyle : flatStyle[keys] || null;
}

/** Converts a ratio such as "16:9" to a number. Returns 1 if the ratio is invalid. */
export function ratioToDecimal(ratio: unknown): number {
  const parts = String(ratio)
    .split(':')
    .map((part) => Math.trunc(Number(part)) || 0);
  const decimal = parts.length === 2 ? parts[0]! / parts[1]! : 1;
  return Number.isFinite(decimal) && decimal > 0 ? decimal : 1;
}
