import { __CONF__ } from '@/core/config';
import { navigators, type RouteIn } from '@/core/routes';
import { SystemSettingService } from '@/core/settings';

/** How settings name the tabs. */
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
  key: RouteIn<'MainStack'>;
  icon: string;
  iconFocused: string;
  badge?: 'CartBadge' | 'NotificationsBadge';
}

const item = (id: TabId, key: TabItem['key'], icon: string, badge?: TabItem['badge']): TabItem => ({
  id,
  key,
  icon: `IconTabBar${icon}`,
  iconFocused: `IconTabBar${icon}Active`,
  badge,
});

const items: readonly TabItem[] = [
  item('account', 'Account', 'AccountSettings', 'NotificationsBadge'),
  item('cart', 'Cart', 'Cart', 'CartBadge'),
  item('coupons', 'MainCoupons', 'Coupons'),
  item('discover', 'Discover', 'Discover'),
  item('home', 'Home', 'Home'),
  item('memberQrcode', 'TabBarMemberQrcodeModal', 'MemberQrcode'),
  item('news', 'TabBarNews', 'News'),
  item('notifications', 'Notifications', 'Notifications', 'NotificationsBadge'),
  item('orders', 'Orders', 'Orders'),
  item('scan', 'ScanTab', 'Scan'),
  item('shop', 'Shop', 'Explore'),
  item('stores', 'TabBarStoreLocator', 'Stores'),
];

export const getTabConfig = (id: unknown) => items.find((one) => one.id === id);

/** The tabs that the bar shows, in order. */
export function getVisibleTabs(): TabItem[] {
  const setting = SystemSettingService.getThemeConfig('ui.bottomTabBar.items.display');
  const ids: readonly unknown[] = Array.isArray(setting) ? setting : __CONF__.MAIN_MENU_DISPLAY;
  return [...new Set(ids)].flatMap((id) => getTabConfig(id) ?? []);
}

/** The tab on which the application opens: the build's, if the bar shows it, else the first one with a screen. */
export function getInitialTab(): TabItem {
  const withScreen = getVisibleTabs().filter(({ key }) => navigators.MainStack.routes[key]?.holds);
  return (
    withScreen.find(({ id }) => id === __CONF__.MAIN_MENU_DISPLAY_INITIAL_ROUTE_ID) ??
    withScreen[0] ??
    getTabConfig('home')!
  );
}
