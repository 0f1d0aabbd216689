/*
 * Draws home goods and gifts as SVG fragments. A product's function takes a set of colour tones
 * and returns shapes laid out on a square of 400 by 400 units, with no `svg` element around them.
 * Later shapes cover earlier ones, so the order of the markup is the order of depth. Parts that
 * follow the product's colour use the tones, while details such as leaves, flames and ribbons keep
 * fixed colours. The two maps at the end give access by product name, and the choice of map
 * decides whether `drawPicture` adds a table in the ordinary view.
 */
import type { Drawing } from './clothing';

/**
 * The leaf grows from its own origin up to y = -66. SVG applies the transforms from right to left,
 * so the leaf is scaled and turned about its stem end and then moved, which makes `x` and `y` the
 * point where it is attached. A positive angle leans it to the right. At y = 220 with size 2.4 and
 * no turn, the tip is at 220 - 66 * 2.4 = 61.6.
 */
const drawLeaf = (x: number, y: number, angle: number, size: number, colour: string) =>
  `<path transform="translate(${x} ${y}) rotate(${angle}) scale(${size})" d="M0 0c14-16 14-46 0-66-14 20-14 50 0 66Z" fill="${colour}"/>`;

/**
 * The `#glow` gradient isn't defined here, so the fragment needs the definitions that `createSvg`
 * puts in the document. The pole starts at y = 190 and the shade's lower edge dips to about y =
 * 205, so the shade must come after the pole to hide its top.
 */
const drawLamp: Drawing = (t) => `
  <circle cx="200" cy="216" r="150" fill="url(#glow)"/>
  <path d="M192 190h16v138h-16Z" fill="#8a6a4a"/><path d="M192 190h6v138h-6Z" fill="#b08c66"/>
  <ellipse cx="200" cy="334" rx="66" ry="14" fill="#6b4f36"/><ellipse cx="200" cy="328" rx="66" ry="14" fill="#8a6a4a"/>
  <path d="M146 76h108l44 116c-50 18-146 18-196 0Z" fill="${t.base}"/>
  <path d="M146 76h34l-22 126c-20-2-40-5-56-10Z" fill="${t.light}" opacity=".55"/>
  <path d="M102 192c50 18 146 18 196 0l-3-9c-50 17-140 17-190 0Z" fill="${t.shade}"/>
  <ellipse cx="200" cy="76" rx="54" ry="9" fill="${t.dark}"/>
  <path d="M250 206v34" stroke="#d9b36a" stroke-width="3"/><circle cx="250" cy="244" r="6" fill="#d9b36a"/>`;

/**
 * The wick runs down to y = 140, but the top of the wax reaches up to y = 125 and is drawn later,
 * so the wick seems to stand in the wax. The `#glow` gradient is needed here too.
 */
const drawCandle: Drawing = (t) => `
  <circle cx="200" cy="92" r="90" fill="url(#glow)"/>
  <path d="M200 44c20 28 22 42 14 56a16 16 0 0 1-28 0c-8-14 4-28 14-56Z" fill="#f0a030"/><path d="M200 72c9 14 10 22 6 28a7 7 0 0 1-12 0c-4-7 2-14 6-28Z" fill="#fff1c2"/>
  <path d="M200 104v36" stroke="#4a3426" stroke-width="4"/>
  <path d="M122 140h156v176c0 14-10 24-24 24H146c-14 0-24-10-24-24Z" fill="${t.base}"/>
  <ellipse cx="200" cy="140" rx="78" ry="15" fill="${t.light}"/><ellipse cx="200" cy="142" rx="64" ry="10" fill="#fbf4e6"/>
  <path d="M122 140c6 8 18 12 34 13v187h-10c-14 0-24-10-24-24Z" fill="${t.light}" opacity=".4"/>
  <rect x="158" y="206" width="84" height="74" rx="4" fill="#fbf6ee"/><path d="M174 226h52M182 242h36M190 258h20" stroke="${t.dark}" stroke-width="4" stroke-linecap="round" opacity=".65"/>`;

/**
 * The body and the dark mouth are drawn last to cover the lower ends of the three stems. Each row
 * of three leaves belongs to one stem: the left stem ends at (144, 64) and its first leaf is at
 * (146, 68). Nothing links these numbers, so move a stem and its leaves together.
 */
