import { isRejectedByServer } from '@/api/error';
import type { RequestScope } from '@/api/scope';
import { forgetGuestCartAction } from '@/core/actions';
import type { ApiError } from '@/core/api-error';
import { isEmpty } from '@/core/json';
import { logger } from '@/core/logger';
import { OrderMethodService } from '@/core/order-method';
import type { CartLineProperty } from '@/core/records';
import { stateStore } from '@/core/store';
import { type FetchCartOptions, readCart } from './cart-queue';
import { addCartItems } from './cart-writes';
import { getMainLine, groupLines, type NewCartResponse } from './create-cart';

/** Adds a product with its add-ons. Returns the product's line if the server rejects it. */
async function addLineGroup(cartId: string, group: CartLineProperty[]) {
  // Keep the identifiers and set fixed quantities, so that a retry after a network error doesn't add the
  // product twice.
  const items = group.map(({ id: _id, sku, skuId = sku?.id, ...line }) => ({
    ...line,
    skuId,
    quantityMode: 'fixed' as const,
  }));
  try {
    await addCartItems({ cartId, items });
  } catch (failure) {
    if (!(failure as ApiError | undefined)?.batchActionErrors?.length) throw failure;
    return getMainLine(group);
  }
}

/** Adds the products of the customer's guest carts to the member's cart. */
export async function addGuestProducts<Result extends NewCartResponse>(
  response: Result,
  fetchOptions: FetchCartOptions,
  scope?: RequestScope,
): Promise<Result> {
  const { commerceChannel, commerceType } = OrderMethodService.getOrderMethod();
  const { cartIds, guestCartIds } = stateStore.getState().cart;
  const pendingGuestCartIds = guestCartIds[commerceChannel] ?? [];
  const { id, awaitConfirmOrder } = response.cart;
  // Skip this while an unpaid order locks the cart, because the server would reject the changes.
  const canAddProducts =
    cartIds[commerceChannel] === id && isEmpty(awaitConfirmOrder) && commerceType !== 'dineIn';
  if (!pendingGuestCartIds.length || !canAddProducts) return response;
  const readLineGroups = (guestCartId: string) =>
    readCart(guestCartId).then(
      ({ cart }) => groupLines(cart.cartLineProperties ?? []),
      (failure) => (isRejectedByServer(failure) ? [] : Promise.reject(failure)),
    );
  try {
    const lineGroups = (await Promise.all(pendingGuestCartIds.map(readLineGroups))).flat();
    const rejectedLines = await Promise.all(lineGroups.map((group) => addLineGroup(id, group)));
    stateStore.dispatch(forgetGuestCartAction(commerceChannel));
    if (!lineGroups.length) return response;
    const notCarriedOver = [
      ...(response.notCarriedOver ?? []),
      ...rejectedLines.filter((line) => line !== undefined),
    ];
    return { ...response, ...(await readCart(id, fetchOptions, scope)), notCarriedOver };
  } catch (failure) {
    // Keep the list of guest carts, so that the next `findOrCreateCart` call retries this.
    logger.warn("Failed to add a guest cart's products", failure);
    return response;
  }
}
