/*
 * Turns a screen's name into its component at run time, importing the screen's module on demand.
 * `importScreen` is the way in: it looks the name up in `screenLoaders`, awaits the loader and
 * picks the export of the same name from the module. One name therefore has to match in the
 * table's key, the module's export and the caller's argument. The compiler checks the first two
 * through `ScreenLoaders`, while a name without a loader is caught when the function runs.
 */
import type { ComponentType } from 'react';
import type { Json } from '@/core/records';
import type { ScreenName } from '@/core/routes';
import { HomeScreen } from '@/screens/content/home';

/** The names that `LazyScreen` accepts: the screens in the route table and a few other components. */
export type LazyScreenName = ScreenName | 'CartScreen' | 'DineInCartScreen' | 'TopTabsNavigator';

/**
 * The names of components that need no loader, because `registerScreen` adds them from the initial bundle.
 */
type BundledScreenName = 'AppLoadingScreen' | 'CartHomeContainer';

/** Requires each loaded module to export a screen with the loader's name. */
type ScreenLoaders = {
  /**
   * `Name` is bound separately for each key, so `OrdersScreen` must load a module with an
   * `OrdersScreen` export, and renaming that export fails to compile. A name added to
   * `LazyScreenName` also fails to compile until it has a loader, unless it is one of the bundled
   * names.
   */
  [Name in Exclude<LazyScreenName, BundledScreenName>]: () => Promise<Record<Name, ComponentType<Json>>>;
};

/**
 * Functions that load a screen's code when the screen is first opened, which keeps the initial bundle small.
 * Only the home screen is part of the initial bundle, because most customers see it first.
 */
