/*
 * Describes as constant data how the application's navigators nest, from the root down to the
 * tabs. The main chain runs through holds: RootStack leads by MainApp to MainAppSwitch, which
 * starts at AppLoading and has App as its way into AppStack, whose Main route holds the tabs of
 * MainStack. Modals sit beside that chain, in RootStack if they do not depend on AppStack and
 * otherwise in AppStack. A route can name a screen, hold a navigator or do both, as the three
 * filter modals do, while a tab such as ScanTab does neither. The holds values are string keys,
 * and several of them, such as AccountStack and OrdersStack, match navigators in account.ts.
 */
import type { Header, Navigators } from './definition';

/**
 * Builds the routes for the single filter lists of ProductFilterStack, which all use one screen
 * and differ only in route name and title. For example, the call for FilterBrand returns the
 * screen ProductFilterListScreen and a header with the title screens.productFilter.brands, the
 * titleParam name and the right item clearFilters. The as const in here is needed although
 * applicationNavigators has its own: that outer one does not reach into the result of a call, so
 * without this one screen and right would widen to string. The title keeps the type
 * Header['title'], not the literal that was passed. FiltersHome is written out because it has its
 * own screen and a left item.
 */
const createProductFilterRoute = (title: Header['title']) =>
  ({
    screen: 'ProductFilterListScreen',
    header: { title, titleParam: 'name', right: 'clearFilters' },
  }) as const;

/**
 * Does for StoreFilterStack what createProductFilterRoute does for products. The screen and the
 * right item have to change together: StoreFilterListScreen goes with clearStoreFilters, the same
 * item that FiltersHome of this stack uses, whereas clearFilters belongs to the product lists.
 * Calling the wrong helper would still give a well-formed route, so check the pair when adding
 * one. SortOption, for example, becomes StoreFilterListScreen with the title
 * screens.storeFilter.sortBy. The route names FiltersHome, FilterCategory and SortOption occur in
 * both filter stacks, so a route name alone does not tell which of the two stacks is meant.
 */
const createStoreFilterRoute = (title: Header['title']) =>
  ({
    screen: 'StoreFilterListScreen',
    header: { title, titleParam: 'name', right: 'clearStoreFilters' },
  }) as const;

