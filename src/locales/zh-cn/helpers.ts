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
      y: '年',
      M: '个月',
      d: '天',
      h: '小时',
      m: '分钟',
    },
  },
};
