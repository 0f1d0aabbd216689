import type { ColorOption, Product, Sku } from '@/core/records';
import { parseStockLevel } from '@/helpers/stock';

export interface AvailableSize extends Sku {
  isSoldOut: boolean;
}

/** One sku for each size that the colour comes in. */
function sizesOf(skus: readonly Sku[], colorId: number | undefined): AvailableSize[] {
  const sizes = new Map<number | null | undefined, AvailableSize>();
  for (const sku of skus) {
    if (sku.colorOptionId === colorId && !sizes.has(sku.sizeOptionId)) {
      sizes.set(sku.sizeOptionId, { ...sku, isSoldOut: parseStockLevel(sku.stockLevel) <= 0 });
    }
  }
  return [...sizes.values()];
}

interface Options {
  product: Partial<Product>;
  skuStore: readonly Sku[];
  /** The partial sku from the route. */
  given: Partial<Sku>;
  /** What the customer has chosen. */
  colorId?: number;
  sizeId?: number;
  /** An edited line keeps its colour, also one that is no longer sold. */
  isEditing: boolean;
}

interface Selection {
  selectedColor?: ColorOption;
  selectedColorId?: number;
  selectedSizeId?: number;
  availableSizes: AvailableSize[];
  /** The sku whose price and stock are shown: before a size is chosen, the first one in stock. */
  selectedSku?: Partial<Sku>;
}

/** Resolves a choice of colour and size to a sku. */
export function selectionOf({ product, skuStore, given, colorId, sizeId, isEditing }: Options): Selection {
  const colors = product.colorOptions ?? [];
  const selectedColor = colors.find(({ id }) => id === colorId) ?? (isEditing ? undefined : colors[0]);
  const selectedColorId = selectedColor?.id ?? colorId;
  const sizes = sizesOf(skuStore, selectedColorId);
  const selectedSizeId = (sizes.length === 1 && sizes[0]?.sizeOptionId) || sizeId;

  const ofSize = (id?: number) => sizes.find(({ sizeOptionId }) => sizeOptionId === id);
  const inOrder = (product.sizeOptions ?? []).flatMap(({ id }) => ofSize(id) ?? []);
  const first = inOrder.find(({ isSoldOut }) => !isSoldOut) ?? inOrder[0];
  const isGivenColor = (given.colorOption?.id ?? given.colorOptionId) === selectedColorId;
  // One size may be sold out while others are not.
  const known = selectedSizeId ? given : { ...given, stockLevel: given.colorOption?.stockLevel };
  return {
    selectedColor: selectedColor ?? given.colorOption ?? undefined,
    selectedColorId,
    selectedSizeId,
    availableSizes: sizes,
    selectedSku:
      (selectedSizeId ? ofSize(selectedSizeId) : first) ??
      (isGivenColor || !skuStore.length ? known : undefined),
  };
}
