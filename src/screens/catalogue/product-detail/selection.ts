import type { ColorOption, Product, Sku } from '@/core/records';
import { parseStockLevel } from '@/helpers/stock';

export interface SizeSku extends Sku {
  isSoldOut: boolean;
}

/**
 * Returns one SKU for each size of the colour, including sold-out sizes. Skips the SKUs of add-ons, which can
 * have the same colour and size.
 */
function getSizeSkus(
  { skus: productSkus }: Partial<Product>,
  skuStore: readonly Sku[],
  colorId: number | undefined,
): SizeSku[] {
  const sizes = new Map<number | null | undefined, SizeSku>();
  for (const sku of skuStore) {
    const isProductSku = !productSkus || productSkus.some(({ id }) => id === sku.id);
    const hasColor = (sku.colorOptionId ?? undefined) === colorId;
    if (isProductSku && hasColor && !sizes.has(sku.sizeOptionId)) {
      sizes.set(sku.sizeOptionId, { ...sku, isSoldOut: parseStockLevel(sku.stockLevel) <= 0 });
    }
  }
  return [...sizes.values()];
}

/**
 * Returns the first colour in stock, or the first colour if the product is sold out. Returns undefined until
 * the stock has loaded.
 */
export function findDefaultColor(product: Partial<Product>, skuStore: readonly Sku[]) {
  if (!skuStore.length) return undefined;
  const colors = product.colorOptions ?? [];
  const isInStock = ({ id }: ColorOption) =>
    getSizeSkus(product, skuStore, id).some(({ isSoldOut }) => !isSoldOut);
  return colors.find(isInStock) ?? colors[0];
}

interface SelectionOptions {
  product: Partial<Product>;
  skuStore: readonly Sku[];
  /** Partial SKU from the route parameters. */
  routeSku: Partial<Sku>;
  /** The colour that the customer has selected. */
  colorId?: number;
  /** The size that the customer has selected. */
  sizeId?: number;
  /**
   * Whether the customer is editing a cart line. An edited line keeps its colour and size even if they are no
   * longer sold.
   */
  isEditing: boolean;
}

interface Selection {
  selectedColor?: ColorOption;
  selectedColorId?: number;
  selectedSizeId?: number;
  availableSizes: SizeSku[];
  /**
   * The SKU whose price and stock the page shows. Until the customer selects a size, this is the first size
   * in stock.
   */
  selectedSku?: Partial<Sku>;
}

/** Finds the SKU for the selected colour and size. */
export function resolveSelection({
  product,
  skuStore,
  routeSku,
  colorId,
  sizeId,
  isEditing,
}: SelectionOptions): Selection {
  const colors = product.colorOptions ?? [];
  const selectedColor = colors.find(({ id }) => id === colorId) ?? (isEditing ? undefined : colors[0]);
  const selectedColorId = selectedColor?.id ?? colorId;
  const sizes = getSizeSkus(product, skuStore, selectedColorId);
  const findSize = (id?: number) => sizes.find(({ sizeOptionId }) => sizeOptionId === id);
  // Ignore a size that the colour no longer has, so that the page asks for another size.
  const keptSizeId = isEditing || !sizes.length || findSize(sizeId) ? sizeId : undefined;
  const onlySizeId = sizes.length === 1 ? sizes[0]?.sizeOptionId : undefined;
  const selectedSizeId = keptSizeId ?? onlySizeId ?? undefined;

  // Append all sizes, because the server may omit the product's `sizeOptions`.
  const sortedSizes = [...(product.sizeOptions ?? []).flatMap(({ id }) => findSize(id) ?? []), ...sizes];
  const defaultSize = sortedSizes.find(({ isSoldOut }) => !isSoldOut) ?? sortedSizes[0];
  const isRouteColorSelected = (routeSku.colorOption?.id ?? routeSku.colorOptionId) === selectedColorId;
  // Until a size is selected, use the stock of the whole colour, because other sizes may be available.
  const fallbackSku = selectedSizeId
    ? routeSku
    : { ...routeSku, stockLevel: routeSku.colorOption?.stockLevel };
  return {
    selectedColor: selectedColor ?? routeSku.colorOption ?? undefined,
    selectedColorId,
    selectedSizeId,
    availableSizes: sizes,
    selectedSku:
      (selectedSizeId ? findSize(selectedSizeId) : defaultSize) ??
      (isRouteColorSelected || !skuStore.length ? fallbackSku : undefined),
  };
}
