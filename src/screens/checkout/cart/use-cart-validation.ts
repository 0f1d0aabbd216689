import { useEffect } from 'react';
import { fetchDisableCheckouts } from '@/api/endpoints/checkout';
import { useRequest } from '@/components/hooks/request';
import { useMinuteClock } from '@/components/hooks/use-minute-clock';
import type { Cart } from '@/core/records';
import { toShopTime } from '@/core/shop-clock';
import { fetchStoreMenuCodes } from '@/services/checkout/store-menu-codes';
import { validateCart } from './cart-validation';

const getInventoryStore = (cart?: Cart) => cart?.cartShipments?.[0]?.inventoryStore;

/**
 * Loads today's menus of the cart's store, and the delivery types for which checkout is disabled. Returns a
 * function that validates a cart with the data that has loaded so far.
 */
export function useCartValidation(cart: Cart | undefined, commerceChannel: string) {
  const { id, code } = getInventoryStore(cart) ?? {};
  // Re-render every minute, because opening hours and menus can change while the cart is visible.
  const [now] = useMinuteClock();
  const menusRequest = useRequest((scope) => fetchStoreMenuCodes(id ?? '', scope), {
    query: [id, toShopTime(now).format('YYYY-MM-DD')],
    enabled: Boolean(id),
  });
  const filters = { storeCodeEq: code, commerceChannelCodeEq: commerceChannel };
  const disabledCheckoutsRequest = useRequest((scope) => fetchDisableCheckouts(filters, scope), {
    query: filters,
    enabled: Boolean(id),
  });

  // biome-ignore lint/correctness/useExhaustiveDependencies: revalidate for every new cart
  useEffect(() => {
    for (const request of [menusRequest, disabledCheckoutsRequest])
      if (request.status !== 'loading') void request.revalidate();
  }, [cart]);

  const storeData = {
    storeMenuCodes: menusRequest.data,
    unavailableCheckouts: disabledCheckoutsRequest.data?.disableCheckouts,
  };
  return (cartToValidate: Cart) =>
    validateCart(cartToValidate, getInventoryStore(cartToValidate)?.id === id ? storeData : {});
}
