/*
 * Declares, as one constant object, the stack navigators from the home page to the checkout,
 * pairing each route name with a screen, URL path, parameters and header options. A route either
 * names a `screen` or uses `holds` to nest another navigator, as `Orders` does with `OrdersStack`.
 * Shared route objects are reused whole or spread, with the stack's own keys after the spread
 * because later keys win. The spread is shallow, so a new `header` replaces the shared one
 * entirely. `as const satisfies Navigators` checks the shape but keeps the literal names.
 * `ShopStack` sets `initial` because `ShopHome` is not its first route.
 */
import type { Navigators, RouteDefinition } from './definition';
import {
  completedCheckoutOptions,
  couponTokensGroupRoute,
  orderConfirmationRoute,
  paymentRoutes,
  productDetailRoute,
  productListLinkParams,
  productSearchRoute,
} from './shared';

/**
 * Leaves out `path`, because each stack that shows an article adds its own after the spread.
 * `HomeStack` uses `news/:id`, since its articles share the stack with products, stores and
 * account screens, while `ArticlesStack` uses just `:id`. Only the `HomeStack` route also sets
 * `linkParams`, so a link parameter needed in both stacks belongs here, and `HomeStack` must then
 * repeat it, because its own `linkParams` array replaces this one instead of extending it. The
 * same holds for `header`: a stack that overrides it to change the title must repeat `right:
 * 'shareArticle'` to keep that entry.
 */
const articleDetailRoute = {
  screen: 'ArticleDetailScreen',
  header: { title: 'navigation.articlesHome.title', right: 'shareArticle' },
} as const satisfies RouteDefinition;

/**
 * Base of the product lists in `ShopStack`, which differ only in `path`: `Brand`, for example,
 * becomes this object plus `path: 'brand'`. `ProductSearch` also adds `searchMode` and builds on
 * this object instead of `productSearchRoute`, so that it keeps the `orderMethod` header and
 * `resetsOnCommerceTypeChange`, which the shared route doesn't have. The header has no fixed
 * `title`, only `titleParam`, so a link that should show a title has to pass the `title`
 * parameter, which `productListLinkParams` allows. Product lists in `HomeStack`, `ArticlesStack`
 * and `DiscoverStack` are written out separately, so a change here doesn't reach them.
 */
const productListRoute = {
  screen: 'ProductsScreen',
  linkParams: productListLinkParams,
  header: { titleParam: 'title', middle: 'orderMethod', screen: 'products' },
  resetsOnCommerceTypeChange: true,
} as const satisfies RouteDefinition;

