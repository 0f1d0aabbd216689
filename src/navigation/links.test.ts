/*
 * Tests how links, push notifications and URLs inside the app turn into open routes, and how the
 * open routes turn back into URLs. Nothing is rendered: a mocked navigation container holds a
 * route tree that real navigation actions change, and the tests read the focused route names,
 * parameters, depth and URLs from it. Settings, the signed-in customer and the connection state
 * are shared between tests. Before each test, the default settings are registered, the customer is
 * signed in and the tree returns to the home screen, and a test then changes what it needs.
 */
import { updateUserAction } from '@/core/actions';
import { SystemSettingService } from '@/core/settings';
import { stateStore } from '@/core/store';
import { connectivityFake } from '@/platform/connectivity/fake';
import { linksFake } from '@/platform/links/fake';
import { mapPushNotificationPayloadToRoute } from '@/services/linking/deep-links';
import { NavigatorService } from '@/services/linking/navigator-service';
import { setupHeadlessNavigation } from './headless-navigation';
import { openLink, restoreBackStack } from './links';
import { getTree } from './navigate';
import { globalNavigator } from './screen-navigator';
import { findOpenRoute, getBackStackDepth, getRouteChain, isRouteOpen } from './tree';
import { getUrls } from './urls';

/**
 * Also marks the app as loaded, so that links open directly instead of being stored.
 */
const navigation = setupHeadlessNavigation();
// `NavigatorService` and `openLink` then act on the same mocked tree, so the tests can mix the
// two.
NavigatorService.setRef(globalNavigator);

const SITE_URL = 'https://www.shop.example';

/**
 * The site and app URLs decide which hosts count as the shop's own. The app URL has a port, yet
 * the links below resolve without it. The theme defaults to an empty object, so calling this
 * without an argument also removes the theme settings of an earlier test.
 */
const registerSettings = (theme: object = {}) =>
  SystemSettingService.register({
    systemSettings: [
      { name: 'frontend.site_url', value: SITE_URL },
      { name: 'frontend.app_url', value: 'https://go.shop.example:8443/' },
      { name: 'theme.mobile.config', value: theme },
    ],
  });

const signIn = () => stateStore.dispatch(updateUserAction({ user: { id: 1 } }));
const signOut = () => stateStore.dispatch({ type: 'CLEAR_STORE_STATE' });

beforeEach(() => {
  registerSettings();
  signIn();
  // Only the route tree is reset here. The store keeps its content between tests, which is why
  // settings and sign-in are set again above.
  navigation.reset();
});

