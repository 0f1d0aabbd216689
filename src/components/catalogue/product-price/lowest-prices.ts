import { camelCase } from '@/core/key-case';
import type { Sku } from '@/core/records';
import { type Amount, compareAmounts, isAmount } from '@/helpers/decimal';

export interface Prices {
  sellPrice?: Amount;
  sellLoyaltyPoints?: Amount;
  originalPrice?: Amount;
  /** If neither this nor a SKU has a currency, prices are shown in the shop's first currency. */
  currencyCode?: string | null;
}

export interface LowestPrices extends Prices {
  /** The price for customers of the given rank. */
  memberPrice?: Amount;
  /** The price of the cheapest bundle, if the product is sold in bundles. */
  minimumBundlePrice?: Amount;
}

const getLowerAmount = (amount: Amount, other: Amount) =>
  isAmount(amount) && !(compareAmounts(amount, other) >= 0) ? amount : other;

/** Returns the prices of a SKU, or those of the product if the SKU has no selling price. */
function pricesOf(sku: Sku, product: Prices): Prices {
  if (!isAmount(sku.sellPrice)) return product;
  const {
    sellPrice,
    sellLoyaltyPoints = product.sellLoyaltyPoints,
    originalPrice = product.originalPrice,
  } = sku;
  return { sellPrice, sellLoyaltyPoints, originalPrice };
}

/**
 * Returns the lowest prices among the SKUs. The selling price, the points and the original price all belong
 * to the same SKU.
 */
export function getLowestPrices(
  skus: readonly Sku[],
  product: Prices,
  rankCode?: string | null,
): LowestPrices {
  const rank = camelCase(rankCode ?? '');
  const lowest: LowestPrices = skus.length ? {} : { ...product };
  for (const sku of skus) {
    const prices = pricesOf(sku, product);
    if (!isAmount(lowest.sellPrice) || compareAmounts(prices.sellPrice, lowest.sellPrice) < 0) {
      Object.assign(lowest, prices);
    }
    lowest.currencyCode ??= sku.currencyCode;
    lowest.memberPrice = getLowerAmount(sku.meta?.memberPrice?.[rank], lowest.memberPrice);
    if (sku.meta?.priceDisplayMode === 'minimum_bundle_price') {
      lowest.minimumBundlePrice = getLowerAmount(sku.meta.minimumBundlePrice, lowest.minimumBundlePrice);
    }
  }
  return lowest;
}
