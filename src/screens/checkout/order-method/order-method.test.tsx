/*
 * Runs order method changes against a test shop and checks the cart, the selected method and the
 * dine-in basket afterwards. The first group calls `updateOrderMethod` directly through
 * `selectOrderMethod`; the second renders `OrderMethodModal` and presses its buttons. Both share
 * the global state store, so a choice made early in a test is the previous state that a later
 * failure has to restore. Rules passed to `shop.setRules` delay, drop or reject matching requests,
 * which lets a test control how overlapping choices interleave.
 */
import { act, screen, waitFor } from '@testing-library/react-native';
import { fetchDeliveryAddress } from '@/api/endpoints/addresses';
import { newRequestScope } from '@/api/scope';
import { LoadingView } from '@/components/feedback/loading-views';
import {
  addAddressAction,
  fetchStoresAction,
  removeAddressAction,
  updateDineInCartAction,
} from '@/core/actions';
import { OrderMethodService } from '@/core/order-method';
import type { Store } from '@/core/records';
import type { ParamsOf } from '@/core/routes';
import { SystemSettingService } from '@/core/settings';
import { stateStore } from '@/core/store';
import { renderScreen } from '@/navigation/render-screen';
import { findButton, pressButton, setupTestShop } from '@/navigation/screen-testing';
import { alertFake } from '@/platform/alert/fake';
import { getDeliveryTypeCode } from '@/services/cart/cart-order-method';
import { NO_DELIVERING_STORE } from '@/services/cart/delivering-store';
import { updateOrderMethod } from './update-order-method';

// Replaces only `LoadingView`, so that a test can check that it was never rendered. The module's
// other exports stay real.
jest.mock('@/components/feedback/loading-views', () => ({
  ...jest.requireActual('@/components/feedback/loading-views'),
  LoadingView: jest.fn(() => null),
}));

const shop = setupTestShop();
/**
 * Taken before the spy is installed. The test that rewrites responses calls it from its own mock
 * implementation, where calling `fetch` would call the mock again without end.
 */
const originalFetch = globalThis.fetch;
const fetchMock = jest.spyOn(globalThis, 'fetch');
/**
 * Matches changes to existing carts, whether or not they succeed. Creating a cart is a POST to
 * `carts`, so it isn't counted.
 */
const getCartUpdates = () =>
  fetchMock.mock.calls.filter(([url, init]) => init?.method === 'PUT' && String(url).includes('/carts/'));
const { getState, dispatch } = stateStore;
const getCurrentMethodAndStore = () => {
  const { code, store } = OrderMethodService.getOrderMethod();
  return `${code} ${store.code}`;
};

/** Selects an order method. Returns the resulting cart's delivery type and pickup store. */
async function selectOrderMethod(code: string, storeCode?: string, addressId?: number) {
  // The method must be among the available ones. An unknown code would pass `undefined` on to
  // `updateOrderMethod`, which reads `commerceType` from it right away.
  const method = OrderMethodService.getAvailableOrderMethod().find((item) => item.code === code)!;
  // The sheet creates the warehouse entry itself instead of taking it from the store list, so it
  // is built by hand here with the same `id` and `code`.
  const store =
    storeCode === 'warehouse'
      ? ({ id: storeCode, code: storeCode } as const)
      : getState().stores.stores.find((item) => item.code === storeCode);
  const address = addressId ? (await fetchDeliveryAddress({ id: addressId })).deliveryAddress : undefined;
  const cart = await updateOrderMethod({ method, store, address }, newRequestScope());
  // Dine-in choices resolve without a cart, so each step has to tolerate `undefined`.
  const shipment = cart?.cartShipments?.[0];
  return [getDeliveryTypeCode(shipment?.deliveryType), shipment?.pickupStore?.code];
}

/**
 * A single item with quantity 2. The tests expect `dineInTotalItems` to be 2, so it counts
 * quantities, not entries.
 */
const addDishes = () =>
  dispatch(
    updateDineInCartAction({
      items: [{ groupUuid: 'a', identifierUuid: 'a', parentIdentifierUuid: null, quantity: 2 }],
    }),
  );

// Loading the data comes first, because `selectOrderMethod` looks up methods and stores in what
// has been loaded. The tests then start at `ecom warehouse`, the state that the failure tests
// expect to get back. Clearing the mock last keeps these setup requests out of the counts.
beforeEach(async () => {
  await shop.loadData();
  await shop.signIn();
  await selectOrderMethod('ecom', 'warehouse');
  fetchMock.mockClear();
});

