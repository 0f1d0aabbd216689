import type { Storage, TextStore } from './types';

type StoreName = keyof Storage;

const contentsByStore: Record<StoreName, Map<string, string>> = {
  values: new Map(),
  documents: new Map(),
  credentials: new Map(),
};

const createStore = (storeName: StoreName): TextStore => ({
  async get(key, { throwOnError = false } = {}) {
    if (storageFake.unreadableStore !== storeName) return contentsByStore[storeName].get(key) ?? null;
    if (throwOnError) throw new Error('The storage cannot be read');
    return null;
  },
  async set(key, text) {
    if (storageFake.isFull) throw new Error('No space left on the device');
    contentsByStore[storeName].set(key, text);
  },
  async remove(key) {
    contentsByStore[storeName].delete(key);
  },
});

export const storage: Storage = {
  values: createStore('values'),
  documents: createStore('documents'),
  credentials: createStore('credentials'),
};

export const storageFake = {
  /** The contents of the stores, which tests can read and change. */
  ...contentsByStore,
  /** Makes every write fail. */
  isFull: false,
  /** The store whose reads fail. */
  unreadableStore: null as StoreName | null,
  reset() {
    storageFake.unreadableStore = null;
    storageFake.isFull = false;
    for (const map of Object.values(contentsByStore)) map.clear();
  },
};
