import type { Drawing } from './clothing';
import { drawTeapot } from './home';
import { createTones } from './tones';

const repeatInCircle = (count: number, draw: (angle: number, index: number) => string) =>
  Array.from({ length: count }, (_, index) => draw((360 / count) * index, index)).join('');

/** Draws a bowl or plate from above, with its contents. */
const drawDish = (rimColour: string, insideColour: string, contents: string, radius = 146) => `
  <circle cx="200" cy="200" r="${radius}" fill="${rimColour}"/><circle cx="200" cy="200" r="${radius}" fill="none" stroke="#2a1a10" stroke-opacity=".12" stroke-width="4"/>
  <circle cx="200" cy="200" r="${radius - 22}" fill="${insideColour}"/><circle cx="204" cy="207" r="${radius - 26}" fill="#2a1a10" opacity=".07"/>${contents}`;

const drawSpringOnion = (x: number, y: number) =>
  `<circle cx="${x}" cy="${y}" r="7" fill="none" stroke="#7fa650" stroke-width="5"/>`;

const drawLeaf = (x: number, y: number, angle: number, size = 1, colour = '#5d8a4a') =>
  `<g transform="translate(${x} ${y}) rotate(${angle}) scale(${size})"><path d="M0 0c26-16 26-50 0-78-26 28-26 62 0 78Z" fill="${colour}"/><path d="M0-4v-62" stroke="#dfe8cf" stroke-width="3" opacity=".7"/></g>`;

const drawEgg = (x: number, y: number, angle = 0) =>
  `<g transform="translate(${x} ${y}) rotate(${angle})"><ellipse rx="36" ry="28" fill="#fffaf0"/><ellipse cx="3" cy="1" rx="18" ry="17" fill="#f0a030"/><ellipse cx="-2" cy="-4" rx="7" ry="5" fill="#ffd27a"/></g>`;

const drawNoodles: Drawing = () =>
  drawDish(
    '#3d5a80',
    '#e2b071',
    `<g fill="none" stroke="#f7dfa4" stroke-width="9" stroke-linecap="round">${[0, 1, 2, 3, 4, 5, 6]
      .map(
        (i) =>
          `<path d="M${112 + i * 6} ${176 + i * 17}c36-${26 - i * 2} 60 ${24 - i} 96 0s56-20 ${74 - i * 9}-8"/>`,
      )
      .join('')}</g>
    <g fill="none" stroke="#cf9448" stroke-width="2" opacity=".6">${[0, 1, 2, 3, 4, 5]
      .map(
        (i) =>
          `<path d="M${114 + i * 6} ${185 + i * 17}c36-${26 - i * 2} 60 ${24 - i} 96 0s56-20 ${70 - i * 9}-8"/>`,
      )
      .join('')}</g>
    ${drawLeaf(136, 172, -28)}${drawLeaf(160, 150, 6, 0.9, '#79a35c')}${drawEgg(234, 128, 20)}${drawEgg(270, 182, 60)}
    <g transform="translate(236 262) rotate(-18)"><rect x="-44" y="-26" width="88" height="24" rx="10" fill="#b5654a"/><path d="M-40-14h80" stroke="#f0c6ae" stroke-width="6"/><rect x="-40" y="2" width="88" height="24" rx="10" fill="#a6573d"/><path d="M-34 14h76" stroke="#f0c6ae" stroke-width="6"/></g>
    ${drawSpringOnion(150, 224)}${drawSpringOnion(176, 206)}${drawSpringOnion(142, 256)}${drawSpringOnion(190, 286)}${drawSpringOnion(206, 228)}`,
  );

