import { configure, fireEvent, renderHook, screen, waitFor } from '@testing-library/react-native';
import { View } from 'react-native';
import { CLEAR_STORE_STATE, SET_API_ENDPOINT } from '@/core/action-types';
import { refreshOrderMethodAction } from '@/core/actions';
import type { ParamsOf } from '@/core/routes';
import { stateStore } from '@/core/store';
import { renderInRoute, renderScreen } from '@/navigation/render-screen';
import { alertFake } from '@/platform/alert/fake';
import { CartService } from '@/services/cart/cart-service';
import { shopForTests } from '../../../../shop-server/testing';
import { usePageLinks } from './use-page-links';

jest.setTimeout(60_000);
configure({ asyncUtilTimeout: 20_000 });

const shop = shopForTests();

beforeEach(async () => {
  jest.clearAllMocks();
  alertFake.reset();
  await shop.send('POST /dev/reset');
  stateStore.dispatch({ type: SET_API_ENDPOINT, apiEndpoint: shop.url });
  stateStore.dispatch({ type: CLEAR_STORE_STATE });
  stateStore.dispatch(refreshOrderMethodAction({ commerceChannel: 'ecom' }));
});

const open = (params: Partial<ParamsOf<'ProductDetail'>>) => renderScreen('ProductDetail', params);

const button = (name: string | RegExp, disabled = false) => screen.findByRole('button', { name, disabled });
const press = async (name: string | RegExp) => fireEvent.press(await button(name));
const lines = () =>
  stateStore.getState().cart.cart.cartLineProperties?.map(({ skuId, quantity }) => [skuId, quantity]);
const skuIdOf = async (code: string) => (await shop.data(`GET skus?code_eq=${code}`)).skus[0].id;

async function chooseSize(name: string) {
  await press(/^Size|^Select Size, /);
  fireEvent.press(await screen.findByRole('radio', { name }));
}

test('a colour and a size go into the cart until there are no more', async () => {
  await open({ productId: 1001 });
  await button('Select Size', true);
  fireEvent.press(screen.getByRole('radio', { name: 'White' }));
  await chooseSize('S');
  await press('Add to Cart');
  const skuId = await skuIdOf('SHIRT-01-white-S');
  await waitFor(() => expect(lines()).toEqual([[skuId, 1]]));
  await press('Add to Cart');
  await button('Max. Quantity Reached', true);
  expect(lines()).toHaveLength(2);
});

test('a refusal of the server is shown, and the button can be pressed again', async () => {
  const rule = {
    path: 'carts/*',
    method: 'PUT',
    times: 1,
    status: 422,
    message: 'The lamp has just sold out.',
  };
  await open({ productId: 1009 });
  await button('Add to Cart');
  await shop.send('PUT /dev/switches', { body: { rules: [rule] } });
  await press('Add to Cart');
  await waitFor(() => expect(alertFake.shown.map(({ message }) => message)).toEqual([rule.message]));
  await press('Add to Cart');
  await waitFor(() => expect(lines()).toHaveLength(1));
});

test('at a table the basket on the device takes the item', async () => {
  stateStore.dispatch(refreshOrderMethodAction({ commerceChannel: 'ecom', commerceType: 'dineIn' }));
  await open({ productId: 1009 });
  await press('Add to Cart');
  await waitFor(() => expect(stateStore.getState().cart.dineInTotalItems).toBe(1));
  expect(lines() ?? []).toEqual([]);
});

test('an edited line is replaced, and the page goes back to the cart', async () => {
  await open({ productId: 1009 });
  await press('Add to Cart');
  await waitFor(() => expect(lines()).toHaveLength(1));
  // The cart screen reads its lines with their skus.
  const { cart } = await CartService.findCart(stateStore.getState().cart.cart.id ?? '');
  const [line] = cart.cartLineProperties ?? [];
  screen.unmount();

  const { navigator } = await open({
    productId: 1009,
    sku: line?.sku ?? {},
    groupUuid: line?.groupUuid ?? '',
    fromShoppingCart: true,
  });
  await press('Update');
  await waitFor(() => expect(navigator.back).toHaveBeenCalledTimes(1));
  expect(lines()).toEqual([[line?.skuId, 1]]);
  expect(stateStore.getState().cart.cart.cartLineProperties?.[0]?.groupUuid).not.toBe(line?.groupUuid);
});

test('what is known is shown at once, and what fails can be asked for again', async () => {
  await shop.send('PUT /dev/switches', { body: { rules: [{ path: 'products/*', times: 1, drop: true }] } });
  await open({ productId: 1009, sku: { product: { id: 1009, title: 'Ash table lamp' } } });
  screen.getByText('Ash table lamp');
  await press('Try Again');
  await button('Add to Cart');
});

test('a link brings its colour to the page that is open', async () => {
  await open({ productId: 1002, colorOptionId: 2004, sku: { colorOption: { id: 2003 } } });
  await button('Select Size', true);
  screen.getByRole('radio', { name: 'Mustard', checked: true });
});

test('another way to order has a cart of its own', async () => {
  const buy = async (commerceChannel: string) => {
    stateStore.dispatch(refreshOrderMethodAction({ commerceChannel }));
    await open({ productId: 1009 });
    await press('Add to Cart');
    await waitFor(() => expect(stateStore.getState().cart.cartIds[commerceChannel]).toBeDefined());
    await button('Add to Cart');
    expect(lines()).toEqual([[expect.any(Number), 1]]);
    screen.unmount();
  };
  await buy('ecom');
  await buy('take_away');
});

test('a related product without a colour opens its own page', () => {
  const relatedProducts = [1, 2].map((productId) => ({ productId, totalColorOptions: 1 }));
  const { navigator } = renderInRoute(<View />);
  const { result } = renderHook(() => usePageLinks({ quickAddMode: false, relatedProducts }));
  result.current.onShowProductDetail({ productId: 2 });
  const sku = expect.objectContaining({ product: expect.objectContaining({ id: 2 }) });
  expect(navigator.push).toHaveBeenCalledWith(
    'ProductDetail',
    expect.objectContaining({ productId: 2, sku }),
  );
});
