import * as build from '../builders/coupons';
import { type Arguments, allowMissing, endpoint, type Id } from '../endpoint';

/** The coupons on offer. */
export const fetchCoupons = endpoint('fetchCoupons', {
  listKey: 'coupons',
  builders: build.fetchCouponsParams,
  request: ({ page = 1, sortBy = 'end_at', ...query }: Arguments) => ({
    path: ['coupons'],
    query: { sortBy, page, ...query },
  }),
});

export const fetchCoupon = endpoint('fetchCoupon', {
  recordKey: 'coupon',
  request: ({ id }: { id: Id }) => ({ path: ['coupons', { id }], query: { includes: 'images' } }),
});

/** Redeems a coupon on offer. */
export const createCouponToken = endpoint('createCouponToken', {
  method: 'post',
  recordKey: 'couponToken',
  request: ({ id, userId }: { id: Id; userId: Id }) => ({
    path: ['coupons', { id }, 'coupon_tokens'],
    required: [{ userId }],
    query: { includes: 'can_actions,coupon,coupons.coupon_group,coupons.images,coupons.meta,share_details' },
    body: { data: { couponToken: { userId } } },
  }),
});

/** The customer's own coupons. */
export const fetchCouponTokens = endpoint('fetchCouponTokens', {
  listKey: 'couponTokens',
  builders: {
    default: build.fetchCouponTokensParams,
    expired: build.fetchExpiredCouponTokensParams,
    vouchers: build.fetchVouchersCouponTokensParams,
  },
  request: ({ page = 1, sortBy = 'created_at', ...query }: Arguments) => ({
    path: ['coupon_tokens'],
    query: { sortBy, page, ...query },
  }),
});

export const fetchCouponToken = endpoint('fetchCouponToken', {
  recordKey: 'couponToken',
  request: ({ id }: { id: Id }) => ({
    path: ['coupon_tokens', { id }],
    query: {
      includes:
        'can_actions,coupon,coupons.cart_discount,coupons.images,coupons.usable_coupon_token_count,coupons.meta,share_details',
    },
  }),
});

/** Finds a coupon by the token in a gift link or promotion. */
export const fetchCouponTokensByToken = endpoint('fetchCouponTokensByToken', {
  recordKey: 'couponToken',
  request: ({
    token,
    transferToken,
    page = 1,
    keywords,
    sortBy = 'created_at',
  }: Arguments & { token: Id; transferToken?: string | null }) => ({
    path: ['coupon_tokens/by_token', { token }],
    query: {
      includes: 'can_actions,coupons.images,coupons.usable_coupon_token_count,coupon,commerce_channels',
      scopes: ['exclude_no_usage_left', 'exclude_expired'],
      pageSize: 25,
      pageCountless: true,
      sortBy,
      keywords,
      page,
      transferToken,
    },
  }),
});

interface Transfer extends Arguments {
  /** "transfer_out" starts a gift, "transfer_undo" takes it back, "transfer_in" accepts it. */
  actionType: string;
}

export const createCouponTokenTransfer = endpoint('createCouponTokenTransfer', {
  method: 'post',
  recordKey: 'couponToken',
  request: ({ id, actionType, ...couponToken }: Transfer & { id: Id }) => ({
    path: ['coupon_tokens', { id }, 'transfer'],
    required: [{ actionType }],
    query: {
      includes: 'can_actions,coupons.images,coupons.coupon_group,coupons.usable_coupon_token_count,coupon',
    },
    body: { data: { actionType, couponToken } },
  }),
});

export const createCouponTokenByTokenTransfer = endpoint('createCouponTokenByTokenTransfer', {
  method: 'post',
  recordKey: 'couponToken',
  request: ({ token, actionType, ...couponToken }: Transfer & { token: Id }) => ({
    path: ['coupon_tokens/by_token', { token }, 'transfer'],
    required: [{ actionType }],
    query: { includes: 'can_actions,coupons.images,coupons.coupon_group,coupon' },
    body: { data: { actionType, couponToken } },
  }),
});

export const createCouponTokenShare = endpoint('createCouponTokenShare', {
  method: 'post',
  recordKey: 'couponToken',
  request: ({ id, ...couponToken }: Arguments & { id: Id }) => ({
    path: ['coupon_tokens', { id }, 'mark_shared'],
    query: {
      includes:
        'can_actions,coupon,coupons.coupon_group,coupons.images,coupons.usable_coupon_token_count,coupons.meta,share_details',
    },
    body: { data: { couponToken } },
  }),
});

/** The history of gifts. */
export const fetchCouponTokenTransferTransactions = endpoint('fetchCouponTokenTransferTransactions', {
  listKey: 'couponTokenTransferTransactions',
  builders: build.fetchCouponTokenTransferTransactionsParams,
  request: ({ page = 1, ...query }: Arguments) => ({
    path: ['coupon_token_transfer_transactions'],
    query: { page, ...query },
  }),
});

/** Uses a coupon in a shop. */
export const createCouponUsages = endpoint('createCouponUsages', {
  method: 'post',
  recordKey: 'couponUsage',
  request: ({ couponTokenQrCode = null }: { couponTokenQrCode?: string | null }) => ({
    path: ['coupon_usages'],
    body: { data: { couponUsage: { couponTokenQrCode, source: 'mobile' } } },
  }),
});

export const fetchCouponUsage = endpoint('fetchCouponUsage', {
  recordKey: 'couponUsage',
  request: ({ id }: { id: Id }) => ({
    path: ['coupon_usages', { id }],
    query: { includes: 'coupon_token,coupon_tokens.coupon,coupons.images,coupons.usable_coupon_token_count' },
  }),
});

export const fetchCouponUsages = endpoint('fetchCouponUsages', {
  listKey: 'couponUsages',
  builders: { default: build.fetchUsedCouponsParams, usedVouchers: build.fetchUsedVouchersParams },
  request: ({ page = 1, ...query }: Arguments) => ({ path: ['coupon_usages'], query: { page, ...query } }),
});

/** Redeems a code. The server makes the coupons in tasks that end later. */
export const createRedeemCouponTasksByRedeemToken = endpoint('createRedeemCouponTasksByRedeemToken', {
  method: 'post',
  recordKey: 'redeemCouponTasks',
  // A reply without tasks says that the code is not valid.
  isRecordValid: allowMissing,
  request: ({ redeemToken }: { redeemToken: string | null | undefined }) => ({
    path: ['redeem_coupon_tasks/redeem_token'],
    required: [{ redeemToken }],
    query: { includes: 'coupons.images,coupon,coupon_tokens' },
    body: { data: { redeemToken } },
  }),
});

export const fetchRedeemCouponTask = endpoint('fetchRedeemCouponTask', {
  recordKey: 'redeemCouponTask',
  request: ({ id }: { id: Id }) => ({
    path: ['redeem_coupon_tasks', { id }],
    query: { includes: 'coupon,coupons.images,coupon_tokens' },
  }),
});
