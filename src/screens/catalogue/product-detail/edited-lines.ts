import type { Cart, CartLineProperty, ProductAddon, Sku } from '@/core/records';
import type { DineInCart } from '@/core/store/cart';
import { parseStockLevel } from '@/helpers/stock';
import { getProductAddonById } from './addon-sections';
import type { AddonValueEntry } from './addon-value';

/** A cart line, or an item of the dine-in basket, which also has its sku code and title. */
export type Line = Partial<CartLineProperty> &
  Partial<Pick<AddonValueEntry, 'skuCode' | 'title' | 'addonId'>> & { softDelete?: boolean | null };

/** The basket at a table in the form of a cart, which has no limits of its own. */
export const cartOfBasket = ({ items = [] }: DineInCart): Partial<Cart> => ({
  cartLineProperties: items.map((item, id) => ({
    ...item,
    id,
    isMainProperty: item.parentIdentifierUuid === null,
  })),
});

export const linesOfGroup = (cart: Partial<Cart> | null | undefined, groupUuid?: string): Line[] =>
  groupUuid ? (cart?.cartLineProperties ?? []).filter((line) => line.groupUuid === groupUuid) : [];

export const mainLineOf = (lines: readonly Line[]) =>
  lines.find(({ isMainProperty }) => isMainProperty) ??
  lines.find(({ parentIdentifierUuid }) => parentIdentifierUuid === null);

/** Rebuilds the add-on value list from the lines of an edited group. */
export function choicesOf(
  lines: readonly Line[],
  sections: readonly ProductAddon[],
  skus: readonly Sku[],
): AddonValueEntry[] {
  const choices = new Map<string, AddonValueEntry>();
  for (const line of lines) {
    const { parentIdentifierUuid, identifierUuid, quantity, isMainProperty, softDelete } = line;
    const skuId = line.skuId ?? line.sku?.id;
    if (isMainProperty || softDelete || !parentIdentifierUuid || !quantity || !skuId) continue;

    const productAddonId = line.productAddonId ?? line.productAddon?.id ?? null;
    const sku = skus.find(({ id }) => id === skuId);
    const addon = getProductAddonById(sections, productAddonId)?.addons?.find((product) =>
      product.skus?.some(({ id }) => id === skuId),
    );
    const key = [parentIdentifierUuid, productAddonId, skuId].join();
    const same = choices.get(key);
    choices.set(key, {
      productAddonId,
      parentIdentifierUuid,
      skuId,
      skuCode: line.skuCode ?? line.sku?.code ?? sku?.code,
      addonId: line.addonId ?? addon?.id,
      title:
        line.title ?? addon?.colorOptions?.find(({ id }) => id === (sku?.colorOptionId ?? undefined))?.name,
      customerRemark: line.customerRemark,
      groupUuid: line.groupUuid,
      stockLevel: parseStockLevel(sku?.stockLevel),
      ...same,
      quantity: (same?.quantity ?? 0) + quantity,
      identifierUuids: [...(same?.identifierUuids ?? []), ...(identifierUuid ? [identifierUuid] : [])],
    });
  }
  return [...choices.values()];
}
