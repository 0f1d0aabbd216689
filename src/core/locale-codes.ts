/** The languages that have texts, with the files of their tables. */
export const LOCALE_FILES: Record<string, string> = {
  'en-HK': 'en-hk',
  'zh-CN': 'zh-cn',
  'zh-HK': 'zh-hk',
  'zh-TW': 'zh-tw',
};

const KNOWN_LOCALES: Record<string, string> = {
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

/** The locale code that the commerce server knows; every other value comes back unchanged. */
export function mapRealLocaleToKnownLocale<Code>(code: Code): Code | string {
  return typeof code === 'string' && Object.hasOwn(KNOWN_LOCALES, code) ? KNOWN_LOCALES[code]! : code;
}

interface DeviceLocale {
  languageTag: string;
  languageCode: string;
  scriptCode: string | null;
}

/** The first of the device's languages that the application offers: by its tag, its script, its language. */
export function matchDeviceLocale(preferred: readonly DeviceLocale[], available: readonly string[]) {
  for (const { languageTag, scriptCode, languageCode } of preferred) {
    const byScript = scriptCode ? mapRealLocaleToKnownLocale(scriptCode) : '';
    const match =
      available.find((code) => code === languageTag) ??
      available.find((code) => code === byScript) ??
      available.find((code) => code.split('-')[0] === languageCode);
    if (match) return match;
  }
  return undefined;
}
