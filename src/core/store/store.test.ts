import type { Json } from '../records';

// Each test is one run of the application, or several after one another on the same device.
type Entries = { documents?: string | null; token?: string | null; unreadable?: 'documents' | 'credentials' };
let device: Entries = {};

async function start({ documents = device.documents, token = device.token, unreadable }: Entries = {}) {
  jest.resetModules();
  const { storage } = require('@/platform/storage') as typeof import('@/platform/storage');
  const { device: facts } = require('@/platform/device') as typeof import('@/platform/device');
  const key = `@ZQ:${facts.app.bundleId}/store`;
  if (documents) await storage.documents.set(key, documents);
  if (token) await storage.credentials.set('login.auth.token', token);
  const writes = jest.spyOn(storage.documents, 'set');
  const { storageFake } = require('@/platform/storage/fake') as typeof import('@/platform/storage/fake');
  storageFake.unreadableStore = unreadable ?? null;
  const store = require('.') as typeof import('.');
  await store.persistor.restored;
  storageFake.unreadableStore = null;
  return {
    ...store,
    writes,
    storage,
    fake: storageFake,
    dispatch: store.stateStore.dispatch,
    getState: store.stateStore.getState,
    inBrowser() {
      facts.os = 'web';
    },
    leave() {
      const { appStateFake } =
        require('@/platform/app-state/fake') as typeof import('@/platform/app-state/fake');
      appStateFake.set('background');
    },
    /** Ends the run and keeps what the device holds. */
    async stop() {
      const { restart } = require('@/platform/restart') as typeof import('@/platform/restart');
      await restart();
      device = {
        documents: await storage.documents.get(key),
        token: await storage.credentials.get('login.auth.token'),
      };
      return device;
    },
  };
}

beforeEach(() => {
  device = {};
});

const signIn = { type: 'LOGIN_AUTH_TOKEN_CHANGED', authToken: 'secret-token', userId: 7 } as const;

test('what was dispatched last is there after a restart, in few writes and without the login token', async () => {
  const first = await start();
  first.dispatch(signIn);
  for (let count = 0; count < 1000; count++) {
    first.dispatch({ type: 'CART_CHANGED', cart: { id: `cart-${count}` }, commerceChannel: 'ecom' });
  }
  expect(first.writes).not.toHaveBeenCalled();
  await new Promise((resolve) => setTimeout(resolve, 150));
  first.dispatch({ type: 'SET_SHOW_DISCOVER_USER_GUIDE', payload: false });
  const { documents, token } = await first.stop();
  expect(first.writes.mock.calls.length).toBeLessThan(5);
  expect(documents).not.toContain('secret-token');
  expect(token).toBe('secret-token');

  const second = await start();
  expect(second.getState().cart.cartIds).toEqual({ ecom: 'cart-999' });
  expect(second.getState().config.showDiscoverUserGuide).toBe(false);
  expect(second.getState().login.auth).toMatchObject({
    token: 'secret-token',
    userId: 7,
    cartId: 'cart-999',
  });

  second.dispatch({ type: 'CLEAR_STORE_STATE' });
  expect((await second.stop()).token).toBeNull();
  const third = await start();
  expect(third.getState().cart).toMatchObject({ cartIds: {}, cart: {}, totalItems: 0 });
  expect(third.getState().login.auth.userId).toBeNull();
});

test('the codes of applied coupons are not stored with the cart', async () => {
  const run = await start();
  const cartCouponTokens = [{ id: 1, couponToken: { id: 2, token: 'secret-code' } }];
  run.dispatch({ type: 'CART_CHANGED', cart: { id: 'cart-1', cartCouponTokens }, commerceChannel: 'ecom' });
  const { documents } = await run.stop();
  expect(JSON.parse(documents!).cart.cart).toEqual({ id: 'cart-1' });
  expect(run.getState().cart.cart.cartCouponTokens).toEqual(cartCouponTokens);
});

test('the state is written when the application is left, and again when it changes meanwhile', async () => {
  const run = await start();
  let finish = () => {};
  run.writes.mockImplementationOnce(() => new Promise<void>((resolve) => (finish = resolve)));
  run.dispatch({ type: 'SET_API_ENDPOINT', apiEndpoint: 'https://one.example' });
  run.leave();
  await new Promise(process.nextTick);
  expect(run.writes).toHaveBeenCalledWith(expect.anything(), expect.stringContaining('https://one.example'));
  run.dispatch({ type: 'SET_API_ENDPOINT', apiEndpoint: 'https://two.example' });
  finish();
  expect((await run.stop()).documents).toContain('https://two.example');
});

