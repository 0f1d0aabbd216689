import type { Storage, TextStore } from './types';

type Name = keyof Storage;

const texts: Record<Name, Map<string, string>> = {
  values: new Map(),
  documents: new Map(),
  credentials: new Map(),
};

const store = (name: Name): TextStore => ({
  get: async (key) => texts[name].get(key) ?? null,
  async set(key, text) {
    if (storageFake.full) throw new Error('No space left on the device');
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
  full: false,
  reset() {
    storageFake.full = false;
    for (const map of Object.values(texts)) map.clear();
  },
};
