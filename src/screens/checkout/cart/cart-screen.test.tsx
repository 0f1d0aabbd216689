/*
 * Tests the cart screen from the outside: a test shop answers its requests, and each test reads
 * the result from the rendered text, the store, the recorded alerts or the navigator. The shared
 * setup puts one MUG-01 into a new cart before every test, which is why many tests start by
 * waiting for a subtotal of $98.00. A test then changes records with `send`, or makes matching
 * requests fail or wait with `setRules`, usually after the first load so that the screen still
 * shows the older state. Checks that something did not happen first wait for pending work, because
 * they would otherwise pass too early.
 */
import { act, fireEvent, screen, waitFor, within } from '@testing-library/react-native';
import { RefreshControl } from 'react-native';
import {
  clearCartAction,
  fetchStoresAction,
  refreshOrderMethodAction,
  updateUserAction,
} from '@/core/actions';
import { OrderMethodService } from '@/core/order-method';
import type { ParamsOf } from '@/core/routes';
import { stateStore } from '@/core/store';
import { wait } from '@/helpers/utils';
import { renderInRoute } from '@/navigation/render-screen';
import { findButton, getLastDialog, pressButton, setupTestShop } from '@/navigation/screen-testing';
import { alertFake } from '@/platform/alert/fake';
import { appStateFake } from '@/platform/app-state/fake';
import { CartService } from '@/services/cart/cart-service';
import { CartScreen } from '.';

const HOUR_MS = 3_600_000;

/**
 * The `mock` prefix is required: Jest hoists `jest.mock` above the other statements and only lets
 * its factory refer to outer variables with such names. The array is read when `getVariantText`
 * runs, by which time it has been initialised.
 */
const mockRenderedSkuCodes: string[] = [];
// Everything in the module stays real. `getVariantText` additionally records the SKU code it is
// called with, so a cart line that calls it while rendering leaves a trace that shows which lines
// have rendered.
jest.mock('./cart-lines', () => {
  const actualModule = jest.requireActual('./cart-lines');
  const getVariantText = (line: { sku: { code: string } }) => {
    mockRenderedSkuCodes.push(line.sku.code);
    return actualModule.getVariantText(line);
  };
  return { ...actualModule, getVariantText };
});

const shop = setupTestShop();
// Wrap these requests in `act`, because the screen may update while they are pending.
const send = (...request: Parameters<typeof shop.send>) => act(() => shop.send(...request));
/**
 * Calling this without rules ends the earlier ones, which the test for outdated prices uses to let
 * its retry succeed.
 */
const setRules = (...rules: object[]) => act(() => shop.setRules(...rules));
const getCartState = () => stateStore.getState().cart;
const fetchData = async (route: string) => (await shop.send(route)).body.data;
const renderCart = (params: ParamsOf<'CartHome'> = {}) => renderInRoute(<CartScreen />, 'CartHome', params);
/**
 * Looks only inside the subtotal element, so the same amount elsewhere on the screen can't satisfy
 * the check.
 */
const waitForTotal = (text: string) =>
  waitFor(() => within(screen.getByTestId('cart_price_subtotalWithQty')).getByText(text));

/**
 * Returns as soon as the option is pressed, without waiting for the server's answer. Tests use
 * this to act while the change is still pending. The button is matched by the start of its name,
 * because the name ends with the current quantity, as in "Choose Quantity, 3".
 */
async function selectQuantity(quantity: number) {
  await pressButton(/^Choose Quantity/);
  fireEvent.press(await screen.findByRole('radio', { name: String(quantity) }));
}

// Clear the stored cart first, so that a test doesn't continue with the cart of the one before it.
// This hook is outside the `describe` block, so it also runs for the opening hours test at the
// end.
beforeEach(async () => {
  stateStore.dispatch(clearCartAction('ecom'));
  const { cart } = await CartService.findOrCreateCart();
  const skuId = (await fetchData('GET skus?code_eq=MUG-01')).skus[0].id;
  await CartService.addCartItems({ cartId: cart.id, items: [{ skuId, quantity: 1 }] });
});

