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

type Choice = ShipmentChange & { billingAddressId?: number; takeAwayTime?: string };

interface WriteOptions {
  /** Shown as chosen while the write runs; afterwards the cart tells. */
  choice?: Choice;
  onFailure?: (failure: unknown) => void;
}

type Send = (ids: { cartId: string; shipmentId?: number }) => Promise<CartResponse>;

export type OnCartInvalid = (scope: RequestScope, failure: unknown) => Promise<void>;

/** The isolated cart and the writes that are running on it. `isOpen` tells whether the server lets the customer read it. */
export function useCartWrites(initial: CartResponse, onCartInvalid: OnCartInvalid, isOpen: boolean) {
  const scope = useRequestScope();
  const [{ cart, isStale = false }, show] = useState(initial);
  const [running, setRunning] = useState<{ name: WriteName; choice?: Choice }[]>([]);
  // Handlers that other screens call later need the cart of that moment.
  const latestCart = useRef(cart);

  function take(reply: CartResponse) {
    latestCart.current = reply.cart;
    show(reply);
  }

  /** Resolves with the new cart, or with nothing after a failure, which it has shown. */
  async function write(
    name: WriteName,
    send: Send,
    { choice, onFailure = handleFailure }: WriteOptions = {},
  ) {
    const entry = { name, choice };
    const { id, cartShipments } = latestCart.current;
    setRunning((all) => [...all, entry]);
    try {
      const reply = await send({ cartId: id, shipmentId: cartShipments?.[0]?.id });
      take(reply);
      return reply.cart;
    } catch (failure) {
      // Only a read tells whether a change without a reply was stored, or whether it is the cart that is gone.
      const isGone = CheckoutService.isInvalid(failure);
      if (failure && (isGone || !isRejectedByServer(failure)))
        take({ cart: latestCart.current, isStale: true });
      // The read finds out and says what became of a cart that is gone.
      if (!scope.isClosed() && !isGone) onFailure(failure);
      return undefined;
    } finally {
      setRunning((all) => all.filter((one) => one !== entry));
    }
  }

  const writeShipment = (name: WriteName, payload: ShipmentChange) =>
    write(name, (ids) => CheckoutService.setDeliveryMethod({ ...ids, payload }), { choice: payload });

  /** Fails without a value when the cart was invalid and has been replaced. */
  async function findCart() {
    try {
      return await CheckoutService.findIsolatedCart(latestCart.current.id, scope);
    } catch (failure) {
      if (!CheckoutService.isInvalid(failure)) throw failure;
      await onCartInvalid(scope, failure);
      throw ALREADY_HANDLED;
    }
  }

  const read = (options?: WriteOptions) => write('cart', findCart, options);

  // biome-ignore lint/correctness/useExhaustiveDependencies: one silent try; after that the view offers a retry
  useLayoutEffect(() => {
    if (isStale && isOpen) void read({ onFailure: () => {} });
  }, [isStale, isOpen]);

  // Whoever had to sign in again above this screen may have paid there.
  const isFocused = useIsFocused();
  const wasShut = useRef(false);
  if (!isOpen) wasShut.current = true;
  // biome-ignore lint/correctness/useExhaustiveDependencies: once after each sign-in
  useEffect(() => {
    if (!wasShut.current || !isOpen || !isFocused) return;
    wasShut.current = false;
    void read({ onFailure: () => {} });
  }, [isOpen, isFocused]);

  const shipment = cart.cartShipments?.[0];
  const stored: Choice = {
    ...shipment,
    deliveryType: cart.availableDeliveryTypes?.find(({ id }) => id === shipment?.deliveryTypeId)?.code,
    billingAddressId: cart.billingAddressId ?? undefined,
    takeAwayTime: cart.meta?.takeAwayTime,
  };

  return {
    cart,
    shipment,
    latestCart,
    /** What the cart holds, with the choices that are on their way laid over it. */
    chosen: Object.assign(stored, ...running.map(({ choice }) => choice)) as Choice,
    cartUpdateLoadings: running.map(({ name }) => name),
    /** A write was or may have been stored, but the cart could not be read after it. */
    isStale,
    onReadAgain: () => read(),
    findCart,
    take,
    write,
    writeShipment,
  };
}

export type CartWrites = ReturnType<typeof useCartWrites>;

/**
 * Makes a write that the customer did not ask for, once for each `reason` and only while no other write runs.
 * A failed write is not repeated until the reason has changed or gone away in between.
 */
export function useAutomaticWrite(
  { cartUpdateLoadings, isStale }: CartWrites,
  reason: unknown,
  write: () => void,
) {
  const tried = useRef<unknown>(null);
  // A write under the confirmation sheet would outdate the checksum that it orders with.
  const isFocused = useIsFocused();
  useEffect(() => {
    if (!isFocused || cartUpdateLoadings.length > 0 || isStale || tried.current === reason) return;
    tried.current = reason;
    if (reason) write();
  });
}