test.each([
  ['damaged', { documents: '{"cart":', token: 'old' }],
  ['of another form', { documents: '[{"login":7}]', token: 'old' }],
  ['missing, as after an installation', { token: 'old' }],
])('a snapshot that is %s counts as empty, and its login token is removed', async (_, stored) => {
  jest.spyOn(console, 'error').mockImplementation();
  const run = await start(stored);
  expect(run.getState().cart.cartIds).toEqual({});
  expect(run.getState().login.auth.token).toBeNull();
  expect((await run.stop()).token).toBeNull();
});

test.each(['documents', 'credentials'] as const)(
  'a run that cannot read its %s is a guest’s and leaves what is stored, until somebody signs in',
  async (unreadable) => {
    jest.spyOn(console, 'error').mockImplementation();
    const first = await start();
    first.dispatch(signIn);
    const stored = await first.stop();

    const second = await start({ unreadable });
    expect(second.getState().login.auth.userId).toBeNull();
    second.dispatch({ type: 'CART_CHANGED', cart: { id: 'new' }, commerceChannel: 'ecom' });
    expect(await second.stop()).toEqual(stored);

    const third = await start({ unreadable });
    third.dispatch({ ...signIn, authToken: 'another-token', userId: 8 });
    await third.stop();
    expect((await start()).getState().login.auth).toMatchObject({ token: 'another-token', userId: 8 });
  },
);

test('a run notices that another tab has signed out or in, and leaves its login and state alone', async () => {
  const run = await start();
  run.inBrowser();
  run.dispatch(signIn);
  expect(await run.persistor.isSessionOutdated()).toBe(false);
  await run.persistor.flush();
  await run.storage.credentials.set('login.auth.token', 'of another tab');
  run.writes.mockClear();
  run.dispatch({ type: 'CART_CHANGED', cart: { id: 'cart-1' }, commerceChannel: 'ecom' });
  await new Promise((resolve) => setTimeout(resolve, 150));
  run.dispatch({ type: 'CLEAR_STORE_STATE' });
  await new Promise((resolve) => setTimeout(resolve, 150));
  expect(run.writes).not.toHaveBeenCalled();
  expect(await run.storage.credentials.get('login.auth.token')).toBe('of another tab');
  expect(await run.persistor.isSessionOutdated()).toBe(true);

  run.dispatch({ ...signIn, authToken: 'newest' });
  expect(await run.stop()).toMatchObject({
    token: 'newest',
    documents: expect.stringContaining('"userId":7'),
  });
});

test('a run that has had nothing to store while it was left stores the next sign-in', async () => {
  const run = await start();
  run.inBrowser();
  await run.storage.credentials.set('login.auth.token', 'of another tab');
  run.dispatch({ type: 'CART_CHANGED', cart: { id: 'cart-1' }, commerceChannel: 'ecom' });
  await new Promise((resolve) => setTimeout(resolve, 150));
  run.leave();
  run.dispatch({ type: 'CART_CHANGED', cart: { id: 'cart-2' }, commerceChannel: 'ecom' });
  await new Promise((resolve) => setTimeout(resolve, 0));
  run.dispatch(signIn);
  expect((await run.stop()).documents).toContain('"userId":7');
});

test('a run that another tab has signed out leaves the guest there the cart', async () => {
  const run = await start();
  run.inBrowser();
  run.dispatch(signIn);
  await run.persistor.flush();
  await run.storage.credentials.remove('login.auth.token');
  run.writes.mockClear();
  expect(await run.persistor.isSessionOutdated()).toBe(true);
  run.dispatch({ type: 'CLEAR_STORE_STATE' });
  await run.persistor.flush();
  // Replies still arrive while the page is loaded anew.
  run.dispatch({ type: 'CACHE_CHECKSUM_CHANGED', cacheChecksum: { storesValue: 'x' } });
  await new Promise((resolve) => setTimeout(resolve, 150));
  expect(run.writes).not.toHaveBeenCalled();
});

test('a run takes over the carts of another tab, but not those of another customer', async () => {
  const run = await start();
  run.inBrowser();
  run.dispatch(signIn);
  await run.persistor.flush();
  const store = (id: string) =>
    run.storage.documents.set(run.writes.mock.calls[0]![0], `{"cart":{"cartIds":{"ecom":"${id}"}}}`);
  await store('next');
  await run.persistor.loadCartsFromOtherTabs();
  expect(run.getState().cart.cartIds).toEqual({ ecom: 'next' });
  await run.persistor.flush();
  await run.storage.credentials.set('login.auth.token', 'of another customer');
  await store('foreign');
  await run.persistor.loadCartsFromOtherTabs();
  expect(run.getState().cart.cartIds).toEqual({ ecom: 'next' });

  run.dispatch({ ...signIn, authToken: 'newest' });
  await new Promise((resolve) => setTimeout(resolve, 200));
  expect(run.writes.mock.lastCall?.[1]).toContain('"cartIds":{"ecom":"next"}');
});