/** The navigators for the home page, news, shop, cart and checkout. */
export const shopNavigators = {
  HomeStack: {
    kind: 'stack',
    routes: {
      Home: { screen: 'HomeScreen', header: { middle: 'logo', screen: 'home' } },
      Group: {
        screen: 'ProductsScreen',
        path: 'group',
        linkParams: productListLinkParams,
        header: { titleParam: 'title' },
      },
      Products: {
        screen: 'ProductsScreen',
        path: 'products',
        linkParams: productListLinkParams,
        header: { title: 'navigation.shopHome.title', titleParam: 'title' },
      },
      ProductSearch: productSearchRoute,
      ProductDetail: productDetailRoute,
      ArticlesHome: {
        screen: 'ArticlesScreen',
        path: 'news',
        header: { title: 'navigation.articlesHome.title' },
      },
      ArticleDetail: { ...articleDetailRoute, path: 'news/:id', linkParams: ['articleId'] },
      StoreDetail: {
        screen: 'StoreDetailScreen',
        path: 'user/stores/:storeId',
        header: { title: 'navigation.storeDetail.title' },
      },
      CouponTokenDetail: {
        isLocal: true,
        screen: 'CouponTokenDetailScreen',
        path: 'my-coupons/:couponTokenId',
        header: { title: 'navigation.couponTokenDetail.title' },
      },
      CouponTokensGroup: { ...couponTokensGroupRoute, isLocal: true },
      // Account screens that the home page links to. They open in this stack, so that the back button returns
      // to the home page.
      Addresses: { isLocal: true, holds: 'AddressesStack', path: 'addresses' },
      Coupons: { isLocal: true, holds: 'CouponsStack', path: 'coupons' },
      CurrentCustomerRank: { isLocal: true, holds: 'CurrentCustomerRankStack', path: 'rank' },
      CustomerRanks: { isLocal: true, holds: 'CustomerRanksStack', path: 'ranks' },
      Favourites: { isLocal: true, holds: 'FavouritesStack', path: 'favourites' },
      Help: { isLocal: true, holds: 'MoreMenuStack', path: 'help' },
      Orders: { isLocal: true, holds: 'OrdersStack', path: 'orders' },
      Profile: { isLocal: true, holds: 'ProfileStack', path: 'profile' },
      Referral: { isLocal: true, holds: 'ReferralStack', path: 'referral' },
      Reservations: { isLocal: true, holds: 'ReservationsStack', path: 'bookings', requireLogin: true },
      StoreLocator: { isLocal: true, holds: 'StoreLocatorStack', path: 'stores' },
      UserNotifications: { isLocal: true, holds: 'NotificationsStack', path: 'messages' },
      Page: { screen: 'PageScreen' },
    },
  },
  ArticlesStack: {
    kind: 'stack',
    routes: {
      ArticlesHome: {
        screen: 'ArticlesScreen',
        header: { title: 'navigation.articlesHome.title', middle: 'logoBySetting' },
      },
      ArticleDetail: { ...articleDetailRoute, path: ':id' },
      Products: { screen: 'ProductsScreen', path: 'products', linkParams: productListLinkParams, header: {} },
      ProductSearch: productSearchRoute,
      ProductDetail: productDetailRoute,
      Page: { screen: 'PageScreen' },
    },
  },
  ShopStack: {
    kind: 'stack',
    initial: 'ShopHome',
    routes: {
      Brand: { ...productListRoute, path: 'brand' },
      Brands: {
        screen: 'BrandsScreen',
        path: 'brands',
        header: { title: 'navigation.brands.title' },
        resetsOnCommerceTypeChange: true,
      },
      Category: { ...productListRoute, path: 'category' },
      Department: { ...productListRoute, path: 'department' },
      Group: { ...productListRoute, path: 'group' },
      Label: { ...productListRoute, path: 'label' },
      Products: { ...productListRoute, path: 'products' },
      ProductSearch: { ...productListRoute, path: 'productSearch', params: { searchMode: true } },
      ProductDetail: { ...productDetailRoute, resetsOnCommerceTypeChange: true },
      ShopHome: {
        screen: 'SearchScreen',
        header: { title: 'navigation.shopHome.title', middle: 'orderMethod', right: 'search' },
      },
      SearchHome: { screen: 'SearchScreen', header: { title: 'navigation.search.title' } },
      ShopNextLevel: {
        screen: 'ShopScreen',
        path: 'menu',
        header: { title: 'navigation.shopHome.title' },
        linkParams: ['pageUrl'],
      },
      DineInOrderPlaced: {
        screen: 'CheckoutScreen',
        params: { isDineInOrderPlaced: true },
        reloadPath: '/shop',
        header: { title: 'navigation.dineInOrderPlaced.title' },
      },
      CheckoutOrderConfirmationModal: orderConfirmationRoute,
      ...paymentRoutes,
      DineInOrderComplete: {
        ...completedCheckoutOptions,
        screen: 'OrderDetailScreen',
        header: { title: 'navigation.dineInOrderComplete.title' },
      },
      DineInComplete: {
        screen: 'DineInCompleteScreen',
        header: { title: 'navigation.dineInOrderComplete.title' },
      },
    },
  },
  CartStack: {
    kind: 'stack',
    routes: {
      CartHome: {
        screen: 'CartHomeContainer',
        header: { title: 'cart', titleParam: 'title' },
      },
      ProductDetail: productDetailRoute,
      CheckoutComplete: {
        ...completedCheckoutOptions,
        screen: 'CheckoutCompleteScreen',
        header: { title: 'navigation.checkoutComplete.title', left: 'nothing' },
      },
    },
  },
  CheckoutStack: {
    kind: 'stack',
    routes: {
      Checkout: { screen: 'CheckoutScreen', header: { title: 'navigation.checkout.title' } },
      Addresses: {
        screen: 'AddressesScreen',
        header: {
          title: 'navigation.selectDeliveryAddress.title',
          titleParam: 'headerTitle',
          right: 'addAddress',
        },
      },
      AddressEdit: {
        screen: 'AddressEditScreen',
        params: { isModal: true },
        header: { title: 'addressEdit', titleParam: 'headerTitle' },
      },
      CheckoutOrderConfirmationModal: orderConfirmationRoute,
      ...paymentRoutes,
      ProductDetail: productDetailRoute,
      CouponDetail: {
        screen: 'CouponDetailScreen',
        header: { title: 'navigation.couponDetail.title' },
      },
    },
  },
  /** Opens on top of any other screen to resume a pending payment. */
  CheckoutPaymentStack: { kind: 'stack', routes: paymentRoutes },
  DiscoverStack: {
    kind: 'stack',
    routes: {
      DiscoverHome: {
        screen: 'DiscoverScreen',
        header: { title: 'navigation.discoverHome.title', right: 'shareCard', transparent: 'always' },
      },
      Products: { screen: 'ProductsScreen', path: 'products', linkParams: productListLinkParams, header: {} },
      ProductSearch: productSearchRoute,
      ProductDetail: productDetailRoute,
    },
  },
} as const satisfies Navigators;
