import { toSimplified } from '../wire/simplified';
import { type BilingualText, defineText, escapeHtml, translate } from '../wire/text';
import { type Scene, scenes } from './scenes';

/** Artwork with its headline in it, as a brand's designers would upload one for each language. */
interface Poster {
  layout: keyof typeof layouts;
  scene: string;
  ground: string;
  ink: string;
  title: BilingualText;
  line: BilingualText;
}

// Without quotation marks: the renderer finds a quoted family only at the head of the list.
const SANS = 'Helvetica, Arial, Liberation Sans, Nimbus Sans, DejaVu Sans, sans-serif';
const CHINESE = 'PingFang HK, Microsoft JhengHei, Noto Sans CJK HK, sans-serif';
const SIMPLIFIED = 'PingFang SC, Microsoft YaHei, Noto Sans CJK SC, sans-serif';

type Write = (part: 'title' | 'line', x: number, y: number, size: number, anchor?: 'middle') => string;

/** A part of a scene, filling a box. */
const framed = ({ body, height }: Scene, x: number, y: number, width: number, tall: number) =>
  `<svg x="${x}" y="${y}" width="${width}" height="${tall}" viewBox="0 0 400 ${height}" preserveAspectRatio="xMidYMid slice">${body}</svg>`;

const layouts = {
  slide: (scene: Scene, write: Write) => ({
    height: 450,
    body:
      framed(scene, 0, 100, 400, 350) +
      write('title', 200, 56, 33, 'middle') +
      write('line', 200, 84, 15, 'middle'),
  }),
  tile: (scene: Scene, write: Write) => ({
    height: 400,
    body: framed(scene, 0, 0, 400, 280) + write('title', 26, 334, 38) + write('line', 26, 376, 28),
  }),
  banner: (scene: Scene, write: Write) => ({
    height: 200,
    body: framed(scene, 200, 0, 200, 200) + write('title', 20, 72, 26) + write('line', 20, 138, 14),
  }),
  story: (scene: Scene, write: Write) => ({
    height: 300,
    body: framed(scene, 0, 75, 400, 225) + write('title', 20, 37, 22) + write('line', 20, 60, 14),
  }),
};

const [BROWN, GREEN, CREAM] = ['#3a2015', '#1f3d33', '#fbf4e8'];

const poster = (
  layout: Poster['layout'],
  scene: string,
  [ground, ink]: [string, string],
  title: [en: string, zh: string],
  line: [en: string, zh: string],
): Poster => ({ layout, scene, ground, ink, title: defineText(...title), line: defineText(...line) });

const tile = (scene: string, title: [string, string], line: [string, string]) =>
  poster('tile', scene, ['#f6efe6', BROWN], title, line);

const story = (scene: string, title: [string, string], line: [string, string]) =>
  poster('story', scene, ['#f6efe6', BROWN], title, line);

