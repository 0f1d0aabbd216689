import type { RequestScope } from '@/api/scope';
import { refreshOrderMethodAction } from '@/core/actions';
import type { AvailableOrderMethod } from '@/core/order-method';
import type { Cart } from '@/core/records';
import { stateStore } from '@/core/store';
import { updateCartAction } from '@/services/actions';
import type { CartResponse } from '@/services/cart/cart-queue';
import { CartService } from '@/services/cart/cart-service';
import { findDeliveringStore } from '@/services/cart/delivering-store';
import { getOrderMethodActions } from '@/services/cart/order-method-cart';
import { approachesOf, type Choice } from './choice';

type Confirmed = Choice & { method: AvailableOrderMethod };

const VIEW = { schemaType: 'init' };
const { dispatch, getState } = stateStore;

/** The store that serves the order: the nearest that delivers, the chosen one, or none until checkout. */
async function storeToWrite({ method, store, address }: Confirmed, scope: RequestScope) {
  const approaches = approachesOf(method);
  if (!approaches.includes('deliveryAddress')) {
    return !approaches.length || approaches.includes('checkout') || approaches.includes('none')
      ? undefined
      : store;
  }
  return findDeliveringStore(address, scope);
}

async function writeChoice(choice: Confirmed, scope: RequestScope) {
  const { method, address } = choice;
  // First of all, because the URL of a cart request takes its channel from the order method. The address
  // follows only after the write, so that a restart in between asks again instead of trusting it.
  dispatch(refreshOrderMethodAction({ ...method, store: choice.store }));
  const stored = { id: getState().cart.cartIds[method.commerceChannel ?? ''] };
  const lookup = CartService.findOrCreateCart({ ...VIEW, cart: stored }, scope);
  const search = storeToWrite(choice, scope);
  // A cart that is being created puts itself into the store, so a failed search has to wait for it.
  await Promise.allSettled([lookup, search]);
  const [found, store] = await Promise.all([lookup, search]);
  const chosen = {
    ...method,
    store,
    ...(method.selectStoreApproach.deliveryAddress && { deliveryAddress: address }),
  };

  const write = async ({ cart }: CartResponse): Promise<CartResponse> => {
    const actions = getOrderMethodActions(cart, chosen);
    return actions.length ? CartService.updateCart({ ...VIEW, cartId: cart.id, actions }) : { cart };
  };
  const { cart, isStale } = await write(found).catch(async (failure) => {
    if (!CartService.isCartInvalid(failure)) throw failure;
    return write(await CartService.replaceCart({ ...VIEW, cart: found.cart }, failure, scope));
  });

  const written = refreshOrderMethodAction(chosen);
  dispatch(written);
  dispatch(updateCartAction(cart, method.commerceChannel));
  // Storing a cart drops a store that it does not hold, and one that could not be read back still holds the old one.
  if (isStale) dispatch(written);
  return cart;
}

/**
 * Writes a choice into the store and, unless it is for dining in, into the cart of its channel, which it returns.
 * After a failure the previous order method is back.
 */
export async function updateOrderMethod(choice: Confirmed, scope: RequestScope): Promise<Cart | undefined> {
  const { method, store } = choice;
  if (method.commerceType === 'dineIn') {
    dispatch(refreshOrderMethodAction({ ...method, store, table: '' }));
    return;
  }
  const { orderMethod: previous } = getState().orderMethod;
  const { cart: previousCart } = getState().cart;
  try {
    return await writeChoice(choice, scope);
  } catch (failure) {
    const hasOtherCart =
      previous.commerceChannel !== method.commerceChannel && getState().cart.cart !== previousCart;
    if (hasOtherCart) dispatch(updateCartAction(previousCart));
    dispatch(refreshOrderMethodAction(previous));
    throw failure;
  }
}
