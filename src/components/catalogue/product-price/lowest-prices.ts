import { camelCase } from '@/core/key-case';
import type { Sku } from '@/core/records';
import { type Amount, compareAmounts, isAmount } from '@/helpers/decimal';

export interface Prices {
  sellPrice?: Amount;
  sellLoyaltyPoints?: Amount;
  originalPrice?: Amount;
  /** The currency of these prices. Defaults to the shop's first currency. */
  currencyCode?: string | null;
}

export interface LowestPrices extends Prices {
  /** The lowest member price for the customer's rank. */
  memberPrice?: Amount;
  /** The price of the cheapest bundle, if the product is sold in bundles. */
  minimumBundlePrice?: Amount;
}

const getLowerAmount = (amount: Amount, other: Amount) =>
  isAmount(amount) && !(compareAmounts(amount, other) >= 0) ? amount : other;

/** Returns a SKU's prices, or the product's prices if the SKU has no selling price. */
function getSkuPrices(sku: Sku, productPrices: Prices): Prices {
  if (!isAmount(sku.sellPrice)) return productPrices;
  const {
    sellPrice,
    sellLoyaltyPoints = productPrices.sellLoyaltyPoints,
    originalPrice = productPrices.originalPrice,
  } = sku;
  return { sellPrice, sellLoyaltyPoints, originalPrice };
}

/**
 * Returns the lowest prices among the SKUs. The selling price, the points and the original price all belong
 * to the same SKU.
 */
export function getLowestPrices(
  skus: readonly Sku[],
  productPrices: Prices,
  rankCode?: string | null,
): LowestPrices {
  const rankKey = camelCase(rankCode ?? '');
  const lowestPrices: LowestPrices = skus.length ? {} : { ...productPrices };
  for (const sku of skus) {
    const prices = getSkuPrices(sku, productPrices);
    if (!isAmount(lowestPrices.sellPrice) || compareAmounts(prices.sellPrice, lowestPrices.sellPrice) < 0) {
      Object.assign(lowestPrices, prices);
    }
    lowestPrices.currencyCode ??= sku.currencyCode;
    lowestPrices.memberPrice = getLowerAmount(sku.meta?.memberPrice?.[rankKey], lowestPrices.memberPrice);
    if (sku.meta?.priceDisplayMode === 'minimum_bundle_price') {
      lowestPrices.minimumBundlePrice = getLowerAmount(
        sku.meta.minimumBundlePrice,
        lowestPrices.minimumBundlePrice,
      );
    }
  }
  return lowestPrices;
}
