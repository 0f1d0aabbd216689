export const screens3 = {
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
      title: '您目前沒有點數紀錄。',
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
        title: '送出成功',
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
      title: '抱歉，找不到您想要的商品。',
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
        title: '抱歉，找不到相關商品。',
        subtitle: '請換個關鍵字試試。',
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
        message: '您已變更語言設定，需重新啟動 App 才會生效。',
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
        placeholder: '限服務人員填寫',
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
      whatsAppTokenSend: '以 WhatsApp 驗證手機號碼',
      whatsAppTokenResend: '以 WhatsApp 重試',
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
  registerThankyou: {
    activationMessage: '您的帳號已建立。',
    thankYou: '感謝您的加入！',
    continue: '繼續',
  },
};
