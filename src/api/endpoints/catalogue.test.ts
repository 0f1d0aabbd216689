/*
 * Exercises the product, product group, recommendation, store and taxonomy endpoints against a
 * test shop server, checking both the records that come back and the requests that were sent. The
 * spy on `fetch` has no replacement implementation, so requests still reach the server while their
 * URLs are recorded. The tests share one `stateStore`: the server address is set once, and the
 * order method and the recorded calls are reset before each test. Assertions that pick a request
 * by its index therefore depend on the order of the calls within that test.
 */
import { SET_API_ENDPOINT } from '@/core/action-types';
import {
  fetchCommerceChannelsAction,
  fetchMetaDefinitionsAction,
  refreshOrderMethodAction,
} from '@/core/actions';
import { SystemSettingService } from '@/core/settings';
import { stateStore } from '@/core/store';
import { setupTestServer } from '../../../shop-server/testing';
import { fetchProductGroupBySku } from './product-groups';
import {
  fetchProduct,
  fetchProductByProductCode,
  fetchProductByUpcCode,
  fetchProducts,
  fetchProductsByProductCode,
  fetchProductsCount,
  fetchSkusByIdAll,
} from './products';
import { fetchRecommendedColorOptions, fetchRecommendedItems } from './recommendations';
import { fetchCommerceChannel } from './reference-data';
import { fetchStoresAll } from './stores';
import { fetchBrands, fetchCategories, fetchDepartmentsAll, fetchMetaDefinitionsAll } from './taxonomy';

const shop = setupTestServer();
const fetchSpy = jest.spyOn(globalThis, 'fetch');

interface SentRequest {
  path: string;
  query: Record<string, string>;
}

const getSentRequests = () =>
  fetchSpy.mock.calls.map(([url]): SentRequest => {
    // Drops the empty string before the leading slash and the first four path segments, so
    // `/a/b/c/d/stores/7` becomes `stores/7`. If a query name occurs several times,
    // `Object.fromEntries` keeps only its last value.
    const { pathname, searchParams } = new URL(String(url));
    return { path: pathname.split('/').slice(5).join('/'), query: Object.fromEntries(searchParams) };
  });

const { dispatch } = stateStore;

/** Switches to the dine-in order method, where menus determine which products are available. */
async function switchToDineIn() {
  // The three lookups do not depend on each other, so they run in parallel. Each one goes through
  // the spied `fetch` and is recorded.
  const [{ commerceChannel }, { metaDefinitions }, { stores }] = await Promise.all([
    fetchCommerceChannel({ code: 'dine_in' }),
    fetchMetaDefinitionsAll(),
    fetchStoresAll(),
  ]);
  // `find` yields `undefined` if the server has no store with this code, and the order method
  // would then be dispatched without a store.
  const store = stores.find(({ code }) => code === 'K01');
  dispatch(fetchCommerceChannelsAction({ commerceChannels: [commerceChannel] }));
  dispatch(fetchMetaDefinitionsAction({ metaDefinitions }));
  dispatch(refreshOrderMethodAction({ commerceChannel: 'dine_in', store }));
}

beforeAll(() => {
  dispatch({ type: SET_API_ENDPOINT, apiEndpoint: shop.url });
});
beforeEach(() => {
  dispatch(refreshOrderMethodAction({}));
  // `mockClear` empties the list of calls but keeps the spy installed, so request indexes start at
  // 0 in every test.
  fetchSpy.mockClear();
});

