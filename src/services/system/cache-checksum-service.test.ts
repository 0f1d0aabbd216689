import { fetchUser } from '@/api';
import { fetchCurrencies } from '@/api/endpoints/reference-data';
import { AUTH_INIT_APP, SET_API_ENDPOINT } from '@/core/action-types';
import { refreshOrderMethodAction } from '@/core/actions';
import { Locale, t } from '@/core/locale';
import { SystemSettingService } from '@/core/settings';
import { stateStore } from '@/core/store';
import { setupTestServer } from '../../../shop-server/testing';
import { CacheChecksumService } from './cache-checksum-service';
import { DATASETS } from './datasets';

const shop = setupTestServer();
const fetched = jest.spyOn(globalThis, 'fetch');
const { getState, dispatch } = stateStore;

/** Any reply carries the checksums. Gives what was fetched because of them, in full. */
async function fetchedAfterReply() {
  fetched.mockClear();
  await fetchCurrencies();
  for (let seen = 0; seen < fetched.mock.calls.length; ) {
    seen = fetched.mock.calls.length;
    await Promise.allSettled(fetched.mock.results.map(({ value }) => value));
    await new Promise((resolve) => setTimeout(resolve, 100));
  }
  return fetched.mock.calls.slice(1).map(([address]) => new URL(String(address)).pathname.split('/')[5]);
}

beforeAll(async () => {
  dispatch({ type: SET_API_ENDPOINT, apiEndpoint: shop.url });
  for (const [key, fn] of Object.entries(DATASETS)) CacheChecksumService.register({ key, fn });
  for (const key of Object.keys(DATASETS)) await CacheChecksumService.refresh(`${key}Value`);
});

test('all reference data is in the store', () => {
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

test('a channel that is refused does not have all channels asked for without end', async () => {
  const rules = [{ path: 'commerce_channels/by_code/ecom', code: 500 }];
  await shop.send('PUT /dev/switches', { body: { rules } });
  fetched.mockClear();
  await expect(CacheChecksumService.refresh('commerceChannelsValue')).rejects.toBeDefined();
  await new Promise((resolve) => setTimeout(resolve, 200));
  expect(fetched).toHaveBeenCalledTimes(4);
  await shop.send('PUT /dev/switches', { body: { rules: [] } });
  await CacheChecksumService.refresh('commerceChannelsValue');
});

test('only what has changed is fetched again', async () => {
  expect(await fetchedAfterReply()).toEqual([]);
  await shop.send('PUT /dev/settings/hide_favourites', { body: { value: true } });
  expect(new Set(await fetchedAfterReply())).toEqual(new Set(['system_settings']));
  expect(SystemSettingService.get('hide_favourites')).toBe(true);
  expect(await fetchedAfterReply()).toEqual([]);

  await shop.send('PUT /dev/records/stores/S02', { body: { lat: 1 } });
  expect(new Set(await fetchedAfterReply())).toEqual(new Set(['stores']));
  expect(getState().stores.stores.find(({ code }) => code === 'S02')?.lat).toBe(1);
});

test('another channel has other departments, and one request brings them', async () => {
  dispatch(refreshOrderMethodAction({ code: 'takeAway', commerceChannel: 'take_away' }));
  expect(await fetchedAfterReply()).toEqual(['departments']);
  expect(getState().department.departments.map(({ code }) => code)).toEqual(['kitchen']);
});

test('what comes in the old language after a change is fetched in the new one', async () => {
  const loaded = CacheChecksumService.refresh('brandsValue');
  await Locale.setLocale('zh-HK');
  await loaded;
  expect(await fetchedAfterReply()).toContain('brands');
});

test('new settings that withdraw the chosen order method clear it', async () => {
  await shop.send('PUT /dev/settings/theme.mobile.config', {
    body: { merge: true, value: { available_order_method: [{ code: 'ecom', commerce_channel: 'ecom' }] } },
  });
  await fetchedAfterReply();
  expect(getState().orderMethod.orderMethod.code).toBe('');
});

test('a set whose loading failed is fetched at the next chance', async () => {
  const fn = jest.fn(() => Promise.reject(new Error('no')));
  CacheChecksumService.register({ key: 'example', fn });
  await expect(CacheChecksumService.refresh('exampleValue')).rejects.toThrow('no');
  CacheChecksumService.update({ example_value: 'a' });
  expect(fn).toHaveBeenCalledTimes(2);
  await expect(CacheChecksumService.refresh('otherValue')).rejects.toThrow('No function to call API');
});

test('the customer is fetched as whoever is signed in then', async () => {
  await fetchUser({ id: 7 }).catch(() => undefined);
  await expect(CacheChecksumService.refresh('currentUserValue')).rejects.toBeUndefined();
  dispatch({ type: AUTH_INIT_APP, authToken: 'T', userId: '8' });
  fetched.mockClear();
  await CacheChecksumService.refresh('currentUserValue').catch(() => undefined);
  expect(String(fetched.mock.calls[0]![0])).toContain('/users/8?');
});

test('a customer whose checksum differs in each reply is not fetched without end', async () => {
  dispatch({ type: AUTH_INIT_APP, authToken: 'T', userId: '8' });
  const data = {
    currencies: [],
    user: { id: 8 },
    loyalty_information: { id: 8 },
    loyalty_point_transactions: [],
  };
  let refused = 'nothing';
  let replies = 0;
  fetched.mockImplementation(async (address) => {
    if (String(address).includes(refused)) return new Response('{"errors":{}}', { status: 500 });
    await new Promise((resolve) => setTimeout(resolve, 5));
    const cache_checksum = { current_user_value: String(++replies) };
    return new Response(JSON.stringify({ data, cache_checksum }));
  });
  await CacheChecksumService.refresh('currentUserValue');
  const counts: number[] = [];
  for (refused of ['nothing', 'loyalty_information', 'loyalty_point_transactions']) {
    fetched.mockClear();
    await fetchCurrencies();
    await new Promise((resolve) => setTimeout(resolve, 300));
    counts.push(fetched.mock.calls.length);
  }
  fetched.mockRestore();
  // The currencies, and then the customer with the points, which take two requests.
  expect(counts).toEqual([4, 4, 4]);
});