test('a run keeps its carts when the browser has had no space to store them', async () => {
  const use = (run: Awaited<ReturnType<typeof start>>, id: string) =>
    run.dispatch({ type: 'CART_CHANGED', cart: { id }, commerceChannel: 'ecom' });
  const first = await start();
  use(first, 'old');
  await first.stop();
  const run = await start();
  run.inBrowser();
  run.fake.isFull = true;
  use(run, 'new');
  await run.persistor.flush();
  await run.persistor.loadCartsFromOtherTabs();
  expect(run.getState().cart.cartIds).toEqual({ ecom: 'new' });
});

test('a run that has not changed its carts stores none over those of another tab', async () => {
  const run = await start();
  run.inBrowser();
  run.dispatch({ type: 'CART_CHANGED', cart: { id: 'ordered' }, commerceChannel: 'ecom' });
  await run.persistor.flush();
  await run.storage.documents.set(run.writes.mock.calls[0]![0], '{"cart":{"cartIds":{"ecom":"next"}}}');
  run.dispatch({ type: 'SET_API_ENDPOINT', apiEndpoint: 'https://one.example' });
  await new Promise((resolve) => setTimeout(resolve, 200));
  expect(run.writes.mock.lastCall?.[1]).toContain('https://one.example');
  await run.persistor.loadCartsFromOtherTabs();
  expect(run.getState().cart.cartIds).toEqual({ ecom: 'next' });
});

test('a page that is closed while it looks for other tabs stores its state all the same', async () => {
  const run = await start();
  run.inBrowser();
  run.dispatch(signIn);
  const look = jest.spyOn(run.storage.credentials, 'get').mockReturnValue(new Promise(() => {}));
  while (!look.mock.calls.length) await new Promise((resolve) => setTimeout(resolve, 10));
  run.leave();
  await new Promise(process.nextTick);
  expect(run.writes).toHaveBeenCalledWith(expect.anything(), expect.stringContaining('"userId":7'));
});

test('fields that an older build did not store keep their initial value', async () => {
  const { getState } = await start({
    documents: '{"config":{"apiEndpoint":"https://one.example"},"login":{}}',
  });
  expect(getState().config).toEqual({
    apiEndpoint: 'https://one.example',
    showDiscoverUserGuide: true,
    showMemberQrCodeOnAppLaunch: null,
  });
  expect(getState().login.auth.userId).toBeNull();
});

test('fields that another build has stored in another form keep their initial value', async () => {
  const stored = {
    cart: {
      cart: null,
      cartIds: { ecom: { id: 'a' }, delivery: 'b', dine_in: 7 },
      guestCartIds: { ecom: 'c', delivery: ['d', null] },
      totalItems: null,
      dineInCart: 'none',
    },
    config: { apiEndpoint: ['https://one.example'] },
    country: { countries: null, defaultCountry: { alpha2: 'HK' } },
    currencies: { currencies: [null, { code: 'HKD' }] },
    orderMethod: { orderMethod: { code: null, store: null, table: { number: 1 } } },
    systemSetting: null,
    brand: 7,
  };
  const { getState } = await start({ documents: JSON.stringify(stored) });
  const { brand, cart, config, country, currencies, orderMethod, systemSetting } = getState();
  expect(cart).toEqual({
    cart: {},
    cartIds: { delivery: 'b', dine_in: 7 },
    guestCartIds: { ecom: ['c'], delivery: ['d'] },
    checkoutCopies: {},
    totalItems: 0,
    dineInTotalItems: 0,
    dineInCart: {},
  });
  expect(config.apiEndpoint).toBeNull();
  expect(country).toMatchObject({ countries: [], defaultCountry: { alpha2: 'HK' } });
  expect(currencies.currencies).toEqual([{ code: 'HKD' }]);
  expect(orderMethod.orderMethod).toMatchObject({ code: '', store: {}, table: '' });
  expect([brand.brands, systemSetting.systemSettings]).toEqual([[], []]);
});

test('stores that refuse to answer do not keep the application shut', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  jest.resetModules();
  const { storage } = require('@/platform/storage') as typeof import('@/platform/storage');
  jest.spyOn(storage.documents, 'get').mockRejectedValue(new Error('locked'));
  jest.spyOn(storage.credentials, 'get').mockRejectedValue(new Error('locked'));
  const { persistor, stateStore } = require('.') as typeof import('.');
  await persistor.restored;
  expect(stateStore.getState().config.showDiscoverUserGuide).toBe(true);
});

