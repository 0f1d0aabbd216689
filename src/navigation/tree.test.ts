/*
 * Exercises the navigation tree as plain data, without rendering. The helpers turn a route name
 * into steps with `stepsToName`, apply them with `openRoute`, and pass each resulting tree on to
 * the next call. The tests then inspect the focused chain, the back stack depth, the close action
 * or the URL. Operations return new trees, so a test can keep an earlier tree and branch from it
 * several times.
 */
import type { RouteName } from '@/core/routes';
import {
  createCloseAction,
  getBackStackDepth,
  getFocusedRoute,
  getRouteChain,
  type OpenMode,
  openRoute,
  removeRoute,
  type Step,
  setLastStepParams,
  stepsToName,
  type Tree,
} from './tree';
import { findStepsToUrl, getUrls } from './urls';

const createInitialTree = () =>
  openRoute('RootStack', undefined, [{ name: 'MainApp' }, { name: 'App' }], 'navigate');

/** Opens the given routes one after another, each from the focused route. */
function openRoutes(...routes: (RouteName | Step)[]) {
  // The order matters, because each name is looked up from the screen that the previous route left
  // focused.
  return routes.reduce((tree: Tree, route) => navigate(tree, route), createInitialTree());
}

/**
 * Gives the parameters to the last step only. Enclosing routes are opened without any.
 */
function navigate(tree: Tree, route: RouteName | Step, mode: OpenMode = 'navigate', fromKey?: string) {
  const { name, params } = typeof route === 'string' ? { name: route, params: undefined } : route;
  return openRoute('RootStack', tree, setLastStepParams(stepsToName(tree, name, fromKey)!, params), mode);
}

/**
 * Drops the first two names, `MainApp` and `App`, which would otherwise start each expected
 * string.
 */
const getRouteNames = (tree: Tree) =>
  getRouteChain(tree)
    .map(({ route }) => route.name)
    .slice(2)
    .join(' ');

/**
 * Searches only the focused chain, so the route must be focused or enclose the focused one. A
 * covered route isn't found.
 */
const keyOf = (tree: Tree, name: string) =>
  getRouteChain(tree).find(({ route }) => route.name === name)!.route.key!;

it('opens the first tab by default', () => {
  expect(getRouteNames(createInitialTree())).toBe('Main Home Home');
});

describe('finding a route by its name', () => {
  // The last route in each list is the one being searched for, and those before it set up the
  // starting point.
  it.each<[string, (RouteName | Step)[], string]>([
    ['finds a route in the same stack', ['ShopHome', 'ProductDetail'], 'Main Shop ProductDetail'],
    [
      'finds a route in an enclosing navigator',
      ['AccountHome', 'Points', 'Coupons'],
      'Main Account Coupons CouponsHome MyCoupons',
    ],
    ['finds a route in another tab', ['ShopHome'], 'Main Shop ShopHome'],
    [
      'searches the focused tab before other tabs',
      ['AccountHome', 'ModalDialog', 'Orders'],
      'Main Account Orders OrdersHome',
    ],
    ['finds a route in a closed modal', ['Checkout'], 'CheckoutModal Checkout'],
    [
      'prefers a route in a visible tab to one in a hidden tab',
      ['ShopHome', 'MyCoupons'],
      'Main Account Coupons CouponsHome MyCoupons',
    ],
    ['searches the current stack before the account tab', ['Home', 'Orders'], 'Main Home Orders OrdersHome'],
    ['finds a route outside the open modal', ['CheckoutModal', 'ShopHome'], 'Main Shop ShopHome'],
    ['finds a route with the same name as its tab', ['ProductDetail', 'Home'], 'Main Home Home'],
  ])('%s', (_, routes, expected) => {
    expect(getRouteNames(openRoutes(...routes))).toBe(expected);
  });

  it('returns undefined for an unknown route name', () => {
    // Both searches from the root, without and with hidden routes, run out of levels before they
    // find a match.
    expect(stepsToName(createInitialTree(), 'Nowhere')).toBeUndefined();
  });
});

it('returns to an open route and merges the new parameters into the existing ones', () => {
  const onShare = () => {};
  let tree = openRoutes({ name: 'ProductDetail', params: { productId: 1, onShare } }, 'ArticlesHome');
  // The ID matches the open product, so the router returns to it and removes the articles screen
  // above it. That leaves one step back, to the home screen.
  tree = navigate(tree, { name: 'ProductDetail', params: { productId: 1, quantity: 2 } });
  expect(getFocusedRoute(tree).params).toEqual({ productId: 1, quantity: 2, onShare });
  expect(getBackStackDepth(tree)).toBe(1);
});

