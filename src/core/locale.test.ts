/*
 * Checks how the locale module picks a language, looks up translations and names the locale for
 * the server. The module chooses its locale and starts loading while it is evaluated, so
 * `loadLocaleModule` prepares the device languages and storage first, then requires a fresh copy
 * and waits for `Locale.ready`. Tests must use the functions it returns, because the statically
 * imported `t` belongs to another instance and serves only the type checks.
 */
import type { Language } from '@/platform/languages/types';
import { type TranslationKey, t as typedT } from './locale';

/**
 * The script is not derived from the tag, so a case can make the two disagree, such as "zh-CN"
 * with "Hant".
 */
const createLanguage = (languageTag: string, scriptCode: string | null = null): Language => ({
  languageTag,
  languageCode: languageTag.split('-')[0]!,
  scriptCode,
});

/** Reloads the locale module on a device with the given preferred languages. */
async function loadLocaleModule(
  preferredLanguages: Language[] = [createLanguage('en-HK')],
  savedLocale?: string,
) {
  // Clears the module cache, so that state from an earlier test does not leak in. The fake and the
  // storage are required after this, because the new locale module must share their instances.
  jest.resetModules();
  const { languagesFake } =
    require('@/platform/languages/fake') as typeof import('@/platform/languages/fake');
  const { storage } = require('@/platform/storage') as typeof import('@/platform/storage');
  languagesFake.preferred = preferredLanguages;
  // This must come before the locale module is required, which reads the saved locale as soon as
  // it is evaluated.
  if (savedLocale) await storage.values.set('LOCALE', savedLocale);
  const localeModule = require('./locale') as typeof import('./locale');
  await localeModule.Locale.ready;
  return { ...localeModule, storage, languagesFake };
}

// For "zh-Hant-TW", no available code equals the tag, so the script "Hant" is mapped to "zh-HK".
// "en-US" has no script and matches "en-HK" by its language code "en".
test.each([
  [
    'selects the first device language that is available',
    [createLanguage('fr-FR'), createLanguage('zh-Hant-TW', 'Hant')],
    'zh-HK',
  ],
  [
    'selects another region of the same language if the exact locale is not available',
    [createLanguage('en-US')],
    'en-HK',
  ],
  [
    'selects the first available Chinese locale if the device language has no script',
    [createLanguage('zh')],
    'zh-HK',
  ],
  [
    'selects simplified Chinese if the device language has the simplified script',
    [createLanguage('zh-Hans-CN', 'Hans'), createLanguage('en-HK')],
    'zh-CN',
  ],
  [
    'prefers a locale with the same language tag over a locale with the same script',
    [createLanguage('zh-CN', 'Hant')],
    'zh-CN',
  ],
  ['falls back to the default locale if no device language is available', [createLanguage('fr-FR')], 'en-HK'],
])('%s', async (_title, preferred, expected) => {
  const { Locale } = await loadLocaleModule(preferred);
  expect(Locale.currentLocale()).toBe(expected);
});

test('uses the first available locale if the default locale is not available', async () => {
  // The list is read while the module is evaluated, so it must be replaced before loading. Neither
  // the device language nor the default is in it, which leaves its first entry, "zh-TW".
  jest.replaceProperty(process, 'env', { ...process.env, EXPO_PUBLIC_AVAILABLE_LOCALES: 'zh-TW zh-CN' });
  const { Locale, t } = await loadLocaleModule([createLanguage('en-HK')]);
  expect([Locale.currentLocale(), t('ui.alert.cancel')]).toEqual(['zh-TW', '取消']);
  jest.restoreAllMocks();
});

test('inserts the configured app name into translations', async () => {
  jest.replaceProperty(process, 'env', { ...process.env, EXPO_PUBLIC_APP_NAME: 'Tea & 茶' });
  const { t } = await loadLocaleModule();
  expect(t('screens.referral.shareCode.shareMessage', { code: 'M0001' })).toMatch(/Tea & 茶 .*M0001/);
  jest.restoreAllMocks();
});

test('restores the saved language on launch', async () => {
  // The device language still decides `defaultLocale`, but the saved one replaces `I18n.locale`
  // before `ready` resolves.
  const { Locale, t } = await loadLocaleModule([createLanguage('en-HK')], 'zh-HK');
  expect([Locale.currentLocale(), t('ui.alert.cancel')]).toEqual(['zh-HK', '取消']);
});

