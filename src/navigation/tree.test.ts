import type { RouteName } from '@/core/routes';
import {
  actionToClose,
  activeRoute,
  getRouteChain,
  type OpenMode,
  open,
  removeRoute,
  type Step,
  stepsBack,
  stepsToName,
  type Tree,
  withParams,
} from './tree';
import { addressOf, stepsToAddress } from './urls';

const start = () => open('RootStack', undefined, [{ name: 'MainApp' }, { name: 'App' }], 'navigate');

/** Opens route after route by bare name, each from the one in front. */
function visit(...places: (RouteName | Step)[]) {
  return places.reduce((tree: Tree, place) => move(tree, place), start());
}

function move(tree: Tree, place: RouteName | Step, way: OpenMode = 'navigate', from?: string) {
  const { name, params } = typeof place === 'string' ? { name: place, params: undefined } : place;
  return open('RootStack', tree, withParams(stepsToName(tree, name, from)!, params), way);
}

const names = (tree: Tree) =>
  getRouteChain(tree)
    .map(({ route }) => route.name)
    .slice(2)
    .join(' ');

const keyOf = (tree: Tree, name: string) =>
  getRouteChain(tree).find(({ route }) => route.name === name)!.route.key!;

it('starts on the first tab', () => {
  expect(names(start())).toBe('Main Home Home');
});

describe('a bare name', () => {
  it.each<[string, (RouteName | Step)[], string]>([
    ['in the same stack', ['ShopHome', 'ProductDetail'], 'Main Shop ProductDetail'],
    [
      'in a navigator around it',
      ['AccountHome', 'Points', 'Coupons'],
      'Main Account Coupons CouponsHome MyCoupons',
    ],
    ['downwards from the root', ['ShopHome'], 'Main Shop ShopHome'],
    [
      'in the tab in front before the others',
      ['AccountHome', 'ModalDialog', 'Orders'],
      'Main Account Orders OrdersHome',
    ],
    ['in a sheet', ['Checkout'], 'CheckoutModal Checkout'],
    [
      'never in a tab that is not shown while another place has it',
      ['ShopHome', 'MyCoupons'],
      'Main Account Coupons CouponsHome MyCoupons',
    ],
    ['in the present stack before the account', ['Home', 'Orders'], 'Main Home Orders OrdersHome'],
    ['out of an open sheet', ['CheckoutModal', 'ShopHome'], 'Main Shop ShopHome'],
    ['which is also that of the tab around it', ['ProductDetail', 'Home'], 'Main Home Home'],
  ])('is found %s', (_, places, expected) => {
    expect(names(visit(...places))).toBe(expected);
  });

  it('that nobody has leads nowhere', () => {
    expect(stepsToName(start(), 'Nowhere')).toBeUndefined();
  });
});

it('returns to an open place and lays the parameters over its own', () => {
  const onShare = () => {};
  let tree = visit({ name: 'ProductDetail', params: { productId: 1, onShare } }, 'ArticlesHome');
  tree = move(tree, { name: 'ProductDetail', params: { productId: 1, quantity: 2 } });
  expect(activeRoute(tree).params).toEqual({ productId: 1, quantity: 2, onShare });
  expect(stepsBack(tree)).toBe(1);
});

it('mixes no two dialogs', () => {
  const tree = visit({ name: 'ModalDialog', params: { title: 'Sorry', html: '<p>No</p>' } });
  const key = keyOf(tree, 'ModalDialog');
  const next = move(tree, { name: 'ModalDialog', params: { text: 'Paid' } });
  expect(activeRoute(next).key).toBe(key);
  expect(activeRoute(next).params).toEqual({ text: 'Paid' });
});

it('keeps places apart whose path differs', () => {
  let tree = visit({ name: 'ProductDetail', params: { productId: 1 } });
  tree = move(tree, { name: 'ProductDetail', params: { productId: '2' } });
  expect(stepsBack(tree)).toBe(2);
  expect(stepsBack(move(tree, { name: 'ProductDetail', params: { productId: 2 } }, 'push'))).toBe(3);
});

it('opens a page that another one links to above it, with nothing of the first', () => {
  const pages = [{ slug: 'help' }, { id: 7 }, { id: 8 }].map((params) => ({ name: 'PageModal', params }));
  const tree = visit(...pages);
  expect(activeRoute(tree).params).toEqual({ id: 8 });
  expect(stepsBack(tree)).toBe(3);
});

