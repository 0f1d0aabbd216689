import type { ApiError } from '@/core/api-error';
import { stateStore } from '@/core/store';
import { CacheChecksumService } from '../system/cache-checksum-service';

/**
 * Returns the stores that were loaded on launch. On a new day, reloads them first, because their opening hours
 * are only valid for one day. If that fails, returns yesterday's stores.
 */
export async function getCachedStores() {
  const hasStores = stateStore.getState().stores.updatedAt !== null;
  if (!hasStores || CacheChecksumService.isStale('stores')) {
    await CacheChecksumService.ensureLoaded('stores').catch((failure: ApiError | undefined) => {
      if (!hasStores) throw failure;
    });
  }
  return stateStore.getState().stores.stores;
}