describe('updating the order method', () => {
  test('updates the cart only if the store has changed', async () => {
    expect(await selectOrderMethod('ecom', 'S01')).toEqual(['collect_at_store', 'S01']);
    expect(await selectOrderMethod('ecom', 'S02')).toEqual(['collect_at_store', 'S02']);
    expect(await selectOrderMethod('ecom', 'S02')).toEqual(['collect_at_store', 'S02']);
    expect(await selectOrderMethod('ecom', 'warehouse')).toEqual(['shipped_from_warehouse', undefined]);
    // Four choices lead to three updates: S01, S02 and the warehouse. Selecting S02 again yields
    // no cart actions, so `applyChoice` returns the cart without a PUT.
    expect([getCurrentMethodAndStore(), getCartUpdates().length]).toEqual(['ecom warehouse', 3]);
  });

  // The two codes take different paths: `takeAway` goes through `applyChoice`, while
  // `dineInPreOrder` returns early without a cart. Both paths must store the current settings, not
  // the copy held by the sheet.
  test.each(['takeAway', 'dineInPreOrder'])(
    'stores the current settings of %s if they have changed since the sheet opened',
    async (code) => {
      const method = OrderMethodService.getAvailableOrderMethod().find((item) => item.code === code)!;
      const previousMethod = { ...method, pdpHideAddToCartButton: true };
      const store = getState().stores.stores.find((item) => item.code === 'K01');
      await updateOrderMethod({ method: previousMethod, store }, newRequestScope());
      expect(getCurrentMethodAndStore()).toBe(`${code} K01`);
      expect(OrderMethodService.getOrderMethod().pdpHideAddToCartButton).toBe(false);
    },
  );

  test('saves the dining mode in take-away carts and the delivering store in delivery carts', async () => {
    await selectOrderMethod('takeAway', 'K01');
    expect(getState().cart.cart.meta).toMatchObject({ diningMode: 'pickup' });
    expect(await selectOrderMethod('delivery', undefined, 3)).toEqual(['delivered_by_store', 'K03']);
    expect([getCurrentMethodAndStore(), OrderMethodService.isValid()]).toEqual(['delivery K03', true]);
    // Carts are kept per commerce channel, and the keys appear in the order in which the carts
    // were added. Switching methods therefore leaves the earlier carts' ids in place.
    expect(Object.keys(getState().cart.cartIds)).toEqual(['ecom', 'take_away', 'delivery']);
  });

  test("switches to the store that delivers to the new address even if only the cart's address can be changed", async () => {
    fetchMock.mockImplementation(async (url, init) => {
      const response = await originalFetch(url, init);
      const text = await response.text();
      const { status, headers } = response;
      // A response body can be read only once, so the edited text needs a new `Response` with the
      // original status and headers.
      return new Response(
        text.replaceAll(/"usable_fields":\[[^\]]*\]/g, '"usable_fields":["delivery_address_id"]'),
        { status, headers },
      );
    });
    const results = [
      await selectOrderMethod('delivery', undefined, 1),
      await selectOrderMethod('delivery', undefined, 3),
    ];
    // Comes before the assertion, so that a failed expectation doesn't leave the rewriting mock in
    // place. `mockClear` in `beforeEach` resets the calls but not the implementation.
    fetchMock.mockImplementation(originalFetch);
    expect(results).toEqual([
      ['delivered_by_store', 'K01'],
      ['delivered_by_store', 'K03'],
    ]);
  });

  test('restores the previous order method and cart if no store delivers to the address', async () => {
    const { id } = getState().cart.cart;
    // `toBe` checks that the very same object arrives, because `useConfirmChoice` compares the
    // failure with `NO_DELIVERING_STORE` by identity to show its dialog. The store search fails
    // before `updateCart` runs, hence no PUT.
    await expect(selectOrderMethod('delivery', undefined, 12)).rejects.toBe(NO_DELIVERING_STORE);
    expect([getCurrentMethodAndStore(), getState().cart.cart.id, getCartUpdates()]).toEqual([
      'ecom warehouse',
      id,
      [],
    ]);
  });

  test('keeps the new store if the updated cart cannot be loaded', async () => {
    // Covers the stale cart case: `updateCartAction` clears the store if the cart has a different
    // one, so `applyChoice` has to set the new store once more afterwards.
    await shop.setRules({ path: 'carts/*', method: 'GET', drop: true });
    await selectOrderMethod('takeAway', 'K01');
    expect([getCurrentMethodAndStore(), OrderMethodService.isValid()]).toEqual(['takeAway K01', true]);
  });

  test.each([
    [
      'keeps the latest choice if an earlier one is saved later',
      'ecom',
      'S01',
      { method: 'PUT', path: 'carts/*' },
    ],
    [
      'keeps the latest choice if an earlier one fails later',
      'ecom',
      'S01',
      { method: 'PUT', path: 'carts/*', drop: true },
    ],
    [
      'keeps the latest restaurant if the cart for an earlier one is created later',
      'takeAway',
      'K02',
      { method: 'POST', path: 'carts' },
    ],
    [
      'stays at a table that opens while a choice is being saved',
      'dineIn',
      'K01',
      { method: 'PUT', path: 'carts/*' },
    ],
  ])('%s', async (_title, code, storeCode, rule) => {
    // `times: 1` limits the delay to one request, which has to be the earlier choice's.
    await shop.setRules({ times: 1, delay: 500, ...rule });
    const earlierChoice = selectOrderMethod('takeAway', 'K01');
    // The second choice may start only once the earlier request is on its way. Otherwise, the
    // second one could use up the rule. In the K02 case, both choices have the same method code,
    // so only the identity of the choice object tells them apart.
    await waitFor(() =>
      expect(fetchMock).toHaveBeenCalledWith(
        expect.stringContaining('/carts'),
        expect.objectContaining({ method: rule.method }),
      ),
    );
    // The overtaken choice rejects with `CANCELLED`, so `Promise.all` would fail here. The latest
    // choice is listed first to make its result the destructured one.
    const [latestResult] = await Promise.allSettled([selectOrderMethod(code, storeCode), earlierChoice]);
    expect(getCurrentMethodAndStore()).toBe(`${code} ${storeCode}`);
    if (code !== 'dineIn') expect(latestResult).toMatchObject({ value: ['collect_at_store', storeCode] });
  });

  test('restores the last saved order method if two choices in a row cannot be saved', async () => {
    await shop.setRules(
      { method: 'PUT', path: 'carts/*', times: 1, delay: 500 },
      { method: 'PUT', path: 'carts/*', times: 1, status: 422 },
    );
    const earlierChoice = selectOrderMethod('takeAway', 'K01');
    await waitFor(() => expect(getCartUpdates()).toHaveLength(1));
    await Promise.allSettled([selectOrderMethod('ecom', 'S01'), earlierChoice]);
    // The second choice must take over the first one's `previousMethod`. If it read the state
    // instead, it would restore the unsaved `takeAway K01`.
    expect(getCurrentMethodAndStore()).toBe('ecom warehouse');
  });

  // The basket may be emptied only after `applyChoice` succeeds. In the first case the update is
  // rejected; in the second, the table makes the pending choice obsolete, so it ends with
  // `CANCELLED` before the basket is touched.
  test.each([
    ['keeps the dine-in basket if two choices in a row cannot be saved', 'ecom', 'dineInPreOrder K01'],
    ['keeps the dine-in basket if a table opens while a choice is being saved', 'dineIn', 'dineIn K01'],
  ])('%s', async (_title, code, expectedSelection) => {
    await selectOrderMethod('dineInPreOrder', 'K01');
    addDishes();
    await shop.setRules(
      { method: 'PUT', path: 'carts/*', times: 1, delay: 500 },
      { method: 'PUT', path: 'carts/*', times: 1, status: 422 },
    );
    const earlierChoice = selectOrderMethod('takeAway', 'K01');
    await waitFor(() => expect(getCartUpdates()).toHaveLength(1));
    await Promise.allSettled([selectOrderMethod(code, 'K01'), earlierChoice]);
    expect([getCurrentMethodAndStore(), getState().cart.dineInTotalItems]).toEqual([expectedSelection, 2]);
  });

  test('keeps a dine-in basket from another browser tab if the customer only changes the store', async () => {
    // Adding dishes while `ecom` is selected imitates the other tab. The previous method isn't a
    // dine-in one, so a successful update must leave the basket alone.
    addDishes();
    await selectOrderMethod('ecom', 'S01');
    expect(getState().cart.dineInTotalItems).toBe(2);
  });

  test('treats the order method as invalid until the cart has the delivery address', async () => {
    await shop.setRules({ path: 'carts/*', method: 'PUT', delay: 200 });
    const pendingUpdate = selectOrderMethod('delivery', undefined, 3);
    await waitFor(() => expect(getCartUpdates()).toHaveLength(1));
    // While the PUT is held back, only the first `refreshOrderMethod` call has run, and it stores
    // the method without an address.
    expect(OrderMethodService.isValid()).toBe(false);
    // Lets the delayed update finish within this test, so that it can't change the state of the
    // next one.
    await pendingUpdate;
  });

  test('replaces an invalid cart, and reports the error if the new cart is invalid too', async () => {
    const { id } = getState().cart.cart;
    // Only the first PUT fails, so the update is repeated on the replacement cart and succeeds.
    // The changed `ecom` cart id proves the replacement.
    await shop.setRules({ path: 'carts/*', method: 'PUT', times: 1, code: 21015 });
    expect(await selectOrderMethod('ecom', 'S01')).toEqual(['collect_at_store', 'S01']);
    expect([getCurrentMethodAndStore(), getState().cart.cartIds.ecom === id]).toEqual(['ecom S01', false]);

    fetchMock.mockClear();
    // Without `times`, the rule also hits the replacement cart. The cart is replaced just once, so
    // there are two PUTs before the error is passed on and `ecom S01` is restored.
    await shop.setRules({ path: 'carts/*', method: 'PUT', code: 21015 });
    await expect(selectOrderMethod('ecom', 'S02')).rejects.toMatchObject({ generalError: { code: 21015 } });
    expect([getCurrentMethodAndStore(), getCartUpdates().length]).toEqual(['ecom S01', 2]);
  });
});

