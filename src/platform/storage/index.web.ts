import { encryptedStore } from './credentials.web';
import { deleteValue, readValue, writeValue } from './database.web';
import { createSerialStore } from './serial-store';
import type { Storage, TextStore } from './types';

// Other apps may share this origin, so our keys need a prefix.
const keyPrefix = 'shop/';

/** Accepts a getter, because merely accessing `localStorage` can throw in a private window. */
const createKeyValueStore = (getStorage: () => globalThis.Storage): TextStore => ({
  get: async (key) => getStorage().getItem(keyPrefix + key),
  set: async (key, text) => getStorage().setItem(keyPrefix + key, text),
  remove: async (key) => getStorage().removeItem(keyPrefix + key),
});

export const storage: Storage = {
  values: createSerialStore(createKeyValueStore(() => localStorage)),
  documents: createSerialStore({
    get: async (key) => (await readValue<string>('documents', key)) ?? null,
    set: async (key, text) => {
      await writeValue('documents', key, text);
    },
    remove: (key) => deleteValue('documents', key),
  }),
  // Browsers support encryption only on HTTPS pages. On other pages, keep credentials only until the tab is
  // closed.
  credentials: createSerialStore(
    globalThis.crypto?.subtle ? encryptedStore : createKeyValueStore(() => sessionStorage),
  ),
};
