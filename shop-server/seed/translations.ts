/** Chinese versions of the date formats in the app's translations. */
const chineseDateFormats = {
  screens: {
    coupons: { sectionHeader: { expiresAtDateFormat: 'YYYY年M月' } },
    pointsExpiry: { sectionTitle: { dateFormat: 'YYYY年M月' } },
    pointsHistory: { sectionTitle: { dateFormat: 'YYYY年M月' } },
    referral: { spendings: { itemDateFormat: 'YYYY年M月' } },
    reservations: { sectionHeader: { dateFormat: 'YYYY年M月' } },
  },
  ui: { moment: { longDateFormat: { L: 'YYYY年M月D日', l: 'YYYY年M月D日' } } },
};

/**
 * Fills in the unit now but leaves the double-brace placeholders for the app: with '分', the point
 * unit becomes `{{points}}分`. The caller spreads the result into `screens` after the date formats,
 * and a spread replaces whole top-level keys instead of merging them. That is why `pointsExpiry`
 * and `pointsHistory` copy their date formats in again. Without this, their section titles would
 * lose the Chinese format. `pointsHtml` is a separate parameter because the sentence differs by
 * locale, and the one for `zh-CN` leaves out the customer's rank.
 */
const createChinesePointsTexts = (unit: '分' | '點', pointsHtml: string) => ({
  account: {
    accountHeader: {
      membershipUpgradeProgress: { amounts: `{{value}}${unit} / {{total}}${unit}` },
      loyaltyPoints: { default: { html: pointsHtml } },
    },
  },
  customerRanks: { modalDialog: { extendWithOptions: { html: { or: '<p>— 或 —</p>' } } } },
  pointsExpiry: { ...chineseDateFormats.screens.pointsExpiry, item: { pointUnit: `{{points}}${unit}` } },
  pointsHistory: { ...chineseDateFormats.screens.pointsHistory, pointUnit: `{{points}}${unit}` },
});

/**
 * Each locale passes one such object to `createCheckoutTexts`, which places the texts under the
 * app's nested keys. A missing optional text adds no key at all, because spreading undefined adds
 * nothing, so that locale overrides nothing there. At present, only `en-HK` gives `pickupDetails`,
 * and only `zh-HK` gives `couponReminder`. The result is spread into `screens`, so a later sibling
 * called `checkout` or `orderDetail` would replace that whole group of texts, not merge with it.
 */
interface CheckoutTexts {
  /**
   * Label of the button in the checkout footer. It should name the payment as the next step, in
   * line with `confirmationHtml`, as "Continue to Payment" and "Ready to Pay?" do in English.
   */
  continueButton: string;
  /**
   * Becomes `descriptionHtml` of the confirmation, where each locale gives a heading and one
   * paragraph. It stands beside the pickup details, not around them, so it has to make sense for
   * orders with and without a pickup.
   */
  confirmationHtml: string;
  /** Title of the dialogs that appear if details are missing at checkout. */
  missingDetailsTitle: string;
  /**
   * Goes only into the `pickupTime` dialog, which combines it with the shared title. That key is
   * written out separately because the entries made from `missingDetailsDialogKeys` get a title
   * and nothing else: `agree`, for example, becomes an object with just `title`, so its body text
   * isn't overridden.
   */
  missingTakeAwayTimeHtml: string;
  /** Pickup location and time, shown when the customer confirms the order before paying. */
  pickupDetails?: string;
  /**
   * Used twice, for the checkout and for the member cart, so the wording has to suit both. Every
   * locale links to the same two relative targets, `terms-and-conditions` and `privacy-policy`.
   * Translate the link text but keep the `href` values, or the links will lead somewhere else in
   * that language.
   */
  termsHtml: string;
  /**
   * Fixed text that isn't derived from the payment icons in the theme or from any list of payment
   * methods. If the accepted methods change, edit the sentence in all four locales by hand.
   */
  acceptedPayments: string;
  /**
   * Ends up as `shippingCompany` in the address panel of the order details, so it labels the row
   * with the courier's name. With "Delivery Method" as the label, a courier called "By bicycle"
   * reads naturally, which it wouldn't after a label for a company.
   */
  deliveryMethodLabel: string;
  /** Dialog that appears when a customer with an unpaid order checks out again or changes the cart. */
  unpaidOrder: { title: string; html: string };
  /** Dialog that suggests applying a coupon. */
  couponReminder?: { title: string; html: string; buttons: { apply: string } };
}

