/*
 * Composes product drawings and simple shapes into finished pictures, and keeps them by name in
 * `scenes`. Small helpers return markup for a rectangle, an arch, a star or a placed product, and
 * the `create` functions stack these from back to front into a wall with a table, a wooden
 * surface, a clothes rail, a skyline or a shop front. All of this runs once, when the module
 * loads, so a constant must be set above the place where a scene needs it. Readers of `scenes` get
 * ready strings, which still need an `svg` element and the shared `#shadow` and `#glow`
 * definitions around them.
 */
import { clothingDrawings, type Drawing } from './clothing';
import { foodDrawings } from './food';
import { flatDrawings, standingDrawings } from './home';
import { createTones, mixColours } from './tones';

export interface Scene {
  /** The height of the scene. Its width is always 400. */
  height: number;
  /**
   * SVG markup without an enclosing `svg` element. Shapes may reach past the scene's edges and
   * rely on the surrounding viewport to cut them off.
   */
  body: string;
}

/**
 * If two maps had the same name, the later one would win here, while `drawPicture` takes the first
 * match. Names should therefore be unique across the four maps.
 */
const drawings: Record<string, Drawing> = {
  ...clothingDrawings,
  ...standingDrawings,
  ...flatDrawings,
  ...foodDrawings,
};

/**
 * `hex` is the colour from which the tones are made. `x` and `y` place the top left corner of the
 * drawing's square of 400 units, not the visible shape, and may be negative. `size` is a scale, so
 * 0.5 gives a square of 200 units. `turn` is in degrees, clockwise.
 */
type PlacedItem = [drawing: string, hex: string, x: number, y: number, size: number, turn?: number];

/**
 * The transforms work from right to left: the drawing turns about its own centre, shrinks and is
 * then moved, so a turn never shifts its centre. The scarf at (224, 78) with size 0.5 has its
 * centre at (324, 178). An unknown name gives an empty group, and the rest of the scene is still
 * drawn.
 */
const drawItem = ([name, hex, x, y, size, turn = 0]: PlacedItem) =>
  `<g filter="url(#shadow)" transform="translate(${x} ${y}) scale(${size}) rotate(${turn} 200 200)">${drawings[name]?.(createTones(hex)) ?? ''}</g>`;

/**
 * Items are painted in the order given, so a later item stands in front of an earlier one.
 */
const drawItems = (...itemList: PlacedItem[]) => itemList.map(drawItem).join('');

/**
 * `extra` goes into the tag as it is and must consist of complete attributes, such as
 * `opacity=".65"`.
 */
const drawRect = (x: number, y: number, width: number, height: number, fill: string, extra = '') =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" fill="${fill}" ${extra}/>`;

/**
 * `x` and `y` are the top left corner of the box around the arch. The top is a half circle with a
 * radius of half the width, so the straight sides begin at `y + width / 2`. An arch at (70, 40) of
 * 260 by 400 has a radius of 130, sides from y = 170 and its foot at y = 440, below the edge of a
 * scene 400 high.
 */
const drawArch = (x: number, y: number, width: number, height: number, fill: string) =>
  `<path d="M${x} ${y + height}V${y + width / 2}a${width / 2} ${width / 2} 0 0 1 ${width} 0V${y + height}Z" fill="${fill}"/>`;

/** Creates a scene with a wall, a table and the items on the table. */
const createRoomScene = (
  wall: string,
  table: string,
  height: number,
  tableTop: number,
  backdrop: string,
  ...tableItems: PlacedItem[]
): Scene => ({
  height,
  body: `${drawRect(0, 0, 400, height, wall)}${backdrop}${drawRect(0, tableTop, 400, height - tableTop, table)}${drawRect(0, tableTop, 400, 5, mixColours(table, '#ffffff', 0.25))}${drawItems(...tableItems)}`,
});

const drawRail = (y: number) =>
  `<path d="M20 ${y}h360" stroke="#8a5a38" stroke-width="7" stroke-linecap="round"/>`;

