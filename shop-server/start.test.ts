/*
 * Tests the parts of the server that many routes share, such as pagination, store filters,
 * languages, error responses, checksums, dev switches and the exported web app. Most tests talk to
 * one shared server, and those that edit settings or records restore the sample data with a reset
 * request. Serving the web app needs a server of its own, because it depends on a folder that the
 * test creates.
 */
import { mkdir, mkdtemp, writeFile } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { startShopServer } from './server';
import { setupTestServer } from './testing';
import { locales } from './wire/shop-request';

const shop = setupTestServer();

/**
 * Keeps the order of the records, so comparing the codes also checks the sorting.
 */
const getCodes = (records: { code: string }[]) => records.map(({ code }) => code);

// The 20 stores fill pages of 8, 8 and 4, so page 3 is the last. A page beyond the end is empty
// and also counts as last. The 28 brands leave 3 for the second page of 25.
test.each([
  ['GET stores?page_size=8&page=3', 'stores', { count: 4, isLast: true, total: 20 }],
  ['GET stores?page_size=8&page=9', 'stores', { count: 0, isLast: true, total: 20 }],
  ['GET stores?page_size=8', 'stores', { count: 8, isLast: false, total: 20 }],
  ['GET system_settings', 'system_settings', { count: 40, isLast: false }],
  ['GET system_settings?page_size=999', 'system_settings', { isLast: true }],
  ['GET brands?page_size=25&page=2', 'brands', { count: 3, isLast: true, total: 28 }],
])('paginates the response to %s', async (route, name, expected) => {
  const data = await shop.fetchData(route);
  const pagination = data[`${name}_pagination`];
  // Rows may leave out fields they do not check, because toMatchObject ignores extra ones. The
  // settings rows give no total.
  expect({
    count: data[name].length,
    isLast: pagination.is_last_page,
    total: pagination.total_count,
  }).toMatchObject(expected);
});

// Conditions in one query must all hold, so the second row returns only those of stores 102 and
// 105 that match its filters too. A page size of 1 keeps just the best match of a sorted result.
test.each([
  ['brand', 'meta_brand_eq[]=lanvoy_corner', ['K05', 'K06', 'K07', 'K08']],
  ['several conditions', 'meta_brand_eq[]=lanvoy_home&meta_cuisine_null=true&id=102,105', ['S02', 'S05']],
  [
    'all selected facilities',
    'meta_amenities_exist_all[]=parking&meta_amenities_exist_all[]=wifi&meta_brand_eq=lanvoy_home',
    ['S11'],
  ],
  ['distance, nearest first', 'sort_by=near_me:22.2887:113.941&page_size=1', ['S12']],
  ['delivery address', 'schema_type=delivery&lat=22.2768&long=114.1724&page_size=1', ['K02']],
  [
    'delivery address, and returns no store if the address is too far away',
    'schema_type=delivery&lat=22.2&long=113.9',
    [],
  ],
])('finds stores by %s', async (_, query, expected) => {
  expect(getCodes((await shop.fetchData(`GET stores?${query}`)).stores)).toEqual(expected);
});

test("returns snake-case records in the requested language, with URLs on the request's host", async () => {
  const { stores } = await shop.fetchData('GET stores?id=101', { locale: 'zh-CN' });
  expect(stores[0].name).toBe('Lanvoy 中环');
  expect(stores[0].banner_images[0].versions.mobile_large).toBe(
    `${shop.url}/dev/pictures/store-lanvoy-mobileLarge.png`,
  );
  const { countries } = await shop.fetchData('GET addresses/countries?iso_3166_eq[]=HK&iso_3166_eq[]=JP');
  expect(countries).toMatchObject([
    { labels: { street_line_1: 'Flat, floor and building' }, city_hide: true, zip_required: false },
    { zip_required: true },
  ]);
  const { states } = await shop.fetchData('GET addresses/countries/HK/states_cities_districts');
  // The keys stay in Chinese in every part of this tree, while the name inside is in the requested
  // language.
  expect(states[1].九龍.cities[0].香港.districts[3]).toEqual({ 旺角: { name: 'Mong Kok' } });
});

test('sends English text if the language is neither English nor Chinese', async () => {
  // Adds to the imported array itself, so that the server accepts the locale. It stays in the list
  // for the tests that follow.
  locales.push('fr-FR');
  const options = { locale: 'fr-FR' };
  const { stores } = await shop.fetchData('GET stores?id=101', options);
  expect(stores[0].name).toBe('Lanvoy Central');
  const { body } = await shop.send('GET stores/999', options);
  // An error message must fall back in the same way as a record, so the body has to equal the one
  // sent without a locale.
  expect(body).toEqual((await shop.send('GET stores/999')).body);
});

