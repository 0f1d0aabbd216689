import { randomUUID } from 'node:crypto';
import { type Coupon, coupons, redeemCodes } from '../seed/coupons';
import { advanceTask, couponOf, findToken, isPromo, newToken, recordUsage, statusOf } from '../state/coupons';
import { spendPoints } from '../state/points';
import type { CouponToken, RedeemTask } from '../state/records';
import { couponTokenView, couponView, transferView, usageView } from '../views/coupons';
import { pointsOf } from '../views/customers';
import type { Routes } from '../wire/edge';
import { ErrorResponse, notFound } from '../wire/errors';
import { list } from '../wire/lists';
import { ensureFound, type ShopRequest } from '../wire/shop-request';
import { defineText } from '../wire/text';

/** "coupon_group,expires_at_asc" sorts by group first. */
function sortedBy<Item>(
  req: ShopRequest,
  items: Item[],
  group: (item: Item) => Coupon,
  orders: Record<string, (item: Item) => number>,
) {
  const parts = (req.getParam('sort_by') ?? '').split(',');
  const value = orders[parts.at(-1) ?? ''] ?? Object.values(orders)[0] ?? (() => 0);
  const byValue = [...items].sort((one, other) => value(one) - value(other));
  if (parts[0] !== 'coupon_group') return byValue;
  const place = (item: Item) => {
    const name = group(item).group;
    return name === null ? 9 : coupons.findIndex((coupon) => coupon.group === name);
  };
  return byValue.sort((one, other) => place(one) - place(other));
}

const atStore = (req: ShopRequest, { stores }: Coupon) => {
  const code = req.getParam('store_code_eq');
  return !code || !stores.length || stores.includes(code);
};

function onOffer(req: ShopRequest) {
  const offered = coupons.filter((coupon) => coupon.onOffer && coupon.ends >= 0 && atStore(req, coupon));
  return sortedBy(req, offered, (coupon) => coupon, {
    end_at_asc: ({ ends }) => ends,
    end_at_desc: ({ ends }) => -ends,
    loyalty_points: ({ points }) => points,
  });
}

/** The entry names its coupon already. */
const exchanged = defineText('Exchanged for a coupon', '兌換優惠券');

function collect(req: ShopRequest) {
  const customer = req.requireMember();
  const coupon = ensureFound(coupons.find(({ id }) => id === req.getId()));
  if (req.getPayload('couponToken').userId !== customer.id) throw notFound();
  if (!coupon.onOffer || coupon.ends < 0) {
    throw new ErrorResponse(422, {
      message: defineText('This coupon is no longer on offer.', '此優惠券已停止兌換。'),
    });
  }
  if (pointsOf(req.shop, customer.id) < coupon.points) {
    throw new ErrorResponse(422, { message: defineText('You do not have enough points.', '您的積分不足。') });
  }
  const token = newToken(req.shop, coupon, customer.id);
  if (coupon.points) spendPoints(req.shop, customer, coupon.points, exchanged, token.id);
  return { couponToken: couponTokenView(token, req) };
}

const mine = (req: ShopRequest) => {
  const { id } = req.requireMember();
  for (const task of req.shop.redeemTasks) advanceTask(req.shop, task);
  return req.shop.couponTokens.filter(({ userId }) => userId === id);
};

const tokenOf = (req: ShopRequest) => ensureFound(mine(req).find(({ id }) => id === req.getId()));

