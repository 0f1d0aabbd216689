/**
 * Simplified Chinese texts for screens from the address book to saved payment methods.
 * Placeholders must match the English text of the same key, apart from the exceptions listed in
 * the table tests, but may move within the sentence: '{{route}}{{streetNumber}}号' with 南京路 and 100
 * reads 南京路100号. Some sentences are split over neighbouring keys, such as readMore11 and
 * readMore12, and only make sense when read together. Markup may use only the tags the tests
 * allow, properly nested. Order methods and cart errors repeat wording under many keys, so keep
 * them consistent when editing.
 */
export const screens1 = {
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
        label: '默认收货地址',
        placeholder: '',
      },
      isBilling: {
        label: '默认账单地址',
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
  canTransferInTransferableCouponTokens: {
    emptyScreen: {
      title: '您还没有电子礼券',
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
      message: '备注：\n{{message}}',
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
      pickStoreTitle: '自提门店',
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
  countryPicker: {
    emptyScreen: {
      title: '找不到国家／地区',
    },
  },
  paymentProviderTokens: {
    emptyScreen: {
      title: '您还没有保存信用卡',
      button: '返回',
    },
  },
};
