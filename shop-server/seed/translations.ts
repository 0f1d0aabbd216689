/** How a month and a day are written wherever the Chinese tables have a form of their own. */
const chineseDates = {
  screens: {
    coupons: { sectionHeader: { expiresAtDateFormat: 'YYYY年M月' } },
    pointsExpiry: { sectionTitle: { dateFormat: 'YYYY年M月' } },
    pointsHistory: { sectionTitle: { dateFormat: 'YYYY年M月' } },
    referral: { spendings: { itemDateFormat: 'YYYY年M月' } },
    reservations: { sectionHeader: { dateFormat: 'YYYY年M月' } },
  },
  ui: { moment: { longDateFormat: { L: 'YYYY年M月D日', l: 'YYYY年M月D日' } } },
};

const points = (html: string) => ({
  account: {
    accountHeader: {
      membershipUpgradeProgress: { amounts: '{{value}}分 / {{total}}分' },
      loyaltyPoints: { default: { html } },
    },
  },
  pointsExpiry: { ...chineseDates.screens.pointsExpiry, item: { pointUnit: '{{points}}分' } },
  pointsHistory: { ...chineseDates.screens.pointsHistory, pointUnit: '{{points}}分' },
});

/** Whoever has ordered at a table has only to pay, so the checkout ends with the way to the payment. */
const toPayment = (button: string, descriptionHtml: string) => ({
  checkout: { footerView: { button } },
  checkoutOrderConfirmation: { descriptionHtml },
});

/** The words that this brand says in its own way, by the application's keys. */
export const translationOverride = {
  'en-HK': {
    screens: {
      ...toPayment(
        'Continue to Payment',
        '<h5>Ready to Pay?</h5> <p>You will be taken to our secure payment.</p>',
      ),
      memberCart: { textButton: { remove: 'Remove' } },
      cart: {
        inlineErrors: {
          checkoutNotAllowed:
            'Checkout not allowed on this item. Please remove it from your cart to proceed.',
          skuInactive: 'This item is not available. Please remove it from your cart to proceed.',
          soldOut: 'This item is out of stock at the moment. Please remove it from your cart to proceed.',
        },
      },
      orders: {
        sectionHeader: { dateFormat: 'MMMM YYYY' },
        statusLabelText: { cancelled: 'Cancelled', completed: 'Completed', declined: 'Declined' },
      },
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
    ...chineseDates,
    screens: {
      ...chineseDates.screens,
      ...toPayment('前往付款', '<h5>前往付款？</h5> <p>確認後，我們會帶您前往安全付款頁面。</p>'),
      ...points(
        '<p>我的積分 <b>{{totalLoyaltyPoints}}分</b></p><p>於「{{currentCustomerRank}}」期間累積 <b>{{currentCustomerRankPointsAccumulated}}分</b></p>',
      ),
    },
  },
  'zh-CN': {
    ...chineseDates,
    screens: {
      ...chineseDates.screens,
      ...toPayment('去支付', '<h5>前往支付？</h5> <p>确认后，将为您跳转到安全支付页面。</p>'),
      ...points('<p>我的积分 <b>{{totalLoyaltyPoints}}分</b></p>'),
    },
  },
};
