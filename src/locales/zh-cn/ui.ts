/**
 * Simplified Chinese text for shared interface parts, together with the date wording used by
 * moment. The month and weekday strings are lists joined by the arraySplitChar '|', so order and
 * count matter: twelve months from January, seven weekdays from Sunday. In calendar formats,
 * square brackets keep literal text from being read as date tokens, and LT expands to 'A h:mm', so
 * 14:05 today reads 今天, the afternoon marker, then 2:05. Names in {{ }} are filled in by the
 * caller and must survive translation. Shipment steps are chosen by delivery method, then status:
 * a shipped 'ship' order shows 已收到订单, 已发货, 已送达, while takeHome has a single step.
 */
export const ui = {
  moment: {
    arraySplitChar: '|',
    months: '一月|二月|三月|四月|五月|六月|七月|八月|九月|十月|十一月|十二月',
    monthsShort: '1月|2月|3月|4月|5月|6月|7月|8月|9月|10月|11月|12月',
    weekdays: '星期日|星期一|星期二|星期三|星期四|星期五|星期六',
    weekdaysShort: '周日|周一|周二|周三|周四|周五|周六',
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
      future: '%s内',
      past: '%s前',
      s: '几秒',
      ss: '%d 秒',
      m: '1 分钟',
      mm: '%d 分钟',
      h: '1 小时',
      hh: '%d 小时',
      d: '1 天',
      dd: '%d 天',
      M: '1 个月',
      MM: '%d 个月',
      y: '1 年',
      yy: '%d 年',
    },
  },
  addToCartButton: {
    text: '加入购物车',
  },
  bottomTabBar: {
    label: {
      account: '我的',
      cart: '购物车',
      coupons: '优惠',
      discover: '发现',
      home: '首页',
      memberQrcode: '会员码',
      news: '资讯',
      notifications: '通知',
      orders: '订单',
      scan: '扫描',
      shop: '商店',
      stores: '门店',
    },
  },
  contentGroup: {
    productGroup: {
      more: '查看全部',
    },
    couponList: {
      more: '查看全部',
      emptyScreen: {
        title: '暂无优惠券',
        button: '去看看',
        subtitle: '看看有哪些优惠可以兑换',
      },
    },
    reservationList: {
      more: '查看全部',
      emptyScreen: {
        title: '暂无订座',
        button: '订座',
        subtitle: '选择门店，立即预订座位',
      },
    },
  },
  filterButton: {
    text: '筛选',
  },
  filterSortBy: {
    text: '排序',
  },
  readMoreButton: {
    text: '查看更多',
  },
  sizeGuideButton: {
    text: '尺码指南',
  },
  customLabel: {
    soldOut: '已售罄',
  },
  deliveryAddressText: {
    default: {
      delivery: '默认收货地址',
      billing: '默认账单地址',
    },
  },
  footerView: {
    title: '继续',
  },
  membershipCard: {
    showQrCode: '显示会员二维码',
    expiryDate: '有效期至：{{date}}',
    greetingHtml: '<p><b>{{userName}}</b>，您好</p>',
  },
  networkConnectionError: {
    title: '无网络连接',
    subtitle: '请检查网络连接，然后重试',
    button: '重试',
  },
  sizePicker: {
    selectSize: '选择尺码',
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
        step1: '已收到订单',
        step2: '准备中',
        step3: '已取消',
      },
      pending: {
        step1: '已收到订单',
        step2: '准备中',
        step3: '可领取',
      },
      packCompleted: {
        step1: '已收到订单',
        step2: '已备好',
        step3: '可领取',
      },
      readyToReceive: {
        step1: '已收到订单',
        step2: '已备好',
        step3: '可领取',
      },
      received: {
        step1: '已收到订单',
        step2: '已备好',
        step3: '已完成',
      },
      waitingForApproval: {
        step1: '等待确认',
        step2: '准备中',
        step3: '可领取',
      },
    },
    ship: {
      cancelled: {
        step1: '已收到订单',
        step2: '准备中',
        step3: '已取消',
      },
      pending: {
        step1: '已收到订单',
        step2: '准备中',
        step3: '已送达',
      },
      packCompleted: {
        step1: '已收到订单',
        step2: '已备好',
        step3: '已送达',
      },
      readyToShip: {
        step1: '已收到订单',
        step2: '已备好',
        step3: '已送达',
      },
      shipped: {
        step1: '已收到订单',
        step2: '已发货',
        step3: '已送达',
      },
      delivered: {
        step1: '已收到订单',
        step2: '已发货',
        step3: '已送达',
      },
      received: {
        step1: '已收到订单',
        step2: '已发货',
        step3: '已完成',
      },
      waitingForApproval: {
        step1: '等待确认',
        step2: '准备中',
        step3: '已送达',
      },
    },
  },
  searchBar: {
    cancel: '取消',
  },
  shipmentStatusLabel: {
    readyToReceive: '可领取',
    pending: '准备中',
  },
  returnOrderSheet: {
    modal: {
      title: '退货',
      followStep: '请按以下步骤退货：',
      step1: '填写退货申请',
      step2: '获取退货编号',
      step3: '包装好未经使用的商品',
      step41: '退回仓库',
      step42: '退回门店',
      or: '或：',
    },
    returnTo: {
      warehouse: {
        title: '退回仓库：',
      },
      store: {
        title: '退回门店：',
      },
    },
    button: {
      close: '关闭',
    },
  },
  qrcodeSheet: {
    done: '完成',
    noQr: {
      message: '暂时无法显示您的二维码，请稍后再试。',
      buttons: {
        done: '确定',
      },
    },
    showQr: {
      buttons: {
        done: '完成',
      },
    },
  },
  profileTab: {
    qrcodePhonePresence: '到店时请出示此二维码',
    signInOrLoginHere: '点此注册或登录',
    menu: {
      userProfileLoading: '正在加载您的资料…',
    },
    memberQrcode: {
      title: '会员码',
      message: '出示会员码，赚取积分',
    },
    telephone: {
      title: '电话',
    },
  },
  orderTotalDetail: {
    payment: {
      title: '支付详情',
    },
    priceSummary: {
      delivery: '配送费',
      deliveryFee: '配送费',
      discount: '折扣',
      serviceCharge: '服务费',
      subtotal: '小计',
      total: '总计',
      payWith: '支付方式：{{name}}',
      paymentType: {
        cash: '现金',
      },
      voucher: '礼券',
      points: '积分',
    },
    paymentInfo: {
      status: '支付状态',
      method: '支付方式',
      provider: {
        provider: {
          adyen: '信用卡',
          alipay: '支付宝',
          bank: '银行',
          bbpos: 'BBPOS',
          braintree: '信用卡',
          braintreePaypal: 'PayPal',
          cardDemo: '信用卡（测试）',
          cash: '现金',
          cheque: '支票',
          cod: '货到付款',
          creditCard: '信用卡',
          cybersource: '信用卡',
          digibyte: 'DigiByte',
          gmoCard: '信用卡',
          gmoLink: '信用卡',
          litepaid: 'Litepaid',
          manual: '人工处理',
          mollie: 'Mollie',
          pay2go: '蓝新金流',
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
    text: '您的个人资料尚未完善，请先更新。',
    buttons: {
      editProfile: '编辑个人资料',
      cancel: '取消',
    },
  },
  alert: {
    barcodeManager: {
      undefined: '此设备不支持扫描条形码。',
    },
    turnOnBluetooth: '请打开蓝牙。',
    close: '关闭',
    cancel: '取消',
    continue: '继续',
    next: '下一步',
    dismiss: '关闭',
    confirm: '确认',
    sorry: '抱歉',
    no: '否',
    viewCart: '查看购物车',
    yes: '是',
    upgrade: '更新',
    confirmRemoveFavorite: '要从收藏中移除该商品吗？',
    pleaseLogin: '请先登录。',
    itemAddedToCart: '已加入购物车。',
    confirmKioskItemMoveToCart: '确定要将这些商品加入购物车吗？',
    ok: '确定',
    retry: '重试',
    detectLocationServices: '请打开定位服务，以查找附近的门店。',
    getUuid: '无法识别此设备，请重试。',
    connectionError: '连接错误，请重试。',
    defaultError: '出了点问题，如需帮助，请拨打客服热线。',
    generalError: '出了点问题，如需帮助，请拨打客服热线。（{{code}}）',
    unknownError: '出了点问题，请稍后再试。',
    emptyCart: '购物车内没有商品。',
    passwordNotMatch: '两次输入的密码不一致。',
    home: '首页',
    customise: {
      withItemTitle: '个性化选项',
      withItem: '要为该商品选择个性化选项吗？',
    },
    isRequired: '请填写{{field}}',
    wechat: {
      notInstalled: '此设备尚未安装微信。',
    },
    goToSettings: '前往设置',
    qrCode: {
      notRecognized: '无法识别此二维码',
      invalid: '二维码无效',
      loginError: '请先登录，再扫描此二维码。',
      productNotFound: '找不到该商品',
      pageNotFound: '找不到该页面',
      scanError: '扫描出错',
      askPermission: '请允许使用相机，以扫描二维码。',
    },
    underMaintenance: {
      title: '系统维护中',
      subtitle: '抱歉，我们正在进行\n系统维护\n\n请稍后再来',
    },
    localeChanged: {
      title: '重新启动',
      message: 'App 语言已更改，需要重新启动才能生效。',
      cancel: '稍后',
      quit: '立即重新启动',
    },
    itemAddedToCartWithCoupon: '商品及优惠券已加入购物车。',
    itemUpdated: '已更新',
  },
  myPointsBar: {
    html: '<p>我的积分 <b>{{points}}分</b></p>',
    title: '我的积分',
  },
  customisedDatePicker: {
    placeholder: {
      year: '年',
      month: '月',
      day: '日',
    },
  },
  shop: {
    main_shop: '总店',
    second_shop: '二店',
  },
  dineInBanner: {
    preOrder: '请扫描桌上的二维码或轻触 NFC 标签，即可下单。',
    preOrderNfc: '请轻触桌上的 NFC 标签，即可下单。',
    preOrderQrCode: '请扫描桌上的二维码，即可下单。',
    buttons: {
      preOrderNfc: '轻触 NFC',
      preOrderQrCode: '扫描二维码',
      guest: '以游客身份继续',
      login: '登录',
    },
    guest: '登录即享会员优惠，并可赚取积分。',
    guestWithoutPoints: '登录即享会员优惠。',
    highestRank: '全桌正享受您的会员优惠。',
    noRankApplied: '<p>出示<b>会员码</b>，即享折扣优惠。</p>',
    otherRank: '已应用会员等级',
    orderPlacedList: {
      title: '查看已下单项目',
    },
  },
  dineInRankInfoBottomSheet: {
    title: '会员优惠',
    rank: {
      label: '已应用会员等级',
    },
    details: {
      label: '详情',
      noRank: '本桌尚未应用会员优惠。向店员出示会员码，即可享受会员价。',
      forMe: '您是本桌等级最高的会员，全桌均可享受您的会员优惠。',
      forOthers: '本桌已应用同桌最高等级会员的优惠，全桌均可享受。',
    },
    button: {
      dismiss: '知道了',
    },
  },
  listToolbar: {
    sortBy: '排序：{{value}}',
    sortByBottomSheet: {
      button: {
        apply: '应用',
      },
      title: '排序方式',
    },
  },
  orderLineItem: {
    message: '留言：\n{{message}}',
  },
  dineInPlaceOrderReminder: {
    message: {
      zero: '<p>购物车内有<b>{{count}}件商品</b>，<br /><b>记得下单！</b></p>',
      one: '<p>购物车内有<b>{{count}}件商品</b>，<br /><b>记得下单！</b></p>',
      other: '<p>购物车内有<b>{{count}}件商品</b>，<br /><b>记得下单！</b></p>',
    },
    preOrderMessage: {
      zero: '<p>购物车内有<b>{{count}}件商品</b>，<br /><b>记得下单！</b></p>',
      one: '<p>购物车内有<b>{{count}}件商品</b>，<br /><b>记得下单！</b></p>',
      other: '<p>购物车内有<b>{{count}}件商品</b>，<br /><b>记得下单！</b></p>',
    },
    buttons: {
      viewCart: '查看购物车',
    },
  },
  couponStateLabel: {
    giftable: '可转赠',
    expired: '已过期',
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
      zero: '{{hours}}小时',
      one: '{{hours}}小时',
      other: '{{hours}}小时',
    },
    minutes: {
      zero: '{{minutes}}分钟',
      one: '{{minutes}}分钟',
      other: '{{minutes}}分钟',
    },
    seconds: {
      zero: '{{seconds}}秒',
      one: '{{seconds}}秒',
      other: '{{seconds}}秒',
    },
  },
  refreshButton: {
    text: '刷新',
  },
  form: {
    done: '完成',
    go: '前往',
    next: '下一项',
    unchanged: '您尚未做出任何更改。',
  },
  accessibility: {
    add: '添加',
    addFavourite: '加入收藏',
    back: '返回',
    countryCode: '国家／地区区号',
    expand: '展开',
    formerPrice: '原价 {{price}}',
    less: '减少',
    loading: '加载中',
    more: '增加',
    next: '下一个',
    options: '选项',
    picture: '第 {{value}} 张图片，共 {{max}} 张',
    priceOf: { line: '小计 {{price}}', piece: '单价 {{price}}' },
    previous: '上一个',
    qrCode: '二维码',
    rating: '{{max}}颗星中的{{value}}颗',
    removeFavourite: '取消收藏',
    required: '必填',
    search: '搜索',
    share: '分享',
  },
  share: {
    copied: '已复制链接',
  },
  webView: {
    title: '内嵌网页',
    openOutside: '在新标签页中打开',
  },
};
