/**
 * Supplies English (en-HK) interface text as one nested constant, grouped by screen and then by
 * element; it holds only strings and runs no logic. Names in double braces are slots to be filled
 * with values at display time, so a translation must keep them spelled exactly: with points 50,
 * '{{points}} pts' reads "50 pts". Groups keyed zero, one and other hold variants chosen by a
 * count, so a return quantity of 2 takes other and reads "Quantity: 2 Pieces". Some values are not
 * plain wording: dateFormat entries such as 'MMMM YYYY' are format patterns, and html entries
 * carry markup whose tags must stay balanced.
 */
export const screens3 = {
  articleFilter: {
    title: 'FILTER BY',
    categories: 'categories',
    sortBy: 'Sort by',
    clearAll: 'CLEAR',
    all: 'All {{filterName}}',
    viewItems: 'VIEW ARTICLES',
    clear: 'CLEAR',
    tags: 'tags',
    emptyScreen: {
      title: 'No filters available',
    },
  },
  callForServiceMenu: {
    buttons: {
      selfCheckout: 'Checkout',
    },
  },
  checkoutOrderConfirmation: {
    shipment: {
      htmlByType: {
        default:
          "<img src='{{banner}}' /> <rounded>Pick-up Location & Time:<br /><em>{{location}}<br />{{time}}</em></rounded>",
        delivery: '<rounded>Delivery Location:<br /><em>{{location}}<br />{{time}}</em></rounded>',
        dineIn:
          '<rounded>Dine-In Location:<br /><em>{{location}}, Table {{table}}<br />{{time}}</em></rounded>',
        fallback: '',
        locationOnly:
          "<img src='{{banner}}' /> <rounded>Pick-up Location:<br /><em>{{location}}</em></rounded>",
        timeOnly: '<rounded>Pick-up Time:<br /><em>{{time}}</em></rounded>',
        takeAway: '<rounded>Take Away Location:<br /><em>{{location}}<br />{{time}}</em></rounded>',
        diningMode: {
          pickup: '<rounded>Take Away Location:<br /><em>{{location}}<br />{{time}}</em></rounded>',
          dineIn: '<rounded>Dine-In Location:<br /><em>{{location}}</em></rounded>',
        },
      },
    },
    title: 'Confirm Order',
    descriptionHtml:
      '<h5>Place Order?</h5> <p>Are you sure to place the order? You will be redirected to our secure payment.</p>',
    buttons: {
      dismiss: 'Cancel',
      confirm: 'Confirm',
    },
  },
  couponTokensGroupByCoupon: {
    emptyScreen: {
      title: 'You don’t have any coupons yet.',
      button: 'Redeem Now',
    },
  },
  deleteUserAccount: {
    formField: {
      reason: {
        errors: {
          required: 'Reason is required',
        },
        label: 'Reason',
        placeholder: 'Your reason for deleting your account',
      },
      dataDeletion: {
        errors: {
          required: '',
        },
        label:
          'Once deleted, all orders and user history will be lost. You cannot retrieve this data again based on security and privacy concerns.',
      },
      ordersHandling: {
        errors: {
          required: '',
        },
        label: 'If you have any orders in processing, those orders shall be fulfilled.',
      },
    },
    description:
      'To permanently delete your account, please agree to the following conditions by checking each box.',
    beforeContinueNote: 'Did you check everything?',
    buttons: {
      continue: 'Yes, Delete Now',
      cancel: 'Cancel',
    },
  },
  deleteUserAccountComplete: {
    title: 'We are sorry to see you go :(',
    description: 'Your account has been permanently deleted.',
    buttons: {
      continue: 'Done',
    },
  },
  dineInComplete: {
    title: 'Thank you for dining with us!',
    subtitle: 'Your table has been closed. To order again, please choose an order method.',
    buttons: {
      orderMethod: 'Choose Order Method',
    },
  },
  expiredCoupons: {
    emptyScreen: {
      title: 'No Coupon records yet',
    },
    sectionHeader: {
      expiresAtValue: 'Expired in {{value}}',
    },
  },
  nfcScan: {
    messages: {
      start: 'Please scan the NFC tag on the table to start ordering',
      success: 'Success',
    },
    androidNfcScanBottomSheet: {
      title: 'Ready to Scan',
      button: {
        cancel: 'Cancel',
      },
    },
  },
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
  redeemCouponByCode: {
    title: 'Redemption Code',
    footerView: {
      title: 'Apply',
    },
    fields: {
      code: {
        placeholder: 'Enter redemption code',
      },
    },
    errors: {
      code: {
        notFound: 'Redemption code is not valid',
      },
    },
    toast: {
      success: 'Redemption Code successfully submitted',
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
  register: {
    formField: {
      metaCustomerRankCode: {
        label: 'Membership Type',
        placeholder: '',
        errors: {
          required: 'Membership Type is required',
        },
      },
      metaStaffStoreCode: {
        label: 'Staff Store Code',
        placeholder: 'Official Use Only',
        errors: {
          required: 'Staff Store Code is required',
        },
      },
      metaBranchCode: {
        label: 'Branch',
        placeholder: 'Official Use Only',
        errors: {
          required: 'Branch is required',
        },
      },
      metaUserPreferDistrict: {
        label: 'Preferred District',
        placeholder: 'Please Select',
        errors: {
          required: 'Preferred District is required',
        },
      },
      metaUserAgreementTerms: {
        htmlLabel:
          '<p>I have read and agree to the <a href="terms-and-conditions">terms and conditions</a>.</p>',
        placeholder: '',
        errors: {
          required: 'This field is required',
        },
      },
      metaUserAgreementPics: {
        htmlLabel:
          '<p>Please tick ("√") the box if you wish to receive our promotional materials by direct mailing, SMS, e-mail or phone. Under the Personal Data (Privacy) Ordinance of Hong Kong, we will not use your personal data for direct marketing without your consent. You may change your choice at any time, free of charge, by writing to us.</p>',
        placeholder: '',
        errors: {
          required: 'This field is required',
        },
      },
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
      emailToken: {
        label: 'Email Validation Code',
        placeholder: '',
        errors: {
          required: 'Validation Code is required',
          invalid: 'Invalid Validation Code',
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
      affiliatedUserMembershipCode: {
        label: 'Referral Code',
        placeholder: '',
        errors: {
          required: 'Referral Code is required',
          invalid: 'Invalid Referral Code',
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
    errors: {
      requiredField: 'This field is required',
      required: 'Required',
      englishOnly: 'English only',
      notMatch: '{{fieldName}} does not match',
    },
    help: {
      resendSms: 'Resend SMS',
    },
    sex: {
      title: 'Gender',
    },
    footerButton: {
      title: 'SUBMIT',
    },
    legalNote: {
      text: "By creating an account and signing up on the app, I agree to {{siteName}}'s",
      termsService: 'Terms of Service',
      and: 'and',
      privacyPolicy: 'Privacy Policy',
    },
    terms:
      '<p>By signing up, you agree to our <a href="terms-and-conditions">Terms & Conditions</a> and <a href="privacy-policy"><u>Privacy Policy</u></a></p>',
    policy:
      '<p>Please tick ("√") the box if you wish to receive promotional materials from Lanvoy by direct mailing, SMS, e-mail or phone. Under the Personal Data (Privacy) Ordinance of Hong Kong, we will not use your personal data for direct marketing without your consent. You may change your choice at any time, free of charge, by writing to us.</p>',
    sentSmsText: 'We have sent you an SMS verification code to',
    verificationText: 'To complete your mobile verification, ',
    verificationTextSec: 'please enter the 6-digit activation code:',
    button: {
      smsTokenSend: 'Alternatively Verify Mobile Number Via SMS',
      smsTokenResend: 'Resend code',
      whatsAppTokenSend: 'Verify Mobile Number Via WhatsApp',
      whatsAppTokenResend: 'Retry Via WhatsApp',
    },
  },
  registerThankyou: {
    activationMessage: 'Your account has been created.',
    thankYou: 'Thank you for joining us!',
    continue: 'Continue',
  },
  reservations: {
    emptyScreen: {
      title: 'You don’t have any reservations',
      button: 'Book Now',
    },
    item: {
      bookingAdultPax: '{{count}} Adult(s)',
      bookingChildrenPax: '{{count}} Kid(s)',
      state: {
        pending: 'Pending',
        fulfilled: 'Attended',
        canceled: 'Canceled',
        expired: 'Expired',
      },
    },
    sectionHeader: {
      dateFormat: 'MMMM YYYY',
      thisWeek: 'This Week',
    },
  },
  returnDetail: {
    header: {
      returns: 'RETURNS',
      returnPolicy: {
        message1: 'Please see our ',
        message2: 'Returns Policy.',
      },
      returnStep: {
        title: 'Please check our steps to return your order',
      },
    },
    returnTo: {
      warehouse: {
        title: 'Returns to Warehouse:',
      },
      store: {
        title: 'Return to Store:',
      },
    },
    returnPackageStatus: {
      submitted: 'Application Submitted',
      completed: 'Application Completed',
      cancelled: 'Application Cancelled',
    },
    item: {
      colour: 'Colour: {{value}}',
      quantityWithPiece: {
        zero: 'Quantity: {{count}} Piece',
        one: 'Quantity: {{count}} Piece',
        other: 'Quantity: {{count}} Pieces',
      },
      package: 'Package: {{value}}',
      reasonOfReturn: 'Reason Of Return: ',
      remarksWithValue: {
        title: 'Remarks: ',
        none: 'None',
      },
      returnRef: 'RETURN Nº: {{value}}',
      returnStatus: 'Return Status: {{value}}',
      size: 'Size: {{value}}',
      skuCode: 'SKU: {{value}}',
      unitPrice: 'Unit Price: {{value}}',
    },
  },
  returnRequest: {
    itemOption: {
      returnQuantity: {
        title: 'Return Quantity',
      },
      returnReason: {
        title: 'Return Reason',
        error: 'To complete your return submission, please select a return reason.',
        default: 'Please Select',
      },
      returnProduct: {
        title: 'Return Product',
        no: 'No',
        yes: 'Yes',
      },
      remarks: {
        title: 'Remarks',
      },
    },
    header: {
      description:
        'Please select the items you wish to return.\nThe opportunity to return items from this order will end ',
      returnPolicy: {
        message1: 'Please see our ',
        message2: 'Returns Policy.',
      },
      returnStep: {
        title: 'Please check our steps to return your order',
      },
    },
    button: {
      confirm: 'CONFIRM',
      cancel: 'CANCEL',
    },
    deliveryPackage: 'Package {{count}}',
  },
  search: {
    keywordPlaceholder: 'Search products',
    emptyResult: "WE'RE SORRY. THE ITEM YOU'RE LOOKING FOR CANNOT BE FOUND.",
    apply: 'VIEW ALL RESULTS',
    noOfResult: '{{searchCount}} results found',
    topResult: 'Top Results',
    emptyScreen: {
      html: '<p>Sorry, we couldn\'t find any matches for <br />"<b>{{term}}</b>"</p><p>Please try another search term.</p>',
    },
    categoryEmptyScreen: {
      html: '<p>Sorry, no available categories yet.</p>',
    },
    categoryList: {
      viewAll: 'View all',
    },
    noResultFound: {
      title: 'Sorry, no results found.',
      subtitle: 'Please try another search term.',
    },
    noOrderMethod: {
      title: 'Choose your order method to continue.',
      button: 'Order Method',
    },
    storeClosed: {
      title: 'Our shop is currently closed.',
      button: 'Try another shop',
    },
    checkoutDisabled: {
      title:
        'Sorry! Our shop is unable to accept app orders at the moment. Please try placing your order later.',
      button: 'Try another shop',
    },
  },
  signIn: {
    modalDialog: {
      confirmSignUpMobil: {
        title: 'Mobile Number Not Found',
        text: 'We couldn’t find an account with that mobile number. Please Sign Up.',
        buttons: {
          confirm: 'Sign Up',
          dismiss: 'Cancel',
        },
      },
    },
    formField: {
      email: {
        errors: {
          required: 'Email is required',
          invalid: 'Email is invalid',
        },
        label: 'Email',
        placeholder: '',
      },
      password: {
        errors: {
          required: 'Password is required',
          invalid: 'Password is invalid',
        },
        label: 'Password',
        placeholder: '',
      },
    },
    buttons: {
      signIn: 'Sign In',
      signInWithEmailToken: 'Sign In With Email Code',
      forgotPassword: 'Forgot Password?',
      whatsAppTokenSend: 'Sign In Via WhatsApp',
      whatsAppTokenResend: 'Retry Via WhatsApp',
      signInWithSmsToken: 'Sign In Via SMS',
    },
    or: 'OR',
    signInWithSmsTokenNote: 'Alternatively sign in via SMS verification token.',
  },
  smsAuthentication: {
    button: {
      sendSms: 'Send Verification Code',
      resendSms: 'Resend code',
    },
    verificationCodeResent: 'Verification code sent!',
    sentSmsText: 'We have sent you an SMS verification code to',
    verificationText: 'To complete your mobile verification please enter the 6-digit activation code:',
    verificationTextSec: '',
    title: {
      legalInformation: 'Legal Information',
      login: 'Sign In',
      privacy: 'Privacy Policy',
      register: 'Sign Up',
    },
    error: {
      requiredFieldsAllBlank: 'The fields in red cannot be left blank',
    },
    legalNote: {
      termsService: 'Terms of Service',
      and: 'and',
      privacyPolicy: 'Privacy Policy',
      text: "By creating an account and signing up on the app, I agree to {{siteName}}'s",
    },
  },
  storeDetail: {
    openHours: 'Opening Hours:',
    lastOrder: 'Last Order:',
    call: 'Call',
    directions: 'Directions',
    select: 'Select',
    bookTableButton: 'Click to Book',
    browseMenuButton: 'Browse Menu',
    deliveryService: 'Delivery Service',
    emptyScreen: {
      title: 'Store not found',
    },
  },
  storeFilter: {
    title: 'Filter by',
    sortBy: 'Sort by',
    clearAll: 'Clear',
    all: 'All {{filterName}}',
    viewItems: 'Apply',
    clear: 'Clear',
    cuisine: 'Cuisine',
    district: 'District',
    brand: 'Brand',
    emptyScreen: {
      title: 'No Filters available',
    },
  },
  storeLocator: {
    addressCityRegion: 'Search store',
    bookTableButton: 'Book Now',
    nearest: 'Nearest',
    online: 'Online',
    openingHours: 'Opening Hours:',
    others: 'Stores',
    clearFilters: 'See All Stores',
    emptyScreen: {
      html: '<p>No Stores available</p>',
      searchHtml:
        '<p>Sorry, we couldn\'t find any matches for <br />"<b>{{term}}</b>"</p><p>Please try another store name.</p>',
    },
    warehouse: {
      description: 'Fulfilled from Warehouse',
      name: 'Online Store',
    },
    buttons: {
      clear: 'Clear',
    },
    reservation: {
      bookingUrlNotFound: 'Booking Service Currently Unavailable.',
    },
  },
  transferableCouponTokens: {
    emptyScreen: {
      button: 'Redeem Now',
      title: 'You don’t have any eVouchers',
    },
  },
  usedCoupons: {
    emptyScreen: {
      title: 'No Coupon records yet',
    },
    status: {
      usable: 'Usable',
    },
    sectionHeader: {
      usedAtValue: 'Used in {{value}}',
    },
    item: {
      usedAt: 'Used at',
      expiredAt: 'Expired at',
    },
  },
  usedVouchers: {
    emptyScreen: {
      title: 'No Voucher records yet',
    },
    status: {
      usable: 'Usable',
    },
  },
  userPreferDistrictSelector: {
    label: 'Preferred District',
    placeholder: 'Please Select',
    button: {
      submit: 'Update',
    },
  },
  vouchers: {
    emptyScreen: {
      title: 'You don’t have any coupons yet.',
    },
    sortBy: {
      title: 'Sort by',
      label: 'Sort by: {{value}}',
      options: {
        mostRecent: 'Most Recent',
        earliestExpirationDate: 'Earliest Expiration Date',
        latestExpirationDate: 'Latest Expiration Date',
      },
    },
  },
  whatsappAuthentication: {
    descriptionHtml: '',
  },
};
