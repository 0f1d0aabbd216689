import type { ColorOption, Sku } from '@/core/records';

/**
 * Fills in a SKU's missing colour from the product's default colour. Product lists contain the SKU's own
 * colour only if they are filtered by colour.
 */
export function addDefaultColorOption(sku: Sku): Sku {
  const defaultColorOption = sku.product?.defaultColorOption;
  return defaultColorOption
    ? { ...sku, colorOption: { ...defaultColorOption, ...sku.colorOption } as ColorOption }
    : sku;
}
