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
        default: 'Delivery Method Not Available For This Order',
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
};
