import { useEffect, useState } from 'react';
import { type RequestScope, useRequestScope } from '@/api/scope';
import { useOnReturn } from '@/components/hooks/use-foreground';
import { useOnNewDay } from '@/components/hooks/use-shop-day';
import type { ApiError } from '@/core/api-error';
import { useLatest } from '@/platform/use-latest';
import { createPageLoader, type Page, type PagedListState } from './page-loader';

export interface PagedListOptions<Item> {
  /** The filters and sort order, which have to be serialisable. The list reloads when they change. */
  query?: unknown;
  /** Whether to load the list. Pass `false` until the query is known. */
  enabled?: boolean;
  /**
   * Whether to revalidate the list on a new day. Pass `false` if this would disturb the customer, for example
   * because the server returns different recommendations each time.
   */
  revalidatesDaily?: boolean;
  /**
   * Whether to revalidate the list whenever the customer returns to the app. Use this for the customer's own
   * records, which change during the day. For example, staff ship an order or scan a coupon.
   */
  revalidatesOnReturn?: boolean;
  /**
   * Returns whether to show an item. Use this to hide items without content, such as those whose product is
   * no longer sold.
   */
  isVisible?: (item: Item) => boolean;
  /** Called with the items of every loaded page. */
  onPage?: (items: Item[]) => void;
  /** Called when a refresh fails or another page fails to load. The list keeps its items. */
  onFailure?: (failure: ApiError | undefined) => void;
}

export interface PagedList<Item> {
  items: Item[];
  /** `failed` means that the first page could not be loaded. */
  status: 'loading' | 'failed' | 'empty' | 'ready';
  /** Why the last load failed. */
  failure?: ApiError;
  refreshing: boolean;
  /** Whether `items` still belong to the previous query, while the items for the new query are loading. */
  reloading: boolean;
  hasMore: boolean;
  loadingMore: boolean;
  moreFailed: boolean;
  /** Reloads the first page and keeps the items in the meantime. After a failure, call this to retry. */
  refresh: () => void;
  /** Loads the next page, unless a request is already pending. */
  loadMore: () => void;
  /**
   * Pass this to the list's `onEndReached`. It works like `loadMore`, but waits a few seconds after a
   * failure.
   */
  onEndReached: () => void;
  /** Changes the items locally, for example after the customer has removed an item. */
  updateItems: (change: (items: Item[]) => Item[]) => void;
}

type ItemOf<PageResponse, Name extends string> =
  PageResponse extends Record<Name, (infer Item)[]> ? Item : never;

function getStatus(
  { items, itemsQuery, failedLoad }: PagedListState<string, unknown>,
  query: string,
): PagedList<unknown>['status'] {
  if (itemsQuery === undefined) return failedLoad ? 'failed' : 'loading';
  if (items.length) return 'ready';
  return itemsQuery === query ? 'empty' : 'loading';
}

/**
 * Loads a list from the server page by page. Pending requests are cancelled when the component unmounts. On a
 * new day, silently reloads all pages that have been loaded, because prices and dates can change overnight.
 *
 *     const list = usePagedList('skus', (scope) => fetchProducts({ filters }, scope), { query: filters });
 *
 * For a list with sections, group `items` while rendering.
 */
export function usePagedList<
  Name extends string,
  PageResponse extends Page<Name, unknown>,
  Item = ItemOf<PageResponse, Name>,
>(
  name: Name,
  fetchFirstPage: (scope: RequestScope) => Promise<PageResponse>,
  {
    query,
    enabled = true,
    revalidatesDaily = true,
    revalidatesOnReturn = false,
    isVisible,
    onPage,
    onFailure,
  }: PagedListOptions<Item> = {},
): PagedList<Item> {
  const scope = useRequestScope();
  const [pagedListState, setPagedListState] = useState<PagedListState<Name, Item>>({ items: [] });
  const callbacksRef = useLatest({ fetchFirstPage, onPage, onFailure });
  const [pageLoader] = useState(() =>
    createPageLoader<Name, Item>({
      name,
      fetchFirstPage: () => callbacksRef.current.fetchFirstPage(scope) as Promise<never>,
      cancel: () => scope.cancel(),
      isVisible,
      onChange: setPagedListState,
      onPage: (items) => callbacksRef.current.onPage?.(items),
      onFailure: (failure) => callbacksRef.current.onFailure?.(failure),
    }),
  );

  const queryKey = JSON.stringify(query) ?? '';
  useEffect(() => {
    if (enabled) pageLoader.open(queryKey);
    return pageLoader.close;
  }, [pageLoader, queryKey, enabled]);
  useOnReturn(() => (enabled && revalidatesOnReturn ? pageLoader.revalidate() : undefined));
  // Call this last, because it retries after a failure and a new request cancels the previous one.
  useOnNewDay(() => (enabled && revalidatesDaily ? pageLoader.revalidate() : undefined));

  const { items, itemsQuery, fetchNextPage, visibleLoad, failedLoad, failure } = pagedListState;
  return {
    items,
    status: getStatus(pagedListState, queryKey),
    failure,
    refreshing: visibleLoad === 'refresh',
    reloading: itemsQuery !== undefined && itemsQuery !== queryKey,
    hasMore: Boolean(fetchNextPage),
    loadingMore: visibleLoad === 'more',
    moreFailed: failedLoad === 'more',
    refresh: pageLoader.refresh,
    loadMore: pageLoader.loadMore,
    onEndReached: pageLoader.onEndReached,
    updateItems: pageLoader.updateItems,
  };
}