describe('links from outside the app', () => {
  // Each row holds a link, the names of the focused route and its parents, and the exact
  // parameters. Tracking parameters are dropped, and `filters|categoryCode=a%2Fb` becomes a
  // nested, decoded filter. Parameters can also change the route: `user/coupons/5` opens the
  // coupon, but with `couponTokenId=5` it opens the token. A shop page without a matching route
  // opens in the in-app browser. In the row with many spellings of the cart id, only `t` may
  // remain.
  it.each<[string, string, object]>([
    // Links to the app's own paths, with and without its URL scheme.
    ['zorvik://home', 'Home Home', {}],
    ['zorvik://shop?utm_source=mail&utm_campaign=may', 'Shop ShopHome', {}],
    [
      'zorvik:///shop/product/12?colorOptionId=34&fbclid=x',
      'Shop ProductDetail',
      { productId: '12', colorOptionId: '34' },
    ],
    [
      'shop/category?title=Salt%20%26%20Pepper&filters%7CcategoryCode=a%2Fb',
      'Shop Category',
      { title: 'Salt & Pepper', filters: { categoryCode: 'a/b' } },
    ],
    ['shop/products?filters%7Ckeywords=camera', 'Shop Products', { filters: { keywords: 'camera' } }],
    ['cart/ab-12', 'OpenTableModal', { cartId: 'ab-12' }],
    ['zorvik://cart/ab-12', 'OpenTableModal', { cartId: 'ab-12' }],
    ['zorvik://or/AB-12', 'AssignOrderModal', { referenceNumber: 'AB-12' }],
    ['zorvik://en-HK/product/1009', 'Shop ProductDetail', { productId: '1009' }],
    ['news/5', 'TabBarNews ArticleDetail', { id: '5', articleId: '5' }],
    ['news/products', 'TabBarNews Products', {}],
    ['pages/about-us', 'PageModal Page', { slug: 'about-us' }],
    ['pages/by_id/5', 'PageModal PageById', { id: '5' }],
    ['user', 'Account AccountHome AccountHome', {}],
    ['user/orders', 'Account Orders OrdersHome', {}],
    ['user/orders/A-77', 'Account Orders OrderDetail', { orderId: 'A-77' }],
    ['user/stores/5', 'Account StoreLocator StoreDetail', { storeId: '5' }],
    [
      'user/coupons/coupon_tokens/by_coupon/9',
      'Account Coupons CouponTokensGroup',
      { filters: { couponId: '9' }, schemaType: 'couponTokensGroupByCoupon' },
    ],
    // Paths that only the deep-link table defines.
    ['user/my-coupons', 'Account Coupons CouponsHome MyCoupons', {}],
    ['user/my-coupons/5', 'Account Coupons CouponTokenDetail', { couponTokenId: '5' }],
    ['user/coupons/5', 'Account Coupons CouponDetail', { couponId: '5' }],
    ['user/coupons/5?couponTokenId=5', 'Account Coupons CouponTokenDetail', { couponTokenId: '5' }],
    [
      'user/coupons/tokens/t0k%2Fen?transfer=x%2By&couponId=3',
      'Account Coupons CouponTokenDetailByToken',
      { token: 't0k/en', transfer: 'x+y', couponId: '3' },
    ],
    ['notifications/8', 'Notifications NotificationsHome', { pushMessageId: '8' }],
    ['order_method/delivery', 'OrderMethodModal', { code: 'delivery' }],
    ['assign_order/AB:12-3', 'AssignOrderModal', { referenceNumber: 'AB:12-3' }],
    [
      'shop/menu?pageUrl=https%3A%2F%2Fwww.shop.example%2Fmenu%3Fa%3D1',
      'Shop ShopNextLevel',
      { pageUrl: 'https://www.shop.example/menu?a=1' },
    ],
    // Web shop URLs and short links.
    [
      `${SITE_URL}/en-HK/product/soft%20scarf/123?utm_medium=social`,
      'Shop ProductDetail',
      { productId: '123' },
    ],
    [`${SITE_URL}/en-HK/brands?gad_source=1&gad_campaignid=22&gclid=abc&gclsrc=aw.ds#top`, 'Shop Brands', {}],
    [`${SITE_URL}/en-HK/brands?_kx=a.b&_hsenc=p2&_hsmi=3&mkt_tok=NTA`, 'Shop Brands', {}],
    [
      `${SITE_URL}/en-HK/products?category_code_eq=shoes&sort_by=price`,
      'Shop Category',
      { filters: { categoryCode: 'shoes' } },
    ],
    ['zh-HK/products?brand_code_eq=acme', 'Shop Brand', { filters: { brandCode: 'acme' } }],
    [`${SITE_URL}/zh-HK/pages/returns?srsltid=AfmBOo`, 'PageModal Page', { slug: 'returns' }],
    [`${SITE_URL}/en/stores`, 'Account StoreLocator StoreLocatorHome', {}],
    ['https://go.shop.example/ot/v/?t=12&u=4&d=table', 'OpenTableModal', { t: '12', u: '4', d: 'table' }],
    [
      'https://go.shop.example/ot/v/?t=1&cartId=a&cart_id=b&cartId[]=c&cart%20id[]=d&cartId%7C=e&cartId%7Cx=f&order_method_code=g&on-cancel=h',
      'OpenTableModal',
      { t: '1' },
    ],
    ['open_table?t=1&cartId[]=c&car[]tId=d', 'OpenTableModal', { t: '1' }],
    ['https://go.shop.example/ot/v/?t[]=stc&u=4', 'RequireInAppScannerModal', {}],
    ['https://go.shop.example/or/AB-12', 'AssignOrderModal', { referenceNumber: 'AB-12' }],
    [`${SITE_URL}/en-HK/careers`, 'WebBrowserModal BrowserHome', { pageUrl: `${SITE_URL}/en-HK/careers` }],
    ['www.shop.example/sale', 'WebBrowserModal BrowserHome', { pageUrl: `${SITE_URL}/sale` }],
  ])('resolves %s to the route %s', (link, expectedRoutes, params) => {
    expect(openLink(link)).toBe(true);
    expect(navigation.getRouteNames()).toBe(expectedRoutes);
    // The comparison covers the whole object, so a parameter that should have been dropped fails
    // the test. A route opened without parameters counts as `{}`.
    expect(navigation.getParams() ?? {}).toEqual(params);
  });

  // These links have no matching route, have one segment too many, use another scheme or belong to
  // another host. `notwww.shop.example` shows that a host must match as a whole and not just by
  // its ending.
  it.each([
    '',
    'nowhere',
    'checkout',
    'zorvik://user/coupons/5/6',
    'https://elsewhere.example/en-HK/brands',
    'https://notwww.shop.example/en-HK/brands',
    // Browsers treat the backslash as a slash, so this URL leads to elsewhere.example instead of the shop.
    'https://elsewhere.example\\@www.shop.example/en-HK/brands',
    'javascript:alert(1)',
  ])('ignores the unsupported link "%s"', (link) => {
    expect(openLink(link)).toBe(false);
    // A rejected link must leave the tree as it was, on the home tab's first screen.
    expect(navigation.getRouteNames()).toBe('Home Home');
  });

  it('stays on the current screen when the customer returns from a wallet app', () => {
    // The redirect paths come in two forms: one starts with a slash and has a `:locale`
    // placeholder, the other has no leading slash but includes a query.
    const redirectPaths = {
      'payment_gateway.payme.frontend_redirect_path': '/:locale/thanks',
      'payment_gateway.qfpay_overseas.frontend_redirect_path': 'done/?from=qfpay',
    };
    // The site URL has the path `/hk` here, so the relative path `done/` is expected below `/hk`.
    SystemSettingService.register({
      systemSettings: Object.entries({ 'frontend.site_url': `${SITE_URL}/hk`, ...redirectPaths }).map(
        ([name, value]) => ({
          name,
          value,
        }),
      ),
    });
    // Covers built-in return paths as well as both configured ones. `/en-HK/thanks/` fills the
    // placeholder with a locale, and `/hk/done/` follows the site's own path.
    const returnLinks = [
      `${SITE_URL}/order/complete/?webview=1&uuid=5&failed=1`,
      `${SITE_URL}/start/order/complete`,
      'zorvik://order/complete?uuid=5',
      `${SITE_URL}/zh-HK/checkout/payment-processing/?uuid=5`,
      `${SITE_URL}/en-HK/thanks/?uuid=5`,
      `${SITE_URL}/hk/done/?from=qfpay`,
    ];
    // The link counts as handled, although no route opens. Including the link in the comparison
    // shows which one failed.
    for (const link of returnLinks)
      expect([link, openLink(link), navigation.getRouteNames()]).toEqual([link, true, 'Home Home']);
    // These paths only resemble return URLs: one has an extra segment, and another has `about`
    // where a locale belongs. They open as ordinary web pages.
    for (const path of ['whatsapp-token-callback?token=5', 'en-HK/about/done', 'about/thanks']) {
      // The previous path left the browser modal open, so each path has to start from the home
      // screen.
      navigation.reset();
      openLink(`${SITE_URL}/${path}`);
      expect([path, navigation.getRouteNames()]).toEqual([path, 'WebBrowserModal BrowserHome']);
    }
  });

  it('opens a page whose URL is also a payment return URL, unless the payment page is open', () => {
    const name = 'payment_gateway.qfpay_overseas.frontend_redirect_path';
    // Makes the path of the order list a payment return path too, so the open route has to decide
    // what the link means.
    SystemSettingService.register({ systemSettings: [{ name, value: '/user/orders' }] });
    globalNavigator.navigate('HtmlPaymentForm');
    // Compares with the names recorded here, because the point is that the link changes nothing.
    const paymentRoutes = navigation.getRouteNames();
    openLink(`${SITE_URL}/user/orders?uuid=5`);
    expect(navigation.getRouteNames()).toBe(paymentRoutes);
    // Closes the payment page. The same path then leads to the order list.
    navigation.reset();
    openLink('user/orders');
    expect(navigation.getRouteNames()).toBe('Account Orders OrdersHome');
  });

  it('ignores links to the loyalty points pages if the theme hides loyalty points', () => {
    // Shows that the link works with the default theme, so the rejection below comes from the
    // setting.
    expect(openLink('user/points-history')).toBe(true);
    navigation.reset();
    registerSettings({ hideLoyaltyPoints: true });
    expect(['user/points', 'user/points-history'].map(openLink)).toEqual([false, false]);
  });
});

