import { fetchStores } from '@/api/endpoints/stores';
import type { RequestScope } from '@/api/scope';
import type { DeliveryAddress, Store } from '@/core/records';

export const NO_DELIVERING_STORE = Symbol('no store');

/** Returns the nearest store that delivers to an address. Throws `NO_DELIVERING_STORE` if there is none. */
export async function findDeliveringStore(
  address?: Pick<DeliveryAddress, 'lat' | 'long'>,
  scope?: RequestScope,
): Promise<Store> {
  const { stores } = await fetchStores(
    { schemaType: 'delivery', lat: address?.lat, long: address?.long },
    scope,
  );
  if (!stores[0]) throw NO_DELIVERING_STORE;
  return stores[0];
}
