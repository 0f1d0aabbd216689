import { SET_API_ENDPOINT } from '@/core/action-types';
import {
  fetchCommerceChannelsAction,
  fetchMetaDefinitionsAction,
  refreshOrderMethodAction,
} from '@/core/actions';
import type { MetaDefinition } from '@/core/records';
import { SystemSettingService } from '@/core/settings';
import { stateStore } from '@/core/store';
import { setupTestServer } from '../../shop-server/testing';
import { ApiParamsService } from './params';

const shop = setupTestServer();
const { getMetaMenuFilterParams, getMetaMenuCodeFilterParamsAsync, convertQueryToParams } = ApiParamsService;
const { dispatch } = stateStore;

const setOrderMethod = (store: object, options: object = {}) =>
  dispatch(refreshOrderMethodAction({ commerceChannel: 'dine_in', store, ...options }));

const setMenuFields = (...fields: string[]) =>
  dispatch(
    fetchMetaDefinitionsAction({
      metaDefinitions: fields.map((fieldKey, id): MetaDefinition => ({ id, metaModelName: 'sku', fieldKey })),
    }),
  );

const setChannelMenuSettings = (rules: object) =>
  dispatch(
    fetchCommerceChannelsAction({
      commerceChannels: [{ id: 1, code: 'dine_in', publicConfig: { '20221219': rules } }],
    }),
  );

beforeAll(() => {
  dispatch({ type: SET_API_ENDPOINT, apiEndpoint: shop.url });
  // Set the date to Monday, 3 March 2025, because menu filters depend on the date and weekday.
  jest.useFakeTimers({
    now: new Date(2025, 2, 3, 12),
    doNotFake: ['nextTick', 'setImmediate', 'setTimeout'],
  });
});
afterAll(() => jest.useRealTimers());

test('builds menu filters for the current store and date if the shop has defined menu fields', () => {
  setOrderMethod({ id: 5, code: 'S01' });
  setChannelMenuSettings({
    menuFilters: ['store', 'dayOfWeek', 'today', 'vip'],
    menuNotFilters: ['commerce_channel'],
  });
  setMenuFields();
  expect(getMetaMenuFilterParams({ prefix: 'skus' })).toEqual({});
  setMenuFields('menu_filter', 'menu_not_filter');
  expect(getMetaMenuFilterParams({ prefix: 'skus' })).toEqual({
    'skus|meta_menu_filter_exist_all': ['S01', 'Monday', '20250303', 'vip'],
    'skus|meta_menu_not_filter_not_exist_any': ['dine_in'],
  });
  setOrderMethod({}, { menuNotFilters: [] });
  expect(getMetaMenuFilterParams()).toEqual({
    meta_menu_filter_exist_all: ['Monday', '20250303', 'vip'],
    meta_menu_not_filter_not_exist_any: [],
  });
});

test('treats a list as outdated if the menu filters have changed since it was loaded', () => {
  setOrderMethod({ id: 5, code: 'S01' });
  setChannelMenuSettings({ menuFilters: ['store', 'dayOfWeek', 'today', 'vip'] });
  setMenuFields('menu_filter');
  const storedQuery = { 'skus|meta_menu_filter_exist_all': ['vip', '20250303', 'Monday', 'S01'] };
  expect(ApiParamsService.isMetaMenuFilterInvalidate(storedQuery)).toBe(false);
  setOrderMethod({ id: 6, code: 'S02' });
  expect(ApiParamsService.isMetaMenuFilterInvalidate(storedQuery)).toBe(true);
  expect(ApiParamsService.isMetaMenuFilterInvalidate()).toBe(true);
  setMenuFields();
  expect(ApiParamsService.isMetaMenuFilterInvalidate()).toBe(false);
});

test("filters by the store's menu codes unless the filter is off or the store is the warehouse", async () => {
  setMenuFields('menu_code_filter');
  setChannelMenuSettings({ useMenuCodeFilter: true });
  const { stores } = await shop.fetchData('GET stores?meta_brand_eq=lanvoy_kitchen&page_size=1');
  setOrderMethod({ id: stores[0].id });
  expect(await getMetaMenuCodeFilterParamsAsync()).toEqual({ meta_menu_code_filter_exist_any: ['all_day'] });
  setOrderMethod({ id: stores[0].id }, { useMenuCodeFilter: false });
  expect(await getMetaMenuCodeFilterParamsAsync()).toEqual({});
  setOrderMethod({ id: 'warehouse', code: 'warehouse' });
  expect(await getMetaMenuCodeFilterParamsAsync()).toEqual({});
  expect(ApiParamsService.getInventoryStoreCodeEqParam()).toEqual({});
});

test('fills in the placeholders in a configured query', () => {
  setOrderMethod({ id: 5, code: 'S01' });
  const query = {
    pageSize: 50,
    'skus|meta_menu_filter_exist_all': ['{{ data.store }}', '{{data.weekday}}', 'all', '{{other}}'],
    meta_menu_not_filter_not_exist_any: '{{data.orderingPeriod}}',
    'skus|meta_menu_code_filter_exist_any': ['{{data.store}}', '{{other}}'],
  };
  SystemSettingService.register({
    systemSettings: [{ name: 'api.v2.departments.index.menu.mobile.query', value: query }],
  });
  expect(ApiParamsService.getIndexEndpointQueryParams({ endpoint: 'departments', target: 'menu' })).toEqual({
    pageSize: 50,
    'skus|meta_menu_filter_exist_all': ['S01', 'Monday', 'all'],
    'skus|meta_menu_code_filter_exist_any': ['S01'],
  });
  expect(convertQueryToParams()).toEqual({});
});

test('treats departments as outdated if they were loaded for another store', () => {
  setOrderMethod({ id: 5, code: 'S01' });
  setMenuFields();
  const value = { storeCodeEq: '{{data.store}}', codeMatches: '%{{data.store}}%' };
  SystemSettingService.register({
    systemSettings: [{ name: 'api.v2.departments.index.menu.mobile.query', value }],
  });
  const storedQuery = ApiParamsService.getIndexEndpointQueryParams({
    endpoint: 'departments',
    target: 'menu',
  });
  expect(storedQuery).toEqual({ storeCodeEq: 'S01', codeMatches: '%S01%' });
  expect(ApiParamsService.isMetaMenuFilterInvalidate(storedQuery)).toBe(false);
  setOrderMethod({ id: 6, code: 'S02' });
  expect(ApiParamsService.isMetaMenuFilterInvalidate(storedQuery)).toBe(true);
});
