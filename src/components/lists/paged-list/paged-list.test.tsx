/*
 * Checks how `usePagedList` behaves when responses, failures and customer actions arrive in
 * awkward orders. A fake server keeps each request pending until the test answers it, so a test
 * can start a second load before the first one has finished and then answer both. The hook
 * normally runs through `renderPagedList`, but the daily reload needs a component in a route that
 * can lose and regain focus. The last test drives `createPageLoader` directly, without React.
 */
import { act, renderHook } from '@testing-library/react-native';
import { StrictMode } from 'react';
import { renderInRoute } from '@/navigation/render-screen';
import type { Page, PagedList, PagedListOptions } from '.';
import { usePagedList } from '.';
import { createPageLoader } from './page-loader';

type Item = { id: number };

/** Creates a fake server. `respond([1, 2])` resolves the oldest pending request with these item IDs. */
function createFakeServer() {
  const requestedPages: string[] = [];
  // Requests stay here in the order they were sent. Cancelling a load doesn't remove its entry, so
  // a test has to answer the replaced request before it can answer the newer one.
  const pendingRequests: {
    resolve: (page: Page<'things', Item>) => void;
    reject: (reason: unknown) => void;
  }[] = [];
  const fetchPage = (pageName: string) => {
    requestedPages.push(pageName);
    return new Promise<Page<'things', Item>>((resolve, reject) => pendingRequests.push({ resolve, reject }));
  };
  // The async `act` lets the loader process the page and React render it before the test
  // continues. Passing `next` makes the page offer another one, whose name is recorded once it is
  // fetched. Without `next`, the list is complete.
  const respond = (itemIds: number[], next?: string) =>
    act(async () =>
      pendingRequests
        .shift()
        ?.resolve({ things: itemIds.map((id) => ({ id })), next: next ? () => fetchPage(next) : null }),
    );
  const fail = (reason?: unknown) => act(async () => pendingRequests.shift()?.reject(reason));
  return { requestedPages, fetchPage, respond, fail };
}

const failure = { generalError: { code: 0, message: 'No network' } };

function renderPagedList(options: PagedListOptions<Item> = {}) {
  const server = createFakeServer();
  const hook = renderHook(
    (props: PagedListOptions<Item>) =>
      usePagedList('things', () => server.fetchPage(`first ${props.query ?? ''}`.trim()), props),
    { initialProps: options },
  );
  // Reads the hook's result on each call. A list that a test stored in a variable would keep the
  // values of an older render.
  const getList = () => hook.result.current;
  const getItemIds = () => getList().items.map(({ id }) => id);
  return { ...server, ...hook, getList, getIds: getItemIds };
}

test('skips pages without visible items, and reports an empty list if no page has a visible item', async () => {
  const { requestedPages, getList, getIds, respond } = renderPagedList({ isVisible: ({ id }) => id < 10 });
  // Both items are hidden, so the loader requests the second page by itself. The status stays
  // `loading`, because the state only gets its items when the whole load ends.
  await respond([11, 12], 'second');
  expect([requestedPages, getList().status]).toEqual([['first', 'second'], 'loading']);
  await respond([13, 4]);
  expect([getList().status, getIds()]).toEqual(['ready', [4]]);
  act(() => getList().refresh());
  // The refresh ends with no visible item and no further page. The items now belong to the current
  // query, so the status is `empty` and not `loading`.
  await respond([11]);
  expect(getList().status).toBe('empty');
});

