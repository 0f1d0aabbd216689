import { useEffect } from 'react';
import { fetchDisableCheckouts } from '@/api/endpoints/checkout';
import { useRequest } from '@/components/hooks/request';
import { useMinuteClock } from '@/components/hooks/use-minute-clock';
import type { Cart } from '@/core/records';
import { toShopTime } from '@/core/shop-clock';
import { fetchStoreMenuCodes } from '@/services/checkout/store-menu-codes';
import { validateCart } from './cart-validation';

const inventoryStoreOf = (cart?: Cart) => cart?.cartShipments?.[0]?.inventoryStore;

/** Loads what the cart's store serves and refuses today. The check that it gives uses whatever has arrived. */
export function useCartValidation(cart: Cart | undefined, commerceChannel: string) {
  const { id, code } = inventoryStoreOf(cart) ?? {};
  // Stores open and close, and menus change, while the cart is on screen.
  const [now] = useMinuteClock();
  const menus = useRequest((scope) => fetchStoreMenuCodes(id ?? '', scope), {
    query: [id, toShopTime(now).format('YYYY-MM-DD')],
    enabled: Boolean(id),
  });
  const filters = { storeCodeEq: code, commerceChannelCodeEq: commerceChannel };
  const disabled = useRequest((scope) => fetchDisableCheckouts(filters, scope), {
    query: filters,
    enabled: Boolean(id),
  });

  // biome-ignore lint/correctness/useExhaustiveDependencies: each cart that is read is checked against fresh data
  useEffect(() => {
    for (const request of [menus, disabled]) if (request.status !== 'loading') void request.revalidate();
  }, [cart]);

  const known = {
    storeMenuCodes: menus.data,
    unavailableCheckouts: disabled.data?.disableCheckouts,
  };
  return (checked: Cart) => validateCart(checked, inventoryStoreOf(checked)?.id === id ? known : {});
}