it('replaces the parameters of an open dialog instead of merging them', () => {
  const tree = openRoutes({ name: 'ModalDialog', params: { title: 'Sorry', html: '<p>No</p>' } });
  const key = keyOf(tree, 'ModalDialog');
  const nextTree = navigate(tree, { name: 'ModalDialog', params: { text: 'Paid' } });
  // The unchanged key proves that the same dialog was updated rather than a second one opened.
  expect(getFocusedRoute(nextTree).key).toBe(key);
  expect(getFocusedRoute(nextTree).params).toEqual({ text: 'Paid' });
});

it('opens a second route with the same name if its path parameters differ', () => {
  let tree = openRoutes({ name: 'ProductDetail', params: { productId: 1 } });
  // IDs are compared as strings, so '2' differs from 1 and a second product opens.
  tree = navigate(tree, { name: 'ProductDetail', params: { productId: '2' } });
  expect(getBackStackDepth(tree)).toBe(2);
  // A push ignores route IDs, so product 2 opens again although it is already in front.
  expect(getBackStackDepth(navigate(tree, { name: 'ProductDetail', params: { productId: 2 } }, 'push'))).toBe(
    3,
  );
});

it("opens a page on top of another page without inheriting the other page's parameters", () => {
  // Three different identities give three routes. If they were merged, the last page would still
  // carry the slug 'help'.
  const pages = [{ slug: 'help' }, { id: 7 }, { id: 8 }].map((params) => ({ name: 'PageModal', params }));
  const tree = openRoutes(...pages);
  expect(getFocusedRoute(tree).params).toEqual({ id: 8 });
  expect(getBackStackDepth(tree)).toBe(3);
});

it("passes a modal's parameters and default parameters on to its first screen", () => {
  const tree = openRoutes({ name: 'AddressesModal', params: { selectable: true } });
  // The test doesn't pass `isModal`, so its value shows that default parameters are added to the
  // given ones.
  expect(getFocusedRoute(tree)).toMatchObject({
    name: 'AddressesHome',
    params: { isModal: true, selectable: true },
  });
});

it("keeps a tab's open routes while another tab is focused", () => {
  let tree = openRoutes('ShopHome', 'Brands', 'CartHome');
  expect(getRouteNames(tree)).toBe('Main Cart CartHome');
  // `Shop` is the last step and has no parameters, so its nested state is kept as it was, with
  // `Brands` in front.
  tree = navigate(tree, 'Shop');
  expect(getRouteNames(tree)).toBe('Main Shop Brands');
});

it('removes all other routes from the stack on a reset', () => {
  let tree = openRoutes('ShopHome', 'Brands', 'CheckoutModal');
  tree = navigate(tree, 'DineInComplete', 'reset');
  expect(getRouteNames(tree)).toBe('Main Shop DineInComplete');
  // This is the stack that holds `Main` and the modals. The reset itself applies only to the
  // shop's stack, but navigating back to `Main` on the way there pops the checkout modal.
  expect(tree.routes[0]!.state!.routes[0]!.state!.routes).toHaveLength(1);
  // A reset discards the target's nested state too, so the shop is no longer focused and the
  // initial tab opens.
  expect(getRouteNames(navigate(tree, 'Main', 'reset'))).toBe('Main Home Home');
  expect(getBackStackDepth(navigate(tree, 'Main', 'reset'))).toBe(0);
  // For the same reason, resetting `MainApp` leads to its default child instead of the `App` route
  // that was open.
  expect(getFocusedRoute(navigate(tree, 'MainApp', 'reset')).name).toBe('AppLoading');
});

describe('going back', () => {
  it('closes the route with the given key if it is still open', () => {
    const tree = openRoutes('ShopHome', 'Brands', 'ModalDialog');
    // Refocuses the shop in a separate tree to read the key of `Brands`, which the dialog covers
    // in `tree`. The key is the same in both.
    const brandsKey = getRouteChain(navigate(tree, 'Shop')).at(-1)!.route.key!;
    expect(createCloseAction(tree)).toMatchObject({ type: 'POP', source: keyOf(tree, 'ModalDialog') });
    expect(createCloseAction(tree, brandsKey)).toMatchObject({ type: 'POP', source: brandsKey });
    // An unknown key gives an empty chain, so there is nothing to close.
    expect(createCloseAction(tree, 'closed long ago')).toBeUndefined();
  });

  it('closes the modal or leaves the tab if its stack has no previous screen', () => {
    const modalTree = openRoutes('CheckoutModal');
    // `Checkout` is the first route of its stack and can't be popped, so the action moves outwards
    // to the modal.
    expect(createCloseAction(modalTree)).toMatchObject({ source: keyOf(modalTree, 'CheckoutModal') });
    const tabTree = openRoutes('ShopHome');
    // `ShopHome` can't be popped either, but the tab history contains the home tab as well, so
    // going back leaves the shop.
    expect(createCloseAction(tabTree)).toMatchObject({ type: 'GO_BACK' });
    expect(getBackStackDepth(tabTree)).toBe(1);
    // With a single tab in the history and no route below, no action remains.
    expect(createCloseAction(createInitialTree())).toBeUndefined();
    expect(getBackStackDepth(createInitialTree())).toBe(0);
  });

  it('skips previously selected top tabs when the customer goes back', () => {
    const tree = openRoutes('MyCoupons');
    // The name `Coupons` belongs to both a top tab and an enclosing route. The search starts at
    // the innermost navigator, so the top tab wins.
    const couponsTree = navigate(tree, 'Coupons', 'navigate', keyOf(tree, 'MyCoupons'));
    expect(getFocusedRoute(couponsTree).name).toBe('Coupons');
    expect(getBackStackDepth(couponsTree)).toBe(getBackStackDepth(tree));
  });
});

