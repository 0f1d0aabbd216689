/*
 * Builds promotional pictures that combine a scene with a title and a line of text in one of three
 * language versions. `getPictureName` adds the language to a poster's name, and `drawPoster` takes
 * that name apart again, so the two must agree on the suffixes. `drawPoster` then finds the poster
 * and its scene and passes a `write` function to the chosen layout, which decides where scene and
 * text go. The result is a `Scene` without an `svg` element, which `drawPicture` wraps like any
 * other.
 */
import { toSimplifiedChinese } from '../wire/simplified-chinese';
import { type BilingualText, defineText, escapeHtml, translate } from '../wire/text';
import { type Scene, scenes } from './scenes';

/** A picture with a headline. It is drawn separately for each language. */
interface Poster {
  layout: keyof typeof posterLayouts;
  /**
   * A key of `scenes`. Its type is a plain string, so the compiler doesn't catch a misspelt name,
   * and `drawPoster` then returns `undefined`.
   */
  scene: string;
  backgroundColour: string;
  textColour: string;
  title: BilingualText;
  line: BilingualText;
}

// Don't quote the font names. The renderer only finds a quoted font if it is the first in the list.
const ENGLISH_FONTS = 'Helvetica, Arial, Liberation Sans, Nimbus Sans, DejaVu Sans, sans-serif';
const TRADITIONAL_CHINESE_FONTS = 'PingFang HK, Microsoft JhengHei, Noto Sans CJK HK, sans-serif';
const SIMPLIFIED_CHINESE_FONTS = 'PingFang SC, Microsoft YaHei, Noto Sans CJK SC, sans-serif';

/**
 * `y` is the baseline of the first line of text. Without an anchor, `x` is the left edge of the
 * text; with "middle" it is the centre.
 */
type WriteText = (part: 'title' | 'line', x: number, y: number, size: number, anchor?: 'middle') => string;

/** Draws a scene, cropped to fill the given box. */
const drawFramedScene = ({ body, height }: Scene, x: number, y: number, width: number, boxHeight: number) =>
  `<svg x="${x}" y="${y}" width="${width}" height="${boxHeight}" viewBox="0 0 400 ${height}" preserveAspectRatio="xMidYMid slice">${body}</svg>`;

const posterLayouts = {
  // The text stands in the top 100 units, above the scene. A scene 400 high in this box of 400 by
  // 350 keeps its scale and loses 25 units at the top and 25 at the bottom.
  slide: (scene: Scene, write: WriteText) => ({
    height: 450,
    body:
      drawFramedScene(scene, 0, 100, 400, 350) +
      write('title', 200, 56, 33, 'middle') +
      write('line', 200, 84, 15, 'middle'),
  }),
  // A scene 260 high is enlarged by 280 / 260 to fill the box. It becomes about 431 wide, so
  // roughly 15 units are cut off at each side.
  tile: (scene: Scene, write: WriteText) => ({
    height: 400,
    body: drawFramedScene(scene, 0, 0, 400, 280) + write('title', 26, 334, 38) + write('line', 26, 376, 28),
  }),
  // The scene fills the right half, so the text has to fit in the left 200 units. A title of two
  // lines has baselines at 72 and 72 + 26 * 1.2 = 103.2, which leaves room above the other text at
  // 138.
  banner: (scene: Scene, write: WriteText) => ({
    height: 200,
    body: drawFramedScene(scene, 200, 0, 200, 200) + write('title', 20, 72, 26) + write('line', 20, 138, 14),
  }),
  // The box has the shape of a scene 225 high, which fits without cropping. A scene 200 high is
  // enlarged to a width of 450 and loses 25 units at each side.
  story: (scene: Scene, write: WriteText) => ({
    height: 300,
    body: drawFramedScene(scene, 0, 75, 400, 225) + write('title', 20, 37, 22) + write('line', 20, 60, 14),
  }),
};

