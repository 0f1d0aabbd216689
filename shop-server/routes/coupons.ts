import { randomUUID } from 'node:crypto';
import { type Coupon, coupons, redeemCodes } from '../seed/coupons';
import { advanceTask, couponOf, isPromo, newToken, recordUsage, statusOf } from '../state/coupons';
import { spendPoints } from '../state/points';
import type { CouponToken, RedeemTask } from '../state/records';
import { couponTokenView, couponView, transferView, usageView } from '../views/coupons';
import { pointsOf } from '../views/customers';
import { type Ask, found } from '../wire/ask';
import type { Routes } from '../wire/edge';
import { notFound, Refusal } from '../wire/errors';
import { list } from '../wire/lists';
import { words } from '../wire/text';

/** "coupon_group,expires_at_asc" sorts by group first. */
function sortedBy<Item>(
  ask: Ask,
  items: Item[],
  group: (item: Item) => Coupon,
  orders: Record<string, (item: Item) => number>,
) {
  const parts = (ask.one('sort_by') ?? '').split(',');
  const value = orders[parts.at(-1) ?? ''] ?? Object.values(orders)[0] ?? (() => 0);
  const byValue = [...items].sort((one, other) => value(one) - value(other));
  if (parts[0] !== 'coupon_group') return byValue;
  const place = (item: Item) => {
    const name = group(item).group;
    return name === null ? 9 : coupons.findIndex((coupon) => coupon.group === name);
  };
  return byValue.sort((one, other) => place(one) - place(other));
}

const atStore = (ask: Ask, { stores }: Coupon) => {
  const code = ask.one('store_code_eq');
  return !code || !stores.length || stores.includes(code);
};

function onOffer(ask: Ask) {
  const offered = coupons.filter((coupon) => coupon.onOffer && coupon.ends >= 0 && atStore(ask, coupon));
  return sortedBy(ask, offered, (coupon) => coupon, {
    end_at_asc: ({ ends }) => ends,
    end_at_desc: ({ ends }) => -ends,
    loyalty_points: ({ points }) => points,
  });
}

function collect(ask: Ask) {
  const customer = ask.member();
  const coupon = found(coupons.find(({ id }) => id === ask.id()));
  if (ask.sent('couponToken').userId !== customer.id) throw notFound();
  if (!coupon.onOffer || coupon.ends < 0) {
    throw new Refusal(422, { message: words('This coupon is no longer on offer.', '此優惠券已停止兌換。') });
  }
  if (pointsOf(ask.shop, customer.id) < coupon.points) {
    throw new Refusal(422, { message: words('You do not have enough points.', '您的積分不足。') });
  }
  const token = newToken(ask.shop, coupon, customer.id);
  if (coupon.points) spendPoints(ask.shop, customer, coupon.points, coupon.name, token.id);
  return { couponToken: couponTokenView(token, ask) };
}

const mine = (ask: Ask) => {
  const { id } = ask.member();
  for (const task of ask.shop.redeemTasks) advanceTask(ask.shop, task);
  return ask.shop.couponTokens.filter(({ userId }) => userId === id);
};

const tokenOf = (ask: Ask) => found(mine(ask).find(({ id }) => id === ask.id()));

function owned(ask: Ask) {
  const scopes = ask.many('scopes');
  const wanted = scopes.includes('expired') ? ['expired'] : ['usable', 'non_started'];
  const vouchers = scopes.some((scope) => scope.startsWith('with_require_secret'));
  const ids = ask.commaList('coupon_id');
  const fitting = mine(ask).filter(
    (token) =>
      wanted.includes(statusOf(ask.shop, token)) &&
      (!vouchers || couponOf(token).requireSecret) &&
      (!ids?.length || ids.includes(String(token.couponId))) &&
      atStore(ask, couponOf(token)),
  );
  const sorted = sortedBy(ask, fitting, couponOf, {
    created_at: ({ createdAt }) => createdAt.getTime(),
    created_at_desc: ({ createdAt }) => -createdAt.getTime(),
    expires_at: ({ expiresAt }) => expiresAt.getTime(),
    expires_at_asc: ({ expiresAt }) => expiresAt.getTime(),
    expires_at_desc: ({ expiresAt }) => -expiresAt.getTime(),
  });
  const unique = ask.one('unique_by_coupon') === 'true';
  return unique
    ? sorted.filter((token, index) => sorted.findIndex((one) => one.couponId === token.couponId) === index)
    : sorted;
}

