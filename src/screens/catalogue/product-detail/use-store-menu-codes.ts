import { fetchStoreDateTimeInformation } from '@/api/endpoints/stores';
import { useRequest } from '@/components/hooks/request';
import type { Cart } from '@/core/records';
import type { StoredOrderMethod } from '@/core/store/order-method';

const WAREHOUSE = 'warehouse';
const NONE: string[] = [];

/** The menus that the store serves today: the one that serves the cart, else the chosen one. */
export function useStoreMenuCodes(cart: Partial<Cart>, store: StoredOrderMethod['store']) {
  const id = cart.cartShipments?.[0]?.inventoryStore?.id ?? cart.physicalStoreId ?? store.id;

  const { data } = useRequest((scope) => fetchStoreDateTimeInformation({ id }, scope), {
    query: id,
    ready: Boolean(id) && id !== WAREHOUSE,
  });
  // When they cannot be loaded, the menus do not count.
  return data?.dateTimeInformation?.menuCodes ?? NONE;
}
