import type { Navigators, RouteDefinition } from './definition';
import {
  couponTokensGroup,
  orderConfirmation,
  payment,
  placedOrder,
  productDetail,
  productListLink,
  productSearch,
} from './shared';

const articleDetail = {
  screen: 'ArticleDetailScreen',
  header: { title: 'navigation.articlesHome.title', right: 'shareArticle' },
} as const satisfies RouteDefinition;

const productList = {
  screen: 'ProductsScreen',
  link: productListLink,
  header: { titleFrom: 'title', middle: 'orderMethod', screen: 'products' },
  followsCommerceType: true,
} as const satisfies RouteDefinition;

/** Home, news, shop, cart and checkout. */
export const shop = {
  HomeStack: {
    kind: 'stack',
    routes: {
      Home: { screen: 'HomeScreen', header: { middle: 'logo', screen: 'home' } },
      Group: {
        screen: 'ProductsScreen',
        path: 'group',
        link: productListLink,
        header: { titleFrom: 'title' },
      },
      Products: {
        screen: 'ProductsScreen',
        path: 'products',
        link: productListLink,
        header: { title: 'navigation.shopHome.title', titleFrom: 'title' },
      },
      ProductSearch: productSearch,
      ProductDetail: productDetail,
      ArticlesHome: {
        screen: 'ArticlesScreen',
        path: 'news',
        header: { title: 'navigation.articlesHome.title' },
      },
      ArticleDetail: { ...articleDetail, path: 'news/:id', link: ['articleId'] },
      StoreDetail: {
        screen: 'StoreDetailScreen',
        path: 'user/stores/:storeId',
        header: { title: 'navigation.storeDetail.title' },
      },
      CouponTokenDetail: {
        local: true,
        screen: 'CouponTokenDetailScreen',
        path: 'my-coupons/:couponTokenId',
        header: { title: 'navigation.couponTokenDetail.title' },
      },
      CouponTokensGroup: { ...couponTokensGroup, local: true },
      // Parts of the account to which the home page leads.
      Addresses: { local: true, holds: 'AddressesStack', path: 'addresses' },
      Coupons: { local: true, holds: 'CouponsStack', path: 'coupons' },
      CurrentCustomerRank: { local: true, holds: 'CurrentCustomerRankStack', path: 'rank' },
      CustomerRanks: { local: true, holds: 'CustomerRanksStack', path: 'ranks' },
      Favourites: { local: true, holds: 'FavouritesStack', path: 'favourites' },
      Help: { local: true, holds: 'MoreMenuStack', path: 'help' },
      Orders: { local: true, holds: 'OrdersStack', path: 'orders' },
      Profile: { local: true, holds: 'ProfileStack', path: 'profile' },
      Referral: { local: true, holds: 'ReferralStack', path: 'referral' },
      Reservations: { local: true, holds: 'ReservationsStack', path: 'bookings', requireLogin: true },
      StoreLocator: { local: true, holds: 'StoreLocatorStack', path: 'stores' },
      UserNotifications: { local: true, holds: 'NotificationsStack', path: 'messages' },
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
      ArticleDetail: { ...articleDetail, path: ':id' },
      Products: { screen: 'ProductsScreen', path: 'products', link: productListLink, header: {} },
      ProductSearch: productSearch,
      ProductDetail: productDetail,
      Page: { screen: 'PageScreen' },
    },
  },
  ShopStack: {
    kind: 'stack',
    initial: 'ShopHome',
    routes: {
      Brand: { ...productList, path: 'brand' },
      Brands: {
        screen: 'BrandsScreen',
        path: 'brands',
        header: { title: 'navigation.brands.title' },
        followsCommerceType: true,
      },
      Category: { ...productList, path: 'category' },
      Department: { ...productList, path: 'department' },
      Group: { ...productList, path: 'group' },
      Label: { ...productList, path: 'label' },
      Products: { ...productList, path: 'products' },
      ProductSearch: { ...productList, path: 'productSearch', params: { searchMode: true } },
      ProductDetail: { ...productDetail, followsCommerceType: true },
      ShopHome: {
        screen: 'SearchScreen',
        header: { title: 'navigation.shopHome.title', middle: 'orderMethod', right: 'search' },
      },
      SearchHome: { screen: 'SearchScreen', header: { title: 'navigation.search.title' } },
      ShopNextLevel: {
        screen: 'ShopScreen',
        path: 'menu',
        header: { title: 'navigation.shopHome.title' },
        link: ['pageUrl'],
      },
      DineInOrderPlaced: {
        screen: 'CheckoutScreen',
        params: { isDineInOrderPlaced: true },
        reloadsAt: '/shop',
        header: { title: 'navigation.dineInOrderPlaced.title' },
      },
      CheckoutOrderConfirmationModal: orderConfirmation,
      ...payment,
      DineInOrderComplete: {
        ...placedOrder,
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
        header: { title: 'cart', titleFrom: 'title' },
      },
      ProductDetail: productDetail,
      CheckoutComplete: {
        ...placedOrder,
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
          titleFrom: 'headerTitle',
          right: 'addAddress',
        },
      },
      AddressEdit: {
        screen: 'AddressEditScreen',
        params: { isModal: true },
        header: { title: 'addressEdit', titleFrom: 'headerTitle' },
      },
      CheckoutOrderConfirmationModal: orderConfirmation,
      ...payment,
      ProductDetail: productDetail,
      CouponDetail: {
        screen: 'CouponDetailScreen',
        header: { title: 'navigation.couponDetail.title' },
      },
    },
  },
  /** A payment that was left unfinished, above whatever the customer is doing. */
  CheckoutPaymentStack: { kind: 'stack', routes: payment },
  DiscoverStack: {
    kind: 'stack',
    routes: {
      DiscoverHome: {
        screen: 'DiscoverScreen',
        header: { title: 'navigation.discoverHome.title', right: 'shareCard', transparent: 'always' },
      },
      Products: { screen: 'ProductsScreen', path: 'products', link: productListLink, header: {} },
      ProductSearch: productSearch,
      ProductDetail: productDetail,
    },
  },
} as const satisfies Navigators;
