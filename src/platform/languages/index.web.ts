import type { Language, Languages } from './types';

/** The common scripts are listed because `maximize()` is slow at start-up. */
const SCRIPTS: Record<string, string> = {
  en: 'Latn',
  'zh-CN': 'Hans',
  'zh-HK': 'Hant',
  'zh-MO': 'Hant',
  'zh-SG': 'Hans',
  'zh-TW': 'Hant',
};

function describe(languageTag: string): Language | null {
  try {
    const { language, script, region } = new Intl.Locale(languageTag);
    // Browsers name Chinese by region alone, and the region tells which characters are meant.
    const implied = () =>
      SCRIPTS[language] ?? SCRIPTS[`${language}-${region}`] ?? new Intl.Locale(languageTag).maximize().script;
    const scriptCode = script ?? (region && implied());
    return { languageTag, languageCode: language, scriptCode: scriptCode ?? null };
  } catch {
    return null;
  }
}

export const languages: Languages = {
  preferred() {
    const known = [...navigator.languages, navigator.language].flatMap((tag) => describe(tag) ?? []);
    const unique = known.filter(
      (one, index) => known.findIndex((other) => other.languageTag === one.languageTag) === index,
    );
    return unique.length ? unique : [{ languageTag: 'en', languageCode: 'en', scriptCode: null }];
  },
  remember() {},
  setPageLanguage(locale) {
    document.documentElement.lang = locale;
  },
};