it.each([
  ['pages/by_id/5', 'pages/by_id/5'],
  ['pages/about-us', 'pages/about-us'],
  // Links can set any parameter of this route, even one that has a meaning only for the order method sheet.
  ['open_table?awaitedSteps=1', 'open_table?awaitedSteps=1'],
])("opens the link %s on top of the home screen, and keeps the link's URL", (link, path) => {
  openLink(link);
  // The depth counts the screens to go back through, so 1 means that the home screen lies directly
  // below. The last URL belongs to the current screen and starts with a slash.
  expect([getBackStackDepth(getTree()!), getUrls(getTree()!).at(-1)]).toEqual([1, `/${path}`]);
});

it("returns a page's URL even if the page was opened by its route name", () => {
  // The numeric id is enough to build the `by_id` path, although no link was involved.
  globalNavigator.navigate('PageModal', { id: 5 });
  expect(getUrls(getTree()!).at(-1)).toBe('/pages/by_id/5');
  openLink('user/help/3');
  // Pushes a page by its slug on top of a help page that was opened by a link. The URL must
  // describe the new page and not the earlier link.
  globalNavigator.push('MoreMenuItem', { slug: 'returns' });
  expect(getUrls(getTree()!).at(-1)).toBe('/pages/returns');
});

describe('notification taps', () => {
  // Numeric ids become strings, as they would be in a link. A return request opens its order, so
  // `order_id` 5 is used and the request's own id 1 is not. In a product query, `dept_code`
  // becomes the `departmentCode` filter and the empty `brand_codes` is left out. With no filter at
  // all, the shop's home screen opens without the title.
  it.each<[object, string, object]>([
    [
      { type: 'color_option', id: 34, product_id: 12 },
      'Shop ProductDetail',
      { productId: '12', colorOptionId: '34' },
    ],
    [{ type: 'product', id: 12 }, 'Shop ProductDetail', { productId: '12' }],
    [{ type: 'order', id: 5 }, 'Account Orders OrderDetail', { orderId: '5' }],
    [{ type: 'return_request', id: 1, order_id: 5 }, 'Account Orders OrderDetail', { orderId: '5' }],
    [
      { type: 'products', title: 'Salt & Pepper', query: { dept_code: 'food', brand_codes: '' } },
      'Shop Department',
      { title: 'Salt & Pepper', filters: { departmentCode: 'food' } },
    ],
    [{ type: 'products', title: 'News', query: {} }, 'Shop ShopHome', {}],
    [{ type: 'store', id: 5 }, 'Account StoreLocator StoreDetail', { storeId: '5' }],
    [
      { type: 'page', slug: 'about-us', title: 'About' },
      'PageModal Page',
      { slug: 'about-us', title: 'About' },
    ],
    [{ type: 'article', id: 5 }, 'TabBarNews ArticleDetail', { id: '5', articleId: '5' }],
    [{ type: 'coupon_token', id: 5 }, 'Account Coupons CouponTokenDetail', { couponTokenId: '5' }],
    [
      { type: 'assistance_request', title: 'On our way', body: 'To table 5' },
      'AssistanceRequestAttendedModalDialog',
      { title: 'On our way', body: 'To table 5' },
    ],
  ])('maps the notification %j to the route %s', async (payload, expectedRoutes, params) => {
    // Follows the two steps of a tap: the payload is first mapped to a destination, and the
    // service then navigates there.
    await NavigatorService.navigate(mapPushNotificationPayloadToRoute(payload)!);
    expect(navigation.getRouteNames()).toBe(expectedRoutes);
    expect(navigation.getParams() ?? {}).toEqual(params);
  });

  // `constructor` is a property that ordinary JavaScript objects inherit, so a plain lookup by
  // type could find it. It must be treated like an unknown type, and so must a payload without a
  // type.
  it.each([{ type: 'content_group', id: 1 }, { type: 'constructor' }, {}])(
    'returns null for the unsupported notification %j',
    (payload) => {
      expect(mapPushNotificationPayloadToRoute(payload)).toBeNull();
    },
  );
});