it('hands the parameters of a sheet to its first screen, over its defaults', () => {
  const tree = visit({ name: 'AddressesModal', params: { selectable: true } });
  expect(activeRoute(tree)).toMatchObject({
    name: 'AddressesHome',
    params: { isModal: true, selectable: true },
  });
});

it('keeps what other tabs had open', () => {
  let tree = visit('ShopHome', 'Brands', 'CartHome');
  expect(names(tree)).toBe('Main Cart CartHome');
  tree = move(tree, 'Shop');
  expect(names(tree)).toBe('Main Shop Brands');
});

it('leaves nothing beneath a place that it resets to', () => {
  let tree = visit('ShopHome', 'Brands', 'CheckoutModal');
  tree = move(tree, 'DineInComplete', 'reset');
  expect(names(tree)).toBe('Main Shop DineInComplete');
  expect(tree.routes[0]!.state!.routes[0]!.state!.routes).toHaveLength(1);
  expect(names(move(tree, 'Main', 'reset'))).toBe('Main Home Home');
  expect(stepsBack(move(tree, 'Main', 'reset'))).toBe(0);
  expect(activeRoute(move(tree, 'MainApp', 'reset')).name).toBe('AppLoading');
});

describe('the way back', () => {
  it('closes the route with the key, once', () => {
    const tree = visit('ShopHome', 'Brands', 'ModalDialog');
    const brands = getRouteChain(move(tree, 'Shop')).at(-1)!.route.key!;
    expect(actionToClose(tree)).toMatchObject({ type: 'POP', source: keyOf(tree, 'ModalDialog') });
    expect(actionToClose(tree, brands)).toMatchObject({ type: 'POP', source: brands });
    expect(actionToClose(tree, 'closed long ago')).toBeUndefined();
  });

  it('leaves a sheet from its first screen, then tab after tab, and ends on the first one', () => {
    const sheet = visit('CheckoutModal');
    expect(actionToClose(sheet)).toMatchObject({ source: keyOf(sheet, 'CheckoutModal') });
    const tab = visit('ShopHome');
    expect(actionToClose(tab)).toMatchObject({ type: 'GO_BACK' });
    expect(stepsBack(tab)).toBe(1);
    expect(actionToClose(start())).toBeUndefined();
    expect(stepsBack(start())).toBe(0);
  });

  it('never switches top tabs', () => {
    const tree = visit('MyCoupons');
    const market = move(tree, 'Coupons', 'navigate', keyOf(tree, 'MyCoupons'));
    expect(activeRoute(market).name).toBe('Coupons');
    expect(stepsBack(market)).toBe(stepsBack(tree));
  });
});

describe('the address', () => {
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
  ])('%s names its place', (address, places) => {
    const tree = visit(...places);
    expect(addressOf(tree)).toBe(address);
    const path = address.split('?')[0]!;
    const again = open('RootStack', start(), stepsToAddress(start(), path)!, 'navigate');
    expect(addressOf(again).split('?')[0]).toBe(path);
  });

  it.each(['SignIn', 'ModalDialog', 'CountryPicker'] as const)(
    'stays the wanted one at %s of a sign-in',
    (step) => {
      const attemptedPathAndParams = { path: 'user/orders/5', params: {} };
      const tree = visit({ name: 'LoginRegisterModal', params: { attemptedPathAndParams } }, step);
      expect(addressOf(tree)).toBe('/user/orders/5');
    },
  );
});

it.each<[string, RouteName[], RouteName, RouteName[]]>([
  ['in its stack', ['ShopHome', 'Brands'], 'Products', ['ShopHome']],
  ['with the modal that holds nothing else', ['ShopHome', 'PageModal'], 'LoginRegisterModal', ['ShopHome']],
  ['unless it is all that a tab holds', ['ShopHome'], 'LoginRegisterModal', ['ShopHome']],
])('a replaced route goes %s', (_, before, next, beneath) => {
  const tree = visit(...before);
  const replaced = removeRoute(move(tree, next), activeRoute(tree).key!);
  const expected = visit(...beneath, next);
  expect([names(replaced), stepsBack(replaced)]).toEqual([names(expected), stepsBack(expected)]);
});
