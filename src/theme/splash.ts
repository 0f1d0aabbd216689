import { getContrastColor } from './color-functions';
import { getFittingFontSize, WORDMARK } from './wordmark';

interface SplashSettings {
  readonly APP_NAME: string;
  readonly SPLASH_BACKGROUND_COLOR: string;
}

/** Pictures are encoded as Base64, which takes Latin letters only. */
const encode = (text: string) => text.replace(/[^\w .,'-]/gu, (sign) => `&#${sign.codePointAt(0)};`);

/**
 * What every start shows first, as SVG of 430 by 932: the wordmark, or the name of a brand that has drawn none. The
 * browser's page gets it when it is bundled, so this file may not import the configuration.
 */
export function splashPicture(settings: SplashSettings): string {
  const { APP_NAME: name, SPLASH_BACKGROUND_COLOR: background } = settings;
  return `<rect width="430" height="932" fill="${background}"/>${
    name === WORDMARK.name
      ? `<path transform="translate(117.5 447.8) scale(1.3)" fill="none" stroke="${WORDMARK.color}" stroke-width="${WORDMARK.strokeWidth}" stroke-linejoin="bevel" d="${WORDMARK.path}"/>`
      : `<text x="215" y="480" text-anchor="middle" font-family="sans-serif" font-size="${getFittingFontSize(name, 420, 44)}" fill="${getContrastColor(background)}">${encode(name)}</text>`
  }`;
}
