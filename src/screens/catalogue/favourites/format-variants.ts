import { t } from '@/core/locale';
import type { ColorOption } from '@/core/records';

/**
 * Formats a favourite's size and colour, for example "Size: M / Navy". Omits the size or colour if the
 * product hides it.
 */
export function formatVariants({ name, skus, product }: ColorOption) {
  const variants = [
    ['sizeValue', product?.sizeOptionVariantType, skus?.[0]?.sizeOption?.code],
    ['colorValue', product?.colorOptionVariantType, name],
  ] as const;
  return variants
    .filter(([, type, value]) => value && !type?.hideVariant)
    .map(([key, type, value]) => t(`screens.cart.item.${key}`, { label: type?.name ?? '', value }))
    .join(' / ');
}
