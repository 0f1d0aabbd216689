import { camelCase } from '@/core/key-case';
import type { Sku } from '@/core/records';
import { type Amount, compareAmounts, isAmount } from '@/helpers/decimal';

export interface Prices {
  sellPrice?: Amount;
  sellLoyaltyPoints?: Amount;
  originalPrice?: Amount;
  /** Without it and without skus, the price shows in the shop's first currency. */
  currencyCode?: string | null;
}

export interface LowestPrices extends Prices {
  /** What customers of the given rank pay. */
  memberPrice?: Amount;
  /** The price of the cheapest bundle of a product that is sold in bundles. */
  minimumBundlePrice?: Amount;
}

const lower = (amount: Amount, than: Amount) =>
  isAmount(amount) && !(compareAmounts(amount, than) >= 0) ? amount : than;

/** A sku's own prices; without a selling price it costs what the product does. */
function pricesOf(sku: Sku, product: Prices): Prices {
  if (!isAmount(sku.sellPrice)) return product;
  const {
    sellPrice,
    sellLoyaltyPoints = product.sellLoyaltyPoints,
    originalPrice = product.originalPrice,
  } = sku;
  return { sellPrice, sellLoyaltyPoints, originalPrice };
}

/** The lowest prices among the skus; price, points and price before discount all come from the same sku. */
export function lowestPrices(skus: readonly Sku[], product: Prices, rankCode?: string | null): LowestPrices {
  const rank = camelCase(rankCode ?? '');
  const lowest: LowestPrices = skus.length ? {} : { ...product };
  for (const sku of skus) {
    const prices = pricesOf(sku, product);
    if (!isAmount(lowest.sellPrice) || compareAmounts(prices.sellPrice, lowest.sellPrice) < 0) {
      Object.assign(lowest, prices);
    }
    lowest.currencyCode ??= sku.currencyCode;
    lowest.memberPrice = lower(sku.meta?.memberPrice?.[rank], lowest.memberPrice);
    if (sku.meta?.priceDisplayMode === 'minimum_bundle_price') {
      lowest.minimumBundlePrice = lower(sku.meta.minimumBundlePrice, lowest.minimumBundlePrice);
    }
  }
  return lowest;
}
