import type { ColorOption } from '@/core/records';
import { btoa } from '@/helpers/utils';

/** The swatch colour for colour options without a valid hex value. */
export const FALLBACK_SWATCH_COLOR = '#d1d3d4';

const isHexColor = (value?: string | null): value is string => /^#[\da-f]{6}$/i.test(value ?? '');
const isNearlyWhite = (color: string) => /^#(f[a-f]){3}$/i.test(color);

export const getSwatchColor = (hexValue?: string | null) =>
  isHexColor(hexValue) ? hexValue : FALLBACK_SWATCH_COLOR;

/**
 * Returns an SVG in the given colour as a data URL. Validates the colour first, because it becomes part of
 * the markup.
 */
function createSwatchDataUrl(hexValue?: string | null) {
  const color = getSwatchColor(hexValue);
  const strokeAttributes = isNearlyWhite(color) ? "stroke='#d7d7d7' stroke-width='1'" : "stroke='none'";
  const markup =
    "<svg xmlns='http://www.w3.org/2000/svg' viewBox='0 0 48 52' preserveAspectRatio='none'>" +
    `<rect width='48' height='52' fill='${color}' ${strokeAttributes}/></svg>`;
  // Encode the SVG as Base64, because expo-image decodes every data URL as Base64 on Android.
  return `data:image/svg+xml;base64,${btoa(markup)}`;
}

/**
 * Returns the URL of a colour option's swatch image. If there is none, returns an SVG in the option's colour.
 */
export const getSwatchUrl = ({ swatch, hexValue }: ColorOption) =>
  swatch?.versions?.mobileThumbPortrait ||
  swatch?.versions?.mobileThumbSquare ||
  createSwatchDataUrl(hexValue);
