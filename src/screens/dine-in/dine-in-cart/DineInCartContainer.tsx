/*
 * Reads the dine-in basket and its context from the store and hands them to the controller as
 * props. The cart ID is the one for the order method's commerce channel, and the store falls back
 * to the order method's own when the cart names none.
 */
import { OrderMethodService } from '@/core/order-method';
import { useAppSelector } from '@/core/store';
import type { DineInCartItem } from '@/core/store/cart';
import { DineInCartController } from './DineInCartController';

/**
 * A shared constant, because a new `[]` in the selector would be a different value on each run and
 * cause needless renders.
 */
const NO_ITEMS: DineInCartItem[] = [];

export function DineInCartContainer() {
  const orderMethod = useAppSelector(OrderMethodService.getOrderMethod);
  const cartId = useAppSelector(({ cart }) => cart.cartIds[orderMethod.commerceChannel]);
  const cartReferenceNumber = useAppSelector(({ cart }) => cart.cart.referenceNumber);
  const storeId = useAppSelector(({ cart }) => cart.cart.physicalStoreId ?? orderMethod.store.id);
  const items = useAppSelector(({ cart }) => cart.dineInCart.items ?? NO_ITEMS);
  const isTester = useAppSelector(({ userProfile }) => Boolean(userProfile.user.roles?.includes('tester')));
  return <DineInCartController {...{ orderMethod, cartId, cartReferenceNumber, storeId, items, isTester }} />;
}
