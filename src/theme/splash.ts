import { getContrastColor } from './color-functions';
import { getFittingFontSize, WORDMARK } from './wordmark';

interface SplashSettings {
  readonly APP_NAME: string;
  readonly SPLASH_BACKGROUND_COLOR: string;
}

/**
 * Escapes special and non-Latin characters. The picture is encoded with `btoa`, which only supports Latin-1
 * characters.
 */
const escapeText = (text: string) =>
  text.replace(/[^\w .,'-]/gu, (character) => `&#${character.codePointAt(0)};`);

/**
 * Returns the splash picture as SVG elements for an area of 430 × 932. The picture shows the brand's
 * wordmark, or the app's name as text if the wordmark is for another name. Don't import the app's
 * configuration here, because the web build also runs this file outside the app.
 */
export function splashPicture(settings: SplashSettings): string {
  const { APP_NAME: name, SPLASH_BACKGROUND_COLOR: background } = settings;
  return `<rect width="430" height="932" fill="${background}"/>${
    name === WORDMARK.name
      ? `<path transform="translate(117.5 447.8) scale(1.3)" fill="none" stroke="${WORDMARK.color}" stroke-width="${WORDMARK.strokeWidth}" stroke-linejoin="bevel" d="${WORDMARK.path}"/>`
      : `<text x="215" y="480" text-anchor="middle" font-family="sans-serif" font-size="${getFittingFontSize(name, 420, 44)}" fill="${getContrastColor(background)}">${escapeText(name)}</text>`
  }`;
}
