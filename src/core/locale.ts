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

type Keys<Group> = {
  [Name in keyof Group & (string | number)]: Group[Name] extends string
    ? `${Name}`
    : `${Name}.${Keys<Group[Name]>}` | (Group[Name] extends { other: string } ? `${Name}` : never);
}[keyof Group & (string | number)];

/** The key of every text, and of every entry with plural forms, that the tables hold. */
export type TranslationKey = Keys<typeof translationsEnHk>;

export interface TextOptions {
  /** Returned unchanged when the current table lacks the key. */
  defaultValue?: string | null;
  /** Further keys, tried in order when there is no text at all. */
  defaults?: readonly { scope: TranslationKey }[];
  /** Chooses the plural form. */
  count?: number | string | null;
  [placeholder: string]: unknown;
}

type RuntimeKeyOptions = TextOptions &
  ({ defaultValue: string } | { defaults: readonly { scope: TranslationKey }[] });

const available = __CONF__.AVAILABLE_LOCALES.split(' ').filter(Boolean);
const startLocale =
  matchDeviceLocale(languages.preferred(), available) ??
  available.find((code) => code === __CONF__.DEFAULT_LOCALE) ??
  available[0]!;

/** The state of the translation engine. Texts missing in `locale` are looked up in `defaultLocale`. */
export const I18n = {
  locale: startLocale,
  defaultLocale: startLocale,
  translations: {} as Record<string, LocaleTable>,
};

const listeners = new Set<() => void>();
const changed = () => {
  for (const listener of listeners) listener();
};

const isNothing = (value: Json) => value === undefined || value === null;

const loads = new Map<string, Promise<void>>();

/** Phones have the table at once; a browser has to download it. */
function loadTable(code: string) {
  const add = (table: LocaleTable) => {
    // Overrides that came before the table stay on top of it.
    I18n.translations[code] = deepMerge(table, I18n.translations[code], isNothing);
    changed();
  };
  if (!available.includes(code)) return;
  if (!loads.has(code)) {
    const table = requireLocaleFile(LOCALE_FILES[code] ?? '');
    if (table instanceof Promise) {
      const failed = (error: unknown) => {
        loads.delete(code);
        logger.error(`The texts of ${code} cannot be loaded`, error);
      };
      loads.set(code, table.then(add).catch(failed));
    } else {
      loads.set(code, Promise.resolve());
      add(table);
    }
  }
  return loads.get(code);
}

function find(code: string, key: string): string | LocaleTable | undefined {
  let node: string | LocaleTable | undefined = I18n.translations[code];
  for (const name of key.split('.')) {
    if (typeof node !== 'object' || !Object.hasOwn(node, name)) return undefined;
    node = node[name];
  }
  return node ?? undefined;
}

function firstOf(keys: readonly string[]) {
  for (const key of keys) {
    const text = find(I18n.locale, key) ?? find(I18n.defaultLocale, key);
    if (text !== undefined) return text;
  }
  return undefined;
}

const reported = new Set<string>();

function pluralForm(forms: LocaleTable, count: number) {
  return (count === 0 ? forms.zero : count === 1 ? forms.one : undefined) ?? forms.other;
}

/**
 * The text of a key in the current language. Given a list, it uses the first key that the current table has.
 * Keys built at run time need a default value, or a known key at the end of the list. Every text may name the brand by
 * `{{appName}}`.
 */
export function t(
  key: TranslationKey | readonly [...string[], TranslationKey],
  options?: TextOptions | null,
): string;
export function t(key: string | readonly string[], options: RuntimeKeyOptions): string;
export function t(key: string | readonly string[], options?: TextOptions | null): string {
  const { defaultValue, defaults = [], ...values } = options ?? {};
  const keys = typeof key === 'string' ? [key] : key;
  let text: ReturnType<typeof find>;
  for (const one of keys) text ??= find(I18n.locale, one);
  if (text === undefined && !isNothing(defaultValue)) return defaultValue!;
  text ??= firstOf([...keys, ...defaults.map(({ scope }) => scope)]);
  if (typeof text === 'object' && !isNothing(values.count)) text = pluralForm(text, Number(values.count));
  if (text === undefined) {
    // Warn once per key, or the rows of a list would repeat it hundreds of times.
    if (!reported.has(String(key))) logger.warn(`No text for ${key}`);
    reported.add(String(key));
    return '';
  }
  if (typeof text !== 'string') return text as unknown as string;
  const brand = (name: string) => (name === 'appName' ? __CONF__.APP_NAME : '');
  return text.replace(/\{\{(\w+)\}\}/g, (_, name: string) => String(values[name] ?? brand(name)));
}

const decided = decide();

export const Locale = {
  t,
  i18n: I18n,

  getAvailableLocales: () => available,
  currentLocale: () => I18n.locale,

  /** Whether the current table, without any fallback, holds a text or a group of this name. */
  keyExists: (key: string) => find(I18n.locale, key) !== undefined,

  /** The locale that is shown when this one is chosen. */
  resolve: (code: string) => (available.includes(code) ? code : I18n.defaultLocale),

  /** Changes the language at once; resolves when the choice is stored and its table has loaded, or has failed to. */
  async setLocale(code: string) {
    const former = I18n.locale;
    const locale = Locale.resolve(code);
    I18n.locale = locale;
    languages.remember(code);
    languages.setPageLanguage(locale);
    const texts = loadTable(locale);
    changed();
    await Promise.all([storage.values.set('LOCALE', code), texts]);
    if (loads.has(locale) || I18n.locale !== locale) return;
    // Without a connection there are no texts yet. The next start shows the chosen language.
    I18n.locale = former;
    languages.setPageLanguage(former);
    changed();
  },

  getSavedLocale: () => storage.values.get('LOCALE'),

  /** Merges the server's texts into the tables, for the rest of the run. */
  addTranslations(override: Json) {
    I18n.translations = deepMerge(I18n.translations, getObjectForCurrentBuild(override), isNothing);
    changed();
  },

  /** Calls back whenever the texts may have changed: another language, a table that arrived, an override. */
  onChange(listener: () => void) {
    listeners.add(listener);
    return () => listeners.delete(listener);
  },

  /** Resolves, and never rejects, once the saved language has been applied. */
  decided,
  /** Resolves, and never rejects, once the start-up language's table has loaded. */
  ready: start(),
};

async function decide() {
  const saved = await storage.values.get('LOCALE').catch(() => null);
  if (saved && available.includes(saved)) I18n.locale = saved;
  languages.setPageLanguage(I18n.locale);
}

async function start() {
  const texts = loadTable(startLocale);
  await decided;
  await Promise.all([texts, loadTable(I18n.locale)]);
  changed();
}

/** The locale code for request URLs: the given one, even when empty, else the current one. */
export function getLocaleParam<Code = string>({ locale }: { locale?: Code } = {}): Code | string {
  return mapRealLocaleToKnownLocale(locale === undefined ? Locale.currentLocale() : locale);
}