/** A line break in a text starts a new line. */
const posters: Record<string, Poster> = {
  autumn: poster(
    'slide',
    'slide-autumn',
    ['#e7c3a8', BROWN],
    ['The coat edit', '大衣精選'],
    ['Wool and cotton, made to last', '羊毛與純棉，經久耐穿'],
  ),
  table: poster(
    'slide',
    'slide-table',
    ['#cfdcd2', GREEN],
    ['Set the table', '餐桌風景'],
    ['Stoneware for every day', '每日都想用的陶器'],
  ),
  kitchen: poster(
    'slide',
    'slide-kitchen',
    ['#4d261b', CREAM],
    ['Lanvoy Kitchen', 'Lanvoy 廚房'],
    ['Cooked to order, all day long', '即叫即製，全日供應'],
  ),
  gifts: poster(
    'slide',
    'slide-gifts',
    ['#efd3cb', BROWN],
    ['Made for giving', '心意之選'],
    ['Small things, well wrapped', '小小禮物，用心包裝'],
  ),
  membership: poster(
    'slide',
    'slide-membership',
    ['#f0ddd0', BROWN],
    ['Members get more', '會員尊享'],
    ['One point for every dollar', '每消費 $1 可得 1 分'],
  ),
  clothes: tile('tile-wear', ['Clothes', '服飾'], ['Shirts, knits and coats', '襯衫、針織與大衣']),
  home: tile('tile-home', ['Home', '家品'], ['Lamps, vases, blankets', '燈具、花瓶與毛毯']),
  dining: tile('article-tea', ['Tableware', '餐具'], ['Pots, mugs and bowls', '茶壺、杯與碗']),
  giving: tile('article-gift', ['Gifts', '禮品'], ['Boxes and cards', '禮盒與心意卡']),
  lunch: tile('tile-kitchen', ['Set menus', '套餐'], ['Main, side and a drink', '主菜、配菜加飲品']),
  noodles: tile('article-market', ['Noodles', '麵食'], ['And dumplings, and soup', '還有餃子與湯']),
  cake: tile('coupon-cake', ['Strawberry cake', '士多啤梨蛋糕'], ['Layered this morning', '今早新鮮製作']),
  drinks: tile('coupon-tea', ['Tea and coffee', '茶及咖啡'], ['Hot or iced', '冷熱皆備']),
  delivery: poster(
    'banner',
    'slide-kitchen',
    ['#9a3b26', CREAM],
    ['Dinner at\nyour door', '美味\n送上門'],
    ['Order from our kitchen  →', '立即點餐  →'],
  ),
  menu: poster(
    'banner',
    'slide-kitchen',
    ['#4d261b', CREAM],
    ['Cooked\nto order', '即叫\n即製'],
    ['See the whole menu  →', '查看餐牌  →'],
  ),
  teapot: story('article-tea', ['A pot for two', '兩人一壺茶'], ['Read the story  →', '閱讀專題  →']),
  knits: story('article-knit', ['Just arrived', '新品登場'], ['See what is new  →', '查看新品  →']),
  presents: story(
    'article-gift',
    ['Our picks of the month', '本月精選'],
    ['Chosen by our buyers  →', '買手推介  →'],
  ),
  style: story(
    'banner-new',
    ['Find your style', '尋找您的風格'],
    ['Swipe through our picks  →', '滑動瀏覽精選  →'],
  ),
  garten: story(
    'banner-shop',
    ['Über Garten', 'Über Garten'],
    ['Lamps, candles and pots  →', '燈、蠟燭與花盆  →'],
  ),
  lamp: story('article-lamp', ['Last chance', '最後機會'], ['Before they are gone  →', '售完即止  →']),
  rain: story('article-rain', ['Ready for rain', '雨天好物'], ['Shop umbrellas  →', '選購雨傘  →']),
  city: story(
    'article-city',
    ['At home in Hong Kong', '香港是我家'],
    ['Twelve shops across the city', '全城十二間分店'],
  ),
};

const languageOf = (locale: string) => (locale === 'zh-CN' ? 'cn' : locale.startsWith('zh') ? 'zh' : 'en');

/** The name of a picture for a locale: a poster has one for each language. */
export const pictureFor = (name: string, locale: string) =>
  name.startsWith('poster-') ? `${name}_${languageOf(locale)}` : name;

export function drawPoster(name: string): Scene | undefined {
  const [, key = '', language] = /^poster-(\w+)_(en|zh|cn)$/.exec(name) ?? [];
  const found = Object.hasOwn(posters, key) ? posters[key] : undefined;
  const scene = found && scenes[found.scene];
  if (!found || !scene) return undefined;

  const write: Write = (part, x, y, size, anchor) => {
    const text = translate(found[part], language !== 'en');
    const font = language === 'en' ? SANS : language === 'cn' ? SIMPLIFIED : CHINESE;
    const weight = part === 'title' ? 'bold' : 'normal';
    return (language === 'cn' ? toSimplified(text) : text)
      .split('\n')
      .map(
        (line, index) =>
          `<text x="${x}" y="${y + index * size * 1.2}" font-family="${font}" font-size="${size}" font-weight="${weight}" text-anchor="${anchor ?? 'start'}" fill="${found.ink}">${escapeHtml(line)}</text>`,
      )
      .join('');
  };
  const { height, body } = layouts[found.layout](scene, write);
  return { height, body: `<rect width="400" height="${height}" fill="${found.ground}"/>${body}` };
}
