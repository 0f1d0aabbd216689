import { device } from '@/platform/device';
import { storage } from '@/platform/storage';
import { isRecord } from '../json';
import { logger } from '../logger';
import type { Json } from '../records';
import type { RootState } from '.';
import type { CartState } from './cart';
import {
  complete,
  PERSISTED,
  type PersistedState,
  withoutSecrets,
  withTextUrl,
  withUsableIds,
} from './stored-state';

const SNAPSHOT = `@ZQ:${device.app.bundleId}/store`;
const TOKEN = 'login.auth.token';
const WRITE_DELAY = 100;
const READ_LIMIT = 10_000;

/** Gives `undefined` when storage fails or never answers, so that the application still starts. */
async function read(stored: Promise<string | null>, what: string) {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const limit = new Promise<never>((_, reject) => {
    timer = setTimeout(reject, READ_LIMIT, new Error('No answer'));
  });
  try {
    return await Promise.race([stored, limit]);
  } catch (error) {
    logger.error(`The stored ${what} cannot be read`, error);
    return undefined;
  } finally {
    clearTimeout(timer);
  }
}

function parse(text?: string | null): Json {
  try {
    return JSON.parse(text ?? 'null');
  } catch (error) {
    logger.error('The stored state is damaged', error);
    return null;
  }
}

const removeToken = () =>
  storage.credentials.remove(TOKEN).catch((error) => logger.error('The login cannot be removed', error));

/**
 * The persisted slices over the initial state. `isUnread` means that the device has stored state that could
 * not be read this time.
 */
export async function readState(initial: RootState): Promise<{ slices: PersistedState; isUnread: boolean }> {
  const [text, token] = await Promise.all([
    read(storage.documents.get(SNAPSHOT, { orFail: true }), 'state'),
    read(storage.credentials.get(TOKEN, { orFail: true }), 'login'),
  ]);
  const snapshot = parse(text);
  const slices = PERSISTED.map((key) => [key, complete(initial[key], snapshot?.[key])]);
  const found = Object.fromEntries(slices) as PersistedState;
  const state = { ...found, cart: withUsableIds(found.cart), config: withTextUrl(found.config) };

  const { auth } = state.login;
  // A member without the token would be refused by the server and signed out for good.
  const isUnread = text === undefined || (token === undefined && Boolean(auth.userId));
  if (isUnread) return { slices: { ...state, login: initial.login }, isUnread };
  // The credential store can outlive an uninstall, leaving a token without a user.
  if (token && !auth.userId) removeToken();
  const login = { auth: { ...auth, token: (auth.userId && token) || null, isLoading: false } };
  return { slices: { ...state, login }, isUnread };
}

/**
 * Keeps the stored state up to date. Dispatches never wait for it, and a burst of them is written once. A state
 * that could not be read is left for the next start, unless somebody signs in anew.
 */
export function createWriter(getState: () => RootState, isUnread = false) {
  let isHeldBack = isUnread;
  let seen = getState();
  let isDirty = false;
  let isFlushing = false;
  let endDelay: (() => void) | undefined;
  let saving: Promise<void> | undefined;
  let savingToken: Promise<unknown> = Promise.resolve();
  /** The login token that the device holds as far as this run knows. */
  let storedToken = seen.login.auth.token;
  /** What this run has stored last, or found at its start. */
  let stored = seen;
  /** Another tab of the browser has signed in or out, and what is stored belongs to its customer. */
  let isOvertaken = false;

  /** Tabs share their storage; on a phone nobody else writes there. */
  const readToken = async () =>
    device.os === 'web'
      ? storage.credentials.get(TOKEN, { orFail: true }).catch(() => storedToken)
      : storedToken;

  async function saveToken(token: string | null) {
    if (token) await storage.credentials.set(TOKEN, token);
    else {
      const found = await readToken();
      // It is the login of another tab.
      if (found && found !== storedToken) return;
      await removeToken();
    }
    storedToken = token;
  }

  async function checkToken() {
    await savingToken;
    isOvertaken = (await readToken()) !== storedToken;
    return isOvertaken;
  }

  // Only slices that changed are encoded anew.
  const encoded = new Map<string, { slice: unknown; text: string }>();

  /** With the given carts, if any, in place of the state's own. */
  function encode(state: RootState, carts?: Json) {
    const members = PERSISTED.map((key) => {
      if (key === 'cart' && isRecord(carts)) return `"cart":${JSON.stringify(carts)}`;
      const slice = state[key];
      const known = encoded.get(key);
      if (known?.slice === slice) return `"${key}":${known.text}`;
      const text = JSON.stringify(withoutSecrets(state, key));
      encoded.set(key, { slice, text });
      return `"${key}":${text}`;
    });
    return `{${members.join()}}`;
  }

  const readCarts = async () =>
    parse(await read(storage.documents.get(SNAPSHOT, { orFail: true }), 'state'))?.cart;

  /**
   * A tab also stores its state when a reply has brought new checksums, for example, and another one may have changed the
   * carts by then. Its own count only when it has changed them, or has signed in.
   */
  const hasNewCarts = ({ cart, login }: RootState) => cart !== stored.cart || login !== stored.login;

  async function save() {
    // Otherwise it could end before the caller has noted that it runs, and none would ever start again.
    await undefined;
    while (isDirty) {
      let carts: Json;
      if (!isFlushing) {
        await new Promise<void>((resolve) => {
          // A page that is being closed has no time for the checks either.
          endDelay = resolve;
          setTimeout(async () => {
            await checkToken();
            if (device.os === 'web' && !hasNewCarts(getState())) carts = await readCarts();
            resolve();
          }, WRITE_DELAY);
        });
      }
      isDirty = false;
      if (isHeldBack || isOvertaken) continue;
      const state = getState();
      try {
        await storage.documents.set(SNAPSHOT, encode(state, hasNewCarts(state) ? undefined : carts));
        stored = state;
      } catch (error) {
        logger.error('The state cannot be stored', error);
      }
    }
    saving = undefined;
  }

  return {
    /** To be called after every dispatch. */
    update() {
      const state = getState();
      const { token } = state.login.auth;
      if (token) isHeldBack = false;
      if (isHeldBack) return;
      if (token !== seen.login.auth.token) {
        if (token) isOvertaken = false;
        savingToken = savingToken
          .then(() => saveToken(token))
          .catch((error) => logger.error('The login cannot be stored', error));
      }
      if (PERSISTED.some((key) => state[key] !== seen[key])) {
        isDirty = true;
        saving ??= save();
      }
      seen = state;
    },

    /** Whether another tab of the browser has signed in or out. This one then stores nothing until somebody signs in. */
    async isSessionOutdated() {
      if (isHeldBack) return false;
      isHeldBack = await checkToken();
      return isHeldBack;
    },

    /** The carts, when another tab of the browser has stored them after this one, and for the same customer. */
    async foreignCarts(initial: CartState): Promise<CartState | undefined> {
      if (await checkToken()) return undefined;
      const found = await readCarts();
      const isOwn = JSON.stringify(found) === JSON.stringify(withoutSecrets(stored, 'cart'));
      return isRecord(found) && !isOwn ? withUsableIds(complete(initial, found)) : undefined;
    },

    /** Resolves when everything dispatched so far is stored. */
    async flush() {
      isFlushing = true;
      endDelay?.();
      await Promise.all([saving, savingToken]);
      isFlushing = false;
    },
  };
}
