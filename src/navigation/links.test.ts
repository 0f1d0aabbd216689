import { updateUserAction } from '@/core/actions';
import { getPathParameters, type NavigatorName } from '@/core/routes';
import { SystemSettingService } from '@/core/settings';
import { stateStore } from '@/core/store';
import { connectivityFake } from '@/platform/connectivity/fake';
import { linksFake } from '@/platform/links/fake';
import { convertPipeToNestedParams, mapPushNotificationPayloadToRoute } from '@/services/linking/deep-links';
import { NavigatorService } from '@/services/linking/navigator-service';
import { setupHeadlessNavigation } from './headless-navigation';
import { openLink, restoreBackStack } from './links';
import { getTree, go } from './navigate';
import { globalNavigator } from './screen-navigator';
import { getRoutes } from './table';
import { getRouteChain, isOpen, type Step, stepsBack } from './tree';
import { addressOf } from './urls';

const application = setupHeadlessNavigation();
NavigatorService.setRef(globalNavigator);

const SITE = 'https://www.shop.example';

const settings = (theme: object = {}) =>
  SystemSettingService.register({
    systemSettings: [
      { name: 'frontend.site_url', value: SITE },
      { name: 'frontend.app_url', value: 'https://go.shop.example:8443/' },
      { name: 'theme.mobile.config', value: theme },
    ],
  });

const signIn = () => stateStore.dispatch(updateUserAction({ user: { id: 1 } }));
const signOut = () => stateStore.dispatch({ type: 'CLEAR_STORE_STATE' });

beforeEach(() => {
  settings();
  signIn();
  application.reset();
});

