/*
 * Defines the collectable and sample coupons, the promo codes, and the codes that redeem coupons.
 * Promo codes are converted to the same Coupon shape, so that one kind of record covers both.
 * createCoupon supplies the defaults for both lists, and each entry states only what differs.
 * Other seed data and the redeem codes refer to coupons by id, so the ids must stay stable and
 * unique across both lists.
 */
import type { Benefit } from '../state/pricing';
import { defineText, type Text } from '../wire/text';
import { kitchenChannelCodes } from './reference';

export interface Coupon {
  id: number;
  name: Text;
  excerpt: Text;
  picture: string;
  /**
   * Both ends of the validity period are day offsets from today, and negative numbers lie in the
   * past. Coupon 5 runs from -120 to -20, so it is already over, while coupon 4 starts only in 12
   * days.
   */
  startsInDays: number;
  endsInDays: number;
  /**
   * Null for promo codes, which belong to neither the shop nor the kitchen group.
   */
  group: Text | null;
  isCollectable: boolean;
  priceInPoints: number;
  benefit: Benefit;
  /**
   * In Hong Kong dollars. The default of 0 sets no minimum.
   */
  minimumSubtotal: number;
  /**
   * Codes of the channels that accept the coupon. If the list is empty, all channels that sell products
   * accept it.
   */
  channels: string[];
  /** Codes of the stores that accept the coupon. If the list is empty, all stores accept it. */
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
  /**
   * Names the product that goes with the coupon. Coupon 2 uses the same code here as in the
   * `products` of its benefit, so change both together.
   */
  autoAssignItem?: { skuCode: string; productCode: string; colorOptionCode: string; quantity: number };
}

const shopGroupName = defineText('Shop', '商店');
const kitchenGroupName = defineText('Kitchen', '廚房');

/**
 * The overrides are spread last, so they win over every default. The benefit takes its title from
 * the coupon's name, which is why callers pass it without one. The default end depends on the id,
 * which spreads the end dates: coupon 1 ends in 61 days and coupon 10 in 70.
 */
const createCoupon = (
  id: number,
  name: Text,
  excerpt: Text,
  picture: string,
  benefit: Omit<Benefit, 'title'>,
  overrides: Partial<Coupon> = {},
): Coupon => ({
  id,
  name,
  excerpt,
  picture,
  startsInDays: -30,
  endsInDays: 60 + id,
  group: shopGroupName,
  isCollectable: true,
  priceInPoints: 0,
  benefit: { ...benefit, title: name },
  minimumSubtotal: 0,
  channels: [],
  stores: [],
  requiredManualTrigger: false,
  isTransferable: false,
  shareable: false,
  requireSecret: false,
  tokenDisplayMode: 'token',
  ...overrides,
});

/**
 * Ids here must stay below 101, where the ids of the promo codes begin. addCouponTokens picks
 * coupons from this list by id, so giving an id to another coupon changes the sample customer's
 * history.
 */
