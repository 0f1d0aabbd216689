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

const order = (store: object, method: object = {}) =>
  dispatch(refreshOrderMethodAction({ commerceChannel: 'dine_in', store, ...method }));

const menuFields = (...fields: string[]) =>
  dispatch(
    fetchMetaDefinitionsAction({
      metaDefinitions: fields.map((fieldKey, id): MetaDefinition => ({ id, metaModelName: 'sku', fieldKey })),
    }),
  );

const channelRules = (rules: object) =>
  dispatch(
    fetchCommerceChannelsAction({
      commerceChannels: [{ id: 1, code: 'dine_in', publicConfig: { '20221219': rules } }],
    }),
  );

beforeAll(() => {
  dispatch({ type: SET_API_ENDPOINT, apiEndpoint: shop.url });
  // A Monday.
  jest.useFakeTimers({
    now: new Date(2025, 2, 3, 12),
    doNotFake: ['nextTick', 'setImmediate', 'setTimeout'],
  });
});
afterAll(() => jest.useRealTimers());

test('menu filters name what holds now, once the skus know such menus', () => {
  order({ id: 5, code: 'S01' });
  channelRules({ menuFilters: ['store', 'dayOfWeek', 'today', 'vip'], menuNotFilters: ['commerce_channel'] });
  menuFields();
  expect(getMetaMenuFilterParams({ prefix: 'skus' })).toEqual({});
  menuFields('menu_filter', 'menu_not_filter');
  expect(getMetaMenuFilterParams({ prefix: 'skus' })).toEqual({
    'skus|meta_menu_filter_exist_all': ['S01', 'Monday', '20250303', 'vip'],
    'skus|meta_menu_not_filter_not_exist_any': ['dine_in'],
  });
  order({}, { menuNotFilters: [] });
  expect(getMetaMenuFilterParams()).toEqual({
    meta_menu_filter_exist_all: ['Monday', '20250303', 'vip'],
    meta_menu_not_filter_not_exist_any: [],
  });
});

test('a list is out of date when other filters chose it', () => {
  order({ id: 5, code: 'S01' });
  menuFields('menu_filter');
  const stored = { 'skus|meta_menu_filter_exist_all': ['vip', '20250303', 'Monday', 'S01'] };
  expect(ApiParamsService.isMetaMenuFilterInvalidate(stored)).toBe(false);
  order({ id: 6, code: 'S02' });
  expect(ApiParamsService.isMetaMenuFilterInvalidate(stored)).toBe(true);
  expect(ApiParamsService.isMetaMenuFilterInvalidate()).toBe(true);
  menuFields();
  expect(ApiParamsService.isMetaMenuFilterInvalidate()).toBe(false);
});

test('the menu codes are those of the store, where there is a real one and the filter is on', async () => {
  menuFields('menu_code_filter');
  channelRules({ useMenuCodeFilter: true });
  const { stores } = await shop.fetchData('GET stores?meta_brand_eq=lanvoy_kitchen&page_size=1');
  order({ id: stores[0].id });
  expect(await getMetaMenuCodeFilterParamsAsync()).toEqual({ meta_menu_code_filter_exist_any: ['all_day'] });
  order({ id: stores[0].id }, { useMenuCodeFilter: false });
  expect(await getMetaMenuCodeFilterParamsAsync()).toEqual({});
  order({ id: 'warehouse', code: 'warehouse' });
  expect(await getMetaMenuCodeFilterParamsAsync()).toEqual({});
  expect(ApiParamsService.getInventoryStoreCodeEqParam()).toEqual({});
});

test('the server’s query is filled in', () => {
  order({ id: 5, code: 'S01' });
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

test('departments are out of date when the server’s query names the store, and it is another one', () => {
  order({ id: 5, code: 'S01' });
  menuFields();
  const value = { storeCodeEq: '{{data.store}}', codeMatches: '%{{data.store}}%' };
  SystemSettingService.register({
    systemSettings: [{ name: 'api.v2.departments.index.menu.mobile.query', value }],
  });
  const stored = ApiParamsService.getIndexEndpointQueryParams({ endpoint: 'departments', target: 'menu' });
  expect(stored).toEqual({ storeCodeEq: 'S01', codeMatches: '%S01%' });
  expect(ApiParamsService.isMetaMenuFilterInvalidate(stored)).toBe(false);
  order({ id: 6, code: 'S02' });
  expect(ApiParamsService.isMetaMenuFilterInvalidate(stored)).toBe(true);
});