test('loads one page at a time and skips duplicate items', async () => {
  const onPage = jest.fn();
  const { requestedPages, getList, getIds, respond } = renderPagedList({ onPage });
  expect(getList().status).toBe('loading');
  await respond([1, 2], 'second');
  expect([getList().status, getList().hasMore, getIds()]).toEqual(['ready', true, [1, 2]]);

  // The second call finds the first load still running and does nothing, so `second` is requested
  // once.
  act(() => {
    getList().onEndReached();
    getList().onEndReached();
  });
  expect([requestedPages, getList().loadingMore]).toEqual([['first', 'second'], true]);
  // A new item has shifted the list on the server, so the second page repeats the first page's items.
  await respond([1, 2], 'third');
  expect(requestedPages).toEqual(['first', 'second', 'third']);
  // Removes item 1 while the third page is loading. The loader compares that page with the items
  // left at that moment, so [2] and [2, 3, 3] become [2, 3], and item 1 doesn't come back.
  act(() => getList().updateItems((items) => items.filter(({ id }) => id !== 1)));
  await respond([2, 3, 3]);
  expect([getIds(), getList().hasMore, getList().loadingMore]).toEqual([[2, 3], false, false]);
  expect(onPage).toHaveBeenCalledTimes(3);
  act(() => getList().loadMore());
  expect(requestedPages).toHaveLength(3);
});

test('ignores the response for the next page after a refresh or a query change', async () => {
  const { requestedPages, getList, getIds, respond, rerender } = renderPagedList({ query: 'a' });
  await respond([1], 'more of a');
  act(() => getList().loadMore());
  act(() => getList().refresh());
  expect([getList().refreshing, getList().loadingMore, getIds()]).toEqual([true, false, [1]]);
  // Answers `more of a`, the oldest pending request. The refresh has replaced that load, so item 2
  // is dropped.
  await respond([2]);
  expect(getIds()).toEqual([1]);
  await respond([3], 'more');
  expect([getIds(), getList().refreshing]).toEqual([[3], false]);

  act(() => getList().loadMore());
  rerender({ query: 'b' });
  expect([getList().reloading, getIds()]).toEqual([true, [3]]);
  // This answers `more` from query `a`, which the query change has replaced. The empty page after
  // it answers `first b`.
  await respond([4]);
  await respond([]);
  expect([getList().status, getList().reloading]).toEqual(['empty', false]);
  rerender({ query: 'c' });
  expect(getList().status).toBe('loading');
  expect(requestedPages).toEqual(['first a', 'more of a', 'first a', 'more', 'first b', 'first c']);
});

test('reports a failure instead of an empty list if the first page fails to load', async () => {
  const onFailure = jest.fn();
  const { getList, respond, fail, rerender } = renderPagedList({ query: 'a', onFailure });
  await fail(failure);
  expect([getList().status, getList().failure]).toEqual(['failed', failure]);
  act(() => getList().refresh());
  expect(getList().status).toBe('loading');
  await respond([1], 'more');
  // If the new query fails, the previous query's items must disappear.
  rerender({ query: 'b', onFailure });
  await fail(failure);
  expect([getList().status, getList().items, getList().hasMore]).toEqual(['failed', [], false]);
  // `onFailure` is meant for lists that keep their items. Here the status already reports both
  // failures.
  expect(onFailure).not.toHaveBeenCalled();
});

test('keeps the items if a refresh fails or the next page fails to load', async () => {
  jest.useFakeTimers();
  const onFailure = jest.fn();
  const { requestedPages, getList, getIds, respond, fail } = renderPagedList({ onFailure });
  await respond([1], 'second');
  act(() => getList().refresh());
  await fail(failure);
  expect([getList().status, getIds(), getList().refreshing]).toEqual(['ready', [1], false]);

  act(() => getList().loadMore());
  // Rejects without a reason. `moreFailed` must still be true, so it can't be derived from
  // `failure`.
  await fail(undefined);
  expect([getList().moreFailed, getList().loadingMore, getList().hasMore]).toEqual([true, false, true]);
  expect(onFailure.mock.calls).toEqual([[failure], [undefined]]);
  // The list calls `onEndReached` again as soon as the spinner disappears. This must not cause an immediate
  // retry.
  act(() => getList().onEndReached());
  expect(requestedPages).toHaveLength(3);
  // The retry button calls `loadMore`, which ignores the pause and sends the fourth request at
  // once. After it fails, 5000 ms exceed the pause of 3000 ms, so `onEndReached` loads again.
  act(() => getList().loadMore());
  await fail(failure);
  jest.advanceTimersByTime(5000);
  act(() => getList().onEndReached());
  await respond([2]);
  expect([getIds(), getList().moreFailed]).toEqual([[1, 2], false]);
  jest.useRealTimers();
});

