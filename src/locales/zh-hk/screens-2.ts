/**
 * Supplies Traditional Chinese interface text as one nested constant, grouped by screen from
 * camera to orders; it holds plain strings and no logic, so a text is reached by its key path.
 * Names in double braces, such as {{count}} or {{rank}}, are slots for runtime values and must
 * keep their exact spelling when wording changes. Some values carry HTML or \n line breaks, and
 * the date format entries hold pattern tokens such as YYYY, so those parts are not free text.
 * Similar tables are separate copies with differing keys: credit_card under paymentMethodValue but
 * creditCard under paymentMethods, so a wording change must be repeated in each.
 */
export const screens2 = {
  camera: {
    message: '將條碼或二維碼\n對準框內即可掃描',
    title: '掃描',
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
      default: '自取分店',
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
        nonusableOnCommerceChannel: '優惠券不適用於此點購方式，請查閱優惠券的條款及細則。',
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
        value: '枱號{{table}}',
      },
      time: {
        title: '落單時間',
        value: '{{date}} {{time}}',
      },
      qrCodeCheckout: {
        table: '枱號{{table}}',
        orderNumberLabel: '您的訂單編號：',
        instructions: '請向收銀員出示此二維碼\n以完成付款。',
      },
      thankYou: {
        title: '多謝您！',
        message: '我們已收到訂單，正為您準備。',
      },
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
        declined: '不獲接納',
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
  checkoutPayment: {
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
        oneTime: '一次性付款',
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
  countrySelector: {
    search: '搜尋國家／地區或區號',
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
      loyaltyPoints: '所需點數',
    },
    button: {
      addRedemptionCode: '輸入兌換碼',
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
        text: '此轉贈連結已失效。如您已領取禮券，請到「賬戶」的優惠券頁面查看。',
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
              '<p>{{index}}. 使用{{points}}分，續會 {{period}}（點數不足，您現有{{remaining}}分）</p>',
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
              '<p>{{index}}. 使用{{points}}分，升級會籍 {{period}}（點數不足，您現有{{remaining}}分）</p>',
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
      zero: '免費',
    },
    viewMore: '查看詳情',
    emptyScreen: {
      title: '暫時沒有可選的會籍',
      button: '重試',
    },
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
  discover: {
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
        html: '<p>您的裝置不支援 NFC 掃描，請選擇其他點購方式，或先瀏覽餐牌。</p>',
        buttons: {
          dismiss: '取消',
          continue: '選擇點購方式',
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
        title: '領取點數',
        html: '<p>確定要領取此訂單的點數嗎？</p>',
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
        html: '<p>您已成功提交領取此訂單點數的申請。</p>',
        buttons: {
          dismiss: '關閉',
          orderDetail: '查看訂單詳情',
          coupons: '瀏覽獎賞',
        },
      },
      openTableOrderMethodDineInUnavailable: {
        title: '抱歉',
        html: '<p>此點購方式暫時未能使用。</p>',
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
          continue: '選擇其他點購方式',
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
  notifications: {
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
          declined: '不獲接納',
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
        table: '枱號{{table}}',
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
        '<p>以 ATM 轉賬或便利店代碼付款後，訂單狀態約需6至24小時更新。<br />如其後仍未更新，請聯絡客戶服務。</p>',
      paymentStatusWithValue: '狀態：{{value}}',
      paymentLabelWithValue: '{{label}}：{{value}}',
      title: '付款資料',
      paymentStatusValue: {
        default: '--',
        pending: '處理中',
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
        declined: '不獲接納',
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
      itemReturned: '已退貨',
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
        title: '更改分店？',
        html: '<p>購物車內的商品將會移除。確定要更改分店嗎？</p>',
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
      method: '選擇點購方式',
    },
    stores: {
      warehouse: '網上商店',
    },
    table: '枱號{{table}}',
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
      declined: '不獲接納',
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
};
