import { useCallback, useEffect, useState } from 'react';
import { fetchProducts, fetchProductsCount } from '@/api/endpoints/products';
import { useRequest } from '@/components/hooks/request';
import { type PagedList, usePagedList } from '@/components/lists/paged-list';
import type { Json, Sku } from '@/core/records';
import { track } from '@/services/analytics/track';
import { useSiblingPrices } from './use-sibling-prices';

export interface ProductSearchOptions {
  /** The request's filters, compared by value. */
  filters: Record<string, Json>;
  /** "quickSearch" asks for less of each product. */
  schemaType?: string;
  /** Anything else that the results depend on; a change repeats the search. */
  place?: unknown;
  /** While false, nothing is requested and the list is empty. */
  enabled?: boolean;
  /** Called with every page that arrives. */
  onPage?: (skus: Sku[]) => void;
}

export interface ProductSearch extends PagedList<Sku> {
  /** Changes with every search. */
  checksum: string;
  /** Undefined until the count has loaded. */
  totalCount?: number;
  siblingsSkus: readonly Sku[];
  /** The ids of the skus whose sibling prices are loading. */
  siblingsSkusLoading: readonly number[];
  getItemSiblings: (sku: Sku) => readonly Sku[];
  /** Runs the search once more from the start. */
  search: () => void;
}

/** Loads the number of results and reports a keyword search to analytics. */
function useCount({ filters, schemaType }: ProductSearchOptions, checksum: string, enabled: boolean) {
  const { keywords } = filters;
  // The list does without the number when it cannot be loaded.
  const { data } = useRequest((scope) => fetchProductsCount({ filters, schemaType, page: 1 }, scope), {
    query: checksum,
    enabled,
    onData: ({ count }) => keywords && track('trackProductSearch', { keywords, totalCount: count }),
  });
  return data?.count;
}

/**
 * The products that a search finds, page by page, with their number and the prices of their siblings. Only the
 * replies of the newest search count.
 */
export function useProductSearch(options: ProductSearchOptions): ProductSearch {
  const { filters, schemaType, place, enabled = true, onPage } = options;
  const [run, setRun] = useState(0);
  const query = { filters, schemaType, place, run };
  const checksum = JSON.stringify(query);

  const { load, reset, ...siblings } = useSiblingPrices();
  // biome-ignore lint/correctness/useExhaustiveDependencies: each search begins without the prices of the last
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
    totalCount: useCount(options, checksum, enabled),
    search: useCallback(() => setRun((before) => before + 1), []),
  };
}
