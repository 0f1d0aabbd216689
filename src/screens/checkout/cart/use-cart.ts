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
import { useLatest } from '@/platform/use-latest';
import { openSignInIfRequired } from '@/services/account/expired-session';
import { updateCartAction } from '@/services/actions';
import { track } from '@/services/analytics/track';
import { alertDroppedLines, alertReplacedCart } from '@/services/cart/cart-alerts';
import { changeOrderLocation, getOrderMethodActions } from '@/services/cart/cart-order-method';
import type { CartResponse } from '@/services/cart/cart-queue';
import { CartService } from '@/services/cart/cart-service';

type LoadReason = 'bootstrap' | 'focus' | 'refresh';

export interface CartLoader {
  /** The current commerce channel's cart. `undefined` until it has loaded. */
  cart?: Cart;
  failure?: unknown;
  /** Why the cart is being loaded. `undefined` if it isn't being loaded. */
  loadReason?: LoadReason;
  /**
   * Shows and stores the updated cart from a response, unless another cart has replaced it in the meantime.
   */
  applyResponse: (response: CartResponse) => Promise<void>;
  /** Loads the cart for checkout. If this fails, shows the failure and returns `undefined`. */
  loadForCheckout: () => Promise<Cart | undefined>;
  /** Opens the sign-in if the failure requires it. Otherwise, shows an alert. */
  showFailure: (failure: unknown) => void;
  retry: () => void;
  refresh: () => void;
}

const getCurrentChannel = () => OrderMethodService.getOrderMethod().commerceChannel;
const getOrderMethodActionsKey = (cart: Cart) => JSON.stringify([cart.id, getOrderMethodActions(cart)]);
const getStoredCartId = () => stateStore.getState().cart.cartIds[getCurrentChannel()];

/**
 * Loads the cart, but only while the cart screen is focused. While the order-method sheet covers the screen,
 * the server's cart doesn't have the new order method yet, so loading it would store an outdated cart.
 */