const drawCurry: Drawing = () =>
  drawDish(
    '#fbf6ee',
    '#f3ebdd',
    `<path d="M200 82a118 118 0 0 1 78 206c-30-6-28-46-50-70-26-28-58-30-60-72-2-32 12-52 32-64Z" fill="#b8682a"/>
    <path d="M214 92c50 8 92 50 94 106-10-50-46-86-94-106Z" fill="#e0a05a" opacity=".6"/>
    <path d="M92 186c-2-40 40-74 70-56 12 40 44 46 66 70 18 22 14 54 34 76-34 36-92 44-130 8-26-22-40-60-40-98Z" fill="#fffdf8"/>
    <g fill="#e9e0cf">${repeatInCircle(22, (angle, i) => `<ellipse cx="${160 + (i % 4) * 12}" cy="${190 + (i % 5) * 14}" rx="6" ry="3" transform="rotate(${angle} 172 222)"/>`)}</g>
    <g><ellipse cx="232" cy="140" rx="20" ry="16" fill="#e5823a"/><ellipse cx="274" cy="176" rx="18" ry="15" fill="#e5823a"/><ellipse cx="262" cy="232" rx="19" ry="14" fill="#e5823a"/><path d="M206 118l26 4-4 26-26-4Z" fill="#e9c47e"/><path d="M242 186l28 4-4 26-28-4Z" fill="#e9c47e"/></g>
    ${drawLeaf(150, 168, -20, 0.5, '#5d8a4a')}${drawLeaf(166, 170, 30, 0.5, '#79a35c')}`,
  );

const drawSoup: Drawing = () =>
  drawDish(
    '#9a3b26',
    '#e5823a',
    `<path d="M132 200c10-50 90-70 124-26 24 34 0 76-44 74-32-2-46-36-22-54 18-12 36 4 26 18" fill="none" stroke="#fff1da" stroke-width="10" stroke-linecap="round"/>
    <g fill="#d39a55" stroke="#a86f2f" stroke-width="3"><rect x="138" y="240" width="26" height="26" rx="4" transform="rotate(16 150 252)"/><rect x="246" y="226" width="26" height="26" rx="4" transform="rotate(-20 258 238)"/><rect x="214" y="268" width="24" height="24" rx="4" transform="rotate(8 226 280)"/></g>
    ${drawLeaf(168, 152, -30, 0.45)}${drawLeaf(182, 150, 16, 0.45, '#79a35c')}<g fill="#5b3a1a">${repeatInCircle(9, (angle) => `<circle cx="200" cy="112" r="3" transform="rotate(${angle + 12} 200 200)"/>`)}</g>`,
  );

const drawBrunch: Drawing = () =>
  drawDish(
    '#fbf6ee',
    '#f6f0e5',
    `<g transform="rotate(-14 150 190)"><path d="M96 140c-14-30 30-40 56-34 30-8 66 6 54 36v76c0 10-6 14-14 14h-82c-10 0-14-6-14-14Z" fill="#b5793c"/><path d="M106 142c-10-20 22-28 46-24 26-6 54 4 44 24v72c0 6-4 8-8 8h-74c-6 0-8-2-8-8Z" fill="#f0cd92"/><path d="M112 150c20-14 60-14 78 0 6 20-6 56-14 60-20 8-44 6-58-4-8-14-10-40-6-56Z" fill="#8fae5a"/></g>
    <g transform="translate(176 196)"><path d="M-58-8c-8-32 30-46 54-36 26-18 64 2 56 32 18 26-8 52-32 46-20 18-54 10-58-10-18-2-26-18-20-32Z" fill="#fffdf6"/><circle cx="0" cy="-2" r="22" fill="#f0a030"/><circle cx="-7" cy="-9" r="7" fill="#ffd27a"/></g>
    <g fill="#c9432f"><circle cx="266" cy="142" r="21"/><circle cx="292" cy="182" r="20"/><circle cx="258" cy="184" r="18"/></g><g fill="#f2a08e" opacity=".8"><circle cx="259" cy="135" r="6"/><circle cx="285" cy="175" r="6"/></g>
    ${drawLeaf(230, 296, -70, 0.9)}${drawLeaf(228, 300, -30, 0.9, '#79a35c')}${drawLeaf(234, 302, 12, 0.9)}${drawLeaf(240, 302, 52, 0.8, '#79a35c')}`,
  );

const drawGreens: Drawing = () =>
  drawDish(
    '#a9d3bf',
    '#f6f0e5',
    `${[-64, -34, -6, 22, 50].map((angle, i) => drawLeaf(196 + i * 3, 292, angle, 1.9, i % 2 ? '#79a35c' : '#4f7d45')).join('')}
    <g stroke="#e6efd6" stroke-width="12" stroke-linecap="round"><path d="M176 290l26-62M204 296l6-70M232 290l-14-62"/></g><g fill="#f3e3b4">${repeatInCircle(7, (angle) => `<circle cx="200" cy="150" r="5" transform="rotate(${angle} 206 206)"/>`)}</g>`,
  );

