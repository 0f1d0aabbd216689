import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import { isRejectedByServer } from '@/api/error';
import { type RequestScope, useRequestScope } from '@/api/scope';
import { ALREADY_HANDLED } from '@/core/api-error';
import { useIsFocused } from '@/core/navigator';
import { handleFailure } from '@/services/account/expired-session';
import type { CartResponse } from '@/services/cart/cart-queue';
import { CheckoutService, type ShipmentChange } from '@/services/checkout/checkout-service';

export type WriteName =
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

interface WriteOptions {
  /** Shown as selected while the update is running. Afterwards, the cart's own values are shown. */
  selection?: CheckoutSelection;
  onFailure?: (failure: unknown) => void;
}

type SendWrite = (ids: { cartId: string; shipmentId?: number }) => Promise<CartResponse>;

export type OnCartInvalid = (scope: RequestScope, failure: unknown) => Promise<void>;

/** Manages the isolated cart and its running updates. `canReadCart` is false until the customer signs in. */
export function useCartWrites(
  initialResponse: CartResponse,
  onCartInvalid: OnCartInvalid,
  canReadCart: boolean,
) {
  const scope = useRequestScope();
  const [{ cart, isStale = false }, setResponse] = useState(initialResponse);
  const [runningWrites, setRunningWrites] = useState<{ name: WriteName; selection?: CheckoutSelection }[]>(
    [],
  );
  // Kept in a ref for handlers that other screens call later, when the cart may have changed.
  const latestCart = useRef(cart);

  function take(response: CartResponse) {
    latestCart.current = response.cart;
    setResponse(response);
  }

  /** Sends a change and resolves to the updated cart, or to undefined after handling a failure. */
  async function write(
    name: WriteName,
    send: SendWrite,
    { selection, onFailure = handleFailure }: WriteOptions = {},
  ) {
    const runningWrite = { name, selection };
    const { id, cartShipments } = latestCart.current;
    setRunningWrites((writes) => [...writes, runningWrite]);
    try {
      const response = await send({ cartId: id, shipmentId: cartShipments?.[0]?.id });
      take(response);
      return response.cart;
    } catch (failure) {
      // Mark the cart as stale, which reloads it, if it is invalid or if the change may have been saved.
      const isCartInvalid = CheckoutService.isInvalid(failure);
      if (failure && (isCartInvalid || !isRejectedByServer(failure)))
        take({ cart: latestCart.current, isStale: true });
      // Don't report an invalid cart here, since reloading it replaces the cart or explains the problem.
      if (!scope.isClosed() && !isCartInvalid) onFailure(failure);
      return undefined;
    } finally {
      setRunningWrites((writes) => writes.filter((item) => item !== runningWrite));
    }
  }

  const writeShipment = (name: WriteName, payload: ShipmentChange) =>
    write(name, (ids) => CheckoutService.setDeliveryMethod({ ...ids, payload }), { selection: payload });

  /** Reloads the cart. If it is invalid, replaces it and rejects with `ALREADY_HANDLED`. */
  async function findCart() {
    try {
      return await CheckoutService.findIsolatedCart(latestCart.current.id, scope);
    } catch (failure) {
      if (!CheckoutService.isInvalid(failure)) throw failure;
      await onCartInvalid(scope, failure);
      throw ALREADY_HANDLED;
    }
  }

  const reloadCart = (options?: WriteOptions) => write('cart', findCart, options);

  // biome-ignore lint/correctness/useExhaustiveDependencies: retry silently once, then show a button
  useLayoutEffect(() => {
    if (isStale && canReadCart) void reloadCart({ onFailure: () => {} });
  }, [isStale, canReadCart]);

  // Reload the cart after a new sign-in, since the customer may have paid in a screen above this one.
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
    latestCart,
    /** The selections in the cart, overridden by those that are still being saved. */
    selection: Object.assign(
      savedSelection,
      ...runningWrites.map(({ selection }) => selection),
    ) as CheckoutSelection,
    cartUpdateLoadings: runningWrites.map(({ name }) => name),
    /** Whether the cart may be outdated because it could not be reloaded after a change. */
    isStale,
    onReloadCart: () => reloadCart(),
    findCart,
    take,
    write,
    writeShipment,
  };
}

export type CartWrites = ReturnType<typeof useCartWrites>;

/**
 * Updates the cart automatically, once for each `trigger` and only while no other update is running. A failed
 * update is only retried after `trigger` has changed.
 */
export function useAutomaticWrite(
  { cartUpdateLoadings, isStale }: CartWrites,
  trigger: unknown,
  write: () => void,
) {
  const lastTriggerRef = useRef<unknown>(null);
  // Wait until this screen is focused. The confirmation above it needs an unchanged cart to create the order.
  const isFocused = useIsFocused();
  useEffect(() => {
    if (!isFocused || cartUpdateLoadings.length > 0 || isStale || lastTriggerRef.current === trigger) return;
    lastTriggerRef.current = trigger;
    if (trigger) write();
  });
}
