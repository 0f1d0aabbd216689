/*
 * Defines the requests for a customer's loyalty points, their loyalty status and the customer
 * ranks. Both lists use pages of 25 by default and let the caller override that, while the loyalty
 * status is a single record with a fixed query.
 */
import * as build from '../builders/loyalty';
import type { Query } from '../client';
import { type Arguments, createEndpoint, type Id, isRecordOrList } from '../endpoint';

export const fetchLoyaltyPointTransactions = createEndpoint('fetchLoyaltyPointTransactions', {
  listKey: 'loyaltyPointTransactions',
  builders: {
    default: build.fetchLoyaltyPointTransactionsHistoryParams,
    expiry: build.fetchLoyaltyPointTransactionsExpiryParams,
    mostRecentExpiry: build.fetchLoyaltyPointTransactionsMostRecentExpiryParams,
  },
  // The caller's values are spread last. An `includes` value therefore replaces the default list
  // and is not added to it.
  request: ({ page = 1, ...query }: Arguments) => ({
    path: ['loyalty_point_transactions'],
    query: {
      includes: 'coupon_tokens.coupon,coupon_token',
      pageSize: 25,
      pageCountless: true,
      page,
      ...query,
    },
  }),
});

export const fetchUserLoyaltyInformation = createEndpoint('fetchUserLoyaltyInformation', {
  recordKey: 'loyaltyInformation',
  // Accept an empty record or list, which the server returns for customers without loyalty data.
  isRecordValid: isRecordOrList,
  request: ({ id }: { id: Id }) => ({
    path: ['users', { id }, 'loyalty_information'],
    query: {
      includes:
        'current_rank_additional_information,loyalty_base_points_information,loyalty_points_expiry_information,next_customer_rank',
    },
  }),
});

export const fetchCustomerRanks = createEndpoint('fetchCustomerRanks', {
  listKey: 'customerRanks',
  // `type` is returned beside the query and not as part of it. `extraParams` may be missing, since
  // spreading `undefined` adds nothing, and its values override the defaults, including `page`.
  request: ({
    extraParams,
    page = 1,
    type,
  }: {
    extraParams?: Query;
    page?: number;
    type?: string | null;
  }) => ({
    path: ['customer_ranks'],
    type,
    query: { pageSize: 25, pageCountless: true, page, ...extraParams },
  }),
});