it('keeps the URL of a product list while the customer selects an order method', () => {
  // With this order method, opening a product list also asks the customer for a choice in the
  // order method sheet.
  registerSettings({ availableOrderMethod: [{ code: 'ecom', selectStoreBy: 'user' }] });
  openLink('shop/category?filters|categoryCode=coats');
  expect(isRouteOpen(getTree()!, 'OrderMethodModal')).toBe(true);
  // The sheet is on top, but the URL remains that of the list with its filter, so a reload or a
  // shared link leads to the list.
  expect(getUrls(getTree()!).at(-1)).toBe('/shop/category?filters|categoryCode=coats');
});

it("applies the theme's custom routes and ignores invalid ones", () => {
  // The invalid pattern below logs a warning. The spy keeps it out of the test output and lets the
  // test check it.
  const logWarning = jest.spyOn(console, 'warn').mockImplementation(() => {});
  // Covers a pattern that isn't a valid regular expression, a pattern for the end of a path, one
  // that matches the full URL and has a named group, one with fixed parameters, and one with an
  // unknown target.
  registerSettings({
    customRoutes: [
      { from: '([', to: 'HOME' },
      { from: 'camera$', to: 'SHOP_BRANDS' },
      { from: '^https://partner.example/(?<slug>\\w+)', to: 'PAGE', matchUrl: true },
      {
        from: 'spring/sale',
        to: 'SHOP_PRODUCT_GROUP',
        params: { productGroupCode: 'spring', title: 'Spring' },
      },
      { from: 'user/orders', to: 'NOWHERE' },
    ],
  });
  openLink('camera');
  expect(navigation.getRouteNames()).toBe('Shop Brands');
  // The pattern also matches the path of a web shop URL. The product group code moves into the
  // filters, while the title stays at the top level.
  openLink(`${SITE_URL}/spring/sale?x=1`);
  expect(navigation.getRouteNames()).toBe('Shop Group');
  expect(navigation.getParams()).toMatchObject({ title: 'Spring', filters: { productGroupCode: 'spring' } });
  // `getRoute` returns the destination without opening it. The named group `slug` becomes the
  // route's parameter.
  expect(NavigatorService.getRoute('https://partner.example/offer')).toEqual({
    routeName: 'PageModal',
    params: { slug: 'offer' },
  });
  // For a guest, the order page leads to sign-in. This shows that the rule with the unknown target
  // didn't take the place of the built-in route for `user/orders`.
  signOut();
  openLink('user/orders/5');
  expect(navigation.getRouteNames()).toBe('LoginRegisterModal LoginRegisterChallenge');
  // The warning contains the pattern, so that the faulty rule can be found in the theme.
  expect(logWarning).toHaveBeenCalledWith(expect.stringContaining('(['));
  logWarning.mockRestore();
});

