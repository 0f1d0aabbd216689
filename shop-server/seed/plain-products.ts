/*
 * Supplies the ordinary products of the catalogue in two ways. A handwritten table of rows is
 * expanded into seeds with both languages, and a generator adds any number of simple products for
 * long lists. Both derive product codes from positions, so the results are the same on every run.
 */
import { defineText } from '../wire/text';
import type { ProductSeed } from './catalogue-types';

const clothes = ['S', 'M', 'L'];

/**
 * The fields are positional to keep each product on a line or so. To give an original price
 * without sizes, pass undefined in between, as the wool blanket does.
 */
type Row = [
  drawing: string,
  category: string,
  en: string,
  zh: string,
  price: number,
  brand: string,
  colours: string,
  sizes?: string[],
  originalPrice?: number,
];

/**
 * Add new rows at the end. The position is part of the product code, and other seeds refer to such
 * codes: the teapot at index 7 is "TEAPOT-17" in the orders and product groups. A row inserted
 * before it would turn it into "TEAPOT-18".
 */
const rows: Row[] = [
  [
    'jumper',
    'knitwear',
    'Cable knit jumper',
    '絞花毛衣',
    520,
    'Éclat Atelier',
    'moss mustard blush',
    clothes,
  ],
  ['dress', 'skirts', 'Linen summer dress', '麻質連身裙', 590, 'Dune & Daughter', 'rust white', clothes, 690],
  ['jacket', 'jackets', 'Zipped cotton jacket', '棉質拉鏈外套', 640, 'Kestrel Yard', 'navy moss', clothes],
  [
    'trousers',
    'trousers',
    'Wide pleated trousers',
    '打褶闊腳褲',
    450,
    'Dune & Daughter',
    'sand black teal',
    clothes,
  ],
  ['vase', 'vases', 'Round bud vase', '圓身小花瓶', 168, '山石工房', 'rust sage'],
  ['candle', 'candles', 'Fig and cedar candle', '無花果雪松蠟燭', 220, 'Über Garten', 'ivory moss'],
  ['bag', 'bags', 'Evening handbag', '晚裝手袋', 780, 'Velvet Anchor', 'black rust'],
  ['teapot', 'teapots', 'Everyday teapot', '日常茶壺', 320, '竹間', 'moss sand indigo'],
  ['beanie', 'hats', 'Pompom beanie', '毛球冷帽', 150, 'Bobbin Lane', 'coral mustard navy'],
  ['cushion', 'cushions', 'Zigzag cushion', '鋸齒紋靠墊', 190, 'Cobalt Kite', 'teal coral'],
  ['skirt', 'skirts', 'Pleated midi skirt', '百褶中長裙', 420, 'Dune & Daughter', 'wine navy', clothes],
  ['plant', 'vases', 'Terracotta pot', '陶土花盆', 110, 'Über Garten', 'tan white'],
  ['scarf', 'scarves', 'Soft winter scarf', '冬日柔軟圍巾', 280, 'Bobbin Lane', 'teal wine'],
  ['clock', 'clocks', 'Quiet wall clock', '靜音掛鐘', 360, 'Tock & Tide', 'white blush'],
  ['shirt', 'shirts', 'Linen shirt', '麻質恤衫', 430, 'Early Ferry', 'sage sand', clothes],
  ['umbrella', 'umbrellas', 'Wooden handle umbrella', '木柄雨傘', 260, 'Tin Typhoon', 'navy rust'],
  ['notebook', 'notebooks', 'Lined notebook', '橫間筆記簿', 88, '1908 Press', 'navy moss coral'],
  ['bowl', 'bowls', 'Rice bowl with waves', '波紋飯碗', 75, '竹間', 'indigo rust'],
  [
    'blanket',
    'cushions',
    'Pure wool blanket, woven on old looms in a family mill and washed by hand',
    '家族織坊以傳統木織機織造、人手柔洗的純羊毛雙人毛毯',
    690,
    'Harbour Loom',
    'sage rust',
    undefined,
    820,
  ],
  ['coat', 'coats', 'Light raincoat', '輕便雨褸', 560, 'Low Cloud', 'teal mustard', clothes],
  ['tee', 'tees', 'Boat neck T-shirt', '一字領 T 恤', 160, 'Bobbin Lane', 'sky navy', clothes],
  ['plate', 'plates', 'Dinner plate', '餐碟', 95, 'Hillside Kiln', 'sand sky'],
  [
    'socks',
    'socks',
    'Walking socks',
    '遠足襪',
    48,
    'Sundry & Sons',
    'navy coral',
    ['35-38', '39-42', '43-46'],
  ],
  ['lamp', 'lamps', 'Reading lamp', '閱讀燈', 540, 'Fern & Iron', 'rust white'],
  ['giftbox', 'boxes', 'Tea lover’s box', '茗茶禮盒', 398, 'Second Flush', 'teal'],
  ['jumper', 'knitwear', 'Merino crew neck', '美麗諾圓領毛衣', 480, 'Wren Hollow', 'indigo grey', clothes],
  ['bag', 'bags', 'Small day bag', '小巧日用袋', 460, 'Marlow Pier', 'tan moss'],
  ['mug', 'mugs', 'Espresso cup', '特濃咖啡杯', 68, 'Hillside Kiln', 'yellow black'],
  ['trousers', 'trousers', 'Straight chinos', '直腳卡其褲', 390, 'Anselm & Rye', 'camel navy', clothes],
  ['candle', 'candles', 'Travel candle', '旅行裝蠟燭', 98, 'Quiet Harbour', 'lilac apricot'],
  ['card', 'cards', 'Set of five cards', '賀卡五張裝', 120, 'Paper Sparrow', 'teal mustard'],
  ['jacket', 'jackets', 'Quilted jacket', '間棉外套', 720, 'Low Cloud', 'rust black', clothes, 880],
  ['cushion', 'cushions', 'Velvet cushion', '絲絨靠墊', 230, 'Velvet Anchor', 'wine sage'],
  ['shoes', 'shoes', 'Canvas trainers', '帆布鞋', 420, '88 Lanes', 'navy moss', ['39-42', '43-46']],
  ['dress', 'skirts', 'Evening dress', '晚裝裙', 880, 'Éclat Atelier', 'black wine', clothes],
  ['bowl', 'bowls', 'Salad bowl', '沙律碗', 240, 'Ginkgo Street', 'moss white'],
  ['beanie', 'hats', 'Fisherman’s beanie', '漁夫冷帽', 130, 'Early Ferry', 'grey rust'],
  ['notebook', 'notebooks', 'Pocket sketchbook', '袋裝素描簿', 65, 'Paper Tram', 'rust'],
  ['noodles', 'noodles', 'Clear beef noodles', '清湯牛肉麵', 86, '', ''],
  ['dumplings', 'noodles', 'Steamed dumplings', '鮮肉蒸餃', 48, '', ''],
  ['greens', 'rice', 'Greens with sesame', '芝麻時蔬', 42, '', ''],
  ['coffee', 'drinks', 'Flat white', '鮮奶咖啡', 38, '', ''],
  ['icedtea', 'drinks', 'Iced lemon tea', '凍檸茶', 28, '', ''],
  ['juice', 'drinks', 'Fresh orange juice', '鮮橙汁', 34, '', ''],
];

