/*
 * Tests the requests for the maintenance state, the app version and the system settings against a
 * test server. The tests change the server's switches and settings through its `/dev` paths, then
 * check what the fetch functions return. A spy on `fetch` records the headers of the requests. The
 * store gets the server's URL and an auth token before each test, because one of the tests points
 * it to another host.
 */
import { AUTH_INIT_APP, SET_API_ENDPOINT } from '@/core/action-types';
import { stateStore } from '@/core/store';
import { translationsEnHk } from '@/locales/en-hk';
import { setupTestServer } from '../../../shop-server/testing';
import { apiCallbacks } from '../api-callbacks';
import { fetchMaintenanceState, fetchMobileVersion, fetchSystemSettings } from './reference-data';

const shop = setupTestServer();
/**
 * The spy has no replacement implementation, so the requests still reach the test server.
 */
const fetchSpy = jest.spyOn(globalThis, 'fetch');
/**
 * Reads the most recent request, so it must be called before another request is sent. That
 * includes requests to the `/dev` paths.
 */
const getLastHeaders = () => fetchSpy.mock.calls.at(-1)![1]?.headers;

beforeEach(() => {
  stateStore.dispatch({ type: SET_API_ENDPOINT, apiEndpoint: shop.url });
  stateStore.dispatch({ type: AUTH_INIT_APP, authToken: 'T' });
});

/**
 * Flattens nested translations into dotted paths, so that two tables can be compared by key: `{ a:
 * { b: 'x', c: 'y' } }` gives 'a.b' and 'a.c'.
 */
const getTranslationKeys = (translations: unknown, path = ''): string[] =>
  Object.entries(translations as object).flatMap(([name, text]) =>
    typeof text === 'string' ? path + name : getTranslationKeys(text, `${path}${name}.`),
  );

test('sends no headers when fetching the maintenance state', async () => {
  expect((await fetchMaintenanceState(`${shop.url}/maintenance.json`)).maintenance).toBe(false);
  expect(getLastHeaders()).toBeUndefined();
  await shop.send('PUT /dev/switches', { body: { maintenance: 'html' } });
  expect(await fetchMaintenanceState(`${shop.url}/maintenance.json`)).toMatchObject({
    maintenance: true,
    maintenanceHtml: expect.stringContaining('<'),
  });
  // A file that can't be loaded must cause an error, and not pass for a shop without maintenance.
  await expect(fetchMaintenanceState(`${shop.url}/dev/none`)).rejects.toMatchObject({
    generalError: { code: 0 },
  });
});

test('sends no credentials when testing a server URL that was entered by hand', async () => {
  const onChecksums = jest.fn();
  apiCallbacks.onChecksums = onChecksums;
  await shop.send('PUT /dev/switches', { body: { version: 'forced' } });
  // Without an argument, the request goes to the server in the store and carries the token. This
  // shows that the token is there to be left out in the second half of the test.
  expect((await fetchMobileVersion()).appVersionCheck).toMatchObject({
    hasNewVersion: true,
    forceUpgrade: true,
  });
  expect(getLastHeaders()).toMatchObject({ 'X-Auth-Token': 'T', 'X-REQUEST-SOURCE': 'mobile' });

  // The store now points elsewhere, so the next request can reach the test server only through the
  // `apiEndpoint` argument.
  stateStore.dispatch({ type: SET_API_ENDPOINT, apiEndpoint: 'https://shop.example' });
  // Forgets the calls caused by the first request, so that the last check covers only the second
  // one.
  onChecksums.mockClear();
  await fetchMobileVersion({ apiEndpoint: `${shop.url}/` });
  expect(getLastHeaders()).not.toHaveProperty('X-Auth-Token');
  expect(getLastHeaders()).not.toHaveProperty('X-DEVICE-UDID');
  expect(onChecksums).not.toHaveBeenCalled();
});

test('removes nulls from lists in settings, including nested lists', async () => {
  const theme = { ui: { bottomTabBar: [null, { name: 'home', items: ['a', null] }] } };
  await shop.send('PUT /dev/settings/theme.mobile.config', { body: { value: theme } });
  // The page size is large so that the changed setting is on the fetched page.
  const { systemSettings } = await fetchSystemSettings({ pageSize: 500 });
  expect(systemSettings.find(({ name }) => name === 'theme.mobile.config')?.value).toEqual({
    ui: { bottomTabBar: [{ name: 'home', items: ['a'] }] },
  });
  // Undoes the theme change, so that it doesn't carry over to the following test.
  await shop.send('POST /dev/reset', { body: {} });
});

test('converts keys in setting values to camel case, except in translation overrides', async () => {
  const { systemSettings } = await fetchSystemSettings();
  const getValue = (name: string) => systemSettings.find((setting) => setting.name === name)?.value;
  const override = getValue('vendor_specific_settings.lanvoy.translation.override.mobile');
  expect(Object.keys(override)).toContain('en-HK');
  const translationKeys = getTranslationKeys(translationsEnHk);
  // Check that the overridden keys exist in the translation table. Otherwise, the overrides have no effect.
  const overrideKeys = Object.values(override).flatMap((texts) => getTranslationKeys(texts));
  // Comparing with an empty list, instead of checking a boolean, makes a failure show the unknown
  // keys.
  expect(overrideKeys.filter((key) => !translationKeys.includes(key))).toEqual([]);
  expect(getValue('vendor_specific_settings.lanvoy.ordering_periods')[0]).toHaveProperty('slotCode');

  // Fetch the last page of the settings. It contains a translation override, but not the setting that names
  // the vendor. The keys of the override must stay unchanged even then.
  const name = 'vendor_specific_settings.other.translation.override.mobile';
  await shop.send(`PUT /dev/settings/${name}`, { body: { value: { 'en-HK': {} } } });
  const lastPage = await fetchSystemSettings({ page: 2 });
  expect(lastPage.systemSettings.at(-1)).toMatchObject({ name, value: { 'en-HK': {} } });
});
