import type { Id } from '@/api/endpoint';
import { fetchAvailablePickupStoresAll } from '@/api/endpoints/shipments';
import { fetchStores, fetchStoresAll } from '@/api/endpoints/stores';
import type { RequestScope } from '@/api/scope';
import { isEmpty } from '@/core/json';
import type { Store } from '@/core/records';
import type { Position } from '@/platform/location/types';
import { getCachedStores } from '@/services/address/cached-stores';

export interface StoreQuery {
  cartShipmentId?: Id;
  /** The codes of the stores to return. Any value other than an array allows all stores. */
  filterStoreByCode?: unknown;
  filters?: Record<string, unknown>;
  position?: Position;
  needsAllPages: boolean;
}

interface StoreListPage {
  stores: Store[];
  next?: (() => Promise<StoreListPage>) | null;
}

/**
 * Returns the stores that match the query. Uses the cached stores unless the server has to sort or filter
 * them. While `isSearching` returns true, `next` loads all stores with a single request.
 */
export async function getStores(
  storeQuery: StoreQuery,
  scope?: RequestScope,
  isSearching = () => false,
): Promise<StoreListPage> {
  const { cartShipmentId, filterStoreByCode: allowedCodes, filters, position, needsAllPages } = storeQuery;
  if (cartShipmentId || cartShipmentId === 0)
    return fetchAvailablePickupStoresAll({ id: cartShipmentId }, scope);

  const allowedStores = Array.isArray(allowedCodes)
    ? (await getCachedStores()).filter(({ code }) => allowedCodes.includes(code))
    : undefined;
  if (allowedStores?.length === 0) return { stores: [] };
  if (!position && isEmpty(filters)) return { stores: allowedStores ?? (await getCachedStores()) };

  const query = {
    ...(position && { sortBy: `near_me:${position.latitude}:${position.longitude}` }),
    ...(allowedStores && { id: allowedStores.map(({ id }) => id).join(',') }),
    ...filters,
  };
  async function fetchPage(page: number): Promise<StoreListPage> {
    const { stores, next } = await fetchStores({ ...query, page }, scope);
    const fetchNext = () => (isSearching() ? fetchStoresAll(query, scope) : fetchPage(page + 1));
    return { stores, next: next && fetchNext };
  }
  return needsAllPages ? fetchStoresAll(query, scope) : fetchPage(1);
}
