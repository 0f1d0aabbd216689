export const helpers = {
  handleError: {
    networkFailed: '無法連線到伺服器，請檢查您的網路連線。',
  },
  tax: {
    plusTax: '+ 稅',
    inclTax: '含稅',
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
        zero: '個月',
        one: '個月',
        other: '個月',
      },
      d: {
        zero: '天',
        one: '天',
        other: '天',
      },
      h: {
        zero: '小時',
        one: '小時',
        other: '小時',
      },
      m: {
        zero: '分鐘',
        one: '分鐘',
        other: '分鐘',
      },
    },
  },
};
