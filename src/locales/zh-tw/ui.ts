export const ui = {
  moment: {
    arraySplitChar: '|',
    months: '一月|二月|三月|四月|五月|六月|七月|八月|九月|十月|十一月|十二月',
    monthsShort: '1月|2月|3月|4月|5月|6月|7月|8月|9月|10月|11月|12月',
    weekdays: '星期日|星期一|星期二|星期三|星期四|星期五|星期六',
    weekdaysShort: '週日|週一|週二|週三|週四|週五|週六',
    weekdaysMin: '日|一|二|三|四|五|六',
    longDateFormat: {
      LT: 'A h:mm',
      LTS: 'HH:mm:ss',
      L: 'DD.MM.YYYY',
      LL: 'YYYY年M月D日',
      LLL: 'YYYY年M月D日 HH:mm',
      LLLL: 'YYYY年M月D日dddd HH:mm',
      l: 'YYYY年M月D日',
      ll: 'YYYY年M月D日',
      lll: 'YYYY年M月D日 HH:mm',
      llll: 'YYYY年M月D日dddd HH:mm',
    },
    meridiem: {
      am: '上午',
      pm: '下午',
    },
    calendar: {
      sameDay: '[今天] LT',
      nextDay: '[明天] LT',
      nextWeek: '[下]dddd LT',
      lastDay: '[昨天] LT',
      lastWeek: '[上]dddd LT',
      sameElse: 'L',
    },
    relativeTime: {
      future: '%s內',
      past: '%s前',
      s: '幾秒',
      ss: '%d 秒',
      m: '1 分鐘',
      mm: '%d 分鐘',
      h: '1 小時',
      hh: '%d 小時',
      d: '1 天',
      dd: '%d 天',
      M: '1 個月',
      MM: '%d 個月',
      y: '1 年',
      yy: '%d 年',
    },
  },
  addToCartButton: {
    text: '加入購物車',
  },
  bottomTabBar: {
    label: {
      account: '帳號',
      cart: '購物車',
      coupons: '優惠',
      discover: '探索',
      home: '首頁',
      memberQrcode: '會員碼',
      news: '最新消息',
      notifications: '通知',
      orders: '訂單',
      scan: '掃描',
      shop: '商店',
      stores: '門市',
    },
  },
  contentGroup: {
    productGroup: {
      more: '查看全部',
    },
    couponList: {
      more: '查看全部',
      emptyScreen: {
        title: '目前沒有優惠券',
        button: '去逛逛',
        subtitle: '看看有哪些優惠可以兌換',
      },
    },
    reservationList: {
      more: '查看全部',
      emptyScreen: {
        title: '目前沒有訂位',
        button: '訂位',
        subtitle: '選擇門市，馬上預訂座位',
      },
    },
  },
  filterButton: {
    text: '篩選',
  },
  filterSortBy: {
    text: '排序',
  },
  readMoreButton: {
    text: '查看更多',
  },
  sizeGuideButton: {
    text: '尺寸指南',
  },
  customLabel: {
    soldOut: '已售完',
  },
  deliveryAddressText: {
    default: {
      delivery: '預設收件地址',
      billing: '預設帳單地址',
    },
  },
  footerView: {
    title: '繼續',
  },
  membershipCard: {
    showQrCode: '顯示會員 QR 碼',
    expiryDate: '有效期限：{{date}}',
    greetingHtml: '<p><b>{{userName}}</b>，您好</p>',
  },
  networkConnectionError: {
    title: '沒有網路連線',
    subtitle: '請檢查網路連線，然後再試一次',
    button: '重試',
  },
  sizePicker: {
    selectSize: '選擇尺寸',
  },
  selectorDialog: {
    clear: '清除',
  },
  shipmentProgressBar: {
    takeHome: {
      cancelled: {
        step1: '已取消',
      },
      received: {
        step1: '已完成',
      },
    },
    pickup: {
      cancelled: {
        step1: '已收到訂單',
        step2: '準備中',
        step3: '已取消',
      },
      pending: {
        step1: '已收到訂單',
        step2: '準備中',
        step3: '可領取',
      },
      packCompleted: {
        step1: '已收到訂單',
        step2: '已備妥',
        step3: '可領取',
      },
      readyToReceive: {
        step1: '已收到訂單',
        step2: '已備妥',
        step3: '可領取',
      },
      received: {
        step1: '已收到訂單',
        step2: '已備妥',
        step3: '已完成',
      },
      waitingForApproval: {
        step1: '等待確認',
        step2: '準備中',
        step3: '可領取',
      },
    },
    ship: {
      cancelled: {
        step1: '已收到訂單',
        step2: '準備中',
        step3: '已取消',
      },
      pending: {
        step1: '已收到訂單',
        step2: '準備中',
        step3: '已送達',
      },
      packCompleted: {
        step1: '已收到訂單',
        step2: '已備妥',
        step3: '已送達',
      },
      readyToShip: {
        step1: '已收到訂單',
        step2: '已備妥',
        step3: '已送達',
      },
      shipped: {
        step1: '已收到訂單',
        step2: '已出貨',
        step3: '已送達',
      },
      delivered: {
        step1: '已收到訂單',
        step2: '已出貨',
        step3: '已送達',
      },
      received: {
        step1: '已收到訂單',
        step2: '已出貨',
        step3: '已完成',
      },
      waitingForApproval: {
        step1: '等待確認',
        step2: '準備中',
        step3: '已送達',
      },
    },
  },
  searchBar: {
    cancel: '取消',
  },
  shipmentStatusLabel: {
    readyToReceive: '可領取',
    pending: '準備中',
  },
  returnOrderSheet: {
    modal: {
      title: '退貨',
      followStep: '請依照以下步驟退貨：',
      step1: '填寫退貨申請',
      step2: '取得退貨編號',
      step3: '將未使用的商品包裝好',
      step41: '退回倉庫',
      step42: '退回門市',
      or: '或：',
    },
    returnTo: {
      warehouse: {
        title: '退回倉庫：',
      },
      store: {
        title: '退回門市：',
      },
    },
    button: {
      close: '關閉',
    },
  },
  qrcodeSheet: {
    done: '完成',
    noQr: {
      message: '目前無法顯示您的 QR Code，請稍後再試。',
      buttons: {
        done: '確定',
      },
    },
    showQr: {
      buttons: {
        done: '完成',
      },
    },
  },
  profileTab: {
    qrcodePhonePresence: '請於門市出示此 QR Code',
    signInOrLoginHere: '點此註冊或登入',
    menu: {
      userProfileLoading: '正在載入您的資料…',
    },
    memberQrcode: {
      title: '會員碼',
      message: '出示會員碼，累積點數',
    },
    telephone: {
      title: '電話',
    },
  },
  orderTotalDetail: {
    payment: {
      title: '付款明細',
    },
    priceSummary: {
      delivery: '運費',
      deliveryFee: '運費',
      discount: '折扣',
      serviceCharge: '服務費',
      subtotal: '小計',
      total: '總計',
      payWith: '付款方式：{{name}}',
      paymentType: {
        cash: '現金',
      },
      voucher: '禮券',
      points: '點數',
    },
    paymentInfo: {
      status: '付款狀態',
      method: '付款方式',
      provider: {
        provider: {
          adyen: '信用卡',
          alipay: '支付寶',
          bank: '銀行',
          bbpos: 'BBPOS',
          braintree: '信用卡',
          braintreePaypal: 'PayPal',
          cardDemo: '信用卡（測試）',
          cash: '現金',
          cheque: '支票',
          cod: '貨到付款',
          creditCard: '信用卡',
          cybersource: '信用卡',
          digibyte: 'DigiByte',
          gmoCard: '信用卡',
          gmoLink: '信用卡',
          litepaid: 'Litepaid',
          manual: '人工處理',
          mollie: 'Mollie',
          pay2go: '藍新金流',
          qfpay: 'QFPay',
          qfpayOverseas: 'QFPay',
          qpos: 'Qpos',
          wechat: '微信支付',
        },
      },
    },
  },
  incompleteUserProfileModal: {
    title: '抱歉',
    html: '',
    text: '您的個人資料尚未填寫完整，請先更新。',
    buttons: {
      editProfile: '編輯個人資料',
      cancel: '取消',
    },
  },
  alert: {
    barcodeManager: {
      undefined: '此裝置不支援條碼掃描。',
    },
    turnOnBluetooth: '請開啟藍牙。',
    close: '關閉',
    cancel: '取消',
    continue: '繼續',
    next: '下一步',
    dismiss: '關閉',
    confirm: '確認',
    sorry: '抱歉',
    no: '否',
    viewCart: '查看購物車',
    yes: '是',
    upgrade: '更新',
    confirmRemoveFavorite: '要從收藏中移除這項商品嗎？',
    pleaseLogin: '請先登入。',
    itemAddedToCart: '已加入購物車。',
    confirmKioskItemMoveToCart: '確定要將這些商品加入購物車嗎？',
    ok: '確定',
    retry: '重試',
    detectLocationServices: '請開啟定位服務，以尋找附近的門市。',
    getUuid: '無法識別此裝置，請再試一次。',
    connectionError: '連線錯誤，請再試一次。',
    defaultError: '系統發生問題，如需協助，請撥打客服專線。',
    generalError: '系統發生問題，如需協助，請撥打客服專線。（{{code}}）',
    unknownError: '發生問題，請稍後再試。',
    emptyCart: '購物車內沒有商品。',
    passwordNotMatch: '兩次輸入的密碼不一致。',
    home: '首頁',
    customise: {
      withItemTitle: '客製化選項',
      withItem: '要為這項商品選擇客製化選項嗎？',
    },
    isRequired: '請填寫{{field}}',
    wechat: {
      notInstalled: '此裝置尚未安裝微信。',
    },
    goToSettings: '前往設定',
    qrCode: {
      notRecognized: '無法識別此 QR Code',
      invalid: 'QR Code 無效',
      loginError: '請先登入，再掃描此 QR Code。',
      productNotFound: '找不到這項商品',
      pageNotFound: '找不到這個頁面',
      scanError: '掃描發生錯誤',
      askPermission: '請允許使用相機，以掃描 QR Code。',
    },
    underMaintenance: {
      title: '系統維護中',
      subtitle: '抱歉，我們正在進行\n系統維護\n\n請稍後再來',
    },
    localeChanged: {
      title: '重新啟動',
      message: 'App 語言已變更，需要重新啟動才會生效。',
      cancel: '稍後',
      quit: '立即重新啟動',
    },
    itemAddedToCartWithCoupon: '商品與優惠券已加入購物車。',
    itemUpdated: '已更新',
  },
  myPointsBar: {
    html: '<p>我的點數 <b>{{points}}點</b></p>',
    title: '我的點數',
  },
  customisedDatePicker: {
    placeholder: {
      year: '年',
      month: '月',
      day: '日',
    },
  },
  shop: {
    main_shop: '總店',
    second_shop: '二店',
  },
  dineInBanner: {
    preOrder: '請掃描桌上的 QR Code 或感應 NFC 標籤，即可下單。',
    preOrderNfc: '請感應桌上的 NFC 標籤，即可下單。',
    preOrderQrCode: '請掃描桌上的 QR Code，即可下單。',
    buttons: {
      preOrderNfc: '感應 NFC',
      preOrderQrCode: '掃描 QR Code',
      guest: '以訪客身分繼續',
      login: '登入',
    },
    guest: '登入即享會員優惠，並可累積點數。',
    guestWithoutPoints: '登入即享會員優惠。',
    highestRank: '全桌正享有您的會員優惠。',
    noRankApplied: '<p>出示<b>會員碼</b>，即享折扣優惠。</p>',
    otherRank: '已套用會員等級',
    orderPlacedList: {
      title: '查看已下單項目',
    },
  },
  dineInRankInfoBottomSheet: {
    title: '會員優惠',
    rank: {
      label: '已套用會員等級',
    },
    details: {
      label: '說明',
      noRank: '本桌尚未套用會員優惠。向服務人員出示會員碼，即可享會員價。',
      forMe: '您是本桌等級最高的會員，全桌均可享有您的會員優惠。',
      forOthers: '本桌已套用同桌最高等級會員的優惠，全桌均可享有。',
    },
    button: {
      dismiss: '知道了',
    },
  },
  listToolbar: {
    sortBy: '排序：{{value}}',
    sortByBottomSheet: {
      button: {
        apply: '套用',
      },
      title: '排序方式',
    },
  },
  orderLineItem: {
    message: '留言：\n{{message}}',
  },
  dineInPlaceOrderReminder: {
    message: {
      zero: '<p>購物車內有<b>{{count}}件商品</b>，<br /><b>記得下單！</b></p>',
      one: '<p>購物車內有<b>{{count}}件商品</b>，<br /><b>記得下單！</b></p>',
      other: '<p>購物車內有<b>{{count}}件商品</b>，<br /><b>記得下單！</b></p>',
    },
    preOrderMessage: {
      zero: '<p>購物車內有<b>{{count}}件商品</b>，<br /><b>記得下單！</b></p>',
      one: '<p>購物車內有<b>{{count}}件商品</b>，<br /><b>記得下單！</b></p>',
      other: '<p>購物車內有<b>{{count}}件商品</b>，<br /><b>記得下單！</b></p>',
    },
    buttons: {
      viewCart: '查看購物車',
    },
  },
  couponStateLabel: {
    giftable: '可轉贈',
    expired: '已過期',
    gifted: '已送出',
    nonStarted: '尚未生效',
    usable: '可使用',
  },
  countdownClock: {
    label: '{{humanized}}',
    days: {
      zero: '{{days}}天',
      one: '{{days}}天',
      other: '{{days}}天',
    },
    hours: {
      zero: '{{hours}}小時',
      one: '{{hours}}小時',
      other: '{{hours}}小時',
    },
    minutes: {
      zero: '{{minutes}}分鐘',
      one: '{{minutes}}分鐘',
      other: '{{minutes}}分鐘',
    },
    seconds: {
      zero: '{{seconds}}秒',
      one: '{{seconds}}秒',
      other: '{{seconds}}秒',
    },
  },
  refreshButton: {
    text: '重新整理',
  },
  form: {
    done: '完成',
    go: '前往',
    next: '下一項',
    unchanged: '您尚未做任何變更。',
  },
  accessibility: {
    add: '新增',
    addFavourite: '加入收藏',
    back: '返回',
    countryCode: '國碼',
    expand: '展開',
    formerPrice: '原價 {{price}}',
    less: '減少',
    loading: '載入中',
    more: '增加',
    next: '下一個',
    options: '選項',
    picture: '第 {{value}} 張圖片，共 {{max}} 張',
    priceOf: { line: '小計 {{price}}', piece: '單價 {{price}}' },
    previous: '上一個',
    qrCode: 'QR Code',
    rating: '{{max}}顆星中的{{value}}顆',
    removeFavourite: '取消收藏',
    required: '必填',
    search: '搜尋',
    share: '分享',
  },
  share: {
    copied: '已複製連結',
  },
  webView: {
    title: '內嵌網頁',
    openOutside: '在新分頁開啟',
  },
};
