import { AUTH_INIT_APP, CACHE_CHECKSUM_CHANGED, SET_API_ENDPOINT } from '@/core/action-types';
import { refreshOrderMethodAction } from '@/core/actions';
import { stateStore } from '@/core/store';
import { setupTestServer } from '../../shop-server/testing';
import { apiCallbacks } from './api-callbacks';
import { cancelRequest } from './cancel-request';
import { ApiService, getApiAbsoluteUrl, resolveBody, resolveParams } from './client';

const shop = setupTestServer();
const fetched = jest.spyOn(globalThis, 'fetch');

function lastRequest() {
  const [address, init] = fetched.mock.calls.at(-1)!;
  const url = new URL(String(address));
  return { path: url.pathname, query: [...url.searchParams], headers: init!.headers, init };
}

beforeAll(() => {
  stateStore.dispatch({ type: SET_API_ENDPOINT, apiEndpoint: `${shop.url}/ ` });
});

test('a request carries address, headers and schema version, and its reply comes in camel case', async () => {
  const params = { pageSize: 1, includes: ['meta', 'stores.address'] };
  const reply = await ApiService.get({ path: 'stores', params, headers: { Accept: null } });
  expect(reply.data.stores).toHaveLength(1);
  expect(reply.data.storesPagination).toMatchObject({ isLastPage: false });
  expect(lastRequest()).toMatchObject({
    path: '/api/v2/en-HK/mobile_ecom/stores',
    query: [
      ['schema_version', '2023-03-09'],
      ['page_size', '1'],
      ['includes[]', 'meta'],
      ['includes[]', 'stores.address'],
    ],
    headers: { 'Content-Type': 'application/json', 'X-APP-VERSION': 'Lanvoy (v6.5.20.120) [ios]' },
  });
  expect(lastRequest().headers).not.toHaveProperty('Accept');
  expect(lastRequest().headers).not.toHaveProperty('X-Auth-Token');
});

test('token, channel and server address are those of the moment', async () => {
  stateStore.dispatch({ type: AUTH_INIT_APP, authToken: 'T' });
  stateStore.dispatch(refreshOrderMethodAction({ commerceChannel: 'take_away' }));
  await ApiService.get({ path: 'stores', params: { schemaVersion: '2020-07-20' } });
  expect(lastRequest()).toMatchObject({
    path: '/api/v2/en-HK/mobile_take_away/stores',
    query: [['schema_version', '2020-07-20']],
    headers: { 'X-Auth-Token': 'T' },
  });
  await ApiService.get({ path: 'stores', commerceType: 'membership' });
  expect(lastRequest().path).toBe('/api/v2/en-HK/mobile_membership_upgrade/stores');
  expect(getApiAbsoluteUrl('/me/', () => ' https://other.example// ')).toBe('https://other.example/api/me');
  stateStore.dispatch({ type: AUTH_INIT_APP });
  stateStore.dispatch(refreshOrderMethodAction({}));
});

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
  [{ 'skus|product_type_eq': 'product', gone: null }, { 'skus|product_type_eq': 'product' }],
])('the query %j goes out as %j', (params, query) => {
  expect(resolveParams(params)).toEqual(query);
});

test('a body keeps its own schema version, expressions and inner nulls', async () => {
  expect(resolveBody({ metric: { boothId: null }, gone: null })).toEqual({ metric: { booth_id: null } });
  await ApiService.put({
    path: 'carts/none',
    params: { schemaVersion: '2000-01-01' },
    body: { schema_version: '2017-08-24', data: { __try_decline_order: {} } },
  }).catch(() => {});
  expect(lastRequest().query).toEqual([]);
  expect(JSON.parse(String(lastRequest().init!.body))).toEqual({
    schema_version: '2017-08-24',
    data: { __try_decline_order: {} },
  });
});

describe('a request fails', () => {
  const failure = (path: string, options = {}) =>
    ApiService.get({ path, ...options }).then(
      () => 'no failure',
      (reason) => reason,
    );
  const rule = (settings: object) => shop.send('PUT /dev/switches', { body: { rules: [settings] } });

  test('refused, with the reason in the customer’s language', async () => {
    expect(await failure('stores/999999', { useCamelCase: false })).toMatchObject({
      generalError: { code: 404, message: expect.stringMatching(/./) },
    });
    await rule({ path: 'stores', code: 30103, times: 1 });
    expect((await failure('stores')).generalError).toEqual({
      code: 30103,
      message: 'Shopping Cart cannot be empty',
    });
    await rule({ path: 'stores', code: 7, times: 1 });
    const formatError = (body: { code: number }) => body.code;
    expect(await failure('stores', { formatError })).toBe(7);
  });

  test('without a reply, and says so', async () => {
    await rule({ path: 'stores', drop: true, times: 1 });
    expect((await failure('stores')).generalError).toEqual({
      code: 0,
      message: expect.stringMatching(/network|connect/i),
    });
  });

  test('cancelled, without a value', async () => {
    await rule({ path: 'stores', delay: 200, times: 2 });
    const earlier = failure('stores', { cancelKey: 'stores' });
    const later = failure('stores', { cancelKey: 'stores' });
    cancelRequest.cancelAll();
    cancelRequest.cancel(['stores']);
    expect(await later).toBeUndefined();
    expect(await earlier).toBe('no failure');
  });
});

test('a reply is kept while the catalogue stays as it was, and tells its checksums once', async () => {
  const onChecksums = jest.fn(({ catalogUpdatedAt }) =>
    stateStore.dispatch({ type: CACHE_CHECKSUM_CHANGED, cacheChecksum: { catalogUpdatedAt } }),
  );
  apiCallbacks.onChecksums = onChecksums;
  const read = async (includes = 'meta') => {
    fetched.mockClear();
    await ApiService.get({ path: 'stores', params: { includes }, cache: true });
    return fetched.mock.calls.length;
  };
  expect([await read(), await read(), await read()]).toEqual([1, 0, 0]);
  expect(onChecksums).toHaveBeenCalledTimes(1);
  expect(onChecksums.mock.calls[0]![0]).toMatchObject({ storesValue: expect.stringMatching(/./) });
  expect([await read('price_details'), await read('price_details')]).toEqual([1, 1]);

  stateStore.dispatch({ type: CACHE_CHECKSUM_CHANGED, cacheChecksum: { catalogUpdatedAt: 'later' } });
  expect(await read()).toBe(1);
});
