/*
 * Defines the requests for a coupon's life cycle. A coupon that can be collected becomes a coupon
 * token once it belongs to a customer; the token can then be shared, transferred or used, and
 * using it creates a coupon usage. Redeeming a code takes another path: it returns tasks, which
 * are then fetched by ID. The list endpoints accept further query values from the caller, while
 * most requests for a single record have a fixed query.
 */
import * as build from '../builders/coupons';
import { type Arguments, allowMissingRecord, createEndpoint, type Id } from '../endpoint';

/** Fetches the coupons that customers can collect. */
export const fetchCoupons = createEndpoint('fetchCoupons', {
  listKey: 'coupons',
  builders: build.fetchCouponsParams,
  // The defaults apply only to `undefined`. A `sortBy` of `null` is passed on as `null` and does
  // not become `end_at`. Other arguments are spread last into the query.
  request: ({ page = 1, sortBy = 'end_at', ...query }: Arguments) => ({
    path: ['coupons'],
    query: { sortBy, page, ...query },
  }),
});

export const fetchCoupon = createEndpoint('fetchCoupon', {
  recordKey: 'coupon',
  request: ({ id }: { id: Id }) => ({ path: ['coupons', { id }], query: { includes: 'images' } }),
});

/** Adds a coupon to the customer's own coupons. */
export const createCouponToken = createEndpoint('createCouponToken', {
  method: 'post',
  recordKey: 'couponToken',
  // `userId` is listed under `required` as well as in the body, because a coupon token cannot be
  // created without its owner. The coupon itself is identified by the path.
  request: ({ id, userId }: { id: Id; userId: Id }) => ({
    path: ['coupons', { id }, 'coupon_tokens'],
    required: [{ userId }],
    query: { includes: 'can_actions,coupon,coupons.coupon_group,coupons.images,coupons.meta,share_details' },
    body: { data: { couponToken: { userId } } },
  }),
});

/** Fetches the customer's own coupons. */
export const fetchCouponTokens = createEndpoint('fetchCouponTokens', {
  listKey: 'couponTokens',
  builders: {
    default: build.fetchCouponTokensParams,
    expired: build.fetchExpiredCouponTokensParams,
    vouchers: build.fetchVouchersCouponTokensParams,
  },
  // Sorts by creation date unless the caller chooses otherwise, whereas the list of collectable
  // coupons sorts by end date.
  request: ({ page = 1, sortBy = 'created_at', ...query }: Arguments) => ({
    path: ['coupon_tokens'],
    query: { sortBy, page, ...query },
  }),
});

/**
 * Also requests `coupons.cart_discount`, which is missing from the other fixed `includes` lists
 * here. Code that needs the discount of a customer's coupon must load the token this way.
 */
export const fetchCouponToken = createEndpoint('fetchCouponToken', {
  recordKey: 'couponToken',
  request: ({ id }: { id: Id }) => ({
    path: ['coupon_tokens', { id }],
    query: {
      includes:
        'can_actions,coupon,coupons.cart_discount,coupons.images,coupons.usable_coupon_token_count,coupons.meta,share_details',
    },
  }),
});

