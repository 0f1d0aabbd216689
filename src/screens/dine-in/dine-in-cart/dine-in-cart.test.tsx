import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { createCart } from '@/api/endpoints/cart';
import { refreshOrderMethodAction, updateDineInCartAction } from '@/core/actions';
import { OrderMethodService } from '@/core/order-method';
import { stateStore } from '@/core/store';
import { renderInRoute } from '@/navigation/render-screen';
import { shopForScreens } from '@/navigation/screen-testing';
import { alertFake } from '@/platform/alert/fake';
import { updateCartAction } from '@/services/actions';
import { CartService } from '@/services/cart/cart-service';
import { DineInCartScreen } from '.';

const shop = shopForScreens();
const { dispatch, getState } = stateStore;
const open = () => renderInRoute(<DineInCartScreen />, 'CartHome');
const placeOrder = (disabled = false) =>
  screen.findByRole('button', { name: 'Place Order', disabled, busy: false });
const stock = (code: string, level: number) =>
  shop.send(`PUT /dev/records/skus/${code}`, { body: { stock_level: level } });

function orderBy(code: string) {
  const method = OrderMethodService.getAvailableOrderMethod().find((one) => one.code === code);
  const store = getState().stores.stores.find((one) => one.code === 'K01');
  dispatch(refreshOrderMethodAction({ ...method, store, table: code === 'dineIn' ? '5' : '' }));
}

/** The basket's items for a dish and its add-ons. */
const dish = (...codes: string[]) =>
  Promise.all(
    codes.map(async (code, index) => ({
      skuId: (await shop.data(`GET skus?code_eq=${code}`)).skus[0].id,
      title: code,
      groupUuid: codes[0]!,
      identifierUuid: `${codes[0]}-${index}`,
      parentIdentifierUuid: index ? `${codes[0]}-0` : null,
      quantity: 1,
      quantityMode: 'fixed',
    })),
  );

beforeEach(async () => {
  await shop.loadData();
  await shop.signIn();
  orderBy('dineIn');
  const { cart } = await createCart({ schemaType: 'dineIn', cart: { nfcData: { u: 'K01-05' } } });
  dispatch(updateCartAction(cart, 'dine_in'));
  dispatch(updateDineInCartAction({ items: await dish('SET-LUNCH', 'ADD-TEA', 'ADD-TEA') }));
});

test('an add-on that has run out blocks its dish until a newer record says otherwise', async () => {
  await stock('ADD-TEA', 0);
  const { blur, focus } = open();
  screen.getByText('ADD-TEA x1, ADD-TEA x1');
  await screen.findByText(/out of stock/);
  await placeOrder(true);

  await stock('ADD-TEA', 9);
  blur();
  focus();
  await placeOrder();
  fireEvent.press(screen.getByRole('button', { name: 'Remove SET-LUNCH' }));
  screen.getByText('Your cart is empty.');
});

test('two presses send one order, and a dish that is added meanwhile stays in the basket', async () => {
  const send = jest.spyOn(CartService, 'addCartItems');
  const later = await dish('CAKE-01');
  const { navigator } = open();
  const button = await placeOrder();
  fireEvent.press(button);
  fireEvent.press(button);
  act(() => void dispatch(updateDineInCartAction({ items: later })));
  await waitFor(() => expect(getState().cart.dineInCart.items).toEqual(later));
  expect(send).toHaveBeenCalledTimes(1);
  expect(getState().cart.cart.cartLineProperties).toHaveLength(3);
  expect(navigator.navigate).toHaveBeenCalledWith('DineInOrderPlaced', {
    showThankyouMessage: true,
    cart: getState().cart.cart,
  });
});

test('a refused order is said and stays in the basket', async () => {
  await shop.setRules({ method: 'PUT', path: 'carts/*', code: 422, message: 'No' });
  open();
  fireEvent.press(await placeOrder());
  await waitFor(() => expect(alertFake.shown[0]?.message).toBe('No'));
  expect(getState().cart.dineInCart.items).toHaveLength(3);
  await placeOrder();
});

test.each([
  [true, 'DineInOrderComplete'],
  [false, 'DineInComplete'],
])('a table that was closed (with an order: %s) leads to %s', async (withOrder, route) => {
  await CartService.addCartItems({
    cartId: getState().cart.cart.id ?? '',
    items: (await dish('CAKE-01')) as [],
  });
  await shop.send('POST /dev/staff/tables/K01-05/close', { body: { withOrder } });
  const { navigator } = open();
  fireEvent.press(await placeOrder());
  await waitFor(() => expect(navigator.reset.mock.lastCall?.[0]).toBe(route));
  expect(getState().cart.dineInTotalItems).toBe(1);
});

test('before a table is opened the basket offers the scanner in place of the button', async () => {
  orderBy('dineInPreOrder');
  const { navigator } = open();
  fireEvent.press(await screen.findByRole('button', { name: 'Scan QR Code' }));
  expect(navigator.navigate).toHaveBeenCalledWith('CameraModal');
  expect(screen.queryByText('Place Order')).not.toBeOnTheScreen();
});
