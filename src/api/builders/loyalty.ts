/*
 * Builds the queries for a customer's loyalty point transactions: the history, the unspent points
 * by expiry, and the next points to expire. In the first two, the arguments fill placeholders of
 * the configured query and are also merged into the request, because none are consumed.
 */
import { createParamsBuilder, getConfiguredQuery } from './build';

export const fetchLoyaltyPointTransactionsHistoryParams = createParamsBuilder((args) => ({
  includes: 'coupon_tokens.coupon,coupon_token,meta,description',
  sortBy: 'active_at_desc',
  ...getConfiguredQuery('loyalty_point_transactions.index.history', args),
}));

export const fetchLoyaltyPointTransactionsExpiryParams = createParamsBuilder((args) => ({
  includes: 'coupon_tokens.coupon,coupon_token,meta',
  scopes: ['unspent'],
  // The server expects this misspelling of "desc".
  sortBy: 'expire_at_dsec',
  ...getConfiguredQuery('loyalty_point_transactions.index.expiry', args),
}));

/** Requests only the points that expire next. */
export const fetchLoyaltyPointTransactionsMostRecentExpiryParams = createParamsBuilder(() => ({
  scopes: ['will_expire', 'unexpired', 'unspent'],
  sortBy: 'expire_at',
  pageSize: 1,
}));
