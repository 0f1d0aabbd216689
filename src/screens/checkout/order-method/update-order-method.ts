import type { CartAction } from '@/api/endpoints/cart';
import { fetchStores } from '@/api/endpoints/stores';
import type { RequestScope } from '@/api/scope';
import { refreshOrderMethodAction } from '@/core/actions';
import type { AvailableOrderMethod } from '@/core/order-method';
import type { Cart, StoreChoice } from '@/core/records';
import { stateStore } from '@/core/store';
import { isEmpty } from '@/core/trees';
import { updateCartAction } from '@/services/actions';
import type { CartReply } from '@/services/cart/cart-queue';
import { CartService } from '@/services/cart/cart-service';
import { approachesOf, type Choice } from './choice';

/** The failure when no store delivers to the chosen address. */
export const NO_STORE = Symbol('no store');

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
  const { stores } = await fetchStores(
    { schemaType: 'delivery', lat: address?.lat, long: address?.long },
    scope,
  );
  if (!stores[0]) throw NO_STORE;
  return stores[0];
}

/** What has to be written for the cart to follow the choice; nothing when it does already. */
function cartActions(
  { method, store, address }: Confirmed,
  cart: Pick<Cart, 'cartShipments'>,
  served?: StoreChoice,
) {
  const shipment = cart.cartShipments?.[0];
  const toAddress = method.selectStoreApproach.deliveryAddress;
  const deliveryType = (store?.id === 'warehouse' && method.deliveryTypeForWarehouse) || method.deliveryType;
  const deliveryAddressId = toAddress ? address?.id : undefined;
  // Nobody can collect at the online warehouse.
  const pickupStoreId =
    served?.id === 'warehouse' || (toAddress && !deliveryAddressId) ? undefined : served?.id;

  const differs =
    toAddress ||
    (deliveryType && deliveryType !== shipment?.deliveryType?.code) ||
    (pickupStoreId !== undefined && pickupStoreId !== shipment?.pickupStore?.id);
  const fields = Object.entries({ id: shipment?.id, deliveryType, deliveryAddressId, pickupStoreId }).filter(
    ([, value]) => typeof value === 'number' || !isEmpty(value),
  );
  const actions: CartAction[] = [];
  if (differs) actions.push({ actionType: 'update_cart_shipment', ...Object.fromEntries(fields) });
  if (!isEmpty(method.extraCartMeta))
    actions.push({ actionType: 'update_cart', mergeMeta: method.extraCartMeta });
  return actions;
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

  const write = async ({ cart }: CartReply): Promise<CartReply> => {
    const actions = cartActions(choice, cart, store);
    return actions.length ? CartService.updateCart({ ...VIEW, cartId: cart.id, actions }) : { cart };
  };
  const { cart, isStale } = await write(found).catch(async (failure) => {
    if (!CartService.isCartInvalid(failure)) throw failure;
    return write(await CartService.findOrCreateCart({ ...VIEW, clean: true }, scope));
  });

  const written = refreshOrderMethodAction({
    ...method,
    store,
    ...(method.selectStoreApproach.deliveryAddress && { deliveryAddress: address }),
  });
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