test('sends no request until `enabled` is true', async () => {
  const { requestedPages, getList, rerender, respond } = renderPagedList({ enabled: false });
  expect([requestedPages, getList().status]).toEqual([[], 'loading']);
  rerender({ enabled: true });
  await respond([]);
  expect(getList().status).toBe('empty');
});

test('loads the list again after strict mode has remounted the component', async () => {
  const server = createFakeServer();
  const { result } = renderHook(() => usePagedList('things', () => server.fetchPage('first')), {
    wrapper: StrictMode,
  });
  // Strict mode runs the effect, its cleanup and the effect again, which sends two requests. This
  // answers the first one, whose load was closed, so the list is still loading.
  await server.respond([1]);
  expect(result.current.status).toBe('loading');
  await server.respond([2]);
  expect(result.current.items).toEqual([{ id: 2 }]);
});

interface ThingsProps {
  server: ReturnType<typeof createFakeServer>;
  onFailure: () => void;
  onRender: (list: PagedList<Item>) => void;
}

function Things({ server, onFailure, onRender }: ThingsProps) {
  onRender(usePagedList('things', () => server.fetchPage('first'), { onFailure }));
  return null;
}

test('silently reloads all loaded pages on a new day', async () => {
  jest.useFakeTimers({ now: new Date(2026, 5, 10, 12) });
  const server = createFakeServer();
  const renderedLists: PagedList<Item>[] = [];
  const getList = () => renderedLists.at(-1)!;
  const onFailure = jest.fn();
  const { blur, focus } = renderInRoute(
    <Things server={server} onFailure={onFailure} onRender={(list) => renderedLists.push(list)} />,
  );
  const returnNextDay = () => {
    blur();
    jest.setSystemTime(Date.now() + 24 * 3_600_000);
    focus();
  };
  await server.respond([1, 2], 'second');
  act(() => getList().loadMore());
  await server.respond([3, 4], 'third');

  // Revalidating is silent, so the render count must not change until all reloaded pages have
  // arrived.
  const renderCount = renderedLists.length;
  returnNextDay();
  // The customer reaches the end during the revalidation. The loader remembers this and requests
  // `third` only after the four loaded items have been replaced, which is why `loadingMore` is
  // true then.
  act(() => getList().loadMore());
  await server.respond([0, 1], 'second');
  expect(renderedLists).toHaveLength(renderCount);
  await server.respond([2, 3], 'third');
  expect([getList().items.map(({ id }) => id), getList().loadingMore]).toEqual([[0, 1, 2, 3], true]);
  await server.respond([4]);
  expect(getList().hasMore).toBe(false);

  // An item has been added at the end of the complete list.
  returnNextDay();
  // The complete list had five items, so the revalidation aims for six. These five are not enough,
  // and it goes on to `second`, where it finds item 5.
  await server.respond([0, 1, 2, 3, 4], 'second');
  await server.respond([5]);
  expect(getList().items.map(({ id }) => id)).toEqual([0, 1, 2, 3, 4, 5]);

  returnNextDay();
  // A failed revalidation keeps the six items and doesn't call `onFailure`, since the customer
  // never asked for this load.
  await server.fail(failure);
  expect([getList().status, getList().items.length, onFailure.mock.calls]).toEqual(['ready', 6, []]);
  expect(server.requestedPages.join()).toBe('first,second,first,second,third,first,second,first');
  jest.useRealTimers();
});

test('loads the next page after a failed revalidation if the customer has reached the end by then', async () => {
  const { requestedPages, fetchPage, respond, fail } = createFakeServer();
  const pageLoader = createPageLoader<'things', Item>({
    name: 'things',
    fetchFirstPage: () => fetchPage('first'),
    cancel() {},
    onChange() {},
  });
  pageLoader.open('');
  await respond([1], 'second');
  void pageLoader.revalidate();
  // The revalidation is still running, so this only marks that the next page is wanted. The
  // failure must not lose that mark, because lists request the next page only once.
  pageLoader.onEndReached();
  await fail(failure);
  expect(requestedPages).toEqual(['first', 'first', 'second']);
});
