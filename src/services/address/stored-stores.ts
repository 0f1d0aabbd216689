import type { RequestScope } from '@/api/scope';
import { stateStore } from '@/core/store';
import { CacheChecksumService } from '../system/cache-checksum-service';

/** The stores that were loaded at start. If that load failed, they are fetched now. */
export async function getStoredStores(scope?: RequestScope) {
  if (!stateStore.getState().stores.updatedAt)
    await CacheChecksumService.refresh('storesValue', undefined, scope);
  return stateStore.getState().stores.stores;
}