const drawVase: Drawing = (t) => `
  <g stroke="#8d7a55" stroke-width="4" fill="none" stroke-linecap="round"><path d="M196 176c-4-50-30-80-52-112M200 176c2-60 6-90 8-130M206 176c8-44 32-70 56-92"/></g>
  ${drawLeaf(146, 68, -34, 0.62, '#9aa77c')}${drawLeaf(160, 92, 24, 0.55, '#b3bd95')}${drawLeaf(176, 122, -66, 0.55, '#9aa77c')}
  ${drawLeaf(208, 52, 4, 0.6, '#b3bd95')}${drawLeaf(206, 92, 52, 0.55, '#9aa77c')}${drawLeaf(204, 104, -48, 0.5, '#b3bd95')}
  ${drawLeaf(262, 88, 40, 0.62, '#9aa77c')}${drawLeaf(244, 108, 84, 0.52, '#b3bd95')}${drawLeaf(236, 118, -10, 0.5, '#9aa77c')}
  <path d="M172 172h56c-4 30 6 40 30 62 34 34 16 106-24 108h-68c-40-2-58-74-24-108 24-22 34-32 30-62Z" fill="${t.base}"/>
  <path d="M172 172h20c0 36-20 46-34 74-14 30-8 80 14 96h-6c-40-2-58-74-24-108 24-22 34-32 30-62Z" fill="${t.light}" opacity=".5"/>
  <ellipse cx="200" cy="172" rx="30" ry="7" fill="${t.dark}"/>
  <path d="M130 262c40 16 100 16 140 0" fill="none" stroke="${t.line}" stroke-width="5" opacity=".6"/><path d="M126 282c44 16 104 16 148 0" fill="none" stroke="${t.line}" stroke-width="3" opacity=".4"/>`;

/**
 * The leaves are attached between y = 220 and 226, and the rim, from y = 204 to 234, is drawn last
 * to cover those ends. The pale veins follow the upright leaf and the two at 38 degrees, so they
 * must change with those angles.
 */
const drawPlant: Drawing = (t) => `
  ${drawLeaf(200, 220, 0, 2.4, '#5f7d4f')}${drawLeaf(196, 222, -38, 2.2, '#7a9765')}${drawLeaf(204, 222, 38, 2.2, '#6d8b5a')}
  ${drawLeaf(190, 226, -72, 1.8, '#5f7d4f')}${drawLeaf(210, 226, 72, 1.8, '#7a9765')}
  <g stroke="#dfe8cf" stroke-width="2" opacity=".6"><path d="M200 214V78M188 210l-74-94M212 210l74-94"/></g>
  <path d="M118 216h164l-18 116c-2 10-8 14-18 14h-92c-10 0-16-4-18-14Z" fill="${t.base}"/>
  <path d="M118 216h46l-4 130h-6c-10 0-16-4-18-14Z" fill="${t.light}" opacity=".4"/><rect x="108" y="204" width="184" height="30" rx="6" fill="${t.shade}"/>`;

/**
 * The four zigzag rows start at y = 142, 182, 222 and 262. A row has eight strokes, each 26 units
 * across, so it runs from x = 96 to 304.
 */
const drawCushion: Drawing = (t) => `
  <path d="M80 84c70 18 170 18 240 0 10-2 18 6 16 16-16 66-16 134 0 200 2 10-6 18-16 16-70-18-170-18-240 0-10 2-18-6-16-16 16-66 16-134 0-200-2-10 6-18 16-16Z" fill="${t.base}"/>
  <path d="M80 84c30 8 62 12 94 13-26 66-26 140 0 206-32 1-64 5-94 13-10 2-18-6-16-16 16-66 16-134 0-200-2-10 6-18 16-16Z" fill="${t.light}" opacity=".4"/>
  <g fill="none" stroke="${t.line}" stroke-width="7" stroke-linejoin="round" opacity=".75">${[0, 1, 2, 3]
    .map((i) => `<path d="M96 ${142 + i * 40}l26-20 26 20 26-20 26 20 26-20 26 20 26-20 26 20"/>`)
    .join('')}</g>`;

/**
 * One mark at the top is turned about the centre in steps of 30 degrees. `i % 3` is 0 for i = 0,
 * 3, 6 and 9, so the marks at 12, 3, 6 and 9 o'clock are 18 long and 7 thick instead of 9 and 4.
 */
const drawClock: Drawing = (t) => `
  <circle cx="200" cy="200" r="132" fill="#b98a55"/><circle cx="200" cy="200" r="118" fill="${t.base}"/>
  <path d="M200 82a118 118 0 0 0-84 202L284 116a118 118 0 0 0-84-34Z" fill="${t.light}" opacity=".35"/>
  <g stroke="${t.line}" stroke-linecap="round">${Array.from({ length: 12 }, (_, i) => `<path d="M200 96v${i % 3 ? 9 : 18}" stroke-width="${i % 3 ? 4 : 7}" transform="rotate(${i * 30} 200 200)"/>`).join('')}
  <path d="M200 200l-42-34" stroke-width="10"/><path d="M200 200l50-54" stroke-width="6"/></g>
  <path d="M200 200v76" stroke="#c0502f" stroke-width="3" stroke-linecap="round"/><circle cx="200" cy="200" r="9" fill="#c0502f"/>`;

