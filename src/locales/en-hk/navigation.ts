/**
 * Supplies the English titles of the app's screens, keyed by screen, plus the labels of some
 * header actions and tabs. The object has no logic, but `translationsEnHk` includes it, so
 * renaming or moving a key also changes `Translations`. The depth varies: `cart.title` is a text
 * with more titles beside it, whereas `customerRanksHome.title` is an object holding `choose` and
 * `upgrade`. Some titles are built from two entries: `mode.new` in place of `{{mode}}` turns
 * '{{mode}} Address' into 'New Address', so a translation must word both parts to fit together.
 * Several texts, such as 'Take-Away Cart', occur under more than one key and need changing in each
 * place.
 */
export const navigation = {
  accountHome: {
    title: 'Profile',
  },
  addressesHome: {
    title: 'Address Book',
  },
  addressEdit: {
    title: '{{mode}} Address',
    mode: {
      new: 'New',
      edit: 'Edit',
    },
  },
  applyReferralCode: {
    title: 'Enter Referral Code',
  },
  articlesHome: {
    title: 'News',
  },
  articleDetails: {
    title: 'News',
  },
  bankTransfer: {
    title: 'Bank Transfer',
  },
  brands: {
    title: 'Brands',
  },
  cart: {
    title: 'Cart',
    delivery: {
      title: 'Delivery Cart',
    },
    dineIn: {
      title: 'Dine-in Cart',
    },
    takeAway: {
      title: 'Take-Away Cart',
    },
    diningMode: {
      pickup: {
        title: 'Take-Away Cart',
      },
      dineIn: {
        title: 'Dine-in Cart',
      },
    },
  },
  checkout: {
    title: 'Checkout',
    editCartItem: {
      title: 'Edit Item',
    },
  },
  checkoutComplete: {
    title: 'Order Received',
  },
  checkoutPayment: {
    paymentMethods: {
      title: 'Payment Method',
    },
    makePayment: {
      title: 'Payment',
    },
  },
  countryPickerHome: {
    title: 'Select Country / Region',
  },
  coupons: {
    title: 'Coupons',
  },
  couponsHome: {
    title: 'My Offers',
    tabBarOptionOwned: 'Owned',
    tabBarOptionAvailable: 'Available',
  },
  couponDetail: {
    title: 'Details',
  },
  couponTokenDetail: {
    title: 'Details',
  },
  CouponTokensGroup: {
    title: 'My Offers',
  },
  couponTokenTransferTransactions: {
    title: 'Coupons Transfer History',
  },
  currentCustomerRankHome: {
    title: 'Membership',
  },
  customerRanksHome: {
    title: {
      choose: 'Choose a Plan',
      upgrade: 'Membership Upgrade / Extend',
    },
  },
  customerRankDetail: {
    title: 'Details',
  },
  discoverHome: {
    title: 'Discover',
  },
  editProfile: {
    action: {
      done: 'Done',
    },
    title: 'Edit Profile',
  },
  emailTokenAuthentication: {
    title: 'Email Verification',
  },
  favourites: {
    title: 'My Favourites',
  },
  favouritesHome: {
    title: 'My Favourites',
  },
  htmlPaymentForm: {
    title: 'Payment',
  },
  isolateCart: {
    title: 'Checkout',
  },
  languagePicker: {
    title: 'Language',
  },
  memberCart: {
    title: 'Checkout',
  },
  moreMenuHome: {
    title: 'Help',
  },
  notificationsHome: {
    title: 'Notifications',
  },
  orderDetail: {
    title: 'Order Details',
  },
  owned: {
    title: 'Purchased Items',
  },
  ownedHome: {
    title: 'Purchased Items',
  },
  ordersHome: {
    title: 'My Orders',
  },
  page: {
    title: '',
  },
  passwordChange: {
    title: '{{mode}} Password',
    mode: {
      add: 'Add',
      change: 'Change',
    },
    action: {
      done: 'Done',
    },
  },
  passwordForgotHome: {
    title: 'Forgot Password',
  },
  paymentProviderTokensHome: {
    title: 'My Payments',
  },
  pointsExpiry: {
    title: 'Points Expiry',
  },
  pointsHistory: {
    title: 'Points History',
  },
  pointsHistoryHome: {
    title: 'Points History',
  },
  pointsHome: {
    title: 'My Reward Points',
  },
  productDetail: {
    title: 'Product Details',
  },
  products: {
    title: 'Shop',
  },
  profileHome: {
    headerRight: {
      edit: 'Edit',
    },
    title: 'Personal details',
  },
  referral: {
    title: 'Referral Rewards',
  },
  removePaymentToken: {
    title: 'Remove this card?',
  },
  returnDetail: {
    title: 'Return Details',
  },
  returnRequest: {
    title: 'Return Application',
  },
  search: {
    title: 'Search',
  },
  selectBillingAddress: {
    action: {
      edit: 'Edit',
    },
    title: 'Select Billing Address',
  },
  selectDeliveryAddress: {
    action: {
      edit: 'Edit',
    },
    title: 'Select Delivery Address',
  },
  shopHome: {
    title: 'Shop',
  },
  signIn: {
    title: 'Sign In',
  },
  signInMobile: {
    title: 'Mobile',
  },
  signInEmail: {
    title: 'Email',
  },
  smsAuthentication: {
    title: 'SMS Verification',
  },
  storeDetail: {
    title: 'Store Details',
  },
  storeLocatorHome: {
    title: 'Locations',
  },
  storeLocatorModal: {
    title: 'Choose Store',
  },
  thankYouRegister: {
    title: 'Welcome',
  },
  register: {
    title: 'Sign Up',
  },
  usedCouponDetail: {
    title: 'Coupon History',
  },
  usedCouponsHome: {
    title: 'Coupon History',
  },
  settingsHome: {
    title: 'Developer Options',
  },
  transferableCouponTokens: {
    title: 'Send eVouchers',
  },
  transferableCouponTokensHome: {
    title: 'Send eVouchers',
  },
  transferableCouponTokensIn: {
    title: 'Received eVouchers',
  },
  transferableCouponTokenDetail: {
    title: 'Details',
  },
  voucherHome: {
    title: 'My Vouchers',
  },
  voucherDetail: {
    title: 'Details',
  },
  usedVouchersHome: {
    title: 'eVouchers History',
  },
  webBrowser: {
    title: '',
    action: {
      done: 'Done',
      back: 'Back',
      forward: 'Forward',
      reload: 'Reload',
      open: 'Open in Browser',
    },
  },
  dineInOrderPlaced: {
    title: 'Placed Orders',
  },
  dineInOrderComplete: {
    title: 'Order Complete',
  },
  userPreferDistrictSelector: {
    title: 'Preferred District',
  },
  deleteUserAccount: {
    title: 'Delete Account',
  },
  deleteUserAccountComplete: {
    title: 'Account Deleted',
  },
  usedCoupons: {
    title: 'Used',
  },
  expiredCoupons: {
    title: 'Expired',
  },
  reservations: {
    title: 'My Reservations',
  },
  expiredCouponDetail: {
    title: 'Expired Coupon',
  },
};
