/*
 * Runs the store and its persistence through whole app lifetimes on a fake device storage.
 * `launchApp` loads fresh modules, seeds the storage, waits for the restore and returns the store
 * with spies and controls. Its `stop` restarts the app and saves what the storage then holds to
 * `storedData`, which the next `launchApp` takes as its default, so the order of launches and
 * stops within a test matters. Tests for several tabs play the other tab by writing to the same
 * storage directly. The tests at the end check dispatching and the reducers without a restart.
 */
import type { Json } from '../records';

// The data on the device when the app launches. Reads from `unreadableStore` fail.
type StoredData = {
  /**
   * The JSON text of the persisted slices. `launchApp` skips a null or empty value, so the key
   * stays unset.
   */
  documents?: string | null;
  /**
   * Separate from `documents`, because the text of the stored state must not contain the token.
   */
  token?: string | null;
  /**
   * Applies to the restore only. `launchApp` ends the failure before it returns, so later reads in
   * the test work again.
   */
  unreadableStore?: 'documents' | 'credentials';
};
/**
 * Carries the device data from one launch to the next within a test.
 */
let storedData: StoredData = {};

/**
 * The defaults are evaluated on each call, so a launch without arguments continues with the data
 * of the last `stop`. They replace only `undefined`: pass `null` to launch without a value that
 * `storedData` holds.
 */
async function launchApp({
  documents = storedData.documents,
  token = storedData.token,
  unreadableStore,
}: StoredData = {}) {
  // Drops the state that the previous launch kept in memory. Modules must be required after this
  // line, because a static import would refer to instances that the new store does not use.
  jest.resetModules();
  const { storage } = require('@/platform/storage') as typeof import('@/platform/storage');
  const { device: deviceInfo } = require('@/platform/device') as typeof import('@/platform/device');
  // Must be the key that the store itself uses, or the seeded documents would not be restored and
  // `stop` would not find the written ones.
  const key = `@ZQ:${deviceInfo.app.bundleId}/store`;
  if (documents) await storage.documents.set(key, documents);
  if (token) await storage.credentials.set('login.auth.token', token);
  // Installed after the seeding, so `writes` does not count it, and before the store loads, so it
  // sees the store's first write. Writes of the token go to `credentials` and are not counted.
  const writes = jest.spyOn(storage.documents, 'set');
  const { storageFake } = require('@/platform/storage/fake') as typeof import('@/platform/storage/fake');
  // Set after the seeding and before the store is required, so that the restore already meets the
  // failure.
  storageFake.unreadableStore = unreadableStore ?? null;
  const store = require('.') as typeof import('.');
  // Tests read the restored state right after the launch, so it has to be complete here.
  await store.persistor.restored;
  // `stop` reads both stores, which would fail if the failure lasted.
  storageFake.unreadableStore = null;
  return {
    ...store,
    writes,
    storage,
    fake: storageFake,
    dispatch: store.stateStore.dispatch,
    getState: store.stateStore.getState,
    // Takes effect after the restore, which has run on the original platform. The next launch
    // loads a new device module, so call this again if that launch needs it.
    switchToBrowser() {
      deviceInfo.os = 'web';
    },
    // The fake comes from the module registry of the latest launch. Call this on the app that was
    // launched last, or the event goes to a different instance.
    moveToBackground() {
      const { appStateFake } =
        require('@/platform/app-state/fake') as typeof import('@/platform/app-state/fake');
      appStateFake.set('background');
    },
    /** Terminates the app and returns the data that it has stored on the device. */
    async stop() {
      // The restart comes before the reads, because changes that are still waiting must be on the
      // device by then. Like `moveToBackground`, this works only for the app that was launched
      // last.
      const { restart } = require('@/platform/restart') as typeof import('@/platform/restart');
      await restart();
      storedData = {
        documents: await storage.documents.get(key),
        token: await storage.credentials.get('login.auth.token'),
      };
      return storedData;
    },
  };
}

// Without this, the data from the last `stop` would seed the first launch of the next test.
beforeEach(() => {
  storedData = {};
});

/**
 * Tests that need a second sign-in spread this action and replace `authToken`. The stored text
 * then still contains `"userId":7`, which several tests look for.
 */
const signInAction = { type: 'LOGIN_AUTH_TOKEN_CHANGED', authToken: 'secret-token', userId: 7 } as const;

