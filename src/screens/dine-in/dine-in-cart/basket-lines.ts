import { camelCase } from '@/core/key-case';
import { t } from '@/core/locale';
import type { OrderMethod } from '@/core/order-method';
import type { Cart } from '@/core/records';
import type { DineInCartItem } from '@/core/store/cart';

/** A dish with its add-ons. */
export interface DineInCartLine {
  uuid: string;
  title?: string | null;
  quantity?: number;
  skuId?: number;
  /** The dish's product. */
  addonId?: number | null;
  addons: string;
  inlineError: string | null;
  /** The checks that the dish or one of its add-ons fails. */
  errors: string[];
  /** It was sent, and the kitchen may have it already. */
  isUnconfirmed: boolean;
}

export const isSentTo = (cartId: string | undefined, { sentTo }: DineInCartItem) =>
  Boolean(cartId) && sentTo === cartId;

export function basketLines(
  items: readonly DineInCartItem[],
  failedChecks: (skuId?: number) => string[],
  cartId?: string,
) {
  const groups = new Map<string, [DineInCartItem, ...DineInCartItem[]]>();
  for (const item of items) {
    const group = groups.get(item.groupUuid);
    if (group) group.push(item);
    else groups.set(item.groupUuid, [item]);
  }
  return [...groups.values()].map((group): DineInCartLine => {
    const [{ groupUuid, title, quantity, skuId, addonId, error }, ...addons] = group;
    const isUnconfirmed = isSentTo(cartId, group[0]);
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
      // The dish may have taken the last of the stock itself, and must not block the button that finds that out.
      errors: isUnconfirmed ? [] : [...new Set(group.flatMap((item) => failedChecks(item.skuId)))],
      isUnconfirmed,
    };
  });
}

/** The batch that takes these items out of the basket. */
export const removalOf = (items: readonly DineInCartItem[]) => ({
  items: items.map((item) => ({ ...item, quantity: 0 })),
});

/** The batch that marks all items as sent to a cart, or removes the mark. */
export const markingOf = (items: readonly DineInCartItem[], sentTo?: string) => ({
  items: [...removalOf(items).items, ...items.map((item) => ({ ...item, sentTo }))],
});

/** The items whose dish is in the table's cart. */
export function itemsIn({ cartLineProperties }: Cart, items: readonly DineInCartItem[]) {
  const ordered = new Set(cartLineProperties?.map(({ identifierUuid }) => identifierUuid));
  const dishes = items.filter((item) => !item.parentIdentifierUuid && ordered.has(item.identifierUuid));
  return items.filter((item) => dishes.some(({ groupUuid }) => groupUuid === item.groupUuid));
}

/** A cart text in the order method's own wording, falling back on the general one. */
export function methodText(
  { code, commerceType }: Pick<OrderMethod, 'code' | 'commerceType'>,
  ending: 'toast.success' | 'footerView.button',
) {
  const keys = [code, `ct_${commerceType}`, commerceType].map(
    (name) => `screens.cart.${camelCase(name)}.${ending}`,
  );
  return t(keys, { defaultValue: t(`screens.cart.${ending}`) });
}
