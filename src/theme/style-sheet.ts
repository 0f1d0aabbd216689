import { type ImageStyle, type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { deepMerge, isRecord } from '@/core/json';
import { Locale } from '@/core/locale';
import { currentThemeKey, subscribeToTheme } from './theme-subscription';

type AnyStyle = ViewStyle | TextStyle | ImageStyle;
type Sheet<T> = { [K in keyof T]: AnyStyle };

// A fixed line height clips Chinese characters.
const LOCALES_WITHOUT_LINE_HEIGHT = ['zh-HK', 'zh-CN', 'zh-TW'];

/** Creates a style sheet, optionally merged over a base sheet. */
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
 * Makes a component's style function. Call it at every render: it builds the sheet from the current theme and
 * caches it by its arguments, which must be plain data. `base` is another factory whose styles are extended.
 */
export function createStyleFactory<A extends unknown[], T extends Sheet<T>, B extends Sheet<B> = object>(
  build: (...args: A) => T & Sheet<unknown>,
  base?: (...args: A) => B,
): (...args: A) => Omit<B, keyof T> & T {
  let builtFor = '';
  const sheets = new Map<string, Omit<B, keyof T> & T>();
  return (...args) => {
    subscribeToTheme();
    const look = `${Locale.currentLocale()} ${currentThemeKey()}`;
    if (look !== builtFor || sheets.size >= MOST_SHEETS) {
      sheets.clear();
      builtFor = look;
    }
    const key = args.length === 0 ? '' : JSON.stringify(args);
    let sheet = sheets.get(key);
    if (!sheet) {
      sheet = createStyleSheet<T, B>(build(...args), base?.(...args));
      sheets.set(key, sheet);
    }
    return sheet;
  };
}

// Enough for every variant of a component, while arguments that never repeat cannot fill the memory.
const MOST_SHEETS = 200;

/** Reads a flattened style: one property by its name, several as a map, or all of it. */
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
  const flat = (StyleSheet.flatten(style) ?? {}) as Record<string, unknown>;
  if (Object.keys(flat).length === 0) return null;
  if (Array.isArray(keys))
    return Object.fromEntries(keys.filter((key) => flat[key]).map((key) => [key, flat[key]]));
  return keys === undefined ? flat : flat[keys] || null;
}

/** "16:9" as a number; 1 for anything that is no ratio. */
export function ratioToDecimal(ratio: unknown): number {
  const parts = String(ratio)
    .split(':')
    .map((part) => Math.trunc(Number(part)) || 0);
  const decimal = parts.length === 2 ? parts[0]! / parts[1]! : 1;
  return Number.isFinite(decimal) && decimal > 0 ? decimal : 1;
}