/** One's own coupon, a promo code, or somebody's open gift for whoever holds its transfer token. */
function byToken(ask: Ask) {
  const customer = ask.member();
  const token = ask.shop.couponTokens.find((one) => one.token === ask.path.token);
  const transfer = ask.one('transfer_token');
  if (!token) throw transfer ? notFound() : new Refusal(120101);
  const isGift = token.transferState === 'transfer_in_progress' && token.transferToken === transfer;
  if (!isPromo(token) && token.userId !== customer.id && !isGift) throw notFound();
  return { couponToken: couponTokenView(token, ask) };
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

function transfer(ask: Ask) {
  const token = tokenOf(ask);
  const [from, transferState, transferToken] = found(transfers[ask.body?.data?.actionType]);
  if (!from.includes(token.transferState) || statusOf(ask.shop, token) !== 'usable') throw new Refusal(422);
  Object.assign(token, { transferState, transferToken: transferToken() });
  return { couponToken: couponTokenView(token, ask) };
}

function acceptGift(ask: Ask) {
  const { shop } = ask;
  const customer = ask.member();
  const { transferToken } = ask.sent('couponToken');
  const token = shop.couponTokens.find((one) => one.token === ask.path.token);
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
  return { couponToken: couponTokenView(token, ask) };
}

function share(ask: Ask) {
  const token = tokenOf(ask);
  if (token.sharedAt) {
    throw new Refusal(120111, { sources: [{ errorCode: 120111, type: 'CouponToken', id: token.id }] });
  }
  token.sharedAt = ask.shop.clock.now();
  return { couponToken: couponTokenView(token, ask) };
}

function consume(ask: Ask) {
  const { couponTokenQrCode } = ask.sent('couponUsage');
  const value = String(couponTokenQrCode).split('~')[0];
  const token = found(mine(ask).find(({ qrCodeValue }) => qrCodeValue === value));
  const status = statusOf(ask.shop, token);
  if (status !== 'usable') throw new Refusal({ used: 20400, expired: 20401, non_started: 20402 }[status]);
  if (token.transferState === 'transfer_in_progress') {
    throw new Refusal(422, {
      message: words(
        'Please withdraw your gift before you use this coupon.',
        '請先撤回禮物，再使用此優惠券。',
      ),
    });
  }
  return { couponUsage: usageView(recordUsage(ask.shop, token, ask.member().id), ask) };
}

const usages = (ask: Ask) => {
  const { id } = ask.member();
  return ask.shop.couponUsages.filter(({ userId }) => userId === id);
};

const isVoucher = (ask: Ask, tokenId: number) => {
  const token = ask.shop.couponTokens.find(({ id }) => id === tokenId);
  return !!token && couponOf(token).requireSecret;
};

function taskView(task: RedeemTask, ask: Ask) {
  const { shop } = ask;
  const state = advanceTask(shop, task);
  return {
    id: task.id,
    state,
    coupon: couponView(couponOf(task), ask),
    couponTokens: shop.couponTokens
      .filter(({ id }) => task.couponTokenIds.includes(id))
      .map((token) => couponTokenView(token, ask)),
  };
}

function redeem(ask: Ask) {
  const { id: userId } = ask.member();
  const code = String(ask.body?.data?.redeemToken ?? '')
    .trim()
    .toUpperCase();
  const { coupons: ids = [], broken = false } = Object.hasOwn(redeemCodes, code)
    ? (redeemCodes[code] ?? {})
    : {};
  if (ask.shop.redeemTasks.some((task) => task.userId === userId && task.code === code && !task.broken)) {
    throw new Refusal(422, {
      message: words(
        'You have used this code already. Please see your coupons.',
        '您已使用過此兌換碼，請查看您的優惠券。',
      ),
    });
  }
  const tasks = ids.map((couponId) => ({
    id: ask.shop.nextId('redeemTask'),
    userId,
    code,
    couponId,
    startedAt: ask.shop.clock.now(),
    broken: !!broken,
    couponTokenIds: [],
  }));
  ask.shop.redeemTasks.push(...tasks);
  return { redeemCouponTasks: tasks.map((task) => taskView(task, ask)) };
}

export const couponRoutes: Routes = {
  'GET coupons': (ask) => list(ask, 'coupons', onOffer(ask), (coupon) => couponView(coupon, ask)),
  'GET coupons/:id': (ask) => ({ coupon: couponView(found(coupons.find(({ id }) => id === ask.id())), ask) }),
  'POST coupons/:id/coupon_tokens': collect,
  'GET coupon_tokens': (ask) => list(ask, 'couponTokens', owned(ask), (token) => couponTokenView(token, ask)),
  'GET coupon_tokens/:id': (ask) => ({ couponToken: couponTokenView(tokenOf(ask), ask) }),
  'GET coupon_tokens/by_token/:token': byToken,
  'POST coupon_tokens/:id/transfer': transfer,
  'POST coupon_tokens/by_token/:token/transfer': acceptGift,
  'POST coupon_tokens/:id/mark_shared': share,
  'GET coupon_token_transfer_transactions': (ask) => {
    const { id } = ask.member();
    const own = ask.shop.couponTransfers.filter(({ from, to }) => [from, to].includes(id));
    return list(ask, 'couponTokenTransferTransactions', own, (one) => transferView(one, ask));
  },
  'POST coupon_usages': consume,
  'GET coupon_usages': (ask) => {
    const vouchers = ask.one('coupon_token_owned') === 'true';
    const fitting = usages(ask).filter(({ couponTokenId }) => !vouchers || isVoucher(ask, couponTokenId));
    return list(ask, 'couponUsages', fitting, (usage) => usageView(usage, ask));
  },
  'GET coupon_usages/:id': (ask) => ({
    couponUsage: usageView(found(usages(ask).find(({ id }) => id === ask.id())), ask),
  }),
  'POST redeem_coupon_tasks/redeem_token': redeem,
  'GET redeem_coupon_tasks/:id': (ask) => {
    const { id } = ask.member();
    const task = found(ask.shop.redeemTasks.find((one) => one.id === ask.id() && one.userId === id));
    return { redeemCouponTask: taskView(task, ask) };
  },
};
