import { useCallback, useEffect, useRef, useState } from 'react';
import { isRejectedByServer } from '@/api/error';
import { useRequestScope } from '@/api/scope';
import { useOnForeground } from '@/components/hooks/use-foreground';
import { CANCELLED } from '@/core/api-error';
import { isEmpty } from '@/core/json';
import { useFocusEffect, useNavigator } from '@/core/navigator';
import { OrderMethodService } from '@/core/order-method';
import type { Cart } from '@/core/records';
import { stateStore } from '@/core/store';
import { alertErrorMessage } from '@/helpers/errors';
import { openSignInIfRequired } from '@/services/account/expired-session';
import { updateCartAction } from '@/services/actions';
import { track } from '@/services/analytics/track';
import { alertDroppedLines, alertReplacedCart } from '@/services/cart/cart-alerts';
import { changeOrderMethod, getOrderMethodActions } from '@/services/cart/cart-order-method';
import type { CartResponse } from '@/services/cart/cart-queue';
import { CartService } from '@/services/cart/cart-service';

type LoadReason = 'bootstrap' | 'focus' | 'refresh';

export interface CartSource {
  /** The cart of the current commerce channel. `undefined` until it has loaded. */
  cart?: Cart;
  failure?: unknown;
  /** Why the cart is being loaded. `undefined` if it isn't. */
  reading?: LoadReason;
  /** Shows and stores the cart that a write has returned, unless another cart has replaced it. */
  applyResponse: (reply: CartResponse) => Promise<void>;
  /** Loads the cart for checkout. If this fails, shows the failure and returns `undefined`. */
  loadForCheckout: () => Promise<Cart | undefined>;
  /** Opens the sign-in if the failure requires it. Otherwise, shows an alert. */
  showFailure: (failure: unknown) => void;
  retry: () => void;
  refresh: () => void;
}

const getCurrentChannel = () => OrderMethodService.getOrderMethod().commerceChannel;
const getChangesKey = (cart: Cart) => JSON.stringify([cart.id, getOrderMethodActions(cart)]);
const getStoredCartId = () => stateStore.getState().cart.cartIds[getCurrentChannel()];

/**
 * Loads the cart that the screen shows, but only while the screen is focused. Below the order-method sheet, a
 * request would store a cart without the customer's new selection.
 */
