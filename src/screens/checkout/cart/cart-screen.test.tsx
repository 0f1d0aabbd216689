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

const HOUR = 3_600_000;

const mockDrawn: string[] = [];
jest.mock('./cart-lines', () => {
  const real = jest.requireActual('./cart-lines');
  const variantText = (line: { sku: { code: string } }) => {
    mockDrawn.push(line.sku.code);
    return real.variantText(line);
  };
  return { ...real, variantText };
});

const shop = setupTestShop();
// The screen's own replies arrive while these wait for the server.
const send = (...request: Parameters<typeof shop.send>) => act(() => shop.send(...request));
const setRules = (...rules: object[]) => act(() => shop.setRules(...rules));
const stored = () => stateStore.getState().cart;
const dataOf = async (route: string) => (await shop.send(route)).body.data;
const open = (params: ParamsOf<'CartHome'> = {}) => renderInRoute(<CartScreen />, 'CartHome', params);
const seeTotal = (text: string) =>
  waitFor(() => within(screen.getByTestId('cart_price_subtotalWithQty')).getByText(text));

async function choose(quantity: number) {
  await pressButton(/^Choose Quantity/);
  fireEvent.press(await screen.findByRole('radio', { name: String(quantity) }));
}

beforeEach(async () => {
  stateStore.dispatch(clearCartAction('ecom'));
  const { cart } = await CartService.findOrCreateCart();
  const skuId = (await dataOf('GET skus?code_eq=MUG-01')).skus[0].id;
  await CartService.addCartItems({ cartId: cart.id, items: [{ skuId, quantity: 1 }] });
});

describe('the cart screen', () => {
  // Each read starts the store's checks, whose replies would arrive outside `act` before the library cleans up.
  afterEach(() => screen.unmount());

  test('a quantity that the server refuses goes back, with the reason in its row', async () => {
    open();
    await seeTotal('$98.00');
    await send('PUT /dev/records/skus/MUG-01', { body: { stock_level: 2 } });
    await choose(3);
    screen.getByRole('button', { name: 'Choose Quantity, 3' });
    await findButton('Choose Quantity, 1');
    expect(screen.getByRole('alert')).toBeOnTheScreen();
    expect(alertFake.shown).toEqual([]);
  });

  test('a new quantity renders its own row only, and reading the cart again renders none', async () => {
    const { cart } = await CartService.findOrCreateCart({ cart: { id: stored().cartIds.ecom } });
    const { skus } = await dataOf('GET skus');
    const skuId = skus.find(({ code }: { code: string }) => code !== 'MUG-01').id;
    await CartService.addCartItems({ cartId: cart.id, items: [{ skuId, quantity: 1 }] });
    const { blur, focus } = open();
    await screen.findByText('Subtotal (2 Items)');
    const { orderMethod } = stateStore.getState();
    mockDrawn.length = 0;
    blur();
    focus();
    await act(() => dataOf('GET currencies'));
    expect([mockDrawn, stateStore.getState().orderMethod === orderMethod]).toEqual([[], true]);

    fireEvent.press(screen.getAllByRole('button', { name: /^Choose Quantity/ })[0]!);
    fireEvent.press(await screen.findByRole('radio', { name: '2' }));
    await screen.findByText('Subtotal (3 Items)');
    expect(new Set(mockDrawn)).toEqual(new Set(['MUG-01']));
  });

  test('a cart that turns out invalid is replaced, and the customer is told', async () => {
    open();
    await seeTotal('$98.00');
    const before = stored().cartIds.ecom;
    await setRules({ method: 'PUT', path: 'carts/*', times: 1, code: 21015 });
    await pressButton(/^Remove Dipped mug/);
    await screen.findByText('Your cart is empty.');
    expect(stored().cartIds.ecom).not.toBe(before);
    await waitFor(() => expect(alertFake.shown.at(-1)?.message).toMatch(/^Your earlier cart/));
  });

  test('a failed first read can be tried again, and a failed read at focus keeps the cart', async () => {
    await setRules({ path: 'carts/*', times: 1, drop: true });
    const { blur, focus } = open();
    await pressButton(/retry|try again/i);
    await seeTotal('$98.00');

    await setRules({ path: 'carts/*', times: 1, drop: true });
    blur();
    focus();
    await act(() => dataOf('GET currencies'));
    await seeTotal('$98.00');
    expect(alertFake.shown).toEqual([]);
  });

  test('a scanned list is added once, to a fresh cart if need be, and then closed', async () => {
    const { data_bin: dataBin } = await dataOf('GET data_bins/by_slug_name/kiosk-demo');
    const skus = dataBin.data.skus.map(({ sku_id, qty }: Record<string, number>) => ({ skuId: sku_id, qty }));
    const kiosk = { slugName: 'kiosk-demo', data: { dataBin: { slugName: 'kiosk-demo', data: { skus } } } };
    await setRules({ method: 'PUT', path: 'carts/*', times: 1, code: 21015 });
    const { getParams } = open({ kiosk });
    await screen.findByText('Subtotal (4 Items)');
    expect(getParams().kiosk).toBeUndefined();
    await waitFor(async () => {
      const { data } = (await dataOf('GET data_bins/by_slug_name/kiosk-demo')).data_bin;
      expect(data).toMatchObject({ status: 'closed', closed_at: expect.stringMatching(/:\d\dZ$/) });
    });

    screen.unmount();
    open({ kiosk });
    await screen.findByText('Subtotal (4 Items)');
  });

  test('prices that could not be read after a change are not shown as if they were right', async () => {
    open();
    await seeTotal('$98.00');
    await setRules({ method: 'GET', path: 'carts/*', drop: true });
    await choose(2);
    await findButton(/retry|try again/i);
    await setRules();
    await pressButton(/retry|try again/i);
    await seeTotal('$196.00');
  });

  test('Checkout stays on the cart when the fresh read shows a problem, and otherwise hands that cart on', async () => {
    await shop.signIn();
    const { navigator } = open();
    await seeTotal('$98.00');
    await send('PUT /dev/records/skus/MUG-01', { body: { stock_level: 0 } });
    await pressButton('Checkout');
    await screen.findByText(/out of stock/);
    expect(navigator.navigate).not.toHaveBeenCalled();

    await send('PUT /dev/records/skus/MUG-01', { body: { stock_level: 5 } });
    act(() => screen.UNSAFE_getByType(RefreshControl).props.onRefresh());
    await pressButton('Checkout');
    const cart = expect.objectContaining({ id: stored().cartIds.ecom });
    await waitFor(() => expect(navigator.navigate).toHaveBeenCalledWith('Checkout', { cart }));
  });

  test('Checkout does not go on with the old quantity after a change that is refused meanwhile', async () => {
    await shop.signIn();
    const { navigator } = open();
    await seeTotal('$98.00');
    await send('PUT /dev/records/skus/MUG-01', { body: { stock_level: 2 } });
    await choose(3);
    await pressButton('Checkout');
    await screen.findByRole('alert');
    await findButton('Checkout');
    expect(navigator.navigate).not.toHaveBeenCalled();
  });

  test('Checkout does not open over another tab to which the customer has gone meanwhile', async () => {
    await shop.signIn();
    const { navigator, blur } = open();
    await seeTotal('$98.00');
    await setRules({ method: 'GET', path: 'carts/*', delay: 300 });
    await pressButton('Checkout');
    blur();
    await findButton('Checkout');
    expect(navigator.navigate).not.toHaveBeenCalled();
  });

  test('a guest who would rather not sign in is told that ordering needs an account', async () => {
    const { navigator } = open();
    await seeTotal('$98.00');
    await pressButton('Checkout');
    const asked = navigator.navigate.mock.lastCall![1] as ParamsOf<'LoginRegisterModal'>;
    act(() => asked.onSkip?.());
    expect(navigator.navigate).toHaveBeenLastCalledWith('CartHome');
    expect(alertFake.shown.at(-1)?.message).toMatch(/sign in or create an account/);
  });

  test('a shop that wants a sign-in for its cart asks for one, and a skip leads to the shop', async () => {
    await setRules({ path: 'carts/*', code: 20009 });
    const { navigator } = open();
    await waitFor(() =>
      expect(navigator.navigate).toHaveBeenCalledWith('LoginRegisterModal', expect.anything()),
    );
    const asked = navigator.navigate.mock.calls[0]?.[1] as ParamsOf<'LoginRegisterModal'>;
    expect(asked.attemptedPathAndParams).toEqual({ routeName: 'CartHome' });
    asked.onSkip?.();
    expect(navigator.navigate).toHaveBeenLastCalledWith('ShopHome');
    expect(alertFake.shown).toEqual([]);
  });

  test('an incomplete profile leads to the profile instead of checkout, where the shop checks it', async () => {
    await shop.signIn();
    shop.setSettings({
      'theme.mobile.config': { enableUserProfileCheck: true },
      'account.user_edit_profile_fields': { lastName: { required: true } },
    });
    stateStore.dispatch(
      updateUserAction({ user: { ...stateStore.getState().userProfile.user, lastName: '' } }),
    );
    const opened = open();
    await seeTotal('$98.00');
    await pressButton('Checkout');
    getLastDialog(opened)?.buttons?.[0]?.onPress?.();
    expect(opened.navigator.navigate.mock.calls.map(([name]) => name)).toEqual([
      'ModalDialog',
      'ProfileHome',
    ]);
  });
});

