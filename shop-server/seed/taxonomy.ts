/*
 * Turns compact rows into the shop's departments, nested categories, brands, colours and sizes
 * while the module loads. Category rows pass through `createDepartment` and the recursive
 * `createCategory`, which share one id counter. The finished tree then feeds two derived
 * structures: a flat list of categories and a map from category codes to paths. The order of the
 * statements matters, because the counter must exist before the tree is built, and the tree before
 * anything is derived from it.
 */
import { defineText, type Text } from '../wire/text';

export interface Category {
  id: number;
  code: string;
  name: Text;
  /** Name of the picture that the server draws, such as "shirt-indigo". */
  picture: string;
  /**
   * Empty unless the row has a sixth element. The codes aren't passed down: `set-menus` has
   * `lunch`, but its child `lunch-sets` has an empty array.
   */
  firstPrioritySlotCode: string[];
  /**
   * An empty array for a category without children, never undefined, so recursive functions can
   * stop there without a check.
   */
  children: Category[];
}

export interface Department {
  id: number;
  code: string;
  name: Text;
  picture: string;
  /**
   * Only the top level of the tree. The department itself isn't a category, so it doesn't appear
   * in `allCategories`.
   */
  categories: Category[];
}

/**
 * The order of the elements is the contract, since both create functions destructure by position.
 * Slots come after the children, so a row with slots must also give its children, if only as an
 * empty array.
 */
type TaxonomyRow = [
  code: string,
  en: string,
  zh: string,
  picture: string,
  children?: TaxonomyRow[],
  slots?: string[],
];

/**
 * Shared by all departments, so ids follow the order in which categories are created. Inserting a
 * category raises the id of every category created after it.
 */
let lastCategoryId = 0;

/**
 * Takes its id before it creates its children, so a parent's id is lower than those of its
 * descendants. The first rows become `clothing` 301, `tops` 302, `shirts` 303, `tees` 304 and
 * `knitwear` 305, and then `outerwear` gets 306.
 */
const createCategory = ([code, en, zh, picture, children = [], slotCodes = []]: TaxonomyRow): Category => ({
  id: ++lastCategoryId + 300,
  code,
  name: defineText(en, zh),
  picture,
  firstPrioritySlotCode: slotCodes,
  children: children.map(createCategory),
});

/**
 * The caller chooses the department's id, but its categories continue the shared count. The first
 * department uses 301 to 321, so `living` in the second one gets 322.
 */
const createDepartment = (id: number, [code, en, zh, picture, categories = []]: TaxonomyRow): Department => ({
  id,
  code,
  name: defineText(en, zh),
  picture,
  categories: categories.map(createCategory),
});

/**
 * Category codes must be unique across all departments, not just among siblings, because paths are
 * looked up by code alone. Moving a department changes the category ids, though not the department
 * ids.
 */
