import { clearCartAction } from '@/core/actions';
import { logger } from '@/core/logger';
import { OrderMethodService } from '@/core/order-method';
import type { CartLineProperty, Order } from '@/core/records';
import { stateStore } from '@/core/store';
import { OrderService } from '../orders/order-service';
import { lastKnownCart } from './cart-queue';
import { endBasket } from './end-basket';
import { alertLostLines } from './lost-lines-alert';
import { createCart, groupsOf, mainOf } from './new-cart';
import { endOrderMethod } from './only-order-method';

const skuOf = ({ skuId, sku }: CartLineProperty) => skuId ?? sku?.id;

/**
 * What a cart holds beyond the order that was made of it: the customer may have gone on shopping while a payment page
 * or another tab was open. Nothing when the order names its goods in another way than the cart, as the parts of a
 * bundle, or what was bought would be in the cart again.
 */
export function linesBeyond(
  { shipments }: Pick<Order, 'shipments'>,
  lines: readonly CartLineProperty[] = [],
): CartLineProperty[] {
  const ordered = new Map<number | undefined, number>();
  for (const { sku, quantity } of (shipments ?? []).flatMap(OrderService.getShipmentItems)) {
    ordered.set(sku?.id, (ordered.get(sku?.id) ?? 0) + (quantity ?? 1));
  }
  const known = lines.map(skuOf);
  if (!ordered.size || [...ordered.keys()].some((skuId) => !skuId || !known.includes(skuId))) return [];
  return groupsOf(lines).flatMap((group) => {
    const main = mainOf(group);
    const skuId = skuOf(main);
    const [held, bought] = [main.quantity ?? 1, ordered.get(skuId) ?? 0];
    ordered.set(skuId, Math.max(bought - held, 0));
    if (held <= bought) return [];
    return group.map((line) => (line === main ? { ...line, quantity: held - bought } : line));
  });
}

/**
 * Ends the cart that has become an order. What it holds beyond the order goes into the next one. At a table the basket
 * and the order method end with it. A cart that was begun since the order stays.
 */
export function endOrderedCart(order: Order) {
  const { dispatch, getState } = stateStore;
  const { commerceChannel, commerceType } = OrderMethodService.getOrderMethod();
  const id = getState().cart.cartIds[commerceChannel];
  const cart = id ? lastKnownCart(id) : undefined;
  const [own, ordered] = [cart?.referenceNumber, order.cartReferenceNumber];
  if (own && ordered && own !== ordered) return;
  if (commerceType === 'dineIn') {
    dispatch(clearCartAction(commerceChannel));
    endBasket();
    endOrderMethod();
    return;
  }
  const cartLines = linesBeyond(order, cart?.cartLineProperties ?? []);
  // Until the next cart has them, the goods stay in this one.
  if (!cartLines.length) dispatch(clearCartAction(commerceChannel));
  createCart({ cartLines }).then(
    ({ notCarriedOver }) => alertLostLines(notCarriedOver),
    (failure) => logger.warn('No new cart could be begun', failure),
  );
}
