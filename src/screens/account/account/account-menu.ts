import { getListTarget, type ListTarget } from '@/components/content/content-group/line-routes';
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
  /** Wins over `labelTranslationKey`. */
  label?: string | null;
  subtitle?: string;
  navParams?: { routeName?: string; params?: Record<string, Json> };
  /** The row leads to these products. */
  list?: ListTarget;
  badges?: readonly string[];
  requireCompleteUserProfile?: boolean;
  /** Stands in for rows that are on their way. */
  loading?: boolean;
}

/** A theme may give an item any field of its row. */
export type MenuItem = Partial<Omit<AccountMenuRow, 'id'>> &
  Partial<Pick<AccountMenuItem, 'name' | 'routeName' | 'requireLogin'>>;

const itemsIn = (list: unknown): MenuItem[] => (Array.isArray(list) ? list.filter(Boolean) : []);

/** The build's items under the build's and the theme's overrides, unless the theme has a whole menu. */
export function accountMenu(): MenuItem[] {
  const ownMenu = SystemSettingService.getThemeConfig('screens.account.menu');
  if (Array.isArray(ownMenu)) return itemsIn(ownMenu);
  const { items, itemsOverride } = __CONF__.ACCOUNT_MENU;
  const themeOverride = SystemSettingService.getThemeConfig('screens.account.menuItemsOverride');
  return itemsIn(items).map((item) => {
    const entryIn = (list: unknown) => itemsIn(list).find(({ name }) => name === item.name);
    return { ...item, ...entryIn(itemsOverride), ...entryIn(themeOverride) };
  });
}

export const hasMoreMenu = (menu: MenuItem[]) =>
  menu.some(({ name, available }) => name === 'moreMenu' && available === true);

export interface MenuState {
  user: { isLoggedIn: boolean; membershipCode?: string | null };
  moreLines: readonly ContentGroupLine[] | 'loading';
}

function moreRows(section: string, { moreLines }: MenuState): AccountMenuRow[] {
  if (moreLines === 'loading')
    return [{ id: 'moreMenuLoading', label: ' ', loading: true, available: true, section }];
  return moreLines.filter(Boolean).map((line) => {
    const { linkTargetId, linkTargetType: type, name: label, url } = line;
    const list = getListTarget(line);
    const route =
      mapContentGroupPayloadToRoute({ type, linkTargetId, title: label }) ??
      (url ? { routeName: 'WebBrowserModal', params: { pageUrl: url } } : undefined);
    return {
      id: linkTargetId ?? '',
      label,
      available: true,
      section,
      list,
      navParams: list ? undefined : route,
    };
  });
}

function rowsOf(item: MenuItem, state: MenuState): AccountMenuRow[] {
  const { name = '', routeName, requireLogin, available, section: itemSection, ...fields } = item;
  const { user } = state;
  const section = `menu_section_${itemSection}`;
  if (name === 'moreMenu') return available === true ? moreRows(section, state) : [];

  const isHidden =
    (requireLogin && !user.isLoggedIn) ||
    (name === 'memberCode' && !user.membershipCode) ||
    (name === 'favourites' && SystemSettingService.get('hide_favourites', false) === true) ||
    (/^points/.test(name) && SystemSettingService.getThemeConfig('hideLoyaltyPoints', false) === true);
  const params = routeName === 'Addresses' ? { selectable: false } : undefined;
  const row: AccountMenuRow = {
    id: name,
    labelTranslationKey: `screens.account.list.${name}.label`,
    available: !isHidden && available,
    section,
    navParams: routeName ? { routeName, params } : undefined,
    ...fields,
  };
  if (name === 'preferredLanguage')
    row.subtitle = t(`helpers.availableLocales.${Locale.currentLocale()}`, { defaultValue: '' });
  return [row];
}

/** The rows that this customer sees, in order. */
export function menuRows(menu: MenuItem[], state: MenuState): AccountMenuRow[] {
  const settings = {
    id: 'settings',
    labelTranslationKey: 'screens.account.list.api.label',
    navParams: { routeName: 'Settings' },
    available: __CONF__.SHOW_API_OPTION,
    section: '__api',
  };
  return [...menu.flatMap((item) => rowsOf(item, state)), settings].filter(
    ({ available }) => available === true,
  );
}
