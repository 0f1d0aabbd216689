import { useRef, useState } from 'react';
import { useStableCallback } from '@/components/hooks/use-stable-callback';
import type { ApiError } from '@/core/api-error';
import type { Cart } from '@/core/records';
import { alertDroppedLines, alertReplacedCart } from '@/services/cart/cart-alerts';
import type { CartResponse } from '@/services/cart/cart-queue';
import { CartService } from '@/services/cart/cart-service';
import type { CartLine } from './cart-lines';
import type { CartLineError } from './cart-validation';
import type { CartSource } from './use-cart';

/** Quantity changes and removals. Each goes to the cart's queue at once, and the last one of a line counts. */
export function useLineChanges({ cart, take, report }: CartSource) {
  /** The quantities on their way to the server, by line; 0 is a removal. */
  const [pendingQuantities, setPending] = useState<Record<number, number | undefined>>({});
  /** What the server refused, as long as the cart has not been read again. */
  const [refused, setRefused] = useState<{ cart?: Cart; errors: CartLineError[] }>();
  const lastChanges = useRef(new Map<number, symbol>());
  const running = useRef(new Set<Promise<boolean>>()).current;
  const shown = useRef(cart);
  shown.current = cart;

  async function explain(failure: ApiError | undefined, line: CartLine) {
    if (CartService.isCartInvalid(failure)) {
      const reply = await CartService.replaceCart({ cart: shown.current }, failure);
      alertDroppedLines(reply.notCarriedOver);
      alertReplacedCart(reply);
      return take(reply);
    }
    if (!failure?.batchActionErrors?.length) return report(failure);
    // The batch names one line only, so an error about one of its add-ons belongs to that row too.
    const errors = failure.batchActionErrors.map(({ code, message }) => ({
      id: line.id,
      code,
      error: message,
    }));
    setRefused({ cart: shown.current, errors });
  }

  /** Tells whether the change was made. */
  async function change(line: CartLine, quantity: number, write: (cartId: string) => Promise<CartResponse>) {
    if (!cart) return true;
    const own = Symbol();
    let isDone = true;
    lastChanges.current.set(line.id, own);
    setRefused(undefined);
    setPending((pending) => ({ ...pending, [line.id]: quantity }));
    try {
      await take(await write(cart.id));
    } catch (failure) {
      isDone = false;
      await explain(failure as ApiError | undefined, line).catch(report);
    }
    if (lastChanges.current.get(line.id) === own) setPending(({ [line.id]: _done, ...others }) => others);
    return isDone;
  }

  function start(...args: Parameters<typeof change>) {
    const changing = change(...args).finally(() => running.delete(changing));
    running.add(changing);
  }

  return {
    pendingQuantities,
    /** Waits for the changes on their way and tells whether all were made. */
    areChangesMade: async () => (await Promise.all(running)).every(Boolean),
    refusals: refused && refused.cart === cart ? refused.errors : [],
    onEditItemQuantity: useStableCallback((line: CartLine, quantity: number) => {
      const pending = pendingQuantities[line.id];
      if (pending === 0 || quantity === (pending ?? line.quantity)) return;
      start(line, quantity, (cartId) =>
        CartService.updateCartItemQuantity({ cartId, items: [{ ...line, quantity }] }),
      );
    }),
    onDeleteItem: useStableCallback((line: CartLine) => {
      if (pendingQuantities[line.id] === 0) return;
      start(line, 0, (cartId) => CartService.deleteCartItems({ cartId, items: [line] }));
    }),
  };
}