describe('the cart screen', () => {
  // Unmount the screen before Testing Library's own cleanup. Otherwise, late responses could update the
  // screen outside `act`.
  afterEach(() => screen.unmount());

  test('restores the previous quantity and shows an error if the server rejects the new quantity', async () => {
    renderCart();
    await waitForTotal('$98.00');
    // Lower the stock only after the screen has loaded. The screen still offers 3, but the server
    // now has 2 and rejects the change.
    await send('PUT /dev/records/skus/MUG-01', { body: { stock_level: 2 } });
    await selectQuantity(3);
    // `getByRole` throws if nothing matches, so this asserts that the new quantity appears at
    // once, before the server answers. The next line then waits for the return to 1.
    screen.getByRole('button', { name: 'Choose Quantity, 3' });
    await findButton('Choose Quantity, 1');
    expect(screen.getByRole('alert')).toBeOnTheScreen();
    expect(alertFake.alerts).toEqual([]);
  });

  test('re-renders only the cart lines that have changed', async () => {
    // Pass the stored ID so that the second product joins the mug in the same cart, which gives
    // the two items expected below.
    const { cart } = await CartService.findOrCreateCart({ cart: { id: getCartState().cartIds.ecom } });
    const { skus } = await fetchData('GET skus');
    const skuId = skus.find(({ code }: { code: string }) => code !== 'MUG-01').id;
    await CartService.addCartItems({ cartId: cart.id, items: [{ skuId, quantity: 1 }] });
    const { blur, focus } = renderCart();
    await screen.findByText('Subtotal (2 Items)');
    const { orderMethod } = stateStore.getState();
    // Empty the array in place, because the mocked function keeps pushing to this same array. This
    // discards the renders of the first load.
    mockRenderedSkuCodes.length = 0;
    blur();
    focus();
    // This unrelated request gives the refresh that follows `focus` time to finish. Without it,
    // the list of rendered lines could be empty merely because no response had arrived yet.
    await act(() => fetchData('GET currencies'));
    // The order method is compared by reference, so a refresh that stores an equal copy would fail
    // the test too.
    expect([mockRenderedSkuCodes, stateStore.getState().orderMethod === orderMethod]).toEqual([[], true]);

    fireEvent.press(screen.getAllByRole('button', { name: /^Choose Quantity/ })[0]!);
    fireEvent.press(await screen.findByRole('radio', { name: '2' }));
    await screen.findByText('Subtotal (3 Items)');
    // Compare sets, because the changed line may render more than once. Only the presence of
    // another SKU would be wrong.
    expect(new Set(mockRenderedSkuCodes)).toEqual(new Set(['MUG-01']));
  });

  test('replaces an invalid cart and informs the customer', async () => {
    renderCart();
    await waitForTotal('$98.00');
    const previousCartId = getCartState().cartIds.ecom;
    await setRules({ method: 'PUT', path: 'carts/*', times: 1, code: 21015 });
    await pressButton(/^Remove Dipped mug/);
    await screen.findByText('Your cart is empty.');
    // The cart would also be empty after an ordinary removal, so only the different ID proves that
    // it was replaced.
    expect(getCartState().cartIds.ecom).not.toBe(previousCartId);
    await waitFor(() => expect(alertFake.alerts.at(-1)?.message).toMatch(/^Your earlier cart/));
  });

  test('shows the take-away cart if the server rejects the previous cart after the customer has selected take-away', async () => {
    // The delay keeps the first load pending until take-away has been selected, so the rejection
    // arrives for a cart that is no longer the current one.
    await setRules({ method: 'GET', path: 'carts/*', times: 1, delay: 300, code: 21015 });
    renderCart();
    act(() => void stateStore.dispatch(refreshOrderMethodAction({ commerceChannel: 'take_away' })));
    // The previous cart contains a mug, so this text can't come from that cart.
    await screen.findByText('Your cart is empty.');
  });

  test.each([
    [
      'names the products that could not be moved to the new cart when the customer returns to a closed cart',
      ({ blur, focus }: ReturnType<typeof renderCart>) => [blur(), focus()],
    ],
    [
      'names the products that could not be moved to the new cart when the customer changes a closed cart',
      () => pressButton(/^Remove Ash table lamp/),
    ],
  ])('%s', async (_title, triggerCartRequest) => {
    await shop.signIn();
    // Passing the guest cart's ID carries its mug over, as the subtotal shows: one mug and one
    // lamp make two items.
    const { id } = (await CartService.createCart({ id: getCartState().cartIds.ecom })).cart;
    const skuId = (await fetchData('GET skus?code_eq=LAMP-01-mustard')).skus[0].id;
    await CartService.addCartItems({ cartId: id, items: [{ skuId, quantity: 1 }] });
    const cartScreen = renderCart();
    await screen.findByText('Subtotal (2 Items)');
    // Make both changes after rendering, so that the screen still holds an open cart with an
    // active mug. The closed state forces a new cart, and the inactive mug is the product that
    // can't follow.
    await send('PUT /dev/records/skus/MUG-01', { body: { active: false } });
    await send(`PUT /dev/records/carts/${id}`, { body: { state: 'closed' } });
    await triggerCartRequest(cartScreen);
    const message = expect.stringMatching(/could not be moved to your new cart: Dipped mug/);
    // The array must match completely, so a second alert would fail the test.
    await waitFor(() => expect(alertFake.alerts).toEqual([expect.objectContaining({ message })]));
  });

  test('offers a retry if the first load fails, but keeps the cart visible if a refresh fails', async () => {
    await setRules({ path: 'carts/*', times: 1, drop: true });
    const { blur, focus } = renderCart();
    await pressButton(/retry|try again/i);
    await waitForTotal('$98.00');

    // The same failure now hits a cart that is already visible, so the total must stay and no
    // alert may appear.
    await setRules({ path: 'carts/*', times: 1, drop: true });
    blur();
    focus();
    await act(() => fetchData('GET currencies'));
    await waitForTotal('$98.00');
    expect(alertFake.alerts).toEqual([]);
  });

  test('adds a scanned shopping list only once, even if the cart has to be replaced', async () => {
    const { data_bin: dataBin } = await fetchData('GET data_bins/by_slug_name/kiosk-demo');
    const skus = dataBin.data.skus.map(({ sku_id, qty }: Record<string, number>) => ({ skuId: sku_id, qty }));
    const kiosk = { slugName: 'kiosk-demo', data: { dataBin: { slugName: 'kiosk-demo', data: { skus } } } };
    // The first write to the cart fails, so adding the list runs into the cart's replacement.
    // Adding it again on top of that would raise the count above 4.
    await setRules({ method: 'PUT', path: 'carts/*', times: 1, code: 21015 });
    const { getParams } = renderCart({ kiosk });
    await screen.findByText('Subtotal (4 Items)');
    expect(getParams().kiosk).toBeUndefined();
    await waitFor(async () => {
      const { data } = (await fetchData('GET data_bins/by_slug_name/kiosk-demo')).data_bin;
      // The pattern demands whole seconds: "10:15:30Z" matches, but "10:15:30.000Z" doesn't.
      expect(data).toMatchObject({ status: 'closed', closed_at: expect.stringMatching(/:\d\dZ$/) });
    });

    screen.unmount();
    // Pass the original parameter again, although the screen has cleared its own. It carries no
    // status, so the count can only stay at 4 if the screen respects the list's closed status on
    // the server.
    renderCart({ kiosk });
    await screen.findByText('Subtotal (4 Items)');
  });

  test("hides outdated prices if the cart can't be reloaded after a change", async () => {
    renderCart();
    await waitForTotal('$98.00');
    // Without `times`, every reload fails until the rules are reset. The rule covers only GET, so
    // the new quantity still reaches the server and the retry shows 2 × $98.00 = $196.00.
    await setRules({ method: 'GET', path: 'carts/*', drop: true });
    await selectQuantity(2);
    await findButton(/retry|try again/i);
    await setRules();
    await pressButton(/retry|try again/i);
    await waitForTotal('$196.00');
  });

  test('opens checkout with the refreshed cart, unless that cart has errors', async () => {
    await shop.signIn();
    const { navigator } = renderCart();
    await waitForTotal('$98.00');
    // The screen doesn't know about this change yet. The error can therefore only appear if
    // pressing "Checkout" reloads the cart.
    await send('PUT /dev/records/skus/MUG-01', { body: { stock_level: 0 } });
    await pressButton('Checkout');
    await screen.findByText(/out of stock/);
    expect(navigator.navigate).not.toHaveBeenCalled();

    await send('PUT /dev/records/skus/MUG-01', { body: { stock_level: 5 } });
    act(() => screen.UNSAFE_getByType(RefreshControl).props.onRefresh());
    await pressButton('Checkout');
    const cart = expect.objectContaining({ id: getCartState().cartIds.ecom });
    await waitFor(() => expect(navigator.navigate).toHaveBeenCalledWith('Checkout', { cart }));
  });

  test("doesn't open checkout if the server rejects a pending quantity change", async () => {
    await shop.signIn();
    const { navigator } = renderCart();
    await waitForTotal('$98.00');
    await send('PUT /dev/records/skus/MUG-01', { body: { stock_level: 2 } });
    await selectQuantity(3);
    await pressButton('Checkout');
    await screen.findByRole('alert');
    // Wait until the button is available again, so that the attempt has ended before the navigator
    // is checked.
    await findButton('Checkout');
    expect(navigator.navigate).not.toHaveBeenCalled();
  });

  test('opens checkout if the server rejects a quantity but accepts the next one', async () => {
    await shop.signIn();
    const { navigator } = renderCart();
    await waitForTotal('$98.00');
    await send('PUT /dev/records/skus/MUG-01', { body: { stock_level: 2 } });
    // The rule only delays the first change, which the server then rejects because of the stock.
    // The second quantity is thus chosen while the first is still pending.
    await setRules({ method: 'PUT', path: 'carts/*', times: 1, delay: 1000 });
    await selectQuantity(3);
    // Wait for the first picker to close, or the next selection could find its old options.
    await waitFor(() => expect(screen.queryByRole('radio')).not.toBeOnTheScreen());
    await selectQuantity(2);
    await pressButton('Checkout');
    const cart = expect.objectContaining({ cartLineProperties: [expect.objectContaining({ quantity: 2 })] });
    await waitFor(() => expect(navigator.navigate).toHaveBeenCalledWith('Checkout', { cart }));
  });

  test("doesn't open checkout after the customer has switched to another tab", async () => {
    await shop.signIn();
    const { navigator, blur } = renderCart();
    await waitForTotal('$98.00');
    // Keeps the reload that precedes checkout pending long enough for `blur` to happen first.
    await setRules({ method: 'GET', path: 'carts/*', delay: 300 });
    await pressButton('Checkout');
    blur();
    await findButton('Checkout');
    expect(navigator.navigate).not.toHaveBeenCalled();
  });

  test('tells guests who skip the sign-in that they need an account to order', async () => {
    const { navigator } = renderCart();
    await waitForTotal('$98.00');
    await pressButton('Checkout');
    const signInParams = navigator.navigate.mock.lastCall![1] as ParamsOf<'LoginRegisterModal'>;
    act(() => signInParams.onSkip?.());
    expect(navigator.navigate).toHaveBeenLastCalledWith('CartHome');
    expect(alertFake.alerts.at(-1)?.message).toMatch(/sign in or create an account/);
  });

  test('asks guests to sign in if the server requires it, and returns to the shop if they skip the sign-in', async () => {
    // No `times` here: every cart request is refused, so skipping the sign-in must lead to the
    // shop instead of back to the cart.
    await setRules({ path: 'carts/*', code: 20009 });
    const { navigator } = renderCart();
    await waitFor(() =>
      expect(navigator.navigate).toHaveBeenCalledWith('LoginRegisterModal', expect.anything()),
    );
    const signInParams = navigator.navigate.mock.calls[0]?.[1] as ParamsOf<'LoginRegisterModal'>;
    expect(signInParams.attemptedPathAndParams).toEqual({ routeName: 'CartHome' });
    signInParams.onSkip?.();
    expect(navigator.navigate).toHaveBeenLastCalledWith('ShopHome');
    expect(alertFake.alerts).toEqual([]);
  });

  test('opens the profile instead of checkout if a required profile field is missing', async () => {
    await shop.signIn();
    shop.setSettings({
      'theme.mobile.config': { enableUserProfileCheck: true },
      'account.user_edit_profile_fields': { lastName: { required: true } },
    });
    stateStore.dispatch(
      updateUserAction({ user: { ...stateStore.getState().userProfile.user, lastName: '' } }),
    );
    const renderResult = renderCart();
    await waitForTotal('$98.00');
    await pressButton('Checkout');
    getLastDialog(renderResult)?.buttons?.[0]?.onPress?.();
    // Comparing all navigation calls also proves that "Checkout" was never opened.
    expect(renderResult.navigator.navigate.mock.calls.map(([name]) => name)).toEqual([
      'ModalDialog',
      'ProfileHome',
    ]);
  });
});