test('restores the latest state after a restart', async () => {
  const firstApp = await launchApp();
  firstApp.dispatch(signInAction);
  // The loop is synchronous, so no timer can fire between the changes. All 1000 of them must share
  // a few writes, and the last one, `cart-999`, must win.
  for (let count = 0; count < 1000; count++) {
    firstApp.dispatch({ type: 'CART_CHANGED', cart: { id: `cart-${count}` }, commerceChannel: 'ecom' });
  }
  expect(firstApp.writes).not.toHaveBeenCalled();
  // Lets the delayed write of the burst run. The change after it is still waiting when `stop` is
  // called, so the test covers both ways to reach the storage.
  await new Promise((resolve) => setTimeout(resolve, 150));
  firstApp.dispatch({ type: 'SET_SHOW_DISCOVER_USER_GUIDE', payload: false });
  const { documents, token } = await firstApp.stop();
  expect(firstApp.writes.mock.calls.length).toBeLessThan(5);
  expect(documents).not.toContain('secret-token');
  expect(token).toBe('secret-token');

  const secondApp = await launchApp();
  expect(secondApp.getState().cart.cartIds).toEqual({ ecom: 'cart-999' });
  expect(secondApp.getState().config.showDiscoverUserGuide).toBe(false);
  // The token and the user ID come from different stores, so this also checks that the launch
  // joins them again.
  expect(secondApp.getState().login.auth).toMatchObject({
    token: 'secret-token',
    userId: 7,
    cartId: 'cart-999',
  });

  // A sign-out has to reach the device too. The third launch would otherwise bring back the
  // customer's cart and user ID.
  secondApp.dispatch({ type: 'CLEAR_STORE_STATE' });
  expect((await secondApp.stop()).token).toBeNull();
  const thirdApp = await launchApp();
  expect(thirdApp.getState().cart).toMatchObject({ cartIds: {}, cart: {}, totalItems: 0 });
  expect(thirdApp.getState().login.auth.userId).toBeNull();
});

test('omits coupon codes from the stored cart', async () => {
  const app = await launchApp();
  const cartCouponTokens = [{ id: 1, couponToken: { id: 2, token: 'secret-code' } }];
  app.dispatch({ type: 'CART_CHANGED', cart: { id: 'cart-1', cartCouponTokens }, commerceChannel: 'ecom' });
  const { documents } = await app.stop();
  // `removeSecrets` sets `cartCouponTokens` to `undefined`, and `JSON.stringify` leaves out such
  // fields. The cart in memory must keep its coupons, which the next line checks.
  expect(JSON.parse(documents!).cart.cart).toEqual({ id: 'cart-1' });
  expect(app.getState().cart.cart.cartCouponTokens).toEqual(cartCouponTokens);
});

test('stores the state when the app moves to the background, including changes made during the write', async () => {
  const app = await launchApp();
  let finishWrite = () => {};
  // Holds back the first write until the test calls `finishWrite`. The mock replaces `set`, so
  // this write never reaches the storage, but the following ones do.
  app.writes.mockImplementationOnce(() => new Promise<void>((resolve) => (finishWrite = resolve)));
  app.dispatch({ type: 'SET_API_ENDPOINT', apiEndpoint: 'https://one.example' });
  app.moveToBackground();
  // Continues before any timer can fire, so the write must come from the move to the background
  // and not from the usual delay.
  await new Promise(process.nextTick);
  expect(app.writes).toHaveBeenCalledWith(expect.anything(), expect.stringContaining('https://one.example'));
  // The pending write has already received its text, which lacks this URL. Only another write can
  // store it.
  app.dispatch({ type: 'SET_API_ENDPOINT', apiEndpoint: 'https://two.example' });
  finishWrite();
  expect((await app.stop()).documents).toContain('https://two.example');
});

