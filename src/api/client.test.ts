/*
 * Checks how the API client builds URLs, queries, headers and bodies, and how it reports failures,
 * cancels requests and caches responses. Requests go through the real `fetch` to a test server,
 * while a spy records the arguments for `getLastRequest`. The tests share the state store and the
 * endpoint set in `beforeAll`, so a test that changes the token or channel must reset it.
 */
import { AUTH_INIT_APP, CACHE_CHECKSUM_CHANGED, SET_API_ENDPOINT } from '@/core/action-types';
import { refreshOrderMethodAction } from '@/core/actions';
import { stateStore } from '@/core/store';
import { setupTestServer } from '../../shop-server/testing';
import { apiCallbacks } from './api-callbacks';
import { cancelRequest } from './cancel-request';
import { ApiService, getApiAbsoluteUrl, resolveBody, resolveParams } from './client';

const shop = setupTestServer();
const fetchMock = jest.spyOn(globalThis, 'fetch');

/**
 * Keeps the query as a list of pairs, so that repeated keys such as `includes[]` and their order
 * can be compared. Throws if nothing has been fetched since the mock was last cleared.
 */
function getLastRequest() {
  const [input, init] = fetchMock.mock.calls.at(-1)!;
  const url = new URL(String(input));
  return { path: url.pathname, query: [...url.searchParams], headers: init!.headers, init };
}

beforeAll(() => {
  // The trailing slash and space check that the endpoint is trimmed before "api" and the path are
  // joined to it.
  stateStore.dispatch({ type: SET_API_ENDPOINT, apiEndpoint: `${shop.url}/ ` });
});

test('sends the schema version and the default headers with a request', async () => {
  const params = { pageSize: 1, includes: ['meta', 'stores.address'] };
  // Caller headers are spread over the defaults before missing values are removed, so `null`
  // deletes the default `Accept` header.
  const response = await ApiService.get({ path: 'stores', params, headers: { Accept: null } });
  expect(response.data.stores).toHaveLength(1);
  expect(response.data.storesPagination).toMatchObject({ isLastPage: false });
  expect(getLastRequest()).toMatchObject({
    path: '/api/v2/en-HK/mobile_ecom/stores',
    query: [
      ['schema_version', '2023-03-09'],
      ['page_size', '1'],
      ['includes[]', 'meta'],
      ['includes[]', 'stores.address'],
    ],
    headers: { 'Content-Type': 'application/json', 'X-APP-VERSION': 'Lanvoy (v6.5.20.120) [ios]' },
  });
  expect(getLastRequest().headers).not.toHaveProperty('Accept');
  expect(getLastRequest().headers).not.toHaveProperty('X-Auth-Token');
});

test('uses the current auth token, commerce channel and server URL for each request', async () => {
  stateStore.dispatch({ type: AUTH_INIT_APP, authToken: 'T' });
  stateStore.dispatch(refreshOrderMethodAction({ commerceChannel: 'take_away' }));
  // For a GET request, the caller's `schemaVersion` is spread after the default and replaces it.
  await ApiService.get({ path: 'stores', params: { schemaVersion: '2020-07-20' } });
  expect(getLastRequest()).toMatchObject({
    path: '/api/v2/en-HK/mobile_take_away/stores',
    query: [['schema_version', '2020-07-20']],
    headers: { 'X-Auth-Token': 'T' },
  });
  // "membership" is handled before the selected channel is read, so "take_away" has no effect here
  // although it is still in the store.
  await ApiService.get({ path: 'stores', commerceType: 'membership' });
  expect(getLastRequest().path).toBe('/api/v2/en-HK/mobile_membership_upgrade/stores');
  expect(getApiAbsoluteUrl('/me/', () => ' https://other.example// ')).toBe('https://other.example/api/me');
  // Dispatches without a token or channel, so that later tests don't inherit "T" and "take_away".
  stateStore.dispatch({ type: AUTH_INIT_APP });
  stateStore.dispatch(refreshOrderMethodAction({}));
});

// A category makes the department filter redundant, so the department is dropped if both are
// given. Empty filters and the display-only brand names are dropped too. The underscore before a
// number is added to top-level keys only, which is why `line1` stays as it is inside `nested`.
test.each([
  [{ categoryCode: 'shirts', departmentCode: 'wear' }, { category_code_eq: 'shirts' }],
  [{ departmentCode: 'wear', brandNames: 'A', keywords: '' }, { department_code_eq: 'wear' }],
  [
    { brandCodes: ['a', 'b'], code: 'x' },
    { brand_code_eq: ['a', 'b'], code_eq: 'x' },
  ],
  [
    { iso3166Eq: ['HK'], nested: { line1: 1 } },
    { iso_3166_eq: ['HK'], nested: { line1: 1 } },
  ],
  [{ 'skus|product_type_eq': 'product', nullParam: null }, { 'skus|product_type_eq': 'product' }],
])('converts the parameters %j to the query %j', (params, query) => {
  expect(resolveParams(params)).toEqual(query);
});

