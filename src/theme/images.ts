import { __CONF__ } from '@/core/config';
import { btoa } from '@/helpers/utils';
import { splashPicture } from './splash';
import { type ColorPath, color } from './theme-const';

export type Picture = { uri: string; width: number; height: number };

/**
 * Returns a theme colour for SVG markup. Returns "none" for any value that does not look like a colour, so
 * that the value cannot break the markup.
 */
function getSvgColor(path: ColorPath): string {
  const value = color(path) ?? '';
  return /^[\w#(),.%\s-]+$/.test(value) ? value : 'none';
}

const LINE_ATTRIBUTES = 'fill="none" stroke-linecap="round" stroke-linejoin="round"';

const drawShoppingBag = (x: number, y: number, scale: number) =>
  `<g transform="translate(${x} ${y}) scale(${scale})" ${LINE_ATTRIBUTES} stroke="${getSvgColor('line')}" stroke-width="2.5">
    <path d="M6 24h52l4 44a5 5 0 0 1-5 5H7a5 5 0 0 1-5-5z"/><path d="M19 33V17a13 13 0 0 1 26 0v16"/>
  </g>`;

const drawSwipeGesture = (isMirrored: boolean) =>
  `<g ${LINE_ATTRIBUTES} stroke="${getSvgColor('textInverse')}" stroke-width="2.5"${isMirrored ? ' transform="matrix(-1 0 0 1 120 0)"' : ''}>
    <rect x="34" y="8" width="50" height="68" rx="6" opacity=".45"/>
    <rect x="46" y="8" width="50" height="68" rx="6" transform="rotate(10 71 76)"/>
    <path d="M10 96h96M94 84l12 12-12 12"/>
  </g>`;

const drawRadioButton = (content: string) =>
  `<circle cx="9" cy="9" r="8.25" fill="none" stroke-width="1.5" stroke="${getSvgColor('input.default.border')}"/>${content}`;

const drawings = {
  /**
   * Must match the native splash screen (assets/splash.png) and the splash screen that browsers show before
   * the scripts have loaded (tools/first-page.mjs).
   */
  appinitSplash: [430, 932, () => splashPicture(__CONF__)],
  splashBackgroundBlur: [
    430,
    932,
    () =>
      `<defs><linearGradient id="a" x2="0.4" y2="1"><stop stop-color="${getSvgColor('gray700')}"/><stop offset="1" stop-color="${getSvgColor('dark')}"/></linearGradient>
      <radialGradient id="b"><stop stop-color="${getSvgColor('primary')}" stop-opacity=".35"/><stop offset="1" stop-color="${getSvgColor('primary')}" stop-opacity="0"/></radialGradient></defs>
      <rect width="430" height="932" fill="url(#a)"/><circle cx="370" cy="180" r="300" fill="url(#b)"/>`,
  ],
  missingImage: [
    140,
    140,
    () => `<rect width="140" height="140" fill="${getSvgColor('light')}"/>${drawShoppingBag(38, 29, 1)}`,
  ],
  missingImageLarge: [
    600,
    600,
    () => `<rect width="600" height="600" fill="${getSvgColor('light')}"/>${drawShoppingBag(204, 186, 3)}`,
  ],
  iconRadioOn: [
    18,
    18,
    () => drawRadioButton(`<circle cx="9" cy="9" r="6" fill="${getSvgColor('input.default.fill')}"/>`),
  ],
  iconRadioOff: [18, 18, () => drawRadioButton('')],
  iconReturnOrderNumber: [
    36,
    10,
    () =>
      `<path ${LINE_ATTRIBUTES} stroke="${getSvgColor('bottomSheet.body.title')}" stroke-width="1.2" d="M1 9V1l5 8V1M9.5 2.5a1.5 1.5 0 1 0 0 3a1.5 1.5 0 1 0 0-3M8 8h3M15.5 3L17.5 1v8M21.5 2.5C22 .5 26 .5 26 3c0 2-4.5 4-4.5 6H26M30 1h4.5L32 4c3.5 0 3.5 5 0 5-1 0-1.8-.4-2.3-1.2"/>`,
  ],
  iconPackProduct: [
    39,
    30,
    () =>
      `<path ${LINE_ATTRIBUTES} stroke="${getSvgColor('bottomSheet.body.title')}" stroke-width="1.5" d="M6 14v13.5h27V14M6 14h27M6 14L1.5 19M33 14l4.5 5M19.5 2v8M16 7l3.5 3.5L23 7M16 20h7"/>`,
  ],
  iconSwipeGuideLeft: [120, 112, () => drawSwipeGesture(true)],
  iconSwipeGuideRight: [120, 112, () => drawSwipeGesture(false)],
} as const satisfies Record<string, readonly [width: number, height: number, draw: () => string]>;

export type ImageName = keyof typeof drawings;

const cachedPictures = new Map<string, Picture>();

function getPicture([width, height, draw]: (typeof drawings)[ImageName]): Picture {
  const markup = `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}">${draw()}</svg>`;
  // Return the same object each time, because image views reload the picture if their source object changes.
  let cachedPicture = cachedPictures.get(markup);
  if (!cachedPicture) {
    cachedPicture = { uri: `data:image/svg+xml;base64,${btoa(markup)}`, width, height };
    cachedPictures.set(markup, cachedPicture);
  }
  return cachedPicture;
}

/**
 * The built-in pictures in the theme's colours. They are SVGs, so show them with the app's own image
 * components. `background` is always undefined, because there is no built-in background picture.
 */
export const Images = Object.defineProperties(
  {},
  Object.fromEntries(
    Object.entries(drawings).map(([name, entry]) => [
      name,
      { enumerable: true, get: () => getPicture(entry) },
    ]),
  ),
) as Readonly<Record<ImageName, Picture> & { background?: undefined }>;
