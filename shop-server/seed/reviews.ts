/*
 * Generates sample reviews by reusing two fixed lists, one for dishes and one for other goods.
 * Products without a department, or with a code that starts with "GEN-", get none. Ids are
 * assigned last, counting down over the whole flattened list, so the first review has the highest
 * id and the last has 1.
 */
import type { Catalogue } from '../state/catalogue';
import type { Clock } from '../state/clock';
import type { Review } from '../state/records';
import { defineText, type Text } from '../wire/text';

/**
 * "LAMP-01" shows all twelve rows, so it covers the edge cases: an empty alias, a missing rating
 * and an empty comment.
 */
const productReviews: [alias: string, rating: number | null, comment: Text][] = [
  [
    'May',
    5,
    defineText(
      'The light is exactly as warm as I hoped. It stands beside my bed now.',
      '燈光溫暖，正合心意，現放在床頭。',
    ),
  ],
  [
    'Chun',
    4,
    defineText('Beautiful base. The cable could be a little longer.', '底座很漂亮，電線長一點就更好。'),
  ],
  [
    'Ines',
    5,
    defineText('Arrived well packed and looks better than in the picture.', '包裝妥善，實物比圖片更美。'),
  ],
  [
    'K. Wong',
    3,
    defineText(
      'Nice lamp, but the shade was slightly dented. The shop replaced it within two days.',
      '枱燈不錯，但燈罩有少許凹痕，店方兩天內已更換。',
    ),
  ],
  ['Theo', 5, defineText('Bought one, came back for the second.', '買了一盞，再回來買第二盞。')],
  ['', null, defineText('Does it take a dimmable bulb?', '可以用可調光燈泡嗎？')],
  ['Sze', 4, defineText('Goes with everything in our flat.', '與家中風格很相襯。')],
  ['Rosa', 5, ''],
  ['Ming', 2, defineText('Lovely to look at, too dark to read by.', '外觀討好，但用來閱讀稍暗。')],
  ['Olav', 5, defineText('My daughter calls it the honey lamp.', '女兒叫它「蜜糖燈」。')],
  ['Yuki', 4, defineText('Good size for a small desk.', '大小適合小書桌。')],
  ['Hoi', 5, defineText('Gift for my parents. They love it.', '送給父母的禮物，他們很喜歡。')],
];

const dishReviews: typeof productReviews = [
  ['Sze', 5, defineText('Warm, generous and there in half an hour.', '熱辣辣，份量十足，半小時就到。')],
  ['Theo', 4, defineText('We order it every Friday.', '逢星期五必點。')],
  ['May', 5, defineText('Tastes like my grandmother’s.', '有婆婆的味道。')],
  ['Ming', 4, ''],
];

const reviewCountsByProductCode: Record<string, number> = { 'LAMP-01': 12, 'SHIRT-01': 3, 'COAT-01': 2 };

/**
 * Builds the product reviews, newest first. "LAMP-01" has 12 reviews, and the other products have up to four
 * each.
 */
export const buildReviews = (clock: Clock, { products }: Catalogue): Review[] =>
  products
    .filter(({ department, code }) => department && !code.startsWith('GEN-'))
    .flatMap(({ id, code, department }) => {
      const isDish = department === 'kitchen';
      // Products without a fixed count get one to four reviews: id 7 gives 1 + 3 = 4, id 8 gives
      // 1. Comments on goods other than the lamp are blanked, because the texts describe a lamp.
      // Dates go back nine days per row: index 0 is two days ago at 9:20, index 11 is 101 days ago
      // at 20:20.
      return (isDish ? dishReviews : productReviews)
        .slice(0, reviewCountsByProductCode[code] ?? 1 + (id % 4))
        .map(([alias, rating, comment], index) => ({
          productId: id,
          alias,
          rating,
          comment: isDish || code === 'LAMP-01' ? comment : '',
          createdAt: clock.daysFromToday(-2 - index * 9, `${9 + index}:20`),
        }));
    })
    .map((review, index, reviews) => ({ id: reviews.length - index, ...review }));
