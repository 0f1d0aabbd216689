import { getLocales } from 'expo-localization';
import { Platform, Settings } from 'react-native';
import type { Languages } from './types';

export const languages: Languages = {
  preferred: () =>
    getLocales().map(({ languageTag, languageCode, languageScriptCode }) => ({
      languageTag,
      languageCode: languageCode ?? languageTag.split('-')[0]!,
      scriptCode: languageScriptCode || null,
    })),
  remember(locale) {
    if (Platform.OS === 'ios') Settings.set({ AppleLanguages: [locale] });
  },
  setPageLanguage() {},
};
