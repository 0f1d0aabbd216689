import { rankOf, ranks, rankView } from '../seed/ranks';
import { inAYear, pointsGained } from '../state/points';
import type { PointTransaction } from '../state/records';
import { couponTokenView } from '../views/coupons';
import { affiliationView, openLots, pointsOf } from '../views/customers';
import type { Routes } from '../wire/edge';
import { list } from '../wire/lists';
import type { ShopRequest } from '../wire/shop-request';
import { defineText, formatAmount } from '../wire/text';
import { oneself } from './customers';

function standing(req: ShopRequest) {
  const { shop } = req;
  const customer = oneself(req);
  const current = rankOf(customer.rank);
  const next = ranks.find(
    (rank) => rank.rankDisplayMode === 'default' && rank.rankWeight > current.rankWeight,
  );
  const gained = pointsGained(shop, customer.id);
  return {
    totalLoyaltyPoints: formatAmount(pointsOf(shop, customer.id)),
    currentCustomerRank: rankView(current),
    currentCustomerRankExpiresAt: customer.rankExpiresAt,
    currentCustomerRankPointsAccumulated: formatAmount(gained),
    ...(next && {
      nextCustomerRank: rankView(next),
      nextCustomerRankExpiresAt: inAYear(shop.clock.now()),
      nextCustomerRankPointsAccumulated: formatAmount(gained),
      nextCustomerRankPointsRequired: formatAmount(Math.max(0, next.points - gained)),
    }),
  };
}

const expiry = ({ expireAt }: PointTransaction, missing: number) => expireAt?.getTime() ?? missing;

const orders: Record<string, (one: PointTransaction, other: PointTransaction) => number> = {
  active_at_desc: (one, other) => other.activeAt.getTime() - one.activeAt.getTime(),
  expire_at: (one, other) => expiry(one, Infinity) - expiry(other, Infinity) || 0,
  // The application sends this misspelling.
  expire_at_dsec: (one, other) => expiry(other, 0) - expiry(one, 0),
};

function transactions(req: ShopRequest) {
  const { id } = req.requireMember();
  const scopes = req.getParams('scopes');
  const found = scopes.includes('unspent')
    ? openLots(req.shop, id).filter(({ expireAt }) => expireAt || !scopes.includes('will_expire'))
    : req.shop.pointTransactions.filter(({ userId }) => userId === id);
  return [...found].sort(orders[req.getParam('sort_by') ?? ''] ?? orders.active_at_desc);
}

function transactionView(
  { userId, couponTokenId, storeCode, isReturned, ...one }: PointTransaction,
  req: ShopRequest,
) {
  const token = req.shop.couponTokens.find(({ id }) => id === couponTokenId);
  return {
    ...one,
    points: formatAmount(one.points),
    unspentPoints: formatAmount(one.unspentPoints),
    activeAtLabel: one.points < 0 ? defineText('Used', '使用日期') : defineText('Earned', '獲得日期'),
    couponToken: token ? couponTokenView(token, req) : null,
    meta: { storeCode },
  };
}

export const loyaltyRoutes: Routes = {
  'GET users/:id/loyalty_information': (req) => ({ loyaltyInformation: standing(req) }),
  'GET users/:id/affiliation_data': (req) => ({ affiliationData: affiliationView(req.shop, oneself(req)) }),
  'GET loyalty_point_transactions': (req) =>
    list(req, 'loyaltyPointTransactions', transactions(req), (one) => transactionView(one, req)),
  'GET customer_ranks': (req) => list(req, 'customerRanks', ranks, rankView),
};
