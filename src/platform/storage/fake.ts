import type { Storage, TextStore } from './types';

type StoreName = keyof Storage;

const contents: Record<StoreName, Map<string, string>> = {
  values: new Map(),
  documents: new Map(),
  credentials: new Map(),
};

const createStore = (storeName: StoreName): TextStore => ({
  async get(key, { throwOnError = false } = {}) {
    if (storageFake.unreadableStore !== storeName) return contents[storeName].get(key) ?? null;
    if (throwOnError) throw new Error('The storage cannot be read');
    return null;
  },
  async set(key, text) {
    if (storageFake.isFull) throw new Error('No space left on the device');
    contents[storeName].set(key, text);
  },
  async remove(key) {
    contents[storeName].delete(key);
  },
});

export const storage: Storage = {
  values: createStore('values'),
  documents: createStore('documents'),
  credentials: createStore('credentials'),
};

export const storageFake = {
  /** The contents of the stores, which tests can read and change. */
  ...contents,
  /** Makes every write fail. */
  isFull: false,
  /** The store whose reads fail. */
  unreadableStore: null as StoreName | null,
  reset() {
    storageFake.unreadableStore = null;
    storageFake.isFull = false;
    for (const map of Object.values(contents)) map.clear();
  },
};
