import { swatchUrl } from '.';

/** As phones read a data URL, whatever it says about its encoding (Base64DataFetcher.kt in expo-image). */
const drawn = (hexValue?: string | null) => atob(swatchUrl({ id: 1, hexValue }).split(',')[1]!);

test('a swatch is its picture, upright if there is one', () => {
  const versions = { mobileThumbSquare: 'square' };
  expect(swatchUrl({ id: 1, hexValue: '#123456', swatch: { versions } })).toBe('square');
  const both = { ...versions, mobileThumbPortrait: 'upright' };
  expect(swatchUrl({ id: 1, swatch: { versions: both } })).toBe('upright');
});

test.each([
  ['#1a2b3c', "fill='#1a2b3c' stroke='none'"],
  ['#FFFFFF', "fill='#FFFFFF' stroke='#d7d7d7'"],
  ['#f0f0f0', "fill='#f0f0f0' stroke='none'"],
  ['NO_HEX', "fill='#d1d3d4' stroke='none'"],
  [null, "fill='#d1d3d4'"],
  ["red'/><script>", "fill='#d1d3d4'"],
])('the colour %p is drawn with %s', (hexValue, attributes) => {
  expect(drawn(hexValue)).toContain(attributes);
  expect(drawn(hexValue)).toMatch(/^<svg [^<>]*><rect [^<>]*\/><\/svg>$/);
});