/**
 * Starts at the garment's neck and ends 12 units to the right and 30 units higher.
 */
const drawHanger = (x: number, y: number) =>
  `<path d="M${x} ${y}v-12c0-10 14-8 12-18" fill="none" stroke="#5b3a24" stroke-width="3.5" stroke-linecap="round"/>`;

/**
 * Planks are 50 units high, and the count is rounded up so that the last one reaches the bottom: a
 * height of 260 needs 6. The remainder spreads the joints without chance, at x = 0, 137, 274, 11
 * and so on, so the picture is the same each time.
 */
const drawWood = (height: number) =>
  `${drawRect(0, 0, 400, height, '#b58556')}<g stroke="#9a6c40" stroke-width="2" opacity=".55">${Array.from({ length: Math.ceil(height / 50) }, (_, i) => `<path d="M0 ${i * 50}h400"/><path d="M${(i * 137) % 400} ${i * 50}v50"/>`).join('')}</g>`;

const createWoodScene = (height: number, ...tableItems: PlacedItem[]): Scene => ({
  height,
  body: drawWood(height) + drawItems(...tableItems),
});

/**
 * `{{word}}` is a placeholder that the scenes replace with `wordmarkPath`. That constant is
 * declared further down, so using it directly in this string would throw an error when the module
 * loads.
 */
const membershipCard = `
  <g filter="url(#shadow)" transform="rotate(-9 200 200)"><rect x="62" y="118" width="276" height="170" rx="18" fill="#9a3b26"/>
  <path d="M62 238c60-70 150-90 276-64v-38c0-10-8-18-18-18H80c-10 0-18 8-18 18Z" fill="#b65a40" opacity=".6"/>
  <g transform="translate(84 138) scale(.42)" fill="none" stroke="#ffffff" stroke-width="8" stroke-linecap="round" stroke-linejoin="round">{{word}}</g>
  <path d="M84 256h84M84 238h44" stroke="#f3d9c9" stroke-width="7" stroke-linecap="round"/><circle cx="304" cy="252" r="16" fill="#d9b36a"/><circle cx="286" cy="252" r="16" fill="#f0d9a0" opacity=".85"/></g>`;

/** The brand's name as an SVG path of 260 by 48 units, to be drawn with a stroke. */
export const wordmarkPath =
  '<path d="M4 4v40h26M44 44 60 4l16 40M92 44V4l30 40V4M136 4l16 40L168 4M200 4a20 20 0 1 0 .1 0ZM232 4l14 22L260 4M246 26v18"/>';

/**
 * `x` and `y` are the centre, and the four points reach 20 units from it before scaling.
 */
const drawStar = (x: number, y: number, size: number, fill: string) =>
  `<path transform="translate(${x} ${y}) scale(${size})" d="M0-20 6-6 20 0 6 6 0 20-6 6-20 0-6-6Z" fill="${fill}"/>`;

/**
 * The horizon lies at 0.66 of the height, and sky, hills and water scale with it. The towers and
 * the boat have fixed sizes. In a scene 225 high the horizon is at 148.5, so the tallest tower, at
 * 150, just touches the upper edge, and a lower scene would cut it off.
 */
