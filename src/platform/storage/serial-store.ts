import type { TextStore } from './types';

/**
 * Wraps a store to run its operations one after another. Failed reads return null unless `throwOnError` is
 * set.
 */
export function createSerialStore(store: TextStore): TextStore {
  let lastOperation: Promise<unknown> = Promise.resolve();
  const enqueue = <T>(operation: () => Promise<T>): Promise<T> => {
    const resultPromise = lastOperation.then(operation);
    lastOperation = resultPromise.catch(() => {});
    return resultPromise;
  };
  return {
    get(key, { throwOnError = false } = {}) {
      const textPromise = enqueue(() => store.get(key));
      return throwOnError ? textPromise : textPromise.catch(() => null);
    },
    set: (key, text) => enqueue(() => store.set(key, text)),
    remove: (key) => enqueue(() => store.remove(key)),
  };
}
