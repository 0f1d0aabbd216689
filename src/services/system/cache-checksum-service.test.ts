/*
 * Tests the checksum cache against a test shop server. A typical test changes data on the server
 * and sends an unrelated request; the checksums in its response reach `update`, which refetches
 * the outdated datasets, and the spy on `fetch` shows which ones. The Redux store, the cache
 * entries and the server's data are shared, so the order of the tests matters: each starts from
 * what the earlier ones left behind.
 */
import { fetchUser } from '@/api';
import { fetchCurrencies } from '@/api/endpoints/reference-data';
import { AUTH_INIT_APP, SET_API_ENDPOINT } from '@/core/action-types';
import { refreshOrderMethodAction } from '@/core/actions';
import { Locale, t } from '@/core/locale';
import { OrderMethodService } from '@/core/order-method';
import { SystemSettingService } from '@/core/settings';
import { stateStore } from '@/core/store';
import { setupTestServer } from '../../../shop-server/testing';
import { CacheChecksumService } from './cache-checksum-service';
import { DATASETS } from './datasets';

const shop = setupTestServer();
const fetchSpy = jest.spyOn(globalThis, 'fetch');
const { getState, dispatch } = stateStore;

/**
 * Sends a request and waits for the refetches that the checksums in its response trigger. Returns the names
 * of the refetched datasets.
 */
async function getRefetchedDatasets() {
  fetchSpy.mockClear();
  await fetchCurrencies();
  // `update` doesn't wait for the refetches it starts, and their responses can trigger more. If
  // two refetches start during the first round, the count goes from 1 to 3, and a second round
  // that adds none ends the loop.
  for (let requestCount = 0; requestCount < fetchSpy.mock.calls.length; ) {
    requestCount = fetchSpy.mock.calls.length;
    await Promise.allSettled(fetchSpy.mock.results.map(({ value }) => value));
    await new Promise((resolve) => setTimeout(resolve, 100));
  }
  // The first call is `fetchCurrencies` itself. The leading slash makes the first element empty,
  // so index 5 is the fifth segment of the path.
  return fetchSpy.mock.calls.slice(1).map(([url]) => new URL(String(url)).pathname.split('/')[5]);
}

beforeAll(async () => {
  dispatch({ type: SET_API_ENDPOINT, apiEndpoint: shop.url });
  for (const [key, fn] of Object.entries(DATASETS)) CacheChecksumService.register({ key, fn });
  // `register` appends "Value" to the name itself, whereas `refresh` expects the complete key.
  for (const key of Object.keys(DATASETS)) await CacheChecksumService.refresh(`${key}Value`);
});

test('loads all reference data into the Redux store', () => {
  const state = getState();
  expect({
    settings: state.systemSetting.systemSettings.length > 40,
    countries: state.country.countries.map(({ alpha2, default: isDefault }) => [alpha2, isDefault]),
    stores: state.stores.stores.length,
    departments: state.department.departments.length > 0,
    brands: state.brand.brands.length,
    metaDefinitions: state.metaDefinitions.metaDefinitions.length > 0,
    currencies: state.currencies.currencies.map(({ code }) => code),
    channels: state.commerceChannels.commerceChannels.map(({ code }) => code),
  }).toEqual({
    settings: true,
    countries: [
      ['HK', true],
      ['MO', false],
      ['TW', false],
      ['JP', false],
    ],
    stores: 20,
    departments: true,
    brands: 28,
    metaDefinitions: true,
    currencies: ['HKD', 'TWD'],
    channels: ['ecom', 'delivery', 'take_away', 'dine_in'],
  });
  expect(t('screens.memberCart.textButton.remove')).toBe('Remove');
});

test('does not refetch the commerce channels in a loop if one channel fails to load', async () => {
  const rules = [{ path: 'commerce_channels/by_code/ecom', code: 500 }];
  await shop.send('PUT /dev/switches', { body: { rules } });
  fetchSpy.mockClear();
  await expect(CacheChecksumService.refresh('commerceChannelsValue')).rejects.toBeDefined();
  await new Promise((resolve) => setTimeout(resolve, 200));
  // Counted after the wait, so that a delayed refetch would fail the test too.
  expect(fetchSpy).toHaveBeenCalledTimes(4);
  await shop.send('PUT /dev/switches', { body: { rules: [] } });
  // Load the channels again without the failure, so that later tests don't start from a failed
  // refresh.
  await CacheChecksumService.refresh('commerceChannelsValue');
});

test('refetches only the datasets whose checksum has changed', async () => {
  expect(await getRefetchedDatasets()).toEqual([]);
  await shop.send('PUT /dev/settings/hide_favourites', { body: { value: true } });
  expect(new Set(await getRefetchedDatasets())).toEqual(new Set(['system_settings']));
  expect(SystemSettingService.get('hide_favourites')).toBe(true);
  // The refetch has saved the new checksum, so the same change doesn't trigger a second one.
  expect(await getRefetchedDatasets()).toEqual([]);

  await shop.send('PUT /dev/records/stores/S02', { body: { lat: 1 } });
  expect(new Set(await getRefetchedDatasets())).toEqual(new Set(['stores']));
  expect(getState().stores.stores.find(({ code }) => code === 'S02')?.lat).toBe(1);
});

// The channel is part of the checksum prefix for departments, so the cached value no longer
// matches although the departments on the server are unchanged.
test('loads the departments with a single request when the commerce channel changes', async () => {
  dispatch(refreshOrderMethodAction({ code: 'takeAway', commerceChannel: 'take_away' }));
  expect(await getRefetchedDatasets()).toEqual(['departments']);
  expect(getState().department.departments.map(({ code }) => code)).toEqual(['kitchen']);
});

