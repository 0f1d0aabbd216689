import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import { isRejectedByServer } from '@/api/error';
import { type RequestScope, useRequestScope } from '@/api/scope';
import { ALREADY_HANDLED } from '@/core/api-error';
import { useIsFocused } from '@/core/navigator';
import { handleFailure } from '@/services/account/expired-session';
import type { CartResponse } from '@/services/cart/cart-queue';
import { CheckoutService, type ShipmentChange } from '@/services/checkout/checkout-service';

export type CartUpdateName =
  | 'cart'
  | 'deliveryAddress'
  | 'billingAddress'
  | 'deliveryType'
  | 'courierService'
  | 'deliveryDate'
  | 'deliveryTimeSlot'
  | 'pickupStore'
  | 'pickupTime'
  | 'couponToken'
  | 'removeCoupon'
  | 'meta';

type CheckoutSelection = ShipmentChange & { billingAddressId?: number; takeAwayTime?: string };

interface CartUpdateOptions {
  /**
   * Values to show as selected while the update is running. Afterwards, the screen shows the values in the
   * cart.
   */
  selection?: CheckoutSelection;
  onFailure?: (failure: unknown) => void;
}

type SendCartUpdate = (ids: { cartId: string; shipmentId?: number }) => Promise<CartResponse>;

export type OnCartInvalid = (scope: RequestScope, failure: unknown) => Promise<void>;

/**
 * Manages the isolated cart and its running updates. `canReadCart` is false if the customer has to sign in
 * first.
 */
export function useCheckoutCart(
  initialResponse: CartResponse,
  onCartInvalid: OnCartInvalid,
  canReadCart: boolean,
) {
  const scope = useRequestScope();
  const [{ cart, isStale = false }, setResponse] = useState(initialResponse);
  const [runningUpdates, setRunningUpdates] = useState<
    { name: CartUpdateName; selection?: CheckoutSelection }[]
  >([]);
  // Keep the latest cart in a ref, because other screens may call this hook's handlers after the cart has
  // changed.
  const latestCartRef = useRef(cart);

  function applyResponse(response: CartResponse) {
    latestCartRef.current = response.cart;
    setResponse(response);
  }

  /** Sends a change and resolves to the updated cart, or to undefined after handling a failure. */
  async function updateCart(
    name: CartUpdateName,
    send: SendCartUpdate,
    { selection, onFailure = handleFailure }: CartUpdateOptions = {},
  ) {
    const runningUpdate = { name, selection };
    const { id, cartShipments } = latestCartRef.current;
    setRunningUpdates((updates) => [...updates, runningUpdate]);
    try {
      const response = await send({ cartId: id, shipmentId: cartShipments?.[0]?.id });
      applyResponse(response);
      return response.cart;
    } catch (failure) {
      // If the cart is invalid or the server may have saved the change anyway, mark the cart as stale, so
      // that it is reloaded.
      const isCartInvalid = CheckoutService.isInvalid(failure);
      if (failure && (isCartInvalid || !isRejectedByServer(failure)))
        applyResponse({ cart: latestCartRef.current, isStale: true });
      // Don't report an invalid cart here. Reloading it replaces the cart or explains the problem.
      if (!scope.isClosed() && !isCartInvalid) onFailure(failure);
      return undefined;
    } finally {
      setRunningUpdates((updates) => updates.filter((item) => item !== runningUpdate));
    }
  }

  const updateShipment = (name: CartUpdateName, payload: ShipmentChange) =>
    updateCart(name, (ids) => CheckoutService.setDeliveryMethod({ ...ids, payload }), { selection: payload });

  /** Loads the latest cart. If it is invalid, replaces it and rejects with `ALREADY_HANDLED`. */
  async function fetchLatestCart() {
    try {
      return await CheckoutService.findIsolatedCart(latestCartRef.current.id, scope);
    } catch (failure) {
      if (!CheckoutService.isInvalid(failure)) throw failure;
      await onCartInvalid(scope, failure);
      throw ALREADY_HANDLED;
    }
  }

  const reloadCart = (options?: CartUpdateOptions) => updateCart('cart', fetchLatestCart, options);

  // biome-ignore lint/correctness/useExhaustiveDependencies: retry silently once, then show a button
  useLayoutEffect(() => {
    if (isStale && canReadCart) void reloadCart({ onFailure: () => {} });
  }, [isStale, canReadCart]);

  // Reload the cart when the customer has signed in again and returned to this screen. They may have paid for
  // it on another screen in the meantime.
  const isFocused = useIsFocused();
  const needsReloadRef = useRef(false);
  if (!canReadCart) needsReloadRef.current = true;
  // biome-ignore lint/correctness/useExhaustiveDependencies: run once after each sign-in
  useEffect(() => {
    if (!needsReloadRef.current || !canReadCart || !isFocused) return;
    needsReloadRef.current = false;
    void reloadCart({ onFailure: () => {} });
  }, [canReadCart, isFocused]);

  const shipment = cart.cartShipments?.[0];
  const savedSelection: CheckoutSelection = {
    ...shipment,
    deliveryType: cart.availableDeliveryTypes?.find(({ id }) => id === shipment?.deliveryTypeId)?.code,
    billingAddressId: cart.billingAddressId ?? undefined,
    takeAwayTime: cart.meta?.takeAwayTime,
  };

  return {
    cart,
    shipment,
    latestCartRef,
    /** The selections in the cart, overridden by those that are still being saved. */
    selection: Object.assign(
      savedSelection,
      ...runningUpdates.map(({ selection }) => selection),
    ) as CheckoutSelection,
    cartUpdateLoadings: runningUpdates.map(({ name }) => name),
    /** Whether the cart may be outdated because it could not be reloaded after a change. */
    isStale,
    onReloadCart: () => reloadCart(),
    fetchLatestCart,
    applyResponse,
    updateCart,
    updateShipment,
  };
}

export type CheckoutCart = ReturnType<typeof useCheckoutCart>;

/**
 * Calls `sendUpdate` once for each new `trigger`. Waits until the screen is focused and no other update is
 * running. Retries a failed update only after `trigger` has changed.
 */
export function useAutomaticUpdate(
  { cartUpdateLoadings, isStale }: CheckoutCart,
  trigger: unknown,
  sendUpdate: () => void,
) {
  const lastTriggerRef = useRef<unknown>(null);
  // Wait until this screen is focused. The order confirmation above it needs an unchanged cart to create the
  // order.
  const isFocused = useIsFocused();
  // Send the update in a layout effect. Otherwise, "Continue to Payment" would be enabled for a moment before
  // the update, and a press on it could get lost.
  useLayoutEffect(() => {
    if (!isFocused || cartUpdateLoadings.length > 0 || isStale || lastTriggerRef.current === trigger) return;
    lastTriggerRef.current = trigger;
    if (trigger) sendUpdate();
  });
}
