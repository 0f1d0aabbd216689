/*
 * Keeps the record of a customer's points and derives the rank from it. Changes to the balance are
 * added to the front of `shop.pointTransactions`, and spending also lowers `unspentPoints` on the
 * earlier transactions that pay for it. Awarding points adds the purchase first and then checks
 * the year's earnings, so that the new points can already raise the rank. Paid memberships change
 * the rank or its expiry without touching the points.
 */
import dayjs from 'dayjs';
import { getUnspentTransactions } from '../json/customers';
import { getRank, ranks } from '../seed/ranks';
import { defineText, roundToCents, type Text } from '../wire/text';
import type { TierLogic } from './catalogue';
import type { Customer, PointTransaction } from './records';
import type { Shop } from './shop';

/**
 * Returns a new date and leaves `date` unchanged. 29 February becomes 28 February of the next
 * year.
 */
export const addYear = (date: Date) => dayjs(date).add(1, 'year').toDate();

/**
 * `fields` is spread last, so callers can override each default. A deduction keeps the default of
 * 0 unspent points because it has nothing to spend.
 */
const addPointTransaction = (
  shop: Shop,
  customer: Customer,
  fields: Partial<PointTransaction> & { points: number },
) =>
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
    ...fields,
  });

/** Deducts points from the customer's balance, starting with the points that expire first. */
export function spendPoints(
  shop: Shop,
  customer: Customer,
  points: number,
  description: Text,
  couponTokenId: number | null = null,
) {
  let remainingPoints = points;
  // Spending 50 points from transactions with 30 and 40 unspent leaves 0 and 20. Once nothing
  // remains, later transactions lose 0.
  for (const transaction of getUnspentTransactions(shop, customer.id)) {
    const spentPoints = Math.min(remainingPoints, transaction.unspentPoints);
    transaction.unspentPoints = roundToCents(transaction.unspentPoints - spentPoints);
    remainingPoints = roundToCents(remainingPoints - spentPoints);
  }
  addPointTransaction(shop, customer, {
    points: -points,
    codeLabel: defineText('Redeemed', '兌換'),
    description,
    couponTokenId,
  });
}

/**
 * `isReturned` keeps the refund out of `getEarnedPoints`. The points get a full year from now,
 * whatever expiry they had before.
 */
export const refundPoints = (shop: Shop, customer: Customer, points: number, description: Text) =>
  addPointTransaction(shop, customer, {
    points,
    unspentPoints: points,
    expireAt: addYear(shop.clock.now()),
    codeLabel: defineText('Returned', '退回'),
    description,
    isReturned: true,
  });

/**
 * Returns the points that count towards the next rank: all points that the customer has earned in the past
 * year, even if they have been spent.
 */
export const getEarnedPoints = ({ pointTransactions, clock }: Shop, userId: number) =>
  roundToCents(
    pointTransactions
      .filter(
        (transaction) => transaction.userId === userId && transaction.points > 0 && !transaction.isReturned,
      )
      .filter(({ activeAt }) => addYear(activeAt) > clock.now())
      .reduce((sum, { points }) => sum + points, 0),
  );

export function awardPoints(shop: Shop, customer: Customer, points: number, storeCode: string | null) {
  if (points <= 0) return;
  addPointTransaction(shop, customer, {
    points,
    unspentPoints: points,
    expireAt: addYear(shop.clock.now()),
    codeLabel: defineText('Purchase', '購物'),
    description: defineText('Points for your order', '訂單積分'),
    storeCode,
  });
  const earnedPoints = getEarnedPoints(shop, customer.id);
  // `at(-1)` takes the last match, so `ranks` must be sorted by ascending points. With thresholds
  // of 0, 100 and 500, 250 earned points reach the second rank.
  const reachedRank = ranks
    .filter((rank) => rank.rankDisplayMode === 'default' && rank.points <= earnedPoints)
    .at(-1);
  // Purchases never lower a rank, and reaching the same rank again doesn't extend its expiry.
  if (reachedRank && reachedRank.rankWeight > getRank(customer.rank).rankWeight)
    setRank(shop, customer, reachedRank.code);
}

function setRank(shop: Shop, customer: Customer, code: string) {
  customer.rank = code;
  customer.rankExpiresAt = addYear(shop.clock.now());
}

/** Whether the customer's current rank allows this membership upgrade or renewal. */
export const isMembershipTierAvailable = ({ fromCustomerRankCodes }: TierLogic, { rank }: Customer) =>
  fromCustomerRankCodes.includes(rank);

/** Upgrades or extends the customer's rank after they have paid for a membership. */
export function applyMembershipTier(shop: Shop, customer: Customer, { type, toCustomerRankCode }: TierLogic) {
  // Other types keep the remaining time: with three months left, the rank then lasts 15 months.
  if (type === 'upgrade') setRank(shop, customer, toCustomerRankCode);
  else customer.rankExpiresAt = addYear(customer.rankExpiresAt ?? shop.clock.now());
}
