import { device } from '@/platform/device';
import { storage } from '@/platform/storage';
import { isRecord } from '../json';
import { logger } from '../logger';
import type { Json } from '../records';
import type { RootState } from '.';
import type { CartState } from './cart';
import {
  mergeStoredValue,
  PERSISTED_SLICES,
  type PersistedState,
  removeInvalidCartIds,
  removeInvalidEndpoint,
  removeSecrets,
} from './stored-state';

const SNAPSHOT_KEY = `@ZQ:${device.app.bundleId}/store`;
const TOKEN_KEY = 'login.auth.token';
const WRITE_DELAY = 100;
const READ_TIMEOUT = 10_000;

/**
 * Waits for a value from storage. Returns `undefined` if the storage fails or does not respond, so that the
 * app can still launch.
 */
async function readWithTimeout(valuePromise: Promise<string | null>, label: string) {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const timeoutPromise = new Promise<never>((_, reject) => {
    timer = setTimeout(reject, READ_TIMEOUT, new Error('Storage did not respond'));
  });
  try {
    return await Promise.race([valuePromise, timeoutPromise]);
  } catch (error) {
    logger.error(`Cannot read the stored ${label}`, error);
    return undefined;
  } finally {
    clearTimeout(timer);
  }
}

function parseSnapshot(text?: string | null): Json {
  try {
    return JSON.parse(text ?? 'null');
  } catch (error) {
    logger.error('The stored state is not valid JSON', error);
    return null;
  }
}

const removeToken = () =>
  storage.credentials
    .remove(TOKEN_KEY)
    .catch((error) => logger.error('Cannot remove the stored login token', error));

/**
 * Returns the stored slices, with initial values for missing fields. `hasReadFailed` is true if the storage
 * may contain state that could not be read.
 */
export async function readStoredState(
  initialState: RootState,
): Promise<{ storedSlices: PersistedState; hasReadFailed: boolean }> {
  const [text, token] = await Promise.all([
    readWithTimeout(storage.documents.get(SNAPSHOT_KEY, { throwOnError: true }), 'state'),
    readWithTimeout(storage.credentials.get(TOKEN_KEY, { throwOnError: true }), 'login'),
  ]);
  const snapshot = parseSnapshot(text);
  const entries = PERSISTED_SLICES.map((key) => [key, mergeStoredValue(initialState[key], snapshot?.[key])]);
  const storedState = Object.fromEntries(entries) as PersistedState;
  const state = {
    ...storedState,
    cart: removeInvalidCartIds(storedState.cart),
    config: removeInvalidEndpoint(storedState.config),
  };

  const { auth } = state.login;
  // Launch as a guest if a member's token cannot be read. Without the token, the server would reject the
  // member's requests, and the app would sign the member out permanently.
  const hasReadFailed = text === undefined || (token === undefined && Boolean(auth.userId));
  if (hasReadFailed) return { storedSlices: { ...state, login: initialState.login }, hasReadFailed };
  // Remove a token without a user. It can remain from an earlier installation, because iOS keeps credentials
  // after an uninstall.
  if (token && !auth.userId) removeToken();
  const login = { auth: { ...auth, token: (auth.userId && token) || null, isLoading: false } };
  return { storedSlices: { ...state, login }, hasReadFailed };
}

/**
 * Creates a writer that stores the state in the background and combines several changes into one write. If
 * the stored state could not be read, the writer does not overwrite it until the customer signs in, so that
 * the next launch can try to read it again.
 */