const [BROWN, GREEN, CREAM] = ['#3a2015', '#1f3d33', '#fbf4e8'];

const createPoster = (
  layout: Poster['layout'],
  scene: string,
  [backgroundColour, textColour]: [string, string],
  title: [en: string, zh: string],
  line: [en: string, zh: string],
): Poster => ({
  layout,
  scene,
  backgroundColour,
  textColour,
  title: defineText(...title),
  line: defineText(...line),
});

const createTilePoster = (scene: string, title: [string, string], line: [string, string]) =>
  createPoster('tile', scene, ['#f6efe6', BROWN], title, line);

const createStoryPoster = (scene: string, title: [string, string], line: [string, string]) =>
  createPoster('story', scene, ['#f6efe6', BROWN], title, line);

/** The posters by name. Line breaks in the text also appear in the picture. */
const posters: Record<string, Poster> = {
  autumn: createPoster(
    'slide',
    'slide-autumn',
    ['#e7c3a8', BROWN],
    ['The coat edit', '大衣精選'],
    ['Wool and cotton, made to last', '羊毛與純棉，經久耐穿'],
  ),
  table: createPoster(
    'slide',
    'slide-table',
    ['#cfdcd2', GREEN],
    ['Set the table', '餐桌風景'],
    ['Stoneware for every day', '每日都想用的陶器'],
  ),
  kitchen: createPoster(
    'slide',
    'slide-kitchen',
    ['#4d261b', CREAM],
    ['Lanvoy Kitchen', 'Lanvoy 廚房'],
    ['Cooked to order, all day long', '即叫即製，全日供應'],
  ),
  gifts: createPoster(
    'slide',
    'slide-gifts',
    ['#efd3cb', BROWN],
    ['Made for giving', '心意之選'],
    ['Small things, well wrapped', '小小禮物，用心包裝'],
  ),
  membership: createPoster(
    'slide',
    'slide-membership',
    ['#f0ddd0', BROWN],
    ['Members get more', '會員尊享'],
    ['One point for every dollar', '每消費 $1 可得 1 分'],
  ),
  clothes: createTilePoster(
    'tile-wear',
    ['Clothes', '服飾'],
    ['Shirts, knits and coats', '襯衫、針織與大衣'],
  ),
  home: createTilePoster('tile-home', ['Home', '家品'], ['Lamps, vases, blankets', '燈具、花瓶與毛毯']),
  dining: createTilePoster('article-tea', ['Tableware', '餐具'], ['Pots, mugs and bowls', '茶壺、杯與碗']),
  giving: createTilePoster('article-gift', ['Gifts', '禮品'], ['Boxes and cards', '禮盒與心意卡']),
  lunch: createTilePoster(
    'tile-kitchen',
    ['Set menus', '套餐'],
    ['Main, side and a drink', '主菜、配菜加飲品'],
  ),
  noodles: createTilePoster(
    'article-market',
    ['Noodles', '麵食'],
    ['And dumplings, and soup', '還有餃子與湯'],
  ),
  cake: createTilePoster(
    'coupon-cake',
    ['Strawberry cake', '士多啤梨蛋糕'],
    ['Layered this morning', '今早新鮮製作'],
  ),
  drinks: createTilePoster('coupon-tea', ['Tea and coffee', '茶及咖啡'], ['Hot or iced', '冷熱皆備']),
  delivery: createPoster(
    'banner',
    'slide-kitchen',
    ['#9a3b26', CREAM],
    ['Dinner at\nyour door', '美味\n送上門'],
    ['Order from our kitchen  →', '立即點餐  →'],
  ),
  menu: createPoster(
    'banner',
    'slide-kitchen',
    ['#4d261b', CREAM],
    ['Cooked\nto order', '即叫\n即製'],
    ['See the whole menu  →', '查看餐牌  →'],
  ),
  teapot: createStoryPoster(
    'article-tea',
    ['A pot for two', '兩人一壺茶'],
    ['Read the story  →', '閱讀專題  →'],
  ),
  knits: createStoryPoster(
    'article-knit',
    ['Just arrived', '新品登場'],
    ['See what is new  →', '查看新品  →'],
  ),
  presents: createStoryPoster(
    'article-gift',
    ['Our picks of the month', '本月精選'],
    ['Chosen by our buyers  →', '買手推介  →'],
  ),
  style: createStoryPoster(
    'banner-new',
    ['Find your style', '尋找您的風格'],
    ['Swipe through our picks  →', '滑動瀏覽精選  →'],
  ),
  garten: createStoryPoster(
    'banner-shop',
    ['Über Garten', 'Über Garten'],
    ['Lamps, candles and pots  →', '燈、蠟燭與花盆  →'],
  ),
  lamp: createStoryPoster(
    'article-lamp',
    ['Last chance', '最後機會'],
    ['Before they are gone  →', '售完即止  →'],
  ),
  rain: createStoryPoster(
    'article-rain',
    ['Ready for rain', '雨天好物'],
    ['Shop umbrellas  →', '選購雨傘  →'],
  ),
  city: createStoryPoster(
    'article-city',
    ['At home in Hong Kong', '香港是我家'],
    ['Twelve shops across the city', '全城十二間分店'],
  ),
};

