import type { TextStore } from './types';

/** Runs the operations of a store one after another, and turns a failed read into "nothing there". */
export function createSerialStore(store: TextStore): TextStore {
  let last: Promise<unknown> = Promise.resolve();
  const next = <T>(operation: () => Promise<T>): Promise<T> => {
    const result = last.then(operation);
    last = result.catch(() => {});
    return result;
  };
  return {
    get(key, { orFail = false } = {}) {
      const text = next(() => store.get(key));
      return orFail ? text : text.catch(() => null);
    },
    set: (key, text) => next(() => store.set(key, text)),
    remove: (key) => next(() => store.remove(key)),
  };
}
