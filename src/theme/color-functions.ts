export type Hsl = { h: number; s: number; l: number };

function expandShortHex(hex: string): string {
  return /^#[0-9a-f]{3}$/i.test(hex) ? `#${[...hex.slice(1)].map((digit) => digit + digit).join('')}` : hex;
}

function parseRgbChannels(hex: unknown): [number, number, number] {
  const hexDigits = typeof hex === 'string' ? expandShortHex(hex).replace('#', '') : '';
  const rgbValue = /^[0-9a-f]+$/i.test(hexDigits) ? Number.parseInt(hexDigits.slice(-6), 16) : 0;
  return [(rgbValue >> 16) & 255, (rgbValue >> 8) & 255, rgbValue & 255];
}

function roundToOneDecimal(value: number): number {
  return Number(value.toFixed(1));
}

export function hsla(h: number, s: number, l: number, a = 1): string {
  return `hsla(${Math.min(h, 360)},${Math.min(s, 100)}%,${Math.min(l, 100)}%,${a})`;
}

export function rgba(r: number, g: number, b: number, a: number): string {
  return `rgba(${r},${g},${b},${a})`;
}

/** Converts a hex colour to HSL. Any other value is treated as black. */
export function hexToHsl(hex?: string | null): Hsl {
  const [red, green, blue] = parseRgbChannels(hex).map((channel) => channel / 255) as [
    number,
    number,
    number,
  ];
  const max = Math.max(red, green, blue);
  const min = Math.min(red, green, blue);
  const chroma = max - min;
  const l = (max + min) / 2;
  let sector = 0;
  if (chroma !== 0) {
    if (max === red) sector = ((green - blue) / chroma) % 6;
    else if (max === green) sector = (blue - red) / chroma + 2;
    else sector = (red - green) / chroma + 4;
  }
  const h = Math.round(sector * 60);
  const s = chroma === 0 ? 0 : chroma / (1 - Math.abs(2 * l - 1));
  return { h: h < 0 ? h + 360 : h + 0, s: roundToOneDecimal(s * 100), l: roundToOneDecimal(l * 100) };
}

export function hexToRgba(hex: string | null = '#000000', alpha = 1): string {
  return rgba(...parseRgbChannels(hex), alpha);
}

/** Returns whether a background is light or dark, so that callers can select a readable text colour. */
export function getColorScheme(hex?: string | null): 'light' | 'dark' {
  return !hex || hexToHsl(hex).l > 50 ? 'light' : 'dark';
}

/**
 * Returns white for a dark background and black for a light background. A background that is not a hex colour
 * counts as light.
 */
export function getContrastColor(background?: string): 'black' | 'white' {
  return background?.startsWith('#') && getColorScheme(background.slice(0, 7)) === 'dark' ? 'white' : 'black';
}

export function membershipGradientColors(hex?: string | null): [string, string] {
  const { h, s, l } = hexToHsl(hex);
  return [hsla(h, s, l * 0.73), hsla(h, s * 0.8, Math.max(l, 30) * 1.08)];
}

/** Returns a tint of a colour. An `amount` of 1 keeps the colour's lightness, and 0 returns white. */
export function getBgColor(hex: string, amount = 1): string {
  const { h, s, l } = hexToHsl(hex);
  const clampedAmount = Math.min(Math.max(amount, 0), 1);
  return hsla(h, s, l + (100 - l - (100 - l) * clampedAmount));
}

/** Appends two alpha digits to a hex colour that has none. Returns any other colour unchanged. */
export function addAlpha<Color extends string | undefined>(hex: Color, alphaDigits: string): Color | string {
  return typeof hex === 'string' && hex.startsWith('#') ? expandShortHex(hex).padEnd(9, alphaDigits) : hex;
}

function getLuminance(hex: unknown): number {
  const [red, green, blue] = parseRgbChannels(hex).map((channel) => {
    const fraction = channel / 255;
    return fraction <= 0.04045 ? fraction / 12.92 : ((fraction + 0.055) / 1.055) ** 2.4;
  }) as [number, number, number];
  return 0.2126 * red + 0.7152 * green + 0.0722 * blue;
}

/** Returns the WCAG contrast ratio of two hex colours. Text needs at least 4.5. */
export function getContrast(first?: string, second?: string): number {
  const [light, dark] = [getLuminance(first), getLuminance(second)].sort((a, b) => b - a) as [number, number];
  return (light + 0.05) / (dark + 0.05);
}

/** Mixes two hex colours. `share` is the proportion of the second colour, from 0 to 1. */
export function mixColors(color: string, targetColor: string, share: number): string {
  const targetChannels = parseRgbChannels(targetColor);
  const mixedChannels = parseRgbChannels(color).map((channel, index) =>
    Math.round(channel + ((targetChannels[index] ?? 0) - channel) * share),
  );
  return `#${mixedChannels.map((channel) => channel.toString(16).padStart(2, '0')).join('')}`;
}