export const coupons: Coupon[] = [
  createCoupon(
    1,
    defineText('Ten off', '減 $10'),
    defineText('HK$10 off from HK$100', '滿 HK$100 減 HK$10'),
    'coupon-shop',
    { kind: 'amount', value: 10 },
    { priceInPoints: 200, minimumSubtotal: 100 },
  ),
  createCoupon(
    2,
    defineText('Free cake', '免費蛋糕'),
    defineText('A slice of strawberry layer cake', '士多啤梨千層蛋糕一件'),
    'coupon-cake',
    { kind: 'free', value: 0, products: ['CAKE-01'] },
    {
      priceInPoints: 350,
      group: kitchenGroupName,
      channels: kitchenChannelCodes,
      isTransferable: true,
      autoAssignItem: { skuCode: 'CAKE-01', productCode: 'CAKE-01', colorOptionCode: '', quantity: 1 },
    },
  ),
  createCoupon(
    3,
    defineText('A tenth off everything', '全單九折'),
    defineText('10% off from HK$300', '滿 HK$300 全單九折'),
    'coupon-tenth',
    { kind: 'percent', value: 10 },
    { isCollectable: false, minimumSubtotal: 300, requiredManualTrigger: true },
  ),
  createCoupon(
    4,
    defineText('Opening party', '開幕派對'),
    defineText('HK$50 off at our new shop in Tai Po', '大埔新店減 HK$50'),
    'coupon-party',
    { kind: 'amount', value: 50 },
    { startsInDays: 12, endsInDays: 40, priceInPoints: 100 },
  ),
  createCoupon(
    5,
    defineText('Summer past', '夏日回憶'),
    defineText('HK$20 off, until the end of summer', '夏季完結前減 HK$20'),
    'coupon-summer',
    { kind: 'amount', value: 20 },
    { startsInDays: -120, endsInDays: -20, isCollectable: false },
  ),
  createCoupon(
    6,
    defineText('Cash voucher HK$50', 'HK$50 現金券'),
    defineText('As good as cash, here and at the till', '於應用程式及收銀處等同現金使用'),
    'coupon-cash',
    { kind: 'voucher', value: 50 },
    {
      priceInPoints: 900,
      requireSecret: true,
      tokenDisplayMode: 'secret_after_usage',
    },
  ),
  createCoupon(
    7,
    defineText('Friends’ tea', '知己茶聚'),
    defineText('A pot of tea for you and a friend', '與朋友共享一壺茶'),
    'coupon-tea',
    { kind: 'free', value: 0, products: ['TEA-01'] },
    {
      priceInPoints: 150,
      group: kitchenGroupName,
      channels: kitchenChannelCodes,
      shareable: true,
      tokenDisplayMode: 'token_after_transfer_completed',
    },
  ),
  createCoupon(
    8,
    defineText('Store treat', '分店小驚喜'),
    defineText('HK$15 off in Central and Sheung Wan', '中環及上環分店減 HK$15'),
    'coupon-tenth',
    { kind: 'amount', value: 15 },
    { priceInPoints: 120, stores: ['S01', 'K01'] },
  ),
  createCoupon(
    9,
    defineText('Far away', '遙遠的願望'),
    defineText('A weekend by the sea', '海邊週末之旅'),
    'coupon-summer',
    { kind: 'amount', value: 1000 },
    { priceInPoints: 99_999 },
  ),
  createCoupon(
    10,
    defineText('Gift voucher HK$100', 'HK$100 禮券'),
    defineText('Spend it in a store, or give it to a friend', '於分店使用，或轉贈朋友'),
    'coupon-cash',
    { kind: 'voucher', value: 100 },
    {
      priceInPoints: 1800,
      channels: ['pos'],
      isTransferable: true,
      requireSecret: true,
      tokenDisplayMode: 'secret_after_usage',
    },
  ),
];

interface PromoCode {
  code: string;
  /**
   * The discount in Hong Kong dollars. It is used both for the benefit and for the excerpt, so 20
   * also produces the text "HK$20 off".
   */
  value: number;
  channels?: string[];
  minimumSubtotal?: number;
  /**
   * Moves the end to yesterday instead of a year ahead. The start keeps its default, so an expired
   * code was valid from 30 days ago until yesterday.
   */
  isExpired?: boolean;
}

/** Unlike coupons, promo codes don't belong to a customer. Anyone can use them. */
export const promoCodes: PromoCode[] = [
  { code: 'WELCOME20', value: 20 },
  { code: 'EXPIRED', value: 20, isExpired: true },
  { code: 'KITCHEN', value: 15, channels: ['take_away'] },
  { code: 'BIGCART', value: 100, minimumSubtotal: 1000 },
  { code: 'UPGRADE', value: 30, channels: ['membership_upgrade'] },
];

/**
 * Ids follow the position in `promoCodes`: WELCOME20 gets 101 and UPGRADE gets 105. Inserting a
 * code in the middle shifts the ids after it, so add new codes at the end. The code is passed as
 * the name, from which addPromoCodes later takes the token. Promo coupons are not collectable.
 */
export const promoCoupons: Coupon[] = promoCodes.map(
  ({ code, value, channels = [], minimumSubtotal = 0, isExpired }, index) =>
    createCoupon(
      101 + index,
      code,
      defineText(`HK$${value} off`, `減 HK$${value}`),
      'coupon-shop',
      { kind: 'amount', value },
      {
        isCollectable: false,
        group: null,
        channels,
        minimumSubtotal,
        endsInDays: isExpired ? -1 : 365,
      },
    ),
);

/**
 * Lookups by id search this joined list and take the first match, so a duplicate id would hide the
 * later coupon.
 */
export const allCoupons = [...coupons, ...promoCoupons];

/**
 * Coupons by redeem code. Redeeming a code takes a few seconds unless `isInstant` is set, and fails if
 * `fails` is set.
 */
export const redeemCodes: Record<string, { couponIds: number[]; isInstant?: true; fails?: true }> = {
  ONE: { couponIds: [1] },
  TWO: { couponIds: [2, 7] },
  NOW: { couponIds: [1], isInstant: true },
  BROKEN: { couponIds: [1], fails: true },
};