test('refetches a dataset if the locale changed while the dataset was loading', async () => {
  const pendingRefresh = CacheChecksumService.refresh('brandsValue');
  await Locale.setLocale('zh-HK');
  await pendingRefresh;
  // The prefix was built before the locale changed, so the saved checksum still names the old
  // locale. Other datasets have the locale in their prefix too, hence `toContain` instead of an
  // exact list.
  expect(await getRefetchedDatasets()).toContain('brands');
});

test('replaces the settings of the selected order method, and its store if customers can no longer select one', async () => {
  const method = { code: 'takeAway', commerceChannel: 'take_away', store: { id: 201, code: 'K01' } };
  dispatch(
    refreshOrderMethodAction({ ...method, checkoutRequireTakeAwayTime: true, deliveryAddress: { id: 1 } }),
  );
  // Changes the theme setting, then sends a request so that the new checksum triggers a refetch of
  // the settings. Storing them calls `refreshOrderMethod`, whose result is returned.
  const changeSettings = async (settings: object) => {
    const value = {
      available_order_method: [{ code: 'takeAway', commerce_channel: 'take_away', ...settings }],
    };
    await shop.send('PUT /dev/settings/theme.mobile.config', { body: { merge: true, value } });
    await getRefetchedDatasets();
    return OrderMethodService.getOrderMethod();
  };
  const changedMethod = await changeSettings({ select_store_by: 'user', delivery_type: 'collect_at_store' });
  expect(changedMethod).toMatchObject({
    ...method,
    deliveryType: 'collect_at_store',
    deliveryAddress: { id: 1 },
  });
  // Needs its own check, because `toMatchObject` ignores additional properties. The new settings
  // omit this one, so the old value must not survive.
  expect(changedMethod.checkoutRequireTakeAwayTime).toBeUndefined();
  expect(await changeSettings({ select_store_by: 'warehouse' })).toMatchObject({
    store: { id: 'warehouse', code: 'warehouse' },
    deliveryType: '',
  });
});

// Relies on the previous test, which leaves "takeAway" selected.
test('clears the selected order method if a settings update removes that method', async () => {
  await shop.send('PUT /dev/settings/theme.mobile.config', {
    body: { merge: true, value: { available_order_method: [{ code: 'ecom', commerce_channel: 'ecom' }] } },
  });
  await getRefetchedDatasets();
  expect(getState().orderMethod.orderMethod.code).toBe('');
});

test('refetches a dataset that failed to load when the next checksums arrive', async () => {
  const fn = jest.fn(() => Promise.reject(new Error('no')));
  CacheChecksumService.register({ key: 'example', fn });
  await expect(CacheChecksumService.refresh('exampleValue')).rejects.toThrow('no');
  CacheChecksumService.update({ example_value: 'a' });
  // The failed load has set the value to `INVALIDATED_CHECKSUM`, which differs from the received
  // checksum, so `update` calls `fn` again. It does so synchronously, so no wait is needed.
  expect(fn).toHaveBeenCalledTimes(2);
  await expect(CacheChecksumService.refresh('otherValue')).rejects.toThrow('No function to call API');
});

test('refreshes the customer who is currently signed in, not the previous one', async () => {
  // Fetching any customer registers "currentUser". Later registrations have no effect, so the
  // registered function must not be tied to customer 7.
  await fetchUser({ id: 7 }).catch(() => undefined);
  await expect(CacheChecksumService.refresh('currentUserValue')).rejects.toBeUndefined();
  dispatch({ type: AUTH_INIT_APP, authToken: 'T', userId: '8' });
  fetchSpy.mockClear();
  await CacheChecksumService.refresh('currentUserValue').catch(() => undefined);
  expect(String(fetchSpy.mock.calls[0]![0])).toContain('/users/8?');
});

test('does not refetch the customer in a loop if every response has a different checksum', async () => {
  // Request the customer once, which registers the dataset "currentUser".
  await fetchUser({ id: 8 }).catch(() => undefined);
  dispatch({ type: AUTH_INIT_APP, authToken: 'T', userId: '8' });
  const data = {
    currencies: [],
    user: { id: 8 },
    loyalty_information: { id: 8 },
    loyalty_point_transactions: [],
  };
  let failingPath = 'nothing';
  let responseCount = 0;
  // Every successful response has a new checksum, so one that arrives while the customer isn't
  // marked as loading starts another refetch. An error returns without the delay, so it can arrive
  // before the other loyalty response is complete.
  fetchSpy.mockImplementation(async (url) => {
    if (String(url).includes(failingPath)) return new Response('{"errors":{}}', { status: 500 });
    await new Promise((resolve) => setTimeout(resolve, 5));
    const cache_checksum = { current_user_value: String(++responseCount) };
    return new Response(JSON.stringify({ data, cache_checksum }));
  });
  await CacheChecksumService.refresh('currentUserValue');
  const requestCounts: number[] = [];
  // The loop assigns the outer `failingPath`, which the mock reads on every request. The first
  // value matches no request, so nothing fails in that round.
  for (failingPath of ['nothing', 'loyalty_information', 'loyalty_point_transactions']) {
    fetchSpy.mockClear();
    await fetchCurrencies();
    await new Promise((resolve) => setTimeout(resolve, 300));
    requestCounts.push(fetchSpy.mock.calls.length);
  }
  // Restore `fetch` before the assertion, so that a failing test doesn't leave the mock in place.
  fetchSpy.mockRestore();
  // One request for the currencies, one for the customer and two for the loyalty points.
  expect(requestCounts).toEqual([4, 4, 4]);
});
