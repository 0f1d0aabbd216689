import { __CONF__ } from '@/core/config';
import { isRecord } from '@/core/json';
import { storage } from '@/platform/storage';

/**
 * Catalogue replies are cached on the device for up to 30 days, the newest hundred of them. An entry is valid while
 * the server reports the same catalogue time.
 */
interface Entry {
  /** The number of the document that holds the reply. */
  slot: number;
  catalogUpdatedAt: string;
  expiresAt: number;
}

const MAX_AGE = 30 * 24 * 60 * 60 * 1000;
const MAX_ENTRIES = 100;
const WRITE_DELAY = 500;

let entries: Promise<Map<string, Entry>> | undefined;
let writing = false;

const replyOf = (slot: number) => `${__CONF__.LAUNCH_SCHEME}.reply.${slot}`;

/** Reads which replies are kept, from the oldest to the newest. */
function load() {
  entries ??= storage.documents
    .get(__CONF__.LAUNCH_SCHEME)
    .then((text) => {
      const stored = Object.entries<Entry>(JSON.parse(text ?? '{}'));
      return new Map(stored.filter(([, entry]) => isRecord(entry) && Number.isInteger(entry.slot)));
    })
    .catch(() => new Map<string, Entry>());
  return entries;
}

/** Makes room for a reply, in the document that it had before or else in a free one. */
function takeSlot(kept: Map<string, Entry>, key: string) {
  const known = kept.get(key);
  const [oldest = ''] = kept.keys();
  if (known || kept.size === MAX_ENTRIES) kept.delete(known ? key : oldest);
  if (known) return known.slot;
  const used = new Set([...kept.values()].map((entry) => entry.slot));
  let slot = 0;
  while (used.has(slot)) slot += 1;
  return slot;
}

export const ResponseCacheStore = {
  /** The kept reply, unless it is too old or the catalogue has changed since. */
  async getItem(key: string, catalogUpdatedAt?: string | null): Promise<string | null> {
    if (!catalogUpdatedAt) return null;
    const entry = (await load()).get(key);
    if (entry?.catalogUpdatedAt !== catalogUpdatedAt || entry.expiresAt <= Date.now()) return null;
    const text = await storage.documents.get(replyOf(entry.slot));
    // The list may have been stored without the reply, or the other way round.
    return text?.startsWith(`${key}\n`) ? text.slice(key.length + 1) : null;
  },

  async setItem(key: string, body: string, catalogUpdatedAt: string) {
    const kept = await load();
    for (const [other, entry] of kept) {
      if (entry.catalogUpdatedAt !== catalogUpdatedAt || entry.expiresAt <= Date.now()) kept.delete(other);
    }
    const slot = takeSlot(kept, key);
    kept.set(key, { slot, catalogUpdatedAt, expiresAt: Date.now() + MAX_AGE });
    // A failed write only costs another request.
    storage.documents.set(replyOf(slot), `${key}\n${body}`).catch(() => undefined);
    write(kept);
  },
};

/** The list is small, and replies that arrive together change it together. */
function write(kept: Map<string, Entry>) {
  if (writing) return;
  writing = true;
  setTimeout(() => {
    writing = false;
    storage.documents
      .set(__CONF__.LAUNCH_SCHEME, JSON.stringify(Object.fromEntries(kept)))
      .catch(() => undefined);
  }, WRITE_DELAY);
}
