import { toCamelCase } from '@/core/key-case';
import type { Query } from '../client';
import type { Arguments } from '../endpoint';
import { createParamsBuilder, getConfiguredQuery, joinWithCommas } from './build';

/** Returns the query that the settings define for a list. The arguments fill its placeholders. */
const filled = (context: string, { filters, ...args }: Arguments): Query =>
  toCamelCase(getConfiguredQuery(context, { ...filters, ...args }), { convertPipeKeys: true });

const plain = (context: string): Query => toCamelCase(getConfiguredQuery(context), { convertPipeKeys: true });

const formatCouponIds = (id: unknown) =>
  typeof id === 'number' || typeof id === 'string' || Array.isArray(id) ? joinWithCommas(id) : undefined;

const PAGING = { pageSize: 25, pageCountless: true };
const USABLE_SCOPES = ['exclude_no_usage_left', 'exclude_expired'];

export const fetchCouponsParams = createParamsBuilder(
  (args) => ({
    includes: 'images,coupon_group',
    ...PAGING,
    sortBy: 'end_at_asc',
    ...filled('coupons.index.market_places', args),
  }),
  ['filters'],
);

export const fetchCouponTokensParams = createParamsBuilder(
  (args) => ({
    includes:
      'can_actions,coupons.images,coupons.coupon_group,coupons.usable_coupon_token_count,coupon,share_details',
    scopes: USABLE_SCOPES,
    ...PAGING,
    pageSize: 18,
    sortBy: 'expires_at_asc',
    couponId: formatCouponIds(args.couponId),
    ...filled('coupon_tokens.index.my_coupons', args),
  }),
  ['filters', 'couponId'],
);

export const fetchExpiredCouponTokensParams = createParamsBuilder(
  () => ({
    includes: 'coupons.images,coupon',
    scopes: ['expired'],
    ...PAGING,
    sortBy: 'expires_at_desc',
    ...plain('coupon_tokens.index.coupon_history'),
  }),
  ['filters'],
);

const OWNED_COUPON_INCLUDES = 'can_actions,coupons.images,coupons.usable_coupon_token_count,coupon';
const TRANSFERABLE_SCOPES = [...USABLE_SCOPES, 'with_transferable_coupon|is_transferable:true'];

export const fetchVouchersCouponTokensParams = createParamsBuilder(
  () => ({
    includes: OWNED_COUPON_INCLUDES,
    scopes: [...USABLE_SCOPES, 'with_require_secret|require_secret:true'],
    commerceChannelCodeEq: ['ecom', 'pos'],
    ...PAGING,
    sortBy: 'created_at',
    ...plain('coupon_tokens.index.my_vouchers'),
  }),
  ['filters'],
);

export const fetchTransferableCouponTokensParams = createParamsBuilder(
  () => ({
    includes: OWNED_COUPON_INCLUDES,
    scopes: TRANSFERABLE_SCOPES,
    ...PAGING,
    sortBy: 'created_at',
    ...plain('coupon_tokens.index.transferable_coupons'),
  }),
  ['filters'],
);

export const fetchCanTransferInTransferableCouponTokensParams = createParamsBuilder(
  () => ({
    includes: 'coupons.images,coupon',
    scopes: TRANSFERABLE_SCOPES,
    canTransferIn: true,
    ...PAGING,
    sortBy: 'created_at',
    ...getConfiguredQuery('coupon_tokens.index.can_transfer_in_transferable_coupons'),
  }),
  ['filters'],
);

export const fetchCouponTokenTransferTransactionsParams = createParamsBuilder(() => ({
  includes: 'coupons.images,coupon_tokens.coupon',
  transferTypes: 'user_transfer',
  ...PAGING,
  sortBy: 'transfer_at_desc',
}));

const USED_COUPON_PARAMS = {
  includes: 'coupon_token,coupon_tokens.coupon,coupons.images',
  ...PAGING,
  sortBy: 'created_at_desc',
};

export const fetchUsedCouponsParams = createParamsBuilder(() => ({
  ...USED_COUPON_PARAMS,
  ...plain('coupon_usages.index.coupon_history'),
}));
export const fetchUsedVouchersParams = createParamsBuilder(() => ({
  ...USED_COUPON_PARAMS,
  couponTokenOwned: true,
}));