/** The top-level navigators: the root stack, the launch screens, the modals and the tabs. */
export const applicationNavigators = {
  RootStack: {
    kind: 'stack',
    modal: true,
    routes: {
      MainApp: { holds: 'MainAppSwitch', path: '' },
      CountryPicker: { holds: 'CountryPickerStack' },
      LanguagePicker: { holds: 'LanguagePickerStack' },
      NetworkConnectionModal: { screen: 'NetworkConnectionScreen' },
      Settings: { holds: 'SettingsStack' },
      WebBrowserModal: { holds: 'WebBrowserStack' },
      DeleteUserAccountComplete: { holds: 'DeleteUserAccountCompleteStack' },
    },
  },
  MainAppSwitch: {
    kind: 'switch',
    initial: 'AppLoading',
    routes: {
      ForceUpgrade: { screen: 'ForceUpgradeScreen' },
      AppLoading: { screen: 'AppLoadingScreen' },
      App: { holds: 'AppStack', path: '' },
      Maintenance: { screen: 'MaintenanceScreen' },
    },
  },
  AppStack: {
    kind: 'stack',
    modal: true,
    routes: {
      Main: { holds: 'MainStack', path: '' },
      AddressesModal: {
        holds: 'AddressesStack',
        path: 'addresses-modal',
        requireLogin: true,
        params: { isModal: true },
      },
      ApplyCouponModal: { screen: 'ApplyCouponScreen', look: 'clear' },
      ApplyDeliveryNoteModal: { screen: 'ApplyDeliveryNoteScreen', look: 'clear' },
      AssistanceRequestAttendedModalDialog: {
        screen: 'AssistanceRequestsAttendedModalDialogScreen',
        path: 'assistance-requests-attended',
        linkParams: ['title', 'body'],
        look: 'still',
      },
      ArticleFilterModal: { screen: 'ArticleFilterScreen', holds: 'ArticleFilterStack' },
      AssignOrderModal: {
        screen: 'AssignOrderScreen',
        linkParams: ['referenceNumber'],
        look: 'clear',
        replacesParams: true,
      },
      CameraModal: { screen: 'CameraScreen', path: 'camera' },
      CheckoutModal: { holds: 'CheckoutStack' },
      CheckoutPaymentModal: { holds: 'CheckoutPaymentStack' },
      CouponsModal: { holds: 'CouponsStack' },
      DiscoverModal: { holds: 'DiscoverStack', path: 'discover', requireLogin: true },
      ImageViewerModal: { screen: 'ImageViewerScreen', look: 'fade' },
      MemberQrcodeModal: { screen: 'MemberQrcodeScreen', look: 'still' },
      ModalDialog: { screen: 'ModalDialogScreen', look: 'still', replacesParams: true },
      MoreMenuModal: { holds: 'MoreMenuStack' },
      NetworkConnectionModal: { screen: 'NetworkConnectionScreen' },
      NfcScan: { screen: 'NfcScanScreen', look: 'still' },
      OrderMethodModal: {
        screen: 'OrderMethodScreen',
        linkParams: ['code', 'storeCode', 'continue', 'continueButtonLabel'],
        look: 'clear',
      },
      PageModal: { holds: 'PageStack', path: 'pages', linkParams: ['title', 'slug', 'id'] },
      OpenTableModal: {
        screen: 'OpenTableScreen',
        path: 'open_table',
        linkParams: 'anything',
        look: 'still',
        replacesParams: true,
      },
      RequireInAppScannerModal: {
        screen: 'RequireInAppScannerScreen',
        path: 'require_in_app_scanner',
        look: 'clear',
      },
      RedeemCouponByCodeModal: { screen: 'RedeemCouponByCodeScreen', look: 'clear' },
      LoginRegisterModal: { holds: 'LoginRegisterStack' },
      MemberCheckoutModal: { holds: 'MemberCheckoutStack' },
      ProductFilterModal: { screen: 'ProductFilterScreen', holds: 'ProductFilterStack' },
      ProductQuickAddModal: {
        screen: 'ProductDetailScreen',
        params: { quickAddMode: true },
        look: 'clear',
      },
      SelectorDialog: { screen: 'SelectorDialogScreen', look: 'still' },
      StoreFilterModal: { screen: 'StoreFilterScreen', holds: 'StoreFilterStack' },
      StoreLocatorModal: { screen: 'StoreLocatorScreen', params: { isModal: true }, look: 'still' },
      StoreLocatorFullScreen: { holds: 'StoreLocatorStack' },
      Development: {
        screen: 'DevelopmentScreen',
        path: 'development',
        linkParams: ['section'],
        isTrialOnly: true,
      },
    },
  },
  ProductFilterStack: {
    kind: 'stack',
    routes: {
      FiltersHome: {
        screen: 'ProductFilterHomeScreen',
        header: { title: 'screens.productFilter.title', left: 'closeFilters', right: 'clearFilters' },
      },
      FilterCategory: createProductFilterRoute('screens.productFilter.categories'),
      FilterBrand: createProductFilterRoute('screens.productFilter.brands'),
      FilterColorMaster: createProductFilterRoute('screens.productFilter.colorMasters'),
      FilterSizeMaster: createProductFilterRoute('screens.productFilter.sizeOptions'),
      SortOption: createProductFilterRoute('screens.productFilter.sortBy'),
    },
  },
  StoreFilterStack: {
    kind: 'stack',
    routes: {
      FiltersHome: {
        screen: 'StoreFilterHomeScreen',
        header: { title: 'screens.storeFilter.title', left: 'closeFilters', right: 'clearStoreFilters' },
      },
      FilterCategory: createStoreFilterRoute('screens.storeFilter.title'),
      SortOption: createStoreFilterRoute('screens.storeFilter.sortBy'),
    },
  },
  ArticleFilterStack: {
    kind: 'stack',
    routes: {
      FiltersHome: {
        screen: 'ArticleFilterHomeScreen',
        header: { title: 'screens.articleFilter.title', left: 'closeFilters', right: 'clearArticleFilters' },
      },
    },
  },
  MainStack: {
    kind: 'tabs',
    routes: {
      Home: { holds: 'HomeStack', path: 'home' },
      TabBarNews: { holds: 'ArticlesStack', path: 'news' },
      MainCoupons: { holds: 'CouponsStack', path: 'coupons' },
      Shop: { holds: 'ShopStack', path: 'shop' },
      ScanTab: {},
      Discover: { path: 'discover', requireLogin: true },
      TabBarStoreLocator: { holds: 'TabBarStoreLocatorStack', path: 'storeLocator' },
      TabBarMemberQrcodeModal: { path: 'memberQrcode', requireLogin: true },
      Notifications: { holds: 'NotificationsStack', path: 'notifications', linkParams: ['pushMessageId'] },
      Cart: { holds: 'CartStack', path: 'cart' },
      Orders: { holds: 'OrdersStack', path: 'user/orders' },
      Account: { holds: 'AccountStack', path: 'user' },
    },
  },
} as const satisfies Navigators;
