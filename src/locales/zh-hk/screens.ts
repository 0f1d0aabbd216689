/**
 * Supplies Hong Kong Traditional Chinese text for the app's screens as one static object, looked
 * up by key path: screen, then element, then state or error. Key names are the contract with
 * callers, so wording can change freely but keys, {{slots}}, tags and href targets cannot. Several
 * groups are keyed by a status, error or payment code with a default entry beside them, and
 * orderDetail's payment statuses list both hook_received and hookReceived, so paired spellings
 * need the same edit. In referral.spendings.itemTitle the count forms select a month: zero reads
 * as this month, one as last month, other shows {{date}}.
 */
export const screens = {
  account: {
    emptyScreen: {
      button: '登入',
      subtitle: '登入即可查看訂單、積分及優惠。',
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
        html: '我的積分 <b>{{points}}分</b>',
        prefix: '我的積分 ',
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
        label: '優惠券轉贈紀錄',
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
        label: '我的獎賞積分',
      },
      pointsHistory: {
        label: '積分紀錄',
        title: '積分紀錄',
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
        label: '優惠券紀錄',
      },
      usedVouchers: {
        label: '電子禮券紀錄',
      },
      news: {
        label: '最新消息',
      },
      reservations: {
        label: '我的訂座',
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
        label: '設為預設送貨地址',
        placeholder: '',
      },
      isBilling: {
        label: '設為預設賬單地址',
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
      title: '暫無篩選條件',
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
  callForServiceMenu: {
    buttons: {
      selfCheckout: '結賬',
    },
  },
  camera: {
    message: '將條碼或二維碼\n對準框內即可掃描',
    title: '掃描',
    typeCode: '輸入或貼上代碼',
    button: {
      close: '取消',
      reset: '點擊重新掃描',
    },
    noCameraAccess: {
      alert: {
        title: '未能使用相機',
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
      title: '您未有任何電子禮券',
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
    totalLoyaltyPoints: '總積分',
    toast: {
      success: '已更新',
    },
    cartReplaced: '之前的購物車已不能使用，我們已為您建立新的購物車。',
    cartOrdered: '已不在購物車內的商品，可在您的訂單 {{number}} 內找到。',
    notCarriedOver: '以下商品已不能選購，未有加入新的購物車：{{name}}',
    someNotCarriedOver: '部分商品已不能選購，未有加入新的購物車。',
    accountNeeded: '如要落單，請先登入或註冊。',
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
      userNotEnoughLoyaltyPoints: '抱歉，您的積分不足，請從購物車移除商品後再繼續。',
      userCannotUseLoyaltyPoints: '抱歉，您未能使用積分，請從購物車移除商品後再繼續。',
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
      message: '留言：\n{{message}}',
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
      pickStoreTitle: '分店',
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
      notOrdered: '以下項目已從購物車移除，未有落單：{{name}}',
      unconfirmed: {
        alert: '廚房可能已收到您的點餐。請放心再試，不會重複落單。',
        line: '尚未確認，廚房可能已收到此項目。',
      },
    },
  },
  checkout: {
    addNote: '新增備註',
    agreeTerms:
      '<p>我同意<a href="terms-and-conditions"><u>服務條款</u></a>及<a href="privacy-policy"><u>私隱政策</u></a>，並確認已閱讀及明白以上通知。</p>',
    delivery: '運費',
    discount: '折扣',
    estimatedArrival: '預計送達時間',
    estimatedArrivalSubtitle: '30至50分鐘',
    note: '備註',
    subtotal: '小計',
    total: '總計',
    serviceCharge: '服務費',
    pickupStoreLocationNotAvailable: '尚未選擇分店。',
    takeAwayClosed: '抱歉，分店現正休息。',
    takeAwayNotAvailable: '抱歉，暫時沒有可選的外賣自取時段。',
    footerView: {
      button: '落單',
    },
    billingAddress: {
      addNew: '新增賬單地址',
      title: '賬單地址',
    },
    deliveryAddress: {
      addNew: '新增送貨地址',
      title: '送貨地址',
      default: '預設地址',
    },
    invoiceAddress: {
      addNew: '新增發票地址',
      title: '發票地址',
    },
    newBillingAddress: {
      title: '新賬單地址',
    },
    newDeliveryAddress: {
      title: '新送貨地址',
    },
    newInvoiceAddress: {
      title: '新發票地址',
    },
    cartDiscountReminders: {
      title: '今次購物可享更多優惠',
      content: '使用以下優惠券，即享額外優惠。',
    },
    deliveryMethod: {
      title: '送貨方式',
      needsAddress: '選擇送貨地址後即會顯示送貨方式。',
      undeliverable: '此訂單無法送往這個地址。',
    },
    deliveryDate: {
      label: '送貨日期',
      placeholder: '選擇日期',
    },
    deliveryTimeSlot: {
      label: '送貨時段',
      placeholder: '選擇時段',
    },
    deliveryType: {
      title: '取貨方式',
    },
    paymentsAccepted: {
      title: '接受的付款方式',
    },
    shipmentDetails: {
      title: '送貨資料',
    },
    textButton: {
      addPromoCode: '使用優惠碼',
      addNote: '新增備註',
      edit: '編輯',
    },
    promotion: {
      title: '優惠',
      note: '每張訂單限用一個優惠碼',
    },
    pickupStoreLocation: {
      default: '分店',
      dineIn: '堂食分店',
    },
    pickupStore: {
      label: '分店',
      placeholder: '選擇分店',
      edit: '更改分店',
    },
    courierService: {
      errors: {
        cartPriceTotalInsufficientForCourierService: '購物車總額未達此送貨方式的最低消費',
        default: '此送貨方式不適用於今次訂單',
      },
    },
    coupons: {
      button: {
        apply: '使用',
        useCoupons: '使用我的優惠券',
        addPromoCode: '使用優惠碼',
        delete: '移除',
      },
      instructions: '每次只可使用一項優惠',
      placeholder: '優惠碼',
      promoCodeTitle: '優惠碼',
      couponsTitle: '優惠券',
      validPeriod: '有效期：',
    },
    coupon: {
      couponTokenTitle: '{{token}} - 折扣{{value}}',
      discountValue: '折扣{{value}}',
      errorMessage: {
        invalid: '優惠券無效，不能用於今次購物。',
        noApplicableSku: '優惠券不適用，請查閱優惠券的條款及細則。',
        notFulfilledCartTotalAmount: '優惠券無效，訂單金額未達使用要求。',
        reachApplyLimitPerOrder: '優惠券無效，今次購物的優惠券數目已達上限。',
        notOwned: '優惠券只限持有人使用，請查閱優惠券的條款及細則。',
        reachApplyLimitPerCartDiscount: '優惠券無效，今次購物的優惠券數目已達上限。',
        nonusableOnCommerceChannel: '優惠券不適用於此訂購方式，請查閱優惠券的條款及細則。',
        notAppliedVoucher: '優惠券無效，不能用於今次購物。',
        missingManualTrigger: '優惠券無效，不能用於今次購物。',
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
        title: '發票資料',
        uniformSn: '統一編號',
        invoiceTitle: '發票抬頭',
      },
      uniformSnLengthError: '統一編號須為8位數字',
    },
    codesDropped: '您的購物車已更改，請重新套用優惠碼或優惠券。',
    modalDialog: {
      agree: {
        title: '未能落單',
        html: '請先同意我們的條款。',
        buttons: {
          dismiss: '確定',
        },
      },
      billingAddress: {
        title: '未能落單',
        html: '請先選擇賬單地址。',
        buttons: {
          dismiss: '確定',
        },
      },
      disableCheckout: {
        title: '未能落單',
        html: '請先處理以紅色標示的問題。',
        buttons: {
          dismiss: '確定',
        },
      },
      pickupStore: {
        title: '未能落單',
        html: '請先選擇自取分店。',
        buttons: {
          dismiss: '確定',
        },
      },
      pickupTime: {
        title: '未能落單',
        html: '請先選擇分店自取的日期及時間。',
        buttons: {
          dismiss: '確定',
        },
      },
      deliveryAddress: {
        title: '未能落單',
        html: '請先選擇送貨地址。',
        buttons: {
          dismiss: '確定',
        },
      },
      deliveryMethod: {
        title: '未能落單',
        html: '請先選擇送貨方式。',
        buttons: {
          dismiss: '確定',
        },
      },
      deliveryTime: {
        title: '未能落單',
        html: '請先選擇送貨日期及時段。',
        buttons: {
          dismiss: '確定',
        },
      },
      taiwanInvoice: {
        title: '未能落單',
        html: '請先選擇發票類型。',
        buttons: {
          dismiss: '確定',
        },
      },
      takeAwayTime: {
        title: '未能落單',
        html: '請先選擇外賣自取時間。',
        buttons: {
          dismiss: '確定',
        },
      },
      cartChanged: {
        title: '購物車有所更新',
        html: '請查看購物車，然後重新結賬。',
        buttons: {
          dismiss: '確定',
        },
      },
      totalChanged: {
        title: '總額有所更新',
        html: '訂單總額已由 {{before}} 更新為 {{now}}，請核對後再確認。',
        buttons: {
          dismiss: '確定',
        },
      },
      checkChoices: {
        title: '請再次核對訂單',
        html: '購物車已更新，部分選項可能已重設。請核對後再落單。',
        buttons: {
          dismiss: '確定',
        },
      },
      discountReminder: {
        title: '申請優惠券？',
        html: '點擊申請使用此優惠券。',
        buttons: {
          apply: '申請',
          dismiss: '取消',
        },
      },
    },
    takeAwayTime: {
      label: '外賣自取時間',
      placeholder: '選擇時間',
      errors: {
        takeAwayTimeUnavailable: '抱歉，此時段暫時未能提供，請選擇其他時段',
      },
      title: '外賣自取時間',
      options: {
        immediate: '盡快',
      },
    },
    dineInDetails: {
      location: {
        title: '堂食分店',
      },
      table: {
        title: '枱號',
        value: '枱號 {{table}}',
      },
      time: {
        title: '落單時間',
        value: '{{date}} {{time}}',
      },
      qrCodeCheckout: {
        table: '枱號 {{table}}',
        orderNumberLabel: '您的訂單編號：',
        instructions: '請向收銀員出示此二維碼\n以完成付款。',
      },
      thankYou: {
        title: '多謝您！',
        message: '我們已收到訂單，正為您準備。',
      },
      accountNeeded: '如要在手機付款，請先登入或註冊。您亦可請職員結賬。',
      emptyScreen: {
        button: '查看餐牌',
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
      priceTagLabel: '價錢',
      storePickupLocation: '自取分店',
      storePickupTime: '自取時間',
    },
    priceSummary: {
      delivery: '運費',
      discount: '折扣',
      quantity: '數量',
      serviceCharge: '服務費',
      subtotal: '小計',
      title: '價錢明細',
      total: '總計',
      payWith: '付款方式',
    },
    orderInformation: {
      title: '訂單資料',
      orderDate: '日期：',
      orderTime: '時間：',
      orderNumber: '編號：',
      orderStatus: '狀態：',
      membershipUpgradeTitle: '會籍升級',
      emailAddress: '電郵地址',
      orderStatusValue: {
        default: '--',
        pending: '待處理',
        hold: '暫緩處理',
        declined: '付款未完成',
        confirmed: '已確認',
        reserved: '已預留',
        shipped: '已寄出',
        authorized: '已授權',
        completed: '已完成',
        failed: '未能完成',
        refunded: '已退款',
        cancelled: '已取消',
        waitingForApproval: '等待確認',
        readyToReceive: '可領取',
      },
    },
    paymentComplete: {
      dateOrdered: '落單日期：{{date}}',
      title: '已成功落單',
      thankYou: '多謝惠顧',
      orderNumber: '您的訂單編號：',
      orderInstructionsReadyToReceive: '訂單已準備好，請出示二維碼領取。',
      orderInstructions: {
        collectAtStore: '訂單準備好後，您會收到領取用的二維碼。',
        deliveredByCvs: '',
        shippedFromWarehouse: '',
        takeHome: '多謝光臨。\n期待再次為您服務。',
        deliveredByStore: '',
        warehouseStockCollectAtStore: '訂單準備好後，您會收到領取用的二維碼。',
        electronicPurchase: '',
      },
    },
    paymentInformation: {
      title: '付款資料',
      billingAddress: '賬單地址',
      payment: '付款',
      paymentAmountWithValue: '已付金額：{{value}}',
      paymentMethodWithValue: '付款方式：{{value}}',
      paymentStatusWithValue: '付款狀態：{{value}}',
      paymentLabelWithValue: '{{label}}：{{value}}',
      paymentQrCodeInstructions: '請記下付款代碼，並於便利店的繳費機付款。',
      paymentReservedOfflinePaymentInstructions:
        '<p>如以 ATM 轉賬或於便利店付款，訂單狀態會在銀行或便利店系統確認後更新。便利店付款約需6至24小時。</p>',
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
        litepaid: '數碼貨幣',
        manual: '人手處理',
        mollie: '信用卡／銀行',
        pay2go: '即時付款',
        qfpay: 'QFPay',
        qfpay_overseas: 'QFPay（海外）',
        qpos: 'Qpos',
        wechat: '微信支付',
      },
    },
    shipment: {
      shippingCompanyWithValue: '速遞公司：{{value}}',
      shippingSummaryWithValue: '送貨：{{value}}',
      title: {
        deliveryAddress: '送貨地址',
        shipmentInformation: '送貨資料',
        shippedFromWarehouse: '送貨',
        collectAtStore: '分店自取',
        deliveredByCvs: '便利店取貨',
        takeHome: '店內消費',
        deliveredByStore: '分店送貨',
        warehouseStockCollectAtStore: '分店自取',
        electronicPurchase: '毋須送貨',
        default: '您的商品',
      },
    },
  },
  checkoutOrderConfirmation: {
    shipment: {
      htmlByType: {
        default:
          "<img src='{{banner}}' /> <rounded>自取地點及時間：<br /><em>{{location}}<br />{{time}}</em></rounded>",
        delivery: '<rounded>送貨地點：<br /><em>{{location}}<br />{{time}}</em></rounded>',
        dineIn: '<rounded>堂食地點：<br /><em>{{location}}，枱號 {{table}}<br />{{time}}</em></rounded>',
        fallback: '',
        locationOnly: "<img src='{{banner}}' /> <rounded>自取地點：<br /><em>{{location}}</em></rounded>",
        timeOnly: '<rounded>自取時間：<br /><em>{{time}}</em></rounded>',
        takeAway: '<rounded>外賣自取地點：<br /><em>{{location}}<br />{{time}}</em></rounded>',
        diningMode: {
          pickup: '<rounded>外賣自取地點：<br /><em>{{location}}<br />{{time}}</em></rounded>',
          dineIn: '<rounded>堂食地點：<br /><em>{{location}}</em></rounded>',
        },
      },
    },
    title: '確認訂單',
    descriptionHtml: '<h5>確認落單？</h5> <p>確認後，我們會帶您前往安全付款頁面。</p>',
    buttons: {
      dismiss: '取消',
      confirm: '確認',
    },
  },
  checkoutPayment: {
    notConfigured: '此付款方式尚未設定，請選擇其他付款方式。',
    orderCancelled: '此訂單已被取消，您無須付款。',
    walletMissing: '您的手機未安裝此電子錢包。請先安裝，或返回選擇其他付款方式。',
    emptyScreen: {
      title: '沒有付款方式',
      subtitle: '抱歉，暫時沒有可用的付款方式。',
      button: '繼續',
    },
    loadingView: {
      paymentProcessing: '正在處理付款，\n請稍候…',
      takingLonger: '處理需時較長，您可先查看訂單狀態。',
      viewOrder: '查看訂單',
    },
    modalDialog: {
      button: '落單',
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
      bank: '銀行轉賬',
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
      litepaid: '數碼貨幣',
      manual: '人手處理',
      mollie: '信用卡／銀行',
      pay2go: '即時付款',
      paypal: 'PayPal',
      qfpay: 'QFPay',
      qfpayOverseas: 'QFPay（海外）',
      qpos: 'Qpos',
      qtpay: 'Qtpay',
      wechat: '微信支付',
      description: {
        braintreePaypal: '使用您的 PayPal 賬戶付款。',
      },
      selfCheckoutError: '「即場取貨」的商品不能在店外購買。請改為送貨，或從購物車刪除。',
    },
  },
  countryPicker: {
    emptyScreen: {
      title: '找不到國家／地區',
    },
  },
  countrySelector: {
    search: '搜尋國家／地區或區號',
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
    redeemFor: '兌換所需積分',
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
  couponTokenDetail: {
    emptyScreen: {
      title: '抱歉，找不到此優惠券',
      button: '查看我的優惠券',
    },
    modalDialog: {
      requireCouponSecret: {
        title: '啟用禮券',
        text: '確定要啟用此電子禮券嗎？',
        buttons: {
          confirm: '確認',
          dismiss: '取消',
        },
      },
      requireTransferableCouponSecret: {
        title: '啟用禮券',
        text: '確定要啟用此電子禮券嗎？啟用後將不能再轉贈他人。',
        buttons: {
          confirm: '確認',
          dismiss: '取消',
        },
      },
      success: {
        title: '成功加入',
        text: '優惠券已加到購物車。',
        buttons: {
          ok: '查看購物車',
          dismiss: '確定',
        },
      },
      transferInNotFound: {
        title: '提示',
        html: '',
        text: '此轉贈連結已失效。如您已領取禮券，請到「賬戶」頁面的「我的優惠」查看。',
        buttons: {
          dismiss: '關閉',
        },
      },
      removeSuccess: {
        title: '成功移除',
        text: '優惠券已從購物車移除。',
        buttons: {
          confirm: '確定',
        },
      },
    },
    qrCode: {
      reminder: '請向職員出示二維碼，即可享用優惠。',
    },
    qrCodeMask: {
      buttons: {
        activateCode: '啟用禮券',
      },
      reminder: '使用電子禮券前請先啟用，然後向職員出示二維碼。',
    },
    qrCodeMaskTransferable: {
      reminder: '使用電子禮券前請先啟用，然後向職員出示二維碼。',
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
        transferInProgress: '撤回轉贈',
      },
      description: {
        transferable: '',
        transferIn: '',
        transferInProgress: '您已將此電子禮券轉贈給朋友。\n如要自用，請先撤回轉贈。',
        unavailable: '抱歉，此優惠券已不能使用',
      },
      subtitle: {
        transferable: '將此電子禮券送給朋友',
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
      title: '未能兌換優惠券，請再試一次',
      button: '繼續',
    },
    countdown: {
      default: '二維碼將於 {{humanized}}失效',
      exceeded: '二維碼已失效',
    },
    share: {
      message: '送你一張電子禮券，希望你喜歡！',
    },
    shareSection: {
      title: '轉贈電子禮券',
      subtitle: '將此電子禮券送給朋友',
      description: '',
      buttons: {
        confirm: '轉贈電子禮券',
      },
      sharedAt: '已分享',
    },
  },
  couponTokenTransferTransactions: {
    emptyScreen: {
      title: '您暫時沒有優惠券轉贈紀錄',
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
      title: '您暫時沒有優惠券',
      button: '立即兌換',
    },
    item: {
      validityPeriod: '有效期',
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
      expiresAtDesc: '最遲到期',
      title: '排序',
    },
    sortByValue: {
      createdAtDesc: '最近兌換',
      expiresAtAsc: '最快到期',
      expiresAtDesc: '最遲到期',
    },
  },
  couponTokensGroupByCoupon: {
    emptyScreen: {
      title: '您暫時沒有優惠券',
      button: '立即兌換',
    },
  },
  coupons: {
    emptyScreen: {
      title: '暫時沒有優惠',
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
      endAtDesc: '最遲到期',
      loyaltyPoints: '所需積分',
    },
    button: {
      addRedemptionCode: '輸入兌換碼',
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
    myPoints: '我的積分',
    RedemptionPeriod: '兌換期限',
    redeemFor: '兌換所需積分',
    sortBy: '排序：{{couponStatus}}',
    upgradeMembership: '升級會籍',
    validPeriod: '有效期',
  },
  currentCustomerRank: {
    bottomSheetTitle: '我的會員禮遇',
    footerButton: {
      cannotUpgrade: '須由{{rank}}升級',
      current: '升級我的會籍',
      upgrade: '升級我的會籍',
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
      extend: '目前級別',
    },
    footerButton: {
      cannotUpgrade: '須由{{rank}}升級',
      choose: '選擇',
      current: '目前級別',
      default: '選擇',
      extend: '續會',
      upgrade: '升級',
    },
    modalDialog: {
      extend: {
        title: '確定續會？',
        html: '<p>確定要延續您的{{rank}}會籍嗎？接下來會前往安全付款頁面。</p>',
        buttons: {
          ok: '確認',
          dismiss: '取消',
        },
      },
      extendWithOptions: {
        title: '確定續會？',
        html: {
          prefix: '<p>您可選擇以下續會方式：</p>',
          pay: '<p>{{index}}. 支付{{amount}}，續會 {{period}}</p>',
          usePoints: {
            negative:
              '<p>{{index}}. 使用{{points}}分，續會 {{period}}（積分不足，您現有{{remaining}}分）</p>',
            positive:
              '<p>{{index}}. 使用{{points}}分，續會 {{period}}，扣除後餘下：</p><p>{{remaining}}分</p>',
          },
          or: '<p>— or —</p>',
        },
        buttons: {
          pay: '支付{{amount}}續會 {{period}}',
          usePoints: '使用{{points}}分續會 {{period}}',
        },
      },
      upgrade: {
        title: '確定升級會籍？',
        html: '<p>確定要將會籍升級至{{rank}}嗎？接下來會前往安全付款頁面。</p>',
        buttons: {
          ok: '確認',
          dismiss: '取消',
        },
      },
      upgradeWithOptions: {
        title: '確定升級會籍？',
        html: {
          prefix: '<p>您可選擇以下升級方式：</p>',
          pay: '<p>{{index}}. 支付{{amount}}，升級會籍 {{period}}</p>',
          usePoints: {
            negative:
              '<p>{{index}}. 使用{{points}}分，升級會籍 {{period}}（積分不足，您現有{{remaining}}分）</p>',
            positive:
              '<p>{{index}}. 使用{{points}}分，升級會籍 {{period}}，扣除後餘下：</p><p>{{remaining}}分</p>',
          },
          or: '<p>— 或 —</p>',
        },
        buttons: {
          pay: '支付{{amount}}升級 {{period}}',
          usePoints: '使用{{points}}分升級 {{period}}',
        },
      },
    },
    price: {
      points: '{{points}}分',
      zero: '免費',
    },
    lockedBenefit: '未包括',
    viewMore: '查看詳情',
    emptyScreen: {
      title: '暫時沒有可選的會籍',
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
        placeholder: '請告訴我們您刪除賬戶的原因',
      },
      dataDeletion: {
        errors: {
          required: '',
        },
        label: '賬戶刪除後，所有訂單及使用紀錄將會消失。基於安全及私隱考慮，這些資料無法取回。',
      },
      ordersHandling: {
        errors: {
          required: '',
        },
        label: '如您有處理中的訂單，我們仍會完成這些訂單。',
      },
    },
    description: '如要永久刪除賬戶，請逐一勾選以下事項，以示同意。',
    beforeContinueNote: '您已確認以上所有事項嗎？',
    buttons: {
      continue: '確定，立即刪除',
      cancel: '取消',
    },
  },
  deleteUserAccountComplete: {
    title: '',
    description: '您的賬戶已永久刪除。',
    buttons: {
      continue: '完成',
    },
  },
  dineInComplete: {
    title: '多謝惠顧！',
    subtitle: '此枱的點餐已結束。如需再次落單，請選擇訂購方式。',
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
    stayTuned: '暫時就這麼多，\n更多推介即將登場！',
    intro: '滑動選出您的喜好，發掘更多心水商品',
    swipeRightToLike: '♡ 向右滑表示喜歡',
    swipeLeftToLike: '✕ 向左滑表示不喜歡',
    getStarted: '立即開始',
  },
  emailTokenAuthentication: {
    verificationCodeResent: '已重新發送驗證碼',
    error: {
      requiredFieldsAllBlank: '請填寫以紅色標示的欄位',
    },
    sentTokenText: '驗證碼已發送至以下電郵地址',
    verificationText: '請於下方輸入驗證碼。',
    verificationTextSec: '',
    buttons: {
      sendToken: '發送驗證碼',
      resendToken: '重新發送驗證碼',
      submit: '確認',
    },
  },
  expiredCoupons: {
    emptyScreen: {
      title: '暫無優惠券紀錄',
    },
    sectionHeader: {
      expiresAtValue: '{{value}}到期',
    },
  },
  favourites: {
    color: '顏色：{{value}}',
    deleteRow: '移除',
    emptyScreen: {
      title: '暫時沒有收藏',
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
      offerNotAvailable: '優惠碼優惠暫未能使用',
      invalidCode: '抱歉，此優惠碼無效。',
      title: '優惠碼',
      instruction: '輸入優惠碼，即享優惠。',
      button: {
        apply: '使用',
      },
    },
    deliveryAddress: {
      title: '送貨地址',
      emptyAddress: '新增送貨地址',
    },
    priceSummary: {
      quantity: '數量',
      subtotal: '小計',
      delivery: '運費',
      discount: '折扣',
      total: '總計',
    },
    termsCheckbox: '我同意服務條款及私隱政策。',
    button: {
      placeOrder: '落單',
    },
  },
  languagePicker: {
    button: {
      submit: '確認',
    },
    locale: {
      changeAlert: {
        title: '重新啟動',
        message: '您已更改語言。App 需要重新啟動，新的語言才會生效。',
        cancel: '取消',
        quit: '立即重新啟動',
      },
    },
    footnotes: 'App 及{{siteName}}向您發出的訊息將使用您選擇的語言。',
  },
  loginRegister: {
    signInMobileEmail: '以手機號碼或電郵登入',
    signInMobile: '以手機號碼登入',
    signFacebook: '使用 Facebook 登入',
    signApple: '使用 Apple 登入',
    continue: '繼續',
    skip: '略過',
    or: '或',
    continueAsGuest: '以訪客身份繼續',
    signUp: '新會員？立即註冊',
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
    signInEmail: '以電郵登入',
  },
  memberCart: {
    discount: '優惠',
    paymentsAccepted: {
      title: '接受的付款方式',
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
      '<p>落單即表示我同意<a href="terms-and-conditions"><u>服務條款</u></a>及<a href="privacy-policy"><u>私隱政策</u></a>，並確認已閱讀及明白以上通知。</p>',
    footerView: {
      button: '落單',
    },
    membershipUpgradeTitle: '會籍升級',
    notOffered: '您的會籍剛剛有變更，此項升級或續會不再適用。',
    modalDialog: {
      agree: {
        title: '未能落單',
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
    instructions: '請向職員出示此會員碼。',
    title: '會員碼',
    defaultOpenSetting: '開啟 App 時顯示會員碼',
    qrCodeExpiresTimeNote: '此二維碼有效至',
    rankExpiresTimeNote: '會籍到期日：{{date}}',
  },
  modalDialog: {
    modalParams: {
      selectScanMethod: {
        title: '掃描點餐',
        html: '<p>請掃描枱上的 NFC 標籤或二維碼，即可開始點餐。</p>',
        buttons: {
          dismiss: '取消',
          scanTag: '掃描 NFC 標籤',
          scanQrCode: '掃描二維碼',
        },
      },
      nfcScanFail: {
        title: '掃描失敗',
        html: '<p>請再試一次，或向職員查詢。</p>',
        buttons: {
          dismiss: '取消',
          continue: '重試',
        },
      },
      nfcNotEnabled: {
        title: '尚未開啟 NFC',
        html: '<p>請在裝置設定中開啟 NFC 後再試，或向職員查詢。</p>',
        buttons: {
          dismiss: '取消',
          continue: '開啟 NFC',
        },
      },
      noNfcSupport: {
        title: '裝置不支援 NFC',
        html: '<p>您的裝置不支援 NFC 掃描，請選擇其他訂購方式，或先瀏覽餐牌。</p>',
        buttons: {
          dismiss: '取消',
          continue: '選擇訂購方式',
        },
      },
      callForServiceRequestReceived: {
        title: '已收到您的要求',
        html: '<p>職員前來時，我們會通知您。</p>',
        buttons: {
          dismiss: '確定',
        },
      },
      assignOrderConfirmation: {
        title: '領取積分',
        html: '<p>確定要領取此訂單的積分嗎？</p>',
        buttons: {
          dismiss: '取消',
          continue: '確認',
        },
      },
      assignOrderBelongsToOther: {
        title: '抱歉',
        html: '<p>此訂單屬於另一位會員。</p>',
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
        html: '<p>您已成功提交領取此訂單積分的申請。</p>',
        buttons: {
          dismiss: '關閉',
          orderDetail: '查看訂單詳情',
          coupons: '瀏覽獎賞',
        },
      },
      openTableOrderMethodDineInUnavailable: {
        title: '抱歉',
        html: '<p>此訂購方式暫時未能使用。</p>',
        buttons: {
          continue: '確定',
        },
      },
      assignOrderShopifyOrderNotFound: {
        title: '抱歉',
        html: '<p>系統尚未收到此 Shopify 訂單，請稍後再試。</p>',
        buttons: {
          continue: '關閉',
        },
      },
      assignOrderOrderStateInvalid: {
        title: '抱歉',
        html: '<p>訂單尚未準備好，請稍後再試。</p>',
        buttons: {
          continue: '關閉',
        },
      },
      whatsappTokenVerificationRedirect: {
        title: '透過 WhatsApp 驗證',
        html: '<ol><li>在 WhatsApp 對話中按傳送</li><li>傳送後，點擊訊息內的連結繼續<br /></li></ol>',
        buttons: {
          dismiss: '取消',
          continue: '前往 WhatsApp',
        },
      },
      whatsappTokenVerificationRetryEnd: {
        title: '登入失敗',
        html: '<p>抱歉，未能透過 WhatsApp 登入。請再試一次，或改以短訊登入。</p>',
        buttons: {
          dismiss: '取消',
          continue: '重試',
        },
      },
      quantityValueInput: {
        title: '輸入數量',
        errors: {
          outOfRange: '請輸入{{min}}至{{max}}之間的數量。',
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
        html: '<p>請使用 App 內的掃描功能掃描堂食二維碼，即可開始點餐。</p>',
        buttons: {
          continue: '掃描二維碼',
          dismiss: '取消',
        },
      },
      declineOrderConfirmation: {
        title: '抱歉',
        html: '<p>未能新增或更改購物車內的商品，因為另有一筆付款正在進行。您想取消還是繼續該筆付款？</p>',
        buttons: {
          dismiss: '繼續付款',
          continue: '取消付款',
        },
      },
      paymentInProgress: {
        title: '付款正在進行',
        html: '<p>另一位顧客正在為此購物車付款，請待付款完成後再試。</p>',
        buttons: {
          continue: '確定',
        },
      },
      couponAutoAssignItemProductNotFound: {
        title: '抱歉',
        html: '<p>找不到此商品，或商品暫時未能提供。</p>',
        buttons: {
          dismiss: '取消',
          continue: '選擇其他訂購方式',
        },
      },
    },
  },
  moreMenu: {
    emptyMessage: {
      title: '抱歉，這裏暫時沒有內容',
    },
  },
  networkConnection: {
    button: '重試',
  },
  nfcScan: {
    messages: {
      start: '請掃描枱上的 NFC 標籤，開始點餐',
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
      earlier: '較早',
    },
    emptyScreen: {
      title: '您暫時沒有通知',
    },
  },
  orderDetail: {
    deliveryAddressPanel: {
      billingAddress: {
        sameAsShippingAddress: '與送貨地址相同',
        title: '賬單地址',
      },
      pickupQrCode: {
        instructions: '請到分店出示此二維碼領取訂單。',
        title: '您的訂單編號：',
      },
      storeAdress: {
        title: '分店',
      },
      shippingAddress: {
        title: '送貨地址',
      },
      shippingInfo: {
        title: '送貨資料',
        shipment: '送貨編號',
        shippingCompany: '速遞公司',
        proposedDeliveryDateTime: '送貨日期及時間',
        proposedDeliveryDate: '送貨日期',
        proposedDeliveryTime: '送貨時間',
        proposedDeliveryDateUnspecified: '未指定',
        delivery: '送貨狀態',
        status: '狀態',
        statusValue: {
          default: '--',
          pending: '準備中',
          hold: '暫緩處理',
          declined: '已取消',
          confirmed: '已確認',
          received: '已收貨',
          reserved: '已預留',
          shipped: '已寄出',
          authorized: '已授權',
          completed: '已完成',
          failed: '未能送達',
          refunded: '已退款',
          cancelled: '已取消',
          packCompleted: '已包裝',
          readyToShip: '準備寄出',
          picking: '執貨中',
          readyToReceive: '可領取',
          delivered: '已送達',
          waitingForApproval: '等待確認',
        },
      },
      takeAwayLocation: {
        title: '外賣自取分店',
        pickup: {
          title: '外賣自取分店',
        },
        dineIn: {
          title: '堂食分店',
        },
      },
      takeAwayTime: {
        title: '外賣自取時間',
        immediateTime: '{{date}} {{time}}',
        pickup: {
          title: '外賣自取時間',
        },
        dineIn: {
          title: '堂食時間',
        },
      },
      dineInLocation: {
        title: '堂食分店',
        table: '枱號 {{table}}',
      },
    },
    deliveryPackage: '包裹{{count}}',
    deliveryType: {
      collectAtStore: '分店自取',
      deliveredByStore: '分店送貨',
      shippedFromWarehouse: '送貨',
      takeHome: '店內消費',
    },
    footnote: {
      text: '對訂單有疑問？歡迎聯絡客戶服務。',
    },
    item: {
      colour: '顏色：{{value}}',
      size: '尺碼：{{value}}',
      skuCode: '商品編號：{{value}}',
      trackingNumber: '追蹤編號：{{value}}',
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
      billingAddress: '賬單地址',
      payment: '付款',
      paymentAmountWithValue: '已付金額：{{value}}',
      paymentMethodWithValue: '付款方式：{{value}}',
      paymentQrCodeInstructions: '請到便利店繳費機掃描以上二維碼付款。',
      paymentReservedOfflinePaymentInstructions:
        '<p>以銀行轉賬、ATM 轉賬或便利店代碼付款後，訂單狀態約需6至24小時更新。<br />如其後仍未更新，請聯絡客戶服務。</p>',
      paymentStatusWithValue: '狀態：{{value}}',
      paymentLabelWithValue: '{{label}}：{{value}}',
      title: '付款資料',
      paymentStatusValue: {
        default: '--',
        pending: '未完成',
        hold: '暫緩處理',
        declined: '不獲接納',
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
        litepaid: '數碼貨幣',
        manual: '人手處理',
        mollie: '信用卡／銀行',
        pay2go: '即時付款',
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
      title: '價錢明細',
      total: '總計',
      payWith: '付款方式',
      serviceCharge: '服務費',
    },
    orderInformation: {
      title: '訂單資料',
      orderNo: '訂單編號',
      orderDate: '落單日期',
      orderDateAndTime: '日期及時間',
      orderDateAndTimeValue: '{{date}} {{time}}',
      orderTime: '落單時間',
      orderNumber: '訂單編號',
      orderSource: '訂單來源',
      orderStatus: '狀態',
      orderStatusValue: {
        default: '--',
        pending: '待處理',
        hold: '暫緩處理',
        declined: '付款未完成',
        confirmed: '已確認',
        reserved: '已預留',
        shipped: '已寄出',
        authorized: '已授權',
        completed: '已完成',
        failed: '未能完成',
        refunded: '已退款',
        cancelled: '已取消',
        waitingForApproval: '等待確認',
      },
      membershipUpgradeTitle: '會籍升級',
      emailAddress: '電郵地址',
    },
    orderNo: '訂單編號',
    orderDateAndTime: '日期及時間',
    orderStatus: '狀態',
    orderType: '訂單類型',
    promotion: '優惠',
    returnOrderPanel: {
      title: '退貨',
    },
    storePickup: '分店自取',
    storePickupLocation: '自取分店',
    storePickupTime: '自取時間',
    diningMode: {
      pickup: {
        storePickupLocation: '外賣自取分店',
      },
      dineIn: {
        storePickupLocation: '堂食分店',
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
      writeToClipboard: '已複製追蹤編號。',
      title: '追蹤訂單',
    },
    buttons: {
      cancelOrder: '取消訂單',
      continue: '繼續',
      viewOrders: '查看我的訂單',
    },
    errorScreen: {
      title: '抱歉，未能載入訂單',
      button: '重試',
    },
  },
  orderMethod: {
    button: {
      cateringTakeAway: '開始點餐',
      confirm: '確認',
      continue: '繼續',
      delivery: '開始點餐',
      dineIn: '掃描枱號點餐',
      dineInMenu: '開始點餐',
      dineInPreOrder: '開始點餐',
      ecom: '開始選購',
      evoucher: '開始選購',
      takeAway: '開始點餐',
    },
    deliveryAddressesTitle: '選擇送貨地址',
    modalDialog: {
      clearCart: {
        title: '更改地點？',
        html: '<p>購物車內的商品將會移除。確定要更改分店嗎？</p>',
        place: '新地點：{{place}}',
        buttons: {
          ok: '確認',
          dismiss: '取消',
        },
      },
      noStore: {
        title: '抱歉',
        html: '<p>我們暫未能外送到該地址。</p>',
        buttons: {
          dismiss: '關閉',
        },
      },
    },
    or: '或',
    placeholder: {
      delivery: '選擇送貨地址',
      selectStore: '選擇分店',
      method: '選擇訂購方式',
    },
    stores: {
      warehouse: '網上商店',
    },
    table: '枱號 {{table}}',
    title: '您想如何點購？',
    values: {
      default: '[Order Method]',
      cateringTakeAway: '到會自取',
      delivery: '外送',
      dineIn: '堂食',
      dineInMenu: '堂食餐牌',
      dineInPreOrder: '堂食預先點餐',
      ecom: '網上購物',
      evoucher: '電子禮券',
      takeAway: '外賣自取',
      takeAwayDineIn: '外賣自取／堂食',
    },
  },
  orders: {
    deliveryType: {
      collectAtStore: '分店自取',
      deliveredByStore: '分店送貨',
      shippedFromWarehouse: '送貨',
      takeHome: '店內消費',
      deliveredByCvs: '便利店取貨',
      warehouseStockCollectAtStore: '分店自取',
      electronicPurchase: '毋須送貨',
    },
    emptyScreen: {
      title: '暫時沒有訂單',
      subtitle: '您的訂單會在此顯示。',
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
    pickupStore: '分店：{{store}}',
    returnedItemCount: {
      zero: '已退貨{{count}}件',
      one: '已退貨{{count}}件',
      other: '已退貨{{count}}件',
    },
    sectionHeader: {
      present: '今日訂單',
      past: '過往訂單',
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
      title: '您暫時沒有\n已購買的商品',
      button: '開始選購',
    },
    color: '顏色：{{value}}',
  },
  page: {
    emptyScreen: {
      title: '找不到此頁面',
    },
  },
  passwordChange: {
    formField: {
      currentPassword: {
        label: '現時密碼',
        placeholder: '',
        errors: {
          required: '請輸入現時密碼',
          invalid: '現時密碼不正確',
          minimum: '密碼最少須有{{min}}個字元',
        },
      },
      password: {
        label: '新密碼',
        placeholder: '',
        errors: {
          required: '請輸入新密碼',
          invalid: '新密碼不正確',
          minimum: '密碼最少須有{{min}}個字元',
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
        label: '電郵地址',
        placeholder: '',
        errors: {
          required: '請輸入電郵地址',
          invalid: '電郵地址格式不正確',
        },
      },
    },
    buttons: {
      reset: '重設密碼',
    },
    modalDialog: {
      requestSuccess: {
        title: '重設密碼',
        html: '<p>如 {{email}} 已有賬戶，您將會收到電郵，說明如何重設密碼。</p><p>沒有收到電郵？請檢查電郵地址，然後再試。</p>',
        buttons: {
          dismiss: '確定',
        },
      },
    },
  },
  paymentProviderTokens: {
    emptyScreen: {
      title: '您未有儲存信用卡',
      button: '返回',
    },
  },
  pointsExpiry: {
    header: {
      ctaButton: '兌換獎賞',
      pointsExpiryNote: '{{points}}分將於{{expiryDate}}到期',
      totalPoints: {
        label: '總積分',
        value: '{{points}}分',
      },
    },
    sectionTitle: {
      dateFormat: 'YYYY年 MMM',
      noExpireDate: '其他',
    },
    item: {
      label: '將到期積分',
      labelNoExpiryDate: '無到期日的積分',
      pointUnit: '{{points}} pts',
      labelExpired: '已到期積分',
      store: '{{store}}',
    },
    emptyScreen: {
      title: '暫無將到期的積分',
    },
  },
  pointsHistory: {
    emptyScreen: {
      title: '您暫時沒有積分紀錄',
    },
    pointUnit: '{{points}} pts',
    sectionTitle: {
      dateFormat: 'YYYY年 MMM',
    },
  },
  productCategories: {
    searchBarPlaceholder: '例如：燒排骨、漢堡包…',
  },
  productDetail: {
    descriptions: {
      productDetails: '商品描述',
      shippingAndReturns: '送貨及退貨',
      brandStory: '品牌故事',
    },
    attributes: {
      title: '商品規格',
    },
    button: {
      addonsIncomplete: '選擇附加選項',
      loading: '載入中…',
      normal: '加入購物車',
      outOfStock: '售罄',
      save: '儲存',
      select: '請選擇{{sizeOptionVariantLabel}}',
      soldOut: '售罄',
      storeClosed: '分店休息中',
      unavailable: '暫不發售',
      update: '更新',
      noAvailableQuantity: '已達數量上限',
      exceededMaxQuantity: '已達數量上限',
      mainSkuInvalid: '暫時未能供應',
    },
    modalDialog: {
      addReview: {
        title: '已提交',
        text: '多謝分享！您的評論已發佈。',
        buttons: {
          dismiss: '確定',
        },
      },
      noRating: {
        title: '尚未評分',
        text: '請先評分，再提交評論。',
        buttons: {
          dismiss: '確定',
        },
      },
    },
    sale: '特價',
    soldOut: '售罄',
    color: '顏色',
    size: '尺碼',
    sizePickerPlaceholder: '請選擇{{name}}',
    colours: '更多顏色',
    detailedSizeWithValue: '尺碼詳情：{{value}}',
    skuCode: '商品編號',
    youMayAlsoLike: '您可能也喜歡',
    seasonCode: '季度',
    sizePickerPlaceholderSoldOut: '售罄',
    notice: {
      title: '溫馨提示',
      content: '<ul><li>各商品的會員折扣僅供參考，結賬時或會調整。</li></ul>',
    },
    emptyScreen: {
      title: '抱歉，找不到您想要的商品',
    },
    reviews: {
      anonymous: '匿名用戶',
      title: '評論',
      first: '率先留下評論吧',
      rateItem: '為此商品評分',
      write: '寫下您的評論…',
      writeReview: '撰寫評論',
      loginToWriteReview: '<u>登入</u>後即可撰寫評論',
      loginTo: '登入後即可',
      button: {
        send: '提交',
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
          incomplete: '最少數量：{{count}}',
          incompleteError: '最少數量：{{count}}',
          fulfilled: '最少數量：{{count}}',
        },
      },
      remarks: {
        minCharacters: {
          zero: '無須填寫留言',
          one: '請填寫留言',
          other: '最少須輸入{{count}}個字元',
        },
        maxCharacters: '最多可輸入{{num}}個字元。',
        maxNoOfLines: '最多可輸入{{num}}行。',
        maxNonEnglishCharacters: '最多可輸入{{num}}個中文字。',
        notes:
          '<ul><li>最多{{maxNonEnglishCharacters}}個中文字或{{maxCharacters}}個英文字母。</li><li>中英混合時，合共最多{{maxCharacters}}個字元：每個中文字計作{{nonEnglishCharacterLength}}個字元，每個英文字母計作{{englishCharacterLength}}個字元。</li><li>按 Enter 鍵可換行，最多{{maxNoOfLines}}行。</li></ul>',
        placeholder: '（請寫下祝福語）',
      },
    },
    sellLoyaltyPoints: {
      sellLoyaltyPointsOnlySellPricePlaceholder: '（只限積分兌換）',
    },
    sizeOptions: {
      soldOut: '售罄',
      userTotalLoyaltyPointsHtml: '<p>您可用的積分：<points><b>{{points}}</b></points></p>',
    },
  },
  productFilter: {
    title: '篩選',
    categories: '分類',
    colorMasters: '顏色',
    sizeOptions: '尺碼',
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
    soldOut: '售罄',
    price: {
      nonMember: '非會員價',
      member: '會員價',
      up: '起',
    },
    updating: {
      emptyScreen: {
        title: '商品目錄更新中\n請稍後再來',
      },
    },
    noResults: {
      emptyScreen: {
        title: '抱歉，找不到相關商品',
        subtitle: '請嘗試其他關鍵字',
        button: '修改搜尋條件',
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
      changeAvatar: '更換頭像',
      cancel: '取消',
      takePhoto: '拍照',
      chooseFromLibrary: '從相簿選擇',
      cameraPermission: '未能使用裝置的相機。請前往「設定 > 私隱 > 相機」，允許 App 使用相機。',
      photoAlbumPermission: '未能開啟裝置的相簿。請前往「設定 > 私隱 > 相片」，允許 App 取用相片。',
    },
    button: {
      edit: '編輯',
      signOut: '登出',
      deleteAccount: '刪除賬戶',
    },
    footnote: {
      text: '如需更改會員資料，請致電客戶服務熱線。',
    },
    modalDialog: {
      deleteAccount: {
        title: '刪除賬戶？',
        text: '刪除後，您的所有訂單及紀錄將會消失，\n並且無法取回。',
        buttons: {
          confirm: '確定刪除',
          dismiss: '取消',
        },
      },
      disconnectSocialLoginDisallowed: {
        title: '未能解除連結',
        text: '請先設定電郵地址及密碼，或連結另一個社交平台賬戶，再解除連結。',
        buttons: {
          dismiss: '確定',
        },
      },
    },
    profileHeader: {
      email: {
        label: '電郵地址',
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
      referral: '推薦獎賞',
      social: '連結賬戶',
    },
    socialLoginItem: {
      facebook: 'Facebook',
      twitter: 'Twitter',
      apple: 'Apple',
    },
    navItem: {
      manageAddresses: '管理地址',
      passwordChange: '更改密碼',
      passwordNew: '設定密碼',
      referral: '輸入推薦碼',
      userPreferDistrict: {
        label: '首選地區',
      },
      availableLocales: {
        label: '首選語言',
      },
    },
    addressItem: {
      type: {
        delivery: '送貨',
        billing: '賬單',
      },
    },
  },
  profileEdit: {
    avatar: {
      cameraDenied: '請允許使用相機以拍攝照片。',
      changeAvatar: '更換頭像',
      modalDialog: {
        changeAvatar: {
          title: '更換頭像',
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
        message: '您已更改語言。App 需要重新啟動，新的語言才會生效。',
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
        label: '顯示名稱',
        placeholder: '',
        errors: {
          required: '必須填寫',
        },
      },
      metaBranchCode: {
        label: '分店',
        placeholder: '只供職員填寫',
      },
      metaUserPreferDistrict: {
        label: '首選地區',
        placeholder: '請選擇',
        errors: {
          required: '請選擇首選地區',
        },
      },
      password: {
        label: '密碼',
        placeholder: '',
        errors: {
          required: '請輸入密碼',
          invalid: '密碼不正確',
          minimum: '密碼最少須有{{min}}個字元',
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
        label: '電郵地址',
        placeholder: '',
        errors: {
          required: '請輸入電郵地址',
          invalid: '電郵地址格式不正確',
        },
      },
      emailConfirmation: {
        label: '確認電郵地址',
        placeholder: '',
        errors: {
          notMatch: '兩次輸入的電郵地址不一致',
          required: '請再次輸入電郵地址',
        },
      },
      emailToken: {
        label: '電郵驗證碼',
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
        label: '首選語言',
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
      firstName: '只限英文',
      lastName: '只限英文',
    },
    phoneChange: {
      title: '更改手機號碼',
      message: '我們將發送確認短訊至以下號碼\n{{phone}}',
      cancel: '取消',
      okay: '確定',
    },
    personalInformation: '個人資料',
    contactDetails: '聯絡資料',
    sendSmsToken: '發送短訊驗證碼',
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
      success: '兌換碼已提交',
    },
  },
  referral: {
    shareCode: {
      title: '推薦好友，賺取獎賞！',
      description: '與好友分享您的推薦碼。\n好友每月累積消費達標，您即可獲得獎賞。',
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
        one: '上月',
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
      title: '推薦好友，賺取獎賞！',
      description: '在 App 註冊後，即可與好友分享您的推薦碼，一起賺取獎賞。',
      button: '註冊',
    },
  },
  register: {
    formField: {
      metaCustomerRankCode: {
        label: '會籍類別',
        placeholder: '',
        errors: {
          required: '請選擇會籍類別',
        },
      },
      metaStaffStoreCode: {
        label: '職員分店編號',
        placeholder: '只供職員填寫',
        errors: {
          required: '請輸入職員分店編號',
        },
      },
      metaBranchCode: {
        label: '分店',
        placeholder: '只供職員填寫',
        errors: {
          required: '請選擇分店',
        },
      },
      metaUserPreferDistrict: {
        label: '首選地區',
        placeholder: '請選擇',
        errors: {
          required: '請選擇首選地區',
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
          '<p>如您願意透過郵寄、短訊、電郵或電話收取我們的推廣資訊，請在方格內加上「√」號。根據香港《個人資料（私隱）條例》，未經您同意，我們不會使用您的個人資料作直接促銷。您可隨時以書面通知我們更改選擇，費用全免。</p>',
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
          minimum: '密碼最少須有{{min}}個字元',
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
        label: '電郵地址',
        placeholder: '',
        errors: {
          required: '請輸入電郵地址',
          invalid: '電郵地址格式不正確',
        },
      },
      emailToken: {
        label: '電郵驗證碼',
        placeholder: '',
        errors: {
          required: '請輸入驗證碼',
          invalid: '驗證碼不正確',
        },
      },
      emailConfirmation: {
        label: '確認電郵地址',
        placeholder: '',
        errors: {
          notMatch: '兩次輸入的電郵地址不一致',
          required: '請再次輸入電郵地址',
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
        label: '首選語言',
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
      requiredField: '必須填寫此欄',
      required: '必須填寫',
      englishOnly: '只限英文',
      notMatch: '{{fieldName}}不相符',
    },
    help: {
      resendSms: '重新發送短訊',
    },
    sex: {
      title: '性別',
    },
    footerButton: {
      title: '提交',
    },
    legalNote: {
      text: '在 App 開立賬戶及註冊，即表示我同意{{siteName}}的',
      termsService: '服務條款',
      and: '及',
      privacyPolicy: '私隱政策',
    },
    terms:
      '<p>註冊即表示您同意我們的<a href="terms-and-conditions">服務條款</a>及<a href="privacy-policy"><u>私隱政策</u></a></p>',
    policy:
      '<p>如您願意透過郵寄、短訊、電郵或電話收取 {{appName}} 的推廣資訊，請在方格內加上「√」號。根據香港《個人資料（私隱）條例》，未經您同意，我們不會使用您的個人資料作直接促銷。您可隨時以書面通知我們更改選擇，費用全免。</p>',
    sentSmsText: '我們已將短訊驗證碼發送至',
    verificationText: '為完成手機驗證，',
    verificationTextSec: '請輸入6位數字驗證碼：',
    button: {
      smsTokenSend: '改以短訊驗證手機號碼',
      smsTokenResend: '重新發送驗證碼',
      whatsAppTokenSend: '使用 WhatsApp 驗證手機號碼',
      whatsAppTokenResend: '透過 WhatsApp 重試',
    },
  },
  registerThankyou: {
    activationMessage: '您的賬戶已成功建立。',
    thankYou: '多謝您的加入！',
    continue: '繼續',
  },
  reservations: {
    emptyScreen: {
      title: '您暫時沒有訂座紀錄',
      button: '立即訂座',
    },
    item: {
      bookingAdultPax: '{{count}}位成人',
      bookingChildrenPax: '{{count}}位小童',
      state: {
        pending: '待入座',
        fulfilled: '已入座',
        canceled: '已取消',
        expired: '已過期',
      },
    },
    sectionHeader: {
      dateFormat: 'YYYY年 M月',
      thisWeek: '本星期',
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
        title: '退回分店：',
      },
    },
    returnPackageStatus: {
      submitted: '已提交申請',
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
      size: '尺碼：{{value}}',
      skuCode: '商品編號：{{value}}',
      unitPrice: '單價：{{value}}',
    },
    errorScreen: {
      title: '抱歉，未能載入退貨資料',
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
        error: '請選擇退貨原因，才能提交退貨申請。',
        default: '請選擇',
      },
      returnProduct: {
        title: '退回此商品',
        no: '否',
        yes: '是',
      },
      remarks: {
        title: '備註',
      },
    },
    header: {
      description: '請選擇要退回的商品。\n此訂單的退貨申請截止日期為',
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
      title: '抱歉，未能載入退貨資料',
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
      html: '<p>抱歉，找不到相關結果：<br />「<b>{{term}}</b>」</p><p>請嘗試其他關鍵字。</p>',
    },
    categoryEmptyScreen: {
      html: '<p>抱歉，暫時未有商品分類。</p>',
    },
    categoryList: {
      viewAll: '查看全部',
    },
    noResultFound: {
      title: '抱歉，找不到相關結果',
      subtitle: '請嘗試其他關鍵字',
    },
    noOrderMethod: {
      title: '請先選擇訂購方式',
      button: '訂購方式',
    },
    storeClosed: {
      title: '分店現正休息',
      button: '選擇其他分店',
    },
    checkoutDisabled: {
      title: '抱歉！分店暫時未能接受 App 訂單，請稍後再落單。',
      button: '選擇其他分店',
    },
  },
  settings: {
    apiUrl: 'API 網址',
    editApiUrl: 'API 網址（點按以修改）',
    changeApiUrl: '更改 API 網址',
    apply: '套用更改',
    copied: '已複製！',
    failed: { title: '無法連接此 API', message: '請輸入正確的網址' },
    restart: { title: '重新啟動', message: '請重新啟動應用程式以套用更改' },
    info: {
      version: '版本',
      appName: '應用程式名稱',
      bundleId: '套件 ID',
      deviceId: '裝置 ID',
      deviceUdid: '裝置 UDID',
      userAgent: '用戶代理',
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
      pushToken: '推送通知權杖',
      auth: '狀態 - auth',
      user: '狀態 - user',
      cart: '狀態 - cart',
    },
  },
  signIn: {
    modalDialog: {
      confirmSignUpMobil: {
        title: '找不到此手機號碼',
        text: '此手機號碼尚未登記賬戶，請先註冊。',
        buttons: {
          confirm: '註冊',
          dismiss: '取消',
        },
      },
    },
    formField: {
      email: {
        errors: {
          required: '請輸入電郵地址',
          invalid: '電郵地址格式不正確',
        },
        label: '電郵地址',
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
      signInWithEmailToken: '使用電郵驗證碼登入',
      forgotPassword: '忘記密碼？',
      whatsAppTokenSend: '使用 WhatsApp 登入',
      whatsAppTokenResend: '透過 WhatsApp 重試',
      signInWithSmsToken: '使用短訊登入',
    },
    or: '或',
    signInWithSmsTokenNote: '您亦可使用短訊驗證碼登入。',
  },
  smsAuthentication: {
    button: {
      sendSms: '發送驗證碼',
      resendSms: '重新發送驗證碼',
    },
    verificationCodeResent: '驗證碼已發送！',
    sentSmsText: '我們已將短訊驗證碼發送至',
    verificationText: '請輸入6位數字驗證碼，完成手機驗證：',
    verificationTextSec: '',
    title: {
      legalInformation: '法律資訊',
      login: '登入',
      privacy: '私隱政策',
      register: '註冊',
    },
    error: {
      requiredFieldsAllBlank: '請填寫以紅色標示的欄位',
    },
    legalNote: {
      termsService: '服務條款',
      and: '及',
      privacyPolicy: '私隱政策',
      text: '在 App 開立賬戶及註冊，即表示我同意{{siteName}}的',
    },
  },
  storeDetail: {
    openHours: '營業時間：',
    lastOrder: '最後落單：',
    call: '致電',
    directions: '路線',
    select: '選擇',
    bookTableButton: '立即訂座',
    browseMenuButton: '瀏覽餐牌',
    deliveryService: '外送服務',
    emptyScreen: {
      title: '找不到此分店',
    },
  },
  storeFilter: {
    title: '篩選',
    sortBy: '排序',
    clearAll: '清除',
    all: '所有{{filterName}}',
    viewItems: '套用',
    clear: '清除',
    cuisine: '菜式',
    district: '地區',
    brand: '品牌',
    emptyScreen: {
      title: '暫無篩選條件',
    },
  },
  storeLocator: {
    addressCityRegion: '搜尋分店',
    bookTableButton: '立即訂座',
    nearest: '附近分店',
    online: '網上',
    openingHours: '營業時間：',
    others: '分店',
    clearFilters: '查看全部分店',
    emptyScreen: {
      html: '<p>暫無分店</p>',
      searchHtml: '<p>抱歉，找不到相關分店：<br />「<b>{{term}}</b>」</p><p>請嘗試其他分店名稱。</p>',
    },
    warehouse: {
      description: '由倉庫發貨',
      name: '網上商店',
    },
    buttons: {
      clear: '清除',
    },
    reservation: {
      bookingUrlNotFound: '訂座服務暫時未能使用。',
    },
  },
  transferableCouponTokens: {
    emptyScreen: {
      button: '立即兌換',
      title: '您暫時沒有電子禮券',
    },
  },
  usedCoupons: {
    emptyScreen: {
      title: '暫無優惠券紀錄',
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
      title: '暫無禮券紀錄',
    },
    status: {
      usable: '可使用',
    },
  },
  userPreferDistrictSelector: {
    label: '首選地區',
    placeholder: '請選擇',
    button: {
      submit: '更新',
    },
  },
  vouchers: {
    emptyScreen: {
      title: '您暫時沒有禮券',
    },
    sortBy: {
      title: '排序',
      label: '排序：{{value}}',
      options: {
        mostRecent: '最近獲得',
        earliestExpirationDate: '最快到期',
        latestExpirationDate: '最遲到期',
      },
    },
  },
  whatsappAuthentication: {
    descriptionHtml: '',
  },
};
