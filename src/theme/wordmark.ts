/**
 * The brand's name and its initials as SVG paths, for the logos and the splash picture. They are shown while the build's
 * `APP_NAME` is this name. Any other name is written as text.
 */
export const WORDMARK = {
  name: 'Lanvoy',
  /** For the splash, which is shown before the shop's theme is known. */
  color: '#9a3b26',
  width: 150,
  height: 28,
  strokeWidth: 2.6,
  path: 'M8 3v22h13M25 25L35 3l10 22M52 25V3l16 22V3M74 3l10 22L94 3M109 3.5a10.5 10.5 0 1 0 0 21a10.5 10.5 0 1 0 0-21M124 3l9 12 9-12M133 15v10',
  /** In a circle of 80 by 80. */
  initials: 'M27 23v34h13M39 57l10-34 10 34',
};

/** The largest font size up to this one at which a name fits into the width. Chinese characters are the widest. */
export function getFittingFontSize(name: string, width: number, largest: number) {
  const widths = [...name].map((sign): number => (sign > '\u2e80' ? 1 : 0.7));
  return Math.min(largest, Math.round(width / widths.reduce((sum, one) => sum + one, 0)));
}