export const departments: Department[] = [
  createDepartment(1, [
    'wear',
    'Clothes',
    '服飾',
    'shirt-indigo',
    [
      [
        'clothing',
        'Clothing',
        '服裝',
        'shirt-white',
        [
          [
            'tops',
            'Tops',
            '上衣',
            'tee-mustard',
            [
              ['shirts', 'Shirts', '恤衫', 'shirt-indigo'],
              ['tees', 'T-shirts', 'T 恤', 'tee-coral'],
              ['knitwear', 'Knitwear', '針織衫', 'jumper-moss'],
            ],
          ],
          [
            'outerwear',
            'Coats and jackets',
            '外套',
            'coat-camel',
            [
              ['coats', 'Coats', '大衣', 'coat-camel'],
              ['jackets', 'Jackets', '短外套', 'jacket-navy'],
            ],
          ],
          [
            'bottoms',
            'Trousers and skirts',
            '褲裝及半身裙',
            'trousers-sand',
            [
              ['trousers', 'Trousers', '長褲', 'trousers-sand'],
              ['skirts', 'Skirts and dresses', '裙', 'dress-rust'],
            ],
          ],
        ],
      ],
      [
        'accessories',
        'Accessories',
        '配飾',
        'bag-tan',
        [
          [
            'warm',
            'Scarves, hats and socks',
            '圍巾、帽及襪',
            'beanie-rust',
            [
              ['scarves', 'Scarves', '圍巾', 'scarf-rust'],
              ['hats', 'Hats', '帽', 'beanie-rust'],
              ['socks', 'Socks', '襪', 'socks-moss'],
            ],
          ],
          [
            'carry',
            'Bags and umbrellas',
            '袋及雨傘',
            'bag-tan',
            [
              ['bags', 'Bags', '手袋', 'bag-tan'],
              ['umbrellas', 'Umbrellas', '雨傘', 'umbrella-navy'],
            ],
          ],
          ['footwear', 'Shoes', '鞋', 'shoes-navy', [['shoes', 'Trainers', '運動鞋', 'shoes-navy']]],
        ],
      ],
    ],
  ]),
  createDepartment(2, [
    'home',
    'Home',
    '家品',
    'lamp-mustard',
    [
      [
        'living',
        'Living room',
        '客廳',
        'cushion-teal',
        [
          [
            'light',
            'Lights and candles',
            '燈具及蠟燭',
            'lamp-mustard',
            [
              ['lamps', 'Lamps', '枱燈', 'lamp-mustard'],
              ['candles', 'Candles', '蠟燭', 'candle-sand'],
            ],
          ],
          [
            'decoration',
            'Decoration',
            '擺設',
            'vase-teal',
            [
              ['vases', 'Vases and pots', '花瓶及花盆', 'vase-teal'],
              ['cushions', 'Cushions and blankets', '靠墊及毛毯', 'cushion-teal'],
              ['clocks', 'Clocks', '時鐘', 'clock-white'],
            ],
          ],
        ],
      ],
      [
        'dining',
        'Table',
        '餐桌',
        'mug-teal',
        [
          [
            'drinkware',
            'Cups and teapots',
            '杯及茶壺',
            'mug-teal',
            [
              ['mugs', 'Mugs', '杯', 'mug-teal'],
              ['teapots', 'Teapots', '茶壺', 'teapot-moss'],
            ],
          ],
          [
            'tableware',
            'Bowls and plates',
            '碗碟',
            'bowl-indigo',
            [
              ['bowls', 'Bowls', '碗', 'bowl-indigo'],
              ['plates', 'Plates', '碟', 'plate-sand'],
            ],
          ],
        ],
      ],
    ],
  ]),
  createDepartment(3, [
    'gifts',
    'Gifts',
    '禮品',
    'giftbox-rust',
    [
      [
        'giving',
        'For giving',
        '送禮之選',
        'giftbox-rust',
        [
          [
            'paper',
            'Cards and paper',
            '賀卡及文具',
            'card-coral',
            [
              ['cards', 'Greeting cards', '賀卡', 'card-coral'],
              ['notebooks', 'Notebooks', '筆記簿', 'notebook-navy'],
            ],
          ],
          [
            'sets',
            'Gift boxes',
            '禮盒',
            'giftbox-rust',
            [['boxes', 'Gift boxes', '精選禮盒', 'giftbox-rust']],
          ],
        ],
      ],
    ],
  ]),
  createDepartment(4, [
    'kitchen',
    'Kitchen',
    '餐飲',
    'noodles',
    [
      [
        'menu',
        'Menu',
        '餐牌',
        'noodles',
        [
          [
            'set-menus',
            'Set menus',
            '套餐',
            'setlunch',
            [['lunch-sets', 'Set meals', '精選套餐', 'setlunch']],
            ['lunch'],
          ],
          [
            'mains',
            'Mains',
            '主食',
            'noodles',
            [
              ['noodles', 'Noodles, dumplings, soup', '粉麵、餃子及湯', 'noodles'],
              ['rice', 'Rice, curry and greens', '飯、咖喱及時蔬', 'curry'],
            ],
            ['dinner'],
          ],
          [
            'brunch',
            'Brunch',
            '早午餐',
            'brunch',
            [['eggs', 'Eggs and toast', '蛋及多士', 'brunch']],
            ['breakfast'],
          ],
          [
            'sweet',
            'Cakes and drinks',
            '甜點及飲品',
            'cake',
            [
              ['cakes', 'Cakes', '蛋糕', 'cake'],
              ['drinks', 'Tea and coffee', '茶及咖啡', 'tea'],
            ],
          ],
        ],
      ],
    ],
  ]),
];

/** Returns the categories and all their descendants. Each category comes before its children. */
const flattenCategories = (categories: Category[]): Category[] =>
  categories.flatMap((category) => [category, ...flattenCategories(category.children)]);

/**
 * Holds the same objects as the tree, not copies, so a change to a category here also shows up in
 * `departments`.
 */
export const allCategories = departments.flatMap(({ categories }) => flattenCategories(categories));

/**
 * Finds a character from the range anywhere in the name, not just at its start. Without the `g`
 * flag, `test` keeps no position between calls, so sharing the pattern is fine.
 */
const chineseCharacterPattern = /[\u3400-\u9fff]/;

