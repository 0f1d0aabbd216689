/*
 * Covers the life of a coupon: customers collect it for points or redeem a code, list it, give it
 * away, share it and use it. Coupons are fixed definitions, while each coupon token is one
 * customer's copy with its own owner, transfer state and expiry. Most handlers start from the
 * customer's own tokens, and reading those first brings the redeem tasks up to date, since a
 * finished task adds tokens. Transfers and usages are kept as separate records, so customers can
 * still see them later.
 */
import { randomUUID } from 'node:crypto';
import { toCouponJson, toCouponTokenJson, toCouponTransferJson, toCouponUsageJson } from '../json/coupons';
import { getPointsBalance } from '../json/customers';
import { type Coupon, coupons, redeemCodes } from '../seed/coupons';
import {
  createCouponToken,
  findCouponToken,
  getCoupon,
  getTokenStatus,
  isPromoCode,
  recordCouponUsage,
  updateRedeemTask,
} from '../state/coupons';
import { spendPoints } from '../state/points';
import type { CouponToken, RedeemTask } from '../state/records';
import { createNotFoundError, ErrorResponse } from '../wire/errors';
import { paginate } from '../wire/paginate';
import type { Routes } from '../wire/routing';
import { ensureFound, type ShopRequest } from '../wire/shop-request';
import { defineText } from '../wire/text';

/**
 * Sorts coupons or coupon tokens by the `sort_by` parameter. For example, "coupon_group,expires_at_asc" sorts
 * them by coupon group, then by expiry date.
 */
function sortItems<Item>(
  req: ShopRequest,
  items: Item[],
  toCoupon: (item: Item) => Coupon,
  sortValueGetters: Record<string, (item: Item) => number>,
) {
  // The last key decides the order by value. An unknown or missing key falls back to the first
  // getter, so the order of the getters passed by the caller sets the default: earliest end date
  // for coupons, oldest first for tokens.
  const sortKeys = (req.getParam('sort_by') ?? '').split(',');
  const getSortValue =
    sortValueGetters[sortKeys.at(-1) ?? ''] ?? Object.values(sortValueGetters)[0] ?? (() => 0);
  const sortedItems = [...items].sort((item, other) => getSortValue(item) - getSortValue(other));
  if (sortKeys[0] !== 'coupon_group') return sortedItems;
  const getGroupIndex = (item: Item) => {
    const groupName = toCoupon(item).group;
    // Groups follow the position of their first coupon in the seed list. Coupons without a group
    // get 9, which puts them behind groups that start at a lower index.
    return groupName === null ? 9 : coupons.findIndex((coupon) => coupon.group === groupName);
  };
  // JavaScript sorting is stable, so this second pass keeps the order by value within each group.
  return sortedItems.sort((item, other) => getGroupIndex(item) - getGroupIndex(other));
}

/**
 * A coupon without listed stores is accepted everywhere, and a request without a store code skips
 * the test.
 */
const isAcceptedAtStore = (req: ShopRequest, { stores }: Coupon) => {
  const code = req.getParam('store_code_eq');
  return !code || !stores.length || stores.includes(code);
};

function getCollectableCoupons(req: ShopRequest) {
  // A coupon with `endsInDays` 0 can still be collected. It drops out at -1.
  const collectableCoupons = coupons.filter(
    (coupon) => coupon.isCollectable && coupon.endsInDays >= 0 && isAcceptedAtStore(req, coupon),
  );
  return sortItems(req, collectableCoupons, (coupon) => coupon, {
    end_at_asc: ({ endsInDays }) => endsInDays,
    end_at_desc: ({ endsInDays }) => -endsInDays,
    loyalty_points: ({ priceInPoints }) => priceInPoints,
  });
}

const exchangeDescription = defineText('Exchanged for a coupon', '兌換優惠券');

