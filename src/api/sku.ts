import type { ColorOption, Sku } from '@/core/records';

/** A list asks for the sku's own colour only under a colour filter; else its product's default one shows. */
export function withColorOption(sku: Sku): Sku {
  const shared = sku.product?.defaultColorOption;
  return shared ? { ...sku, colorOption: { ...shared, ...sku.colorOption } as ColorOption } : sku;
}
