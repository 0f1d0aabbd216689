/*
 * Describes as constant data the stacks and screens of the account area, with the URL paths, link
 * parameters, login requirements and headers of their routes. AccountStack is the entry: it starts
 * at AccountHome, and every route in it except Page leads to another navigator through holds. That
 * value is a string key, not an object reference, so renaming a navigator means changing each
 * holds that names it, including those in application.ts. One stack can be held from several
 * places, and what the holding route declares stays with that route: both routes that hold
 * NotificationsStack list pushMessageId themselves. The closing as const satisfies checks the
 * shape yet keeps the literal names in the type.
 */
import type { Navigators, RouteDefinition } from './definition';
import { productDetailRoute, productListLinkParams, productSearchRoute } from './shared';

/**
 * One object serves as both StoreLocatorStack and TabBarStoreLocatorStack, so a route or header
 * changed here changes in both. Two keys let the places that hold the stack name different
 * navigators: StoreLocator in AccountStack and StoreLocatorFullScreen in AppStack hold the first,
 * and the TabBarStoreLocator tab holds the second. The stack has no path of its own because its
 * holders supply it, stores for the account route and storeLocator for the tab; only StoreDetail
 * adds a segment, the store's ID. StoreLocatorModal names StoreLocatorScreen directly instead of
 * this stack, so a route added here does not become part of that modal.
 */
const storeLocatorStack = {
  kind: 'stack',
  routes: {
    StoreLocatorHome: {
      screen: 'StoreLocatorScreen',
      header: { title: 'navigation.storeLocatorHome.title' },
    },
    StoreDetail: {
      screen: 'StoreDetailScreen',
      path: ':storeId',
      header: { title: 'navigation.storeDetail.title' },
    },
  },
} as const satisfies Navigators[string];

/**
 * Shared by MoreMenuHome and MoreMenuItem, so the list and a page opened from the same stack keep
 * identical header settings. MoreMenuStack is held by the Help route of AccountStack and by
 * MoreMenuModal, so an edit here shows up in both places. No other header in accountNavigators
 * sets keepsEmptyTitle, which means that replacing this constant with the usual pair of title and
 * titleParam would silently drop that setting. The other routes that use PageScreen, such as Page
 * in NotificationsStack, define their own headers and are not affected. Checking against
 * RouteDefinition here reports a misspelt header key at this constant instead of at the routes
 * that use it.
 */
const helpPageHeader = {
  title: 'navigation.moreMenuHome.title',
  titleParam: 'title',
  keepsEmptyTitle: true,
} as const satisfies RouteDefinition['header'];