describe('a link from outside leads to its page', () => {
  it.each<[string, string, object]>([
    // The application's own paths.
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
    // Paths that only the table of links knows.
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
    // Web-shop URLs and short links.
    [`${SITE}/en-HK/product/soft%20scarf/123?utm_medium=social`, 'Shop ProductDetail', { productId: '123' }],
    [`${SITE}/en-HK/brands?gclid=abc#top`, 'Shop Brands', {}],
    [
      `${SITE}/en-HK/products?category_code_eq=shoes&sort_by=price`,
      'Shop Category',
      { filters: { categoryCode: 'shoes' } },
    ],
    ['zh-HK/products?brand_code_eq=acme', 'Shop Brand', { filters: { brandCode: 'acme' } }],
    [`${SITE}/zh-HK/pages/returns`, 'PageModal Page', { slug: 'returns' }],
    [`${SITE}/en/stores`, 'Account StoreLocator StoreLocatorHome', {}],
    ['https://go.shop.example/ot/v/?t=12&u=4&d=table', 'OpenTableModal', { t: '12', u: '4', d: 'table' }],
    [
      'https://go.shop.example/ot/v/?t=1&cartId=a&cart_id=b&cartId[]=c&cart%20id[]=d&cartId%7C=e&cartId%7Cx=f&order_method_code=g&on-cancel=h',
      'OpenTableModal',
      { t: '1' },
    ],
    ['open_table?t=1&cartId[]=c&car[]tId=d', 'OpenTableModal', { t: '1' }],
    ['https://go.shop.example/ot/v/?t[]=stc&u=4', 'RequireInAppScannerModal', {}],
    ['https://go.shop.example/or/AB-12', 'AssignOrderModal', { referenceNumber: 'AB-12' }],
    [`${SITE}/en-HK/careers`, 'WebBrowserModal BrowserHome', { pageUrl: `${SITE}/en-HK/careers` }],
  ])('%s', (link, place, params) => {
    expect(openLink(link)).toBe(true);
    expect(application.getRouteNames()).toBe(place);
    expect(application.getParams() ?? {}).toEqual(params);
  });

  it.each([
    '',
    'nowhere',
    'checkout',
    'zorvik://user/coupons/5/6',
    'https://elsewhere.example/en-HK/brands',
    'https://notwww.shop.example/en-HK/brands',
    // A browser would go to the first host.
    'https://elsewhere.example\\@www.shop.example/en-HK/brands',
    'javascript:alert(1)',
  ])('%s has none', (link) => {
    expect(openLink(link)).toBe(false);
    expect(application.getRouteNames()).toBe('Home Home');
  });

  it('those at which a wallet returns open nothing above the payment', () => {
    const paths = {
      'payment_gateway.payme.frontend_redirect_path': '/:locale/thanks',
      'payment_gateway.qfpay_overseas.frontend_redirect_path': 'done/?from=qfpay',
    };
    SystemSettingService.register({
      systemSettings: Object.entries({ 'frontend.site_url': `${SITE}/hk`, ...paths }).map(
        ([name, value]) => ({
          name,
          value,
        }),
      ),
    });
    const returns = [
      `${SITE}/order/complete/?webview=1&uuid=5&failed=1`,
      `${SITE}/start/order/complete`,
      'zorvik://order/complete?uuid=5',
      `${SITE}/zh-HK/checkout/payment-processing/?uuid=5`,
      `${SITE}/en-HK/thanks/?uuid=5`,
      `${SITE}/hk/done/?from=qfpay`,
    ];
    for (const link of returns)
      expect([link, openLink(link), application.getRouteNames()]).toEqual([link, true, 'Home Home']);
    for (const path of ['whatsapp-token-callback?token=5', 'en-HK/about/done', 'about/thanks']) {
      application.reset();
      openLink(`${SITE}/${path}`);
      expect([path, application.getRouteNames()]).toEqual([path, 'WebBrowserModal BrowserHome']);
    }
  });

  it('a page of the application opens also when a wallet returns there, but not above the payment', () => {
    const name = 'payment_gateway.qfpay_overseas.frontend_redirect_path';
    SystemSettingService.register({ systemSettings: [{ name, value: '/user/orders' }] });
    globalNavigator.navigate('HtmlPaymentForm');
    const paying = application.getRouteNames();
    openLink(`${SITE}/user/orders?uuid=5`);
    expect(application.getRouteNames()).toBe(paying);
    application.reset();
    openLink('user/orders');
    expect(application.getRouteNames()).toBe('Account Orders OrdersHome');
  });

  it('the points have none in a shop that hides them', () => {
    expect(openLink('user/points-history')).toBe(true);
    application.reset();
    settings({ hideLoyaltyPoints: true });
    expect(['user/points', 'user/points-history'].map(openLink)).toEqual([false, false]);
  });
});

it.each([
  ['pages/by_id/5', 'pages/by_id/5'],
  ['pages/about-us', 'pages/about-us'],
])('goes back from %s in one step, and reloads it', (link, address) => {
  openLink(link);
  expect([stepsBack(getTree()!), addressOf(getTree()!)]).toEqual([1, `/${address}`]);
});

it('reloads the page that a content line or another help page has opened', () => {
  globalNavigator.navigate('PageModal', { id: 5 });
  expect(addressOf(getTree()!)).toBe('/pages/by_id/5');
  openLink('user/help/3');
  globalNavigator.push('MoreMenuItem', { slug: 'returns' });
  expect(addressOf(getTree()!)).toBe('/pages/returns');
});

describe('a tap on a notification leads to what it is about', () => {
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
  ])('%j', async (payload, place, params) => {
    await NavigatorService.navigate(mapPushNotificationPayloadToRoute(payload)!);
    expect(application.getRouteNames()).toBe(place);
    expect(application.getParams() ?? {}).toEqual(params);
  });

  it.each([{ type: 'content_group', id: 1 }, { type: 'constructor' }, {}])('%j leads nowhere', (payload) => {
    expect(mapPushNotificationPayloadToRoute(payload)).toBeNull();
  });
});

