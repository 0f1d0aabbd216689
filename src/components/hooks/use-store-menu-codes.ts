import { useEffect, useState } from 'react';
import { useRequestScope } from '@/api/scope';
import { toShopTime } from '@/core/shop-clock';
import { fetchStoreMenuCodes } from '@/services/checkout/store-menu-codes';
import { useMinuteClock } from './use-minute-clock';

const NO_MENU_CODES: string[] = [];

/** Returns the codes of the menus that a store serves today, or an empty array until they have loaded. */
export function useStoreMenuCodes(id: number | string | null | undefined) {
  const scope = useRequestScope();
  const [now] = useMinuteClock();
  const day = toShopTime(now).format('YYYY-MM-DD');
  const [loadedMenus, setLoadedMenus] = useState<{ id: number | string; day: string; menuCodes: string[] }>();

  useEffect(() => {
    if (!id) return;
    fetchStoreMenuCodes(id, scope)
      .then((menuCodes) => menuCodes.length > 0 && setLoadedMenus({ id, day, menuCodes }))
      // Ignore failures, because the server checks at checkout whether the store serves the selected items.
      .catch(() => {});
  }, [id, day, scope]);
  return loadedMenus && loadedMenus.id === id && loadedMenus.day === day
    ? loadedMenus.menuCodes
    : NO_MENU_CODES;
}