const screenLoaders: ScreenLoaders = {
  // Keep each path as a literal inside its own `import()`, because bundlers find the modules to
  // split off by reading these calls. The arrow function matters too: a bare `import()` would
  // start loading the module as soon as the table is created.
  TopTabsNavigator: () => import('./navigators/TopTabsNavigator'),

  DiscoverScreen: () => import('@/screens/catalogue/discover'),
  FavouritesScreen: () => import('@/screens/catalogue/favourites'),
  OwnedScreen: () => import('@/screens/catalogue/owned'),
  ProductDetailScreen: () => import('@/screens/catalogue/product-detail'),

  AccountScreen: () => import('@/screens/account/account'),
  AddressEditScreen: () => import('@/screens/account/address-edit'),
  AddressesScreen: () => import('@/screens/account/addresses'),
  ApplyCouponScreen: () => import('@/screens/checkout/apply-coupon'),
  ApplyDeliveryNoteScreen: () => import('@/screens/checkout/apply-delivery-note'),
  ApplyReferralCodeScreen: () => import('@/screens/membership/apply-referral-code'),
  ArticleDetailScreen: () => import('@/screens/content/article-detail'),
  // Imports the same module as `ArticleFilterScreen`. Whichever loader runs second reuses the
  // loaded module, and the name alone decides which export the caller gets.
  ArticleFilterHomeScreen: () => import('@/screens/content/article-filter'),
  ArticleFilterScreen: () => import('@/screens/content/article-filter'),
  ArticlesScreen: () => import('@/screens/content/articles'),
  AssignOrderScreen: () => import('@/screens/dine-in/assign-order'),
  AssistanceRequestsAttendedModalDialogScreen: () => import('@/screens/dine-in/assistance-request-attended'),
  BrandsScreen: () => import('@/screens/catalogue/brands'),
  CameraScreen: () => import('@/screens/dine-in/camera'),
  CartScreen: () => import('@/screens/checkout/cart'),
  CheckoutCompleteScreen: () => import('@/screens/checkout/checkout-complete'),
  CheckoutOrderConfirmationScreen: () => import('@/screens/checkout/checkout-order-confirmation'),
  CheckoutPaymentScreen: () => import('@/screens/checkout/checkout-payment'),
  CheckoutScreen: () => import('@/screens/checkout/checkout'),
  CouponDetailScreen: () => import('@/screens/coupons/coupon-detail'),
  CouponsScreen: () => import('@/screens/coupons/coupons'),
  CouponTokenDetailScreen: () => import('@/screens/coupons/coupon-token-detail'),
  CouponTokensScreen: () => import('@/screens/coupons/coupon-tokens'),
  CouponTokenTransferTransactionsScreen: () => import('@/screens/coupons/coupon-token-transfer-transactions'),
  CurrentCustomerRankScreen: () => import('@/screens/membership/current-customer-rank'),
  CustomerRankDetailScreen: () => import('@/screens/membership/customer-rank-detail'),
  CustomerRanksScreen: () => import('@/screens/membership/customer-ranks'),
  DineInCartScreen: () => import('@/screens/dine-in/dine-in-cart'),
  DineInCompleteScreen: () => import('@/screens/dine-in/dine-in-complete'),
  ExpiredCouponsScreen: () => import('@/screens/coupons/expired-coupons'),
  CountryPickerScreen: () => import('@/screens/account/country-picker'),
  DeleteUserAccountCompleteScreen: () => import('@/screens/account/delete-user-account-complete'),
  DeleteUserAccountScreen: () => import('@/screens/account/delete-user-account'),
  EmailTokenAuthenticationScreen: () => import('@/screens/sign-in/email-token-authentication'),
  ForceUpgradeScreen: () => import('@/screens/system/force-upgrade'),
  // Wraps the statically imported component in an object shaped like a module, so that
  // `importScreen` needs no special case for it. Callers still receive a promise. Using `import()`
  // here would not shrink the initial bundle while the static import at the top remains.
  HomeScreen: async () => ({ HomeScreen }),
  HtmlPaymentFormScreen: () => import('@/screens/checkout/html-payment-form'),
  ImageViewerScreen: () => import('@/screens/system/image-viewer'),
  LanguagePickerScreen: () => import('@/screens/account/language-picker'),
  LoginRegisterScreen: () => import('@/screens/sign-in/login-register'),
  MaintenanceScreen: () => import('@/screens/system/maintenance'),
  MemberCartScreen: () => import('@/screens/membership/member-cart'),
  MemberQrcodeScreen: () => import('@/screens/membership/member-qrcode'),
  ModalDialogScreen: () => import('@/screens/system/modal-dialog'),
  MoreMenuScreen: () => import('@/screens/content/more-menu'),
  NetworkConnectionScreen: () => import('@/screens/system/network-connection'),
  NfcScanScreen: () => import('@/screens/dine-in/nfc-scan'),
  NotificationsScreen: () => import('@/screens/content/notifications'),
  OpenTableScreen: () => import('@/screens/dine-in/open-table'),
  OrderDetailScreen: () => import('@/screens/orders/order-detail'),
  OrdersScreen: () => import('@/screens/orders/orders'),
  PageScreen: () => import('@/screens/content/page'),
  PasswordChangeScreen: () => import('@/screens/account/password-change'),
  PasswordForgotScreen: () => import('@/screens/sign-in/password-forgot'),
  PaymentProviderTokensScreen: () => import('@/screens/account/payment-provider-tokens'),
  OrderMethodScreen: () => import('@/screens/checkout/order-method'),
  PointsExpiryScreen: () => import('@/screens/membership/points-expiry'),
  PointsHistoryScreen: () => import('@/screens/membership/points-history'),
  // The three product filter screens are exports of one module, so opening one of them loads the
  // code of all three.
  ProductFilterHomeScreen: () => import('@/screens/catalogue/product-filter'),
  ProductFilterListScreen: () => import('@/screens/catalogue/product-filter'),
  ProductFilterScreen: () => import('@/screens/catalogue/product-filter'),
  ProductsScreen: () => import('@/screens/catalogue/products'),
  ProfileEditScreen: () => import('@/screens/account/profile-edit'),
  ProfileScreen: () => import('@/screens/account/profile'),
  RedeemCouponByCodeScreen: () => import('@/screens/coupons/redeem-coupon-by-code'),
  ReferralScreen: () => import('@/screens/membership/referral'),
  RegisterScreen: () => import('@/screens/sign-in/register'),
  RegisterThankyouScreen: () => import('@/screens/sign-in/register-thankyou'),
  RequireInAppScannerScreen: () => import('@/screens/dine-in/require-in-app-scanner'),
  ReservationsScreen: () => import('@/screens/orders/reservations'),
  ReturnDetailScreen: () => import('@/screens/orders/return-detail'),
  ReturnRequestScreen: () => import('@/screens/orders/return-request'),
  // The path does not follow the screen's name here: the `shop-home` module has to export
  // `SearchScreen`.
  SearchScreen: () => import('@/screens/catalogue/shop-home'),
  SelectorDialogScreen: () => import('@/screens/system/selector-dialog'),
  SettingsScreen: () => import('@/screens/account/settings'),
  ShopScreen: () => import('@/screens/content/shop'),
  SignInEmailScreen: () => import('@/screens/sign-in/sign-in-email'),
  SignInMobileScreen: () => import('@/screens/sign-in/sign-in-mobile'),
  SmsAuthenticationScreen: () => import('@/screens/sign-in/sms-authentication'),
  StoreDetailScreen: () => import('@/screens/stores/store-detail'),
  StoreFilterHomeScreen: () => import('@/screens/stores/store-filter'),
  StoreFilterListScreen: () => import('@/screens/stores/store-filter'),
  StoreFilterScreen: () => import('@/screens/stores/store-filter'),
  StoreLocatorScreen: () => import('@/screens/stores/store-locator'),
  UsedCouponsScreen: () => import('@/screens/coupons/used-coupons'),
  UserPreferDistrictSelectorScreen: () => import('@/screens/account/user-prefer-district-selector'),
  VouchersScreen: () => import('@/screens/coupons/vouchers'),
  WebBrowserScreen: () => import('@/screens/system/web-browser'),

  DevelopmentScreen: () => import('@/screens/system/development'),
};

/**
 * Resolves to the component itself, not to its module. For example, `OrdersScreen` runs the loader
 * for `@/screens/orders/orders` and resolves to that module's `OrdersScreen` export. The parameter
 * also accepts bundled names, so callers need not narrow a name first.
 */
export async function importScreen<Name extends keyof ScreenLoaders>(name: Name | BundledScreenName) {
  // Stops the bundled names that the parameter's type lets through, such as `AppLoadingScreen`.
  // Because the function is async, the caller sees a rejected promise and not a synchronous
  // exception. The check also justifies the casts below.
  if (!(name in screenLoaders)) throw new Error(`There is no loader for ${name}.`);
  // If the import fails, the rejection passes to the caller, as nothing here retries or catches
  // it.
  const screenModule = await screenLoaders[name as Name]();
  return screenModule[name as Name];
}