const drawDumplings: Drawing = () =>
  drawDish(
    '#b98a55',
    '#e8cfa2',
    [
      [150, 156],
      [250, 156],
      [150, 250],
      [250, 250],
      [200, 203],
    ]
      .map(
        ([x, y]) =>
          `<g transform="translate(${x} ${y})"><circle r="40" fill="#fffaf0"/><circle r="40" fill="none" stroke="#dcc9a6" stroke-width="3"/><g stroke="#d9c5a0" stroke-width="4" stroke-linecap="round">${repeatInCircle(9, (angle) => `<path d="M0-10v-20" transform="rotate(${angle})"/>`)}</g><circle r="7" fill="#e5823a"/></g>`,
      )
      .join(''),
  );

/** Creates a drawing of a grilled steak. The slices in front of the steak show the colour of its centre. */
const createSteakDrawing =
  (centreColour: string): Drawing =>
  () =>
    drawDish(
      '#fbf6ee',
      '#f6f0e5',
      `${drawLeaf(270, 146, 30, 0.8)}${drawLeaf(274, 150, 66, 0.8, '#79a35c')}
      <g transform="rotate(-24 170 170)"><path d="M88 176c-8-56 42-88 102-82 50 6 82 32 80 70-4 46-46 70-98 70-46 0-78-22-84-58Z" fill="#e3b98c"/>
      <path d="M97 174c-6-48 38-76 92-70 44 4 74 26 72 58-4 38-42 62-90 62-42 0-70-20-74-50Z" fill="#7c4529"/>
      <path d="M124 134l30 82M156 112l42 108M194 108l36 96" stroke="#41200f" stroke-width="10" stroke-linecap="round"/></g>
      ${[0, 1, 2]
        .map(
          (i) =>
            `<g transform="translate(${176 + i * 42} ${278 - i * 24}) rotate(-28)"><ellipse rx="28" ry="40" fill="#7c4529"/><ellipse cx="2" rx="20" ry="31" fill="${centreColour}"/></g>`,
        )
        .join('')}`,
    );

const drawScones: Drawing = () =>
  drawDish(
    '#a9d3bf',
    '#f6f0e5',
    `${[
      [156, 154],
      [158, 250],
    ]
      .map(
        ([x, y]) =>
          `<g transform="translate(${x} ${y})"><circle r="48" fill="#b9793a"/><circle r="43" fill="#e0a85f"/><path d="M-26-14c14-16 36-18 50-6M-20 16c12 8 28 8 40-2" fill="none" stroke="#f4d197" stroke-width="7" stroke-linecap="round"/></g>`,
      )
      .join('')}
    <circle cx="254" cy="172" r="42" fill="#ffffff"/><circle cx="254" cy="172" r="42" fill="none" stroke="#dcd2c2" stroke-width="3"/><circle cx="254" cy="172" r="33" fill="#b3262c"/><path d="M234 164c8-12 24-14 34-6" fill="none" stroke="#e4757a" stroke-width="6" stroke-linecap="round"/>
    <path d="M218 262c-8-28 22-42 38-30 24-10 44 12 32 30 4 26-58 28-70 0Z" fill="#fffdf8" stroke="#e6ddcf" stroke-width="3"/>`,
  );

const drawLemon: Drawing = () =>
  drawDish(
    '#3d5a80',
    '#dfe6ea',
    [
      [168, 158],
      [240, 190],
      [174, 244],
    ]
      .map(
        ([x, y], index) =>
          `<g transform="translate(${x} ${y}) rotate(${index * 20})"><circle r="46" fill="#f2c94c"/><circle r="39" fill="#fdf6da"/>${repeatInCircle(8, (angle) => `<path d="M0-5-11-31c6-5 16-5 22 0Z" fill="#f6d96b" transform="rotate(${angle})"/>`)}</g>`,
      )
      .join(''),
  );

