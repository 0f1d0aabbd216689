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
import type { CartResponse } from '@/services/cart/cart-queue';
import { CartService } from '@/services/cart/cart-service';
import { changeOrderMethod, getOrderMethodActions } from '@/services/cart/order-method-cart';

type Reading = 'bootstrap' | 'focus' | 'refresh';

export interface CartSource {
  /** The cart of the present channel as last read; nothing until then. */
  cart?: Cart;
  failure?: unknown;
  reading?: Reading;
  /** Shows and stores the cart that a write gave, unless the channel has another one by now. */
  take: (reply: CartResponse) => Promise<void>;
  /** Reads the cart for checkout. Tells the customer about a failure and then gives nothing. */
  bootstrap: () => Promise<Cart | undefined>;
  /** Leads to the sign-in when a failure asks for it, and otherwise shows it. */
  report: (failure: unknown) => void;
  retry: () => void;
  refresh: () => void;
}

const currentChannel = () => OrderMethodService.getOrderMethod().commerceChannel;
const wishOf = (cart: Cart) => JSON.stringify([cart.id, getOrderMethodActions(cart)]);
const storedCartId = () => stateStore.getState().cart.cartIds[currentChannel()];

/**
 * The cart that the screen shows. It is read only while the screen is in front: under the order-method sheet a
 * read would store a cart that does not hold the new choice yet.
 */
export function useCart(cartId: string | undefined, kioskSlugName?: string): CartSource {
  const navigator = useNavigator();
  const scope = useRequestScope();
  const [cart, setCart] = useState<Cart>();
  const [{ reading, failure }, setRequest] = useState<{ reading?: Reading; failure?: unknown }>({});
  const memory = useRef({ cart, reading, runs: 0, settled: '' }).current;

  function show(next: Cart) {
    if (next.id !== storedCartId()) return;
    memory.cart = next;
    setCart(next);
    stateStore.dispatch(updateCartAction(next, currentChannel()));
  }

  async function find(): Promise<Cart> {
    const id = storedCartId();
    const hadItems = stateStore.getState().cart.totalItems > 0;
    const reply = await CartService.findOrCreateCart({ cart: { id } }, scope);
    // A sign-in has replaced the cart meanwhile.
    if (reply.cart.id !== storedCartId() && id !== storedCartId()) return find();
    alertDroppedLines(reply.notCarriedOver);
    if (hadItems) alertReplacedCart(reply);
    return reply.cart;
  }

  /** Writes what the cart lacks of the order method. Settings that the shop refuses must not hide the cart. */
  async function followOrderMethod(found: Cart, isForCheckout: boolean): Promise<Cart> {
    const actions = getOrderMethodActions(found);
    const wish = wishOf(found);
    // Nothing can be written while an order awaits its payment, which checkout asks about.
    const isPointless = !isEmpty(found.awaitConfirmOrder) || (wish === memory.settled && !isForCheckout);
    if (!actions.length || isPointless) return found;
    try {
      const reply = await CartService.updateCart({ cartId: found.id, actions });
      const next = reply.isStale ? await find() : reply.cart;
      // Some servers do not tell which store delivers.
      if (wishOf(next) === wish) memory.settled = wish;
      return next;
    } catch (reason) {
      if (!isRejectedByServer(reason)) throw reason;
      memory.settled = wish;
      // The address was probably deleted elsewhere, or the store closed, and the header must not go on promising it.
      const asksFor = (field: string) => actions.some((action) => field in action);
      changeOrderMethod({
        ...(asksFor('deliveryAddressId') && { deliveryAddress: {} }),
        ...(asksFor('pickupStoreId') && { store: {} }),
      });
      const failure = reason.batchActionErrors?.[0]?.message || reason;
      if (isForCheckout) throw failure;
      alertErrorMessage(failure);
      return found;
    }
  }

  /** A newer read takes the place of a running one, which then fails as cancelled. */
  async function read(kind: Reading, isForCheckout = false): Promise<Cart> {
    memory.runs += 1;
    memory.reading = kind;
    const own = memory.runs;
    const isOutdated = () => own !== memory.runs || scope.isClosed();
    setRequest({ reading: kind });
    let outcome = {};
    try {
      let found = await find();
      if (!isOutdated()) found = await followOrderMethod(found, isForCheckout);
      if (isOutdated()) throw CANCELLED;
      show(found);
      return found;
    } catch (reason) {
      outcome = { failure: reason };
      throw isOutdated() ? CANCELLED : reason;
    } finally {
      if (!isOutdated()) {
        memory.reading = undefined;
        setRequest(outcome);
      }
    }
  }

  async function take({ cart: written, isStale }: CartResponse) {
    if (!isStale) return show(written);
    // The prices are unknown, so the failure takes the cart's place if it still cannot be read.
    await read('focus').catch((reason) => reason && setCart(undefined));
  }

  const askToSignIn = (reason: unknown) =>
    openSignInIfRequired(reason, navigator, {
      attemptedPathAndParams: { routeName: 'CartHome' },
      onSkip: () => navigator.navigate('ShopHome'),
    });

  function report(reason: unknown) {
    if (!askToSignIn(reason)) alertErrorMessage(reason);
  }

  async function view(isForCheckout = false) {
    const found = await read('bootstrap', isForCheckout);
    const slugName = kioskSlugName || found.meta?.databinShoppingListSlugName || '';
    track('trackCheckoutViewCart', { slugName, cart: found });
    return found;
  }

  // Other failures of the first read show in place of the cart.
  const open = () => void view().catch(askToSignIn);

  function onFocus() {
    if (memory.runs === 0) return open();
    // A dialog that closes on the way to checkout must not cancel the read for it.
    if (memory.reading === 'bootstrap') return;
    read('focus').catch(() => {});
  }
  const latestOnFocus = useRef(onFocus);
  latestOnFocus.current = onFocus;
  useFocusEffect(useCallback(() => void latestOnFocus.current(), []));
  useOnForeground(() => {
    if (navigator.isFocused()) onFocus();
  });

  // biome-ignore lint/correctness/useExhaustiveDependencies: only another cart calls for a read
  useEffect(() => {
    if (navigator.isFocused() && !memory.reading && memory.cart?.id !== cartId) open();
  }, [cartId]);

  return {
    cart: cart?.id === cartId ? cart : undefined,
    failure,
    reading,
    take,
    bootstrap: () =>
      view(true).catch((reason) => {
        report(reason);
        return undefined;
      }),
    report,
    retry: open,
    refresh: () => void read('refresh').catch(() => {}),
  };
}
