import type { Language, Languages } from './types';

/**
 * The writing systems of common languages. Looking them up with `Intl.Locale.maximize()` would be too slow on
 * launch.
 */
const SCRIPTS_BY_LANGUAGE: Record<string, string> = {
  en: 'Latn',
  'zh-CN': 'Hans',
  'zh-HK': 'Hant',
  'zh-MO': 'Hant',
  'zh-SG': 'Hans',
  'zh-TW': 'Hant',
};

function parseLanguage(languageTag: string): Language | null {
  try {
    const { language, script, region } = new Intl.Locale(languageTag);
    // Derive a missing script from the region, because browsers often report Chinese without a script, as in
    // "zh-TW".
    const getImpliedScript = () =>
      SCRIPTS_BY_LANGUAGE[language] ??
      SCRIPTS_BY_LANGUAGE[`${language}-${region}`] ??
      new Intl.Locale(languageTag).maximize().script;
    const scriptCode = script ?? (region && getImpliedScript());
    return { languageTag, languageCode: language, scriptCode: scriptCode ?? null };
  } catch {
    return null;
  }
}

export const languages: Languages = {
  preferred() {
    const browserLanguages = [...navigator.languages, navigator.language].flatMap(
      (tag) => parseLanguage(tag) ?? [],
    );
    const uniqueLanguages = browserLanguages.filter(
      (language, index) =>
        browserLanguages.findIndex((other) => other.languageTag === language.languageTag) === index,
    );
    return uniqueLanguages.length
      ? uniqueLanguages
      : [{ languageTag: 'en', languageCode: 'en', scriptCode: null }];
  },
  remember() {},
  setPageLanguage(locale) {
    document.documentElement.lang = locale;
  },
};
