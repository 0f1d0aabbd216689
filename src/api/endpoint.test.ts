/*
 * Checks the endpoint functions together with the API client: paging, path arguments, request
 * scopes, invalid responses and timeouts. Most requests go to a test server, while the later
 * groups queue hand-made responses on the `fetch` spy. `getOutcome` turns each rejection into a
 * value to compare, where `undefined` stands for a request that was cancelled or never sent.
 */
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
const fetchMock = jest.spyOn(globalThis, 'fetch');
const warnMock = jest.spyOn(logger, 'warn').mockImplementation(() => {});
const getQueries = () => fetchMock.mock.calls.map(([url]) => new URL(String(url)).searchParams);
const getOutcome = (request: Promise<unknown>) =>
  request.then(
    () => 'answered',
    (failure) => failure,
  );

beforeAll(() => {
  stateStore.dispatch({ type: SET_API_ENDPOINT, apiEndpoint: shop.url });
});
// Clears the recorded calls but not responses queued with `mockImplementationOnce`. A test must
// therefore use up what it queues, or the leftover would answer a later test's request.
beforeEach(() => fetchMock.mockClear());

test("keeps the caller's arguments when loading further pages", async () => {
  const firstPage = await fetchStores({ sortBy: 'name' });
  const secondPage = await firstPage.next!();
  // `all` loads every page after the first, including page 2, which `next` has already loaded. The
  // pages requested are therefore 1, 2, 2 and 3.
  const otherPages = await firstPage.all!();
  expect([secondPage.all, otherPages[1]!.next]).toEqual([null, null]);
  expect(otherPages[0]!.stores).toEqual(secondPage.stores);
  expect([firstPage, ...otherPages].flatMap(({ stores }) => stores)).toHaveLength(firstPage.count);
  expect(
    getQueries().map((query) => [query.get('page'), query.get('page_countless'), query.get('sort_by')]),
  ).toEqual([
    ['1', 'true', 'name'],
    ['2', 'true', 'name'],
    ['2', 'true', 'name'],
    ['3', 'true', 'name'],
  ]);
});

test('loads a list in one request if possible, and otherwise joins its pages in order', async () => {
  const settings = await getAllDataInParallel({ key: 'systemSettings', fn: fetchSystemSettings });
  expect(settings.count).toBeGreaterThan(40);
  const definitions = await fetchMetaDefinitionsAll();
  expect(definitions.count).toBeGreaterThan(10);
  expect((await fetchStoresAll()).stores).toHaveLength(20);
  // Each of the three lists fits in one page of 999 items, so three lists take three requests.
  expect(fetchMock).toHaveBeenCalledTimes(3);

  // Putting `pageSize` after the spread overrides the 999 that the loader asks for. More than 40
  // settings at 30 per page need at least two requests, which brings the total to five or more.
  const fn = (args: object) => fetchSystemSettings({ ...args, pageSize: 30 });
  const { systemSettings, cacheChecksum } = await getAllDataInParallel({ key: 'systemSettings', fn });
  expect(fetchMock.mock.calls.length).toBeGreaterThan(4);
  expect(systemSettings).toEqual(settings.systemSettings);
  expect(cacheChecksum).toHaveProperty('systemSettingsValue');
});

test('sends no request if a path argument is missing or would change the path', async () => {
  // The slash must be encoded, or "a/b c" would add a path segment. `getOutcome` absorbs a
  // possible failure, because only the URL matters here.
  await getOutcome(fetchCommerceChannel({ code: 'a/b c' }));
  expect(String(fetchMock.mock.calls[0]![0])).toContain('/commerce_channels/by_code/a%2Fb%20c?');
  fetchMock.mockClear();
  // Encoding doesn't change "." and "..", and URL parsing would resolve them to a different path,
  // so they are refused like missing values.
  for (const id of [undefined, null, 0, '', '.', '..'])
    expect(await getOutcome(fetchStore({ id }))).toBeUndefined();
  expect(fetchMock).not.toHaveBeenCalled();
  expect(warnMock).toHaveBeenLastCalledWith('fetchStore: missing parameter "id"');
});

