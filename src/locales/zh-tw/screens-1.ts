export const screens1 = {
  addresses: {
    button: {
      continue: '繼續',
    },
    deleteRow: '刪除',
    emptyScreen: {
      button: '新增地址',
      title: '地址簿裡還沒有地址',
    },
    footerButton: {
      addAddress: '新增地址',
    },
  },
  addressEdit: {
    searchBarPlaceholder: '搜尋地點',
    bottomSheetTitle: {
      new: '新增地址',
      edit: '編輯地址',
    },
    errors: {
      requiredField: '請填寫{{fieldName}}',
    },
    header: {
      contactDetails: '聯絡資訊',
      address: '地址',
    },
    required: '必填',
    info: {
      title1: '我們配送到哪些地區？',
      readMore11: '請參閱我們的',
      readMore12: '配送範圍',
      title2: '我們如何使用您的資料？',
      readMore21: '請參閱我們的',
      readMore22: '隱私權政策',
    },
    button: {
      save: '儲存',
      delete: '刪除',
    },
    map: {
      userLocationAnnotationTitle: '我的位置',
      placeNotFound: '無法讀取這個位置的地址，請選擇其他位置。',
      autoComplete: {
        streetLine2: '{{route}}',
        streetLine2WithStreetNumber: '{{route}}{{streetNumber}}號',
      },
    },
    formField: {
      isPrimary: {
        label: '預設收件地址',
        placeholder: '',
      },
      isBilling: {
        label: '預設帳單地址',
        placeholder: '',
      },
      firstName: {
        errors: {
          required: '請輸入名字',
        },
        label: '名字',
        placeholder: '',
      },
      lastName: {
        errors: {
          required: '請輸入姓氏',
        },
        label: '姓氏',
        placeholder: '',
      },
      phone: {
        errors: {
          required: '請輸入手機號碼',
          invalid: '請輸入有效的手機號碼',
        },
        label: '手機號碼',
        placeholder: '',
      },
      streetLine1: {
        errors: {
          required: '請填寫{{label}}',
        },
        label: '樓層、室號與大樓',
        placeholder: '',
      },
      streetLine2: {
        errors: {
          required: '請填寫{{label}}',
        },
        label: '街道',
        placeholder: '',
      },
      district: {
        errors: {
          required: '請填寫{{label}}',
        },
        label: '行政區',
        placeholder: '',
      },
      city: {
        errors: {
          required: '請填寫{{label}}',
        },
        label: '縣市',
        placeholder: '',
      },
      state: {
        errors: {
          required: '請填寫{{label}}',
        },
        label: '州／省',
        placeholder: '',
      },
      zip: {
        errors: {
          required: '請填寫{{label}}',
        },
        label: '郵遞區號',
        placeholder: '',
      },
      countryCode: {
        errors: {
          required: '請填寫{{label}}',
        },
        label: '國家／地區',
        placeholder: '',
      },
      lat: {
        errors: {
          required: '請在地圖上選擇位置',
        },
      },
      long: {
        errors: {
          required: '請在地圖上選擇位置',
        },
      },
    },
  },
  account: {
    emptyScreen: {
      button: '登入',
      subtitle: '登入即可查看訂單、點數與優惠。',
      title: '您尚未登入',
    },
    shareThisAppText: {
      subject: '分享此 App',
      message: '我很喜歡用這個 App 購物，你也來試試吧！ ',
      shareUrl: 'https://www.example.com',
    },
    title: {
      account: '帳號',
      more: '更多',
    },
    sectionTitle: {
      menuSectionAccount: '帳號',
      menuSectionMore: '更多',
    },
    accountHeader: {
      currentCustomerRankExpiryNote: '會員資格有效期限：{{expiryDate}}',
      myPoints: {
        html: '我的點數 <b>{{points}}分</b>',
        prefix: '我的點數 ',
        suffix: '',
        unit: '分',
      },
      pointsExpiryNote: '{{points}}分將於{{expiryDate}}到期',
      signUpOrLogin: '註冊或登入',
      totalSpending: '累積消費',
      totalSpendingFromDate: '自{{fromDate}}起',
      membershipInfo: '我的會員權益',
      membershipUpgradeProgress: {
        title: {
          html: '<p>再累積<b>{{value}}分</b>即可升級為<b>{{membership}}</b></p>',
        },
        amounts: '{{value}} pts / {{total}} pts',
      },
      loyaltyPoints: {
        default: {
          html: '<p>我的點數 <b>{{totalLoyaltyPoints}}pts</b></p><p>於「{{currentCustomerRank}}」期間累積點數 <b>{{currentCustomerRankPointsAccumulated}}pts</b></p>',
        },
      },
    },
    list: {
      api: {
        label: 'API',
      },
      coupons: {
        label: '我的優惠',
      },
      couponTokenTransferTransactions: {
        label: '優惠券轉贈紀錄',
      },
      currentCustomerRank: {
        label: '會員資格',
      },
      customerRanks: {
        label: '會員升級／續會',
      },
      favourites: {
        label: '我的收藏',
      },
      help: {
        label: '說明',
      },
      logout: {
        label: '登出',
      },
      memberCode: {
        label: '會員碼',
      },
      myAddresses: {
        label: '地址簿',
        navParams: {
          title: '地址簿',
        },
      },
      notifications: {
        label: '通知',
      },
      ownedItems: {
        label: '已購商品',
      },
      paymentProviderTokens: {
        label: '已儲存的付款方式',
      },
      personalDetails: {
        label: '我的個人資料',
      },
      points: {
        label: '我的紅利點數',
      },
      pointsHistory: {
        label: '點數紀錄',
        title: '點數紀錄',
      },
      preferredLanguage: {
        label: '語言設定',
      },
      purchases: {
        label: '我的訂單',
      },
      referral: {
        label: '推薦獎勵',
      },
      share: {
        label: '分享此 App',
      },
      social: {
        label: '社群媒體',
      },
      stores: {
        label: '門市據點',
      },
      vouchers: {
        label: '我的電子禮券',
      },
      usedCoupons: {
        label: '優惠券紀錄',
      },
      usedVouchers: {
        label: '電子禮券紀錄',
      },
      news: {
        label: '最新消息',
      },
      reservations: {
        label: '我的訂位',
      },
    },
  },
  applyCoupon: {
    title: '使用優惠碼',
    footerView: {
      title: '使用',
    },
    fields: {
      couponToken: {
        placeholder: '每筆訂單限用一組',
      },
    },
    couponToken: {
      promoCode: '優惠碼：{{token}}',
      validDate: '有效期限：{{from}} - {{to}}',
      button: {
        select: '選擇',
        selected: '已選擇',
      },
      errors: {
        notFound: '優惠碼無效',
        defaultCommerceChannelNotMatch: '此優惠碼不適用於這筆訂單',
        commerceChannelNotMatch: '此優惠碼不適用於{{orderMethod}}訂單',
      },
    },
  },
  applyReferralCode: {
    title: '有推薦碼嗎？',
    description: '輸入好友的推薦碼，一起獲得獎勵！',
    buttons: {
      submit: '送出',
    },
    formField: {
      affiliatedUserMembershipCode: {
        errors: {
          required: '請輸入推薦碼',
          invalid: '推薦碼無效',
        },
        label: '推薦碼',
        placeholder: '',
      },
    },
    modalDialog: {
      confirmApplyCode: {
        title: '確認推薦碼',
        html: '',
        text: '確定要使用此推薦碼嗎？送出後無法變更。',
        buttons: {
          confirm: '確認',
          dismiss: '取消',
        },
      },
    },
  },
  articleDetail: {
    emptyScreen: {
      title: '抱歉，找不到\n這篇文章',
    },
    share: {
      message: '{{storeName}}有新消息，快來看看{{storeName}}的最新動態！',
      subject: '分享到…',
    },
  },
  articles: {
    emptyScreen: {
      title: '最新消息更新中\n請稍後再來',
    },
    sortByValue: {
      publishStartDateDesc: '由新到舊',
      publishStartDateAsc: '由舊到新',
    },
    emptyScreenWithFilters: {
      title: '目前沒有「{{filter}}」的消息\n請試試其他篩選條件',
    },
  },
  assistanceRequestAttendedModalDialog: {
    buttons: {
      dismiss: '關閉',
    },
  },
  brands: {
    emptyScreen: {
      title: '目前沒有品牌',
    },
  },
  canTransferInTransferableCouponTokens: {
    emptyScreen: {
      title: '您還沒有電子禮券',
    },
  },
  couponsHome: {
    emptyScreen: {
      title: '目前沒有優惠',
      subtitle: '請稍後再來看看',
    },
    expiredOfLoaltyPoints: '到期日：{{expiryDateOfLoaltyPoints}}',
    header: {
      sortBy: '排序方式',
    },
    myPoints: '我的點數',
    RedemptionPeriod: '兌換期限',
    redeemFor: '兌換所需點數',
    sortBy: '排序：{{couponStatus}}',
    upgradeMembership: '升級會員',
    validPeriod: '使用期限',
  },
  couponDetail: {
    addToCart: '使用優惠券',
    button: {
      redeemAgain: '再次兌換',
      redeemCoupon: '兌換優惠券',
    },
    emptyScreen: {
      title: '抱歉，找不到這張優惠券。',
      button: '瀏覽電子優惠券',
    },
    validPeriod: '使用期限：',
    RedemptionPeriod: '兌換期限',
    redeemed: '已兌換',
    redeemFor: '兌換所需點數',
    chooseOrderMethodText: '請先選擇訂購方式，再使用這張優惠券',
    QRCode: {
      showQRCodeReminder: '請向服務人員出示此 QR Code',
    },
    points: {
      prefix: '',
      suffix: '分',
    },
    toast: {
      success: '已成功兌換優惠券',
    },
    usageLeft: '剩餘使用次數：{{count}}',
    removeFromCart: '從購物車移除優惠券',
    modalDialog: {
      redeemCoupon: {
        title: '兌換優惠券',
        text: '您確定要兌換此優惠券嗎？',
        buttons: {
          confirm: '確認',
          dismiss: '取消',
        },
      },
      redeemCouponWithPoints: {
        title: '兌換優惠券',
        text: '您確定要用{{points}}分兌換此優惠券嗎？',
        buttons: {
          confirm: '確認',
          dismiss: '取消',
        },
      },
    },
  },
  cart: {
    addNote: '新增備註',
    discount: '折扣',
    promotion: '優惠',
    subtotal: '小計',
    subtotalWithQty: {
      zero: '小計',
      one: '小計',
      other: '小計 ({{count}}件)',
    },
    deliveryFee: '運費',
    serviceCharge: '服務費',
    total: '總計',
    totalLoyaltyPoints: '總點數',
    toast: {
      success: '已更新',
    },
    cartReplaced: '先前的購物車已無法使用，我們已為您建立新的購物車。',
    cartChanged: '購物車內容已變更，請確認後再結帳。',
    emptyScreen: {
      title: '購物車是空的',
      subtitle: '您還沒有將任何商品加入購物車。',
      button: '立即選購',
    },
    footerView: {
      button: '結帳',
      checkoutDisabled: '暫停接受 App 訂單',
      storeClosed: '門市休息中',
    },
    textButton: {
      addPromoCode: '使用優惠碼',
      addNote: '新增備註',
      edit: '編輯',
    },
    errors: {
      cartMaxNumOfQty: '抱歉，每筆訂單最多可購買{{count}}件商品。',
      cartMaxNumOfSku: '抱歉，每筆訂單最多可購買{{count}}種商品。',
      checkoutDisabled: '抱歉！本店目前無法接受 App 訂單，請稍後再透過 App 下單。',
      storeClosed: '本店目前休息中。',
      userNotEnoughLoyaltyPoints: '抱歉，您的點數不足，請從購物車移除商品後再繼續。',
      userCannotUseLoyaltyPoints: '抱歉，您無法使用點數，請從購物車移除商品後再繼續。',
    },
    inlineErrors: {
      cartMaxNumOfQtyPerSku: '這項商品最多可購買{{count}}件，請調整數量後再繼續。',
      checkoutNotAllowed: '這項商品無法結帳，請從購物車移除後再繼續。',
      invalidMenuCodeFilter: '這項商品今天不供應，請移除後再繼續。',
      invalidMenuFilterCommerceChannel: '這項商品不適用於目前的訂購方式，請移除後再繼續。',
      invalidMenuFilterDayOfWeek: '這項商品今天不供應，請移除後再繼續。',
      invalidMenuFilterStore: '這間門市不供應這項商品，請移除後再繼續。',
      invalidMenuFilterTimeSlot: '這項商品目前不供應，請移除後再繼續，或稍後再試。',
      invalidMenuNotFilterCommerceChannel: '這項商品不適用於目前的訂購方式，請移除後再繼續。',
      invalidMenuNotFilterDayOfWeek: '這項商品今天不供應，請移除後再繼續。',
      invalidMenuNotFilterDayOfWeekTimeSlot: '這項商品目前不供應，請移除後再繼續，或稍後再試。',
      invalidMenuNotFilterStore: '這間門市不供應這項商品，請移除後再繼續。',
      invalidMenuNotFilterStoreDayOfWeek: '這項商品目前不供應，請移除後再繼續。',
      invalidMenuNotFilterStoreDayOfWeekTimeSlot: '這項商品目前不供應，請移除後再繼續。',
      invalidMenuNotFilterStoreTimeSlot: '這項商品目前不供應，請移除後再繼續。',
      invalidMenuNotFilterTimeSlot: '這項商品目前不供應，請移除後再繼續。',
      invalidStockLevel: '這項商品目前缺貨，請移除後再結帳。',
      invalidStoreOpeningHours: '本店目前休息中，請稍後再試。',
      invalidStoreSettings: '本店目前暫停接單，請稍後再試。',
      notEnoughStock: '庫存不足，請減少數量後再繼續。',
      skuInactive: '這項商品已停售，請從購物車移除後再繼續。',
      skuStockLevelExceeded: '已超過可購買數量，請減少數量後再繼續。',
      soldOut: '這項商品目前缺貨，請從購物車移除後再繼續。',
    },
    item: {
      memberPriceLabel: '會員價',
      delete: '移除',
      validPeriod: {
        prefix: '使用期限：',
        period: '{{start}} - {{end}}',
        suffix: '',
      },
      couponTokenTitle: '{{token}} - 折扣{{value}}',
      sizeValue: '{{label}}：{{value}}',
      colorValue: '{{value}}',
      chooseQuantity: '選擇數量',
      message: '備註：\n{{message}}',
    },
    modalDialog: {
      disableCheckout: {
        title: '無法結帳？',
        html: '請先處理紅字標示的問題，再繼續。',
        buttons: {
          dismiss: '確定',
        },
      },
    },
    orderMethod: {
      ecom: {
        shippedFromWarehouse: '宅配',
        collectAtStore: '門市自取',
        deliveredByStore: '門市配送',
        takeHome: '現場取貨',
        warehouseStockCollectAtStore: '門市自取',
      },
      evoucher: {
        default: '電子禮券',
        electronicPurchase: '電子禮券',
      },
      takeAway: {
        default: '外帶',
        collectAtStore: '外帶',
      },
      takeAwayDineIn: {
        default: '內用',
      },
      delivery: {
        default: '外送',
        deliveredByStore: '外送',
      },
      dineIn: {
        default: '內用',
        takeHome: '內用',
      },
      dineInPreOrder: {
        default: '內用',
        takeHome: '內用',
      },
      dineInMenu: {
        default: '內用',
        takeHome: '內用',
      },
      default: '訂購方式',
      incomplete: '點此選擇訂購方式',
    },
    deliveryType: {
      title: '配送方式',
      pickStoreTitle: '自取門市',
      pickStoreButton: '選擇門市',
      edit: '變更',
      errorPickStore: '請選擇門市',
      collectAtStore: '門市自取',
      deliveredByCvs: '超商取貨',
      deliveredByStore: '門市配送',
      shippedFromWarehouse: '宅配',
      takeHome: '現場取貨',
      warehouseStockCollectAtStore: '門市自取',
    },
    upsell: {
      youAreSaving: {
        html: '您已省下<b>{{amount}}</b>',
      },
      upgradeMembership: {
        html: "立即<a href='cart/customer-ranks'>升級會員</a>，享有更多專屬優惠",
      },
    },
    dineIn: {
      footerView: {
        button: '下單',
      },
      toast: {
        success: '已加入點餐清單',
      },
      table: {
        title: '桌號',
      },
    },
  },
  applyDeliveryNote: {
    title: '新增備註',
    footerView: {
      title: '儲存',
    },
    fields: {
      deliveryNote: {
        placeholder: '例如：請將商品放在門口',
      },
    },
  },
  countryPicker: {
    emptyScreen: {
      title: '找不到國家／地區',
    },
  },
  paymentProviderTokens: {
    emptyScreen: {
      title: '您還沒有儲存信用卡',
      button: '返回',
    },
  },
};
