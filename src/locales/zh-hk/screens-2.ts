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
      addPromoCode: '輸入優惠碼',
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
        addPromoCode: '輸入優惠碼',
        delete: '移除',
      },
      instructions: '每次只可使用一項優惠',
      placeholder: '優惠碼',
      promoCodeTitle: '優惠碼',
      couponsTitle: '優惠券',
      validPeriod: '有效期：',
    },
    coupon: {
      couponTokenTitle: '{{token}} - 減{{value}}',
      discountValue: '減{{value}}',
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
      couponTokenTitle: '{{token}} - 減{{value}}',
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
        readyToReceive: '可供領取',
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
        bbpos: 'bbpos',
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
        qfpay: 'qfpay',
        qfpay_overseas: 'qfpay（海外）',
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
      paymentProcessing: '正在處理付款，\n請稍候……',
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
      bbpos: 'bbpos',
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
      qfpay: 'qfpay',
      qfpayOverseas: 'qfpay（海外）',
      qpos: 'Qpos',
      qtpay: 'Qtpay',
      wechat: '微信支付',
      description: {
        braintreePaypal: '使用您的 PayPal 賬戶付款。',
      },
      selfCheckoutError: '「即場取貨」的商品不能在店外購買。請改為送貨，或從購物車刪除。',
    },
  },
};