export function useCart(cartId: string | undefined, kioskSlugName?: string): CartSource {
  const navigator = useNavigator();
  const scope = useRequestScope();
  const [cart, setCart] = useState<Cart>();
  const [{ reading, failure }, setRequest] = useState<{ reading?: LoadReason; failure?: unknown }>({});
  const memory = useRef({ cart, reading, loadCount: 0, attemptedKey: '' }).current;

  function showCart(newCart: Cart) {
    if (newCart.id !== getStoredCartId()) return;
    memory.cart = newCart;
    setCart(newCart);
    stateStore.dispatch(updateCartAction(newCart, getCurrentChannel()));
  }

  async function findCart(): Promise<Cart> {
    const id = getStoredCartId();
    const hadItems = stateStore.getState().cart.totalItems > 0;
    const response = await CartService.findOrCreateCart({ cart: { id } }, scope);
    // Start over if a sign-in has replaced the cart in the meantime.
    if (response.cart.id !== getStoredCartId() && id !== getStoredCartId()) return findCart();
    alertDroppedLines(response.notCarriedOver);
    if (hadItems) alertReplacedCart(response);
    return response.cart;
  }

  /**
   * Applies the settings of the order method that the cart lacks. If the server rejects them, still returns
   * the cart, except for checkout, which needs them.
   */
  async function applyOrderMethod(loadedCart: Cart, isForCheckout: boolean): Promise<Cart> {
    const actions = getOrderMethodActions(loadedCart);
    const changesKey = getChangesKey(loadedCart);
    // Don't change the cart while its order awaits payment. Checkout asks the customer what to do with the
    // order.
    const canSkip =
      !isEmpty(loadedCart.awaitConfirmOrder) || (changesKey === memory.attemptedKey && !isForCheckout);
    if (!actions.length || canSkip) return loadedCart;
    try {
      const response = await CartService.updateCart({ cartId: loadedCart.id, actions });
      const updatedCart = response.isStale ? await findCart() : response.cart;
      // Don't send the same settings again. Some servers never return which store delivers, so the cart would
      // always seem to lack them.
      if (getChangesKey(updatedCart) === changesKey) memory.attemptedKey = changesKey;
      return updatedCart;
    } catch (updateFailure) {
      if (!isRejectedByServer(updateFailure)) throw updateFailure;
      memory.attemptedKey = changesKey;
      // Clear the rejected address or store, so that the header no longer shows it. The customer may have
      // deleted the address on another device, or the store may have closed.
      const includesField = (field: string) => actions.some((action) => field in action);
      changeOrderMethod({
        ...(includesField('deliveryAddressId') && { deliveryAddress: {} }),
        ...(includesField('pickupStoreId') && { store: {} }),
      });
      const rejection = updateFailure.batchActionErrors?.[0]?.message || updateFailure;
      if (isForCheckout) throw rejection;
      alertErrorMessage(rejection);
      return loadedCart;
    }
  }

  /** Loads and shows the cart. If it is called again before it has finished, rejects with `CANCELLED`. */
  async function loadCart(reason: LoadReason, isForCheckout = false): Promise<Cart> {
    memory.loadCount += 1;
    memory.reading = reason;
    const callNumber = memory.loadCount;
    const isOutdated = () => callNumber !== memory.loadCount || scope.isClosed();
    setRequest({ reading: reason });
    let outcome = {};
    try {
      let loadedCart = await findCart();
      if (!isOutdated()) loadedCart = await applyOrderMethod(loadedCart, isForCheckout);
      if (isOutdated()) throw CANCELLED;
      showCart(loadedCart);
      return loadedCart;
    } catch (loadFailure) {
      outcome = { failure: loadFailure };
      throw isOutdated() ? CANCELLED : loadFailure;
    } finally {
      if (!isOutdated()) {
        memory.reading = undefined;
        setRequest(outcome);
      }
    }
  }

  async function applyResponse({ cart: writtenCart, isStale }: CartResponse) {
    if (!isStale) return showCart(writtenCart);
    // The cart's prices are out of date. If the cart can't be loaded again, show the failure instead.
    await loadCart('focus').catch((loadFailure) => loadFailure && setCart(undefined));
  }

  const openSignInIfNeeded = (requestFailure: unknown) =>
    openSignInIfRequired(requestFailure, navigator, {
      attemptedPathAndParams: { routeName: 'CartHome' },
      onSkip: () => navigator.navigate('ShopHome'),
    });

  function showFailure(requestFailure: unknown) {
    if (!openSignInIfNeeded(requestFailure)) alertErrorMessage(requestFailure);
  }

  async function loadAndTrackCart(isForCheckout = false) {
    const loadedCart = await loadCart('bootstrap', isForCheckout);
    const slugName = kioskSlugName || loadedCart.meta?.databinShoppingListSlugName || '';
    track('trackCheckoutViewCart', { slugName, cart: loadedCart });
    return loadedCart;
  }

  // Only handle a required sign-in here. The screen shows other failures instead of the cart.
  const openCart = () => void loadAndTrackCart().catch(openSignInIfNeeded);

  function onFocus() {
    if (memory.loadCount === 0) return openCart();
    // Don't cancel the request for checkout when a dialog closes and the screen regains focus.
    if (memory.reading === 'bootstrap') return;
    loadCart('focus').catch(() => {});
  }
  const onFocusRef = useRef(onFocus);
  onFocusRef.current = onFocus;
  useFocusEffect(useCallback(() => void onFocusRef.current(), []));
  useOnForeground(() => {
    if (navigator.isFocused()) onFocus();
  });

  // biome-ignore lint/correctness/useExhaustiveDependencies: load only if the cart ID has changed
  useEffect(() => {
    if (navigator.isFocused() && !memory.reading && memory.cart?.id !== cartId) openCart();
  }, [cartId]);

  return {
    cart: cart?.id === cartId ? cart : undefined,
    failure,
    reading,
    applyResponse,
    loadForCheckout: () =>
      loadAndTrackCart(true).catch((loadFailure) => {
        showFailure(loadFailure);
        return undefined;
      }),
    showFailure,
    retry: openCart,
    refresh: () => void loadCart('refresh').catch(() => {}),
  };
}
