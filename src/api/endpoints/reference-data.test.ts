import { AUTH_INIT_APP, SET_API_ENDPOINT } from '@/core/action-types';
import { stateStore } from '@/core/store';
import { translationsEnHk } from '@/locales/en-hk';
import { setupTestServer } from '../../../shop-server/testing';
import { apiCallbacks } from '../api-callbacks';
import { fetchMaintenanceState, fetchMobileVersion, fetchSystemSettings } from './reference-data';

const shop = setupTestServer();
const fetched = jest.spyOn(globalThis, 'fetch');
const lastHeaders = () => fetched.mock.calls.at(-1)![1]?.headers;

beforeEach(() => {
  stateStore.dispatch({ type: SET_API_ENDPOINT, apiEndpoint: shop.url });
  stateStore.dispatch({ type: AUTH_INIT_APP, authToken: 'T' });
});

const keysOf = (texts: unknown, path = ''): string[] =>
  Object.entries(texts as object).flatMap(([name, text]) =>
    typeof text === 'string' ? path + name : keysOf(text, `${path}${name}.`),
  );

test('the file that closes the shop is read without telling who asks', async () => {
  expect((await fetchMaintenanceState(`${shop.url}/maintenance.json`)).maintenance).toBe(false);
  expect(lastHeaders()).toBeUndefined();
  await shop.send('PUT /dev/switches', { body: { maintenance: 'html' } });
  expect(await fetchMaintenanceState(`${shop.url}/maintenance.json`)).toMatchObject({
    maintenance: true,
    maintenanceHtml: expect.stringContaining('<'),
  });
  await expect(fetchMaintenanceState(`${shop.url}/dev/none`)).rejects.toMatchObject({
    generalError: { code: 0 },
  });
});

test('a server that is only being tried gets no login and changes no data', async () => {
  const onChecksums = jest.fn();
  apiCallbacks.onChecksums = onChecksums;
  await shop.send('PUT /dev/switches', { body: { version: 'forced' } });
  expect((await fetchMobileVersion()).appVersionCheck).toMatchObject({
    hasNewVersion: true,
    forceUpgrade: true,
  });
  expect(lastHeaders()).toMatchObject({ 'X-Auth-Token': 'T', 'X-REQUEST-SOURCE': 'mobile' });

  stateStore.dispatch({ type: SET_API_ENDPOINT, apiEndpoint: 'https://shop.example' });
  onChecksums.mockClear();
  await fetchMobileVersion({ apiEndpoint: `${shop.url}/` });
  expect(lastHeaders()).not.toHaveProperty('X-Auth-Token');
  expect(lastHeaders()).not.toHaveProperty('X-DEVICE-UDID');
  expect(onChecksums).not.toHaveBeenCalled();
});

test('a null in a list of the settings is left out, however deep the list lies', async () => {
  const theme = { ui: { bottomTabBar: [null, { name: 'home', items: ['a', null] }] } };
  await shop.send('PUT /dev/settings/theme.mobile.config', { body: { value: theme } });
  const { systemSettings } = await fetchSystemSettings({ pageSize: 500 });
  expect(systemSettings.find(({ name }) => name === 'theme.mobile.config')?.value).toEqual({
    ui: { bottomTabBar: [{ name: 'home', items: ['a'] }] },
  });
  await shop.send('POST /dev/reset', { body: {} });
});

test('settings have our keys, but for the texts that they change', async () => {
  const { systemSettings } = await fetchSystemSettings();
  const value = (name: string) => systemSettings.find((setting) => setting.name === name)?.value;
  const override = value('vendor_specific_settings.lanvoy.translation.override.mobile');
  expect(Object.keys(override)).toContain('en-HK');
  const known = keysOf(translationsEnHk);
  // A text of another name would never be shown.
  const changed = Object.values(override).flatMap((texts) => keysOf(texts));
  expect(changed.filter((key) => !known.includes(key))).toEqual([]);
  expect(value('vendor_specific_settings.lanvoy.ordering_periods')[0]).toHaveProperty('slotCode');

  // New settings come last, far from the one that names the vendor.
  const name = 'vendor_specific_settings.other.translation.override.mobile';
  await shop.send(`PUT /dev/settings/${name}`, { body: { value: { 'en-HK': {} } } });
  const last = await fetchSystemSettings({ page: 2 });
  expect(last.systemSettings.at(-1)).toMatchObject({ name, value: { 'en-HK': {} } });
});
