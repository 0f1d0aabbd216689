import type { Cart, Sku } from '@/core/records';
import { parseStockLevel } from '@/helpers/stock';
import { getCartLineAvailableQuantity, getSkuTotalQuantityInCart } from '@/services/cart/cart-limits';
import { type AddonValueEntry, chosenSibling, chosenUnits } from './addon-value';

interface Shelf {
  skus: readonly Sku[];
  /** Its lines count against the limits. */
  cart?: Cart | null;
  /** The lines that are being edited, which do not count. */
  groupUuid?: string;
}

const inCart = ({ cart, groupUuid }: Shelf, skuId?: number | null) =>
  getSkuTotalQuantityInCart({ cart, skuId, reject: { groupUuid } });

const stockOf = ({ skus }: Shelf, skuId: number) =>
  parseStockLevel(skus.find(({ id }) => id === skuId)?.stockLevel);

interface Choice {
  selectedSku?: Partial<Sku> | null;
  addons: readonly AddonValueEntry[];
  mainIdentifierUuid: string;
}

/** How many units of the product the customer may choose; infinite when nothing limits it. */
export function availableQuantity(shelf: Shelf, { selectedSku, addons, mainIdentifierUuid }: Choice): number {
  const { cart, groupUuid, skus } = shelf;
  const skuId = chosenSibling(addons)?.skuId ?? selectedSku?.id;
  const taken = inCart(shelf, skuId);
  const mainUnits = (cart?.cartLineProperties ?? [])
    .filter((line) => line.isMainProperty && (!groupUuid || line.groupUuid !== groupUuid))
    .reduce((sum, { quantity }) => sum + (quantity ?? 0), 0);

  // Each unit of the product comes with all of its add-ons.
  const perUnit = new Map<number, { count: number; stock: number }>();
  for (const { productAddonId, skuId: id, stockLevel } of chosenUnits(addons, mainIdentifierUuid)) {
    // A row may have been chosen before its stock was known.
    const stock = Math.min(stockLevel, stockOf(shelf, id));
    if (productAddonId !== null) perUnit.set(id, { count: (perUnit.get(id)?.count ?? 0) + 1, stock });
  }
  return Math.min(
    (cart?.cartMaxNumOfQtyPerSku ?? Number.POSITIVE_INFINITY) - taken,
    (cart?.cartMaxNumOfQty ?? Number.POSITIVE_INFINITY) - mainUnits,
    parseStockLevel((skus.find(({ id }) => id === skuId) ?? selectedSku)?.stockLevel) - taken,
    ...[...perUnit].map(([id, { count, stock }]) => Math.floor((stock - inCart(shelf, id)) / count)),
  );
}

/** How many units of an add-on each unit of the product may have. */
export function addonAvailableQuantity(shelf: Shelf, skuId: number, quantity: number): number {
  if (!shelf.skus.some(({ id }) => id === skuId)) return Number.POSITIVE_INFINITY;
  return Math.min(
    Math.floor((stockOf(shelf, skuId) - inCart(shelf, skuId)) / quantity),
    getCartLineAvailableQuantity({ cart: shelf.cart, cartLine: { skuId, groupUuid: shelf.groupUuid } }),
  );
}
