import { camelCase } from '@/core/key-case';
import { t } from '@/core/locale';
import type { OrderMethod } from '@/core/order-method';
import type { Cart } from '@/core/records';
import type { DineInCartItem } from '@/core/store/cart';
import { createRemovalUpdate } from '@/helpers/dine-in';

/** A dish in the basket, with its add-ons. */
export interface DineInCartLine {
  uuid: string;
  title?: string | null;
  quantity?: number;
  skuId?: number;
  /** The dish's product ID. The basket uses this field for dishes as well as add-ons. */
  addonId?: number | null;
  addons: string;
  inlineError: string | null;
  /** The names of the SKU checks that the dish or one of its add-ons has failed. */
  errors: string[];
  /**
   * Whether the dish was ordered, but the server has not responded. The kitchen may already have the order.
   */
  isUnconfirmed: boolean;
}

export const isSentToCart = (cartId: string | undefined, { sentTo }: DineInCartItem) =>
  Boolean(cartId) && sentTo === cartId;

export function createBasketLines(
  items: readonly DineInCartItem[],
  getFailedChecks: (skuId?: number) => string[],
  cartId?: string,
) {
  const itemsByGroup = new Map<string, [DineInCartItem, ...DineInCartItem[]]>();
  for (const item of items) {
    const group = itemsByGroup.get(item.groupUuid);
    if (group) group.push(item);
    else itemsByGroup.set(item.groupUuid, [item]);
  }
  return [...itemsByGroup.values()].map((group): DineInCartLine => {
    const [{ groupUuid, title, quantity, skuId, addonId, error }, ...addons] = group;
    const isUnconfirmed = isSentToCart(cartId, group[0]);
    return {
      uuid: groupUuid,
      title,
      quantity,
      skuId,
      addonId,
      addons: addons
        .filter((addon) => addon.title && addon.quantity)
        .map((addon) => `${addon.title} x${addon.quantity}`)
        .join(', '),
      inlineError: error?.message ?? null,
      // Skip the checks for an unconfirmed dish, which may itself have used up the stock. An error would
      // disable the order button, which the customer needs for a retry.
      errors: isUnconfirmed ? [] : [...new Set(group.flatMap((item) => getFailedChecks(item.skuId)))],
      isUnconfirmed,
    };
  });
}

/**
 * Returns the `updateDineInCartAction` payload that marks the items as sent to the cart with the ID `sentTo`.
 * Removes the mark if `sentTo` is missing.
 */
export const createSentToUpdate = (items: readonly DineInCartItem[], sentTo?: string) => ({
  // Remove and re-add the items, because the reducer can't change items in place.
  items: [...createRemovalUpdate(items).items, ...items.map((item) => ({ ...item, sentTo }))],
});

/** Returns the basket items, including add-ons, of all dishes that are already in the table's cart. */
export function findOrderedItems({ cartLineProperties }: Cart, items: readonly DineInCartItem[]) {
  const orderedUuids = new Set(cartLineProperties?.map(({ identifierUuid }) => identifierUuid));
  const orderedDishes = items.filter(
    (item) => !item.parentIdentifierUuid && orderedUuids.has(item.identifierUuid),
  );
  return items.filter((item) => orderedDishes.some(({ groupUuid }) => groupUuid === item.groupUuid));
}

/** Returns the text for this order method, or the default text if the method has none. */
export function getOrderMethodText(
  { code, commerceType }: Pick<OrderMethod, 'code' | 'commerceType'>,
  keySuffix: 'toast.success' | 'footerView.button',
) {
  const translationKeys = [code, `ct_${commerceType}`, commerceType].map(
    (name) => `screens.cart.${camelCase(name)}.${keySuffix}`,
  );
  return t(translationKeys, { defaultValue: t(`screens.cart.${keySuffix}`) });
}