test('enables checkout if the store has opened while the app was in the background', async () => {
  await shop.loadData();
  const { stores } = stateStore.getState().stores;
  const store = stores.find(({ code }) => code === 'K01')!;
  const createTimeSlot = (start: number, end: number) => ({
    start: new Date(Date.now() + start).toISOString(),
    end: new Date(Date.now() + end).toISOString(),
  });
  // The store opens in one hour and closes in eight. Moving the clock forward by two hours later
  // puts the current time one hour into this slot.
  const todayOpenTimeSlots = [createTimeSlot(HOUR_MS, 8 * HOUR_MS)];
  stateStore.dispatch(fetchStoresAction({ stores: [{ ...store, todayOpenTimeSlots }] }));
  const takeAwayMethod = OrderMethodService.getAvailableOrderMethod().find(({ code }) => code === 'takeAway');
  // `store` lacks the new slot, but the validation looks the store up by code in the list that was
  // dispatched above.
  stateStore.dispatch(refreshOrderMethodAction({ ...takeAwayMethod, store }));
  const { cart } = await CartService.findOrCreateCart();
  const skuId = (await fetchData('GET skus?code_eq=NOODLE-01')).skus[0].id;
  await CartService.addCartItems({ cartId: cart.id, items: [{ skuId, quantity: 1 }] });
  await CartService.updateCartShipments({
    cartId: cart.id,
    shipments: [
      { id: cart.cartShipments![0]!.id, deliveryType: 'collect_at_store', pickupStoreId: store.id },
    ],
  });

  renderCart();
  await screen.findAllByText(/currently closed/);
  // Wait for pending responses, because they also make the screen check the opening hours. In this test, only
  // the return to the foreground should do that.
  await act(() => wait(300));
  act(() => appStateFake.set('background'));
  // Keep the real function, because calling `Date.now` inside its own replacement would recurse
  // endlessly.
  const { now } = Date;
  jest.spyOn(Date, 'now').mockImplementation(() => now() + 2 * HOUR_MS);
  await act(async () => appStateFake.set('active'));
  await findButton('Checkout');
  expect(screen.queryByText(/currently closed/)).not.toBeOnTheScreen();
  jest.restoreAllMocks();
});