/**
 * The handle is an open stroke whose ends lie inside the body, so the body has to be drawn after
 * it. The pale band repeats the body's lower corners, which start at y = 274 in both paths. If the
 * body changes shape, the band must change with it.
 */
const drawMug: Drawing = (t) => `
  <g fill="none" stroke="#ffffff" stroke-width="7" stroke-linecap="round" opacity=".75"><path d="M160 112c-12-16 12-26 0-44M200 104c-12-16 12-28 0-48M238 112c-12-16 12-26 0-44"/></g>
  <path d="M276 182c60-8 66 96-10 100" fill="none" stroke="${t.shade}" stroke-width="22"/>
  <path d="M104 144h190v130c0 40-24 60-60 60h-70c-36 0-60-20-60-60Z" fill="${t.base}"/>
  <path d="M104 144h44v190c-28-6-44-26-44-60Z" fill="${t.light}" opacity=".45"/>
  <path d="M104 262c20 12 42-8 64 4s40 8 62-2 42 8 64-2v12c0 40-24 60-60 60h-70c-36 0-60-20-60-60Z" fill="#f3e6d3" opacity=".9"/>
  <ellipse cx="199" cy="144" rx="95" ry="19" fill="${t.light}"/><ellipse cx="199" cy="147" rx="82" ry="14" fill="#6b4630"/><ellipse cx="186" cy="145" rx="40" ry="5" fill="#a0743f" opacity=".7"/>`;

export const drawTeapot: Drawing = (t) => `
  <path d="M286 200c66-14 66 92-14 88" fill="none" stroke="${t.shade}" stroke-width="18"/>
  <path d="M124 238c-32-6-48-30-56-64l-18-8 14-18 30 6c14 20 24 30 48 34Z" fill="${t.shade}"/>
  <path d="M204 150c70 0 102 40 102 88 0 58-44 96-102 96s-102-38-102-96c0-48 32-88 102-88Z" fill="${t.base}"/>
  <path d="M204 150c-40 14-62 50-62 94 0 40 16 72 44 88-50-6-84-42-84-94 0-48 32-88 102-88Z" fill="${t.light}" opacity=".4"/>
  <path d="M140 160c10-28 34-40 64-40s54 12 64 40c-34 12-94 12-128 0Z" fill="${t.shade}"/><circle cx="204" cy="108" r="15" fill="#b98a55"/>
  <path d="M150 330h108l6 10H144Z" fill="${t.dark}"/>
  <g fill="${t.line}" opacity=".7"><circle cx="204" cy="232" r="9"/><circle cx="204" cy="206" r="8"/><circle cx="204" cy="258" r="8"/><circle cx="178" cy="232" r="8"/><circle cx="230" cy="232" r="8"/></g>`;

const drawBowl: Drawing = (t) => `
  <path d="M66 178h268c0 84-50 142-134 142S66 262 66 178Z" fill="${t.base}"/>
  <path d="M66 178h56c2 66 24 116 62 141C112 312 66 256 66 178Z" fill="${t.light}" opacity=".45"/>
  <path d="M150 314h100l8 22H142Z" fill="${t.shade}"/>
  <ellipse cx="200" cy="178" rx="134" ry="34" fill="${t.light}"/><ellipse cx="200" cy="182" rx="118" ry="26" fill="${t.shade}"/>
  <g fill="none" stroke="#f7efe2" stroke-width="6" stroke-linecap="round" opacity=".9">${[0, 1, 2, 3, 4].map((i) => `<path d="M${98 + i * 44} 236c8-14 20-14 28 0"/>`).join('')}<path d="M92 256c60 26 156 26 216 0"/></g>`;

/**
 * The 24 marks are 15 degrees apart, between radius 112 and 128. The light disc is moved 3 right
 * and 5 down, so the shaded circle under it shows more at the upper left, like a hollow.
 */
const drawPlate: Drawing = (t) => `
  <circle cx="200" cy="200" r="142" fill="${t.base}"/><circle cx="200" cy="200" r="142" fill="none" stroke="${t.shade}" stroke-width="5"/>
  <circle cx="200" cy="200" r="96" fill="${t.shade}" opacity=".45"/><circle cx="203" cy="205" r="92" fill="${t.light}" opacity=".9"/>
  <g fill="none" stroke="${t.line}" stroke-width="5" stroke-linecap="round" opacity=".8">${Array.from({ length: 24 }, (_, i) => `<path d="M200 72v16" transform="rotate(${i * 15} 200 200)"/>`).join('')}</g>`;

