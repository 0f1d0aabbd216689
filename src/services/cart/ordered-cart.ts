import { clearCartAction } from '@/core/actions';
import { logger } from '@/core/logger';
import { OrderMethodService } from '@/core/order-method';
import type { CartLineProperty, Order } from '@/core/records';
import { stateStore } from '@/core/store';
import { device } from '@/platform/device';
import { OrderService } from '../orders/order-service';
import { resetOrderMethod } from './auto-apply-order-method';
import { alertDroppedLines } from './cart-alerts';
import { getCachedCart } from './cart-queue';
import { clearBasket } from './clear-basket';
import { createCart, groupsOf, mainOf } from './new-cart';
import { clearSelectedAddress } from './order-method-cart';
import { syncCartsWithOtherTabs } from './sync-carts';

type Good = Pick<CartLineProperty, 'skuId' | 'sku' | 'quantity'>;
const skuOf = ({ skuId, sku }: Good) => skuId ?? sku?.id;

/** Tells a product from the same one with other add-ons. */
function addonsOf(lines: readonly Good[]) {
  const quantities = new Map<number | undefined, number>();
  for (const line of lines) {
    quantities.set(skuOf(line), (quantities.get(skuOf(line)) ?? 0) + (line.quantity ?? 1));
  }
  return [...quantities].map(String).sort().join(' ');
}

/**
 * What a cart holds beyond the order that was made of it: the customer may have gone on shopping while a payment page
 * or another tab was open. Nothing when the order names its goods in another way than the cart, as the parts of a
 * bundle, or what was bought would be in the cart again.
 */
export function getUnorderedLines(
  { shipments }: Pick<Order, 'shipments'>,
  lines: readonly CartLineProperty[] = [],
): CartLineProperty[] {
  const ordered = (shipments ?? [])
    .flatMap(OrderService.getShipmentItems)
    .map(({ sku, quantity, payload = [] }) => ({
      skuId: sku?.id,
      left: quantity ?? 1,
      addons: addonsOf(payload),
    }));
  const known = lines.map(skuOf);
  if (!ordered.length || ordered.some(({ skuId }) => !skuId || !known.includes(skuId))) return [];

  const held = groupsOf(lines).map((group) => {
    const main = mainOf(group);
    const addons = addonsOf(group.filter((line) => line !== main));
    return { group, main, left: main.quantity ?? 1, addons };
  });
  // At first only with the same add-ons, which may have been changed since.
  for (const isExact of [true, false]) {
    for (const own of held) {
      for (const one of ordered) {
        if (skuOf(own.main) !== one.skuId || (isExact && own.addons !== one.addons)) continue;
        const quantity = Math.min(own.left, one.left);
        own.left -= quantity;
        one.left -= quantity;
      }
    }
  }
  return held.flatMap(({ group, main, left }) =>
    left > 0 ? group.map((line) => (line === main ? { ...line, quantity: left } : line)) : [],
  );
}

function endCart(order: Order, isReplaced: boolean) {
  const { dispatch, getState } = stateStore;
  const { commerceChannel, commerceType } = OrderMethodService.getOrderMethod();
  const id = getState().cart.cartIds[commerceChannel];
  const cart = id ? getCachedCart(id) : undefined;
  const [own, ordered] = [cart?.referenceNumber, order.cartReferenceNumber];
  // Where another tab has ended this cart and begun none, as after a meal, the order method is still to end here.
  if (own && ordered ? own !== ordered : isReplaced && id) return;
  if (commerceType === 'dineIn') {
    dispatch(clearCartAction(commerceChannel));
    clearBasket();
    resetOrderMethod();
    return;
  }
  clearSelectedAddress();
  const cartLines = getUnorderedLines(order, cart?.cartLineProperties ?? []);
  // Until the next cart has them, the goods stay in this one.
  if (!cartLines.length) dispatch(clearCartAction(commerceChannel));
  createCart({ cartLines }).then(
    ({ notCarriedOver }) => alertDroppedLines(notCarriedOver),
    (failure) => logger.warn('No new cart could be begun', failure),
  );
}

/**
 * Ends the cart that has become an order, and the address chosen for it. What it holds beyond the order goes into the
 * next one. At a table the basket and the order method end with it. A cart that was begun since the order stays.
 */
export function clearOrderedCart(order: Order) {
  if (device.os !== 'web') return endCart(order, false);
  // Another tab may have begun the next cart while this one was paying.
  void syncCartsWithOtherTabs().then((isReplaced) => endCart(order, isReplaced));
}