describe('translations', () => {
  // "en-HK" becomes the fallback language and "zh-HK" the current one. `onlyStart` exists only in
  // the fallback, and the null in `none` counts as missing.
  const tables = {
    'en-HK': {
      both: 'Both {{name}}',
      onlyStart: 'Start {{name}}',
      plural: { zero: 'None', one: 'One', other: '{{count}} of {{name}}' },
      short: { other: '{{count}}' },
    },
    'zh-HK': { both: '兩 {{name}}', none: null, group: { text: '組' } },
  };
  const setupTranslate = async () => {
    const { Locale } = await loadLocaleModule();
    // The Chinese overrides arrive before the built-in Chinese table, which `setLocale` then
    // merges beneath them.
    Locale.addTranslations({ 'en-HK': { x: tables['en-HK'] }, 'zh-HK': { x: tables['zh-HK'] } });
    await Locale.setLocale('zh-HK');
    // Cast `t`, since its type accepts only the keys of built-in translations.
    return Locale.t as (key: string | string[], options?: object | null) => unknown;
  };

  // The current language is tried for every key in the list first, so "x.both" wins over the
  // earlier "x.onlyStart". A default value, even an empty one, comes next and beats the fallback
  // language, with its placeholders unfilled. Inserted values are literal: "$&" has no special
  // meaning and "{{count}}" is not filled again. A count of 0 uses `other` if there is no `zero`
  // form.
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
  ])('translates %j with the options %j to %j', async (key, options, expected) => {
    expect((await setupTranslate())(key, options)).toEqual(expected);
  });

  test('returns an empty string and logs a warning if a translation is missing', async () => {
    const consoleWarn = jest.spyOn(console, 'warn').mockImplementation();
    // The lookup accepts only own properties, so the inherited `constructor` of the table is not
    // mistaken for a translation.
    expect((await setupTranslate())('x.constructor')).toBe('');
    expect(consoleWarn).toHaveBeenCalledWith(expect.stringContaining('x.constructor'));
  });
});

test('merges translations from the server without polluting `Object.prototype`', async () => {
  const { Locale, t } = await loadLocaleModule();
  Locale.addTranslations({ 'en-HK': { ui: { alert: { ok: 'Fine' } } } });
  // In an object literal, `__proto__` would set the prototype. `JSON.parse` makes it an ordinary
  // key that a merge can encounter.
  Locale.addTranslations(
    JSON.parse('{"en-HK": {"__proto__": {"a": 1}, "constructor": {"prototype": {"a": 1}}}}'),
  );
  Locale.addTranslations(undefined);
  expect(t('ui.alert.ok')).toBe('Fine');
  expect(t('ui.alert.cancel')).toBe('Cancel');
  expect(({} as { a?: number }).a).toBeUndefined();
});

test('falls back to the initial locale if the selected locale is not available, but saves the selection', async () => {
  const { Locale, languagesFake } = await loadLocaleModule([createLanguage('zh-HK')]);
  // Moves away from the initial locale first, to show that "fr" falls back to "zh-HK" and not to
  // the previous language.
  await Locale.setLocale('en-HK');
  await Locale.setLocale('fr');
  expect(Locale.currentLocale()).toBe('zh-HK');
  expect(await Locale.getSavedLocale()).toBe('fr');
  expect(languagesFake.rememberedLocales).toEqual(['en-HK', 'fr']);
});

test('returns the locale code that the server expects', async () => {
  const { getLocaleParam } = await loadLocaleModule();
  expect(getLocaleParam()).toBe('en-HK');
  expect(getLocaleParam({ locale: 'zh-Hant-HK' })).toBe('zh-HK');
  // Only undefined selects the current locale. An empty string and null are passed through.
  expect([getLocaleParam({ locale: '' }), getLocaleParam({ locale: null })]).toEqual(['', null]);
  expect(getLocaleParam({ locale: undefined })).toBe('en-HK');
});

test('accepts only existing translation keys at compile time', () => {
  const key: TranslationKey = 'ui.alert.ok';
  // The `string` annotation stops the compiler from narrowing this to a literal, so keys built
  // from it count as dynamic.
  const code: string = 'any';
  const calls = [
    () => typedT(key),
    () => typedT('screens.cart.subtotalWithQty', { count: 2 }),
    () => typedT([`ui.alert.${code}`, 'ui.alert.ok']),
    () => typedT(`ui.alert.${code}`, { defaultValue: '' }),
    // @ts-expect-error This key does not exist.
    () => typedT('ui.alert.okay'),
    // @ts-expect-error This key is a group, not a string.
    () => typedT('ui.alert'),
    // @ts-expect-error A dynamic key needs a default value.
    () => typedT(`ui.alert.${code}`),
  ];
  expect(calls).toHaveLength(7);
});
