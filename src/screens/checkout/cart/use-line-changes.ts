import { useState } from 'react';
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

export interface LineChange {
  /** The quantity that is being saved. 0 means that the line is being removed. */
  quantity: number;
  /** Resolves to whether the server has saved the quantity. */
  result: Promise<boolean>;
}

/** Saves quantity changes and removals of cart lines. */
export function useLineChanges({ cart, applyResponse, showFailure }: CartLoader) {
  /** The latest change of each line that is still being saved, by line ID. */
  const [pendingChanges, setPendingChanges] = useState<Record<number, LineChange>>({});
  /** The errors of the last rejected change. They are visible until the cart reloads. */
  const [rejectedChange, setRejectedChange] = useState<{ cart?: Cart; errors: CartLineError[] }>();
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

  /** Shows the updated cart or the failure, and returns whether the request succeeded. */
  async function showResult(line: CartLine, request: Promise<CartResponse>) {
    try {
      await applyResponse(await request);
      return true;
    } catch (failure) {
      await handleFailedChange(failure as ApiError | undefined, line).catch(showFailure);
      return false;
    }
  }

  /** Keeps the change in `pendingChanges` until the request has finished. */
  async function addPendingChange(line: CartLine, quantity: number, request: Promise<CartResponse>) {
    const change = { quantity, result: showResult(line, request) };
    setRejectedChange(undefined);
    setPendingChanges((changes) => ({ ...changes, [line.id]: change }));
    await change.result;
    setPendingChanges((changes) => {
      const { [line.id]: latestChange, ...otherChanges } = changes;
      return latestChange === change ? otherChanges : changes;
    });
  }

  return {
    pendingChanges,
    /** Waits for the pending changes, and returns whether all of them succeeded. */
    async waitForChanges() {
      const results = await Promise.all(Object.values(pendingChanges).map(({ result }) => result));
      return results.every(Boolean);
    },
    changeErrors: rejectedChange && rejectedChange.cart === cart ? rejectedChange.errors : [],
    onEditItemQuantity: useStableCallback((line: CartLine, quantity: number) => {
      const pendingQuantity = pendingChanges[line.id]?.quantity;
      if (!cart || pendingQuantity === 0 || quantity === (pendingQuantity ?? line.quantity)) return;
      const items = [{ ...line, quantity }];
      void addPendingChange(line, quantity, CartService.updateCartItemQuantity({ cartId: cart.id, items }));
    }),
    onDeleteItem: useStableCallback((line: CartLine) => {
      if (!cart || pendingChanges[line.id]?.quantity === 0) return;
      void addPendingChange(line, 0, CartService.deleteCartItems({ cartId: cart.id, items: [line] }));
    }),
  };
}