// The first two rows spell out the full path, because the locale and channel are part of it. The
// last row shows that a cart cannot be found by simply counting up from 1.
test.each([
  ['an unknown locale', 'GET /api/v2/xx-XX/mobile_ecom/stores'],
  ['an unknown channel', 'GET /api/v2/en-HK/mobile_fax/stores'],
  ['an unknown record', 'GET stores/999'],
  ['a guessed cart ID', 'GET carts/1'],
])('returns error code 404 and a message for %s', async (_, route) => {
  const { status, body } = await shop.send(route, { locale: 'zh-HK' });
  expect([status, body.code, body.errors[0].type]).toEqual([404, 404, 'general']);
  expect(body.errors[0].message).not.toBe('');
});

test("allows cross-origin requests with the app's headers", async () => {
  // These are sent in a preflight request, which a browser makes before it allows a page to use
  // custom headers.
  const requestedHeaders =
    'content-type,x-auth-token,x-device-udid,x-app-version,web-app-version,x-request-source';
  const response = await fetch(`${shop.url}/api/v2/en-HK/mobile_ecom/carts`, {
    method: 'OPTIONS',
    headers: { origin: 'http://elsewhere', 'access-control-request-headers': requestedHeaders },
  });
  const allowedHeaders = response.headers.get('access-control-allow-headers')?.toLowerCase().split(', ');
  expect(response.headers.get('access-control-allow-origin')).toBe('*');
  // Collects the headers that are not allowed, so a failure shows which ones are absent.
  expect(requestedHeaders.split(',').filter((header) => !allowedHeaders?.includes(header))).toEqual([]);
});

test('changes a checksum only when its data is edited, and restores the sample data on reset', async () => {
  const fetchChecksums = async () => (await shop.send('GET currencies')).body.cache_checksum;
  const initialChecksums = await fetchChecksums();
  await shop.send('PUT /dev/settings/theme.mobile.config', {
    body: { merge: true, value: { enable_share: false } },
  });
  const changedChecksums = await fetchChecksums();
  // Puts the old settings checksum back into the new result. The two can then be equal only if no
  // other checksum has changed.
  expect({ ...changedChecksums, system_settings_value: initialChecksums.system_settings_value }).toEqual(
    initialChecksums,
  );
  expect(changedChecksums.system_settings_value).not.toBe(initialChecksums.system_settings_value);

  // The store with code S02 has ID 102. Closing it for the day must change the stores checksum as
  // well as its time slots.
  await shop.send('PUT /dev/records/stores/S02', { body: { hours: 'none' } });
  expect((await shop.fetchData('GET stores/102')).store.today_open_time_slots).toEqual([]);
  expect((await fetchChecksums()).stores_value).not.toBe(initialChecksums.stores_value);

  await shop.send('POST /dev/reset', { body: { now: '2031-05-06T23:30:00.000Z' } });
  // This value follows the clock, which the reset has just moved, so it is compared separately
  // from the others.
  const { catalog_updated_at: catalogUpdatedAt, ...otherChecksums } = await fetchChecksums();
  expect({ ...otherChecksums, catalog_updated_at: initialChecksums.catalog_updated_at }).toEqual(
    initialChecksums,
  );
  // Compares down to the minute only, because the clock may have moved on by a moment since the
  // reset.
  expect(new Date(catalogUpdatedAt).toISOString().slice(0, 16)).toBe('2031-05-06T23:30');
});

test('merges settings whether their keys are in snake case or camel case, and replaces lists', async () => {
  const mergeSetting = (value: object) =>
    shop.send('PUT /dev/settings/theme.mobile.config', { body: { merge: true, value } });
  await mergeSetting({ screens: { orderDetail: { rows: ['a', 'b'], hint: true } } });
  // Names the same setting in snake case. The list is replaced, not extended, and hint survives
  // because this request does not mention it.
  await mergeSetting({ screens: { order_detail: { rows: ['c'] } } });
  // The default page holds 40 settings, so a large page size makes sure that the edited one is
  // included.
  const response = await shop.fetchData('GET system_settings?page_size=999');
  expect(JSON.stringify(response)).toContain('{"rows":["c"],"hint":true}');
  await shop.send('POST /dev/reset');
});

