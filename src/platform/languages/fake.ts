import type { Language, Languages } from './types';

const initialLanguages: Language[] = [{ languageTag: 'en-HK', languageCode: 'en', scriptCode: 'Latn' }];

export const languagesFake = {
  /** The customer's preferred languages. */
  preferred: initialLanguages,
  rememberedLocales: [] as string[],
  pageLocale: '',
  reset() {
    languagesFake.preferred = initialLanguages;
    languagesFake.rememberedLocales = [];
    languagesFake.pageLocale = '';
  },
};

export const languages: Languages = {
  preferred: () => languagesFake.preferred,
  remember: (locale) => languagesFake.rememberedLocales.push(locale),
  setPageLanguage(locale) {
    languagesFake.pageLocale = locale;
  },
};
