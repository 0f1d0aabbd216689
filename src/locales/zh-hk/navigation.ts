/**
 * Traditional Chinese (Hong Kong) header titles and header actions, grouped by screen key. Some
 * titles are built from two parts: '{{mode}}地址' with the 'new' text 新增 gives 新增地址, and
 * '{{mode}}密碼' with the 'change' text 更改 gives 更改密碼, so the mode words must read well directly
 * before the noun. The title under customerRanksHome is an object with choose and upgrade
 * variants, not a string, so a lookup has to go one level deeper. The cart entry has a general
 * title plus variants for delivery, dine-in and takeaway, with the last two repeated under
 * diningMode. Keys are case-sensitive, including the capitalised CouponTokensGroup, and page and
 * webBrowser have empty titles.
 */
export const navigation = {
  accountHome: {
    title: '我的賬戶',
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
    title: '銀行轉賬',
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
      title: '堂食購物車',
    },
    takeAway: {
      title: '外賣自取購物車',
    },
    diningMode: {
      pickup: {
        title: '外賣自取購物車',
      },
      dineIn: {
        title: '堂食購物車',
      },
    },
  },
  checkout: {
    title: '結賬',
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
    title: '會籍',
  },
  customerRanksHome: {
    title: {
      choose: '選擇會員計劃',
      upgrade: '會籍升級／續會',
    },
  },
  customerRankDetail: {
    title: '會籍詳情',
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
    title: '電郵驗證',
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
    title: '結賬',
  },
  languagePicker: {
    title: '語言',
  },
  memberCart: {
    title: '結賬',
  },
  moreMenuHome: {
    title: '幫助',
  },
  notificationsHome: {
    title: '通知',
  },
  orderDetail: {
    title: '訂單詳情',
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
      change: '更改',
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
    title: '積分到期日',
  },
  pointsHistory: {
    title: '積分紀錄',
  },
  pointsHistoryHome: {
    title: '積分紀錄',
  },
  pointsHome: {
    title: '我的獎賞積分',
  },
  productDetail: {
    title: '商品詳情',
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
    title: '推薦獎賞',
  },
  removePaymentToken: {
    title: '移除此信用卡？',
  },
  returnDetail: {
    title: '退貨詳情',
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
    title: '選擇賬單地址',
  },
  selectDeliveryAddress: {
    action: {
      edit: '編輯',
    },
    title: '選擇送貨地址',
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
    title: '電郵',
  },
  smsAuthentication: {
    title: '短訊驗證',
  },
  storeDetail: {
    title: '分店詳情',
  },
  storeLocatorHome: {
    title: '分店位置',
  },
  storeLocatorModal: {
    title: '選擇分店',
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
    title: '已落單項目',
  },
  dineInOrderComplete: {
    title: '訂單完成',
  },
  userPreferDistrictSelector: {
    title: '首選地區',
  },
  deleteUserAccount: {
    title: '刪除賬戶',
  },
  deleteUserAccountComplete: {
    title: '賬戶已刪除',
  },
  usedCoupons: {
    title: '已使用',
  },
  expiredCoupons: {
    title: '已過期',
  },
  reservations: {
    title: '我的訂座',
  },
  expiredCouponDetail: {
    title: '已過期優惠券',
  },
};
