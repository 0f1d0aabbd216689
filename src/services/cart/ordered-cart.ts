import { clearCartAction } from '@/core/actions';
import { logger } from '@/core/logger';
import { OrderMethodService } from '@/core/order-method';
import type { Cart, CartLineProperty, Order } from '@/core/records';
import { stateStore } from '@/core/store';
import { getTableLabel } from '@/helpers/order-labels';
import { device } from '@/platform/device';
import { OrderService } from '../orders/order-service';
import { resetOrderMethod } from './auto-apply-order-method';
import { alertDroppedLines } from './cart-alerts';
import { clearSelectedAddress } from './cart-order-method';
import { getCachedCart } from './cart-queue';
import { clearBasket } from './clear-basket';
import { createCart, getMainLine, groupLines } from './create-cart';
import { syncCartsWithOtherTabs } from './sync-carts';

type LineItem = Pick<CartLineProperty, 'skuId' | 'sku' | 'quantity'>;
const getSkuId = ({ skuId, sku }: LineItem) => skuId ?? sku?.id;

/** Returns a key that is equal for products with the same add-ons. */
function getAddonsKey(lines: readonly LineItem[]) {
  const quantities = new Map<number | undefined, number>();
  for (const line of lines) {
    quantities.set(getSkuId(line), (quantities.get(getSkuId(line)) ?? 0) + (line.quantity ?? 1));
  }
  return [...quantities].map(String).sort().join(' ');
}

/**
 * Returns the cart lines that are not part of the order, such as products that the customer added while a
 * payment page was open. Returns nothing if the order lists products that the cart doesn't contain, such as
 * the parts of a bundle. Otherwise, products that were already bought would return to the cart.
 */
export function getUnorderedLines(
  { shipments }: Pick<Order, 'shipments'>,
  lines: readonly CartLineProperty[] = [],
): CartLineProperty[] {
  const orderedItems = (shipments ?? [])
    .flatMap(OrderService.getShipmentItems)
    .map(({ sku, quantity, payload = [] }) => ({
      skuId: sku?.id,
      remainingQuantity: quantity ?? 1,
      addonsKey: getAddonsKey(payload),
    }));
  const cartSkuIds = lines.map(getSkuId);
  if (!orderedItems.length || orderedItems.some(({ skuId }) => !skuId || !cartSkuIds.includes(skuId)))
    return [];

  const cartGroups = groupLines(lines).map((group) => {
    const mainLine = getMainLine(group);
    const addonsKey = getAddonsKey(group.filter((line) => line !== mainLine));
    return { group, mainLine, remainingQuantity: mainLine.quantity ?? 1, addonsKey };
  });
  // Match products with the same add-ons first. Then ignore the add-ons, which the customer may have changed
  // since the order.
  for (const mustMatchAddons of [true, false]) {
    for (const cartGroup of cartGroups) {
      for (const orderedItem of orderedItems) {
        if (
          getSkuId(cartGroup.mainLine) !== orderedItem.skuId ||
          (mustMatchAddons && cartGroup.addonsKey !== orderedItem.addonsKey)
        )
          continue;
        const quantity = Math.min(cartGroup.remainingQuantity, orderedItem.remainingQuantity);
        cartGroup.remainingQuantity -= quantity;
        orderedItem.remainingQuantity -= quantity;
      }
    }
  }
  return cartGroups.flatMap(({ group, mainLine, remainingQuantity }) =>
    remainingQuantity > 0
      ? group.map((line) => (line === mainLine ? { ...line, quantity: remainingQuantity } : line))
      : [],
  );
}

/**
 * Returns whether this device has started the cart's checkout. If not, discard the cart's unordered lines: on
 * some servers, a customer's devices share one cart, so the customer may have removed these products on the
 * device that ordered the cart.
 */
export const hasStartedCheckout = ({ id }: Partial<Cart>) =>
  Boolean(id && stateStore.getState().cart.checkoutCopies[id]);

function clearCart(order: Order, isCartReplaced: boolean) {
  const { dispatch, getState } = stateStore;
  const { commerceChannel, commerceType } = OrderMethodService.getOrderMethod();
  const id = getState().cart.cartIds[commerceChannel];
  const cart = id ? getCachedCart(id) : undefined;
  const [currentReference, orderedReference] = [cart?.referenceNumber, order.cartReferenceNumber];
  // Keep a cart that was created after the order. If another tab has cleared the ordered cart without
  // creating a new one, continue, because the order method may still have to be reset.
  if (currentReference && orderedReference ? currentReference !== orderedReference : isCartReplaced && id)
    return;
  if (commerceType === 'dineIn') {
    dispatch(clearCartAction(commerceChannel));
    clearBasket();
    resetOrderMethod();
    return;
  }
  // Keep the shopping cart if the order is from a table whose meal has already ended.
  if (getTableLabel(order.cartMeta)) return;
  clearSelectedAddress();
  const cartLines =
    cart && hasStartedCheckout(cart) ? getUnorderedLines(order, cart.cartLineProperties ?? []) : [];
  // Keep the ordered cart until the remaining products are in the next one.
  if (!cartLines.length) dispatch(clearCartAction(commerceChannel));
  createCart({ cartLines }).then(
    ({ notCarriedOver }) => alertDroppedLines(notCarriedOver),
    (failure) => logger.warn('Failed to create a new cart', failure),
  );
}

/**
 * Clears the cart that has become an order, and the address selected for it. Moves unordered products to a
 * new cart. After a dine-in order, also clears the basket and resets the order method. Keeps a cart that was
 * created after the order.
 */
export function clearOrderedCart(order: Order) {
  if (device.os !== 'web') return clearCart(order, false);
  // Another tab may have created the next cart during the payment, so load the carts of other tabs first.
  void syncCartsWithOtherTabs().then((isCartReplaced) => clearCart(order, isCartReplaced));
}