describe('the URL of the focused screen', () => {
  // The expected URL can belong to a screen further back. For example, the checkout modal over the
  // shop still gives `/shop`, as does a product that has only a `sku` object and no `productId`.
  // Nested parameters are written with a bar, as in `filters|categoryCode`.
  it.each<[string, (RouteName | Step)[]]>([
    ['/home', []],
    ['/shop', ['ShopHome']],
    [
      '/home/product/7?colorOptionId=3',
      [{ name: 'ProductDetail', params: { productId: 7, colorOptionId: 3 } }],
    ],
    [
      '/shop/category?title=Salt%20%26%20Pepper&filters|categoryCode=a%2Fb',
      [
        'ShopHome',
        { name: 'Category', params: { title: 'Salt & Pepper', filters: { categoryCode: 'a/b' } } },
      ],
    ],
    ['/user/addresses', ['AccountHome', 'Addresses']],
    [
      '/user/my-coupons/5',
      ['AccountHome', { name: 'CouponTokenDetail', params: { couponTokenId: 5, mode: 'use' } }],
    ],
    ['/shop', ['ShopHome', 'CheckoutModal']],
    ['/user/orders/7', ['CheckoutModal', { name: 'CheckoutComplete', params: { orderId: 7 } }]],
    ['/shop', ['ShopHome', { name: 'ProductDetail', params: { sku: { id: 1 } } }]],
    ['/pages/about-us', [{ name: 'PageModal', params: { slug: 'about-us' } }]],
    ['/news', ['TabBarNews', { name: 'PageModal', params: { code: 'terms' } }]],
  ])('returns the URL %s, which reopens the same route', (url, routes) => {
    const tree = openRoutes(...routes);
    expect(getUrls(tree).at(-1)).toBe(url);
    const path = url.split('?')[0]!;
    // Starts from a fresh tree, so the path alone must lead to the screen.
    const reopenedTree = openRoute(
      'RootStack',
      createInitialTree(),
      findStepsToUrl(createInitialTree(), path)!,
      'navigate',
    );
    // Leaves out the query, because it wasn't used to reopen the route.
    expect(getUrls(reopenedTree).at(-1)!.split('?')[0]).toBe(path);
  });

  it.each(['SignIn', 'ModalDialog', 'CountryPicker'] as const)(
    'returns the URL of the requested page while a guest signs in (focused route: %s)',
    (step) => {
      // The stored path has no leading slash, whereas the expected URL has one.
      const attemptedPathAndParams = { path: 'user/orders/5', params: {} };
      const tree = openRoutes({ name: 'LoginRegisterModal', params: { attemptedPathAndParams } }, step);
      expect(getUrls(tree).at(-1)).toBe('/user/orders/5');
    },
  );
});

// The third row keeps `ShopHome` because it is the only route in its stack and the next level out
// is a tab, which `removeRoute` never removes.
it.each<[string, RouteName[], RouteName, RouteName[]]>([
  ['removes a replaced route from its stack', ['ShopHome', 'Brands'], 'Products', ['ShopHome']],
  [
    'removes a replaced route together with its modal if the modal has no other routes',
    ['ShopHome', 'PageModal'],
    'LoginRegisterModal',
    ['ShopHome'],
  ],
  ['keeps a replaced route if its tab has no other routes', ['ShopHome'], 'LoginRegisterModal', ['ShopHome']],
])('%s', (_, initialRoutes, nextRoute, routesBelow) => {
  const tree = openRoutes(...initialRoutes);
  // Takes the key from the tree before the next route opened, when the replaced route was still
  // focused.
  const result = removeRoute(navigate(tree, nextRoute), getFocusedRoute(tree).key!);
  // Builds the expected tree by never opening the replaced route. Its keys differ from those of
  // the result, so only names and depth are compared.
  const expected = openRoutes(...routesBelow, nextRoute);
  expect([getRouteNames(result), getBackStackDepth(result)]).toEqual([
    getRouteNames(expected),
    getBackStackDepth(expected),
  ]);
});