const createSkylineScene = (height: number, isDay: boolean): Scene => {
  // Both lists must keep the order of the names on the left, as the colours are matched by
  // position.
  const [sky, hill, farTower, nearTower, water] = isDay
    ? ['#f3dcc4', '#b9b49a', '#d4a583', '#a86f54', '#7fa7a8']
    : ['#3b2a3f', '#4a3550', '#5e4257', '#38243a', '#2d3a55'];
  // Draws a tower that stands on the horizon, with a strip of windows every 16 units. Strips are
  // left out where `row + x` is divisible by 3, so the pattern depends on the tower's position.
  // The tower at x = 20 with height 90 has room for 5 rows; rows 1 and 4 stay dark, which leaves 3
  // strips.
  const drawTower = (x: number, width: number, towerHeight: number, fill: string) =>
    drawRect(x, height * 0.66 - towerHeight, width, towerHeight, fill) +
    Array.from({ length: Math.floor(towerHeight / 16) }, (_, row) =>
      (row + x) % 3
        ? drawRect(
            x + 5,
            height * 0.66 - towerHeight + 7 + row * 16,
            width - 10,
            5,
            isDay ? '#f6e3cd' : '#f2c46d',
            'opacity=".65"',
          )
        : '',
    ).join('');
  // The order runs from far to near: sky, sun or moon, hills, towers, water and boat. The water
  // starts exactly where the towers end.
  return {
    height,
    body: `${drawRect(0, 0, 400, height, sky)}<circle cx="300" cy="${height * 0.24}" r="34" fill="${isDay ? '#e98a5f' : '#f6e7c4'}"/>
    <path d="M0 ${height * 0.66}V${height * 0.42}c60-50 110-46 160-10s110 10 150-24 60-20 90 0v${height * 0.3}Z" fill="${hill}"/>
    ${drawTower(20, 34, 90, farTower)}${drawTower(62, 28, 130, nearTower)}${drawTower(100, 40, 74, farTower)}${drawTower(150, 26, 150, nearTower)}${drawTower(186, 36, 104, farTower)}${drawTower(232, 30, 128, nearTower)}${drawTower(272, 44, 82, farTower)}${drawTower(326, 26, 116, nearTower)}${drawTower(360, 30, 70, farTower)}
    ${drawRect(0, height * 0.66, 400, height * 0.34, water)}<g stroke="#ffffff" stroke-width="3" stroke-linecap="round" opacity=".35"><path d="M30 ${height * 0.74}h60M140 ${height * 0.8}h44M250 ${height * 0.72}h70M60 ${height * 0.9}h50M290 ${height * 0.88}h60"/></g>
    <g transform="translate(150 ${height * 0.72})"><path d="M0 26h120l-14 22H16Z" fill="#2f5d50"/><path d="M14 8h92v18H14Z" fill="#fbf4e8"/><path d="M24 12h12v8H24ZM44 12h12v8H44ZM64 12h12v8H64ZM84 12h12v8H84Z" fill="#7a4a36"/><path d="M8 2h104v7H8Z" fill="#c0502f"/></g>`,
  };
};

interface StorefrontOptions {
  wallColour: string;
  awningColour: string;
  /**
   * Positions are those of the whole scene, not of the window. The window covers x from 30 to 254
   * and y from 120 to 252.
   */
  products: PlacedItem[];
}

/** Creates a scene with a shop front. */
function createStorefrontScene({ wallColour, awningColour, products }: StorefrontOptions): Scene {
  // Eight stripes of 44 units run from x = 24 to 376, the same width as the sign above them. The
  // arc at the foot of a stripe is 16 deep, so the awning hangs down to y = 150.
  const stripes = Array.from(
    { length: 8 },
    (_, i) =>
      `<path d="M${24 + i * 44} 96h44v38a22 16 0 0 1-44 0Z" fill="${i % 2 ? '#fbf4e8' : awningColour}"/>`,
  ).join('');
  // The products come after the window's background and shelf but before its frame, so the frame
  // covers whatever reaches over the edge. The frame has no fill, or it would hide them. The
  // awning follows later and overlaps the top of the window, and the pavement covers the last 2
  // units of the wall.
  return {
    height: 300,
    body: `${drawRect(0, 0, 400, 300, '#e9dccb')}${drawRect(10, 20, 380, 250, wallColour)}${drawRect(24, 36, 352, 52, mixColours(wallColour, '#2a1a10', 0.45))}
    <g transform="translate(128 46) scale(.55 .66)" fill="none" stroke="#fbf4e8" stroke-width="6" stroke-linecap="round" stroke-linejoin="round">${wordmarkPath}</g>
    ${drawRect(30, 120, 224, 132, '#fbefd8')}${drawRect(30, 232, 224, 20, '#b98a55')}${drawItems(...products)}
    ${drawRect(30, 120, 224, 132, 'none', `stroke="${mixColours(wallColour, '#2a1a10', 0.5)}" stroke-width="7"`)}
    ${drawRect(278, 120, 86, 150, mixColours(wallColour, '#2a1a10', 0.5))}${drawRect(288, 132, 66, 92, '#fbefd8')}<circle cx="346" cy="240" r="5" fill="#d9b36a"/>
    ${stripes}${drawRect(0, 268, 400, 32, '#b9aa96')}${drawRect(0, 268, 400, 5, '#d6c9b6')}`,
  };
}

