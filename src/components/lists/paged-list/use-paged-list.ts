import { useEffect, useRef, useState } from 'react';
import { type RequestScope, useRequestScope } from '@/api/scope';
import type { ApiError } from '@/core/api-error';
import { newPager, type Page, type Pages } from './pager';

export interface PagedListOptions<Item> {
  /** The filters and sort order, as plain data. When they change, the list loads again. */
  query?: unknown;
  /** False holds the first load back until it is known what to load. */
  enabled?: boolean;
  /** Leaves out items that have nothing to show, such as those whose product the shop no longer has. */
  isShown?: (item: Item) => boolean;
  /** Called with the items of every page that arrives. */
  onPage?: (items: Item[]) => void;
  /** Called when a refresh or a further page fails; the items stay. */
  onFailure?: (failure: ApiError | undefined) => void;
}

export interface PagedList<Item> {
  items: Item[];
  /** `failed` means that the first page failed to load. */
  status: 'loading' | 'failed' | 'empty' | 'ready';
  /** Why the last load failed. */
  failure?: ApiError;
  refreshing: boolean;
  /** The items belong to the previous query, and those of the current one are loading. */
  reloading: boolean;
  hasMore: boolean;
  loadingMore: boolean;
  moreFailed: boolean;
  /** Loads the first page again; the items stay until it has come. Also the way to try again after a failure. */
  refresh: () => void;
  /** Loads the next page, unless something is loading already. */
  loadMore: () => void;
  /** For the list's `onEndReached`: like `loadMore`, but pauses after a failure. */
  onEndReached: () => void;
  /** Changes the items on the device, for example when one was removed. */
  update: (change: (items: Item[]) => Item[]) => void;
}

type ItemOf<Reply, Name extends string> = Reply extends Record<Name, (infer Item)[]> ? Item : never;

function statusOf({ items, answers, failed }: Pages<unknown>, query: string): PagedList<unknown>['status'] {
  if (answers === undefined) return failed ? 'failed' : 'loading';
  if (items.length) return 'ready';
  return answers === query ? 'empty' : 'loading';
}

/**
 * A list that the server gives page by page. Its pages belong to the component that calls this and end with it.
 *
 *     const list = usePagedList('skus', (scope) => fetchProducts({ filters }, scope), { query: filters });
 *
 * Sections are made of `items` when rendering.
 */
export function usePagedList<
  Name extends string,
  Reply extends Page<Name, unknown>,
  Item = ItemOf<Reply, Name>,
>(
  name: Name,
  load: (scope: RequestScope) => Promise<Reply>,
  { query, enabled = true, isShown, onPage, onFailure }: PagedListOptions<Item> = {},
): PagedList<Item> {
  const scope = useRequestScope();
  const [pages, setPages] = useState<Pages<Item>>({ items: [], hasMore: false });
  const latest = useRef({ load, onPage, onFailure });
  latest.current = { load, onPage, onFailure };
  const [pager] = useState(() =>
    newPager<Name, Item>({
      name,
      fetchFirst: () => latest.current.load(scope) as Promise<never>,
      cancel: () => scope.cancel(),
      isShown,
      onChange: setPages,
      onPage: (items) => latest.current.onPage?.(items),
      onFailure: (failure) => latest.current.onFailure?.(failure),
    }),
  );

  const key = JSON.stringify(query) ?? '';
  useEffect(() => {
    if (enabled) pager.open(key);
    return pager.close;
  }, [pager, key, enabled]);

  const { items, answers, loading, failed, failure, hasMore } = pages;
  return {
    items,
    status: statusOf(pages, key),
    failure,
    refreshing: loading === 'refresh',
    reloading: answers !== undefined && answers !== key,
    hasMore,
    loadingMore: loading === 'more',
    moreFailed: failed === 'more',
    refresh: pager.refresh,
    loadMore: pager.loadMore,
    onEndReached: pager.onEndReached,
    update: pager.update,
  };
}