describe('request scopes', () => {
  // The delay keeps requests open long enough for the tests to cancel them before an answer
  // arrives.
  const delayStoreRequests = () =>
    shop.send('PUT /dev/switches', { body: { rules: [{ path: 'stores', delay: 100, times: 5 }] } });

  test("cancels only the closed scope's requests", async () => {
    await delayStoreRequests();
    const [closedScope, otherScope] = [newRequestScope(), newRequestScope()];
    const requests = [fetchStores({}, closedScope), fetchStores({}, otherScope), fetchStores()].map(
      getOutcome,
    );
    closedScope.close();
    expect(await Promise.all(requests)).toEqual([undefined, 'answered', 'answered']);
    // A closed scope stays closed, so a request started in it later is cancelled too.
    expect(await getOutcome(fetchStores({}, closedScope))).toBeUndefined();
  });

  test('cancels an older request to the same endpoint, unless both requests load pages of the same list', async () => {
    await delayStoreRequests();
    const scope = newRequestScope();
    const olderOutcome = getOutcome(fetchStores({}, scope));
    // The second call for the same list replaces the first one in this scope. The two further
    // pages that `all` then loads must not cancel each other.
    const newerRequest = fetchStores({}, scope);
    expect(await olderOutcome).toBeUndefined();
    expect(await (await newerRequest).all!()).toHaveLength(2);
  });

  test('cancels requests by endpoint name', async () => {
    await delayStoreRequests();
    const scope = newRequestScope();
    const request = getOutcome(fetchStores({}, scope));
    // Requests are addressed by the name of their endpoint function.
    scope.cancel(['fetchStores']);
    expect(await request).toBeUndefined();
  });

  test("cancels a screen's requests when the screen unmounts", async () => {
    await delayStoreRequests();
    const screen = renderHook(useRequestScope);
    const request = getOutcome(fetchStores({}, screen.result.current));
    screen.unmount();
    expect(await request).toBeUndefined();
  });
});

describe('invalid responses', () => {
  // Sends strings unchanged and everything else as JSON, so a case can contain HTML or an empty
  // body. Applies to one request.
  const mockResponse = (body: unknown, status = 200) =>
    fetchMock.mockImplementationOnce(
      async () => new Response(typeof body === 'string' ? body : JSON.stringify(body), { status }),
    );
  const networkError = { generalError: { code: 0, message: expect.stringMatching(/network|connect/i) } };

  // Most of the bodies with an error status can't be parsed to a JSON object. An empty body with
  // status 200 is read as `{}`, so it has to be refused later because its data is missing. The
  // last cases have the right keys but values of the wrong type, or a record without content.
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
  ])('rejects with a network error for the response %j with status %i', async (body, status) => {
    // Covers a single record, a list and a count, since each expects different data in the
    // response.
    for (const request of [() => fetchStore({ id: 1 }), () => fetchStores(), () => fetchProductsCount()]) {
      mockResponse(body, status);
      const failure = await getOutcome(request());
      expect(failure).toMatchObject(networkError);
      expect(isRejectedByServer(failure)).toBe(false);
    }
  });

  // Neither the error code nor the status is enough alone. Code 404 is a definite rejection with
  // status 404 but not with 503, and status 404 without a code isn't one either.
  test.each([
    ['treats a missing record as a definite rejection of the request', { code: 404 }, 404, true],
    ['treats an out-of-stock error as a definite rejection of the request', { code: 20704 }, 422, true],
    ['does not treat an internal server error as a definite rejection', { code: 500 }, 500, false],
    ['does not treat a 503 response with an error code as a definite rejection', { code: 404 }, 503, false],
    ['does not treat an exceeded rate limit as a definite rejection', { code: 10004 }, 429, false],
    [
      'does not treat a 404 response without an error code as a definite rejection',
      { message: 'No route' },
      404,
      false,
    ],
  ])('%s', async (_title, body, status, expected) => {
    mockResponse(body, status);
    expect(isRejectedByServer(await getOutcome(fetchStore({ id: 1 })))).toBe(expected);
  });

  test('loads all pages of a list even if the server sends no page count', async () => {
    // Leaves out the page count, so the loader has to follow `next` from page to page until
    // `is_last_page` is true. The `null` entry checks that empty items are dropped from the list.
    const createPage = (name: string, isLast: boolean) => ({
      data: { system_settings: [null, { name }], system_settings_pagination: { is_last_page: isLast } },
    });
    mockResponse(createPage('first', false));
    mockResponse(createPage('second', true));
    const { systemSettings } = await getAllDataInParallel({ key: 'systemSettings', fn: fetchSystemSettings });
    expect(systemSettings).toEqual([{ name: 'first' }, { name: 'second' }]);
  });

  test.each([
    ['read', 30_000, () => fetchStores()],
    ['write', 60_000, () => createCart()],
  ])(
    'aborts a %s request after %i ms without a response, and does not retry it',
    async (_, timeout, request) => {
      jest.useFakeTimers();
      try {
        // This promise never settles and ignores the abort signal, so the failure has to come from
        // the client's own timeout.
        fetchMock.mockImplementationOnce(() => new Promise(() => {}));
        const onSettled = jest.fn();
        void getOutcome(request()).then(onSettled);
        // Stops 1 ms early, at 29,999 ms for a read, to show that the request is still pending.
        // The next millisecond must end it.
        await jest.advanceTimersByTimeAsync(timeout - 1);
        expect(onSettled).not.toHaveBeenCalled();
        await jest.advanceTimersByTimeAsync(1);
        expect(onSettled.mock.calls[0]![0]).toMatchObject(networkError);
        // A single `true` shows both that the signal was aborted and that `fetch` was called once,
        // without a retry.
        expect(fetchMock.mock.calls.map(([, init]) => init?.signal?.aborted)).toEqual([true]);
      } finally {
        // Restores the real timers even if an assertion fails, because fake ones would stall later
        // tests that wait for real time.
        jest.useRealTimers();
      }
    },
  );
});
