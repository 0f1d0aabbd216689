import type { ColorOption } from '@/core/records';
import { btoa } from '@/helpers/utils';

/** For colour options without a valid colour value. */
export const UNKNOWN_COLOR = '#d1d3d4';

const isColor = (value?: string | null): value is string => /^#[\da-f]{6}$/i.test(value ?? '');
const isNearlyWhite = (color: string) => /^#(f[a-f]){3}$/i.test(color);

export const swatchColor = (hexValue?: string | null) => (isColor(hexValue) ? hexValue : UNKNOWN_COLOR);

/** An SVG of the colour. The value is validated, because it goes into the markup. */
function plainSwatch(hexValue?: string | null) {
  const color = swatchColor(hexValue);
  const stroke = isNearlyWhite(color) ? "stroke='#d7d7d7' stroke-width='1'" : "stroke='none'";
  const markup =
    "<svg xmlns='http://www.w3.org/2000/svg' viewBox='0 0 48 52' preserveAspectRatio='none'>" +
    `<rect width='48' height='52' fill='${color}' ${stroke}/></svg>`;
  // Android reads every data URL as Base64.
  return `data:image/svg+xml;base64,${btoa(markup)}`;
}

/** The URL of a colour option's swatch image, else a data URL of its colour. */
export const swatchUrl = ({ swatch, hexValue }: ColorOption) =>
  swatch?.versions?.mobileThumbPortrait || swatch?.versions?.mobileThumbSquare || plainSwatch(hexValue);
