import { mkdir, mkdtemp, writeFile } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { startShopServer } from './server';
import { setupTestServer } from './testing';

const shop = setupTestServer();

const codes = (records: { code: string }[]) => records.map(({ code }) => code);

test.each([
  ['GET stores?page_size=8&page=3', 'stores', { count: 4, isLast: true, total: 20 }],
  ['GET stores?page_size=8&page=9', 'stores', { count: 0, isLast: true, total: 20 }],
  ['GET stores?page_size=8', 'stores', { count: 8, isLast: false, total: 20 }],
  ['GET system_settings', 'system_settings', { count: 40, isLast: false }],
  ['GET system_settings?page_size=999', 'system_settings', { isLast: true }],
  ['GET brands?page_size=25&page=2', 'brands', { count: 3, isLast: true, total: 28 }],
])('%s comes in pages', async (route, name, expected) => {
  const data = await shop.fetchData(route);
  const pages = data[`${name}_pagination`];
  expect({ count: data[name].length, isLast: pages.is_last_page, total: pages.total_count }).toMatchObject(
    expected,
  );
});

test.each([
  ['brand', 'meta_brand_eq[]=lanvoy_corner', ['K05', 'K06', 'K07', 'K08']],
  ['several brands', 'meta_brand_eq[]=lanvoy_home&meta_cuisine_null=true&id=102,105', ['S02', 'S05']],
  [
    'all facilities',
    'meta_amenities_exist_all[]=parking&meta_amenities_exist_all[]=wifi&meta_brand_eq=lanvoy_home',
    ['S11'],
  ],
  ['the nearest first', 'sort_by=near_me:22.2887:113.941&page_size=1', ['S12']],
  ['delivery', 'schema_type=delivery&lat=22.2768&long=114.1724&page_size=1', ['K02']],
  ['delivery too far away', 'schema_type=delivery&lat=22.2&long=113.9', []],
])('finds stores by %s', async (_, query, expected) => {
  expect(codes((await shop.fetchData(`GET stores?${query}`)).stores)).toEqual(expected);
});

test('speaks the asked language, in snake case, with addresses of the asked host', async () => {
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
  expect(states[1].九龍.cities[0].香港.districts[3]).toEqual({ 旺角: { name: 'Mong Kok' } });
});

test.each([
  ['an unknown locale', 'GET /api/v2/fr-FR/mobile_ecom/stores'],
  ['an unknown channel', 'GET /api/v2/en-HK/mobile_fax/stores'],
  ['an unknown record', 'GET stores/999'],
  ["somebody's guess of a cart", 'GET carts/1'],
])('refuses %s with code 404 and a message', async (_, route) => {
  const { status, body } = await shop.send(route, { locale: 'zh-HK' });
  expect([status, body.code, body.errors[0].type]).toEqual([404, 404, 'general']);
  expect(body.errors[0].message).not.toBe('');
});

test('a browser on another address may ask with the application’s headers', async () => {
  const asked = 'content-type,x-auth-token,x-device-udid,x-app-version,web-app-version,x-request-source';
  const response = await fetch(`${shop.url}/api/v2/en-HK/mobile_ecom/carts`, {
    method: 'OPTIONS',
    headers: { origin: 'http://elsewhere', 'access-control-request-headers': asked },
  });
  const allowed = response.headers.get('access-control-allow-headers')?.toLowerCase().split(', ');
  expect(response.headers.get('access-control-allow-origin')).toBe('*');
  expect(asked.split(',').filter((header) => !allowed?.includes(header))).toEqual([]);
});

