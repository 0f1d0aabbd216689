import type { Json } from '@/core/records';
import { SystemSettingService } from '@/core/settings';
import { getAccountMenu, getMenuRows, type MenuState } from './account-menu';

const member = { isLoggedIn: true, membershipCode: 'M1' };

// Use a separate menu, so that changes to the app's own menu don't break these tests.
jest.mock('@/core/account-menu', () => {
  const memberItem = { requireLogin: true, section: 'account' };
  const items = [
    { ...memberItem, name: 'memberCode', available: true },
    { ...memberItem, name: 'favourites', available: false },
    { ...memberItem, name: 'coupons', available: true },
    { ...memberItem, name: 'pointsHistory', available: false },
    { ...memberItem, name: 'points', available: false },
    { name: 'moreMenu', available: true, section: 'more' },
    { name: 'preferredLanguage', available: true, section: 'more' },
  ];
  return { defaultAccountMenu: { items, itemsOverride: [] } };
});

function getVisibleRows(
  accountConfig: Json,
  state: Partial<MenuState> = {},
  arePointsAndFavouritesHidden = false,
) {
  SystemSettingService.register({
    systemSettings: [
      {
        name: 'theme.mobile.config',
        value: { hideLoyaltyPoints: arePointsAndFavouritesHidden, screens: { account: accountConfig } },
      },
      { name: 'hide_favourites', value: arePointsAndFavouritesHidden },
    ],
  });
  return getMenuRows(getAccountMenu(), { user: member, moreMenuLines: [], ...state });
}

const createOverride = (...menuItemsOverride: Json[]) => ({ menuItemsOverride });
const createAvailabilityOverride = (...names: string[]) =>
  createOverride(...names.map((name) => ({ name, available: true })));
const favouritesOverride = createAvailabilityOverride('favourites', 'unknown');
const favouritesAndPointsOverride = createAvailabilityOverride('favourites', 'points', 'pointsHistory');

test.each<[string, Parameters<typeof getVisibleRows>, string]>([
  [
    'shows guests only the items that need no sign-in',
    [{}, { user: { isLoggedIn: false }, moreMenuLines: 'loading' }],
    'moreMenuLoading preferredLanguage',
  ],
  [
    'hides the "member code" item if the customer has no member code',
    [{}, { user: { isLoggedIn: true } }],
    'coupons preferredLanguage',
  ],
  [
    'shows a menu item if the theme makes it available',
    [favouritesOverride],
    'memberCode favourites coupons preferredLanguage',
  ],
  [
    'hides favourites and points if the settings disable them, even if the theme shows them',
    [favouritesAndPointsOverride, {}, true],
    'memberCode coupons preferredLanguage',
  ],
  [
    'hides an item if `available` is the string "true" instead of the boolean',
    [createOverride({ name: 'coupons', available: 'true' })],
    'memberCode preferredLanguage',
  ],
  [
    "shows the theme's own menu instead of the built-in menu",
    [{ ...favouritesOverride, menu: [{ name: 'news', available: true }, { name: 'favourites' }] }],
    'news',
  ],
])('%s', (_title, args, ids) => {
  expect(
    getVisibleRows(...args)
      .map(({ id }) => id)
      .join(' '),
  ).toBe(ids);
});

test('links a row of the "more" menu to its link target, or to its URL if it has no target', () => {
  const moreMenuLines: Json = [
    { name: 'Brand', linkTargetType: 'Brand', linkTargetId: 3 },
    { name: 'Web', url: 'https://example.com' },
    { name: 'Nothing' },
  ];
  const menu = [{ name: 'moreMenu', available: true, section: 'more' }];
  const [brand, web, nothing] = getVisibleRows({ menu }, { moreMenuLines });
  expect(brand?.list).toEqual({ type: 'Brand', linkTargetId: 3, title: 'Brand' });
  expect(web?.navParams).toEqual({
    routeName: 'WebBrowserModal',
    params: { pageUrl: 'https://example.com' },
  });
  expect(nothing).toMatchObject({ label: 'Nothing', navParams: undefined });
});
