/**
 * Holds the Traditional Chinese interface text for a set of app screens, as one plain nested
 * object whose outer keys name a screen or component and whose leaves are strings. Double-brace
 * tokens are slots to be filled by name, so a translation may move them but must keep their
 * spelling: with min 8, the password minimum message reads 密碼至少需要8個字元. Some leaves carry markup
 * tags or date patterns such as YYYY年 MMM, which must survive translation intact. Groups keyed
 * zero, one and other choose wording by number; in referral.spendings.itemTitle they mean this
 * month, last month and a formatted date, not quantities.
 */
export const screens3 = {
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
      title: '目前沒有篩選條件',
    },
  },
  callForServiceMenu: {
    buttons: {
      selfCheckout: '結帳',
    },
  },
  checkoutOrderConfirmation: {
    shipment: {
      htmlByType: {
        default:
          "<img src='{{banner}}' /> <rounded>自取地點與時間：<br /><em>{{location}}<br />{{time}}</em></rounded>",
        delivery: '<rounded>配送地點：<br /><em>{{location}}<br />{{time}}</em></rounded>',
        dineIn: '<rounded>內用地點：<br /><em>{{location}}，桌號{{table}}<br />{{time}}</em></rounded>',
        fallback: '',
        locationOnly: "<img src='{{banner}}' /> <rounded>自取地點：<br /><em>{{location}}</em></rounded>",
        timeOnly: '<rounded>自取時間：<br /><em>{{time}}</em></rounded>',
        takeAway: '<rounded>外帶地點：<br /><em>{{location}}<br />{{time}}</em></rounded>',
        diningMode: {
          pickup: '<rounded>外帶地點：<br /><em>{{location}}<br />{{time}}</em></rounded>',
          dineIn: '<rounded>內用地點：<br /><em>{{location}}</em></rounded>',
        },
      },
    },
    title: '確認訂單',
    descriptionHtml: '<h5>確定下單？</h5> <p>確認後，我們會帶您前往安全付款頁面。</p>',
    buttons: {
      dismiss: '取消',
      confirm: '確認',
    },
  },
  couponTokensGroupByCoupon: {
    emptyScreen: {
      title: '您還沒有優惠券',
      button: '立即兌換',
    },
  },
  deleteUserAccount: {
    formField: {
      reason: {
        errors: {
          required: '請輸入刪除原因',
        },
        label: '刪除原因',
        placeholder: '請告訴我們您刪除帳號的原因',
      },
      dataDeletion: {
        errors: {
          required: '',
        },
        label: '帳號刪除後，所有訂單與使用紀錄都會消失。基於安全與隱私考量，這些資料無法復原。',
      },
      ordersHandling: {
        errors: {
          required: '',
        },
        label: '若您有處理中的訂單，我們仍會完成這些訂單。',
      },
    },
    description: '如要永久刪除帳號，請逐一勾選以下事項，表示同意。',
    beforeContinueNote: '您已確認以上所有事項了嗎？',
    buttons: {
      continue: '確定，立即刪除',
      cancel: '取消',
    },
  },
  deleteUserAccountComplete: {
    title: '',
    description: '您的帳號已永久刪除。',
    buttons: {
      continue: '完成',
    },
  },
  dineInComplete: {
    title: '感謝您的光臨！',
    subtitle: '本桌的點餐已結束。如需再次下單，請選擇訂購方式。',
    buttons: {
      orderMethod: '選擇訂購方式',
    },
  },
  expiredCoupons: {
    emptyScreen: {
      title: '尚無優惠券紀錄',
    },
    sectionHeader: {
      expiresAtValue: '{{value}}到期',
    },
  },
  nfcScan: {
    messages: {
      start: '請掃描桌上的 NFC 標籤，開始點餐',
      success: '掃描成功',
    },
    androidNfcScanBottomSheet: {
      title: '準備掃描',
      button: {
        cancel: '取消',
      },
    },
  },
  owned: {
    emptyScreen: {
      title: '您還沒有\n購買過的商品',
      button: '開始選購',
    },
    color: '顏色：{{value}}',
  },
  page: {
    emptyScreen: {
      title: '找不到這個頁面',
    },
  },
  passwordChange: {
    formField: {
      currentPassword: {
        label: '目前密碼',
        placeholder: '',
        errors: {
          required: '請輸入目前密碼',
          invalid: '目前密碼不正確',
          minimum: '密碼至少需要{{min}}個字元',
        },
      },
      password: {
        label: '新密碼',
        placeholder: '',
        errors: {
          required: '請輸入新密碼',
          invalid: '新密碼不正確',
          minimum: '密碼至少需要{{min}}個字元',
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
        label: '電子郵件',
        placeholder: '',
        errors: {
          required: '請輸入電子郵件',
          invalid: '電子郵件格式不正確',
        },
      },
    },
    buttons: {
      reset: '重設密碼',
    },
    modalDialog: {
      requestSuccess: {
        title: '重設密碼郵件已寄出',
        html: '<p>我們已寄出郵件至 {{email}}。</p><p>請依照郵件中的說明重設密碼。</p>',
        buttons: {
          dismiss: '確定',
        },
      },
    },
  },
  pointsExpiry: {
    header: {
      ctaButton: '兌換獎勵',
      pointsExpiryNote: '{{points}}分將於{{expiryDate}}到期',
      totalPoints: {
        label: '總點數',
        value: '{{points}}分',
      },
    },
    sectionTitle: {
      dateFormat: 'YYYY年 MMM',
      noExpireDate: '其他',
    },
    item: {
      label: '將到期點數',
      labelNoExpiryDate: '剩餘點數',
      pointUnit: '{{points}} pts',
      labelExpired: '已到期點數',
      store: '{{store}}',
    },
    emptyScreen: {
      title: '目前沒有將到期的點數',
    },
  },
  pointsHistory: {
    emptyScreen: {
      title: '您目前沒有點數紀錄',
    },
    pointUnit: '{{points}} pts',
    sectionTitle: {
      dateFormat: 'YYYY年 MMM',
    },
  },
  productCategories: {
    searchBarPlaceholder: '例如：肋排、漢堡…',
  },
  productDetail: {
    descriptions: {
      productDetails: '商品說明',
      shippingAndReturns: '配送與退貨',
      brandStory: '品牌故事',
    },
    attributes: {
      title: '商品規格',
    },
    button: {
      addonsIncomplete: '選擇附加選項',
      loading: '載入中…',
      normal: '加入購物車',
      outOfStock: '已售完',
      save: '儲存',
      select: '請選擇{{sizeOptionVariantLabel}}',
      soldOut: '已售完',
      storeClosed: '門市休息中',
      unavailable: '暫不販售',
      update: '更新',
      noAvailableQuantity: '已達數量上限',
      exceededMaxQuantity: '已達數量上限',
      mainSkuInvalid: '目前無法供應',
    },
    modalDialog: {
      addReview: {
        title: '已送出',
        text: '感謝分享！您的評價已發布。',
        buttons: {
          dismiss: '確定',
        },
      },
      noRating: {
        title: '尚未評分',
        text: '請先評分，再送出評價。',
        buttons: {
          dismiss: '確定',
        },
      },
    },
    sale: '特價',
    soldOut: '已售完',
    color: '顏色',
    size: '尺寸',
    sizePickerPlaceholder: '請選擇{{name}}',
    colours: '更多顏色',
    detailedSizeWithValue: '尺寸詳情：{{value}}',
    skuCode: '商品編號',
    youMayAlsoLike: '您可能也喜歡',
    seasonCode: '季節',
    sizePickerPlaceholderSoldOut: '已售完',
    notice: {
      title: '貼心提醒',
      content: '<ul><li>各商品的會員折扣僅供參考，結帳時可能有所調整。</li></ul>',
    },
    emptyScreen: {
      title: '抱歉，找不到您想要的商品',
    },
    reviews: {
      title: '評價',
      first: '搶先留下第一則評價吧',
      rateItem: '為這件商品評分',
      write: '寫下您的評價…',
      writeReview: '撰寫評價',
      loginToWriteReview: '<u>登入</u>後即可撰寫評價',
      loginTo: '登入後即可',
      button: {
        send: '送出',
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
          incomplete: '最低數量：{{count}}',
          incompleteError: '最低數量：{{count}}',
          fulfilled: '最低數量：{{count}}',
        },
      },
      remarks: {
        minCharacters: {
          zero: '不需填寫留言',
          one: '請填寫留言',
          other: '至少需輸入{{count}}個字元',
        },
        maxCharacters: '最多可輸入{{num}}個字元。',
        maxNoOfLines: '最多可輸入{{num}}行。',
        maxNonEnglishCharacters: '最多可輸入{{num}}個中文字。',
        notes:
          '<ul><li>最多{{maxNonEnglishCharacters}}個中文字或{{maxCharacters}}個英文字母。</li><li>中英文混合時，總計最多{{maxCharacters}}個字元：每個中文字算{{nonEnglishCharacterLength}}個字元，每個英文字母算{{englishCharacterLength}}個字元。</li><li>按 Enter 鍵可換行，最多{{maxNoOfLines}}行。</li></ul>',
        placeholder: '（請寫下祝福的話）',
      },
    },
    sellLoyaltyPoints: {
      sellLoyaltyPointsOnlySellPricePlaceholder: '（限點數兌換）',
    },
    sizeOptions: {
      soldOut: '已售完',
      userTotalLoyaltyPointsHtml: '<p>您可用的點數：<points><b>{{points}}</b></points></p>',
    },
  },
  productFilter: {
    title: '篩選',
    categories: '分類',
    colorMasters: '顏色',
    sizeOptions: '尺寸',
    brands: '品牌',
    sortBy: '排序',
    clearAll: '全部清除',
    all: '所有{{filterName}}',
    viewItems: '查看商品',
    clear: '清除',
  },
  products: {
    orderMethodEmptyScreen: {
      title: '請先選擇訂購方式',
      button: '選擇訂購方式',
    },
    header: {
      totalCount: '共{{count}}件商品',
    },
    soldOut: '已售完',
    price: {
      nonMember: '非會員價',
      member: '會員價',
      up: '起',
    },
    updating: {
      emptyScreen: {
        title: '商品目錄更新中\n請稍後再來逛逛',
      },
    },
    noResults: {
      emptyScreen: {
        title: '抱歉，找不到相關商品',
        subtitle: '請換個關鍵字試試',
        button: '調整搜尋條件',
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
    avatar: {
      changeAvatar: '更換大頭貼',
      cancel: '取消',
      takePhoto: '拍照',
      chooseFromLibrary: '從相簿選擇',
      cameraPermission: '無法使用裝置的相機。請前往「設定 > 隱私權 > 相機」，允許 App 使用相機。',
      photoAlbumPermission: '無法開啟裝置的相簿。請前往「設定 > 隱私權 > 照片」，允許 App 取用照片。',
    },
    button: {
      edit: '編輯',
      signOut: '登出',
      deleteAccount: '刪除帳號',
    },
    footnote: {
      text: '如需變更會員資料，請致電客服專線。',
    },
    modalDialog: {
      deleteAccount: {
        title: '刪除帳號？',
        text: '刪除後，您的所有訂單與紀錄都會消失，\n而且無法復原。',
        buttons: {
          confirm: '確定刪除',
          dismiss: '取消',
        },
      },
      disconnectSocialLoginDisallowed: {
        title: '無法解除連結',
        text: '請先設定電子郵件與密碼，或連結另一個社群帳號，再解除連結。',
        buttons: {
          dismiss: '確定',
        },
      },
    },
    profileHeader: {
      email: {
        label: '電子郵件',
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
      referral: '推薦獎勵',
      social: '連結帳號',
    },
    socialLoginItem: {
      facebook: 'Facebook',
      twitter: 'Twitter',
      apple: 'Apple',
    },
    navItem: {
      manageAddresses: '管理地址',
      passwordChange: '變更密碼',
      passwordNew: '設定密碼',
      referral: '輸入推薦碼',
      userPreferDistrict: {
        label: '偏好地區',
      },
      availableLocales: {
        label: '偏好語言',
      },
    },
    addressItem: {
      type: {
        delivery: '收件',
        billing: '帳單',
      },
    },
  },
  profileEdit: {
    avatar: {
      changeAvatar: '更換大頭貼',
      modalDialog: {
        changeAvatar: {
          title: '更換大頭貼',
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
        message: '您已變更語言。App 需要重新啟動，新的語言才會生效。',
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
        label: '暱稱',
        placeholder: '',
        errors: {
          required: '必填',
        },
      },
      metaBranchCode: {
        label: '門市',
        placeholder: '限內部人員填寫',
      },
      metaUserPreferDistrict: {
        label: '偏好地區',
        placeholder: '請選擇',
        errors: {
          required: '請選擇偏好地區',
        },
      },
      password: {
        label: '密碼',
        placeholder: '',
        errors: {
          required: '請輸入密碼',
          invalid: '密碼不正確',
          minimum: '密碼至少需要{{min}}個字元',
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
        label: '電子郵件',
        placeholder: '',
        errors: {
          required: '請輸入電子郵件',
          invalid: '電子郵件格式不正確',
        },
      },
      emailConfirmation: {
        label: '確認電子郵件',
        placeholder: '',
        errors: {
          notMatch: '兩次輸入的電子郵件不一致',
          required: '請再次輸入電子郵件',
        },
      },
      emailToken: {
        label: '電子郵件驗證碼',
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
        label: '偏好語言',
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
      firstName: '限填英文',
      lastName: '限填英文',
    },
    phoneChange: {
      title: '變更手機號碼',
      message: '我們將發送確認簡訊至以下號碼\n{{phone}}',
      cancel: '取消',
      okay: '確定',
    },
    personalInformation: '個人資料',
    contactDetails: '聯絡資訊',
    sendSmsToken: '發送簡訊驗證碼',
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
      success: '兌換碼已送出',
    },
  },
  referral: {
    shareCode: {
      title: '推薦好友，賺取獎勵！',
      description: '與好友分享您的推薦碼。\n好友每月累積消費達標，您即可獲得獎勵。',
      copyMessage: '複製推薦碼',
      copySuccessMessage: '已複製推薦碼！',
      shareButton: '分享我的推薦碼',
      shareMessage: '嗨，快用我的推薦碼 {{code}} 註冊成為 Lanvoy 會員吧！',
      shareSubject: '快來註冊成為 Lanvoy 會員吧！',
    },
    spendings: {
      title: '您推薦的好友\n每月累積消費',
      itemDateFormat: 'YYYY年 MMM',
      itemTitle: {
        zero: '本月',
        one: '上個月',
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
      title: '推薦好友，賺取獎勵！',
      description: '在 App 註冊後，即可與好友分享您的推薦碼，一起賺取獎勵。',
      button: '註冊',
    },
  },
  register: {
    formField: {
      metaCustomerRankCode: {
        label: '會員類型',
        placeholder: '',
        errors: {
          required: '請選擇會員類型',
        },
      },
      metaStaffStoreCode: {
        label: '員工門市代碼',
        placeholder: '限內部人員填寫',
        errors: {
          required: '請輸入員工門市代碼',
        },
      },
      metaBranchCode: {
        label: '門市',
        placeholder: '限內部人員填寫',
        errors: {
          required: '請選擇門市',
        },
      },
      metaUserPreferDistrict: {
        label: '偏好地區',
        placeholder: '請選擇',
        errors: {
          required: '請選擇偏好地區',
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
          '<p>若您願意透過郵寄、簡訊、電子郵件或電話收到我們的優惠訊息，請在方格內打「√」。依據香港《個人資料（私隱）條例》，未經您同意，我們不會將您的個人資料用於直接行銷。您可隨時以書面通知我們變更選擇，無須付費。</p>',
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
          minimum: '密碼至少需要{{min}}個字元',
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
        label: '電子郵件',
        placeholder: '',
        errors: {
          required: '請輸入電子郵件',
          invalid: '電子郵件格式不正確',
        },
      },
      emailToken: {
        label: '電子郵件驗證碼',
        placeholder: '',
        errors: {
          required: '請輸入驗證碼',
          invalid: '驗證碼不正確',
        },
      },
      emailConfirmation: {
        label: '確認電子郵件',
        placeholder: '',
        errors: {
          notMatch: '兩次輸入的電子郵件不一致',
          required: '請再次輸入電子郵件',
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
        label: '偏好語言',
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
      requiredField: '此欄位為必填',
      required: '必填',
      englishOnly: '限填英文',
      notMatch: '{{fieldName}}不一致',
    },
    help: {
      resendSms: '重新發送簡訊',
    },
    sex: {
      title: '性別',
    },
    footerButton: {
      title: '送出',
    },
    legalNote: {
      text: '在 App 建立帳號並註冊，即表示我同意{{siteName}}的',
      termsService: '服務條款',
      and: '和',
      privacyPolicy: '隱私權政策',
    },
    terms:
      '<p>註冊即表示您同意我們的<a href="terms-and-conditions">服務條款</a>和<a href="privacy-policy"><u>隱私權政策</u></a></p>',
    policy:
      '<p>若您願意透過郵寄、簡訊、電子郵件或電話收到我們的優惠訊息，請在方格內打「√」。依據香港《個人資料（私隱）條例》，未經您同意，我們不會將您的個人資料用於直接行銷。您可隨時以書面通知我們變更選擇，無須付費。</p>',
    sentSmsText: '我們已將簡訊驗證碼發送至',
    verificationText: '為完成手機驗證，',
    verificationTextSec: '請輸入6位數驗證碼：',
    button: {
      smsTokenSend: '改用簡訊驗證手機號碼',
      smsTokenResend: '重新發送驗證碼',
      whatsAppTokenSend: '使用 WhatsApp 驗證手機號碼',
      whatsAppTokenResend: '透過 WhatsApp 重試',
    },
  },
  registerThankyou: {
    activationMessage: '您的帳號已建立。',
    thankYou: '感謝您的加入！',
    continue: '繼續',
  },
  reservations: {
    emptyScreen: {
      title: '您目前沒有訂位紀錄',
      button: '立即訂位',
    },
    item: {
      bookingAdultPax: '{{count}}位大人',
      bookingChildrenPax: '{{count}}位小孩',
      state: {
        pending: '待入座',
        fulfilled: '已入座',
        canceled: '已取消',
        expired: '已過期',
      },
    },
    sectionHeader: {
      dateFormat: 'YYYY年 M月',
      thisWeek: '本週',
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
        title: '退回門市：',
      },
    },
    returnPackageStatus: {
      submitted: '已送出申請',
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
      size: '尺寸：{{value}}',
      skuCode: '商品編號：{{value}}',
      unitPrice: '單價：{{value}}',
    },
  },
  returnRequest: {
    itemOption: {
      returnQuantity: {
        title: '退貨數量',
      },
      returnReason: {
        title: '退貨原因',
        error: '請選擇退貨原因，才能送出退貨申請。',
        default: '請選擇',
      },
      returnProduct: {
        title: '退回這件商品',
        no: '否',
        yes: '是',
      },
      remarks: {
        title: '備註',
      },
    },
    header: {
      description: '請選擇要退回的商品。\n此訂單的退貨申請截止日為',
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
  },
  search: {
    keywordPlaceholder: '搜尋商品',
    emptyResult: '抱歉，找不到您想要的商品',
    apply: '查看全部結果',
    noOfResult: '找到{{searchCount}}項結果',
    topResult: '最相關結果',
    emptyScreen: {
      html: '<p>抱歉，找不到相關結果：<br />「<b>{{term}}</b>」</p><p>請換個關鍵字試試。</p>',
    },
    categoryEmptyScreen: {
      html: '<p>抱歉，目前還沒有商品分類。</p>',
    },
    categoryList: {
      viewAll: '查看全部',
    },
    noResultFound: {
      title: '抱歉，找不到相關結果',
      subtitle: '請換個關鍵字試試',
    },
    noOrderMethod: {
      title: '請先選擇訂購方式',
      button: '訂購方式',
    },
    storeClosed: {
      title: '門市目前休息中',
      button: '選擇其他門市',
    },
    checkoutDisabled: {
      title: '抱歉！門市目前無法接受 App 訂單，請稍後再下單。',
      button: '選擇其他門市',
    },
  },
  signIn: {
    modalDialog: {
      confirmSignUpMobil: {
        title: '找不到這個手機號碼',
        text: '這個手機號碼還沒有帳號，請先註冊。',
        buttons: {
          confirm: '註冊',
          dismiss: '取消',
        },
      },
    },
    formField: {
      email: {
        errors: {
          required: '請輸入電子郵件',
          invalid: '電子郵件格式不正確',
        },
        label: '電子郵件',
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
      signInWithEmailToken: '使用電子郵件驗證碼登入',
      forgotPassword: '忘記密碼？',
      whatsAppTokenSend: '使用 WhatsApp 登入',
      whatsAppTokenResend: '透過 WhatsApp 重試',
      signInWithSmsToken: '使用簡訊登入',
    },
    or: '或',
    signInWithSmsTokenNote: '您也可以使用簡訊驗證碼登入。',
  },
  smsAuthentication: {
    button: {
      sendSms: '發送驗證碼',
      resendSms: '重新發送驗證碼',
    },
    verificationCodeResent: '驗證碼已發送！',
    sentSmsText: '我們已將簡訊驗證碼發送至',
    verificationText: '請輸入6位數驗證碼，完成手機驗證：',
    verificationTextSec: '',
    title: {
      legalInformation: '法律資訊',
      login: '登入',
      privacy: '隱私權政策',
      register: '註冊',
    },
    error: {
      requiredFieldsAllBlank: '請填寫標示為紅色的欄位',
    },
    legalNote: {
      termsService: '服務條款',
      and: '和',
      privacyPolicy: '隱私權政策',
      text: '在 App 建立帳號並註冊，即表示我同意{{siteName}}的',
    },
  },
  storeDetail: {
    openHours: '營業時間：',
    lastOrder: '最後點餐：',
    call: '撥打電話',
    directions: '路線',
    select: '選擇',
    bookTableButton: '立即訂位',
    browseMenuButton: '瀏覽菜單',
    deliveryService: '外送服務',
    emptyScreen: {
      title: '找不到這家門市',
    },
  },
  storeFilter: {
    title: '篩選',
    sortBy: '排序',
    clearAll: '清除',
    all: '所有{{filterName}}',
    viewItems: '套用',
    clear: '清除',
    cuisine: '料理類型',
    district: '地區',
    brand: '品牌',
    emptyScreen: {
      title: '目前沒有篩選條件',
    },
  },
  storeLocator: {
    addressCityRegion: '搜尋門市',
    bookTableButton: '立即訂位',
    nearest: '附近門市',
    online: '線上',
    openingHours: '營業時間：',
    others: '門市',
    clearFilters: '查看全部門市',
    emptyScreen: {
      html: '<p>目前沒有門市</p>',
      searchHtml: '<p>抱歉，找不到相關門市：<br />「<b>{{term}}</b>」</p><p>請換個門市名稱試試。</p>',
    },
    warehouse: {
      description: '由倉庫出貨',
      name: '線上商店',
    },
    buttons: {
      clear: '清除',
    },
    reservation: {
      bookingUrlNotFound: '訂位服務目前無法使用。',
    },
  },
  transferableCouponTokens: {
    emptyScreen: {
      button: '立即兌換',
      title: '您還沒有電子禮券',
    },
  },
  usedCoupons: {
    emptyScreen: {
      title: '尚無優惠券紀錄',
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
      title: '尚無禮券紀錄',
    },
    status: {
      usable: '可使用',
    },
  },
  userPreferDistrictSelector: {
    label: '偏好地區',
    placeholder: '請選擇',
    button: {
      submit: '更新',
    },
  },
  vouchers: {
    emptyScreen: {
      title: '您還沒有優惠券',
    },
    sortBy: {
      title: '排序',
      label: '排序：{{value}}',
      options: {
        mostRecent: '最近獲得',
        earliestExpirationDate: '最快到期',
        latestExpirationDate: '最晚到期',
      },
    },
  },
  whatsappAuthentication: {
    descriptionHtml: '',
  },
};
