import { camelCase } from '@/core/key-case';
import type { StoreDateTimeInformation } from '@/core/records';
import { shopNow } from '@/core/shop-clock';
import { createFetchAll } from '../create-fetch-all';
import { type Arguments, endpoint, type Id } from '../endpoint';

export const fetchStores = endpoint('fetchStores', {
  listKey: 'stores',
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

export const fetchStore = endpoint('fetchStore', {
  recordKey: 'store',
  request: ({ id }: { id: Id }) => ({
    path: ['stores', { id }],
    query: { includes: 'meta,stores.address,stores.banner_images' },
  }),
});

const today = () => shopNow().format('YYYY-MM-DD');

/** A store's information for one day, today by default. */
export const fetchStoreDateTimeInformation = endpoint('fetchStoreDateTimeInformation', {
  request: ({ id, date = today() }: { id: Id; date?: string }) => ({
    path: ['stores', { id }, 'date_time_information'],
    query: { date },
  }),
  // The reply is keyed by date, and key conversion removes the hyphens.
  parseResponse: (reply, { date = today() }): { dateTimeInformation?: StoreDateTimeInformation } => ({
    dateTimeInformation: reply.data?.dateTimeInformation?.[camelCase(date)],
  }),
});

export const fetchStoreReservationDetail = endpoint('fetchStoreReservationDetail', {
  recordKey: 'reservationDetails',
  isRecordValid: Array.isArray,
  request: ({ id, source = 'inline' }: { id: Id; source?: string }) => ({
    path: ['stores', { id }, 'reservation_detail'],
    query: { source },
  }),
});

export const fetchReservations = endpoint('fetchReservations', {
  listKey: 'reservations',
  request: ({ page = 1, ...query }: Arguments) => ({
    path: ['reservations'],
    query: { pageSize: 8, page, includes: ['store_id'], ...query },
  }),
});
