import type { Language, Languages } from './types';

const initial: Language[] = [{ languageTag: 'en-HK', languageCode: 'en', scriptCode: 'Latn' }];

export const languagesFake = {
  /** What the person prefers. */
  preferred: initial,
  remembered: [] as string[],
  shown: '',
  reset() {
    languagesFake.preferred = initial;
    languagesFake.remembered = [];
    languagesFake.shown = '';
  },
};

export const languages: Languages = {
  preferred: () => languagesFake.preferred,
  remember: (locale) => languagesFake.remembered.push(locale),
  setPageLanguage(locale) {
    languagesFake.shown = locale;
  },
};
