import { act, renderHook, waitFor } from '@testing-library/react-native';
import { SET_API_ENDPOINT } from '@/core/action-types';
import { stateStore } from '@/core/store';
import { track } from '@/services/analytics/track';
import { setupTestServer } from '../../../../shop-server/testing';
import { type ProductSearchOptions, useProductSearch } from '.';

jest.mock('@/services/analytics/track', () => ({ track: jest.fn() }));

const shop = setupTestServer();
const fetchSpy = jest.spyOn(globalThis, 'fetch');
const getQueries = () => fetchSpy.mock.calls.map(([url]) => new URL(String(url)).searchParams);
const getQueriesWith = (key: string) => getQueries().filter((query) => query.has(key));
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
  const found = () => hook.result.current;
  const settled = () =>
    waitFor(() => {
      expect([found().status, found().reloading, found().siblingsSkusLoading]).toEqual(['ready', false, []]);
      expect(found().totalCount).toBeDefined();
    });
  return { ...hook, found, settled };
}

test('loads the siblings of a whole page with a single request', async () => {
  const { found, settled } = await renderSearch({ filters: { categoryCode: 'mugs' } });
  await waitFor(() => expect(found().items.length).toBeGreaterThan(2));
  await settled();
  const mugs = found().items.filter(({ product }) => product?.code?.startsWith('MUG-0'));
  expect(getQueriesWith('product_code_eq[]').map((query) => query.getAll('product_code_eq[]'))).toEqual([
    ['MUG-01', 'MUG-02', 'MUG-03'],
  ]);
  const siblings = found().getItemSiblings(mugs[0]!);
  expect(new Set(siblings.map(({ product }) => product?.code))).toEqual(
    new Set(['MUG-01', 'MUG-02', 'MUG-03']),
  );
  expect(siblings[0]?.sellPrice).toBeTruthy();
  const productsWithoutSiblings = found().items.filter((sku) => !mugs.includes(sku));
  expect(productsWithoutSiblings.flatMap(found().getItemSiblings)).toEqual([]);
  expect(track).not.toHaveBeenCalled();
});

test('starts no new search for equal filters, and ignores responses to earlier searches', async () => {
  await delayResponses('skus');
  const { found, settled, rerender } = await renderSearch({ filters: { keywords: 'mug' } });
  rerender({ filters: { keywords: 'mug' } });
  expect(found().status).toBe('loading');
  rerender({ filters: { keywords: 'lamp' } });
  await settled();
  expect(found().items.every(({ product }) => /lamp/i.test(product?.title ?? ''))).toBe(true);
  expect(track).toHaveBeenCalledTimes(1);
  expect(track).toHaveBeenCalledWith('trackProductSearch', {
    keywords: 'lamp',
    totalCount: found().totalCount,
  });

  rerender({ filters: { keywords: 'mug' } });
  expect([found().reloading, found().totalCount]).toEqual([true, undefined]);
  rerender({ filters: { keywords: '' }, enabled: false });
  expect([found().items, found().siblingsSkus]).toEqual([[], []]);
  const requestCount = fetchSpy.mock.calls.length;
  await act(() => new Promise((resolve) => setTimeout(resolve, 400)));
  expect([found().items, found().totalCount, fetchSpy.mock.calls.length]).toEqual([
    [],
    undefined,
    requestCount,
  ]);
});

test('loads the products and their number on a retry after a failed search', async () => {
  await shop.send('PUT /dev/switches', { body: { rules: [{ path: 'skus', drop: true }] } });
  const { found, settled } = await renderSearch({ filters: { categoryCode: 'mugs' } });
  await waitFor(() => expect(found().status).toBe('failed'));
  expect(found().totalCount).toBeUndefined();
  await shop.send('PUT /dev/switches', { body: { rules: [] } });
  act(() => found().search());
  expect(found().status).toBe('loading');
  await settled();
});
