import type { Benefit } from '../state/pricing';
import { defineText, type Text } from '../wire/text';
import { kitchenChannels } from './reference';

export interface Coupon {
  id: number;
  name: Text;
  excerpt: Text;
  picture: string;
  /** Days from today. */
  starts: number;
  ends: number;
  group: Text | null;
  /** Whether customers may collect it, and for how many points. */
  onOffer: boolean;
  points: number;
  benefit: Benefit;
  /** The subtotal from which it counts. */
  from: number;
  /** Channels of the shop where it counts; empty means all. */
  channels: string[];
  /** Stores where it counts; empty means all. */
  stores: string[];
  requiredManualTrigger: boolean;
  isTransferable: boolean;
  shareable: boolean;
  requireSecret: boolean;
  tokenDisplayMode:
    | 'token'
    | 'token_after_usage'
    | 'token_after_transfer_completed'
    | 'secret_after_usage'
    | 'no_show';
  autoAssignItem?: { skuCode: string; productCode: string; colorOptionCode: string; quantity: number };
}

const shop = defineText('Shop', '商店');
const kitchen = defineText('Kitchen', '廚房');

const coupon = (
  id: number,
  name: Text,
  excerpt: Text,
  picture: string,
  benefit: Omit<Benefit, 'title'>,
  more: Partial<Coupon> = {},
): Coupon => ({
  id,
  name,
  excerpt,
  picture,
  starts: -30,
  ends: 60 + id,
  group: shop,
  onOffer: true,
  points: 0,
  benefit: { ...benefit, title: name },
  from: 0,
  channels: [],
  stores: [],
  requiredManualTrigger: false,
  isTransferable: false,
  shareable: false,
  requireSecret: false,
  tokenDisplayMode: 'token',
  ...more,
});

export const coupons: Coupon[] = [
  coupon(
    1,
    defineText('Ten off', '減 $10'),
    defineText('HK$10 off from HK$100', '滿 HK$100 減 HK$10'),
    'coupon-shop',
    { kind: 'amount', value: 10 },
    { points: 200, from: 100 },
  ),
  coupon(
    2,
    defineText('Free cake', '免費蛋糕'),
    defineText('A slice of strawberry layer cake', '士多啤梨千層蛋糕一件'),
    'coupon-cake',
    { kind: 'free', value: 0, products: ['CAKE-01'] },
    {
      points: 350,
      group: kitchen,
      channels: kitchenChannels,
      isTransferable: true,
      autoAssignItem: { skuCode: 'CAKE-01', productCode: 'CAKE-01', colorOptionCode: '', quantity: 1 },
    },
  ),
  coupon(
    3,
    defineText('A tenth off everything', '全單九折'),
    defineText('10% off from HK$300', '滿 HK$300 全單九折'),
    'coupon-tenth',
    { kind: 'percent', value: 10 },
    { onOffer: false, from: 300, requiredManualTrigger: true },
  ),
  coupon(
    4,
    defineText('Opening party', '開幕派對'),
    defineText('HK$50 off at our new shop in Tai Po', '大埔新店減 HK$50'),
    'coupon-party',
    { kind: 'amount', value: 50 },
    { starts: 12, ends: 40, points: 100 },
  ),
  coupon(
    5,
    defineText('Summer past', '夏日回憶'),
    defineText('HK$20 off, until the end of summer', '夏季完結前減 HK$20'),
    'coupon-summer',
    { kind: 'amount', value: 20 },
    { starts: -120, ends: -20, onOffer: false },
  ),
  coupon(
    6,
    defineText('Cash voucher HK$50', 'HK$50 現金券'),
    defineText('As good as cash, here and at the till', '於應用程式及收銀處等同現金使用'),
    'coupon-cash',
    { kind: 'voucher', value: 50 },
    {
      points: 900,
      requireSecret: true,
      tokenDisplayMode: 'secret_after_usage',
    },
  ),
  coupon(
    7,
    defineText('Friends’ tea', '知己茶聚'),
    defineText('A pot of tea for you and a friend', '與朋友共享一壺茶'),
    'coupon-tea',
    { kind: 'free', value: 0, products: ['TEA-01'] },
    {
      points: 150,
      group: kitchen,
      channels: kitchenChannels,
      shareable: true,
      tokenDisplayMode: 'token_after_transfer_completed',
    },
  ),
  coupon(
    8,
    defineText('Store treat', '分店小驚喜'),
    defineText('HK$15 off in Central and Sheung Wan', '中環及上環分店減 HK$15'),
    'coupon-tenth',
    { kind: 'amount', value: 15 },
    { points: 120, stores: ['S01', 'K01'] },
  ),
  coupon(
    9,
    defineText('Far away', '遙遠的願望'),
    defineText('A weekend by the sea', '海邊週末之旅'),
    'coupon-summer',
    { kind: 'amount', value: 1000 },
    { points: 99_999 },
  ),
  coupon(
    10,
    defineText('Gift voucher HK$100', 'HK$100 禮券'),
    defineText('Spend it in a store, or give it to a friend', '於分店使用，或轉贈朋友'),
    'coupon-cash',
    { kind: 'voucher', value: 100 },
    {
      points: 1800,
      channels: ['pos'],
      isTransferable: true,
      requireSecret: true,
      tokenDisplayMode: 'secret_after_usage',
    },
  ),
];

interface Promo {
  code: string;
  value: number;
  channels?: string[];
  from?: number;
  expired?: boolean;
}

/** Codes that anybody may type in. */
export const promos: Promo[] = [
  { code: 'WELCOME20', value: 20 },
  { code: 'EXPIRED', value: 20, expired: true },
  { code: 'KITCHEN', value: 15, channels: ['take_away'] },
  { code: 'BIGCART', value: 100, from: 1000 },
  { code: 'UPGRADE', value: 30, channels: ['membership_upgrade'] },
];

export const promoCoupons: Coupon[] = promos.map(({ code, value, channels = [], from = 0, expired }, index) =>
  coupon(
    101 + index,
    code,
    defineText(`HK$${value} off`, `減 HK$${value}`),
    'coupon-shop',
    { kind: 'amount', value },
    {
      onOffer: false,
      group: null,
      channels,
      from,
      ends: expired ? -1 : 365,
    },
  ),
);

export const allCoupons = [...coupons, ...promoCoupons];

/** What typing in a redeem code gives, after some seconds or at once; a broken one ends in an error. */
export const redeemCodes: Record<string, { coupons: number[]; atOnce?: true; broken?: true }> = {
  ONE: { coupons: [1] },
  TWO: { coupons: [2, 7] },
  NOW: { coupons: [1], atOnce: true },
  BROKEN: { coupons: [1], broken: true },
};
