import type { Product, Sku } from '@/core/records';
import { parseStockLevel } from '@/helpers/stock';

export interface AvailableSize extends Sku {
  isSoldOut: boolean;
}

/** One sku for each size that the colour comes in. */
export function availableSizes(skus: readonly Sku[], colorId: number | undefined): AvailableSize[] {
  const sizes = new Map<number | null | undefined, AvailableSize>();
  for (const sku of skus) {
    if (sku.colorOptionId === colorId && !sizes.has(sku.sizeOptionId)) {
      sizes.set(sku.sizeOptionId, { ...sku, isSoldOut: parseStockLevel(sku.stockLevel) <= 0 });
    }
  }
  return [...sizes.values()];
}

interface Selection {
  skus: readonly Sku[];
  product: Partial<Product>;
  colorId?: number;
  sizeId?: number;
  /** What the page was opened with. */
  given?: Partial<Sku>;
}

/** The sku whose price and stock are shown: before a size is chosen, the first one that the colour comes in. */
export function selectedSkuOf({ skus, product, colorId, sizeId, given }: Selection) {
  if (!skus.length || !colorId) return given;
  const ofColor = skus.filter(({ colorOptionId }) => colorOptionId === colorId);
  const ofSize = (id?: number) => ofColor.find(({ sizeOptionId }) => sizeOptionId === id);
  const wanted = sizeId ?? product.sizeOptions?.find(({ id }) => ofSize(id))?.id;
  const isGivenColor = (given?.colorOption?.id ?? given?.colorOptionId) === colorId;
  return ofSize(wanted) ?? (isGivenColor ? given : undefined);
}
