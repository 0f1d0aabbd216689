/*
 * Checks which image a swatch uses, and the SVG that is generated from the hex value when there is
 * no image.
 */
import { getSwatchUrl } from '.';

/**
 * Returns the SVG of a swatch. Decodes the data URL as Base64, as expo-image does on Android
 * (Base64DataFetcher.kt).
 */
const getSwatchSvg = (hexValue?: string | null) => atob(getSwatchUrl({ id: 1, hexValue }).split(',')[1]!);

test('prefers the portrait swatch image to the square image', () => {
  const versions = { mobileThumbSquare: 'square' };
  // The image takes precedence, although a valid hex value is given too.
  expect(getSwatchUrl({ id: 1, hexValue: '#123456', swatch: { versions } })).toBe('square');
  const allVersions = { ...versions, mobileThumbPortrait: 'upright' };
  expect(getSwatchUrl({ id: 1, swatch: { versions: allVersions } })).toBe('upright');
});

// White gets a grey outline, but #f0f0f0 doesn't. Null and text that isn't a hex colour get the
// grey fill #d1d3d4.
test.each([
  ['#1a2b3c', "fill='#1a2b3c' stroke='none'"],
  ['#FFFFFF', "fill='#FFFFFF' stroke='#d7d7d7'"],
  ['#f0f0f0', "fill='#f0f0f0' stroke='none'"],
  ['NO_HEX', "fill='#d1d3d4' stroke='none'"],
  [null, "fill='#d1d3d4'"],
  ["red'/><script>", "fill='#d1d3d4'"],
])('converts the hex value %p into an SVG with %s', (hexValue, attributes) => {
  expect(getSwatchSvg(hexValue)).toContain(attributes);
  // The pattern covers the whole string, so it fails if the hex value adds another element to the
  // SVG.
  expect(getSwatchSvg(hexValue)).toMatch(/^<svg [^<>]*><rect [^<>]*\/><\/svg>$/);
});