it("lets a custom route set parameters that links can't set", async () => {
  // The price filter can come from a custom route, whereas the same filter in a link's query is
  // dropped, as the last step of the first half shows.
  const params = { filters: { priceGteq: 100 } };
  registerSettings({
    customRoutes: [
      { from: 'luxury$', to: 'SEARCH_RESULTS', params },
      { from: 'mine$', to: 'USER_ORDER_DETAIL', params: { orderId: 5, isModal: true } },
    ],
  });
  openLink('luxury');
  expect(navigation.getParams()).toEqual(params);
  expect(NavigatorService.getRoute(`${SITE_URL}/luxury`)).toEqual({ routeName: 'Products', params });
  openLink('shop/products?filters|priceGteq=100');
  // The empty object also shows that the price filter of the list opened before doesn't carry
  // over.
  expect(navigation.getParams()).toEqual({});

  signOut();
  openLink('mine');
  // The sign-in screen keeps the requested destination in its parameters. The test passes it on as
  // the app would after a successful sign-in.
  const { attemptedPathAndParams } = navigation.getParams() as { attemptedPathAndParams: object };
  signIn();
  await NavigatorService.navigate(attemptedPathAndParams);
  // `isModal` came from the custom route and has to survive the detour through sign-in.
  expect(navigation.getParams()).toMatchObject({ isModal: true });
});

it("replaces an open product list's parameters with those of a new link", () => {
  openLink('shop/products?title=Clothes&filters|departmentCode=wear');
  // The title and department of the first link must disappear. A repeated filter is either
  // collected or cut to one value: `brandCode` becomes `['x', 'y']`, while `keywords` keeps just
  // the first value, `mug`.
  openLink('shop/products?filters|keywords=mug&filters|keywords=b&filters|brandCode=x&filters|brandCode=y');
  expect(navigation.getParams()).toEqual({ filters: { keywords: 'mug', brandCode: ['x', 'y'] } });
});

// Three ways to make a query long: 20,000 different names, one name repeated 50,000 times, and one
// name with 50,000 separators. Each exercises a different loop over the query.
it.each([
  Array.from({ length: 20_000 }, (_, index) => `k${index}=1`).join('&'),
  'a=1&'.repeat(50_000),
  `${'a|'.repeat(50_000)}=1`,
])('opens a very long URL in less than two seconds (%#)', (query) => {
  const start = performance.now();
  // Adds a path with 100,000 slashes in a row. It is opened for its running time, and the result
  // isn't checked.
  openLink(`${SITE_URL}/a${'/'.repeat(100_000)}b`);
  openLink(`shop/products?title=Mugs&${query}`);
  // The known `title` is kept, although it shares the query with thousands of unknown parameters.
  expect(navigation.getParams()).toEqual({ title: 'Mugs' });
  // The limit covers both links. It leaves room for slow machines, but not for work that grows
  // with the square of the length.
  expect(performance.now() - start).toBeLessThan(2000);
});

it('opens a link to a member page once the guest has signed in', async () => {
  signOut();
  // The news are open to guests, so this link needs no sign-in.
  openLink('news');
  expect(navigation.getRouteNames()).toBe('TabBarNews ArticlesHome');
  openLink('coupons/coupon_market');
  expect(navigation.getRouteNames()).toBe('LoginRegisterModal LoginRegisterChallenge');
  // Sign-in is already open for the coupon market. The newer link has to replace that destination,
  // as the final route shows.
  openLink('user/coupons/tokens/abc?transfer=1');
  expect(navigation.getRouteNames()).toBe('LoginRegisterModal LoginRegisterChallenge');
  const { attemptedPathAndParams } = navigation.getParams() as { attemptedPathAndParams: object };

  // The customer must be signed in before the destination is opened again, or it would lead back
  // to sign-in.
  signIn();
  await NavigatorService.navigate(attemptedPathAndParams);
  expect(navigation.getRouteNames()).toBe('Account Coupons CouponTokenDetailByToken');
  expect(navigation.getParams()).toEqual({ token: 'abc', transfer: '1' });
});

