import type { LoyaltyInformation, Sku } from '@/core/records';
import { compareAmounts } from '@/helpers/decimal';
import { parseStockLevel } from '@/helpers/stock';

export interface SizeOption {
  id: number;
  name: string;
  isSoldOut: boolean;
  disabled: boolean;
  sku: Sku;
}

/**
 * Converts SKUs to size options. Disables sizes that are sold out or cost more points than the customer has.
 */
export const toSizeOptions = (
  skus: readonly Sku[],
  { totalLoyaltyPoints }: LoyaltyInformation,
): SizeOption[] =>
  skus.map((sku) => {
    const isSoldOut = parseStockLevel(sku.stockLevel) <= 0;
    const costsTooManyPoints = compareAmounts(sku.sellLoyaltyPoints ?? 0, totalLoyaltyPoints ?? 0) > 0;
    return {
      id: sku.sizeOption?.id ?? sku.sizeOptionId ?? 0,
      name: sku.sizeOption?.name?.trim() ?? '',
      isSoldOut,
      disabled: isSoldOut || costsTooManyPoints,
      sku,
    };
  });
