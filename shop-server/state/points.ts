import dayjs from 'dayjs';
import { rankOf, ranks } from '../seed/ranks';
import { openLots } from '../views/customers';
import { defineText, roundToCents, type Text } from '../wire/text';
import type { TierLogic } from './catalogue';
import type { Customer, PointTransaction } from './records';
import type { Shop } from './shop';

export const inAYear = (from: Date) => dayjs(from).add(1, 'year').toDate();

const add = (shop: Shop, customer: Customer, given: Partial<PointTransaction> & { points: number }) =>
  shop.pointTransactions.unshift({
    id: shop.nextId('points'),
    userId: customer.id,
    unspentPoints: 0,
    activeAt: shop.clock.now(),
    expireAt: null,
    codeLabel: '',
    description: '',
    couponTokenId: null,
    storeCode: null,
    ...given,
  });

/** Takes points from the lots that expire first. */
export function spendPoints(
  shop: Shop,
  customer: Customer,
  points: number,
  description: Text,
  couponTokenId: number | null = null,
) {
  let left = points;
  for (const lot of openLots(shop, customer.id)) {
    const taken = Math.min(left, lot.unspentPoints);
    lot.unspentPoints = roundToCents(lot.unspentPoints - taken);
    left = roundToCents(left - taken);
  }
  add(shop, customer, {
    points: -points,
    codeLabel: defineText('Redeemed', '兌換'),
    description,
    couponTokenId,
  });
}

export const returnPoints = (shop: Shop, customer: Customer, points: number, description: Text) =>
  add(shop, customer, {
    points,
    unspentPoints: points,
    expireAt: inAYear(shop.clock.now()),
    codeLabel: defineText('Returned', '退回'),
    description,
    isReturned: true,
  });

/** What counts towards the ranks: everything gained within a year, spent or not. */
export const pointsGained = ({ pointTransactions, clock }: Shop, userId: number) =>
  roundToCents(
    pointTransactions
      .filter((one) => one.userId === userId && one.points > 0 && !one.isReturned)
      .filter(({ activeAt }) => inAYear(activeAt) > clock.now())
      .reduce((sum, { points }) => sum + points, 0),
  );

export function gainPoints(shop: Shop, customer: Customer, points: number, storeCode: string | null) {
  if (points <= 0) return;
  add(shop, customer, {
    points,
    unspentPoints: points,
    expireAt: inAYear(shop.clock.now()),
    codeLabel: defineText('Purchase', '購物'),
    description: defineText('Points for your order', '訂單積分'),
    storeCode,
  });
  const gained = pointsGained(shop, customer.id);
  const reached = ranks.filter((rank) => rank.rankDisplayMode === 'default' && rank.points <= gained).at(-1);
  if (reached && reached.rankWeight > rankOf(customer.rank).rankWeight) setRank(shop, customer, reached.code);
}

function setRank(shop: Shop, customer: Customer, code: string) {
  customer.rank = code;
  customer.rankExpiresAt = inAYear(shop.clock.now());
}

/** A step between the ranks is sold only to those who stand where it starts. */
export const isOfferedTo = ({ fromCustomerRankCodes }: TierLogic, { rank }: Customer) =>
  fromCustomerRankCodes.includes(rank);

/** What a bought membership does. */
export function applyTier(shop: Shop, customer: Customer, { type, toCustomerRankCode }: TierLogic) {
  if (type === 'upgrade') setRank(shop, customer, toCustomerRankCode);
  else customer.rankExpiresAt = inAYear(customer.rankExpiresAt ?? shop.clock.now());
}
