import type { translationsEnHk } from '@/locales/en-hk';
import { type LocaleTable, requireLocaleFile } from '@/locales/tables';
import { languages } from '@/platform/languages';
import { createSignal } from '@/platform/signal';
import { storage } from '@/platform/storage';
import { __CONF__, getObjectForCurrentBuild } from './config';
import { deepMerge } from './json';
import { LOCALE_FILES, mapRealLocaleToKnownLocale, matchDeviceLocale } from './locale-codes';
import { logger } from './logger';
import type { Json } from './records';

export { mapRealLocaleToKnownLocale };

type KeysOf<Group> = {
  [Name in keyof Group & (string | number)]: Group[Name] extends string
    ? `${Name}`
    : `${Name}.${KeysOf<Group[Name]>}` | (Group[Name] extends { other: string } ? `${Name}` : never);
}[keyof Group & (string | number)];

/** The keys of all translations, including those with plural forms. */
export type TranslationKey = KeysOf<typeof translationsEnHk>;

export interface TranslationOptions {
  /** The text to return if the current language lacks the key. Its placeholders are not filled. */
  defaultValue?: string | null;
  /** Fallback keys, tried in order if there is no translation for `key`. */
  defaults?: readonly { scope: TranslationKey }[];
  /** The number that selects the plural form. */
  count?: number | string | null;
  [placeholder: string]: unknown;
}

type DynamicKeyOptions = TranslationOptions &
  ({ defaultValue: string } | { defaults: readonly { scope: TranslationKey }[] });

const availableLocales = __CONF__.AVAILABLE_LOCALES.split(' ').filter(Boolean);
const initialLocale =
  matchDeviceLocale(languages.preferred(), availableLocales) ??
  availableLocales.find((code) => code === __CONF__.DEFAULT_LOCALE) ??
  availableLocales[0]!;

/** The locale and the loaded translations. If `locale` lacks a key, `t` looks it up in `defaultLocale`. */
export const I18n = {
  locale: initialLocale,
  defaultLocale: initialLocale,
  translations: {} as Record<string, LocaleTable>,
};

const changeSignal = createSignal();

const isNullish = (value: Json) => value === undefined || value === null;

const tablePromises = new Map<string, Promise<void>>();

/** Loads a locale's translations. Native apps bundle them, but browsers download them on demand. */
function loadTranslations(locale: string) {
  const addTable = (table: LocaleTable) => {
    // Keep overrides from the server, which may have arrived before the built-in translations.
    I18n.translations[locale] = deepMerge(table, I18n.translations[locale], isNullish);
    changeSignal.notify();
  };
  if (!availableLocales.includes(locale)) return;
  if (!tablePromises.has(locale)) {
    const table = requireLocaleFile(LOCALE_FILES[locale] ?? '');
    if (table instanceof Promise) {
      const handleError = (error: unknown) => {
        tablePromises.delete(locale);
        logger.error(`Failed to load the translations of ${locale}`, error);
      };
      tablePromises.set(locale, table.then(addTable).catch(handleError));
    } else {
      tablePromises.set(locale, Promise.resolve());
      addTable(table);
    }
  }
  return tablePromises.get(locale);
}

function findTranslation(locale: string, key: string): string | LocaleTable | undefined {
  let node: string | LocaleTable | undefined = I18n.translations[locale];
  for (const name of key.split('.')) {
    if (typeof node !== 'object' || !Object.hasOwn(node, name)) return undefined;
    node = node[name];
  }
  return node ?? undefined;
}

function findFirstTranslation(keys: readonly string[]) {
  for (const key of keys) {
    const text = findTranslation(I18n.locale, key) ?? findTranslation(I18n.defaultLocale, key);
    if (text !== undefined) return text;
  }
  return undefined;
}

const reportedMissingKeys = new Set<string>();

function getPluralForm(forms: LocaleTable, count: number) {
  return (count === 0 ? forms.zero : count === 1 ? forms.one : undefined) ?? forms.other;
}

/**
 * Returns the translation of `key` in the current language. If `key` is a list, uses the first key that has a
 * translation. For a key that is built at runtime, pass a default value, or a list that ends with an existing
 * key. In every translation, `{{appName}}` stands for the app name.
 */
