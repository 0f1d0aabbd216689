/*
 * Runs the product search hook against a local test shop and checks its state, the requests it
 * sends and the searches it reports. Requests really go out and are only recorded, while rules set
 * on the shop delay or break its responses. These rules and the recorded calls are shared, so they
 * are reset before each test.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { fetchProducts } from '@/api/endpoints/products';
import { SET_API_ENDPOINT } from '@/core/action-types';
import { stateStore } from '@/core/store';
import { track } from '@/services/analytics/track';
import { setupTestServer } from '../../../../shop-server/testing';
import { type ProductSearchOptions, useProductSearch } from '.';
import { useSiblingPrices } from './use-sibling-prices';

jest.mock('@/services/analytics/track', () => ({ track: jest.fn() }));

const shop = setupTestServer();
/**
 * Without a mock implementation the spy still calls the real `fetch`. Clearing it later removes
 * only the recorded calls.
 */
const fetchSpy = jest.spyOn(globalThis, 'fetch');
const getQueries = () => fetchSpy.mock.calls.map(([url]) => new URL(String(url)).searchParams);
const getQueriesWithParam = (key: string) => getQueries().filter((query) => query.has(key));
/**
 * Holds back responses for 300 ms, long enough for a test to change the filters while a request is
 * running.
 */
const delayResponses = (path: string) =>
  shop.send('PUT /dev/switches', { body: { rules: [{ path, delay: 300 }] } });

beforeAll(() => {
  stateStore.dispatch({ type: SET_API_ENDPOINT, apiEndpoint: shop.url });
});
beforeEach(async () => {
  await shop.send('PUT /dev/switches', { body: { rules: [] } });
  fetchSpy.mockClear();
  jest.mocked(track).mockClear();
});

async function renderSearch(initialProps: ProductSearchOptions) {
  const hook = renderHook((options: ProductSearchOptions) => useProductSearch(options), { initialProps });
  // Reads the current result on each call. A result stored in a variable would go stale with the
  // next render.
  const getSearch = () => hook.result.current;
  const waitUntilLoaded = () =>
    waitFor(() => {
      // The products, a reload and the sibling prices finish at different times, so all three must
      // have settled.
      expect([getSearch().status, getSearch().reloading, getSearch().siblingsSkusLoading]).toEqual([
        'ready',
        false,
        [],
      ]);
      // The count may arrive after the products. Zero is a valid count, so only undefined means
      // that it is missing.
      expect(getSearch().totalCount).toBeDefined();
    });
  return { ...hook, getSearch, waitUntilLoaded };
}

test('loads the sibling products of a whole page with a single request', async () => {
  const { getSearch, waitUntilLoaded } = await renderSearch({ filters: { categoryCode: 'mugs' } });
  await waitFor(() => expect(getSearch().items.length).toBeGreaterThan(2));
  await waitUntilLoaded();
  const mugs = getSearch().items.filter(({ product }) => product?.code?.startsWith('MUG-0'));
  // One request must carry all three codes. A request for each product would give three lists with
  // one code each.
  expect(getQueriesWithParam('product_code_eq[]').map((query) => query.getAll('product_code_eq[]'))).toEqual([
    ['MUG-01', 'MUG-02', 'MUG-03'],
  ]);
  // The siblings include the mug itself.
  const siblings = getSearch().getItemSiblings(mugs[0]!);
  expect(new Set(siblings.map(({ product }) => product?.code))).toEqual(
    new Set(['MUG-01', 'MUG-02', 'MUG-03']),
  );
  expect(siblings[0]?.sellPrice).toBeTruthy();
  const productsWithoutSiblings = getSearch().items.filter((sku) => !mugs.includes(sku));
  expect(productsWithoutSiblings.flatMap(getSearch().getItemSiblings)).toEqual([]);
  // This search has a category but no keywords, so it is not reported.
  expect(track).not.toHaveBeenCalled();
});

test('keeps the sibling prices visible while they are reloading', async () => {
  const { result } = renderHook(useSiblingPrices);
  const { skus } = await fetchProducts({ filters: { keywords: 'mug' } });
  const mug = skus.find(({ product }) => product?.code === 'MUG-01')!;
  // Keeps the promise of the running load, so that the test can look at the state before the load
  // has finished.
  let request = Promise.resolve();
  const startLoading = () =>
    act(() => {
      // The braces keep the promise from being returned. Otherwise `act` would wait for the load,
      // and the loading state could not be observed.
      request = result.current.load([mug]);
    });
  startLoading();
  expect(result.current.siblingsSkusLoading).toEqual([mug.id]);
  await act(() => request);
  startLoading();
  // The second load is still running, but the mug's siblings are already known, so it is not
  // listed as loading.
  expect(result.current.siblingsSkusLoading).toEqual([]);
  expect(result.current.getItemSiblings(mug)).not.toEqual([]);
  await act(() => request);
});

test('ignores responses to earlier searches', async () => {
  await delayResponses('skus');
  const { getSearch, waitUntilLoaded, rerender } = await renderSearch({ filters: { keywords: 'mug' } });
  rerender({ filters: { keywords: 'mug' } });
  expect(getSearch().status).toBe('loading');
  rerender({ filters: { keywords: 'lamp' } });
  await waitUntilLoaded();
  expect(getSearch().items.every(({ product }) => /lamp/i.test(product?.title ?? ''))).toBe(true);
  // The searches for "mug" were replaced before their responses arrived, so only "lamp" is
  // reported.
  expect(track).toHaveBeenCalledTimes(1);
  expect(track).toHaveBeenCalledWith('trackProductSearch', {
    keywords: 'lamp',
    totalCount: getSearch().totalCount,
  });

  rerender({ filters: { keywords: 'mug' } });
  // The old count is dropped as soon as a new search starts, because it belongs to the previous
  // keywords.
  expect([getSearch().reloading, getSearch().totalCount]).toEqual([true, undefined]);
  rerender({ filters: { keywords: '' }, enabled: false });
  expect([getSearch().items, getSearch().siblingsSkus]).toEqual([[], []]);
  const requestCount = fetchSpy.mock.calls.length;
  // Waits longer than the 300 ms delay, so the response for "mug" has had time to arrive. It must
  // not fill the disabled search, and no further request may have been sent.
  await act(() => new Promise((resolve) => setTimeout(resolve, 400)));
  expect([getSearch().items, getSearch().totalCount, fetchSpy.mock.calls.length]).toEqual([
    [],
    undefined,
    requestCount,
  ]);
});

test('loads the products and the result count when a failed search is retried', async () => {
  await shop.send('PUT /dev/switches', { body: { rules: [{ path: 'skus', drop: true }] } });
  const { getSearch, waitUntilLoaded } = await renderSearch({ filters: { categoryCode: 'mugs' } });
  await waitFor(() => expect(getSearch().status).toBe('failed'));
  expect(getSearch().totalCount).toBeUndefined();
  await shop.send('PUT /dev/switches', { body: { rules: [] } });
  // Takes no arguments, so the retry uses the hook's current filters.
  act(() => getSearch().search());
  expect(getSearch().status).toBe('loading');
  // Also waits for the total count, which was undefined after the failure, so the retry has to
  // load both.
  await waitUntilLoaded();
});
