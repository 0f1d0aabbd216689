import type { ColorOption } from '@/core/records';
import { btoa } from '@/helpers/utils';

/** The colour of swatches whose colour option has no valid colour value. */
export const FALLBACK_SWATCH_COLOR = '#d1d3d4';

const isColor = (value?: string | null): value is string => /^#[\da-f]{6}$/i.test(value ?? '');
const isNearlyWhite = (color: string) => /^#(f[a-f]){3}$/i.test(color);

export const getSwatchColor = (hexValue?: string | null) =>
  isColor(hexValue) ? hexValue : FALLBACK_SWATCH_COLOR;

/**
 * Returns a data URL with an SVG in the given colour. `getSwatchColor` validates the colour, because it
 * becomes part of the markup.
 */
function createSwatchDataUrl(hexValue?: string | null) {
  const color = getSwatchColor(hexValue);
  const stroke = isNearlyWhite(color) ? "stroke='#d7d7d7' stroke-width='1'" : "stroke='none'";
  const markup =
    "<svg xmlns='http://www.w3.org/2000/svg' viewBox='0 0 48 52' preserveAspectRatio='none'>" +
    `<rect width='48' height='52' fill='${color}' ${stroke}/></svg>`;
  // Encode the SVG as Base64, because Android decodes every data URL as Base64.
  return `data:image/svg+xml;base64,${btoa(markup)}`;
}

/** Returns the URL of a colour option's swatch image, or a data URL in its colour if there is no image. */
export const getSwatchUrl = ({ swatch, hexValue }: ColorOption) =>
  swatch?.versions?.mobileThumbPortrait ||
  swatch?.versions?.mobileThumbSquare ||
  createSwatchDataUrl(hexValue);
