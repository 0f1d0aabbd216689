/*
 * Builds the queries for coupon lists: coupons on offer, coupons that a customer holds, and past
 * uses and transfers. Most builders start with fixed defaults and then spread a query from the
 * system settings, so the settings can replace any default. The caller's arguments are merged last
 * and override both, except for the consumed ones. Consumed `filters` only serve to fill
 * placeholders, and builders that use no placeholders drop them.
 */
import { convertKeysToCamelCase } from '@/core/key-case';
import type { Query } from '../client';
import type { Arguments } from '../endpoint';
import { createParamsBuilder, getConfiguredQuery, joinWithCommas } from './build';

/** Returns a configured query in camel case, with its placeholders filled from the arguments. */
const filled = (queryName: string, { filters, ...args }: Arguments): Query =>
  convertKeysToCamelCase(getConfiguredQuery(queryName, { ...filters, ...args }), { convertPipeKeys: true });

/** Returns a configured query in camel case, with empty placeholders. */
const plain = (queryName: string): Query =>
  convertKeysToCamelCase(getConfiguredQuery(queryName), { convertPipeKeys: true });

/**
 * Turns one ID or an array into a comma-separated string, such as [12, 15] into "12,15". Returns
 * undefined for anything else, including a missing ID.
 */
const formatCouponIds = (id: unknown) =>
  typeof id === 'number' || typeof id === 'string' || Array.isArray(id) ? joinWithCommas(id) : undefined;

/**
 * Spread this before any `pageSize` of a builder's own, or the 25 here would replace it.
 */
const PAGING_PARAMS = { pageSize: 25, pageCountless: true };
const USABLE_COUPON_SCOPES = ['exclude_no_usage_left', 'exclude_expired'];

export const fetchCouponsParams = createParamsBuilder(
  (args) => ({
    includes: 'images,coupon_group',
    ...PAGING_PARAMS,
    sortBy: 'end_at_asc',
    ...filled('coupons.index.market_places', args),
  }),
  ['filters'],
);

/**
 * Pages hold 18 tokens, because `pageSize` follows the shared paging values. `couponId` is
 * consumed because the raw argument would otherwise be merged over the formatted string. It still
 * reaches `filled`, where it can fill a placeholder.
 */
export const fetchCouponTokensParams = createParamsBuilder(
  (args) => ({
    includes:
      'can_actions,coupons.images,coupons.coupon_group,coupons.usable_coupon_token_count,coupon,share_details',
    scopes: USABLE_COUPON_SCOPES,
    ...PAGING_PARAMS,
    pageSize: 18,
    sortBy: 'expires_at_asc',
    couponId: formatCouponIds(args.couponId),
    ...filled('coupon_tokens.index.my_coupons', args),
  }),
  ['filters', 'couponId'],
);

/**
 * The `filters` argument is consumed but not read, so passing it doesn't change the request.
 */
export const fetchExpiredCouponTokensParams = createParamsBuilder(
  () => ({
    includes: 'coupons.images,coupon',
    scopes: ['expired'],
    ...PAGING_PARAMS,
    sortBy: 'expires_at_desc',
    ...plain('coupon_tokens.index.coupon_history'),
  }),
  ['filters'],
);

const OWNED_COUPON_INCLUDES = 'can_actions,coupons.images,coupons.usable_coupon_token_count,coupon';
/**
 * Extends the usable scopes, so expired and used-up coupons stay excluded here too.
 */
const TRANSFERABLE_COUPON_SCOPES = [...USABLE_COUPON_SCOPES, 'with_transferable_coupon|is_transferable:true'];

export const fetchVouchersCouponTokensParams = createParamsBuilder(
  () => ({
    includes: OWNED_COUPON_INCLUDES,
    scopes: [...USABLE_COUPON_SCOPES, 'with_require_secret|require_secret:true'],
    commerceChannelCodeEq: ['ecom', 'pos'],
    ...PAGING_PARAMS,
    sortBy: 'created_at',
    ...plain('coupon_tokens.index.my_vouchers'),
  }),
  ['filters'],
);

export const fetchTransferableCouponTokensParams = createParamsBuilder(
  () => ({
    includes: OWNED_COUPON_INCLUDES,
    scopes: TRANSFERABLE_COUPON_SCOPES,
    ...PAGING_PARAMS,
    sortBy: 'created_at',
    ...plain('coupon_tokens.index.transferable_coupons'),
  }),
  ['filters'],
);

export const fetchCanTransferInTransferableCouponTokensParams = createParamsBuilder(
  () => ({
    includes: 'coupons.images,coupon',
    scopes: TRANSFERABLE_COUPON_SCOPES,
    canTransferIn: true,
    ...PAGING_PARAMS,
    sortBy: 'created_at',
    ...getConfiguredQuery('coupon_tokens.index.can_transfer_in_transferable_coupons'),
  }),
  ['filters'],
);

/**
 * Reads no query from the settings and consumes nothing, so all arguments of the caller are
 * merged, including `filters`.
 */
export const fetchCouponTokenTransferTransactionsParams = createParamsBuilder(() => ({
  includes: 'coupons.images,coupon_tokens.coupon',
  transferTypes: 'user_transfer',
  ...PAGING_PARAMS,
  sortBy: 'transfer_at_desc',
}));

const USED_COUPON_PARAMS = {
  includes: 'coupon_token,coupon_tokens.coupon,coupons.images',
  ...PAGING_PARAMS,
  sortBy: 'created_at_desc',
};

export const fetchUsedCouponsParams = createParamsBuilder(() => ({
  ...USED_COUPON_PARAMS,
  ...plain('coupon_usages.index.coupon_history'),
}));
/**
 * Shares its defaults with the used coupons, but takes nothing from the settings.
 */
export const fetchUsedVouchersParams = createParamsBuilder(() => ({
  ...USED_COUPON_PARAMS,
  couponTokenOwned: true,
}));
