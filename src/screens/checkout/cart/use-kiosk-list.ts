import { useEffect, useState } from 'react';
import { updateDatabinsStatusBySlugName } from '@/api/endpoints/content';
import type { ApiError } from '@/core/api-error';
import { logger } from '@/core/logger';
import { useNavigator } from '@/core/navigator';
import type { DataBin } from '@/core/records';
import { alertErrorMessage } from '@/helpers/errors';
import { CartService } from '@/services/cart/cart-service';
import type { CartLoader } from './use-cart';

/** A shopping list from a kiosk, as the scanner returns it. */
export interface KioskList {
  slugName?: string;
  data?: { dataBin?: DataBin };
}

/**
 * The shopping lists that have already been added to the cart. When the screen remounts, it receives the same
 * list again, because the tab's route keeps its own copy of the `kiosk` parameter.
 */
const addedKioskLists = new WeakSet<KioskList>();

async function addItemFromKiosk({ slugName, data }: KioskList, cartId: string) {
  const addItems = (id: string) =>
    CartService.addCartItems({
      cartId: id,
      items: (data?.dataBin?.data?.skus ?? []).map(({ skuId, qty }) => ({ skuId, quantity: qty })),
      actions: [{ actionType: 'update_cart', mergeMeta: { databinShoppingListSlugName: slugName } }],
    });
  try {
    return await addItems(cartId);
  } catch (failure) {
    if (!CartService.isCartInvalid(failure)) throw failure;
    return addItems((await CartService.replaceCart({ cart: { id: cartId } }, failure)).cart.id);
  }
}

function updateDatabinStatusToClose({ slugName, data }: KioskList) {
  const closedAt = new Date().toISOString().replace(/\.\d+Z$/, 'Z');
  const dataBin: DataBin = { ...data?.dataBin, data: { ...data?.dataBin?.data, status: 'closed', closedAt } };
  updateDatabinsStatusBySlugName({ slugName, dataBin }).catch((failure) =>
    logger.warn('Failed to close the shopping list', failure),
  );
}

/**
 * Adds a scanned shopping list to the cart once the cart has loaded. Returns whether the list is being added.
 */
export function useKioskList(kiosk: KioskList | undefined, { cart, applyResponse }: CartLoader) {
  const navigator = useNavigator<'CartHome'>();
  const [isAdding, setAdding] = useState(false);

  // biome-ignore lint/correctness/useExhaustiveDependencies: run only for a new list or cart
  useEffect(() => {
    if (!cart || !kiosk?.slugName || addedKioskLists.has(kiosk)) return;
    addedKioskLists.add(kiosk);
    setAdding(true);
    addItemFromKiosk(kiosk, cart.id)
      .then((response) => {
        navigator.setParams({ kiosk: undefined });
        updateDatabinStatusToClose(kiosk);
        return applyResponse(response);
      })
      .catch((failure?: ApiError) =>
        alertErrorMessage(failure?.batchActionErrors?.find(({ message }) => message)?.message ?? failure),
      )
      .finally(() => setAdding(false));
  }, [kiosk, cart?.id]);
  return isAdding;
}