/** Translation keys of the dialogs that appear if details are missing at checkout. */
const missingDetailsDialogKeys = [
  'agree',
  'billingAddress',
  'deliveryAddress',
  'deliveryMethod',
  'deliveryTime',
  'disableCheckout',
  'pickupStore',
  'taiwanInvoice',
];

/**
 * Creates the checkout texts. The texts mention the payment instead of the order, because diners have already
 * placed their order when they check out.
 */
const createCheckoutTexts = (texts: CheckoutTexts) => ({
  checkout: {
    agreeTerms: texts.termsHtml,
    footerView: { button: texts.continueButton },
    modalDialog: {
      ...Object.fromEntries(
        missingDetailsDialogKeys.map((key) => [key, { title: texts.missingDetailsTitle }]),
      ),
      pickupTime: { title: texts.missingDetailsTitle, html: texts.missingTakeAwayTimeHtml },
      ...(texts.couponReminder && { discountReminder: texts.couponReminder }),
    },
    paymentsAccepted: { title: texts.acceptedPayments },
  },
  checkoutOrderConfirmation: {
    descriptionHtml: texts.confirmationHtml,
    ...(texts.pickupDetails && {
      shipment: {
        htmlByType: { takeAway: texts.pickupDetails, diningMode: { pickup: texts.pickupDetails } },
      },
    }),
  },
  memberCart: { agreeTerms: texts.termsHtml },
  modalDialog: { modalParams: { declineOrderConfirmation: texts.unpaidOrder } },
  orderDetail: {
    deliveryAddressPanel: {
      shippingInfo: {
        // Label the courier as the delivery method, because the sample couriers have names such as
        // "By bicycle".
        shippingCompany: texts.deliveryMethodLabel,
        // Hide the row with the delivery date if the order has none.
        proposedDeliveryDateUnspecified: '',
      },
    },
  },
});

/** Labels for payments at an ATM or in a convenience store. */
const offlinePaymentTexts = {
  label: { BankCode: 'Bank Code', CodeNo: 'Account Number', ExpireDate: 'Pay By' },
  paymentType: { VACC: 'ATM Transfer' },
};

