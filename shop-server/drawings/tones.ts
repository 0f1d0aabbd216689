const parseHex = (hex: string) => [1, 3, 5].map((index) => Number.parseInt(hex.slice(index, index + 2), 16));

/** Mixes two colours. `share` is the proportion of the second colour, from 0 to 1. */
export const mixColours = (from: string, to: string, share: number) => {
  const targetChannels = parseHex(to);
  return `#${parseHex(from)
    .map((value, index) =>
      Math.round(value + ((targetChannels[index] ?? 0) - value) * share)
        .toString(16)
        .padStart(2, '0'),
    )
    .join('')}`;
};

/** Returns the lightness of a colour, from 0 (black) to 1 (white). */
export const getLightness = (hex: string) => {
  const [red = 0, green = 0, blue = 0] = parseHex(hex);
  return (0.3 * red + 0.59 * green + 0.11 * blue) / 255;
};

/** The shades in which a product is drawn. */
export interface Tones {
  base: string;
  light: string;
  shade: string;
  dark: string;
  /** For seams, buttons and patterns, which must stand out from the base colour. */
  line: string;
  background: string;
}

export const createTones = (base: string, background = getBackgroundColour(base)): Tones => ({
  base,
  light: mixColours(base, '#ffffff', 0.28),
  shade: mixColours(base, '#2a1a10', 0.16),
  dark: mixColours(base, '#2a1a10', 0.34),
  line: getLightness(base) > 0.3 ? mixColours(base, '#2a1a10', 0.42) : mixColours(base, '#ffffff', 0.4),
  background,
});

/** Returns a muted background colour that contrasts with the product. */
function getBackgroundColour(base: string) {
  if (getLightness(base) > 0.82) return mixColours(base, '#b99d80', 0.42);
  return mixColours(mixColours(base, '#f3ebe0', 0.82), '#ffffff', 0.12);
}
