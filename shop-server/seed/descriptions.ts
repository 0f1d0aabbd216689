/*
 * Supplies product descriptions in English and Chinese, looked up by the name of a product's
 * drawing. The texts are built once, when the module loads, and getDescription reads from that
 * table. Two helpers append a shared care instruction for textiles and ceramics, so that its
 * wording is kept in one place for each material.
 */
import { defineText, type Text } from '../wire/text';

/**
 * Appends the washing advice to both languages. The English template adds a space between the
 * sentences and the Chinese one doesn't, as Chinese needs none after its full stop. Both arguments
 * must therefore be complete sentences with their own closing punctuation. The socks, for example,
 * read "Reinforced at heel and toe. Wash at 30 degrees with similar colours."
 */
const describeTextile = (en: string, zh: string) =>
  defineText(`${en} Wash at 30 degrees with similar colours.`, `${zh}以 30 度與同色衣物一同清洗。`);

/**
 * Works like describeTextile, but with advice for dishwasher and microwave. Use it only for pieces
 * to which that applies: the bowl, mug, plate and teapot go through it, while the vase has a plain
 * text without the advice.
 */
const describeCeramic = (en: string, zh: string) =>
  defineText(`${en} Safe in dishwasher and microwave.`, `${zh}可用於洗碗機及微波爐。`);

/**
 * Keys are drawing names, not product codes, so products that share a drawing also share its
 * description. Keep the texts general enough for each of them. Clothes that shouldn't carry the
 * washing advice, such as the coat and the jacket, use defineText directly. Where a dish names its
 * allergens or says that it is vegan or vegetarian, that information is part of the text in both
 * languages, so a change of ingredients has to be made twice.
 */
