import type { Storage, TextStore } from './types';

type Name = keyof Storage;

const texts: Record<Name, Map<string, string>> = {
  values: new Map(),
  documents: new Map(),
  credentials: new Map(),
};

const store = (name: Name): TextStore => ({
  async get(key, { orFail = false } = {}) {
    if (storageFake.unreadableStore !== name) return texts[name].get(key) ?? null;
    if (orFail) throw new Error('The storage cannot be read');
    return null;
  },
  async set(key, text) {
    if (storageFake.isFull) throw new Error('No space left on the device');
    texts[name].set(key, text);
  },
  async remove(key) {
    texts[name].delete(key);
  },
});

export const storage: Storage = {
  values: store('values'),
  documents: store('documents'),
  credentials: store('credentials'),
};

export const storageFake = {
  /** What is stored, to be read and prepared by a test. */
  ...texts,
  /** Makes every write fail. */
  isFull: false,
  /** The store whose reads fail. */
  unreadableStore: null as Name | null,
  reset() {
    storageFake.unreadableStore = null;
    storageFake.isFull = false;
    for (const map of Object.values(texts)) map.clear();
  },
};
