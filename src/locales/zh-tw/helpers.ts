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
      y: '年',
      M: '個月',
      d: '天',
      h: '小時',
      m: '分鐘',
    },
  },
};