/**
 * Empty brands and colours, as dishes have, become undefined. Splitting an empty string would
 * otherwise give a list with one empty colour. Every ninth product from index 3 on (3, 12, 21 and
 * so on) is labelled "new", and this takes priority over "last-chance" for reduced products.
 */
export const plainProducts: ProductSeed[] = rows.map(
  ([drawing, category, en, zh, price, brand, colours, sizes, originalPrice], index) => ({
    code: `${drawing.toUpperCase()}-${index + 10}`,
    title: defineText(en, zh),
    drawing,
    category,
    price,
    originalPrice,
    brand: brand || undefined,
    colours: colours ? colours.split(' ') : undefined,
    sizes,
    labels: index % 9 === 3 ? ['new'] : originalPrice ? ['last-chance'] : [],
  }),
);

/**
 * Runs parallel to `kinds`: the drawing at an index belongs to the category at the same index,
 * such as "mug" and "mugs" at 4. Change both lists together and keep their lengths equal.
 */
const wears = [
  'jumper',
  'shirt',
  'tee',
  'dress',
  'mug',
  'lamp',
  'bag',
  'vase',
  'scarf',
  'bowl',
  'cushion',
  'beanie',
];
/**
 * Names don't always match the drawing, as dresses belong to "skirts" and beanies to "hats".
 */
const kinds = [
  'knitwear',
  'shirts',
  'tees',
  'skirts',
  'mugs',
  'lamps',
  'bags',
  'vases',
  'scarves',
  'bowls',
  'cushions',
  'hats',
];
/**
 * There are 11 tints but 12 drawings. As these numbers share no factor, a pair of drawing and
 * colour only repeats after 132 products.
 */
const tints = ['moss', 'indigo', 'rust', 'teal', 'mustard', 'navy', 'sand', 'coral', 'sage', 'wine', 'sky'];

/** As many more products as a long list needs; English only. */
export const generatedProducts = (count: number): ProductSeed[] =>
  Array.from({ length: count }, (_, index) => {
    // Wraps around after the last drawing, so index 12 is a jumper again.
    const kind = index % wears.length;
    // The cast holds because the remainder is always a valid index of the list.
    const drawing = wears[kind] as string;
    // Index 0 gives "GEN-00001" and "Jumper no. 1". Prices range from 50 to 949 and jump around
    // instead of rising steadily: index 24 costs 50 + 888 = 938, while index 25 costs 50 + (925 %
    // 900) = 75. This gives sorting by price something to do.
    return {
      code: `GEN-${String(index + 1).padStart(5, '0')}`,
      title: `${drawing[0]?.toUpperCase()}${drawing.slice(1)} no. ${index + 1}`,
      drawing,
      category: kinds[kind] as string,
      brand: 'Sundry & Sons',
      price: 50 + ((index * 37) % 900),
      colours: [tints[index % tints.length] as string],
    };
  });