test('keeps all stores open around the clock, except for those that are closed in the sample data', async () => {
  // Checks early morning, noon and the last minute of the day, where opening hours that end at
  // midnight could leave a gap.
  for (const now of ['2031-05-06T03:10:00', '2031-05-06T12:00:00', '2031-05-06T23:59:00']) {
    await shop.send('POST /dev/reset', { body: { now } });
    const { stores } = await shop.fetchData('GET stores?page_size=99');
    // The start of a slot belongs to it and the end does not, so two adjoining slots leave no gap
    // between them.
    const closedStores = stores.filter(
      (store: { today_open_time_slots: { start: string; end: string }[] }) =>
        !store.today_open_time_slots.some(
          ({ start, end }) => new Date(start) <= new Date(now) && new Date(now) < new Date(end),
        ),
    );
    expect(getCodes(closedStores)).toEqual(['S12', 'K02', 'K08']);
  }
});

test('returns the maintenance state, app version and errors that are set in the dev switches', async () => {
  await shop.send('PUT /dev/switches', {
    body: {
      maintenance: 'page',
      version: 'forced',
      rules: [
        { path: 'carts/*', code: 21014, times: 1 },
        { path: 'currencies', drop: true, times: 1 },
        { path: 'brands', status: 503, message: 'Too busy', delay: 50 },
      ],
    },
  });
  expect((await shop.send('GET /maintenance.json')).body).toMatchObject({
    maintenance: true,
    maintenancePageUrl: `${shop.url}/dev/web/maintenance`,
  });
  expect((await shop.send('GET /api/helper/check_mobile_version')).body).toMatchObject({
    force_upgrade: true,
  });

  const { cart } = await shop.fetchData('POST carts', { body: { data: { cart: {} } } });
  expect((await shop.send(`GET carts/${cart.id}`)).body.code).toBe(21014);
  expect((await shop.fetchData(`GET carts/${cart.id}`)).cart).toMatchObject({
    is_guest: true,
    cart_line_properties: [],
  });
  // A dropped connection has no status, so the request itself fails. The rule is then used up and
  // the second request works.
  await expect(shop.send('GET currencies')).rejects.toThrow();
  expect((await shop.send('GET currencies')).status).toBe(200);
  // This rule has no limit on its uses. It gives a status but no code, and the body then repeats
  // the status as its code.
  expect(await shop.send('GET brands')).toMatchObject({
    status: 503,
    body: { code: 503, errors: [{ message: 'Too busy' }] },
  });
  expect((await shop.send('PUT /dev/switches', { body: { version: 'older' } })).status).toBe(422);
});

test('serves the exported app, with its index page for unknown paths, but no files outside its folder', async () => {
  const folder = await mkdtemp(join(tmpdir(), 'shop-'));
  // The web root is a subfolder, so that secret.txt lies next to it and can be used to test access
  // outside the root.
  const root = join(folder, 'web');
  await mkdir(root);
  await Promise.all([
    writeFile(join(root, 'index.html'), 'the application'),
    writeFile(join(root, 'main-0123456789abcdef0123.js'), 'code'),
    writeFile(join(folder, 'secret.txt'), 'secret'),
  ]);
  const server = await startShopServer({ port: 0, webRoot: root });
  // The accept header makes a difference: a page request for an unknown path gets the index page,
  // while a request for another kind of file gets a 404.
  const fetchPage = async (path: string, accept = 'text/html') => {
    const response = await fetch(server.url + path, { headers: { accept } });
    return [response.status, await response.text(), response.headers.get('cache-control')];
  };
  try {
    expect(await fetchPage('/')).toEqual([200, 'the application', 'no-cache']);
    expect(await fetchPage('/user/orders/5')).toEqual([200, 'the application', 'no-cache']);
    // A file with a hash in its name may be cached for a year, which is 31,536,000 seconds. The
    // index page is revalidated each time, so it can point to new files.
    expect(await fetchPage('/main-0123456789abcdef0123.js', '*/*')).toEqual([
      200,
      'code',
      'public, max-age=31536000, immutable',
    ]);
    expect((await fetchPage('/missing.png', '*/*'))[0]).toBe(404);
    // The slash is encoded because fetch would resolve a plain /../ before sending the request,
    // and the server would never see it.
    expect((await fetchPage('/..%2fsecret.txt', '*/*'))[0]).toBe(404);
  } finally {
    await server.close();
  }
});

// The host is checked before anything is built, so no server is left to close here.
test('rejects hosts other than localhost', async () => {
  await expect(startShopServer({ port: 0, host: '0.0.0.0' })).rejects.toThrow('this machine only');
});