/**
 * The digit test runs first, so a name that starts with a digit stays in group 0 even if it
 * contains Chinese characters. "1908 Press" gives 0, "Éclat Atelier" 1 and "竹間" 2.
 */
const getSortGroup = (name: string) => (/^\d/.test(name) ? 0 : chineseCharacterPattern.test(name) ? 2 : 1);

/**
 * Compares two names for sorting. Names that start with a digit come first, and names with Chinese characters
 * come last. Ignores case and accents.
 */
export const compareNames = (name: string, otherName: string) =>
  getSortGroup(name) - getSortGroup(otherName) ||
  name.localeCompare(otherName, 'en', { sensitivity: 'base', numeric: true });

/**
 * The name is a plain string, shown alike in every language, while the details are translated.
 * Both `id` and `code` come from the brand's position after sorting, so adding a brand can change
 * those of others.
 */
export interface Brand {
  id: number;
  code: string;
  name: string;
  detailsPlainText: Text;
}

/** Fictional brands, each with at least one product. */
const brandRows: [name: string, en: string, zh: string][] = [
  [
    '1908 Press',
    'Cards and notebooks from a printing shop that still sets type by hand.',
    '仍以人手執字的印刷坊，出品賀卡與筆記簿。',
  ],
  ['88 Lanes', 'Light shoes for people who walk to work.', '為步行上班的人設計的輕便鞋履。'],
  [
    'Anselm & Rye',
    'Shirts, chinos and leather that look better every year.',
    '恤衫、卡其褲與皮具，愈用愈好看。',
  ],
  ['Bobbin Lane', 'Knitted and sewn basics in cheerful colours.', '色彩明快的針織與棉質基本款。'],
  ['Cobalt Kite', 'Patterns that cheer up a sofa.', '讓沙發活潑起來的花紋。'],
  ['Dune & Daughter', 'Linen, pleats and pockets in every dress.', '亞麻、百褶，每條裙子都有口袋。'],
  ['Early Ferry', 'Easy clothes for the first boat and the last.', '由頭班船穿到尾班船的輕鬆衣着。'],
  ['Éclat Atelier', 'Coats and evening wear, cut in a studio of five.', '五人工作室裁製的大衣與晚裝。'],
  ['Fern & Iron', 'Reading lamps with a steady hand.', '穩穩照着書頁的閱讀燈。'],
  ['Ginkgo Street', 'Bowls for big salads and small parties.', '盛得下沙律與聚會的大碗。'],
  ['Harbour Loom', 'Blankets and cushions woven within sight of the sea.', '在海邊織坊織成的毛毯與靠墊。'],
  ['Hillside Kiln', 'Plates and cups fired on Thursdays.', '逢星期四出窯的碟與杯。'],
  ['Kestrel Yard', 'Jackets for changing weather.', '應付善變天氣的外套。'],
  ['Low Cloud', 'Coats, jackets and umbrellas for wet days.', '為雨天而設的外套與雨傘。'],
  ['Marlow Pier', 'Small bags that carry a whole day.', '裝得下一整天的小手袋。'],
  ['Nettle & Oak', 'Leather goods, stitched one at a time.', '逐件縫製的皮具。'],
  ['Paper Sparrow', 'Cards with something to say.', '有話想說的心意卡。'],
  ['Paper Tram', 'Sketchbooks that fit a coat pocket.', '放得進大衣口袋的素描簿。'],
  ['Quiet Harbour', 'Candles poured in small batches.', '小批量手工澆製的蠟燭。'],
  ['Second Flush', 'Tea from four gardens, packed for giving.', '來自四個茶園的茶葉，送禮自用皆宜。'],
  ['Sundry & Sons', 'A little of everything, and all of it useful.', '甚麼都有一點，樣樣實用。'],
  ['Tin Typhoon', 'Umbrellas that turn inside out and back again.', '反轉了也能復原的雨傘。'],
  ['Tock & Tide', 'Clocks that keep quiet.', '安安靜靜的時鐘。'],
  ['Über Garten', 'Lamps, candles and pots from one small workshop.', '來自小工房的燈、蠟燭與花盆。'],
  ['Velvet Anchor', 'Velvet and leather for late evenings.', '屬於夜晚的絲絨與皮革。'],
  ['Wren Hollow', 'Merino, and nothing but merino.', '只做美麗諾羊毛。'],
  ['山石工房', 'Stoneware from a hillside studio in the New Territories.', '新界山邊工作室的炻器。'],
  ['竹間', 'Mugs, bowls and teapots for every day.', '日日都用得着的杯、碗與茶壺。'],
];