test('checksums change with a change by hand only, and a reset brings the sample back', async () => {
  const sums = async () => (await shop.send('GET currencies')).body.cache_checksum;
  const before = await sums();
  await shop.send('PUT /dev/settings/theme.mobile.config', {
    body: { merge: true, value: { enable_share: false } },
  });
  const changed = await sums();
  expect({ ...changed, system_settings_value: before.system_settings_value }).toEqual(before);
  expect(changed.system_settings_value).not.toBe(before.system_settings_value);

  await shop.send('PUT /dev/records/stores/S02', { body: { hours: 'none' } });
  expect((await shop.fetchData('GET stores/102')).store.today_open_time_slots).toEqual([]);
  expect((await sums()).stores_value).not.toBe(before.stores_value);

  await shop.send('POST /dev/reset', { body: { now: '2031-05-06T23:30:00.000Z' } });
  const { catalog_updated_at: start, ...sets } = await sums();
  expect({ ...sets, catalog_updated_at: before.catalog_updated_at }).toEqual(before);
  expect(new Date(start).toISOString().slice(0, 16)).toBe('2031-05-06T23:30');
});

test('merges a setting by keys in snake case or camel case, and replaces lists', async () => {
  const merge = (value: object) =>
    shop.send('PUT /dev/settings/theme.mobile.config', { body: { merge: true, value } });
  await merge({ screens: { orderDetail: { rows: ['a', 'b'], hint: true } } });
  await merge({ screens: { order_detail: { rows: ['c'] } } });
  const response = await shop.fetchData('GET system_settings?page_size=999');
  expect(JSON.stringify(response)).toContain('{"rows":["c"],"hint":true}');
  await shop.send('POST /dev/reset');
});

test('a store is open at any hour, unless the sample says that it is closed', async () => {
  for (const now of ['2031-05-06T03:10:00', '2031-05-06T12:00:00', '2031-05-06T23:59:00']) {
    await shop.send('POST /dev/reset', { body: { now } });
    const { stores } = await shop.fetchData('GET stores?page_size=99');
    const closed = stores.filter(
      (store: { today_open_time_slots: { start: string; end: string }[] }) =>
        !store.today_open_time_slots.some(
          ({ start, end }) => new Date(start) <= new Date(now) && new Date(now) < new Date(end),
        ),
    );
    expect(codes(closed)).toEqual(['S12', 'K02', 'K08']);
  }
});

test('switches answer for maintenance, versions and unlucky requests', async () => {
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
  await expect(shop.send('GET currencies')).rejects.toThrow();
  expect((await shop.send('GET currencies')).status).toBe(200);
  expect(await shop.send('GET brands')).toMatchObject({
    status: 503,
    body: { code: 503, errors: [{ message: 'Too busy' }] },
  });
  expect((await shop.send('PUT /dev/switches', { body: { version: 'older' } })).status).toBe(422);
});

test('serves the exported application, its index page for every address inside it, and nothing beside it', async () => {
  const folder = await mkdtemp(join(tmpdir(), 'shop-'));
  const root = join(folder, 'web');
  await mkdir(root);
  await Promise.all([
    writeFile(join(root, 'index.html'), 'the application'),
    writeFile(join(root, 'main-0123456789abcdef0123.js'), 'code'),
    writeFile(join(folder, 'secret.txt'), 'secret'),
  ]);
  const server = await startShopServer({ port: 0, webRoot: root });
  const get = async (path: string, accept = 'text/html') => {
    const response = await fetch(server.url + path, { headers: { accept } });
    return [response.status, await response.text(), response.headers.get('cache-control')];
  };
  try {
    expect(await get('/')).toEqual([200, 'the application', 'no-cache']);
    expect(await get('/user/orders/5')).toEqual([200, 'the application', 'no-cache']);
    expect(await get('/main-0123456789abcdef0123.js', '*/*')).toEqual([
      200,
      'code',
      'public, max-age=31536000, immutable',
    ]);
    expect((await get('/missing.png', '*/*'))[0]).toBe(404);
    expect((await get('/..%2fsecret.txt', '*/*'))[0]).toBe(404);
  } finally {
    await server.close();
  }
});

test('listens on this machine only', async () => {
  await expect(startShopServer({ port: 0, host: '0.0.0.0' })).rejects.toThrow('this machine only');
});
