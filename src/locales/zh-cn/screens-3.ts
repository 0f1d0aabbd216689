/**
 * Holds the Simplified Chinese wording for a group of app screens as one nested constant, with no
 * logic of its own; text is reached by key path, screen first, so renaming a key breaks lookups
 * that use the old path. Names in double braces are slots for runtime values and must survive
 * rewording exactly: with min as 8, passwordChange's minimum error reads 密码至少需要8个字符. Sibling keys
 * zero, one and other select wording by count, and in referral.spendings.itemTitle they give 本月,
 * 上月 and then a date. Some values are not prose: dateFormat entries are format patterns, and
 * several strings carry HTML tags that need to stay balanced.
 */
export const screens3 = {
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
  callForServiceMenu: {
    buttons: {
      selfCheckout: '结账',
    },
  },
  checkoutOrderConfirmation: {
    shipment: {
      htmlByType: {
        default:
          "<img src='{{banner}}' /> <rounded>自提地点和时间：<br /><em>{{location}}<br />{{time}}</em></rounded>",
        delivery: '<rounded>配送地点：<br /><em>{{location}}<br />{{time}}</em></rounded>',
        dineIn: '<rounded>堂食地点：<br /><em>{{location}}，桌号{{table}}<br />{{time}}</em></rounded>',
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
  couponTokensGroupByCoupon: {
    emptyScreen: {
      title: '您还没有优惠券',
      button: '立即兑换',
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
  expiredCoupons: {
    emptyScreen: {
      title: '暂无优惠券记录',
    },
    sectionHeader: {
      expiresAtValue: '{{value}}到期',
    },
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
        title: '密码重置邮件已发送',
        html: '<p>我们已发送邮件至 {{email}}。</p><p>请按照邮件中的说明重置密码。</p>',
        buttons: {
          dismiss: '确定',
        },
      },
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
      labelNoExpiryDate: '剩余积分',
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
      productDetails: '商品详情',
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
    viewItems: '查看商品',
    clear: '清除',
  },
  products: {
    orderMethodEmptyScreen: {
      title: '请先选择订购方式',
      button: '选择订购方式',
    },
    header: {
      totalCount: '共{{count}}件商品',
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
      shareMessage: '嗨，快用我的推荐码 {{code}} 注册成为 Lanvoy 会员吧！',
      shareSubject: '快来注册成为 Lanvoy 会员吧！',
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
      title: '您还没有优惠券',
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
