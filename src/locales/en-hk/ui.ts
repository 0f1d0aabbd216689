/**
 * Holds English interface text as nested data, grouped by component, plus date wording in Moment's
 * format. Month and weekday names are packed into strings separated by arraySplitChar, so order
 * matters: splitting weekdays on '_' puts Sunday at index 0. Square brackets keep calendar words
 * literal, and LT expands through longDateFormat, so 15:05 today reads 'Today at 3:05 PM'. Names
 * inside double braces are slots for values and must stay unchanged when wording is edited. Where
 * zero, one and other appear, they are plural forms: days of 1 gives '1 Day', 2 gives '2 Days'.
 * Shipment steps are keyed by delivery mode, status, then position.
 */
export const ui = {
  moment: {
    arraySplitChar: '_',
    months: 'January_February_March_April_May_June_July_August_September_October_November_December',
    monthsShort: 'Jan_Feb_Mar_Apr_May_Jun_Jul_Aug_Sep_Oct_Nov_Dec',
    weekdays: 'Sunday_Monday_Tuesday_Wednesday_Thursday_Friday_Saturday',
    weekdaysShort: 'Sun_Mon_Tue_Wed_Thu_Fri_Sat',
    weekdaysMin: 'Su_Mo_Tu_We_Th_Fr_Sa',
    longDateFormat: {
      LT: 'h:mm A',
      LTS: 'HH:mm:ss',
      L: 'DD/MM/YYYY',
      LL: 'D MMMM YYYY',
      LLL: 'D MMMM YYYY HH:mm',
      LLLL: 'dddd, D MMMM YYYY HH:mm',
      l: 'DD/MM/YYYY',
      ll: 'D MMMM YYYY',
      lll: 'D MMMM YYYY HH:mm',
      llll: 'dddd, D MMMM YYYY HH:mm',
    },
    meridiem: {
      am: 'AM',
      pm: 'PM',
    },
    calendar: {
      sameDay: '[Today at] LT',
      nextDay: '[Tomorrow at] LT',
      nextWeek: 'dddd [at] LT',
      lastDay: '[Yesterday at] LT',
      lastWeek: '[Last] dddd [at] LT',
      sameElse: 'L',
    },
    relativeTime: {
      future: 'in %s',
      past: '%s ago',
      s: 'a few seconds',
      ss: '%d seconds',
      m: 'a minute',
      mm: '%d minutes',
      h: 'an hour',
      hh: '%d hours',
      d: 'a day',
      dd: '%d days',
      M: 'a month',
      MM: '%d months',
      y: 'a year',
      yy: '%d years',
    },
  },
  addToCartButton: {
    text: 'Add to Cart',
  },
  bottomTabBar: {
    label: {
      account: 'Account',
      cart: 'Cart',
      coupons: 'Offers',
      discover: 'Discover',
      home: 'Home',
      memberQrcode: 'Member Code',
      news: 'News',
      notifications: 'Notifications',
      orders: 'Orders',
      scan: 'Scan',
      shop: 'Shop',
      stores: 'Stores',
    },
  },
  contentGroup: {
    productGroup: {
      more: 'View All',
    },
    couponList: {
      more: 'View All',
      emptyScreen: {
        title: 'No offers yet',
        button: 'Browse',
        subtitle: 'See what you can redeem',
      },
    },
    reservationList: {
      more: 'View All',
      emptyScreen: {
        title: 'No upcoming reservations',
        button: 'Book',
        subtitle: 'Find a store and book a table',
      },
    },
  },
  filterButton: {
    text: 'FILTERS',
  },
  filterSortBy: {
    text: 'Sort',
  },
  readMoreButton: {
    text: 'READ MORE',
  },
  sizeGuideButton: {
    text: 'SIZE GUIDE',
  },
  customLabel: {
    soldOut: 'Sold Out',
  },
  deliveryAddressText: {
    default: {
      delivery: 'Default Delivery Address',
      billing: 'Default Billing Address',
    },
  },
  footerView: {
    title: 'Continue',
  },
  membershipCard: {
    showQrCode: 'Show member QR code',
    expiryDate: 'Expiry: {{date}}',
    greetingHtml: '<p>Hello, <b>{{userName}}</b></p>',
  },
  networkConnectionError: {
    title: 'NO NETWORK\nCONNECTION DETECTED',
    subtitle: 'Please verify your internet connection\nand try again',
    button: 'Try Again',
  },
  sizePicker: {
    selectSize: 'SELECT SIZE',
  },
  selectorDialog: {
    clear: 'Clear',
  },
  shipmentProgressBar: {
    takeHome: {
      cancelled: {
        step1: 'Cancelled',
      },
      received: {
        step1: 'Completed',
      },
    },
    pickup: {
      cancelled: {
        step1: 'Received',
        step2: 'Preparing',
        step3: 'Cancelled',
      },
      pending: {
        step1: 'Received',
        step2: 'Preparing',
        step3: 'Ready for Pickup',
      },
      packCompleted: {
        step1: 'Received',
        step2: 'Prepared',
        step3: 'Ready for Pickup',
      },
      readyToReceive: {
        step1: 'Received',
        step2: 'Prepared',
        step3: 'Ready for Pickup',
      },
      received: {
        step1: 'Received',
        step2: 'Prepared',
        step3: 'Completed',
      },
      waitingForApproval: {
        step1: 'Waiting approval',
        step2: 'Preparing',
        step3: 'Ready for Pickup',
      },
    },
    ship: {
      cancelled: {
        step1: 'Received',
        step2: 'Preparing',
        step3: 'Cancelled',
      },
      pending: {
        step1: 'Received',
        step2: 'Preparing',
        step3: 'Delivered',
      },
      packCompleted: {
        step1: 'Received',
        step2: 'Prepared',
        step3: 'Delivered',
      },
      readyToShip: {
        step1: 'Received',
        step2: 'Prepared',
        step3: 'Delivered',
      },
      shipped: {
        step1: 'Received',
        step2: 'Shipped',
        step3: 'Delivered',
      },
      delivered: {
        step1: 'Received',
        step2: 'Shipped',
        step3: 'Delivered',
      },
      received: {
        step1: 'Received',
        step2: 'Shipped',
        step3: 'Completed',
      },
      waitingForApproval: {
        step1: 'Waiting approval',
        step2: 'Preparing',
        step3: 'Ready for Pickup',
      },
    },
  },
  searchBar: {
    cancel: 'Cancel',
  },
  shipmentStatusLabel: {
    readyToReceive: 'Ready for Pickup',
    pending: 'Preparing',
  },
  returnOrderSheet: {
    modal: {
      title: 'ORDER RETURN',
      followStep: 'For returns follow the steps below:',
      step1: 'Return Application Form',
      step2: 'Get Return Submitted Nº',
      step3: 'Pack your products unworn',
      step41: 'Return to Warehouse',
      step42: 'Return to Store',
      or: 'Or:',
    },
    returnTo: {
      warehouse: {
        title: 'Returns to Warehouse:',
      },
      store: {
        title: 'Return to Store:',
      },
    },
    button: {
      close: 'CLOSE',
    },
  },
  qrcodeSheet: {
    done: 'Done',
    noQr: {
      message: 'Your code is not available yet. Please try again later.',
      buttons: {
        done: 'OK',
      },
    },
    showQr: {
      buttons: {
        done: 'Done',
      },
    },
  },
  profileTab: {
    qrcodePhonePresence: 'Show this code in store',
    signInOrLoginHere: 'Sign up or log in here',
    menu: {
      userProfileLoading: 'Loading your profile...',
    },
    memberQrcode: {
      title: 'Member Code',
      message: 'Show your member code to earn points',
    },
    telephone: {
      title: 'Phone',
    },
  },
  orderTotalDetail: {
    payment: {
      title: 'Payment',
    },
    priceSummary: {
      delivery: 'Delivery',
      deliveryFee: 'Delivery Fee',
      discount: 'Discount',
      serviceCharge: 'Service Charge',
      subtotal: 'Subtotal',
      total: 'Total',
      payWith: 'Paid With {{name}}',
      paymentType: {
        cash: 'Cash',
      },
      voucher: 'Voucher',
      points: 'Points',
    },
    paymentInfo: {
      status: 'Payment Status',
      method: 'Payment Method',
      provider: {
        provider: {
          adyen: 'Credit Card',
          alipay: 'Alipay',
          bank: 'Bank',
          bbpos: 'BBPOS',
          braintree: 'Credit Card',
          braintreePaypal: 'PayPal',
          cardDemo: 'Card Demo',
          cash: 'Cash',
          cheque: 'Cheque',
          cod: 'Cash on Delivery',
          creditCard: 'Credit Card',
          cybersource: 'Credit Card',
          digibyte: 'DigiByte',
          gmoCard: 'Credit Card',
          gmoLink: 'Credit Card',
          litepaid: 'Litepaid',
          manual: 'Manual',
          mollie: 'Mollie',
          pay2go: 'NewebPay',
          qfpay: 'QFPay',
          qfpayOverseas: 'QFPay',
          qpos: 'Qpos',
          wechat: 'WeChat Pay',
        },
      },
    },
  },
  incompleteUserProfileModal: {
    title: 'Sorry',
    html: '',
    text: 'Your profile is incomplete, please update your details.',
    buttons: {
      editProfile: 'Edit Profile',
      cancel: 'Cancel',
    },
  },
  alert: {
    barcodeManager: {
      undefined: 'Barcode scanning is not available on this device.',
    },
    turnOnBluetooth: 'Please turn on Bluetooth.',
    close: 'Close',
    cancel: 'Cancel',
    continue: 'Continue',
    next: 'Next',
    dismiss: 'Dismiss',
    confirm: 'Confirm',
    sorry: 'Sorry',
    no: 'No',
    viewCart: 'View Cart',
    yes: 'Yes',
    upgrade: 'Upgrade',
    confirmRemoveFavorite: 'Remove this item from your favourites?',
    pleaseLogin: 'Please sign in first.',
    itemAddedToCart: 'Added to your bag.',
    confirmKioskItemMoveToCart: 'Are you sure you want to transfer your items to shopping cart?',
    ok: 'OK',
    retry: 'Try Again',
    detectLocationServices: 'Please turn on Location Services to find stores near you.',
    getUuid: 'We could not identify this device. Please try again.',
    connectionError: 'Connection error. Please try again.',
    defaultError: 'Oops... Please contact our Customer Service Hotline for further assistance.',
    generalError: 'Oops... Please contact our Customer Service Hotline for further assistance. ({{code}})',
    unknownError: 'Something went wrong. Please try again later.',
    emptyCart: 'Your cart is empty.',
    passwordNotMatch: 'Passwords do not match.',
    home: 'Home',
    customise: {
      withItemTitle: 'Customise',
      withItem: 'Would you like to customise this item?',
    },
    isRequired: '{{field}} is required',
    wechat: {
      notInstalled: 'WeChat is not installed on this device.',
    },
    goToSettings: 'Go to Settings',
    qrCode: {
      notRecognized: 'QR code not recognised',
      invalid: 'Invalid QR code',
      loginError: 'Please sign in before scanning this code.',
      productNotFound: 'Product not found',
      pageNotFound: 'Page not found',
      scanError: 'Scan error',
      askPermission: 'Please allow camera access to scan codes.',
    },
    underMaintenance: {
      title: 'Under Maintenance',
      subtitle: "Sorry we're closed\nfor renovations\n\nPlease come back soon",
    },
    localeChanged: {
      title: 'Restart',
      message: 'App language changed. The App must restart to complete this change.',
      cancel: 'Later',
      quit: 'Restart Now',
    },
    itemAddedToCartWithCoupon: 'Item and coupon added to your bag.',
    itemUpdated: 'Updated',
  },
  myPointsBar: {
    html: '<p>My Points <b>{{points}} pts</b></p>',
    title: 'My Points',
  },
  customisedDatePicker: {
    placeholder: {
      year: 'Year',
      month: 'Month',
      day: 'Day',
    },
  },
  shop: {
    main_shop: 'Main Shop',
    second_shop: 'Second Shop',
  },
  dineInBanner: {
    preOrder: 'Scan the QR code or tap the NFC tag on your table to place your order.',
    preOrderNfc: 'Tap the NFC tag on your table to place your order.',
    preOrderQrCode: 'Scan the QR code on your table to place your order.',
    buttons: {
      preOrderNfc: 'Tap NFC Tag',
      preOrderQrCode: 'Scan QR Code',
      guest: 'Continue as Guest',
      login: 'Sign In',
    },
    guest: 'Sign in to enjoy member prices and earn points.',
    guestWithoutPoints: 'Sign in to enjoy member prices.',
    highestRank: 'Your membership discount applies to this table.',
    noRankApplied: '<p>Present your <b>Member Code</b> for discounts.</p>',
    otherRank: 'Membership applied',
    orderPlacedList: {
      title: 'View Placed Orders',
    },
  },
  dineInRankInfoBottomSheet: {
    title: 'Member Discount',
    rank: {
      label: 'Membership applied',
    },
    details: {
      label: 'Details',
      noRank:
        'No membership discount applies to this table yet. Show your member code to our staff to enjoy member prices.',
      forMe: 'Your membership is the highest at this table, so everyone here enjoys your discount.',
      forOthers: 'The highest membership at this table applies, so everyone here enjoys its discount.',
    },
    button: {
      dismiss: 'OK',
    },
  },
  listToolbar: {
    sortBy: 'Sort By: {{value}}',
    sortByBottomSheet: {
      button: {
        apply: 'Apply',
      },
      title: 'Sort By',
    },
  },
  orderLineItem: {
    message: 'Message:\n{{message}}',
  },
  dineInPlaceOrderReminder: {
    message: {
      zero: '<p>You have <b>{{count}} items</b> in your cart, <br /><b>Please remember to place your order!</b></p>',
      one: '<p>You have <b>{{count}} item</b> in your cart, <br /><b>Please remember to place your order!</b></p>',
      other:
        '<p>You have <b>{{count}} items</b> in your cart, <br /><b>Please remember to place your order!</b></p>',
    },
    preOrderMessage: {
      zero: '<p>You have <b>{{count}} items</b> in your cart, <br /><b>Please remember to place your order!</b></p>',
      one: '<p>You have <b>{{count}} item</b> in your cart, <br /><b>Please remember to place your order!</b></p>',
      other:
        '<p>You have <b>{{count}} items</b> in your cart, <br /><b>Please remember to place your order!</b></p>',
    },
    buttons: {
      viewCart: 'View Cart',
    },
  },
  couponStateLabel: {
    giftable: 'Giftable',
    expired: 'Expired',
    gifted: 'Gifted',
    nonStarted: 'Not Start Yet',
    usable: 'Usable',
  },
  countdownClock: {
    label: '{{humanized}}',
    days: {
      zero: '{{days}} Days',
      one: '{{days}} Day',
      other: '{{days}} Days',
    },
    hours: {
      zero: '{{hours}} Hours',
      one: '{{hours}} Hour',
      other: '{{hours}} Hours',
    },
    minutes: {
      zero: '{{minutes}} Minutes',
      one: '{{minutes}} Minute',
      other: '{{minutes}} Minutes',
    },
    seconds: {
      zero: '{{seconds}} Seconds',
      one: '{{seconds}} Second',
      other: '{{seconds}} Seconds',
    },
  },
  refreshButton: {
    text: 'Refresh',
  },
  form: {
    done: 'Done',
    go: 'Go',
    next: 'Next',
    unchanged: 'You have not changed anything yet.',
  },
  accessibility: {
    add: 'Add',
    addFavourite: 'Add to favourites',
    back: 'Back',
    countryCode: 'Country code',
    expand: 'Expand',
    formerPrice: 'Former price {{price}}',
    less: 'Less',
    loading: 'Loading',
    more: 'More',
    next: 'Next',
    options: 'Options',
    picture: 'Picture {{value}} of {{max}}',
    priceOf: { line: '{{price}} in total', piece: '{{price}} each' },
    previous: 'Previous',
    qrCode: 'QR code',
    rating: '{{value}} of {{max}} stars',
    removeFavourite: 'Remove from favourites',
    required: 'Required',
    search: 'Search',
    share: 'Share',
  },
  share: {
    copied: 'Link copied',
  },
  webView: {
    title: 'Embedded page',
    openOutside: 'Open in a new tab',
  },
};
