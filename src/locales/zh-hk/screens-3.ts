export const screens3 = {
  owned: {
    emptyScreen: {
      title: '您暫時沒有\n已購買的商品',
      button: '立即選購',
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
          notMatch: '兩次輸入的密碼不相符',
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
      title: '您暫時沒有點數紀錄。',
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
        title: '提交成功',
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
      title: '抱歉，找不到您想要的商品。',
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
        title: '抱歉，找不到相關商品。',
        subtitle: '請嘗試其他關鍵字。',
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
        message: '您已更改語言設定，App 須重新啟動才能完成更改。',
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
          notMatch: '兩次輸入的密碼不相符',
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
          notMatch: '兩次輸入的電郵地址不相符',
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
      whatsAppTokenSend: '以 WhatsApp 驗證手機號碼',
      whatsAppTokenResend: '以 WhatsApp 重試',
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
  registerThankyou: {
    activationMessage: '您的賬戶已成功建立。',
    thankYou: '多謝您的加入！',
    continue: '繼續',
  },
};
