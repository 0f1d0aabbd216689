import { act, renderHook } from '@testing-library/react-native';
import { StrictMode } from 'react';
import { prefetch } from '@/api/prefetch';
import { alertFake } from '@/platform/alert/fake';
import { type RequestOptions, useRequest } from './use-request';

const errorResponse = { generalError: { code: 500, message: 'Down' } };

function renderRequestHook(initialProps: RequestOptions<string> = {}, wrapper?: typeof StrictMode) {
  const calls: { resolve(data: string): void; reject(reason: unknown): void }[] = [];
  const load = () => new Promise<string>((resolve, reject) => calls.push({ resolve, reject }));
  const hook = renderHook((options: RequestOptions<string>) => useRequest(load, options), {
    initialProps,
    wrapper,
  });
  return {
    ...hook,
    calls,
    respond: (index: number, data: string) => act(async () => calls.at(index)!.resolve(data)),
    fail: (index: number) => act(async () => calls.at(index)!.reject(errorResponse)),
    call: (name: 'reload' | 'refresh' | 'revalidate') => act(() => void hook.result.current[name]()),
  };
}

test('sends no request while disabled, and ignores responses to previous queries', async () => {
  const onData = jest.fn();
  const { result, rerender, calls, respond } = renderRequestHook({ query: 1, enabled: false, onData });
  expect([calls.length, result.current.status]).toEqual([0, 'loading']);

  rerender({ query: 1, onData });
  rerender({ query: 2, onData });
  await respond(1, 'two');
  await respond(0, 'one');
  expect([result.current.data, onData.mock.calls]).toEqual(['two', [['two']]]);

  rerender({ query: 3, onData });
  expect(result.current).toMatchObject({ status: 'loading', data: undefined });
});

test('uses prefetched data on the first render, and sends no request until a refresh', async () => {
  jest.useFakeTimers();
  await prefetch('name', async () => 'ahead');
  jest.useRealTimers();
  const onData = jest.fn();
  const { result, calls, respond, call, rerender } = renderRequestHook(
    { prefetchKey: 'name', query: 1, onData },
    StrictMode,
  );
  expect(result.current).toMatchObject({ status: 'ready', data: 'ahead' });
  expect([calls.length, onData.mock.calls[0]]).toEqual([0, ['ahead']]);
  call('refresh');
  await respond(-1, 'new');
  expect(result.current.data).toBe('new');
  rerender({ prefetchKey: 'name', query: 2, onData });
  expect(result.current.status).toBe('loading');
});

test('takes over a prefetched request that is still pending', async () => {
  jest.useFakeTimers();
  let finishPrefetch = (_data: string) => {};
  void prefetch('name', () => new Promise<string>((resolve) => (finishPrefetch = resolve)));
  jest.useRealTimers();
  const { result, calls, respond, call } = renderRequestHook({ prefetchKey: 'name' });
  expect(result.current.status).toBe('loading');
  await act(async () => finishPrefetch('prefetched'));
  expect([calls.length, result.current.data]).toEqual([0, 'prefetched']);
  call('reload');
  await respond(0, 'new');
  expect(result.current.data).toBe('new');
});

test('reloads after a failure, even in strict mode', async () => {
  const { result, respond, fail, call } = renderRequestHook({}, StrictMode);
  await fail(-1);
  expect(result.current).toMatchObject({ status: 'failed', failure: errorResponse });
  call('reload');
  expect(result.current.status).toBe('loading');
  await respond(-1, 'here');
  expect(result.current).toMatchObject({ status: 'ready', data: 'here', failure: undefined });
});

test.each([
  ['refresh', true, ['Down']],
  ['revalidate', false, []],
] as const)('keeps the data after a failed %s', async (name, refreshing, alerts) => {
  const { result, respond, fail, call } = renderRequestHook();
  await respond(0, 'old');
  const previousAlertCount = alertFake.alerts.length;
  call(name);
  expect(result.current).toMatchObject({ data: 'old', refreshing });
  await fail(1);
  expect(result.current).toMatchObject({
    status: 'ready',
    data: 'old',
    refreshing: false,
    failure: errorResponse,
  });
  expect(alertFake.alerts.slice(previousAlertCount).map(({ message }) => message)).toEqual(alerts);
});

test('resolves to false after a failed revalidation, so that the caller can retry', async () => {
  const { result, respond, fail } = renderRequestHook();
  await respond(0, 'old');
  let revalidation: Promise<unknown> | undefined;
  act(() => {
    revalidation = result.current.revalidate();
  });
  await fail(1);
  expect(await revalidation).toBe(false);
});

test('keeps data that was set with setData when an older request completes', async () => {
  const { result, respond, call } = renderRequestHook();
  await respond(0, 'old');
  call('refresh');
  act(() => result.current.setData((data) => `${data}, changed`));
  await respond(1, 'stale');
  expect(result.current).toMatchObject({ data: 'old, changed', refreshing: false });
});

test('ignores a response after unmounting', async () => {
  const onData = jest.fn();
  const { unmount, respond } = renderRequestHook({ onData });
  unmount();
  await respond(0, 'late');
  expect(onData).not.toHaveBeenCalled();
});
