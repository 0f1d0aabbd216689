import type { TextStyle } from 'react-native';

const COLOR = /^(#[\da-f]{3,8}|[a-z]+|(rgb|hsl)a?\([\d\s,.%/]+\))$/i;
const ALIGNMENT = /^(left|right|center|justify)$/;

const READERS: Record<string, (value: string) => TextStyle> = {
  color: (value) => (COLOR.test(value) ? { color: value } : {}),
  'background-color': (value) => (COLOR.test(value) ? { backgroundColor: value } : {}),
  'text-align': (value) => (ALIGNMENT.test(value) ? { textAlign: value as TextStyle['textAlign'] } : {}),
  'font-weight': (value) =>
    /^(normal|bold|[1-9]00)$/.test(value) ? { fontWeight: value as TextStyle['fontWeight'] } : {},
  'font-style': (value) => (value === 'italic' ? { fontStyle: value } : {}),
  'font-size': (value) => {
    const size = /^([\d.]+)(px|pt)$/.exec(value);
    const fontSize = Number(size?.[1]) * (size?.[2] === 'pt' ? 4 / 3 : 1);
    // Android throws on a size of 0.
    return fontSize > 0 && Number.isFinite(fontSize) ? { fontSize } : {};
  },
  'text-decoration': (value) =>
    /^(underline|line-through)$/.test(value)
      ? { textDecorationLine: value as TextStyle['textDecorationLine'] }
      : {},
};

/** Converts the text properties of an inline `style` attribute and ignores all others. */
export function convertCss(css = ''): TextStyle {
  const styles = css.split(';').map((declaration) => {
    const [property = '', value = ''] = declaration.split(':').map((part) => part.trim().toLowerCase());
    return Object.hasOwn(READERS, property) ? READERS[property]!(value) : {};
  });
  return Object.assign({}, ...styles);
}
