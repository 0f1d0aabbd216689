/** The brand's name as an SVG path, for the logos and the splash picture. */
export const WORDMARK = {
  name: 'Lanvoy',
  /** For the splash, which is shown before the shop's theme is known. */
  color: '#9a3b26',
  width: 150,
  height: 28,
  strokeWidth: 2.6,
  path: 'M8 3v22h13M25 25L35 3l10 22M52 25V3l16 22V3M74 3l10 22L94 3M109 3.5a10.5 10.5 0 1 0 0 21a10.5 10.5 0 1 0 0-21M124 3l9 12 9-12M133 15v10',
};