it('returns to the open sign-in only if the link leads to the same destination', () => {
  const couponLink = 'user/coupons/tokens/abc?transfer=1';
  // Searches the whole tree, because other screens may cover the challenge screen that holds the
  // destination.
  const getDestination = () =>
    findOpenRoute(getTree()!, 'LoginRegisterChallenge')?.params as { attemptedPathAndParams: object };
  signOut();
  openLink(couponLink);
  const couponDestination = getDestination();
  globalNavigator.navigate('SignIn');
  // Covers the sign-in with a dialog, as when the customer leaves to confirm in another app.
  globalNavigator.navigate('ModalDialog', { title: 'Continue on WhatsApp' });
  // One less than the current depth, because returning to the sign-in closes the dialog and
  // nothing else.
  const signInDepth = getBackStackDepth(getTree()!) - 1;
  // The link differs from the first one by its scheme and a tracking parameter. Neither changes
  // the destination, so the open sign-in continues where it was.
  expect(openLink(`zorvik://${couponLink}&utm_source=whatsapp`)).toBe(true);
  expect(navigation.getRouteNames()).toBe('LoginRegisterModal SignIn SignInMobile');
  expect([getDestination(), getBackStackDepth(getTree()!)]).toEqual([couponDestination, signInDepth]);

  // `transfer` is a real parameter of the route. Its new value makes this a different destination,
  // and sign-in starts again from the challenge.
  openLink('user/coupons/tokens/abc?transfer=2');
  expect(navigation.getRouteNames()).toBe('LoginRegisterModal LoginRegisterChallenge');
  expect(getDestination().attemptedPathAndParams).toMatchObject({ params: { transfer: '2' } });

  // A sign-in from the account page has no destination, so the link has to restart it.
  navigation.reset();
  // Opened without parameters, so the sign-in doesn't know where to go afterwards.
  globalNavigator.navigate('LoginRegisterModal');
  globalNavigator.navigate('SignIn');
  openLink(couponLink);
  expect(navigation.getRouteNames()).toBe('LoginRegisterModal LoginRegisterChallenge');
  // The restarted sign-in must hold the same destination as one that the link opened directly.
  expect(getDestination()).toEqual(couponDestination);
});

// The paths name tabs, but their content opens in a modal. The stored destination therefore has to
// lead to the modal's route after sign-in.
it.each([
  ['discover', 'DiscoverModal DiscoverHome'],
  ['memberQrcode', 'MemberQrcodeModal'],
])('opens the modal of the "%s" tab after a guest has signed in', async (link, expectedRoutes) => {
  signOut();
  openLink(link);
  const { attemptedPathAndParams } = navigation.getParams() as { attemptedPathAndParams: object };
  signIn();
  await NavigatorService.navigate(attemptedPathAndParams);
  expect(navigation.getRouteNames()).toBe(expectedRoutes);
});

describe('while the app is loading', () => {
  // Read while Jest collects the tests, before `beforeEach` runs. It serves as a base for the
  // mocked state, in which `ready` is changed.
  const loadedState = stateStore.getState();

  it('opens only the latest link after the app has loaded', async () => {
    // Only reading is mocked. Dispatched actions still reach the real store, so a stored link can
    // be read once the mock is removed.
    const getStateSpy = jest
      .spyOn(stateStore, 'getState')
      .mockImplementation(() => ({ ...loadedState, app: { ...loadedState.app, ready: false } }));
    const dispatchSpy = jest.spyOn(stateStore, 'dispatch');
    // A plain navigation is refused during loading, while the links below are accepted, because
    // they are stored for later.
    expect(globalNavigator.navigate('Brands')).toBe(false);
    expect(openLink('news')).toBe(true);
    expect(openLink(`${SITE_URL}/en-HK/careers?a=1`)).toBe(true);
    expect(navigation.getRouteNames()).toBe('Home Home');
    // From here on, the real state is visible, including the stored route and `ready`.
    getStateSpy.mockRestore();

    const { initialRoute } = stateStore.getState().app;
    // One action for each of the two links, and none for the refused navigation. The count has to
    // be checked before `mockRestore`, which clears the recorded calls.
    expect(dispatchSpy).toHaveBeenCalledTimes(2);
    dispatchSpy.mockRestore();
    await NavigatorService.navigate(initialRoute!);
    // The second link replaced the first, and its query is complete.
    expect(navigation.getParams()).toEqual({ pageUrl: `${SITE_URL}/en-HK/careers?a=1` });
    // Opening the stored route also clears it, so that it can't open a second time.
    expect(stateStore.getState().app.initialRoute).toBeNull();
    // A table link must require the in-app scanner even if the link was stored during launch.
    await NavigatorService.navigate({ path: 'ot/v', params: { t: ['stc', 'stc'] } });
    // The repeated `t` arrives as an array of two values here, and the scanner is still required.
    expect(navigation.getRouteNames()).toBe('RequireInAppScannerModal');
  });
});

