import type { Cart, CartLineProperty, ProductAddon, Sku } from '@/core/records';
import type { DineInCart } from '@/core/store/cart';
import { parseStockLevel } from '@/helpers/stock';
import { getProductAddonById } from './addon-sections';
import type { AddonValueEntry } from './addon-value';

/** A cart line or a dine-in basket item. Only basket items have a SKU code and a title. */
export type CartOrBasketLine = Partial<CartLineProperty> &
  Partial<Pick<AddonValueEntry, 'skuCode' | 'title' | 'addonId'>> & { softDelete?: boolean | null };

/** Converts the dine-in basket to a cart without quantity limits. */
export const convertBasketToCart = ({ items = [] }: DineInCart): Partial<Cart> => ({
  cartLineProperties: items.map((item, id) => ({
    ...item,
    id,
    isMainProperty: item.parentIdentifierUuid === null,
  })),
});

export const getGroupLines = (
  cart: Partial<Cart> | null | undefined,
  groupUuid?: string,
): CartOrBasketLine[] =>
  groupUuid ? (cart?.cartLineProperties ?? []).filter((line) => line.groupUuid === groupUuid) : [];

export const findMainLine = (lines: readonly CartOrBasketLine[]) =>
  lines.find(({ isMainProperty }) => isMainProperty) ??
  lines.find(({ parentIdentifierUuid }) => parentIdentifierUuid === null);

/**
 * Restores the add-on selection from the cart lines of the product that the customer is editing. Omits add-ons
 * that the page doesn't offer, because the customer couldn't deselect them.
 */
export function restoreAddons(
  lines: readonly CartOrBasketLine[],
  sections: readonly ProductAddon[],
  skus: readonly Sku[],
): AddonValueEntry[] {
  const entries = new Map<string, AddonValueEntry>();
  for (const line of lines) {
    const { parentIdentifierUuid, identifierUuid, quantity, isMainProperty, softDelete } = line;
    const skuId = line.skuId ?? line.sku?.id;
    if (isMainProperty || softDelete || !parentIdentifierUuid || !quantity || !skuId) continue;

    const productAddonId = line.productAddonId ?? line.productAddon?.id ?? null;
    const section = getProductAddonById(sections, productAddonId);
    const addon = section?.addons?.find((product) => product.skus?.some(({ id }) => id === skuId));
    // Keep the add-ons of read-only sections, because the customer couldn't select their replacements.
    if (!addon && !section?.meta?.inputReadOnly) continue;

    // Until the prices have loaded, take the code and name from the section, but not the stock, which may be
    // outdated.
    const currentSku = skus.find(({ id }) => id === skuId);
    const sku = currentSku ?? addon?.skus?.find(({ id }) => id === skuId);
    const key = [parentIdentifierUuid, productAddonId, skuId].join();
    const existingEntry = entries.get(key);
    entries.set(key, {
      productAddonId,
      parentIdentifierUuid,
      skuId,
      skuCode: line.skuCode ?? line.sku?.code ?? sku?.code,
      addonId: line.addonId ?? addon?.id,
      title:
        line.title ?? addon?.colorOptions?.find(({ id }) => id === (sku?.colorOptionId ?? undefined))?.name,
      customerRemark: line.customerRemark,
      groupUuid: line.groupUuid,
      stockLevel: parseStockLevel(currentSku?.stockLevel),
      ...existingEntry,
      quantity: (existingEntry?.quantity ?? 0) + quantity,
      identifierUuids: [
        ...(existingEntry?.identifierUuids ?? []),
        ...(identifierUuid ? [identifierUuid] : []),
      ],
    });
  }
  return [...entries.values()];
}
