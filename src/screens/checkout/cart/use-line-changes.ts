import { useRef, useState } from 'react';
import { useStableCallback } from '@/components/hooks/use-stable-callback';
import type { ApiError } from '@/core/api-error';
import type { Cart } from '@/core/records';
import { useLatest } from '@/platform/use-latest';
import { alertDroppedLines, alertReplacedCart } from '@/services/cart/cart-alerts';
import type { CartResponse } from '@/services/cart/cart-queue';
import { CartService } from '@/services/cart/cart-service';
import type { CartLine } from './cart-lines';
import type { CartLineError } from './cart-validation';
import type { CartLoader } from './use-cart';

/**
 * Saves quantity changes and removals of cart lines. Until the server has saved a line's latest quantity,
 * `pendingQuantities` contains it.
 */
export function useLineChanges({ cart, applyResponse, showFailure }: CartLoader) {
  /** The quantities that are being saved, by line ID. 0 means that the line is being removed. */
  const [pendingQuantities, setPendingQuantities] = useState<Record<number, number | undefined>>({});
  /** The errors of the last rejected change. They are visible until the cart reloads. */
  const [rejectedChange, setRejectedChange] = useState<{ cart?: Cart; errors: CartLineError[] }>();
  const lastChangeIdsRef = useRef(new Map<number, symbol>());
  const runningChanges = useRef(new Set<Promise<boolean>>()).current;
  const cartRef = useLatest(cart);

  async function handleFailedChange(failure: ApiError | undefined, line: CartLine) {
    if (CartService.isCartInvalid(failure)) {
      const response = await CartService.replaceCart({ cart: cartRef.current }, failure);
      alertDroppedLines(response.notCarriedOver);
      alertReplacedCart(response);
      return applyResponse(response);
    }
    if (!failure?.batchActionErrors?.length) return showFailure(failure);
    // Show all errors in the row of this line, because the request contained only this line and its add-ons.
    const errors = failure.batchActionErrors.map(({ code, message }) => ({
      id: line.id,
      code,
      error: message,
    }));
    setRejectedChange({ cart: cartRef.current, errors });
  }

  /** Returns whether the change succeeded. */
  async function saveChange(
    line: CartLine,
    quantity: number,
    writeCart: (cartId: string) => Promise<CartResponse>,
  ) {
    if (!cart) return true;
    const changeId = Symbol();
    let hasSucceeded = true;
    lastChangeIdsRef.current.set(line.id, changeId);
    setRejectedChange(undefined);
    setPendingQuantities((quantities) => ({ ...quantities, [line.id]: quantity }));
    try {
      await applyResponse(await writeCart(cart.id));
    } catch (failure) {
      hasSucceeded = false;
      await handleFailedChange(failure as ApiError | undefined, line).catch(showFailure);
    }
    if (lastChangeIdsRef.current.get(line.id) === changeId)
      setPendingQuantities(({ [line.id]: _done, ...others }) => others);
    return hasSucceeded;
  }

  function startChange(...args: Parameters<typeof saveChange>) {
    const runningChange = saveChange(...args).finally(() => runningChanges.delete(runningChange));
    runningChanges.add(runningChange);
  }

  return {
    pendingQuantities,
    /** Waits for the pending changes, and returns whether all of them succeeded. */
    waitForChanges: async () => (await Promise.all(runningChanges)).every(Boolean),
    changeErrors: rejectedChange && rejectedChange.cart === cart ? rejectedChange.errors : [],
    onEditItemQuantity: useStableCallback((line: CartLine, quantity: number) => {
      const pendingQuantity = pendingQuantities[line.id];
      if (pendingQuantity === 0 || quantity === (pendingQuantity ?? line.quantity)) return;
      startChange(line, quantity, (cartId) =>
        CartService.updateCartItemQuantity({ cartId, items: [{ ...line, quantity }] }),
      );
    }),
    onDeleteItem: useStableCallback((line: CartLine) => {
      if (pendingQuantities[line.id] === 0) return;
      startChange(line, 0, (cartId) => CartService.deleteCartItems({ cartId, items: [line] }));
    }),
  };
}
