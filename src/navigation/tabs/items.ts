import { __CONF__ } from '@/core/config';
import { navigators, type RouteNameOf } from '@/core/routes';
import { SystemSettingService } from '@/core/settings';

/** The IDs of the tabs in the settings. */
type TabId =
  | 'account'
  | 'cart'
  | 'coupons'
  | 'discover'
  | 'home'
  | 'memberQrcode'
  | 'news'
  | 'notifications'
  | 'orders'
  | 'scan'
  | 'shop'
  | 'stores';

export interface TabItem {
  id: TabId;
  key: RouteNameOf<'MainStack'>;
  icon: string;
  iconFocused: string;
  badge?: 'CartBadge' | 'NotificationsBadge';
}

const createTabItem = (id: TabId, key: TabItem['key'], icon: string, badge?: TabItem['badge']): TabItem => ({
  id,
  key,
  icon: `IconTabBar${icon}`,
  iconFocused: `IconTabBar${icon}Active`,
  badge,
});

const tabItems: readonly TabItem[] = [
  createTabItem('account', 'Account', 'AccountSettings', 'NotificationsBadge'),
  createTabItem('cart', 'Cart', 'Cart', 'CartBadge'),
  createTabItem('coupons', 'MainCoupons', 'Coupons'),
  createTabItem('discover', 'Discover', 'Discover'),
  createTabItem('home', 'Home', 'Home'),
  createTabItem('memberQrcode', 'TabBarMemberQrcodeModal', 'MemberQrcode'),
  createTabItem('news', 'TabBarNews', 'News'),
  createTabItem('notifications', 'Notifications', 'Notifications', 'NotificationsBadge'),
  createTabItem('orders', 'Orders', 'Orders'),
  createTabItem('scan', 'ScanTab', 'Scan'),
  createTabItem('shop', 'Shop', 'Explore'),
  createTabItem('stores', 'TabBarStoreLocator', 'Stores'),
];

export const getTabConfig = (id: unknown) => tabItems.find((item) => item.id === id);

/** Returns the visible tabs in display order. */
export function getVisibleTabs(): TabItem[] {
  const setting = SystemSettingService.getThemeConfig('ui.bottomTabBar.items.display');
  const ids: readonly unknown[] = Array.isArray(setting) ? setting : __CONF__.MAIN_MENU_DISPLAY;
  return [...new Set(ids)].flatMap((id) => getTabConfig(id) ?? []);
}

/**
 * Returns the tab that is selected on launch. This is the initial tab from the build settings if it is
 * visible, or else the first visible tab with its own screen.
 */
export function getInitialTab(): TabItem {
  const tabsWithScreen = getVisibleTabs().filter(({ key }) => navigators.MainStack.routes[key]?.holds);
  return (
    tabsWithScreen.find(({ id }) => id === __CONF__.MAIN_MENU_DISPLAY_INITIAL_ROUTE_ID) ??
    tabsWithScreen[0] ??
    getTabConfig('home')!
  );
}