test('preserves the caller’s schema version, nested nulls and "__" prefixes in a request body', async () => {
  // Missing values are removed at the top level only, so a nested `null` still reaches the server.
  expect(resolveBody({ metric: { boothId: null }, nullField: null })).toEqual({ metric: { booth_id: null } });
  // For a PUT request, `schemaVersion` moves from the query to the body, where the caller's own
  // `schema_version` overrides it. The outcome is ignored because the test examines just the
  // recorded request.
  await ApiService.put({
    path: 'carts/none',
    params: { schemaVersion: '2000-01-01' },
    body: { schema_version: '2017-08-24', data: { __try_decline_order: {} } },
  }).catch(() => {});
  expect(getLastRequest().query).toEqual([]);
  expect(JSON.parse(String(getLastRequest().init!.body))).toEqual({
    schema_version: '2017-08-24',
    data: { __try_decline_order: {} },
  });
});

describe('failed requests', () => {
  // Resolves with the rejection value. The text "no failure" tells a success apart from a
  // cancelled request, which rejects with `undefined`.
  const getFailure = (path: string, options = {}) =>
    ApiService.get({ path, ...options }).then(
      () => 'no failure',
      (failure) => failure,
    );
  const setServerRule = (rule: object) => shop.send('PUT /dev/switches', { body: { rules: [rule] } });

  test('rejects with a translated message when the server returns an error', async () => {
    // `useCamelCase: false` affects successful responses; errors are still built from the
    // camel-case body.
    expect(await getFailure('stores/999999', { useCamelCase: false })).toMatchObject({
      generalError: { code: 404, message: expect.stringMatching(/./) },
    });
    await setServerRule({ path: 'stores', code: 30103, times: 1 });
    expect((await getFailure('stores')).generalError).toEqual({
      code: 30103,
      message: 'Shopping Cart cannot be empty',
    });
    await setServerRule({ path: 'stores', code: 7, times: 1 });
    // The formatter's result becomes the rejection value. Request details are added to records
    // only, so the number 7 arrives unchanged.
    const formatError = (body: { code: number }) => body.code;
    expect(await getFailure('stores', { formatError })).toBe(7);
  });

  test('rejects with a network error when the connection breaks', async () => {
    await setServerRule({ path: 'stores', drop: true, times: 1 });
    expect((await getFailure('stores')).generalError).toEqual({
      code: 0,
      message: expect.stringMatching(/network|connect/i),
    });
  });

  test('cancels only the latest of several requests with the same cancel key', async () => {
    await setServerRule({ path: 'stores', delay: 200, times: 2 });
    const firstFailure = getFailure('stores', { cancelKey: 'stores' });
    const secondFailure = getFailure('stores', { cancelKey: 'stores' });
    // The second request has replaced the first one's cancel function under the shared key.
    // `cancelAll()` without an argument uses an empty list and cancels nothing, so it is the next
    // call that aborts the second request.
    cancelRequest.cancelAll();
    cancelRequest.cancel(['stores']);
    expect(await secondFailure).toBeUndefined();
    expect(await firstFailure).toBe('no failure');
  });
});

test('caches responses without prices until the catalogue changes', async () => {
  // Cached text is saved with the response's catalogue time but looked up with the time in the
  // store. Copying the new time to the store makes the two match for the next request.
  const onChecksums = jest.fn(({ catalogUpdatedAt }) =>
    stateStore.dispatch({ type: CACHE_CHECKSUM_CHANGED, cacheChecksum: { catalogUpdatedAt } }),
  );
  apiCallbacks.onChecksums = onChecksums;
  const countRequests = async (includes = 'meta') => {
    fetchMock.mockClear();
    await ApiService.get({ path: 'stores', params: { includes }, cache: true });
    return fetchMock.mock.calls.length;
  };
  expect([await countRequests(), await countRequests(), await countRequests()]).toEqual([1, 0, 0]);
  // Responses from the cache skip the checksum callback, so three calls report checksums once.
  expect(onChecksums).toHaveBeenCalledTimes(1);
  expect(onChecksums.mock.calls[0]![0]).toMatchObject({ storesValue: expect.stringMatching(/./) });
  // "price_details" appears in the request URL, which rules out the cache, so both calls reach the
  // server.
  expect([await countRequests('price_details'), await countRequests('price_details')]).toEqual([1, 1]);

  stateStore.dispatch({ type: CACHE_CHECKSUM_CHANGED, cacheChecksum: { catalogUpdatedAt: 'later' } });
  expect(await countRequests()).toBe(1);
});