describe('the order method sheet', () => {
  const TITLE = 'How would you like to order?';

  test('shows an alert and then the sheet if the server rejects the requested order method', async () => {
    await shop.setRules({ path: 'carts', times: 1, status: 422, message: 'Not now.' });
    // `isChosen` allows the choice to be confirmed without the sheet although `ecom` is already
    // selected. The sheet appears only after the rejection, and the second attempt succeeds
    // because the rule applied once.
    const { navigator } = await renderScreen('OrderMethodModal', {
      code: 'takeAway',
      storeCode: 'K01',
      isChosen: true,
      continue: 'shop/brands',
    });
    expect(screen.queryByText(TITLE)).not.toBeOnTheScreen();
    await screen.findByText(TITLE);
    expect([getCurrentMethodAndStore(), alertFake.alerts.map(({ message }) => message)]).toEqual([
      'ecom warehouse',
      ['Not now.'],
    ]);
    await pressButton('Start Ordering');
    await waitFor(() => expect(navigator.openLink).toHaveBeenCalledWith('shop/brands'));
    expect([getCurrentMethodAndStore(), navigator.back.mock.calls.length]).toEqual(['takeAway K01', 1]);
  });

  test('hides "or" if customers can only order at a table', async () => {
    await renderScreen('OrderMethodModal');
    expect(screen.getByText('or')).toBeOnTheScreen();
    screen.unmount();
    const availableOrderMethod = SystemSettingService.getThemeConfig('availableOrderMethod', []);
    const dineInMethod = availableOrderMethod.find(({ code }) => code === 'dineIn');
    SystemSettingService.register({
      systemSettings: [{ name: 'theme.mobile.config', value: { availableOrderMethod: [dineInMethod] } }],
    });
    await renderScreen('OrderMethodModal');
    // Wait for the button first; otherwise, "or" could be missing merely because nothing has
    // rendered yet.
    await findButton('Scan to Dine In');
    expect(screen.queryByText('or')).not.toBeOnTheScreen();
  });

  test('opens without a loading state, which would darken the screen for a moment', async () => {
    await renderScreen('OrderMethodModal', {});
    expect(screen.getByText(TITLE)).toBeOnTheScreen();
    expect(LoadingView).not.toHaveBeenCalled();
  });

  test('reuses the stored cart without sending a request if the customer confirms the current order method', async () => {
    const onContinue = jest.fn();
    await renderScreen('OrderMethodModal', { onContinue, continueButtonLabel: 'continue' });
    await pressButton('Continue');
    // The choice equals the current method, so `updateOrderMethod` is skipped and `onContinue`
    // receives the cart object from the state itself.
    await waitFor(() => expect(onContinue.mock.lastCall?.[0].cart).toBe(getState().cart.cart));
    expect(fetchMock).not.toHaveBeenCalled();
  });

  test('looks for another restaurant that delivers to the address if the current one is closed or not listed', async () => {
    await selectOrderMethod('delivery', undefined, 3);
    await renderScreen('OrderMethodModal');
    const setStores = (stores: Store[]) => act(() => void dispatch(fetchStoresAction({ stores })));
    const { stores } = getState().stores;
    await shop.send('PUT /dev/records/stores/K03', { body: { hours: 'none' } });
    setStores(stores.map((store) => (store.code === 'K03' ? { ...store, todayOpenTimeSlots: [] } : store)));
    await pressButton('Start Ordering');
    await waitFor(() => expect(getCurrentMethodAndStore()).toBe('delivery K04'));

    await findButton('Start Ordering');
    // `stores` was read before K03 was closed, so this brings back K03 with its earlier opening
    // times and removes K04, the current restaurant. The unlisted store triggers a new search.
    setStores(stores.filter(({ code }) => code !== 'K04'));
    await pressButton('Start Ordering');
    await waitFor(() => expect(getCurrentMethodAndStore()).toBe('delivery K03'));
  });

  test('looks for another restaurant that delivers to the address if the current one has paused its orders', async () => {
    await selectOrderMethod('delivery', undefined, 3);
    expect(getCurrentMethodAndStore()).toBe('delivery K03');
    // Changes only the server's record. Unlike in the test above, the store list in the state
    // isn't edited to match.
    await shop.send('PUT /dev/records/stores/K03', { body: { disabledChannels: ['delivery'] } });
    await renderScreen('OrderMethodModal');
    await pressButton('Start Ordering');
    await waitFor(() => expect(getCurrentMethodAndStore()).toBe('delivery K04'));
  });

  test('shows an edited delivery address, and disables the confirm button once the address is deleted', async () => {
    await selectOrderMethod('delivery', undefined, 3);
    await renderScreen('OrderMethodModal');
    await findButton(/Temple House/);
    act(() => void dispatch(addAddressAction({ id: 3, formattedAddressLines: ['Moon House'] })));
    await findButton(/Moon House/);
    act(() => void dispatch(removeAddressAction({ id: 3 })));
    await findButton('Start Ordering', true);
  });

  test('empties the dine-in basket only after the customer has confirmed the change and the server has accepted it', async () => {
    await selectOrderMethod('dineInPreOrder', 'K01');
    addDishes();
    const onCancel = jest.fn();
    const { navigator } = await renderScreen('OrderMethodModal', {
      code: 'ecom',
      storeCode: 'S01',
      isChosen: true,
      onCancel,
    });
    // Read anew on each use, because every attempt to confirm opens another dialog with its own
    // callbacks.
    const getDialog = () => navigator.navigate.mock.lastCall![1] as ParamsOf<'ModalDialog'>;
    const confirmChange = async () => {
      await pressButton('Start Shopping');
      await act(async () => getDialog().buttons![0]!.onPress!());
    };
    const getBasketState = () => [getCurrentMethodAndStore(), getState().cart.dineInTotalItems];

    expect(getDialog().text).toMatch(/^New location: Retail – ./);
    await act(async () => getDialog().onRequestClose!());
    expect([getBasketState(), onCancel.mock.calls.length]).toEqual([['dineInPreOrder K01', 2], 1]);
    // Rejects one update. The first confirmation thus shows an alert and keeps both dishes, and
    // the second one goes through and empties the basket.
    await act(() => shop.setRules({ path: 'carts/*', method: 'PUT', times: 1, status: 422 }));
    await confirmChange();
    await waitFor(() => expect(alertFake.alerts).toHaveLength(1));
    expect(getBasketState()).toEqual(['dineInPreOrder K01', 2]);
    await confirmChange();
    await waitFor(() => expect(navigator.navigate).toHaveBeenLastCalledWith('ShopHome'));
    expect(getBasketState()).toEqual(['ecom S01', 0]);
  });

  test('empties the dine-in basket even if the customer makes another choice while the first one is being saved', async () => {
    await selectOrderMethod('dineInPreOrder', 'K01');
    addDishes();
    const { navigator } = await renderScreen('OrderMethodModal', { code: 'ecom', storeCode: 'S01' });
    // Holds back the `ecom` update so that `takeAway` overtakes it. The cancelled choice never
    // empties the basket, so the later one has to. It can, because it inherits `dineInPreOrder` as
    // the previous method instead of reading the half-saved `ecom`.
    await shop.setRules({ path: 'carts/*', method: 'PUT', times: 1, delay: 500 });
    await pressButton('Start Shopping');
    const { buttons } = navigator.navigate.mock.lastCall![1] as ParamsOf<'ModalDialog'>;
    await act(async () => buttons![0]!.onPress!());
    await waitFor(() => expect(getCartUpdates()).toHaveLength(1));
    screen.unmount();
    await selectOrderMethod('takeAway', 'K01');
    await waitFor(() => expect(getState().cart.dineInTotalItems).toBe(0));
    expect(getCurrentMethodAndStore()).toBe('takeAway K01');
  });
});
