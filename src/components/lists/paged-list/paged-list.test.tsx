import { act, renderHook } from '@testing-library/react-native';
import { StrictMode } from 'react';
import type { Page, PagedListOptions } from '.';
import { usePagedList } from '.';

type Item = { id: number };

/** Creates a fake server. `respond([1, 2])` resolves its oldest pending request. */
function createFakeServer() {
  const asked: string[] = [];
  const pendingRequests: {
    resolve: (page: Page<'things', Item>) => void;
    reject: (reason: unknown) => void;
  }[] = [];
  const fetchPage = (pageName: string) => {
    asked.push(pageName);
    return new Promise<Page<'things', Item>>((resolve, reject) => pendingRequests.push({ resolve, reject }));
  };
  const respond = (ids: number[], next?: string) =>
    act(async () =>
      pendingRequests
        .shift()
        ?.resolve({ things: ids.map((id) => ({ id })), next: next ? () => fetchPage(next) : null }),
    );
  const fail = (reason?: unknown) => act(async () => pendingRequests.shift()?.reject(reason));
  return { asked, fetchPage, respond, fail };
}

const failure = { generalError: { code: 0, message: 'No network' } };

function renderPagedList(options: PagedListOptions<Item> = {}) {
  const server = createFakeServer();
  const hook = renderHook(
    (props: PagedListOptions<Item>) =>
      usePagedList('things', () => server.fetchPage(`first ${props.query ?? ''}`.trim()), props),
    { initialProps: options },
  );
  const list = () => hook.result.current;
  const ids = () => list().items.map(({ id }) => id);
  return { ...server, ...hook, list, ids };
}

test('loads more pages until one has visible items, and is empty if none has', async () => {
  const { asked, list, ids, respond } = renderPagedList({ isVisible: ({ id }) => id < 10 });
  await respond([11, 12], 'second');
  expect([asked, list().status]).toEqual([['first', 'second'], 'loading']);
  await respond([13, 4]);
  expect([list().status, ids()]).toEqual(['ready', [4]]);
  act(() => list().refresh());
  await respond([11]);
  expect(list().status).toBe('empty');
});

test('loads one page at a time and skips duplicate items', async () => {
  const onPage = jest.fn();
  const { asked, list, ids, respond } = renderPagedList({ onPage });
  expect(list().status).toBe('loading');
  await respond([1, 2], 'second');
  expect([list().status, list().hasMore, ids()]).toEqual(['ready', true, [1, 2]]);

  act(() => {
    list().onEndReached();
    list().onEndReached();
  });
  expect([asked, list().loadingMore]).toEqual([['first', 'second'], true]);
  // A new item has shifted the list in the meantime, so the second page repeats the first.
  await respond([1, 2], 'third');
  expect(asked).toEqual(['first', 'second', 'third']);
  act(() => list().update((items) => items.filter(({ id }) => id !== 1)));
  await respond([2, 3, 3]);
  expect([ids(), list().hasMore, list().loadingMore]).toEqual([[2, 3], false, false]);
  expect(onPage).toHaveBeenCalledTimes(3);
  act(() => list().loadMore());
  expect(asked).toHaveLength(3);
});

test('ignores the pending page after a refresh or a change of the query', async () => {
  const { asked, list, ids, respond, rerender } = renderPagedList({ query: 'a' });
  await respond([1], 'more of a');
  act(() => list().loadMore());
  act(() => list().refresh());
  expect([list().refreshing, list().loadingMore, ids()]).toEqual([true, false, [1]]);
  await respond([2]);
  expect(ids()).toEqual([1]);
  await respond([3], 'more');
  expect([ids(), list().refreshing]).toEqual([[3], false]);

  act(() => list().loadMore());
  rerender({ query: 'b' });
  expect([list().reloading, ids()]).toEqual([true, [3]]);
  await respond([4]);
  await respond([]);
  expect([list().status, list().reloading]).toEqual(['empty', false]);
  rerender({ query: 'c' });
  expect(list().status).toBe('loading');
  expect(asked).toEqual(['first a', 'more of a', 'first a', 'more', 'first b', 'first c']);
});

test('reports a failure instead of an empty list if the first page fails, and can retry', async () => {
  const onFailure = jest.fn();
  const { list, respond, fail, rerender } = renderPagedList({ query: 'a', onFailure });
  await fail(failure);
  expect([list().status, list().failure]).toEqual(['failed', failure]);
  act(() => list().refresh());
  expect(list().status).toBe('loading');
  await respond([1], 'more');
  // The items of the previous query must not stay when the new query fails.
  rerender({ query: 'b', onFailure });
  await fail(failure);
  expect([list().status, list().items, list().hasMore]).toEqual(['failed', [], false]);
  expect(onFailure).not.toHaveBeenCalled();
});

test('keeps the items if a refresh or the next page fails', async () => {
  jest.useFakeTimers();
  const onFailure = jest.fn();
  const { asked, list, ids, respond, fail } = renderPagedList({ onFailure });
  await respond([1], 'second');
  act(() => list().refresh());
  await fail(failure);
  expect([list().status, ids(), list().refreshing]).toEqual(['ready', [1], false]);

  act(() => list().loadMore());
  await fail(undefined);
  expect([list().moreFailed, list().loadingMore, list().hasMore]).toEqual([true, false, true]);
  expect(onFailure.mock.calls).toEqual([[failure], [undefined]]);
  // The list calls `onEndReached` again as soon as the spinner disappears. This must not cause an immediate
  // retry.
  act(() => list().onEndReached());
  expect(asked).toHaveLength(3);
  act(() => list().loadMore());
  await fail(failure);
  jest.advanceTimersByTime(5000);
  act(() => list().onEndReached());
  await respond([2]);
  expect([ids(), list().moreFailed]).toEqual([[1, 2], false]);
  jest.useRealTimers();
});

test('sends no request until it is enabled', async () => {
  const { asked, list, rerender, respond } = renderPagedList({ enabled: false });
  expect([asked, list().status]).toEqual([[], 'loading']);
  rerender({ enabled: true });
  await respond([]);
  expect(list().status).toBe('empty');
});

test('loads again after strict mode has remounted the component', async () => {
  const server = createFakeServer();
  const { result } = renderHook(() => usePagedList('things', () => server.fetchPage('first')), {
    wrapper: StrictMode,
  });
  await server.respond([1]);
  expect(result.current.status).toBe('loading');
  await server.respond([2]);
  expect(result.current.items).toEqual([{ id: 2 }]);
});
