import { useCallback, useEffect, useState } from 'react';
import type { Sku } from '@/core/records';
import { NO_SIBLINGS, newSiblingPrices, siblingsOf } from './sibling-prices';

/** The sibling prices for product cards; call `load` with every page of products. */
export function useSiblingPrices() {
  const [prices, setPrices] = useState(NO_SIBLINGS);
  const [{ load, reset }] = useState(() => newSiblingPrices(setPrices));
  useEffect(() => reset, [reset]);
  const { skus, loading } = prices;
  return {
    siblingsSkus: skus,
    /** The ids of the skus whose sibling prices are loading. */
    siblingsSkusLoading: loading,
    getItemSiblings: useCallback((sku: Sku) => siblingsOf(sku, skus), [skus]),
    load,
    reset,
  };
}
