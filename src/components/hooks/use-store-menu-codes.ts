import { useEffect, useState } from 'react';
import { useRequestScope } from '@/api/scope';
import { toShopTime } from '@/core/shop-clock';
import { fetchStoreMenuCodes } from '@/services/checkout/store-menu-codes';
import { useMinuteClock } from './use-minute-clock';

const NONE: string[] = [];

/** The menus that a store serves today; empty until they are known. */
export function useStoreMenuCodes(id: number | string | null | undefined) {
  const scope = useRequestScope();
  const [now] = useMinuteClock();
  const day = toShopTime(now).format('YYYY-MM-DD');
  const [served, setServed] = useState<{ id: number | string; day: string; menuCodes: string[] }>();

  useEffect(() => {
    if (!id) return;
    fetchStoreMenuCodes(id, scope)
      .then((menuCodes) => menuCodes.length > 0 && setServed({ id, day, menuCodes }))
      // Without the codes the menu check is skipped, and the server checks again at checkout.
      .catch(() => {});
  }, [id, day, scope]);
  return served && served.id === id && served.day === day ? served.menuCodes : NONE;
}
