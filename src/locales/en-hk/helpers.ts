/**
 * Holds the English texts for network errors, tax labels, language names and units of time.
 * `translationsEnHk` includes this object, so its keys become part of `Translations`. Period keys
 * are case-sensitive: `M` holds months and `m` minutes. Each unit has `zero`, `one` and `other`
 * forms.
 */
export const helpers = {
  handleError: {
    networkFailed: 'Cannot connect to server. Please check your network connection.',
  },
  tax: {
    plusTax: '+TAX',
    inclTax: 'Incl. Tax',
  },
  availableLocales: {
    'en-HK': 'English',
    'zh-CN': '简体中文',
    'zh-HK': '繁體中文',
    'zh-TW': '繁體中文',
  },
  availableLocalesShort: {
    'en-HK': 'Eng',
    'zh-CN': '简体',
    'zh-HK': '繁體',
    'zh-TW': '繁體',
  },
  formatPeriod: {
    periods: {
      y: {
        zero: 'years',
        one: 'year',
        other: 'years',
      },
      M: {
        zero: 'months',
        one: 'month',
        other: 'months',
      },
      d: {
        zero: 'days',
        one: 'day',
        other: 'days',
      },
      h: {
        zero: 'hours',
        one: 'hour',
        other: 'hours',
      },
      m: {
        zero: 'minutes',
        one: 'minute',
        other: 'minutes',
      },
    },
  },
};
