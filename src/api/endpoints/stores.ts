/*
 * Builds the requests for stores and reservations: paged lists, a single store, and a store's
 * details for a date or a reservation source. The list requests spread the caller's arguments over
 * their defaults. The date lookup uses its date twice, once for the query and once to pick the
 * entry from the response.
 */
import { camelCase } from '@/core/key-case';
import type { StoreDateTimeInformation } from '@/core/records';
import { shopNow } from '@/core/shop-clock';
import { createFetchAll } from '../create-fetch-all';
import { type Arguments, createEndpoint, type Id } from '../endpoint';

export const fetchStores = createEndpoint('fetchStores', {
  listKey: 'stores',
  // The caller's values win. A `pageSize` of 20 replaces 8, and a caller's `includes` replaces the
  // whole default list instead of extending it.
  request: ({ page = 1, ...query }: Arguments) => ({
    path: ['stores'],
    query: {
      pageSize: 8,
      page,
      pageCountless: true,
      includes: ['meta', 'stores.address', 'stores.banner_images', 'today_open_time_slots'],
      ...query,
    },
  }),
});

export const fetchStoresAll = createFetchAll('stores', fetchStores);

export const fetchStore = createEndpoint('fetchStore', {
  recordKey: 'store',
  request: ({ id }: { id: Id }) => ({
    path: ['stores', { id }],
    query: { includes: 'meta,stores.address,stores.banner_images' },
  }),
});

/**
 * A function rather than a constant, so that the date is not frozen at import.
 */
const getToday = () => shopNow().format('YYYY-MM-DD');

/** Fetches a store's menu codes for a date, by default today. */
export const fetchStoreDateTimeInformation = createEndpoint('fetchStoreDateTimeInformation', {
  // This default must match the one in `parseResponse`. Otherwise, the lookup would search for a
  // different date from the one requested.
  request: ({ id, date = getToday() }: { id: Id; date?: string }) => ({
    path: ['stores', { id }, 'date_time_information'],
    query: { date },
  }),
  // The response's keys are dates that were converted to camel case. Convert `date` in the same way to find
  // its entry.
  parseResponse: (response, { date = getToday() }): { dateTimeInformation?: StoreDateTimeInformation } => ({
    dateTimeInformation: response.data?.dateTimeInformation?.[camelCase(date)],
  }),
});

export const fetchStoreReservationDetail = createEndpoint('fetchStoreReservationDetail', {
  recordKey: 'reservationDetails',
  isRecordValid: Array.isArray,
  // The source defaults to `inline` when the caller gives none.
  request: ({ id, source = 'inline' }: { id: Id; source?: string }) => ({
    path: ['stores', { id }, 'reservation_detail'],
    query: { source },
  }),
});

export const fetchReservations = createEndpoint('fetchReservations', {
  listKey: 'reservations',
  request: ({ page = 1, ...query }: Arguments) => ({
    path: ['reservations'],
    query: { pageSize: 8, page, includes: ['store_id'], ...query },
  }),
});
