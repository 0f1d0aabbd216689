/*
 * Fills the push inbox of user 1 from ten hand-written messages, each with `data` of a different
 * type, followed by messages derived from a stretch of the product list. The joined list is
 * numbered and dated by position alone, so order decides id, time and read state. The shop's
 * index, orders, coupon tokens, products and clock are all read while building, so they must be
 * filled beforehand.
 */
import { getTokenStatus } from '../state/coupons';
import type { PushMessage } from '../state/records';
import type { Shop } from '../state/shop';
import { buildText, defineText, type Text } from '../wire/text';
import { brands } from './taxonomy';

type MessageRow = [title: Text, content: Text, picture: string | null, data: PushMessage['data']];

/** Builds one message for each `data.type` that the app can open. */
function buildMessageForEachType(shop: Shop): MessageRow[] {
  const findProduct = (code: string) => shop.index.productByCode.get(code);
  // An unknown code does not throw: `String(undefined)` puts the text "undefined" into the
  // message.
  const getProductId = (code: string) => String(findProduct(code)?.id);
  // Index 1 takes the second colour option of the coat, so the message about navy depends on the
  // order of those options.
  const navyCoatColourOption = shop.index.colorOptionsByProduct.get(findProduct('COAT-01')?.id ?? 0)?.[1];
  const getOrderId = (reference: string) =>
    String(shop.orders.find(({ referenceNumber }) => referenceNumber === reference)?.id);
  const tenOffCouponToken = shop.couponTokens.find(
    (token) => token.userId === 1 && token.couponId === 1 && getTokenStatus(shop, token) === 'usable',
  );
  // Position matters: the first three rows are dated today and the first five stay unread, so
  // moving a row can change both.
  return [
    [
      defineText('Your food is ready', '您的餐點已準備好'),
      defineText(
        'Order 0025 waits for you at Lanvoy Kitchen Sheung Wan.',
        '訂單 0025 已可於 Lanvoy 廚房上環領取。',
      ),
      'noodles',
      { type: 'order', id: getOrderId('LV10025') },
    ],
    [
      defineText('The belted coat, now in navy', '腰帶大衣新增深藍色'),
      defineText('Only a few of each size.', '每個尺碼數量有限。'),
      null,
      { type: 'color_option', id: String(navyCoatColourOption?.id), productId: getProductId('COAT-01') },
    ],
    [
      defineText('A new lamp for long evenings', '長夜新燈'),
      defineText('Turned from one piece of ash.', '由一整塊白蠟木車製而成。'),
      null,
      { type: 'product', id: getProductId('LAMP-01') },
    ],
    [
      defineText('Everything by Über Garten', 'Über Garten 全系列'),
      defineText('Lamps, candles and vases from one small workshop.', '來自小工房的燈、蠟燭與花瓶。'),
      'candle-moss',
      { type: 'products', query: { brandCodes: brands.find(({ name }) => name === 'Über Garten')?.code } },
    ],
    [
      defineText('We have your return', '已收到您的退貨'),
      defineText('You get your money back within five working days.', '款項將於五個工作天內退回。'),
      'shirt-sage',
      { type: 'return_request', id: 'R1001', orderId: getOrderId('LV10018') },
    ],
    [
      defineText('Noodles at any hour', '深宵麵食'),
      defineText(
        'Lanvoy Kitchen Sheung Wan serves noodles around the clock.',
        'Lanvoy 廚房上環通宵供應麵食。',
      ),
      'store-lanvoy_kitchen',
      { type: 'store', id: '201' },
    ],
    [
      defineText('More for members', '會員禮遇升級'),
      defineText('Have a look at what your rank brings you.', '看看您的會籍禮遇。'),
      'slide-membership',
      { type: 'page', slug: 'membership' },
    ],
    [
      defineText('How to brew a pot for two', '兩人一壺茶'),
      defineText('Three minutes, not four.', '三分鐘，不是四分鐘。'),
      'article-tea',
      { type: 'article', id: '1' },
    ],
    [
      defineText('A coupon runs out soon', '優惠券即將到期'),
      defineText('Ten off waits in your coupons.', '「減 $10」仍在您的優惠券中。'),
      'coupon-shop',
      { type: 'coupon_token', id: String(tenOffCouponToken?.id) },
    ],
    [
      defineText('Somebody is on the way', '店員正前來'),
      defineText('We have seen that you called.', '我們已收到您的呼叫。'),
      null,
      {
        type: 'assistance_request',
        title: defineText('Somebody is on the way', '店員正前來'),
        body: defineText('Your table is next.', '馬上為您服務。'),
      },
    ],
  ];
}

/**
 * Takes positions 21 to 36 of the product list, so at most 16 messages, and fewer if the list is
 * shorter. One `translate` call handles the prefix and another the title, which keeps both in the
 * same locale.
 */
const buildBackInStockMessages = ({ products }: Shop): MessageRow[] =>
  products
    .slice(21, 37)
    .map((product) => [
      buildText(
        (translate) => `${translate(defineText('Back in stock: ', '重新上架：'))}${translate(product.title)}`,
      ),
      product.detailsPlainText,
      null,
      { type: 'product', id: String(product.id) },
    ]);

/**
 * Builds the push messages in the inbox, newest first. Three messages are from today, and five are unread.
 */
export const buildPushMessages = (shop: Shop): PushMessage[] =>
  [...buildMessageForEachType(shop), ...buildBackInStockMessages(shop)].map(
    ([title, content, picture, data], index) => {
      // Steps back 20 minutes per message but stops at midnight, so that the message still counts
      // as today's. At 00:30, index 0 gives 00:10, while index 1 would give 23:50 yesterday and
      // becomes 00:00.
      const recentTime = new Date(
        Math.max(
          shop.clock.daysFromToday(0, '00:00').getTime(),
          shop.clock.minutesFromNow(-20 * (index + 1)).getTime(),
        ),
      );
      // From index 3 on, messages lie three days apart: index 3 gives 2 - 9 = 7 days ago, index 4
      // gives 10 days ago.
      const sentAt = index < 3 ? recentTime : shop.clock.daysFromToday(2 - 3 * index, '10:30');
      // Ids fall from 500, so the newest message has the highest one. Read messages were opened an
      // hour after sending; the first of them, index 5, is 13 days old, so that hour has long
      // passed.
      return {
        id: 500 - index,
        userId: 1,
        title,
        content,
        picture,
        data,
        sentAt,
        readAt: index < 5 ? null : new Date(sentAt.getTime() + 3_600_000),
      };
    },
  );
