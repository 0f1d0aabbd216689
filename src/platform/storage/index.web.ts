import { encrypted } from './credentials.web';
import { erase, read, write } from './database.web';
import { createSerialStore } from './serial-store';
import type { Storage, TextStore } from './types';

// Other applications may share this origin.
const prefix = 'shop/';

/** The storage is looked up at each call, since in a private window even that can throw. */
const keyed = (area: () => globalThis.Storage): TextStore => ({
  get: async (key) => area().getItem(prefix + key),
  set: async (key, text) => area().setItem(prefix + key, text),
  remove: async (key) => area().removeItem(prefix + key),
});

export const storage: Storage = {
  values: createSerialStore(keyed(() => localStorage)),
  documents: createSerialStore({
    get: async (key) => (await read<string>('documents', key)) ?? null,
    set: async (key, text) => {
      await write('documents', key, text);
    },
    remove: (key) => erase('documents', key),
  }),
  // Browsers encrypt only on pages opened over https; elsewhere a secret lives no longer than its tab.
  credentials: createSerialStore(globalThis.crypto?.subtle ? encrypted : keyed(() => sessionStorage)),
};