/** The navigators of the account tab, except those for coupons, points and membership. */
export const accountNavigators = {
  AccountStack: {
    kind: 'stack',
    initial: 'AccountHome',
    routes: {
      AccountHome: { holds: 'AccountHomeStack' },
      Addresses: { holds: 'AddressesStack', path: 'addresses' },
      Coupons: { holds: 'CouponsStack', path: 'coupons' },
      CurrentCustomerRank: { holds: 'CurrentCustomerRankStack', path: 'current-customer-rank' },
      CustomerRanks: { holds: 'CustomerRanksStack', path: 'customer-ranks' },
      CouponTokenTransferTransactions: {
        holds: 'CouponTokenTransferTransactionsStack',
        path: 'coupon-token-transfer-transactions',
        requireLogin: true,
      },
      Vouchers: { holds: 'VouchersStack', path: 'vouchers', requireLogin: true },
      Favourites: { holds: 'FavouritesStack', path: 'favourites' },
      Help: { holds: 'MoreMenuStack', path: 'help' },
      News: { holds: 'ArticlesStack', path: 'news' },
      Page: { screen: 'PageScreen', header: { titleParam: 'title' } },
      Orders: { holds: 'OrdersStack', path: 'orders' },
      Owned: { holds: 'OwnedStack', path: 'owned', requireLogin: true },
      PaymentProviderTokens: {
        holds: 'PaymentProviderTokensStack',
        path: 'payment-provider-tokens',
        requireLogin: true,
      },
      PointsHistory: { holds: 'PointsHistoryStack', path: 'points-history', requireLogin: true },
      Points: { holds: 'PointsStack', path: 'points', requireLogin: true },
      Profile: { holds: 'ProfileStack', path: 'profile' },
      Referral: { holds: 'ReferralStack', path: 'referral' },
      Reservations: { holds: 'ReservationsStack', path: 'reservations', requireLogin: true },
      StoreLocator: { holds: 'StoreLocatorStack', path: 'stores' },
      UsedCoupons: { holds: 'UsedCouponsStack', path: 'used-coupons', requireLogin: true },
      UsedVouchers: { holds: 'UsedVouchersStack', path: 'used-vouchers', requireLogin: true },
      UserNotifications: {
        holds: 'NotificationsStack',
        path: 'notifications',
        linkParams: ['pushMessageId'],
      },
    },
  },
  AccountHomeStack: {
    kind: 'stack',
    routes: {
      AccountHome: {
        screen: 'AccountScreen',
        header: { title: 'navigation.accountHome.title', right: 'avatar' },
      },
    },
  },
  AddressesStack: {
    kind: 'stack',
    routes: {
      AddressesHome: {
        screen: 'AddressesScreen',
        header: { title: 'navigation.addressesHome.title', right: 'addAddress' },
      },
      AddressEdit: {
        screen: 'AddressEditScreen',
        header: { title: 'addressEdit', left: 'publishedOrBack' },
      },
    },
  },
  FavouritesStack: {
    kind: 'stack',
    routes: {
      FavouritesHome: { screen: 'FavouritesScreen', header: { title: 'navigation.favouritesHome.title' } },
      ProductDetail: { ...productDetailRoute, header: { title: 'navigation.productDetail.title' } },
    },
  },
  MoreMenuStack: {
    kind: 'stack',
    routes: {
      MoreMenuHome: { screen: 'MoreMenuScreen', header: helpPageHeader },
      // Show the URL `/pages/:slug` for pages that were opened by slug. The path `:id` would lack the ID, so
      // a reload could not find the page.
      MoreMenuItem: { screen: 'PageScreen', path: ':id', reloadPath: '/pages/:slug', header: helpPageHeader },
    },
  },
  NotificationsStack: {
    kind: 'stack',
    initial: 'NotificationsHome',
    routes: {
      NotificationsHome: {
        screen: 'NotificationsScreen',
        header: { title: 'navigation.notificationsHome.title' },
      },
      Products: {
        screen: 'ProductsScreen',
        path: 'products',
        linkParams: productListLinkParams,
        header: { title: 'navigation.products.title', titleParam: 'title', middle: 'orderMethod' },
      },
      ProductSearch: productSearchRoute,
      ProductDetail: productDetailRoute,
      Favourites: {
        screen: 'FavouritesScreen',
        header: { title: 'navigation.favourites.title', titleParam: 'title' },
      },
      Owned: { screen: 'OwnedScreen', header: { title: 'navigation.owned.title', titleParam: 'title' } },
      Page: { screen: 'PageScreen', header: { title: 'navigation.page.title', titleParam: 'title' } },
      ArticleDetail: {
        screen: 'ArticleDetailScreen',
        path: 'article/:id',
        header: { title: 'navigation.articleDetails.title', titleParam: 'title' },
      },
      CouponDetail: {
        screen: 'CouponDetailScreen',
        header: { title: 'navigation.couponDetail.title', titleParam: 'title' },
      },
      CouponTokenDetail: {
        screen: 'CouponTokenDetailScreen',
        path: 'coupon/:couponTokenId',
        header: { title: 'navigation.couponTokenDetail.title', titleParam: 'title' },
      },
    },
  },
  OrdersStack: {
    kind: 'stack',
    initial: 'OrdersHome',
    routes: {
      OrdersHome: {
        screen: 'OrdersScreen',
        header: { title: 'navigation.ordersHome.title', screen: 'orders' },
      },
      OrderDetail: {
        screen: 'OrderDetailScreen',
        path: ':orderId',
        // Keep these parameters in the URL, so that a reload during a pending payment doesn't lose them.
        linkParams: ['checkoutType', 'unsettledAt'],
        isAvailableOffline: true,
        header: { title: 'navigation.orderDetail.title' },
      },
      ReturnRequest: {
        screen: 'ReturnRequestScreen',
        path: ':orderId/return',
        requireLogin: true,
        header: { title: 'navigation.returnRequest.title' },
      },
      ReturnDetail: {
        screen: 'ReturnDetailScreen',
        path: ':orderId/returns',
        requireLogin: true,
        header: { title: 'navigation.returnDetail.title' },
      },
    },
  },
  OwnedStack: {
    kind: 'stack',
    routes: {
      OwnedHome: { screen: 'OwnedScreen', header: { title: 'navigation.ownedHome.title' } },
      ProductDetail: { ...productDetailRoute, header: { title: 'navigation.productDetail.title' } },
    },
  },
  PaymentProviderTokensStack: {
    kind: 'stack',
    routes: {
      PaymentProviderTokensHome: {
        screen: 'PaymentProviderTokensScreen',
        header: { title: 'navigation.paymentProviderTokensHome.title' },
      },
    },
  },
  ProfileStack: {
    kind: 'stack',
    routes: {
      ProfileHome: { screen: 'ProfileScreen', header: { title: 'navigation.profileHome.title' } },
      EditProfile: {
        screen: 'ProfileEditScreen',
        path: 'edit',
        header: { title: 'navigation.editProfile.title' },
      },
      Addresses: { screen: 'AddressesScreen', header: { title: 'navigation.addressesHome.title' } },
      AddressEdit: { screen: 'AddressEditScreen', header: { title: 'addressEdit' } },
      PasswordChange: {
        screen: 'PasswordChangeScreen',
        path: 'password',
        header: { title: 'passwordChange', right: 'passwordDone' },
      },
      ApplyReferralCode: {
        screen: 'ApplyReferralCodeScreen',
        header: { title: 'navigation.applyReferralCode.title' },
      },
      UserPreferDistrictSelector: {
        screen: 'UserPreferDistrictSelectorScreen',
        path: 'district',
        header: { title: 'navigation.userPreferDistrictSelector.title' },
      },
      DeleteUserAccount: {
        screen: 'DeleteUserAccountScreen',
        path: 'delete',
        header: { title: 'navigation.deleteUserAccount.title' },
      },
    },
  },
  ReservationsStack: {
    kind: 'stack',
    routes: {
      ReservationsHome: {
        screen: 'ReservationsScreen',
        path: 'reservations',
        header: { title: 'navigation.reservations.title' },
      },
    },
  },
  StoreLocatorStack: storeLocatorStack,
  TabBarStoreLocatorStack: storeLocatorStack,
} as const satisfies Navigators;
