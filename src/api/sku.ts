import type { ColorOption, Sku } from '@/core/records';

/**
 * Falls back to the product's default colour. Lists only include a SKU's own colour if they are filtered by
 * colour.
 */
export function addColorOption(sku: Sku): Sku {
  const defaultColorOption = sku.product?.defaultColorOption;
  return defaultColorOption
    ? { ...sku, colorOption: { ...defaultColorOption, ...sku.colorOption } as ColorOption }
    : sku;
}
