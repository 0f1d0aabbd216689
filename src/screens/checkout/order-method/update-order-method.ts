import type { RequestScope } from '@/api/scope';
import { clearDineInCartItemsAction } from '@/core/actions';
import { CANCELLED } from '@/core/api-error';
import { type AvailableOrderMethod, OrderMethodService } from '@/core/order-method';
import type { Cart } from '@/core/records';
import { stateStore } from '@/core/store';
import type { StoredOrderMethod } from '@/core/store/order-method';
import { updateCartAction } from '@/services/actions';
import { getOrderMethodActions, refreshOrderMethod } from '@/services/cart/cart-order-method';
import type { CartResponse } from '@/services/cart/cart-queue';
import { CartService } from '@/services/cart/cart-service';
import { findDeliveringStore } from '@/services/cart/delivering-store';
import { approachesOf, type OrderMethodChoice } from './order-method-choice';

type ConfirmedChoice = OrderMethodChoice & { method: AvailableOrderMethod };

const CART_SCHEMA = { schemaType: 'init' };
const { dispatch, getState } = stateStore;

/** The latest choice while it is being saved, and the state to restore if this fails. */
let pendingUpdate:
  | { choice: ConfirmedChoice; previousMethod: StoredOrderMethod; previousCart: Partial<Cart> }
  | undefined;

/** Returns whether this is the latest choice and its order method is still selected. */
const isLatestChoice = (choice: ConfirmedChoice) =>
  choice === pendingUpdate?.choice && OrderMethodService.getOrderMethod().code === choice.method.code;

/**
 * Returns the store that fulfils the order. For deliveries, this is the nearest store that delivers to the
 * address. Otherwise, it is the selected store, or `undefined` if the customer doesn't select a store before
 * checkout.
 */
async function findOrderStore({ method, store, address }: ConfirmedChoice, scope: RequestScope) {
  const approaches = approachesOf(method);
  if (!approaches.includes('deliveryAddress')) {
    return !approaches.length || approaches.includes('checkout') || approaches.includes('none')
      ? undefined
      : store;
  }
  return findDeliveringStore(address, scope);
}

async function applyChoice(choice: ConfirmedChoice, scope: RequestScope) {
  const { method, address } = choice;
  // Update the order method first, because cart requests use its commerce channel. Add the address only after
  // the cart has been updated. If the app restarts in between, the order method has no address, so the
  // customer has to select an order method again.
  refreshOrderMethod({ ...method, store: choice.store });
  const storedCart = { id: getState().cart.cartIds[method.commerceChannel ?? ''] };
  const cartRequest = CartService.findOrCreateCart({ ...CART_SCHEMA, cart: storedCart }, scope);
  const storeRequest = findOrderStore(choice, scope);
  // Wait for the cart even if no store is found. Otherwise, a new cart that arrives later could overwrite the
  // previous cart, which is restored after an error.
  await Promise.allSettled([cartRequest, storeRequest]);
  const [cartResponse, store] = await Promise.all([cartRequest, storeRequest]);
  const newOrderMethod = {
    ...method,
    store,
    ...(method.selectStoreApproach.deliveryAddress && { deliveryAddress: address }),
  };

  const updateCart = async ({ cart }: CartResponse): Promise<CartResponse> => {
    if (!isLatestChoice(choice)) throw CANCELLED;
    const actions = getOrderMethodActions(cart, newOrderMethod);
    return actions.length ? CartService.updateCart({ ...CART_SCHEMA, cartId: cart.id, actions }) : { cart };
  };
  const { cart, isStale } = await updateCart(cartResponse).catch(async (failure) => {
    if (!CartService.isCartInvalid(failure) || !isLatestChoice(choice)) throw failure;
    return updateCart(
      await CartService.replaceCart({ ...CART_SCHEMA, cart: cartResponse.cart }, failure, scope),
    );
  });

  if (!isLatestChoice(choice)) throw CANCELLED;
  refreshOrderMethod(newOrderMethod);
  dispatch(updateCartAction(cart, method.commerceChannel));
  // `updateCartAction` clears the order method's store if the cart has a different store. A stale cart may
  // still have the previous store, so set the new store again.
  if (isStale) refreshOrderMethod(newOrderMethod);
  return cart;
}

/**
 * Updates the order method and its cart. Returns the cart, or `undefined` for dine-in methods, which get
 * their cart when the diner opens a table. Empties the dine-in basket if the customer switches from dine-in to
 * another order method. Restores the previous order method if the update fails. If the customer makes another
 * choice or opens a table in the meantime, keeps that and rejects with `CANCELLED`.
 */
export async function updateOrderMethod(
  choice: ConfirmedChoice,
  scope: RequestScope,
): Promise<Cart | undefined> {
  const { method, store } = choice;
  if (method.commerceType === 'dineIn') {
    pendingUpdate = undefined;
    refreshOrderMethod({ ...method, store, table: '' });
    return;
  }
  // While an earlier choice is being saved, its order method is incomplete. If this choice fails, restore the
  // state before the earlier one.
  const { previousMethod, previousCart } =
    pendingUpdate && isLatestChoice(pendingUpdate.choice)
      ? pendingUpdate
      : { previousMethod: getState().orderMethod.orderMethod, previousCart: getState().cart.cart };
  pendingUpdate = { choice, previousMethod, previousCart };
  try {
    const cart = await applyChoice(choice, scope);
    if (previousMethod.commerceType === 'dineIn') dispatch(clearDineInCartItemsAction());
    return cart;
  } catch (failure) {
    if (!isLatestChoice(choice)) throw CANCELLED;
    const hasSwitchedCart =
      previousMethod.commerceChannel !== method.commerceChannel && getState().cart.cart !== previousCart;
    if (hasSwitchedCart) dispatch(updateCartAction(previousCart));
    refreshOrderMethod(previousMethod);
    throw failure;
  } finally {
    if (pendingUpdate?.choice === choice) pendingUpdate = undefined;
  }
}
