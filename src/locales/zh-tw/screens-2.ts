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
      addPromoCode: '輸入優惠碼',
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
        addPromoCode: '輸入優惠碼',
        delete: '移除',
      },
      instructions: '每次限用一項優惠',
      placeholder: '優惠碼',
      promoCodeTitle: '優惠碼',
      couponsTitle: '優惠券',
      validPeriod: '有效期間：',
    },
    coupon: {
      couponTokenTitle: '{{token}} - 折抵{{value}}',
      discountValue: '折抵{{value}}',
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
        immediate: '盡快',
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
      couponTokenTitle: '{{token}} - 折抵{{value}}',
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
        bbpos: 'bbpos',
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
        qfpay: 'qfpay',
        qfpay_overseas: 'qfpay（海外）',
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
      paymentProcessing: '付款處理中，\n請稍候……',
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
      litepaid: '數位貨幣',
      manual: '人工處理',
      mollie: '信用卡／銀行',
      pay2go: '立即付款',
      paypal: 'PayPal',
      qfpay: 'qfpay',
      qfpayOverseas: 'qfpay（海外）',
      qpos: 'Qpos',
      qtpay: 'Qtpay',
      wechat: '微信支付',
      description: {
        braintreePaypal: '使用您的 PayPal 帳號付款。',
      },
      selfCheckoutError: '「現場取貨」的商品無法在店外購買。請改為宅配，或從購物車刪除。',
    },
  },
};
