import { fetchStores } from '@/api/endpoints/stores';
import type { RequestScope } from '@/api/scope';
import type { DeliveryAddress, Store } from '@/core/records';
import { isClosedForOrders } from '../checkout/closed-store';

export const NO_DELIVERING_STORE = Symbol('no store');

/**
 * Returns the nearest open store that delivers to an address, or the nearest one if all are closed. Throws
 * `NO_DELIVERING_STORE` if there is none.
 */
export async function findDeliveringStore(
  address?: Pick<DeliveryAddress, 'lat' | 'long'>,
  scope?: RequestScope,
): Promise<Store> {
  const { stores } = await fetchStores(
    { schemaType: 'delivery', lat: address?.lat, long: address?.long },
    scope,
  );
  const deliveringStore = stores.find((store) => !isClosedForOrders(store)) ?? stores[0];
  if (!deliveringStore) throw NO_DELIVERING_STORE;
  return deliveringStore;
}
