import { act, renderHook } from '@testing-library/react-native';
import { StrictMode } from 'react';
import { prefetch } from '@/api/prefetch';
import { alertFake } from '@/platform/alert/fake';
import { type RequestOptions, useRequest } from './use-request';

const refusal = { generalError: { code: 500, message: 'Down' } };

function setUp(initialProps: RequestOptions<string> = {}, wrapper?: typeof StrictMode) {
  const calls: { resolve(data: string): void; reject(reason: unknown): void }[] = [];
  const load = () => new Promise<string>((resolve, reject) => calls.push({ resolve, reject }));
  const hook = renderHook((options: RequestOptions<string>) => useRequest(load, options), {
    initialProps,
    wrapper,
  });
  return {
    ...hook,
    calls,
    reply: (index: number, data: string) => act(async () => calls.at(index)!.resolve(data)),
    fail: (index: number) => act(async () => calls.at(index)!.reject(refusal)),
    start: (name: 'reload' | 'refresh' | 'revalidate') => act(() => void hook.result.current[name]()),
  };
}

test('nothing is sent until ready, and only the reply to the present query counts', async () => {
  const onData = jest.fn();
  const { result, rerender, calls, reply } = setUp({ query: 1, enabled: false, onData });
  expect([calls.length, result.current.status]).toEqual([0, 'loading']);

  rerender({ query: 1, onData });
  rerender({ query: 2, onData });
  await reply(1, 'two');
  await reply(0, 'one');
  expect([result.current.data, onData.mock.calls]).toEqual(['two', [['two']]]);

  rerender({ query: 3, onData });
  expect(result.current).toMatchObject({ status: 'loading', data: undefined });
});

test('data that was loaded ahead is there at the first render and not asked for again, until a refresh', async () => {
  jest.useFakeTimers();
  await prefetch('name', async () => 'ahead');
  jest.useRealTimers();
  const onData = jest.fn();
  const { result, calls, reply, start, rerender } = setUp(
    { prefetchKey: 'name', query: 1, onData },
    StrictMode,
  );
  expect(result.current).toMatchObject({ status: 'ready', data: 'ahead' });
  expect([calls.length, onData.mock.calls[0]]).toEqual([0, ['ahead']]);
  start('refresh');
  await reply(-1, 'new');
  expect(result.current.data).toBe('new');
  rerender({ prefetchKey: 'name', query: 2, onData });
  expect(result.current.status).toBe('loading');
});

test('a failed load can be tried again, also in strict mode', async () => {
  const { result, reply, fail, start } = setUp({}, StrictMode);
  await fail(-1);
  expect(result.current).toMatchObject({ status: 'failed', failure: refusal });
  start('reload');
  expect(result.current.status).toBe('loading');
  await reply(-1, 'here');
  expect(result.current).toMatchObject({ status: 'ready', data: 'here', failure: undefined });
});

test.each([
  ['refresh', true, ['Down']],
  ['revalidate', false, []],
] as const)('a failed %s keeps the data', async (name, refreshing, alerts) => {
  const { result, reply, fail, start } = setUp();
  await reply(0, 'old');
  const earlier = alertFake.shown.length;
  start(name);
  expect(result.current).toMatchObject({ data: 'old', refreshing });
  await fail(1);
  expect(result.current).toMatchObject({ status: 'ready', data: 'old', refreshing: false, failure: refusal });
  expect(alertFake.shown.slice(earlier).map(({ message }) => message)).toEqual(alerts);
});

test('data set after an action is not overwritten by an older request', async () => {
  const { result, reply, start } = setUp();
  await reply(0, 'old');
  start('refresh');
  act(() => result.current.setData((data) => `${data}, changed`));
  await reply(1, 'stale');
  expect(result.current).toMatchObject({ data: 'old, changed', refreshing: false });
});

test('a reply after unmounting reaches nobody', async () => {
  const onData = jest.fn();
  const { unmount, reply } = setUp({ onData });
  unmount();
  await reply(0, 'late');
  expect(onData).not.toHaveBeenCalled();
});
