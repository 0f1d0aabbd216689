import { renderHook } from '@testing-library/react-native';
import { SET_API_ENDPOINT } from '@/core/action-types';
import { logger } from '@/core/logger';
import { stateStore } from '@/core/store';
import { setupTestServer } from '../../shop-server/testing';
import { getAllDataInParallel } from './create-fetch-all';
import { createCart } from './endpoints/cart';
import { fetchProductsCount } from './endpoints/products';
import { fetchCommerceChannel, fetchSystemSettings } from './endpoints/reference-data';
import { fetchStore, fetchStores, fetchStoresAll } from './endpoints/stores';
import { fetchMetaDefinitionsAll } from './endpoints/taxonomy';
import { isRejectedByServer } from './error';
import { newRequestScope, useRequestScope } from './scope';

const shop = setupTestServer();
const fetched = jest.spyOn(globalThis, 'fetch');
const warned = jest.spyOn(logger, 'warn').mockImplementation(() => {});
const queries = () => fetched.mock.calls.map(([address]) => new URL(String(address)).searchParams);
const outcome = (request: Promise<unknown>) =>
  request.then(
    () => 'answered',
    (failure) => failure,
  );

beforeAll(() => {
  stateStore.dispatch({ type: SET_API_ENDPOINT, apiEndpoint: shop.url });
});
beforeEach(() => fetched.mockClear());

test('a list leads on to its next page, or to all others at once, with the same arguments', async () => {
  const first = await fetchStores({ sortBy: 'name' });
  const second = await first.next!();
  const others = await first.all!();
  expect([second.all, others[1]!.next]).toEqual([null, null]);
  expect(others[0]!.stores).toEqual(second.stores);
  expect([first, ...others].flatMap(({ stores }) => stores)).toHaveLength(first.count);
  expect(
    queries().map((query) => [query.get('page'), query.get('page_countless'), query.get('sort_by')]),
  ).toEqual([
    ['1', 'true', 'name'],
    ['2', 'true', 'name'],
    ['2', 'true', 'name'],
    ['3', 'true', 'name'],
  ]);
});

test('a whole list is asked for at once, and comes in order from a server that keeps to its own pages', async () => {
  const settings = await getAllDataInParallel({ key: 'systemSettings', fn: fetchSystemSettings });
  expect(settings.count).toBeGreaterThan(40);
  const definitions = await fetchMetaDefinitionsAll();
  expect(definitions.count).toBeGreaterThan(10);
  expect((await fetchStoresAll()).stores).toHaveLength(20);
  expect(fetched).toHaveBeenCalledTimes(3);

  const fn = (args: object) => fetchSystemSettings({ ...args, pageSize: 30 });
  const { systemSettings, cacheChecksum } = await getAllDataInParallel({ key: 'systemSettings', fn });
  expect(fetched.mock.calls.length).toBeGreaterThan(4);
  expect(systemSettings).toEqual(settings.systemSettings);
  expect(cacheChecksum).toHaveProperty('systemSettingsValue');
});

test('an argument is one segment of the path, and none may be missing or lead elsewhere', async () => {
  await outcome(fetchCommerceChannel({ code: 'a/b c' }));
  expect(String(fetched.mock.calls[0]![0])).toContain('/commerce_channels/by_code/a%2Fb%20c?');
  fetched.mockClear();
  for (const id of [undefined, null, 0, '', '.', '..'])
    expect(await outcome(fetchStore({ id }))).toBeUndefined();
  expect(fetched).not.toHaveBeenCalled();
  expect(warned).toHaveBeenLastCalledWith('fetchStore: missing parameter "id"');
});