test('finishes a slow write before starting the next one', async () => {
  const app = await launchApp();
  let finishWrite = () => {};
  app.writes.mockImplementationOnce(() => new Promise<void>((resolve) => (finishWrite = resolve)));
  // Each pause is long enough for a delayed write to become due. As the first one is still
  // pending, the other two changes must wait.
  for (const apiEndpoint of ['https://one.example', 'https://two.example', 'https://three.example']) {
    app.dispatch({ type: 'SET_API_ENDPOINT', apiEndpoint });
    await new Promise((resolve) => setTimeout(resolve, 150));
  }
  expect(app.writes).toHaveBeenCalledTimes(1);
  finishWrite();
  // Gives the code that waits for the finished write a chance to start the next one.
  await new Promise((resolve) => setTimeout(resolve, 0));
  // Three changes lead to two writes: the second one takes the latest state and skips
  // `two.example`.
  expect(app.writes).toHaveBeenCalledTimes(2);
  expect(app.writes.mock.lastCall?.[1]).toContain('https://three.example');
});

test('flushes a change that arrives while another one waits for a slow write', async () => {
  const app = await launchApp();
  const wait = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));
  let storedText = '';
  // Each write takes 300 ms and sets `storedText` only at its end, so the variable shows what has
  // been completed and not merely started.
  app.writes.mockImplementation(async (_key, text) => {
    await wait(300);
    storedText = text;
  });
  app.dispatch({ type: 'SET_API_ENDPOINT', apiEndpoint: 'https://one.example' });
  await wait(150);
  app.dispatch({ type: 'SET_API_ENDPOINT', apiEndpoint: 'https://two.example' });
  // About 300 ms after the first change, its write is still running, because it started after a
  // delay and needs 300 ms itself. The second change is waiting for it.
  await wait(150);
  // Not awaited yet, because the third change has to arrive while the flush is in progress.
  const flushPromise = app.persistor.flush();
  await wait(0);
  app.dispatch({ type: 'SET_API_ENDPOINT', apiEndpoint: 'https://three.example' });
  // The flush may only resolve once the third change is stored as well, although it was made after
  // the call.
  await flushPromise;
  expect(storedText).toContain('https://three.example');
});

test('does not read the stored carts before it stores a changed cart', async () => {
  const app = await launchApp();
  app.switchToBrowser();
  // Installed after the launch, so the read during the restore does not count.
  const readDocuments = jest.spyOn(app.storage.documents, 'get');
  app.dispatch({ type: 'CART_CHANGED', cart: { id: 'cart-1' }, commerceChannel: 'ecom' });
  await new Promise((resolve) => setTimeout(resolve, 150));
  expect(app.writes).toHaveBeenCalledTimes(1);
  expect(readDocuments).not.toHaveBeenCalled();
});

// A token without a usable state must not survive. The first text is cut off, the second is valid
// JSON but a list instead of a record, and the third case has no text, because `storedData` is
// empty at the start of a test.
test.each([
  ['removes the login token if the stored state is not valid JSON', { documents: '{"cart":', token: 'old' }],
  [
    'removes the login token if the stored state has an unexpected structure',
    { documents: '[{"login":7}]', token: 'old' },
  ],
  ['removes the login token if there is no stored state, such as after a reinstall', { token: 'old' }],
])('%s', async (_title, initialData) => {
  jest.spyOn(console, 'error').mockImplementation();
  const app = await launchApp(initialData);
  expect(app.getState().cart.cartIds).toEqual({});
  expect(app.getState().login.auth.token).toBeNull();
  // Checks the device as well, because a token that is cleared only in memory would return on the
  // next launch.
  expect((await app.stop()).token).toBeNull();
});

test.each(['documents', 'credentials'] as const)(
  'launches as a guest without overwriting the stored state if the %s cannot be read',
  async (unreadableStore) => {
    jest.spyOn(console, 'error').mockImplementation();
    const firstApp = await launchApp();
    firstApp.dispatch(signInAction);
    const previousData = await firstApp.stop();

    // The data of the first app is seeded before the failure begins, so it exists on the device
    // but cannot be read.
    const secondApp = await launchApp({ unreadableStore });
    expect(secondApp.getState().login.auth.userId).toBeNull();
    secondApp.dispatch({ type: 'CART_CHANGED', cart: { id: 'new' }, commerceChannel: 'ecom' });
    // The guest's cart must not replace data that could not be read. Both stores have to be
    // unchanged, even the one that was readable.
    expect(await secondApp.stop()).toEqual(previousData);

    const thirdApp = await launchApp({ unreadableStore });
    // A sign-in ends this protection: the new customer's data may replace the unread data. The
    // launch below has no failure and shows what was stored.
    thirdApp.dispatch({ ...signInAction, authToken: 'another-token', userId: 8 });
    await thirdApp.stop();
    expect((await launchApp()).getState().login.auth).toMatchObject({ token: 'another-token', userId: 8 });
  },
);