test('a shop that has opened while the application was away takes orders again', async () => {
  await shop.loadData();
  const { stores } = stateStore.getState().stores;
  const store = stores.find(({ code }) => code === 'K01')!;
  const hours = (start: number, end: number) => ({
    start: new Date(Date.now() + start).toISOString(),
    end: new Date(Date.now() + end).toISOString(),
  });
  const todayOpenTimeSlots = [hours(HOUR, 8 * HOUR)];
  stateStore.dispatch(fetchStoresAction({ stores: [{ ...store, todayOpenTimeSlots }] }));
  const takeAway = OrderMethodService.getAvailableOrderMethod().find(({ code }) => code === 'takeAway');
  stateStore.dispatch(refreshOrderMethodAction({ ...takeAway, store }));
  const { cart } = await CartService.findOrCreateCart();
  const skuId = (await dataOf('GET skus?code_eq=NOODLE-01')).skus[0].id;
  await CartService.addCartItems({ cartId: cart.id, items: [{ skuId, quantity: 1 }] });
  await CartService.updateCartShipments({
    cartId: cart.id,
    shipments: [
      { id: cart.cartShipments![0]!.id, deliveryType: 'collect_at_store', pickupStoreId: store.id },
    ],
  });

  open();
  await screen.findAllByText(/currently closed/);
  // The last replies to the opening would check the hours too.
  await act(() => wait(300));
  act(() => appStateFake.set('background'));
  const { now } = Date;
  jest.spyOn(Date, 'now').mockImplementation(() => now() + 2 * HOUR);
  await act(async () => appStateFake.set('active'));
  await findButton('Checkout');
  expect(screen.queryByText(/currently closed/)).not.toBeOnTheScreen();
  jest.restoreAllMocks();
});
