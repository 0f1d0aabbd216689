import { colourOf } from '../seed/taxonomy';
import { food } from './food';
import { flat, standing } from './home';
import { drawPoster } from './posters';
import { scenes } from './scenes';
import { mix, tonesOf } from './tones';
import { wear } from './wear';

const definitions = `<defs>
  <radialGradient id="glow"><stop stop-color="#ffe9b0" stop-opacity=".95"/><stop offset="1" stop-color="#ffe9b0" stop-opacity="0"/></radialGradient>
  <filter id="shadow" color-interpolation-filters="sRGB" x="-8%" y="-8%" width="118%" height="122%"><feDropShadow dx="5" dy="11" stdDeviation="8" flood-color="#3a2415" flood-opacity=".28"/></filter>
</defs>`;

const wrap = (height: number, body: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 400 ${height}">${definitions}${body}</svg>`;

const foodGrounds = ['#efe3d2', '#dfe5d8', '#f1ddd0', '#e4e0d8'];

/**
 * Draws "shirt-indigo": a thing in one of the shop's colours. A number behind it gives another view:
 * 2 is a close look, 3 shows it at home. Everything else is a scene by name.
 */
export function drawPicture(name: string): string | undefined {
  const scene = scenes[name] ?? drawPoster(name);
  if (scene) return wrap(scene.height, scene.body);

  const [thing = '', ...rest] = name.split('-');
  const view = Number(rest.at(-1)) || 1;
  const colour = colourOf(rest[0] ?? '')?.hexValue.toLowerCase();
  if (thing === 'swatch' && colour) return wrap(400, swatch(colour));

  const draw = wear[thing] ?? standing[thing] ?? flat[thing] ?? food[thing];
  if (!draw || !(colour || food[thing])) return undefined;
  const tones = colour ? tonesOf(colour) : tonesOf('#b98a55', foodGrounds[thing.length % foodGrounds.length]);
  const ground = view === 2 ? mix(tones.ground, '#ffffff', 0.35) : tones.ground;
  const place = ['', 'translate(-150 -120) scale(1.75)', 'translate(56 56) scale(.72)'][view - 1] ?? '';
  const surface = thing in standing || view === 3;
  return wrap(
    400,
    `<rect width="400" height="400" fill="${ground}"/>
    ${view === 3 ? `<path d="M60 400V190a140 140 0 0 1 280 0v210Z" fill="${mix(ground, '#ffffff', 0.4)}"/>` : ''}
    ${surface && view !== 2 ? `<rect y="${view === 3 ? 292 : 316}" width="400" height="110" fill="${mix(ground, '#8a5a38', 0.24)}"/>` : ''}
    <g filter="url(#shadow)" transform="${place}">${draw(tones)}</g>`,
  );
}

const swatch = (colour: string) =>
  `<rect width="400" height="400" fill="${colour}"/><g stroke="${mix(colour, '#2a1a10', 0.2)}" stroke-width="6" opacity=".35">${Array.from(
    { length: 20 },
    (_, i) => `<path d="M0 ${i * 20 + 10}h400"/><path d="M${i * 20 + 10} 0v400" opacity=".5"/>`,
  ).join(
    '',
  )}</g><rect width="400" height="400" fill="none" stroke="${mix(colour, '#2a1a10', 0.18)}" stroke-width="20"/>`;
