/*
 * Turns a table of short rows into bilingual sample articles. A row supplies the title, excerpt,
 * picture and keys, while the body comes from one HTML template that is filled once in English and
 * once in Chinese. Ids and dates follow from the row's position, counted from the clock that the
 * caller passes in. The home page links to article 1 under the title of the first row, so that row
 * should stay first.
 */
import type { Clock } from '../state/clock';
import { defineText, type Text } from '../wire/text';

export interface Article {
  id: number;
  title: Text;
  excerpt: Text;
  content: Text;
  publishStartDate: Date;
  pictures: string[];
  /**
   * Holds the `code` of an article category, such as `making`, not its id.
   */
  category: string;
  tags: Text[];
}

export const articleCategories = [
  { id: 1, code: 'making', name: defineText('How it is made', '工藝') },
  { id: 2, code: 'living', name: defineText('At home', '家居') },
  { id: 3, code: 'kitchen', name: defineText('From the kitchen', '廚房') },
];

/**
 * The keys are what rows write in their `tags` column; articles carry the texts instead.
 */
const tagsByKey: Record<string, Text> = {
  wool: defineText('wool', '羊毛'),
  clay: defineText('clay', '陶藝'),
  light: defineText('light & dark', '光與影'),
  tea: defineText('tea', '茶'),
  city: defineText('Hong Kong', '香港'),
};

export const articleTags = Object.values(tagsByKey);

/**
 * `tags` holds keys separated by single spaces and can be empty. An empty `picture` means an
 * article without pictures. In each pair English comes first, because the pair is spread into
 * `defineText`.
 */
type ArticleRow = [
  category: string,
  tags: string,
  picture: string,
  title: [string, string],
  excerpt: [string, string],
];

const articleRows: ArticleRow[] = [
  [
    'kitchen',
    'tea',
    'article-tea',
    ['A pot for two', '兩人一壺茶'],
    ['Three minutes, not four, and never with boiling water.', '三分鐘，不是四分鐘，也別用滾水。'],
  ],
  [
    'making',
    'wool',
    'article-knit',
    ['Forty hours in a jumper', '一件毛衣的四十小時'],
    ['We visited the women who knit our cable pattern.', '走訪為我們編織絞花毛衣的師傅。'],
  ],
  [
    'living',
    'light',
    'article-lamp',
    ['Reading after dark', '夜讀時光'],
    ['Where a lamp should stand, and why not behind you.', '枱燈應放在哪裡？'],
  ],
  [
    'kitchen',
    'city',
    'article-market',
    ['Lunch from the wet market', '街市午餐'],
    ['What our cooks carry home at six in the morning.', '清晨六時，廚師在街市買了甚麼？'],
  ],
  [
    'living',
    'city',
    'article-rain',
    ['Ready for the rain', '迎接雨季'],
    ['Umbrellas that survive a black rainstorm warning.', '黑雨也不怕的雨傘。'],
  ],
  [
    'living',
    '',
    'article-gift',
    ['Gifts for people who have everything', '送給甚麼都有的人'],
    ['Small things that are used up: tea, candles, paper.', '會用完的小物：茶、蠟燭、紙品。'],
  ],
  [
    'making',
    'clay',
    'article-tea',
    ['Why our bowls are never round', '我們的碗為何從不正圓'],
    ['A morning at the wheel in a shed in Fo Tan.', '在火炭工作室度過的早上。'],
  ],
  [
    'making',
    'city',
    'article-city',
    ['Made between the hills and the harbour', '山海之間的製作'],
    ['Eleven workshops, none farther than an hour away.', '十一間工房，全在一小時路程內。'],
  ],
  [
    'living',
    'light city',
    'article-night',
    ['The city after ten', '十時後的城市'],
    ['Our favourite walk, with a warm coat.', '穿上大衣，走一段最愛的路。'],
  ],
  [
    'kitchen',
    'clay',
    'article-market',
    ['A bowl decides how soup tastes', '碗決定湯的味道'],
    ['Thick walls, narrow rim: a short physics of noodles.', '厚壁窄口，麵條的小物理。'],
  ],
  [
    'making',
    'wool',
    'article-knit',
    ['How to wash wool', '如何清洗羊毛'],
    ['Cold, seldom and lying down.', '冷水、少洗、平放晾乾。'],
  ],
  [
    'living',
    '',
    'article-gift',
    ['Wrapping without tape', '不用膠紙的包裝'],
    ['One ribbon, four folds.', '一條絲帶，四次摺疊。'],
  ],
  [
    'kitchen',
    'tea',
    'article-tea',
    ['Iced tea that stays clear', '清澈的凍茶'],
    ['Brew it strong, cool it slowly.', '濃泡，慢慢放涼。'],
  ],
  [
    'making',
    'clay light',
    '',
    ['Notes from the kiln', '窯邊筆記'],
    ['No pictures: the kiln is too hot for our camera.', '沒有圖片：窯太熱，相機受不了。'],
  ],
];

/**
 * Only the lead and the heading are inserted here. The names in double braces are plain text at
 * this point, and `{{origin}}` is still there after `fillPlaceholders`.
 */
const buildArticleHtml = (lead: string, heading: string) =>
  `<p>${lead}</p><h4>${heading}</h4><p>{{text}}</p><ul><li>{{one}}</li><li>{{two}}</li></ul><p><a href="{{origin}}/en-HK/brands">Lanvoy</a></p>`;

/**
 * Replaces just the three names in the pattern; one without a text becomes empty. Because the
 * replacement is a function, a dollar sign in a text has no special meaning.
 */
const fillPlaceholders = (html: string, texts: Record<string, string>) =>
  html.replace(/\{\{(text|one|two)\}\}/g, (_, name: string) => texts[name] ?? '');

/**
 * Articles are 11 days apart: the first passes -4 to the clock and the third -26. Indexes 0, 3, 6,
 * 9 and 12 get a second picture. Splitting an empty `tags` column gives one empty key, which finds
 * no tag and is dropped by `flatMap`, as is an unknown key.
 */
export const buildArticles = (clock: Clock): Article[] =>
  articleRows.map(([category, tagKeys, picture, title, excerpt], index) => ({
    id: index + 1,
    title: defineText(...title),
    excerpt: defineText(...excerpt),
    content: defineText(
      fillPlaceholders(buildArticleHtml(excerpt[0], 'What we learned'), {
        text: 'Good things take the time they take. We stayed for a day, asked too many questions and came home with clay, wool or soy sauce on our sleeves.',
        one: 'Start with less than you think you need.',
        two: 'Ask somebody who has done it for thirty years.',
      }),
      fillPlaceholders(buildArticleHtml(excerpt[1], '我們的體會'), {
        text: '好東西需要時間。我們待了一整天，問了太多問題，衣袖上沾滿陶土、羊毛或豉油回家。',
        one: '由比想像中更少的份量開始。',
        two: '請教做了三十年的師傅。',
      }),
    ),
    publishStartDate: clock.daysFromToday(-4 - index * 11, '09:00'),
    pictures: picture ? [picture, ...(index % 3 ? [] : ['article-city'])] : [],
    category,
    tags: tagKeys.split(' ').flatMap((tag) => tagsByKey[tag] ?? []),
  }));
