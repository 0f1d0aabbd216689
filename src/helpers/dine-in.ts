import type { DineInCartItem } from '@/core/store/cart';

/**
 * Returns whether the order method lets customers fill the basket before they have a table. All dine-in order
 * methods do, except the order method with the code "dineIn".
 */
export const isDineInPreOrder = ({ commerceType, code }: { commerceType?: string; code?: string }) =>
  commerceType === 'dineIn' && code !== 'dineIn';

/** Returns the `updateDineInCartAction` payload that removes these items from the basket. */
export const createRemovalUpdate = (items: readonly DineInCartItem[]) => ({
  items: items.map((item) => ({ ...item, quantity: 0 })),
});
