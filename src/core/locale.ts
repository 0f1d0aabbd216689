import type { translationsEnHk } from '@/locales/en-hk';
import { type LocaleTable, requireLocaleFile } from '@/locales/tables';
import { languages } from '@/platform/languages';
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
  /** Returned if the current language lacks the key. Its placeholders are not filled. */
  defaultValue?: string | null;
  /** Fallback keys, tried in order if no other key has a translation. */
  defaults?: readonly { scope: TranslationKey }[];
  /** Selects the plural form. */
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

/** The state of the translations. Keys that `locale` lacks are looked up in `defaultLocale`. */
export const I18n = {
  locale: initialLocale,
  defaultLocale: initialLocale,
  translations: {} as Record<string, LocaleTable>,
};

const listeners = new Set<() => void>();
const notifyListeners = () => {
  for (const listener of listeners) listener();
};

const isNullish = (value: Json) => value === undefined || value === null;

const tablePromises = new Map<string, Promise<void>>();

/**
 * Loads the translations of a locale. They are bundled with the native app, but browsers have to download
 * them.
 */
function loadTable(code: string) {
  const addTable = (table: LocaleTable) => {
    // Keep overrides from the server that arrived before the table.
    I18n.translations[code] = deepMerge(table, I18n.translations[code], isNullish);
    notifyListeners();
  };
  if (!availableLocales.includes(code)) return;
  if (!tablePromises.has(code)) {
    const table = requireLocaleFile(LOCALE_FILES[code] ?? '');
    if (table instanceof Promise) {
      const handleError = (error: unknown) => {
        tablePromises.delete(code);
        logger.error(`Failed to load the translations of ${code}`, error);
      };
      tablePromises.set(code, table.then(addTable).catch(handleError));
    } else {
      tablePromises.set(code, Promise.resolve());
      addTable(table);
    }
  }
  return tablePromises.get(code);
}

function findTranslation(code: string, key: string): string | LocaleTable | undefined {
  let node: string | LocaleTable | undefined = I18n.translations[code];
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

const reportedKeys = new Set<string>();

function getPluralForm(forms: LocaleTable, count: number) {
  return (count === 0 ? forms.zero : count === 1 ? forms.one : undefined) ?? forms.other;
}

/**
 * Returns the translation of `key` in the current language. If `key` is a list, uses the first key that the
 * current language has. Dynamic keys need a default value, or an existing key at the end of the list. Every
 * translation can contain the brand name as `{{appName}}`.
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
    // Warn only once per key, since a list may look it up for each of its rows.
    if (!reportedKeys.has(String(key))) logger.warn(`Missing translation: ${key}`);
    reportedKeys.add(String(key));
    return '';
  }
  if (typeof text !== 'string') return text as unknown as string;
  const getBuiltInValue = (name: string) => (name === 'appName' ? __CONF__.APP_NAME : '');
  return text.replace(/\{\{(\w+)\}\}/g, (_, name: string) => String(values[name] ?? getBuiltInValue(name)));
}

const restored = restoreSavedLocale();

export const Locale = {
  t,
  i18n: I18n,

  getAvailableLocales: () => availableLocales,
  currentLocale: () => I18n.locale,

  /** Whether the current language itself, without fallbacks, has a translation or a group with this key. */
  keyExists: (key: string) => findTranslation(I18n.locale, key) !== undefined,

  /** Returns the locale that the app uses if the customer selects `code`. */
  toAvailableLocale: (code: string) => (availableLocales.includes(code) ? code : I18n.defaultLocale),

  /**
   * Changes the language immediately. Resolves when it is saved and its translations have loaded or failed to
   * load.
   */
  async setLocale(code: string) {
    const previousLocale = I18n.locale;
    const locale = Locale.toAvailableLocale(code);
    I18n.locale = locale;
    languages.remember(code);
    languages.setPageLanguage(locale);
    const tablePromise = loadTable(locale);
    notifyListeners();
    await Promise.all([storage.values.set('LOCALE', code), tablePromise]);
    if (tablePromises.has(locale) || I18n.locale !== locale) return;
    // The download failed, so return to the previous language. The next launch tries the selected one again.
    I18n.locale = previousLocale;
    languages.setPageLanguage(previousLocale);
    notifyListeners();
  },

  getSavedLocale: () => storage.values.get('LOCALE'),

  /** Overrides translations with the server's until the app restarts. */
  addTranslations(override: Json) {
    I18n.translations = deepMerge(I18n.translations, getObjectForCurrentBuild(override), isNullish);
    notifyListeners();
  },

  /**
   * Calls `listener` when translations may have changed: after a language change, a download or an override.
   */
  onChange(listener: () => void) {
    listeners.add(listener);
    return () => listeners.delete(listener);
  },

  /** Resolves when the saved language has been applied. Never rejects. */
  restored,
  /** Resolves when the translations for the first screen have loaded. Never rejects. */
  ready: loadInitialTranslations(),
};

async function restoreSavedLocale() {
  const saved = await storage.values.get('LOCALE').catch(() => null);
  if (saved && availableLocales.includes(saved)) I18n.locale = saved;
  languages.setPageLanguage(I18n.locale);
}

async function loadInitialTranslations() {
  const tablePromise = loadTable(initialLocale);
  await restored;
  await Promise.all([tablePromise, loadTable(I18n.locale)]);
  notifyListeners();
}

/**
 * Returns the locale code for request URLs. Uses `locale` if it is passed, even if it is empty, and the
 * current locale otherwise.
 */
export function getLocaleParam<Code = string>({ locale }: { locale?: Code } = {}): Code | string {
  return mapRealLocaleToKnownLocale(locale === undefined ? Locale.currentLocale() : locale);
}
