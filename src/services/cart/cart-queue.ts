import type { Arguments } from '@/api/endpoint';
import { fetchCart } from '@/api/endpoints/cart';
import { newRequestScope, type RequestScope } from '@/api/scope';
import { CANCELLED } from '@/core/api-error';
import type { Cart } from '@/core/records';
import { onSignOut, stateStore } from '@/core/store';

export interface CartResponse {
  cart: Cart;
  /** The write was made, but the cart could not be read after it: only its quantities are up to date. */
  isStale?: true;
}

/** How a cart is read: what `fetchCart` takes beside the id. */
export type CartView = Omit<Arguments, 'id'>;

interface Write {
  view: string;
  isRunning: boolean;
  /** The cart after the write; nothing when it failed. */
  result: Promise<CartResponse | null>;
}

/** The latest write of each cart. */
const latest = new Map<string, Write>();

/** The shopping cart, its copy for checkout, and those of the order method before. */
const MAX_KNOWN = 4;

/** The latest carts as they were last read or written. */
const known = new Map<string, Cart>();
onSignOut(() => known.clear());

function remember(cart: Cart) {
  known.delete(cart.id);
  known.set(cart.id, cart);
  const [oldest] = known.keys();
  if (known.size > MAX_KNOWN && oldest) known.delete(oldest);
}

/** Records a cart that came by another way than a read, so that a lost reply of its first write can be judged. */
export function cacheCart<Reply extends CartResponse>(reply: Reply): Reply {
  remember(reply.cart);
  return reply;
}

export function getCachedCart(id: string): Cart | undefined {
  const stored = stateStore.getState().cart.cart;
  return known.get(id) ?? (stored.id === id ? (stored as Cart) : undefined);
}

const describe = (view: CartView) => JSON.stringify(view);

/**
 * Reads a cart after all writes begun so far. If a write starts during the read, that write's cart is
 * returned instead.
 */
export async function readCart(id: string, view: CartView = {}, scope?: RequestScope): Promise<CartResponse> {
  for (;;) {
    const write = latest.get(id);
    const written = write?.isRunning ? await write.result : null;
    if (scope?.isClosed()) throw CANCELLED;
    if (latest.get(id) !== write) continue;
    if (written && !written.isStale && write?.view === describe(view)) return written;

    const reply = await fetchCart({ ...view, id }, scope);
    if (latest.get(id) !== write) continue;
    remember(reply.cart);
    return reply;
  }
}

/**
 * Runs the writes of a cart one after another. `write` ends with a read of the cart, which it may leave out
 * when another write waits already.
 */
export async function writeCart(
  id: string,
  view: CartView,
  write: (isSuperseded: () => boolean) => Promise<CartResponse>,
): Promise<CartResponse> {
  const before = latest.get(id)?.result;
  const running = (async () => {
    await before;
    const reply = await write(() => latest.get(id) !== own);
    remember(reply.cart);
    return reply;
  })();
  const own: Write = {
    view: describe(view),
    isRunning: true,
    result: running
      .catch(() => null)
      .finally(() => {
        own.isRunning = false;
        // Whoever waits for it holds the promise already.
        own.result = Promise.resolve(null);
      }),
  };
  latest.set(id, own);

  const reply = await running;
  if (latest.get(id) === own) return reply;
  // The scope keeps a closing screen from cancelling this read.
  return readCart(id, view, newRequestScope()).catch((failure): CartResponse => {
    if (failure === CANCELLED) throw failure;
    return { cart: getCachedCart(id) ?? reply.cart, isStale: true };
  });
}
