import type { ApiError } from '@/core/api-error';
import { isRecent } from '@/helpers/utils';

/** A page as the endpoints give it: the items under the list's name, and how to fetch the page after it. */
export type Page<Name extends string, Item> = Record<Name, Item[]> & { next?: Next<Name, Item> };

type Next<Name extends string, Item> = (() => Promise<Page<Name, Item>>) | null;

type Load = 'first' | 'refresh' | 'more';

export interface Pages<Item> {
  items: Item[];
  hasMore: boolean;
  /** The query that the items belong to; undefined before the first page. */
  answers?: string;
  loading?: Load;
  failed?: Load;
  /** Why the last load failed. */
  failure?: ApiError;
}

export interface PagerOptions<Name extends string, Item> {
  name: Name;
  fetchFirst: () => Promise<Page<Name, Item>>;
  /** Cancels the running request. */
  cancel: () => void;
  onChange: (pages: Pages<Item>) => void;
  isShown?: (item: Item) => boolean;
  onPage?: (items: Item[]) => void;
  onFailure?: (failure: ApiError | undefined) => void;
}

// A list also calls `onEndReached` when its footer changes, which would retry endlessly while offline.
const PAUSE_AFTER_FAILURE = 3000;

const idOf = (item: unknown) => (item as { id?: unknown } | null)?.id ?? item;

function merged<Item>(items: Item[], arrived: Item[]): Item[] {
  const known = new Set(items.map(idOf));
  const fresh = arrived.filter((item) => !known.has(idOf(item)) && known.add(idOf(item)));
  return fresh.length ? [...items, ...fresh] : items;
}

/** Ignores the start of the first load, which the status already shows, to save a render. */
function isNew<Item>(before: Pages<Item>, after: Pages<Item>) {
  const seen = ({ loading, ...pages }: Pages<Item>) => ({
    ...pages,
    loading: loading === 'first' ? undefined : loading,
  });
  const [one, other]: Record<string, unknown>[] = [seen(before), seen(after)];
  return Object.keys(other!).some((name) => one![name] !== other![name]);
}

/** Loads a list one page at a time. Loading the first page again cancels the running request. */
export function newPager<Name extends string, Item>(options: PagerOptions<Name, Item>) {
  const { name, fetchFirst, cancel, onChange, isShown = () => true, onPage, onFailure } = options;
  let pages: Pages<Item> = { items: [], hasMore: false };
  let next: Next<Name, Item> = null;
  let query = '';
  let run = 0;
  let failedAt = 0;

  const put = (change: Partial<Pages<Item>>) => {
    const before = pages;
    pages = { ...pages, ...change };
    if (isNew(before, pages)) onChange(pages);
  };

  async function load(loading: Load) {
    run += 1;
    const own = run;
    cancel();
    put({ loading, failed: undefined, failure: undefined });
    let fetchPage = (loading === 'more' && next) || fetchFirst;
    try {
      for (;;) {
        const page = await fetchPage();
        if (own !== run) return;
        next = page.next ?? null;
        onPage?.(page[name]);
        const before = loading === 'more' ? pages.items : [];
        const items = merged(before, page[name].filter(isShown));
        if (items !== before || !next) {
          put({ items, hasMore: Boolean(next), answers: query, loading: undefined });
          return;
        }
        // The list has shifted on the server, or this page held nothing to show.
        fetchPage = next;
      }
    } catch (reason) {
      if (own !== run) return;
      const failure = reason as ApiError | undefined;
      failedAt = Date.now();
      if (pages.answers === query) {
        put({ loading: undefined, failed: loading, failure });
        onFailure?.(failure);
      } else {
        next = null;
        pages = { items: [], hasMore: false };
        put({ failed: 'first', failure });
      }
    }
  }

  const loadMore = () => {
    if (!pages.loading && next) void load('more');
  };
  return {
    open(newQuery: string) {
      query = newQuery;
      void load('first');
    },
    refresh: () => void load(pages.answers === query ? 'refresh' : 'first'),
    loadMore,
    onEndReached() {
      if (pages.failed !== 'more' || !isRecent(failedAt, PAUSE_AFTER_FAILURE)) loadMore();
    },
    update: (change: (items: Item[]) => Item[]) => put({ items: change(pages.items) }),
    close() {
      run += 1;
      cancel();
      if (pages.loading) put({ loading: undefined });
    },
  };
}
