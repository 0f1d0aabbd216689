import type { AccountMenu, AccountMenuItem } from './build-settings';
import type { RouteName } from './routes';

interface DefaultAccountMenu extends AccountMenu {
  items: (AccountMenuItem & { routeName?: RouteName })[];
}

/** The default menu of the account screen. The build setting `ACCOUNT_MENU` replaces it. */
export const defaultAccountMenu: DefaultAccountMenu = {
  items: [
    {
      name: 'memberCode',
      routeName: 'MemberQrcodeModal',
      badges: ['IconMemberQrcode'],
      requireCompleteUserProfile: true,
      requireLogin: true,
      available: true,
      section: 'account',
    },
    {
      name: 'currentCustomerRank',
      routeName: 'CurrentCustomerRank',
      requireLogin: true,
      available: false,
      section: 'account',
    },
    {
      name: 'customerRanks',
      routeName: 'CustomerRanks',
      requireLogin: true,
      available: true,
      section: 'account',
    },
    {
      name: 'notifications',
      routeName: 'UserNotifications',
      badges: ['NotificationsBadge'],
      requireLogin: true,
      available: true,
      section: 'account',
    },
    { name: 'purchases', routeName: 'Orders', requireLogin: true, available: true, section: 'account' },
    { name: 'myAddresses', routeName: 'Addresses', requireLogin: true, available: false, section: 'account' },
    { name: 'favourites', routeName: 'Favourites', requireLogin: true, available: false, section: 'account' },
    { name: 'referral', routeName: 'Referral', requireLogin: true, available: false, section: 'account' },
    { name: 'coupons', routeName: 'Coupons', requireLogin: true, available: true, section: 'account' },
    { name: 'vouchers', routeName: 'Vouchers', requireLogin: true, available: false, section: 'account' },
    {
      name: 'usedCoupons',
      routeName: 'UsedCoupons',
      requireLogin: true,
      available: false,
      section: 'account',
    },
    {
      name: 'usedVouchers',
      routeName: 'UsedVouchers',
      requireLogin: true,
      available: false,
      section: 'account',
    },
    {
      name: 'couponTokenTransferTransactions',
      routeName: 'CouponTokenTransferTransactions',
      requireLogin: true,
      available: false,
      section: 'account',
    },
    {
      name: 'pointsHistory',
      routeName: 'PointsHistory',
      requireLogin: true,
      available: false,
      section: 'account',
    },
    { name: 'points', routeName: 'Points', requireLogin: true, available: false, section: 'account' },
    {
      name: 'paymentProviderTokens',
      routeName: 'PaymentProviderTokens',
      requireLogin: true,
      available: false,
      section: 'account',
    },
    {
      name: 'reservations',
      routeName: 'Reservations',
      requireLogin: true,
      available: false,
      section: 'account',
    },
    { name: 'stores', routeName: 'StoreLocator', requireLogin: false, available: false, section: 'more' },
    { name: 'news', routeName: 'News', requireLogin: false, available: false, section: 'more' },
    { name: 'moreMenu', requireLogin: false, available: true, section: 'more' },
    { name: 'help', routeName: 'Help', requireLogin: false, available: false, section: 'more' },
    {
      name: 'preferredLanguage',
      routeName: 'LanguagePicker',
      requireLogin: false,
      available: true,
      section: 'more',
    },
  ],
  itemsOverride: [],
};