/**
 * Names and values are matched by position, so a new colour must be added at the same place in
 * both lists.
 */
const [rust, camel, indigo, mustard, teal, moss, sand, coral, navy, ivory] = [
  '#9a3b26',
  '#b98a55',
  '#3d5a80',
  '#d9a032',
  '#2f7f7a',
  '#5b6b3a',
  '#d9c3a0',
  '#e5775f',
  '#243447',
  '#f3ebdd',
] as const;

/**
 * The hanger goes to the point (200, 84) of the garment's own drawing, scaled and moved like the
 * garment. For the shirt at (6, 14) with size 0.4 that is (86, 47.6), and the hook ends at y =
 * 17.6, above the rail at 200 * 0.16 = 32. A garment's turn is ignored here, so the hanger
 * wouldn't follow it. The hangers are drawn before the clothes, which cover their lower ends.
 */
const createClothesRailScene = (wall: string, height: number, ...clothes: PlacedItem[]): Scene => ({
  height,
  body: `${drawRect(0, 0, 400, height, wall)}${drawArch(60, height * 0.12, 280, height, mixColours(wall, '#ffffff', 0.35))}${drawRail(height * 0.16)}${clothes
    .map(([, , x, y, size]) => drawHanger(x + 200 * size, y + 84 * size))
    .join('')}${drawItems(...clothes)}`,
});

/**
 * Pictures and posters look scenes up by these names, so renaming one also means changing the
 * posters that use it. Heights matter to the posters as well, because their layouts crop a scene
 * to fit. In a room scene the numbers after the colours are the height and the table's top edge,
 * and an item's foot should fall below that edge: the teapot in "slide-table" ends at 74 + 340 *
 * 0.72 = 318.8, with the table starting at 292. Raindrops and party stars are scattered with
 * remainders, so they don't change between runs.
 */