/** Fetches a coupon by its token, such as the token from a gift link. */
export const fetchCouponTokensByToken = createEndpoint('fetchCouponTokensByToken', {
  recordKey: 'couponToken',
  // Picks out the supported arguments by name, so others are dropped instead of reaching the
  // query. The caller can change the sorting, keywords and page, but not the page size of 25 or
  // the two scopes, which exclude coupons that are used up or expired.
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

/**
 * Both transfer endpoints take `actionType` out of the arguments and send whatever remains as the
 * fields of `couponToken`. An additional argument therefore ends up in the request body, not in
 * the query.
 */
interface TransferArguments extends Arguments {
  /**
   * "transfer_out" offers the coupon as a gift, "transfer_undo" withdraws the offer, and "transfer_in"
   * accepts it.
   */
  actionType: string;
}

export const createCouponTokenTransfer = createEndpoint('createCouponTokenTransfer', {
  method: 'post',
  recordKey: 'couponToken',
  // With `{ id: 7, actionType: 'transfer_out' }`, the ID goes into the path and the body data is
  // `{ actionType: 'transfer_out', couponToken: {} }`.
  request: ({ id, actionType, ...couponToken }: TransferArguments & { id: Id }) => ({
    path: ['coupon_tokens', { id }, 'transfer'],
    required: [{ actionType }],
    query: {
      includes: 'can_actions,coupons.images,coupons.coupon_group,coupons.usable_coupon_token_count,coupon',
    },
    body: { data: { actionType, couponToken } },
  }),
});

export const createCouponTokenByTokenTransfer = createEndpoint('createCouponTokenByTokenTransfer', {
  method: 'post',
  recordKey: 'couponToken',
  // Identifies the coupon by its token, so it also works where only the token is known, as with a
  // gift link. The body has the same structure as in `createCouponTokenTransfer`, and `token`
  // itself is not repeated in it.
  request: ({ token, actionType, ...couponToken }: TransferArguments & { token: Id }) => ({
    path: ['coupon_tokens/by_token', { token }, 'transfer'],
    required: [{ actionType }],
    query: { includes: 'can_actions,coupons.images,coupons.coupon_group,coupon' },
    body: { data: { actionType, couponToken } },
  }),
});

export const createCouponTokenShare = createEndpoint('createCouponTokenShare', {
  method: 'post',
  recordKey: 'couponToken',
  // Marks the coupon as shared without transferring it, so there is no `actionType`. All arguments
  // except `id` become fields of `couponToken` in the body.
  request: ({ id, ...couponToken }: Arguments & { id: Id }) => ({
    path: ['coupon_tokens', { id }, 'mark_shared'],
    query: {
      includes:
        'can_actions,coupon,coupons.coupon_group,coupons.images,coupons.usable_coupon_token_count,coupons.meta,share_details',
    },
    body: { data: { couponToken } },
  }),
});

/** Fetches the history of coupons that the customer has given or received as gifts. */
export const fetchCouponTokenTransferTransactions = createEndpoint('fetchCouponTokenTransferTransactions', {
  listKey: 'couponTokenTransferTransactions',
  builders: build.fetchCouponTokenTransferTransactionsParams,
  // Starts at page 1 and adds the caller's other values to the query, which has no fixed fields of
  // its own.
  request: ({ page = 1, ...query }: Arguments) => ({
    path: ['coupon_token_transfer_transactions'],
    query: { page, ...query },
  }),
});

/** Redeems a coupon in a store. */
export const createCouponUsages = createEndpoint('createCouponUsages', {
  method: 'post',
  recordKey: 'couponUsage',
  // Without a QR code, the field is sent as an explicit `null`. With `undefined` it would
  // disappear from the JSON body. The `source` is fixed and cannot be set by the caller.
  request: ({ couponTokenQrCode = null }: { couponTokenQrCode?: string | null }) => ({
    path: ['coupon_usages'],
    body: { data: { couponUsage: { couponTokenQrCode, source: 'mobile' } } },
  }),
});

export const fetchCouponUsage = createEndpoint('fetchCouponUsage', {
  recordKey: 'couponUsage',
  request: ({ id }: { id: Id }) => ({
    path: ['coupon_usages', { id }],
    query: { includes: 'coupon_token,coupon_tokens.coupon,coupons.images,coupons.usable_coupon_token_count' },
  }),
});

/**
 * Lists past uses rather than the coupons themselves. Used coupons and used vouchers come from the
 * same path and differ only in the parameter builder.
 */
export const fetchCouponUsages = createEndpoint('fetchCouponUsages', {
  listKey: 'couponUsages',
  builders: { default: build.fetchUsedCouponsParams, usedVouchers: build.fetchUsedVouchersParams },
  request: ({ page = 1, ...query }: Arguments) => ({ path: ['coupon_usages'], query: { page, ...query } }),
});

/**
 * Redeems a coupon code. The server creates the coupons in the background, and the returned tasks report the
 * progress.
 */
export const createRedeemCouponTasksByRedeemToken = createEndpoint('createRedeemCouponTasksByRedeemToken', {
  method: 'post',
  recordKey: 'redeemCouponTasks',
  // Accept a response without tasks, which the server sends if the code is invalid.
  isRecordValid: allowMissingRecord,
  // `redeemToken` may be `null` or `undefined` in the type, so that callers can pass unchecked
  // input. It is listed under `required` for that reason.
  request: ({ redeemToken }: { redeemToken: string | null | undefined }) => ({
    path: ['redeem_coupon_tasks/redeem_token'],
    required: [{ redeemToken }],
    query: { includes: 'coupons.images,coupon,coupon_tokens' },
    body: { data: { redeemToken } },
  }),
});

/**
 * Fetches one of the tasks that `createRedeemCouponTasksByRedeemToken` returned. Call it again
 * with the same ID to follow the progress, since each call reports the state at that moment.
 */
export const fetchRedeemCouponTask = createEndpoint('fetchRedeemCouponTask', {
  recordKey: 'redeemCouponTask',
  request: ({ id }: { id: Id }) => ({
    path: ['redeem_coupon_tasks', { id }],
    query: { includes: 'coupon,coupons.images,coupon_tokens' },
  }),
});