/**
 * Sorts before numbering, and `sort` reorders `brandRows` itself. Digits compare as whole numbers,
 * so "88 Lanes" becomes 1 with code `B001`, "1908 Press" becomes 2 with `B002`, and "Anselm & Rye"
 * 3 with `B003`.
 */
export const brands: Brand[] = brandRows
  .sort(([name], [otherName]) => compareNames(name, otherName))
  .map(([name, en, zh], index) => ({
    id: index + 1,
    code: `B${String(index + 1).padStart(3, '0')}`,
    name,
    detailsPlainText: defineText(en, zh),
  }));

/**
 * The rows are inferred as string arrays of unknown length. The defaults keep each field a string,
 * so a row that is too short would give empty text instead of undefined.
 */
export const colours = [
  ['white', 'White', '白色', '#FFFFFF'],
  ['ivory', 'Ivory', '象牙白', '#F3EBDD'],
  ['sand', 'Sand', '沙色', '#D9C3A0'],
  ['camel', 'Camel', '駝色', '#B98A55'],
  ['tan', 'Tan', '棕褐色', '#A0673C'],
  ['brown', 'Brown', '啡色', '#6B4630'],
  ['mustard', 'Mustard', '芥末黃', '#D9A032'],
  ['yellow', 'Yellow', '黃色', '#F2C94C'],
  ['apricot', 'Apricot', '杏色', '#EDAE7C'],
  ['coral', 'Coral', '珊瑚色', '#E5775F'],
  ['rust', 'Rust', '鏽紅', '#9A3B26'],
  ['red', 'Red', '紅色', '#C0322B'],
  ['wine', 'Wine', '酒紅', '#6E2436'],
  ['blush', 'Blush', '淡粉紅', '#E9BFB7'],
  ['lilac', 'Lilac', '淡紫', '#B9A5CF'],
  ['sky', 'Sky', '天藍', '#9CC3DD'],
  ['indigo', 'Indigo', '靛藍', '#3D5A80'],
  ['navy', 'Navy', '深藍', '#243447'],
  ['teal', 'Teal', '藍綠', '#2F7F7A'],
  ['mint', 'Mint', '薄荷綠', '#A9D3BF'],
  ['sage', 'Sage', '鼠尾草綠', '#9DAA86'],
  ['moss', 'Moss', '苔綠', '#5B6B3A'],
  ['silver', 'Silver', '銀灰', '#C4C7C9'],
  ['grey', 'Grey', '灰色', '#7C8083'],
  ['black', 'Black', '黑色', '#222222'],
].map(([code = '', en = '', zh = '', hexValue = '']) => ({ code, name: defineText(en, zh), hexValue }));

/**
 * Matches the exact, lower-case code and returns undefined for an unknown one, so callers have to
 * handle that case.
 */
export const findColour = (code: string) => colours.find((colour) => colour.code === code);

/**
 * The codes of the numeric ranges contain a hyphen, but their labels contain an en dash. Compare
 * sizes by `code`, because '35-38' doesn't equal the label '35–38'.
 */
export const sizes = [
  ['XS', 'XS', '加細碼'],
  ['S', 'S', '細碼'],
  ['M', 'M', '中碼'],
  ['L', 'L', '大碼'],
  ['XL', 'XL', '加大碼'],
  ['XXL', 'XXL', '特大碼'],
  ['35-38', '35–38', '35–38'],
  ['39-42', '39–42', '39–42'],
  ['43-46', '43–46', '43–46'],
  ['SMALL', 'Small', '小'],
  ['LARGE', 'Large', '大'],
  ['OS', 'One size', '均碼'],
].map(([code = '', en = '', zh = '']) => ({ code, name: defineText(en, zh) }));

/** Category paths by category code. A path lists the codes from the department down to the category. */
const categoryPaths = new Map<string, string[]>();
const addCategoryPaths = (categories: Category[], parentCodes: string[]) => {
  for (const { code, children } of categories) {
    // For `shirts`, this stores `wear`, `clothing`, `tops`, `shirts`. A repeated code would
    // replace the earlier path without an error.
    categoryPaths.set(code, [...parentCodes, code]);
    // Passes a new array down, so siblings can't alter each other's parent codes.
    addCategoryPaths(children, [...parentCodes, code]);
  }
};
// Starts each path with the department's code but stores no entry for the department itself, so
// `getCategoryPath('wear')` returns an empty array.
for (const { code, categories } of departments) addCategoryPaths(categories, [code]);

/**
 * An unknown code gives an empty array, so callers can loop without a check. A known code gives
 * the stored array itself, so copy it before changing it.
 */
export const getCategoryPath = (category: string) => categoryPaths.get(category) ?? [];
