import type { RequestScope } from '@/api/scope';
import { stateStore } from '@/core/store';
import { CacheChecksumService } from '../system/cache-checksum-service';

/**
 * Returns the cached stores. Fetches them first if loading them on launch has failed, or if their opening hours
 * are from a previous day.
 */
export async function getCachedStores(scope?: RequestScope) {
  if (!stateStore.getState().stores.updatedAt)
    await CacheChecksumService.refresh('storesValue', undefined, scope);
  else if (CacheChecksumService.isStale('stores')) await CacheChecksumService.ensureLoaded('stores');
  return stateStore.getState().stores.stores;
}
