import { useEffect, useRef, useState } from 'react';
import { useRequestScope } from '@/api/scope';
import type { Cart } from '@/core/records';
import { stateStore } from '@/core/store';
import { alertErrorMessage } from '@/helpers/errors';
import { handleFailure, signOutIfSessionExpired } from '@/services/account/expired-session';
import { alertDroppedLines } from '@/services/cart/cart-alerts';
import { CartService } from '@/services/cart/cart-service';

/**
 * Shows an alert for the failure. If the session has expired, opens the sign-in screen when the customer
 * closes the alert. Call this once the product has loaded, because signing the customer out cancels the
 * page's requests.
 */
const handleCartFailure = (failure: unknown) =>
  alertErrorMessage(failure, () => {
    if (signOutIfSessionExpired(failure)) handleFailure(failure);
  });

/**
 * Fetches the customer's cart when the page opens and returns it until the stored cart changes. From then on,
 * returns the stored cart, because it is newer.
 */
export function usePageCart(storedCart: Partial<Cart>, cartId: string | undefined, isProductLoaded: boolean) {
  const scope = useRequestScope();
  const [fetchedState, setFetchedState] = useState<{ cart: Cart; storedCartAtFetch: Partial<Cart> }>();
  const [isPending, setPending] = useState(Boolean(cartId));
  const [failure, setFailure] = useState<unknown>();
  const hasFetchedRef = useRef(false);

  useEffect(() => {
    const currentCart = stateStore.getState().cart.cart;
    if (!cartId || (hasFetchedRef.current && currentCart.id === cartId)) return;
    hasFetchedRef.current = true;
    CartService.findOrCreateCart(
      { cart: currentCart.id === cartId ? currentCart : { id: cartId }, schemaType: 'pdp' },
      scope,
    )
      .then(({ cart, notCarriedOver }) => {
        alertDroppedLines(notCarriedOver);
        setFetchedState({ cart, storedCartAtFetch: stateStore.getState().cart.cart });
      })
      .catch(setFailure)
      .finally(() => setPending(false));
  }, [cartId, scope]);

  useEffect(() => {
    if (!failure || !isProductLoaded) return;
    setFailure(undefined);
    handleCartFailure(failure);
  }, [failure, isProductLoaded]);

  const latestCart = fetchedState?.storedCartAtFetch === storedCart ? fetchedState.cart : storedCart;
  // Ignore the stored cart if it belongs to another order method.
  return { cart: latestCart.id === cartId ? latestCart : { id: cartId }, isPending };
}