const drawCake: Drawing = () => `
  <ellipse cx="200" cy="318" rx="150" ry="30" fill="#fbf6ee"/><ellipse cx="200" cy="314" rx="112" ry="18" fill="#e6ddcf"/>
  <path d="M92 168 290 128c22 12 26 26 26 40v128L92 304Z" fill="#f3d9a8"/>
  <path d="M92 168h224v18H92Z" fill="#fff3e4"/><path d="M92 214h224v20H92Z" fill="#e9857a"/><path d="M92 260h224v16H92Z" fill="#fff3e4"/>
  <path d="M92 168 290 128c22 12 26 26 26 40Z" fill="#fffaf2"/>
  <path d="M92 168h224c0 14-14 16-20 6-4 24-26 20-28 0-6 14-22 14-26 0-2 30-28 26-30 0-6 12-22 12-26 0-2 20-24 20-28 0-6 12-20 12-24 0-4 22-24 18-28 0-6 10-14 6-14-6Z" fill="#fffaf2"/>
  <g transform="translate(224 118)"><path d="M-30 4c-2-26 62-26 60 0-2 24-18 40-30 44-12-4-28-20-30-44Z" fill="#c9322b"/><g fill="#f7c9a0"><circle cx="-12" cy="10" r="2.5"/><circle cx="6" cy="6" r="2.5"/><circle cx="-2" cy="24" r="2.5"/><circle cx="15" cy="17" r="2.5"/></g><path d="M-22-12c10 4 14-4 22-12 8 8 12 16 22 12-4 14-16 12-22 8-6 4-18 6-22-8Z" fill="#5d8a4a"/></g>`;

const drawTea: Drawing = () => `
  <ellipse cx="196" cy="316" rx="140" ry="26" fill="#fbf6ee"/><ellipse cx="196" cy="312" rx="92" ry="14" fill="#e2d8c8"/>
  <path d="M276 184c52-6 52 66-16 74" fill="none" stroke="#e6ddcf" stroke-width="16"/>
  <path d="M108 158h176c0 84-26 148-88 148s-88-64-88-148Z" fill="#fbf6ee"/><path d="M108 158h34c4 66 16 116 40 146-50-8-74-68-74-146Z" fill="#ffffff"/>
  <ellipse cx="196" cy="158" rx="88" ry="24" fill="#f3ebdd"/><ellipse cx="196" cy="161" rx="76" ry="18" fill="#b8682a"/><ellipse cx="182" cy="157" rx="34" ry="7" fill="#d99149"/>
  <path d="M214 166c20-20 40-16 46-8-12 12-30 16-46 8Z" fill="#5d8a4a"/>
  <path d="M150 168c-4 30 8 46 4 74" fill="none" stroke="#c9b99e" stroke-width="3"/><rect x="138" y="240" width="32" height="34" rx="4" fill="#9a3b26"/>
  <g fill="none" stroke="#ffffff" stroke-width="7" stroke-linecap="round" opacity=".8"><path d="M170 120c-12-16 12-28 0-48M200 112c-12-16 12-28 0-50M230 120c-12-16 12-28 0-48"/></g>`;

const iceCubes =
  '<g fill="#ffffff" opacity=".55"><rect x="152" y="152" width="38" height="38" rx="7" transform="rotate(14 170 170)"/><rect x="206" y="162" width="36" height="36" rx="7" transform="rotate(-12 224 180)"/><rect x="168" y="204" width="34" height="34" rx="7" transform="rotate(-20 184 220)"/></g>';

const createGlassDrawing =
  (drink: string, top: string, extra: string): Drawing =>
  () =>
    `
  <path d="M126 96h148l-16 220c-1 12-8 18-20 18h-76c-12 0-19-6-20-18Z" fill="#ffffff" opacity=".75"/>
  <path d="M134 142h132l-12 172c-1 8-6 12-14 12h-80c-8 0-13-4-14-12Z" fill="${drink}"/><ellipse cx="200" cy="142" rx="66" ry="10" fill="${top}"/>
  ${extra}<path d="M142 108l12 200" stroke="#ffffff" stroke-width="7" stroke-linecap="round" opacity=".7"/>`;