test('lists a product with several SKUs only once', async () => {
  SystemSettingService.register({
    systemSettings: [{ name: 'theme.mobile.config', value: { enablePlpSwatch: true } }],
  });
  const filters = { departmentCode: 'wear' };
  const [{ skus, count }, countResult] = await Promise.all([
    fetchProducts({ filters, sortBy: 'price_asc' }),
    fetchProductsCount({ filters: { ...filters, pageSize: 50 } }),
  ]);
  // The list and the count must agree, although they come from separate requests and the count
  // request was given a page size of its own.
  expect(countResult).toEqual({ count });
  expect(skus).toHaveLength(8);
  // Eight entries with eight different product IDs mean that no product is repeated. The length
  // check above also matters for the next line, because `every` is true for an empty list.
  expect(new Set(skus.map(({ productId }) => productId)).size).toBe(8);
  expect(skus.every(({ colorOption, enableSwatches }) => colorOption?.images && enableSwatches)).toBe(true);
  // Index 1 is the count request, because `fetchProducts` is called first. It asks for a page size
  // of 1 despite the 50 in the filters, since only the total is of interest.
  expect(getSentRequests()[1]!.query).toMatchObject({
    page_size: '1',
    distinct: 'p',
    department_code_eq: 'wear',
  });
});

test('fetches a store’s menu codes only once for all pages of a product list', async () => {
  await switchToDineIn();
  // Forgets the channel, definition and store requests made by the switch. Otherwise they would
  // come first in the list of paths checked below.
  fetchSpy.mockClear();
  const firstPage = await fetchProducts({ filters: { pageSize: 2 } });
  await firstPage.next!();
  const { departments, query } = await fetchDepartmentsAll();
  expect(departments.map(({ code }) => code)).toEqual(['kitchen']);
  expect(query).toEqual({
    'skus|meta_menu_code_filter_exist_any': expect.arrayContaining(['all_day']),
    'skus|meta_menu_not_filter_not_exist_any': ['dine_in'],
  });
  // Replaces the first run of digits, so the numeric store ID does not matter:
  // `stores/12/date_time_information` becomes `stores/K01/date_time_information`. Paths without
  // digits stay as they are.
  const paths = getSentRequests().map(({ path }) => path.replace(/\d+/, 'K01'));
  // The second `skus` request follows the first directly, which shows that the next page reuses
  // the menu codes. The department request looks them up again.
  expect(paths).toEqual([
    'stores/K01/date_time_information',
    'skus',
    'skus',
    'stores/K01/date_time_information',
    'departments',
  ]);
  // Index 2 is the second product page. It must repeat the menu and store filters of the first
  // page, or the pages would belong to different lists.
  expect(getSentRequests()[2]!.query).toMatchObject({
    page: '2',
    'meta_menu_code_filter_exist_any[]': expect.stringMatching(/./),
    'meta_menu_not_filter_not_exist_any[]': 'dine_in',
    inventory_store_code_eq: 'K01',
  });
});

test('requests the additional fields of `includeGroups` for products and SKUs', async () => {
  const siblings = await fetchProductsByProductCode({ code: ['MUG-01', 'MUG-02'], schemaType: 'siblings' });
  expect(new Set(siblings.skus.map(({ product }) => product?.code))).toEqual(new Set(['MUG-01', 'MUG-02']));
  const { product } = await fetchProduct({
    id: siblings.skus[0]!.productId,
    includeGroups: ['reviews'],
    includes: ['meta'],
  });
  const ids = product.skus!.map(({ id }) => id);
  const { skus } = await fetchSkusByIdAll({ id: ids, includeGroups: ['price'] });
  // Both sides are sorted as text, so the order of the response does not matter here. `ids.sort()`
  // also reorders `ids` itself, and the `ids.join(',')` below uses that order.
  expect(skus.map(({ id }) => id).sort()).toEqual(ids.sort());
  // Skips the sibling lookup at index 0 and names the product and SKU requests that followed it.
  const [, { query: productQuery }, { query: skuQuery }] = getSentRequests() as [
    unknown,
    SentRequest,
    SentRequest,
  ];
  // `meta` was requested explicitly and must appear exactly once in the comma-separated list. The
  // field of the `reviews` group comes last.
  expect(productQuery.includes!.split(',').filter((name) => name === 'meta')).toHaveLength(1);
  expect(productQuery.includes).toMatch(/,reviews_summary$/);
  expect(skuQuery).toMatchObject({
    id: ids.join(','),
    includes: 'checkout_settings,meta,stock_level,price_details',
  });

  // Silences only the next `console.warn`. Later warnings are printed again.
  jest.spyOn(console, 'warn').mockImplementationOnce(() => {});
  // An empty list of codes rejects with `undefined` instead of an error object, so a caller must
  // not read properties of the rejection reason.
  await expect(fetchProductsByProductCode({ code: [] })).rejects.toBeUndefined();
  expect((await fetchProductByProductCode({ code: 'MUG-01' })).sku?.product?.code).toBe('MUG-01');
  expect((await fetchProductByUpcCode({ code: '2000000000015' })).sku.code).toMatch(/^SHIRT-01/);
});

