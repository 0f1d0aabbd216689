import { fetchStores } from '@/api/endpoints/stores';
import type { RequestScope } from '@/api/scope';
import { OrderMethodService } from '@/core/order-method';
import type { DeliveryAddress, Store } from '@/core/records';
import { isClosedForOrders } from '../checkout/closed-store';
import { isCheckoutDisabled } from '../checkout/disabled-checkout';

export const NO_DELIVERING_STORE = Symbol('no store');

/**
 * Returns whether the store is open and has not paused its deliveries. Returns false if `store` is undefined,
 * which means that the shop no longer lists it.
 */
export async function canDeliverNow(store: Store | undefined, scope?: RequestScope) {
  if (!store || isClosedForOrders(store)) return false;
  const request = isCheckoutDisabled({ ...OrderMethodService.getOrderMethod(), store }, scope);
  // If the request fails, assume that the store delivers, because the cart checks this again.
  return !(await request.catch(() => false));
}

/**
 * Returns the nearest store that delivers to the address, is open and accepts orders. If no store accepts
 * orders, returns the nearest open store. If all stores are closed, returns the nearest store. Throws
 * `NO_DELIVERING_STORE` if no store delivers to the address.
 */
export async function findDeliveringStore(
  address?: Pick<DeliveryAddress, 'lat' | 'long'>,
  scope?: RequestScope,
): Promise<Store> {
  const { stores } = await fetchStores(
    { schemaType: 'delivery', lat: address?.lat, long: address?.long },
    scope,
  );
  for (const store of stores) if (await canDeliverNow(store, scope)) return store;
  const fallbackStore = stores.find((store) => !isClosedForOrders(store)) ?? stores[0];
  if (!fallbackStore) throw NO_DELIVERING_STORE;
  return fallbackStore;
}