test('stops storing the state after a sign-in in another tab', async () => {
  const app = await launchApp();
  app.switchToBrowser();
  app.dispatch(signInAction);
  // The token of this tab's own sign-in must not be mistaken for one from another tab.
  expect(await app.persistor.isSessionOutdated()).toBe(false);
  await app.persistor.flush();
  // Plays the other tab, which shares the storage but not the memory of this one.
  await app.storage.credentials.set('login.auth.token', 'of another tab');
  app.writes.mockClear();
  app.dispatch({ type: 'CART_CHANGED', cart: { id: 'cart-1' }, commerceChannel: 'ecom' });
  await new Promise((resolve) => setTimeout(resolve, 150));
  // A sign-out in the outdated tab must not remove the token of the other tab.
  app.dispatch({ type: 'CLEAR_STORE_STATE' });
  await new Promise((resolve) => setTimeout(resolve, 150));
  expect(app.writes).not.toHaveBeenCalled();
  expect(await app.storage.credentials.get('login.auth.token')).toBe('of another tab');
  expect(await app.persistor.isSessionOutdated()).toBe(true);

  // A new sign-in here makes this tab's session the current one, so it stores its state and token
  // again.
  app.dispatch({ ...signInAction, authToken: 'newest' });
  expect(await app.stop()).toMatchObject({
    token: 'newest',
    documents: expect.stringContaining('"userId":7'),
  });
});

test('stores a sign-in in this tab after an earlier sign-in in another tab', async () => {
  const app = await launchApp();
  app.switchToBrowser();
  await app.storage.credentials.set('login.auth.token', 'of another tab');
  // Here this tab is still a guest when the foreign token appears. The delayed write and the move
  // to the background both run into it before the sign-in, which must be stored nevertheless.
  app.dispatch({ type: 'CART_CHANGED', cart: { id: 'cart-1' }, commerceChannel: 'ecom' });
  await new Promise((resolve) => setTimeout(resolve, 150));
  app.moveToBackground();
  app.dispatch({ type: 'CART_CHANGED', cart: { id: 'cart-2' }, commerceChannel: 'ecom' });
  await new Promise((resolve) => setTimeout(resolve, 0));
  app.dispatch(signInAction);
  expect((await app.stop()).documents).toContain('"userId":7');
});

test('does not overwrite the guest cart that another tab has stored after a sign-out', async () => {
  const app = await launchApp();
  app.switchToBrowser();
  app.dispatch(signInAction);
  await app.persistor.flush();
  // Plays a sign-out in the other tab. A missing token makes this session outdated, just like a
  // different one.
  await app.storage.credentials.remove('login.auth.token');
  app.writes.mockClear();
  expect(await app.persistor.isSessionOutdated()).toBe(true);
  app.dispatch({ type: 'CLEAR_STORE_STATE' });
  await app.persistor.flush();
  // Simulate a response that arrives while the page reloads.
  app.dispatch({ type: 'CACHE_CHECKSUM_CHANGED', cacheChecksum: { storesValue: 'x' } });
  // Long enough for a delayed write of the late response to start, if there were one.
  await new Promise((resolve) => setTimeout(resolve, 150));
  expect(app.writes).not.toHaveBeenCalled();
});

test('loads the carts from another tab only if the same customer is signed in there', async () => {
  const app = await launchApp();
  app.switchToBrowser();
  app.dispatch(signInAction);
  await app.persistor.flush();
  // Takes the key from the first recorded write, so the app must have stored something before this
  // is called. The call goes through the spy and is recorded in `writes` too.
  const storeCart = (id: string) =>
    app.storage.documents.set(app.writes.mock.calls[0]![0], `{"cart":{"cartIds":{"ecom":"${id}"}}}`);
  await storeCart('next');
  await app.persistor.loadCartsFromOtherTabs();
  expect(app.getState().cart.cartIds).toEqual({ ecom: 'next' });
  await app.persistor.flush();
  // A token that differs from this tab's own stands for another customer, so `foreign` must be
  // ignored.
  await app.storage.credentials.set('login.auth.token', 'of another customer');
  await storeCart('foreign');
  await app.persistor.loadCartsFromOtherTabs();
  expect(app.getState().cart.cartIds).toEqual({ ecom: 'next' });

  // After the new sign-in, this tab stores the carts that it has in memory, `next`, in place of
  // `foreign`.
  app.dispatch({ ...signInAction, authToken: 'newest' });
  await new Promise((resolve) => setTimeout(resolve, 200));
  expect(app.writes.mock.lastCall?.[1]).toContain('"cartIds":{"ecom":"next"}');
});

