/*
 * Turns a picture name into a complete SVG document, or into `undefined` if nothing matches.
 * Finished scenes and posters are tried first. Other names are split into product, colour and
 * view, and the product's drawing gets tones made from the colour and is placed on a background
 * that depends on the view.
 */
import { findColour } from '../seed/taxonomy';
import { clothingDrawings } from './clothing';
import { foodDrawings } from './food';
import { flatDrawings, standingDrawings } from './home';
import { drawPoster } from './posters';
import { scenes } from './scenes';
import { createTones, mixColours } from './tones';

/**
 * Drawings and scenes refer to these two ids, so the definitions go into every document. The
 * shadow falls to the right and down, so its filter area is larger on those sides.
 */
const svgDefinitions = `<defs>
  <radialGradient id="glow"><stop stop-color="#ffe9b0" stop-opacity=".95"/><stop offset="1" stop-color="#ffe9b0" stop-opacity="0"/></radialGradient>
  <filter id="shadow" color-interpolation-filters="sRGB" x="-8%" y="-8%" width="118%" height="122%"><feDropShadow dx="5" dy="11" stdDeviation="8" flood-color="#3a2415" flood-opacity=".28"/></filter>
</defs>`;

const createSvg = (height: number, body: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 400 ${height}">${svgDefinitions}${body}</svg>`;

const foodBackgroundColours = ['#efe3d2', '#dfe5d8', '#f1ddd0', '#e4e0d8'];

/**
 * Draws the picture with this name, such as "shirt-indigo" for a product in one of the shop's colours. A
 * number at the end selects another view: "shirt-indigo-2" is a close-up, and "shirt-indigo-3" shows the
 * product at home. All other names belong to scenes and posters.
 */
export function drawPicture(name: string): string | undefined {
  // This lookup must come before the split, because scene names such as "slide-autumn" contain
  // hyphens too.
  const scene = scenes[name] ?? drawPoster(name);
  if (scene) return createSvg(scene.height, scene.body);

  const [productName = '', ...rest] = name.split('-');
  // "shirt-indigo" ends in a word, which gives `NaN` and so view 1. "shirt-indigo-2" gives 2.
  const viewNumber = Number(rest.at(-1)) || 1;
  const colour = findColour(rest[0] ?? '')?.hexValue.toLowerCase();
  if (productName === 'swatch' && colour) return createSvg(400, drawSwatch(colour));

  const drawProduct =
    clothingDrawings[productName] ??
    standingDrawings[productName] ??
    flatDrawings[productName] ??
    foodDrawings[productName];
  // Only food can be drawn without a known colour.
  if (!drawProduct || !(colour || foodDrawings[productName])) return undefined;
  // The length of a food's name picks its background, so it stays the same on every call: "cake"
  // has 4 letters, and 4 % 4 selects the first colour.
  const tones = colour
    ? createTones(colour)
    : createTones('#b98a55', foodBackgroundColours[productName.length % foodBackgroundColours.length]);
  const backgroundColour =
    viewNumber === 2 ? mixColours(tones.background, '#ffffff', 0.35) : tones.background;
  // View 3 keeps the centre in place, as 200 * 0.72 + 56 = 200. View numbers above 3 have no entry
  // and get no transform.
  const transform =
    ['', 'translate(-150 -120) scale(1.75)', 'translate(56 56) scale(.72)'][viewNumber - 1] ?? '';
  const isOnTable = productName in standingDrawings || viewNumber === 3;
  return createSvg(
    400,
    `<rect width="400" height="400" fill="${backgroundColour}"/>
    ${viewNumber === 3 ? `<path d="M60 400V190a140 140 0 0 1 280 0v210Z" fill="${mixColours(backgroundColour, '#ffffff', 0.4)}"/>` : ''}
    ${isOnTable && viewNumber !== 2 ? `<rect y="${viewNumber === 3 ? 292 : 316}" width="400" height="110" fill="${mixColours(backgroundColour, '#8a5a38', 0.24)}"/>` : ''}
    <g filter="url(#shadow)" transform="${transform}">${drawProduct(tones)}</g>`,
  );
}

/**
 * Half of the border lies outside the picture, so 10 of its 20 units show.
 */
const drawSwatch = (colour: string) =>
  `<rect width="400" height="400" fill="${colour}"/><g stroke="${mixColours(colour, '#2a1a10', 0.2)}" stroke-width="6" opacity=".35">${Array.from(
    { length: 20 },
    (_, i) => `<path d="M0 ${i * 20 + 10}h400"/><path d="M${i * 20 + 10} 0v400" opacity=".5"/>`,
  ).join(
    '',
  )}</g><rect width="400" height="400" fill="none" stroke="${mixColours(colour, '#2a1a10', 0.18)}" stroke-width="20"/>`;