export const scenes: Record<string, Scene> = {
  'slide-autumn': createRoomScene(
    '#e7c3a8',
    '#c98f6b',
    400,
    330,
    drawArch(70, 40, 260, 400, '#f3dcc8'),
    ['coat', camel, 84, 18, 0.78],
    ['scarf', rust, 224, 78, 0.5, 6],
    ['bag', '#6b4630', 4, 196, 0.46],
  ),
  'slide-table': createRoomScene(
    '#cfdcd2',
    '#a87448',
    400,
    292,
    `<circle cx="200" cy="170" r="136" fill="#e6eee4"/>`,
    ['teapot', moss, 34, 74, 0.72],
    ['mug', teal, 226, 170, 0.46],
    ['bowl', ivory, 26, 232, 0.42],
  ),
  'slide-kitchen': createWoodScene(
    400,
    ['noodles', indigo, 20, 34, 0.66],
    ['dumplings', camel, 214, 12, 0.46],
    ['coffee', ivory, 228, 196, 0.42],
    ['greens', teal, 46, 256, 0.38],
  ),
  'slide-gifts': createRoomScene(
    '#efd3cb',
    '#c77f6b',
    400,
    300,
    `${drawStar(70, 70, 1, '#fbf1dc')}${drawStar(330, 54, 0.7, '#fbf1dc')}${drawStar(306, 130, 0.5, '#fbf1dc')}${drawStar(110, 150, 0.45, '#fbf1dc')}`,
    ['giftbox', rust, 34, 46, 0.78],
    ['candle', ivory, 246, 142, 0.48],
    ['card', teal, 6, 238, 0.4],
  ),
  'slide-membership': {
    height: 400,
    body: `${drawRect(0, 0, 400, 400, '#f0ddd0')}<circle cx="200" cy="200" r="168" fill="#f8ebe1"/>${membershipCard.replace('{{word}}', wordmarkPath)}${drawStar(86, 76, 1, '#d9b36a')}${drawStar(326, 92, 0.7, '#c0502f')}${drawStar(318, 330, 1, '#d9b36a')}${drawStar(70, 316, 0.6, '#c0502f')}`,
  },
  'banner-new': createClothesRailScene(
    '#dfe3da',
    200,
    ['shirt', indigo, 6, 14, 0.4],
    ['jumper', mustard, 122, 14, 0.4],
    ['jacket', moss, 238, 14, 0.4],
  ),
  'banner-delivery': {
    height: 200,
    body:
      drawWood(200) +
      drawItems(
        ['setlunch', sand, 8, 6, 0.46],
        ['curry', ivory, 206, 22, 0.42],
        ['icedtea', ivory, 300, 4, 0.32],
        ['cake', ivory, 300, 108, 0.26],
      ),
  },
  'banner-membership': {
    height: 160,
    body: `${drawRect(0, 0, 400, 160, '#9a3b26')}<circle cx="330" cy="90" r="120" fill="#b65a40"/><g transform="translate(196 -28) scale(.56)">${membershipCard.replace('{{word}}', wordmarkPath)}</g><g transform="translate(28 52) scale(.62)" fill="none" stroke="#ffffff" stroke-width="7" stroke-linecap="round" stroke-linejoin="round">${wordmarkPath}</g><path d="M28 104h96M28 120h60" stroke="#f3d9c9" stroke-width="6" stroke-linecap="round"/>`,
  },
  'banner-table': createRoomScene(
    '#f0dcc6',
    '#a87448',
    200,
    148,
    `<circle cx="104" cy="76" r="92" fill="#f8ebdc"/>`,
    ['tea', ivory, 30, 20, 0.4],
    ['cake', ivory, 152, 34, 0.36],
    ['vase', teal, 276, 8, 0.42],
  ),
  'banner-shop': createRoomScene(
    '#dbe2e4',
    '#b98a55',
    200,
    152,
    drawArch(20, 20, 110, 200, '#eef2f2'),
    ['lamp', mustard, 14, 16, 0.4],
    ['vase', rust, 124, 22, 0.38],
    ['mug', navy, 224, 82, 0.24],
    ['plant', teal, 284, 22, 0.4],
  ),
  'banner-referral': createRoomScene(
    '#e5dccb',
    '#c98f6b',
    200,
    152,
    `${drawStar(60, 44, 0.8, '#c0502f')}${drawStar(352, 40, 0.6, '#9a3b26')}`,
    ['mug', coral, 70, 44, 0.34],
    ['mug', teal, 190, 44, 0.34],
  ),
  'tile-wear': createClothesRailScene(
    '#e6cdbb',
    260,
    ['dress', rust, 30, 26, 0.48],
    ['shirt', ivory, 190, 26, 0.48],
  ),
  'tile-home': createRoomScene(
    '#d5e0d9',
    '#a87448',
    260,
    200,
    drawArch(110, 24, 180, 260, '#eaf1ea'),
    ['lamp', mustard, 20, 18, 0.56],
    ['vase', coral, 210, 50, 0.44],
  ),
  'tile-kitchen': createWoodScene(
    260,
    ['curry', ivory, 8, 20, 0.56],
    ['icedtea', ivory, 226, 16, 0.42],
    ['greens', teal, 232, 146, 0.3],
  ),
  'article-knit': createClothesRailScene(
    '#e5dccb',
    225,
    ['jumper', moss, 20, 26, 0.42],
    ['jumper', coral, 130, 26, 0.42],
    ['beanie', mustard, 262, 60, 0.32],
  ),
  'article-tea': createRoomScene(
    '#d9e0d2',
    '#a87448',
    225,
    166,
    `<circle cx="200" cy="100" r="90" fill="#edf2e7"/>`,
    ['teapot', indigo, 40, 24, 0.46],
    ['tea', ivory, 210, 52, 0.38],
  ),
  'article-lamp': createRoomScene(
    '#5a4a4f',
    '#3a2c30',
    225,
    172,
    '<circle cx="130" cy="110" r="150" fill="url(#glow)" opacity=".7"/>',
    ['lamp', mustard, 34, 18, 0.48],
    ['notebook', teal, 214, 72, 0.34, 60],
    ['mug', coral, 300, 104, 0.22],
  ),
  'article-market': createWoodScene(
    225,
    ['noodles', indigo, 10, 18, 0.46],
    ['soup', rust, 150, 40, 0.4],
    ['brunch', ivory, 262, 14, 0.34],
    ['juice', ivory, 300, 128, 0.25],
  ),
  'article-rain': {
    height: 225,
    body: `${drawRect(0, 0, 400, 225, '#b9c7cf')}<g stroke="#ffffff" stroke-width="3" stroke-linecap="round" opacity=".6">${Array.from({ length: 34 }, (_, i) => `<path d="M${(i * 53) % 400} ${(i * 37) % 220}l-6 16"/>`).join('')}</g>${drawItems(['umbrella', rust, 30, 8, 0.5], ['umbrella', mustard, 190, 30, 0.44], ['shoes', navy, 300, 130, 0.22])}`,
  },
  'article-gift': createRoomScene(
    '#efd9cf',
    '#b98a55',
    225,
    170,
    drawStar(340, 44, 0.9, '#fbf1dc'),
    ['giftbox', teal, 40, 22, 0.48],
    ['giftbox', coral, 190, 78, 0.32],
    ['card', mustard, 280, 84, 0.3],
  ),
  'article-city': createSkylineScene(225, true),
  'article-night': createSkylineScene(225, false),
  'coupon-shop': {
    height: 400,
    body: `${drawRect(0, 0, 400, 400, '#f0ddd0')}${drawItems(['bag', rust, 46, 40, 0.78])}${drawStar(86, 90, 1, '#d9b36a')}${drawStar(330, 120, 0.8, '#c0502f')}`,
  },
  'coupon-tenth': {
    height: 400,
    body: `${drawRect(0, 0, 400, 400, '#dfe5d8')}${drawItems(['shirt', teal, 40, 40, 0.6, -8], ['mug', mustard, 190, 178, 0.5])}`,
  },
  'coupon-cake': createRoomScene(
    '#f3dcd3',
    '#c77f6b',
    400,
    296,
    '<circle cx="200" cy="190" r="140" fill="#faeee8"/>',
    ['cake', ivory, 50, 56, 0.75],
  ),
  'coupon-party': {
    height: 400,
    body: `${drawRect(0, 0, 400, 400, '#3d5a80')}${[0, 1, 2, 3, 4, 5, 6, 7, 8].map((i) => drawStar(((i * 97) % 380) + 10, ((i * 61) % 370) + 15, 0.4 + (i % 3) * 0.25, ['#f2c94c', '#f3dcd3', '#e5775f'][i % 3] as string)).join('')}${drawItems(['giftbox', coral, 60, 66, 0.7])}`,
  },
  'coupon-summer': createRoomScene(
    '#f6e3a8',
    '#7fa7a8',
    400,
    300,
    '<circle cx="290" cy="110" r="60" fill="#f0a030"/>',
    ['juice', ivory, 50, 70, 0.72],
    ['umbrella', coral, 210, 150, 0.44],
  ),
  'coupon-cash': {
    height: 400,
    body: `${drawRect(0, 0, 400, 400, '#d5e0d9')}<g filter="url(#shadow)" transform="rotate(-7 200 200)"><path d="M48 116h304v48a36 36 0 0 0 0 72v48H48v-48a36 36 0 0 0 0-72Z" fill="#2f5d50"/><path d="M130 122v156" stroke="#a9d3bf" stroke-width="5" stroke-dasharray="8 9"/><circle cx="238" cy="200" r="46" fill="#d9b36a"/><circle cx="238" cy="200" r="34" fill="none" stroke="#fbf1dc" stroke-width="5"/><path d="M226 184v30h22" fill="none" stroke="#fbf1dc" stroke-width="8" stroke-linecap="round" stroke-linejoin="round"/></g>`,
  },
  'coupon-tea': createRoomScene(
    '#e7dcc8',
    '#a87448',
    400,
    300,
    '<circle cx="200" cy="180" r="140" fill="#f5eee0"/>',
    ['tea', ivory, 8, 76, 0.62],
    ['tea', ivory, 168, 92, 0.56],
  ),
  'store-lanvoy': createStorefrontScene({
    wallColour: '#c98f6b',
    awningColour: rust,
    products: [
      ['coat', camel, 28, 120, 0.3],
      ['dress', rust, 92, 124, 0.29],
      ['bag', '#6b4630', 166, 148, 0.23],
    ],
  }),
  'store-lanvoy_home': createStorefrontScene({
    wallColour: '#7f9c8c',
    awningColour: '#2f5d50',
    products: [
      ['lamp', mustard, 30, 126, 0.31],
      ['vase', coral, 98, 126, 0.3],
      ['teapot', indigo, 166, 140, 0.26],
    ],
  }),
  'store-lanvoy_kitchen': createStorefrontScene({
    wallColour: '#b5714b',
    awningColour: '#b0562a',
    products: [
      ['tea', ivory, 30, 134, 0.28],
      ['cake', ivory, 104, 134, 0.28],
      ['plant', camel, 172, 140, 0.26],
    ],
  }),
  'store-lanvoy_corner': createStorefrontScene({
    wallColour: '#6f8aa8',
    awningColour: indigo,
    products: [
      ['icedtea', ivory, 28, 130, 0.3],
      ['mug', coral, 100, 140, 0.26],
      ['cake', ivory, 168, 138, 0.26],
    ],
  }),
  'street-lanvoy': createSkylineScene(300, true),
  'street-lanvoy_home': createSkylineScene(300, true),
  'street-lanvoy_kitchen': {
    ...createWoodScene(
      300,
      ['noodles', indigo, 6, 16, 0.6],
      ['brunch', ivory, 226, 6, 0.42],
      ['coffee', ivory, 240, 170, 0.32],
      ['dumplings', camel, 130, 196, 0.26],
    ),
  },
  'street-lanvoy_corner': createSkylineScene(300, false),
  welcome: {
    height: 866,
    body: `${drawRect(0, 0, 400, 866, '#3a1d15')}${drawArch(40, 150, 320, 800, '#4d261b')}${drawArch(84, 220, 232, 700, '#5d2e20')}${drawStar(52, 196, 0.8, '#7a4030')}${drawStar(350, 176, 0.5, '#7a4030')}<g opacity=".32">${drawItems(['coat', camel, 70, 300, 0.66], ['lamp', mustard, -20, 560, 0.5], ['bag', '#a0673c', 222, 590, 0.48])}</g>${drawRect(0, 760, 400, 106, '#2c1510')}`,
  },
  logo: {
    height: 80,
    body: `<g transform="translate(28 9) scale(1.3)" fill="none" stroke="#ffffff" stroke-width="6.5" stroke-linecap="round" stroke-linejoin="round">${wordmarkPath}</g>`,
  },
  avatar: {
    height: 400,
    body: `${drawRect(0, 0, 400, 400, '#e7c3a8')}<circle cx="200" cy="160" r="74" fill="#b5714b"/><path d="M126 150c0-100 148-100 148 0-30-8-50-28-60-48-16 28-48 44-88 48Z" fill="#3a2415"/><path d="M60 400c0-96 60-140 140-140s140 44 140 140Z" fill="#2f5d50"/><path d="M160 262c10 34 70 34 80 0l-10-34h-60Z" fill="#a5623f"/>`,
  },
};
