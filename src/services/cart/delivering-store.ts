import { fetchStores } from '@/api/endpoints/stores';
import type { RequestScope } from '@/api/scope';
import { OrderMethodService } from '@/core/order-method';
import type { DeliveryAddress, Store } from '@/core/records';
import { isClosedForOrders } from '../checkout/closed-store';
import { isCheckoutDisabled } from '../checkout/disabled-checkout';

export const NO_DELIVERING_STORE = Symbol('no store');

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
  const openStores = stores.filter((store) => !isClosedForOrders(store));
  for (const store of openStores) {
    const request = isCheckoutDisabled({ ...OrderMethodService.getOrderMethod(), store }, scope);
    // Select the store even if the request fails, because the cart checks this again.
    if (!(await request.catch(() => false))) return store;
  }
  const deliveringStore = openStores[0] ?? stores[0];
  if (!deliveringStore) throw NO_DELIVERING_STORE;
  return deliveringStore;
}