describe('a scope', () => {
  const slowly = () =>
    shop.send('PUT /dev/switches', { body: { rules: [{ path: 'stores', delay: 100, times: 5 }] } });

  test('cancels its own requests and no others', async () => {
    await slowly();
    const [mine, other] = [newRequestScope(), newRequestScope()];
    const requests = [fetchStores({}, mine), fetchStores({}, other), fetchStores()].map(outcome);
    mine.close();
    expect(await Promise.all(requests)).toEqual([undefined, 'answered', 'answered']);
    expect(await outcome(fetchStores({}, mine))).toBeUndefined();
  });

  test('lets a newer reading take the place of an older one, but not a page that of another', async () => {
    await slowly();
    const scope = newRequestScope();
    const older = outcome(fetchStores({}, scope));
    const newer = fetchStores({}, scope);
    expect(await older).toBeUndefined();
    expect(await (await newer).all!()).toHaveLength(2);
  });

  test('cancels by the name of the endpoint', async () => {
    await slowly();
    const scope = newRequestScope();
    const request = outcome(fetchStores({}, scope));
    scope.cancel(['fetchStores']);
    expect(await request).toBeUndefined();
  });

  test('ends with the screen that has it', async () => {
    await slowly();
    const screen = renderHook(useRequestScope);
    const request = outcome(fetchStores({}, screen.result.current));
    screen.unmount();
    expect(await request).toBeUndefined();
  });
});

describe('a faulty reply', () => {
  const reply = (body: unknown, status = 200) =>
    fetched.mockImplementationOnce(
      async () => new Response(typeof body === 'string' ? body : JSON.stringify(body), { status }),
    );
  const noReply = { generalError: { code: 0, message: expect.stringMatching(/network|connect/i) } };

  test.each([
    ['<html>Bad Gateway</html>', 502],
    ['', 404],
    ['"Unauthorized"', 401],
    ['<html>Please sign in to this Wi-Fi</html>', 200],
    ['', 200],
    [[], 200],
    [{ data: null }, 200],
    [{ data: { store: null, stores: null } }, 200],
    [{ data: { store: [], stores: {} } }, 200],
    [{ data: { store: {}, stores: 'none' } }, 200],
  ])('%j with status %i counts as no reply', async (body, status) => {
    for (const request of [() => fetchStore({ id: 1 }), () => fetchStores(), () => fetchProductsCount()]) {
      reply(body, status);
      const failure = await outcome(request());
      expect(failure).toMatchObject(noReply);
      expect(isRejectedByServer(failure)).toBe(false);
    }
  });

  test.each([
    [{ code: 404 }, 404, true],
    [{ code: 20704 }, 422, true],
    [{ code: 500 }, 500, false],
    [{ code: 404 }, 503, false],
    [{ code: 10004 }, 429, false],
    [{ message: 'No route' }, 404, false],
  ])('%j with status %i is a definite refusal: %s', async (body, status, expected) => {
    reply(body, status);
    expect(isRejectedByServer(await outcome(fetchStore({ id: 1 })))).toBe(expected);
  });

  test('loses its null entries, and pages without a total follow one another', async () => {
    const page = (name: string, isLast: boolean) => ({
      data: { system_settings: [null, { name }], system_settings_pagination: { is_last_page: isLast } },
    });
    reply(page('first', false));
    reply(page('second', true));
    const { systemSettings } = await getAllDataInParallel({ key: 'systemSettings', fn: fetchSystemSettings });
    expect(systemSettings).toEqual([{ name: 'first' }, { name: 'second' }]);
  });

  test.each([
    ['read', 30_000, () => fetchStores()],
    ['write', 60_000, () => createCart()],
  ])('that never comes ends a %s after %i ms, and nothing is sent again', async (_, timeout, request) => {
    jest.useFakeTimers();
    try {
      fetched.mockImplementationOnce(() => new Promise(() => {}));
      const ended = jest.fn();
      void outcome(request()).then(ended);
      await jest.advanceTimersByTimeAsync(timeout - 1);
      expect(ended).not.toHaveBeenCalled();
      await jest.advanceTimersByTimeAsync(1);
      expect(ended.mock.calls[0]![0]).toMatchObject(noReply);
      expect(fetched.mock.calls.map(([, init]) => init?.signal?.aborted)).toEqual([true]);
    } finally {
      jest.useRealTimers();
    }
  });
});