describe('while the device is offline', () => {
  // The fake is shared by the whole file, so the tests that follow would otherwise run offline.
  afterEach(() => connectivityFake.set(true));

  it('opens the offline screen only once, even if several routes are requested', () => {
    openLink('news');
    connectivityFake.set(false);
    // Returns true even though the offline screen opens instead of the cart, because the request
    // did lead to a navigation.
    expect(globalNavigator.navigate('CartHome')).toBe(true);
    expect(navigation.getRouteNames()).toBe('NetworkConnectionModal');
    expect(navigation.getParams()).toEqual({ requireReload: false });
    // Counts the actions so far. The next link must add none, since the offline screen is already
    // open and a second one would have to be closed separately.
    const dispatchCount = navigation.dispatch.mock.calls.length;
    openLink('shop');
    expect(navigation.dispatch).toHaveBeenCalledTimes(dispatchCount);

    globalNavigator.back();
    // Going back needs no connection, so the customer can leave the offline screen while still
    // offline.
    expect(navigation.dispatch).toHaveBeenLastCalledWith(expect.objectContaining({ type: 'POP' }));
  });

  it('still opens the order confirmation and the order after a payment', () => {
    openLink('news');
    connectivityFake.set(false);
    globalNavigator.navigate('CheckoutComplete', { orderId: 7 });
    // Checks just the end of the names, because the parent routes don't matter here.
    expect(navigation.getRouteNames()).toMatch(/CheckoutComplete$/);
    // The order page is reachable from the confirmation, so it has to open offline as well.
    globalNavigator.navigate('OrderDetail', { orderId: 7 });
    expect(navigation.getRouteNames()).toMatch(/OrderDetail$/);
  });

  it('treats an unknown connection state as online', () => {
    // The connection state can be null until it is known. Only a definite `false` may block
    // navigation, or the app could show the offline screen without reason.
    connectivityFake.set(null);
    globalNavigator.navigate('CartHome');
    expect(navigation.getRouteNames()).toBe('Cart CartHome');
  });
});

