import { useEffect, useRef, useState } from 'react';
import { useRequestScope } from '@/api/scope';
import type { Cart } from '@/core/records';
import { stateStore } from '@/core/store';
import { alertErrorMessage } from '@/helpers/errors';
import { alertDroppedLines } from '@/services/cart/cart-alerts';
import { CartService } from '@/services/cart/cart-service';

/**
 * The customer's cart, fetched when the page opens. Once the stored cart changes, on this page or another,
 * the stored one is used instead.
 */
export function usePageCart(stored: Partial<Cart>, cartId: string | undefined) {
  const scope = useRequestScope();
  const [found, setFound] = useState<{ cart: Cart; whenStored: Partial<Cart> }>();
  const [isPending, setPending] = useState(Boolean(cartId));
  const isKnown = useRef(false);

  useEffect(() => {
    const present = stateStore.getState().cart.cart;
    if (!cartId || (isKnown.current && present.id === cartId)) return;
    isKnown.current = true;
    CartService.findOrCreateCart(
      { cart: present.id === cartId ? present : { id: cartId }, schemaType: 'pdp' },
      scope,
    )
      .then(({ cart, notCarriedOver }) => {
        alertDroppedLines(notCarriedOver);
        setFound({ cart, whenStored: stateStore.getState().cart.cart });
      })
      .catch(alertErrorMessage)
      .finally(() => setPending(false));
  }, [cartId, scope]);

  const known = found?.whenStored === stored ? found.cart : stored;
  // The stored cart may still be that of another order method.
  return { cart: known.id === cartId ? known : { id: cartId }, isPending };
}