const descriptionsByDrawing: Record<string, Text> = {
  bag: defineText(
    'Vegetable-tanned leather that grows more beautiful with every year. Fits a book and a water bottle.',
    '植鞣皮革，愈用愈有韻味，可容納一本書及一個水樽。',
  ),
  beanie: describeTextile('Knitted in one piece, warm without scratching.', '一體針織，保暖不刺癢。'),
  blanket: describeTextile(
    'Woven wool for the sofa, rolled up with a leather strap.',
    '羊毛織造，配皮帶收納，適合沙發使用。',
  ),
  bowl: describeCeramic('Thrown by hand, so no two are quite alike.', '人手拉坯，每件都獨一無二。'),
  candle: defineText(
    'Soy wax with a cotton wick. Burns for about 45 hours.',
    '大豆蠟配棉芯，可燃燒約 45 小時。',
  ),
  card: defineText('Printed on thick cotton paper, with an envelope.', '以厚棉紙印製，附信封。'),
  clock: defineText(
    'Runs without ticking. One AA battery, not included.',
    '無聲運作，需一枚 AA 電池（不包括在內）。',
  ),
  coat: defineText(
    'A coat for many winters, with deep pockets and a full lining.',
    '陪伴您多個寒冬的大衣，配深口袋及全內裏。',
  ),
  cushion: describeTextile(
    'Cover and filling included, 50 by 50 centimetres.',
    '包括枕套及枕芯，50 × 50 厘米。',
  ),
  dress: describeTextile('Light, with pockets in the side seams.', '輕盈舒適，兩側設暗袋。'),
  giftbox: defineText(
    'Packed and tied by hand. Add a card and we write it for you.',
    '人手包裝及繫上絲帶，可附上賀卡，由我們代寫。',
  ),
  jacket: defineText(
    'Made for changing weather: light, lined and easy to pack.',
    '應對多變天氣：輕身、有內裏、易於收納。',
  ),
  jumper: describeTextile(
    'Soft yarn, knitted firmly enough to keep its shape.',
    '柔軟紗線，織法緊密不易變形。',
  ),
  lamp: defineText(
    'A warm light for a desk or a bedside. Cable of 1.8 metres with a switch.',
    '為書桌或床頭添一盞暖燈，配 1.8 米電線及開關。',
  ),
  mug: describeCeramic('Dipped by hand into a second glaze.', '人手浸上第二層釉。'),
  notebook: defineText(
    '160 pages of smooth paper that take a fountain pen.',
    '160 頁順滑紙張，適合墨水筆書寫。',
  ),
  plant: defineText(
    'Fired terracotta with a saucer. Plant not included.',
    '燒製陶土，附底碟，植物不包括在內。',
  ),
  plate: describeCeramic('Flat rim, 26 centimetres wide.', '平邊設計，直徑 26 厘米。'),
  scarf: describeTextile('Wide enough to wear as a shawl.', '闊身設計，可作披肩。'),
  shirt: describeTextile(
    'Cut straight, with a soft collar and real shell buttons.',
    '直身剪裁，柔軟衣領配天然貝殼鈕扣。',
  ),
  shoes: defineText(
    'Canvas on a rubber sole. Half sizes: take the larger one.',
    '帆布面配橡膠底，半碼請選大一碼。',
  ),
  skirt: describeTextile('Pleats that stay in place, with a button at the side.', '百褶定型，側面配鈕扣。'),
  socks: describeTextile('Reinforced at heel and toe.', '腳跟及腳尖加固。'),
  teapot: describeCeramic('Pours without dripping, holds four cups.', '倒茶不滴漏，容量四杯。'),
  tee: describeTextile('Heavy cotton that keeps its shape at the neck.', '厚身棉質，領口不易變形。'),
  trousers: describeTextile('A high waist and room to sit.', '高腰設計，坐着也舒適。'),
  umbrella: defineText(
    'Opens wide, dries fast and closes to the length of an arm.',
    '傘面寬闊、快乾，收起只有一臂之長。',
  ),
  vase: defineText(
    'Stoneware, watertight, for one branch or a whole bunch.',
    '炻器不滲水，插一枝或一束皆宜。',
  ),
  brunch: defineText(
    'Eggs, avocado toast, tomatoes and salad. Contains egg and gluten.',
    '煎蛋、牛油果多士、番茄及沙律。含蛋及麩質。',
  ),
  cake: defineText(
    'Sponge, cream and fresh strawberries. Contains egg, milk and gluten.',
    '海綿蛋糕、忌廉及新鮮士多啤梨。含蛋、奶及麩質。',
  ),
  coffee: defineText('Beans from a small roastery in Sham Shui Po.', '選用深水埗小型烘焙店的咖啡豆。'),
  curry: defineText('Carrots, potatoes and a mild sauce. Vegan.', '紅蘿蔔、薯仔配溫和咖喱汁，純素。'),
  dumplings: defineText(
    'Five pieces, folded every morning. Contains gluten.',
    '每日早上新鮮包製，五件。含麩質。',
  ),
  greens: defineText('What the market has today, with sesame. Vegan.', '是日街市時蔬配芝麻，純素。'),
  icedtea: defineText('Black tea, fresh lemon, as sweet as you like.', '紅茶配新鮮檸檬，甜度可調。'),
  juice: defineText('Pressed when you order it.', '即叫即榨。'),
  noodles: defineText(
    'Springy noodles in a broth that takes two days. Contains egg and gluten.',
    '彈牙麵條配兩日熬製湯底。含蛋及麩質。',
  ),
  setlunch: defineText(
    'A main, sides and something to drink, served all day.',
    '主菜、小食及飲品，全日供應。',
  ),
  soup: defineText('Roasted, blended, with croutons. Vegetarian.', '烤香後打成濃湯，配麵包粒，素食。'),
  potoftea: defineText('A pot for two with fresh mint.', '一壺兩杯份量，配新鮮薄荷。'),
  teaset: defineText(
    'Tea with scones and small bites to share. Contains egg, milk and gluten.',
    '茶配鬆餅及分享小點。含蛋、奶及麩質。',
  ),
};

/**
 * A drawing without an entry is not an error: the fallback gives the caller a text instead of
 * undefined. A misspelt key therefore goes unnoticed here and shows up only as a missing
 * description. The `??` operator replaces only null and undefined, so a text that exists in the
 * table is returned unchanged.
 */
export const getDescription = (drawing: string): Text => descriptionsByDrawing[drawing] ?? '';
