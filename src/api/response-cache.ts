import { __CONF__ } from '@/core/config';
import { storage } from '@/platform/storage';

/**
 * Catalogue replies are cached on the device for up to 30 days. An entry is valid while the server reports
 * the same catalogue time.
 */
interface Entry {
  body: string;
  catalogUpdatedAt: string;
  expiresAt: number;
}

const MAX_AGE = 30 * 24 * 60 * 60 * 1000;
const WRITE_DELAY = 500;

let entries: Promise<Map<string, Entry>> | undefined;
let writing = false;

function load() {
  entries ??= storage.documents
    .get(__CONF__.LAUNCH_SCHEME)
    .then((text) => new Map<string, Entry>(Object.entries(JSON.parse(text ?? '{}'))))
    .catch(() => new Map<string, Entry>());
  return entries;
}

export const ResponseCacheStore = {
  /** The kept reply, unless it is too old or the catalogue has changed since. */
  async getItem(key: string, catalogUpdatedAt?: string | null): Promise<string | null> {
    if (!catalogUpdatedAt) return null;
    const entry = (await load()).get(key);
    const current = entry?.catalogUpdatedAt === catalogUpdatedAt && entry.expiresAt > Date.now();
    return current ? entry.body : null;
  },

  async setItem(key: string, body: string, catalogUpdatedAt: string) {
    const kept = await load();
    for (const [other, entry] of kept) {
      if (entry.catalogUpdatedAt !== catalogUpdatedAt || entry.expiresAt <= Date.now()) kept.delete(other);
    }
    kept.set(key, { body, catalogUpdatedAt, expiresAt: Date.now() + MAX_AGE });
    write(kept);
  },
};

/** All entries are stored in one document, so replies that arrive together are written together. */
function write(kept: Map<string, Entry>) {
  if (writing) return;
  writing = true;
  setTimeout(() => {
    writing = false;
    // A failed write only costs another request.
    storage.documents
      .set(__CONF__.LAUNCH_SCHEME, JSON.stringify(Object.fromEntries(kept)))
      .catch(() => undefined);
  }, WRITE_DELAY);
}