export function createStateWriter(getState: () => RootState, hasReadFailed = false) {
  let isPaused = hasReadFailed;
  let previousState = getState();
  let hasUnsavedChanges = false;
  let pendingWrite: Promise<void> = Promise.resolve();
  let pendingTokenSave: Promise<unknown> = Promise.resolve();
  /** The login token that this tab last stored or restored. */
  let storedToken = previousState.login.auth.token;
  /** The state that this tab last stored or restored. */
  let lastStoredState = previousState;
  /**
   * Whether a customer has signed in or out in another browser tab. The stored state then belongs to that
   * tab's session.
   */
  let isSessionReplaced = false;

  /**
   * Returns the stored token. In browsers, reads it from storage again, because another tab may have changed
   * it.
   */
  const readToken = async () =>
    device.os === 'web'
      ? storage.credentials.get(TOKEN_KEY, { throwOnError: true }).catch(() => storedToken)
      : storedToken;

  async function saveToken(token: string | null) {
    if (token) await storage.credentials.set(TOKEN_KEY, token);
    else {
      const currentToken = await readToken();
      // Keep the token if it comes from a sign-in in another tab.
      if (currentToken && currentToken !== storedToken) return;
      await removeToken();
    }
    storedToken = token;
  }

  async function checkForReplacedSession() {
    await pendingTokenSave;
    isSessionReplaced = (await readToken()) !== storedToken;
    return isSessionReplaced;
  }

  // Cache the JSON of each slice, so that only changed slices are serialised again.
  const cachedJson = new Map<string, { slice: unknown; text: string }>();

  /** Serialises the state. If `carts` is set, uses it instead of the state's `cart` slice. */
  function serialiseState(state: RootState, carts?: Json) {
    const jsonFields = PERSISTED_SLICES.map((key) => {
      if (key === 'cart' && isRecord(carts)) return `"cart":${JSON.stringify(carts)}`;
      const slice = state[key];
      const cachedEntry = cachedJson.get(key);
      if (cachedEntry?.slice === slice) return `"${key}":${cachedEntry.text}`;
      const text = JSON.stringify(removeSecrets(state, key));
      cachedJson.set(key, { slice, text });
      return `"${key}":${text}`;
    });
    return `{${jsonFields.join()}}`;
  }

  const readStoredCarts = async () =>
    parseSnapshot(await readWithTimeout(storage.documents.get(SNAPSHOT_KEY, { throwOnError: true }), 'state'))
      ?.cart;

  /**
   * Returns whether the carts or the session have changed in this tab since its last write. If not, the next
   * write must keep the stored carts, because another tab may have changed them.
   */
  const hasChangedCartsOrSession = ({ cart, login }: RootState) =>
    cart !== lastStoredState.cart || login !== lastStoredState.login;

  async function writeState(storedCarts: Json) {
    const state = getState();
    const cartsToKeep = hasChangedCartsOrSession(state) ? undefined : storedCarts;
    try {
      await storage.documents.set(SNAPSHOT_KEY, serialiseState(state, cartsToKeep));
      lastStoredState = state;
    } catch (error) {
      logger.error('Cannot store the state', error);
    }
  }

  /**
   * Writes the state if it has changed. Returns the promise of the latest write. Once it has resolved, all
   * earlier writes have finished too, because the storage runs them in order.
   */
  function writeChanges(storedCarts?: Json) {
    if (hasUnsavedChanges && !isPaused && !isSessionReplaced) pendingWrite = writeState(storedCarts);
    hasUnsavedChanges = false;
    return pendingWrite;
  }

  /**
   * Writes the changes, unless another browser tab has replaced the session. Keeps the carts that other tabs
   * have stored, unless this tab has changed its carts or its session.
   */
  async function checkTabsAndWriteChanges() {
    // Wait for the running write. Otherwise, writes would queue up on slow phones.
    await pendingWrite;
    await checkForReplacedSession();
    // Don't read the stored carts if this tab's own carts replace them anyway. The browser finishes a read before
    // it starts the next write. If the page closed in between, the write of `flush` would be lost.
    const needsStoredCarts = device.os === 'web' && !hasChangedCartsOrSession(getState());
    void writeChanges(needsStoredCarts ? await readStoredCarts() : undefined);
  }

  return {
    /** Stores the changes since the previous call. Call this after every dispatch. */
    saveChanges() {
      const state = getState();
      const { token } = state.login.auth;
      if (token) isPaused = false;
      if (isPaused) return;
      if (token !== previousState.login.auth.token) {
        if (token) isSessionReplaced = false;
        pendingTokenSave = pendingTokenSave
          .then(() => saveToken(token))
          .catch((error) => logger.error('Cannot store the login token', error));
      }
      if (PERSISTED_SLICES.some((key) => state[key] !== previousState[key])) {
        if (!hasUnsavedChanges) setTimeout(checkTabsAndWriteChanges, WRITE_DELAY);
        hasUnsavedChanges = true;
      }
      previousState = state;
    },

    /**
     * Returns whether a customer has signed in or out in another browser tab. If so, this tab stores nothing
     * until the customer signs in here again.
     */
    async isSessionOutdated() {
      if (isPaused) return false;
      isPaused = await checkForReplacedSession();
      return isPaused;
    },

    /** Returns the stored carts if another browser tab has changed them for the same customer. */
    async findCartsFromOtherTabs(initialCartState: CartState): Promise<CartState | undefined> {
      if (await checkForReplacedSession()) return undefined;
      const storedCarts = await readStoredCarts();
      const areCartsUnchanged =
        JSON.stringify(storedCarts) === JSON.stringify(removeSecrets(lastStoredState, 'cart'));
      return isRecord(storedCarts) && !areCartsUnchanged
        ? removeInvalidCartIds(mergeStoredValue(initialCartState, storedCarts))
        : undefined;
    },

    /**
     * Stores all pending changes immediately, without checking for changes from other browser tabs, which
     * would take too long while a page is closing. Resolves once everything has been stored, including changes
     * that arrive in the meantime.
     */
    async flush() {
      let latestWrite: Promise<void>;
      do {
        latestWrite = writeChanges();
        await Promise.all([latestWrite, pendingTokenSave]);
      } while (hasUnsavedChanges || latestWrite !== pendingWrite);
    },
  };
}
