/**
 * Supplies the Traditional Chinese wording for the app's screens as one nested constant, keyed by
 * screen, then by section or control, down to plain strings. Nothing is computed here: a {{name}}
 * token marks a value to be substituted at lookup, so its spelling must survive translation.
 * Groups with zero, one and other hold count-dependent variants; in cart.subtotalWithQty a count
 * of 3 fits other and reads 小計 (3件), while zero and one omit the number. Strings under html-like
 * keys carry markup and link targets, and dateFormat entries hold patterns such as YYYY年M月, so
 * translate only the words around those parts.
 */
export const screens = {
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
        html: '我的點數 <b>{{points}}點</b>',
        prefix: '我的點數 ',
        suffix: '',
        unit: '點',
      },
      pointsExpiryNote: '{{points}}點將於{{expiryDate}}到期',
      signUpOrLogin: '註冊或登入',
      totalSpending: '累積消費',
      totalSpendingFromDate: '自{{fromDate}}起',
      membershipInfo: '我的會員權益',
      membershipUpgradeProgress: {
        title: {
          html: '<p>再累積<b>{{value}}點</b>即可升級為<b>{{membership}}</b></p>',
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
        label: '設為預設收件地址',
        placeholder: '',
      },
      isBilling: {
        label: '設為預設帳單地址',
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
  articleFilter: {
    title: '篩選',
    categories: '分類',
    sortBy: '排序',
    clearAll: '清除',
    all: '所有{{filterName}}',
    viewItems: '查看文章',
    clear: '清除',
    tags: '標籤',
    emptyScreen: {
      title: '目前沒有篩選條件',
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
  callForServiceMenu: {
    buttons: {
      selfCheckout: '結帳',
    },
  },
  camera: {
    message: '將條碼或 QR Code\n對準框內即可掃描',
    title: '掃描',
    typeCode: '輸入或貼上代碼',
    button: {
      close: '取消',
      reset: '點一下重新掃描',
    },
    noCameraAccess: {
      alert: {
        title: '無法使用相機',
        description: '請在裝置設定中允許使用相機。',
        button: {
          cancel: '取消',
          appSettings: '前往設定',
        },
      },
    },
  },
  canTransferInTransferableCouponTokens: {
    emptyScreen: {
      title: '您還沒有電子禮券',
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
    cartOrdered: '已不在購物車中的商品，可在您的訂單 {{number}} 中找到。',
    notCarriedOver: '以下商品已無法選購，未加入新的購物車：{{name}}',
    someNotCarriedOver: '部分商品已無法選購，未加入新的購物車。',
    accountNeeded: '如要下單，請先登入或註冊會員。',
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
      message: '留言：\n{{message}}',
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
      pickStoreTitle: '門市',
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
      notOrdered: '以下品項已從購物車移除，並未送出點餐：{{name}}',
      unconfirmed: {
        alert: '廚房可能已收到您的點餐。請放心再試一次，不會重複下單。',
        line: '尚未確認，廚房可能已收到此品項。',
      },
    },
  },
  checkout: {
    addNote: '新增備註',
    agreeTerms:
      '<p>我同意<a href="terms-and-conditions"><u>服務條款</u></a>與<a href="privacy-policy"><u>隱私權政策</u></a>，並確認已閱讀且了解以上說明。</p>',
    delivery: '運費',
    discount: '折扣',
    estimatedArrival: '預計送達時間',
    estimatedArrivalSubtitle: '30至50分鐘',
    note: '備註',
    subtotal: '小計',
    total: '總計',
    serviceCharge: '服務費',
    pickupStoreLocationNotAvailable: '尚未選擇門市。',
    takeAwayClosed: '抱歉，門市目前未營業。',
    takeAwayNotAvailable: '抱歉，目前沒有可選的外帶取餐時段。',
    footerView: {
      button: '下單',
    },
    billingAddress: {
      addNew: '新增帳單地址',
      title: '帳單地址',
    },
    deliveryAddress: {
      addNew: '新增收件地址',
      title: '收件地址',
      default: '預設地址',
    },
    invoiceAddress: {
      addNew: '新增發票地址',
      title: '發票地址',
    },
    newBillingAddress: {
      title: '新帳單地址',
    },
    newDeliveryAddress: {
      title: '新收件地址',
    },
    newInvoiceAddress: {
      title: '新發票地址',
    },
    cartDiscountReminders: {
      title: '這筆訂單還能更優惠',
      content: '使用下方優惠券，即享額外優惠。',
    },
    deliveryMethod: {
      title: '配送方式',
      needsAddress: '選擇收件地址後即會顯示配送方式。',
      undeliverable: '此訂單無法配送到這個地址。',
    },
    deliveryDate: {
      label: '配送日期',
      placeholder: '選擇日期',
    },
    deliveryTimeSlot: {
      label: '配送時段',
      placeholder: '選擇時段',
    },
    deliveryType: {
      title: '取貨方式',
    },
    paymentsAccepted: {
      title: '可使用的付款方式',
    },
    shipmentDetails: {
      title: '配送資訊',
    },
    textButton: {
      addPromoCode: '使用優惠碼',
      addNote: '新增備註',
      edit: '編輯',
    },
    promotion: {
      title: '優惠',
      note: '每筆訂單限用一組優惠碼',
    },
    pickupStoreLocation: {
      default: '門市',
      dineIn: '內用門市',
    },
    pickupStore: {
      label: '門市',
      placeholder: '選擇門市',
      edit: '更換門市',
    },
    courierService: {
      errors: {
        cartPriceTotalInsufficientForCourierService: '購物車總額未達此配送方式的最低消費',
        default: '這筆訂單無法使用此配送方式',
      },
    },
    coupons: {
      button: {
        apply: '使用',
        useCoupons: '使用我的優惠券',
        addPromoCode: '使用優惠碼',
        delete: '移除',
      },
      instructions: '每次限用一項優惠',
      placeholder: '優惠碼',
      promoCodeTitle: '優惠碼',
      couponsTitle: '優惠券',
      validPeriod: '使用期限：',
    },
    coupon: {
      couponTokenTitle: '{{token}} - 折扣{{value}}',
      discountValue: '折扣{{value}}',
      errorMessage: {
        invalid: '優惠券無效，無法用於這筆訂單。',
        noApplicableSku: '優惠券不適用，請查看優惠券的使用條款。',
        notFulfilledCartTotalAmount: '優惠券無效，訂單金額未達使用門檻。',
        reachApplyLimitPerOrder: '優惠券無效，這筆訂單的優惠券數量已達上限。',
        notOwned: '優惠券僅限持有人使用，請查看優惠券的使用條款。',
        reachApplyLimitPerCartDiscount: '優惠券無效，這筆訂單的優惠券數量已達上限。',
        nonusableOnCommerceChannel: '優惠券不適用於此訂購方式，請查看優惠券的使用條款。',
        notAppliedVoucher: '優惠券無效，無法用於這筆訂單。',
        missingManualTrigger: '優惠券無效，無法用於這筆訂單。',
      },
    },
    metaInvoice: {
      title: '發票',
      type: {
        title: '發票類型',
        placeholder: '選擇發票類型',
        duplicate: '二聯式發票',
        triplicate: '三聯式發票',
      },
      isRequired: '請填寫{{field}}',
      invoiceOptions: {
        title: '發票資訊',
        uniformSn: '統一編號',
        invoiceTitle: '發票抬頭',
      },
      uniformSnLengthError: '統一編號須為8位數字',
    },
    codesDropped: '您的購物車已變更，請重新套用優惠碼或優惠券。',
    modalDialog: {
      agree: {
        title: '還不能下單',
        html: '請先同意我們的條款。',
        buttons: {
          dismiss: '確定',
        },
      },
      billingAddress: {
        title: '還不能下單',
        html: '請先選擇帳單地址。',
        buttons: {
          dismiss: '確定',
        },
      },
      disableCheckout: {
        title: '還不能下單',
        html: '請先處理紅字標示的問題。',
        buttons: {
          dismiss: '確定',
        },
      },
      pickupStore: {
        title: '還不能下單',
        html: '請先選擇自取門市。',
        buttons: {
          dismiss: '確定',
        },
      },
      pickupTime: {
        title: '還不能下單',
        html: '請先選擇門市自取的日期和時間。',
        buttons: {
          dismiss: '確定',
        },
      },
      deliveryAddress: {
        title: '還不能下單',
        html: '請先選擇收件地址。',
        buttons: {
          dismiss: '確定',
        },
      },
      deliveryMethod: {
        title: '還不能下單',
        html: '請先選擇配送方式。',
        buttons: {
          dismiss: '確定',
        },
      },
      deliveryTime: {
        title: '還不能下單',
        html: '請先選擇配送日期和時段。',
        buttons: {
          dismiss: '確定',
        },
      },
      taiwanInvoice: {
        title: '還不能下單',
        html: '請先選擇發票類型。',
        buttons: {
          dismiss: '確定',
        },
      },
      takeAwayTime: {
        title: '還不能下單',
        html: '請先選擇外帶取餐時間。',
        buttons: {
          dismiss: '確定',
        },
      },
      cartChanged: {
        title: '購物車已有變動',
        html: '請確認購物車內容，再重新結帳。',
        buttons: {
          dismiss: '確定',
        },
      },
      totalChanged: {
        title: '總金額已有變動',
        html: '訂單總金額已從 {{before}} 變更為 {{now}}，請核對後再確認。',
        buttons: {
          dismiss: '確定',
        },
      },
      checkChoices: {
        title: '請再次確認訂單',
        html: '購物車已更新，部分選項可能已重設。請確認後再下單。',
        buttons: {
          dismiss: '確定',
        },
      },
      discountReminder: {
        title: '使用優惠券？',
        html: '按「使用」即可套用此優惠券。',
        buttons: {
          apply: '使用',
          dismiss: '取消',
        },
      },
    },
    takeAwayTime: {
      label: '外帶取餐時間',
      placeholder: '選擇時間',
      errors: {
        takeAwayTimeUnavailable: '抱歉，此時段目前無法選擇，請改選其他時段',
      },
      title: '外帶取餐時間',
      options: {
        immediate: '儘快',
      },
    },
    dineInDetails: {
      location: {
        title: '內用門市',
      },
      table: {
        title: '桌號',
        value: '桌號 {{table}}',
      },
      time: {
        title: '下單時間',
        value: '{{date}} {{time}}',
      },
      qrCodeCheckout: {
        table: '桌號 {{table}}',
        orderNumberLabel: '您的訂單編號：',
        instructions: '請向櫃檯人員出示此 QR Code\n以完成付款。',
      },
      thankYou: {
        title: '謝謝您！',
        message: '我們已收到訂單，正在為您準備。',
      },
      accountNeeded: '如要用手機付款，請先登入或註冊會員。您也可以請服務人員結帳。',
      emptyScreen: {
        button: '查看菜單',
        title: '尚未點餐',
        subtitle: '',
      },
    },
  },
  checkoutComplete: {
    promotion: '優惠',
    item: {
      couponTokenTitle: '{{token}} - 折扣{{value}}',
    },
    orderSummary: {
      title: '訂單摘要',
    },
    button: {
      continueShopping: '繼續',
    },
    orderLine: {
      priceTagLabel: '價格',
      storePickupLocation: '自取門市',
      storePickupTime: '自取時間',
    },
    priceSummary: {
      delivery: '運費',
      discount: '折扣',
      quantity: '數量',
      serviceCharge: '服務費',
      subtotal: '小計',
      title: '金額明細',
      total: '總計',
      payWith: '付款方式',
    },
    orderInformation: {
      title: '訂單資訊',
      orderDate: '日期：',
      orderTime: '時間：',
      orderNumber: '編號：',
      orderStatus: '狀態：',
      membershipUpgradeTitle: '會員升級',
      emailAddress: '電子郵件信箱',
      orderStatusValue: {
        default: '--',
        pending: '待處理',
        hold: '暫緩處理',
        declined: '付款未完成',
        confirmed: '已確認',
        reserved: '已保留',
        shipped: '已出貨',
        authorized: '已授權',
        completed: '已完成',
        failed: '處理失敗',
        refunded: '已退款',
        cancelled: '已取消',
        waitingForApproval: '等待確認',
        readyToReceive: '可領取',
      },
    },
    paymentComplete: {
      dateOrdered: '下單日期：{{date}}',
      title: '下單成功',
      thankYou: '感謝您的訂購',
      orderNumber: '您的訂單編號：',
      orderInstructionsReadyToReceive: '訂單已備妥，請出示 QR Code 領取。',
      orderInstructions: {
        collectAtStore: '訂單備妥後，您會收到取貨用的 QR Code。',
        deliveredByCvs: '',
        shippedFromWarehouse: '',
        takeHome: '感謝您的光臨。\n期待再次為您服務。',
        deliveredByStore: '',
        warehouseStockCollectAtStore: '訂單備妥後，您會收到取貨用的 QR Code。',
        electronicPurchase: '',
      },
    },
    paymentInformation: {
      title: '付款資訊',
      billingAddress: '帳單地址',
      payment: '付款',
      paymentAmountWithValue: '付款金額：{{value}}',
      paymentMethodWithValue: '付款方式：{{value}}',
      paymentStatusWithValue: '付款狀態：{{value}}',
      paymentLabelWithValue: '{{label}}：{{value}}',
      paymentQrCodeInstructions:
        '<p>請記下繳費代碼，至 7-ELEVEN、全家、萊爾富或 OK 超商的多媒體機台繳費。<br />操作說明請見<a href="https://www.newebpay.com/" target="_blank">金流服務網站</a>。</p>',
      paymentReservedOfflinePaymentInstructions:
        '<p>使用 ATM 轉帳或超商繳費時，訂單狀態會在銀行或超商系統回覆後更新。超商繳費約需6至24小時。</p>',
      paymentMethodValue: {
        alipay: '支付寶',
        bank: '銀行',
        bbpos: 'BBPOS',
        cash: '現金',
        cheque: '支票',
        cod: '貨到付款',
        credit_card: '信用卡',
        cybersource: '信用卡',
        digibyte: 'DigiByte',
        gmo_card: '信用卡',
        gmo_link: '信用卡',
        litepaid: '數位貨幣',
        manual: '人工處理',
        mollie: '信用卡／銀行',
        pay2go: '立即付款',
        qfpay: 'QFPay',
        qfpay_overseas: 'QFPay（海外）',
        qpos: 'Qpos',
        wechat: '微信支付',
      },
    },
    shipment: {
      shippingCompanyWithValue: '物流公司：{{value}}',
      shippingSummaryWithValue: '配送：{{value}}',
      title: {
        deliveryAddress: '收件地址',
        shipmentInformation: '配送資訊',
        shippedFromWarehouse: '宅配',
        collectAtStore: '門市自取',
        deliveredByCvs: '超商取貨',
        takeHome: '店內消費',
        deliveredByStore: '門市配送',
        warehouseStockCollectAtStore: '門市自取',
        electronicPurchase: '無需配送',
        default: '您的商品',
      },
    },
  },
  checkoutOrderConfirmation: {
    shipment: {
      htmlByType: {
        default:
          "<img src='{{banner}}' /> <rounded>自取地點與時間：<br /><em>{{location}}<br />{{time}}</em></rounded>",
        delivery: '<rounded>配送地點：<br /><em>{{location}}<br />{{time}}</em></rounded>',
        dineIn: '<rounded>內用地點：<br /><em>{{location}}，桌號 {{table}}<br />{{time}}</em></rounded>',
        fallback: '',
        locationOnly: "<img src='{{banner}}' /> <rounded>自取地點：<br /><em>{{location}}</em></rounded>",
        timeOnly: '<rounded>自取時間：<br /><em>{{time}}</em></rounded>',
        takeAway: '<rounded>外帶地點：<br /><em>{{location}}<br />{{time}}</em></rounded>',
        diningMode: {
          pickup: '<rounded>外帶地點：<br /><em>{{location}}<br />{{time}}</em></rounded>',
          dineIn: '<rounded>內用地點：<br /><em>{{location}}</em></rounded>',
        },
      },
    },
    title: '確認訂單',
    descriptionHtml: '<h5>確定下單？</h5> <p>確認後，我們會帶您前往安全付款頁面。</p>',
    buttons: {
      dismiss: '取消',
      confirm: '確認',
    },
  },
  checkoutPayment: {
    notConfigured: '此付款方式尚未設定，請選擇其他付款方式。',
    orderCancelled: '此訂單已被取消，您不需付款。',
    walletMissing: '您的手機尚未安裝此電子錢包。請先安裝，或返回選擇其他付款方式。',
    emptyScreen: {
      title: '沒有付款方式',
      subtitle: '抱歉，目前沒有可用的付款方式。',
      button: '繼續',
    },
    loadingView: {
      paymentProcessing: '付款處理中，\n請稍候…',
      takingLonger: '處理時間較長，您可以先查看訂單狀態。',
      viewOrder: '查看訂單',
    },
    modalDialog: {
      button: '下單',
    },
    removePaymentTokenDialog: {
      button: '移除',
    },
    paymentMethodSection: {
      removePaymentToken: '移除',
      headers: {
        others: '其他付款方式',
      },
      names: {
        add: '新增信用卡',
        oneTime: '單次付款（不儲存信用卡）',
      },
    },
    paymentMethods: {
      adyen: '信用卡',
      alipay: '支付寶',
      applepay: 'Apple Pay',
      bank: '銀行轉帳',
      bbpos: 'BBPOS',
      braintreePaypal: 'PayPal',
      cash: '現金',
      cheque: '支票',
      cod: '貨到付款',
      creditCard: '信用卡',
      cybersource: '信用卡',
      cybersourceApplepay: 'Apple Pay',
      digibyte: 'DigiByte',
      gmoCard: '信用卡',
      gmoLink: '信用卡',
      litepaid: '數位貨幣',
      manual: '人工處理',
      mollie: '信用卡／銀行',
      pay2go: '立即付款',
      paypal: 'PayPal',
      qfpay: 'QFPay',
      qfpayOverseas: 'QFPay（海外）',
      qpos: 'Qpos',
      qtpay: 'Qtpay',
      wechat: '微信支付',
      description: {
        braintreePaypal: '使用您的 PayPal 帳號付款。',
      },
      selfCheckoutError: '「現場取貨」的商品無法在店外購買。請改為宅配，或從購物車刪除。',
    },
  },
  countryPicker: {
    emptyScreen: {
      title: '找不到國家／地區',
    },
  },
  countrySelector: {
    search: '搜尋國家／地區或國碼',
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
      suffix: '點',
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
        text: '您確定要用{{points}}點兌換此優惠券嗎？',
        buttons: {
          confirm: '確認',
          dismiss: '取消',
        },
      },
    },
  },
  couponTokenDetail: {
    emptyScreen: {
      title: '抱歉，找不到此優惠券',
      button: '查看我的優惠券',
    },
    modalDialog: {
      requireCouponSecret: {
        title: '啟用禮券',
        text: '確定要啟用這張電子禮券嗎？',
        buttons: {
          confirm: '確認',
          dismiss: '取消',
        },
      },
      requireTransferableCouponSecret: {
        title: '啟用禮券',
        text: '確定要啟用這張電子禮券嗎？啟用後將無法再轉贈他人。',
        buttons: {
          confirm: '確認',
          dismiss: '取消',
        },
      },
      success: {
        title: '加入成功',
        text: '優惠券已加入購物車。',
        buttons: {
          ok: '查看購物車',
          dismiss: '確定',
        },
      },
      transferInNotFound: {
        title: '提醒',
        html: '',
        text: '此轉贈連結已失效。若您已領取禮券，請至「帳號」頁面的「我的優惠」查看。',
        buttons: {
          dismiss: '關閉',
        },
      },
      removeSuccess: {
        title: '移除成功',
        text: '優惠券已從購物車移除。',
        buttons: {
          confirm: '確定',
        },
      },
    },
    qrCode: {
      reminder: '請向服務人員出示 QR Code，即可享有優惠。',
    },
    qrCodeMask: {
      buttons: {
        activateCode: '啟用禮券',
      },
      reminder: '使用電子禮券前請先啟用，再向服務人員出示 QR Code。',
    },
    qrCodeMaskTransferable: {
      reminder: '使用電子禮券前請先啟用，再向服務人員出示 QR Code。',
    },
    toast: {
      couponSecretActivateSuccess: '電子禮券已啟用',
    },
    transferOut: {
      message: '送你一張電子禮券，希望你喜歡！',
    },
    transferSection: {
      buttons: {
        resend: '再次傳送轉贈訊息給朋友',
        transferable: '轉贈電子禮券',
        transferIn: '領取',
        transferInProgress: '收回轉贈',
      },
      description: {
        transferable: '',
        transferIn: '',
        transferInProgress: '您已將這張電子禮券轉贈給朋友。\n若要自己使用，請先收回轉贈。',
        unavailable: '抱歉，這張優惠券已無法使用',
      },
      subtitle: {
        transferable: '將這張電子禮券送給朋友',
        transferIn: '朋友送了這張電子禮券給您',
        transferInProgress: '您的電子禮券已送出',
        unavailable: '朋友送了這張電子禮券給您',
      },
      title: {
        transferable: '轉贈電子禮券',
        transferIn: '收到電子禮券',
        transferInProgress: '電子禮券轉贈',
        unavailable: '收到電子禮券',
      },
    },
    redeemCouponTaskErrorScreen: {
      title: '優惠券兌換失敗，請再試一次',
      button: '繼續',
    },
    countdown: {
      default: 'QR Code 將於 {{humanized}}失效',
      exceeded: 'QR Code 已失效',
    },
    share: {
      message: '送你一張電子禮券，希望你喜歡！',
    },
    shareSection: {
      title: '轉贈電子禮券',
      subtitle: '將這張電子禮券送給朋友',
      description: '',
      buttons: {
        confirm: '轉贈電子禮券',
      },
      sharedAt: '已分享',
    },
  },
  couponTokenTransferTransactions: {
    emptyScreen: {
      title: '您目前沒有優惠券轉贈紀錄',
      button: '查看我的優惠券',
    },
    item: {
      transferAtLabel: '轉贈日期',
      transferInLabel: '收到日期',
      transferOutLabel: '送出日期',
    },
    sectionHeader: {
      mostRecent: '最近',
      transferAtValue: '{{value}}的轉贈',
    },
  },
  couponTokens: {
    emptyScreen: {
      title: '您還沒有優惠券',
      button: '立即兌換',
    },
    item: {
      validityPeriod: '使用期限',
      status: {
        pending: '準備中',
        running: '處理中',
        completed: '已完成',
        expired: '已過期',
      },
      usableCouponTokenCount: '{{count}}張優惠券',
      startAt: '生效日期',
      sharedAt: '已分享',
    },
    sectionHeader: {
      expiresSoon: '即將到期',
      expiresAtValue: '{{value}}到期',
      redeemCouponTasks: '處理中',
      couponGroupDefault: '其他',
    },
    sortBy: '排序：{{value}}',
    sortByModal: {
      apply: '套用',
      createdAt: '最近兌換',
      expiresAtAsc: '最快到期',
      expiresAtDesc: '最晚到期',
      title: '排序',
    },
    sortByValue: {
      createdAtDesc: '最近兌換',
      expiresAtAsc: '最快到期',
      expiresAtDesc: '最晚到期',
    },
  },
  couponTokensGroupByCoupon: {
    emptyScreen: {
      title: '您還沒有優惠券',
      button: '立即兌換',
    },
  },
  coupons: {
    emptyScreen: {
      title: '目前沒有優惠',
    },
    item: {
      redemptionPeriod: '兌換期限',
    },
    sectionHeader: {
      expiresSoon: '即將到期',
      expiresAtValue: '{{value}}到期',
      expiresAtDateFormat: 'YYYY年 MMM',
      couponGroupDefault: '其他',
    },
    sortByValue: {
      endAtAsc: '最快到期',
      endAtDesc: '最晚到期',
      loyaltyPoints: '所需點數',
    },
    button: {
      addRedemptionCode: '輸入兌換碼',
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
  currentCustomerRank: {
    bottomSheetTitle: '我的會員權益',
    footerButton: {
      cannotUpgrade: '須由{{rank}}升級',
      current: '升級會員等級',
      upgrade: '升級會員等級',
    },
    viewMore: '查看詳情',
  },
  customerRankDetail: {
    footerView: {
      title: '選擇',
    },
  },
  customerRanks: {
    label: {
      extend: '目前等級',
    },
    footerButton: {
      cannotUpgrade: '須由{{rank}}升級',
      choose: '選擇',
      current: '目前等級',
      default: '選擇',
      extend: '續會',
      upgrade: '升級',
    },
    modalDialog: {
      extend: {
        title: '確定要續會嗎？',
        html: '<p>確定要延續您的{{rank}}會員資格嗎？接下來會前往安全付款頁面。</p>',
        buttons: {
          ok: '確認',
          dismiss: '取消',
        },
      },
      extendWithOptions: {
        title: '確定要續會嗎？',
        html: {
          prefix: '<p>您可以選擇以下續會方式：</p>',
          pay: '<p>{{index}}. 支付{{amount}}，續會 {{period}}</p>',
          usePoints: {
            negative:
              '<p>{{index}}. 使用{{points}}點，續會 {{period}}（點數不足，您目前有{{remaining}}點）</p>',
            positive:
              '<p>{{index}}. 使用{{points}}點，續會 {{period}}，扣除後剩餘：</p><p>{{remaining}}點</p>',
          },
          or: '<p>— or —</p>',
        },
        buttons: {
          pay: '支付{{amount}}續會 {{period}}',
          usePoints: '使用{{points}}點續會 {{period}}',
        },
      },
      upgrade: {
        title: '確定要升級會員嗎？',
        html: '<p>確定要升級為{{rank}}嗎？接下來會前往安全付款頁面。</p>',
        buttons: {
          ok: '確認',
          dismiss: '取消',
        },
      },
      upgradeWithOptions: {
        title: '確定要升級會員嗎？',
        html: {
          prefix: '<p>您可以選擇以下升級方式：</p>',
          pay: '<p>{{index}}. 支付{{amount}}，升級會員 {{period}}</p>',
          usePoints: {
            negative:
              '<p>{{index}}. 使用{{points}}點，升級會員 {{period}}（點數不足，您目前有{{remaining}}點）</p>',
            positive:
              '<p>{{index}}. 使用{{points}}點，升級會員 {{period}}，扣除後剩餘：</p><p>{{remaining}}點</p>',
          },
          or: '<p>— 或 —</p>',
        },
        buttons: {
          pay: '支付{{amount}}升級 {{period}}',
          usePoints: '使用{{points}}點升級 {{period}}',
        },
      },
    },
    price: {
      points: '{{points}}點',
      zero: '免費',
    },
    lockedBenefit: '未包含',
    viewMore: '查看詳情',
    emptyScreen: {
      title: '目前沒有可選的會員方案',
      button: '重試',
    },
  },
  deleteUserAccount: {
    formField: {
      reason: {
        errors: {
          required: '請輸入刪除原因',
        },
        label: '刪除原因',
        placeholder: '請告訴我們您刪除帳號的原因',
      },
      dataDeletion: {
        errors: {
          required: '',
        },
        label: '帳號刪除後，所有訂單與使用紀錄都會消失。基於安全與隱私考量，這些資料無法復原。',
      },
      ordersHandling: {
        errors: {
          required: '',
        },
        label: '若您有處理中的訂單，我們仍會完成這些訂單。',
      },
    },
    description: '如要永久刪除帳號，請逐一勾選以下事項，表示同意。',
    beforeContinueNote: '您已確認以上所有事項了嗎？',
    buttons: {
      continue: '確定，立即刪除',
      cancel: '取消',
    },
  },
  deleteUserAccountComplete: {
    title: '',
    description: '您的帳號已永久刪除。',
    buttons: {
      continue: '完成',
    },
  },
  dineInComplete: {
    title: '感謝您的光臨！',
    subtitle: '本桌的點餐已結束。如需再次下單，請選擇訂購方式。',
    buttons: {
      orderMethod: '選擇訂購方式',
    },
  },
  discover: {
    button: {
      undo: '上一張',
      dislike: '不喜歡',
      like: '喜歡',
      buy: '查看商品',
    },
    stayTuned: '目前就這些了，\n更多推薦即將登場！',
    intro: '滑動選出您的喜好，發現更多心動商品',
    swipeRightToLike: '♡ 向右滑表示喜歡',
    swipeLeftToLike: '✕ 向左滑表示不喜歡',
    getStarted: '立即開始',
  },
  emailTokenAuthentication: {
    verificationCodeResent: '已重新發送驗證碼',
    error: {
      requiredFieldsAllBlank: '請填寫標示為紅色的欄位',
    },
    sentTokenText: '驗證碼已寄至以下電子郵件信箱',
    verificationText: '請在下方輸入驗證碼。',
    verificationTextSec: '',
    buttons: {
      sendToken: '發送驗證碼',
      resendToken: '重新發送驗證碼',
      submit: '確認',
    },
  },
  expiredCoupons: {
    emptyScreen: {
      title: '尚無優惠券紀錄',
    },
    sectionHeader: {
      expiresAtValue: '{{value}}到期',
    },
  },
  favourites: {
    color: '顏色：{{value}}',
    deleteRow: '移除',
    emptyScreen: {
      title: '目前沒有收藏',
      button: '開始選購',
    },
    price: {
      nonMember: '非會員價',
      member: '會員價',
    },
  },
  forceUpgrade: {
    button: {
      text: '立即更新',
    },
  },
  isolateCart: {
    coupon: {
      offerNotAvailable: '優惠碼優惠目前無法使用',
      invalidCode: '抱歉，此優惠碼無效。',
      title: '優惠碼',
      instruction: '輸入優惠碼，即享優惠。',
      button: {
        apply: '使用',
      },
    },
    deliveryAddress: {
      title: '收件地址',
      emptyAddress: '新增收件地址',
    },
    priceSummary: {
      quantity: '數量',
      subtotal: '小計',
      delivery: '運費',
      discount: '折扣',
      total: '總計',
    },
    termsCheckbox: '我同意服務條款與隱私權政策。',
    button: {
      placeOrder: '下單',
    },
  },
  languagePicker: {
    button: {
      submit: '確認',
    },
    locale: {
      changeAlert: {
        title: '重新啟動',
        message: '您已變更語言。App 需要重新啟動，新的語言才會生效。',
        cancel: '取消',
        quit: '立即重新啟動',
      },
    },
    footnotes: 'App 及{{siteName}}寄給您的訊息將使用您選擇的語言。',
  },
  loginRegister: {
    signInMobileEmail: '使用手機號碼或電子郵件登入',
    signInMobile: '使用手機號碼登入',
    signFacebook: '使用 Facebook 登入',
    signApple: '透過 Apple 登入',
    continue: '繼續',
    skip: '略過',
    or: '或',
    continueAsGuest: '以訪客身分繼續',
    signUp: '還不是會員？立即註冊',
    header: {
      API: 'API',
      cancel: '取消',
      done: '完成',
      login: '登入',
      skip: '略過',
    },
    message: '請輸入手機號碼，即可登入或註冊。',
    phone: {
      label: '手機號碼',
      placeholder: '',
    },
    placeholder: {
      mobileNumber: '手機號碼',
    },
    title: '歡迎',
    signInEmail: '使用電子郵件登入',
  },
  memberCart: {
    discount: '優惠',
    paymentsAccepted: {
      title: '可使用的付款方式',
    },
    subtotal: '小計',
    textButton: {
      addPromoCode: '使用優惠碼',
      addNote: '新增備註',
      edit: '編輯',
      remove: '移除',
    },
    title: {
      promotion: '優惠',
      note: '備註',
    },
    total: '總計',
    agreeTerms:
      '<p>下單即表示我同意<a href="terms-and-conditions"><u>服務條款</u></a>與<a href="privacy-policy"><u>隱私權政策</u></a>，並確認已閱讀且了解以上說明。</p>',
    footerView: {
      button: '下單',
    },
    membershipUpgradeTitle: '會員升級',
    notOffered: '您的會員等級剛剛有變更，此項升級或續會不再適用。',
    modalDialog: {
      agree: {
        title: '還不能下單',
        html: '請先同意我們的條款。',
        buttons: {
          dismiss: '確定',
        },
      },
    },
  },
  memberQrcode: {
    close: '關閉',
    empty: '沒有會員碼',
    instructions: '請向服務人員出示此會員碼。',
    title: '會員碼',
    defaultOpenSetting: '開啟 App 時顯示會員碼',
    qrCodeExpiresTimeNote: '此 QR Code 有效至',
    rankExpiresTimeNote: '會員到期日：{{date}}',
  },
  modalDialog: {
    modalParams: {
      selectScanMethod: {
        title: '掃描點餐',
        html: '<p>請掃描桌上的 NFC 標籤或 QR Code，即可開始點餐。</p>',
        buttons: {
          dismiss: '取消',
          scanTag: '掃描 NFC 標籤',
          scanQrCode: '掃描 QR Code',
        },
      },
      nfcScanFail: {
        title: '掃描失敗',
        html: '<p>請再試一次，或請服務人員協助。</p>',
        buttons: {
          dismiss: '取消',
          continue: '重試',
        },
      },
      nfcNotEnabled: {
        title: '尚未開啟 NFC',
        html: '<p>請在裝置設定中開啟 NFC 後再試，或請服務人員協助。</p>',
        buttons: {
          dismiss: '取消',
          continue: '開啟 NFC',
        },
      },
      noNfcSupport: {
        title: '裝置不支援 NFC',
        html: '<p>您的裝置不支援 NFC 掃描，請選擇其他訂購方式，或先瀏覽菜單。</p>',
        buttons: {
          dismiss: '取消',
          continue: '選擇訂購方式',
        },
      },
      callForServiceRequestReceived: {
        title: '已收到您的需求',
        html: '<p>服務人員前往時，我們會通知您。</p>',
        buttons: {
          dismiss: '確定',
        },
      },
      assignOrderConfirmation: {
        title: '領取點數',
        html: '<p>確定要領取這筆訂單的點數嗎？</p>',
        buttons: {
          dismiss: '取消',
          continue: '確認',
        },
      },
      assignOrderBelongsToOther: {
        title: '抱歉',
        html: '<p>這筆訂單屬於其他會員。</p>',
        buttons: {
          continue: '確定',
        },
      },
      assignOrderNotFound: {
        title: '抱歉',
        html: '<p>請稍後再試。</p>',
        buttons: {
          continue: '關閉',
        },
      },
      assignOrderSuccess: {
        title: '申請成功！',
        html: '<p>您已成功送出領取這筆訂單點數的申請。</p>',
        buttons: {
          dismiss: '關閉',
          orderDetail: '查看訂單詳情',
          coupons: '瀏覽好禮',
        },
      },
      openTableOrderMethodDineInUnavailable: {
        title: '抱歉',
        html: '<p>目前無法使用此訂購方式。</p>',
        buttons: {
          continue: '確定',
        },
      },
      assignOrderShopifyOrderNotFound: {
        title: '抱歉',
        html: '<p>系統尚未收到這筆 Shopify 訂單，請稍後再試。</p>',
        buttons: {
          continue: '關閉',
        },
      },
      assignOrderOrderStateInvalid: {
        title: '抱歉',
        html: '<p>訂單尚未完成處理，請稍後再試。</p>',
        buttons: {
          continue: '關閉',
        },
      },
      whatsappTokenVerificationRedirect: {
        title: '透過 WhatsApp 驗證',
        html: '<ol><li>在 WhatsApp 聊天室按下傳送</li><li>傳送後，點選訊息中的連結繼續<br /></li></ol>',
        buttons: {
          dismiss: '取消',
          continue: '前往 WhatsApp',
        },
      },
      whatsappTokenVerificationRetryEnd: {
        title: '登入失敗',
        html: '<p>抱歉，無法透過 WhatsApp 登入。請再試一次，或改用簡訊登入。</p>',
        buttons: {
          dismiss: '取消',
          continue: '重試',
        },
      },
      quantityValueInput: {
        title: '輸入數量',
        errors: {
          outOfRange: '請輸入{{min}}到{{max}}之間的數量。',
          invalid: '請輸入整數。',
          tooFew: '數量最少為{{min}}。',
        },
        buttons: {
          dismiss: '取消',
          continue: '確認',
        },
      },
      requireInAppScanner: {
        title: '開始點餐',
        html: '<p>請使用 App 內的掃描功能掃描內用 QR Code，即可開始點餐。</p>',
        buttons: {
          continue: '掃描 QR Code',
          dismiss: '取消',
        },
      },
      declineOrderConfirmation: {
        title: '抱歉',
        html: '<p>無法新增或變更購物車內的商品，因為另有一筆付款正在進行。您要取消還是繼續這筆付款？</p>',
        buttons: {
          dismiss: '繼續付款',
          continue: '取消付款',
        },
      },
      paymentInProgress: {
        title: '付款進行中',
        html: '<p>另一位顧客正在為這個購物車付款，請待付款完成後再試。</p>',
        buttons: {
          continue: '確定',
        },
      },
      couponAutoAssignItemProductNotFound: {
        title: '抱歉',
        html: '<p>找不到此商品，或商品目前無法供應。</p>',
        buttons: {
          dismiss: '取消',
          continue: '選擇其他訂購方式',
        },
      },
    },
  },
  moreMenu: {
    emptyMessage: {
      title: '抱歉，這裡目前沒有內容',
    },
  },
  networkConnection: {
    button: '重試',
  },
  nfcScan: {
    messages: {
      start: '請掃描桌上的 NFC 標籤，開始點餐',
      success: '掃描成功',
    },
    androidNfcScanBottomSheet: {
      title: '準備掃描',
      button: {
        cancel: '取消',
      },
    },
  },
  notifications: {
    unread: '未讀',
    sectionTitle: {
      new: '最新',
      earlier: '先前',
    },
    emptyScreen: {
      title: '您目前沒有通知',
    },
  },
  orderDetail: {
    deliveryAddressPanel: {
      billingAddress: {
        sameAsShippingAddress: '與收件地址相同',
        title: '帳單地址',
      },
      pickupQrCode: {
        instructions: '請至門市出示此 QR Code 領取訂單。',
        title: '您的訂單編號：',
      },
      storeAdress: {
        title: '門市',
      },
      shippingAddress: {
        title: '收件地址',
      },
      shippingInfo: {
        title: '配送資訊',
        shipment: '配送編號',
        shippingCompany: '物流公司',
        proposedDeliveryDateTime: '配送日期與時間',
        proposedDeliveryDate: '配送日期',
        proposedDeliveryTime: '配送時間',
        proposedDeliveryDateUnspecified: '未指定',
        delivery: '配送狀態',
        status: '狀態',
        statusValue: {
          default: '--',
          pending: '準備中',
          hold: '暫緩處理',
          declined: '已取消',
          confirmed: '已確認',
          received: '已收貨',
          reserved: '已保留',
          shipped: '已出貨',
          authorized: '已授權',
          completed: '已完成',
          failed: '配送失敗',
          refunded: '已退款',
          cancelled: '已取消',
          packCompleted: '已包裝',
          readyToShip: '準備出貨',
          picking: '揀貨中',
          readyToReceive: '可領取',
          delivered: '已送達',
          waitingForApproval: '等待確認',
        },
      },
      takeAwayLocation: {
        title: '外帶門市',
        pickup: {
          title: '外帶門市',
        },
        dineIn: {
          title: '內用門市',
        },
      },
      takeAwayTime: {
        title: '外帶取餐時間',
        immediateTime: '{{date}} {{time}}',
        pickup: {
          title: '外帶取餐時間',
        },
        dineIn: {
          title: '內用時間',
        },
      },
      dineInLocation: {
        title: '內用門市',
        table: '桌號 {{table}}',
      },
    },
    deliveryPackage: '包裹{{count}}',
    deliveryType: {
      collectAtStore: '門市自取',
      deliveredByStore: '門市配送',
      shippedFromWarehouse: '宅配',
      takeHome: '店內消費',
    },
    footnote: {
      text: '對訂單有任何疑問嗎？歡迎聯絡客服。',
    },
    item: {
      colour: '顏色：{{value}}',
      size: '尺寸：{{value}}',
      skuCode: '商品編號：{{value}}',
      trackingNumber: '物流單號：{{value}}',
      unitPrice: '單價：{{value}} x {{count}}',
      couponTokenTitle: '{{token}} - 折扣{{value}}',
    },
    metaInvoice: {
      title: '發票',
      invoiceOptions: {
        twInvoiceType: '發票類型',
        twInvoiceUniformSn: '統一編號',
        twInvoiceTitle: '發票抬頭',
        twInvoiceDonateName: '捐贈單位',
        twInvoiceDonate: '發票捐贈',
        twInvoiceElectronicMobileBarcode: '手機條碼',
      },
    },
    modalDialog: {
      cancelOrder: {
        title: '取消訂單',
        html: '確定要取消訂單嗎？',
        buttons: {
          confirm: '確定',
          dismiss: '返回',
        },
      },
    },
    paymentInformation: {
      billingAddress: '帳單地址',
      payment: '付款',
      paymentAmountWithValue: '付款金額：{{value}}',
      paymentMethodWithValue: '付款方式：{{value}}',
      paymentQrCodeInstructions:
        '<p>請憑上方繳費代碼，至 7-ELEVEN、全家、萊爾富或 OK 超商的多媒體機台繳費。<br />QR Code 僅適用於 7-ELEVEN 的 ibon 機台。<br />操作說明請見<a href="https://www.newebpay.com/" target="_blank">金流服務網站</a>。</p>',
      paymentReservedOfflinePaymentInstructions:
        '<p>使用銀行轉帳、ATM 轉帳或超商代碼繳費後，訂單狀態約需6至24小時更新。<br />若之後仍未更新，請聯絡客服。</p>',
      paymentStatusWithValue: '狀態：{{value}}',
      paymentLabelWithValue: '{{label}}：{{value}}',
      title: '付款資訊',
      paymentStatusValue: {
        default: '--',
        pending: '未完成',
        hold: '暫緩處理',
        declined: '未獲接受',
        confirmed: '已確認',
        hook_received: '處理中',
        hookReceived: '處理中',
        reserved: '等待付款',
        authorized: '已授權',
        completed: '已完成',
        failed: '付款失敗',
        refunded: '已退款',
        cancelled: '已取消',
        void_completed: '已取消',
        voidCompleted: '已取消',
        error: '付款失敗',
      },
      paymentMethodValue: {
        alipay: '支付寶',
        bank: '銀行',
        bbpos: 'BBPOS',
        cash: '現金',
        cheque: '支票',
        cod: '貨到付款',
        credit_card: '信用卡',
        cybersource: '信用卡',
        digibyte: 'DigiByte',
        gmo_card: '信用卡',
        gmo_link: '信用卡',
        litepaid: '數位貨幣',
        manual: '人工處理',
        mollie: '信用卡／銀行',
        pay2go: '立即付款',
        qfpay: 'QFPay',
        qfpay_overseas: 'QFPay（海外）',
        qpos: 'Qpos',
        wechat: '微信支付',
      },
    },
    priceSummary: {
      delivery: '運費',
      discount: '折扣',
      quantity: '數量',
      subtotal: '小計',
      title: '金額明細',
      total: '總計',
      payWith: '付款方式',
      serviceCharge: '服務費',
    },
    orderInformation: {
      title: '訂單資訊',
      orderNo: '訂單編號',
      orderDate: '下單日期',
      orderDateAndTime: '日期與時間',
      orderDateAndTimeValue: '{{date}} {{time}}',
      orderTime: '下單時間',
      orderNumber: '訂單編號',
      orderSource: '訂單來源',
      orderStatus: '狀態',
      orderStatusValue: {
        default: '--',
        pending: '待處理',
        hold: '暫緩處理',
        declined: '付款未完成',
        confirmed: '已確認',
        reserved: '已保留',
        shipped: '已出貨',
        authorized: '已授權',
        completed: '已完成',
        failed: '處理失敗',
        refunded: '已退款',
        cancelled: '已取消',
        waitingForApproval: '等待確認',
      },
      membershipUpgradeTitle: '會員升級',
      emailAddress: '電子郵件信箱',
    },
    orderNo: '訂單編號',
    orderDateAndTime: '日期與時間',
    orderStatus: '狀態',
    orderType: '訂單類型',
    promotion: '優惠',
    returnOrderPanel: {
      title: '退貨',
    },
    storePickup: '門市自取',
    storePickupLocation: '自取門市',
    storePickupTime: '自取時間',
    diningMode: {
      pickup: {
        storePickupLocation: '外帶門市',
      },
      dineIn: {
        storePickupLocation: '內用門市',
      },
    },
    title: {
      returnRequestButton: '申請退貨',
      totalItemCount: {
        zero: '{{count}}件商品',
        one: '{{count}}件商品',
        other: '{{count}}件商品',
      },
      itemReturned: '已申請退貨',
      returnDetailButton: '查看退貨',
    },
    trackOrder: {
      writeToClipboard: '已複製物流單號。',
      title: '追蹤訂單',
    },
    buttons: {
      cancelOrder: '取消訂單',
      continue: '繼續',
      viewOrders: '查看我的訂單',
    },
    errorScreen: {
      title: '抱歉，無法載入訂單',
      button: '重試',
    },
  },
  orderMethod: {
    button: {
      cateringTakeAway: '開始點餐',
      confirm: '確認',
      continue: '繼續',
      delivery: '開始點餐',
      dineIn: '掃描桌號點餐',
      dineInMenu: '開始點餐',
      dineInPreOrder: '開始點餐',
      ecom: '開始選購',
      evoucher: '開始選購',
      takeAway: '開始點餐',
    },
    deliveryAddressesTitle: '選擇收件地址',
    modalDialog: {
      clearCart: {
        title: '要更換地點嗎？',
        html: '<p>購物車內的商品將會移除。確定要更換門市嗎？</p>',
        place: '新地點：{{place}}',
        buttons: {
          ok: '確認',
          dismiss: '取消',
        },
      },
      noStore: {
        title: '很抱歉',
        html: '<p>我們目前無法外送到這個地址。</p>',
        buttons: {
          dismiss: '關閉',
        },
      },
    },
    or: '或',
    placeholder: {
      delivery: '選擇收件地址',
      selectStore: '選擇門市',
      method: '選擇訂購方式',
    },
    stores: {
      warehouse: '線上商店',
    },
    table: '桌號 {{table}}',
    title: '您想如何點購？',
    values: {
      default: '[Order Method]',
      cateringTakeAway: '外燴自取',
      delivery: '外送',
      dineIn: '內用',
      dineInMenu: '內用菜單',
      dineInPreOrder: '內用預先點餐',
      ecom: '線上購物',
      evoucher: '電子禮券',
      takeAway: '外帶',
      takeAwayDineIn: '外帶／內用',
    },
  },
  orders: {
    deliveryType: {
      collectAtStore: '門市自取',
      deliveredByStore: '門市配送',
      shippedFromWarehouse: '宅配',
      takeHome: '店內消費',
      deliveredByCvs: '超商取貨',
      warehouseStockCollectAtStore: '門市自取',
      electronicPurchase: '無需配送',
    },
    emptyScreen: {
      title: '目前沒有訂單',
      subtitle: '您的訂單會顯示在這裡。',
      button: '開始選購',
    },
    orderNo: '#{{orderNo}}',
    orderReturnState: {
      title: '退貨：',
      label: {
        applied: '已申請',
      },
    },
    orderType: '訂單類型',
    pickupStore: '門市：{{store}}',
    returnedItemCount: {
      zero: '已退貨{{count}}件',
      one: '已退貨{{count}}件',
      other: '已退貨{{count}}件',
    },
    sectionHeader: {
      present: '今日訂單',
      past: '歷史訂單',
      dateFormat: 'YYYY年M月',
    },
    statusLabelText: {
      cancelled: '已取消',
      completed: '已完成',
      declined: '付款未完成',
      paid: '已付款',
      waitingForApproval: '等待確認',
      paymentPending: '等待付款',
      pending: '準備中',
    },
    total: '總計：{{total}}',
    totalItemCount: {
      zero: '{{count}}件商品',
      one: '{{count}}件商品',
      other: '{{count}}件商品',
    },
    totalItemCountWithOrderStatus: {
      zero: '{{count}}件商品 - {{status}}',
      one: '{{count}}件商品 - {{status}}',
      other: '{{count}}件商品 - {{status}}',
    },
    orderDateTime: '{{date}} {{time}}',
  },
  owned: {
    emptyScreen: {
      title: '您還沒有\n購買過的商品',
      button: '開始選購',
    },
    color: '顏色：{{value}}',
  },
  page: {
    emptyScreen: {
      title: '找不到這個頁面',
    },
  },
  passwordChange: {
    formField: {
      currentPassword: {
        label: '目前密碼',
        placeholder: '',
        errors: {
          required: '請輸入目前密碼',
          invalid: '目前密碼不正確',
          minimum: '密碼至少需要{{min}}個字元',
        },
      },
      password: {
        label: '新密碼',
        placeholder: '',
        errors: {
          required: '請輸入新密碼',
          invalid: '新密碼不正確',
          minimum: '密碼至少需要{{min}}個字元',
        },
      },
      passwordConfirmation: {
        label: '確認新密碼',
        placeholder: '',
        errors: {
          notMatch: '兩次輸入的密碼不一致',
          required: '請再次輸入新密碼',
        },
      },
    },
  },
  passwordForgot: {
    formField: {
      email: {
        label: '電子郵件',
        placeholder: '',
        errors: {
          required: '請輸入電子郵件',
          invalid: '電子郵件格式不正確',
        },
      },
    },
    buttons: {
      reset: '重設密碼',
    },
    modalDialog: {
      requestSuccess: {
        title: '重設密碼',
        html: '<p>如果 {{email}} 已有帳號，您將會收到郵件，說明如何重設密碼。</p><p>沒有收到郵件？請確認電子郵件地址是否正確，然後再試一次。</p>',
        buttons: {
          dismiss: '確定',
        },
      },
    },
  },
  paymentProviderTokens: {
    emptyScreen: {
      title: '您還沒有儲存信用卡',
      button: '返回',
    },
  },
  pointsExpiry: {
    header: {
      ctaButton: '兌換獎勵',
      pointsExpiryNote: '{{points}}點將於{{expiryDate}}到期',
      totalPoints: {
        label: '總點數',
        value: '{{points}}點',
      },
    },
    sectionTitle: {
      dateFormat: 'YYYY年 MMM',
      noExpireDate: '其他',
    },
    item: {
      label: '將到期點數',
      labelNoExpiryDate: '無到期日的點數',
      pointUnit: '{{points}} pts',
      labelExpired: '已到期點數',
      store: '{{store}}',
    },
    emptyScreen: {
      title: '目前沒有將到期的點數',
    },
  },
  pointsHistory: {
    emptyScreen: {
      title: '您目前沒有點數紀錄',
    },
    pointUnit: '{{points}} pts',
    sectionTitle: {
      dateFormat: 'YYYY年 MMM',
    },
  },
  productCategories: {
    searchBarPlaceholder: '例如：肋排、漢堡…',
  },
  productDetail: {
    descriptions: {
      productDetails: '商品說明',
      shippingAndReturns: '配送與退貨',
      brandStory: '品牌故事',
    },
    attributes: {
      title: '商品規格',
    },
    button: {
      addonsIncomplete: '選擇附加選項',
      loading: '載入中…',
      normal: '加入購物車',
      outOfStock: '已售完',
      save: '儲存',
      select: '請選擇{{sizeOptionVariantLabel}}',
      soldOut: '已售完',
      storeClosed: '門市休息中',
      unavailable: '暫不販售',
      update: '更新',
      noAvailableQuantity: '已達數量上限',
      exceededMaxQuantity: '已達數量上限',
      mainSkuInvalid: '目前無法供應',
    },
    modalDialog: {
      addReview: {
        title: '已送出',
        text: '感謝分享！您的評價已發布。',
        buttons: {
          dismiss: '確定',
        },
      },
      noRating: {
        title: '尚未評分',
        text: '請先評分，再送出評價。',
        buttons: {
          dismiss: '確定',
        },
      },
    },
    sale: '特價',
    soldOut: '已售完',
    color: '顏色',
    size: '尺寸',
    sizePickerPlaceholder: '請選擇{{name}}',
    colours: '更多顏色',
    detailedSizeWithValue: '尺寸詳情：{{value}}',
    skuCode: '商品編號',
    youMayAlsoLike: '您可能也喜歡',
    seasonCode: '季節',
    sizePickerPlaceholderSoldOut: '已售完',
    notice: {
      title: '貼心提醒',
      content: '<ul><li>各商品的會員折扣僅供參考，結帳時可能有所調整。</li></ul>',
    },
    emptyScreen: {
      title: '抱歉，找不到您想要的商品',
    },
    reviews: {
      anonymous: '匿名使用者',
      title: '評價',
      first: '搶先留下第一則評價吧',
      rateItem: '為這件商品評分',
      write: '寫下您的評價…',
      writeReview: '撰寫評價',
      loginToWriteReview: '<u>登入</u>後即可撰寫評價',
      loginTo: '登入後即可',
      button: {
        send: '送出',
      },
      viewMore: '查看更多',
    },
    addons: {
      title: '附加選項',
      loading: '載入中…',
      unavailable: '暫無供應',
      header: {
        requiredLabel: {
          incomplete: '必選{{count}}項',
          incompleteError: '必選{{count}}項',
          fulfilled: '必選{{count}}項',
          optional: '可選',
        },
      },
      item: {
        requiredLabel: {
          incomplete: '最低數量：{{count}}',
          incompleteError: '最低數量：{{count}}',
          fulfilled: '最低數量：{{count}}',
        },
      },
      remarks: {
        minCharacters: {
          zero: '不需填寫留言',
          one: '請填寫留言',
          other: '至少需輸入{{count}}個字元',
        },
        maxCharacters: '最多可輸入{{num}}個字元。',
        maxNoOfLines: '最多可輸入{{num}}行。',
        maxNonEnglishCharacters: '最多可輸入{{num}}個中文字。',
        notes:
          '<ul><li>最多{{maxNonEnglishCharacters}}個中文字或{{maxCharacters}}個英文字母。</li><li>中英文混合時，總計最多{{maxCharacters}}個字元：每個中文字算{{nonEnglishCharacterLength}}個字元，每個英文字母算{{englishCharacterLength}}個字元。</li><li>按 Enter 鍵可換行，最多{{maxNoOfLines}}行。</li></ul>',
        placeholder: '（請寫下祝福的話）',
      },
    },
    sellLoyaltyPoints: {
      sellLoyaltyPointsOnlySellPricePlaceholder: '（限點數兌換）',
    },
    sizeOptions: {
      soldOut: '已售完',
      userTotalLoyaltyPointsHtml: '<p>您可用的點數：<points><b>{{points}}</b></points></p>',
    },
  },
  productFilter: {
    title: '篩選',
    categories: '分類',
    colorMasters: '顏色',
    sizeOptions: '尺寸',
    brands: '品牌',
    sortBy: '排序',
    clearAll: '全部清除',
    all: '所有{{filterName}}',
    categoryInDepartment: '{{category}}（{{department}}）',
    viewItems: '查看商品',
    clear: '清除',
  },
  products: {
    orderMethodEmptyScreen: {
      title: '請先選擇訂購方式',
      button: '選擇訂購方式',
    },
    header: {
      totalCount: { zero: '共{{count}}件商品', one: '共{{count}}件商品', other: '共{{count}}件商品' },
    },
    soldOut: '已售完',
    price: {
      nonMember: '非會員價',
      member: '會員價',
      up: '起',
    },
    updating: {
      emptyScreen: {
        title: '商品目錄更新中\n請稍後再來逛逛',
      },
    },
    noResults: {
      emptyScreen: {
        title: '抱歉，找不到相關商品',
        subtitle: '請換個關鍵字試試',
        button: '調整搜尋條件',
      },
    },
    toolbar: {
      results: {
        one: '{{format}}項結果',
        other: '{{format}}項結果',
        zero: '沒有結果',
      },
    },
  },
  profile: {
    showAvatar: '查看個人頭像',
    avatar: {
      changeAvatar: '更換大頭貼',
      cancel: '取消',
      takePhoto: '拍照',
      chooseFromLibrary: '從相簿選擇',
      cameraPermission: '無法使用裝置的相機。請前往「設定 > 隱私權 > 相機」，允許 App 使用相機。',
      photoAlbumPermission: '無法開啟裝置的相簿。請前往「設定 > 隱私權 > 照片」，允許 App 取用照片。',
    },
    button: {
      edit: '編輯',
      signOut: '登出',
      deleteAccount: '刪除帳號',
    },
    footnote: {
      text: '如需變更會員資料，請致電客服專線。',
    },
    modalDialog: {
      deleteAccount: {
        title: '刪除帳號？',
        text: '刪除後，您的所有訂單與紀錄都會消失，\n而且無法復原。',
        buttons: {
          confirm: '確定刪除',
          dismiss: '取消',
        },
      },
      disconnectSocialLoginDisallowed: {
        title: '無法解除連結',
        text: '請先設定電子郵件與密碼，或連結另一個社群帳號，再解除連結。',
        buttons: {
          dismiss: '確定',
        },
      },
    },
    profileHeader: {
      email: {
        label: '電子郵件',
      },
      phone: {
        label: '手機號碼',
      },
      dateOfBirth: {
        dateFormat: 'M/YYYY',
        label: '出生日期',
      },
      district: {
        label: '地區',
      },
      gender: {
        label: '性別',
      },
      salutation: {
        label: '稱謂',
        values: {
          mr: '先生',
          mrs: '太太',
          ms: '女士',
          miss: '小姐',
          null: '---',
          unspecified: '---',
        },
      },
      language: {
        label: '語言',
      },
    },
    sectionTitle: {
      addresses: '地址',
      language: '語言',
      password: '密碼',
      referral: '推薦獎勵',
      social: '連結帳號',
    },
    socialLoginItem: {
      facebook: 'Facebook',
      twitter: 'Twitter',
      apple: 'Apple',
    },
    navItem: {
      manageAddresses: '管理地址',
      passwordChange: '變更密碼',
      passwordNew: '設定密碼',
      referral: '輸入推薦碼',
      userPreferDistrict: {
        label: '偏好地區',
      },
      availableLocales: {
        label: '偏好語言',
      },
    },
    addressItem: {
      type: {
        delivery: '收件',
        billing: '帳單',
      },
    },
  },
  profileEdit: {
    avatar: {
      cameraDenied: '請允許使用相機以拍攝照片。',
      changeAvatar: '更換大頭貼',
      modalDialog: {
        changeAvatar: {
          title: '更換大頭貼',
          text: '',
          buttons: {
            camera: '拍照',
            photoLibrary: '從相簿選擇',
            cancel: '取消',
          },
        },
      },
    },
    locale: {
      changeAlert: {
        title: '重新啟動',
        message: '您已變更語言。App 需要重新啟動，新的語言才會生效。',
        cancel: '取消',
        quit: '立即重新啟動',
      },
    },
    formField: {
      gender: {
        label: '性別',
        placeholder: '請選擇',
        errors: {
          required: '請選擇性別',
        },
        options: {
          female: '女',
          male: '男',
          unspecified: '不願透露',
        },
      },
      salutation: {
        label: '稱謂',
        placeholder: '請選擇',
        errors: {
          required: '請選擇稱謂',
        },
        options: {
          mr: '先生',
          mrs: '太太',
          ms: '女士',
          miss: '小姐',
          unspecified: '不願透露',
        },
      },
      firstName: {
        label: '名字',
        placeholder: '',
        errors: {
          required: '請輸入名字',
        },
      },
      lastName: {
        label: '姓氏',
        placeholder: '',
        errors: {
          required: '請輸入姓氏',
        },
      },
      screenName: {
        label: '暱稱',
        placeholder: '',
        errors: {
          required: '必填',
        },
      },
      metaBranchCode: {
        label: '門市',
        placeholder: '限內部人員填寫',
      },
      metaUserPreferDistrict: {
        label: '偏好地區',
        placeholder: '請選擇',
        errors: {
          required: '請選擇偏好地區',
        },
      },
      password: {
        label: '密碼',
        placeholder: '',
        errors: {
          required: '請輸入密碼',
          invalid: '密碼不正確',
          minimum: '密碼至少需要{{min}}個字元',
        },
      },
      passwordConfirmation: {
        label: '確認密碼',
        placeholder: '',
        errors: {
          notMatch: '兩次輸入的密碼不一致',
          required: '請再次輸入密碼',
        },
      },
      phone: {
        label: '手機號碼',
        placeholder: '',
        errors: {
          required: '請輸入手機號碼',
          invalid: '手機號碼格式不正確',
        },
      },
      email: {
        label: '電子郵件',
        placeholder: '',
        errors: {
          required: '請輸入電子郵件',
          invalid: '電子郵件格式不正確',
        },
      },
      emailConfirmation: {
        label: '確認電子郵件',
        placeholder: '',
        errors: {
          notMatch: '兩次輸入的電子郵件不一致',
          required: '請再次輸入電子郵件',
        },
      },
      emailToken: {
        label: '電子郵件驗證碼',
        placeholder: '',
        errors: {
          required: '請輸入驗證碼',
          invalid: '驗證碼不正確',
        },
      },
      dateOfBirth: {
        label: '出生日期',
        placeholder: '',
        errors: {
          invalid: '日期不正確',
          required: '請選擇出生日期',
        },
      },
      locale: {
        label: '偏好語言',
        placeholder: '請選擇',
        options: {
          'en-HK': 'English',
          'zh-CN': '简体中文',
          'zh-HK': '繁體中文',
          'zh-TW': '繁體中文',
        },
      },
      validationButton: {
        label: '取得驗證碼',
      },
      token: {
        label: '手機驗證碼',
        placeholder: '',
        errors: {
          required: '請輸入驗證碼',
          invalid: '驗證碼不正確',
        },
      },
    },
    formFieldPlaceholder: {
      firstName: '限填英文',
      lastName: '限填英文',
    },
    phoneChange: {
      title: '變更手機號碼',
      message: '我們將發送確認簡訊至以下號碼\n{{phone}}',
      cancel: '取消',
      okay: '確定',
    },
    personalInformation: '個人資料',
    contactDetails: '聯絡資訊',
    sendSmsToken: '發送簡訊驗證碼',
    resendCode: '{{seconds}}秒後可重新發送',
    footerButton: {
      title: '更新',
    },
    button: {
      smsTokenSend: '發送驗證碼',
      smsTokenResend: '重新發送驗證碼',
      whatsAppTokenSend: '使用 WhatsApp 驗證手機號碼',
      whatsAppTokenResend: '透過 WhatsApp 重試',
    },
  },
  redeemCouponByCode: {
    title: '兌換碼',
    footerView: {
      title: '兌換',
    },
    fields: {
      code: {
        placeholder: '輸入兌換碼',
      },
    },
    errors: {
      code: {
        notFound: '兌換碼無效',
      },
    },
    toast: {
      success: '兌換碼已送出',
    },
  },
  referral: {
    shareCode: {
      title: '推薦好友，賺取獎勵！',
      description: '與好友分享您的推薦碼。\n好友每月累積消費達標，您即可獲得獎勵。',
      copyMessage: '複製推薦碼',
      copySuccessMessage: '已複製推薦碼！',
      shareButton: '分享我的推薦碼',
      shareMessage: '嗨，快用我的推薦碼 {{code}} 註冊成為 {{appName}} 會員吧！',
      shareSubject: '快來註冊成為 {{appName}} 會員吧！',
    },
    spendings: {
      title: '您推薦的好友\n每月累積消費',
      itemDateFormat: 'YYYY年 MMM',
      itemTitle: {
        zero: '本月',
        one: '上個月',
        other: '{{date}}',
      },
      itemDescription: {
        zero: '截至{{date}}',
        one: '總消費',
        other: '總消費',
      },
    },
    totalCount: {
      title: '您的推薦紀錄',
      totalAffiliatedUserCount: '已推薦人數',
      totalPurchasedAffiliatedUserCount: '成功推薦人數',
    },
    guest: {
      title: '推薦好友，賺取獎勵！',
      description: '在 App 註冊後，即可與好友分享您的推薦碼，一起賺取獎勵。',
      button: '註冊',
    },
  },
  register: {
    formField: {
      metaCustomerRankCode: {
        label: '會員類型',
        placeholder: '',
        errors: {
          required: '請選擇會員類型',
        },
      },
      metaStaffStoreCode: {
        label: '員工門市代碼',
        placeholder: '限內部人員填寫',
        errors: {
          required: '請輸入員工門市代碼',
        },
      },
      metaBranchCode: {
        label: '門市',
        placeholder: '限內部人員填寫',
        errors: {
          required: '請選擇門市',
        },
      },
      metaUserPreferDistrict: {
        label: '偏好地區',
        placeholder: '請選擇',
        errors: {
          required: '請選擇偏好地區',
        },
      },
      metaUserAgreementTerms: {
        htmlLabel: '<p>我已閱讀並同意<a href="terms-and-conditions">服務條款</a>。</p>',
        placeholder: '',
        errors: {
          required: '請先同意服務條款',
        },
      },
      metaUserAgreementPics: {
        htmlLabel:
          '<p>若您願意透過郵寄、簡訊、電子郵件或電話收到我們的優惠訊息，請在方格內打「√」。依據香港《個人資料（私隱）條例》，未經您同意，我們不會將您的個人資料用於直接行銷。您可隨時以書面通知我們變更選擇，無須付費。</p>',
        placeholder: '',
        errors: {
          required: '請勾選此項',
        },
      },
      gender: {
        label: '性別',
        placeholder: '請選擇',
        errors: {
          required: '請選擇性別',
        },
        options: {
          female: '女',
          male: '男',
          unspecified: '不願透露',
        },
      },
      salutation: {
        label: '稱謂',
        placeholder: '請選擇',
        errors: {
          required: '請選擇稱謂',
        },
        options: {
          mr: '先生',
          mrs: '太太',
          ms: '女士',
          miss: '小姐',
          unspecified: '不願透露',
        },
      },
      firstName: {
        label: '名字',
        placeholder: '',
        errors: {
          required: '請輸入名字',
        },
      },
      lastName: {
        label: '姓氏',
        placeholder: '',
        errors: {
          required: '請輸入姓氏',
        },
      },
      password: {
        label: '密碼',
        placeholder: '',
        errors: {
          required: '請輸入密碼',
          invalid: '密碼不正確',
          minimum: '密碼至少需要{{min}}個字元',
        },
      },
      passwordConfirmation: {
        label: '確認密碼',
        placeholder: '',
        errors: {
          notMatch: '兩次輸入的密碼不一致',
          required: '請再次輸入密碼',
        },
      },
      phone: {
        label: '手機號碼',
        placeholder: '',
        errors: {
          required: '請輸入手機號碼',
          invalid: '手機號碼格式不正確',
        },
      },
      email: {
        label: '電子郵件',
        placeholder: '',
        errors: {
          required: '請輸入電子郵件',
          invalid: '電子郵件格式不正確',
        },
      },
      emailToken: {
        label: '電子郵件驗證碼',
        placeholder: '',
        errors: {
          required: '請輸入驗證碼',
          invalid: '驗證碼不正確',
        },
      },
      emailConfirmation: {
        label: '確認電子郵件',
        placeholder: '',
        errors: {
          notMatch: '兩次輸入的電子郵件不一致',
          required: '請再次輸入電子郵件',
        },
      },
      dateOfBirth: {
        label: '出生日期',
        placeholder: '',
        errors: {
          invalid: '日期不正確',
          required: '請選擇出生日期',
        },
      },
      locale: {
        label: '偏好語言',
        placeholder: '請選擇',
        options: {
          'en-HK': 'English',
          'zh-CN': '简体中文',
          'zh-HK': '繁體中文',
          'zh-TW': '繁體中文',
        },
      },
      affiliatedUserMembershipCode: {
        label: '推薦碼',
        placeholder: '',
        errors: {
          required: '請輸入推薦碼',
          invalid: '推薦碼無效',
        },
      },
      validationButton: {
        label: '取得驗證碼',
      },
      token: {
        label: '手機驗證碼',
        placeholder: '',
        errors: {
          required: '請輸入驗證碼',
          invalid: '驗證碼不正確',
        },
      },
    },
    errors: {
      requiredField: '此欄位為必填',
      required: '必填',
      englishOnly: '限填英文',
      notMatch: '{{fieldName}}不一致',
    },
    help: {
      resendSms: '重新發送簡訊',
    },
    sex: {
      title: '性別',
    },
    footerButton: {
      title: '送出',
    },
    legalNote: {
      text: '在 App 建立帳號並註冊，即表示我同意{{siteName}}的',
      termsService: '服務條款',
      and: '和',
      privacyPolicy: '隱私權政策',
    },
    terms:
      '<p>註冊即表示您同意我們的<a href="terms-and-conditions">服務條款</a>和<a href="privacy-policy"><u>隱私權政策</u></a></p>',
    policy:
      '<p>若您願意透過郵寄、簡訊、電子郵件或電話收到我們的優惠訊息，請在方格內打「√」。依據香港《個人資料（私隱）條例》，未經您同意，我們不會將您的個人資料用於直接行銷。您可隨時以書面通知我們變更選擇，無須付費。</p>',
    sentSmsText: '我們已將簡訊驗證碼發送至',
    verificationText: '為完成手機驗證，',
    verificationTextSec: '請輸入6位數驗證碼：',
    button: {
      smsTokenSend: '改用簡訊驗證手機號碼',
      smsTokenResend: '重新發送驗證碼',
      whatsAppTokenSend: '使用 WhatsApp 驗證手機號碼',
      whatsAppTokenResend: '透過 WhatsApp 重試',
    },
  },
  registerThankyou: {
    activationMessage: '您的帳號已建立。',
    thankYou: '感謝您的加入！',
    continue: '繼續',
  },
  reservations: {
    emptyScreen: {
      title: '您目前沒有訂位紀錄',
      button: '立即訂位',
    },
    item: {
      bookingAdultPax: '{{count}}位大人',
      bookingChildrenPax: '{{count}}位小孩',
      state: {
        pending: '待入座',
        fulfilled: '已入座',
        canceled: '已取消',
        expired: '已過期',
      },
    },
    sectionHeader: {
      dateFormat: 'YYYY年 M月',
      thisWeek: '本週',
    },
  },
  returnDetail: {
    header: {
      returns: '退貨',
      returnPolicy: {
        message1: '請參閱我們的',
        message2: '退貨政策。',
      },
      returnStep: {
        title: '查看退貨步驟',
      },
    },
    returnTo: {
      warehouse: {
        title: '退回倉庫：',
      },
      store: {
        title: '退回門市：',
      },
    },
    returnPackageStatus: {
      submitted: '已送出申請',
      completed: '申請已完成',
      cancelled: '申請已取消',
    },
    item: {
      colour: '顏色：{{value}}',
      quantityWithPiece: {
        zero: '數量：{{count}}件',
        one: '數量：{{count}}件',
        other: '數量：{{count}}件',
      },
      package: '包裹：{{value}}',
      reasonOfReturn: '退貨原因：',
      remarksWithValue: {
        title: '備註：',
        none: '無',
      },
      returnRef: '退貨編號：{{value}}',
      returnStatus: '退貨狀態：{{value}}',
      size: '尺寸：{{value}}',
      skuCode: '商品編號：{{value}}',
      unitPrice: '單價：{{value}}',
    },
    errorScreen: {
      title: '抱歉，無法載入退貨資料',
      button: '重試',
    },
  },
  returnRequest: {
    itemOption: {
      returnQuantity: {
        title: '退貨數量',
      },
      returnReason: {
        title: '退貨原因',
        error: '請選擇退貨原因，才能送出退貨申請。',
        default: '請選擇',
      },
      returnProduct: {
        title: '退回這件商品',
        no: '否',
        yes: '是',
      },
      remarks: {
        title: '備註',
      },
    },
    header: {
      description: '請選擇要退回的商品。\n此訂單的退貨申請截止日為',
      fullStop: '。',
      returnPolicy: {
        message1: '請參閱我們的',
        message2: '退貨政策。',
      },
      returnStep: {
        title: '查看退貨步驟',
      },
    },
    button: {
      confirm: '確認',
      cancel: '取消',
    },
    deliveryPackage: '包裹{{count}}',
    errorScreen: {
      title: '抱歉，無法載入退貨資料',
      button: '重試',
    },
  },
  search: {
    keywordPlaceholder: '搜尋商品',
    emptyResult: '抱歉，找不到您想要的商品',
    apply: '查看全部結果',
    noOfResult: '找到{{searchCount}}項結果',
    topResult: '最相關結果',
    emptyScreen: {
      html: '<p>抱歉，找不到相關結果：<br />「<b>{{term}}</b>」</p><p>請換個關鍵字試試。</p>',
    },
    categoryEmptyScreen: {
      html: '<p>抱歉，目前還沒有商品分類。</p>',
    },
    categoryList: {
      viewAll: '查看全部',
    },
    noResultFound: {
      title: '抱歉，找不到相關結果',
      subtitle: '請換個關鍵字試試',
    },
    noOrderMethod: {
      title: '請先選擇訂購方式',
      button: '訂購方式',
    },
    storeClosed: {
      title: '門市目前休息中',
      button: '選擇其他門市',
    },
    checkoutDisabled: {
      title: '抱歉！門市目前無法接受 App 訂單，請稍後再下單。',
      button: '選擇其他門市',
    },
  },
  settings: {
    apiUrl: 'API 網址',
    editApiUrl: 'API 網址（點按以修改）',
    changeApiUrl: '變更 API 網址',
    apply: '套用變更',
    copied: '已複製！',
    failed: { title: '無法連線至此 API', message: '請輸入正確的網址' },
    restart: { title: '重新啟動', message: '請重新啟動應用程式以套用變更' },
    info: {
      version: '版本',
      appName: '應用程式名稱',
      bundleId: '套件 ID',
      deviceId: '裝置 ID',
      deviceUdid: '裝置 UDID',
      userAgent: '使用者代理',
      locales: '語言',
      currencies: '貨幣',
      country: '國家或地區',
      calendar: '曆法',
      temperatureUnit: '溫度單位',
      timeZone: '時區',
      uses24HourClock: '使用 24 小時制',
      brand: '品牌',
      deviceName: '裝置名稱',
      deviceYear: '裝置年份',
      os: '作業系統',
      osVersion: '作業系統版本',
      simulator: '模擬器',
      pushToken: '推播通知權杖',
      auth: '狀態 - auth',
      user: '狀態 - user',
      cart: '狀態 - cart',
    },
  },
  signIn: {
    modalDialog: {
      confirmSignUpMobil: {
        title: '找不到這個手機號碼',
        text: '這個手機號碼還沒有帳號，請先註冊。',
        buttons: {
          confirm: '註冊',
          dismiss: '取消',
        },
      },
    },
    formField: {
      email: {
        errors: {
          required: '請輸入電子郵件',
          invalid: '電子郵件格式不正確',
        },
        label: '電子郵件',
        placeholder: '',
      },
      password: {
        errors: {
          required: '請輸入密碼',
          invalid: '密碼不正確',
        },
        label: '密碼',
        placeholder: '',
      },
    },
    buttons: {
      signIn: '登入',
      signInWithEmailToken: '使用電子郵件驗證碼登入',
      forgotPassword: '忘記密碼？',
      whatsAppTokenSend: '使用 WhatsApp 登入',
      whatsAppTokenResend: '透過 WhatsApp 重試',
      signInWithSmsToken: '使用簡訊登入',
    },
    or: '或',
    signInWithSmsTokenNote: '您也可以使用簡訊驗證碼登入。',
  },
  smsAuthentication: {
    button: {
      sendSms: '發送驗證碼',
      resendSms: '重新發送驗證碼',
    },
    verificationCodeResent: '驗證碼已發送！',
    sentSmsText: '我們已將簡訊驗證碼發送至',
    verificationText: '請輸入6位數驗證碼，完成手機驗證：',
    verificationTextSec: '',
    title: {
      legalInformation: '法律資訊',
      login: '登入',
      privacy: '隱私權政策',
      register: '註冊',
    },
    error: {
      requiredFieldsAllBlank: '請填寫標示為紅色的欄位',
    },
    legalNote: {
      termsService: '服務條款',
      and: '和',
      privacyPolicy: '隱私權政策',
      text: '在 App 建立帳號並註冊，即表示我同意{{siteName}}的',
    },
  },
  storeDetail: {
    openHours: '營業時間：',
    lastOrder: '最後點餐：',
    call: '撥打電話',
    directions: '路線',
    select: '選擇',
    bookTableButton: '立即訂位',
    browseMenuButton: '瀏覽菜單',
    deliveryService: '外送服務',
    emptyScreen: {
      title: '找不到這家門市',
    },
  },
  storeFilter: {
    title: '篩選',
    sortBy: '排序',
    clearAll: '清除',
    all: '所有{{filterName}}',
    viewItems: '套用',
    clear: '清除',
    cuisine: '料理類型',
    district: '地區',
    brand: '品牌',
    emptyScreen: {
      title: '目前沒有篩選條件',
    },
  },
  storeLocator: {
    addressCityRegion: '搜尋門市',
    bookTableButton: '立即訂位',
    nearest: '附近門市',
    online: '線上',
    openingHours: '營業時間：',
    others: '門市',
    clearFilters: '查看全部門市',
    emptyScreen: {
      html: '<p>目前沒有門市</p>',
      searchHtml: '<p>抱歉，找不到相關門市：<br />「<b>{{term}}</b>」</p><p>請換個門市名稱試試。</p>',
    },
    warehouse: {
      description: '由倉庫出貨',
      name: '線上商店',
    },
    buttons: {
      clear: '清除',
    },
    reservation: {
      bookingUrlNotFound: '訂位服務目前無法使用。',
    },
  },
  transferableCouponTokens: {
    emptyScreen: {
      button: '立即兌換',
      title: '您還沒有電子禮券',
    },
  },
  usedCoupons: {
    emptyScreen: {
      title: '尚無優惠券紀錄',
    },
    status: {
      usable: '可使用',
    },
    sectionHeader: {
      usedAtValue: '{{value}}使用',
    },
    item: {
      usedAt: '使用時間',
      expiredAt: '到期日',
    },
  },
  usedVouchers: {
    emptyScreen: {
      title: '尚無禮券紀錄',
    },
    status: {
      usable: '可使用',
    },
  },
  userPreferDistrictSelector: {
    label: '偏好地區',
    placeholder: '請選擇',
    button: {
      submit: '更新',
    },
  },
  vouchers: {
    emptyScreen: {
      title: '您還沒有禮券',
    },
    sortBy: {
      title: '排序',
      label: '排序：{{value}}',
      options: {
        mostRecent: '最近獲得',
        earliestExpirationDate: '最快到期',
        latestExpirationDate: '最晚到期',
      },
    },
  },
  whatsappAuthentication: {
    descriptionHtml: '',
  },
};
