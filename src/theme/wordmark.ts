/**
 * The brand's name and initials as SVG paths, for the logos and the splash picture. They are only used if
 * `name` matches the `APP_NAME` in the build settings. Any other name is shown as text.
 */
export const WORDMARK = {
  name: 'Lanvoy',
  /** The colour on the splash picture, which appears before the shop's theme has loaded. */
  color: '#9a3b26',
  width: 150,
  height: 28,
  strokeWidth: 2.6,
  path: 'M8 3v22h13M25 25L35 3l10 22M52 25V3l16 22V3M74 3l10 22L94 3M109 3.5a10.5 10.5 0 1 0 0 21a10.5 10.5 0 1 0 0-21M124 3l9 12 9-12M133 15v10',
  /** The initials as an SVG path, for a circle with a diameter of 80. */
  initials: 'M27 23v34h13M39 57l10-34 10 34',
};

/**
 * Estimates the largest font size, up to `maxSize`, at which the name fits into the width. Chinese characters
 * count as wider than all others.
 */
export function getFittingFontSize(name: string, width: number, maxSize: number) {
  const characterWidths = [...name].map((character): number => (character > '\u2e80' ? 1 : 0.7));
  return Math.min(
    maxSize,
    Math.round(width / characterWidths.reduce((sum, characterWidth) => sum + characterWidth, 0)),
  );
}
