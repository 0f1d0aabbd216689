import { Locale } from '@/core/locale';
import { stateStore } from '@/core/store';
import { newRequestScope, type RequestScope } from './scope';

/** Maximum age in milliseconds. Kept short, because prices and stock levels change quickly. */
const MAX_PREFETCH_AGE = 10_000;

interface PrefetchEntry<Data> {
  response: Promise<Data>;
  data?: Data;
}

const prefetches = new Map<string, PrefetchEntry<unknown>>();

/** Builds the cache key from everything that affects the server's response. */
function getCacheKey(name: string) {
  const { login, orderMethod } = stateStore.getState();
  const { commerceChannel, store } = orderMethod.orderMethod;
  return JSON.stringify([name, Locale.currentLocale(), commerceChannel, store?.id, login.auth.userId]);
}

/** Loads data for a screen before it opens. The screen then calls `takePrefetchedData` with the same name. */
export async function prefetch<Data>(name: string, load: (scope: RequestScope) => Promise<Data>) {
  const key = getCacheKey(name);
  const entry: PrefetchEntry<Data> = { response: load(newRequestScope()) };
  const discard = () => prefetches.get(key) === entry && prefetches.delete(key);
  prefetches.set(key, entry);
  setTimeout(discard, MAX_PREFETCH_AGE);
  try {
    entry.data = await entry.response;
    return entry.data;
  } catch (failure) {
    discard();
    throw failure;
  }
}

/** Returns prefetched data if it has already arrived, so that the first render needs no loading state. */
export const getPrefetchedData = <Data>(name: string) =>
  prefetches.get(getCacheKey(name))?.data as Data | undefined;

/**
 * Removes a prefetch from the cache. Returns the promise of its data, which may still be loading, or
 * `undefined` if there is no prefetch.
 */
export function takePrefetchedData<Data>(name: string): Promise<Data> | undefined {
  const key = getCacheKey(name);
  const entry = prefetches.get(key) as PrefetchEntry<Data> | undefined;
  prefetches.delete(key);
  return entry?.response;
}
