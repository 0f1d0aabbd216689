import type { ApiError } from '@/core/api-error';
import { isRecent } from '@/helpers/utils';

/**
 * A page of a list, as the endpoints return it. It contains the items under the list's name, such as `skus`,
 * and a function that fetches the next page.
 */
export type Page<Name extends string, Item> = Record<Name, Item[]> & { next?: FetchNextPage<Name, Item> };

type FetchNextPage<Name extends string, Item> = (() => Promise<Page<Name, Item>>) | null;

type LoadKind = 'first' | 'refresh' | 'revalidate' | 'more';

export interface PagedListState<Item> {
  items: Item[];
  hasMore: boolean;
  /** The query that returned the items. Undefined until the first page has loaded. */
  itemsQuery?: string;
  loading?: LoadKind;
  failedLoad?: LoadKind;
  failure?: ApiError;
}

export interface PageLoaderOptions<Name extends string, Item> {
  name: Name;
  fetchFirstPage: () => Promise<Page<Name, Item>>;
  /** Cancels the pending request. */
  cancel: () => void;
  onChange: (state: PagedListState<Item>) => void;
  isVisible?: (item: Item) => boolean;
  onPage?: (items: Item[]) => void;
  onFailure?: (failure: ApiError | undefined) => void;
}

// Lists also call `onEndReached` when their footer changes. Without this pause, they would retry endlessly
// while offline.
const PAUSE_AFTER_FAILURE = 3000;

const getItemKey = (item: unknown) => (item as { id?: unknown } | null)?.id ?? item;

/** Appends the items that are not in the list yet. Returns the same array if there are no new items. */
function appendNewItems<Item>(items: Item[], pageItems: Item[]): Item[] {
  const existingKeys = new Set(items.map(getItemKey));
  const newItems = pageItems.filter(
    (item) => !existingKeys.has(getItemKey(item)) && existingKeys.add(getItemKey(item)),
  );
  return newItems.length ? [...items, ...newItems] : items;
}

/**
 * Returns whether the component has to re-render. The start of the first load doesn't count, because the
 * list's status is `loading` anyway. Revalidating is silent.
 */
function hasVisibleChange<Item>(previousState: PagedListState<Item>, nextState: PagedListState<Item>) {
  const omitInvisibleLoad = ({ loading, ...rest }: PagedListState<Item>) => ({
    ...rest,
    loading: loading === 'first' || loading === 'revalidate' ? undefined : loading,
  });
  const [previousValues, nextValues]: Record<string, unknown>[] = [
    omitInvisibleLoad(previousState),
    omitInvisibleLoad(nextState),
  ];
  return Object.keys(nextValues!).some((name) => previousValues![name] !== nextValues![name]);
}

/** Loads a list page by page. A refresh or a new query cancels the pending request. */
export function createPageLoader<Name extends string, Item>(options: PageLoaderOptions<Name, Item>) {
  const { name, fetchFirstPage, cancel, onChange, isVisible = () => true, onPage, onFailure } = options;
  let state: PagedListState<Item> = { items: [], hasMore: false };
  let fetchNextPage: FetchNextPage<Name, Item> = null;
  let query = '';
  let latestLoadId = 0;
  let failedAt = 0;
  let isMoreRequested = false;

  const updateState = (change: Partial<PagedListState<Item>>) => {
    const previousState = state;
    state = { ...state, ...change };
    if (hasVisibleChange(previousState, state)) onChange(state);
  };

  async function load(loading: LoadKind) {
    latestLoadId += 1;
    const loadId = latestLoadId;
    cancel();
    updateState({ loading, failedLoad: undefined, failure: undefined });
    let fetchPage = (loading === 'more' && fetchNextPage) || fetchFirstPage;
    try {
      for (;;) {
        const page = await fetchPage();
        if (loadId !== latestLoadId) return;
        fetchNextPage = page.next ?? null;
        onPage?.(page[name]);
        const previousItems = loading === 'more' ? state.items : [];
        const items = appendNewItems(previousItems, page[name].filter(isVisible));
        if (items !== previousItems || !fetchNextPage) {
          updateState({ items, hasMore: Boolean(fetchNextPage), itemsQuery: query, loading: undefined });
          return;
        }
        // All items of this page are hidden or already in the list, so fetch the next page.
        fetchPage = fetchNextPage;
      }
    } catch (error) {
      if (loadId !== latestLoadId) return;
      const failure = error as ApiError | undefined;
      failedAt = Date.now();
      if (state.itemsQuery === query) {
        updateState({ loading: undefined, failedLoad: loading, failure });
        onFailure?.(failure);
      } else {
        fetchNextPage = null;
        state = { items: [], hasMore: false };
        updateState({ failedLoad: 'first', failure });
      }
    }
  }

  const loadMore = () => {
    // Lists request the next page only once, so load it after the revalidation.
    if (state.loading === 'revalidate') isMoreRequested = true;
    else if (!state.loading && fetchNextPage) void load('more');
  };

  /**
   * Reloads all pages that have been loaded, and then replaces the items at once. If a request fails, keeps
   * the items and returns `false`.
   */
  async function revalidate() {
    if (state.itemsQuery !== query) return void load('first');
    latestLoadId += 1;
    const loadId = latestLoadId;
    cancel();
    isMoreRequested = state.loading === 'more';
    updateState({ loading: 'revalidate' });
    // If the list was complete, also load the items that have been added since.
    const minItemCount = state.items.length + (state.hasMore ? 0 : 1);
    let items: Item[] = [];
    let fetchPage: FetchNextPage<Name, Item> = fetchFirstPage;
    try {
      while (fetchPage && items.length < minItemCount) {
        const page: Page<Name, Item> = await fetchPage();
        if (loadId !== latestLoadId) return undefined;
        onPage?.(page[name]);
        items = appendNewItems(items, page[name].filter(isVisible));
        fetchPage = page.next ?? null;
      }
      fetchNextPage = fetchPage;
      const hasMore = Boolean(fetchPage);
      updateState({ items, hasMore, loading: undefined, failedLoad: undefined, failure: undefined });
      return true;
    } catch {
      if (loadId !== latestLoadId) return undefined;
      updateState({ loading: undefined });
      return false;
    } finally {
      if (loadId === latestLoadId && isMoreRequested) loadMore();
    }
  }

  return {
    open(newQuery: string) {
      query = newQuery;
      void load('first');
    },
    refresh: () => void load(state.itemsQuery === query ? 'refresh' : 'first'),
    revalidate,
    loadMore,
    onEndReached() {
      if (state.failedLoad !== 'more' || !isRecent(failedAt, PAUSE_AFTER_FAILURE)) loadMore();
    },
    updateItems: (change: (items: Item[]) => Item[]) => updateState({ items: change(state.items) }),
    close() {
      latestLoadId += 1;
      cancel();
      if (state.loading) updateState({ loading: undefined });
    },
  };
}
