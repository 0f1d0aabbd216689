import { camelCase } from '@/core/key-case';
import { t } from '@/core/locale';
import type { OrderMethod } from '@/core/order-method';
import type { DineInCartItem } from '@/core/store/cart';

/** A dish with its add-ons. */
export interface DineInCartLine {
  uuid: string;
  title?: string;
  quantity?: number;
  skuId: number;
  /** The dish's product. */
  addonId?: number;
  addons: string;
  inlineError: string | null;
  /** The checks that the dish or one of its add-ons fails. */
  errors: string[];
}

export function basketLines(items: readonly DineInCartItem[], failedChecks: (skuId: number) => string[]) {
  const groups = new Map<string, [DineInCartItem, ...DineInCartItem[]]>();
  for (const item of items) {
    const group = groups.get(item.groupUuid);
    if (group) group.push(item);
    else groups.set(item.groupUuid, [item]);
  }
  return [...groups.values()].map((group): DineInCartLine => {
    const [{ groupUuid, title, quantity, skuId, addonId, error }, ...addons] = group;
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
      errors: [...new Set(group.flatMap((item) => failedChecks(item.skuId)))],
    };
  });
}

/** The batch that takes these items out of the basket. */
export const removalOf = (items: readonly DineInCartItem[]) => ({
  items: items.map((item) => ({ ...item, quantity: 0 })),
});

/** A text of the cart in the wording of the order method, where it has one. */
export function methodText(
  { code, commerceType }: Pick<OrderMethod, 'code' | 'commerceType'>,
  ending: 'toast.success' | 'footerView.button',
) {
  const keys = [code, `ct_${commerceType}`, commerceType].map(
    (name) => `screens.cart.${camelCase(name)}.${ending}`,
  );
  return t(keys, { defaultValue: t(`screens.cart.${ending}`) });
}
