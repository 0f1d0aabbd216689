/**
 * Supplies the Simplified Chinese interface text as one nested constant, grouped by screen and
 * then by the part of the screen that shows it. Nothing is computed here: double-brace names such
 * as {{count}} are slots filled at lookup, so translate around them and keep their spelling. With
 * a count of 3, cart.subtotalWithQty.other reads 小计 (3件), while its zero and one forms leave the
 * number out. Some values are not plain prose: several carry HTML tags and link targets, and the
 * dateFormat entries are date patterns whose letters, such as YYYY and M, must survive
 * translation. Renaming a key breaks lookups that use its path.
 */
export const screens = {
  account: {
    emptyScreen: {
      button: '登录',
      subtitle: '登录即可查看订单、积分和优惠。',
      title: '您尚未登录',
    },
    shareThisAppText: {
      subject: '分享此 App',
      message: '我很喜欢用这个 App 购物，你也来试试吧！ ',
      shareUrl: 'https://www.example.com',
    },
    title: {
      account: '账户',
      more: '更多',
    },
    sectionTitle: {
      menuSectionAccount: '账户',
      menuSectionMore: '更多',
    },
    accountHeader: {
      currentCustomerRankExpiryNote: '会员资格有效期至：{{expiryDate}}',
      myPoints: {
        html: '我的积分 <b>{{points}}分</b>',
        prefix: '我的积分 ',
        suffix: '',
        unit: '分',
      },
      pointsExpiryNote: '{{points}}分将于{{expiryDate}}到期',
      signUpOrLogin: '注册或登录',
      totalSpending: '累计消费',
      totalSpendingFromDate: '自{{fromDate}}起',
      membershipInfo: '我的会员权益',
      membershipUpgradeProgress: {
        title: {
          html: '<p>再积<b>{{value}}分</b>即可升级为<b>{{membership}}</b></p>',
        },
        amounts: '{{value}} pts / {{total}} pts',
      },
      loyaltyPoints: {
        default: {
          html: '<p>我的积分 <b>{{totalLoyaltyPoints}}pts</b></p>',
        },
      },
    },
    list: {
      api: {
        label: 'API',
      },
      coupons: {
        label: '我的优惠',
      },
      couponTokenTransferTransactions: {
        label: '优惠券转赠记录',
      },
      currentCustomerRank: {
        label: '会员资格',
      },
      customerRanks: {
        label: '会员升级／续费',
      },
      favourites: {
        label: '我的收藏',
      },
      help: {
        label: '帮助',
      },
      logout: {
        label: '退出登录',
      },
      memberCode: {
        label: '会员码',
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
        label: '已购商品',
      },
      paymentProviderTokens: {
        label: '已保存的支付方式',
      },
      personalDetails: {
        label: '我的个人资料',
      },
      points: {
        label: '我的奖励积分',
      },
      pointsHistory: {
        label: '积分记录',
        title: '积分记录',
      },
      preferredLanguage: {
        label: '语言',
      },
      purchases: {
        label: '我的订单',
      },
      referral: {
        label: '推荐奖励',
      },
      share: {
        label: '分享此 App',
      },
      social: {
        label: '社交媒体',
      },
      stores: {
        label: '门店位置',
      },
      vouchers: {
        label: '我的电子礼券',
      },
      usedCoupons: {
        label: '优惠券记录',
      },
      usedVouchers: {
        label: '电子礼券记录',
      },
      news: {
        label: '最新资讯',
      },
      reservations: {
        label: '我的订座',
      },
    },
  },
  addressEdit: {
    searchBarPlaceholder: '搜索地点',
    bottomSheetTitle: {
      new: '添加新地址',
      edit: '编辑地址',
    },
    errors: {
      requiredField: '请填写{{fieldName}}',
    },
    header: {
      contactDetails: '联系方式',
      address: '地址',
    },
    required: '必填',
    info: {
      title1: '我们配送到哪些地区？',
      readMore11: '请查看我们的',
      readMore12: '配送范围',
      title2: '我们如何使用您的资料？',
      readMore21: '请查看我们的',
      readMore22: '隐私政策',
    },
    button: {
      save: '保存',
      delete: '删除',
    },
    map: {
      userLocationAnnotationTitle: '我的位置',
      placeNotFound: '无法读取该位置的地址，请选择其他位置。',
      autoComplete: {
        streetLine2: '{{route}}',
        streetLine2WithStreetNumber: '{{route}}{{streetNumber}}号',
      },
    },
    formField: {
      isPrimary: {
        label: '设为默认收货地址',
        placeholder: '',
      },
      isBilling: {
        label: '设为默认账单地址',
        placeholder: '',
      },
      firstName: {
        errors: {
          required: '请输入名字',
        },
        label: '名字',
        placeholder: '',
      },
      lastName: {
        errors: {
          required: '请输入姓氏',
        },
        label: '姓氏',
        placeholder: '',
      },
      phone: {
        errors: {
          required: '请输入手机号码',
          invalid: '请输入有效的手机号码',
        },
        label: '手机号码',
        placeholder: '',
      },
      streetLine1: {
        errors: {
          required: '请填写{{label}}',
        },
        label: '楼栋、楼层及门牌',
        placeholder: '',
      },
      streetLine2: {
        errors: {
          required: '请填写{{label}}',
        },
        label: '街道',
        placeholder: '',
      },
      district: {
        errors: {
          required: '请填写{{label}}',
        },
        label: '区',
        placeholder: '',
      },
      city: {
        errors: {
          required: '请填写{{label}}',
        },
        label: '城市',
        placeholder: '',
      },
      state: {
        errors: {
          required: '请填写{{label}}',
        },
        label: '省／州',
        placeholder: '',
      },
      zip: {
        errors: {
          required: '请填写{{label}}',
        },
        label: '邮政编码',
        placeholder: '',
      },
      countryCode: {
        errors: {
          required: '请填写{{label}}',
        },
        label: '国家／地区',
        placeholder: '',
      },
      lat: {
        errors: {
          required: '请在地图上选择位置',
        },
      },
      long: {
        errors: {
          required: '请在地图上选择位置',
        },
      },
    },
  },
  addresses: {
    button: {
      continue: '继续',
    },
    deleteRow: '删除',
    emptyScreen: {
      button: '添加新地址',
      title: '地址簿里还没有地址',
    },
    footerButton: {
      addAddress: '添加新地址',
    },
  },
  applyCoupon: {
    title: '使用优惠码',
    footerView: {
      title: '使用',
    },
    fields: {
      couponToken: {
        placeholder: '每笔订单限用一个',
      },
    },
    couponToken: {
      promoCode: '优惠码：{{token}}',
      validDate: '有效期：{{from}} - {{to}}',
      button: {
        select: '选择',
        selected: '已选择',
      },
      errors: {
        notFound: '优惠码无效',
        defaultCommerceChannelNotMatch: '该优惠码不适用于此订单',
        commerceChannelNotMatch: '该优惠码不适用于{{orderMethod}}订单',
      },
    },
  },
  applyDeliveryNote: {
    title: '添加备注',
    footerView: {
      title: '保存',
    },
    fields: {
      deliveryNote: {
        placeholder: '例如：请放在门口',
      },
    },
  },
  applyReferralCode: {
    title: '有推荐码吗？',
    description: '输入好友的推荐码，一起赢取奖励！',
    buttons: {
      submit: '提交',
    },
    formField: {
      affiliatedUserMembershipCode: {
        errors: {
          required: '请输入推荐码',
          invalid: '推荐码无效',
        },
        label: '推荐码',
        placeholder: '',
      },
    },
    modalDialog: {
      confirmApplyCode: {
        title: '确认推荐码',
        html: '',
        text: '确定要使用该推荐码吗？提交后无法更改。',
        buttons: {
          confirm: '确认',
          dismiss: '取消',
        },
      },
    },
  },
  articleDetail: {
    emptyScreen: {
      title: '抱歉，找不到\n这篇文章',
    },
    share: {
      message: '{{storeName}}有新消息，快来看看{{storeName}}的最新动态！',
      subject: '分享到…',
    },
  },
  articleFilter: {
    title: '筛选',
    categories: '分类',
    sortBy: '排序',
    clearAll: '清除',
    all: '全部{{filterName}}',
    viewItems: '查看文章',
    clear: '清除',
    tags: '标签',
    emptyScreen: {
      title: '暂无筛选条件',
    },
  },
  articles: {
    emptyScreen: {
      title: '资讯更新中\n请稍后再来',
    },
    sortByValue: {
      publishStartDateDesc: '最新优先',
      publishStartDateAsc: '最早优先',
    },
    emptyScreenWithFilters: {
      title: '暂无“{{filter}}”的资讯\n请尝试其他筛选条件',
    },
  },
  assistanceRequestAttendedModalDialog: {
    buttons: {
      dismiss: '关闭',
    },
  },
  brands: {
    emptyScreen: {
      title: '暂无品牌',
    },
  },
  callForServiceMenu: {
    buttons: {
      selfCheckout: '结账',
    },
  },
  camera: {
    message: '将条形码或二维码\n对准框内即可扫描',
    title: '扫描',
    typeCode: '输入或粘贴代码',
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
  canTransferInTransferableCouponTokens: {
    emptyScreen: {
      title: '您还没有电子礼券',
    },
  },
  cart: {
    addNote: '添加备注',
    discount: '折扣',
    promotion: '优惠',
    subtotal: '小计',
    subtotalWithQty: {
      zero: '小计',
      one: '小计',
      other: '小计 ({{count}}件)',
    },
    deliveryFee: '配送费',
    serviceCharge: '服务费',
    total: '总计',
    totalLoyaltyPoints: '总积分',
    toast: {
      success: '已更新',
    },
    cartReplaced: '之前的购物车已无法使用，我们已为您创建新的购物车。',
    cartOrdered: '已不在购物车中的商品，可在您的订单 {{number}} 中找到。',
    notCarriedOver: '以下商品已无法购买，未加入新的购物车：{{name}}',
    someNotCarriedOver: '部分商品已无法购买，未加入新的购物车。',
    accountNeeded: '如需下单，请先登录或注册。',
    cartChanged: '购物车内容有变，请确认后再结算。',
    emptyScreen: {
      title: '购物车是空的',
      subtitle: '您还没有将任何商品加入购物车。',
      button: '去逛逛',
    },
    footerView: {
      button: '结算',
      checkoutDisabled: '暂停接受 App 订单',
      storeClosed: '门店休息中',
    },
    textButton: {
      addPromoCode: '使用优惠码',
      addNote: '添加备注',
      edit: '编辑',
    },
    errors: {
      cartMaxNumOfQty: '抱歉，每笔订单最多可购买{{count}}件商品。',
      cartMaxNumOfSku: '抱歉，每笔订单最多可购买{{count}}种商品。',
      checkoutDisabled: '抱歉！本店目前无法接受 App 订单，请稍后再通过 App 下单。',
      storeClosed: '本店目前休息中。',
      userNotEnoughLoyaltyPoints: '抱歉，您的积分不足，请从购物车移除商品后再继续。',
      userCannotUseLoyaltyPoints: '抱歉，您无法使用积分，请从购物车移除商品后再继续。',
    },
    inlineErrors: {
      cartMaxNumOfQtyPerSku: '该商品最多可购买{{count}}件，请调整数量后再继续。',
      checkoutNotAllowed: '该商品无法结算，请从购物车移除后再继续。',
      invalidMenuCodeFilter: '该商品今天不供应，请移除后再继续。',
      invalidMenuFilterCommerceChannel: '该商品不适用于当前的订购方式，请移除后再继续。',
      invalidMenuFilterDayOfWeek: '该商品今天不供应，请移除后再继续。',
      invalidMenuFilterStore: '该门店不供应此商品，请移除后再继续。',
      invalidMenuFilterTimeSlot: '该商品目前不供应，请移除后再继续，或稍后再试。',
      invalidMenuNotFilterCommerceChannel: '该商品不适用于当前的订购方式，请移除后再继续。',
      invalidMenuNotFilterDayOfWeek: '该商品今天不供应，请移除后再继续。',
      invalidMenuNotFilterDayOfWeekTimeSlot: '该商品目前不供应，请移除后再继续，或稍后再试。',
      invalidMenuNotFilterStore: '该门店不供应此商品，请移除后再继续。',
      invalidMenuNotFilterStoreDayOfWeek: '该商品目前不供应，请移除后再继续。',
      invalidMenuNotFilterStoreDayOfWeekTimeSlot: '该商品目前不供应，请移除后再继续。',
      invalidMenuNotFilterStoreTimeSlot: '该商品目前不供应，请移除后再继续。',
      invalidMenuNotFilterTimeSlot: '该商品目前不供应，请移除后再继续。',
      invalidStockLevel: '该商品暂时缺货，请移除后再结算。',
      invalidStoreOpeningHours: '本店目前休息中，请稍后再试。',
      invalidStoreSettings: '本店目前暂停接单，请稍后再试。',
      notEnoughStock: '库存不足，请减少数量后再继续。',
      skuInactive: '该商品已下架，请从购物车移除后再继续。',
      skuStockLevelExceeded: '已超出可购买数量，请减少数量后再继续。',
      soldOut: '该商品暂时缺货，请从购物车移除后再继续。',
    },
    item: {
      memberPriceLabel: '会员价',
      delete: '移除',
      validPeriod: {
        prefix: '有效期：',
        period: '{{start}} - {{end}}',
        suffix: '',
      },
      couponTokenTitle: '{{token}} - 优惠{{value}}',
      sizeValue: '{{label}}：{{value}}',
      colorValue: '{{value}}',
      chooseQuantity: '选择数量',
      message: '留言：\n{{message}}',
    },
    modalDialog: {
      disableCheckout: {
        title: '无法结算？',
        html: '请先处理红字标示的问题，再继续。',
        buttons: {
          dismiss: '确定',
        },
      },
    },
    orderMethod: {
      ecom: {
        shippedFromWarehouse: '配送',
        collectAtStore: '到店自提',
        deliveredByStore: '门店配送',
        takeHome: '现场取货',
        warehouseStockCollectAtStore: '到店自提',
      },
      evoucher: {
        default: '电子礼券',
        electronicPurchase: '电子礼券',
      },
      takeAway: {
        default: '外带',
        collectAtStore: '外带',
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
      default: '订购方式',
      incomplete: '点击选择订购方式',
    },
    deliveryType: {
      title: '配送方式',
      pickStoreTitle: '门店',
      pickStoreButton: '选择门店',
      edit: '更改',
      errorPickStore: '请选择门店',
      collectAtStore: '到店自提',
      deliveredByCvs: '便利店取货',
      deliveredByStore: '门店配送',
      shippedFromWarehouse: '配送',
      takeHome: '现场取货',
      warehouseStockCollectAtStore: '到店自提',
    },
    upsell: {
      youAreSaving: {
        html: '您已节省<b>{{amount}}</b>',
      },
      upgradeMembership: {
        html: "立即<a href='cart/customer-ranks'>升级会员</a>，尊享更多专属权益",
      },
    },
    dineIn: {
      footerView: {
        button: '下单',
      },
      toast: {
        success: '已加入点餐清单',
      },
      table: {
        title: '桌号',
      },
      notOrdered: '以下项目已从购物车移除，未下单：{{name}}',
      unconfirmed: {
        alert: '厨房可能已收到您的点餐。请放心重试，不会重复下单。',
        line: '尚未确认，厨房可能已收到此项目。',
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
      needsAddress: '选择收货地址后即可查看配送方式。',
      undeliverable: '此订单无法配送到该地址。',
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
      default: '门店',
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
        nonusableOnCommerceChannel: '优惠券不适用于此订购方式，请查看优惠券的使用条款。',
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
    codesDropped: '您的购物车已更改，请重新使用优惠码或优惠券。',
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
      totalChanged: {
        title: '订单总额有变动',
        html: '订单总额已从 {{before}} 变为 {{now}}，请核对后再确认。',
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
        value: '桌号 {{table}}',
      },
      time: {
        title: '下单时间',
        value: '{{date}} {{time}}',
      },
      qrCodeCheckout: {
        table: '桌号 {{table}}',
        orderNumberLabel: '您的订单编号：',
        instructions: '请向收银员出示此二维码\n以完成支付。',
      },
      thankYou: {
        title: '谢谢您！',
        message: '我们已收到订单，正在为您准备。',
      },
      accountNeeded: '如需用手机支付，请先登录或注册。您也可以请店员结账。',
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
        declined: '支付未完成',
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
  checkoutOrderConfirmation: {
    shipment: {
      htmlByType: {
        default:
          "<img src='{{banner}}' /> <rounded>自提地点和时间：<br /><em>{{location}}<br />{{time}}</em></rounded>",
        delivery: '<rounded>配送地点：<br /><em>{{location}}<br />{{time}}</em></rounded>',
        dineIn: '<rounded>堂食地点：<br /><em>{{location}}，桌号 {{table}}<br />{{time}}</em></rounded>',
        fallback: '',
        locationOnly: "<img src='{{banner}}' /> <rounded>自提地点：<br /><em>{{location}}</em></rounded>",
        timeOnly: '<rounded>自提时间：<br /><em>{{time}}</em></rounded>',
        takeAway: '<rounded>外带地点：<br /><em>{{location}}<br />{{time}}</em></rounded>',
        diningMode: {
          pickup: '<rounded>外带地点：<br /><em>{{location}}<br />{{time}}</em></rounded>',
          dineIn: '<rounded>堂食地点：<br /><em>{{location}}</em></rounded>',
        },
      },
    },
    title: '确认订单',
    descriptionHtml: '<h5>确认下单？</h5> <p>确认后，将为您跳转到安全支付页面。</p>',
    buttons: {
      dismiss: '取消',
      confirm: '确认',
    },
  },
  checkoutPayment: {
    notConfigured: '此支付方式尚未设置，请选择其他支付方式。',
    orderCancelled: '此订单已被取消，您无需付款。',
    walletMissing: '您的手机未安装此电子钱包。请先安装，或返回选择其他支付方式。',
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
        oneTime: '单次支付（不保存卡片）',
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
  countryPicker: {
    emptyScreen: {
      title: '找不到国家／地区',
    },
  },
  countrySelector: {
    search: '搜索国家／地区或区号',
  },
  couponDetail: {
    addToCart: '使用优惠券',
    button: {
      redeemAgain: '再次兑换',
      redeemCoupon: '兑换优惠券',
    },
    emptyScreen: {
      title: '抱歉，找不到该优惠券。',
      button: '浏览电子优惠券',
    },
    validPeriod: '有效期：',
    RedemptionPeriod: '兑换期限',
    redeemed: '已兑换',
    redeemFor: '兑换所需积分',
    chooseOrderMethodText: '请先选择订购方式，再使用该优惠券',
    QRCode: {
      showQRCodeReminder: '请向店员出示此二维码',
    },
    points: {
      prefix: '',
      suffix: '分',
    },
    toast: {
      success: '优惠券兑换成功',
    },
    usageLeft: '剩余使用次数：{{count}}',
    removeFromCart: '从购物车移除优惠券',
    modalDialog: {
      redeemCoupon: {
        title: '兑换优惠券',
        text: '您确定要兑换此优惠券吗？',
        buttons: {
          confirm: '确认',
          dismiss: '取消',
        },
      },
      redeemCouponWithPoints: {
        title: '兑换优惠券',
        text: '您确定要用{{points}}分兑换此优惠券吗？',
        buttons: {
          confirm: '确认',
          dismiss: '取消',
        },
      },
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
        text: '此转赠链接已失效。如您已领取礼券，请到“我的”页面的“我的优惠”查看。',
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
  couponTokensGroupByCoupon: {
    emptyScreen: {
      title: '您还没有优惠券',
      button: '立即兑换',
    },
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
  couponsHome: {
    emptyScreen: {
      title: '暂无优惠',
      subtitle: '请稍后再来看看',
    },
    expiredOfLoaltyPoints: '到期日：{{expiryDateOfLoaltyPoints}}',
    header: {
      sortBy: '排序方式',
    },
    myPoints: '我的积分',
    RedemptionPeriod: '兑换期限',
    redeemFor: '兑换所需积分',
    sortBy: '排序：{{couponStatus}}',
    upgradeMembership: '升级会员',
    validPeriod: '有效期',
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
      points: '{{points}}分',
      zero: '免费',
    },
    lockedBenefit: '未包含',
    viewMore: '查看详情',
    emptyScreen: {
      title: '暂时没有可选的会员方案',
      button: '重试',
    },
  },
  deleteUserAccount: {
    formField: {
      reason: {
        errors: {
          required: '请输入删除原因',
        },
        label: '删除原因',
        placeholder: '请告诉我们您删除账户的原因',
      },
      dataDeletion: {
        errors: {
          required: '',
        },
        label: '账户删除后，所有订单和使用记录都会丢失。出于安全和隐私考虑，这些数据无法找回。',
      },
      ordersHandling: {
        errors: {
          required: '',
        },
        label: '如您有正在处理的订单，我们仍会完成这些订单。',
      },
    },
    description: '如需永久删除账户，请逐项勾选以下内容，表示同意。',
    beforeContinueNote: '以上内容您都确认了吗？',
    buttons: {
      continue: '确定，立即删除',
      cancel: '取消',
    },
  },
  deleteUserAccountComplete: {
    title: '',
    description: '您的账户已永久删除。',
    buttons: {
      continue: '完成',
    },
  },
  dineInComplete: {
    title: '感谢您的光临！',
    subtitle: '本桌的点餐已结束。如需再次下单，请选择订购方式。',
    buttons: {
      orderMethod: '选择订购方式',
    },
  },
  discover: {
    button: {
      undo: '上一张',
      dislike: '不喜欢',
      like: '喜欢',
      buy: '查看商品',
    },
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
  expiredCoupons: {
    emptyScreen: {
      title: '暂无优惠券记录',
    },
    sectionHeader: {
      expiresAtValue: '{{value}}到期',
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
    notOffered: '您的会员等级刚刚有变更，此项升级或续会不再适用。',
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
        html: '<p>您的设备不支持 NFC 扫描，请选择其他订购方式，或先浏览菜单。</p>',
        buttons: {
          dismiss: '取消',
          continue: '选择订购方式',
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
        html: '<p>此订购方式暂不可用。</p>',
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
          tooFew: '数量最少为{{min}}。',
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
          continue: '选择其他订购方式',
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
  nfcScan: {
    messages: {
      start: '请扫描桌上的 NFC 标签，开始点餐',
      success: '扫描成功',
    },
    androidNfcScanBottomSheet: {
      title: '准备扫描',
      button: {
        cancel: '取消',
      },
    },
  },
  notifications: {
    unread: '未读',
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
          declined: '已取消',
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
          delivered: '已送达',
          waitingForApproval: '等待确认',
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
        table: '桌号 {{table}}',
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
        '<p>使用银行转账、ATM 转账或便利店代码缴费后，订单状态约需6至24小时更新。<br />如之后仍未更新，请联系客服。</p>',
      paymentStatusWithValue: '状态：{{value}}',
      paymentLabelWithValue: '{{label}}：{{value}}',
      title: '支付信息',
      paymentStatusValue: {
        default: '--',
        pending: '未完成',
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
        declined: '支付未完成',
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
      itemReturned: '已申请退货',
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
        title: '更换地点？',
        html: '<p>购物车内的商品将被移除。确定要更换门店吗？</p>',
        place: '新地点：{{place}}',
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
      method: '选择订购方式',
    },
    stores: {
      warehouse: '线上商店',
    },
    table: '桌号 {{table}}',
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
      declined: '支付未完成',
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
  owned: {
    emptyScreen: {
      title: '您还没有\n购买过的商品',
      button: '去逛逛',
    },
    color: '颜色：{{value}}',
  },
  page: {
    emptyScreen: {
      title: '找不到该页面',
    },
  },
  passwordChange: {
    formField: {
      currentPassword: {
        label: '当前密码',
        placeholder: '',
        errors: {
          required: '请输入当前密码',
          invalid: '当前密码不正确',
          minimum: '密码至少需要{{min}}个字符',
        },
      },
      password: {
        label: '新密码',
        placeholder: '',
        errors: {
          required: '请输入新密码',
          invalid: '新密码不正确',
          minimum: '密码至少需要{{min}}个字符',
        },
      },
      passwordConfirmation: {
        label: '确认新密码',
        placeholder: '',
        errors: {
          notMatch: '两次输入的密码不一致',
          required: '请再次输入新密码',
        },
      },
    },
  },
  passwordForgot: {
    formField: {
      email: {
        label: '邮箱',
        placeholder: '',
        errors: {
          required: '请输入邮箱',
          invalid: '邮箱格式不正确',
        },
      },
    },
    buttons: {
      reset: '重置密码',
    },
    modalDialog: {
      requestSuccess: {
        title: '重置密码',
        html: '<p>如果 {{email}} 已有账户，您将会收到邮件，说明如何重置密码。</p><p>没有收到邮件？请检查邮箱地址，然后重试。</p>',
        buttons: {
          dismiss: '确定',
        },
      },
    },
  },
  paymentProviderTokens: {
    emptyScreen: {
      title: '您还没有保存信用卡',
      button: '返回',
    },
  },
  pointsExpiry: {
    header: {
      ctaButton: '兑换奖励',
      pointsExpiryNote: '{{points}}分将于{{expiryDate}}到期',
      totalPoints: {
        label: '总积分',
        value: '{{points}}分',
      },
    },
    sectionTitle: {
      dateFormat: 'YYYY年 MMM',
      noExpireDate: '其他',
    },
    item: {
      label: '将到期积分',
      labelNoExpiryDate: '无到期日的积分',
      pointUnit: '{{points}} pts',
      labelExpired: '已过期积分',
      store: '{{store}}',
    },
    emptyScreen: {
      title: '暂无将到期的积分',
    },
  },
  pointsHistory: {
    emptyScreen: {
      title: '您还没有积分记录',
    },
    pointUnit: '{{points}} pts',
    sectionTitle: {
      dateFormat: 'YYYY年 MMM',
    },
  },
  productCategories: {
    searchBarPlaceholder: '例如：肋排、汉堡…',
  },
  productDetail: {
    descriptions: {
      productDetails: '商品描述',
      shippingAndReturns: '配送与退货',
      brandStory: '品牌故事',
    },
    attributes: {
      title: '商品参数',
    },
    button: {
      addonsIncomplete: '选择附加选项',
      loading: '加载中…',
      normal: '加入购物车',
      outOfStock: '已售罄',
      save: '保存',
      select: '请选择{{sizeOptionVariantLabel}}',
      soldOut: '已售罄',
      storeClosed: '门店休息中',
      unavailable: '暂不出售',
      update: '更新',
      noAvailableQuantity: '已达数量上限',
      exceededMaxQuantity: '已达数量上限',
      mainSkuInvalid: '暂时无法供应',
    },
    modalDialog: {
      addReview: {
        title: '提交成功',
        text: '感谢分享！您的评价已发布。',
        buttons: {
          dismiss: '确定',
        },
      },
      noRating: {
        title: '尚未打分',
        text: '请先打分，再提交评价。',
        buttons: {
          dismiss: '确定',
        },
      },
    },
    sale: '特价',
    soldOut: '已售罄',
    color: '颜色',
    size: '尺码',
    sizePickerPlaceholder: '请选择{{name}}',
    colours: '更多颜色',
    detailedSizeWithValue: '尺码详情：{{value}}',
    skuCode: '商品编号',
    youMayAlsoLike: '您可能也喜欢',
    seasonCode: '季节',
    sizePickerPlaceholderSoldOut: '已售罄',
    notice: {
      title: '温馨提示',
      content: '<ul><li>各商品的会员折扣仅供参考，结算时可能会有调整。</li></ul>',
    },
    emptyScreen: {
      title: '抱歉，找不到您想要的商品',
    },
    reviews: {
      anonymous: '匿名用户',
      title: '评价',
      first: '快来写下第一条评价吧',
      rateItem: '为商品打分',
      write: '写下您的评价…',
      writeReview: '写评价',
      loginToWriteReview: '<u>登录</u>后即可写评价',
      loginTo: '登录后即可',
      button: {
        send: '提交',
      },
      viewMore: '查看更多',
    },
    addons: {
      title: '附加选项',
      loading: '加载中…',
      unavailable: '暂无供应',
      header: {
        requiredLabel: {
          incomplete: '必选{{count}}项',
          incompleteError: '必选{{count}}项',
          fulfilled: '必选{{count}}项',
          optional: '可选',
        },
      },
      item: {
        requiredLabel: {
          incomplete: '最少数量：{{count}}',
          incompleteError: '最少数量：{{count}}',
          fulfilled: '最少数量：{{count}}',
        },
      },
      remarks: {
        minCharacters: {
          zero: '无需填写留言',
          one: '请填写留言',
          other: '至少需输入{{count}}个字符',
        },
        maxCharacters: '最多可输入{{num}}个字符。',
        maxNoOfLines: '最多可输入{{num}}行。',
        maxNonEnglishCharacters: '最多可输入{{num}}个汉字。',
        notes:
          '<ul><li>最多{{maxNonEnglishCharacters}}个汉字或{{maxCharacters}}个英文字母。</li><li>中英文混合时，合计最多{{maxCharacters}}个字符：每个汉字算{{nonEnglishCharacterLength}}个字符，每个英文字母算{{englishCharacterLength}}个字符。</li><li>按 Enter 键可换行，最多{{maxNoOfLines}}行。</li></ul>',
        placeholder: '（请写下祝福语）',
      },
    },
    sellLoyaltyPoints: {
      sellLoyaltyPointsOnlySellPricePlaceholder: '（仅限积分兑换）',
    },
    sizeOptions: {
      soldOut: '已售罄',
      userTotalLoyaltyPointsHtml: '<p>您可用的积分：<points><b>{{points}}</b></points></p>',
    },
  },
  productFilter: {
    title: '筛选',
    categories: '分类',
    colorMasters: '颜色',
    sizeOptions: '尺码',
    brands: '品牌',
    sortBy: '排序',
    clearAll: '全部清除',
    all: '全部{{filterName}}',
    categoryInDepartment: '{{category}}（{{department}}）',
    viewItems: '查看商品',
    clear: '清除',
  },
  products: {
    orderMethodEmptyScreen: {
      title: '请先选择订购方式',
      button: '选择订购方式',
    },
    header: {
      totalCount: { zero: '共{{count}}件商品', one: '共{{count}}件商品', other: '共{{count}}件商品' },
    },
    soldOut: '已售罄',
    price: {
      nonMember: '非会员价',
      member: '会员价',
      up: '起',
    },
    updating: {
      emptyScreen: {
        title: '商品目录更新中\n请稍后再来',
      },
    },
    noResults: {
      emptyScreen: {
        title: '抱歉，没有找到相关商品',
        subtitle: '请换个关键词试试',
        button: '修改搜索条件',
      },
    },
    toolbar: {
      results: {
        one: '{{format}}个结果',
        other: '{{format}}个结果',
        zero: '没有结果',
      },
    },
  },
  profile: {
    showAvatar: '查看个人头像',
    avatar: {
      changeAvatar: '更换头像',
      cancel: '取消',
      takePhoto: '拍照',
      chooseFromLibrary: '从相册选择',
      cameraPermission: '无法使用设备的相机。请前往“设置 > 隐私 > 相机”，允许 App 使用相机。',
      photoAlbumPermission: '无法打开设备的相册。请前往“设置 > 隐私 > 照片”，允许 App 访问照片。',
    },
    button: {
      edit: '编辑',
      signOut: '退出登录',
      deleteAccount: '删除账户',
    },
    footnote: {
      text: '如需更改会员资料，请致电客服热线。',
    },
    modalDialog: {
      deleteAccount: {
        title: '删除账户？',
        text: '删除后，您的所有订单和记录都会丢失，\n并且无法找回。',
        buttons: {
          confirm: '确定删除',
          dismiss: '取消',
        },
      },
      disconnectSocialLoginDisallowed: {
        title: '无法解除绑定',
        text: '请先设置邮箱和密码，或绑定另一个社交账号，再解除绑定。',
        buttons: {
          dismiss: '确定',
        },
      },
    },
    profileHeader: {
      email: {
        label: '邮箱',
      },
      phone: {
        label: '手机号码',
      },
      dateOfBirth: {
        dateFormat: 'M/YYYY',
        label: '出生日期',
      },
      district: {
        label: '地区',
      },
      gender: {
        label: '性别',
      },
      salutation: {
        label: '称呼',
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
        label: '语言',
      },
    },
    sectionTitle: {
      addresses: '地址',
      language: '语言',
      password: '密码',
      referral: '推荐奖励',
      social: '账号绑定',
    },
    socialLoginItem: {
      facebook: 'Facebook',
      twitter: 'Twitter',
      apple: 'Apple',
    },
    navItem: {
      manageAddresses: '管理地址',
      passwordChange: '修改密码',
      passwordNew: '设置密码',
      referral: '输入推荐码',
      userPreferDistrict: {
        label: '首选地区',
      },
      availableLocales: {
        label: '首选语言',
      },
    },
    addressItem: {
      type: {
        delivery: '收货',
        billing: '账单',
      },
    },
  },
  profileEdit: {
    avatar: {
      cameraDenied: '请允许使用相机以拍摄照片。',
      changeAvatar: '更换头像',
      modalDialog: {
        changeAvatar: {
          title: '更换头像',
          text: '',
          buttons: {
            camera: '拍照',
            photoLibrary: '从相册选择',
            cancel: '取消',
          },
        },
      },
    },
    locale: {
      changeAlert: {
        title: '重新启动',
        message: '您已更改语言。App 需要重新启动，新的语言才会生效。',
        cancel: '取消',
        quit: '立即重新启动',
      },
    },
    formField: {
      gender: {
        label: '性别',
        placeholder: '请选择',
        errors: {
          required: '请选择性别',
        },
        options: {
          female: '女',
          male: '男',
          unspecified: '保密',
        },
      },
      salutation: {
        label: '称呼',
        placeholder: '请选择',
        errors: {
          required: '请选择称呼',
        },
        options: {
          mr: '先生',
          mrs: '太太',
          ms: '女士',
          miss: '小姐',
          unspecified: '保密',
        },
      },
      firstName: {
        label: '名字',
        placeholder: '',
        errors: {
          required: '请输入名字',
        },
      },
      lastName: {
        label: '姓氏',
        placeholder: '',
        errors: {
          required: '请输入姓氏',
        },
      },
      screenName: {
        label: '昵称',
        placeholder: '',
        errors: {
          required: '必填',
        },
      },
      metaBranchCode: {
        label: '门店',
        placeholder: '仅供员工填写',
      },
      metaUserPreferDistrict: {
        label: '首选地区',
        placeholder: '请选择',
        errors: {
          required: '请选择首选地区',
        },
      },
      password: {
        label: '密码',
        placeholder: '',
        errors: {
          required: '请输入密码',
          invalid: '密码不正确',
          minimum: '密码至少需要{{min}}个字符',
        },
      },
      passwordConfirmation: {
        label: '确认密码',
        placeholder: '',
        errors: {
          notMatch: '两次输入的密码不一致',
          required: '请再次输入密码',
        },
      },
      phone: {
        label: '手机号码',
        placeholder: '',
        errors: {
          required: '请输入手机号码',
          invalid: '手机号码格式不正确',
        },
      },
      email: {
        label: '邮箱',
        placeholder: '',
        errors: {
          required: '请输入邮箱',
          invalid: '邮箱格式不正确',
        },
      },
      emailConfirmation: {
        label: '确认邮箱',
        placeholder: '',
        errors: {
          notMatch: '两次输入的邮箱不一致',
          required: '请再次输入邮箱',
        },
      },
      emailToken: {
        label: '邮箱验证码',
        placeholder: '',
        errors: {
          required: '请输入验证码',
          invalid: '验证码不正确',
        },
      },
      dateOfBirth: {
        label: '出生日期',
        placeholder: '',
        errors: {
          invalid: '日期不正确',
          required: '请选择出生日期',
        },
      },
      locale: {
        label: '首选语言',
        placeholder: '请选择',
        options: {
          'en-HK': 'English',
          'zh-CN': '简体中文',
          'zh-HK': '繁体中文',
          'zh-TW': '繁体中文',
        },
      },
      validationButton: {
        label: '获取验证码',
      },
      token: {
        label: '手机验证码',
        placeholder: '',
        errors: {
          required: '请输入验证码',
          invalid: '验证码不正确',
        },
      },
    },
    formFieldPlaceholder: {
      firstName: '仅限英文',
      lastName: '仅限英文',
    },
    phoneChange: {
      title: '更改手机号码',
      message: '我们将发送确认短信至以下号码\n{{phone}}',
      cancel: '取消',
      okay: '确定',
    },
    personalInformation: '个人资料',
    contactDetails: '联系方式',
    sendSmsToken: '发送短信验证码',
    resendCode: '{{seconds}}秒后可重新发送',
    footerButton: {
      title: '更新',
    },
    button: {
      smsTokenSend: '发送验证码',
      smsTokenResend: '重新发送验证码',
      whatsAppTokenSend: '使用 WhatsApp 验证手机号码',
      whatsAppTokenResend: '通过 WhatsApp 重试',
    },
  },
  redeemCouponByCode: {
    title: '兑换码',
    footerView: {
      title: '兑换',
    },
    fields: {
      code: {
        placeholder: '输入兑换码',
      },
    },
    errors: {
      code: {
        notFound: '兑换码无效',
      },
    },
    toast: {
      success: '兑换码已提交',
    },
  },
  referral: {
    shareCode: {
      title: '推荐好友，赚取奖励！',
      description: '与好友分享您的推荐码。\n好友每月累计消费达标，您即可获得奖励。',
      copyMessage: '复制推荐码',
      copySuccessMessage: '推荐码已复制！',
      shareButton: '分享我的推荐码',
      shareMessage: '嗨，快用我的推荐码 {{code}} 注册成为 {{appName}} 会员吧！',
      shareSubject: '快来注册成为 {{appName}} 会员吧！',
    },
    spendings: {
      title: '您推荐的好友\n每月累计消费',
      itemDateFormat: 'YYYY年 MMM',
      itemTitle: {
        zero: '本月',
        one: '上月',
        other: '{{date}}',
      },
      itemDescription: {
        zero: '截至{{date}}',
        one: '总消费',
        other: '总消费',
      },
    },
    totalCount: {
      title: '您的推荐记录',
      totalAffiliatedUserCount: '已推荐人数',
      totalPurchasedAffiliatedUserCount: '成功推荐人数',
    },
    guest: {
      title: '推荐好友，赚取奖励！',
      description: '在 App 注册后，即可与好友分享您的推荐码，一起赚取奖励。',
      button: '注册',
    },
  },
  register: {
    formField: {
      metaCustomerRankCode: {
        label: '会员类型',
        placeholder: '',
        errors: {
          required: '请选择会员类型',
        },
      },
      metaStaffStoreCode: {
        label: '员工门店编号',
        placeholder: '仅供员工填写',
        errors: {
          required: '请输入员工门店编号',
        },
      },
      metaBranchCode: {
        label: '门店',
        placeholder: '仅供员工填写',
        errors: {
          required: '请选择门店',
        },
      },
      metaUserPreferDistrict: {
        label: '首选地区',
        placeholder: '请选择',
        errors: {
          required: '请选择首选地区',
        },
      },
      metaUserAgreementTerms: {
        htmlLabel: '<p>我已阅读并同意<a href="terms-and-conditions">服务条款</a>。</p>',
        placeholder: '',
        errors: {
          required: '请先同意服务条款',
        },
      },
      metaUserAgreementPics: {
        htmlLabel:
          '<p>如您愿意通过邮寄、短信、电子邮件或电话接收我们的推广资讯，请在方框内打“√”。根据香港《个人资料（私隐）条例》，未经您同意，我们不会将您的个人资料用于直接促销。您可随时以书面形式通知我们更改选择，无需付费。</p>',
        placeholder: '',
        errors: {
          required: '请勾选此项',
        },
      },
      gender: {
        label: '性别',
        placeholder: '请选择',
        errors: {
          required: '请选择性别',
        },
        options: {
          female: '女',
          male: '男',
          unspecified: '保密',
        },
      },
      salutation: {
        label: '称呼',
        placeholder: '请选择',
        errors: {
          required: '请选择称呼',
        },
        options: {
          mr: '先生',
          mrs: '太太',
          ms: '女士',
          miss: '小姐',
          unspecified: '保密',
        },
      },
      firstName: {
        label: '名字',
        placeholder: '',
        errors: {
          required: '请输入名字',
        },
      },
      lastName: {
        label: '姓氏',
        placeholder: '',
        errors: {
          required: '请输入姓氏',
        },
      },
      password: {
        label: '密码',
        placeholder: '',
        errors: {
          required: '请输入密码',
          invalid: '密码不正确',
          minimum: '密码至少需要{{min}}个字符',
        },
      },
      passwordConfirmation: {
        label: '确认密码',
        placeholder: '',
        errors: {
          notMatch: '两次输入的密码不一致',
          required: '请再次输入密码',
        },
      },
      phone: {
        label: '手机号码',
        placeholder: '',
        errors: {
          required: '请输入手机号码',
          invalid: '手机号码格式不正确',
        },
      },
      email: {
        label: '邮箱',
        placeholder: '',
        errors: {
          required: '请输入邮箱',
          invalid: '邮箱格式不正确',
        },
      },
      emailToken: {
        label: '邮箱验证码',
        placeholder: '',
        errors: {
          required: '请输入验证码',
          invalid: '验证码不正确',
        },
      },
      emailConfirmation: {
        label: '确认邮箱',
        placeholder: '',
        errors: {
          notMatch: '两次输入的邮箱不一致',
          required: '请再次输入邮箱',
        },
      },
      dateOfBirth: {
        label: '出生日期',
        placeholder: '',
        errors: {
          invalid: '日期不正确',
          required: '请选择出生日期',
        },
      },
      locale: {
        label: '首选语言',
        placeholder: '请选择',
        options: {
          'en-HK': 'English',
          'zh-CN': '简体中文',
          'zh-HK': '繁体中文',
          'zh-TW': '繁体中文',
        },
      },
      affiliatedUserMembershipCode: {
        label: '推荐码',
        placeholder: '',
        errors: {
          required: '请输入推荐码',
          invalid: '推荐码无效',
        },
      },
      validationButton: {
        label: '获取验证码',
      },
      token: {
        label: '手机验证码',
        placeholder: '',
        errors: {
          required: '请输入验证码',
          invalid: '验证码不正确',
        },
      },
    },
    errors: {
      requiredField: '此项为必填项',
      required: '必填',
      englishOnly: '仅限英文',
      notMatch: '{{fieldName}}不一致',
    },
    help: {
      resendSms: '重新发送短信',
    },
    sex: {
      title: '性别',
    },
    footerButton: {
      title: '提交',
    },
    legalNote: {
      text: '在 App 创建账户并注册，即表示我同意{{siteName}}的',
      termsService: '服务条款',
      and: '和',
      privacyPolicy: '隐私政策',
    },
    terms:
      '<p>注册即表示您同意我们的<a href="terms-and-conditions">服务条款</a>和<a href="privacy-policy"><u>隐私政策</u></a></p>',
    policy:
      '<p>如您愿意通过邮寄、短信、电子邮件或电话接收我们的推广资讯，请在方框内打“√”。根据香港《个人资料（私隐）条例》，未经您同意，我们不会将您的个人资料用于直接促销。您可随时以书面形式通知我们更改选择，无需付费。</p>',
    sentSmsText: '我们已将短信验证码发送至',
    verificationText: '为完成手机验证，',
    verificationTextSec: '请输入6位验证码：',
    button: {
      smsTokenSend: '改用短信验证手机号码',
      smsTokenResend: '重新发送验证码',
      whatsAppTokenSend: '使用 WhatsApp 验证手机号码',
      whatsAppTokenResend: '通过 WhatsApp 重试',
    },
  },
  registerThankyou: {
    activationMessage: '您的账户已创建成功。',
    thankYou: '感谢您的加入！',
    continue: '继续',
  },
  reservations: {
    emptyScreen: {
      title: '您还没有订座记录',
      button: '立即订座',
    },
    item: {
      bookingAdultPax: '{{count}}位成人',
      bookingChildrenPax: '{{count}}位儿童',
      state: {
        pending: '待入座',
        fulfilled: '已入座',
        canceled: '已取消',
        expired: '已过期',
      },
    },
    sectionHeader: {
      dateFormat: 'YYYY年 M月',
      thisWeek: '本周',
    },
  },
  returnDetail: {
    header: {
      returns: '退货',
      returnPolicy: {
        message1: '请查看我们的',
        message2: '退货政策。',
      },
      returnStep: {
        title: '查看退货步骤',
      },
    },
    returnTo: {
      warehouse: {
        title: '退回仓库：',
      },
      store: {
        title: '退回门店：',
      },
    },
    returnPackageStatus: {
      submitted: '已提交申请',
      completed: '申请已完成',
      cancelled: '申请已取消',
    },
    item: {
      colour: '颜色：{{value}}',
      quantityWithPiece: {
        zero: '数量：{{count}}件',
        one: '数量：{{count}}件',
        other: '数量：{{count}}件',
      },
      package: '包裹：{{value}}',
      reasonOfReturn: '退货原因：',
      remarksWithValue: {
        title: '备注：',
        none: '无',
      },
      returnRef: '退货编号：{{value}}',
      returnStatus: '退货状态：{{value}}',
      size: '尺码：{{value}}',
      skuCode: '商品编号：{{value}}',
      unitPrice: '单价：{{value}}',
    },
    errorScreen: {
      title: '抱歉，无法加载退货信息',
      button: '重试',
    },
  },
  returnRequest: {
    itemOption: {
      returnQuantity: {
        title: '退货数量',
      },
      returnReason: {
        title: '退货原因',
        error: '请选择退货原因，才能提交退货申请。',
        default: '请选择',
      },
      returnProduct: {
        title: '退回此商品',
        no: '否',
        yes: '是',
      },
      remarks: {
        title: '备注',
      },
    },
    header: {
      description: '请选择要退回的商品。\n此订单的退货申请截止日期为',
      fullStop: '。',
      returnPolicy: {
        message1: '请查看我们的',
        message2: '退货政策。',
      },
      returnStep: {
        title: '查看退货步骤',
      },
    },
    button: {
      confirm: '确认',
      cancel: '取消',
    },
    deliveryPackage: '包裹{{count}}',
    errorScreen: {
      title: '抱歉，无法加载退货信息',
      button: '重试',
    },
  },
  search: {
    keywordPlaceholder: '搜索商品',
    emptyResult: '抱歉，找不到您想要的商品',
    apply: '查看全部结果',
    noOfResult: '找到{{searchCount}}个结果',
    topResult: '最相关结果',
    emptyScreen: {
      html: '<p>抱歉，没有找到相关结果：<br />“<b>{{term}}</b>”</p><p>请换个关键词试试。</p>',
    },
    categoryEmptyScreen: {
      html: '<p>抱歉，暂时还没有商品分类。</p>',
    },
    categoryList: {
      viewAll: '查看全部',
    },
    noResultFound: {
      title: '抱歉，没有找到相关结果',
      subtitle: '请换个关键词试试',
    },
    noOrderMethod: {
      title: '请先选择订购方式',
      button: '订购方式',
    },
    storeClosed: {
      title: '门店正在休息',
      button: '选择其他门店',
    },
    checkoutDisabled: {
      title: '抱歉！门店暂时无法接受 App 订单，请稍后再下单。',
      button: '选择其他门店',
    },
  },
  settings: {
    apiUrl: 'API 网址',
    editApiUrl: 'API 网址（点按以修改）',
    changeApiUrl: '更改 API 网址',
    apply: '应用更改',
    copied: '已复制！',
    failed: { title: '无法连接此 API', message: '请输入正确的网址' },
    restart: { title: '重新启动', message: '请重新启动应用以使更改生效' },
    info: {
      version: '版本',
      appName: '应用名称',
      bundleId: '应用包 ID',
      deviceId: '设备 ID',
      deviceUdid: '设备 UDID',
      userAgent: '用户代理',
      locales: '语言',
      currencies: '货币',
      country: '国家或地区',
      calendar: '历法',
      temperatureUnit: '温度单位',
      timeZone: '时区',
      uses24HourClock: '使用 24 小时制',
      brand: '品牌',
      deviceName: '设备名称',
      deviceYear: '设备年份',
      os: '操作系统',
      osVersion: '操作系统版本',
      simulator: '模拟器',
      pushToken: '推送通知令牌',
      auth: '状态 - auth',
      user: '状态 - user',
      cart: '状态 - cart',
    },
  },
  signIn: {
    modalDialog: {
      confirmSignUpMobil: {
        title: '找不到该手机号码',
        text: '该手机号码还没有账户，请先注册。',
        buttons: {
          confirm: '注册',
          dismiss: '取消',
        },
      },
    },
    formField: {
      email: {
        errors: {
          required: '请输入邮箱',
          invalid: '邮箱格式不正确',
        },
        label: '邮箱',
        placeholder: '',
      },
      password: {
        errors: {
          required: '请输入密码',
          invalid: '密码不正确',
        },
        label: '密码',
        placeholder: '',
      },
    },
    buttons: {
      signIn: '登录',
      signInWithEmailToken: '使用邮箱验证码登录',
      forgotPassword: '忘记密码？',
      whatsAppTokenSend: '使用 WhatsApp 登录',
      whatsAppTokenResend: '通过 WhatsApp 重试',
      signInWithSmsToken: '使用短信登录',
    },
    or: '或',
    signInWithSmsTokenNote: '您也可以使用短信验证码登录。',
  },
  smsAuthentication: {
    button: {
      sendSms: '发送验证码',
      resendSms: '重新发送验证码',
    },
    verificationCodeResent: '验证码已发送！',
    sentSmsText: '我们已将短信验证码发送至',
    verificationText: '请输入6位验证码，完成手机验证：',
    verificationTextSec: '',
    title: {
      legalInformation: '法律信息',
      login: '登录',
      privacy: '隐私政策',
      register: '注册',
    },
    error: {
      requiredFieldsAllBlank: '请填写标为红色的项目',
    },
    legalNote: {
      termsService: '服务条款',
      and: '和',
      privacyPolicy: '隐私政策',
      text: '在 App 创建账户并注册，即表示我同意{{siteName}}的',
    },
  },
  storeDetail: {
    openHours: '营业时间：',
    lastOrder: '最后点餐：',
    call: '拨打电话',
    directions: '路线',
    select: '选择',
    bookTableButton: '立即订座',
    browseMenuButton: '浏览菜单',
    deliveryService: '外送服务',
    emptyScreen: {
      title: '找不到该门店',
    },
  },
  storeFilter: {
    title: '筛选',
    sortBy: '排序',
    clearAll: '清除',
    all: '全部{{filterName}}',
    viewItems: '应用',
    clear: '清除',
    cuisine: '菜系',
    district: '地区',
    brand: '品牌',
    emptyScreen: {
      title: '暂无筛选条件',
    },
  },
  storeLocator: {
    addressCityRegion: '搜索门店',
    bookTableButton: '立即订座',
    nearest: '附近门店',
    online: '线上',
    openingHours: '营业时间：',
    others: '门店',
    clearFilters: '查看全部门店',
    emptyScreen: {
      html: '<p>暂无门店</p>',
      searchHtml: '<p>抱歉，没有找到相关门店：<br />“<b>{{term}}</b>”</p><p>请换个门店名称试试。</p>',
    },
    warehouse: {
      description: '由仓库发货',
      name: '线上商店',
    },
    buttons: {
      clear: '清除',
    },
    reservation: {
      bookingUrlNotFound: '订座服务暂时无法使用。',
    },
  },
  transferableCouponTokens: {
    emptyScreen: {
      button: '立即兑换',
      title: '您还没有电子礼券',
    },
  },
  usedCoupons: {
    emptyScreen: {
      title: '暂无优惠券记录',
    },
    status: {
      usable: '可使用',
    },
    sectionHeader: {
      usedAtValue: '{{value}}使用',
    },
    item: {
      usedAt: '使用时间',
      expiredAt: '到期日',
    },
  },
  usedVouchers: {
    emptyScreen: {
      title: '暂无礼券记录',
    },
    status: {
      usable: '可使用',
    },
  },
  userPreferDistrictSelector: {
    label: '首选地区',
    placeholder: '请选择',
    button: {
      submit: '更新',
    },
  },
  vouchers: {
    emptyScreen: {
      title: '您还没有礼券',
    },
    sortBy: {
      title: '排序',
      label: '排序：{{value}}',
      options: {
        mostRecent: '最近获得',
        earliestExpirationDate: '最早到期',
        latestExpirationDate: '最晚到期',
      },
    },
  },
  whatsappAuthentication: {
    descriptionHtml: '',
  },
};
