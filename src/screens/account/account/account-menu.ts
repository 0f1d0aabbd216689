import { getProductListTarget, type ProductListTarget } from '@/components/content/content-group/line-routes';
import type { AccountMenuItem } from '@/core/build-settings';
import { __CONF__ } from '@/core/config';
import { Locale, t } from '@/core/locale';
import type { ContentGroupLine, Json } from '@/core/records';
import { SystemSettingService } from '@/core/settings';
import { mapContentGroupPayloadToRoute } from '@/services/linking/custom-links';

export interface AccountMenuRow {
  id: string | number;
  section: string;
  available?: boolean;
  labelTranslationKey?: string;
  /** Takes precedence over `labelTranslationKey`. */
  label?: string | null;
  subtitle?: string;
  navParams?: { routeName?: string; params?: Record<string, Json> };
  /** The product list that the row opens. */
  list?: ProductListTarget;
  badges?: readonly string[];
  requireCompleteUserProfile?: boolean;
  /** Whether the row is a placeholder for rows that are still loading. */
  loading?: boolean;
}

/**
 * A menu item from the build settings or the theme. The theme can override any property of the item's row.
 */
export type MenuItem = Partial<Omit<AccountMenuRow, 'id'>> &
  Partial<Pick<AccountMenuItem, 'name' | 'routeName' | 'requireLogin'>>;

const toMenuItems = (list: unknown): MenuItem[] => (Array.isArray(list) ? list.filter(Boolean) : []);

/**
 * Returns the theme's menu if there is one. Otherwise, returns the menu from the build settings, with the
 * overrides from the build settings and the theme.
 */
export function getAccountMenu(): MenuItem[] {
  const themeMenu = SystemSettingService.getThemeConfig('screens.account.menu');
  if (Array.isArray(themeMenu)) return toMenuItems(themeMenu);
  const { items, itemsOverride } = __CONF__.ACCOUNT_MENU;
  const themeOverrides = SystemSettingService.getThemeConfig('screens.account.menuItemsOverride');
  return toMenuItems(items).map((item) => {
    const findOverride = (list: unknown) => toMenuItems(list).find(({ name }) => name === item.name);
    return { ...item, ...findOverride(itemsOverride), ...findOverride(themeOverrides) };
  });
}

export const hasMoreMenu = (menu: MenuItem[]) =>
  menu.some(({ name, available }) => name === 'moreMenu' && available === true);

export interface MenuState {
  user: { isLoggedIn: boolean; membershipCode?: string | null };
  moreMenuLines: readonly ContentGroupLine[] | 'loading';
}

function getMoreMenuRows(section: string, { moreMenuLines }: MenuState): AccountMenuRow[] {
  if (moreMenuLines === 'loading')
    return [{ id: 'moreMenuLoading', label: ' ', loading: true, available: true, section }];
  return moreMenuLines.filter(Boolean).map((line) => {
    const { linkTargetId, linkTargetType: type, name: label, url } = line;
    const productList = getProductListTarget(line);
    const route =
      mapContentGroupPayloadToRoute({ type, linkTargetId, title: label }) ??
      (url ? { routeName: 'WebBrowserModal', params: { pageUrl: url } } : undefined);
    return {
      id: linkTargetId ?? '',
      label,
      available: true,
      section,
      list: productList,
      navParams: productList ? undefined : route,
    };
  });
}

function toMenuRows(item: MenuItem, state: MenuState): AccountMenuRow[] {
  const { name = '', routeName, requireLogin, available, section: itemSection, ...fields } = item;
  const { user } = state;
  const section = `menu_section_${itemSection}`;
  if (name === 'moreMenu') return available === true ? getMoreMenuRows(section, state) : [];

  const isHidden =
    (requireLogin && !user.isLoggedIn) ||
    (name === 'memberCode' && !user.membershipCode) ||
    (name === 'favourites' && SystemSettingService.get('hide_favourites', false) === true) ||
    (/^points/.test(name) && SystemSettingService.getThemeConfig('hideLoyaltyPoints', false) === true);
  const routeParams = routeName === 'Addresses' ? { selectable: false } : undefined;
  const row: AccountMenuRow = {
    id: name,
    labelTranslationKey: `screens.account.list.${name}.label`,
    available: !isHidden && available,
    section,
    navParams: routeName ? { routeName, params: routeParams } : undefined,
    ...fields,
  };
  if (name === 'preferredLanguage')
    row.subtitle = t(`helpers.availableLocales.${Locale.currentLocale()}`, { defaultValue: '' });
  return [row];
}

/** Returns the menu rows that the current customer can see. */
export function getMenuRows(menu: MenuItem[], state: MenuState): AccountMenuRow[] {
  const settingsRow = {
    id: 'settings',
    labelTranslationKey: 'screens.account.list.api.label',
    navParams: { routeName: 'Settings' },
    available: __CONF__.SHOW_API_OPTION,
    section: '__api',
  };
  return [...menu.flatMap((item) => toMenuRows(item, state)), settingsRow].filter(
    ({ available }) => available === true,
  );
}
