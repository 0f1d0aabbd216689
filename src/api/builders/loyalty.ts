import { builder, querySetting } from './build';

export const fetchLoyaltyPointTransactionsHistoryParams = builder((args) => ({
  includes: 'coupon_tokens.coupon,coupon_token,meta,description',
  sortBy: 'active_at_desc',
  ...querySetting('loyalty_point_transactions.index.history', args),
}));

export const fetchLoyaltyPointTransactionsExpiryParams = builder((args) => ({
  includes: 'coupon_tokens.coupon,coupon_token,meta',
  scopes: ['unspent'],
  // The server's own spelling.
  sortBy: 'expire_at_dsec',
  ...querySetting('loyalty_point_transactions.index.expiry', args),
}));

/** The points that expire next. */
export const fetchLoyaltyPointTransactionsMostRecentExpiryParams = builder(() => ({
  scopes: ['will_expire', 'unexpired', 'unspent'],
  sortBy: 'expire_at',
  pageSize: 1,
}));