describe('opening URLs from inside the app', () => {
  // Each row holds a URL, extra parameters, and the expected routes and parameters. Unlike a link
  // from outside, `user/orders` opens in the home tab's stack and not in the account tab. A shop
  // page in the in-app browser gets the query `webview=1` in place of its own and keeps its
  // fragment, while a URL of another host stays unchanged. `target` isn't passed to the route, but
  // `quantity` is, still as a number. `isModal` in a URL is dropped.
  it.each<[string, object | undefined, string, object | undefined]>([
    [`${SITE_URL}/en-HK/brands`, undefined, 'Shop Brands', {}],
    [
      `${SITE_URL}/en-HK/careers?a=1#jobs`,
      undefined,
      'WebBrowserModal BrowserHome',
      { pageUrl: `${SITE_URL}/en-HK/careers?webview=1#jobs` },
    ],
    [
      'https://elsewhere.example/en-HK/brands?a=1',
      undefined,
      'WebBrowserModal BrowserHome',
      { pageUrl: 'https://elsewhere.example/en-HK/brands?a=1' },
    ],
    [
      '/en-HK/product/5',
      { target: '_self', quantity: 2 },
      'Home ProductDetail',
      { productId: '5', quantity: 2 },
    ],
    ['zorvik://user/addresses', undefined, 'Home Addresses AddressesHome', {}],
    ['user/orders', undefined, 'Home Orders OrdersHome', {}],
    ['user/referral', undefined, 'Home Referral Referral', {}],
    ['user/current-customer-rank', undefined, 'Home CurrentCustomerRank CurrentCustomerRankHome', {}],
    ['/user/orders/7?isModal=true', { target: '_blank' }, 'Home Orders OrderDetail', { orderId: '7' }],
    ['user/points', undefined, 'Account Points PointsHome PointsExpiry', {}],
    // These routes exist in several stacks. They open in the current stack, so that the back button returns
    // to the page that contains the link.
    ['news', undefined, 'Home ArticlesHome', {}],
    [
      'shop/product/5?colorOptionId=6',
      undefined,
      'Home ProductDetail',
      { productId: '5', colorOptionId: '6' },
    ],
    ['pages/by_id/5', undefined, 'PageModal PageById', { id: '5' }],
    [
      '//elsewhere.example/user/orders',
      undefined,
      'WebBrowserModal BrowserHome',
      { pageUrl: 'https://elsewhere.example/user/orders' },
    ],
  ])('opens %s inside the app', async (url, params, expectedRoutes, expectedParams) => {
    // The extra parameters are merged with those from the URL, so product 5 gets both its id and
    // the quantity.
    await NavigatorService.openURL(url, { params });
    expect(navigation.getRouteNames()).toBe(expectedRoutes);
    expect(navigation.getParams() ?? {}).toEqual(expectedParams);
  });

  it('opens "_blank", phone and e-mail links outside the app, and rejects unsupported URLs', async () => {
    // Clears the targets that earlier tests may have opened, because the list is compared as a
    // whole.
    linksFake.reset();
    await NavigatorService.openURL(`${SITE_URL}/en-HK/brands`, { params: { target: '_blank' } });
    await NavigatorService.openURL('tel:+85212345678');
    // The part after the scheme looks like a path of the app. The scheme must decide first, so
    // that this still opens as an e-mail link.
    await NavigatorService.openURL('mailto:shop/camera');
    expect(linksFake.openedTargets).toEqual([
      `${SITE_URL}/en-HK/brands`,
      'tel:+85212345678',
      'mailto:shop/camera',
    ]);
    // Covers schemes that may neither open a route nor be handed to the system, and a path without
    // a route. The caller learns of the failure through the rejected promise.
    for (const url of ['javascript:alert(1)', 'file:///etc/passwd', 'intent://x', 'nowhere']) {
      await expect(NavigatorService.openURL(url)).rejects.toThrow('NavigatorService.openURL: invalid route');
    }
    // Still the three targets from above, so none of the rejected URLs reached the system.
    expect(linksFake.openedTargets).toHaveLength(3);
    expect(navigation.getRouteNames()).toBe('Home Home');
  });

  it('asks guests to sign in before it opens an account page', async () => {
    signOut();
    // The web shop's account path leads to the coupon routes, and the guest's destination is
    // stored under that route name.
    await NavigatorService.openURL(`${SITE_URL}/en-HK/account/my-coupons`);
    expect(navigation.getParams()).toMatchObject({ attemptedPathAndParams: { routeName: 'Coupons' } });
    // Closes the first sign-in, so that the next check can't pass because of it.
    navigation.reset();
    await NavigatorService.openURL('user/orders/7');
    expect(navigation.getRouteNames()).toBe('LoginRegisterModal LoginRegisterChallenge');
  });

  it('rejects a destination without a route name or path', async () => {
    await expect(NavigatorService.navigate({})).rejects.toThrow('NavigatorService.navigate: invalid route');
  });
});

it('restores the "Discover" modal below a linked product after a reload', () => {
  signIn();
  stateStore.dispatch({ type: 'APP_LOADING_READY' });
  // Stores the URLs without opening them. The stack is built below the next link that opens.
  restoreBackStack(['/home', '/discover']);
  openLink('/discover/product/12');
  // The last element of the chain belongs to the innermost navigator, so its state lists the
  // screens of the modal's own stack.
  const { state } = getRouteChain(getTree()!).at(-1)!;
  // The product opens inside the modal's stack and not in the shop tab, so going back leads to
  // `DiscoverHome`.
  expect(state.routes.map(({ name }) => name)).toEqual(['DiscoverHome', 'ProductDetail']);
});

it('restores the back stack only below the first screen that opens after a reload', () => {
  signOut();
  stateStore.dispatch({ type: 'APP_LOADING_READY' });
  // The last URL needs a signed-in customer. For a guest, it has to be left out, or the customer
  // would go back to a page that isn't available.
  restoreBackStack([
    '/home',
    '/shop',
    '/shop/products?title=Hats&filters|departmentCode=hats',
    '/user/orders/5',
  ]);
  openLink('/shop/product/12');
  // Three screens lie below the product: the home screen, the shop's home screen and the product
  // list. The order would have made it four.
  expect([navigation.getRouteNames(), getBackStackDepth(getTree()!)]).toEqual(['Shop ProductDetail', 3]);
  const { state } = getRouteChain(getTree()!).at(-1)!;
  expect(state.routes.map(({ name }) => name)).toEqual(['ShopHome', 'Products', 'ProductDetail']);
  // The title and filter come from the stored URL, so the list shows the same products as before
  // the reload.
  expect(state.routes[1]!.params).toEqual({ title: 'Hats', filters: { departmentCode: 'hats' } });
  // The next link must not restore the back stack again.
  openLink('/shop/product/13');
  // The second product adds one screen to the previous depth of 3. Restoring the stack again would
  // give a different depth.
  expect(getBackStackDepth(getTree()!)).toBe(4);
});
