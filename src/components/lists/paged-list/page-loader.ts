import type { ApiError } from '@/core/api-error';
import { isRecent } from '@/helpers/utils';

/**
 * A page of a list, as the endpoints return it. It contains the items under the list's name, such as `skus`,
 * and a function that fetches the next page.
 */
export type Page<Name extends string, Item> = Record<Name, Item[]> & { next?: FetchNextPage<Name, Item> };

type FetchNextPage<Name extends string, Item> = (() => Promise<Page<Name, Item>>) | null;

type LoadKind = 'first' | 'refresh' | 'revalidate' | 'more';

export interface PagedListState<Name extends string, Item> {
  items: Item[];
  /** The query that returned the items. Undefined until the first page has loaded. */
  itemsQuery?: string;
  /** Missing if the list is complete. */
  fetchNextPage?: FetchNextPage<Name, Item>;
  /** The load that the customer is waiting for. Revalidating is silent, so it doesn't count. */
  visibleLoad?: LoadKind;
  failedLoad?: LoadKind;
  failure?: ApiError;
}

export interface PageLoaderOptions<Name extends string, Item> {
  name: Name;
  fetchFirstPage: () => Promise<Page<Name, Item>>;
  /** Cancels the pending request. */
  cancel: () => void;
  onChange: (state: PagedListState<Name, Item>) => void;
  isVisible?: (item: Item) => boolean;
  onPage?: (items: Item[]) => void;
  onFailure?: (failure: ApiError | undefined) => void;
}

// Lists also call `onEndReached` when their footer changes. Without this pause, they would retry endlessly
// while offline.
const PAUSE_AFTER_FAILURE = 3000;

const getItemKey = (item: unknown) => (item as { id?: unknown } | null)?.id ?? item;

/** Returns the items of a page that are not in the list yet. */
function findNewItems<Item>(items: Item[], pageItems: Item[]): Item[] {
  const existingKeys = new Set(items.map(getItemKey));
  return pageItems.filter(
    (item) => !existingKeys.has(getItemKey(item)) && existingKeys.add(getItemKey(item)),
  );
}

/** Loads a list page by page. Each load replaces the running load and cancels its request. */
export function createPageLoader<Name extends string, Item>(options: PageLoaderOptions<Name, Item>) {
  const { name, fetchFirstPage, cancel, onChange, isVisible = () => true, onPage, onFailure } = options;
  let state: PagedListState<Name, Item> = { items: [] };
  let query = '';
  let runningLoad: { kind: LoadKind; isMoreRequested: boolean } | undefined;
  let failedAt = 0;

  /** Returns whether the items belong to the current query. */
  const isLoaded = () => state.itemsQuery === query;

  function setState(nextState: PagedListState<Name, Item>) {
    state = nextState;
    onChange(nextState);
  }

  function finishLoad(nextState: PagedListState<Name, Item>) {
    const isMoreRequested = runningLoad?.isMoreRequested;
    runningLoad = undefined;
    setState(nextState);
    if (isMoreRequested) loadMore();
  }

  function finishFailedLoad(kind: LoadKind, failure: ApiError | undefined) {
    if (!isLoaded()) return finishLoad({ items: [], failedLoad: kind, failure });
    if (kind === 'revalidate') return finishLoad({ ...state, visibleLoad: undefined });
    failedAt = Date.now();
    finishLoad({ ...state, visibleLoad: undefined, failedLoad: kind, failure });
    onFailure?.(failure);
  }

  /** Resolves to `false` if the load fails, and to `undefined` if another load replaces it. */
  async function load(kind: LoadKind) {
    // If a revalidation replaces the load of the next page, load that page afterwards.
    const isMoreRequested = kind === 'revalidate' && runningLoad?.kind === 'more';
    const currentLoad = { kind, isMoreRequested };
    runningLoad = currentLoad;
    cancel();
    if (kind !== 'revalidate')
      setState({ ...state, visibleLoad: kind, failedLoad: undefined, failure: undefined });

    // A revalidation reloads all pages. If the list was complete, it also loads items that have been added.
    const minNewItemCount = kind === 'revalidate' ? state.items.length + (state.fetchNextPage ? 0 : 1) : 1;
    const newItems: Item[] = [];
    // Read `state.items` for each page, because customers can remove items while a page loads.
    const getItems = () => (kind === 'more' ? [...state.items, ...newItems] : newItems);
    let fetchPage: FetchNextPage<Name, Item> | undefined =
      (kind === 'more' && state.fetchNextPage) || fetchFirstPage;
    try {
      do {
        const page: Page<Name, Item> = await fetchPage();
        if (currentLoad !== runningLoad) return undefined;
        onPage?.(page[name]);
        newItems.push(...findNewItems(getItems(), page[name].filter(isVisible)));
        fetchPage = page.next;
      } while (fetchPage && newItems.length < minNewItemCount);
      finishLoad({ items: getItems(), itemsQuery: query, fetchNextPage: fetchPage });
      return true;
    } catch (error) {
      if (currentLoad !== runningLoad) return undefined;
      finishFailedLoad(kind, error as ApiError | undefined);
      return false;
    }
  }

  function loadMore() {
    // Lists request the next page only once, so load it after the revalidation.
    if (runningLoad?.kind === 'revalidate') runningLoad.isMoreRequested = true;
    else if (!runningLoad && state.fetchNextPage) void load('more');
  }

  return {
    open(newQuery: string) {
      query = newQuery;
      void load('first');
    },
    refresh: () => void load(isLoaded() ? 'refresh' : 'first'),
    /**
     * Reloads all pages that have been loaded, and then replaces the items at once. If a request fails, keeps
     * the items and resolves to `false`.
     */
    async revalidate() {
      if (!isLoaded()) return void load('first');
      return load('revalidate');
    },
    loadMore,
    onEndReached() {
      if (state.failedLoad !== 'more' || !isRecent(failedAt, PAUSE_AFTER_FAILURE)) loadMore();
    },
    updateItems: (change: (items: Item[]) => Item[]) => setState({ ...state, items: change(state.items) }),
    close() {
      runningLoad = undefined;
      cancel();
      setState({ ...state, visibleLoad: undefined });
    },
  };
}
