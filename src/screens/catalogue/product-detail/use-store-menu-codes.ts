import { useEffect, useState } from 'react';
import { fetchStoreDateTimeInformation } from '@/api/endpoints/stores';
import { useRequestScope } from '@/api/scope';
import type { Cart } from '@/core/records';
import type { StoredOrderMethod } from '@/core/store/order-method';

const WAREHOUSE = 'warehouse';
const NONE: string[] = [];

/** The menus that the store serves today: the one that serves the cart, else the chosen one. */
export function useStoreMenuCodes(cart: Partial<Cart>, store: StoredOrderMethod['store']) {
  const scope = useRequestScope();
  const [served, setServed] = useState<{ id: number | string; menuCodes: string[] }>();
  const id = cart.cartShipments?.[0]?.inventoryStore?.id ?? cart.physicalStoreId ?? store.id;

  useEffect(() => {
    if (!id || id === WAREHOUSE) return;
    fetchStoreDateTimeInformation({ id }, scope)
      .then(({ dateTimeInformation }) => setServed({ id, menuCodes: dateTimeInformation?.menuCodes ?? [] }))
      // Without them the menus do not count.
      .catch(() => {});
  }, [id, scope]);
  return served && served.id === id ? served.menuCodes : NONE;
}
