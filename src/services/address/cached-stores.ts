import type { RequestScope } from '@/api/scope';
import { stateStore } from '@/core/store';
import { CacheChecksumService } from '../system/cache-checksum-service';

/** Returns the stores that were loaded on launch. If loading them has failed, fetches them now. */
export async function getCachedStores(scope?: RequestScope) {
  if (!stateStore.getState().stores.updatedAt)
    await CacheChecksumService.refresh('storesValue', undefined, scope);
  return stateStore.getState().stores.stores;
}
