import { isRejectedByServer } from '@/api/error';
import type { RequestScope } from '@/api/scope';
import { forgetGuestCartAction } from '@/core/actions';
import type { ApiError } from '@/core/api-error';
import { isEmpty } from '@/core/json';
import { logger } from '@/core/logger';
import { OrderMethodService } from '@/core/order-method';
import type { CartLineProperty } from '@/core/records';
import { stateStore } from '@/core/store';
import { type CartView, readCart } from './cart-queue';
import { addCartItems } from './cart-writes';
import { groupsOf, mainOf, type NewCartReply } from './new-cart';

/** Adds a product and its add-ons. Gives the product when the shop refuses it. */
async function addGroup(cartId: string, group: CartLineProperty[]) {
  // Under its old identifiers it does not count twice when a lost reply makes the next look-up repeat this.
  const items = group.map(({ id: _id, sku, skuId = sku?.id, ...line }) => ({
    ...line,
    skuId,
    quantityMode: 'fixed' as const,
  }));
  try {
    await addCartItems({ cartId, items });
  } catch (failure) {
    if (!(failure as ApiError | undefined)?.batchActionErrors?.length) throw failure;
    return mainOf(group);
  }
}

/** Puts what a member has chosen as a guest into the cart that they had before. */
export async function withGuestProducts<Reply extends NewCartReply>(
  found: Reply,
  view: CartView,
  scope?: RequestScope,
): Promise<Reply> {
  const { commerceChannel, commerceType } = OrderMethodService.getOrderMethod();
  const { cartIds, guestCartIds } = stateStore.getState().cart;
  const waiting = guestCartIds[commerceChannel] ?? [];
  const { id, awaitConfirmOrder } = found.cart;
  // Nothing can be added while an order awaits its payment.
  const isReady = cartIds[commerceChannel] === id && isEmpty(awaitConfirmOrder) && commerceType !== 'dineIn';
  if (!waiting.length || !isReady) return found;
  const groupsIn = (guestCartId: string) =>
    readCart(guestCartId).then(
      ({ cart }) => groupsOf(cart.cartLineProperties ?? []),
      (failure) => (isRejectedByServer(failure) ? [] : Promise.reject(failure)),
    );
  try {
    const groups = (await Promise.all(waiting.map(groupsIn))).flat();
    const refused = await Promise.all(groups.map((group) => addGroup(id, group)));
    stateStore.dispatch(forgetGuestCartAction(commerceChannel));
    if (!groups.length) return found;
    const notCarriedOver = [...(found.notCarriedOver ?? []), ...refused.filter((line) => line !== undefined)];
    return { ...found, ...(await readCart(id, view, scope)), notCarriedOver };
  } catch (failure) {
    // The next look-up tries again.
    logger.warn('The products of the time as a guest are still missing', failure);
    return found;
  }
}
