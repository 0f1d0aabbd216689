/** The supported locales, with the names of their translation files. */
export const LOCALE_FILES: Record<string, string> = {
  'en-HK': 'en-hk',
  'zh-CN': 'zh-cn',
  'zh-HK': 'zh-hk',
  'zh-TW': 'zh-tw',
};

const LOCALE_ALIASES: Record<string, string> = {
  en: 'en-HK',
  Hans: 'zh-CN',
  Hant: 'zh-HK',
  'wuu-Hans-HK': 'zh-CN',
  'yue-Hant-HK': 'zh-HK',
  'zh-Hant': 'zh-HK',
  'zh-Hant-HK': 'zh-HK',
  'zh-Hans': 'zh-CN',
  'zh-Hans-HK': 'zh-CN',
};

/** Converts a device locale to the server's locale code. Returns other values unchanged. */
export function mapRealLocaleToKnownLocale<Code>(code: Code): Code | string {
  return typeof code === 'string' && Object.hasOwn(LOCALE_ALIASES, code) ? LOCALE_ALIASES[code]! : code;
}

interface DeviceLocale {
  languageTag: string;
  languageCode: string;
  scriptCode: string | null;
}

/**
 * Returns the available locale that matches the customer's preferred languages, or undefined if none matches.
 * For each language, compares the language tag first, then the script, then the language code.
 */
export function matchDeviceLocale(
  preferredLocales: readonly DeviceLocale[],
  availableLocales: readonly string[],
) {
  for (const { languageTag, scriptCode, languageCode } of preferredLocales) {
    const scriptLocale = scriptCode ? mapRealLocaleToKnownLocale(scriptCode) : '';
    const matchingLocale =
      availableLocales.find((code) => code === languageTag) ??
      availableLocales.find((code) => code === scriptLocale) ??
      availableLocales.find((code) => code.split('-')[0] === languageCode);
    if (matchingLocale) return matchingLocale;
  }
  return undefined;
}
