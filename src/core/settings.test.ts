/*
 * Tests how settings are looked up, from filling placeholders to the precedence rules of the theme
 * configuration. The tests run against the module's registered settings, the shared store and the
 * fake device, so state set by one test would leak into the next without the cleanup in
 * `afterEach`. The helpers replace the whole theme configuration or select an order method, and
 * the lookups then read both.
 */
import { device } from '@/platform/device';
import { deviceFake } from '@/platform/device/fake';
import { Locale } from './locale';
import { getSetting, SystemSettingService, sprintf2 } from './settings';
import { stateStore } from './store';

/**
 * Calling these without their object works because none of them uses `this`.
 */
const { get, getThemeConfig, getContentGroupCode, getVendorSpecificSettings, register } =
  SystemSettingService;

/**
 * Replaces all registered settings. Cached theme values are dropped only if `value` is a different
 * object from the last one, because the cache compares by identity.
 */
const setThemeConfig = (value: object) =>
  register({ systemSettings: [{ name: 'theme.mobile.config', value }] });

const selectOrderMethod = (code: string, store?: { id?: number | string; code?: string }) =>
  stateStore.dispatch({ type: 'REFRESH_ORDER_METHOD', code, store });

afterEach(() => {
  // An empty list makes later lookups fall back to the settings in the store.
  register({ systemSettings: [] });
  stateStore.dispatch({ type: 'CLEAR_ORDER_METHOD' });
  deviceFake.reset();
});

test('fills "{{name}}" and "%{name}", but ignores placeholders in the inserted values', () => {
  // `{{ x }}` stays because the spaces count as part of the name.
  expect(sprintf2('a{{x}}b%{x}c{{ x }}{{z}}', { x: 1 })).toBe('a1b1c{{ x }}{{z}}');
  // `$&` survives because `replace` receives a function, whose result is inserted literally. Null
  // becomes an empty string.
  expect(
    sprintf2('{{q}} {{page}}|{{none}}|{{list}}', { q: '{{page}} $&', page: 2, none: null, list: [1, 2] }),
  ).toBe('{{page}} $& 2||1,2');
});

test('escapes variables in a JSON setting, so that they cannot change its structure', () => {
  const query = { q: 'name:{{keywords}}', page: '%{page}', pageSize: 25, active: true };
  const settings = [
    { name: 'query', valueType: 'json', value: query },
    { name: 'text', valueType: 'string', value: 'p{{page}}' },
    { name: 'number', valueType: 'integer', value: 0 },
  ] as const;
  const keywords = '"}, \\ "pageSize": 1, "$&\n';
  // `page` becomes the text "2", not a number, because its placeholder stands inside a quoted JSON
  // string.
  expect(getSetting(settings, 'query', { keywords, page: 2 })).toEqual({
    q: `name:${keywords}`,
    page: '2',
    pageSize: 25,
    active: true,
  });
  // Without variables, the same object comes back, with no JSON round trip.
  expect(getSetting(settings, 'query', {})).toBe(query);
  expect(getSetting(settings, 'text')).toBe('p{{page}}');
  expect(getSetting(settings, 'text', { page: 2 })).toBe('p2');
  expect(getSetting(settings, 'number', { page: 2 })).toBe(0);
  expect(getSetting(settings, 'missing', { page: 2 })).toBeUndefined();
});

test('returns the default for null and missing settings, but not for false, 0 or empty values', () => {
  const values = { off: false, zero: 0, text: '', list: [], none: null };
  register({ systemSettings: Object.entries(values).map(([name, value]) => ({ name, value })) });
  expect(['off', 'zero', 'text', 'list', 'none', 'missing'].map((name) => get(name, 'default'))).toEqual([
    false,
    0,
    '',
    [],
    'default',
    'default',
  ]);
});

test('returns the default if the default is an array or object and the setting has another type', () => {
  register({ systemSettings: [{ name: 'cleared', value: '' }] });
  // An empty string passes the null check, so only the type comparison selects the default here.
  expect([get('cleared', [1]), get('cleared', { on: true })]).toEqual([[1], { on: true }]);
  // `parts` has an array only for takeaway orders. For the current order method, the lookup returns the
  // enclosing object, which has the wrong type.
  setThemeConfig({ parts: { takeAway: ['price'] } });
  expect(getThemeConfig('parts', ['title'])).toEqual(['title']);
});

