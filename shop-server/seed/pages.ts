/*
 * Provides the shop's content pages in English and Chinese. A page either carries its own HTML or,
 * like "partner", has only an external URL. The texts are fixed when the module loads, and
 * "{{origin}}" stays in them as a placeholder.
 */
import { defineText, type Text } from '../wire/text';

/**
 * Both `html` and `externalUrl` are required, so a page that lacks one has an empty text instead
 * of a missing field.
 */
export interface ContentPage {
  id: number;
  slug: string;
  title: Text;
  html: Text;
  /**
   * Empty for pages that show their own HTML.
   */
  externalUrl: string;
}

/**
 * Takes both languages side by side and combines them with `defineText`. The title is a pair,
 * because a page always needs one, while the content may be left out.
 */
const createPage = (
  id: number,
  slug: string,
  title: [string, string],
  en = '',
  zh = '',
  externalUrl = '',
): ContentPage => ({
  id,
  slug,
  title: defineText(...title),
  html: defineText(en, zh),
  externalUrl,
});

/**
 * The measurements are shared and only the headings are passed in, so the tables of both languages
 * can't drift apart. Pass exactly three headings, in the order size, chest and waist, since each
 * row has three cells. They are inserted unchanged and must already be valid HTML.
 */
const buildSizeTable = (headings: string[]) =>
  `<table><tr>${headings.map((heading) => `<th>${heading}</th>`).join('')}</tr>${[
    ['XS', '80–84', '62–66'],
    ['S', '84–88', '66–70'],
    ['M', '88–94', '70–76'],
    ['L', '94–100', '76–82'],
    ['XL', '100–108', '82–90'],
  ]
    .map((row) => `<tr>${row.map((cell) => `<td>${cell}</td>`).join('')}</tr>`)
    .join('')}</table>`;

/**
 * Amounts and deadlines are written out in each language, such as the free delivery from HK$500,
 * so a change has to be made in both texts. Ids and slugs identify the pages and must stay unique.
 */
export const pages: ContentPage[] = [
  createPage(
    1,
    'shipping',
    ['Delivery', '送貨'],
    '<h2>Home delivery</h2><p>We send parcels from Monday to Saturday. What you order before noon leaves on the same day.</p><ul><li>Standard: HK$40, free from HK$500</li><li>On a day of your choice: HK$60, from HK$200</li></ul><h2>Collect at a shop</h2><p>Free of charge. We keep your parcel for seven days.</p>',
    '<h2>送貨上門</h2><p>星期一至六送貨，中午前下單即日寄出。</p><ul><li>標準送貨：HK$40，滿 HK$500 免運費</li><li>指定日期送貨：HK$60，須滿 HK$200</li></ul><h2>分店自取</h2><p>免費，貨品保留七天。</p>',
  ),
  createPage(
    2,
    'returns',
    ['Returns', '退貨'],
    '<p>Changed your mind? Send things back within 14 days, unworn and with their tags.</p><ol><li>Open the order and choose what you return.</li><li>Pack it and hand it to our courier or to any Lanvoy shop.</li><li>We refund you within five working days.</li></ol>',
    '<p>改變主意？貨品如未經穿着並保留吊牌，可於 14 天內退回。</p><ol><li>打開訂單，選擇要退回的貨品。</li><li>包裝好後交給速遞員或任何一間 Lanvoy 分店。</li><li>我們會於五個工作天內退款。</li></ol>',
  ),
  createPage(
    3,
    'membership',
    ['Membership', '會籍'],
    '<p>One point for every dollar, better prices on many things and a gift on your birthday.</p><h2>The ranks</h2><ul><li>Silver from 1,000 points</li><li>Gold from 5,000 points</li><li>Black from 20,000 points</li></ul>',
    '<p>每消費 $1 可得 1 分，更享會員優惠價及生日禮物。</p><h2>會籍級別</h2><ul><li>銀級：1,000 分</li><li>金級：5,000 分</li><li>黑卡級：20,000 分</li></ul>',
  ),
  createPage(
    4,
    'help',
    ['Contact us', '聯絡我們'],
    '<p>We answer every day from 9:00 to 21:00.</p><p><a href="tel:+85201000000">+852 0100 0000</a><br><a href="mailto:hello@example.com">hello@example.com</a></p>',
    '<p>服務時間為每日 9:00 至 21:00。</p><p><a href="tel:+85201000000">+852 0100 0000</a><br><a href="mailto:hello@example.com">hello@example.com</a></p>',
  ),
  createPage(
    5,
    'size-guide',
    ['Size guide', '尺碼指南'],
    `<p>All sizes in centimetres.</p>${buildSizeTable(['Size', 'Chest', 'Waist'])}`,
    `<p>單位為厘米。</p>${buildSizeTable(['尺碼', '胸圍', '腰圍'])}`,
  ),
  createPage(
    6,
    'terms-and-conditions',
    ['Terms and conditions', '條款及細則'],
    '<p>This is the sample shop of a development server. Nothing here is for sale, and no order is ever sent.</p>',
    '<p>這是開發用的示範商店，所有貨品均不作出售，訂單亦不會寄出。</p>',
  ),
  createPage(
    7,
    'privacy-policy',
    ['Privacy', '私隱政策'],
    '<p>Everything you enter stays in the memory of the machine that runs this server and is gone when it stops.</p>',
    '<p>您輸入的資料只存於執行此伺服器的電腦記憶體，伺服器停止後即會清除。</p>',
  ),
  createPage(
    8,
    'video',
    ['How a lamp is made', '枱燈的誕生'],
    '<p>Three minutes in the workshop.</p><iframe src="{{origin}}/dev/web/video" data-aspectRatio="16/9" title="video"></iframe>',
    '<p>工房裡的三分鐘。</p><iframe src="{{origin}}/dev/web/video" data-aspectRatio="16/9" title="影片"></iframe>',
  ),
  createPage(9, 'partner', ['Our partner', '合作夥伴'], '', '', '{{origin}}/dev/web/links'),
];
