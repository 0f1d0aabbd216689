/*
 * Reports a customer's rank, points, affiliation data and point transactions, and lists the ranks.
 * Routes with a customer id in the path go through `requireOwnAccount`, while the transaction list
 * takes its customer from the sign-in alone. Transactions are selected by scope, then sorted, and
 * then passed to the pagination with the function that turns them into JSON.
 */
import { toCouponTokenJson } from '../json/coupons';
import { getPointsBalance, getUnspentTransactions, toAffiliationJson } from '../json/customers';
import { getRank, ranks, toRankJson } from '../seed/ranks';
import { addYear, getEarnedPoints } from '../state/points';
import type { PointTransaction } from '../state/records';
import { paginate } from '../wire/paginate';
import type { Routes } from '../wire/routing';
import type { ShopRequest } from '../wire/shop-request';
import { defineText, formatAmount } from '../wire/text';
import { requireOwnAccount } from './customers';

function getLoyaltyInformation(req: ShopRequest) {
  const { shop } = req;
  const customer = requireOwnAccount(req);
  const currentRank = getRank(customer.rank);
  // `find` takes the first match, so this is the next rank up only while `ranks` is sorted by
  // ascending weight. If no higher rank exists, the response omits the four fields about the next
  // rank.
  const nextRank = ranks.find(
    (rank) => rank.rankDisplayMode === 'default' && rank.rankWeight > currentRank.rankWeight,
  );
  // Progress towards the next rank uses this figure, not the points balance. If the next rank
  // needs 1000 points, 300 earned points leave 700 to go, and 1200 leave 0 instead of -200.
  const earnedPoints = getEarnedPoints(shop, customer.id);
  return {
    totalLoyaltyPoints: formatAmount(getPointsBalance(shop, customer.id)),
    currentCustomerRank: toRankJson(currentRank),
    currentCustomerRankExpiresAt: customer.rankExpiresAt,
    currentCustomerRankPointsAccumulated: formatAmount(earnedPoints),
    ...(nextRank && {
      nextCustomerRank: toRankJson(nextRank),
      nextCustomerRankExpiresAt: addYear(shop.clock.now()),
      nextCustomerRankPointsAccumulated: formatAmount(earnedPoints),
      nextCustomerRankPointsRequired: formatAmount(Math.max(0, nextRank.points - earnedPoints)),
    }),
  };
}

/**
 * The fallback decides where transactions without an expiry date are sorted. `Infinity` in
 * ascending order and 0 in descending order both put them last.
 */
const getExpiryTime = ({ expireAt }: PointTransaction, fallbackTime: number) =>
  expireAt?.getTime() ?? fallbackTime;

const comparatorBySortOrder: Record<string, (item: PointTransaction, other: PointTransaction) => number> = {
  active_at_desc: (item, other) => other.activeAt.getTime() - item.activeAt.getTime(),
  // Two transactions without an expiry date give `Infinity - Infinity`, which is NaN. `|| 0` turns
  // this into a tie.
  expire_at: (item, other) => getExpiryTime(item, Infinity) - getExpiryTime(other, Infinity) || 0,
  // Don't correct the typo in "dsec". The app sends the value with this spelling.
  expire_at_dsec: (item, other) => getExpiryTime(other, 0) - getExpiryTime(item, 0),
};

function getMatchingTransactions(req: ShopRequest) {
  const { id } = req.requireMember();
  const scopes = req.getParams('scopes');
  // `will_expire` only has an effect together with `unspent`. On its own, it returns all of the
  // customer's transactions.
  const transactions = scopes.includes('unspent')
    ? getUnspentTransactions(req.shop, id).filter(
        ({ expireAt }) => expireAt || !scopes.includes('will_expire'),
      )
    : req.shop.pointTransactions.filter(({ userId }) => userId === id);
  // Sorts a copy, so the source array keeps its order. A missing or unknown `sort_by` value falls
  // back to the latest `activeAt` first.
  return [...transactions].sort(
    comparatorBySortOrder[req.getParam('sort_by') ?? ''] ?? comparatorBySortOrder.active_at_desc,
  );
}

/**
 * The fields named here are kept out of the spread below. Of these, only `storeCode` returns under
 * its own name, inside `meta`.
 */
function toTransactionJson(
  { userId, couponTokenId, storeCode, isReturned, ...transaction }: PointTransaction,
  req: ShopRequest,
) {
  const token = req.shop.couponTokens.find(({ id }) => id === couponTokenId);
  return {
    ...transaction,
    points: formatAmount(transaction.points),
    unspentPoints: formatAmount(transaction.unspentPoints),
    activeAtLabel: transaction.points < 0 ? defineText('Used', '使用日期') : defineText('Earned', '獲得日期'),
    couponToken: token ? toCouponTokenJson(token, req) : null,
    meta: { storeCode },
  };
}

export const loyaltyRoutes: Routes = {
  'GET users/:id/loyalty_information': (req) => ({ loyaltyInformation: getLoyaltyInformation(req) }),
  'GET users/:id/affiliation_data': (req) => ({
    affiliationData: toAffiliationJson(req.shop, requireOwnAccount(req)),
  }),
  'GET loyalty_point_transactions': (req) =>
    paginate(req, 'loyaltyPointTransactions', getMatchingTransactions(req), (transaction) =>
      toTransactionJson(transaction, req),
    ),
  'GET customer_ranks': (req) => paginate(req, 'customerRanks', ranks, toRankJson),
};
