/**
 * Simplified Chinese texts for connection errors, tax notes, language names and units of time.
 * Languages are named in their own script, so that people can find theirs whatever language is
 * active. The unit keys differ by case: M is months and m is minutes. Chinese does not inflect for
 * number, yet each unit repeats its text under zero, one and other, because the table tests demand
 * all three forms wherever other exists.
 */
export const helpers = {
  handleError: {
    networkFailed: '无法连接服务器，请检查您的网络连接。',
  },
  tax: {
    plusTax: '+ 税',
    inclTax: '含税',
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
        zero: '年',
        one: '年',
        other: '年',
      },
      M: {
        zero: '个月',
        one: '个月',
        other: '个月',
      },
      d: {
        zero: '天',
        one: '天',
        other: '天',
      },
      h: {
        zero: '小时',
        one: '小时',
        other: '小时',
      },
      m: {
        zero: '分钟',
        one: '分钟',
        other: '分钟',
      },
    },
  },
};
