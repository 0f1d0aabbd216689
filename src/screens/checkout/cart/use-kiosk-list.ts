import { useEffect, useState } from 'react';
import { updateDatabinsStatusBySlugName } from '@/api/endpoints/content';
import type { ApiError } from '@/core/api-error';
import { logger } from '@/core/logger';
import { useNavigator } from '@/core/navigator';
import type { DataBin } from '@/core/records';
import { alertErrorMessage } from '@/helpers/errors';
import { CartService } from '@/services/cart/cart-service';
import type { CartSource } from './use-cart';

/** A shopping list made at a kiosk, as the scanner hands it over. */
export interface KioskList {
  slugName?: string;
  data?: { dataBin?: DataBin };
}

/** The tab's route keeps its own copy of the parameter, which would come again when the screen is mounted anew. */
const handled = new WeakSet<KioskList>();

async function addItemFromKiosk({ slugName, data }: KioskList, cartId: string) {
  const add = (id: string) =>
    CartService.addCartItems({
      cartId: id,
      items: (data?.dataBin?.data?.skus ?? []).map(({ skuId, qty }) => ({ skuId, quantity: qty })),
      actions: [{ actionType: 'update_cart', mergeMeta: { databinShoppingListSlugName: slugName } }],
    });
  try {
    return await add(cartId);
  } catch (failure) {
    if (!CartService.isCartInvalid(failure)) throw failure;
    return add((await CartService.replaceCart({ cart: { id: cartId } }, failure)).cart.id);
  }
}

function updateDatabinStatusToClose({ slugName, data }: KioskList) {
  const closedAt = new Date().toISOString().replace(/\.\d+Z$/, 'Z');
  const dataBin: DataBin = { ...data?.dataBin, data: { ...data?.dataBin?.data, status: 'closed', closedAt } };
  updateDatabinsStatusBySlugName({ slugName, dataBin }).catch((failure) =>
    logger.warn('The shopping list cannot be closed', failure),
  );
}

/** Adds a scanned list once, after the cart has been read. Tells whether that is under way. */
export function useKioskList(kiosk: KioskList | undefined, { cart, take }: CartSource) {
  const navigator = useNavigator<'CartHome'>();
  const [isAdding, setAdding] = useState(false);

  // biome-ignore lint/correctness/useExhaustiveDependencies: a new list, or the first cart, is the only occasion
  useEffect(() => {
    if (!cart || !kiosk?.slugName || handled.has(kiosk)) return;
    handled.add(kiosk);
    setAdding(true);
    addItemFromKiosk(kiosk, cart.id)
      .then((reply) => {
        navigator.setParams({ kiosk: undefined });
        updateDatabinStatusToClose(kiosk);
        return take(reply);
      })
      .catch((failure?: ApiError) =>
        alertErrorMessage(failure?.batchActionErrors?.find(({ message }) => message)?.message ?? failure),
      )
      .finally(() => setAdding(false));
  }, [kiosk, cart?.id]);
  return isAdding;
}
