import { useCallback, useEffect, useState } from 'react';
import type { Sku } from '@/core/records';
import { NO_SIBLINGS, newSiblingPrices, siblingsOf } from './sibling-prices';

/** What a product card must know of the product's siblings; give it every page of products that arrives. */
export function useSiblingPrices() {
  const [prices, setPrices] = useState(NO_SIBLINGS);
  const [{ load, reset }] = useState(() => newSiblingPrices(setPrices));
  useEffect(() => reset, [reset]);
  const { skus, loading } = prices;
  return {
    siblingsSkus: skus,
    /** The products whose sibling prices are on their way. */
    siblingsSkusLoading: loading,
    getItemSiblings: useCallback((sku: Sku) => siblingsOf(sku, skus), [skus]),
    load,
    reset,
  };
}
