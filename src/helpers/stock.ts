import type { Sku } from '@/core/records';

type StockLevel = number | null | undefined;

/** Returns the stock level, or `Infinity` if it is null or undefined, because the stock is then unlimited. */
export const parseStockLevel = (stockLevel: StockLevel) => stockLevel ?? Number.POSITIVE_INFINITY;

/**
 * Returns whether a SKU is sold out. Unlike in `parseStockLevel`, only null means unlimited stock. If
 * `stockLevel` is missing, the SKU counts as sold out.
 */
export function isSkuSoldOut(sku?: Pick<Sku, 'notAllowedToCheckout' | 'stockLevel'> | null) {
  if (!sku) return true;
  const { notAllowedToCheckout, stockLevel = 0 } = sku;
  return notAllowedToCheckout === true || parseStockLevel(stockLevel) <= 0;
}

export function isSkuAllowToCheckout({
  stockLevel,
  quantity,
  skuIsInactive,
}: {
  stockLevel?: StockLevel;
  quantity?: number | null;
  skuIsInactive?: boolean | null;
} = {}) {
  const availableQuantity = parseStockLevel(stockLevel);
  return !skuIsInactive && availableQuantity > 0 && availableQuantity >= (quantity ?? 1);
}

/**
 * Returns the total quantity of each entry, including nested quantities. Omits entries without a positive
 * total.
 */
export function getCountableQuantities(quantities: Record<string, unknown>): Record<string, number> {
  const getTotal = (value: unknown): number => {
    if (typeof value === 'number') return value;
    if (typeof value !== 'object' || value === null) return 0;
    return Object.values(value).reduce<number>((total, part) => total + (Number(part) || 0), 0);
  };
  return Object.fromEntries(
    Object.entries(quantities)
      .map(([name, value]) => [name, getTotal(value)] as const)
      .filter(([, quantity]) => quantity > 0),
  );
}
