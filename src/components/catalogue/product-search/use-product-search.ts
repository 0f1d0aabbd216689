import { useCallback, useEffect, useState } from 'react';
import { fetchProducts, fetchProductsCount } from '@/api/endpoints/products';
import { useRequest } from '@/components/hooks/request';
import { type PagedList, usePagedList } from '@/components/lists/paged-list';
import type { Json, Sku } from '@/core/records';
import { track } from '@/services/analytics/track';
import { useSiblingPrices } from './use-sibling-prices';

export interface ProductSearchOptions {
  /** The search filters. A new object with equal values does not start a new search. */
  filters: Record<string, Json>;
  /** "quickSearch" requests fewer fields per product. */
  schemaType?: string;
  /** Any other values that affect the results. Changing them starts a new search. */
  dependencies?: unknown;
  /** If false, no requests are sent and the list is empty. */
  enabled?: boolean;
  /** Called with the SKUs of every page that has loaded. */
  onPage?: (skus: Sku[]) => void;
}

export interface ProductSearch extends PagedList<Sku> {
  /** Identifies the search. Changes with every new search. */
  checksum: string;
  /** The total number of results. Undefined until it has loaded. */
  totalCount?: number;
  siblingsSkus: readonly Sku[];
  /** The IDs of the SKUs whose sibling prices are loading. */
  siblingsSkusLoading: readonly number[];
  getItemSiblings: (sku: Sku) => readonly Sku[];
  /** Repeats the search from the first page. */
  search: () => void;
}

/** Loads the number of results and reports keyword searches to analytics. */
function useResultCount({ filters, schemaType }: ProductSearchOptions, checksum: string, enabled: boolean) {
  const { keywords } = filters;
  // If this request fails, the list is shown without the number of results.
  const { data } = useRequest((scope) => fetchProductsCount({ filters, schemaType, page: 1 }, scope), {
    query: checksum,
    enabled,
    onData: ({ count }) => keywords && track('trackProductSearch', { keywords, totalCount: count }),
  });
  return data?.count;
}

/**
 * Searches for products and loads the results page by page, together with their total number and the prices
 * of sibling products. Ignores responses to earlier searches.
 */
export function useProductSearch(options: ProductSearchOptions): ProductSearch {
  const { filters, schemaType, dependencies, enabled = true, onPage } = options;
  const [attempt, setAttempt] = useState(0);
  const query = { filters, schemaType, dependencies, attempt };
  const checksum = JSON.stringify(query);

  const { load, reset, ...siblings } = useSiblingPrices();
  // biome-ignore lint/correctness/useExhaustiveDependencies: resets before each search
  useEffect(() => reset, [reset, checksum, enabled]);

  const list = usePagedList('skus', (scope) => fetchProducts({ filters, schemaType }, scope), {
    query,
    enabled,
    onPage(skus) {
      void load(skus);
      onPage?.(skus);
    },
  });
  return {
    ...list,
    ...siblings,
    ...(!enabled && { items: [], status: 'loading', hasMore: false }),
    checksum,
    totalCount: useResultCount(options, checksum, enabled),
    search: useCallback(() => setAttempt((previousAttempt) => previousAttempt + 1), []),
  };
}