function collectCoupon(req: ShopRequest) {
  const customer = req.requireMember();
  const coupon = ensureFound(coupons.find(({ id }) => id === req.getId()));
  // The payload must name the signed-in customer, so nobody can collect a coupon for another
  // account.
  if (req.getPayload('couponToken').userId !== customer.id) throw createNotFoundError();
  if (!coupon.isCollectable || coupon.endsInDays < 0) {
    throw new ErrorResponse(422, {
      message: defineText('This coupon is no longer on offer.', '此優惠券已停止兌換。'),
    });
  }
  if (getPointsBalance(req.shop, customer.id) < coupon.priceInPoints) {
    throw new ErrorResponse(422, { message: defineText('You do not have enough points.', '您的積分不足。') });
  }
  // The token is created before the points are spent, because the points record refers to its ID.
  // The balance was checked above, so a customer with too few points never gets this far.
  const token = createCouponToken(req.shop, coupon, customer.id);
  // Free coupons leave no entry in the points history.
  if (coupon.priceInPoints)
    spendPoints(req.shop, customer, coupon.priceInPoints, exchangeDescription, token.id);
  return { couponToken: toCouponTokenJson(token, req) };
}

const getOwnCouponTokens = (req: ShopRequest) => {
  const { id } = req.requireMember();
  // Update the redeem tasks first, because completed tasks add coupon tokens.
  for (const task of req.shop.redeemTasks) updateRedeemTask(req.shop, task);
  return req.shop.couponTokens.filter(({ userId }) => userId === id);
};

const getRequestedCouponToken = (req: ShopRequest) =>
  ensureFound(getOwnCouponTokens(req).find(({ id }) => id === req.getId()));

function getMatchingCouponTokens(req: ShopRequest) {
  const scopes = req.getParams('scopes');
  // Used tokens appear in neither list. Without the "expired" scope, the customer sees coupons
  // that are usable now or will be later.
  const statuses = scopes.includes('expired') ? ['expired'] : ['usable', 'non_started'];
  const onlyVouchers = scopes.some((scope) => scope.startsWith('with_require_secret'));
  const ids = req.getListParam('coupon_id');
  // Each condition is skipped when its parameter is absent, and an empty list of IDs counts as
  // absent.
  const matchingTokens = getOwnCouponTokens(req).filter(
    (token) =>
      statuses.includes(getTokenStatus(req.shop, token)) &&
      (!onlyVouchers || getCoupon(token).requireSecret) &&
      (!ids?.length || ids.includes(String(token.couponId))) &&
      isAcceptedAtStore(req, getCoupon(token)),
  );
  const sortedTokens = sortItems(req, matchingTokens, getCoupon, {
    created_at: ({ createdAt }) => createdAt.getTime(),
    created_at_desc: ({ createdAt }) => -createdAt.getTime(),
    expires_at: ({ expiresAt }) => expiresAt.getTime(),
    expires_at_asc: ({ expiresAt }) => expiresAt.getTime(),
    expires_at_desc: ({ expiresAt }) => -expiresAt.getTime(),
  });
  const shouldDedupeByCoupon = req.getParam('unique_by_coupon') === 'true';
  return shouldDedupeByCoupon
    ? sortedTokens.filter(
        (token, index) => sortedTokens.findIndex((other) => other.couponId === token.couponId) === index,
      )
    : sortedTokens;
}

/**
 * Returns the requested coupon token. Customers can only access their own coupons, promo codes, and gifts for
 * which they have the transfer token.
 */
function getCouponByToken(req: ShopRequest) {
  const customer = req.requireMember();
  const token = findCouponToken(req.shop, req.pathParams.token);
  const transferToken = req.getParam('transfer_token');
  if (!token) throw transferToken ? createNotFoundError() : new ErrorResponse(120101);
  // The state is tested as well as the transfer token, so a gift can be opened this way just while
  // its transfer is pending.
  const isPendingGift =
    token.transferState === 'transfer_in_progress' && token.transferToken === transferToken;
  if (!isPromoCode(token) && token.userId !== customer.id && !isPendingGift) throw createNotFoundError();
  return { couponToken: toCouponTokenJson(token, req) };
}

/**
 * Describes one transfer action: the states it may start from, the state it leads to, and a
 * function for the new transfer token. It is a function so that each gift gets a fresh UUID when
 * the action runs.
 */
type TransferTransition = [
  from: CouponToken['transferState'][],
  to: CouponToken['transferState'],
  transferToken: () => string | null,
];

const transferTransitions: Record<string, TransferTransition> = {
  transfer_out: [['transferable'], 'transfer_in_progress', randomUUID],
  transfer_undo: [['transfer_in_progress'], 'transferable', () => null],
  complete_transfer: [['transferable'], 'completed', () => null],
};

