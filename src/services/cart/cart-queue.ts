import type { Arguments } from '@/api/endpoint';
import { fetchCart } from '@/api/endpoints/cart';
import { inTime } from '@/api/in-time';
import type { RequestScope } from '@/api/scope';
import { CANCELLED } from '@/core/api-error';
import type { Cart } from '@/core/records';

export interface CartReply {
  cart: Cart;
}

/** A phone may wait for a lost reply without end, and all that waits for the cart with it. */
const LONGEST_WAIT = 30_000;

/** The answer of a request that others wait for, or its failure as one without a reply. */
export const answerInTime = <Reply>(answer: Promise<Reply>) => inTime(LONGEST_WAIT, answer);

/** How a cart is read: what `fetchCart` takes beside the id. */
export type CartView = Omit<Arguments, 'id'>;

interface Write {
  view: string;
  isRunning: boolean;
  /** The cart after the write; nothing when it failed or another write has come meanwhile. */
  result: Promise<CartReply | null>;
}

/** The latest write of each cart. */
const latest = new Map<string, Write>();

const describe = (view: CartView) => JSON.stringify(view);

/**
 * Reads a cart as it is after all writes begun so far. A reply that a write has overtaken is dropped, and the
 * cart that this write gives takes its place.
 */
export async function readCart(id: string, view: CartView = {}, scope?: RequestScope): Promise<CartReply> {
  for (;;) {
    const write = latest.get(id);
    const written = write?.isRunning ? await write.result : null;
    if (scope?.closed()) throw CANCELLED;
    if (latest.get(id) !== write) continue;
    if (written && write?.view === describe(view)) return written;

    const reply = await fetchCart({ ...view, id }, scope);
    if (latest.get(id) === write) return reply;
  }
}

/**
 * Runs the writes of a cart one after another. `write` ends with a reading of the cart, which it may leave out
 * when another write waits already.
 */
export async function writeCart(
  id: string,
  view: CartView,
  write: (isOvertaken: () => boolean) => Promise<CartReply | null>,
): Promise<CartReply> {
  const before = latest.get(id)?.result;
  const running = (async () => {
    await before;
    return write(() => latest.get(id) !== own);
  })();
  const own: Write = {
    view: describe(view),
    isRunning: true,
    result: running
      .catch(() => null)
      .finally(() => {
        own.isRunning = false;
      }),
  };
  latest.set(id, own);

  const reply = await running;
  return reply && latest.get(id) === own ? reply : readCart(id, view);
}
