/**
 * Holds the English (Hong Kong) wording for the app's screens as one nested constant, grouped by
 * screen and then by part of the screen, with no logic of its own. Names in double braces, such as
 * {{points}}, are slots for runtime values, so a translation must keep their spelling. Groups with
 * zero, one and other keys give wording by count: in the cart, a count of 3 fits 'Subtotal (3
 * Items)', while one reads just 'Subtotal'. Some values are not plain prose: several carry HTML
 * tags and link targets, dateFormat entries hold date patterns, and split sentences rely on their
 * trailing spaces when joined.
 */
export const screens = {
  account: {
    emptyScreen: {
      button: 'Sign In',
      subtitle: 'Sign in to see your orders, points and offers.',
      title: 'You are not signed in',
    },
    shareThisAppText: {
      subject: 'Share this App',
      message: 'I enjoy shopping with this app. Give it a try! ',
      shareUrl: 'https://www.example.com',
    },
    title: {
      account: 'Account',
      more: 'More',
    },
    sectionTitle: {
      menuSectionAccount: 'Account',
      menuSectionMore: 'More',
    },
    accountHeader: {
      currentCustomerRankExpiryNote: 'Membership Expiry: {{expiryDate}}',
      myPoints: {
        html: 'My Points <b>{{points}}pts</b>',
        prefix: 'My Points ',
        suffix: '',
        unit: 'pts',
      },
      pointsExpiryNote: '{{points}} pts will expire on {{expiryDate}}',
      signUpOrLogin: 'Sign Up or Login',
      totalSpending: 'Total Spending',
      totalSpendingFromDate: 'From {{fromDate}}',
      membershipInfo: 'My Benefits',
      membershipUpgradeProgress: {
        title: {
          html: '<p><b>{{value}} pts</b> to upgrade to <b>{{membership}}</b> tier</p>',
        },
        amounts: '{{value}} pts / {{total}} pts',
      },
      loyaltyPoints: {
        default: {
          html: '<p>My Points <b>{{totalLoyaltyPoints}}pts</b></p>',
        },
      },
    },
    list: {
      api: {
        label: 'API',
      },
      coupons: {
        label: 'My Offers',
      },
      couponTokenTransferTransactions: {
        label: 'Coupons Transfer History',
      },
      currentCustomerRank: {
        label: 'Membership',
      },
      customerRanks: {
        label: 'Membership Upgrade / Extend',
      },
      favourites: {
        label: 'My Favourites',
      },
      help: {
        label: 'Help',
      },
      logout: {
        label: 'Log Out',
      },
      memberCode: {
        label: 'Member Code',
      },
      myAddresses: {
        label: 'Address Book',
        navParams: {
          title: 'Address Book',
        },
      },
      notifications: {
        label: 'Notifications',
      },
      ownedItems: {
        label: 'Purchased Items',
      },
      paymentProviderTokens: {
        label: 'My Payments',
      },
      personalDetails: {
        label: 'My Profile',
      },
      points: {
        label: 'My Reward Points',
      },
      pointsHistory: {
        label: 'Points History',
        title: 'Points History',
      },
      preferredLanguage: {
        label: 'Language Preference',
      },
      purchases: {
        label: 'My Orders',
      },
      referral: {
        label: 'Referral Rewards',
      },
      share: {
        label: 'Share this App',
      },
      social: {
        label: 'Social',
      },
      stores: {
        label: 'Store Locator',
      },
      vouchers: {
        label: 'My eVouchers',
      },
      usedCoupons: {
        label: 'Coupons History',
      },
      usedVouchers: {
        label: 'eVouchers History',
      },
      news: {
        label: 'News',
      },
      reservations: {
        label: 'My Reservations',
      },
    },
  },
  addressEdit: {
    searchBarPlaceholder: 'Search',
    bottomSheetTitle: {
      new: 'Add a New Address',
      edit: 'Edit Address',
    },
    errors: {
      requiredField: "{{fieldName}} can't be blank",
    },
    header: {
      contactDetails: 'Contact Details',
      address: 'Address',
    },
    required: 'Required',
    info: {
      title1: 'Where do we deliver?',
      readMore11: 'See our ',
      readMore12: 'delivery areas',
      title2: 'How do we use your details?',
      readMore21: 'Read our ',
      readMore22: 'privacy policy',
    },
    button: {
      save: 'Submit',
      delete: 'Delete',
    },
    map: {
      userLocationAnnotationTitle: 'My Location',
      placeNotFound: 'We could not read the address of this place. Please try another one.',
      autoComplete: {
        streetLine2: '{{route}}',
        streetLine2WithStreetNumber: '{{streetNumber}} {{route}}',
      },
    },
    formField: {
      isPrimary: {
        label: 'Deliver here by default',
        placeholder: '',
      },
      isBilling: {
        label: 'Bill here by default',
        placeholder: '',
      },
      firstName: {
        errors: {
          required: 'First Name is required',
        },
        label: 'First Name',
        placeholder: '',
      },
      lastName: {
        errors: {
          required: 'Last Name is required',
        },
        label: 'Last Name',
        placeholder: '',
      },
      phone: {
        errors: {
          required: 'Mobile Number is required',
          invalid: 'Please enter a valid mobile number',
        },
        label: 'Mobile Number',
        placeholder: '',
      },
      streetLine1: {
        errors: {
          required: '{{label}} is required',
        },
        label: 'Flat, floor and building',
        placeholder: '',
      },
      streetLine2: {
        errors: {
          required: '{{label}} is required',
        },
        label: 'Street',
        placeholder: '',
      },
      district: {
        errors: {
          required: '{{label}} is required',
        },
        label: 'District',
        placeholder: '',
      },
      city: {
        errors: {
          required: '{{label}} is required',
        },
        label: 'City',
        placeholder: '',
      },
      state: {
        errors: {
          required: '{{label}} is required',
        },
        label: 'State / Province',
        placeholder: '',
      },
      zip: {
        errors: {
          required: '{{label}} is required',
        },
        label: 'Postal Code',
        placeholder: '',
      },
      countryCode: {
        errors: {
          required: '{{label}} is required',
        },
        label: 'Country / Region',
        placeholder: '',
      },
      lat: {
        errors: {
          required: 'Please choose a place on the map',
        },
      },
      long: {
        errors: {
          required: 'Please choose a place on the map',
        },
      },
    },
  },
  addresses: {
    button: {
      continue: 'Continue',
    },
    deleteRow: 'Delete',
    emptyScreen: {
      button: 'Add a New Address',
      title: 'Your Address Book Is Empty',
    },
    footerButton: {
      addAddress: 'Add New Address',
    },
  },
  applyCoupon: {
    title: 'Add Promo Code',
    footerView: {
      title: 'Apply',
    },
    fields: {
      couponToken: {
        placeholder: 'Limit of one per order',
      },
    },
    couponToken: {
      promoCode: 'Promo Code: {{token}}',
      validDate: 'Valid Date: {{from}} - {{to}}',
      button: {
        select: 'Select',
        selected: 'Selected',
      },
      errors: {
        notFound: 'Invalid promo code',
        defaultCommerceChannelNotMatch: 'Promotion code is not valid for order',
        commerceChannelNotMatch: 'Promotion code is not valid for {{orderMethod}} orders',
      },
    },
  },
  applyDeliveryNote: {
    title: 'Add Note',
    footerView: {
      title: 'Save',
    },
    fields: {
      deliveryNote: {
        placeholder: 'E.g. Please leave it at the door',
      },
    },
  },
  applyReferralCode: {
    title: 'Have a referral code?',
    description: 'Add your friends referral code and earn rewards together!',
    buttons: {
      submit: 'Submit',
    },
    formField: {
      affiliatedUserMembershipCode: {
        errors: {
          required: 'referral code is required',
          invalid: 'Invalid referral code',
        },
        label: 'Referral Code',
        placeholder: '',
      },
    },
    modalDialog: {
      confirmApplyCode: {
        title: 'Confirm Referral Code',
        html: '',
        text: 'Are you sure you want to use this referral code? Changes cannot be made once submitted.',
        buttons: {
          confirm: 'Confirm',
          dismiss: 'Cancel',
        },
      },
    },
  },
  articleDetail: {
    emptyScreen: {
      title: "Sorry we couldn't\nfind this article",
    },
    share: {
      message: 'Check the latest news at {{storeName}}',
      subject: 'Share to...',
    },
  },
  articleFilter: {
    title: 'FILTER BY',
    categories: 'Categories',
    sortBy: 'Sort by',
    clearAll: 'CLEAR',
    all: 'All {{filterName}}',
    viewItems: 'VIEW ARTICLES',
    clear: 'CLEAR',
    tags: 'Tags',
    emptyScreen: {
      title: 'No filters available',
    },
  },
  articles: {
    emptyScreen: {
      title: 'Updating news\nPlease come back soon',
    },
    sortByValue: {
      publishStartDateDesc: 'Most Recent',
      publishStartDateAsc: 'Oldest',
    },
    emptyScreenWithFilters: {
      title: 'No news for {{filter}} yet\nPlease try other filters',
    },
  },
  assistanceRequestAttendedModalDialog: {
    buttons: {
      dismiss: 'OK',
    },
  },
  brands: {
    emptyScreen: {
      title: 'No Brands available',
    },
  },
  callForServiceMenu: {
    buttons: {
      selfCheckout: 'Checkout',
    },
  },
  camera: {
    message: 'Align barcode or QR Code\nwithin frame to scan',
    title: 'Scan',
    typeCode: 'Type or paste a code',
    button: {
      close: 'Cancel',
      reset: 'Tap to Scan Again',
    },
    noCameraAccess: {
      alert: {
        title: 'No Camera Access',
        description: 'Please enable Camera Access in your device settings',
        button: {
          cancel: 'Cancel',
          appSettings: 'Go to Settings',
        },
      },
    },
  },
  canTransferInTransferableCouponTokens: {
    emptyScreen: {
      title: 'You don’t have any eVouchers',
    },
  },
  cart: {
    addNote: 'Add Note',
    discount: 'Discount',
    promotion: 'Promotion',
    subtotal: 'Subtotal',
    subtotalWithQty: {
      zero: 'Subtotal',
      one: 'Subtotal',
      other: 'Subtotal ({{count}} Items)',
    },
    deliveryFee: 'Delivery Fee',
    serviceCharge: 'Service Charge',
    total: 'Total',
    totalLoyaltyPoints: 'Total Points',
    toast: {
      success: 'Updated',
    },
    cartReplaced: 'Your earlier cart can no longer be used, so we started a new one for you.',
    cartOrdered: 'Items that are no longer in your cart are in your order {{number}}.',
    notCarriedOver: 'These items are no longer available and could not be moved to your new cart: {{name}}',
    someNotCarriedOver: 'Some items are no longer available and could not be moved to your new cart.',
    accountNeeded: 'To place an order, please sign in or create an account.',
    cartChanged: 'Your cart has changed. Please check it before you check out.',
    emptyScreen: {
      title: 'Your cart is empty.',
      subtitle: 'Looks like you haven’t added anything in your cart yet.',
      button: 'Shop Now',
    },
    footerView: {
      button: 'Checkout',
      checkoutDisabled: 'Unable to accept app orders',
      storeClosed: 'Store Closed',
    },
    textButton: {
      addPromoCode: 'Add Promo Code',
      addNote: 'Add Note',
      edit: 'Edit',
    },
    errors: {
      cartMaxNumOfQty: 'Sorry, maximum quantity of {{count}} items per order exceeded',
      cartMaxNumOfSku: 'Sorry, maximum number of {{count}} products per order exceeded',
      checkoutDisabled:
        'Sorry! Our shop is unable to accept app orders at the moment. Please try placing your order by APP later.',
      storeClosed: 'Our shop is currently closed.',
      userNotEnoughLoyaltyPoints:
        'Sorry, you do not have enough points. Please remove item from your shopping cart to proceed.',
      userCannotUseLoyaltyPoints:
        'Sorry, you are unable to use points. Please remove item from your shopping cart to proceed.',
    },
    inlineErrors: {
      cartMaxNumOfQtyPerSku: 'Maximum quantity of {{count}} exceeded. Please adjust quantity to proceed.',
      checkoutNotAllowed:
        'Checkout not allowed on this item. Please remove item from your shopping bag to proceed.',
      invalidMenuCodeFilter: 'This product is not available today. Please remove this item to proceed.',
      invalidMenuFilterCommerceChannel:
        'This product is not available in the current order method. Please remove this item to proceed.',
      invalidMenuFilterDayOfWeek: 'This product is not available today. Please remove this item to proceed.',
      invalidMenuFilterStore:
        'This product is not available at this store. Please remove this item to proceed.',
      invalidMenuFilterTimeSlot:
        'This product is not available at the moment. Please remove this item to proceed or try again later.',
      invalidMenuNotFilterCommerceChannel:
        'This product is not available for checkout in order method. Please remove this item to proceed.',
      invalidMenuNotFilterDayOfWeek:
        'This product is not available today. Please remove this item to proceed.',
      invalidMenuNotFilterDayOfWeekTimeSlot:
        'This product is not available at the moment. Please remove this item to proceed or try again later.',
      invalidMenuNotFilterStore:
        'This product is not available at this store. Please remove this item to proceed.',
      invalidMenuNotFilterStoreDayOfWeek:
        'This product is not available at the moment. Please remove this item to proceed.',
      invalidMenuNotFilterStoreDayOfWeekTimeSlot:
        'This product is not available at the moment. Please remove this item to proceed.',
      invalidMenuNotFilterStoreTimeSlot:
        'This product is not available at the moment. Please remove this item to proceed.',
      invalidMenuNotFilterTimeSlot:
        'This product is not available at the moment. Please remove this item to proceed.',
      invalidStockLevel:
        'This product is out of stock at the moment, please remove the item to proceed to checkout.',
      invalidStoreOpeningHours: 'We are closed at the moment, please try again later.',
      invalidStoreSettings: 'We are not accepting orders at the moment, please try again later.',
      notEnoughStock: "We don't have enough stock at the moment. Please select less items to proceed.",
      skuInactive: 'This item is not available. Please remove item from your shopping bag to proceed.',
      skuStockLevelExceeded: 'You have exceeded your item limit. Please select less items to proceed.',
      soldOut:
        'This item is out of stock at the moment. Please remove item from your shopping bag to proceed.',
    },
    item: {
      memberPriceLabel: 'Member Price',
      delete: 'Remove',
      validPeriod: {
        prefix: 'Valid Period: ',
        period: '{{start}} - {{end}}',
        suffix: '',
      },
      couponTokenTitle: '{{token}} - {{value}} Off',
      sizeValue: '{{label}}: {{value}}',
      colorValue: '{{value}}',
      chooseQuantity: 'Choose Quantity',
      message: 'Message:\n{{message}}',
    },
    modalDialog: {
      disableCheckout: {
        title: 'Cannot Checkout?',
        html: 'You must resolve the issues in red to continue.',
        buttons: {
          dismiss: 'Ok',
        },
      },
    },
    orderMethod: {
      ecom: {
        shippedFromWarehouse: 'Delivery',
        collectAtStore: 'Collect at store',
        deliveredByStore: 'Delivered by store',
        takeHome: 'Take home',
        warehouseStockCollectAtStore: 'Collect at store',
      },
      evoucher: {
        default: 'eVoucher',
        electronicPurchase: 'eVoucher',
      },
      takeAway: {
        default: 'Take-away',
        collectAtStore: 'Take-away',
      },
      takeAwayDineIn: {
        default: 'Dine-in',
      },
      delivery: {
        default: 'Delivery',
        deliveredByStore: 'Delivery',
      },
      dineIn: {
        default: 'Dine-in',
        takeHome: 'Dine-in',
      },
      dineInPreOrder: {
        default: 'Dine-in',
        takeHome: 'Dine-in',
      },
      dineInMenu: {
        default: 'Dine-in',
        takeHome: 'Dine-in',
      },
      default: 'Order Method',
      incomplete: 'Click here to choose an order method',
    },
    deliveryType: {
      title: 'Delivery Method',
      pickStoreTitle: 'Store',
      pickStoreButton: 'Choose a store',
      edit: 'Change',
      errorPickStore: 'Please choose a store',
      collectAtStore: 'Collect at store',
      deliveredByCvs: 'Collect at convenience store',
      deliveredByStore: 'Delivered by store',
      shippedFromWarehouse: 'Delivery',
      takeHome: 'Take home',
      warehouseStockCollectAtStore: 'Collect at store',
    },
    upsell: {
      youAreSaving: {
        html: 'You are saving <b>{{amount}}</b>',
      },
      upgradeMembership: {
        html: "Enjoy more exclusive benefits if you <a href='cart/customer-ranks'>upgrade&nbsp;membership</a>",
      },
    },
    dineIn: {
      footerView: {
        button: 'Place Order',
      },
      toast: {
        success: 'Added to Order',
      },
      table: {
        title: 'Table',
      },
      notOrdered: 'These dishes were removed from your cart and not ordered: {{name}}',
      unconfirmed: {
        alert:
          'Your order may have reached the kitchen. You can safely try again: nothing will be ordered twice.',
        line: 'Not confirmed yet. The kitchen may already have this item.',
      },
    },
  },
  checkout: {
    addNote: 'Add Note',
    agreeTerms:
      '<p>I accept the <a href="terms-and-conditions"><u>Terms of Service</u></a> and <a href="privacy-policy"><u>Privacy Policy</u></a>. I also acknowledge that I have read and understood the above notice.</p>',
    delivery: 'Delivery',
    discount: 'Discount',
    estimatedArrival: 'Estimated Arrival',
    estimatedArrivalSubtitle: '30 - 50 mins',
    note: 'Note',
    subtotal: 'Subtotal',
    total: 'Total',
    serviceCharge: 'Service Charge',
    pickupStoreLocationNotAvailable: 'No store selected.',
    takeAwayClosed: 'Sorry, the store is currently closed.',
    takeAwayNotAvailable: 'Sorry, there are currently no available Take-Away time slots.',
    footerView: {
      button: 'Place Order',
    },
    billingAddress: {
      addNew: 'Add Billing Address',
      title: 'Billing Address',
    },
    deliveryAddress: {
      addNew: 'Add Delivery Address',
      title: 'Delivery Address',
      default: 'Default Address',
    },
    invoiceAddress: {
      addNew: 'Add Invoice Address',
      title: 'Invoice Address',
    },
    newBillingAddress: {
      title: 'New Billing Address',
    },
    newDeliveryAddress: {
      title: 'New Delivery Address',
    },
    newInvoiceAddress: {
      title: 'New Invoice Address',
    },
    cartDiscountReminders: {
      title: 'Save More on This Order',
      content: 'Use one of your coupons below to enjoy an extra offer.',
    },
    deliveryMethod: {
      title: 'Delivery Method',
      needsAddress: 'Choose a delivery address to see the delivery methods.',
      undeliverable: "We can't deliver this order to this address.",
    },
    deliveryDate: {
      label: 'Delivery Date',
      placeholder: 'Choose a date',
    },
    deliveryTimeSlot: {
      label: 'Delivery Time',
      placeholder: 'Choose a time slot',
    },
    deliveryType: {
      title: 'Delivery or Pickup',
    },
    paymentsAccepted: {
      title: 'We accept',
    },
    shipmentDetails: {
      title: 'Delivery Details',
    },
    textButton: {
      addPromoCode: 'Add Promo Code',
      addNote: 'Add note',
      edit: 'Edit',
    },
    promotion: {
      title: 'Promotion',
      note: 'One promo code per order',
    },
    pickupStoreLocation: {
      default: 'Store',
      dineIn: 'Dine-In Location',
    },
    pickupStore: {
      label: 'Store',
      placeholder: 'Choose a store',
      edit: 'Change Store',
    },
    courierService: {
      errors: {
        cartPriceTotalInsufficientForCourierService: 'Total Cart Price Insufficient For Courier Service',
        default: 'This delivery method is not available for your order',
      },
    },
    coupons: {
      button: {
        apply: 'Apply',
        useCoupons: 'Use My Coupons',
        addPromoCode: 'Add Promo Code',
        delete: 'Remove',
      },
      instructions: 'Only one discount can be used at once',
      placeholder: 'Coupon code',
      promoCodeTitle: 'Promo Code',
      couponsTitle: 'Coupons',
      validPeriod: 'Valid Period: ',
    },
    coupon: {
      couponTokenTitle: '{{token}} - {{value}} Off',
      discountValue: '{{value}} Off',
      errorMessage: {
        invalid: 'Invalid coupon. This coupon cannot be used with this purchase.',
        noApplicableSku: 'Coupon not applicable. Please double check the coupon’s terms and conditions.',
        notFulfilledCartTotalAmount: 'Invalid coupon. Order amount is insufficient to use this coupon.',
        reachApplyLimitPerOrder: 'Invalid coupon. Maximum number of coupons reached with this purchase.',
        notOwned:
          'Coupon applicable for coupon owner only. Please double check the coupon’s terms and conditions.',
        reachApplyLimitPerCartDiscount:
          'Invalid coupon. Maximum number of coupons reached with this purchase.',
        nonusableOnCommerceChannel:
          'Coupon not applicable on this order method. Please double check the coupon’s terms and conditions.',
        notAppliedVoucher: 'Invalid coupon. This coupon cannot be used with this purchase.',
        missingManualTrigger: 'Invalid coupon. This coupon cannot be used with this purchase.',
      },
    },
    metaInvoice: {
      title: 'Invoice',
      type: {
        title: 'Invoice Type',
        placeholder: 'Choose an invoice type',
        duplicate: 'Personal (Duplicate)',
        triplicate: 'Company (Triplicate)',
      },
      isRequired: '{{field}} is required',
      invoiceOptions: {
        title: 'Invoice Details',
        uniformSn: 'Uniform Number',
        invoiceTitle: 'Invoice Title',
      },
      uniformSnLengthError: 'The uniform number must be 8 digits',
    },
    codesDropped: 'Your cart has changed. Please apply your promo code or coupon again.',
    modalDialog: {
      agree: {
        title: 'Place Order?',
        html: 'You must agree to our terms to continue.',
        buttons: {
          dismiss: 'Ok',
        },
      },
      billingAddress: {
        title: 'Place Order?',
        html: 'You must choose a billing address to continue.',
        buttons: {
          dismiss: 'Ok',
        },
      },
      disableCheckout: {
        title: 'Place Order?',
        html: 'You must resolve the issues in red to continue.',
        buttons: {
          dismiss: 'Ok',
        },
      },
      pickupStore: {
        title: 'Place Order?',
        html: 'You must choose a pickup store to continue.',
        buttons: {
          dismiss: 'Ok',
        },
      },
      pickupTime: {
        title: 'Place Order?',
        html: 'You must choose a store pickup date/time to continue.',
        buttons: {
          dismiss: 'Ok',
        },
      },
      deliveryAddress: {
        title: 'Place Order?',
        html: 'You must choose a delivery address to continue.',
        buttons: {
          dismiss: 'Ok',
        },
      },
      deliveryMethod: {
        title: 'Place Order?',
        html: 'You must choose a delivery method to continue.',
        buttons: {
          dismiss: 'Ok',
        },
      },
      deliveryTime: {
        title: 'Place Order?',
        html: 'You must choose a delivery date/time to continue.',
        buttons: {
          dismiss: 'Ok',
        },
      },
      taiwanInvoice: {
        title: 'Place Order?',
        html: 'You must choose an invoice type to continue',
        buttons: {
          dismiss: 'Ok',
        },
      },
      takeAwayTime: {
        title: 'Place Order?',
        html: 'You must choose a Take-Away pickup time to continue.',
        buttons: {
          dismiss: 'Ok',
        },
      },
      cartChanged: {
        title: 'Your Cart Has Changed',
        html: 'Please check your cart, then check out again.',
        buttons: {
          dismiss: 'Ok',
        },
      },
      totalChanged: {
        title: 'The Total Has Changed',
        html: 'The total was {{before}} and is now {{now}}. Please check it before you confirm.',
        buttons: {
          dismiss: 'Ok',
        },
      },
      checkChoices: {
        title: 'Please Check Your Order',
        html: 'Your cart was updated and some of your choices may have been reset. Please check them before you place the order.',
        buttons: {
          dismiss: 'Ok',
        },
      },
      discountReminder: {
        title: 'Apply Coupon?',
        html: 'Press Apply to use this coupon.',
        buttons: {
          apply: 'Apply',
          dismiss: 'Cancel',
        },
      },
    },
    takeAwayTime: {
      label: 'Take-Away Time',
      placeholder: 'Choose a time',
      errors: {
        takeAwayTimeUnavailable: 'Sorry, the time slot currently unavailable, please try other options',
      },
      title: 'Take-Away Time',
      options: {
        immediate: 'Now',
      },
    },
    dineInDetails: {
      location: {
        title: 'Dine-In Location',
      },
      table: {
        title: 'Table',
        value: 'Table {{table}}',
      },
      time: {
        title: 'Order Time',
        value: '{{date}} at {{time}}',
      },
      qrCodeCheckout: {
        table: 'Table {{table}}',
        orderNumberLabel: 'Your order number is:',
        instructions: 'Please show the QR code to our cashier \nto complete payment.',
      },
      thankYou: {
        title: 'Thank You!',
        message: 'We’ve received your order and are preparing it now.',
      },
      accountNeeded:
        'To pay on your phone, please sign in or create an account. You can also ask our staff for the bill.',
      emptyScreen: {
        button: 'View Menu',
        title: 'Nothing Ordered Yet',
        subtitle: '',
      },
    },
  },
  checkoutComplete: {
    promotion: 'Promotion',
    item: {
      couponTokenTitle: '{{token}} - {{value}} Off',
    },
    orderSummary: {
      title: 'Order Summary',
    },
    button: {
      continueShopping: 'Continue',
    },
    orderLine: {
      priceTagLabel: 'Price',
      storePickupLocation: 'Pickup Store',
      storePickupTime: 'Pickup Time',
    },
    priceSummary: {
      delivery: 'Delivery',
      discount: 'Discount',
      quantity: 'Quantity',
      serviceCharge: 'Service Charge',
      subtotal: 'Subtotal',
      title: 'Price Details',
      total: 'Total',
      payWith: 'Paid With',
    },
    orderInformation: {
      title: 'Order Information',
      orderDate: 'Date:',
      orderTime: 'Time:',
      orderNumber: 'Number:',
      orderStatus: 'Status:',
      membershipUpgradeTitle: 'Membership Upgrade',
      emailAddress: 'Email Address',
      orderStatusValue: {
        default: '--',
        pending: 'Pending',
        hold: 'Hold',
        declined: 'Declined',
        confirmed: 'Confirmed',
        reserved: 'Reserved',
        shipped: 'Shipped',
        authorized: 'Authorized',
        completed: 'Completed',
        failed: 'Failed',
        refunded: 'Refunded',
        cancelled: 'Cancelled',
        waitingForApproval: 'Waiting approval',
        readyToReceive: 'Ready To Receive',
      },
    },
    paymentComplete: {
      dateOrdered: 'Date Ordered: {{date}}',
      title: 'Order Placed',
      thankYou: 'Thank you for your order',
      orderNumber: 'Your order number is:',
      orderInstructionsReadyToReceive: 'Your order is ready. Please show the QR code to collect it.',
      orderInstructions: {
        collectAtStore: 'You will receive a QR code to pick up the order when it is ready.',
        deliveredByCvs: '',
        shippedFromWarehouse: '',
        takeHome: 'Thank you for dining with us.\nWe look forward to seeing you again.',
        deliveredByStore: '',
        warehouseStockCollectAtStore: 'You will receive a QR code to pick up the order when it is ready.',
        electronicPurchase: '',
      },
    },
    paymentInformation: {
      title: 'Payment Information',
      billingAddress: 'Billing Address',
      payment: 'Payment',
      paymentAmountWithValue: 'Amount Paid: {{value}}',
      paymentMethodWithValue: 'Method: {{value}}',
      paymentStatusWithValue: 'Payment Status：{{value}}',
      paymentLabelWithValue: '{{label}}：{{value}}',
      paymentQrCodeInstructions:
        '<p>Please note down the payment code and pay at the kiosk of a 7-ELEVEN, FamilyMart, Hi-Life or OK mart store.<br />For help, see the <a href="https://www.newebpay.com/" target="_blank">payment service’s website</a>.</p>',
      paymentReservedOfflinePaymentInstructions:
        '<p>If you pay by ATM transfer or at a convenience store, your order is updated once the bank or the store has confirmed the payment. Convenience stores take about 6 to 24 hours.</p>',
      paymentMethodValue: {
        alipay: 'Alipay',
        bank: 'Bank',
        bbpos: 'bbpos',
        cash: 'Cash',
        cheque: 'Cheque',
        cod: 'Cash On Delivery',
        credit_card: 'Credit Card',
        cybersource: 'Credit Card',
        digibyte: 'DigiByte',
        gmo_card: 'Credit Card',
        gmo_link: 'Credit Card',
        litepaid: 'Digital Currency',
        manual: 'Manual',
        mollie: 'Credit Card / Bank',
        pay2go: 'Pay Now',
        qfpay: 'qfpay',
        qfpay_overseas: 'qfpay_overseas',
        qpos: 'Qpos',
        wechat: 'Wechat',
      },
    },
    shipment: {
      shippingCompanyWithValue: 'Shipping Company: {{value}}',
      shippingSummaryWithValue: 'Delivery: {{value}}',
      title: {
        deliveryAddress: 'Delivery Address',
        shipmentInformation: 'Delivery Information',
        shippedFromWarehouse: 'Delivery',
        collectAtStore: 'Collect at store',
        deliveredByCvs: 'Collect at convenience store',
        takeHome: 'In store',
        deliveredByStore: 'Delivered by store',
        warehouseStockCollectAtStore: 'Collect at store',
        electronicPurchase: 'No delivery needed',
        default: 'Your items',
      },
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
  checkoutPayment: {
    notConfigured: 'This payment method has not been set up yet. Please choose another one.',
    orderCancelled: 'This order has been cancelled, so there is nothing to pay.',
    walletMissing:
      'This wallet’s app is not installed on your phone. Please install it, or go back and choose another payment method.',
    emptyScreen: {
      title: 'No Payment Methods',
      subtitle: 'Sorry, no available payment methods were found.',
      button: 'Continue',
    },
    loadingView: {
      paymentProcessing: 'Your Payment is processing.\nPlease wait...',
      takingLonger: 'This is taking longer than usual. You can follow your order in the meantime.',
      viewOrder: 'View Order',
    },
    modalDialog: {
      button: 'Place Order',
    },
    removePaymentTokenDialog: {
      button: 'Remove',
    },
    paymentMethodSection: {
      removePaymentToken: 'Remove',
      headers: {
        others: 'Other Payments',
      },
      names: {
        add: 'Add New Card',
        oneTime: 'One Time Payment',
      },
    },
    paymentMethods: {
      adyen: 'Credit Card',
      alipay: 'Alipay',
      applepay: 'Apple Pay',
      bank: 'Bank Transfer',
      bbpos: 'bbpos',
      braintreePaypal: 'PayPal',
      cash: 'Cash',
      cheque: 'Cheque',
      cod: 'Cash On Delivery',
      creditCard: 'Credit Card',
      cybersource: 'Credit Card',
      cybersourceApplepay: 'Apple Pay',
      digibyte: 'DigiByte',
      gmoCard: 'Credit Card',
      gmoLink: 'Credit Card',
      litepaid: 'Digital Currency',
      manual: 'Manual',
      mollie: 'Credit Card / Bank',
      pay2go: 'Pay Now',
      paypal: 'PayPal',
      qfpay: 'qfpay',
      qfpayOverseas: 'qfpay_overseas',
      qpos: 'Qpos',
      qtpay: 'Qtpay',
      wechat: 'WeChat Pay',
      description: {
        braintreePaypal: 'Pay with your PayPal account.',
      },
      selfCheckoutError:
        '"Take home" items cannot be bought outside the store. Please change them to delivery or delete them from your bag.',
    },
  },
  countryPicker: {
    emptyScreen: {
      title: 'No countries or regions found',
    },
  },
  countrySelector: {
    search: 'Search country or code',
  },
  couponDetail: {
    addToCart: 'Use Coupon',
    button: {
      redeemAgain: 'Redeem Again',
      redeemCoupon: 'Redeem Coupon',
    },
    emptyScreen: {
      title: 'Sorry, the Coupon was not found.',
      button: 'Browse e-coupons',
    },
    validPeriod: 'Valid Period: ',
    RedemptionPeriod: 'Redemption Period',
    redeemed: 'Redeemed',
    redeemFor: 'Redeem for',
    chooseOrderMethodText: 'Choose an order method to use this coupon',
    QRCode: {
      showQRCodeReminder: 'Show this QR code to our staff',
    },
    points: {
      prefix: '',
      suffix: ' PTS',
    },
    toast: {
      success: 'Coupon successfully redeemed',
    },
    usageLeft: 'Remaining Uses: {{count}}',
    removeFromCart: 'Remove Coupon From Cart',
    modalDialog: {
      redeemCoupon: {
        title: 'Redeem Coupon',
        text: 'Are you sure you want to redeem this coupon?',
        buttons: {
          confirm: 'Confirm',
          dismiss: 'Cancel',
        },
      },
      redeemCouponWithPoints: {
        title: 'Redeem Coupon',
        text: 'Are you sure you want to redeem this coupon for {{points}} pts?',
        buttons: {
          confirm: 'Confirm',
          dismiss: 'Cancel',
        },
      },
    },
  },
  couponTokenDetail: {
    emptyScreen: {
      title: 'Sorry, the Coupon was not found.',
      button: 'Browse My e-coupons',
    },
    modalDialog: {
      requireCouponSecret: {
        title: 'Activate Code',
        text: 'Are you sure you want to activate this eVoucher code?',
        buttons: {
          confirm: 'Confirm',
          dismiss: 'Cancel',
        },
      },
      requireTransferableCouponSecret: {
        title: 'Activate Code',
        text: 'Are you sure you want to activate this eVoucher code? Once activated this eVoucher will no longer be giftable or transferable.',
        buttons: {
          confirm: 'Confirm',
          dismiss: 'Cancel',
        },
      },
      success: {
        title: 'Success',
        text: 'Coupon successfully applied to cart.',
        buttons: {
          ok: 'View Cart',
          dismiss: 'OK',
        },
      },
      transferInNotFound: {
        title: 'Notice',
        html: '',
        text: 'This gift link is no longer valid. If you have received the gift voucher before please open your voucher inside Account: E-coupon / Rewards.',
        buttons: {
          dismiss: 'Dismiss',
        },
      },
      removeSuccess: {
        title: 'Success',
        text: 'Coupon successfully removed.',
        buttons: {
          confirm: 'Confirm',
        },
      },
    },
    qrCode: {
      reminder: 'To enjoy this offer, please show the QR code to our staff.',
    },
    qrCodeMask: {
      buttons: {
        activateCode: 'Activate Code',
      },
      reminder: 'To use this eVoucher, please activate and show the QR code to our staff.',
    },
    qrCodeMaskTransferable: {
      reminder: 'To use this eVoucher, please activate and show the QR code to our staff.',
    },
    toast: {
      couponSecretActivateSuccess: 'eVoucher successfully activated.',
    },
    transferOut: {
      message: "Hi, Here's a gift voucher I've sent you. Enjoy!",
    },
    transferSection: {
      buttons: {
        resend: 'Resend share message with your friend',
        transferable: 'Send eVoucher',
        transferIn: 'Accept',
        transferInProgress: 'Withdraw Gift',
      },
      description: {
        transferable: '',
        transferIn: '',
        transferInProgress:
          'You have gifted this eVoucher to a friend. \nTo use, please withdraw your eVoucher gift.',
        unavailable: 'Sorry this coupon is no longer available',
      },
      subtitle: {
        transferable: 'Gift this eVoucher to a friend',
        transferIn: 'Your friend has sent you this eVoucher gift',
        transferInProgress: 'Your eVoucher has been sent',
        unavailable: 'Your friend has sent you this eVoucher gift',
      },
      title: {
        transferable: 'Send eVoucher Gift',
        transferIn: 'eVoucher Gift Received',
        transferInProgress: 'eVoucher Gift',
        unavailable: 'eVoucher Gift Received',
      },
    },
    redeemCouponTaskErrorScreen: {
      title: 'This coupon redemption is not success, Please try again.',
      button: 'Continue',
    },
    countdown: {
      default: 'QR code will expire {{humanized}}',
      exceeded: 'QR code expired',
    },
    share: {
      message: "Hi, Here's a gift voucher I've sent you. Enjoy!",
    },
    shareSection: {
      title: 'Send eVoucher Gift',
      subtitle: 'Gift this eVoucher to a friend',
      description: '',
      buttons: {
        confirm: 'Send eVoucher',
      },
      sharedAt: 'Shared',
    },
  },
  couponTokenTransferTransactions: {
    emptyScreen: {
      title: 'You don’t have any \ncoupon transfer record yet.',
      button: 'View My Coupons',
    },
    item: {
      transferAtLabel: 'Transfer at',
      transferInLabel: 'Received at',
      transferOutLabel: 'Sent at',
    },
    sectionHeader: {
      mostRecent: 'Most Recent',
      transferAtValue: 'Transfers in {{value}}',
    },
  },
  couponTokens: {
    emptyScreen: {
      title: 'You don’t have any coupons yet.',
      button: 'Redeem Now',
    },
    item: {
      validityPeriod: 'Validity Period',
      status: {
        pending: 'Preparing',
        running: 'Processing',
        completed: 'Completed',
        expired: 'Expired',
      },
      usableCouponTokenCount: 'x{{count}} COUPONS',
      startAt: 'Valid From',
      sharedAt: 'Shared',
    },
    sectionHeader: {
      expiresSoon: 'Expires Soon',
      expiresAtValue: 'Expires in {{value}}',
      redeemCouponTasks: 'Processing',
      couponGroupDefault: 'Others',
    },
    sortBy: 'Sort By: {{value}}',
    sortByModal: {
      apply: 'Apply',
      createdAt: 'Recently Redeemed',
      expiresAtAsc: 'Earliest Expiration Date',
      expiresAtDesc: 'Latest Expiration Date',
      title: 'Sort By',
    },
    sortByValue: {
      createdAtDesc: 'Recently Redeemed',
      expiresAtAsc: 'Earliest Expiration Date',
      expiresAtDesc: 'Latest Expiration Date',
    },
  },
  couponTokensGroupByCoupon: {
    emptyScreen: {
      title: 'You don’t have any coupons yet.',
      button: 'Redeem Now',
    },
  },
  coupons: {
    emptyScreen: {
      title: 'No Offers Yet',
    },
    item: {
      redemptionPeriod: 'Redemption Period',
    },
    sectionHeader: {
      expiresSoon: 'Expires Soon',
      expiresAtValue: 'Expires in {{value}}',
      expiresAtDateFormat: 'MMMM YYYY',
      couponGroupDefault: 'Others',
    },
    sortByValue: {
      endAtAsc: 'Earliest Expiration Date',
      endAtDesc: 'Latest Expiration Date',
      loyaltyPoints: 'Loyalty Points',
    },
    button: {
      addRedemptionCode: 'Add Redemption Code',
    },
  },
  couponsHome: {
    emptyScreen: {
      title: 'No Offers Yet',
      subtitle: 'Please come back soon',
    },
    expiredOfLoaltyPoints: 'Expired On: {{expiryDateOfLoaltyPoints}}',
    header: {
      sortBy: 'Sort By',
    },
    myPoints: 'My Points',
    RedemptionPeriod: 'Redemption Period',
    redeemFor: 'Redeem for',
    sortBy: 'Sort By: {{couponStatus}}',
    upgradeMembership: 'Upgrade Membership',
    validPeriod: 'Valid Period',
  },
  currentCustomerRank: {
    bottomSheetTitle: 'My Benefits',
    footerButton: {
      cannotUpgrade: 'Upgrade from {{rank}}',
      current: 'Upgrade My Membership',
      upgrade: 'Upgrade My Membership',
    },
    viewMore: 'View Details',
  },
  customerRankDetail: {
    footerView: {
      title: 'Choose',
    },
  },
  customerRanks: {
    label: {
      extend: 'Current Plan',
    },
    footerButton: {
      cannotUpgrade: 'Upgrade from {{rank}}',
      choose: 'Choose',
      current: 'Current Plan',
      default: 'Choose',
      extend: 'Extend',
      upgrade: 'Upgrade',
    },
    modalDialog: {
      extend: {
        title: 'Extend Membership?',
        html: '<p>Are you sure to extend your {{rank}} membership? You will be redirected to our secure payment.</p>',
        buttons: {
          ok: 'Confirm',
          dismiss: 'Cancel',
        },
      },
      extendWithOptions: {
        title: 'Extend Membership?',
        html: {
          prefix: '<p>You can extend your membership by:</p>',
          pay: '<p>{{index}}. Paying {{amount}} to extend {{period}}</p>',
          usePoints: {
            negative:
              '<p>{{index}}. Using {{points}} points to extend {{period}}, you do not have enough points: {{remaining}} points</p>',
            positive:
              '<p>{{index}}. Using {{points}} points to extend {{period}}, your remaining points after deduction will be:</p><p>{{remaining}} points</p>',
          },
          or: '<p>— or —</p>',
        },
        buttons: {
          pay: 'Pay {{amount}} for {{period}}',
          usePoints: 'Use {{points}} points for {{period}}',
        },
      },
      upgrade: {
        title: 'Upgrade Membership?',
        html: '<p>Are you sure to upgrade membership to {{rank}}? You will be redirected to our secure payment.</p>',
        buttons: {
          ok: 'Confirm',
          dismiss: 'Cancel',
        },
      },
      upgradeWithOptions: {
        title: 'Upgrade Membership?',
        html: {
          prefix: '<p>You can upgrade your membership by:</p>',
          pay: '<p>{{index}}. Paying {{amount}} to upgrade for {{period}}</p>',
          usePoints: {
            negative:
              '<p>{{index}}. Using {{points}} points to upgrade for {{period}}, you do not have enough points: {{remaining}} points</p>',
            positive:
              '<p>{{index}}. Using {{points}} points to upgrade for {{period}}, your remaining points after deduction will be:</p><p>{{remaining}} points</p>',
          },
          or: '<p>— or —</p>',
        },
        buttons: {
          pay: 'Pay {{amount}} for {{period}}',
          usePoints: 'Use {{points}} points for {{period}}',
        },
      },
    },
    price: {
      points: '{{points}}pts',
      zero: 'Free',
    },
    lockedBenefit: 'Not included',
    viewMore: 'View Details',
    emptyScreen: {
      title: 'No Memberships to Show',
      button: 'Try Again',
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
  discover: {
    button: {
      undo: 'Undo',
      dislike: 'Dislike',
      like: 'Like',
      buy: 'View product',
    },
    stayTuned: 'That’s all for now.\nMore picks are on their way!',
    intro: 'Swipe to show us your style and discover more you’ll love',
    swipeRightToLike: '♡ Swipe right to like',
    swipeLeftToLike: '✕ Swipe left to dislike',
    getStarted: 'Get Started',
  },
  emailTokenAuthentication: {
    verificationCodeResent: 'Verification code resent',
    error: {
      requiredFieldsAllBlank: 'The fields in red cannot be left blank',
    },
    sentTokenText: 'We have sent you an Email verification code to',
    verificationText: 'Enter the code below to continue.',
    verificationTextSec: '',
    buttons: {
      sendToken: 'Send code',
      resendToken: 'Resend code',
      submit: 'Confirm',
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
  favourites: {
    color: 'Colour: {{value}}',
    deleteRow: 'Remove',
    emptyScreen: {
      title: 'No Favourites Yet',
      button: 'Start Shopping',
    },
    price: {
      nonMember: 'Regular Price',
      member: 'Member Price',
    },
  },
  forceUpgrade: {
    button: {
      text: 'Update Now',
    },
  },
  isolateCart: {
    coupon: {
      offerNotAvailable: 'Promo code offer not available',
      invalidCode: 'Sorry, this promo code is invalid.',
      title: 'Promo Code',
      instruction: 'Enter your promo code to enjoy the offer.',
      button: {
        apply: 'Apply',
      },
    },
    deliveryAddress: {
      title: 'Delivery Address',
      emptyAddress: 'Add Delivery Address',
    },
    priceSummary: {
      quantity: 'Quantity',
      subtotal: 'Subtotal',
      delivery: 'Delivery',
      discount: 'Discount',
      total: 'Total',
    },
    termsCheckbox: 'I accept the Terms of Service and Privacy Policy.',
    button: {
      placeOrder: 'Place Order',
    },
  },
  languagePicker: {
    button: {
      submit: 'Confirm',
    },
    locale: {
      changeAlert: {
        title: 'Restart',
        message: 'You just changed your language preference. The App must restart to complete the change.',
        cancel: 'Cancel',
        quit: 'Restart Now',
      },
    },
    footnotes: 'Your app and communications from {{siteName}} will be set to your preferred language.',
  },
  loginRegister: {
    signInMobileEmail: 'Sign In with Mobile or Email',
    signInMobile: 'Sign In with Mobile Number',
    signFacebook: 'Continue with Facebook',
    signApple: 'Continue with Apple',
    continue: 'Continue',
    skip: 'Skip',
    or: 'or',
    continueAsGuest: 'Continue as guest',
    signUp: 'New here? Sign up',
    header: {
      API: 'API',
      cancel: 'Cancel',
      done: 'Done',
      login: 'Sign In',
      skip: 'Skip',
    },
    message: 'Enter your mobile number to sign in or create an account.',
    phone: {
      label: 'Mobile Number',
      placeholder: '',
    },
    placeholder: {
      mobileNumber: 'Mobile number',
    },
    title: 'Welcome',
    signInEmail: 'Sign In with Email',
  },
  memberCart: {
    discount: 'Promotion',
    paymentsAccepted: {
      title: 'We accept',
    },
    subtotal: 'Subtotal',
    textButton: {
      addPromoCode: 'Add Promo Code',
      addNote: 'Add note',
      edit: 'Edit',
      remove: 'Remove',
    },
    title: {
      promotion: 'Promotion',
      note: 'Note',
    },
    total: 'Total',
    agreeTerms:
      '<p>By placing the order. I accept the <a href="terms-and-conditions"><u>Terms of Service</u></a> and <a href="privacy-policy"><u>Privacy Policy</u></a>. I also acknowledge that I have read and understood the above notice.</p>',
    footerView: {
      button: 'Place Order',
    },
    membershipUpgradeTitle: 'Membership Upgrade',
    notOffered: 'Your membership has changed in the meantime, so this offer no longer applies to you.',
    modalDialog: {
      agree: {
        title: 'Place Order?',
        html: 'You must agree to our terms to continue.',
        buttons: {
          dismiss: 'Ok',
        },
      },
    },
  },
  memberQrcode: {
    close: 'Close',
    empty: 'No Member Code',
    instructions: 'Please show this code to our staff.',
    title: 'Member Code',
    defaultOpenSetting: 'Show QR Code on app launch',
    qrCodeExpiresTimeNote: 'This QR code will expire at',
    rankExpiresTimeNote: 'Membership Expiry: {{date}}',
  },
  modalDialog: {
    modalParams: {
      selectScanMethod: {
        title: 'Scan to Start Your Order',
        html: '<p>Please scan the NFC tag or QR Code located at your table to start your order now.</p>',
        buttons: {
          dismiss: 'Cancel',
          scanTag: 'Scan Tag',
          scanQrCode: 'Scan QR Code',
        },
      },
      nfcScanFail: {
        title: 'Scan Failed',
        html: '<p>Please try again or contact our staff for further assistance.</p>',
        buttons: {
          dismiss: 'Cancel',
          continue: 'Try Again',
        },
      },
      nfcNotEnabled: {
        title: 'NFC Not Enabled',
        html: '<p>Please enable NFC on device setting and try again or contact our staff for further assistance.</p>',
        buttons: {
          dismiss: 'Cancel',
          continue: 'Enable NFC',
        },
      },
      noNfcSupport: {
        title: 'NFC Not Supported',
        html: '<p>Your device does not support NFC scanning, please select another order method or browse the menu.</p>',
        buttons: {
          dismiss: 'Cancel',
          continue: 'Select Order Method',
        },
      },
      callForServiceRequestReceived: {
        title: 'Request Received',
        html: '<p>You will be notified when the waiter is coming to you.</p>',
        buttons: {
          dismiss: 'OK',
        },
      },
      assignOrderConfirmation: {
        title: 'Claim Rewards Points',
        html: '<p>Are you sure you want to claim these reward points from this order?</p>',
        buttons: {
          dismiss: 'Cancel',
          continue: 'Confirm',
        },
      },
      assignOrderBelongsToOther: {
        title: 'Sorry',
        html: '<p>This order belongs to other member.</p>',
        buttons: {
          continue: 'Confirm',
        },
      },
      assignOrderNotFound: {
        title: 'Sorry',
        html: '<p>Please try again later.</p>',
        buttons: {
          continue: 'Cancel',
        },
      },
      assignOrderSuccess: {
        title: 'Success!',
        html: '<p>Your application for claiming the reward points from this order has been successfully submitted.</p>',
        buttons: {
          dismiss: 'Cancel',
          orderDetail: 'View Order Details',
          coupons: 'Explore Rewards',
        },
      },
      openTableOrderMethodDineInUnavailable: {
        title: 'Sorry',
        html: '<p>This order method currently unavailable.</p>',
        buttons: {
          continue: 'Confirm',
        },
      },
      assignOrderShopifyOrderNotFound: {
        title: 'Sorry',
        html: '<p>This Shopify order not yet imported to our system. Please try again later.</p>',
        buttons: {
          continue: 'Cancel',
        },
      },
      assignOrderOrderStateInvalid: {
        title: 'Sorry',
        html: '<p>The order is not ready yet. Please try again later.</p>',
        buttons: {
          continue: 'Cancel',
        },
      },
      whatsappTokenVerificationRedirect: {
        title: 'To verify via WhatsApp',
        html: '<ol><li>Press send message button on WhatsApp chat</li><li>After sending the message, click the link in the message to continue</li></ol>',
        buttons: {
          dismiss: 'Cancel',
          continue: 'Continue on WhatsApp',
        },
      },
      whatsappTokenVerificationRetryEnd: {
        title: 'Login Failed',
        html: '<p>Sorry we were unable to log you in via WhatsApp. Please try again or sign in via SMS.</p>',
        buttons: {
          dismiss: 'Cancel',
          continue: 'Retry',
        },
      },
      quantityValueInput: {
        title: 'Enter Quantity',
        errors: {
          outOfRange: 'The input number should be between {{min}} and {{max}}.',
          invalid: 'Please enter an integer.',
          tooFew: 'Please enter {{min}} or more.',
        },
        buttons: {
          dismiss: 'Cancel',
          continue: 'Confirm',
        },
      },
      requireInAppScanner: {
        title: 'Start Order',
        html: '<p>Please confirm and scan the dine-in QR Code with our in app QR Code scanner to start your order.</p>',
        buttons: {
          continue: 'Scan QR Code',
          dismiss: 'Cancel',
        },
      },
      declineOrderConfirmation: {
        title: 'Sorry',
        html: '<p>We couldn’t add or update items in your cart. There is another active session with a payment in progress. Do you wish to cancel or continue with this payment?</p>',
        buttons: {
          dismiss: 'Continue Payment',
          continue: 'Cancel Payment',
        },
      },
      paymentInProgress: {
        title: 'Payment in Progress',
        html: '<p>Someone else is paying for this cart right now. Please try again once the payment is finished.</p>',
        buttons: {
          continue: 'OK',
        },
      },
      couponAutoAssignItemProductNotFound: {
        title: 'Sorry',
        html: '<p>Product not found or unavailable at the moment.</p>',
        buttons: {
          dismiss: 'Cancel',
          continue: 'Try other order methods',
        },
      },
    },
  },
  moreMenu: {
    emptyMessage: {
      title: 'Sorry, there are no menu items',
    },
  },
  networkConnection: {
    button: 'Try Again',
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
  notifications: {
    unread: 'Unread',
    sectionTitle: {
      new: 'New',
      earlier: 'Earlier',
    },
    emptyScreen: {
      title: 'You don’t have any\nnotifications at the moment.',
    },
  },
  orderDetail: {
    deliveryAddressPanel: {
      billingAddress: {
        sameAsShippingAddress: 'Same as delivery address',
        title: 'Billing Address',
      },
      pickupQrCode: {
        instructions: 'Please show this QR code at the store to collect your order.',
        title: 'Your order number is:',
      },
      storeAdress: {
        title: 'Store',
      },
      shippingAddress: {
        title: 'Delivery Address',
      },
      shippingInfo: {
        title: 'Delivery Information',
        shipment: 'Shipment No.',
        shippingCompany: 'Shipping Company',
        proposedDeliveryDateTime: 'Delivery Date & Time',
        proposedDeliveryDate: 'Delivery Date',
        proposedDeliveryTime: 'Delivery Time',
        proposedDeliveryDateUnspecified: 'Unspecified',
        delivery: 'Delivery Status',
        status: 'Status',
        statusValue: {
          default: '--',
          pending: 'Preparing',
          hold: 'On Hold',
          declined: 'Declined',
          confirmed: 'Confirmed',
          received: 'Received',
          reserved: 'Reserved',
          shipped: 'Shipped',
          authorized: 'Authorized',
          completed: 'Completed',
          failed: 'Failed',
          refunded: 'Refunded',
          cancelled: 'Cancelled',
          packCompleted: 'Packed',
          readyToShip: 'Ready to Ship',
          picking: 'Picking Items',
          readyToReceive: 'Ready for Pickup',
          delivered: 'Delivered',
          waitingForApproval: 'Waiting approval',
        },
      },
      takeAwayLocation: {
        title: 'Take-Away Location',
        pickup: {
          title: 'Take-Away Location',
        },
        dineIn: {
          title: 'Dine-In Location',
        },
      },
      takeAwayTime: {
        title: 'Take-Away Time',
        immediateTime: '{{date}} {{time}}',
        pickup: {
          title: 'Take-Away Time',
        },
        dineIn: {
          title: 'Dine-In Time',
        },
      },
      dineInLocation: {
        title: 'Dine-In Location',
        table: 'Table {{table}}',
      },
    },
    deliveryPackage: 'Package {{count}}',
    deliveryType: {
      collectAtStore: 'Collect at store',
      deliveredByStore: 'Delivered by store',
      shippedFromWarehouse: 'Delivery',
      takeHome: 'In store',
    },
    footnote: {
      text: 'Any questions about your order? Our customer service team is happy to help.',
    },
    item: {
      colour: 'Colour: {{value}}',
      size: 'Size: {{value}}',
      skuCode: 'SKU: {{value}}',
      trackingNumber: 'TRACKING Nº: {{value}}',
      unitPrice: 'Unit Price: {{value}} x {{count}}',
      couponTokenTitle: '{{token}} - {{value}} Off',
    },
    metaInvoice: {
      title: 'Invoice',
      invoiceOptions: {
        twInvoiceType: 'Invoice Type',
        twInvoiceUniformSn: 'Uniform Number',
        twInvoiceTitle: 'Invoice Title',
        twInvoiceDonateName: 'Donated To',
        twInvoiceDonate: 'Donation',
        twInvoiceElectronicMobileBarcode: 'Mobile Barcode',
      },
    },
    modalDialog: {
      cancelOrder: {
        title: 'Cancel Order',
        html: 'Are you sure to Cancel your Order?',
        buttons: {
          confirm: 'Yes',
          dismiss: 'Dismiss',
        },
      },
    },
    paymentInformation: {
      billingAddress: 'Billing Address',
      payment: 'Payment',
      paymentAmountWithValue: 'Amount Paid: {{value}}',
      paymentMethodWithValue: 'Method: {{value}}',
      paymentQrCodeInstructions:
        '<p>Please pay at the kiosk of a 7-ELEVEN, FamilyMart, Hi-Life or OK mart store with the payment code above.<br />The QR code works at 7-ELEVEN ibon kiosks only.<br />For help, see the <a href="https://www.newebpay.com/" target="_blank">payment service’s website</a>.</p>',
      paymentReservedOfflinePaymentInstructions:
        '<p>Payments by bank transfer, ATM transfer or convenience store code take about 6 to 24 hours to show on your order.<br />If your order has not been updated after that, please contact our customer service.</p>',
      paymentStatusWithValue: 'Status: {{value}}',
      paymentLabelWithValue: '{{label}}：{{value}}',
      title: 'Payment Information',
      paymentStatusValue: {
        default: '--',
        pending: 'Pending',
        hold: 'On Hold',
        declined: 'Declined',
        confirmed: 'Confirmed',
        hook_received: 'Pending',
        hookReceived: 'Pending',
        reserved: 'Awaiting Payment',
        authorized: 'Authorized',
        completed: 'Completed',
        failed: 'Failed',
        refunded: 'Refunded',
        cancelled: 'Cancelled',
        void_completed: 'Cancelled',
        voidCompleted: 'Cancelled',
        error: 'Failed',
      },
      paymentMethodValue: {
        alipay: 'Alipay',
        bank: 'Bank',
        bbpos: 'bbpos',
        cash: 'Cash',
        cheque: 'Cheque',
        cod: 'Cash On Delivery',
        credit_card: 'Credit Card',
        cybersource: 'Credit Card',
        digibyte: 'DigiByte',
        gmo_card: 'Credit Card',
        gmo_link: 'Credit Card',
        litepaid: 'Digital Currency',
        manual: 'Manual',
        mollie: 'Credit Card / Bank',
        pay2go: 'Pay Now',
        qfpay: 'qfpay',
        qfpay_overseas: 'qfpay_overseas',
        qpos: 'Qpos',
        wechat: 'Wechat',
      },
    },
    priceSummary: {
      delivery: 'Delivery',
      discount: 'Discount',
      quantity: 'Quantity',
      subtotal: 'Subtotal',
      title: 'Price Details',
      total: 'Total',
      payWith: 'Paid With',
      serviceCharge: 'Service Charge',
    },
    orderInformation: {
      title: 'Order Information',
      orderNo: 'Order#',
      orderDate: 'Order Date',
      orderDateAndTime: 'Date & Time',
      orderDateAndTimeValue: '{{date}} at {{time}}',
      orderTime: 'Order Time',
      orderNumber: 'Order Number',
      orderSource: 'Ordered Through',
      orderStatus: 'Status',
      orderStatusValue: {
        default: '--',
        pending: 'Pending',
        hold: 'On Hold',
        declined: 'Declined',
        confirmed: 'Confirmed',
        reserved: 'Reserved',
        shipped: 'Shipped',
        authorized: 'Authorized',
        completed: 'Completed',
        failed: 'Failed',
        refunded: 'Refunded',
        cancelled: 'Cancelled',
        waitingForApproval: 'Waiting approval',
      },
      membershipUpgradeTitle: 'Membership Upgrade',
      emailAddress: 'Email Address',
    },
    orderNo: 'Order Number',
    orderDateAndTime: 'Date & Time',
    orderStatus: 'Status',
    orderType: 'Order Type',
    promotion: 'Promotion',
    returnOrderPanel: {
      title: 'Returns',
    },
    storePickup: 'Collect at store',
    storePickupLocation: 'Pickup Store',
    storePickupTime: 'Pickup Time',
    diningMode: {
      pickup: {
        storePickupLocation: 'Take-Away Location',
      },
      dineIn: {
        storePickupLocation: 'Dine-In Location',
      },
    },
    title: {
      returnRequestButton: 'Return Items',
      totalItemCount: {
        zero: '{{count}} item',
        one: '{{count}} item',
        other: '{{count}} items',
      },
      itemReturned: 'Returned',
      returnDetailButton: 'View Returns',
    },
    trackOrder: {
      writeToClipboard: 'Tracking Nº copied to clipboard.',
      title: 'Track Order',
    },
    buttons: {
      cancelOrder: 'Cancel Order',
      continue: 'Continue',
      viewOrders: 'View My Orders',
    },
    errorScreen: {
      title: 'Sorry, we couldn’t load your order',
      button: 'Try Again',
    },
  },
  orderMethod: {
    button: {
      cateringTakeAway: 'Start Ordering',
      confirm: 'Confirm',
      continue: 'Continue',
      delivery: 'Start Ordering',
      dineIn: 'Scan to Dine In',
      dineInMenu: 'Start Ordering',
      dineInPreOrder: 'Start Ordering',
      ecom: 'Start Shopping',
      evoucher: 'Start Shopping',
      takeAway: 'Start Ordering',
    },
    deliveryAddressesTitle: 'Choose Delivery Address',
    modalDialog: {
      clearCart: {
        title: 'Change Location?',
        html: '<p>The items in your current shopping cart will be removed. Are you sure to change the store?</p>',
        place: 'New location: {{place}}',
        buttons: {
          ok: 'Confirm',
          dismiss: 'Cancel',
        },
      },
      noStore: {
        title: "We're Sorry",
        html: "<p>We don't deliver to that location</p>",
        buttons: {
          dismiss: 'Dismiss',
        },
      },
    },
    or: 'or',
    placeholder: {
      delivery: 'Choose a delivery address',
      selectStore: 'Choose a store',
      method: 'Choose an order method',
    },
    stores: {
      warehouse: 'Online Store',
    },
    table: 'Table {{table}}',
    title: 'How would you like to order?',
    values: {
      default: '[Order Method]',
      cateringTakeAway: 'Catering',
      delivery: 'Delivery',
      dineIn: 'Dine-in',
      dineInMenu: 'Dine-in Menu',
      dineInPreOrder: 'Dine-in Pre-order',
      ecom: 'Retail',
      evoucher: 'eVoucher',
      takeAway: 'Take-Away',
      takeAwayDineIn: 'Take-Away / Dine-in',
    },
  },
  orders: {
    deliveryType: {
      collectAtStore: 'Collect at store',
      deliveredByStore: 'Delivered by store',
      shippedFromWarehouse: 'Delivery',
      takeHome: 'In store',
      deliveredByCvs: 'Collect at convenience store',
      warehouseStockCollectAtStore: 'Collect at store',
      electronicPurchase: 'No delivery needed',
    },
    emptyScreen: {
      title: 'No Orders Yet',
      subtitle: 'Your orders will appear here.',
      button: 'Start Shopping',
    },
    orderNo: '#{{orderNo}}',
    orderReturnState: {
      title: 'Order Return: ',
      label: {
        applied: 'Requested',
      },
    },
    orderType: 'Order Type',
    pickupStore: 'Location: {{store}}',
    returnedItemCount: {
      zero: 'Returned {{count}} item',
      one: 'Returned {{count}} item',
      other: 'Returned {{count}} items',
    },
    sectionHeader: {
      present: 'Upcoming',
      past: 'Past Orders',
      dateFormat: 'YYYY MMMM',
    },
    statusLabelText: {
      cancelled: 'cancelled',
      completed: 'completed',
      declined: 'declined',
      paid: 'Paid',
      waitingForApproval: 'Waiting approval',
      paymentPending: 'Payment Pending',
      pending: 'Preparing',
    },
    total: 'Total: {{total}}',
    totalItemCount: {
      zero: '{{count}} item',
      one: '{{count}} item',
      other: '{{count}} items',
    },
    totalItemCountWithOrderStatus: {
      zero: '{{count}} item - {{status}}',
      one: '{{count}} item - {{status}}',
      other: '{{count}} items - {{status}}',
    },
    orderDateTime: '{{date}} at {{time}}',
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
  paymentProviderTokens: {
    emptyScreen: {
      title: 'You have no saved cards',
      button: 'Back',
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
      anonymous: 'Anonymous',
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
    categoryInDepartment: '{{category}} ({{department}})',
    viewItems: 'VIEW ITEMS',
    clear: 'CLEAR',
  },
  products: {
    orderMethodEmptyScreen: {
      title: 'Please choose an order method to continue',
      button: 'Choose Method',
    },
    header: {
      totalCount: {
        zero: 'Showing: {{count}} items',
        one: 'Showing: {{count}} item',
        other: 'Showing: {{count}} items',
      },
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
        one: '{{format}} Result',
        other: '{{format}} Results',
        zero: 'No Results',
      },
    },
  },
  profile: {
    showAvatar: 'Show profile picture',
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
      cameraDenied: 'Please allow camera access to take a photo.',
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
      shareMessage: 'Hi, sign up as a member of {{appName}} with my referral code {{code}}!',
      shareSubject: 'Sign up as a member of {{appName}}!',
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
      '<p>Please tick ("√") the box if you wish to receive promotional materials from {{appName}} by direct mailing, SMS, e-mail or phone. Under the Personal Data (Privacy) Ordinance of Hong Kong, we will not use your personal data for direct marketing without your consent. You may change your choice at any time, free of charge, by writing to us.</p>',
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
    errorScreen: {
      title: 'Sorry, we couldn’t load your return',
      button: 'Try Again',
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
      fullStop: '.',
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
    errorScreen: {
      title: 'Sorry, we couldn’t load your return',
      button: 'Try Again',
    },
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
  settings: {
    apiUrl: 'API URL',
    editApiUrl: 'API URL (tap to edit)',
    changeApiUrl: 'Change API URL',
    apply: 'Apply Change',
    copied: 'Copied!',
    failed: { title: 'Failed to connect this API', message: 'Please enter the correct address' },
    restart: { title: 'Restart', message: 'Please re-launch the app for the change to take effect' },
    info: {
      version: 'Version',
      appName: 'App Name',
      bundleId: 'Bundle ID',
      deviceId: 'Device ID',
      deviceUdid: 'Device UDID',
      userAgent: 'User Agent',
      locales: 'Locales',
      currencies: 'Currencies',
      country: 'Country',
      calendar: 'Calendar',
      temperatureUnit: 'Temperature Unit',
      timeZone: 'Timezone',
      uses24HourClock: 'Uses 24hr clock',
      brand: 'Brand',
      deviceName: 'Device name',
      deviceYear: 'Device year',
      os: 'OS',
      osVersion: 'OS version',
      simulator: 'Simulator',
      pushToken: 'Push Notification Token',
      auth: 'Store - auth',
      user: 'Store - user',
      cart: 'Store - cart',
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
