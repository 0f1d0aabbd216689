export const screens2 = {
  camera: {
    message: '将条形码或二维码\n对准框内即可扫描',
    title: '扫描',
    button: {
      close: '取消',
      reset: '点击重新扫描',
    },
    noCameraAccess: {
      alert: {
        title: '无法使用相机',
        description: '请在设备设置中允许使用相机。',
        button: {
          cancel: '取消',
          appSettings: '前往设置',
        },
      },
    },
  },
  checkout: {
    addNote: '添加备注',
    agreeTerms:
      '<p>我同意<a href="terms-and-conditions"><u>服务条款</u></a>和<a href="privacy-policy"><u>隐私政策</u></a>，并确认已阅读并理解以上说明。</p>',
    delivery: '配送费',
    discount: '折扣',
    estimatedArrival: '预计送达时间',
    estimatedArrivalSubtitle: '30至50分钟',
    note: '备注',
    subtotal: '小计',
    total: '总计',
    serviceCharge: '服务费',
    pickupStoreLocationNotAvailable: '尚未选择门店。',
    takeAwayClosed: '抱歉，门店当前未营业。',
    takeAwayNotAvailable: '抱歉，暂时没有可选的外带取餐时段。',
    footerView: {
      button: '下单',
    },
    billingAddress: {
      addNew: '添加账单地址',
      title: '账单地址',
    },
    deliveryAddress: {
      addNew: '添加收货地址',
      title: '收货地址',
      default: '默认地址',
    },
    invoiceAddress: {
      addNew: '添加发票地址',
      title: '发票地址',
    },
    newBillingAddress: {
      title: '新账单地址',
    },
    newDeliveryAddress: {
      title: '新收货地址',
    },
    newInvoiceAddress: {
      title: '新发票地址',
    },
    cartDiscountReminders: {
      title: '本次购物还可享更多优惠',
      content: '使用以下优惠券，即享额外优惠。',
    },
    deliveryMethod: {
      title: '配送方式',
    },
    deliveryDate: {
      label: '配送日期',
      placeholder: '选择日期',
    },
    deliveryTimeSlot: {
      label: '配送时段',
      placeholder: '选择时段',
    },
    deliveryType: {
      title: '取货方式',
    },
    paymentsAccepted: {
      title: '支持的支付方式',
    },
    shipmentDetails: {
      title: '配送信息',
    },
    textButton: {
      addPromoCode: '输入优惠码',
      addNote: '添加备注',
      edit: '编辑',
    },
    promotion: {
      title: '优惠',
      note: '每笔订单限用一个优惠码',
    },
    pickupStoreLocation: {
      default: '自提门店',
      dineIn: '堂食门店',
    },
    pickupStore: {
      label: '门店',
      placeholder: '选择门店',
      edit: '更换门店',
    },
    courierService: {
      errors: {
        cartPriceTotalInsufficientForCourierService: '购物车总额未达到此配送方式的最低消费',
        default: '此订单无法使用该配送方式',
      },
    },
    coupons: {
      button: {
        apply: '使用',
        useCoupons: '使用我的优惠券',
        addPromoCode: '输入优惠码',
        delete: '移除',
      },
      instructions: '每次仅可使用一项优惠',
      placeholder: '优惠码',
      promoCodeTitle: '优惠码',
      couponsTitle: '优惠券',
      validPeriod: '有效期：',
    },
    coupon: {
      couponTokenTitle: '{{token}} - 减{{value}}',
      discountValue: '减{{value}}',
      errorMessage: {
        invalid: '优惠券无效，无法用于本次购物。',
        noApplicableSku: '优惠券不适用，请查看优惠券的使用条款。',
        notFulfilledCartTotalAmount: '优惠券无效，订单金额未达到使用门槛。',
        reachApplyLimitPerOrder: '优惠券无效，本次购物的优惠券数量已达上限。',
        notOwned: '优惠券仅限持有人使用，请查看优惠券的使用条款。',
        reachApplyLimitPerCartDiscount: '优惠券无效，本次购物的优惠券数量已达上限。',
        nonusableOnCommerceChannel: '优惠券不适用于此下单方式，请查看优惠券的使用条款。',
        notAppliedVoucher: '优惠券无效，无法用于本次购物。',
        missingManualTrigger: '优惠券无效，无法用于本次购物。',
      },
    },
    metaInvoice: {
      title: '发票',
      type: {
        title: '发票类型',
        placeholder: '选择发票类型',
        duplicate: '二联式发票',
        triplicate: '三联式发票',
      },
      isRequired: '请填写{{field}}',
      invoiceOptions: {
        title: '发票信息',
        uniformSn: '统一编号',
        invoiceTitle: '发票抬头',
      },
      uniformSnLengthError: '统一编号须为8位数字',
    },
    modalDialog: {
      agree: {
        title: '暂时无法下单',
        html: '请先同意我们的条款。',
        buttons: {
          dismiss: '确定',
        },
      },
      billingAddress: {
        title: '暂时无法下单',
        html: '请先选择账单地址。',
        buttons: {
          dismiss: '确定',
        },
      },
      disableCheckout: {
        title: '暂时无法下单',
        html: '请先处理标红的问题。',
        buttons: {
          dismiss: '确定',
        },
      },
      pickupStore: {
        title: '暂时无法下单',
        html: '请先选择自提门店。',
        buttons: {
          dismiss: '确定',
        },
      },
      pickupTime: {
        title: '暂时无法下单',
        html: '请先选择到店自提的日期和时间。',
        buttons: {
          dismiss: '确定',
        },
      },
      deliveryAddress: {
        title: '暂时无法下单',
        html: '请先选择收货地址。',
        buttons: {
          dismiss: '确定',
        },
      },
      deliveryMethod: {
        title: '暂时无法下单',
        html: '请先选择配送方式。',
        buttons: {
          dismiss: '确定',
        },
      },
      deliveryTime: {
        title: '暂时无法下单',
        html: '请先选择配送日期和时段。',
        buttons: {
          dismiss: '确定',
        },
      },
      taiwanInvoice: {
        title: '暂时无法下单',
        html: '请先选择发票类型。',
        buttons: {
          dismiss: '确定',
        },
      },
      takeAwayTime: {
        title: '暂时无法下单',
        html: '请先选择外带取餐时间。',
        buttons: {
          dismiss: '确定',
        },
      },
      cartChanged: {
        title: '购物车有变动',
        html: '请确认购物车内容，再重新结算。',
        buttons: {
          dismiss: '确定',
        },
      },
      checkChoices: {
        title: '请再次核对订单',
        html: '购物车已更新，部分选项可能已重置。请核对后再下单。',
        buttons: {
          dismiss: '确定',
        },
      },
      discountReminder: {
        title: '使用优惠券？',
        html: '点击“使用”即可使用此优惠券。',
        buttons: {
          apply: '使用',
          dismiss: '取消',
        },
      },
    },
    takeAwayTime: {
      label: '外带取餐时间',
      placeholder: '选择时间',
      errors: {
        takeAwayTimeUnavailable: '抱歉，该时段暂不可选，请选择其他时段',
      },
      title: '外带取餐时间',
      options: {
        immediate: '尽快',
      },
    },
    dineInDetails: {
      location: {
        title: '堂食门店',
      },
      table: {
        title: '桌号',
        value: '桌号{{table}}',
      },
      time: {
        title: '下单时间',
        value: '{{date}} {{time}}',
      },
      qrCodeCheckout: {
        table: '桌号{{table}}',
        orderNumberLabel: '您的订单编号：',
        instructions: '请向收银员出示此二维码\n以完成支付。',
      },
      thankYou: {
        title: '谢谢您！',
        message: '我们已收到订单，正在为您准备。',
      },
      emptyScreen: {
        button: '查看菜单',
        title: '还没有点餐',
        subtitle: '',
      },
    },
  },
  checkoutComplete: {
    promotion: '优惠',
    item: {
      couponTokenTitle: '{{token}} - 减{{value}}',
    },
    orderSummary: {
      title: '订单摘要',
    },
    button: {
      continueShopping: '继续',
    },
    orderLine: {
      priceTagLabel: '价格',
      storePickupLocation: '自提门店',
      storePickupTime: '自提时间',
    },
    priceSummary: {
      delivery: '配送费',
      discount: '折扣',
      quantity: '数量',
      serviceCharge: '服务费',
      subtotal: '小计',
      title: '价格明细',
      total: '总计',
      payWith: '支付方式',
    },
    orderInformation: {
      title: '订单信息',
      orderDate: '日期：',
      orderTime: '时间：',
      orderNumber: '编号：',
      orderStatus: '状态：',
      membershipUpgradeTitle: '会员升级',
      emailAddress: '邮箱',
      orderStatusValue: {
        default: '--',
        pending: '待处理',
        hold: '暂缓处理',
        declined: '未被接受',
        confirmed: '已确认',
        reserved: '已预留',
        shipped: '已发货',
        authorized: '已授权',
        completed: '已完成',
        failed: '处理失败',
        refunded: '已退款',
        cancelled: '已取消',
        waitingForApproval: '等待确认',
        readyToReceive: '可领取',
      },
    },
    paymentComplete: {
      dateOrdered: '下单日期：{{date}}',
      title: '下单成功',
      thankYou: '感谢您的订购',
      orderNumber: '您的订单编号：',
      orderInstructionsReadyToReceive: '订单已备好，请出示二维码领取。',
      orderInstructions: {
        collectAtStore: '订单备好后，您会收到取货用的二维码。',
        deliveredByCvs: '',
        shippedFromWarehouse: '',
        takeHome: '感谢您的光临。\n期待再次为您服务。',
        deliveredByStore: '',
        warehouseStockCollectAtStore: '订单备好后，您会收到取货用的二维码。',
        electronicPurchase: '',
      },
    },
    paymentInformation: {
      title: '支付信息',
      billingAddress: '账单地址',
      payment: '支付',
      paymentAmountWithValue: '已付金额：{{value}}',
      paymentMethodWithValue: '支付方式：{{value}}',
      paymentStatusWithValue: '支付状态：{{value}}',
      paymentLabelWithValue: '{{label}}：{{value}}',
      paymentQrCodeInstructions:
        '<p>请记下缴费代码，到 7-ELEVEN、全家、莱尔富或 OK 便利店的自助机缴费。<br />操作说明请见<a href="https://www.newebpay.com/" target="_blank">支付服务网站</a>。</p>',
      paymentReservedOfflinePaymentInstructions:
        '<p>使用 ATM 转账或便利店缴费时，订单状态会在银行或便利店系统确认后更新。便利店缴费约需6至24小时。</p>',
      paymentMethodValue: {
        alipay: '支付宝',
        bank: '银行',
        bbpos: 'bbpos',
        cash: '现金',
        cheque: '支票',
        cod: '货到付款',
        credit_card: '信用卡',
        cybersource: '信用卡',
        digibyte: 'DigiByte',
        gmo_card: '信用卡',
        gmo_link: '信用卡',
        litepaid: '数字货币',
        manual: '人工处理',
        mollie: '信用卡／银行',
        pay2go: '立即支付',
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
        deliveryAddress: '收货地址',
        shipmentInformation: '配送信息',
        shippedFromWarehouse: '配送',
        collectAtStore: '到店自提',
        deliveredByCvs: '便利店自提',
        takeHome: '到店消费',
        deliveredByStore: '门店配送',
        warehouseStockCollectAtStore: '到店自提',
        electronicPurchase: '无需配送',
        default: '您的商品',
      },
    },
  },
  checkoutPayment: {
    emptyScreen: {
      title: '没有支付方式',
      subtitle: '抱歉，暂时没有可用的支付方式。',
      button: '继续',
    },
    loadingView: {
      paymentProcessing: '正在处理支付，\n请稍候……',
      takingLonger: '处理时间较长，您可以先查看订单状态。',
      viewOrder: '查看订单',
    },
    modalDialog: {
      button: '下单',
    },
    removePaymentTokenDialog: {
      button: '移除',
    },
    paymentMethodSection: {
      removePaymentToken: '移除',
      headers: {
        others: '其他支付方式',
      },
      names: {
        add: '添加新卡',
        oneTime: '单次支付',
      },
    },
    paymentMethods: {
      adyen: '信用卡',
      alipay: '支付宝',
      applepay: 'Apple Pay',
      bank: '银行转账',
      bbpos: 'bbpos',
      braintreePaypal: 'PayPal',
      cash: '现金',
      cheque: '支票',
      cod: '货到付款',
      creditCard: '信用卡',
      cybersource: '信用卡',
      cybersourceApplepay: 'Apple Pay',
      digibyte: 'DigiByte',
      gmoCard: '信用卡',
      gmoLink: '信用卡',
      litepaid: '数字货币',
      manual: '人工处理',
      mollie: '信用卡／银行',
      pay2go: '立即支付',
      paypal: 'PayPal',
      qfpay: 'qfpay',
      qfpayOverseas: 'qfpay（海外）',
      qpos: 'Qpos',
      qtpay: 'Qtpay',
      wechat: '微信支付',
      description: {
        braintreePaypal: '使用您的 PayPal 账户支付。',
      },
      selfCheckoutError: '“现场取货”的商品无法在店外购买。请改为配送，或从购物车删除。',
    },
  },
};
