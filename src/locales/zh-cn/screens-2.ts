/**
 * Simplified Chinese texts for screens from the camera to the order list. The html groups of
 * customerRanks are split into fragments, and each must close its own tags, because the tests
 * check every text separately. The values of dateFormat and expiresAtDateFormat are date patterns:
 * letters such as YYYY must stay, while 年 is literal. Payment methods and states recur in several
 * groups, partly in both spellings such as hook_received and hookReceived, so wording must be
 * changed in each. Item counts repeat one text for zero, one and other, whereas price.zero stands
 * alone and is no plural group.
 */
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
      addPromoCode: '使用优惠码',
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
        addPromoCode: '使用优惠码',
        delete: '移除',
      },
      instructions: '每次仅可使用一项优惠',
      placeholder: '优惠码',
      promoCodeTitle: '优惠码',
      couponsTitle: '优惠券',
      validPeriod: '有效期：',
    },
    coupon: {
      couponTokenTitle: '{{token}} - 优惠{{value}}',
      discountValue: '优惠{{value}}',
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
      couponTokenTitle: '{{token}} - 优惠{{value}}',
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
        bbpos: 'BBPOS',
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
        deliveryAddress: '收货地址',
        shipmentInformation: '配送信息',
        shippedFromWarehouse: '配送',
        collectAtStore: '到店自提',
        deliveredByCvs: '便利店取货',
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
      paymentProcessing: '正在处理支付，\n请稍候…',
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
      bbpos: 'BBPOS',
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
      qfpay: 'QFPay',
      qfpayOverseas: 'QFPay（海外）',
      qpos: 'Qpos',
      qtpay: 'Qtpay',
      wechat: '微信支付',
      description: {
        braintreePaypal: '使用您的 PayPal 账户支付。',
      },
      selfCheckoutError: '“现场取货”的商品无法在店外购买。请改为配送，或从购物车删除。',
    },
  },
  countrySelector: {
    search: '搜索国家／地区或区号',
  },
  coupons: {
    emptyScreen: {
      title: '暂无优惠',
    },
    item: {
      redemptionPeriod: '兑换期限',
    },
    sectionHeader: {
      expiresSoon: '即将到期',
      expiresAtValue: '{{value}}到期',
      expiresAtDateFormat: 'YYYY年 MMM',
      couponGroupDefault: '其他',
    },
    sortByValue: {
      endAtAsc: '最早到期',
      endAtDesc: '最晚到期',
      loyaltyPoints: '所需积分',
    },
    button: {
      addRedemptionCode: '输入兑换码',
    },
  },
  couponTokens: {
    emptyScreen: {
      title: '您还没有优惠券',
      button: '立即兑换',
    },
    item: {
      validityPeriod: '有效期',
      status: {
        pending: '准备中',
        running: '处理中',
        completed: '已完成',
        expired: '已过期',
      },
      usableCouponTokenCount: '{{count}}张优惠券',
      startAt: '生效日期',
      sharedAt: '已分享',
    },
    sectionHeader: {
      expiresSoon: '即将到期',
      expiresAtValue: '{{value}}到期',
      redeemCouponTasks: '处理中',
      couponGroupDefault: '其他',
    },
    sortBy: '排序：{{value}}',
    sortByModal: {
      apply: '应用',
      createdAt: '最近兑换',
      expiresAtAsc: '最早到期',
      expiresAtDesc: '最晚到期',
      title: '排序',
    },
    sortByValue: {
      createdAtDesc: '最近兑换',
      expiresAtAsc: '最早到期',
      expiresAtDesc: '最晚到期',
    },
  },
  couponTokenDetail: {
    emptyScreen: {
      title: '抱歉，找不到该优惠券',
      button: '查看我的优惠券',
    },
    modalDialog: {
      requireCouponSecret: {
        title: '启用礼券',
        text: '确定要启用这张电子礼券吗？',
        buttons: {
          confirm: '确认',
          dismiss: '取消',
        },
      },
      requireTransferableCouponSecret: {
        title: '启用礼券',
        text: '确定要启用这张电子礼券吗？启用后将无法再转赠他人。',
        buttons: {
          confirm: '确认',
          dismiss: '取消',
        },
      },
      success: {
        title: '添加成功',
        text: '优惠券已添加到购物车。',
        buttons: {
          ok: '查看购物车',
          dismiss: '确定',
        },
      },
      transferInNotFound: {
        title: '提示',
        html: '',
        text: '此转赠链接已失效。如您已领取礼券，请到“账户”的优惠券页面查看。',
        buttons: {
          dismiss: '关闭',
        },
      },
      removeSuccess: {
        title: '移除成功',
        text: '优惠券已从购物车移除。',
        buttons: {
          confirm: '确定',
        },
      },
    },
    qrCode: {
      reminder: '请向店员出示二维码，即可享受优惠。',
    },
    qrCodeMask: {
      buttons: {
        activateCode: '启用礼券',
      },
      reminder: '使用电子礼券前请先启用，再向店员出示二维码。',
    },
    qrCodeMaskTransferable: {
      reminder: '使用电子礼券前请先启用，再向店员出示二维码。',
    },
    toast: {
      couponSecretActivateSuccess: '电子礼券已启用',
    },
    transferOut: {
      message: '送你一张电子礼券，希望你喜欢！',
    },
    transferSection: {
      buttons: {
        resend: '再次发送转赠消息给朋友',
        transferable: '转赠电子礼券',
        transferIn: '领取',
        transferInProgress: '撤回转赠',
      },
      description: {
        transferable: '',
        transferIn: '',
        transferInProgress: '您已将这张电子礼券转赠给朋友。\n如需自用，请先撤回转赠。',
        unavailable: '抱歉，该优惠券已无法使用',
      },
      subtitle: {
        transferable: '将这张电子礼券送给朋友',
        transferIn: '朋友送给您这张电子礼券',
        transferInProgress: '您的电子礼券已送出',
        unavailable: '朋友送给您这张电子礼券',
      },
      title: {
        transferable: '转赠电子礼券',
        transferIn: '收到电子礼券',
        transferInProgress: '电子礼券转赠',
        unavailable: '收到电子礼券',
      },
    },
    redeemCouponTaskErrorScreen: {
      title: '优惠券兑换失败，请再试一次',
      button: '继续',
    },
    countdown: {
      default: '二维码将在 {{humanized}}失效',
      exceeded: '二维码已失效',
    },
    share: {
      message: '送你一张电子礼券，希望你喜欢！',
    },
    shareSection: {
      title: '转赠电子礼券',
      subtitle: '将这张电子礼券送给朋友',
      description: '',
      buttons: {
        confirm: '转赠电子礼券',
      },
      sharedAt: '已分享',
    },
  },
  couponTokenTransferTransactions: {
    emptyScreen: {
      title: '您还没有优惠券转赠记录',
      button: '查看我的优惠券',
    },
    item: {
      transferAtLabel: '转赠日期',
      transferInLabel: '收到日期',
      transferOutLabel: '送出日期',
    },
    sectionHeader: {
      mostRecent: '最近',
      transferAtValue: '{{value}}的转赠',
    },
  },
  customerRankDetail: {
    footerView: {
      title: '选择',
    },
  },
  customerRanks: {
    label: {
      extend: '当前等级',
    },
    footerButton: {
      cannotUpgrade: '需由{{rank}}升级',
      choose: '选择',
      current: '当前等级',
      default: '选择',
      extend: '续费',
      upgrade: '升级',
    },
    modalDialog: {
      extend: {
        title: '确定要续费会员吗？',
        html: '<p>确定要续费您的{{rank}}会员吗？接下来将前往安全支付页面。</p>',
        buttons: {
          ok: '确认',
          dismiss: '取消',
        },
      },
      extendWithOptions: {
        title: '确定要续费会员吗？',
        html: {
          prefix: '<p>您可以选择以下续费方式：</p>',
          pay: '<p>{{index}}. 支付{{amount}}，续费 {{period}}</p>',
          usePoints: {
            negative:
              '<p>{{index}}. 使用{{points}}分，续费 {{period}}（积分不足，您现有{{remaining}}分）</p>',
            positive:
              '<p>{{index}}. 使用{{points}}分，续费 {{period}}，扣除后剩余：</p><p>{{remaining}}分</p>',
          },
          or: '<p>— or —</p>',
        },
        buttons: {
          pay: '支付{{amount}}续费 {{period}}',
          usePoints: '使用{{points}}分续费 {{period}}',
        },
      },
      upgrade: {
        title: '确定要升级会员吗？',
        html: '<p>确定要升级为{{rank}}吗？接下来将前往安全支付页面。</p>',
        buttons: {
          ok: '确认',
          dismiss: '取消',
        },
      },
      upgradeWithOptions: {
        title: '确定要升级会员吗？',
        html: {
          prefix: '<p>您可以选择以下升级方式：</p>',
          pay: '<p>{{index}}. 支付{{amount}}，升级会员 {{period}}</p>',
          usePoints: {
            negative:
              '<p>{{index}}. 使用{{points}}分，升级会员 {{period}}（积分不足，您现有{{remaining}}分）</p>',
            positive:
              '<p>{{index}}. 使用{{points}}分，升级会员 {{period}}，扣除后剩余：</p><p>{{remaining}}分</p>',
          },
          or: '<p>— 或 —</p>',
        },
        buttons: {
          pay: '支付{{amount}}升级 {{period}}',
          usePoints: '使用{{points}}分升级 {{period}}',
        },
      },
    },
    price: {
      zero: '免费',
    },
    viewMore: '查看详情',
    emptyScreen: {
      title: '暂时没有可选的会员方案',
      button: '重试',
    },
  },
  currentCustomerRank: {
    bottomSheetTitle: '我的会员权益',
    footerButton: {
      cannotUpgrade: '需由{{rank}}升级',
      current: '升级会员等级',
      upgrade: '升级会员等级',
    },
    viewMore: '查看详情',
  },
  discover: {
    stayTuned: '暂时就这么多，\n更多推荐即将上线！',
    intro: '滑动选出您的喜好，发现更多心仪商品',
    swipeRightToLike: '♡ 右滑表示喜欢',
    swipeLeftToLike: '✕ 左滑表示不喜欢',
    getStarted: '立即开始',
  },
  emailTokenAuthentication: {
    verificationCodeResent: '验证码已重新发送',
    error: {
      requiredFieldsAllBlank: '请填写标为红色的项目',
    },
    sentTokenText: '验证码已发送至以下邮箱',
    verificationText: '请在下方输入验证码。',
    verificationTextSec: '',
    buttons: {
      sendToken: '发送验证码',
      resendToken: '重新发送验证码',
      submit: '确认',
    },
  },
  favourites: {
    color: '颜色：{{value}}',
    deleteRow: '移除',
    emptyScreen: {
      title: '还没有收藏',
      button: '去逛逛',
    },
    price: {
      nonMember: '非会员价',
      member: '会员价',
    },
  },
  forceUpgrade: {
    button: {
      text: '立即更新',
    },
  },
  isolateCart: {
    coupon: {
      offerNotAvailable: '优惠码优惠暂不可用',
      invalidCode: '抱歉，该优惠码无效。',
      title: '优惠码',
      instruction: '输入优惠码，即享优惠。',
      button: {
        apply: '使用',
      },
    },
    deliveryAddress: {
      title: '收货地址',
      emptyAddress: '添加收货地址',
    },
    priceSummary: {
      quantity: '数量',
      subtotal: '小计',
      delivery: '配送费',
      discount: '折扣',
      total: '总计',
    },
    termsCheckbox: '我同意服务条款和隐私政策。',
    button: {
      placeOrder: '下单',
    },
  },
  languagePicker: {
    button: {
      submit: '确认',
    },
    locale: {
      changeAlert: {
        title: '重新启动',
        message: '您已更改语言。App 需要重新启动，新的语言才会生效。',
        cancel: '取消',
        quit: '立即重新启动',
      },
    },
    footnotes: 'App 及{{siteName}}发送给您的消息将使用您选择的语言。',
  },
  loginRegister: {
    signInMobileEmail: '使用手机号码或邮箱登录',
    signInMobile: '使用手机号码登录',
    signFacebook: '使用 Facebook 登录',
    signApple: '通过 Apple 登录',
    continue: '继续',
    skip: '跳过',
    or: '或',
    continueAsGuest: '以游客身份继续',
    signUp: '还不是会员？立即注册',
    header: {
      API: 'API',
      cancel: '取消',
      done: '完成',
      login: '登录',
      skip: '跳过',
    },
    message: '请输入手机号码，即可登录或注册。',
    phone: {
      label: '手机号码',
      placeholder: '',
    },
    placeholder: {
      mobileNumber: '手机号码',
    },
    title: '欢迎',
    signInEmail: '使用邮箱登录',
  },
  memberCart: {
    discount: '优惠',
    paymentsAccepted: {
      title: '支持的支付方式',
    },
    subtotal: '小计',
    textButton: {
      addPromoCode: '使用优惠码',
      addNote: '添加备注',
      edit: '编辑',
      remove: '移除',
    },
    title: {
      promotion: '优惠',
      note: '备注',
    },
    total: '总计',
    agreeTerms:
      '<p>下单即表示我同意<a href="terms-and-conditions"><u>服务条款</u></a>和<a href="privacy-policy"><u>隐私政策</u></a>，并确认已阅读并理解以上说明。</p>',
    footerView: {
      button: '下单',
    },
    membershipUpgradeTitle: '会员升级',
    modalDialog: {
      agree: {
        title: '暂时无法下单',
        html: '请先同意我们的条款。',
        buttons: {
          dismiss: '确定',
        },
      },
    },
  },
  memberQrcode: {
    close: '关闭',
    empty: '没有会员码',
    instructions: '请向店员出示此会员码。',
    title: '会员码',
    defaultOpenSetting: '打开 App 时显示会员码',
    qrCodeExpiresTimeNote: '此二维码有效至',
    rankExpiresTimeNote: '会员到期日：{{date}}',
  },
  modalDialog: {
    modalParams: {
      selectScanMethod: {
        title: '扫码点餐',
        html: '<p>请扫描桌上的 NFC 标签或二维码，即可开始点餐。</p>',
        buttons: {
          dismiss: '取消',
          scanTag: '扫描 NFC 标签',
          scanQrCode: '扫描二维码',
        },
      },
      nfcScanFail: {
        title: '扫描失败',
        html: '<p>请再试一次，或联系店员协助。</p>',
        buttons: {
          dismiss: '取消',
          continue: '重试',
        },
      },
      nfcNotEnabled: {
        title: '尚未开启 NFC',
        html: '<p>请在设备设置中开启 NFC 后再试，或联系店员协助。</p>',
        buttons: {
          dismiss: '取消',
          continue: '开启 NFC',
        },
      },
      noNfcSupport: {
        title: '设备不支持 NFC',
        html: '<p>您的设备不支持 NFC 扫描，请选择其他下单方式，或先浏览菜单。</p>',
        buttons: {
          dismiss: '取消',
          continue: '选择下单方式',
        },
      },
      callForServiceRequestReceived: {
        title: '已收到您的请求',
        html: '<p>服务员前来时，我们会通知您。</p>',
        buttons: {
          dismiss: '确定',
        },
      },
      assignOrderConfirmation: {
        title: '领取积分',
        html: '<p>确定要领取此订单的积分吗？</p>',
        buttons: {
          dismiss: '取消',
          continue: '确认',
        },
      },
      assignOrderBelongsToOther: {
        title: '抱歉',
        html: '<p>此订单属于其他会员。</p>',
        buttons: {
          continue: '确定',
        },
      },
      assignOrderNotFound: {
        title: '抱歉',
        html: '<p>请稍后再试。</p>',
        buttons: {
          continue: '关闭',
        },
      },
      assignOrderSuccess: {
        title: '申请成功！',
        html: '<p>您已成功提交领取此订单积分的申请。</p>',
        buttons: {
          dismiss: '关闭',
          orderDetail: '查看订单详情',
          coupons: '浏览好礼',
        },
      },
      openTableOrderMethodDineInUnavailable: {
        title: '抱歉',
        html: '<p>此下单方式暂不可用。</p>',
        buttons: {
          continue: '确定',
        },
      },
      assignOrderShopifyOrderNotFound: {
        title: '抱歉',
        html: '<p>系统尚未收到此 Shopify 订单，请稍后再试。</p>',
        buttons: {
          continue: '关闭',
        },
      },
      assignOrderOrderStateInvalid: {
        title: '抱歉',
        html: '<p>订单尚未处理完成，请稍后再试。</p>',
        buttons: {
          continue: '关闭',
        },
      },
      whatsappTokenVerificationRedirect: {
        title: '通过 WhatsApp 验证',
        html: '<ol><li>在 WhatsApp 聊天中点击发送</li><li>发送后，点击消息中的链接继续<br /></li></ol>',
        buttons: {
          dismiss: '取消',
          continue: '前往 WhatsApp',
        },
      },
      whatsappTokenVerificationRetryEnd: {
        title: '登录失败',
        html: '<p>抱歉，无法通过 WhatsApp 登录。请再试一次，或改用短信登录。</p>',
        buttons: {
          dismiss: '取消',
          continue: '重试',
        },
      },
      quantityValueInput: {
        title: '输入数量',
        errors: {
          outOfRange: '请输入{{min}}至{{max}}之间的数量。',
          invalid: '请输入整数。',
        },
        buttons: {
          dismiss: '取消',
          continue: '确认',
        },
      },
      requireInAppScanner: {
        title: '开始点餐',
        html: '<p>请使用 App 内的扫描功能扫描堂食二维码，即可开始点餐。</p>',
        buttons: {
          continue: '扫描二维码',
          dismiss: '取消',
        },
      },
      declineOrderConfirmation: {
        title: '抱歉',
        html: '<p>无法添加或更改购物车内的商品，因为另有一笔支付正在进行。您要取消还是继续该笔支付？</p>',
        buttons: {
          dismiss: '继续支付',
          continue: '取消支付',
        },
      },
      paymentInProgress: {
        title: '支付进行中',
        html: '<p>另一位顾客正在为此购物车付款，请待支付完成后再试。</p>',
        buttons: {
          continue: '确定',
        },
      },
      couponAutoAssignItemProductNotFound: {
        title: '抱歉',
        html: '<p>找不到该商品，或商品暂时无法供应。</p>',
        buttons: {
          dismiss: '取消',
          continue: '选择其他下单方式',
        },
      },
    },
  },
  moreMenu: {
    emptyMessage: {
      title: '抱歉，这里暂时没有内容',
    },
  },
  networkConnection: {
    button: '重试',
  },
  notifications: {
    sectionTitle: {
      new: '最新',
      earlier: '更早',
    },
    emptyScreen: {
      title: '您暂时没有通知',
    },
  },
  orderDetail: {
    deliveryAddressPanel: {
      billingAddress: {
        sameAsShippingAddress: '与收货地址相同',
        title: '账单地址',
      },
      pickupQrCode: {
        instructions: '请到门店出示此二维码领取订单。',
        title: '您的订单编号：',
      },
      storeAdress: {
        title: '门店',
      },
      shippingAddress: {
        title: '收货地址',
      },
      shippingInfo: {
        title: '配送信息',
        shipment: '配送编号',
        shippingCompany: '物流公司',
        proposedDeliveryDateTime: '配送日期和时间',
        proposedDeliveryDate: '配送日期',
        proposedDeliveryTime: '配送时间',
        proposedDeliveryDateUnspecified: '未指定',
        delivery: '配送状态',
        status: '状态',
        statusValue: {
          default: '--',
          pending: '准备中',
          hold: '暂缓处理',
          declined: '未被接受',
          confirmed: '已确认',
          received: '已收货',
          reserved: '已预留',
          shipped: '已发货',
          authorized: '已授权',
          completed: '已完成',
          failed: '配送失败',
          refunded: '已退款',
          cancelled: '已取消',
          packCompleted: '已打包',
          readyToShip: '待发货',
          picking: '拣货中',
          readyToReceive: '可领取',
        },
      },
      takeAwayLocation: {
        title: '外带门店',
        pickup: {
          title: '外带门店',
        },
        dineIn: {
          title: '堂食门店',
        },
      },
      takeAwayTime: {
        title: '外带取餐时间',
        immediateTime: '{{date}} {{time}}',
        pickup: {
          title: '外带取餐时间',
        },
        dineIn: {
          title: '堂食时间',
        },
      },
      dineInLocation: {
        title: '堂食门店',
        table: '桌号{{table}}',
      },
    },
    deliveryPackage: '包裹{{count}}',
    deliveryType: {
      collectAtStore: '到店自提',
      deliveredByStore: '门店配送',
      shippedFromWarehouse: '配送',
      takeHome: '到店消费',
    },
    footnote: {
      text: '对订单有疑问？欢迎联系客服。',
    },
    item: {
      colour: '颜色：{{value}}',
      size: '尺码：{{value}}',
      skuCode: '商品编号：{{value}}',
      trackingNumber: '物流单号：{{value}}',
      unitPrice: '单价：{{value}} x {{count}}',
      couponTokenTitle: '{{token}} - 优惠{{value}}',
    },
    metaInvoice: {
      title: '发票',
      invoiceOptions: {
        twInvoiceType: '发票类型',
        twInvoiceUniformSn: '统一编号',
        twInvoiceTitle: '发票抬头',
        twInvoiceDonateName: '捐赠单位',
        twInvoiceDonate: '发票捐赠',
        twInvoiceElectronicMobileBarcode: '手机条码',
      },
    },
    modalDialog: {
      cancelOrder: {
        title: '取消订单',
        html: '确定要取消订单吗？',
        buttons: {
          confirm: '确定',
          dismiss: '返回',
        },
      },
    },
    paymentInformation: {
      billingAddress: '账单地址',
      payment: '支付',
      paymentAmountWithValue: '已付金额：{{value}}',
      paymentMethodWithValue: '支付方式：{{value}}',
      paymentQrCodeInstructions:
        '<p>请凭上方缴费代码，到 7-ELEVEN、全家、莱尔富或 OK 便利店的自助机缴费。<br />二维码仅适用于 7-ELEVEN 的 ibon 自助机。<br />操作说明请见<a href="https://www.newebpay.com/" target="_blank">支付服务网站</a>。</p>',
      paymentReservedOfflinePaymentInstructions:
        '<p>使用 ATM 转账或便利店代码缴费后，订单状态约需6至24小时更新。<br />如之后仍未更新，请联系客服。</p>',
      paymentStatusWithValue: '状态：{{value}}',
      paymentLabelWithValue: '{{label}}：{{value}}',
      title: '支付信息',
      paymentStatusValue: {
        default: '--',
        pending: '处理中',
        hold: '暂缓处理',
        declined: '未被接受',
        confirmed: '已确认',
        hook_received: '处理中',
        hookReceived: '处理中',
        reserved: '等待支付',
        authorized: '已授权',
        completed: '已完成',
        failed: '支付失败',
        refunded: '已退款',
        cancelled: '已取消',
        void_completed: '已取消',
        voidCompleted: '已取消',
        error: '支付失败',
      },
      paymentMethodValue: {
        alipay: '支付宝',
        bank: '银行',
        bbpos: 'BBPOS',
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
        qfpay: 'QFPay',
        qfpay_overseas: 'QFPay（海外）',
        qpos: 'Qpos',
        wechat: '微信支付',
      },
    },
    priceSummary: {
      delivery: '配送费',
      discount: '折扣',
      quantity: '数量',
      subtotal: '小计',
      title: '价格明细',
      total: '总计',
      payWith: '支付方式',
      serviceCharge: '服务费',
    },
    orderInformation: {
      title: '订单信息',
      orderNo: '订单编号',
      orderDate: '下单日期',
      orderDateAndTime: '日期和时间',
      orderDateAndTimeValue: '{{date}} {{time}}',
      orderTime: '下单时间',
      orderNumber: '订单编号',
      orderSource: '订单来源',
      orderStatus: '状态',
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
      },
      membershipUpgradeTitle: '会员升级',
      emailAddress: '邮箱',
    },
    orderNo: '订单编号',
    orderDateAndTime: '日期和时间',
    orderStatus: '状态',
    orderType: '订单类型',
    promotion: '优惠',
    returnOrderPanel: {
      title: '退货',
    },
    storePickup: '到店自提',
    storePickupLocation: '自提门店',
    storePickupTime: '自提时间',
    diningMode: {
      pickup: {
        storePickupLocation: '外带门店',
      },
      dineIn: {
        storePickupLocation: '堂食门店',
      },
    },
    title: {
      returnRequestButton: '申请退货',
      totalItemCount: {
        zero: '{{count}}件商品',
        one: '{{count}}件商品',
        other: '{{count}}件商品',
      },
      itemReturned: '已退货',
      returnDetailButton: '查看退货',
    },
    trackOrder: {
      writeToClipboard: '已复制物流单号。',
      title: '查看物流',
    },
    buttons: {
      cancelOrder: '取消订单',
      continue: '继续',
      viewOrders: '查看我的订单',
    },
    errorScreen: {
      title: '抱歉，无法加载订单',
      button: '重试',
    },
  },
  orderMethod: {
    button: {
      cateringTakeAway: '开始点餐',
      confirm: '确认',
      continue: '继续',
      delivery: '开始点餐',
      dineIn: '扫码点餐',
      dineInMenu: '开始点餐',
      dineInPreOrder: '开始点餐',
      ecom: '开始选购',
      evoucher: '开始选购',
      takeAway: '开始点餐',
    },
    deliveryAddressesTitle: '选择收货地址',
    modalDialog: {
      clearCart: {
        title: '更换门店？',
        html: '<p>购物车内的商品将被移除。确定要更换门店吗？</p>',
        buttons: {
          ok: '确认',
          dismiss: '取消',
        },
      },
      noStore: {
        title: '非常抱歉',
        html: '<p>我们暂时无法外送到该地址。</p>',
        buttons: {
          dismiss: '关闭',
        },
      },
    },
    or: '或',
    placeholder: {
      delivery: '选择收货地址',
      selectStore: '选择门店',
      method: '选择下单方式',
    },
    stores: {
      warehouse: '线上商店',
    },
    table: '桌号{{table}}',
    title: '您想如何下单？',
    values: {
      default: '[Order Method]',
      cateringTakeAway: '团餐自提',
      delivery: '外送',
      dineIn: '堂食',
      dineInMenu: '堂食菜单',
      dineInPreOrder: '堂食预先点餐',
      ecom: '网上购物',
      evoucher: '电子礼券',
      takeAway: '外带',
      takeAwayDineIn: '外带／堂食',
    },
  },
  orders: {
    deliveryType: {
      collectAtStore: '到店自提',
      deliveredByStore: '门店配送',
      shippedFromWarehouse: '配送',
      takeHome: '到店消费',
      deliveredByCvs: '便利店取货',
      warehouseStockCollectAtStore: '到店自提',
      electronicPurchase: '无需配送',
    },
    emptyScreen: {
      title: '还没有订单',
      subtitle: '您的订单会显示在这里。',
      button: '去逛逛',
    },
    orderNo: '#{{orderNo}}',
    orderReturnState: {
      title: '退货：',
      label: {
        applied: '已申请',
      },
    },
    orderType: '订单类型',
    pickupStore: '门店：{{store}}',
    returnedItemCount: {
      zero: '已退货{{count}}件',
      one: '已退货{{count}}件',
      other: '已退货{{count}}件',
    },
    sectionHeader: {
      present: '今日订单',
      past: '历史订单',
      dateFormat: 'YYYY年M月',
    },
    statusLabelText: {
      cancelled: '已取消',
      completed: '已完成',
      declined: '未被接受',
      paid: '已支付',
      waitingForApproval: '等待确认',
      paymentPending: '等待支付',
      pending: '准备中',
    },
    total: '总计：{{total}}',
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
