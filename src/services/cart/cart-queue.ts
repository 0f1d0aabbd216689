import type { Arguments } from '@/api/endpoint';
import { fetchCart } from '@/api/endpoints/cart';
import { newRequestScope, type RequestScope } from '@/api/scope';
import { CANCELLED } from '@/core/api-error';
import type { Cart } from '@/core/records';
import { onSignOut, stateStore } from '@/core/store';

export interface CartResponse {
  cart: Cart;
  /**
   * Set if the write succeeded but the cart could not be read afterwards. In that case, only the quantities
   * in `cart` are up to date.
   */
  isStale?: true;
}

/** The arguments of `fetchCart` except the ID. */
export type FetchCartOptions = Omit<Arguments, 'id'>;

interface CartWrite {
  optionsKey: string;
  isRunning: boolean;
  /** Resolves with the cart after the write, or with null if the write failed. */
  result: Promise<CartResponse | null>;
}

/** The latest write to each cart, by cart ID. */
const latestWrites = new Map<string, CartWrite>();

/** Enough for two order methods (the current and the previous one), each with a cart and a checkout copy. */
const MAX_CACHED_CARTS = 4;

/** The most recently read or written carts, oldest first. */
const cachedCarts = new Map<string, Cart>();
onSignOut(() => cachedCarts.clear());

function addToCache(cart: Cart) {
  cachedCarts.delete(cart.id);
  cachedCarts.set(cart.id, cart);
  const [oldestId] = cachedCarts.keys();
  if (cachedCarts.size > MAX_CACHED_CARTS && oldestId) cachedCarts.delete(oldestId);
}

/**
 * Caches a cart that was not loaded by `readCart`. If the first write to that cart gets no response,
 * `updateCart` compares the server's cart with the cached one to find out whether the write succeeded.
 */
export function cacheCart<Result extends CartResponse>(response: Result): Result {
  addToCache(response.cart);
  return response;
}

export function getCachedCart(id: string): Cart | undefined {
  const storedCart = stateStore.getState().cart.cart;
  return cachedCarts.get(id) ?? (storedCart.id === id ? (storedCart as Cart) : undefined);
}

const getOptionsKey = (fetchOptions: FetchCartOptions) => JSON.stringify(fetchOptions);

/**
 * Reads a cart after its pending writes have finished. If another write starts during the read, returns the
 * cart after that write instead.
 */
export async function readCart(
  id: string,
  fetchOptions: FetchCartOptions = {},
  scope?: RequestScope,
): Promise<CartResponse> {
  for (;;) {
    const latestWrite = latestWrites.get(id);
    const writeResponse = latestWrite?.isRunning ? await latestWrite.result : null;
    if (scope?.isClosed()) throw CANCELLED;
    if (latestWrites.get(id) !== latestWrite) continue;
    if (writeResponse && !writeResponse.isStale && latestWrite?.optionsKey === getOptionsKey(fetchOptions))
      return writeResponse;

    const response = await fetchCart({ ...fetchOptions, id }, scope);
    if (latestWrites.get(id) !== latestWrite) continue;
    addToCache(response.cart);
    return response;
  }
}

/**
 * Calls `write` after the previous writes to the same cart have finished. `write` has to return the updated
 * cart. If `isSuperseded()` returns true, another write follows, so `write` can skip reading the cart.
 */
export async function writeCart(
  id: string,
  fetchOptions: FetchCartOptions,
  write: (isSuperseded: () => boolean) => Promise<CartResponse>,
): Promise<CartResponse> {
  const previousWrite = latestWrites.get(id)?.result;
  const pendingResponse = (async () => {
    await previousWrite;
    const response = await write(() => latestWrites.get(id) !== currentWrite);
    addToCache(response.cart);
    return response;
  })();
  const currentWrite: CartWrite = {
    optionsKey: getOptionsKey(fetchOptions),
    isRunning: true,
    result: pendingResponse
      .catch(() => null)
      .finally(() => {
        currentWrite.isRunning = false;
        // Free the response's memory. Callers already have the promise.
        currentWrite.result = Promise.resolve(null);
      }),
  };
  latestWrites.set(id, currentWrite);

  const response = await pendingResponse;
  if (latestWrites.get(id) === currentWrite) return response;
  // Use a separate request scope, so that closing the screen doesn't cancel this read.
  return readCart(id, fetchOptions, newRequestScope()).catch((failure): CartResponse => {
    if (failure === CANCELLED) throw failure;
    return { cart: getCachedCart(id) ?? response.cart, isStale: true };
  });
}
