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

type ScreenLoader = () => Promise<ComponentType<Json>>;

/**
 * Functions that load a screen's code when the screen is first opened, which keeps the initial bundle small.
 * Only the home screen is part of the initial bundle, because most customers see it first.
 */
const screenLoaders: Record<Exclude<LazyScreenName, BundledScreenName>, ScreenLoader> = {
  TopTabsNavigator: async () => (await import('./navigators/TopTabsNavigator')).TopTabsNavigator,

  DiscoverScreen: async () => (await import('@/screens/catalogue/discover')).DiscoverScreen,
  FavouritesScreen: async () => (await import('@/screens/catalogue/favourites')).FavouritesScreen,
  OwnedScreen: async () => (await import('@/screens/catalogue/owned')).OwnedScreen,
  ProductDetailScreen: async () => (await import('@/screens/catalogue/product-detail')).ProductDetailScreen,

  AccountScreen: async () => (await import('@/screens/account/account')).AccountScreen,
  AddressEditScreen: async () => (await import('@/screens/account/address-edit')).AddressEditScreen,
  AddressesScreen: async () => (await import('@/screens/account/addresses')).AddressesScreen,
  ApplyCouponScreen: async () => (await import('@/screens/checkout/apply-coupon')).ApplyCouponScreen,
  ApplyDeliveryNoteScreen: async () =>
    (await import('@/screens/checkout/apply-delivery-note')).ApplyDeliveryNoteScreen,
  ApplyReferralCodeScreen: async () =>
    (await import('@/screens/membership/apply-referral-code')).ApplyReferralCodeScreen,
  ArticleDetailScreen: async () => (await import('@/screens/content/article-detail')).ArticleDetailScreen,
  ArticleFilterHomeScreen: async () =>
    (await import('@/screens/content/article-filter')).ArticleFilterHomeScreen,
  ArticleFilterScreen: async () => (await import('@/screens/content/article-filter')).ArticleFilterScreen,
  ArticlesScreen: async () => (await import('@/screens/content/articles')).ArticlesScreen,
  AssignOrderScreen: async () => (await import('@/screens/dine-in/assign-order')).AssignOrderScreen,
  AssistanceRequestsAttendedModalDialogScreen: async () =>
    (await import('@/screens/dine-in/assistance-request-attended'))
      .AssistanceRequestsAttendedModalDialogScreen,
  BrandsScreen: async () => (await import('@/screens/catalogue/brands')).BrandsScreen,
  CameraScreen: async () => (await import('@/screens/dine-in/camera')).CameraScreen,
  CartScreen: async () => (await import('@/screens/checkout/cart')).CartScreen,
  CheckoutCompleteScreen: async () =>
    (await import('@/screens/checkout/checkout-complete')).CheckoutCompleteScreen,
  CheckoutOrderConfirmationScreen: async () =>
    (await import('@/screens/checkout/checkout-order-confirmation')).CheckoutOrderConfirmationScreen,
  CheckoutPaymentScreen: async () =>
    (await import('@/screens/checkout/checkout-payment')).CheckoutPaymentScreen,
  CheckoutScreen: async () => (await import('@/screens/checkout/checkout')).CheckoutScreen,
  CouponDetailScreen: async () => (await import('@/screens/coupons/coupon-detail')).CouponDetailScreen,
  CouponsScreen: async () => (await import('@/screens/coupons/coupons')).CouponsScreen,
  CouponTokenDetailScreen: async () =>
    (await import('@/screens/coupons/coupon-token-detail')).CouponTokenDetailScreen,
  CouponTokensScreen: async () => (await import('@/screens/coupons/coupon-tokens')).CouponTokensScreen,
  CouponTokenTransferTransactionsScreen: async () =>
    (await import('@/screens/coupons/coupon-token-transfer-transactions'))
      .CouponTokenTransferTransactionsScreen,
  CurrentCustomerRankScreen: async () =>
    (await import('@/screens/membership/current-customer-rank')).CurrentCustomerRankScreen,
  CustomerRankDetailScreen: async () =>
    (await import('@/screens/membership/customer-rank-detail')).CustomerRankDetailScreen,
  CustomerRanksScreen: async () => (await import('@/screens/membership/customer-ranks')).CustomerRanksScreen,
  DineInCartScreen: async () => (await import('@/screens/dine-in/dine-in-cart')).DineInCartScreen,
  DineInCompleteScreen: async () => (await import('@/screens/dine-in/dine-in-complete')).DineInCompleteScreen,
  ExpiredCouponsScreen: async () => (await import('@/screens/coupons/expired-coupons')).ExpiredCouponsScreen,
  CountryPickerScreen: async () => (await import('@/screens/account/country-picker')).CountryPickerScreen,
  DeleteUserAccountCompleteScreen: async () =>
    (await import('@/screens/account/delete-user-account-complete')).DeleteUserAccountCompleteScreen,
  DeleteUserAccountScreen: async () =>
    (await import('@/screens/account/delete-user-account')).DeleteUserAccountScreen,
  EmailTokenAuthenticationScreen: async () =>
    (await import('@/screens/sign-in/email-token-authentication')).EmailTokenAuthenticationScreen,
  ForceUpgradeScreen: async () => (await import('@/screens/system/force-upgrade')).ForceUpgradeScreen,
  HomeScreen: async () => HomeScreen,
  HtmlPaymentFormScreen: async () =>
    (await import('@/screens/checkout/html-payment-form')).HtmlPaymentFormScreen,
  ImageViewerScreen: async () => (await import('@/screens/system/image-viewer')).ImageViewerScreen,
  LanguagePickerScreen: async () => (await import('@/screens/account/language-picker')).LanguagePickerScreen,
  LoginRegisterScreen: async () => (await import('@/screens/sign-in/login-register')).LoginRegisterScreen,
  MaintenanceScreen: async () => (await import('@/screens/system/maintenance')).MaintenanceScreen,
  MemberCartScreen: async () => (await import('@/screens/membership/member-cart')).MemberCartScreen,
  MemberQrcodeScreen: async () => (await import('@/screens/membership/member-qrcode')).MemberQrcodeScreen,
  ModalDialogScreen: async () => (await import('@/screens/system/modal-dialog')).ModalDialogScreen,
  MoreMenuScreen: async () => (await import('@/screens/content/more-menu')).MoreMenuScreen,
  NetworkConnectionScreen: async () =>
    (await import('@/screens/system/network-connection')).NetworkConnectionScreen,
  NfcScanScreen: async () => (await import('@/screens/dine-in/nfc-scan')).NfcScanScreen,
  NotificationsScreen: async () => (await import('@/screens/content/notifications')).NotificationsScreen,
  OpenTableScreen: async () => (await import('@/screens/dine-in/open-table')).OpenTableScreen,
  OrderDetailScreen: async () => (await import('@/screens/orders/order-detail')).OrderDetailScreen,
  OrdersScreen: async () => (await import('@/screens/orders/orders')).OrdersScreen,
  PageScreen: async () => (await import('@/screens/content/page')).PageScreen,
  PasswordChangeScreen: async () => (await import('@/screens/account/password-change')).PasswordChangeScreen,
  PasswordForgotScreen: async () => (await import('@/screens/sign-in/password-forgot')).PasswordForgotScreen,
  PaymentProviderTokensScreen: async () =>
    (await import('@/screens/account/payment-provider-tokens')).PaymentProviderTokensScreen,
  OrderMethodScreen: async () => (await import('@/screens/checkout/order-method')).OrderMethodScreen,
  PointsExpiryScreen: async () => (await import('@/screens/membership/points-expiry')).PointsExpiryScreen,
  PointsHistoryScreen: async () => (await import('@/screens/membership/points-history')).PointsHistoryScreen,
  ProductFilterHomeScreen: async () =>
    (await import('@/screens/catalogue/product-filter')).ProductFilterHomeScreen,
  ProductFilterListScreen: async () =>
    (await import('@/screens/catalogue/product-filter')).ProductFilterListScreen,
  ProductFilterScreen: async () => (await import('@/screens/catalogue/product-filter')).ProductFilterScreen,
  ProductsScreen: async () => (await import('@/screens/catalogue/products')).ProductsScreen,
  ProfileEditScreen: async () => (await import('@/screens/account/profile-edit')).ProfileEditScreen,
  ProfileScreen: async () => (await import('@/screens/account/profile')).ProfileScreen,
  RedeemCouponByCodeScreen: async () =>
    (await import('@/screens/coupons/redeem-coupon-by-code')).RedeemCouponByCodeScreen,
  ReferralScreen: async () => (await import('@/screens/membership/referral')).ReferralScreen,
  RegisterScreen: async () => (await import('@/screens/sign-in/register')).RegisterScreen,
  RegisterThankyouScreen: async () =>
    (await import('@/screens/sign-in/register-thankyou')).RegisterThankyouScreen,
  RequireInAppScannerScreen: async () =>
    (await import('@/screens/dine-in/require-in-app-scanner')).RequireInAppScannerScreen,
  ReservationsScreen: async () => (await import('@/screens/orders/reservations')).ReservationsScreen,
  ReturnDetailScreen: async () => (await import('@/screens/orders/return-detail')).ReturnDetailScreen,
  ReturnRequestScreen: async () => (await import('@/screens/orders/return-request')).ReturnRequestScreen,
  SearchScreen: async () => (await import('@/screens/catalogue/shop-home')).SearchScreen,
  SelectorDialogScreen: async () => (await import('@/screens/system/selector-dialog')).SelectorDialogScreen,
  SettingsScreen: async () => (await import('@/screens/account/settings')).SettingsScreen,
  ShopScreen: async () => (await import('@/screens/content/shop')).ShopScreen,
  SignInEmailScreen: async () => (await import('@/screens/sign-in/sign-in-email')).SignInEmailScreen,
  SignInMobileScreen: async () => (await import('@/screens/sign-in/sign-in-mobile')).SignInMobileScreen,
  SmsAuthenticationScreen: async () =>
    (await import('@/screens/sign-in/sms-authentication')).SmsAuthenticationScreen,
  StoreDetailScreen: async () => (await import('@/screens/stores/store-detail')).StoreDetailScreen,
  StoreFilterHomeScreen: async () => (await import('@/screens/stores/store-filter')).StoreFilterHomeScreen,
  StoreFilterListScreen: async () => (await import('@/screens/stores/store-filter')).StoreFilterListScreen,
  StoreFilterScreen: async () => (await import('@/screens/stores/store-filter')).StoreFilterScreen,
  StoreLocatorScreen: async () => (await import('@/screens/stores/store-locator')).StoreLocatorScreen,
  UsedCouponsScreen: async () => (await import('@/screens/coupons/used-coupons')).UsedCouponsScreen,
  UserPreferDistrictSelectorScreen: async () =>
    (await import('@/screens/account/user-prefer-district-selector')).UserPreferDistrictSelectorScreen,
  VouchersScreen: async () => (await import('@/screens/coupons/vouchers')).VouchersScreen,
  WebBrowserScreen: async () => (await import('@/screens/system/web-browser')).WebBrowserScreen,

  DevelopmentScreen: async () => (await import('@/screens/system/development')).DevelopmentScreen,
};

export async function importScreen(name: LazyScreenName) {
  if (!(name in screenLoaders)) throw new Error(`There is no loader for ${name}.`);
  return screenLoaders[name as keyof typeof screenLoaders]();
}
