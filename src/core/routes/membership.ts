/*
 * Declares the nested navigators for coupons, vouchers, customer ranks, points and referrals as
 * one constant, which the route index spreads into its table. A stack's home route can hold a tab
 * navigator through `holds`, which must equal a key of the combined table; the index checks this
 * when it assigns the table to `navigators`. Navigator names must stay unique there, because a
 * later spread replaces an earlier entry whole. Route names may repeat across stacks, but they
 * then share one entry in `RouteParams`. `as const` keeps the literal names from which the index
 * derives its types, while `satisfies` checks shapes and title keys.
 */
import type { Navigators } from './definition';
import { couponTokensGroupRoute, orderConfirmationRoute, paymentRoutes, productDetailRoute } from './shared';

/**
 * Owned, used and expired coupons as well as vouchers open this one screen, and their routes
 * differ in the parameters they supply: `couponTokenId`, `token`, or `couponUsageId` with a
 * default `mode`. Leave the constant without a `string` annotation. Its inferred literal type
 * flows through the routes into `ScreenName`, and a plain `string` would widen that whole union,
 * so a misspelt screen name would no longer fail to compile wherever `ScreenName` is required.
 */
const couponTokenScreenName = 'CouponTokenDetailScreen';

/**
 * Shared by the used coupons and used vouchers stacks, so an edit here changes both. The path has
 * no leading slash and is therefore resolved below each stack's own path: a URL ending in
 * `usages/42` opens the route with `couponUsageId` 42, and `mode` comes from the defaults.
 * `getPathParameters` yields only `couponUsageId` for this path, and without `linkParams` this
 * definition does not let a link set `mode`. `as const` is needed because the object is built
 * outside the table: otherwise `title` would widen to `string` and fail the `satisfies` check
 * below.
 */
const usedCouponDetailRoute = {
  screen: couponTokenScreenName,
  path: 'usages/:couponUsageId',
  params: { mode: 'usage' },
  header: { title: 'navigation.usedCouponDetail.title' },
} as const;