function changeTransferState(req: ShopRequest) {
  const token = getRequestedCouponToken(req);
  const [allowedStates, transferState, createTransferToken] = ensureFound(
    transferTransitions[req.body?.data?.actionType],
  );
  // A token must be in an allowed state and also be usable. For example, "transfer_out" fails for
  // a token that was already given away, because "completed" is not among its starting states.
  if (!allowedStates.includes(token.transferState) || getTokenStatus(req.shop, token) !== 'usable')
    throw new ErrorResponse(422);
  Object.assign(token, { transferState, transferToken: createTransferToken() });
  return { couponToken: toCouponTokenJson(token, req) };
}

function acceptGift(req: ShopRequest) {
  const { shop } = req;
  const customer = req.requireMember();
  const { transferToken } = req.getPayload('couponToken');
  // Searches the tokens of every customer, because the gift still belongs to the sender. The
  // transfer token in the payload is what entitles the recipient.
  const token = shop.couponTokens.find((item) => item.token === req.pathParams.token);
  const isPendingGift =
    token?.transferState === 'transfer_in_progress' && token.transferToken === transferToken;
  // Senders cannot accept their own gift, and a token without an owner cannot be accepted at all.
  if (!token || !isPendingGift || token.userId === null || token.userId === customer.id)
    throw createNotFoundError();
  // Must come before the token changes owner, because `fromUserId` is read from the token.
  shop.couponTransfers.unshift({
    id: shop.nextId('couponTransfer'),
    couponTokenId: token.id,
    fromUserId: token.userId,
    toUserId: customer.id,
    transferAt: shop.clock.now(),
  });
  // The state "completed" ends the chain: the recipient cannot pass the coupon on, since
  // "transfer_out" requires "transferable".
  Object.assign(token, { userId: customer.id, transferState: 'completed', transferToken: null });
  return { couponToken: toCouponTokenJson(token, req) };
}

function markCouponAsShared(req: ShopRequest) {
  const token = getRequestedCouponToken(req);
  // A coupon can be marked as shared once. A second attempt fails and leaves the first date in
  // place.
  if (token.sharedAt) {
    throw new ErrorResponse(120111, {
      recordErrors: [{ errorCode: 120111, type: 'CouponToken', id: token.id }],
    });
  }
  token.sharedAt = req.shop.clock.now();
  return { couponToken: toCouponTokenJson(token, req) };
}

function consumeCoupon(req: ShopRequest) {
  const { couponTokenQrCode } = req.getPayload('couponUsage');
  // Compare only the part of the QR code before the "~", because the rest is different in every response.
  const scannedValue = String(couponTokenQrCode).split('~')[0];
  const token = ensureFound(getOwnCouponTokens(req).find(({ qrCodeValue }) => qrCodeValue === scannedValue));
  const status = getTokenStatus(req.shop, token);
  if (status !== 'usable')
    throw new ErrorResponse({ used: 20400, expired: 20401, non_started: 20402 }[status]);
  // A pending gift could be accepted by someone else at any moment, so the owner must withdraw it
  // before using the coupon.
  if (token.transferState === 'transfer_in_progress') {
    throw new ErrorResponse(422, {
      message: defineText(
        'Please withdraw your gift before you use this coupon.',
        '請先撤回禮物，再使用此優惠券。',
      ),
    });
  }
  return { couponUsage: toCouponUsageJson(recordCouponUsage(req.shop, token, req.requireMember().id), req) };
}

const getOwnCouponUsages = (req: ShopRequest) => {
  const { id } = req.requireMember();
  return req.shop.couponUsages.filter(({ userId }) => userId === id);
};

const isVoucherToken = (req: ShopRequest, tokenId: number) => {
  const token = req.shop.couponTokens.find(({ id }) => id === tokenId);
  // A usage whose token can no longer be found does not count as a voucher.
  return !!token && getCoupon(token).requireSecret;
};

function toRedeemTaskJson(task: RedeemTask, req: ShopRequest) {
  const { shop } = req;
  // Must run before the tokens are collected below, because completing the task is what adds them.
  // A task that finishes during this request thus returns its coupons at once.
  const state = updateRedeemTask(shop, task);
  return {
    id: task.id,
    state,
    coupon: toCouponJson(getCoupon(task), req),
    couponTokens: shop.couponTokens
      .filter(({ id }) => task.couponTokenIds.includes(id))
      .map((token) => toCouponTokenJson(token, req)),
  };
}

