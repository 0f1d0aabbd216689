const parts = (hex: string) => [1, 3, 5].map((at) => Number.parseInt(hex.slice(at, at + 2), 16));

/** Part of the way from one colour to another. */
export const mix = (from: string, to: string, share: number) => {
  const target = parts(to);
  return `#${parts(from)
    .map((value, index) =>
      Math.round(value + ((target[index] ?? 0) - value) * share)
        .toString(16)
        .padStart(2, '0'),
    )
    .join('')}`;
};

/** 0 for black to 1 for white. */
export const lightness = (hex: string) => {
  const [red = 0, green = 0, blue = 0] = parts(hex);
  return (0.3 * red + 0.59 * green + 0.11 * blue) / 255;
};

/** The shades in which one thing is drawn. */
export interface Tones {
  base: string;
  light: string;
  shade: string;
  dark: string;
  /** Seams, buttons and patterns that must show on the base. */
  line: string;
  /** What lies behind the thing. */
  ground: string;
}

export const tonesOf = (base: string, ground = groundFor(base)): Tones => ({
  base,
  light: mix(base, '#ffffff', 0.28),
  shade: mix(base, '#2a1a10', 0.16),
  dark: mix(base, '#2a1a10', 0.34),
  line: lightness(base) > 0.3 ? mix(base, '#2a1a10', 0.42) : mix(base, '#ffffff', 0.4),
  ground,
});

/** A quiet ground from which the thing stands out. */
function groundFor(base: string) {
  if (lightness(base) > 0.82) return mix(base, '#b99d80', 0.42);
  return mix(mix(base, '#f3ebe0', 0.82), '#ffffff', 0.12);
}
