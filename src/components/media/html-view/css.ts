import { processColor, type TextStyle } from 'react-native';
import { getContrast } from '@/theme/color-functions';

const COLOR_PATTERN = /^(#[\da-f]{3,8}|[a-z]+|(rgb|hsl)a?\([\d\s,.%/]+\))$/i;
const ALIGNMENT_PATTERN = /^(left|right|center|justify)$/;

/** Returns whether white text is readable on the colour. */
function isDarkColor(colorValue: string) {
  const argb = Number(processColor(colorValue)) >>> 0;
  const isOpaque = argb >>> 24 > 127;
  return isOpaque && getContrast('#ffffff', `#${(argb & 0xffffff).toString(16).padStart(6, '0')}`) >= 3;
}

const PROPERTY_CONVERTERS: Record<string, (value: string) => TextStyle> = {
  color: (value) => (COLOR_PATTERN.test(value) ? { color: value } : {}),
  'background-color': (value) => (COLOR_PATTERN.test(value) ? { backgroundColor: value } : {}),
  background: (value) => {
    // Keep dark backgrounds, because the text on them is usually white. Drop light backgrounds, which would
    // make the light text of a dark theme unreadable.
    const backgroundColor = value
      .split(/\s+(?![^(]*\))/)
      .find((part) => COLOR_PATTERN.test(part) && isDarkColor(part));
    return backgroundColor ? { backgroundColor } : {};
  },
  'text-align': (value) =>
    ALIGNMENT_PATTERN.test(value) ? { textAlign: value as TextStyle['textAlign'] } : {},
  'font-weight': (value) =>
    /^(normal|bold|[1-9]00)$/.test(value) ? { fontWeight: value as TextStyle['fontWeight'] } : {},
  'font-style': (value) => (value === 'italic' ? { fontStyle: value } : {}),
  'font-size': (value) => {
    const sizeMatch = /^([\d.]+)(px|pt)$/.exec(value);
    const fontSize = Number(sizeMatch?.[1]) * (sizeMatch?.[2] === 'pt' ? 4 / 3 : 1);
    // Ignore a font size of 0, which crashes the app on Android.
    return fontSize > 0 && Number.isFinite(fontSize) ? { fontSize } : {};
  },
  'text-decoration': (value) =>
    /^(underline|line-through)$/.test(value)
      ? { textDecorationLine: value as TextStyle['textDecorationLine'] }
      : {},
};

/** Converts the supported properties of an inline `style` attribute and ignores all others. */
export function convertCss(css = ''): TextStyle {
  const convertedStyles = css.split(';').map((declaration) => {
    const [property = '', value = ''] = declaration.split(':').map((part) => part.trim().toLowerCase());
    return Object.hasOwn(PROPERTY_CONVERTERS, property) ? PROPERTY_CONVERTERS[property]!(value) : {};
  });
  return Object.assign({}, ...convertedStyles);
}
