import type { Id } from '@/api/endpoint';
import { fetchAvailablePickupStoresAll } from '@/api/endpoints/shipments';
import { fetchStores, fetchStoresAll } from '@/api/endpoints/stores';
import type { RequestScope } from '@/api/scope';
import { isEmpty } from '@/core/json';
import type { Store } from '@/core/records';
import type { Position } from '@/platform/location/types';
import { getStoredStores } from '@/services/address/stored-stores';

export interface StoreQuery {
  cartShipmentId?: Id;
  /** A list of the codes that may be shown; anything else allows all stores. */
  filterStoreByCode?: unknown;
  filters?: Record<string, unknown>;
  position?: Position;
  selectable: boolean;
}

interface StorePage {
  stores: Store[];
  next?: (() => Promise<StorePage>) | null;
}

/** Asks the server only when it has to sort or filter; a picker gets all pages at once. */
export async function getStores(wanted: StoreQuery, scope?: RequestScope): Promise<StorePage> {
  const { cartShipmentId, filterStoreByCode: codes, filters, position, selectable } = wanted;
  if (cartShipmentId || cartShipmentId === 0)
    return fetchAvailablePickupStoresAll({ id: cartShipmentId }, scope);

  const allowed = Array.isArray(codes)
    ? (await getStoredStores(scope)).filter(({ code }) => codes.includes(code))
    : undefined;
  if (allowed?.length === 0) return { stores: [] };
  if (!position && isEmpty(filters)) return { stores: allowed ?? (await getStoredStores(scope)) };

  const query = {
    ...(position && { sortBy: `near_me:${position.latitude}:${position.longitude}` }),
    ...(allowed && { id: allowed.map(({ id }) => id).join(',') }),
    ...filters,
  };
  return selectable ? fetchStoresAll(query, scope) : fetchStores(query, scope);
}
