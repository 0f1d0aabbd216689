import type { Language, Languages } from './types';

/** The common ones: a browser that has to look them up takes longer for it than for all else at the start. */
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
  show(locale) {
    document.documentElement.lang = locale;
  },
};