function owned(req: ShopRequest) {
  const scopes = req.getParams('scopes');
  const wanted = scopes.includes('expired') ? ['expired'] : ['usable', 'non_started'];
  const vouchers = scopes.some((scope) => scope.startsWith('with_require_secret'));
  const ids = req.getListParam('coupon_id');
  const fitting = mine(req).filter(
    (token) =>
      wanted.includes(statusOf(req.shop, token)) &&
      (!vouchers || couponOf(token).requireSecret) &&
      (!ids?.length || ids.includes(String(token.couponId))) &&
      atStore(req, couponOf(token)),
  );
  const sorted = sortedBy(req, fitting, couponOf, {
    created_at: ({ createdAt }) => createdAt.getTime(),
    created_at_desc: ({ createdAt }) => -createdAt.getTime(),
    expires_at: ({ expiresAt }) => expiresAt.getTime(),
    expires_at_asc: ({ expiresAt }) => expiresAt.getTime(),
    expires_at_desc: ({ expiresAt }) => -expiresAt.getTime(),
  });
  const unique = req.getParam('unique_by_coupon') === 'true';
  return unique
    ? sorted.filter((token, index) => sorted.findIndex((one) => one.couponId === token.couponId) === index)
    : sorted;
}

/** One's own coupon, a promo code, or somebody's open gift for whoever holds its transfer token. */
function byToken(req: ShopRequest) {
  const customer = req.requireMember();
  const token = findToken(req.shop, req.pathParams.token);
  const transfer = req.getParam('transfer_token');
  if (!token) throw transfer ? notFound() : new ErrorResponse(120101);
  const isGift = token.transferState === 'transfer_in_progress' && token.transferToken === transfer;
  if (!isPromo(token) && token.userId !== customer.id && !isGift) throw notFound();
  return { couponToken: couponTokenView(token, req) };
}

type Transfer = [
  from: CouponToken['transferState'][],
  to: CouponToken['transferState'],
  transferToken: () => string | null,
];

const transfers: Record<string, Transfer> = {
  transfer_out: [['transferable'], 'transfer_in_progress', randomUUID],
  transfer_undo: [['transfer_in_progress'], 'transferable', () => null],
  complete_transfer: [['transferable'], 'completed', () => null],
};

function transfer(req: ShopRequest) {
  const token = tokenOf(req);
  const [from, transferState, transferToken] = ensureFound(transfers[req.body?.data?.actionType]);
  if (!from.includes(token.transferState) || statusOf(req.shop, token) !== 'usable')
    throw new ErrorResponse(422);
  Object.assign(token, { transferState, transferToken: transferToken() });
  return { couponToken: couponTokenView(token, req) };
}

function acceptGift(req: ShopRequest) {
  const { shop } = req;
  const customer = req.requireMember();
  const { transferToken } = req.getPayload('couponToken');
  const token = shop.couponTokens.find((one) => one.token === req.pathParams.token);
  const isOpen = token?.transferState === 'transfer_in_progress' && token.transferToken === transferToken;
  if (!token || !isOpen || token.userId === null || token.userId === customer.id) throw notFound();
  shop.couponTransfers.unshift({
    id: shop.nextId('couponTransfer'),
    couponTokenId: token.id,
    from: token.userId,
    to: customer.id,
    transferAt: shop.clock.now(),
  });
  Object.assign(token, { userId: customer.id, transferState: 'completed', transferToken: null });
  return { couponToken: couponTokenView(token, req) };
}

function share(req: ShopRequest) {
  const token = tokenOf(req);
  if (token.sharedAt) {
    throw new ErrorResponse(120111, { sources: [{ errorCode: 120111, type: 'CouponToken', id: token.id }] });
  }
  token.sharedAt = req.shop.clock.now();
  return { couponToken: couponTokenView(token, req) };
}

function consume(req: ShopRequest) {
  const { couponTokenQrCode } = req.getPayload('couponUsage');
  const value = String(couponTokenQrCode).split('~')[0];
  const token = ensureFound(mine(req).find(({ qrCodeValue }) => qrCodeValue === value));
  const status = statusOf(req.shop, token);
  if (status !== 'usable')
    throw new ErrorResponse({ used: 20400, expired: 20401, non_started: 20402 }[status]);
  if (token.transferState === 'transfer_in_progress') {
    throw new ErrorResponse(422, {
      message: defineText(
        'Please withdraw your gift before you use this coupon.',
        '請先撤回禮物，再使用此優惠券。',
      ),
    });
  }
  return { couponUsage: usageView(recordUsage(req.shop, token, req.requireMember().id), req) };
}

