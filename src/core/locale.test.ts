import type { Language } from '@/platform/languages/types';
import { type TranslationKey, t as typedT } from './locale';

const language = (languageTag: string, scriptCode: string | null = null): Language => ({
  languageTag,
  languageCode: languageTag.split('-')[0]!,
  scriptCode,
});

/** Loads the translation module as on a device with these languages. */
async function start(preferred: Language[] = [language('en-HK')], saved?: string) {
  jest.resetModules();
  const { languagesFake } =
    require('@/platform/languages/fake') as typeof import('@/platform/languages/fake');
  const { storage } = require('@/platform/storage') as typeof import('@/platform/storage');
  languagesFake.preferred = preferred;
  if (saved) await storage.values.set('LOCALE', saved);
  const engine = require('./locale') as typeof import('./locale');
  await engine.Locale.ready;
  return { ...engine, storage, languagesFake };
}

test.each([
  ['en-HK', [language('fr-FR'), language('zh-Hant-TW', 'Hant')], 'zh-HK'],
  ['a region without a table', [language('en-US')], 'en-HK'],
  ['Chinese without a script', [language('zh')], 'zh-HK'],
  ['simplified Chinese', [language('zh-Hans-CN', 'Hans'), language('en-HK')], 'zh-CN'],
  ['an exact tag', [language('zh-CN', 'Hant')], 'zh-CN'],
  ['nothing that is offered', [language('fr-FR')], 'en-HK'],
])('the start locale on a device with %s', async (_, preferred, expected) => {
  const { Locale } = await start(preferred);
  expect(Locale.currentLocale()).toBe(expected);
});

test('a build without the usual languages starts in its own', async () => {
  jest.replaceProperty(process, 'env', { ...process.env, EXPO_PUBLIC_AVAILABLE_LOCALES: 'zh-TW zh-CN' });
  const { Locale, t } = await start([language('en-HK')]);
  expect([Locale.currentLocale(), t('ui.alert.cancel')]).toEqual(['zh-TW', '取消']);
  jest.restoreAllMocks();
});

test('texts name the brand of the build', async () => {
  jest.replaceProperty(process, 'env', { ...process.env, EXPO_PUBLIC_APP_NAME: 'Tea & 茶' });
  const { t } = await start();
  expect(t('screens.referral.shareCode.shareMessage', { code: 'M0001' })).toMatch(/Tea & 茶 .*M0001/);
  jest.restoreAllMocks();
});

test('the saved language is back before anything is drawn', async () => {
  const { Locale, t } = await start([language('en-HK')], 'zh-HK');
  expect([Locale.currentLocale(), t('ui.alert.cancel')]).toEqual(['zh-HK', '取消']);
});

describe('texts', () => {
  const tables = {
    'en-HK': {
      both: 'Both {{name}}',
      onlyStart: 'Start {{name}}',
      plural: { zero: 'None', one: 'One', other: '{{count}} of {{name}}' },
      short: { other: '{{count}}' },
    },
    'zh-HK': { both: '兩 {{name}}', none: null, group: { text: '組' } },
  };
  const run = async () => {
    const { Locale } = await start();
    Locale.addTranslations({ 'en-HK': { x: tables['en-HK'] }, 'zh-HK': { x: tables['zh-HK'] } });
    await Locale.setLocale('zh-HK');
    // The keys of this test are in no built-in table.
    return Locale.t as (key: string | string[], options?: object | null) => unknown;
  };

  test.each<[string | string[], object | null | undefined, unknown]>([
    ['x.both', { name: 'A', defaultValue: 'D' }, '兩 A'],
    ['x.both', { name: "$& $' {{count}}", count: 1 }, "兩 $& $' {{count}}"],
    ['x.both', null, '兩 '],
    ['x.onlyStart', { name: 'A' }, 'Start A'],
    ['x.onlyStart', { name: 'A', defaultValue: 'D {{name}}' }, 'D {{name}}'],
    ['x.onlyStart', { defaultValue: '' }, ''],
    [['x.onlyStart', 'x.none', 'x.both'], { name: 'A' }, '兩 A'],
    [['x.onlyStart', 'x.none'], { defaultValue: 'D' }, 'D'],
    [['x.none', 'x.onlyStart'], { name: 'A' }, 'Start A'],
    [['x.none'], { defaults: [{ scope: 'x.missing' }, { scope: 'x.onlyStart' }], name: 'A' }, 'Start A'],
    ['x.plural', { count: 0 }, 'None'],
    ['x.plural', { count: 1 }, 'One'],
    ['x.plural', { count: 5, name: 'A' }, '5 of A'],
    ['x.short', { count: 0 }, '0'],
    ['x.group', undefined, { text: '組' }],
  ])('%j with %j', async (key, options, expected) => {
    expect((await run())(key, options)).toEqual(expected);
  });

  test('a key that no table holds gives nothing and a warning', async () => {
    const warned = jest.spyOn(console, 'warn').mockImplementation();
    expect((await run())('x.constructor')).toBe('');
    expect(warned).toHaveBeenCalledWith(expect.stringContaining('x.constructor'));
  });
});

test('texts from the server stay, and reach nothing but texts', async () => {
  const { Locale, t } = await start();
  Locale.addTranslations({ 'en-HK': { ui: { alert: { ok: 'Fine' } } } });
  Locale.addTranslations(
    JSON.parse('{"en-HK": {"__proto__": {"a": 1}, "constructor": {"prototype": {"a": 1}}}}'),
  );
  Locale.addTranslations(undefined);
  expect(t('ui.alert.ok')).toBe('Fine');
  expect(t('ui.alert.cancel')).toBe('Cancel');
  expect(({} as { a?: number }).a).toBeUndefined();
});

test('a language that is not offered makes the start language current, and is stored', async () => {
  const { Locale, languagesFake } = await start([language('zh-HK')]);
  await Locale.setLocale('en-HK');
  await Locale.setLocale('fr');
  expect(Locale.currentLocale()).toBe('zh-HK');
  expect(await Locale.getSavedLocale()).toBe('fr');
  expect(languagesFake.remembered).toEqual(['en-HK', 'fr']);
});

test('the locale for the server', async () => {
  const { getLocaleParam } = await start();
  expect(getLocaleParam()).toBe('en-HK');
  expect(getLocaleParam({ locale: 'zh-Hant-HK' })).toBe('zh-HK');
  expect([getLocaleParam({ locale: '' }), getLocaleParam({ locale: null })]).toEqual(['', null]);
  expect(getLocaleParam({ locale: undefined })).toBe('en-HK');
});

test('keys are typed', () => {
  const key: TranslationKey = 'ui.alert.ok';
  const code: string = 'any';
  const calls = [
    () => typedT(key),
    () => typedT('screens.cart.subtotalWithQty', { count: 2 }),
    () => typedT([`ui.alert.${code}`, 'ui.alert.ok']),
    () => typedT(`ui.alert.${code}`, { defaultValue: '' }),
    // @ts-expect-error no table holds it
    () => typedT('ui.alert.okay'),
    // @ts-expect-error a group is no text
    () => typedT('ui.alert'),
    // @ts-expect-error a key made at run time needs a default
    () => typedT(`ui.alert.${code}`),
  ];
  expect(calls).toHaveLength(7);
});
