import { act, renderHook } from '@testing-library/react-native';
import { StrictMode } from 'react';
import type { Page, PagedListOptions } from '.';
import { usePagedList } from '.';

type Item = { id: number };

/** A fake server: `reply([1, 2])` answers the oldest pending request. */
function serverOf() {
  const asked: string[] = [];
  const waiting: { resolve: (page: Page<'things', Item>) => void; reject: (reason: unknown) => void }[] = [];
  const ask = (what: string) => {
    asked.push(what);
    return new Promise<Page<'things', Item>>((resolve, reject) => waiting.push({ resolve, reject }));
  };
  const reply = (ids: number[], next?: string) =>
    act(async () =>
      waiting.shift()?.resolve({ things: ids.map((id) => ({ id })), next: next ? () => ask(next) : null }),
    );
  const fail = (reason?: unknown) => act(async () => waiting.shift()?.reject(reason));
  return { asked, ask, reply, fail };
}

const failure = { generalError: { code: 0, message: 'No network' } };

function open(options: PagedListOptions<Item> = {}) {
  const server = serverOf();
  const hook = renderHook(
    (props: PagedListOptions<Item>) =>
      usePagedList('things', () => server.ask(`first ${props.query ?? ''}`.trim()), props),
    { initialProps: options },
  );
  const list = () => hook.result.current;
  const ids = () => list().items.map(({ id }) => id);
  return { ...server, ...hook, list, ids };
}

test('a list whose items have nothing to show looks for others on the next page, and is empty without any', async () => {
  const { asked, list, ids, reply } = open({ isShown: ({ id }) => id < 10 });
  await reply([11, 12], 'second');
  expect([asked, list().status]).toEqual([['first', 'second'], 'loading']);
  await reply([13, 4]);
  expect([list().status, ids()]).toEqual(['ready', [4]]);
  act(() => list().refresh());
  await reply([11]);
  expect(list().status).toBe('empty');
});

test('pages follow each other one at a time, and no item comes twice', async () => {
  const onPage = jest.fn();
  const { asked, list, ids, reply } = open({ onPage });
  expect(list().status).toBe('loading');
  await reply([1, 2], 'second');
  expect([list().status, list().hasMore, ids()]).toEqual(['ready', true, [1, 2]]);

  act(() => {
    list().onEndReached();
    list().onEndReached();
  });
  expect([asked, list().loadingMore]).toEqual([['first', 'second'], true]);
  // Something was added at the top meanwhile: the second page repeats the first one.
  await reply([1, 2], 'third');
  expect(asked).toEqual(['first', 'second', 'third']);
  act(() => list().update((items) => items.filter(({ id }) => id !== 1)));
  await reply([2, 3, 3]);
  expect([ids(), list().hasMore, list().loadingMore]).toEqual([[2, 3], false, false]);
  expect(onPage).toHaveBeenCalledTimes(3);
  act(() => list().loadMore());
  expect(asked).toHaveLength(3);
});

test('a refresh or another query drops the page that is loading', async () => {
  const { asked, list, ids, reply, rerender } = open({ query: 'a' });
  await reply([1], 'more of a');
  act(() => list().loadMore());
  act(() => list().refresh());
  expect([list().refreshing, list().loadingMore, ids()]).toEqual([true, false, [1]]);
  await reply([2]);
  expect(ids()).toEqual([1]);
  await reply([3], 'more');
  expect([ids(), list().refreshing]).toEqual([[3], false]);

  act(() => list().loadMore());
  rerender({ query: 'b' });
  expect([list().reloading, ids()]).toEqual([true, [3]]);
  await reply([4]);
  await reply([]);
  expect([list().status, list().reloading]).toEqual(['empty', false]);
  rerender({ query: 'c' });
  expect(list().status).toBe('loading');
  expect(asked).toEqual(['first a', 'more of a', 'first a', 'more', 'first b', 'first c']);
});

test('a first page that fails is no empty list, and can be asked for again', async () => {
  const onFailure = jest.fn();
  const { list, reply, fail, rerender } = open({ query: 'a', onFailure });
  await fail(failure);
  expect([list().status, list().failure]).toEqual(['failed', failure]);
  act(() => list().refresh());
  expect(list().status).toBe('loading');
  await reply([1], 'more');
  // The rows of the previous query must not be shown for the new one.
  rerender({ query: 'b', onFailure });
  await fail(failure);
  expect([list().status, list().items, list().hasMore]).toEqual(['failed', [], false]);
  expect(onFailure).not.toHaveBeenCalled();
});

test('what fails later leaves the list as it was', async () => {
  jest.useFakeTimers();
  const onFailure = jest.fn();
  const { asked, list, ids, reply, fail } = open({ onFailure });
  await reply([1], 'second');
  act(() => list().refresh());
  await fail(failure);
  expect([list().status, ids(), list().refreshing]).toEqual(['ready', [1], false]);

  act(() => list().loadMore());
  await fail(undefined);
  expect([list().moreFailed, list().loadingMore, list().hasMore]).toEqual([true, false, true]);
  expect(onFailure.mock.calls).toEqual([[failure], [undefined]]);
  // The list reports its end again as soon as the spinner has gone.
  act(() => list().onEndReached());
  expect(asked).toHaveLength(3);
  act(() => list().loadMore());
  await fail(failure);
  jest.advanceTimersByTime(5000);
  act(() => list().onEndReached());
  await reply([2]);
  expect([ids(), list().moreFailed]).toEqual([[1, 2], false]);
  jest.useRealTimers();
});

test('it waits until it is known what to load', async () => {
  const { asked, list, rerender, reply } = open({ enabled: false });
  expect([asked, list().status]).toEqual([[], 'loading']);
  rerender({ enabled: true });
  await reply([]);
  expect(list().status).toBe('empty');
});

test('a list that is mounted twice shows the reply to its second life', async () => {
  const server = serverOf();
  const { result } = renderHook(() => usePagedList('things', () => server.ask('first')), {
    wrapper: StrictMode,
  });
  await server.reply([1]);
  expect(result.current.status).toBe('loading');
  await server.reply([2]);
  expect(result.current.items).toEqual([{ id: 2 }]);
});
