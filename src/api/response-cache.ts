import { __CONF__ } from '@/core/config';
import { isRecord } from '@/core/json';
import { storage } from '@/platform/storage';

/**
 * Metadata of a catalogue response that is cached on the device. The response expires after 30 days, or when
 * the server reports a new `catalogUpdatedAt`.
 */
interface CacheEntry {
  /** The number of the stored document that contains the response. */
  slot: number;
  catalogUpdatedAt: string;
  expiresAt: number;
}

const MAX_AGE = 30 * 24 * 60 * 60 * 1000;
const MAX_ENTRIES = 100;
const METADATA_WRITE_DELAY = 500;

let entriesPromise: Promise<Map<string, CacheEntry>> | undefined;
let isWriteScheduled = false;

const getDocumentKey = (slot: number) => `${__CONF__.LAUNCH_SCHEME}.reply.${slot}`;

/** Loads the metadata of all cached responses, from oldest to newest. */
function loadEntries() {
  entriesPromise ??= storage.documents
    .get(__CONF__.LAUNCH_SCHEME)
    .then((text) => {
      const storedEntries = Object.entries<CacheEntry>(JSON.parse(text ?? '{}'));
      return new Map(storedEntries.filter(([, entry]) => isRecord(entry) && Number.isInteger(entry.slot)));
    })
    .catch(() => new Map<string, CacheEntry>());
  return entriesPromise;
}

/** Returns the slot in which to store a response. Removes the oldest response if the cache is full. */
function takeSlot(cachedEntries: Map<string, CacheEntry>, key: string) {
  const previousEntry = cachedEntries.get(key);
  const [oldestKey = ''] = cachedEntries.keys();
  if (previousEntry || cachedEntries.size === MAX_ENTRIES)
    cachedEntries.delete(previousEntry ? key : oldestKey);
  if (previousEntry) return previousEntry.slot;
  const usedSlots = new Set([...cachedEntries.values()].map((entry) => entry.slot));
  let slot = 0;
  while (usedSlots.has(slot)) slot += 1;
  return slot;
}

export const ResponseCacheStore = {
  /** Returns the cached response, or `null` if it has expired or the catalogue has changed. */
  async getItem(key: string, catalogUpdatedAt?: string | null): Promise<string | null> {
    if (!catalogUpdatedAt) return null;
    const entry = (await loadEntries()).get(key);
    if (entry?.catalogUpdatedAt !== catalogUpdatedAt || entry.expiresAt <= Date.now()) return null;
    const text = await storage.documents.get(getDocumentKey(entry.slot));
    // Check the key. If the app was terminated before it stored the latest metadata, the document may already
    // contain another response.
    return text?.startsWith(`${key}\n`) ? text.slice(key.length + 1) : null;
  },

  async setItem(key: string, body: string, catalogUpdatedAt: string) {
    const cachedEntries = await loadEntries();
    for (const [cachedKey, entry] of cachedEntries) {
      if (entry.catalogUpdatedAt !== catalogUpdatedAt || entry.expiresAt <= Date.now())
        cachedEntries.delete(cachedKey);
    }
    const slot = takeSlot(cachedEntries, key);
    cachedEntries.set(key, { slot, catalogUpdatedAt, expiresAt: Date.now() + MAX_AGE });
    // Ignore a failed write. The app then requests the response again next time.
    storage.documents.set(getDocumentKey(slot), `${key}\n${body}`).catch(() => undefined);
    scheduleWrite(cachedEntries);
  },
};

/** Stores the metadata of all cached responses after a delay, so that several changes need only one write. */
function scheduleWrite(cachedEntries: Map<string, CacheEntry>) {
  if (isWriteScheduled) return;
  isWriteScheduled = true;
  setTimeout(() => {
    isWriteScheduled = false;
    storage.documents
      .set(__CONF__.LAUNCH_SCHEME, JSON.stringify(Object.fromEntries(cachedEntries)))
      .catch(() => undefined);
  }, METADATA_WRITE_DELAY);
}
