import { useEffect, useState } from 'react';
import { useRequestScope } from '@/api/scope';
import { fetchStoreMenuCodes } from '@/services/checkout/store-menu-codes';

const NONE: string[] = [];

/** The menus that a store serves today; empty until they are known. */
export function useStoreMenuCodes(id: number | string | null | undefined) {
  const scope = useRequestScope();
  const [served, setServed] = useState<{ id: number | string; menuCodes: string[] }>();

  useEffect(() => {
    if (!id) return;
    fetchStoreMenuCodes(id, scope)
      .then((menuCodes) => menuCodes.length > 0 && setServed({ id, menuCodes }))
      // Without the codes the menu check is skipped, and the server checks again at checkout.
      .catch(() => {});
  }, [id, scope]);
  return served && served.id === id ? served.menuCodes : NONE;
}
