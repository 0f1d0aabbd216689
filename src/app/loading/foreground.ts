import { FETCH_STORES_ERROR } from '@/core/action-types';
import type { ApiError } from '@/core/api-error';
import { dayjs } from '@/core/dates';
import type { Time } from '@/core/records';
import { stateStore } from '@/core/store';
import { onForeground } from '@/helpers/foreground';
import { CacheChecksumService } from '@/services/system/cache-checksum-service';

const isOfToday = (time?: Time | null) => !!time && !dayjs(time).isBefore(dayjs(), 'day');

async function refreshStores() {
  const { stores } = stateStore.getState();
  const held = CacheChecksumService.find('stores');
  if (isOfToday(held?.updatedAt) && stores.stores.length && isOfToday(stores.updatedAt)) return;
  CacheChecksumService.cleanup(['stores']);
  await CacheChecksumService.refresh('storesValue').catch((failure: ApiError | undefined) =>
    stateStore.dispatch({ type: FETCH_STORES_ERROR, error: failure }),
  );
}

let isWatching = false;

/** Opening hours are for one day, so the stores are refetched when the application returns on another day. */
export function keepStoresUpToDate() {
  if (isWatching) return;
  isWatching = true;
  onForeground(() => void refreshStores());
}
