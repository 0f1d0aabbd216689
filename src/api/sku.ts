import type { ColorOption, Sku } from '@/core/records';

/** A list includes the sku's own colour only under a colour filter; otherwise the product's default is shown. */
export function addColorOption(sku: Sku): Sku {
  const shared = sku.product?.defaultColorOption;
  return shared ? { ...sku, colorOption: { ...shared, ...sku.colorOption } as ColorOption } : sku;
}
