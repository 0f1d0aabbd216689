export type Hsl = { h: number; s: number; l: number };

function expand(hex: string): string {
  return /^#[0-9a-f]{3}$/i.test(hex) ? `#${[...hex.slice(1)].map((digit) => digit + digit).join('')}` : hex;
}

function channels(hex: unknown): [number, number, number] {
  const digits = typeof hex === 'string' ? expand(hex).replace('#', '') : '';
  // A longer text counts by its last six digits.
  const value = /^[0-9a-f]+$/i.test(digits) ? Number.parseInt(digits.slice(-6), 16) : 0;
  return [(value >> 16) & 255, (value >> 8) & 255, value & 255];
}

function oneDecimal(value: number): number {
  return Number(value.toFixed(1));
}

export function hsla(h: number, s: number, l: number, a = 1): string {
  return `hsla(${Math.min(h, 360)},${Math.min(s, 100)}%,${Math.min(l, 100)}%,${a})`;
}

export function rgba(r: number, g: number, b: number, a: number): string {
  return `rgba(${r},${g},${b},${a})`;
}

/** Anything that is not a hexadecimal colour reads as black. */
export function hexToHsl(hex?: string | null): Hsl {
  const [red, green, blue] = channels(hex).map((channel) => channel / 255) as [number, number, number];
  const max = Math.max(red, green, blue);
  const min = Math.min(red, green, blue);
  const d = max - min;
  const l = (max + min) / 2;
  let sector = 0;
  if (d !== 0) {
    if (max === red) sector = ((green - blue) / d) % 6;
    else if (max === green) sector = (blue - red) / d + 2;
    else sector = (red - green) / d + 4;
  }
  const h = Math.round(sector * 60);
  const s = d === 0 ? 0 : d / (1 - Math.abs(2 * l - 1));
  return { h: h < 0 ? h + 360 : h + 0, s: oneDecimal(s * 100), l: oneDecimal(l * 100) };
}

export function hexToRgba(hex: string | null = '#000000', alpha = 1): string {
  return rgba(...channels(hex), alpha);
}

/** Whether a background is light or dark, to choose a readable foreground. */
export function getColorScheme(hex?: string | null): 'light' | 'dark' {
  return !hex || hexToHsl(hex).l > 50 ? 'light' : 'dark';
}

/** Black, or white on a dark background. A colour that is not hexadecimal counts as light. */
export function getContrastColor(background?: string): 'black' | 'white' {
  return background?.startsWith('#') && getColorScheme(background.slice(0, 7)) === 'dark' ? 'white' : 'black';
}

export function membershipGradientColors(hex?: string | null): [string, string] {
  const { h, s, l } = hexToHsl(hex);
  return [hsla(h, s, l * 0.73), hsla(h, s * 0.8, Math.max(l, 30) * 1.08)];
}

/** A tint of the colour: amount 1 keeps its lightness, 0 is white. */
export function getBgColor(hex: string, amount = 1): string {
  const { h, s, l } = hexToHsl(hex);
  const kept = Math.min(Math.max(amount, 0), 1);
  return hsla(h, s, l + (100 - l - (100 - l) * kept));
}

/** Adds two alpha digits to a hexadecimal colour that has none; any other colour stays as it is. */
export function withAlpha<Color extends string | undefined>(hex: Color, digits: string): Color | string {
  return typeof hex === 'string' && hex.startsWith('#') ? expand(hex).padEnd(9, digits) : hex;
}

function luminance(hex: unknown): number {
  const [red, green, blue] = channels(hex).map((channel) => {
    const share = channel / 255;
    return share <= 0.04045 ? share / 12.92 : ((share + 0.055) / 1.055) ** 2.4;
  }) as [number, number, number];
  return 0.2126 * red + 0.7152 * green + 0.0722 * blue;
}

/** The contrast of two hexadecimal colours as WCAG counts it: texts need 4.5. */
export function contrast(one?: string, other?: string): number {
  const [light, dark] = [luminance(one), luminance(other)].sort((a, b) => b - a) as [number, number];
  return (light + 0.05) / (dark + 0.05);
}

/** The first colour with this share of the second one. */
export function mix(one: string, other: string, share: number): string {
  const target = channels(other);
  const mixed = channels(one).map((channel, index) =>
    Math.round(channel + ((target[index] ?? 0) - channel) * share),
  );
  return `#${mixed.map((channel) => channel.toString(16).padStart(2, '0')).join('')}`;
}
