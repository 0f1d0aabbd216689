import { act, configure, fireEvent, screen, waitFor, within } from '@testing-library/react-native';
import { CLEAR_STORE_STATE, SET_API_ENDPOINT } from '@/core/action-types';
import { clearCartAction, refreshOrderMethodAction } from '@/core/actions';
import type { ParamsOf } from '@/core/routes';
import { stateStore } from '@/core/store';
import { renderInRoute } from '@/navigation/render-screen';
import { alertFake } from '@/platform/alert/fake';
import { CartService } from '@/services/cart/cart-service';
import { shopForTests } from '../../../../shop-server/testing';
import { CartScreen } from '.';

jest.setTimeout(60_000);
configure({ asyncUtilTimeout: 20_000 });

const shop = shopForTests();
const stored = () => stateStore.getState().cart;
const rules = (...list: object[]) => shop.send('PUT /dev/switches', { body: { rules: list } });
const button = (name: string | RegExp, disabled = false) => screen.findByRole('button', { name, disabled });
const press = async (name: string | RegExp) => fireEvent.press(await button(name));
const open = (params: ParamsOf<'CartHome'> = {}) => renderInRoute(<CartScreen />, 'CartHome', params);
const seeTotal = (text: string) =>
  waitFor(() => within(screen.getByTestId('cart_price_subtotalWithQty')).getByText(text));

async function choose(quantity: number) {
  await press(/^Choose Quantity/);
  fireEvent.press(await screen.findByRole('radio', { name: String(quantity) }));
}

beforeEach(async () => {
  await shop.send('POST /dev/reset');
  alertFake.reset();
  stateStore.dispatch({ type: SET_API_ENDPOINT, apiEndpoint: shop.url });
  stateStore.dispatch({ type: CLEAR_STORE_STATE });
  stateStore.dispatch(clearCartAction('ecom'));
  stateStore.dispatch(refreshOrderMethodAction({ commerceChannel: 'ecom' }));
  const { cart } = await CartService.findOrCreateCart();
  const skuId = (await shop.data('GET skus?code_eq=MUG-01')).skus[0].id;
  await CartService.addCartItems({ cartId: cart.id, items: [{ skuId, quantity: 1 }] });
});

test('a quantity that the server refuses goes back, with the reason in its row', async () => {
  open();
  await seeTotal('$98.00');
  await shop.send('PUT /dev/records/skus/MUG-01', { body: { stock_level: 2 } });
  await choose(3);
  screen.getByRole('button', { name: 'Choose Quantity, 3' });
  await button('Choose Quantity, 1');
  expect(screen.getByRole('alert')).toBeOnTheScreen();
  expect(alertFake.shown).toEqual([]);
});

test('a cart that turns out invalid is replaced, and the customer is told', async () => {
  open();
  await seeTotal('$98.00');
  const before = stored().cartIds.ecom;
  await rules({ method: 'PUT', path: 'carts/*', times: 1, code: 21015 });
  await press(/^Remove Dipped mug/);
  await screen.findByText('Your cart is empty.');
  expect(stored().cartIds.ecom).not.toBe(before);
  await waitFor(() => expect(alertFake.shown.at(-1)?.message).toMatch(/^Your earlier cart/));
});

test('a failed first read can be tried again, and a failed read at focus keeps the cart', async () => {
  await rules({ path: 'carts/*', times: 1, drop: true });
  const { blur, focus } = open();
  await press(/retry|try again/i);
  await seeTotal('$98.00');

  await rules({ path: 'carts/*', times: 1, drop: true });
  blur();
  focus();
  await act(() => shop.data('GET currencies'));
  await seeTotal('$98.00');
  expect(alertFake.shown).toEqual([]);
});

test('a scanned list is added once, to a fresh cart if need be, and then closed', async () => {
  const { data_bin: dataBin } = await shop.data('GET data_bins/by_slug_name/kiosk-demo');
  const skus = dataBin.data.skus.map(({ sku_id, qty }: Record<string, number>) => ({ skuId: sku_id, qty }));
  const kiosk = { slugName: 'kiosk-demo', data: { dataBin: { slugName: 'kiosk-demo', data: { skus } } } };
  await rules({ method: 'PUT', path: 'carts/*', times: 1, code: 21015 });
  const { params } = open({ kiosk });
  await screen.findByText('Subtotal (4 Items)');
  expect(params().kiosk).toBeUndefined();
  await waitFor(async () => {
    const { data } = (await shop.data('GET data_bins/by_slug_name/kiosk-demo')).data_bin;
    expect(data).toMatchObject({ status: 'closed', closed_at: expect.stringMatching(/:\d\dZ$/) });
  });

  screen.unmount();
  open({ kiosk });
  await screen.findByText('Subtotal (4 Items)');
});
