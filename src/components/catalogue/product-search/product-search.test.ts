import { act, renderHook, waitFor } from '@testing-library/react-native';
import { SET_API_ENDPOINT } from '@/core/action-types';
import { stateStore } from '@/core/store';
import { track } from '@/services/analytics/track';
import { setupTestServer } from '../../../../shop-server/testing';
import { type ProductSearchOptions, useProductSearch } from '.';

jest.mock('@/services/analytics/track', () => ({ track: jest.fn() }));

const shop = setupTestServer();
const fetched = jest.spyOn(globalThis, 'fetch');
const queries = () => fetched.mock.calls.map(([address]) => new URL(String(address)).searchParams);
const about = (key: string) => queries().filter((query) => query.has(key));
const slow = (path: string) => shop.send('PUT /dev/switches', { body: { rules: [{ path, delay: 300 }] } });

beforeAll(() => {
  stateStore.dispatch({ type: SET_API_ENDPOINT, apiEndpoint: shop.url });
});
beforeEach(async () => {
  await shop.send('PUT /dev/switches', { body: { rules: [] } });
  fetched.mockClear();
  jest.mocked(track).mockClear();
});

async function search(initialProps: ProductSearchOptions) {
  const hook = renderHook((options: ProductSearchOptions) => useProductSearch(options), { initialProps });
  const found = () => hook.result.current;
  const settled = () =>
    waitFor(() => {
      expect([found().status, found().reloading, found().siblingsSkusLoading]).toEqual(['ready', false, []]);
      expect(found().totalCount).toBeDefined();
    });
  return { ...hook, found, settled };
}

test('the siblings of a page are asked for at once, and each product finds its own', async () => {
  const { found, settled } = await search({ filters: { categoryCode: 'mugs' } });
  await waitFor(() => expect(found().items.length).toBeGreaterThan(2));
  await settled();
  const mugs = found().items.filter(({ product }) => product?.code?.startsWith('MUG-0'));
  expect(about('product_code_eq[]').map((query) => query.getAll('product_code_eq[]'))).toEqual([
    ['MUG-01', 'MUG-02', 'MUG-03'],
  ]);
  const siblings = found().getItemSiblings(mugs[0]!);
  expect(new Set(siblings.map(({ product }) => product?.code))).toEqual(
    new Set(['MUG-01', 'MUG-02', 'MUG-03']),
  );
  expect(siblings[0]?.sellPrice).toBeTruthy();
  const others = found().items.filter((sku) => !mugs.includes(sku));
  expect(others.flatMap(found().getItemSiblings)).toEqual([]);
  expect(track).not.toHaveBeenCalled();
});

test('equal filters are one search, and only the newest one is heard', async () => {
  await slow('skus');
  const { found, settled, rerender } = await search({ filters: { keywords: 'mug' } });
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
  const asked = fetched.mock.calls.length;
  await act(() => new Promise((resolve) => setTimeout(resolve, 400)));
  expect([found().items, found().totalCount, fetched.mock.calls.length]).toEqual([[], undefined, asked]);
});

test('a search without an answer fails, and counts when it is run again', async () => {
  await shop.send('PUT /dev/switches', { body: { rules: [{ path: 'skus', drop: true }] } });
  const { found, settled } = await search({ filters: { categoryCode: 'mugs' } });
  await waitFor(() => expect(found().status).toBe('failed'));
  expect(found().totalCount).toBeUndefined();
  await shop.send('PUT /dev/switches', { body: { rules: [] } });
  act(() => found().search());
  expect(found().status).toBe('loading');
  await settled();
});