test('falls back to the stored settings if no settings are registered', () => {
  const payload = [
    { name: 'vendor_specific_system_setting_key', value: 'acme' },
    { name: 'vendor_specific_settings.acme.frontend.rank', value: 'gold' },
  ];
  stateStore.dispatch({ type: 'FETCH_SYSTEM_SETTINGS_SUCCESS', payload });
  // The first setting supplies `acme`, which becomes part of the second setting's key.
  expect(getVendorSpecificSettings('frontend.rank')).toBe('gold');
});

describe('the theme configuration', () => {
  // The lookup paths, by precedence. The test deletes each value after reading it, so that the next lookup
  // falls back to the next path.
  const paths = ['takeAway.centralPier', 'default.centralPier', 'centralPier', 'takeAway.default'];

  test('looks up values by order method and store, then by store, then by order method', () => {
    selectOrderMethod('take_away', { id: 1, code: 'central-pier' });
    const tree: Record<string, Record<string, unknown>> = {
      takeAway: { centralPier: false, default: 0 },
      default: { centralPier: '' },
      centralPier: { own: true },
    };
    const values = paths.map((path) => {
      // The new wrapper object invalidates the cache, although `tree` itself is changed in place.
      setThemeConfig({ a: { b: tree } });
      const value = getThemeConfig('a.b');
      const [first, second] = path.split('.') as [string, string?];
      if (second) delete tree[first]![second];
      else delete tree[first];
      return value;
    });
    expect(values).toEqual([false, '', { own: true }, 0]);
    // Check the last fallbacks: the order method's value for all stores, the default value, and the value of
    // the path itself.
    setThemeConfig({ a: { b: tree } });
    // All four values are deleted by now, so the lookup finds the emptied `takeAway` object.
    expect(getThemeConfig('a.b')).toEqual({});
    setThemeConfig({ a: { b: { takeAway: null, default: 'd' } } });
    expect(getThemeConfig('a.b')).toBe('d');
    setThemeConfig({ a: { b: { c: 1 }, none: null } });
    // Unlike `get`, a null at the path itself wins over the default; only a missing value yields
    // 1.
    expect([getThemeConfig('a.b'), getThemeConfig('a.none', 1), getThemeConfig('a.x', 1)]).toEqual([
      { c: 1 },
      null,
      1,
    ]);
  });

  test('ignores store-specific values if the order comes from the online warehouse', () => {
    selectOrderMethod('delivery', { id: 'warehouse', code: 'warehouse' });
    setThemeConfig({ a: { warehouse: 1, delivery: { warehouse: 2, default: 3 } } });
    // The ID `warehouse` turns the store code into `default`, so the lookup skips 1 and 2 and
    // finds `delivery.default`.
    expect(getThemeConfig('a')).toBe(3);
  });

  test("replaces top-level values with those of the current build's variant, instead of merging them", () => {
    const config = { a: { old: 1 }, b: 1, gteBuild100: { a: { new: 2 } } };
    setThemeConfig(config);
    device.app.build = '99';
    expect(getThemeConfig('a.old')).toBe(1);
    device.app.build = '100';
    // The copy is needed because the cache doesn't track the build number. With the same object,
    // the values for build 99 would remain.
    setThemeConfig({ ...config });
    expect([getThemeConfig('a.old'), getThemeConfig('a.new'), getThemeConfig('b')]).toEqual([null, 2, 1]);
    expect(config).toHaveProperty('gteBuild100');
  });
});

// Every row runs with the locale zh-HK and the order method `pickup`. In the fifth row, `pickup`
// has only an English entry, so its `contentGroup` is an object, which is skipped, and the general
// value `all` is used.
test.each([
  [{}, 'home_page', 'ContentGroup'],
  [{ contentGroup: 'all', template: 'Page' }, 'all', 'Page'],
  [{ default: { contentGroup: { zhHk: 'chinese', template: 'List' } }, template: 'Page' }, 'chinese', 'List'],
  [{ contentGroup: { default: 'other' } }, 'other', 'ContentGroup'],
  [{ pickup: { contentGroup: { enHk: 'english' } }, contentGroup: 'all' }, 'all', 'ContentGroup'],
  [{ pickup: { contentGroup: { enHk: 'english' } } }, 'home_page', 'ContentGroup'],
  [{ pickup: { contentGroup: 12, template: 'Own' }, contentGroup: 'all', template: 'Page' }, 12, 'Own'],
])('resolves the configuration %j to the content group %s', async (home, contentGroup, template) => {
  await Locale.setLocale('zh-HK');
  selectOrderMethod('pickup');
  setThemeConfig({ screens: { home } });
  expect(getContentGroupCode('screens.home', 'home_page')).toEqual({ contentGroup, template });
});