/** Every place of a navigator, with something for its paths to hold. */
function* placesIn(navigator: NavigatorName, above: Step[] = []): Generator<Step[]> {
  for (const [name, { holds, path }] of Object.entries(getRoutes(navigator))) {
    const params = convertPipeToNestedParams(
      Object.fromEntries(getPathParameters(path).map((key) => [key, '5'])),
    );
    const steps = [...above, { name, params }];
    if (holds) yield* placesIn(holds, steps);
    else yield steps;
  }
}

it('leads from every address that the application shows back to its place', () => {
  for (const steps of placesIn('AppStack', [{ name: 'MainApp' }, { name: 'App' }])) {
    application.reset();
    go(steps);
    const address = addressOf(getTree()!);
    // Tabs without a screen: the first has no URL, the others open a modal.
    if (['/', '/discover', '/memberQrcode'].includes(address)) continue;
    application.reset();
    expect([address, openLink(address)]).toEqual([address, true]);
    // A row of tabs may add the one in front.
    expect(addressOf(getTree()!)).toContain(address);
  }
});

it('keeps the URL of a list while the order-method sheet stands in its way', () => {
  settings({ availableOrderMethod: [{ code: 'ecom', selectStoreBy: 'user' }] });
  openLink('shop/category?filters|categoryCode=coats');
  expect(isOpen(getTree()!, 'OrderMethodModal')).toBe(true);
  expect(addressOf(getTree()!)).toBe('/shop/category?filters|categoryCode=coats');
});