test('keeps cart changes that could not be stored because the browser storage is full', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const changeCart = (app: Awaited<ReturnType<typeof launchApp>>, id: string) =>
    app.dispatch({ type: 'CART_CHANGED', cart: { id }, commerceChannel: 'ecom' });
  const firstApp = await launchApp();
  changeCart(firstApp, 'old');
  await firstApp.stop();
  const app = await launchApp();
  app.switchToBrowser();
  // From here on, the storage keeps `old` while `new` exists only in memory. Loading the carts
  // must not bring `old` back.
  app.fake.isFull = true;
  changeCart(app, 'new');
  await app.persistor.flush();
  await app.persistor.loadCartsFromOtherTabs();
  expect(app.getState().cart.cartIds).toEqual({ ecom: 'new' });
});

test('does not overwrite the carts from another tab when storing other changes', async () => {
  const app = await launchApp();
  app.switchToBrowser();
  app.dispatch({ type: 'CART_CHANGED', cart: { id: 'ordered' }, commerceChannel: 'ecom' });
  await app.persistor.flush();
  // The other tab replaces `ordered`, which this tab still has in memory. Storing the API URL must
  // not write `ordered` back, so loading the carts afterwards gives `next`.
  await app.storage.documents.set(app.writes.mock.calls[0]![0], '{"cart":{"cartIds":{"ecom":"next"}}}');
  app.dispatch({ type: 'SET_API_ENDPOINT', apiEndpoint: 'https://one.example' });
  await new Promise((resolve) => setTimeout(resolve, 200));
  expect(app.writes.mock.lastCall?.[1]).toContain('https://one.example');
  await app.persistor.loadCartsFromOtherTabs();
  expect(app.getState().cart.cartIds).toEqual({ ecom: 'next' });
});

test('stores the state when the page closes, even if the check for a sign-in in another tab has not finished', async () => {
  const app = await launchApp();
  app.switchToBrowser();
  app.dispatch(signInAction);
  // The promise never settles, so a write that waits for this check would never start.
  const getCredentials = jest.spyOn(app.storage.credentials, 'get').mockReturnValue(new Promise(() => {}));
  // Waits until the store has begun the check, so that the page closes in the middle of it.
  while (!getCredentials.mock.calls.length) await new Promise((resolve) => setTimeout(resolve, 10));
  app.moveToBackground();
  await new Promise(process.nextTick);
  expect(app.writes).toHaveBeenCalledWith(expect.anything(), expect.stringContaining('"userId":7'));
});

test('uses initial values for fields that an older app version did not store', async () => {
  // The stored field is kept, and the missing ones get their initial values. The empty `login`
  // record has no `auth`, so that is filled in as a whole.
  const { getState } = await launchApp({
    documents: '{"config":{"apiEndpoint":"https://one.example"},"login":{}}',
  });
  expect(getState().config).toEqual({
    apiEndpoint: 'https://one.example',
    showDiscoverUserGuide: true,
    showMemberQrCodeOnAppLaunch: null,
  });
  expect(getState().login.auth.userId).toBeNull();
});

