export const screens3 = {
  owned: {
    emptyScreen: {
      title: "YOU DON'T HAVE ANY\nPURCHASED ITEMS YET",
      button: 'Start Shopping',
    },
    color: 'Colour: {{value}}',
  },
  page: {
    emptyScreen: {
      title: 'Page not found',
    },
  },
  passwordChange: {
    formField: {
      currentPassword: {
        label: 'Current Password',
        placeholder: '',
        errors: {
          required: 'Current Password is required',
          invalid: 'Current Password is invalid',
          minimum: 'Password must be at least {{min}} characters in length',
        },
      },
      password: {
        label: 'New Password',
        placeholder: '',
        errors: {
          required: 'Password is required',
          invalid: 'Password is invalid',
          minimum: 'Password must be at least {{min}} characters in length',
        },
      },
      passwordConfirmation: {
        label: 'Confirm New Password',
        placeholder: '',
        errors: {
          notMatch: 'Passwords do not match',
          required: 'Confirm your password',
        },
      },
    },
  },
  passwordForgot: {
    formField: {
      email: {
        label: 'Email',
        placeholder: '',
        errors: {
          required: 'Email is required',
          invalid: 'Email is invalid',
        },
      },
    },
    buttons: {
      reset: 'Reset Password',
    },
    modalDialog: {
      requestSuccess: {
        title: 'Password Reset Email Sent',
        html: '<p>An email has been sent to your email address, {{email}}.</p><p>Please follow the instructions in the email to reset your password.</p>',
        buttons: {
          dismiss: 'OK',
        },
      },
    },
  },
  pointsExpiry: {
    header: {
      ctaButton: 'Redeem Rewards',
      pointsExpiryNote: '{{points}} pts will expire on {{expiryDate}}',
      totalPoints: {
        label: 'Total Points',
        value: '{{points}} pts',
      },
    },
    sectionTitle: {
      dateFormat: 'MMMM YYYY',
      noExpireDate: 'Others',
    },
    item: {
      label: 'Points Expiring',
      labelNoExpiryDate: 'Remaining points',
      pointUnit: '{{points}} pts',
      labelExpired: 'Points Expired',
      store: '{{store}}',
    },
    emptyScreen: {
      title: 'No Points Expiry',
    },
  },
  pointsHistory: {
    emptyScreen: {
      title: "You don't have any points history.",
    },
    pointUnit: '{{points}} pts',
    sectionTitle: {
      dateFormat: 'MMMM YYYY',
    },
  },
  productCategories: {
    searchBarPlaceholder: 'E.g. Ribs, Burgers...',
  },
  productDetail: {
    descriptions: {
      productDetails: 'Description',
      shippingAndReturns: 'DELIVERY & RETURNS',
      brandStory: 'BRAND STORY',
    },
    attributes: {
      title: 'Specifications',
    },
    button: {
      addonsIncomplete: 'Select Addons',
      loading: 'Loading....',
      normal: 'Add to Cart',
      outOfStock: 'Sold Out',
      save: 'Save',
      select: 'Select {{sizeOptionVariantLabel}}',
      soldOut: 'Sold Out',
      storeClosed: 'Store Closed',
      unavailable: 'Not for sale',
      update: 'Update',
      noAvailableQuantity: 'Max. Quantity Reached',
      exceededMaxQuantity: 'Max. Quantity Reached',
      mainSkuInvalid: 'Unavailable At The Moment',
    },
    modalDialog: {
      addReview: {
        title: 'Success',
        text: 'Congrats! Your review was added.',
        buttons: {
          dismiss: 'Ok',
        },
      },
      noRating: {
        title: 'No Rating',
        text: 'Please provide a rating to submit your review.',
        buttons: {
          dismiss: 'Ok',
        },
      },
    },
    sale: 'Sale',
    soldOut: 'Sold Out',
    color: 'Colour',
    size: 'Size',
    sizePickerPlaceholder: 'Select {{name}}',
    colours: '+ COLOURS',
    detailedSizeWithValue: 'Size detail: {{value}}',
    skuCode: 'SKU',
    youMayAlsoLike: 'You may also like',
    seasonCode: 'Season',
    sizePickerPlaceholderSoldOut: 'Sold Out',
    notice: {
      title: 'Notice',
      content:
        '<ul><li>The membership discount rate per item is for reference only, it may be adjusted on checkout.</li></ul>',
    },
    emptyScreen: {
      title: "WE'RE SORRY. THE ITEM YOU'RE LOOKING FOR CANNOT BE FOUND.",
    },
    reviews: {
      title: 'Reviews',
      first: 'Be the first to comment',
      rateItem: 'Rate this item',
      write: 'Write a comment...',
      writeReview: 'Write a Review',
      loginToWriteReview: '<u>Sign In</u> to write a review',
      loginTo: 'Sign In to',
      button: {
        send: 'send',
      },
      viewMore: 'View More',
    },
    addons: {
      title: 'Addons',
      loading: 'Loading....',
      unavailable: 'Unavailable',
      header: {
        requiredLabel: {
          incomplete: '{{count}} Required',
          incompleteError: '{{count}} Required',
          fulfilled: '{{count}} Required',
          optional: 'Optional',
        },
      },
      item: {
        requiredLabel: {
          incomplete: 'Min. Quantity: {{count}}',
          incompleteError: 'Min. Quantity: {{count}}',
          fulfilled: 'Min. Quantity: {{count}}',
        },
      },
      remarks: {
        minCharacters: {
          zero: 'Message not required',
          one: 'Message required',
          other: '{{count}} characters minimum required',
        },
        maxCharacters: '{{num}} characters max allowed.',
        maxNoOfLines: '{{num}} lines max allowed.',
        maxNonEnglishCharacters: '{{num}} Chinese characters max allowed.',
        notes:
          '<ul><li>Up to {{maxNonEnglishCharacters}} Chinese words or {{maxCharacters}} English letters.</li><li>If you mix both, up to {{maxCharacters}} characters in total: a Chinese character counts as {{nonEnglishCharacterLength}}, an English character as {{englishCharacterLength}}.</li><li>Press Enter for a new line, up to {{maxNoOfLines}} lines.</li></ul>',
        placeholder: '(Please write greeting message)',
      },
    },
    sellLoyaltyPoints: {
      sellLoyaltyPointsOnlySellPricePlaceholder: '(Points Only)',
    },
    sizeOptions: {
      soldOut: 'Sold Out',
      userTotalLoyaltyPointsHtml: '<p>You have <points><b>{{points}}</b></points> Points available</p>',
    },
  },
  productFilter: {
    title: 'FILTER BY',
    categories: 'Categories',
    colorMasters: 'Colours',
    sizeOptions: 'Sizes',
    brands: 'Brands',
    sortBy: 'Sort by',
    clearAll: 'CLEAR ALL',
    all: 'All {{filterName}}',
    viewItems: 'VIEW ITEMS',
    clear: 'CLEAR',
  },
  products: {
    orderMethodEmptyScreen: {
      title: 'Please choose an order method to continue',
      button: 'Choose Method',
    },
    header: {
      totalCount: 'Showing: {{count}} items',
    },
    soldOut: 'Sold Out',
    price: {
      nonMember: 'Non-member',
      member: 'Member',
      up: 'up',
    },
    updating: {
      emptyScreen: {
        title: 'Updating Catalogue\nPlease Come Back Soon',
      },
    },
    noResults: {
      emptyScreen: {
        title: 'Sorry, no result found.',
        subtitle: 'Please try another search term.',
        button: 'Refine Search',
      },
    },
    toolbar: {
      results: {
        one: '{{format}} Results',
        other: '{{format}} Results',
        zero: 'No Results',
      },
    },
  },
  profile: {
    avatar: {
      changeAvatar: 'Change Avatar',
      cancel: 'Cancel',
      takePhoto: 'Take Photo',
      chooseFromLibrary: 'Choose from Library',
      cameraPermission:
        "Unable to access device camera.  Please navigate to device's [Settings => Privacy => Camera] to grant camera access permission.",
      photoAlbumPermission:
        "Unable to access device photo album.  Please navigate to device's [Settings => Privacy => Photos] to grant photo album access permission.",
    },
    button: {
      edit: 'Edit',
      signOut: 'Sign Out',
      deleteAccount: 'Delete Account',
    },
    footnote: {
      text: 'To modify your membership details, please contact our Customer Service Hotline.',
    },
    modalDialog: {
      deleteAccount: {
        title: 'Delete Account?',
        text: 'Are you sure you want to delete your account?\nThis will permanently erase your account.',
        buttons: {
          confirm: 'Yes, Delete It!',
          dismiss: 'Cancel',
        },
      },
      disconnectSocialLoginDisallowed: {
        title: 'Disconnect is not allowed',
        text: 'You need to set the email and password, or connect to another social login before you disconnect.',
        buttons: {
          dismiss: 'OK',
        },
      },
    },
    profileHeader: {
      email: {
        label: 'Email',
      },
      phone: {
        label: 'Mobile Number',
      },
      dateOfBirth: {
        dateFormat: 'M/YYYY',
        label: 'Date of Birth',
      },
      district: {
        label: 'District',
      },
      gender: {
        label: 'Gender',
      },
      salutation: {
        label: 'Salutation',
        values: {
          mr: 'Mr',
          mrs: 'Mrs',
          ms: 'Ms',
          miss: 'Miss',
          null: '---',
          unspecified: '---',
        },
      },
      language: {
        label: 'Language',
      },
    },
    sectionTitle: {
      addresses: 'Addresses',
      language: 'Language',
      password: 'Password',
      referral: 'Referral Rewards',
      social: 'Linked Accounts',
    },
    socialLoginItem: {
      facebook: 'Facebook',
      twitter: 'Twitter',
      apple: 'Apple',
    },
    navItem: {
      manageAddresses: 'Manage Addresses',
      passwordChange: 'Change Password',
      passwordNew: 'Add Password',
      referral: 'Enter Referral Code',
      userPreferDistrict: {
        label: 'District Preference',
      },
      availableLocales: {
        label: 'Language Preference',
      },
    },
    addressItem: {
      type: {
        delivery: 'Delivery',
        billing: 'Billing',
      },
    },
  },
  profileEdit: {
    avatar: {
      changeAvatar: 'Change Avatar',
      modalDialog: {
        changeAvatar: {
          title: 'Change Avatar',
          text: '',
          buttons: {
            camera: 'Take Photo',
            photoLibrary: 'Choose from Library',
            cancel: 'Cancel',
          },
        },
      },
    },
    locale: {
      changeAlert: {
        title: 'Restart',
        message: 'You just changed your language preference. The App must restart to complete the change.',
        cancel: 'Cancel',
        quit: 'Restart Now',
      },
    },
    formField: {
      gender: {
        label: 'Gender',
        placeholder: 'Please Select',
        errors: {
          required: 'Gender is required',
        },
        options: {
          female: 'Female',
          male: 'Male',
          unspecified: 'Prefer not to say',
        },
      },
      salutation: {
        label: 'Salutation',
        placeholder: 'Please Select',
        errors: {
          required: 'Salutation is required',
        },
        options: {
          mr: 'Mr',
          mrs: 'Mrs',
          ms: 'Ms',
          miss: 'Miss',
          unspecified: 'Prefer not to say',
        },
      },
      firstName: {
        label: 'First Name',
        placeholder: '',
        errors: {
          required: 'First name is required',
        },
      },
      lastName: {
        label: 'Last Name',
        placeholder: '',
        errors: {
          required: 'Last name is required',
        },
      },
      screenName: {
        label: 'Display Name',
        placeholder: '',
        errors: {
          required: 'Required',
        },
      },
      metaBranchCode: {
        label: 'Branch',
        placeholder: 'Official Use Only',
      },
      metaUserPreferDistrict: {
        label: 'Preferred District',
        placeholder: 'Please Select',
        errors: {
          required: 'Preferred District is required',
        },
      },
      password: {
        label: 'Password',
        placeholder: '',
        errors: {
          required: 'Password is required',
          invalid: 'Password is invalid',
          minimum: 'Password must be at least {{min}} characters in length',
        },
      },
      passwordConfirmation: {
        label: 'Confirm Password',
        placeholder: '',
        errors: {
          notMatch: 'Passwords do not match',
          required: 'Confirm your password',
        },
      },
      phone: {
        label: 'Mobile Number',
        placeholder: '',
        errors: {
          required: 'Mobile Number is required',
          invalid: 'Invalid phone number',
        },
      },
      email: {
        label: 'Email',
        placeholder: '',
        errors: {
          required: 'Email is required',
          invalid: 'Email is invalid',
        },
      },
      emailConfirmation: {
        label: 'Confirm Email',
        placeholder: '',
        errors: {
          notMatch: 'Emails do not match',
          required: 'Confirm your Email',
        },
      },
      emailToken: {
        label: 'Email Validation Code',
        placeholder: '',
        errors: {
          required: 'Validation Code is required',
          invalid: 'Invalid Validation Code',
        },
      },
      dateOfBirth: {
        label: 'Date of Birth',
        placeholder: '',
        errors: {
          invalid: 'Invalid date',
          required: 'Date of Birth is required',
        },
      },
      locale: {
        label: 'Preferred Language',
        placeholder: 'Please Select',
        options: {
          'en-HK': 'English',
          'zh-CN': '简体中文',
          'zh-HK': '繁體中文',
          'zh-TW': '繁體中文',
        },
      },
      validationButton: {
        label: 'Get Validation Code',
      },
      token: {
        label: 'Mobile Validation Code',
        placeholder: '',
        errors: {
          required: 'Validation Code is required',
          invalid: 'Invalid Validation Code',
        },
      },
    },
    formFieldPlaceholder: {
      firstName: 'English only',
      lastName: 'English only',
    },
    phoneChange: {
      title: 'Change Mobile Number',
      message: 'An sms confirmation message will be sent to number\n{{phone}}',
      cancel: 'Cancel',
      okay: 'OK',
    },
    personalInformation: 'Personal Information',
    contactDetails: 'Contact Details',
    sendSmsToken: 'Send SMS Code',
    resendCode: 'Wait {{seconds}}s to resend',
    footerButton: {
      title: 'Update',
    },
    button: {
      smsTokenSend: 'Send Verification Code',
      smsTokenResend: 'Resend code',
      whatsAppTokenSend: 'Verify Mobile Number Via WhatsApp',
      whatsAppTokenResend: 'Retry Via WhatsApp',
    },
  },
  referral: {
    shareCode: {
      title: 'Refer your friends & earn rewards!',
      description:
        'Share your referral code with friends. \nEarn rewards when their monthly spending reaches the target.',
      copyMessage: 'Copy Referral Code',
      copySuccessMessage: 'Referral Code Copied!',
      shareButton: 'Share My Referral Code',
      shareMessage: 'Hi, sign up as a Lanvoy member with my referral code {{code}}!',
      shareSubject: 'Sign up as a Lanvoy member!',
    },
    spendings: {
      title: 'Your Monthly Referee \nAccumulated Spending',
      itemDateFormat: 'MMMM YYYY',
      itemTitle: {
        zero: 'This Month',
        one: 'Previous Month',
        other: '{{date}}',
      },
      itemDescription: {
        zero: 'As of {{date}}',
        one: 'Total Spending',
        other: 'Total Spending',
      },
    },
    totalCount: {
      title: 'Your Referral Records',
      totalAffiliatedUserCount: 'Total Referred',
      totalPurchasedAffiliatedUserCount: 'Completed Referrals',
    },
    guest: {
      title: 'Refer your friends & earn rewards!',
      description:
        'Sign up to our mobile app, share your referral code with friends and earn rewards together.',
      button: 'Sign Up',
    },
  },
  registerThankyou: {
    activationMessage: 'Your account has been created.',
    thankYou: 'Thank you for joining us!',
    continue: 'Continue',
  },
};