/** The navigators for coupons, vouchers, points and membership. */
export const membershipNavigators = {
  CouponsStack: {
    kind: 'stack',
    routes: {
      CouponsHome: {
        holds: 'CouponsHomeTabs',
        path: '',
        header: { title: 'navigation.couponsHome.title', below: 'points' },
      },
      CouponDetail: {
        screen: 'CouponDetailScreen',
        path: '/user/coupons/:couponId',
        header: { title: 'navigation.couponDetail.title' },
      },
      CouponTokenDetail: {
        screen: couponTokenScreenName,
        path: '/user/my-coupons/:couponTokenId',
        header: { title: 'navigation.couponTokenDetail.title' },
      },
      CouponTokenDetailByToken: {
        screen: couponTokenScreenName,
        path: 'tokens/:token',
        linkParams: ['transfer', 'couponId'],
        header: { title: 'navigation.couponTokenDetail.title' },
      },
      CouponTokensGroup: couponTokensGroupRoute,
      ProductDetail: { ...productDetailRoute, resetsOnCommerceTypeChange: true },
    },
  },
  CouponsHomeTabs: {
    kind: 'topTabs',
    tabOrderSetting: 'COUPONS_HOME_TABS_ORDER',
    labels: {
      MyCoupons: 'navigation.couponsHome.tabBarOptionOwned',
      Coupons: 'navigation.couponsHome.tabBarOptionAvailable',
    },
    routes: {
      MyCoupons: { screen: 'CouponTokensScreen', path: 'coupon_tokens' },
      Coupons: { screen: 'CouponsScreen', path: 'coupon_market' },
    },
  },
  CouponTokenTransferTransactionsStack: {
    kind: 'stack',
    routes: {
      CouponTokenTransferTransactionsHome: {
        screen: 'CouponTokenTransferTransactionsScreen',
        path: 'coupon_token_transfer_transactions',
        header: { title: 'navigation.couponTokenTransferTransactions.title' },
      },
    },
  },
  VouchersStack: {
    kind: 'stack',
    routes: {
      VouchersHome: {
        screen: 'VouchersScreen',
        params: { schemaType: 'vouchers' },
        header: { title: 'navigation.voucherHome.title' },
      },
      CouponTokenDetail: {
        screen: couponTokenScreenName,
        path: ':couponTokenId',
        header: { title: 'navigation.voucherDetail.title' },
      },
      ProductDetail: productDetailRoute,
    },
  },
  UsedCouponsStack: {
    kind: 'stack',
    routes: {
      UsedCouponsHome: {
        holds: 'UsedCouponsHomeTabs',
        path: '',
        header: { title: 'navigation.usedCouponsHome.title' },
      },
      UsedCouponDetail: usedCouponDetailRoute,
      ExpiredCouponDetail: {
        screen: couponTokenScreenName,
        path: 'expired/:couponTokenId',
        params: { mode: 'usage' },
        header: { title: 'navigation.expiredCouponDetail.title' },
      },
    },
  },
  UsedCouponsHomeTabs: {
    kind: 'topTabs',
    tabOrderSetting: 'USED_COUPONS_HOME_TABS_ORDER',
    labels: {
      UsedCoupons: 'navigation.usedCoupons.title',
      ExpiredCoupons: 'navigation.expiredCoupons.title',
    },
    routes: {
      UsedCoupons: { screen: 'UsedCouponsScreen', path: 'used_coupons' },
      ExpiredCoupons: { screen: 'ExpiredCouponsScreen', path: 'expired_coupons' },
    },
  },
  UsedVouchersStack: {
    kind: 'stack',
    routes: {
      UsedVouchersHome: {
        screen: 'UsedCouponsScreen',
        params: { schemaType: 'usedVouchers' },
        header: { title: 'navigation.usedVouchersHome.title' },
      },
      UsedCouponDetail: usedCouponDetailRoute,
    },
  },
  CurrentCustomerRankStack: {
    kind: 'stack',
    routes: {
      CurrentCustomerRankHome: {
        screen: 'CurrentCustomerRankScreen',
        header: { title: 'navigation.currentCustomerRankHome.title' },
      },
      CustomerRankDetail: {
        screen: 'CustomerRankDetailScreen',
        header: { title: 'navigation.customerRankDetail.title' },
      },
    },
  },
  CustomerRanksStack: {
    kind: 'stack',
    routes: {
      CustomerRanksHome: { screen: 'CustomerRanksScreen', header: { title: 'customerRanks' } },
      CustomerRankDetail: {
        screen: 'CustomerRankDetailScreen',
        header: { title: 'navigation.customerRankDetail.title' },
      },
      MemberCheckout: { screen: 'MemberCartScreen', header: { title: 'navigation.memberCart.title' } },
      CheckoutOrderConfirmationModal: orderConfirmationRoute,
      ...paymentRoutes,
    },
  },
  MemberCheckoutStack: {
    kind: 'stack',
    routes: {
      MemberCheckoutHome: { screen: 'MemberCartScreen', header: { title: 'navigation.memberCart.title' } },
      CheckoutOrderConfirmationModal: orderConfirmationRoute,
      ...paymentRoutes,
    },
  },
  PointsStack: {
    kind: 'stack',
    routes: {
      PointsHome: {
        holds: 'PointsHomeTabs',
        path: '',
        header: { title: 'navigation.pointsHome.title', below: 'pointsWithRewards', screen: 'points' },
      },
    },
  },
  PointsHomeTabs: {
    kind: 'topTabs',
    labels: {
      PointsExpiry: 'navigation.pointsExpiry.title',
      PointsHistory: 'navigation.pointsHistory.title',
    },
    routes: {
      PointsExpiry: { screen: 'PointsExpiryScreen', path: 'expiry' },
      PointsHistory: { screen: 'PointsHistoryScreen', path: 'history' },
    },
  },
  PointsHistoryStack: {
    kind: 'stack',
    routes: {
      PointsHistoryHome: {
        screen: 'PointsHistoryScreen',
        header: { title: 'navigation.pointsHistoryHome.title' },
      },
    },
  },
  ReferralStack: {
    kind: 'stack',
    routes: {
      Referral: {
        screen: 'ReferralScreen',
        path: 'referral',
        header: { title: 'navigation.referral.title' },
      },
    },
  },
} as const satisfies Navigators;