function redeemCode(req: ShopRequest) {
  const { id: userId } = req.requireMember();
  // Ignores surrounding spaces and letter case, so " abc " is looked up as "ABC".
  const code = String(req.body?.data?.redeemToken ?? '')
    .trim()
    .toUpperCase();
  // An unknown code is not an error here. It has no coupon IDs, so the response is an empty list
  // of tasks.
  const {
    couponIds: ids = [],
    isInstant = false,
    fails = false,
  } = Object.hasOwn(redeemCodes, code) ? (redeemCodes[code] ?? {}) : {};
  // Each customer can use a code once. Tasks marked as failing do not count, so such a code can be
  // entered again.
  if (req.shop.redeemTasks.some((task) => task.userId === userId && task.code === code && !task.fails)) {
    throw new ErrorResponse(422, {
      message: defineText(
        'You have used this code already. Please see your coupons.',
        '您已使用過此兌換碼，請查看您的優惠券。',
      ),
    });
  }
  // Creates one task for each coupon that the code grants.
  const tasks = ids.map((couponId) => ({
    id: req.shop.nextId('redeemTask'),
    userId,
    code,
    couponId,
    startedAt: req.shop.clock.minutesFromNow(isInstant ? -1 : 0),
    fails: !!fails,
    couponTokenIds: [],
  }));
  req.shop.redeemTasks.push(...tasks);
  return { redeemCouponTasks: tasks.map((task) => toRedeemTaskJson(task, req)) };
}

export const couponRoutes: Routes = {
  'GET coupons': (req) =>
    paginate(req, 'coupons', getCollectableCoupons(req), (coupon) => toCouponJson(coupon, req)),
  'GET coupons/:id': (req) => ({
    coupon: toCouponJson(ensureFound(coupons.find(({ id }) => id === req.getId())), req),
  }),
  'POST coupons/:id/coupon_tokens': collectCoupon,
  'GET coupon_tokens': (req) =>
    paginate(req, 'couponTokens', getMatchingCouponTokens(req), (token) => toCouponTokenJson(token, req)),
  'GET coupon_tokens/:id': (req) => ({ couponToken: toCouponTokenJson(getRequestedCouponToken(req), req) }),
  'GET coupon_tokens/by_token/:token': getCouponByToken,
  'POST coupon_tokens/:id/transfer': changeTransferState,
  'POST coupon_tokens/by_token/:token/transfer': acceptGift,
  'POST coupon_tokens/:id/mark_shared': markCouponAsShared,
  'GET coupon_token_transfer_transactions': (req) => {
    const { id } = req.requireMember();
    // Includes both the gifts that the customer sent and those received.
    const ownTransfers = req.shop.couponTransfers.filter(({ fromUserId, toUserId }) =>
      [fromUserId, toUserId].includes(id),
    );
    return paginate(req, 'couponTokenTransferTransactions', ownTransfers, (transfer) =>
      toCouponTransferJson(transfer, req),
    );
  },
  'POST coupon_usages': consumeCoupon,
  'GET coupon_usages': (req) => {
    // With "coupon_token_owned" set to "true", the list is limited to usages of coupons that
    // require a secret.
    const onlyVouchers = req.getParam('coupon_token_owned') === 'true';
    const matchingUsages = getOwnCouponUsages(req).filter(
      ({ couponTokenId }) => !onlyVouchers || isVoucherToken(req, couponTokenId),
    );
    return paginate(req, 'couponUsages', matchingUsages, (usage) => toCouponUsageJson(usage, req));
  },
  'GET coupon_usages/:id': (req) => ({
    couponUsage: toCouponUsageJson(
      ensureFound(getOwnCouponUsages(req).find(({ id }) => id === req.getId())),
      req,
    ),
  }),
  'POST redeem_coupon_tasks/redeem_token': redeemCode,
  'GET redeem_coupon_tasks/:id': (req) => {
    const { id } = req.requireMember();
    const task = ensureFound(
      req.shop.redeemTasks.find((item) => item.id === req.getId() && item.userId === id),
    );
    return { redeemCouponTask: toRedeemTaskJson(task, req) };
  },
};
