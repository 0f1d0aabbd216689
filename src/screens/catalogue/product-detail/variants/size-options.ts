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

/** The sizes to choose from; those that cost more points than the customer has are disabled. */
export const sizeOptionsOf = (
  skus: readonly Sku[],
  { totalLoyaltyPoints }: LoyaltyInformation,
): SizeOption[] =>
  skus.map((sku) => {
    const isSoldOut = parseStockLevel(sku.stockLevel) <= 0;
    const isTooDear = compareAmounts(sku.sellLoyaltyPoints ?? 0, totalLoyaltyPoints ?? 0) > 0;
    return {
      id: sku.sizeOption?.id ?? sku.sizeOptionId ?? 0,
      name: sku.sizeOption?.name?.trim() ?? '',
      isSoldOut,
      disabled: isSoldOut || isTooDear,
      sku,
    };
  });
