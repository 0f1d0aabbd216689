/**
 * Simplified Chinese screen titles, grouped by screen, with a few header actions and tab labels.
 * The keys must match the English table exactly, including the capital in CouponTokensGroup, and a
 * title left empty still needs its key. Two titles are composed: with '添加' for {{mode}},
 * '{{mode}}地址' reads '添加地址', so the mode words must be verbs that fit directly before the noun.
 * Several screens repeat a title under separate keys, as the takeAway and diningMode.pickup carts
 * do, so a change of wording has to be made at each of them.
 */
export const navigation = {
  accountHome: {
    title: '我的账户',
  },
  addressesHome: {
    title: '地址簿',
  },
  addressEdit: {
    title: '{{mode}}地址',
    mode: {
      new: '添加',
      edit: '编辑',
    },
  },
  applyReferralCode: {
    title: '输入推荐码',
  },
  articlesHome: {
    title: '最新资讯',
  },
  articleDetails: {
    title: '最新资讯',
  },
  bankTransfer: {
    title: '银行转账',
  },
  brands: {
    title: '品牌',
  },
  cart: {
    title: '购物车',
    delivery: {
      title: '外送购物车',
    },
    dineIn: {
      title: '堂食购物车',
    },
    takeAway: {
      title: '外带购物车',
    },
    diningMode: {
      pickup: {
        title: '外带购物车',
      },
      dineIn: {
        title: '堂食购物车',
      },
    },
  },
  checkout: {
    title: '结算',
    editCartItem: {
      title: '编辑商品',
    },
  },
  checkoutComplete: {
    title: '已收到订单',
  },
  checkoutPayment: {
    paymentMethods: {
      title: '支付方式',
    },
    makePayment: {
      title: '支付',
    },
  },
  countryPickerHome: {
    title: '选择国家／地区',
  },
  coupons: {
    title: '优惠券',
  },
  couponsHome: {
    title: '我的优惠',
    tabBarOptionOwned: '已拥有',
    tabBarOptionAvailable: '可兑换',
  },
  couponDetail: {
    title: '优惠详情',
  },
  couponTokenDetail: {
    title: '优惠详情',
  },
  CouponTokensGroup: {
    title: '我的优惠',
  },
  couponTokenTransferTransactions: {
    title: '优惠券转赠记录',
  },
  currentCustomerRankHome: {
    title: '会员资格',
  },
  customerRanksHome: {
    title: {
      choose: '选择会员方案',
      upgrade: '会员升级／续费',
    },
  },
  customerRankDetail: {
    title: '会员详情',
  },
  discoverHome: {
    title: '发现',
  },
  editProfile: {
    action: {
      done: '完成',
    },
    title: '编辑个人资料',
  },
  emailTokenAuthentication: {
    title: '邮箱验证',
  },
  favourites: {
    title: '我的收藏',
  },
  favouritesHome: {
    title: '我的收藏',
  },
  htmlPaymentForm: {
    title: '支付',
  },
  isolateCart: {
    title: '结算',
  },
  languagePicker: {
    title: '语言',
  },
  memberCart: {
    title: '结算',
  },
  moreMenuHome: {
    title: '帮助',
  },
  notificationsHome: {
    title: '通知',
  },
  orderDetail: {
    title: '订单详情',
  },
  owned: {
    title: '已购商品',
  },
  ownedHome: {
    title: '已购商品',
  },
  ordersHome: {
    title: '我的订单',
  },
  page: {
    title: '',
  },
  passwordChange: {
    title: '{{mode}}密码',
    mode: {
      add: '设置',
      change: '修改',
    },
    action: {
      done: '完成',
    },
  },
  passwordForgotHome: {
    title: '忘记密码',
  },
  paymentProviderTokensHome: {
    title: '已保存的支付方式',
  },
  pointsExpiry: {
    title: '积分到期日',
  },
  pointsHistory: {
    title: '积分记录',
  },
  pointsHistoryHome: {
    title: '积分记录',
  },
  pointsHome: {
    title: '我的奖励积分',
  },
  productDetail: {
    title: '商品详情',
  },
  products: {
    title: '商店',
  },
  profileHome: {
    headerRight: {
      edit: '编辑',
    },
    title: '个人资料',
  },
  referral: {
    title: '推荐奖励',
  },
  removePaymentToken: {
    title: '移除此信用卡？',
  },
  returnDetail: {
    title: '退货详情',
  },
  returnRequest: {
    title: '申请退货',
  },
  search: {
    title: '搜索',
  },
  selectBillingAddress: {
    action: {
      edit: '编辑',
    },
    title: '选择账单地址',
  },
  selectDeliveryAddress: {
    action: {
      edit: '编辑',
    },
    title: '选择收货地址',
  },
  shopHome: {
    title: '商店',
  },
  signIn: {
    title: '登录',
  },
  signInMobile: {
    title: '手机号码',
  },
  signInEmail: {
    title: '邮箱',
  },
  smsAuthentication: {
    title: '短信验证',
  },
  storeDetail: {
    title: '门店详情',
  },
  storeLocatorHome: {
    title: '门店位置',
  },
  storeLocatorModal: {
    title: '选择门店',
  },
  thankYouRegister: {
    title: '欢迎',
  },
  register: {
    title: '注册',
  },
  usedCouponDetail: {
    title: '优惠券记录',
  },
  usedCouponsHome: {
    title: '优惠券记录',
  },
  settingsHome: {
    title: '开发者选项',
  },
  transferableCouponTokens: {
    title: '转赠电子礼券',
  },
  transferableCouponTokensHome: {
    title: '转赠电子礼券',
  },
  transferableCouponTokensIn: {
    title: '收到的电子礼券',
  },
  transferableCouponTokenDetail: {
    title: '礼券详情',
  },
  voucherHome: {
    title: '我的礼券',
  },
  voucherDetail: {
    title: '礼券详情',
  },
  usedVouchersHome: {
    title: '电子礼券记录',
  },
  webBrowser: {
    title: '',
    action: {
      done: '完成',
      back: '返回',
      forward: '前进',
      reload: '刷新',
      open: '在浏览器中打开',
    },
  },
  dineInOrderPlaced: {
    title: '已下单项目',
  },
  dineInOrderComplete: {
    title: '订单完成',
  },
  userPreferDistrictSelector: {
    title: '首选地区',
  },
  deleteUserAccount: {
    title: '删除账户',
  },
  deleteUserAccountComplete: {
    title: '账户已删除',
  },
  usedCoupons: {
    title: '已使用',
  },
  expiredCoupons: {
    title: '已过期',
  },
  reservations: {
    title: '我的订座',
  },
  expiredCouponDetail: {
    title: '已过期优惠券',
  },
};