it('lets a rule of the theme replace, add and lead astray', () => {
  const warned = jest.spyOn(console, 'warn').mockImplementation(() => {});
  settings({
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
  expect(application.getRouteNames()).toBe('Shop Brands');
  openLink(`${SITE}/spring/sale?x=1`);
  expect(application.getRouteNames()).toBe('Shop Group');
  expect(application.getParams()).toMatchObject({ title: 'Spring', filters: { productGroupCode: 'spring' } });
  expect(NavigatorService.getRoute('https://partner.example/offer')).toEqual({
    routeName: 'PageModal',
    params: { slug: 'offer' },
  });
  signOut();
  openLink('user/orders/5');
  expect(application.getRouteNames()).toBe('LoginRegisterModal LoginRegisterChallenge');
  expect(warned).toHaveBeenCalledWith(expect.stringContaining('(['));
  warned.mockRestore();
});

it('keeps the fixed parameters of a rule, also across a sign-in, but not the same from a link', async () => {
  const params = { filters: { priceGteq: 100 } };
  settings({
    customRoutes: [
      { from: 'luxury$', to: 'SEARCH_RESULTS', params },
      { from: 'mine$', to: 'USER_ORDER_DETAIL', params: { orderId: 5, isModal: true } },
    ],
  });
  openLink('luxury');
  expect(application.getParams()).toEqual(params);
  expect(NavigatorService.getRoute(`${SITE}/luxury`)).toEqual({ routeName: 'Products', params });
  openLink('shop/products?filters|priceGteq=100');
  expect(application.getParams()).toEqual({});

  signOut();
  openLink('mine');
  const { attemptedPathAndParams } = application.getParams() as { attemptedPathAndParams: object };
  signIn();
  await NavigatorService.navigate(attemptedPathAndParams);
  expect(application.getParams()).toMatchObject({ isModal: true });
});

it('gives an open list what a link says and nothing of the link before, in the declared types', () => {
  openLink('shop/products?title=Clothes&filters|departmentCode=wear');
  openLink('shop/products?filters|keywords=mug&filters|keywords=b&filters|brandCode=x&filters|brandCode=y');
  expect(application.getParams()).toEqual({ filters: { keywords: 'mug', brandCode: ['x', 'y'] } });
});

it.each([
  Array.from({ length: 20_000 }, (_, index) => `k${index}=1`).join('&'),
  'a=1&'.repeat(50_000),
  `${'a|'.repeat(50_000)}=1`,
])('is not held up by a huge link (%#)', (query) => {
  const start = performance.now();
  openLink(`${SITE}/a${'/'.repeat(100_000)}b`);
  openLink(`shop/products?title=Mugs&${query}`);
  expect(application.getParams()).toEqual({ title: 'Mugs' });
  expect(performance.now() - start).toBeLessThan(2000);
});

it('asks a guest to sign in where that is needed, and remembers where he was going', async () => {
  signOut();
  openLink('news');
  expect(application.getRouteNames()).toBe('TabBarNews ArticlesHome');
  openLink('coupons/coupon_market');
  expect(application.getRouteNames()).toBe('LoginRegisterModal LoginRegisterChallenge');
  openLink('user/coupons/tokens/abc?transfer=1');
  expect(application.getRouteNames()).toBe('LoginRegisterModal LoginRegisterChallenge');
  const { attemptedPathAndParams } = application.getParams() as { attemptedPathAndParams: object };

  signIn();
  await NavigatorService.navigate(attemptedPathAndParams);
  expect(application.getRouteNames()).toBe('Account Coupons CouponTokenDetailByToken');
  expect(application.getParams()).toEqual({ token: 'abc', transfer: '1' });
});

it.each([
  ['discover', 'DiscoverModal DiscoverHome'],
  ['memberQrcode', 'MemberQrcodeModal'],
])('opens the sheet of the tab %s, which has no screen, once a guest has signed in', async (link, place) => {
  signOut();
  openLink(link);
  const { attemptedPathAndParams } = application.getParams() as { attemptedPathAndParams: object };
  signIn();
  await NavigatorService.navigate(attemptedPathAndParams);
  expect(application.getRouteNames()).toBe(place);
});

describe('while the application loads', () => {
  const ready = stateStore.getState();

  it('nothing inside it opens and the last link waits', async () => {
    const loading = jest
      .spyOn(stateStore, 'getState')
      .mockImplementation(() => ({ ...ready, app: { ...ready.app, ready: false } }));
    const parked = jest.spyOn(stateStore, 'dispatch');
    expect(globalNavigator.navigate('Brands')).toBe(false);
    expect(openLink('news')).toBe(true);
    expect(openLink(`${SITE}/en-HK/careers?a=1`)).toBe(true);
    expect(application.getRouteNames()).toBe('Home Home');
    loading.mockRestore();

    const { initialRoute } = stateStore.getState().app;
    expect(parked).toHaveBeenCalledTimes(2);
    parked.mockRestore();
    await NavigatorService.navigate(initialRoute!);
    expect(application.getParams()).toEqual({ pageUrl: `${SITE}/en-HK/careers?a=1` });
    expect(stateStore.getState().app.initialRoute).toBeNull();
    // A table's code that must be scanned does not get past that by waiting.
    await NavigatorService.navigate({ path: 'ot/v', params: { t: ['stc', 'stc'] } });
    expect(application.getRouteNames()).toBe('RequireInAppScannerModal');
  });
});

describe('while the device is offline', () => {
  afterEach(() => connectivityFake.set(true));

  it('shows the notice of that in place of whatever would open, once, and lets go back', () => {
    openLink('news');
    connectivityFake.set(false);
    expect(globalNavigator.navigate('CartHome')).toBe(true);
    expect(application.getRouteNames()).toBe('NetworkConnectionModal');
    expect(application.getParams()).toEqual({ requireReload: false });
    const opened = application.dispatch.mock.calls.length;
    openLink('shop');
    expect(application.dispatch).toHaveBeenCalledTimes(opened);

    globalNavigator.back();
    expect(application.dispatch).toHaveBeenLastCalledWith(expect.objectContaining({ type: 'POP' }));
  });

  it('lets a payment end, whose outcome may arrive just before the connection is lost', () => {
    openLink('news');
    connectivityFake.set(false);
    globalNavigator.navigate('CheckoutComplete', { orderId: 7 });
    expect(application.getRouteNames()).toMatch(/CheckoutComplete$/);
    globalNavigator.navigate('OrderDetail', { orderId: 7 });
    expect(application.getRouteNames()).toMatch(/OrderDetail$/);
  });

  it('takes an unknown state for a connection', () => {
    connectivityFake.set(null);
    globalNavigator.navigate('CartHome');
    expect(application.getRouteNames()).toBe('Cart CartHome');
  });
});

describe('an address opens where it belongs', () => {
  it.each<[string, object | undefined, string, object | undefined]>([
    [`${SITE}/en-HK/brands`, undefined, 'Shop Brands', {}],
    [
      `${SITE}/en-HK/careers?a=1#jobs`,
      undefined,
      'WebBrowserModal BrowserHome',
      { pageUrl: `${SITE}/en-HK/careers?webview=1#jobs` },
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
    // Those that the present stack has open there, so that going back returns to the page with the link.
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
  ])('%s inside', async (url, params, place, expected) => {
    await NavigatorService.openURL(url, { params });
    expect(application.getRouteNames()).toBe(place);
    expect(application.getParams() ?? {}).toEqual(expected);
  });

  it('outside only where the customer wants that or no page is meant', async () => {
    linksFake.reset();
    await NavigatorService.openURL(`${SITE}/en-HK/brands`, { params: { target: '_blank' } });
    await NavigatorService.openURL('tel:+85212345678');
    await NavigatorService.openURL('mailto:shop/camera');
    expect(linksFake.opened).toEqual([`${SITE}/en-HK/brands`, 'tel:+85212345678', 'mailto:shop/camera']);
    for (const url of ['javascript:alert(1)', 'file:///etc/passwd', 'intent://x', 'nowhere']) {
      await expect(NavigatorService.openURL(url)).rejects.toThrow('NavigatorService.openURL: invalid route');
    }
    expect(linksFake.opened).toHaveLength(3);
    expect(application.getRouteNames()).toBe('Home Home');
  });

  it('asks a guest to sign in first where that is needed', async () => {
    signOut();
    await NavigatorService.openURL(`${SITE}/en-HK/account/my-coupons`);
    expect(application.getParams()).toMatchObject({ attemptedPathAndParams: { routeName: 'Coupons' } });
    application.reset();
    await NavigatorService.openURL('user/orders/7');
    expect(application.getRouteNames()).toBe('LoginRegisterModal LoginRegisterChallenge');
  });

  it('and nothing without a name or a path', async () => {
    await expect(NavigatorService.navigate({})).rejects.toThrow('NavigatorService.navigate: invalid route');
  });
});

it('reopens a page above the sheet of a tab that has no screen', () => {
  signIn();
  stateStore.dispatch({ type: 'APP_LOADING_READY' });
  restoreBackStack(['/home', '/discover']);
  openLink('/discover/product/12');
  const { state } = getRouteChain(getTree()!).at(-1)!;
  expect(state.routes.map(({ name }) => name)).toEqual(['DiscoverHome', 'ProductDetail']);
});

it('opens a page above the places that it was reached by', () => {
  signOut();
  stateStore.dispatch({ type: 'APP_LOADING_READY' });
  restoreBackStack([
    '/home',
    '/shop',
    '/shop/products?title=Hats&filters|departmentCode=hats',
    '/user/orders/5',
  ]);
  openLink('/shop/product/12');
  expect([application.getRouteNames(), stepsBack(getTree()!)]).toEqual(['Shop ProductDetail', 3]);
  const { state } = getRouteChain(getTree()!).at(-1)!;
  expect(state.routes.map(({ name }) => name)).toEqual(['ShopHome', 'Products', 'ProductDetail']);
  expect(state.routes[1]!.params).toEqual({ title: 'Hats', filters: { departmentCode: 'hats' } });
  // Only once.
  openLink('/shop/product/13');
  expect(stepsBack(getTree()!)).toBe(4);
});