const usages = (req: ShopRequest) => {
  const { id } = req.requireMember();
  return req.shop.couponUsages.filter(({ userId }) => userId === id);
};

const isVoucher = (req: ShopRequest, tokenId: number) => {
  const token = req.shop.couponTokens.find(({ id }) => id === tokenId);
  return !!token && couponOf(token).requireSecret;
};

function taskView(task: RedeemTask, req: ShopRequest) {
  const { shop } = req;
  const state = advanceTask(shop, task);
  return {
    id: task.id,
    state,
    coupon: couponView(couponOf(task), req),
    couponTokens: shop.couponTokens
      .filter(({ id }) => task.couponTokenIds.includes(id))
      .map((token) => couponTokenView(token, req)),
  };
}

function redeem(req: ShopRequest) {
  const { id: userId } = req.requireMember();
  const code = String(req.body?.data?.redeemToken ?? '')
    .trim()
    .toUpperCase();
  const {
    coupons: ids = [],
    atOnce = false,
    broken = false,
  } = Object.hasOwn(redeemCodes, code) ? (redeemCodes[code] ?? {}) : {};
  if (req.shop.redeemTasks.some((task) => task.userId === userId && task.code === code && !task.broken)) {
    throw new ErrorResponse(422, {
      message: defineText(
        'You have used this code already. Please see your coupons.',
        '您已使用過此兌換碼，請查看您的優惠券。',
      ),
    });
  }
  const tasks = ids.map((couponId) => ({
    id: req.shop.nextId('redeemTask'),
    userId,
    code,
    couponId,
    startedAt: req.shop.clock.in(atOnce ? -1 : 0),
    broken: !!broken,
    couponTokenIds: [],
  }));
  req.shop.redeemTasks.push(...tasks);
  return { redeemCouponTasks: tasks.map((task) => taskView(task, req)) };
}

export const couponRoutes: Routes = {
  'GET coupons': (req) => list(req, 'coupons', onOffer(req), (coupon) => couponView(coupon, req)),
  'GET coupons/:id': (req) => ({
    coupon: couponView(ensureFound(coupons.find(({ id }) => id === req.getId())), req),
  }),
  'POST coupons/:id/coupon_tokens': collect,
  'GET coupon_tokens': (req) => list(req, 'couponTokens', owned(req), (token) => couponTokenView(token, req)),
  'GET coupon_tokens/:id': (req) => ({ couponToken: couponTokenView(tokenOf(req), req) }),
  'GET coupon_tokens/by_token/:token': byToken,
  'POST coupon_tokens/:id/transfer': transfer,
  'POST coupon_tokens/by_token/:token/transfer': acceptGift,
  'POST coupon_tokens/:id/mark_shared': share,
  'GET coupon_token_transfer_transactions': (req) => {
    const { id } = req.requireMember();
    const own = req.shop.couponTransfers.filter(({ from, to }) => [from, to].includes(id));
    return list(req, 'couponTokenTransferTransactions', own, (one) => transferView(one, req));
  },
  'POST coupon_usages': consume,
  'GET coupon_usages': (req) => {
    const vouchers = req.getParam('coupon_token_owned') === 'true';
    const fitting = usages(req).filter(({ couponTokenId }) => !vouchers || isVoucher(req, couponTokenId));
    return list(req, 'couponUsages', fitting, (usage) => usageView(usage, req));
  },
  'GET coupon_usages/:id': (req) => ({
    couponUsage: usageView(ensureFound(usages(req).find(({ id }) => id === req.getId())), req),
  }),
  'POST redeem_coupon_tasks/redeem_token': redeem,
  'GET redeem_coupon_tasks/:id': (req) => {
    const { id } = req.requireMember();
    const task = ensureFound(req.shop.redeemTasks.find((one) => one.id === req.getId() && one.userId === id));
    return { redeemCouponTask: taskView(task, req) };
  },
};