export function t(
  key: TranslationKey | readonly [...string[], TranslationKey],
  options?: TranslationOptions | null,
): string;
export function t(key: string | readonly string[], options: DynamicKeyOptions): string;
export function t(key: string | readonly string[], options?: TranslationOptions | null): string {
  const { defaultValue, defaults = [], ...values } = options ?? {};
  const keys = typeof key === 'string' ? [key] : key;
  let text: ReturnType<typeof findTranslation>;
  for (const candidate of keys) text ??= findTranslation(I18n.locale, candidate);
  if (text === undefined && !isNullish(defaultValue)) return defaultValue!;
  text ??= findFirstTranslation([...keys, ...defaults.map(({ scope }) => scope)]);
  if (typeof text === 'object' && !isNullish(values.count)) text = getPluralForm(text, Number(values.count));
  if (text === undefined) {
    // Warn only once per key, since a list may look up the same key for every row.
    if (!reportedMissingKeys.has(String(key))) logger.warn(`Missing translation: ${key}`);
    reportedMissingKeys.add(String(key));
    return '';
  }
  if (typeof text !== 'string') return text as unknown as string;
  const getBuiltInValue = (name: string) => (name === 'appName' ? __CONF__.APP_NAME : '');
  return text.replace(/\{\{(\w+)\}\}/g, (_, name: string) => String(values[name] ?? getBuiltInValue(name)));
}

const restorePromise = restoreSavedLocale();

export const Locale = {
  t,
  i18n: I18n,

  getAvailableLocales: () => availableLocales,
  currentLocale: () => I18n.locale,

  /** Returns whether the current language has a translation or group with this key. Ignores fallbacks. */
  keyExists: (key: string) => findTranslation(I18n.locale, key) !== undefined,

  /** Returns the selected locale if it is available, and `I18n.defaultLocale` otherwise. */
  toAvailableLocale: (selectedLocale: string) =>
    availableLocales.includes(selectedLocale) ? selectedLocale : I18n.defaultLocale,

  /**
   * Switches the language immediately. Resolves when the selection is saved and the translations have loaded
   * or failed to load.
   */
  async setLocale(selectedLocale: string) {
    const previousLocale = I18n.locale;
    const locale = Locale.toAvailableLocale(selectedLocale);
    I18n.locale = locale;
    languages.remember(selectedLocale);
    languages.setPageLanguage(locale);
    const tablePromise = loadTranslations(locale);
    changeSignal.notify();
    await Promise.all([storage.values.set('LOCALE', selectedLocale), tablePromise]);
    if (tablePromises.has(locale) || I18n.locale !== locale) return;
    // The download failed, so restore the previous language. The next launch retries the selected language.
    I18n.locale = previousLocale;
    languages.setPageLanguage(previousLocale);
    changeSignal.notify();
  },

  getSavedLocale: () => storage.values.get('LOCALE'),

  /** Overrides built-in translations with those from the server, until the app restarts. */
  addTranslations(override: Json) {
    I18n.translations = deepMerge(I18n.translations, getObjectForCurrentBuild(override), isNullish);
    changeSignal.notify();
  },

  /**
   * Calls the listener when translations may have changed: after a language change, a download or an override.
   */
  onChange: changeSignal.subscribe,

  /** Resolves when the saved language has been applied. Never rejects. */
  restored: restorePromise,
  /** Resolves when the translations for the first screen have loaded. Never rejects. */
  ready: loadInitialTranslations(),
};

async function restoreSavedLocale() {
  const savedLocale = await storage.values.get('LOCALE').catch(() => null);
  if (savedLocale && availableLocales.includes(savedLocale)) I18n.locale = savedLocale;
  languages.setPageLanguage(I18n.locale);
}

async function loadInitialTranslations() {
  const tablePromise = loadTranslations(initialLocale);
  await restorePromise;
  await Promise.all([tablePromise, loadTranslations(I18n.locale)]);
  changeSignal.notify();
}

/**
 * Returns the locale code for request URLs. Uses `locale` if it is passed, even if it is empty. Otherwise,
 * uses the current locale.
 */
export function getLocaleParam<Code = string>({ locale }: { locale?: Code } = {}): Code | string {
  return mapRealLocaleToKnownLocale(locale === undefined ? Locale.currentLocale() : locale);
}