test('numbers the products of a product group consecutively across pages', async () => {
  const firstPage = await fetchProductGroupBySku({ filters: { productGroupCode: 'new-in', pageSize: 4 } });
  const secondPage = await firstPage.next!();
  // These IDs are positions in the list, not database IDs. With four entries per page, the first
  // page supplies 0 to 3 and the second continues with 4 and 5.
  expect([firstPage, secondPage].flatMap(({ skus }) => skus.map(({ id }) => id))).toEqual([0, 1, 2, 3, 4, 5]);
  expect(secondPage.next).toBeNull();
  expect(secondPage.skus[0]!.sku.product!.title).toBeTruthy();
});

test('does not repeat recommendations when loading more', async () => {
  const settings = [
    { name: 'api.v2.recommendations.index.discover.mobile.query', value: { sampleSize: 20 } },
  ];
  const recommendedIds: number[] = [];
  let page = await fetchRecommendedColorOptions({ settings });
  // A page is collected only if another one follows, so the page that ends the loop is not part of
  // the checks below.
  while (page.next) {
    recommendedIds.push(...page.colorOptions.map(({ id }) => id));
    page = await page.next();
  }
  // The lower limit equals the configured `sampleSize` of 20. It also keeps the uniqueness check
  // from passing on an empty list.
  expect(recommendedIds.length).toBeGreaterThanOrEqual(20);
  expect(new Set(recommendedIds).size).toBe(recommendedIds.length);
  expect((await fetchRecommendedColorOptions()).colorOptions).toHaveLength(8);
});

test.each(['products', 'color_options', 'skus'])('fetches recommended %s for a product', async (itemType) => {
  const { skus } = await fetchProductsByProductCode({ code: 'SHIRT-01' });
  // Recommendations are requested for a whole product record, so the SKU found by code first leads
  // to its product, loaded with the default colour option.
  const { product } = await fetchProduct({ id: skus[0]!.productId, includes: ['default_color_option'] });
  const { recommendedItems, count } = await fetchRecommendedItems({ product, itemType });
  expect(count).toBeGreaterThan(0);
  // The same fields are expected for all three item types, so a caller can display the items
  // without knowing which type was requested.
  expect(recommendedItems[0]).toMatchObject({
    productId: expect.any(Number),
    title: expect.stringMatching(/./),
    imageUrl: expect.stringMatching(/^http/),
    totalColorOptions: 2,
  });
});

test('sends the search filters when fetching brands and categories', async () => {
  const { brands } = await fetchBrands({ filters: { brandCode: 'none', departmentCode: 'wear' } });
  expect(brands).toEqual([]);
  await fetchCategories({ schemaType: 'filters', filters: { departmentCodeEq: 'home' }, pageSize: 99 });
  // `departmentCode` and `departmentCodeEq` both arrive as `department_code_eq`. The brand
  // request, which sets no page size, asks for 100, while the category request keeps its explicit
  // 99.
  expect(getSentRequests().map(({ query }) => query)).toEqual([
    expect.objectContaining({ code_eq: 'none', department_code_eq: 'wear', page_size: '100' }),
    expect.objectContaining({
      includes: 'categories,categories.children',
      department_code_eq: 'home',
      page_size: '99',
      'skus|product_type_eq': 'product',
    }),
  ]);
});
