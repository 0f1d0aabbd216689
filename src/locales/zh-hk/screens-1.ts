/**
 * Traditional Chinese (Hong Kong) body text for address, account, coupon, article, cart and
 * related screens. Placeholders in {{ }} must match the names callers pass: '請填寫{{label}}' with
 * the label 街道 gives 請填寫街道, and route 彌敦道 with streetNumber 12 gives 彌敦道12號. In subtotalWithQty,
 * zero and one omit the quantity, so a count of 3 shows 小計 (3件) but a count of 1 shows just 小計.
 * Entries named html carry markup such as b tags and a cart/customer-ranks link, so the tags and
 * href must stay intact when wording changes. The cart's inlineErrors concern a single item, while
 * errors concern the whole order.
 */
export const screens1 = {
  addresses: {
    button: {
      continue: '繼續',
    },
    deleteRow: '刪除',
    emptyScreen: {
      button: '新增地址',
      title: '地址簿內未有地址',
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
      contactDetails: '聯絡資料',
      address: '地址',
    },
    required: '必填',
    info: {
      title1: '我們送貨到哪些地區？',
      readMore11: '請參閱我們的',
      readMore12: '送貨範圍',
      title2: '我們如何使用您的資料？',
      readMore21: '請參閱我們的',
      readMore22: '私隱政策',
    },
    button: {
      save: '儲存',
      delete: '刪除',
    },
    map: {
      userLocationAnnotationTitle: '我的位置',
      placeNotFound: '未能讀取此位置的地址，請選擇其他位置。',
      autoComplete: {
        streetLine2: '{{route}}',
        streetLine2WithStreetNumber: '{{route}}{{streetNumber}}號',
      },
    },
    formField: {
      isPrimary: {
        label: '預設送貨地址',
        placeholder: '',
      },
      isBilling: {
        label: '預設賬單地址',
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
        label: '單位、樓層及大廈',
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
        label: '地區',
        placeholder: '',
      },
      city: {
        errors: {
          required: '請填寫{{label}}',
        },
        label: '城市',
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
        label: '郵政編碼',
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
      subtitle: '登入即可查看訂單、點數及優惠。',
      title: '您尚未登入',
    },
    shareThisAppText: {
      subject: '分享此 App',
      message: '我很喜歡用這個 App 購物，你也來試試吧！ ',
      shareUrl: 'https://www.example.com',
    },
    title: {
      account: '賬戶',
      more: '更多',
    },
    sectionTitle: {
      menuSectionAccount: '賬戶',
      menuSectionMore: '更多',
    },
    accountHeader: {
      currentCustomerRankExpiryNote: '會籍有效期至：{{expiryDate}}',
      myPoints: {
        html: '我的點數 <b>{{points}}分</b>',
        prefix: '我的點數 ',
        suffix: '',
        unit: '分',
      },
      pointsExpiryNote: '{{points}}分將於{{expiryDate}}到期',
      signUpOrLogin: '註冊或登入',
      totalSpending: '累積消費',
      totalSpendingFromDate: '由{{fromDate}}起',
      membershipInfo: '我的會員禮遇',
      membershipUpgradeProgress: {
        title: {
          html: '<p>再賺<b>{{value}}分</b>即可升級至<b>{{membership}}</b></p>',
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
        label: '優惠券轉贈記錄',
      },
      currentCustomerRank: {
        label: '會籍',
      },
      customerRanks: {
        label: '會籍升級／續會',
      },
      favourites: {
        label: '我的收藏',
      },
      help: {
        label: '幫助',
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
        label: '我的獎賞點數',
      },
      pointsHistory: {
        label: '點數記錄',
        title: '點數記錄',
      },
      preferredLanguage: {
        label: '語言',
      },
      purchases: {
        label: '我的訂單',
      },
      referral: {
        label: '推薦獎賞',
      },
      share: {
        label: '分享此 App',
      },
      social: {
        label: '社交媒體',
      },
      stores: {
        label: '分店位置',
      },
      vouchers: {
        label: '我的電子禮券',
      },
      usedCoupons: {
        label: '優惠券記錄',
      },
      usedVouchers: {
        label: '電子禮券記錄',
      },
      news: {
        label: '最新消息',
      },
      reservations: {
        label: '我的訂座',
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
        placeholder: '每張訂單限用一個',
      },
    },
    couponToken: {
      promoCode: '優惠碼：{{token}}',
      validDate: '有效期：{{from}} - {{to}}',
      button: {
        select: '選擇',
        selected: '已選擇',
      },
      errors: {
        notFound: '優惠碼無效',
        defaultCommerceChannelNotMatch: '此優惠碼不適用於這張訂單',
        commerceChannelNotMatch: '此優惠碼不適用於{{orderMethod}}訂單',
      },
    },
  },
  applyReferralCode: {
    title: '有推薦碼？',
    description: '輸入好友的推薦碼，一起賺取獎賞！',
    buttons: {
      submit: '提交',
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
        text: '確定要使用此推薦碼嗎？提交後不能更改。',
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
      message: '{{storeName}}有新消息，快來看看{{storeName}}的最新動向！',
      subject: '分享至…',
    },
  },
  articles: {
    emptyScreen: {
      title: '最新消息更新中\n請稍後再來',
    },
    sortByValue: {
      publishStartDateDesc: '由新至舊',
      publishStartDateAsc: '由舊至新',
    },
    emptyScreenWithFilters: {
      title: '暫時未有「{{filter}}」的消息\n請嘗試其他篩選條件',
    },
  },
  assistanceRequestAttendedModalDialog: {
    buttons: {
      dismiss: '關閉',
    },
  },
  brands: {
    emptyScreen: {
      title: '暫時沒有品牌',
    },
  },
  canTransferInTransferableCouponTokens: {
    emptyScreen: {
      title: '您未有任何電子禮券',
    },
  },
  couponsHome: {
    emptyScreen: {
      title: '暫時沒有優惠',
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
    upgradeMembership: '升級會籍',
    validPeriod: '有效期',
  },
  couponDetail: {
    addToCart: '使用優惠券',
    button: {
      redeemAgain: '再次兌換',
      redeemCoupon: '兌換優惠券',
    },
    emptyScreen: {
      title: '抱歉，找不到此優惠券。',
      button: '瀏覽電子優惠券',
    },
    validPeriod: '有效期：',
    RedemptionPeriod: '兌換期限',
    redeemed: '已兌換',
    redeemFor: '兌換所需點數',
    chooseOrderMethodText: '請先選擇訂購方式，再使用此優惠券',
    QRCode: {
      showQRCodeReminder: '請向職員出示此二維碼',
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
        text: '您確定要用{{points}}分兌換此優惠券嗎？',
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
    cartReplaced: '之前的購物車已不能使用，我們已為您建立新的購物車。',
    cartChanged: '購物車內容有變，請檢查後再結賬。',
    emptyScreen: {
      title: '購物車內沒有商品',
      subtitle: '您還未將任何商品加入購物車。',
      button: '立即選購',
    },
    footerView: {
      button: '結賬',
      checkoutDisabled: '暫停接受 App 訂單',
      storeClosed: '分店休息中',
    },
    textButton: {
      addPromoCode: '使用優惠碼',
      addNote: '新增備註',
      edit: '編輯',
    },
    errors: {
      cartMaxNumOfQty: '抱歉，每張訂單最多可購買{{count}}件商品。',
      cartMaxNumOfSku: '抱歉，每張訂單最多可購買{{count}}款商品。',
      checkoutDisabled: '抱歉！本店暫時未能接受 App 訂單，請稍後再透過 App 落單。',
      storeClosed: '本店現正休息。',
      userNotEnoughLoyaltyPoints: '抱歉，您的點數不足，請從購物車移除商品後再繼續。',
      userCannotUseLoyaltyPoints: '抱歉，您未能使用點數，請從購物車移除商品後再繼續。',
    },
    inlineErrors: {
      cartMaxNumOfQtyPerSku: '此商品最多可購買{{count}}件，請調整數量後再繼續。',
      checkoutNotAllowed: '此商品未能結賬，請從購物車移除後再繼續。',
      invalidMenuCodeFilter: '此商品今天不供應，請移除後再繼續。',
      invalidMenuFilterCommerceChannel: '此商品不適用於目前的訂購方式，請移除後再繼續。',
      invalidMenuFilterDayOfWeek: '此商品今天不供應，請移除後再繼續。',
      invalidMenuFilterStore: '此分店不供應此商品，請移除後再繼續。',
      invalidMenuFilterTimeSlot: '此商品現時不供應，請移除後再繼續，或稍後再試。',
      invalidMenuNotFilterCommerceChannel: '此商品不適用於目前的訂購方式，請移除後再繼續。',
      invalidMenuNotFilterDayOfWeek: '此商品今天不供應，請移除後再繼續。',
      invalidMenuNotFilterDayOfWeekTimeSlot: '此商品現時不供應，請移除後再繼續，或稍後再試。',
      invalidMenuNotFilterStore: '此分店不供應此商品，請移除後再繼續。',
      invalidMenuNotFilterStoreDayOfWeek: '此商品現時不供應，請移除後再繼續。',
      invalidMenuNotFilterStoreDayOfWeekTimeSlot: '此商品現時不供應，請移除後再繼續。',
      invalidMenuNotFilterStoreTimeSlot: '此商品現時不供應，請移除後再繼續。',
      invalidMenuNotFilterTimeSlot: '此商品現時不供應，請移除後再繼續。',
      invalidStockLevel: '此商品暫時缺貨，請移除後再結賬。',
      invalidStoreOpeningHours: '本店現正休息，請稍後再試。',
      invalidStoreSettings: '本店暫停接受訂單，請稍後再試。',
      notEnoughStock: '存貨不足，請減少數量後再繼續。',
      skuInactive: '此商品已停售，請從購物車移除後再繼續。',
      skuStockLevelExceeded: '已超出可購買數量，請減少數量後再繼續。',
      soldOut: '此商品暫時缺貨，請從購物車移除後再繼續。',
    },
    item: {
      memberPriceLabel: '會員價',
      delete: '移除',
      validPeriod: {
        prefix: '有效期：',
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
        title: '未能結賬？',
        html: '請先處理以紅字標示的問題，然後再繼續。',
        buttons: {
          dismiss: '確定',
        },
      },
    },
    orderMethod: {
      ecom: {
        shippedFromWarehouse: '送貨',
        collectAtStore: '分店自取',
        deliveredByStore: '分店送貨',
        takeHome: '即場取貨',
        warehouseStockCollectAtStore: '分店自取',
      },
      evoucher: {
        default: '電子禮券',
        electronicPurchase: '電子禮券',
      },
      takeAway: {
        default: '外賣自取',
        collectAtStore: '外賣自取',
      },
      takeAwayDineIn: {
        default: '堂食',
      },
      delivery: {
        default: '外送',
        deliveredByStore: '外送',
      },
      dineIn: {
        default: '堂食',
        takeHome: '堂食',
      },
      dineInPreOrder: {
        default: '堂食',
        takeHome: '堂食',
      },
      dineInMenu: {
        default: '堂食',
        takeHome: '堂食',
      },
      default: '訂購方式',
      incomplete: '按此選擇訂購方式',
    },
    deliveryType: {
      title: '送貨方式',
      pickStoreTitle: '自取分店',
      pickStoreButton: '選擇分店',
      edit: '更改',
      errorPickStore: '請選擇分店',
      collectAtStore: '分店自取',
      deliveredByCvs: '便利店取貨',
      deliveredByStore: '分店送貨',
      shippedFromWarehouse: '送貨',
      takeHome: '即場取貨',
      warehouseStockCollectAtStore: '分店自取',
    },
    upsell: {
      youAreSaving: {
        html: '您已節省<b>{{amount}}</b>',
      },
      upgradeMembership: {
        html: "立即<a href='cart/customer-ranks'>升級會籍</a>，尊享更多專屬禮遇",
      },
    },
    dineIn: {
      footerView: {
        button: '落單',
      },
      toast: {
        success: '已加入點餐清單',
      },
      table: {
        title: '枱號',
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
        placeholder: '例如：請將貨品放在門口',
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
      title: '您未有儲存信用卡',
      button: '返回',
    },
  },
};