const drawCard: Drawing = (t) => `
  <g transform="rotate(-9 200 220)"><rect x="84" y="170" width="232" height="156" rx="6" fill="#fbf4e8"/><path d="M84 174l116 86 116-86" fill="none" stroke="#dccab0" stroke-width="4"/></g>
  <g transform="rotate(6 210 170)"><rect x="122" y="62" width="170" height="222" rx="5" fill="${t.base}"/><rect x="122" y="62" width="14" height="222" fill="${t.shade}"/>
  <path d="M210 206c-46-32-56-58-40-74 14-14 32-6 40 10 8-16 26-24 40-10 16 16 6 42-40 74Z" fill="#fbf4e8"/>
  <path d="M180 236h60M192 252h36" stroke="#fbf4e8" stroke-width="5" stroke-linecap="round"/></g>`;

/**
 * The pages are a rectangle as large as the cover, moved 10 right and 6 down, so they show along
 * the right and lower edges.
 */
const drawNotebook: Drawing = (t) => `
  <g transform="rotate(-7 200 200)"><rect x="112" y="64" width="190" height="272" rx="10" fill="#f3ebdd"/>
  <rect x="102" y="58" width="190" height="272" rx="10" fill="${t.base}"/><rect x="102" y="58" width="34" height="272" rx="10" fill="${t.shade}"/>
  <rect x="162" y="106" width="94" height="58" rx="4" fill="#fbf6ee"/><path d="M176 126h66M184 144h50" stroke="${t.dark}" stroke-width="4" stroke-linecap="round" opacity=".6"/>
  <path d="M270 58v272" stroke="${t.line}" stroke-width="7"/><path d="M210 330v26l8-8 8 8v-26Z" fill="#c0502f"/></g>`;

/**
 * The lid covers the top 10 units of the box, and with them part of its ribbon. The ribbon is
 * therefore drawn again on the lid, with the same x = 178 and width 44 so that the two pieces line
 * up.
 */
const drawGiftBox: Drawing = (t) => `
  <rect x="90" y="176" width="220" height="158" rx="6" fill="${t.base}"/><path d="M90 176h70v158H96c-4 0-6-2-6-6Z" fill="${t.light}" opacity=".35"/>
  <rect x="178" y="176" width="44" height="158" fill="#f3e3c4"/>
  <rect x="76" y="132" width="248" height="54" rx="7" fill="${t.shade}"/><rect x="178" y="132" width="44" height="54" fill="#fbf1dc"/>
  <path d="M200 132c-20-66-92-70-92-34 0 26 50 34 92 34Zm0 0c20-66 92-70 92-34 0 26-50 34-92 34Z" fill="#f3e3c4" stroke="#dcc294" stroke-width="4"/><circle cx="200" cy="128" r="16" fill="#fbf1dc" stroke="#dcc294" stroke-width="4"/>`;

const drawBlanket: Drawing = (t) => `
  <path d="M78 250h244v62c0 12-8 20-20 20H98c-12 0-20-8-20-20Z" fill="${t.shade}"/>
  <rect x="78" y="188" width="244" height="74" rx="30" fill="${t.base}"/><rect x="86" y="126" width="228" height="74" rx="30" fill="${t.light}"/>
  <rect x="78" y="252" width="244" height="74" rx="30" fill="${t.base}"/>
  <g stroke="${t.line}" stroke-width="6" opacity=".6"><path d="M110 204v42M126 204v42M110 268v42M126 268v42M118 142v42M134 142v42M276 204v42M290 204v42M276 268v42M290 268v42"/></g>
  <path d="M180 108h40v236h-40Z" fill="#a0673c"/><rect x="172" y="212" width="56" height="30" rx="5" fill="none" stroke="#d9b36a" stroke-width="6"/>`;

/** Products that are drawn standing on a table. */
export const standingDrawings: Record<string, Drawing> = {
  lamp: drawLamp,
  candle: drawCandle,
  vase: drawVase,
  plant: drawPlant,
  mug: drawMug,
  teapot: drawTeapot,
  bowl: drawBowl,
  giftbox: drawGiftBox,
  blanket: drawBlanket,
};

/** Products that hang on a wall or lie flat. */
export const flatDrawings: Record<string, Drawing> = {
  cushion: drawCushion,
  clock: drawClock,
  plate: drawPlate,
  card: drawCard,
  notebook: drawNotebook,
};
