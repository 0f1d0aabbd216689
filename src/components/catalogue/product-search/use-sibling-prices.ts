import { useCallback, useEffect, useState } from 'react';
import type { Sku } from '@/core/records';
import { createSiblingPriceLoader, findSiblings, NO_SIBLING_PRICES } from './sibling-prices';

/** Provides the sibling prices for product cards. Call `load` with every page of products. */
export function useSiblingPrices() {
  const [prices, setPrices] = useState(NO_SIBLING_PRICES);
  const [{ load, reset }] = useState(() => createSiblingPriceLoader(setPrices));
  useEffect(() => reset, [reset]);
  const { skus, loadingIds } = prices;
  return {
    siblingsSkus: skus,
    /** The IDs of the SKUs whose sibling prices are loading. */
    siblingsSkusLoading: loadingIds,
    getItemSiblings: useCallback((sku: Sku) => findSiblings(sku, skus), [skus]),
    load,
    reset,
  };
}
