import type { Cart, Sku } from '@/core/records';
import { parseStockLevel } from '@/helpers/stock';
import { getCartLineAvailableQuantity, getSkuTotalQuantityInCart } from '@/services/cart/cart-limits';
import { type AddonValueEntry, findSelectedSibling, getSelectedUnits } from './addon-value';

interface StockContext {
  skus: readonly Sku[];
  /** The cart. Its lines count towards the quantity limits. */
  cart?: Cart | null;
  /** Group UUID of the edited lines, which don't count towards the quantity limits. */
  groupUuid?: string;
}

const getQuantityInCart = ({ cart, groupUuid }: StockContext, skuId?: number | null) =>
  getSkuTotalQuantityInCart({ cart, skuId, reject: { groupUuid } });

const getStockLevel = ({ skus }: StockContext, skuId: number) =>
  parseStockLevel(skus.find(({ id }) => id === skuId)?.stockLevel);

interface QuantityOptions {
  selectedSku?: Partial<Sku> | null;
  addons: readonly AddonValueEntry[];
  mainIdentifierUuid: string;
}

/** Returns how many units of the product the customer can add, or Infinity if there is no limit. */
export function getAvailableQuantity(
  stockContext: StockContext,
  { selectedSku, addons, mainIdentifierUuid }: QuantityOptions,
): number {
  const { cart, groupUuid, skus } = stockContext;
  const skuId = findSelectedSibling(addons)?.skuId ?? selectedSku?.id;
  const quantityInCart = getQuantityInCart(stockContext, skuId);
  const mainLineQuantity = (cart?.cartLineProperties ?? [])
    .filter((line) => line.isMainProperty && (!groupUuid || line.groupUuid !== groupUuid))
    .reduce((sum, { quantity }) => sum + (quantity ?? 0), 0);

  // Count how many units of each add-on SKU one unit of the product includes. The stock of the add-ons also
  // limits the product quantity.
  const addonUsageBySkuId = new Map<number, { count: number; stock: number }>();
  for (const { productAddonId, skuId: id, stockLevel } of getSelectedUnits(addons, mainIdentifierUuid)) {
    // Check the current stock too. The customer may have selected the add-on before its stock had loaded.
    const stock = Math.min(stockLevel, getStockLevel(stockContext, id));
    if (productAddonId !== null)
      addonUsageBySkuId.set(id, { count: (addonUsageBySkuId.get(id)?.count ?? 0) + 1, stock });
  }
  return Math.min(
    (cart?.cartMaxNumOfQtyPerSku ?? Number.POSITIVE_INFINITY) - quantityInCart,
    (cart?.cartMaxNumOfQty ?? Number.POSITIVE_INFINITY) - mainLineQuantity,
    parseStockLevel((skus.find(({ id }) => id === skuId) ?? selectedSku)?.stockLevel) - quantityInCart,
    ...[...addonUsageBySkuId].map(([id, { count, stock }]) =>
      Math.floor((stock - getQuantityInCart(stockContext, id)) / count),
    ),
  );
}

/** Returns how many units of an add-on the customer can select for each unit of the product. */
export function getAddonAvailableQuantity(
  stockContext: StockContext,
  skuId: number,
  quantity: number,
): number {
  if (!stockContext.skus.some(({ id }) => id === skuId)) return Number.POSITIVE_INFINITY;
  return Math.min(
    Math.floor((getStockLevel(stockContext, skuId) - getQuantityInCart(stockContext, skuId)) / quantity),
    getCartLineAvailableQuantity({
      cart: stockContext.cart,
      cartLine: { skuId, groupUuid: stockContext.groupUuid },
    }),
  );
}
