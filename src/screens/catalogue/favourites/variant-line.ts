import { t } from '@/core/locale';
import type { ColorOption } from '@/core/records';

/** The size and the colour of a favourite, as far as its product shows them. */
export function variantLineOf({ name, skus, product }: ColorOption) {
  const variants = [
    ['sizeValue', product?.sizeOptionVariantType, skus?.[0]?.sizeOption?.code],
    ['colorValue', product?.colorOptionVariantType, name],
  ] as const;
  return variants
    .filter(([, type, value]) => value && !type?.hideVariant)
    .map(([key, type, value]) => t(`screens.cart.item.${key}`, { label: type?.name ?? '', value }))
    .join(' / ');
}