/** Texts that override the app's own translations, by locale and translation key. */
export const translationOverrides = {
  'en-HK': {
    tarvexError: {
      20404: 'This coupon can’t be used for this kind of order',
      40003: 'There is no account with this email address',
    },
    screens: {
      ...createCheckoutTexts({
        continueButton: 'Continue to Payment',
        confirmationHtml: '<h5>Ready to Pay?</h5> <p>You will be taken to our secure payment.</p>',
        missingDetailsTitle: 'Before You Pay',
        missingTakeAwayTimeHtml: 'You must choose a Take-Away time to continue.',
        pickupDetails: '<rounded>Take-Away Location:<br /><em>{{location}}<br />{{time}}</em></rounded>',
        termsHtml:
          '<p>I accept the <a href="terms-and-conditions"><u>Terms of Service</u></a> and <a href="privacy-policy"><u>Privacy Policy</u></a>.</p>',
        acceptedPayments: 'We accept credit and debit cards, e-wallets, bank transfer and cash',
        deliveryMethodLabel: 'Delivery Method',
        unpaidOrder: {
          title: 'Unfinished Payment',
          html: '<p>You have an order that is waiting for payment. Would you like to continue or cancel the payment?</p>',
        },
      }),
      cart: {
        inlineErrors: {
          checkoutNotAllowed:
            'Checkout not allowed on this item. Please remove it from your cart to proceed.',
          skuInactive: 'This item is not available. Please remove it from your cart to proceed.',
          soldOut: 'This item is out of stock at the moment. Please remove it from your cart to proceed.',
        },
        orderMethod: { takeAway: { default: 'Take-Away', collectAtStore: 'Take-Away' } },
      },
      passwordForgot: {
        modalDialog: {
          requestSuccess: {
            title: 'Reset Password',
            html: '<p>If there is an account for {{email}}, you will receive an email with instructions to reset your password.</p><p>No email? Please check the address and try again.</p>',
          },
        },
      },
      vouchers: { emptyScreen: { title: 'You don’t have any vouchers yet.' } },
      orderMethod: { values: { delivery: 'Food Delivery' } },
      productDetail: { button: { select: 'Select {{sizeOptionVariantLabel}} First' } },
      orders: {
        sectionHeader: { present: 'Today', dateFormat: 'MMMM YYYY' },
        statusLabelText: { cancelled: 'Cancelled', completed: 'Completed', declined: 'Declined' },
      },
      reservations: { item: { state: { pending: 'Booked' } } },
    },
    services: {
      orderService: { reservedPayment: { newebpay: offlinePaymentTexts, pay2go: offlinePaymentTexts } },
    },
    ui: {
      shipmentProgressBar: { ship: { waitingForApproval: { step3: 'Delivered' } } },
      alert: {
        itemAddedToCart: 'Added to your cart.',
        itemAddedToCartWithCoupon: 'Item and coupon added to your cart.',
      },
    },
  },
  'zh-HK': {
    ...chineseDateFormats,
    tarvexError: { 20404: '此優惠券不適用於此類訂單' },
    screens: {
      ...chineseDateFormats.screens,
      ...createCheckoutTexts({
        continueButton: '前往付款',
        confirmationHtml: '<h5>前往付款？</h5> <p>確認後，我們會帶您前往安全付款頁面。</p>',
        missingDetailsTitle: '未能前往付款',
        missingTakeAwayTimeHtml: '請先選擇外賣自取時間。',
        couponReminder: {
          title: '使用優惠券？',
          html: '按「使用」即可使用此優惠券。',
          buttons: { apply: '使用' },
        },
        termsHtml:
          '<p>我同意<a href="terms-and-conditions"><u>服務條款</u></a>及<a href="privacy-policy"><u>私隱政策</u></a>。</p>',
        acceptedPayments: '接受信用卡、扣賬卡、電子錢包、銀行轉賬及現金',
        deliveryMethodLabel: '送貨方式',
        unpaidOrder: {
          title: '付款尚未完成',
          html: '<p>您有一張訂單正等待付款。您想繼續付款，還是取消付款？</p>',
        },
      }),
      productDetail: { button: { select: '請先選擇{{sizeOptionVariantLabel}}' } },
      ...createChinesePointsTexts(
        '分',
        '<p>我的積分 <b>{{totalLoyaltyPoints}}分</b></p><p>於「{{currentCustomerRank}}」期間累積 <b>{{currentCustomerRankPointsAccumulated}}分</b></p>',
      ),
    },
  },
  'zh-CN': {
    ...chineseDateFormats,
    tarvexError: { 20404: '此优惠券不适用于此类订单' },
    screens: {
      ...chineseDateFormats.screens,
      ...createCheckoutTexts({
        continueButton: '去支付',
        confirmationHtml: '<h5>前往支付？</h5> <p>确认后，将为您跳转到安全支付页面。</p>',
        missingDetailsTitle: '暂时无法支付',
        missingTakeAwayTimeHtml: '请先选择外带取餐时间。',
        termsHtml:
          '<p>我同意<a href="terms-and-conditions"><u>服务条款</u></a>和<a href="privacy-policy"><u>隐私政策</u></a>。</p>',
        acceptedPayments: '支持银行卡、电子钱包、银行转账和现金',
        deliveryMethodLabel: '配送方式',
        unpaidOrder: {
          title: '支付尚未完成',
          html: '<p>您有一笔订单正在等待支付。您想继续支付，还是取消支付？</p>',
        },
      }),
      productDetail: { button: { select: '请先选择{{sizeOptionVariantLabel}}' } },
      ...createChinesePointsTexts('分', '<p>我的积分 <b>{{totalLoyaltyPoints}}分</b></p>'),
    },
  },
  'zh-TW': {
    ...chineseDateFormats,
    tarvexError: { 20404: '此優惠券不適用於此類訂單' },
    screens: {
      ...chineseDateFormats.screens,
      ...createCheckoutTexts({
        continueButton: '前往付款',
        confirmationHtml: '<h5>前往付款？</h5> <p>確認後，我們會帶您前往安全付款頁面。</p>',
        missingDetailsTitle: '還不能付款',
        missingTakeAwayTimeHtml: '請先選擇外帶取餐時間。',
        termsHtml:
          '<p>我同意<a href="terms-and-conditions"><u>服務條款</u></a>與<a href="privacy-policy"><u>隱私權政策</u></a>。</p>',
        acceptedPayments: '接受信用卡、簽帳金融卡、電子支付、銀行轉帳與現金',
        deliveryMethodLabel: '配送方式',
        unpaidOrder: {
          title: '付款尚未完成',
          html: '<p>您有一筆訂單正在等待付款。您要繼續付款，還是取消付款？</p>',
        },
      }),
      productDetail: { button: { select: '請先選擇{{sizeOptionVariantLabel}}' } },
      ...createChinesePointsTexts(
        '點',
        '<p>我的點數 <b>{{totalLoyaltyPoints}}點</b></p><p>於「{{currentCustomerRank}}」期間累積 <b>{{currentCustomerRankPointsAccumulated}}點</b></p>',
      ),
    },
  },
};
