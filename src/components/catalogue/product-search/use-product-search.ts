import { useCallback, useEffect, useState } from 'react';
import { fetchProducts, fetchProductsCount } from '@/api/endpoints/products';
import { useRequest } from '@/components/hooks/request';
import { type PagedList, usePagedList } from '@/components/lists/paged-list';
import type { Json, Sku } from '@/core/records';
import { track } from '@/services/analytics/track';
import { useSiblingPrices } from './use-sibling-prices';

export interface ProductSearchOptions {
  /** The filters as requests take them. Equal ones, however often they are made, are one search. */
  filters: Record<string, Json>;
  /** "quickSearch" asks for less of each product. */
  schemaType?: string;
  /** Whatever else decides about what is found: when it changes, the search is run anew. */
  place?: unknown;
  /** False as long as there is nothing to search for; then nothing is found either. */
  ready?: boolean;
  /** Hears of every page that arrives. */
  onPage?: (skus: Sku[]) => void;
}

export interface ProductSearch extends PagedList<Sku> {
  /** Changes with every search. */
  checksum: string;
  /** Undefined as long as the server has not counted. */
  totalCount?: number;
  siblingsSkus: readonly Sku[];
  /** The products whose sibling prices are on their way. */
  siblingsSkusLoading: readonly number[];
  getItemSiblings: (sku: Sku) => readonly Sku[];
  /** Runs the search once more from the start. */
  search: () => void;
}

/** How many products a search finds; told once for each. */
function useCount({ filters, schemaType }: ProductSearchOptions, checksum: string, ready: boolean) {
  const { keywords } = filters;
  // The list does without the number when it cannot be loaded.
  const { data } = useRequest((scope) => fetchProductsCount({ filters, schemaType, page: 1 }, scope), {
    query: checksum,
    ready,
    onData: ({ count }) => keywords && track('trackProductSearch', { keywords, totalCount: count }),
  });
  return data?.count;
}

/**
 * The products that a search finds, page by page, with their number and the prices of their siblings. Only the
 * newest search is ever heard.
 */
export function useProductSearch(options: ProductSearchOptions): ProductSearch {
  const { filters, schemaType, place, ready = true, onPage } = options;
  const [run, setRun] = useState(0);
  const query = { filters, schemaType, place, run };
  const checksum = JSON.stringify(query);

  const { load, reset, ...siblings } = useSiblingPrices();
  // biome-ignore lint/correctness/useExhaustiveDependencies: each search begins without the prices of the last
  useEffect(() => reset, [reset, checksum, ready]);

  const list = usePagedList('skus', (scope) => fetchProducts({ filters, schemaType }, scope), {
    query,
    ready,
    onPage(skus) {
      void load(skus);
      onPage?.(skus);
    },
  });
  return {
    ...list,
    ...siblings,
    ...(!ready && { items: [], status: 'loading', hasMore: false }),
    checksum,
    totalCount: useCount(options, checksum, ready),
    search: useCallback(() => setRun((before) => before + 1), []),
  };
}
