/**
 * Supplies the English text for the app's screens as one nested constant, grouped by screen and
 * then by section, with no logic of its own. Key paths are the contract with the code that reads
 * them, so translate or reword values but leave keys alone. Names in double braces, such as
 * {{count}}, are slots for runtime values and must keep their spelling. Groups with zero, one and
 * other hold count-dependent wording: in totalItemCount, a count of 3 under other reads "3 items".
 * Some values carry HTML tags or \n breaks, and expiresAtDateFormat and dateFormat hold date
 * patterns, not prose.
 */
export const screens2 = {
  camera: {
    message: 'Align barcode or QR Code\nwithin frame to scan',
    title: 'Scan',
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
      addPromoCode: 'Add promo code',
      addNote: 'Add note',
      edit: 'Edit',
    },
    promotion: {
      title: 'Promotion',
      note: 'One promo code per order',
    },
    pickupStoreLocation: {
      default: 'Pickup Store',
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
  checkoutPayment: {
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
  countrySelector: {
    search: 'Search country or code',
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
      zero: 'Free',
    },
    viewMore: 'View Details',
    emptyScreen: {
      title: 'No Memberships to Show',
      button: 'Try Again',
    },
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
  discover: {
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
      addPromoCode: 'Add promo code',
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
  notifications: {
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
        '<p>Payments by ATM transfer or convenience store code take about 6 to 24 hours to show on your order.<br />If your order has not been updated after that, please contact our customer service.</p>',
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
};