/**
 * "zh-CN" has to be tested first, because it also starts with "zh". Other Chinese locales, such as
 * "zh-HK", get "zh", and all remaining locales get "en".
 */
const getLanguageSuffix = (locale: string) =>
  locale === 'zh-CN' ? 'cn' : locale.startsWith('zh') ? 'zh' : 'en';

/** Returns the picture's name for this locale. Only posters differ between languages. */
export const getPictureName = (name: string, locale: string) =>
  name.startsWith('poster-') ? `${name}_${getLanguageSuffix(locale)}` : name;

export function drawPoster(name: string): Scene | undefined {
  // A name that doesn't match leaves `key` empty, which finds no poster, so `drawPicture` can go
  // on to try products.
  const [, key = '', language] = /^poster-(\w+)_(en|zh|cn)$/.exec(name) ?? [];
  // `Object.hasOwn` keeps a key such as "constructor" from finding a property that the object
  // inherits.
  const matchingPoster = Object.hasOwn(posters, key) ? posters[key] : undefined;
  const scene = matchingPoster && scenes[matchingPoster.scene];
  if (!matchingPoster || !scene) return undefined;

  const write: WriteText = (part, x, y, size, anchor) => {
    // Both "zh" and "cn" ask for the Chinese text here. The simplified version isn't stored but is
    // converted from it below.
    const text = translate(matchingPoster[part], language !== 'en');
    const font =
      language === 'en'
        ? ENGLISH_FONTS
        : language === 'cn'
          ? SIMPLIFIED_CHINESE_FONTS
          : TRADITIONAL_CHINESE_FONTS;
    const weight = part === 'title' ? 'bold' : 'normal';
    // SVG text doesn't break at a newline, so each line becomes its own element, 1.2 times the
    // font size below the one before. Escaping comes last, just before a line goes into the
    // markup.
    return (language === 'cn' ? toSimplifiedChinese(text) : text)
      .split('\n')
      .map(
        (line, index) =>
          `<text x="${x}" y="${y + index * size * 1.2}" font-family="${font}" font-size="${size}" font-weight="${weight}" text-anchor="${anchor ?? 'start'}" fill="${matchingPoster.textColour}">${escapeHtml(line)}</text>`,
      )
      .join('');
  };
  // The layout has to run before the background is drawn, because it supplies the height.
  const { height, body } = posterLayouts[matchingPoster.layout](scene, write);
  return {
    height,
    body: `<rect width="400" height="${height}" fill="${matchingPoster.backgroundColour}"/>${body}`,
  };
}
