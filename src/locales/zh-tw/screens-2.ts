export const screens2 = {
  camera: {
    message: '將條碼或 QR Code\n對準框內即可掃描',
    title: '掃描',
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
      default: '自取門市',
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
        nonusableOnCommerceChannel: '優惠券不適用於此點購方式，請查看優惠券的使用條款。',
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
        value: '桌號{{table}}',
      },
      time: {
        title: '下單時間',
        value: '{{date}} {{time}}',
      },
      qrCodeCheckout: {
        table: '桌號{{table}}',
        orderNumberLabel: '您的訂單編號：',
        instructions: '請向櫃檯人員出示此 QR Code\n以完成付款。',
      },
      thankYou: {
        title: '謝謝您！',
        message: '我們已收到訂單，正在為您準備。',
      },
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
        declined: '未獲接受',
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
  checkoutPayment: {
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
        oneTime: '單次付款',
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
  countrySelector: {
    search: '搜尋國家／地區或國碼',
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
        text: '此轉贈連結已失效。若您已領取禮券，請至「帳號」的優惠券頁面查看。',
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
              '<p>{{index}}. 使用{{points}}分，續會 {{period}}（點數不足，您目前有{{remaining}}分）</p>',
            positive:
              '<p>{{index}}. 使用{{points}}分，續會 {{period}}，扣除後剩餘：</p><p>{{remaining}}分</p>',
          },
          or: '<p>— or —</p>',
        },
        buttons: {
          pay: '支付{{amount}}續會 {{period}}',
          usePoints: '使用{{points}}分續會 {{period}}',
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
              '<p>{{index}}. 使用{{points}}分，升級會員 {{period}}（點數不足，您目前有{{remaining}}分）</p>',
            positive:
              '<p>{{index}}. 使用{{points}}分，升級會員 {{period}}，扣除後剩餘：</p><p>{{remaining}}分</p>',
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
      title: '目前沒有可選的會員方案',
      button: '重試',
    },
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
  discover: {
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
        html: '<p>您的裝置不支援 NFC 掃描，請選擇其他點購方式，或先瀏覽菜單。</p>',
        buttons: {
          dismiss: '取消',
          continue: '選擇點購方式',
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
        html: '<p>目前無法使用此點購方式。</p>',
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
          continue: '選擇其他點購方式',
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
  notifications: {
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
          declined: '未獲接受',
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
        table: '桌號{{table}}',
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
        '<p>使用 ATM 轉帳或超商代碼繳費後，訂單狀態約需6至24小時更新。<br />若之後仍未更新，請聯絡客服。</p>',
      paymentStatusWithValue: '狀態：{{value}}',
      paymentLabelWithValue: '{{label}}：{{value}}',
      title: '付款資訊',
      paymentStatusValue: {
        default: '--',
        pending: '處理中',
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
        declined: '未獲接受',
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
      itemReturned: '已退貨',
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
        title: '要更換門市嗎？',
        html: '<p>購物車內的商品將會移除。確定要更換門市嗎？</p>',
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
      method: '選擇點購方式',
    },
    stores: {
      warehouse: '線上商店',
    },
    table: '桌號{{table}}',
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
      declined: '未獲接受',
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