test('uses initial values for stored fields of an unexpected type', async () => {
  const storedState = {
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
  const { getState } = await launchApp({ documents: JSON.stringify(storedState) });
  const { brand, cart, config, country, currencies, orderMethod, systemSetting } = getState();
  // `ecom` is dropped from `cartIds` because a record cannot be an ID, while the number 7 stays.
  // For the guest carts, the single ID `c` becomes a list and `null` is removed from the other
  // list. `dineInCart` is a string instead of a record, so it stays empty.
  expect(cart).toEqual({
    cart: {},
    cartIds: { delivery: 'b', dine_in: 7 },
    guestCartIds: { ecom: ['c'], delivery: ['d'] },
    checkoutCopies: {},
    totalItems: 0,
    dineInTotalItems: 0,
    dineInCart: {},
  });
  // The initial value is `null`, so `mergeStoredValue` accepts the list. `removeInvalidEndpoint`
  // then turns it into `null`.
  expect(config.apiEndpoint).toBeNull();
  expect(country).toMatchObject({ countries: [], defaultCountry: { alpha2: 'HK' } });
  expect(currencies.currencies).toEqual([{ code: 'HKD' }]);
  expect(orderMethod.orderMethod).toMatchObject({ code: '', store: {}, table: '' });
  expect([brand.brands, systemSetting.systemSettings]).toEqual([[], []]);
});

test('launches the app even if the storage cannot be read', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  // `launchApp` can make only one of the stores fail. Here both reject, and the mocks must be in
  // place before the store is required.
  jest.resetModules();
  const { storage } = require('@/platform/storage') as typeof import('@/platform/storage');
  jest.spyOn(storage.documents, 'get').mockRejectedValue(new Error('locked'));
  jest.spyOn(storage.credentials, 'get').mockRejectedValue(new Error('locked'));
  const { persistor, stateStore } = require('.') as typeof import('.');
  await persistor.restored;
  expect(stateStore.getState().config.showDiscoverUserGuide).toBe(true);
});

test('returns the result of a dispatched thunk', async () => {
  const { dispatch, getState } = await launchApp();
  const action = { type: 'SET_SHOW_DISCOVER_USER_GUIDE', payload: false } as const;
  expect(dispatch(action)).toBe(action);
  const result = dispatch(async (innerDispatch, getLatestState) => {
    innerDispatch({ type: 'UPDATE_PUSH_NOTIFICATION_COUNT', count: 3 });
    return getLatestState().pushNotifications.notifications.count;
  });
  // The thunk contains no `await`, so its body has already run when `dispatch` returns. Only its
  // result arrives later, through the promise.
  expect(getState().pushNotifications.notifications.count).toBe(3);
  await expect(result).resolves.toBe(3);
});

test('keeps the same object for slices that an action does not change', async () => {
  const { dispatch, getState } = await launchApp();
  const previousState = getState();
  // The cast gets an action past the type check that no reducer handles.
  dispatch({ type: 'UNKNOWN' } as unknown as { type: 'LOGIN_ERROR' });
  // Even the root object must be the same, so that selectors see no change.
  expect(getState()).toBe(previousState);
  dispatch({ type: 'CART_CHANGED', cart: { id: 'a' }, store: { id: 1, code: 'S1' } });
  const nextState = getState();
  const changedSlices = Object.keys(nextState).filter(
    (key) => (nextState as Json)[key] !== (previousState as Json)[key],
  );
  // One cart response affects three slices: `login` holds the cart ID and `orderMethod` takes the
  // store. The keys are sorted because their order in the state is irrelevant.
  expect(changedSlices.sort()).toEqual(['cart', 'login', 'orderMethod']);
});

test("clears only the customer's data on sign-out", async () => {
  const { dispatch, getState, onSignOut } = await launchApp();
  const initialState = getState();
  const listener = jest.fn();
  onSignOut(listener);
  const updatedAt = '2025-03-01T00:00:00.000Z';
  // Changes customer data and general data alike. A slice that still had its initial value would
  // pass whether or not the sign-out clears it.
  dispatch(signInAction);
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
  const previousState = getState();
  expect(listener).not.toHaveBeenCalled();

  dispatch({ type: 'CLEAR_STORE_STATE' });
  // Lists the slices with customer data. A new slice ends up in `otherSlices` and is expected to
  // survive the sign-out, so add it here if it belongs to the customer.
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
    ...otherSlices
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
    cart: initialState.cart,
    checksums: initialState.checksums,
    coupons: initialState.coupons,
    favourite: initialState.favourite,
    login: initialState.login,
    orderMethod: initialState.orderMethod,
    pushNotifications: initialState.pushNotifications,
    screen: initialState.screen,
    userProfile: initialState.userProfile,
  });
  // Compares by identity, so a slice that is copied or rebuilt with equal content fails as well.
  for (const [key, slice] of Object.entries(otherSlices)) expect(slice).toBe((previousState as Json)[key]);
  expect(listener).toHaveBeenCalledTimes(1);
});
