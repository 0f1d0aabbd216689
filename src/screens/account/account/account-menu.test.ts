import type { Json } from '@/core/records';
import { SystemSettingService } from '@/core/settings';
import { accountMenu, type MenuState, menuRows } from './account-menu';

const member = { isLoggedIn: true, membershipCode: 'M1' };

// A menu of its own, so that another entry in the application's breaks nothing here.
jest.mock('@/core/account-menu', () => {
  const own = { requireLogin: true, section: 'account' };
  const items = [
    { ...own, name: 'memberCode', available: true },
    { ...own, name: 'favourites', available: false },
    { ...own, name: 'coupons', available: true },
    { ...own, name: 'pointsHistory', available: false },
    { ...own, name: 'points', available: false },
    { name: 'moreMenu', available: true, section: 'more' },
    { name: 'preferredLanguage', available: true, section: 'more' },
  ];
  return { accountMenu: { items, itemsOverride: [] } };
});

function rowsOf(account: Json, state: Partial<MenuState> = {}, hides = false) {
  SystemSettingService.register({
    systemSettings: [
      { name: 'theme.mobile.config', value: { hideLoyaltyPoints: hides, screens: { account } } },
      { name: 'hide_favourites', value: hides },
    ],
  });
  return menuRows(accountMenu(), { user: member, moreLines: [], ...state });
}

const override = (...menuItemsOverride: Json[]) => ({ menuItemsOverride });
const shown = (...names: string[]) => override(...names.map((name) => ({ name, available: true })));
const favourites = shown('favourites', 'unknown');
const hidden = shown('favourites', 'points', 'pointsHistory');

test.each<[string, Parameters<typeof rowsOf>, string]>([
  [
    'a guest',
    [{}, { user: { isLoggedIn: false }, moreLines: 'loading' }],
    'moreMenuLoading preferredLanguage',
  ],
  ['no membership code', [{}, { user: { isLoggedIn: true } }], 'coupons preferredLanguage'],
  ['an override', [favourites], 'memberCode favourites coupons preferredLanguage'],
  ['hidden favourites and points', [hidden, {}, true], 'memberCode coupons preferredLanguage'],
  [
    'a flag that is not exactly true',
    [override({ name: 'coupons', available: 'true' })],
    'memberCode preferredLanguage',
  ],
  [
    'a theme menu',
    [{ ...favourites, menu: [{ name: 'news', available: true }, { name: 'favourites' }] }],
    'news',
  ],
])('the rows with %s', (_, given, ids) => {
  expect(
    rowsOf(...given)
      .map(({ id }) => id)
      .join(' '),
  ).toBe(ids);
});

test('lines of the more menu lead to their target, else to their URL, else nowhere', () => {
  const moreLines: Json = [
    { name: 'Brand', linkTargetType: 'Brand', linkTargetId: 3 },
    { name: 'Web', url: 'https://example.com' },
    { name: 'Nothing' },
  ];
  const menu = [{ name: 'moreMenu', available: true, section: 'more' }];
  const [brand, web, nothing] = rowsOf({ menu }, { moreLines });
  expect(brand?.list).toEqual({ type: 'Brand', linkTargetId: 3, title: 'Brand' });
  expect(web?.navParams).toEqual({
    routeName: 'WebBrowserModal',
    params: { pageUrl: 'https://example.com' },
  });
  expect(nothing).toMatchObject({ label: 'Nothing', navParams: undefined });
});
