/**
 * Holds Hong Kong Traditional Chinese interface text as one plain object, nested by screen and
 * then by the element that shows the string; no code runs here. Names inside double braces, such
 * as {{min}} or {{count}}, are slots for runtime values, so they must survive any rewording
 * unchanged, as must the tags and href targets in HTML strings. Entries with zero, one and other
 * hold wording per count, and the dateFormat values are patterns, not prose. Each top-level key
 * here also exists in the screens object of screens.ts, often with different wording, and neither
 * object reads the other, so an edit to one leaves the other as it was.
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
      title: '暫無篩選條件',
    },
  },
  callForServiceMenu: {
    buttons: {
      selfCheckout: '結賬',
    },
  },
  checkoutOrderConfirmation: {
    shipment: {
      htmlByType: {
        default:
          "<img src='{{banner}}' /> <rounded>自取地點及時間：<br /><em>{{location}}<br />{{time}}</em></rounded>",
        delivery: '<rounded>送貨地點：<br /><em>{{location}}<br />{{time}}</em></rounded>',
        dineIn: '<rounded>堂食地點：<br /><em>{{location}}，枱號{{table}}<br />{{time}}</em></rounded>',
        fallback: '',
        locationOnly: "<img src='{{banner}}' /> <rounded>自取地點：<br /><em>{{location}}</em></rounded>",
        timeOnly: '<rounded>自取時間：<br /><em>{{time}}</em></rounded>',
        takeAway: '<rounded>外賣自取地點：<br /><em>{{location}}<br />{{time}}</em></rounded>',
        diningMode: {
          pickup: '<rounded>外賣自取地點：<br /><em>{{location}}<br />{{time}}</em></rounded>',
          dineIn: '<rounded>堂食地點：<br /><em>{{location}}</em></rounded>',
        },
      },
    },
    title: '確認訂單',
    descriptionHtml: '<h5>確認落單？</h5> <p>確認後，我們會帶您前往安全付款頁面。</p>',
    buttons: {
      dismiss: '取消',
      confirm: '確認',
    },
  },
  couponTokensGroupByCoupon: {
    emptyScreen: {
      title: '您暫時沒有優惠券',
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
        placeholder: '請告訴我們您刪除賬戶的原因',
      },
      dataDeletion: {
        errors: {
          required: '',
        },
        label: '賬戶刪除後，所有訂單及使用紀錄將會消失。基於安全及私隱考慮，這些資料無法取回。',
      },
      ordersHandling: {
        errors: {
          required: '',
        },
        label: '如您有處理中的訂單，我們仍會完成這些訂單。',
      },
    },
    description: '如要永久刪除賬戶，請逐一勾選以下事項，以示同意。',
    beforeContinueNote: '您已確認以上所有事項嗎？',
    buttons: {
      continue: '確定，立即刪除',
      cancel: '取消',
    },
  },
  deleteUserAccountComplete: {
    title: '',
    description: '您的賬戶已永久刪除。',
    buttons: {
      continue: '完成',
    },
  },
  dineInComplete: {
    title: '多謝惠顧！',
    subtitle: '此枱的點餐已結束。如需再次落單，請選擇訂購方式。',
    buttons: {
      orderMethod: '選擇訂購方式',
    },
  },
  expiredCoupons: {
    emptyScreen: {
      title: '暫無優惠券紀錄',
    },
    sectionHeader: {
      expiresAtValue: '{{value}}到期',
    },
  },
  nfcScan: {
    messages: {
      start: '請掃描枱上的 NFC 標籤，開始點餐',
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
      title: '您暫時沒有\n已購買的商品',
      button: '開始選購',
    },
    color: '顏色：{{value}}',
  },
  page: {
    emptyScreen: {
      title: '找不到此頁面',
    },
  },
  passwordChange: {
    formField: {
      currentPassword: {
        label: '現時密碼',
        placeholder: '',
        errors: {
          required: '請輸入現時密碼',
          invalid: '現時密碼不正確',
          minimum: '密碼最少須有{{min}}個字元',
        },
      },
      password: {
        label: '新密碼',
        placeholder: '',
        errors: {
          required: '請輸入新密碼',
          invalid: '新密碼不正確',
          minimum: '密碼最少須有{{min}}個字元',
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
        label: '電郵地址',
        placeholder: '',
        errors: {
          required: '請輸入電郵地址',
          invalid: '電郵地址格式不正確',
        },
      },
    },
    buttons: {
      reset: '重設密碼',
    },
    modalDialog: {
      requestSuccess: {
        title: '重設密碼電郵已發送',
        html: '<p>我們已發送電郵至 {{email}}。</p><p>請按照電郵內的指示重設密碼。</p>',
        buttons: {
          dismiss: '確定',
        },
      },
    },
  },
  pointsExpiry: {
    header: {
      ctaButton: '兌換獎賞',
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
      title: '暫無將到期的點數',
    },
  },
  pointsHistory: {
    emptyScreen: {
      title: '您暫時沒有點數紀錄',
    },
    pointUnit: '{{points}} pts',
    sectionTitle: {
      dateFormat: 'YYYY年 MMM',
    },
  },
  productCategories: {
    searchBarPlaceholder: '例如：燒排骨、漢堡包…',
  },
  productDetail: {
    descriptions: {
      productDetails: '商品描述',
      shippingAndReturns: '送貨及退貨',
      brandStory: '品牌故事',
    },
    attributes: {
      title: '商品規格',
    },
    button: {
      addonsIncomplete: '選擇附加選項',
      loading: '載入中…',
      normal: '加入購物車',
      outOfStock: '售罄',
      save: '儲存',
      select: '請選擇{{sizeOptionVariantLabel}}',
      soldOut: '售罄',
      storeClosed: '分店休息中',
      unavailable: '暫不發售',
      update: '更新',
      noAvailableQuantity: '已達數量上限',
      exceededMaxQuantity: '已達數量上限',
      mainSkuInvalid: '暫時未能供應',
    },
    modalDialog: {
      addReview: {
        title: '已提交',
        text: '多謝分享！您的評論已發佈。',
        buttons: {
          dismiss: '確定',
        },
      },
      noRating: {
        title: '尚未評分',
        text: '請先評分，再提交評論。',
        buttons: {
          dismiss: '確定',
        },
      },
    },
    sale: '特價',
    soldOut: '售罄',
    color: '顏色',
    size: '尺碼',
    sizePickerPlaceholder: '請選擇{{name}}',
    colours: '更多顏色',
    detailedSizeWithValue: '尺碼詳情：{{value}}',
    skuCode: '商品編號',
    youMayAlsoLike: '您可能也喜歡',
    seasonCode: '季度',
    sizePickerPlaceholderSoldOut: '售罄',
    notice: {
      title: '溫馨提示',
      content: '<ul><li>各商品的會員折扣僅供參考，結賬時或會調整。</li></ul>',
    },
    emptyScreen: {
      title: '抱歉，找不到您想要的商品',
    },
    reviews: {
      title: '評論',
      first: '率先留下評論吧',
      rateItem: '為此商品評分',
      write: '寫下您的評論…',
      writeReview: '撰寫評論',
      loginToWriteReview: '<u>登入</u>後即可撰寫評論',
      loginTo: '登入後即可',
      button: {
        send: '提交',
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
          incomplete: '最少數量：{{count}}',
          incompleteError: '最少數量：{{count}}',
          fulfilled: '最少數量：{{count}}',
        },
      },
      remarks: {
        minCharacters: {
          zero: '無須填寫留言',
          one: '請填寫留言',
          other: '最少須輸入{{count}}個字元',
        },
        maxCharacters: '最多可輸入{{num}}個字元。',
        maxNoOfLines: '最多可輸入{{num}}行。',
        maxNonEnglishCharacters: '最多可輸入{{num}}個中文字。',
        notes:
          '<ul><li>最多{{maxNonEnglishCharacters}}個中文字或{{maxCharacters}}個英文字母。</li><li>中英混合時，合共最多{{maxCharacters}}個字元：每個中文字計作{{nonEnglishCharacterLength}}個字元，每個英文字母計作{{englishCharacterLength}}個字元。</li><li>按 Enter 鍵可換行，最多{{maxNoOfLines}}行。</li></ul>',
        placeholder: '（請寫下祝福語）',
      },
    },
    sellLoyaltyPoints: {
      sellLoyaltyPointsOnlySellPricePlaceholder: '（只限點數兌換）',
    },
    sizeOptions: {
      soldOut: '售罄',
      userTotalLoyaltyPointsHtml: '<p>您可用的點數：<points><b>{{points}}</b></points></p>',
    },
  },
  productFilter: {
    title: '篩選',
    categories: '分類',
    colorMasters: '顏色',
    sizeOptions: '尺碼',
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
    soldOut: '售罄',
    price: {
      nonMember: '非會員價',
      member: '會員價',
      up: '起',
    },
    updating: {
      emptyScreen: {
        title: '商品目錄更新中\n請稍後再來',
      },
    },
    noResults: {
      emptyScreen: {
        title: '抱歉，找不到相關商品',
        subtitle: '請嘗試其他關鍵字',
        button: '修改搜尋條件',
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
      changeAvatar: '更換頭像',
      cancel: '取消',
      takePhoto: '拍照',
      chooseFromLibrary: '從相簿選擇',
      cameraPermission: '未能使用裝置的相機。請前往「設定 > 私隱 > 相機」，允許 App 使用相機。',
      photoAlbumPermission: '未能開啟裝置的相簿。請前往「設定 > 私隱 > 相片」，允許 App 取用相片。',
    },
    button: {
      edit: '編輯',
      signOut: '登出',
      deleteAccount: '刪除賬戶',
    },
    footnote: {
      text: '如需更改會員資料，請致電客戶服務熱線。',
    },
    modalDialog: {
      deleteAccount: {
        title: '刪除賬戶？',
        text: '刪除後，您的所有訂單及紀錄將會消失，\n並且無法取回。',
        buttons: {
          confirm: '確定刪除',
          dismiss: '取消',
        },
      },
      disconnectSocialLoginDisallowed: {
        title: '未能解除連結',
        text: '請先設定電郵地址及密碼，或連結另一個社交平台賬戶，再解除連結。',
        buttons: {
          dismiss: '確定',
        },
      },
    },
    profileHeader: {
      email: {
        label: '電郵地址',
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
      referral: '推薦獎賞',
      social: '連結賬戶',
    },
    socialLoginItem: {
      facebook: 'Facebook',
      twitter: 'Twitter',
      apple: 'Apple',
    },
    navItem: {
      manageAddresses: '管理地址',
      passwordChange: '更改密碼',
      passwordNew: '設定密碼',
      referral: '輸入推薦碼',
      userPreferDistrict: {
        label: '首選地區',
      },
      availableLocales: {
        label: '首選語言',
      },
    },
    addressItem: {
      type: {
        delivery: '送貨',
        billing: '賬單',
      },
    },
  },
  profileEdit: {
    avatar: {
      changeAvatar: '更換頭像',
      modalDialog: {
        changeAvatar: {
          title: '更換頭像',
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
        message: '您已更改語言。App 需要重新啟動，新的語言才會生效。',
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
        label: '顯示名稱',
        placeholder: '',
        errors: {
          required: '必須填寫',
        },
      },
      metaBranchCode: {
        label: '分店',
        placeholder: '只供職員填寫',
      },
      metaUserPreferDistrict: {
        label: '首選地區',
        placeholder: '請選擇',
        errors: {
          required: '請選擇首選地區',
        },
      },
      password: {
        label: '密碼',
        placeholder: '',
        errors: {
          required: '請輸入密碼',
          invalid: '密碼不正確',
          minimum: '密碼最少須有{{min}}個字元',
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
        label: '電郵地址',
        placeholder: '',
        errors: {
          required: '請輸入電郵地址',
          invalid: '電郵地址格式不正確',
        },
      },
      emailConfirmation: {
        label: '確認電郵地址',
        placeholder: '',
        errors: {
          notMatch: '兩次輸入的電郵地址不一致',
          required: '請再次輸入電郵地址',
        },
      },
      emailToken: {
        label: '電郵驗證碼',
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
        label: '首選語言',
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
      firstName: '只限英文',
      lastName: '只限英文',
    },
    phoneChange: {
      title: '更改手機號碼',
      message: '我們將發送確認短訊至以下號碼\n{{phone}}',
      cancel: '取消',
      okay: '確定',
    },
    personalInformation: '個人資料',
    contactDetails: '聯絡資料',
    sendSmsToken: '發送短訊驗證碼',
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
      success: '兌換碼已提交',
    },
  },
  referral: {
    shareCode: {
      title: '推薦好友，賺取獎賞！',
      description: '與好友分享您的推薦碼。\n好友每月累積消費達標，您即可獲得獎賞。',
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
        one: '上月',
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
      title: '推薦好友，賺取獎賞！',
      description: '在 App 註冊後，即可與好友分享您的推薦碼，一起賺取獎賞。',
      button: '註冊',
    },
  },
  register: {
    formField: {
      metaCustomerRankCode: {
        label: '會籍類別',
        placeholder: '',
        errors: {
          required: '請選擇會籍類別',
        },
      },
      metaStaffStoreCode: {
        label: '職員分店編號',
        placeholder: '只供職員填寫',
        errors: {
          required: '請輸入職員分店編號',
        },
      },
      metaBranchCode: {
        label: '分店',
        placeholder: '只供職員填寫',
        errors: {
          required: '請選擇分店',
        },
      },
      metaUserPreferDistrict: {
        label: '首選地區',
        placeholder: '請選擇',
        errors: {
          required: '請選擇首選地區',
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
          '<p>如您願意透過郵寄、短訊、電郵或電話收取我們的推廣資訊，請在方格內加上「√」號。根據香港《個人資料（私隱）條例》，未經您同意，我們不會使用您的個人資料作直接促銷。您可隨時以書面通知我們更改選擇，費用全免。</p>',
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
          minimum: '密碼最少須有{{min}}個字元',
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
        label: '電郵地址',
        placeholder: '',
        errors: {
          required: '請輸入電郵地址',
          invalid: '電郵地址格式不正確',
        },
      },
      emailToken: {
        label: '電郵驗證碼',
        placeholder: '',
        errors: {
          required: '請輸入驗證碼',
          invalid: '驗證碼不正確',
        },
      },
      emailConfirmation: {
        label: '確認電郵地址',
        placeholder: '',
        errors: {
          notMatch: '兩次輸入的電郵地址不一致',
          required: '請再次輸入電郵地址',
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
        label: '首選語言',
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
      requiredField: '必須填寫此欄',
      required: '必須填寫',
      englishOnly: '只限英文',
      notMatch: '{{fieldName}}不相符',
    },
    help: {
      resendSms: '重新發送短訊',
    },
    sex: {
      title: '性別',
    },
    footerButton: {
      title: '提交',
    },
    legalNote: {
      text: '在 App 開立賬戶及註冊，即表示我同意{{siteName}}的',
      termsService: '服務條款',
      and: '及',
      privacyPolicy: '私隱政策',
    },
    terms:
      '<p>註冊即表示您同意我們的<a href="terms-and-conditions">服務條款</a>及<a href="privacy-policy"><u>私隱政策</u></a></p>',
    policy:
      '<p>如您願意透過郵寄、短訊、電郵或電話收取 Lanvoy 的推廣資訊，請在方格內加上「√」號。根據香港《個人資料（私隱）條例》，未經您同意，我們不會使用您的個人資料作直接促銷。您可隨時以書面通知我們更改選擇，費用全免。</p>',
    sentSmsText: '我們已將短訊驗證碼發送至',
    verificationText: '為完成手機驗證，',
    verificationTextSec: '請輸入6位數字驗證碼：',
    button: {
      smsTokenSend: '改以短訊驗證手機號碼',
      smsTokenResend: '重新發送驗證碼',
      whatsAppTokenSend: '使用 WhatsApp 驗證手機號碼',
      whatsAppTokenResend: '透過 WhatsApp 重試',
    },
  },
  registerThankyou: {
    activationMessage: '您的賬戶已成功建立。',
    thankYou: '多謝您的加入！',
    continue: '繼續',
  },
  reservations: {
    emptyScreen: {
      title: '您暫時沒有訂座紀錄',
      button: '立即訂座',
    },
    item: {
      bookingAdultPax: '{{count}}位成人',
      bookingChildrenPax: '{{count}}位小童',
      state: {
        pending: '待入座',
        fulfilled: '已入座',
        canceled: '已取消',
        expired: '已過期',
      },
    },
    sectionHeader: {
      dateFormat: 'YYYY年 M月',
      thisWeek: '本星期',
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
        title: '退回分店：',
      },
    },
    returnPackageStatus: {
      submitted: '已提交申請',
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
      size: '尺碼：{{value}}',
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
        error: '請選擇退貨原因，才能提交退貨申請。',
        default: '請選擇',
      },
      returnProduct: {
        title: '退回此商品',
        no: '否',
        yes: '是',
      },
      remarks: {
        title: '備註',
      },
    },
    header: {
      description: '請選擇要退回的商品。\n此訂單的退貨申請截止日期為',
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
      html: '<p>抱歉，找不到相關結果：<br />「<b>{{term}}</b>」</p><p>請嘗試其他關鍵字。</p>',
    },
    categoryEmptyScreen: {
      html: '<p>抱歉，暫時未有商品分類。</p>',
    },
    categoryList: {
      viewAll: '查看全部',
    },
    noResultFound: {
      title: '抱歉，找不到相關結果',
      subtitle: '請嘗試其他關鍵字',
    },
    noOrderMethod: {
      title: '請先選擇訂購方式',
      button: '訂購方式',
    },
    storeClosed: {
      title: '分店現正休息',
      button: '選擇其他分店',
    },
    checkoutDisabled: {
      title: '抱歉！分店暫時未能接受 App 訂單，請稍後再落單。',
      button: '選擇其他分店',
    },
  },
  signIn: {
    modalDialog: {
      confirmSignUpMobil: {
        title: '找不到此手機號碼',
        text: '此手機號碼尚未登記賬戶，請先註冊。',
        buttons: {
          confirm: '註冊',
          dismiss: '取消',
        },
      },
    },
    formField: {
      email: {
        errors: {
          required: '請輸入電郵地址',
          invalid: '電郵地址格式不正確',
        },
        label: '電郵地址',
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
      signInWithEmailToken: '使用電郵驗證碼登入',
      forgotPassword: '忘記密碼？',
      whatsAppTokenSend: '使用 WhatsApp 登入',
      whatsAppTokenResend: '透過 WhatsApp 重試',
      signInWithSmsToken: '使用短訊登入',
    },
    or: '或',
    signInWithSmsTokenNote: '您亦可使用短訊驗證碼登入。',
  },
  smsAuthentication: {
    button: {
      sendSms: '發送驗證碼',
      resendSms: '重新發送驗證碼',
    },
    verificationCodeResent: '驗證碼已發送！',
    sentSmsText: '我們已將短訊驗證碼發送至',
    verificationText: '請輸入6位數字驗證碼，完成手機驗證：',
    verificationTextSec: '',
    title: {
      legalInformation: '法律資訊',
      login: '登入',
      privacy: '私隱政策',
      register: '註冊',
    },
    error: {
      requiredFieldsAllBlank: '請填寫以紅色標示的欄位',
    },
    legalNote: {
      termsService: '服務條款',
      and: '及',
      privacyPolicy: '私隱政策',
      text: '在 App 開立賬戶及註冊，即表示我同意{{siteName}}的',
    },
  },
  storeDetail: {
    openHours: '營業時間：',
    lastOrder: '最後落單：',
    call: '致電',
    directions: '路線',
    select: '選擇',
    bookTableButton: '立即訂座',
    browseMenuButton: '瀏覽餐牌',
    deliveryService: '外送服務',
    emptyScreen: {
      title: '找不到此分店',
    },
  },
  storeFilter: {
    title: '篩選',
    sortBy: '排序',
    clearAll: '清除',
    all: '所有{{filterName}}',
    viewItems: '套用',
    clear: '清除',
    cuisine: '菜式',
    district: '地區',
    brand: '品牌',
    emptyScreen: {
      title: '暫無篩選條件',
    },
  },
  storeLocator: {
    addressCityRegion: '搜尋分店',
    bookTableButton: '立即訂座',
    nearest: '附近分店',
    online: '網上',
    openingHours: '營業時間：',
    others: '分店',
    clearFilters: '查看全部分店',
    emptyScreen: {
      html: '<p>暫無分店</p>',
      searchHtml: '<p>抱歉，找不到相關分店：<br />「<b>{{term}}</b>」</p><p>請嘗試其他分店名稱。</p>',
    },
    warehouse: {
      description: '由倉庫發貨',
      name: '網上商店',
    },
    buttons: {
      clear: '清除',
    },
    reservation: {
      bookingUrlNotFound: '訂座服務暫時未能使用。',
    },
  },
  transferableCouponTokens: {
    emptyScreen: {
      button: '立即兌換',
      title: '您暫時沒有電子禮券',
    },
  },
  usedCoupons: {
    emptyScreen: {
      title: '暫無優惠券紀錄',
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
      title: '暫無禮券紀錄',
    },
    status: {
      usable: '可使用',
    },
  },
  userPreferDistrictSelector: {
    label: '首選地區',
    placeholder: '請選擇',
    button: {
      submit: '更新',
    },
  },
  vouchers: {
    emptyScreen: {
      title: '您暫時沒有優惠券',
    },
    sortBy: {
      title: '排序',
      label: '排序：{{value}}',
      options: {
        mostRecent: '最近獲得',
        earliestExpirationDate: '最快到期',
        latestExpirationDate: '最遲到期',
      },
    },
  },
  whatsappAuthentication: {
    descriptionHtml: '',
  },
};
