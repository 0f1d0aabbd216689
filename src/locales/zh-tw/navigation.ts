export const navigation = {
  accountHome: {
    title: '我的帳號',
  },
  addressesHome: {
    title: '地址簿',
  },
  addressEdit: {
    title: '{{mode}}地址',
    mode: {
      new: '新增',
      edit: '編輯',
    },
  },
  applyReferralCode: {
    title: '輸入推薦碼',
  },
  articlesHome: {
    title: '最新消息',
  },
  articleDetails: {
    title: '最新消息',
  },
  bankTransfer: {
    title: '銀行轉帳',
  },
  brands: {
    title: '品牌',
  },
  cart: {
    title: '購物車',
    delivery: {
      title: '外送購物車',
    },
    dineIn: {
      title: '內用購物車',
    },
    takeAway: {
      title: '外帶購物車',
    },
    diningMode: {
      pickup: {
        title: '外帶購物車',
      },
      dineIn: {
        title: '內用購物車',
      },
    },
  },
  checkout: {
    title: '結帳',
    editCartItem: {
      title: '編輯商品',
    },
  },
  checkoutComplete: {
    title: '已收到訂單',
  },
  checkoutPayment: {
    paymentMethods: {
      title: '付款方式',
    },
    makePayment: {
      title: '付款',
    },
  },
  countryPickerHome: {
    title: '選擇國家／地區',
  },
  coupons: {
    title: '優惠券',
  },
  couponsHome: {
    title: '我的優惠',
    tabBarOptionOwned: '已擁有',
    tabBarOptionAvailable: '可兌換',
  },
  couponDetail: {
    title: '優惠詳情',
  },
  couponTokenDetail: {
    title: '優惠詳情',
  },
  CouponTokensGroup: {
    title: '我的優惠',
  },
  couponTokenTransferTransactions: {
    title: '優惠券轉贈紀錄',
  },
  currentCustomerRankHome: {
    title: '會員資格',
  },
  customerRanksHome: {
    title: {
      choose: '選擇會員方案',
      upgrade: '會員升級／續會',
    },
  },
  customerRankDetail: {
    title: '會員詳情',
  },
  discoverHome: {
    title: '探索',
  },
  editProfile: {
    action: {
      done: '完成',
    },
    title: '編輯個人資料',
  },
  emailTokenAuthentication: {
    title: '電子郵件驗證',
  },
  favourites: {
    title: '我的收藏',
  },
  favouritesHome: {
    title: '我的收藏',
  },
  htmlPaymentForm: {
    title: '付款',
  },
  isolateCart: {
    title: '結帳',
  },
  languagePicker: {
    title: '語言',
  },
  memberCart: {
    title: '結帳',
  },
  moreMenuHome: {
    title: '說明',
  },
  notificationsHome: {
    title: '通知',
  },
  orderDetail: {
    title: '訂單明細',
  },
  owned: {
    title: '已購商品',
  },
  ownedHome: {
    title: '已購商品',
  },
  ordersHome: {
    title: '我的訂單',
  },
  page: {
    title: '',
  },
  passwordChange: {
    title: '{{mode}}密碼',
    mode: {
      add: '設定',
      change: '變更',
    },
    action: {
      done: '完成',
    },
  },
  passwordForgotHome: {
    title: '忘記密碼',
  },
  paymentProviderTokensHome: {
    title: '已儲存的付款方式',
  },
  pointsExpiry: {
    title: '點數到期日',
  },
  pointsHistory: {
    title: '點數紀錄',
  },
  pointsHistoryHome: {
    title: '點數紀錄',
  },
  pointsHome: {
    title: '我的紅利點數',
  },
  productDetail: {
    title: '商品資訊',
  },
  products: {
    title: '商店',
  },
  profileHome: {
    headerRight: {
      edit: '編輯',
    },
    title: '個人資料',
  },
  referral: {
    title: '推薦獎勵',
  },
  removePaymentToken: {
    title: '移除這張信用卡？',
  },
  returnDetail: {
    title: '退貨明細',
  },
  returnRequest: {
    title: '申請退貨',
  },
  search: {
    title: '搜尋',
  },
  selectBillingAddress: {
    action: {
      edit: '編輯',
    },
    title: '選擇帳單地址',
  },
  selectDeliveryAddress: {
    action: {
      edit: '編輯',
    },
    title: '選擇收件地址',
  },
  shopHome: {
    title: '商店',
  },
  signIn: {
    title: '登入',
  },
  signInMobile: {
    title: '手機號碼',
  },
  signInEmail: {
    title: '電子郵件',
  },
  smsAuthentication: {
    title: '簡訊驗證',
  },
  storeDetail: {
    title: '門市資訊',
  },
  storeLocatorHome: {
    title: '門市據點',
  },
  storeLocatorModal: {
    title: '選擇門市',
  },
  thankYouRegister: {
    title: '歡迎',
  },
  register: {
    title: '註冊',
  },
  usedCouponDetail: {
    title: '優惠券紀錄',
  },
  usedCouponsHome: {
    title: '優惠券紀錄',
  },
  settingsHome: {
    title: '開發者選項',
  },
  transferableCouponTokens: {
    title: '轉贈電子禮券',
  },
  transferableCouponTokensHome: {
    title: '轉贈電子禮券',
  },
  transferableCouponTokensIn: {
    title: '收到的電子禮券',
  },
  transferableCouponTokenDetail: {
    title: '禮券詳情',
  },
  voucherHome: {
    title: '我的禮券',
  },
  voucherDetail: {
    title: '禮券詳情',
  },
  usedVouchersHome: {
    title: '電子禮券紀錄',
  },
  webBrowser: {
    title: '',
    action: {
      done: '完成',
      back: '返回',
      forward: '下一頁',
      reload: '重新載入',
      open: '在瀏覽器開啟',
    },
  },
  dineInOrderPlaced: {
    title: '已下單項目',
  },
  dineInOrderComplete: {
    title: '訂單完成',
  },
  userPreferDistrictSelector: {
    title: '偏好地區',
  },
  deleteUserAccount: {
    title: '刪除帳號',
  },
  deleteUserAccountComplete: {
    title: '帳號已刪除',
  },
  usedCoupons: {
    title: '已使用',
  },
  expiredCoupons: {
    title: '已過期',
  },
  reservations: {
    title: '我的訂位',
  },
  expiredCouponDetail: {
    title: '已過期優惠券',
  },
};
