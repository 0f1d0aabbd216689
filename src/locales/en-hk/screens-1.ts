/**
 * Supplies English texts for screens from the address book to saved cards, grouped by screen and
 * then by part, such as `emptyScreen`, `errors` or `modalDialog`. Names in double braces mark
 * where values go, so renaming one also affects whatever supplies the value. `subtotalWithQty`
 * varies by quantity: its `other` form with a `count` of 3 reads 'Subtotal (3 Items)', while
 * `zero` and `one` omit the number. Spaces at the edges of pieces like 'Valid Period: ' and ' PTS'
 * separate them from the adjoining value. Entries named `html` can contain tags, and the link
 * target inside `upgradeMembership.html` is a path, not wording to translate.
 */
export const screens1 = {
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
        label: 'Default delivery address',
        placeholder: '',
      },
      isBilling: {
        label: 'Default billing address',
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
  canTransferInTransferableCouponTokens: {
    emptyScreen: {
      title: 'You don’t have any eVouchers',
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
      pickStoreTitle: 'Pickup Store',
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
  countryPicker: {
    emptyScreen: {
      title: 'No countries or regions found',
    },
  },
  paymentProviderTokens: {
    emptyScreen: {
      title: 'You have no saved cards',
      button: 'Back',
    },
  },
};
