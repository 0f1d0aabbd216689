/*
 * Defines a fixed menu of two sections, with the `account` items before the `more` items. A helper
 * copies each section's name and login requirement onto its items, so the result is one flat list
 * in which each item is complete. Items with `available: false` stay in the list as entries.
 * `moreMenu` has no `routeName`, so code that navigates from an item must allow for its absence. A
 * misspelt route name is caught by the test of this menu, which looks up each name among the
 * existing routes.
 */
import type { AccountMenu, AccountMenuItem } from './build-settings';

/**
 * Serves two purposes in `createSection`: it types the shared fields, and its keys are omitted
 * from the item type. A field added here must therefore be given once per section and can no
 * longer be set on a single item.
 */
type SectionFields = Pick<AccountMenuItem, 'section' | 'requireLogin'>;

/** Adds the fields that all items of a section share. */
const createSection = (
  sharedFields: SectionFields,
  items: Omit<AccountMenuItem, keyof SectionFields>[],
): AccountMenuItem[] => items.map((item) => ({ ...item, ...sharedFields }));

/** The default menu of the account screen. The build setting `ACCOUNT_MENU` replaces it. */
export const defaultAccountMenu: AccountMenu = {
  items: [
    ...createSection({ section: 'account', requireLogin: true }, [
      {
        name: 'memberCode',
        routeName: 'MemberQrcodeModal',
        badges: ['IconMemberQrcode'],
        requireCompleteUserProfile: true,
        available: true,
      },
      { name: 'currentCustomerRank', routeName: 'CurrentCustomerRank', available: false },
      { name: 'customerRanks', routeName: 'CustomerRanks', available: true },
      {
        name: 'notifications',
        routeName: 'UserNotifications',
        badges: ['NotificationsBadge'],
        available: true,
      },
      { name: 'purchases', routeName: 'Orders', available: true },
      { name: 'myAddresses', routeName: 'Addresses', available: false },
      { name: 'favourites', routeName: 'Favourites', available: false },
      { name: 'referral', routeName: 'Referral', available: false },
      { name: 'coupons', routeName: 'Coupons', available: true },
      { name: 'vouchers', routeName: 'Vouchers', available: false },
      { name: 'usedCoupons', routeName: 'UsedCoupons', available: false },
      { name: 'usedVouchers', routeName: 'UsedVouchers', available: false },
      {
        name: 'couponTokenTransferTransactions',
        routeName: 'CouponTokenTransferTransactions',
        available: false,
      },
      { name: 'pointsHistory', routeName: 'PointsHistory', available: false },
      { name: 'points', routeName: 'Points', available: false },
      { name: 'paymentProviderTokens', routeName: 'PaymentProviderTokens', available: false },
      { name: 'reservations', routeName: 'Reservations', available: false },
    ]),
    ...createSection({ section: 'more', requireLogin: false }, [
      { name: 'stores', routeName: 'StoreLocator', available: false },
      { name: 'news', routeName: 'News', available: false },
      { name: 'moreMenu', available: true },
      { name: 'help', routeName: 'Help', available: false },
      { name: 'preferredLanguage', routeName: 'LanguagePicker', available: true },
    ]),
  ],
  itemsOverride: [],
};