test('dispatch gives back the action, or the result of an action function', async () => {
  const { dispatch, getState } = await start();
  const action = { type: 'SET_SHOW_DISCOVER_USER_GUIDE', payload: false } as const;
  expect(dispatch(action)).toBe(action);
  const result = dispatch(async (inner, state) => {
    inner({ type: 'UPDATE_PUSH_NOTIFICATION_COUNT', count: 3 });
    return state().pushNotifications.notifications.count;
  });
  expect(getState().pushNotifications.notifications.count).toBe(3);
  await expect(result).resolves.toBe(3);
});

test('slices that do not handle an action keep their value', async () => {
  const { dispatch, getState } = await start();
  const before = getState();
  dispatch({ type: 'UNKNOWN' } as unknown as { type: 'LOGIN_ERROR' });
  expect(getState()).toBe(before);
  dispatch({ type: 'CART_CHANGED', cart: { id: 'a' }, store: { id: 1, code: 'S1' } });
  const after = getState();
  const changed = Object.keys(after).filter((key) => (after as Json)[key] !== (before as Json)[key]);
  expect(changed.sort()).toEqual(['cart', 'login', 'orderMethod']);
});

test('sign-out clears what belongs to the customer and nothing else', async () => {
  const { dispatch, getState, onSignOut } = await start();
  const initial = getState();
  const listener = jest.fn();
  onSignOut(listener);
  const updatedAt = '2025-03-01T00:00:00.000Z';
  dispatch(signIn);
  dispatch({ type: 'USER_PROFILE_CHANGED', user: { id: 7 } });
  dispatch({ type: 'USER_ADDRESSES_CHANGED', deliveryAddresses: [{ id: 1 }] });
  dispatch({ type: 'CART_CHANGED', cart: { id: 'a' }, commerceChannel: 'ecom' });
  dispatch({ type: 'REFRESH_ORDER_METHOD', code: 'pickup', store: { id: 1, code: 'S1' } });
  dispatch({ type: 'ADD_COUPON_TOKEN', couponToken: { id: 1 } });
  dispatch({ type: 'FAVOURITE_ADD_ITEM', favourite: { id: 1 } });
  dispatch({ type: 'UPDATE_PUSH_NOTIFICATION_COUNT', count: 3 });
  dispatch({ type: 'CACHE_CHECKSUM_CHANGED', cacheChecksum: { storesValue: 'x' } });
  dispatch({ type: 'APP_LOADING_READY' });
  dispatch({ type: 'SET_API_ENDPOINT', apiEndpoint: 'https://one.example' });
  dispatch({ type: 'FETCH_SYSTEM_SETTINGS_SUCCESS', payload: [{ name: 'a' }], updatedAt });
  dispatch({ type: 'FETCH_COMMERCE_CHANNELS_SUCCESS', payload: [{ id: 1 }], updatedAt });
  dispatch({ type: 'FETCH_STORES_SUCCESS', payload: [{ id: 1 }], updatedAt });
  dispatch({ type: 'COUNTRY_LIST_LOADED', countries: [{ alpha2: 'HK', default: true }] });
  dispatch({ type: 'CURRENCIES_LOADED', payload: [{ code: 'HKD' }], updatedAt });
  dispatch({ type: 'BRANDS_LOADED', brands: [{ id: 1 }], updatedAt });
  dispatch({ type: 'DEPARTMENT_CATEGORY_LOADED', departments: [{ id: 1 }], query: {}, updatedAt });
  dispatch({ type: 'META_DEFINITIONS_LOADED', payload: [{ id: 1 }], updatedAt });
  const before = getState();
  expect(listener).not.toHaveBeenCalled();

  dispatch({ type: 'CLEAR_STORE_STATE' });
  const {
    cart,
    checksums,
    coupons,
    favourite,
    login,
    orderMethod,
    pushNotifications,
    screen,
    userProfile,
    ...rest
  } = getState();
  expect({
    cart,
    checksums,
    coupons,
    favourite,
    login,
    orderMethod,
    pushNotifications,
    screen,
    userProfile,
  }).toEqual({
    cart: initial.cart,
    checksums: initial.checksums,
    coupons: initial.coupons,
    favourite: initial.favourite,
    login: initial.login,
    orderMethod: initial.orderMethod,
    pushNotifications: initial.pushNotifications,
    screen: initial.screen,
    userProfile: initial.userProfile,
  });
  for (const [key, slice] of Object.entries(rest)) expect(slice).toBe((before as Json)[key]);
  expect(listener).toHaveBeenCalledTimes(1);
});