export function useCart(cartId: string | undefined, kioskSlugName?: string): CartLoader {
  const navigator = useNavigator();
  const scope = useRequestScope();
  const [cart, setCart] = useState<Cart>();
  const [{ loadReason, failure }, setRequest] = useState<{ loadReason?: LoadReason; failure?: unknown }>({});
  const loadState = useRef({ cart, loadReason, attemptedActionsKey: '' }).current;
  const latestRequestRef = useRef<Promise<Cart>>(undefined);

  function showCart(newCart: Cart) {
    if (newCart.id !== getStoredCartId()) return;
    loadState.cart = newCart;
    setCart(newCart);
    stateStore.dispatch(updateCartAction(newCart, getCurrentChannel()));
  }

  async function findCart(): Promise<Cart> {
    const id = getStoredCartId();
    const hadItems = stateStore.getState().cart.totalItems > 0;
    const isOutdated = () => id !== getStoredCartId();
    // Start over if a sign-in or another order method has replaced the cart in the meantime.
    const response = await CartService.findOrCreateCart({ cart: { id } }, scope).catch((loadFailure) => {
      if (!loadFailure || !isOutdated()) throw loadFailure;
    });
    if (!response || (response.cart.id !== getStoredCartId() && isOutdated())) return findCart();
    alertDroppedLines(response.notCarriedOver);
    if (hadItems) alertReplacedCart(response);
    return response.cart;
  }

  /**
   * Adds missing order-method settings, such as the store, to the cart. If the server rejects them, returns
   * the unchanged cart. For checkout, throws instead, because an order needs these settings.
   */
  async function applyOrderMethod(loadedCart: Cart, isForCheckout: boolean): Promise<Cart> {
    const actions = getOrderMethodActions(loadedCart);
    const actionsKey = getOrderMethodActionsKey(loadedCart);
    // Don't change the cart while its order awaits payment. Checkout asks the customer what to do with the
    // order.
    const canSkip =
      !isEmpty(loadedCart.awaitConfirmOrder) ||
      (actionsKey === loadState.attemptedActionsKey && !isForCheckout);
    if (!actions.length || canSkip) return loadedCart;
    try {
      const response = await CartService.updateCart({ cartId: loadedCart.id, actions });
      const updatedCart = response.isStale ? await findCart() : response.cart;
      // Remember order-method settings that are still missing from the updated cart, so that they aren't sent
      // again on every load. Some servers never return the store that delivers the order.
      if (getOrderMethodActionsKey(updatedCart) === actionsKey) loadState.attemptedActionsKey = actionsKey;
      return updatedCart;
    } catch (updateFailure) {
      if (!isRejectedByServer(updateFailure)) throw updateFailure;
      loadState.attemptedActionsKey = actionsKey;
      // Clear the rejected address or store, so that the header no longer shows it. The customer may have
      // deleted the address on another device, or the store may have closed.
      const includesField = (field: string) => actions.some((action) => field in action);
      changeOrderLocation({
        ...(includesField('deliveryAddressId') && { deliveryAddress: {} }),
        ...(includesField('pickupStoreId') && { store: {} }),
      });
      const rejection = updateFailure.batchActionErrors?.[0]?.message || updateFailure;
      if (isForCheckout) throw rejection;
      alertErrorMessage(rejection);
      return loadedCart;
    }
  }

  /** Loads and shows the cart. Rejects with `CANCELLED` if a newer call starts in the meantime. */
  async function loadCart(reason: LoadReason, isForCheckout = false): Promise<Cart> {
    const request = findCart();
    latestRequestRef.current = request;
    loadState.loadReason = reason;
    const isOutdated = () => request !== latestRequestRef.current || scope.isClosed();
    setRequest({ loadReason: reason });
    let outcome = {};
    try {
      let loadedCart = await request;
      if (!isOutdated()) loadedCart = await applyOrderMethod(loadedCart, isForCheckout);
      if (isOutdated()) throw CANCELLED;
      showCart(loadedCart);
      return loadedCart;
    } catch (loadFailure) {
      outcome = { failure: loadFailure };
      throw isOutdated() ? CANCELLED : loadFailure;
    } finally {
      if (!isOutdated()) {
        loadState.loadReason = undefined;
        setRequest(outcome);
      }
    }
  }

  async function applyResponse({ cart: writtenCart, isStale }: CartResponse) {
    if (!isStale) return showCart(writtenCart);
    // The response contains outdated prices, so reload the cart. If that fails, show the failure instead of
    // the cart.
    await loadCart('focus').catch((loadFailure) => loadFailure && setCart(undefined));
  }

  const openCartSignInIfRequired = (requestFailure: unknown) =>
    openSignInIfRequired(requestFailure, navigator, {
      attemptedPathAndParams: { routeName: 'CartHome' },
      onSkip: () => navigator.navigate('ShopHome'),
    });

  function showFailure(requestFailure: unknown) {
    if (!openCartSignInIfRequired(requestFailure)) alertErrorMessage(requestFailure);
  }

  async function loadAndTrackCart(isForCheckout = false) {
    const loadedCart = await loadCart('bootstrap', isForCheckout);
    const slugName = kioskSlugName || loadedCart.meta?.databinShoppingListSlugName || '';
    track('trackCheckoutViewCart', { slugName, cart: loadedCart });
    return loadedCart;
  }

  // Open the sign-in here if the failure requires it. For all other failures, the screen shows an error
  // instead of the cart.
  const loadInitialCart = () => void loadAndTrackCart().catch(openCartSignInIfRequired);

  function onFocus() {
    if (!latestRequestRef.current) return loadInitialCart();
    // Don't cancel loading the cart for checkout when a dialog closes and the screen regains focus.
    if (loadState.loadReason === 'bootstrap') return;
    loadCart('focus').catch(() => {});
  }
  const onFocusRef = useLatest(onFocus);
  useFocusEffect(useCallback(() => void onFocusRef.current(), []));
  useOnForeground(() => {
    if (navigator.isFocused()) onFocus();
  });

  // biome-ignore lint/correctness/useExhaustiveDependencies: load only if the cart ID has changed
  useEffect(() => {
    if (navigator.isFocused() && !loadState.loadReason && loadState.cart?.id !== cartId) loadInitialCart();
  }, [cartId]);

  return {
    cart: cart?.id === cartId ? cart : undefined,
    failure,
    loadReason,
    applyResponse,
    loadForCheckout: () =>
      loadAndTrackCart(true).catch((loadFailure) => {
        showFailure(loadFailure);
        return undefined;
      }),
    showFailure,
    retry: loadInitialCart,
    refresh: () => void loadCart('refresh').catch(() => {}),
  };
}