const drawIcedTea = createGlassDrawing(
  '#c47a35',
  '#dc9a58',
  `${iceCubes}<path d="M232 60l-22 250" stroke="#9a3b26" stroke-width="9" stroke-linecap="round"/><circle cx="272" cy="108" r="38" fill="#f2c94c"/><circle cx="272" cy="108" r="31" fill="#fbe9a6"/><g stroke="#f2c94c" stroke-width="4"><path d="M272 78v60M246 93l52 30M246 123l52-30"/></g>`,
);

const drawJuice = createGlassDrawing(
  '#ef9036',
  '#f7b267',
  `${iceCubes}<path d="M232 60l-22 250" stroke="#2f7f7a" stroke-width="9" stroke-linecap="round"/><path d="M236 102a42 42 0 0 1 78 28Z" fill="#ef9036"/><path d="M246 105a32 32 0 0 1 58 21Z" fill="#fbd2a0"/>`,
);

const drawMilk = createGlassDrawing('#fdf8ee', '#ffffff', '');

const drawCoffee: Drawing = () =>
  drawDish(
    '#fbf6ee',
    '#e6ddcf',
    `<path d="M276 180h70c12 0 12 40 0 40h-70Z" fill="#ffffff" stroke="#dcd2c2" stroke-width="3"/><circle cx="200" cy="200" r="92" fill="#ffffff"/><circle cx="200" cy="200" r="92" fill="none" stroke="#dcd2c2" stroke-width="3"/><circle cx="200" cy="200" r="78" fill="#7a4a28"/><circle cx="200" cy="200" r="70" fill="#b57a45"/>
    <path d="M200 250c-46-30-56-58-40-74 14-14 32-6 40 10 8-16 26-24 40-10 16 16 6 44-40 74Z" fill="#f8e6cc"/><path d="M200 232c-26-18-32-36-22-46 8-8 18-2 22 8 4-10 14-16 22-8 10 10 4 28-22 46Z" fill="#b57a45"/>`,
  );

const scaleDrawing =
  (drawing: Drawing, x: number, y: number, size: number): Drawing =>
  (tones) =>
    `<g transform="translate(${x} ${y}) scale(${size})">${drawing(tones)}</g>`;

const drawSetLunch: Drawing = (tones) => `
  <rect x="26" y="52" width="348" height="296" rx="26" fill="#8a5a38"/><rect x="38" y="64" width="324" height="272" rx="18" fill="#a87448"/>
  <g stroke="#8a5a38" stroke-width="2" opacity=".4"><path d="M40 118h320M40 172h320M40 226h320M40 280h320"/></g>
  ${scaleDrawing(drawCurry, 28, 92, 0.54)(tones)}${scaleDrawing(drawGreens, 224, 58, 0.33)(tones)}${scaleDrawing(drawCoffee, 226, 196, 0.34)(tones)}
  <g stroke="#f3e3c4" stroke-width="6" stroke-linecap="round"><path d="M60 318h150M62 304h150"/></g>`;

const drawWhiteTeapot: Drawing = () => drawTeapot(createTones('#f3ebdd'));

const drawPotOfTea: Drawing = (tones) =>
  scaleDrawing(drawWhiteTeapot, -28, 16, 0.82)(tones) + scaleDrawing(drawTea, 200, 156, 0.48)(tones);

const drawTeaSet: Drawing = (tones) =>
  scaleDrawing(drawWhiteTeapot, 62, 2, 0.76)(tones) +
  scaleDrawing(drawTea, -2, 172, 0.48)(tones) +
  scaleDrawing(drawCake, 196, 164, 0.5)(tones);

/** Drawings of food and drinks. Their colours are fixed, unlike those of other products. */
export const foodDrawings: Record<string, Drawing> = {
  noodles: drawNoodles,
  curry: drawCurry,
  soup: drawSoup,
  brunch: drawBrunch,
  greens: drawGreens,
  dumplings: drawDumplings,
  steak: createSteakDrawing('#d46a5c'),
  welldonesteak: createSteakDrawing('#a5704c'),
  scones: drawScones,
  lemon: drawLemon,
  cake: drawCake,
  tea: drawTea,
  potoftea: drawPotOfTea,
  teaset: drawTeaSet,
  icedtea: drawIcedTea,
  juice: drawJuice,
  milk: drawMilk,
  coffee: drawCoffee,
  setlunch: drawSetLunch,
};
